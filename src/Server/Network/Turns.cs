using System.Net;

namespace Brightmere.Server.Network;

/// <summary>The lines that wait for an answer. Their addresses take turns, so that whoever floods the server with
/// requests, or asks for what takes long, holds up himself.</summary>
sealed class Turns
{
    readonly Dictionary<IPAddress, Queue<Connection>> waiting = [];
    readonly Queue<Queue<Connection>> next = new();
    bool closed;

    /// <summary>False when nobody answers any more.</summary>
    public bool Add(Connection line)
    {
        lock (next)
        {
            if (closed) return false;
            if (!waiting.TryGetValue(line.Way.From, out var neighbours))
            {
                waiting[line.Way.From] = neighbours = new();
                next.Enqueue(neighbours);
            }
            neighbours.Enqueue(line);
            Monitor.Pulse(next);
            return true;
        }
    }

    /// <summary>The next line; null when none comes in so many milliseconds, or ever again.</summary>
    public Connection? Take(int patience)
    {
        lock (next)
        {
            while (next.Count == 0) if (closed || !Monitor.Wait(next, patience)) return null;
            var neighbours = next.Dequeue();
            var line = neighbours.Dequeue();
            if (neighbours.Count > 0) next.Enqueue(neighbours);
            else waiting.Remove(line.Way.From);
            return line;
        }
    }

    /// <summary>Those that wait already are still answered.</summary>
    public void Close()
    {
        lock (next)
        {
            closed = true;
            Monitor.Pulse(next);
        }
    }
}
