using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>
/// A popup in which a piece of equipment grows: the piece, a picker with what it may be fed, the price, and the flag
/// that holds touches off from the request until its result has been seen.
/// The picker's entries are the bag's own records.
/// </summary>
public abstract partial class UIPopupInventoryModifyItemBase : BasePopup
{
    protected UIGameItemIconInfo? _equipItemIconInfo, _materialItemIconInfo, _resultItemIconInfo;
    protected Toggle? _weaponTab, _armorTab, _accessoryTab, _consumableTab;
    protected UIDraggableRecyclePanel _dragPanelMaterialItems = null!;
    protected Button? _btnSortDescending, _btnSortAscending, _btnAutoSell, _btnAutoSelect;
    protected Sprite? _costTypeSprite;
    protected Label? _costLabel, _lblIvenItemCount;
    /// <summary>Stands in an empty picker.</summary>
    Label? nothingHere;
    protected List<EquipItem_Client>? _weaponItemList, _armorItemList, _accessoryItemList;
    protected List<MaterialItem_Client>? _materialItemList;
    protected InventoryTabType _activeTab;
    protected bool _isSortAscendingEquip;
    /// <summary>The one chosen material; 0 for none.</summary>
    protected long _materialItemIdx;
    /// <summary>A request or the show of its result is under way.</summary>
    protected bool _isProgressing;

    protected static ItemMgr Bag => GameMgr.Inst.UserInfo.GetItemMgr();

    (Toggle? Toggle, InventoryTabType Type)[] Tabs =>
        [(_weaponTab, InventoryTabType.Weapon), (_armorTab, InventoryTabType.Armor),
         (_accessoryTab, InventoryTabType.Accessory), (_consumableTab, InventoryTabType.Consumable)];

    /// <summary>The pieces of the tab in view; null on any other tab.</summary>
    protected List<EquipItem_Client>? ActiveEquipment => _activeTab switch
    {
        InventoryTabType.Weapon => _weaponItemList,
        InventoryTabType.Armor => _armorItemList,
        InventoryTabType.Accessory => _accessoryItemList,
        _ => null
    };

    /// <summary>Shows only these tabs, given as InventoryTabType; none is chosen yet.</summary>
    protected void initActivatedTab(object[] tapTypes)
    {
        foreach (var (toggle, type) in Tabs) toggle.Show(tapTypes.Contains(type));
        _activeTab = InventoryTabType.None;
    }

    /// <summary>Looks for pieces to feed. 99 as the lowest level means fully enhanced, an id of 0 any.</summary>
    protected void refreshEquipMaterialList(MAJORPARTS majorParts, long exceptItem, int minEnhance, int maxEnhance,
        int minStarGrade, int maxStarGrade,
        int itemID)
    {
        if (majorParts is < MAJORPARTS.WEAPON or > MAJORPARTS.ACCESSORY) return;
        var found = Bag.GetEquipItemList(majorParts, true, exceptItem, minEnhance,
            maxEnhance, minStarGrade, maxStarGrade, itemID);
        switch (majorParts)
        {
            case MAJORPARTS.WEAPON: _weaponItemList = found; break;
            case MAJORPARTS.ARMOR: _armorItemList = found; break;
            case MAJORPARTS.ACCESSORY: _accessoryItemList = found; break;
        }
    }

    /// <summary>Looks for materials of a kind, of all stars whatever the caller asks for.</summary>
    protected void refreshMaterialList(ITEMTYPE materialItemType, int minStarGrade, int maxStarGrade) =>
        _materialItemList = Bag.GetMaterialItemList(materialItemType, 0, GlobalConst.MaxStarGrade);

    protected void changeMaterialItemList(InventoryTabType tabType)
    {
        if (tabType == _activeTab) { _dragPanelMaterialItems.Refresh(); return; }
        _activeTab = tabType;
        MarkTab();
        initActivatedMaterialItemList();
    }

    void MarkTab() { foreach (var (toggle, type) in Tabs) if (toggle != null) toggle.Value = type == _activeTab; }

    /// <summary>Fills the picker of the tab in view.</summary>
    protected void initActivatedMaterialItemList()
    {
        if (_activeTab == InventoryTabType.Consumable)
            _dragPanelMaterialItems.Show(_activeTab, _materialItemList?.Count ?? 0, onRefreshMaterialItemList);
        else if (_activeTab != InventoryTabType.None)
        {
            changeSortTypeEquipmentMaterial();
            _dragPanelMaterialItems.Show((_activeTab, _isSortAscendingEquip), ActiveEquipment?.Count ?? 0,
                onRefreshEquipItemList);
        }
        nothingHere.Show(_dragPanelMaterialItems.GetItemCount() == 0);
        refreshInvenItemCount();
    }

