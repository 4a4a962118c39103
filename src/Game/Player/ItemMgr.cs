using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// Everything that the player holds, as the server last reported it. Replies carry each stack's new total,
/// so a newer record takes the place of the older one.
/// </summary>
public sealed partial class ItemMgr
{
    readonly OrderedDictionary<long, EquipItem_Client> _itemInfoEquipTable = [];
    readonly OrderedDictionary<long, SpiritItem_Client> _itemInfoSpiritTable = [];
    readonly OrderedDictionary<long, MaterialItem_Client> _itemInfoMaterialTable = [];
    readonly OrderedDictionary<long, GoodsItem_Client> _itemInfoGoodsTable = [];
    /// <summary>One entry for each family of the class's masks, owned or not.</summary>
    readonly List<MaskItem_Client> _maskInfoTable = [];

    /// <summary>The inventory's version at the server.</summary>
    public long ItemVersion { get; set; }

    public void Reset()
    {
        _itemInfoEquipTable.Clear();
        ClearStacks();
        _maskInfoTable.Clear();
        ItemVersion = 0;
    }

    void ClearStacks()
    {
        _itemInfoSpiritTable.Clear();
        _itemInfoMaterialTable.Clear();
        _itemInfoGoodsTable.Clear();
    }

    // The three requests answer 0, the server's code when it refuses, or -1 without a reply.

    public int RequestEquipItemData()
    {
        var reply = NetModule.Equip_GetList();
        if (reply is not { mResult: 0 }) return reply?.mResult ?? NetModule.NoReply;
        _itemInfoEquipTable.Clear();
        AddListItem_Equip(reply.mListEquip);
        ItemVersion = 0;
        return 0;
    }

    /// <summary>An item of a kind that this client doesn't know is left out; it keeps nobody from playing.</summary>
    public int RequestItemData()
    {
        var reply = NetModule.Item_GetList(-1);
        if (reply is not { mResult: 0 }) return reply?.mResult ?? NetModule.NoReply;
        ClearStacks();
        AddListItem_Etc(reply.mItemList);
        ItemVersion = reply.mItemVersion;
        return 0;
    }

    public int RequestMaskItemData()
    {
        var reply = NetModule.Mask_GetList();
        if (reply is not { mResult: 0 }) return reply?.mResult ?? NetModule.NoReply;
        _maskInfoTable.Clear();
        var charClass = GameMgr.Inst.UserInfo.ActiveCharacterClass;
        foreach (var row in DataMgr.Inst.GetMaskItemDataList())
            if (row.Limit_CharacterClass == charClass && FindMaskFamily(row.Index) is null)
                _maskInfoTable.Add(new() { ItemData = row });
        AddListItem_Mask(reply.mMaskList);
        return 0;
    }

    /// <summary>The ids that stand for money when they arrive among items; nobody holds them.</summary>
    public static bool IsMoney(int itemID) => itemID is >= Ids.Gold and <= Ids.EventMoney;

    /// <summary>Takes over the items of a reply. Money is taken out of the list itself.</summary>
    public void AddListItem(long itemVersion, List<ItemInfo_Equip>? equipList,
        List<ItemInfo>? etcList, List<int>? listMask)
    {
        etcList?.RemoveAll(item => IsMoney(item.mID));
        ItemVersion = itemVersion;
        AddListItem_Equip(equipList ?? []);
        AddListItem_Etc(etcList);
        AddListItem_Mask(listMask);
        UIBadgeMgr.Inst.AddNewItemIdx(equipList, etcList);
        UIBadgeMgr.Inst.AddNewMaskId(listMask);
        foreach (var item in equipList ?? []) GameMgr.Inst.AddAquiredNewEquipItem(item.mIdx);
    }

    public bool AddListItem_Equip(List<ItemInfo_Equip> list)
    {
        foreach (var item in list) if (!AddItem_Equip(item)) Log.Warning($"##[Error] Not Find ItemType : {item.mID}");
        return true;
    }

    /// <summary>False when an item is of a kind that isn't held; the others are in.</summary>
    public bool AddListItem_Etc(List<ItemInfo>? list)
    {
        bool all = list is not null;
        foreach (var item in list ?? [])
            if (!AddItem_Etc(item))
            {
                Log.Warning($"##[Warning] Not Find ItemType : {item.mID}");
                all = false;
            }
        return all;
    }

