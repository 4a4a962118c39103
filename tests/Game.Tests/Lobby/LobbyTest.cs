using Brightmere.Engine;
using Brightmere.Protocol;
using Brightmere.Server;
using Brightmere.Server.Tests;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

/// <summary>A player of the small world at the gates of a city, with the authored scenes and screens.</summary>
public abstract class LobbyTest : PlayerTest
{
    /// <summary>Offers and festivals take turns by the day; on this one the month's package is offered.</summary>
    static readonly DateTime day = new(2026, 5, 5, 12, 0, 0, DateTimeKind.Local);

    readonly List<string> faults = [];
    readonly GameServer server;
    /// <summary>How far the server's clock is ahead.</summary>
    protected TimeSpan Later;

    protected LobbyTest()
    {
        Clock.Begin(day);
        Preferences.Open(null);
        Resources.Mount(Path.Combine(ContentTests.Root, "content/resources"));
        server = GameServer.Start(new()
        {
            Data = SmallWorld.Data, Seed = 7, Log = faults.Add, Clock = () => Clock.Now.ToUniversalTime() + Later
        });
        (NetModule.ServerIP, NetModule.ServerPort) = ("127.0.0.1", server.Port);
        Assert.Equal(0, NetModule.General_Login_Pravok("guest_rosa", "", "", 1, "test", "KR_Korean", 0)!.mResult);
        Assert.Equal(0, NetModule.ChangeUserName("Rosa")!.mResult);
        LobbyInfo.FromFirst = true;
    }

    public override void Dispose()
    {
        base.Dispose();
        server.Dispose();
        Assert.Empty(faults);
    }

    protected static LobbyMgr Lobby => LobbyMgr.Inst;

    /// <summary>Somebody else on the same server.</summary>
    protected static TestClient Meet(string name)
    {
        var other = new TestClient(NetModule.ServerPort);
        other.LogIn("guest_" + name);
        other.Refused(0, MSG_ID.CS_GENERAL_CHANGE_USERNAME, new Req_General_ChangeUserName { mUserNewName = name });
        other.Refused(0, MSG_ID.CS_GENERAL_SELECT_CHARACTER,
            new Req_General_SelectCharacter { mCharID = SmallWorld.Swordhand });
        other.Character = SmallWorld.Swordhand;
        return other;
    }

    /// <summary>Comes in as a hero, or as one who has none yet.</summary>
    protected static void Enter(int hero)
    {
        if (hero != 0)
        {
            Assert.Equal(0, NetModule.SetSelectCharacter(hero)!.mResult);
            // today's gift is taken, so that no calendar opens by itself
            NetModule.Event_AttendGame();
        }
        Player.BaseInfo = NetModule.General_GetUserInfo();
        Assert.True(NetModule.GetCharacterList());
        ComeTo("Lobby_forest");
    }

    /// <summary>Loads a city and waits for what is read in the background.</summary>
    protected static void ComeTo(string city)
    {
        Assert.True(Scenes.Load(city));
        Frames(5);
        RunUntil(() => Player.ActiveCharacterID == 0 || Lobby.IsComplete);
    }

    /// <summary>The lobby reads anew what the player has, and says nothing.</summary>
    protected static void SeeCityAnew()
    {
        Assert.Equal((true, ""), (GameUIMgr.IsLoading, Box));
        RunUntil(() => !GameUIMgr.IsLoading);
        Assert.True(Lobby.IsComplete);
    }

    protected static T Page<T>() where T : BasePage => (T)UIWndMgr.Inst.GetBasePage(typeof(T).Name)!;
    protected static bool Shows<T>() where T : BasePage => Page<T>().Node.ActiveInHierarchy;

    protected static Label Text(Component screen, string path)
    {
        var node = screen.Node;
        foreach (string name in path.Split('/')) node = node.FindDeep(name)!;
        return node.GetComponentInChildren<Label>()!;
    }

    protected static string Box => GameUIMgr.Inst.Node.GetComponentInChildren<UIMsgBox>() is { } box
        ? string.Join("|", box.Node.GetComponentsInChildren<Label>().Select(label => label.Text)) : "";
    protected static void Answer(string button) =>
        GameUIMgr.Inst.Node.GetComponentInChildren<UIMsgBox>()!.Node.Send(button);
}
