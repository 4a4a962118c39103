/*
 * Fills one row of the ranking rewards with the places it covers, the icon of the goods and their
 * amount.
 */
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>What a place in the day's ranking pays.</summary>
public sealed class UIScrollWorldBossReward : UIScrollListBase
{
    Sprite _sprRank = null!, _sprReward = null!;
    Label _lblRank = null!, _lblReward = null!;

    public void Init(WorldBossRewardData? row)
    {
        // Without data the row keeps what it showed before.
        if (row is null) return;
        GameUIMgr.SetPlaces(row.Reward_ranking, row.ranking_min, row.ranking_max, _sprRank, _lblRank);
        GameUIMgr.Inst.SetGoodsIcon(row.StructREWARDGROUP.reward_type, _sprReward);
        _lblReward.Text = Words.Amount(row.StructREWARDGROUP.Reward_amount);
    }
}
