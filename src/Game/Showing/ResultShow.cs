using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The end of a real battle for a guest of a server that forgets him: a fight that can be won or lost at once.</summary>
static class ResultShow
{
    static UserInfo Player => GameMgr.Inst.UserInfo;

    public static void Open(Show show)
    {
        LobbyShow.SignIn(StageShow.Class);
        Player.RequestData(null);
        GameMgr.IsExist = true;
        Player.SetCurrSpot(Player.FindSpotAllByMainSpot()[0]);
        var spot = Player.GetCurrSpot()!;
        spot.StageID = spot.Data.MainStageIndex;
        GameMgr.Inst.ListDropItemInfo = NetModule.Stage_StartGame(spot.Data.Index, spot.StageID, 0, 0)!.mlistDropItem;
        Player.MySpace = MYSPACE.InGame;
        var stage = DataMgr.Inst.GetStageData(spot.StageID)!;
        Scenes.Load(stage.BackGroundScene_Name);
        Resources.Load<Template>("StageRoom/" + stage.Template_Name)!.Instantiate();
        show.Choices = ["fight", "won", "fallen"];
        show.Choose = how =>
        {
            if (how == "fight" || !InGameMain.Inst.IsGameStart || InGameMain.Inst.GamePlayer is not { } hero) return;
            if (how == "fallen") { hero.CurLife = 0; hero.ForceDeath(null); return; }
            StageMgr.Inst.BattleEnd();
            StageMgr.Inst.TotalClearTimeOfStage += stage.HowManyRoom;
            LobbyShow.Pass(1000 * stage.HowManyRoom);
            InGameUIHandler.Inst.ShowDefaultUI(false, false);
            InGameUIHandler.Inst.ShowResultSuccess(true, hero);
        };
    }
}
