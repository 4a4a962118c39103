using System.Net;
using System.Net.Sockets;

namespace Brightmere.Server.Network;

/// <summary>
/// Lets lines in while there is room: never so many, in all or from one address, that no handle is left for the store.
/// </summary>
sealed class Gate(int most, Action<string> log)
{
    /// <summary>Lines above the limit that are kept just long enough to be told so.</summary>
    const int MostTold = 20;

    readonly Lock counting = new();
    readonly Dictionary<IPAddress, int> lines = [];
    int all;

    /// <summary>As many as the machine's limit of open files allows.</summary>
    public static int Room
    {
        get
        {
            const int enough = 2000, others = 200;
            try
            {
                string limit = File.ReadLines("/proc/self/limits").First(line => line.StartsWith("Max open files"))
                    .Split(' ', StringSplitOptions.RemoveEmptyEntries)[3];
                return int.TryParse(limit, out int files) ? Math.Clamp(files - others, MostTold, enough) : enough;
            }
            // nobody says how many there are
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidOperationException)
            {
                return enough;
            }
        }
    }

    /// <summary>
    /// Hands each line that knocks to its server, with the news whether there is room for it, and closes it afterwards.
    /// </summary>
    public async Task Watch(Socket listener, Func<Socket, bool, Task> serve, CancellationToken stop)
    {
        while (!stop.IsCancellationRequested)
        {
            try { _ = Admit(await listener.AcceptAsync(stop), serve); }
            catch (Exception e) when (e is OperationCanceledException or ObjectDisposedException) { return; }
            catch (SocketException e)
            {
                // out of handles, or a peer that went away while it knocked: others still want in
                log($"A connection couldn't be taken: {e.Message}");
                await Task.Delay(50);
            }
        }
    }

    async Task Admit(Socket socket, Func<Socket, bool, Task> serve)
    {
        using var mine = socket;
        var from = IPAddress.None;
        try { from = ((IPEndPoint)socket.RemoteEndPoint!).Address; } catch (SocketException) { return; }
        int ofOne = Count(from, 1), over = Math.Max(ofOne - Math.Max(1, most / 4), all - most);
        try { if (over <= MostTold) await serve(socket, over <= 0); }
        finally { Count(from, -1); }
    }

    int Count(IPAddress from, int change)
    {
        lock (counting)
        {
            all += change;
            int now = lines.GetValueOrDefault(from) + change;
            if (now == 0) lines.Remove(from); else lines[from] = now;
            return now;
        }
    }
}
