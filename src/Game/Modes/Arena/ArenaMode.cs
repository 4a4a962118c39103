using Brightmere.GameData;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game;

sealed class ArenaMode : DuelMode<Req_PVP_EndBattle, Res_PVP_EndBattle>
{
    /// <summary>How a duel ends for the one who leaves it.</summary>
    const byte Won = 1, Lost = 0, GivenUp = 2;

    public override STAGE_TYPE Type => STAGE_TYPE.PVP_PERSONAL;
    protected override PVPTYPE Kind => PVPTYPE.PERSONAL;
    public override string Result => nameof(UIResultArena);
    public override int Counted => ERR_ID.ERR_PVP_END_BATTLE_NO_START_PVP;

    public override void OnTimeUp(PC player) => CameraController.Inst.StageEndCameraPos(player.CharTransform.Position);
    public override void LeadBack() => LeadTo(nameof(UICity), nameof(UIArenaSingle));

    public override void GiveUp() => Send(Report(GivenUp));
    protected override Req_PVP_EndBattle Report(bool won) => Report(won ? Won : Lost);
    static Req_PVP_EndBattle Report(byte result) =>
        new() { mPVPSessionKey = Game.BattleSesssionKey, mPVPResult = result, mClearTime = ClearTime };

    protected override Res_PVP_EndBattle? Send(Req_PVP_EndBattle report) =>
        NetModule.PVP_EndBattle(report.mPVPSessionKey, report.mPVPResult, report.mClearTime);

    protected override Res_PVP_EndBattle Practice() =>
        new() { mWinLose = Won, mTotalPVPpoint = 1044, mAddPVPPoint = 18, mAddRowWinPoint = 2, mAddEventPoint = 5 };
}
