/*
 * Sets the rules of the fight against a warband's boss through overrides of StageMode. Boss and
 * stage come from the warband row that GameMgr.CorpsBattleIndex points to, so that index must be
 * set first, by Warband.Start or by Rehearse. The way back to the lobby and the search for a
 * rehearsal are shared with WarbandMode.
 */
using Brightmere.GameData;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The battle against a warband's leader. Who falls may try again: only a victory is reported.</summary>
sealed class WarbandBossMode : StageMode<Req_CorpsBattle_EndBossGame, Res_CorpsBattle_EndBossGame>
{
    const int WarbandStays = 105025;

    /// <summary>
    /// Looked up anew at each read, so it follows the index; without a row, boss and stage become
    /// -1.
    /// </summary>
    static CorpsBattleData? Warband => DataMgr.Inst.GetCorpsBattleData(Game.CorpsBattleIndex);

    public override STAGE_TYPE Type => STAGE_TYPE.CorpsBattleBoss;
    public override int? Boss => Warband?.BossIndex ?? -1;
    public override float? MusicFrom => 0;
    public override (string Title, int Text) Defeat => ("text_die", WarbandStays);
    public override string Result => nameof(UIResultCorpsBattleBoss);
    public override int Counted => ERR_ID.ERR_CORPS_BATTLE_END_BOSS_GAME_NO_MATCH_SESSION_KEY;
    public override int Revivals => (int)DataMgr.Inst.GetFormulaValue(FORMULA.CORPSBATTLE_BOSS_REVIVAL_LIMIT);
    protected override int StageID => Warband?.StageIndex_Boss ?? -1;

    public override void LeadBack() => WarbandMode.LeadToBands();

    /// <summary>
    /// A defeat gives null instead of a report. That is why mKillBoss can be a constant 1.
    /// </summary>
    protected override Req_CorpsBattle_EndBossGame? Report(bool won) => !won ? null : new()
    {
        mCorpBattleIdx = Game.CorpsBattleServerIdx, mCorpPlaySessionKey = Game.BattleSesssionKey, mKillBoss = 1,
        mClearTime = ClearTime, mComboCount = BestCombo, mKillNPCCount = Kills
    };

    protected override Res_CorpsBattle_EndBossGame? Send(Req_CorpsBattle_EndBossGame report) =>
        NetModule.CorpsBattle_EndBossGame(report);

    public override string? Rehearse(string stage) => WarbandMode.Rehearse(stage, band => band.StageIndex_Boss);
}
