using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server;
using Brightmere.Server.Storage;

namespace Brightmere.Game;

/// <summary>Where the game's servers are: inside the game, or where the player has said. Who they are isn't known
/// before; whoever else listens on this machine is asked nothing.</summary>
public static class Servers
{
    const int DamagedFiles = 5056, NoStore = 5058;

    static string host = "", web = "";
    static int port;
    static Task<GameServer?> inside = Task.FromResult<GameServer?>(null);

    /// <summary>What a visit changes is lost at its end: this machine's disk doesn't take it.</summary>
    public static bool Forgets { get; private set; }

    /// <summary>The text that says why the game's own server can't come up; 0 when it can.</summary>
    public static int Fault { get; private set; }

    /// <summary>False while the game's own server is coming up.</summary>
    public static bool Ready => inside.IsCompleted;
    /// <summary>Stands for all servers that don't say who they are, as older ones don't.</summary>
    internal const string Nameless = "shared";

    /// <summary>Tells the server from others, at whatever address it answers. The player's own has none, be it inside
    /// the game or alone with the same folder.</summary>
    public static string Name { get; internal set; } = "";

    /// <summary>Where something is stored that belongs to an account of the present server.</summary>
    public static string Key(string setting) => Key(setting, Name);
    internal static string Key(string setting, string server) => server == "" ? setting : $"{setting}@{server}";

    /// <summary>Learns which server it is before anybody signs in. Gives 0, or why there is no answer.</summary>
    internal static int Recognise()
    {
        if (inside.Result is not null && NetModule.ServerIP == host) { Name = ""; return 0; }
        if (NetModule.NET().AskName() is not { } name) return NetModule.NoReply;
        bool isOwn = Seal.Of(GameHost.WritableFolder) is { } seal && Seal.NameOf(Seal.Certificate(seal)) == name;
        Name = isOwn ? "" : name == "" ? Nameless : name;
        return 0;
    }

    static string Address => Key("server", $"{NetModule.ServerIP}:{NetModule.ServerPort}");

    /// <summary>Notes that the player has a hero on the present server, who is to be found at this address.</summary>
    internal static void Remember()
    {
        if (Name != "") Preferences.SetString(Address, Name);
    }

    /// <summary>Whether the player's hero at this address is on a server that isn't the present one.</summary>
    internal static bool IsStranger => Preferences.GetString(Address) is not "" and var known && known != Name;

    public static string Host => host;
    public static int Port => port;
    /// <summary>HOST:PORT of the notice file and the country lookup.</summary>
    public static string Web => web;

    /// <summary>Talks to the server at HOST:PORT; its notice file is at the port after it.</summary>
    public static void Use(string address)
    {
        int colon = address.LastIndexOf(':');
        port = int.Parse(address[(colon + 1)..]);
        (host, web) = (address[..colon].Trim('[', ']'), $"{address[..colon]}:{port + 1}");
    }

    /// <summary>Brings up a server inside the game, in the background. In a scripted play its time and its dice are
    /// those of the script.</summary>
    public static void OpenInside(string folder, bool canWrite, bool scripted)
    {
        inside = Background.Follow(Task.Run(() =>
        {
            var data = new DataMgr();
            if (!(data.LoadGameDataFromResources(null) && data.LoadStringDataFromResources(null)))
            {
                Fault = DamagedFiles;
                return null;
            }
            var server = canWrite ? Open(onlyReads: false) : null;
            // a disk that is almost full takes the settings, but no store
            if (server is null && !Store.IsServed(folder))
            {
                Forgets = true;
                server = Open(onlyReads: true);
            }
            if (server is null) Fault = NoStore;
            else Use($"127.0.0.1:{server.Port}");
            return server;

            GameServer? Open(bool onlyReads)
            {
                GameServer? server = null;
                try
                {
                    server = GameServer.Start(new()
                    {
                        Data = data, DataFolder = folder, OnlyReads = onlyReads, Seed = scripted ? 1 : null,
                        Clock = scripted ? () => Clock.Now.ToUniversalTime() : null, Log = Log.Warning
                    });
                    // a new store may have filled it
                    if (!onlyReads) Preferences.Try(folder);
                    return server;
                }
                catch (Exception e) when (e is IOException or UnauthorizedAccessException)
                {
                    server?.Dispose();
                    Log.Warning($"The game's own server can't start: {e.Message}");
                    return null;
                }
            }
        }));
    }

    /// <summary>Lets the server write what it holds and ends it.</summary>
    public static void Close()
    {
        inside.Result?.Dispose();
        (inside, Forgets) = (Task.FromResult<GameServer?>(null), false);
    }
}
