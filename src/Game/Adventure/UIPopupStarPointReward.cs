using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>All gifts for stars: first those that wait, then those that were taken.</summary>
public sealed class UIPopupStarPointReward : BasePopup
{
    const int Title = 102401;

    UIDraggableRecyclePanel _dragPanelStarReward = null!;
    Label _lblTitle = null!;
    List<StageStarRewardData> _listStageStarRewardData = [];

    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        _lblTitle.Text = Words.Of(Title);
        _listStageStarRewardData =
            [.. DataMgr.Inst.GetStageStarRewardDataList().Where(tier => UIStarPointReward.RewardOf(tier) is not null)
                .OrderBy(UIStarPointReward.IsClaimed).ThenBy(tier => tier.StageStarCount)];
        _dragPanelStarReward.Init(_listStageStarRewardData.Count, ShowTier, null);
        return true;
    }

    void ShowTier(UIListItem cell, int index)
    {
        var row = cell.Target!.GetComponent<UIScrollStarPointReward>()!;
        row.Node.SetActive(row.Init(_listStageStarRewardData[index]));
    }
}
