using Brightmere.GameData;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The floors of the endless tower.</summary>
sealed class TowerMode : StageMode<Req_InfiniteTop_EndStage, Res_InfiniteTop_EndStage>
{
    const int StairWon = 130009, MusicSteps = 6;

    public override STAGE_TYPE Type => STAGE_TYPE.InfiniteTower;
    protected override bool TakesTicket => true;
    /// <summary>The music climbs in six steps and closes its circle; each floor begins a step higher.</summary>
    public override float? MusicFrom =>
        (DataMgr.Inst.GetInfiniteTowerData(Player.InfiniteTowerPositionSpotID)?.Floor - 1) % MusicSteps
            / (float)MusicSteps;
    public override (string Title, int Text) Defeat => ("text_fail", StairWon);
    public override string Result => nameof(UIResultSpecialStage);
    public override int Counted => ERR_ID.ERR_INFINITE_TOP_END_STAGE_NO_START_STAGE;

    public override void LeadBack() => LeadTo(nameof(UICity), nameof(UIPopupInfiniteTower));

    public override int RevivalPrice => Game.SpecialStageNextContinueNeedRuby;

    public override ResBase? Revive()
    {
        var answer = NetModule.InfiniteTop_ContinueStage(Player.InfiniteTowerPositionSpotID, Game.BattleSesssionKey);
        if (answer is not { mResult: ERR_ID.ERR_OK }) return answer;
        (Player.Ruby, Game.SpecialStageNextContinueNeedRuby) = (answer.mRemainRuby, answer.mNextContinueNeedRuby);
        Stage.RevivalCount--; // the answer doesn't say how many are left
        return answer;
    }

    protected override Req_InfiniteTop_EndStage Report(bool won) => new()
    {
        mPlayStageID = Player.InfiniteTowerPositionSpotID, mPlaySessionKey = Game.BattleSesssionKey,
        mWin = (byte)(won ? 1 : 0), mClearTime = ClearTime, mComboCount = BestCombo, mKillNPCCount = Kills
    };

    protected override Res_InfiniteTop_EndStage? Send(Req_InfiniteTop_EndStage report) =>
        NetModule.InfiniteTop_EndStage(report);

    public override string? Rehearse(string stage)
    {
        if (DataMgr.Inst._infiniteTowerDataTable.Find(floor => floor.Template_Name == stage) is not { } row)
            return null;
        Player.InfiniteTowerPositionSpotID = row.Index;
        return row.BackGroundScene_Name;
    }
}
