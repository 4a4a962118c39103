using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using quorvane_netmodule;

namespace Brightmere.Game;

// Looking things up, counting them, and the room in the bag. Lists are new, in the order in which things
// came in, and unsorted.
public sealed partial class ItemMgr
{
    const int BagFull = 111212;

    public EquipItem_Client? GetEquipItemByItemIdx(long itemIdx) => _itemInfoEquipTable.GetValueOrDefault(itemIdx);

    public BaseItem_Client? GetBaseItemClientByItemIdx(long itemIdx) =>
        (BaseItem_Client?)_itemInfoEquipTable.GetValueOrDefault(itemIdx)
            ?? (BaseItem_Client?)_itemInfoSpiritTable.GetValueOrDefault(itemIdx)
            ?? (BaseItem_Client?)_itemInfoMaterialTable.GetValueOrDefault(itemIdx)
                ?? _itemInfoGoodsTable.GetValueOrDefault(itemIdx);

    public IEnumerable<BaseItem_Client> AllItems =>
        _itemInfoEquipTable.Values.Concat<BaseItem_Client>(_itemInfoSpiritTable.Values)
            .Concat(_itemInfoMaterialTable.Values).Concat(_itemInfoGoodsTable.Values);
    public BaseItem_Client? GetBaseItemClientByItemID(int itemID) =>
        AllItems.FirstOrDefault(item => item.ItemID == itemID);

    public MaskItem_Client? GetMaskItemByID(int itemID) => _maskInfoTable.Find(mask => mask.ItemData.Index == itemID);

    public int GetItemCount(ITEMTYPE itemType, int itemID)
    {
        return itemType switch
        {
            ITEMTYPE.EQUIPMENT => Count(_itemInfoEquipTable.Values),
            ITEMTYPE.SPIRIT => Count(_itemInfoSpiritTable.Values),
            ITEMTYPE.MATERIAL or (>= ITEMTYPE.DRILLINGTOOL and <= ITEMTYPE.METEORPOWDER) =>
                Count(_itemInfoMaterialTable.Values),
            ITEMTYPE.GOODS => Count(_itemInfoGoodsTable.Values),
            _ => 0
        };

        int Count(IEnumerable<BaseItem_Client> items) =>
            items.Where(item => item.ItemID == itemID).Sum(item => item.ItemCnt);
    }

    public short GetItemCount(long index) => GetBaseItemClientByItemIdx(index)?.ItemCnt ?? 0;

    /// <summary>The first stack of a material: its count, and its index when there is one.</summary>
    public int GetMaterialItemCountBy(ITEMTYPE itemType, int itemID, ref long itemIdx) =>
        FirstStack(_itemInfoMaterialTable.Values, itemID, ref itemIdx);
    public int GetSpiritItemCountBy(int spiritIndex, ref long spiritItemIdx) =>
        FirstStack(_itemInfoSpiritTable.Values, spiritIndex, ref spiritItemIdx);

    static int FirstStack(IEnumerable<BaseItem_Client> items, int itemID, ref long itemIdx)
    {
        if (items.FirstOrDefault(item => item.ItemID == itemID) is not { } found) return 0;
        itemIdx = found.ItemIdx;
        return found.ItemCnt;
    }

    /// <summary>What a reply's new totals add to what is held. Ask before the items are taken over.</summary>
    public List<ItemInfo> GetItemInfoListByDeductMyInven(List<ItemInfo> takeItemList)
    {
        var gained = new List<ItemInfo>();
        foreach (var item in takeItemList)
            if ((short)(item.mCnt - GetItemCount(item.mIdx)) is > 0 and var count)
                gained.Add(new() { mIdx = item.mIdx, mID = item.mID, mCnt = count });
        return gained;
    }

    /// <summary>The kinds of materials that are used up; mask pieces aren't.</summary>
    static bool IsConsumable(ITEMTYPE type) =>
        type is ITEMTYPE.MATERIAL or ITEMTYPE.DRILLINGTOOL or ITEMTYPE.METEORPOWDER or ITEMTYPE.ENHANCESTONE;

    static int InventoryMax => (int)DataMgr.Inst.GetFormulaValue(FORMULA.DISPLAYINVENTORY_MAX);

    int CountLooseEquipment() => _itemInfoEquipTable.Values.Count(item =>
        !item.IsEquipped && item.ItemData.MajorParts is >= MAJORPARTS.WEAPON and <= MAJORPARTS.ACCESSORY
            && IsGrown(item, 1, 99) && IsStarred(item, 1, 7));

    /// <summary>What counts against the room in the bag: worn pieces, spirits and mask pieces don't.</summary>
    public int GetCountInventory() => CountLooseEquipment() + _itemInfoGoodsTable.Count
        + _itemInfoMaterialTable.Values.Count(item => IsConsumable(item.ItemType) && IsStarred(item, 0, 7));

    /// <summary>The number that the inventory shows.</summary>
    public int GetInventoryItemCount() => GetCountInventory();

    public bool IsInventoryFull() => GetCountInventory() >= InventoryMax;
    /// <summary>Tells the player when the bag is full, and offers to look into it.</summary>
    public bool CheckInventoryFull() => CheckInventoryFullByAddCount(0);
    /// <summary>The same before one kind of thing comes in, which may need no place.</summary>
    public bool CheckInventoryFullFor(int itemID) => TakesPlace(itemID) && CheckInventoryFull();

