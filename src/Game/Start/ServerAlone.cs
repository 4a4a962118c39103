using System.Runtime.InteropServices;
using Brightmere.GameData;
using Brightmere.Server;

namespace Brightmere.Game;

/// <summary>The game server without a game, for several players. It runs until it is told to end.</summary>
static class ServerAlone
{
    public static int Run(Options options)
    {
        try
        {
            var data = new DataMgr();
            if (!data.LoadGameDataFromResources(null) || !data.LoadStringDataFromResources(null)) return 1;
            using var server = GameServer.Start(new ServerOptions
            {
                Data = data, DataFolder = options.Data, Address = options.Listen, Port = options.Port,
                Log = line => Console.Error.WriteLine($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {line}")
            });
            using var end = new ManualResetEventSlim();
            void Stop(PosixSignalContext signal) { signal.Cancel = true; end.Set(); }
            using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
            using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
            Console.WriteLine($"listening on {server.Options.Address}:{server.Port}");
            end.Wait();
            return 0;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The server can't start: {e.Message}");
            return 1;
        }
    }
}
