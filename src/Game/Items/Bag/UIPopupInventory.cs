using System.Numerics;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>
/// What the hero wears and all that he carries. Whoever changes something there tells it by name: "refreshUI" draws all
/// anew, "refreshNewItemListUI" the lists, "refreshItemListUI" only the cells in view.
/// </summary>
public sealed class UIPopupInventory : BasePopup
{
    UIEquipmentSlotList _equipSlotList = null!;
    Label _lblCharLvAndClass = null!, _lblOffence = null!, _lblDefence = null!, _lblLife = null!;
    UIDraggableRecyclePanel _dragPanelItem = null!;
    Toggle _weaponTab = null!, _armorTab = null!, _accessoryTab = null!, _consumableTab = null!;
    ExUIBadgeButton? _tabButtonWeapon, _tabButtonArmor, _tabButtonAccessory, _tabButtonConsumable;
    Label _lblIvenItemCount = null!;
    Button _btnSortDescending = null!, _btnSortAscending = null!;
    /// <summary>Where details of worn things open, and of those in the bag.</summary>
    Vector3 _leftDetailInfoPos, _rightDetailInfoPos;
    InventoryTabType _activeTab = InventoryTabType.Weapon;
    List<EquipItem_Client> _weaponItemList = [], _armorItemList = [], _accessoryItemList = [];
    List<BaseItem_Client> _consumableItemList = [];
    SORT_TYPE _curSortType = SORT_TYPE.MetaInfo_Descending;
    /// <summary>The worn piece and the thing in the bag whose details are open; 0 for none.</summary>
    long _openedEquipItemIdx, _openedInvenItemIdx;
    /// <summary>The hero among what he wears.</summary>
    ManneguinChar? hero;
    Label? nothingHere;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    static ItemMgr Bag => Player.GetItemMgr();

    public override BGM_TYPE Music => BGM_TYPE.Character;

    /// <summary>Opens at the weapons, or at the tab of the item whose id it is given.</summary>
    public override bool Init(object[] paramList)
    {
        (_curSortType, _openedEquipItemIdx, _openedInvenItemIdx) = (SORT_TYPE.MetaInfo_Descending, 0, 0);
        _activeTab = paramList is [int item, ..] ? TabOf(item) : InventoryTabType.Weapon;
        _dragPanelItem.RemoveAll();
        refreshUI();
        return true;
    }

    static InventoryTabType TabOf(int item) => DataMgr.Inst.GetEquipItemData(item)?.MajorParts switch
    {
        MAJORPARTS.WEAPON => InventoryTabType.Weapon,
        MAJORPARTS.ARMOR => InventoryTabType.Armor,
        MAJORPARTS.ACCESSORY => InventoryTabType.Accessory,
        _ => InventoryTabType.Consumable
    };

    void refreshUI()
    {
        _equipSlotList.InitByInven(Player.ActiveCharacterClass, onClick_ItemIcon);
        _lblCharLvAndClass.Text = GameUIMgr.Inst.GetStringUserInfoByLevel("Lv.",
            $"{Player.GetLevel()}", Player.GetName());
        ItemMgr.ApplyEquippedItemsToCharProp();
        if (Player.ActiveCharacterSlot?.CharProp is { } power)
        {
            _lblOffence.Text = GlobalFunction.ChangeAbilityToString(ABILITY.INC_ATTACK,
                power.GetAttackPower(false, false, false));
            _lblDefence.Text = GlobalFunction.ChangeAbilityToString(ABILITY.INC_ARMOR,
                power.GetBaseArmorPower(false, false, false));
            _lblLife.Text = GlobalFunction.ChangeAbilityToString(ABILITY.INC_LIFE, power.GetLife());
        }
        ShowHero();
        refreshNewItemListUI();
        SendMessageToChildAll("refreshUI");
    }

    void ShowHero()
    {
        // others refresh a closed bag too, and the place before the camera isn't its own then
        if (hero != null && hero.Node.ActiveInHierarchy) hero.InitByPreset(Player.Loadout);
    }

