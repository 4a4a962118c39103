using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

/// <summary>The real title before a real server, whose store lies in the player's own folder.</summary>
public abstract class TitleTest : GameTest
{
    readonly string ownFolder = GameHost.WritableFolder;
    protected readonly string Folder = Directory.CreateTempSubdirectory("title").FullName;
    protected readonly DataMgr Tables = new();
    protected GameServer Server;

    protected TitleTest()
    {
        OpenContent(draws: true);
        Preferences.Open(null);
        Assert.True(Tables.LoadGameDataFromResources(null) && DataMgr.Inst.LoadStringDataFromResources(null));
        DataMgr.Inst.LanguageCode = DeviceLanguage.English;
        GameHost.WritableFolder = Folder;
        Server = GameServer.Start(new() { Data = Tables, DataFolder = Folder, Seed = 1 });
        (NetModule.NoticeServerIP, NetModule.ServerIP, NetModule.ServerPort) =
            ($"127.0.0.1:{Server.WebPort}", "127.0.0.1", Server.Port);
    }

    /// <summary>The same server, started anew after a crash: it has forgotten who is signed in.</summary>
    protected void RestartServer()
    {
        int port = Server.Port;
        Server.Dispose();
        Server = GameServer.Start(new() { Data = Tables, DataFolder = Folder, Seed = 1, Port = port });
    }

    public override void Dispose()
    {
        base.Dispose();
        Preferences.Open(null);
        Server.Dispose();
        GameHost.WritableFolder = ownFolder;
        Directory.Delete(Folder, recursive: true);
    }

    protected static UITitle Title => Scenes.FindFirst<UITitle>()!;
    /// <summary>Whether some words are on the screen once all has come to rest.</summary>
    protected static bool Reads(string text)
    {
        Frames(20);
        return NamedThings.Reads(text);
    }

    protected static bool Shows(string name) => NamedThings.Find(name).Count > 0;

    protected static void Until(params string[] names) => RunUntil(() => names.All(Shows), string.Join(" and ", names));

    /// <summary>Makes a new guest.</summary>
    protected static void Begin(string name)
    {
        Until("btnGuest");
        Title.Node.Send("onConfirmGuestLogin", MSGBOX_RESULT.YES);
        Until("inputName");
        NamedThings.Find("inputName")[0].GetComponent<TextInput>()!.Value = name;
        Title.Node.Send("OnClick_OK_CreateNickName");
    }
}
