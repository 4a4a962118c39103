using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>
/// The time of the fight against the day's great boss, the damage that he has taken in it, and the players who stand
/// near the own place in the day's ranking.
/// </summary>
public sealed class UIWorldBossInfo : TrackPanel
{
    Label _lblDamage = null!;
    UIInGameCountTime _uiRemainTime = null!;
    CommonChar? _bossChar;
    DefaultDelegate? _deleBattleTime;

    public override void Init()
    {
        Node.SetActive(false);
        _uiRemainTime.Init(GameMgr.Inst.Mode.TimeLimit);
        StageMgr.Inst.TotalDamageToWorldBoss = 0;
        ShowDamage();
        initUserRanking(GameMgr.Inst.WorldBossMyRank);
    }

    void initUserRanking(int myRank)
    {
        const int above = 11, below = 10, fewest = 20;
        ClearMarks();
        // who only practises strikes alone
        if (StageMode.IsPractice) return;
        var ranking = NetModule.Worldboss_GetRanking(0, Math.Max(myRank - above, 0), Math.Max(myRank + below, fewest));
        if (!NetModule.CheckResult(ranking)) return;
        foreach (var user in ranking!.mUserList)
            AddMark(user.mBadgeID, user.mCharID, user.mUserIdx, user.mUserName, user.mTotalDamage);
        if (!HasOwnMark && Player.ActiveCharacterSlot is { } hero)
            AddMark(hero.Info.mBadgeID, hero.Info.mCharID, Player.UserIdx, Player.GetName(), ranking.mMyTotalDamage);
        StartTrack();
    }

    protected override float MostOf(long best, int marks) => best;
    protected override string TagOf(UICorpsBattleUserMark mark) => $"{mark.Nickname} ({Words.Amount(mark.Value)})";

    public override void StartGame(DefaultDelegate? onTimeUp) => _deleBattleTime = onTimeUp;

    /// <summary>The boss comes with the life that all players have left him. His time runs as soon as somebody
    /// hears of its end.</summary>
    public override bool OnSpawnBoss(CommonChar boss)
    {
        Node.SetActive(true);
        _bossChar = boss;
        if (boss is NPC monster) monster.EnterWith(GameMgr.Inst.WorldBossHP);
        StartRoutine(StartTime());
        return true;
    }

    IEnumerator<Wait> StartTime()
    {
        while (_deleBattleTime is null) yield return Wait.Frame;
        _uiRemainTime.StartCount(GameMgr.Inst.Mode.TimeLimit, _deleBattleTime);
    }

    public override void OnDamage(CommonChar victim, float damage)
    {
        if (victim != _bossChar) return;
        StageMgr.Inst.TotalDamageToWorldBoss += (long)damage;
        ShowDamage();
        AddToOwn((long)damage);
    }

    void ShowDamage() => _lblDamage.Text = Words.Amount(StageMgr.Inst.TotalDamageToWorldBoss);
}