    void refreshItemListUI() => _dragPanelItem.Refresh();

    void refreshNewItemListUI()
    {
        CloseSpent();
        _weaponItemList = Loose(MAJORPARTS.WEAPON);
        _armorItemList = Loose(MAJORPARTS.ARMOR);
        _accessoryItemList = Loose(MAJORPARTS.ACCESSORY);
        _consumableItemList = Bag.GetConsumableItemList();
        checkTabNewBadge();
        changeSortType(_curSortType);
        refreshInvenItemCount();
        GameUIMgr.Inst.SyncTweener();

        static List<EquipItem_Client> Loose(MAJORPARTS parts) => Bag.GetEquipItemList(parts, false, 0, 1, 99, 1, 7, 0);
    }

    /// <summary>The details of what was sold or fed meanwhile have nothing left to tell.</summary>
    void CloseSpent()
    {
        foreach (var card in ChildPopups.Where(child => Bag.GetBaseItemClientByItemIdx(ItemOf(child)) is null)
            .ToArray())
            card.OnClick_Exit();
    }

    static long ItemOf(BasePopup card) => card switch
    {
        UIPopupEquipItemDetailInfo equipment => equipment.ItemIdx,
        UIPopupItemDetailInfo other => other.ItemIdx,
        _ => 0
    };

    void checkTabNewBadge()
    {
        Mark(_tabButtonWeapon, _weaponItemList);
        Mark(_tabButtonArmor, _armorItemList);
        Mark(_tabButtonAccessory, _accessoryItemList);
        Mark(_tabButtonConsumable, _consumableItemList);

        static void Mark(ExUIBadgeButton? tab, IEnumerable<BaseItem_Client> items)
        {
            if (tab != null) tab.ShowBadegeNew(items.Any(IsNew));
        }
    }

    static bool IsNew(BaseItem_Client item) => UIBadgeMgr.Inst.CheckNewItemIdx(item.ItemIdx);

    void refreshInvenItemCount() => EquipmentView.ShowRoom(_lblIvenItemCount);

    List<EquipItem_Client>? ActiveEquipment => _activeTab switch
    {
        InventoryTabType.Weapon => _weaponItemList,
        InventoryTabType.Armor => _armorItemList,
        InventoryTabType.Accessory => _accessoryItemList,
        _ => null
    };

    void changeSortType(SORT_TYPE type)
    {
        _curSortType = type;
        _btnSortAscending.Show(type == SORT_TYPE.MetaInfo_Ascending);
        _btnSortDescending.Show(type == SORT_TYPE.MetaInfo_Descending);
        var tab = _activeTab switch
        {
            InventoryTabType.Weapon => _weaponTab,
            InventoryTabType.Armor => _armorTab,
            InventoryTabType.Accessory => _accessoryTab,
            InventoryTabType.Consumable => _consumableTab,
            _ => null
        };
        if (tab == null) return;
        ShowList();
        tab.Value = true;
    }

    void ShowList()
    {
        ActiveEquipment?.Sort(Compare);
        int count = ActiveEquipment?.Count ?? _consumableItemList.Count;
        _dragPanelItem.Show((_activeTab, _curSortType), count, delegateInvenItemInfo);
        nothingHere.Show(count == 0);
    }

    /// <summary>New pieces come first in both orders.</summary>
    int Compare(EquipItem_Client a, EquipItem_Client b) =>
        IsNew(a) != IsNew(b) ? (IsNew(a) ? -1 : 1)
            : EquipmentView.Compare(a, b, _curSortType == SORT_TYPE.MetaInfo_Ascending);

    void delegateInvenItemInfo(UIListItem cell, int index)
    {
        cell.Target!.SetActive(false);
        if (cell.Target.GetComponent<UIBaseItemIconInfo>() is not { } icon) return;
        var item = ActiveEquipment is { } pieces ? pieces.ElementAtOrDefault(index)
            : _consumableItemList.ElementAtOrDefault(index);
        if (item is null) return;
        icon.InitByIID(item.ItemIdx, true, true);
        icon.OnClickItemIcon = onClick_ItemIcon;
        cell.Target.SetActive(true);
        GameUIMgr.Inst.SyncTweener();
    }

