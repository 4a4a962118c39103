/*
 * Brings the guest's warbands into the state that a window or a battle's end needs, then opens it.
 * SendRaidersHome opens a battle at the server, starts it and reports it as beaten; where the boss
 * is wanted, its reward is taken next. OpenBattle and Start look for a battle by its status, so
 * these steps must come before them.
 */
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The windows of the warbands.</summary>
sealed class WarbandPopups : PopupShows
{
    /// <summary>
    /// Serves both as the time that passes and as the clear time reported, so that the two agree.
    /// </summary>
    const int Enough = 60_000;

    protected override void Register()
    {
        Add("warbands", () => OpenList(UICorpsBattle.TabType.TAB_Summon));
        Add("warbands-early", () => { Player.SetExp(0); OpenList(UICorpsBattle.TabType.TAB_Summon); });
        Add("warbands-playing", () => { SendRaidersHome(); OpenList(UICorpsBattle.TabType.TAB_Playing); });
        Add("warband", () => OpenBattle(CORPSBATTLESTATUS.CORPS));
        Add("warband-boss", OpenBoss);
        Showcase.Add("battle/warband-result", show => ResultShow.Open(show, () => Start(CORPSBATTLESTATUS.CORPS)));
        Showcase.Add("battle/warband-boss-result", show => ResultShow.Open(show, () =>
        {
            // Start looks for a battle with the status BOSS, so the raiders are beaten and the
            // reward is taken first.
            NetModule.CorpsBattle_RewardGame(SendRaidersHome());
            return Start(CORPSBATTLESTATUS.BOSS);
        }));
        Add("warband-reward", () => Open(nameof(UICorpsBattleReward), 1, SendRaidersHome()));
    }

    /// <summary>Starts the first battle in a state, and gives its stage.</summary>
    static StageData Start(CORPSBATTLESTATUS status)
    {
        var battle = NetModule.CorpsBattle_GetList()!.mListCorpBattleInfo.Find(battle =>
            battle.mStatus == (byte)status)!;
        GameMgr.Inst.CorpsBattleUserList =
            NetModule.CorpsBattle_GetJoinUserList(battle.mCorpBattleIdx)!.mlistAttendUser;
        Warband.Start(battle, 0);
        var band = DataMgr.Inst.GetCorpsBattleData(battle.mCorpBattleID)!;
        // Only BOSS leads to the boss's stage; any other status gets StageIndex_Corps.
        return DataMgr.Inst.GetStageData(status == CORPSBATTLESTATUS.BOSS ? band.StageIndex_Boss
            : band.StageIndex_Corps)!;
    }

    static void OpenBoss()
    {
        NetModule.CorpsBattle_RewardGame(SendRaidersHome());
        OpenBattle(CORPSBATTLESTATUS.BOSS);
    }

    static void OpenList(UICorpsBattle.TabType tab) => Open(nameof(UICorpsBattle), tab);

    static void OpenBattle(CORPSBATTLESTATUS status)
    {
        OpenList(UICorpsBattle.TabType.TAB_Playing);
        // Find gives null if no battle has the status, and the window then gets null as its
        // argument.
        Open(nameof(UICorpsBattleStart), LobbyMgr.Inst.ListCorpsBattle!.Find(battle => battle.mStatus == (byte)status));
    }

    /// <summary>Calls a warband and beats all its raiders in no time. Its number at the server comes back.</summary>
    static long SendRaidersHome()
    {
        long band = NetModule.CorpsBattle_Open((byte)CORPSBATTLERANK.RANK_E)!.mCorpsBattleIdx;
        string key = NetModule.CorpsBattle_StartGame(band, 0)!.mCorpPlaySessionKey;
        LobbyShow.Pass(Enough);
        // The report carries the number that opening gave and the key that starting gave, so it
        // has to come last.
        NetModule.CorpsBattle_EndGame(new()
        {
            mCorpBattleIdx = band, mCorpPlaySessionKey = key, mDefeatNPCCount = 400,
            mClearTime = Enough
        });
        return band;
    }
}
