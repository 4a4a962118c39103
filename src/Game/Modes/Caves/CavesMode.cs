using Brightmere.GameData;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The tide caves, another one each day.</summary>
sealed class CavesMode : StageMode<Req_WeekDungeon_EndStage, Res_WeekDungeon_EndStage>
{
    const int TideCameBack = 130113;

    public override STAGE_TYPE Type => STAGE_TYPE.DailyDungeon;
    protected override bool TakesTicket => true;
    public override (string Title, int Text) Defeat => ("text_fail", TideCameBack);
    public override string Result => nameof(UIResultDailyDungeon);
    public override int Counted => ERR_ID.ERR_WEEK_DUNGEON_END_STAGE_NO_START;

    public override void LeadBack()
    {
        LeadTo(nameof(UICity), nameof(UIPopupDailyDungeon));
        LobbyInfo.NextLobbyPopupParamList = [0];
    }

    public override int Revivals => Game.SpecialStageRevivalCount;
    public override int RevivalPrice => Game.SpecialStageNextContinueNeedRuby;

    public override ResBase? Revive()
    {
        var answer = NetModule.WeekDungeon_ContinueStage(Game.BattleSesssionKey);
        if (answer is not { mResult: ERR_ID.ERR_OK }) return answer;
        (Stage.RevivalCount, Player.Ruby) = (answer.mRemainContinueCount, answer.mRemainRuby);
        Game.SpecialStageNextContinueNeedRuby = answer.mNextContinueNeedRuby;
        return answer;
    }

    protected override Req_WeekDungeon_EndStage Report(bool won) => new()
    {
        mPlaySessionKey = Game.BattleSesssionKey, mClear = (byte)(won ? 1 : 0), mClearTime = ClearTime,
        mComboCount = BestCombo, mKillNPCCount = Kills
    };

    protected override Res_WeekDungeon_EndStage? Send(Req_WeekDungeon_EndStage report) =>
        NetModule.WeekDungeon_EndStage(report);

    public override string? Rehearse(string stage)
    {
        if (DataMgr.Inst._dungeonDataTable.Find(cave => cave.Template_Name == stage) is not { } row) return null;
        Game.DailyDungeonGameStartLevel = row.Level;
        return row.BackGroundScene_Name;
    }
}
