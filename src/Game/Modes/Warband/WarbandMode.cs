using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Rules;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The battle against a warband's raiders, who come until the time is over.</summary>
sealed class WarbandMode : StageMode<Req_CorpsBattle_EndGame, Res_CorpsBattle_EndGame>
{
    public override STAGE_TYPE Type => STAGE_TYPE.CorpsBattle;
    public override BattleMode DamageRules => new(false, IsCorpsBattle: true, false);
    public override bool EndsWithMonsters => false;
    public override string Panel => "UI/Ingame/UICorpsBattleInfo";
    public override float TimeLimit =>
        (float)DataMgr.Inst.GetFormulaValueByLevel(FORMULA.BATTLECORPS_TIMELIMIT_INGAME, Player.GetLevel());
    public override (string Title, int Text) Defeat => ("text_die", 105025);
    public override string Result => "UIResultCorpsBattle";
    public override bool ShowsDefeat => true;
    public override int Revivals => 0;
    public override int Counted => ERR_ID.ERR_CORPS_BATTLE_END_GAME_NOT_MATCH_PLAY_SESSION;

    /// <summary>The tab of the warbands that the player fights.</summary>
    const int Playing = 2;
    /// <summary>The page is the one from which the player came.</summary>
    public override void LeadBack() => LeadToBands();
    internal static void LeadToBands() =>
        (LobbyInfo.NextLobbyPopup, LobbyInfo.NextLobbyPopupParamList) = ("UICorpsBattle", [Playing]);

    protected override Req_CorpsBattle_EndGame Report(bool won) => new()
    {
        mCorpBattleIdx = Game.CorpsBattleServerIdx, mCorpPlaySessionKey = Game.BattleSesssionKey,
        mDefeatNPCCount = Kills, mClearTime = ClearTime, mComboCount = BestCombo
    };

    protected override Res_CorpsBattle_EndGame? Send(Req_CorpsBattle_EndGame report) =>
        NetModule.CorpsBattle_EndGame(report);

    public override string? Rehearse(string stage) => Rehearse(stage, band => band.StageIndex_Corps);

    internal static string? Rehearse(string stage, Func<CorpsBattleData, int> stageOf)
    {
        foreach (var band in DataMgr.Inst._corpsBattleDataTable)
            if (DataMgr.Inst.GetStageData(stageOf(band)) is { } row && row.Template_Name == stage)
            {
                Game.CorpsBattleIndex = band.Index;
                return row.BackGroundScene_Name;
            }
        return null;
    }
}
