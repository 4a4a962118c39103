/*
 * Sets the rules of the raid: its time limit, the number of kills that is enough, and the report
 * to the server. The battle's ids, session key and goal are read from GameMgr, where Warband.Start
 * puts them. For a rehearsal, Rehearse sets the warband, the goal and a made-up company instead,
 * and Practice builds the answer that the server would otherwise give.
 */
using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Rules;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The battle against a warband's raiders, who come until the time is over or the whole band is
/// beaten.</summary>
sealed class WarbandMode : StageMode<Req_CorpsBattle_EndGame, Res_CorpsBattle_EndGame>
{
    const int WarbandStays = 105025;

    public override STAGE_TYPE Type => STAGE_TYPE.CorpsBattle;
    public override BattleMode DamageRules => new(false, IsCorpsBattle: true, false);
    public override bool EndsWithMonsters => false;
    /// <summary>
    /// The goal is what was left of the band when the battle began, from the server's reply or, in
    /// a rehearsal, the band's full number.
    /// </summary>
    public override int Enough => Game.CorpsBattleLeft;
    public override string Panel => "UI/Ingame/UICorpsBattleInfo";
    public override float TimeLimit =>
        (float)DataMgr.Inst.GetFormulaValueByLevel(FORMULA.BATTLECORPS_TIMELIMIT_INGAME, Player.GetLevel());
    public override (string Title, int Text) Defeat => ("text_die", WarbandStays);
    public override string Result => nameof(UIResultCorpsBattle);
    public override bool ShowsDefeat => true;
    public override int Revivals => 0;
    public override int Counted => ERR_ID.ERR_CORPS_BATTLE_END_GAME_NOT_MATCH_PLAY_SESSION;

    /// <summary>
    /// Only notes which popup and tab the lobby is to open next; it loads nothing itself.
    /// </summary>
    public override void LeadBack() => LeadToBands();

    /// <summary>Back to the warbands that the player fights.</summary>
    internal static void LeadToBands() =>
        (LobbyInfo.NextLobbyPopup, LobbyInfo.NextLobbyPopupParamList) =
            (nameof(UICorpsBattle), [UICorpsBattle.TabType.TAB_Playing]);

    /// <summary>
    /// Won or lost, the report is the same and is never null, so the kills of a lost raid are
    /// reported too.
    /// </summary>
    protected override Req_CorpsBattle_EndGame Report(bool won) => new()
    {
        mCorpBattleIdx = Game.CorpsBattleServerIdx, mCorpPlaySessionKey = Game.BattleSesssionKey,
        mDefeatNPCCount = Kills, mClearTime = ClearTime, mComboCount = BestCombo
    };

    protected override Res_CorpsBattle_EndGame? Send(Req_CorpsBattle_EndGame report) =>
        NetModule.CorpsBattle_EndGame(report);

    protected override Res_CorpsBattle_EndGame Practice()
    {
        var company = Game.CorpsBattleUserList;
        if (company.Find(fighter => fighter.mUserIdx == Player.UserIdx) is { } own) own.mKillCount += Kills;
        // The answer holds the new total of gold, not the gain: 12 kills at 50 gold add 600 to
        // what the player has. A missing warband row pays 0.
        int gold = Kills * (DataMgr.Inst.GetCorpsBattleData(Game.CorpsBattleIndex)?.Reward_Gold ?? 0);
        return new() { mChangeGold = Player.Gold + gold, mlistAttendUser = company };
    }

    public override string? Rehearse(string stage) => Rehearse(stage, band => band.StageIndex_Corps);

    /// <summary>
    /// The caller says which stage of a band to compare, so raid and boss rehearsals share this
    /// search. The first band whose stage has the wanted template wins and gives its scene. Without
    /// a match the result is null and the GameMgr values stay untouched.
    /// </summary>
    internal static string? Rehearse(string stage, Func<CorpsBattleData, int> stageOf)
    {
        foreach (var band in DataMgr.Inst._corpsBattleDataTable)
            if (DataMgr.Inst.GetStageData(stageOf(band)) is { } row && row.Template_Name == stage)
            {
                (Game.CorpsBattleIndex, Game.CorpsBattleLeft) = (band.Index, band.MonsterNumber);
                Game.CorpsBattleUserList = [Other(1, "Wenna", 3), Other(2, "Samir", 9), Other(3, "Nan", 20)];
                return row.BackGroundScene_Name;
            }
        return null;
    }

    /// <summary>
    /// The remainder spreads the three fighters over the character table: numbers 1, 2 and 3 take
    /// rows 1, 2 and 0, so the table needs at least three rows.
    /// </summary>
    static CorpBattleUser Other(int number, string name, int kills) =>
        new()
        {
            mUserIdx = -number, mNickname = name, mKillCount = kills,
            mUsingCharID = DataMgr.Inst._pcDataTable[number % 3].Index
        };
}
