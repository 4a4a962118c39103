/*
 * Opens two neighbouring TCP ports, one for the game and one for the web, and serves both from one
 * Desk. Start is the only way in: it builds the Desk, looks for a free pair of ports through
 * Listen and hands both sockets to the private constructor. There a Gate begins to watch each
 * socket under one shared cancellation token. Dispose cancels that token before it closes the
 * sockets and the Desk.
 */
using System.Net;
using System.Net.Sockets;
using Brightmere.Server.Network;

namespace Brightmere.Server;

/// <summary>The game server of one machine: accounts, rules and store behind one port.</summary>
public sealed class GameServer : IDisposable
{
    /// <summary>A port travels with 16 bits and a sign.</summary>
    public const int LastPort = 32766;
    const int FirstPort = 15001;

    readonly CancellationTokenSource stopping = new();
    /// <summary>
    /// The game's socket comes first and the web's second; the constructor relies on that order.
    /// </summary>
    readonly Socket[] listeners;
    readonly Desk desk;

    public ServerOptions Options { get; }
    public int Port { get; }
    public int WebPort => Port + 1;

    GameServer(ServerOptions options, Desk desk, Socket[] listeners, int port)
    {
        Options = options;
        this.desk = desk;
        this.listeners = listeners;
        Port = port;
        var gate = new Gate(options.MostLines, options.Log);
        _ = gate.Watch(listeners[0], (guest, hasRoom) => new Connection(guest, desk, hasRoom).Run(stopping.Token),
            stopping.Token);
        _ = gate.Watch(listeners[1], new WebDoor(options, desk.World).Serve, stopping.Token);
    }

    /// <summary>
    /// Opens the store and the ports. Throws an IOException with one clear sentence when that can't be done.
    /// </summary>
    public static GameServer Start(ServerOptions options)
    {
        // Port 0 searches 15001, 15003 and so on up to 32765, whose web port is 32766. A given
        // port is the only one tried; 32766 is still allowed, as its web port 32767 just fits.
        int first = options.Port == 0 ? FirstPort : options.Port,
            last = options.Port == 0 ? LastPort - 1 : options.Port;
        if (last is < 1 or > LastPort) throw new IOException($"The port must lie between 1 and {LastPort}.");
        options.Data.DataLoadBannedWords();
        var desk = new Desk(options);
        try
        {
            for (int port = first; port <= last; port += 2)
                if (Listen(options.Address, port) is { } game)
                {
                    if (Listen(options.Address, port + 1) is { } web)
                        return new GameServer(options, desk, [game, web], port);
                    // Half a pair is no use, so the game's port is given back before the next pair
                    // is tried.
                    game.Dispose();
                }
            throw new IOException(options.Port == 0 ? "No port is free for the game server."
                : $"Port {options.Port} or the one after it is in use.");
        }
        catch { desk.Dispose(); throw; }
    }

    /// <summary>Null when the port belongs to somebody else.</summary>
    static Socket? Listen(IPAddress address, int port)
    {
        Socket? socket = null;
        try
        {
            socket = new(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
            socket.Bind(new IPEndPoint(address, port));
            socket.Listen(512);
            return socket;
        }
        catch (SocketException e)
        {
            socket?.Dispose();
            // Only a port in use gives null, which lets the search go on; any other error ends it.
            return e.SocketErrorCode switch
            {
                SocketError.AddressAlreadyInUse => null,
                SocketError.AddressNotAvailable => throw new IOException($"{address} is no address of this machine."),
                _ => throw new IOException($"Port {port} can't be opened: {e.Message}.")
            };
        }
    }

    /// <summary>Answers what it has taken on, writes the store and closes.</summary>
    public void Dispose()
    {
        // A second call stops here, so the rest runs once.
        if (stopping.IsCancellationRequested) return;
        stopping.Cancel();
        foreach (var listener in listeners) listener.Dispose();
        desk.Dispose();
    }
}
