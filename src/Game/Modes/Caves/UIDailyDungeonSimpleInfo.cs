using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A depth of a tide cave, with its treasure.</summary>
public sealed class UIDailyDungeonSimpleInfo : UIScrollListBase
{
    const int AmountOf = 130115, Shallow = 130108;

    Toggle _toggleSelected = null!;
    UIGameItemSimpleIconInfo _rewardItem = null!;
    Label _rewardItemCount = null!, _lblDepth = null!;
    Node _goClear = null!;
    int _level = -1;
    DelegateInt? _delegateSelected;

    public void Init(DAYTYPE day, int level, int clearedDungeonID, DelegateInt selected)
    {
        (_level, _delegateSelected) = (level, selected);
        if (DataMgr.Inst.GetDungeonData(day, level) is not { } cave)
        {
            Log.Error($"##[Error]## Not exist dungeon data {day} {level}");
            return;
        }
        _lblDepth.Text = Words.Of(Shallow - 1 + level);
        _goClear.SetActive(cave.Index == clearedDungeonID);
        UIGameItemSimpleIconInfo? icon = _rewardItem;
        GlobalFunction.ShowRewardItem(Node, ref icon, cave.ClearReward_Type, 0, 0, cave.ClearRewardItem_Index);
        // the treasure lies in the middle of the row: who taps it means this depth
        _rewardItem.OnClickItemIcon += (_, _) => OnClick_Selected();
        var item = DataMgr.Inst.GetItemData(cave.ClearRewardItem_Index);
        string name = item is null ? "" : $"{Words.Of(item.StringIndex)}{Words.StarsOf(item)} ";
        _rewardItemCount.Text = name + Words.Format(AmountOf, Words.Amount(cave.ClearRewardItem_Count))
            + Purchase.NoteOn(cave.ClearRewardItem_Index);
    }

    void OnClick_Selected() => _delegateSelected?.Invoke(_level);
    public void SelectForced() => _toggleSelected.Value = true;
}
