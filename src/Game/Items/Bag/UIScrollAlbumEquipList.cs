using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>A set in the album: its name and its eight pieces, each of which can be looked at.</summary>
public sealed class UIScrollAlbumEquipList : UIScrollListBase
{
    ExLabel _lblSetName = null!;
    UIGameItemSimpleIconInfo[] _setEquipInfo = [];

    public bool Init(SetData set)
    {
        _lblSetName.Text = Words.Of(set.StringIndex);
        for (int i = 0; i < _setEquipInfo.Length && i < set.StructSLOT.Length; i++)
        {
            var icon = _setEquipInfo[i];
            icon.InitByDataID(set.StructSLOT[i].Slot_EquipmentIndex + 1, false, true);
            icon.OnClickItemIcon = ItemIconClickDelegate;
            icon.SetEnhanceLvToMax();
        }
        return true;
    }

    void ItemIconClickDelegate(long itemIdx, int itemID)
    {
        if (DataMgr.Inst.GetEquipItemData(itemID) is not { } row) return;
        var sample = new EquipItem_Client { ItemData = row, ItemInfo = new() };
        ItemMgr.MakeEquipItemInRandomValue(sample);
        LobbyMgr.Inst.Enter(nameof(UIPopupAlbumEquipSimpleInfo), [sample]);
    }
}
