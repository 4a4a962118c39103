using Brightmere.GameData;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The plunder of another player's mine.</summary>
sealed class MinesMode : DuelMode<Req_Mine_PlunderEnd, Res_Mine_PlunderEnd>
{
    public override STAGE_TYPE Type => STAGE_TYPE.PVP_PLUNDER;
    protected override PVPTYPE Kind => PVPTYPE.PLUNDER;
    public override string Result => nameof(UIResultMinePlunder);
    public override int Counted => ERR_ID.ERR_MINE_PLUNDER_END_WRONG_SESSION_KEY;

    public override void LeadBack() => LeadTo(nameof(UICity), nameof(UIPopupMine));

    protected override Req_Mine_PlunderEnd Report(bool won) => new()
    {
        mPlunderMineIdx = Game.MineIdx, mPlunderSessionKey = Game.BattleSesssionKey,
        mPlunderSuccess = (byte)(won ? 1 : 0), mPlunderIdx = Game.PlunderIdx, mClearTime = ClearTime
    };

    protected override Res_Mine_PlunderEnd? Send(Req_Mine_PlunderEnd report) => NetModule.Mine_PlunderEnd(
        report.mPlunderMineIdx, report.mPlunderSessionKey, report.mPlunderSuccess,
        report.mPlunderIdx, report.mClearTime);

    protected override Res_Mine_PlunderEnd Practice() =>
        new() { mRemainGold = Player.Gold + 24_800, mRemainRuby = Player.Ruby + 3 };
}
