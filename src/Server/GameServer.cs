using System.Net;
using System.Net.Sockets;
using Brightmere.Server.Network;

namespace Brightmere.Server;

/// <summary>The game server of one machine: accounts, rules and store behind one port.</summary>
public sealed class GameServer : IDisposable
{
    /// <summary>A port travels with 16 bits and a sign.</summary>
    const int FirstPort = 15001, LastPort = 32766;

    readonly CancellationTokenSource stopping = new();
    readonly Socket listener;
    readonly Desk desk;
    readonly WebDoor web;

    public ServerOptions Options { get; }
    public int Port { get; }
    public int WebPort => Port + 1;

    GameServer(ServerOptions options, Desk desk, Socket listener, WebDoor web, int port)
    {
        (Options, this.desk, this.listener, this.web, Port) = (options, desk, listener, web, port);
        _ = Accept();
    }

    /// <summary>Opens the store and the ports. Throws an IOException with one clear sentence when that can't be done.</summary>
    public static GameServer Start(ServerOptions options)
    {
        int first = options.Port == 0 ? FirstPort : options.Port, last = options.Port == 0 ? LastPort - 1 : options.Port;
        if (last is < 1 or > LastPort) throw new IOException($"The port must lie between 1 and {LastPort}.");
        var desk = new Desk(options);
        for (int port = first; port <= last; port += 2)
        {
            var socket = new Socket(options.Address.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
            try
            {
                socket.Bind(new IPEndPoint(options.Address, port));
                socket.Listen(512);
                return new GameServer(options, desk, socket, new WebDoor(options, port + 1), port);
            }
            // the port or the one after it belongs to somebody else
            catch (Exception e) when (e is SocketException or HttpListenerException) { socket.Dispose(); }
        }
        desk.Dispose();
        throw new IOException(options.Port == 0 ? "No port is free for the game server." : $"Port {options.Port} or the one after it is in use.");
    }

    async Task Accept()
    {
        while (!stopping.IsCancellationRequested)
        {
            try { _ = new Connection(await listener.AcceptAsync(stopping.Token), desk).Run(stopping.Token); }
            catch (OperationCanceledException) { return; }
            catch (ObjectDisposedException) { return; }
            catch (SocketException e)
            {
                // out of handles, or a peer that went away while it knocked: others still want in
                Options.Log($"A connection couldn't be taken: {e.Message}");
                await Task.Delay(50);
            }
        }
    }

    /// <summary>Answers what it has taken on, writes the store and closes.</summary>
    public void Dispose()
    {
        if (stopping.IsCancellationRequested) return;
        stopping.Cancel();
        listener.Dispose();
        web.Dispose();
        desk.Dispose();
    }
}
