using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server;

namespace Brightmere.Game;

/// <summary>Where the game's servers are: inside the game, or where the player has said.</summary>
public static class Servers
{
    static string host = "127.0.0.1", web = "127.0.0.1:15002";
    static int port = 15001;
    static Task<GameServer?> inside = Task.FromResult<GameServer?>(null);

    /// <summary>What a visit changes is lost at its end: this machine's disk doesn't take it.</summary>
    public static bool Forgets { get; private set; }

    /// <summary>The game's own server can't read the game's files.</summary>
    public static bool Damaged { get; private set; }

    /// <summary>False while the game's own server is coming up.</summary>
    public static bool Ready => inside.IsCompleted;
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
        Forgets = !canWrite;
        inside = Background.Follow(Task.Run(() =>
        {
            var data = new DataMgr();
            if (Damaged = !(data.LoadGameDataFromResources(null) && data.LoadStringDataFromResources(null)))
                return null;
            try
            {
                var server = GameServer.Start(new ServerOptions
                {
                    Data = data, DataFolder = canWrite ? folder : null, Seed = scripted ? 1 : null,
                    Clock = scripted ? () => Clock.Now.ToUniversalTime() : null, Log = Log.Warning
                });
                Use($"127.0.0.1:{server.Port}");
                return server;
            }
            // the title will find nobody there and say so
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"The game's own server can't start: {e.Message}");
                return null;
            }
        }));
    }

    /// <summary>Lets the server write what it holds and ends it.</summary>
    public static void Close() => inside.Result?.Dispose();
}
