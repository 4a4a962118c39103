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
