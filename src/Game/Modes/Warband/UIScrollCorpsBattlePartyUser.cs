using Brightmere.Widgets;
using quorvane_netmodule;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

/// <summary>
/// Somebody who fights along, with his place: against a warband by kills, against the day's great boss by damage.
/// </summary>
public sealed class UIScrollCorpsBattlePartyUser : UIScrollListBase
{
    const int Kills = 112112, Damage = 160004;

    Sprite FlagImg = null!, GradeImg = null!, FrameImg = null!, FaceImg = null!, Selected = null!;
    Label GradeText = null!, CharNickName = null!, BattleInfo = null!;

    /// <summary>The rate is the share of all raiders, up to 1.</summary>
    public bool Init(int grade, CorpBattleUser coprUser, float killRate) => Guarded(() =>
    {
        Show(grade, coprUser.mBadgeID, coprUser.mUsingCharID, coprUser.mNickname);
        BattleInfo.Text = Words.Format(Kills, coprUser.mKillCount, (killRate * 100).ToString("0.#", Words.Numbers));
        Selected.Show(false);
    });

    public bool InitAsWorldBoss(int grade, long damage, int badgeID, int charID, long userIdx, string nickname) =>
        Guarded(() =>
    {
        Show(grade, badgeID, charID, nickname);
        BattleInfo.Text = Words.Format(Damage, Words.Amount(Math.Max(0, damage)));
        Selected.Show(userIdx == GameMgr.Inst.UserInfo.UserIdx);
    });

    void Show(int grade, int badgeID, int charID, string nickname)
    {
        GameUIMgr.SetFlag("", FlagImg);
        GameUIMgr.SetRank(grade, GradeImg, GradeText);
        GameUIMgr.SetFrameAndFace(badgeID, FrameImg);
        GameUIMgr.Inst.SetImageByCharacterID(FaceImg, charID);
        CharNickName.Text = nickname;
    }

    /// <summary>The place of one in a list that is sorted by kills: equals share it.</summary>
    public static int RankOf(List<CorpBattleUser> sorted, int index) =>
        1 + sorted.FindIndex(user => user.mKillCount == sorted[index].mKillCount);
}
