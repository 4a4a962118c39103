using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Told the server's indices of the chosen items.</summary>
public delegate void DelegateAutoSelect(List<long> selectedList);

/// <summary>Chooses many items at once by their stars. Each class remembers its own choice of stars.</summary>
public abstract class UIBaseItemAutoSelect : BasePopup
{
    /// <summary>One for each star grade, from 1 on.</summary>
    protected Toggle[] _toggleStars = [];
    /// <summary>Tells the stored choices of different popups apart.</summary>
    protected string _toggleSaveKey = "";
    protected InventoryTabType _tabType;
    /// <summary>The kind to choose from among the consumables; Max for all.</summary>
    protected ITEMTYPE _itemType;
    protected DelegateAutoSelect? _onAutoSelect;
    /// <summary>The piece for which the others are chosen.</summary>
    protected long _exceptItemIdx;
    string _saveKey = "";
    /// <summary>So many of the lowest stars are chosen until the player has chosen himself.</summary>
    protected virtual int FirstStars => 0;
    /// <summary>Whoever spares no old weapon keeps his supplies.</summary>
    string KeyOfTab => _tabType == InventoryTabType.Consumable ? "Supplies" : "";

    static ItemMgr Bag => GameMgr.Inst.UserInfo.GetItemMgr();

    /// <summary>Takes the tab, the kind, the index of a piece to leave out and whom to tell.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        (_tabType, _itemType, _exceptItemIdx) =
            ((InventoryTabType)paramList[0], (ITEMTYPE)paramList[1], (long)paramList[2]);
        _onAutoSelect = (DelegateAutoSelect?)paramList[3];
        _saveKey = GameMgr.Inst.UserInfo.ActiveCharacterClass + _toggleSaveKey + KeyOfTab;
        for (int i = 0; i < _toggleStars.Length; i++)
            _toggleStars[i].SetQuietly(Preferences.GetInt(_saveKey + i, i < FirstStars ? 1 : 0) == 1);
        ShowChoice();
        return true;
    }

    public void OnClick_Star_1() => saveToggleValue(0);
    public void OnClick_Star_2() => saveToggleValue(1);
    public void OnClick_Star_3() => saveToggleValue(2);
    public void OnClick_Star_4() => saveToggleValue(3);
    public void OnClick_Star_5() => saveToggleValue(4);
    public void OnClick_Star_6() => saveToggleValue(5);
    public void OnClick_Star_7() => saveToggleValue(6);

    void saveToggleValue(int index)
    {
        if ((uint)index >= _toggleStars.Length) return;
        Preferences.SetInt(_saveKey + index, _toggleStars[index].Value ? 1 : 0);
        ShowChoice();
    }

    /// <summary>The stars were chosen anew.</summary>
    protected virtual void ShowChoice() { }

    protected bool isToggleOn(int starGrade) =>
        starGrade >= 1 && starGrade <= _toggleStars.Length && _toggleStars[starGrade - 1].Value;

    /// <summary>The weakest first; no more than a number of them unless it is 0.</summary>
    public List<long> GetSelectedItemIdxList(int maxCount)
    {
        var fitting = Candidates().Where(item => !item.IsLock && item.ItemCnt > 0 && isToggleOn(item.StarLevel))
            .Select(item => item.ItemIdx);
        return [.. maxCount == 0 ? fitting : fitting.Take(maxCount)];
    }

    IEnumerable<BaseItem_Client> Candidates() => _tabType switch
    {
        InventoryTabType.Weapon => Equipment(MAJORPARTS.WEAPON),
        InventoryTabType.Armor => Equipment(MAJORPARTS.ARMOR),
        InventoryTabType.Accessory => Equipment(MAJORPARTS.ACCESSORY),
        InventoryTabType.Consumable => Consumables(),
        _ => []
    };

    IEnumerable<BaseItem_Client> Equipment(MAJORPARTS parts) =>
        Bag.GetEquipItemList(parts, true, _exceptItemIdx, 1, 99, 1, 7, 0)
            .OrderBy(item => item.StarLevel).ThenBy(item => item.EnhanceLevel).ThenBy(item => item.MainAbilityValue);

    IEnumerable<BaseItem_Client> Consumables()
    {
        foreach (var type in (ITEMTYPE[])[ITEMTYPE.ENHANCESTONE, ITEMTYPE.METEORPOWDER,
            ITEMTYPE.DRILLINGTOOL, ITEMTYPE.MATERIAL])
            if (Wanted(type)) foreach (var item in Bag.GetMaterialItemList(type, 0, 7)) yield return item;
        if (Wanted(ITEMTYPE.GOODS)) foreach (var item in Bag.GetGoodsItemList()) yield return item;
    }

    bool Wanted(ITEMTYPE type) => _itemType == type || _itemType == ITEMTYPE.Max;
}
