using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>
/// The time of a warband's battle, how many of its raiders have fallen, and who of those who fight along has beaten
/// most.
/// </summary>
public sealed class UICorpsBattleInfo : TrackPanel
{
    const int Beaten = 112125;

    Label _lblKillCount = null!;
    UIInGameCountTime _uiRemainTime = null!;
    Node _goRank = null!;
    int _goldCount;
    CorpsBattleData? _corpsBattleData;

    /// <summary>The gold that the fallen have brought.</summary>
    public int GoldCount => _goldCount;

    public override void Init()
    {
        _goldCount = 0;
        _uiRemainTime.Init(GameMgr.Inst.Mode.TimeLimit);
        _corpsBattleData = DataMgr.Inst.GetCorpsBattleData(GameMgr.Inst.CorpsBattleIndex);
        _goRank.SetActive(_corpsBattleData is not null);
        if (_corpsBattleData is null)
        {
            Log.Info($"##[Info][Error] Not Find CorpsBattleData : {GameMgr.Inst.CorpsBattleIndex}");
            return;
        }
        ShowKills();
        MakeMarks();
    }

    public override void StartGame(DefaultDelegate? onTimeUp) =>
        _uiRemainTime.StartCount(GameMgr.Inst.Mode.TimeLimit, onTimeUp);

    public override void OnNPCKill()
    {
        if (_corpsBattleData is not { } battle) return;
        _goldCount += battle.Reward_Gold;
        ShowKills();
        AddToOwn(1);
    }

    void ShowKills() => _lblKillCount.Text = Words.Format(Beaten, StageMgr.Inst.TotalMonsterKillCount);

    /// <summary>A mark for everybody who has beaten anyone, and one for the player.</summary>
    void MakeMarks()
    {
        var fighters = GameMgr.Inst.CorpsBattleUserList;
        int character = Player.ActiveCharacterSlot?.Data?.Index ?? 0;
        if (fighters.Find(fighter => fighter.mUserIdx == Player.UserIdx) is { } own) own.mUsingCharID = character;
        else
            fighters.Add(new()
            {
                mUserIdx = Player.UserIdx, mUsingCharID = character, mNickname = Player.GetName(),
                mBadgeID = Player.ActiveCharacterSlot?.Info.mBadgeID ?? 0
            });
        fighters.RemoveAll(fighter => fighter.mKillCount == 0 && fighter.mUserIdx != Player.UserIdx);
        ClearMarks();
        foreach (var fighter in fighters)
            AddMark(fighter.mBadgeID, fighter.mUsingCharID, fighter.mUserIdx, fighter.mNickname, fighter.mKillCount);
        StartTrack();
    }

    /// <summary>The best stands there. One who is alone has all raiders of the warband before him.</summary>
    protected override float MostOf(long best, int marks)
    {
        int all = _corpsBattleData!.MonsterNumber;
        return marks == 1 ? Math.Max(best, all) : best > 0 ? best : all;
    }
}
