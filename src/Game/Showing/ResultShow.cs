using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The end of a real battle for a guest of a server that forgets him:
/// a fight that can be won or lost at once.</summary>
static class ResultShow
{
    static UserInfo Player => GameMgr.Inst.UserInfo;

    public static void First(Show show) => Open(show, () => StartRoad(0));
    public static void Boss(Show show) => Open(show, () => StartRoad(9));

    /// <summary>Fights a battle that the given call starts at the server.</summary>
    public static void Open(Show show, Func<StageData> start)
    {
        LobbyShow.SignIn(StageShow.Class);
        Player.RequestData(null);
        GameMgr.IsExist = true;
        var stage = start();
        Player.MySpace = MYSPACE.InGame;
        Scenes.Load(stage.BackGroundScene_Name);
        Resources.Load<Template>("StageRoom/" + stage.Template_Name)!.Instantiate();
        OfferEnds(show);
    }

    /// <param name="won">So many places of the road are behind the player.</param>
    static StageData StartRoad(int won)
    {
        var road = Player.FindSpotAllByMainSpot();
        foreach (var place in road[..won]) Win(place.Data);
        NetModule.GetCharacterList();
        Player.RequestData(null);
        Player.SetCurrSpot(Player.FindSpotAllByMainSpot()[won]);
        var spot = Player.GetCurrSpot()!;
        spot.StageID = spot.Data.MainStageIndex;
        GameMgr.Inst.ListDropItemInfo = NetModule.Stage_StartGame(spot.Data.Index, spot.StageID, 0, 0)!.mlistDropItem;
        return DataMgr.Inst.GetStageData(spot.StageID)!;
    }

    /// <summary>Lets the battle that is fought end at once.</summary>
    static void OfferEnds(Show show)
    {
        show.Choices = ["fight", "won", "tired", "fallen"];
        show.Choose = how =>
        {
            if (how == "tired") Player.Stamina = 0;
            if (how is "fight" or "tired" || !InGameMain.Inst.IsGameStart) return;
            if (InGameMain.Inst.GamePlayer is not { } hero) return;
            if (how == "fallen") { hero.CurLife = 0; hero.ForceDeath(null); return; }
            StageMgr.Inst.BattleEnd();
            StageMgr.Inst.TotalClearTimeOfStage += GuestRoad.QuickWin / 1000;
            LobbyShow.Pass(GuestRoad.QuickWin);
            InGameUIHandler.Inst.ShowDefaultUI(false, false);
            InGameUIHandler.Inst.ShowResultSuccess(true, hero);
        };
    }

    /// <summary>Wins a battle without a fight.</summary>
    static void Win(SpotData place)
    {
        NetModule.Stage_StartGame(place.Index, place.MainStageIndex, 0, 0);
        LobbyShow.Pass(GuestRoad.QuickWin);
        NetModule.Stage_EndGame(new() { mStageID = place.MainStageIndex, mClearTime = GuestRoad.QuickWin });
    }
}
