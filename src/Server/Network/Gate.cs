using System.Net;
using System.Net.Sockets;

namespace Brightmere.Server.Network;

/// <summary>The two ends of a line.</summary>
/// <param name="From">The client's address.</param>
/// <param name="Door">Where the client reached the server.</param>
public sealed record Way(IPAddress From, IPEndPoint Door);

/// <summary>A line that was let in.</summary>
sealed class Guest(Socket socket, Way way)
{
    public Socket Socket => socket;
    public Way Way => way;
    /// <summary>When it was heard of last, in milliseconds.</summary>
    public long Heard = Environment.TickCount64;
    /// <summary>Whose request it has carried; 0 for a stranger. A player's line needn't make room for others.</summary>
    public long Player;
}

/// <summary>
/// Lets lines in while there is room: never so many that no handle is left for the store. When all places are taken, or
/// strangers have taken all that one address gets, the stranger who has said nothing for the longest time makes room.
/// </summary>
sealed class Gate(int most, Action<string> log)
{
    /// <summary>Lines above the limit that are kept just long enough to be told so.</summary>
    const int MostTold = 20;
    /// <summary>A game has one line, and short ones beside it. Whatever else a player opens counts as strangers.
    /// </summary>
    const int LinesOfPlayer = 4;

    readonly Lock counting = new();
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
        Guest guest;
        try
        {
            guest = new(socket, new(((IPEndPoint)socket.RemoteEndPoint!).Address, (IPEndPoint)socket.LocalEndPoint!));
        }
        catch (SocketException) { return; }
        int over = Enter(guest);
        try { if (over <= MostTold) await serve(guest, over <= 0); }
        finally { Leave(guest); }
    }

    /// <summary>Counts a guest in, and answers how many are too many.</summary>
    int Enter(Guest guest)
    {
        lock (counting)
        {
            all++;
            int share = Math.Max(1, most / 4);
            if (guests.Count >= share)
            {
                var strangers = guests.GroupBy(other => other.Player).SelectMany(lines => lines.Key == 0 ? lines
                    : lines.OrderByDescending(line => line.Heard).Skip(LinesOfPlayer)).ToList();
                var neighbours = strangers.FindAll(other => other.Way.From.Equals(guest.Way.From));
                if (neighbours.Count >= share) Dismiss(neighbours);
                else if (guests.Count >= most && !Dismiss(strangers)) return all - most;
            }
            guests.Add(guest);
            return 0;
        }
    }

    /// <summary>Sends away who was heard of least recently; false when there is nobody.</summary>
    bool Dismiss(List<Guest> strangers)
    {
        if (strangers.MinBy(other => other.Heard) is not { } idle) return false;
        guests.Remove(idle);
        idle.Socket.Dispose();
        return true;
    }

    void Leave(Guest guest)
    {
        lock (counting)
        {
            guests.Remove(guest);
            all--;
        }
    }
}
