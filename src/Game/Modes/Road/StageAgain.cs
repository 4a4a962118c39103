using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The ways on from a battle that don't end at its own exit: the same stage again,
/// and a popup over the field map.</summary>
static class StageAgain
{
    static GameMgr Game => GameMgr.Inst;

    /// <summary>Asks the server for another battle at a place and goes there. A refusal is told,
    /// and nothing has changed; then it is false.</summary>
    public static bool Start(SpotInfo_Client spot)
    {
        if (DataMgr.Inst.GetStageData(spot.StageID) is not { } row) return false;
        var reply = NetModule.Stage_StartGame(spot.Data.Index, spot.StageID, 0, 0);
        if (!NetModule.CheckResult(reply)) return false;
        (Game.ListDropItemInfo, Game.StageType, Game.QuestID) = (reply!.mlistDropItem, STAGE_TYPE.Normal, -1);
        Loading.Inst.LoadStage(row.BackGroundScene_Name, row.Template_Name, true, OPERATIONPOINT.Max, 0, 0);
        Game.UserInfo.Stamina = reply.mStamina;
        StageMgr.Inst.ForceDestroy();
        return true;
    }

    public static void GoToFieldMap(string popup, object[]? parameters)
    {
        (LobbyInfo.NextLobbyPage, LobbyInfo.NextLobbyPopup, LobbyInfo.NextLobbyPopupParamList) =
            (nameof(UIFieldMapMenu), popup, parameters);
        Loading.Inst.LoadLobby(MYSPACE.Lobby, Game.UserInfo.MyCity, true, OPERATIONPOINT.Max, 0, false, false);
        StageMgr.Inst.ForceDestroy();
    }
}