    void OnClick_Weapon() => ChangeTab(InventoryTabType.Weapon);
    void OnClick_Armor() => ChangeTab(InventoryTabType.Armor);
    void OnClick_Accessory() => ChangeTab(InventoryTabType.Accessory);
    void OnClick_Consumable() => ChangeTab(InventoryTabType.Consumable);

    void ChangeTab(InventoryTabType tab)
    {
        if (_activeTab == tab) return;
        _activeTab = tab;
        changeSortType(_curSortType);
    }

    void OnClick_SortAscending() => changeSortType(SORT_TYPE.MetaInfo_Ascending);
    void OnClick_SortDescending() => changeSortType(SORT_TYPE.MetaInfo_Descending);

    void onClick_ItemIcon(long itemIdx, int itemID)
    {
        // an impatient second tap would open a second card of the same thing
        if (Bag.GetBaseItemClientByItemIdx(itemIdx) is not { } item
            || ChildPopups.Any(child => ItemOf(child) == itemIdx))
            return;
        if (item.IsEquipped)
        {
            _openedEquipItemIdx = itemIdx;
            Open(nameof(UIPopupEquipItemDetailInfo), _leftDetailInfoPos, item,
                Bag.GetEquipItemByItemIdx(_openedInvenItemIdx));
            return;
        }
        _openedInvenItemIdx = itemIdx;
        if (item is not EquipItem_Client) { Open(nameof(UIPopupItemDetailInfo), _rightDetailInfoPos, item); return; }
        Open(nameof(UIPopupEquipItemDetailInfo), _rightDetailInfoPos, item,
            Bag.GetEquipItemByItemIdx(_openedEquipItemIdx));
        changeOpenedItemInfo();
    }

    void Open(string popup, Vector3 place, params object?[] parameters) =>
        LobbyMgr.Inst.OpenUIPopupAsChild(this, popup, place, parameters!);

    /// <summary>Lets the open details of worn pieces compare themselves with what is open from the bag.</summary>
    void changeOpenedItemInfo()
    {
        foreach (var child in ChildPopups)
            if (child is UIPopupEquipItemDetailInfo { IsEquipped: true } && child.Node.ActiveSelf)
                child.Node.Send("changeOtherItemInfo", _openedInvenItemIdx);
    }

    void closeItemInfoPopup(long itemIdx)
    {
        // by the index alone: the piece may have been put on, taken off or sold in the meantime
        if (_openedEquipItemIdx == itemIdx) _openedEquipItemIdx = 0;
        if (_openedInvenItemIdx != itemIdx) return;
        _openedInvenItemIdx = 0;
        changeOpenedItemInfo();
    }

    void playEquipEffect(MINORPARTS parts)
    {
        _equipSlotList.PlayEquipEffect(parts);
        if (hero != null) hero.PlayAnimBySelect();
    }

    void OnClick_CharDetailInfo()
    {
        ItemMgr.ApplyEquippedItemsToCharProp();
        LobbyMgr.Inst.Enter(nameof(UIPopupCharDetailInfo), [Player.ActiveCharacterSlot!, Player.GetName()]);
    }

    void OnClick_AutoEquip() => LobbyMgr.Inst.Enter(nameof(UIPopupItemAutoChange), []);
    void OnClick_AutoSell() => LobbyMgr.Inst.Enter(nameof(UIPopupItemAutoSell), [_activeTab, ITEMTYPE.Max, 0L, null!]);

    protected override bool Refresh()
    {
        refreshUI();
        return true;
    }

    public override void OnClosePopup()
    {
        (_weaponItemList, _armorItemList) = ([], []);
        (_accessoryItemList, _consumableItemList) = ([], []);
        UIBadgeMgr.Inst.ClearNewItemAll();
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "onRefreshCharacter");
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onRefreshNewBadge");
        GameUIMgr.Inst.ClearTweener();
        base.OnClosePopup();
    }
}
