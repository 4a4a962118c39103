using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

/// <summary>A gift in the list of those for stars.</summary>
public sealed class UIScrollStarPointReward : UIScrollListBase
{
    const int Stars = 102402;

    Sprite _starRewardItemSprite = null!;
    Label _stageStarCount = null!;
    /// <summary>The mark of a gift that was taken.</summary>
    Node _lock = null!;

    /// <summary>False when it holds nothing for the player's class.</summary>
    public bool Init(StageStarRewardData tier)
    {
        bool shown = false;
        Guarded(() =>
        {
            if (UIStarPointReward.RewardOf(tier) is not { } reward) return;
            _lock.SetActive(UIStarPointReward.IsClaimed(tier));
            GameUIMgr.Inst.SetItemIcon(reward.AtlasName, reward.ResourceName, _starRewardItemSprite);
            _stageStarCount.Text = Words.Format(Stars, tier.StageStarCount);
            shown = true;
        });
        return shown;
    }
}
