using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Battles with echoes of other players, for points or for the silver of their mines.</summary>
sealed class ArenaPopups : PopupShows
{
    /// <summary>The road to all that is needed, and a day, in which every scout comes home, or rests.</summary>
    const int Road = 10, Day = 86_400_000;

    protected override void Register()
    {
        Showcase.Add("battle/plunder-result", show => ResultShow.Open(show, Plunder));
    }

    static StageData Plunder()
    {
        GuestRoad.Travel(Road);
        var game = GameMgr.Inst;
        long chance = FindChance();
        game.MineIdx = NetModule.Mine_GetPlunderList(chance)!.mlistPlunderMineInfo[0].mMineIdx;
        var start = NetModule.Mine_PlunderStart(chance, game.MineIdx)!;
        (game.PlunderIdx, game.BattleSesssionKey) = (start.mPlunderIdx, start.mPlunderSessionKey);
        (game.IsPVPEnemyBOT, game.PVPEnemyCharInfo) = (false, start.mDefenseUserInfo);
        game.StageType = STAGE_TYPE.PVP_PLUNDER;
        var money = NetModule.GetMoneyInfo()!;
        (Player.Gold, Player.Ruby) = (money.mGameMoney, money.mRuby);
        return DataMgr.Inst.GetStageData(DataMgr.Inst.GetArenaData(PVPTYPE.PLUNDER)!.StageIndex)!;
    }

    /// <summary>Sends a resting hero out until he has found a mine to plunder.</summary>
    static long FindChance()
    {
        var hunter = GlobalFunction.GetMyUserIndexBySecondClass(
            StageShow.Class == CHARACTERCLASS.REAPER ? CHARACTERCLASS.PHAEDRA : CHARACTERCLASS.REAPER);
        while (true)
        {
            int area = NetModule.SearchMap_GetListEnableMap()!.mlistSearchableMap[0];
            var trip = NetModule.SearchMap_Dispatch([new() { mSearchMapID = area, mSearchMapUserIdx = hunter }])!
                .mListSearchMapResult[0];
            LobbyShow.Pass(Day);
            NetModule.SearchMap_ConfirmResult([trip.mSearchMapIdx]);
            LobbyShow.Pass(Day);
            if (NetModule.Mine_GetList()!.mlistMineInfo.Find(mine => mine.mMineType == (byte)MINETYPE.PLUNDER) is { } found)
                return found.mMineIdx;
        }
    }
}
