using Brightmere.GameData;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game;

sealed class ArenaMode : DuelMode<Req_PVP_EndBattle, Res_PVP_EndBattle>
{
    const int LeaveDuel = 103019;

    public override STAGE_TYPE Type => STAGE_TYPE.PVP_PERSONAL;
    protected override PVPTYPE Kind => PVPTYPE.PERSONAL;
    public override string Result => nameof(UIResultArena);
    public override int Counted => ERR_ID.ERR_PVP_END_BATTLE_NO_START_PVP;

    public override void OnTimeUp(PC player) => CameraController.Inst.StageEndCameraPos(player.CharTransform.Position);
    public override void LeadBack() => LeadTo(nameof(UICity), nameof(UIArenaSingle));

    public override string AskLeave => Words.Format(LeaveDuel, Game.PVPStake);
    public override void GiveUp() => Send(Report(Req_PVP_EndBattle.GivenUp));
    protected override Req_PVP_EndBattle Report(bool won) =>
        Report(won ? Req_PVP_EndBattle.Won : Req_PVP_EndBattle.Lost);
    static Req_PVP_EndBattle Report(byte result) =>
        new() { mPVPSessionKey = Game.BattleSesssionKey, mPVPResult = result, mClearTime = ClearTime };

    protected override Res_PVP_EndBattle? Send(Req_PVP_EndBattle report) =>
        NetModule.PVP_EndBattle(report.mPVPSessionKey, report.mPVPResult, report.mClearTime);

    protected override Res_PVP_EndBattle Practice() => new()
    {
        mWinLose = Req_PVP_EndBattle.Won, mTotalPVPpoint = 1044,
        mAddPVPPoint = 18, mAddRowWinPoint = 2, mAddEventPoint = 5
    };
}
