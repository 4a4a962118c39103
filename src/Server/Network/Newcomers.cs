using System.Net;

namespace Brightmere.Server.Network;

/// <summary>Lets each address make some accounts at once, and then one in a while.</summary>
public sealed class Newcomers(int atOnce)
{
    const long Pause = 5 * 60_000;

    /// <summary>When an address may again make as many as at first, in milliseconds.</summary>
    readonly Dictionary<IPAddress, long> rested = [];

    public bool Admit(IPAddress from, long now)
    {
        foreach (var (other, time) in rested) if (time <= now) rested.Remove(other);
        long next = Math.Max(now, rested.GetValueOrDefault(from)) + Pause;
        if (next > now + atOnce * Pause) return false;
        rested[from] = next;
        return true;
    }
}
