using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>What the icons of items share that have a row in the tables: which one they show, and its levels.</summary>
public abstract class HeldItemIcon : UIBaseItemIconInfo
{
    protected Node? _goEnhanceLv;
    protected Label? _itemEnhanceLv, _itemCount;
    /// <summary>What the player holds of it; null for an item known only by its id.</summary>
    protected BaseItem_Client? _itemBaseClient;
    protected ItemBaseData? _itemBaseData;

    /// <summary>Looks an item up; false when there is none, and then the cell is empty.</summary>
    protected bool Find(int itemID) => Take(null, DataMgr.Inst.GetItemData(itemID));

    protected bool Find(long itemIdx)
    {
        var held = GameMgr.Inst.UserInfo.GetItemMgr().GetBaseItemClientByItemIdx(itemIdx);
        return Take(held, held is null ? null : DataMgr.Inst.GetItemData(held.ItemID));
    }

    bool Take(BaseItem_Client? held, ItemBaseData? row)
    {
        (_itemBaseClient, _itemBaseData, _empty) = (held, row, row is null);
        if (row is null) InitEmpty();
        return row is not null;
    }

    /// <summary>The held item's index and id; those of the row when nothing is held.</summary>
    protected void Tell(ItemIconClickDelegate? listener)
    {
        if (_itemBaseData is { } row)
            listener?.Invoke(_itemBaseClient?.ItemIdx ?? 0, _itemBaseClient?.ItemID ?? row.Index);
    }

    protected static void ShowReforge(Node? group, Label? label, int reforgeIndex)
    {
        var reforge = DataMgr.Inst.GetReforgeData(reforgeIndex);
        group.Show(reforge is { Level: > 0 });
        if (reforge is not null) label.Write(GameUIMgr.Inst.GetTextReforgeLevel(reforge.Level));
    }
}
