using System.Net;
using System.Net.Sockets;

namespace Brightmere.Server.Network;

/// <summary>A line that was let in.</summary>
sealed class Guest(Socket socket)
{
    public Socket Socket => socket;
    /// <summary>When it was heard of last, in milliseconds.</summary>
    public long Heard = Environment.TickCount64;
    /// <summary>It has carried a request of somebody who is signed in, and needn't make room for others.</summary>
    public volatile bool IsPlayer;
}

/// <summary>
/// Lets lines in while there is room: never so many, in all or from one address, that no handle is left for the store.
/// When all places are taken, the stranger who has said nothing for the longest time makes room.
/// </summary>
sealed class Gate(int most, Action<string> log)
{
    /// <summary>Lines above the limit that are kept just long enough to be told so.</summary>
    const int MostTold = 20;

    readonly Lock counting = new();
    readonly Dictionary<IPAddress, int> lines = [];
    readonly HashSet<Guest> guests = [];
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
    public async Task Watch(Socket listener, Func<Guest, bool, Task> serve, CancellationToken stop)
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

    async Task Admit(Socket socket, Func<Guest, bool, Task> serve)
    {
        using var mine = socket;
        var from = IPAddress.None;
        try { from = ((IPEndPoint)socket.RemoteEndPoint!).Address; } catch (SocketException) { return; }
        var guest = new Guest(socket);
        int over = Enter(guest, from);
        try { if (over <= MostTold) await serve(guest, over <= 0); }
        finally { Leave(guest, from); }
    }

    /// <summary>Counts a guest in, and answers how many are too many.</summary>
    int Enter(Guest guest, IPAddress from)
    {
        lock (counting)
        {
            int ofOne = lines[from] = lines.GetValueOrDefault(from) + 1, over = ofOne - Math.Max(1, most / 4);
            all++;
            if (over > 0) return over;
            if (guests.Count >= most)
            {
                if (guests.Where(other => !other.IsPlayer).MinBy(other => other.Heard) is not { } idle)
                    return all - most;
                guests.Remove(idle);
                idle.Socket.Dispose();
            }
            guests.Add(guest);
            return 0;
        }
    }

    void Leave(Guest guest, IPAddress from)
    {
        lock (counting)
        {
            guests.Remove(guest);
            all--;
            if (--lines[from] == 0) lines.Remove(from);
        }
    }
}
