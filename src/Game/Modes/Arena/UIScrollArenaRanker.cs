using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Somebody in the arena's ranking.</summary>
public sealed class UIScrollArenaRanker : UIScrollListBase
{
    const int Down = 102228, Up = 102229;

    Sprite flag = null!, sign = null!;
    Label rank = null!, rankMove = null!, score = null!;
    UICharFace face = null!;
    UIArenaSingle? _parentUI;
    int _curIndex = -1;

    public void Init(UIArenaSingle parent, int index, int rank, int rankMove, int badgeId, CHARACTERCLASS charClass,
        string nickName, int score, string cc)
    {
        (_parentUI, _curIndex) = (parent, index);
        GameUIMgr.SetRank(rank, sign, this.rank);
        this.rankMove.Show(rankMove != 0);
        this.rankMove.Text = Words.Format(rankMove < 0 ? Down : Up, Math.Abs(rankMove));
        face.Init(badgeId, charClass, nickName, "");
        this.score.Text = $"{score}";
        GameUIMgr.SetFlag(cc, flag);
    }

    void OnClick_DetailInfo() { if (_parentUI != null) _parentUI.ShowPlayerDetailInfo(_curIndex); }
}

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

/// <summary>A thing that a season has brought, with how many.</summary>
public sealed class UIArenaSeasonResultSimpleInfo : UIScrollListBase
{
    Label words = null!;

    public void Init(string name, int count) => words.Text = $"{name} X {count}";
}