    /// <summary>Whether one more of a thing takes a place of its own in the bag.</summary>
    public bool TakesPlace(int itemID) =>
        DataMgr.Inst.TakesPlace(itemID, isHeld: GetBaseItemClientByItemID(itemID) is not null);

    public bool CheckInventoryFullByAddCount(int addCount)
    {
        if (GetCountInventory() + addCount < InventoryMax) return false;
        GameUIMgr.Inst.ShowMessageBox(DataMgr.Inst.GetStringNameData(BagFull),
            MODAL_TYPE.YESNO, deleInventoryFull, false);
        return true;
    }

    public void deleInventoryFull(MSGBOX_RESULT result)
    {
        if (result == MSGBOX_RESULT.YES) LobbyMgr.Inst.Enter(nameof(UIPopupInventory), []);
    }

    /// <summary>The items that are marked as new when they come in.</summary>
    public bool IsAddInvenList(int itemID)
    {
        if (DataMgr.Inst.GetItemData(itemID) is { } row)
            return row.ItemType is ITEMTYPE.EQUIPMENT or (>= ITEMTYPE.DRILLINGTOOL and <= ITEMTYPE.METEORPOWDER);
        Log.Warning($"##[Warning] Not Find ItemID : {itemID}");
        return false;
    }

    static bool IsGrown(EquipItem_Client item, int min, int max) =>
        item.EnhanceLevel >= min && item.EnhanceLevel <= max;
    static bool IsStarred(BaseItem_Client item, int min, int max) => item.StarLevel >= min && item.StarLevel <= max;

    /// <summary>Pieces that aren't worn. 99 as the lowest level means fully enhanced; an id of 0 means any.</summary>
    public List<EquipItem_Client> GetEquipItemList(MAJORPARTS majorParts, bool exceptLock, long exceptItemIdx,
        int minEnhance, int maxEnhance, int minStarGrade, int maxStarGrade, int itemID) =>
        FindEquipment(item => item.ItemData.MajorParts == majorParts
            && (minEnhance == 99 ? item.EnhanceLevel == item.EnhanceMaxLevel : IsGrown(item, minEnhance, maxEnhance)),
            exceptLock, exceptItemIdx, minStarGrade, maxStarGrade, itemID);

    public List<EquipItem_Client> GetEquipItemList(MINORPARTS minorParts, bool exceptLock, long exceptItemIdx,
        int minEnhance, int maxEnhance, int minStarGrade, int maxStarGrade, int itemID) =>
        FindEquipment(item => item.ItemData.MinorParts == minorParts && IsGrown(item, minEnhance, maxEnhance),
            exceptLock, exceptItemIdx, minStarGrade, maxStarGrade, itemID);

    List<EquipItem_Client> FindEquipment(Func<EquipItem_Client, bool> fits, bool exceptLock, long exceptItemIdx,
        int minStarGrade, int maxStarGrade,
        int itemID) =>
        [.. _itemInfoEquipTable.Values.Where(
            item => fits(item) && item.ItemIdx != exceptItemIdx && IsStarred(item, minStarGrade, maxStarGrade)
                && !(exceptLock && item.IsLock) && (itemID == 0 || item.ItemID == itemID) && !item.IsEquipped)];

    /// <summary>Pieces of all groups that may be sold.</summary>
    public List<EquipItem_Client> GetEquipItemListForSell(MAJORPARTS majorParts, int starGrade, long exceptItemIdx) =>
        [.. _itemInfoEquipTable.Values.Where(
            item => item.IsSell && !item.IsLock && !item.IsEquipped && item.ItemIdx != exceptItemIdx
                && item.StarLevel <= starGrade)];

    public List<BaseItem_Client> GetConsumableItemList() =>
        [
            .. _itemInfoMaterialTable.Values.Where(item => item.ItemCnt > 0 && item.ItemType != ITEMTYPE.MASKPIECE),
            .. GetConsumableItemList(ITEMTYPE.GOODS)
        ];

    public List<BaseItem_Client> GetConsumableItemList(ITEMTYPE type) => type switch
    {
        ITEMTYPE.GOODS => [.. _itemInfoGoodsTable.Values.Where(item => item.ItemCnt > 0)],
        _ when IsConsumable(type) =>
            [.. _itemInfoMaterialTable.Values.Where(item => item.ItemCnt > 0 && item.ItemType == type)],
        _ => []
    };

    public List<MaterialItem_Client> GetMaterialItemList(ITEMTYPE materialType, int minStarGrade, int maxStarGrade) =>
        [.. _itemInfoMaterialTable.Values.Where(
            item => item.ItemType == materialType && IsStarred(item, minStarGrade, maxStarGrade))];

    public List<SpiritItem_Client> GetSpiritItemList() => [.. _itemInfoSpiritTable.Values];
    public List<GoodsItem_Client> GetGoodsItemList() => [.. _itemInfoGoodsTable.Values];
    /// <summary>The list itself.</summary>
    public List<MaskItem_Client> GetMaskItemList() => _maskInfoTable;
}