    public bool AddListItem_Mask(List<int>? listMask)
    {
        if (listMask is null) return false;
        foreach (int id in listMask)
        {
            if (DataMgr.Inst.GetMaskItemData(id) is not { } row)
            {
                Log.Warning($"##[Error] Not Find MaskData : {id}");
                continue;
            }
            if (FindMaskFamily(id) is not { } mask) _maskInfoTable.Add(mask = new());
            (mask.MaskID, mask.ItemData, mask.MaskPieceCount) =
                (id, row, GetItemCount(ITEMTYPE.MASKPIECE, row.MaterialIndex));
        }
        return true;
    }

    /// <summary>The masks of a family differ only in their level.</summary>
    MaskItem_Client? FindMaskFamily(int maskID) =>
        _maskInfoTable.Find(mask => Ids.Family(mask.ItemData.Index) == Ids.Family(maskID));

    public bool AddItem_Equip(ItemInfo_Equip item)
    {
        if (_itemInfoEquipTable.TryGetValue(item.mIdx, out var held)) held.ItemInfo = item;
        else if (DataMgr.Inst.GetEquipItemData(item.mID) is { } row)
            _itemInfoEquipTable.Add(item.mIdx, new() { ItemInfo = item, ItemData = row });
        else return false;
        return true;
    }

    public bool AddItem_Equip(EquipItem_Client equipItem) => _itemInfoEquipTable.TryAdd(equipItem.ItemIdx, equipItem);

    /// <summary>False for a kind that isn't held.</summary>
    public bool AddItem_Etc(ItemInfo item) => GlobalFunction.GetItemType(item.mID) switch
    {
        ITEMTYPE.SPIRIT => Put(_itemInfoSpiritTable, item, DataMgr.Inst.GetSpiritItemData),
        ITEMTYPE.MATERIAL or (>= ITEMTYPE.DRILLINGTOOL and <= ITEMTYPE.METEORPOWDER) =>
            Put(_itemInfoMaterialTable, item, DataMgr.Inst.GetMaterialItemData),
        ITEMTYPE.GOODS => Put(_itemInfoGoodsTable, item, DataMgr.Inst.GetGoodsItemData),
        ITEMTYPE.EQUIPMENT => true, // another hero has it in his own bag
        _ => false
    };

    static bool Put<TItem, TRow>(OrderedDictionary<long, TItem> table, ItemInfo item, Func<int, TRow?> findRow)
        where TItem : StackedItem<TRow>, new() where TRow : ItemBaseData
    {
        if (table.TryGetValue(item.mIdx, out var held)) held.ItemInfo = item;
        else if (findRow(item.mID) is { } row) table.Add(item.mIdx, new() { ItemInfo = item, ItemData = row });
        return true;
    }

    /// <summary>Takes away what a reply reports as used or sold: the count is what is left when isRest,
    /// else what was used.</summary>
    public void ConsumeMaterial(long materialIdx, short materialCount, bool isRest)
    {
        if (_itemInfoEquipTable.ContainsKey(materialIdx))
        {
            if (isRest ? materialCount < 1 : materialCount == 1) Remove(_itemInfoEquipTable, materialIdx);
        }
        else if (!Use(_itemInfoSpiritTable) && !Use(_itemInfoMaterialTable)) Use(_itemInfoGoodsTable);

        bool Use<T>(OrderedDictionary<long, T> table) where T : BaseItem_Client
        {
            if (!table.TryGetValue(materialIdx, out var held)) return false;
            int left = isRest ? materialCount : held.ItemCnt - materialCount;
            if (left < 1) Remove(table, materialIdx);
            else held.ItemCnt = (short)left;
            return true;
        }
    }

    static void Remove<T>(OrderedDictionary<long, T> table, long itemIdx)
    {
        table.Remove(itemIdx);
        UIBadgeMgr.Inst.RemoveNewItem(itemIdx);
    }

    /// <summary>After the tables were loaded anew, lets the held items follow their new names.</summary>
    public void ChangeItemName()
    {
        foreach (var item in _itemInfoEquipTable.Values) Rename(item.ItemData);
        foreach (var item in _itemInfoSpiritTable.Values) Rename(item.ItemData);
        foreach (var item in _itemInfoMaterialTable.Values) Rename(item.ItemData);
        foreach (var item in _itemInfoGoodsTable.Values) Rename(item.ItemData);
        foreach (var item in _maskInfoTable) Rename(item.ItemData);

        static void Rename(ItemBaseData row)
        {
            if (DataMgr.Inst.GetItemData(row.Index) is { } now) row.StringIndex = now.StringIndex;
        }
    }
}
