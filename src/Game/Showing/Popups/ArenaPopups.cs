/*
 * Shows the arena's windows and the results of duels and plunders. Prepare first takes the guest
 * down the road; Search then finds an opponent and Start gets the session key under which the
 * server knows the duel. For the result shows, Challenge and Plunder leave key, opponent and stage
 * type in GameMgr and return the stage, which ResultShow takes from there.
 */
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Battles with echoes of other players, for points or for the silver of their mines.</summary>
sealed class ArenaPopups : PopupShows
{
    /// <summary>The road to all that is needed, and a day, in which every scout comes home, or rests.</summary>
    const int Road = 10, Day = 86_400_000;

    /// <summary>Milliseconds for a duel, and how many fill a day.</summary>
    const int Duel = 40_000, Duels = 5;

    protected override void Register()
    {
        Add("arena", OpenArena);
        Add("arena-after-duels", () => { Prepare(); FightAWeek(); OpenArena(); });
        Add("arena-ready", () => Meet(madeUp: false));
        Add("arena-made-up", () => Meet(madeUp: true));
        Add("arena-again", () =>
        {
            OpenArena();
            Open(nameof(UIArenaRebrowsing), 30, (DelegateBool)(_ => { }));
        });
        Showcase.Add("battle/arena-result", show => ResultShow.Open(show, Challenge));
        // A real challenge is set up first, for its key and stage; only then does the made-up
        // opponent take the place of the real one.
        Showcase.Add("battle/arena-made-up", show => ResultShow.Open(show, () =>
        {
            var ring = Challenge();
            UIArenaSingleReady.Challenge(DataMgr.Inst.GetRandomBOTData()!);
            return ring;
        }));
        Showcase.Add("battle/plunder-result", show => ResultShow.Open(show, Plunder));
    }

    static void OpenArena()
    {
        Prepare();
        Open(nameof(UIArenaSingle));
    }

    /// <summary>Both before their duel, which doesn't begin by itself.</summary>
    static void Meet(bool madeUp)
    {
        // The arena has to be open before the message is sent to it, and the message has to bring
        // up the ready window, whose pending calls are then cancelled.
        OpenArena();
        var found = Search();
        found.mBot = (byte)(madeUp ? 1 : 0);
        LobbyMgr.Inst.SendMessageToPopup(nameof(UIArenaSingle), "onBrowsingDone", found);
        LobbyMgr.Inst.GetUIPopupBy(nameof(UIArenaSingleReady))!.CancelCalls();
    }

    static void Prepare()
    {
        GuestRoad.Travel(Road);
        // nobody offers better equipment meanwhile
        GameMgr.Inst.ClearAquiredNewEquipItemList();
    }

    static Res_PVP_BrowsingUser Search() => NetModule.PVP_BrowsingUser()!;

    /// <summary>
    /// Takes the opponent's user index from the search and returns the key that must be given back
    /// when the duel ends.
    /// </summary>
    static string Start(Res_PVP_BrowsingUser found) =>
        NetModule.PVP_StartBattle(found.mPVPUserInfo!.mPVPUserInfo.mUserIdx)!.mPVPSessionKey;

    /// <summary>Wins a day's duels, and lets the season end.</summary>
    static void FightAWeek()
    {
        // Five duels, seven days, then five more: the second round falls after the week has passed
        // on the server's clock.
        Fight();
        for (int i = 0; i < 7; i++) LobbyShow.Pass(Day);
        Fight();

        static void Fight()
        {
            for (int i = 0; i < Duels; i++)
            {
                // Each duel has a search and a key of its own, and the clock moves by the 40,000
                // milliseconds that PVP_EndBattle reports.
                string key = Start(Search());
                LobbyShow.Pass(Duel);
                NetModule.PVP_EndBattle(key, 1, Duel);
            }
        }
    }

    static StageData Challenge()
    {
        Prepare();
        var (game, found) = (GameMgr.Inst, Search());
        game.BattleSesssionKey = Start(found);
        (game.IsPVPEnemyBOT, game.PVPEnemyCharInfo) = (false, found.mPVPUserInfo!.mPVPUserInfo);
        return Battle(STAGE_TYPE.PVP_PERSONAL, PVPTYPE.PERSONAL);
    }

    /// <summary>
    /// Sets the stage type in GameMgr as well as returning the stage, so call it when a battle is
    /// really meant.
    /// </summary>
    static StageData Battle(STAGE_TYPE type, PVPTYPE kind)
    {
        GameMgr.Inst.StageType = type;
        return DataMgr.Inst.GetStageData(DataMgr.Inst.GetArenaData(kind)!.StageIndex)!;
    }

    static StageData Plunder()
    {
        GuestRoad.Travel(Road);
        var game = GameMgr.Inst;
        // This mine is the chance to plunder, not the goal: its index asks for the list of
        // targets, and the first target's index goes into GameMgr.
        long chance = GuestScouts.Until(() =>
            NetModule.Mine_GetList()!.mlistMineInfo.Find(mine => mine.mMineType == (byte)MINETYPE.PLUNDER)).mMineIdx;
        game.MineIdx = NetModule.Mine_GetPlunderList(chance)!.mlistPlunderMineInfo[0].mMineIdx;
        // Needs both indices, the chance and the target, and answers with the plunder's index, its
        // session key and the defender.
        var start = NetModule.Mine_PlunderStart(chance, game.MineIdx)!;
        (game.PlunderIdx, game.BattleSesssionKey) = (start.mPlunderIdx, start.mPlunderSessionKey);
        (game.IsPVPEnemyBOT, game.PVPEnemyCharInfo) = (false, start.mDefenseUserInfo);
        return Battle(STAGE_TYPE.PVP_PLUNDER, PVPTYPE.PLUNDER);
    }
}