    void changeSortTypeEquipmentMaterial()
    {
        if (ActiveEquipment is not { } list) return;
        list.Sort((a, b) => EquipmentView.Compare(a, b, _isSortAscendingEquip));
        _btnSortAscending.Show(_isSortAscendingEquip);
        _btnSortDescending.Show(!_isSortAscendingEquip);
    }

    protected virtual void onRefreshEquipItemList(UIListItem item, int slotIndex) =>
        Fill(item, ActiveEquipment, slotIndex);
    protected virtual void onRefreshMaterialItemList(UIListItem item, int slotIndex) =>
        Fill(item, _materialItemList, slotIndex);

    /// <summary>The icon of a cell that shows an entry.</summary>
    protected static UIGameItemIconInfo? IconOf(UIListItem item) =>
        item.Target != null && item.Target.ActiveSelf ? item.Target.GetComponent<UIGameItemIconInfo>() : null;

    void Fill<T>(UIListItem item, List<T>? entries, int slotIndex) where T : BaseItem_Client
    {
        var cell = item.Target;
        if (cell == null) return;
        cell.SetActive(false);
        if (entries is null || (uint)slotIndex >= entries.Count
            || cell.GetComponent<UIGameItemIconInfo>() is not { } icon)
            return;
        icon.InitByIID(entries[slotIndex].ItemIdx, false, true);
        (icon.OnClickItemIcon, icon.OnClickSubItem) = (onDelegateMaterialItemClick, onDelegateSubMaterialItemClick);
        cell.SetActive(true);
        icon.SetItemSelected(entries[slotIndex].ItemIdx == _materialItemIdx);
    }

    /// <summary>An entry of the picker was tapped.</summary>
    protected virtual void onDelegateMaterialItemClick(long itemIdx, int itemID) { }
    /// <summary>The small button that takes an entry out again was tapped.</summary>
    protected virtual void onDelegateSubMaterialItemClick(long itemIdx, int itemID) { }

    protected void refreshInvenItemCount() => EquipmentView.ShowRoom(_lblIvenItemCount);

    /// <summary>Shows the price, red when the player hasn't got as much.</summary>
    protected void SetCost(ITEMTYPE costType, int cost)
    {
        bool rubies = costType == ITEMTYPE.RUBY;
        GameUIMgr.Inst.SetGoodsIcon(rubies ? REWARDTYPE.RUBY : REWARDTYPE.GOLD, _costTypeSprite);
        _costLabel.Write(GameUIMgr.Price(rubies ? CURRENCY.RUBY : CURRENCY.GOLD, cost));
    }

    public void OnClick_WeaponTab() => ChooseTab(InventoryTabType.Weapon);
    public void OnClick_ArmorTab() => ChooseTab(InventoryTabType.Armor);
    public void OnClick_AccessoryTab() => ChooseTab(InventoryTabType.Accessory);
    public void OnClick_ConsumableTab() => ChooseTab(InventoryTabType.Consumable);
    public void OnClick_Descending() => ChooseOrder(false);
    public void OnClick_Ascending() => ChooseOrder(true);

    void ChooseTab(InventoryTabType tabType)
    {
        if (!_isProgressing) changeMaterialItemList(tabType);
        MarkTab(); // a tap has switched the tab by itself, whether it counts or not
    }

    void ChooseOrder(bool ascending)
    {
        if (_isProgressing) return;
        _isSortAscendingEquip = ascending;
        initActivatedMaterialItemList();
    }

    /// <summary>Lets go of all widgets and lists; for popups that are destroyed.</summary>
    protected void destroy()
    {
        (_equipItemIconInfo, _materialItemIconInfo, _resultItemIconInfo) = (null, null, null);
        (_weaponTab, _armorTab) = (null, null);
        (_accessoryTab, _consumableTab) = (null, null);
        _dragPanelMaterialItems = null!;
        (_btnSortDescending, _btnSortAscending) = (null, null);
        (_btnAutoSell, _btnAutoSelect) = (null, null);
        (_costTypeSprite, _costLabel, _lblIvenItemCount) = (null, null, null);
        (_weaponItemList, _armorItemList) = (null, null);
        (_accessoryItemList, _materialItemList) = (null, null);
    }

    protected override void OnDestroy() => destroy();
}
