using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>What a place in the arena's season pays.</summary>
public sealed class UIScrollArenaReward : UIScrollListBase
{
    Sprite sign = null!;
    Label rank = null!, points = null!;
    Node pointsPlace = null!;

    public void Init(ArenaData.REWARDGROUP reward)
    {
        GameUIMgr.SetPlaces(reward.Reward_Ranking, reward.Reward_Ranking_Min, reward.Reward_Ranking_Max, sign, rank);
        pointsPlace.SetActive(reward.Reward_Point >= 1);
        points.Text = $"{reward.Reward_Point}";
    }
}
