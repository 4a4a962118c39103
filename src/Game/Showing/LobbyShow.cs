using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server;

namespace Brightmere.Game;

/// <summary>The lobby alone, with a guest of a server that forgets him.</summary>
static class LobbyShow
{
    static readonly (string Scene, THEME City)[] cities =
        [("Lobby_forest", THEME.LERAD), ("Lobby_stone", THEME.SCUTUM), ("Lobby_ruined", THEME.OERWOUD), ("Lobby_lava", THEME.MELN), ("Lobby_desert", THEME.DIVINTAS)];

    static GameServer? server;

    public static void City(Show show)
    {
        SignIn(CHARACTERCLASS.LAMBAST);
        show.Choices = [.. cities.Select(city => city.Scene)];
        show.Choose = scene =>
        {
            GameUIMgr.Inst.UpdateRootParentNull();
            Player.MyCity = cities.First(city => city.Scene == scene).City;
            LobbyInfo.FromFirst = true;
            Scenes.Load(scene);
        };
    }

    public static void SelectClass(Show show)
    {
        SignIn(CHARACTERCLASS.NONE);
        Scenes.Load("Lobby_forest");
    }

    static UserInfo Player => GameMgr.Inst.UserInfo;

    static void SignIn(CHARACTERCLASS hero)
    {
        if (server is null)
        {
            var tables = new DataMgr();
            tables.LoadGameDataFromResources(null);
            server = GameServer.Start(new() { Data = tables });
        }
        (NetModule.ServerIP, NetModule.ServerPort) = ("127.0.0.1", server.Port);
        NetModule.General_Login_Pravok("guest_show", "", "", 1, "show", "KR_Korean", 0);
        NetModule.ChangeUserName("Rosa");
        if (hero != CHARACTERCLASS.NONE) NetModule.SetSelectCharacter(DataMgr.Inst.GetPCData(hero)!.Index);
        Player.BaseInfo = NetModule.General_GetUserInfo();
        NetModule.GetCharacterList();
    }
}
