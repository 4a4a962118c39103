namespace Brightmere.Server.State;

/// <summary>What fills up by itself with time.</summary>
public enum Pool { Stamina, Tower, Arena, Warband, WorldBoss }

/// <summary>How far a pool fills by itself and how long one point takes.</summary>
public readonly record struct Pace(int Most, double Seconds);

/// <summary>A pool as it was when it last changed; the points since then are computed.
/// Above its limit it stays as it is.</summary>
public struct Refill
{
    public int Count;
    public DateTime Since;

    readonly double Grown(DateTime now, Pace pace) =>
        Math.Floor(Math.Max(0, (now - Since).TotalSeconds) / pace.Seconds);

    public readonly int At(DateTime now, Pace pace) =>
        Count >= pace.Most ? Count : (int)Math.Min(pace.Most, Count + Grown(now, pace));

    /// <summary>The time until the next point, 0 when the pool is full.</summary>
    public readonly TimeSpan Next(DateTime now, Pace pace) =>
        At(now, pace) >= pace.Most ? TimeSpan.Zero
            : TimeSpan.FromSeconds(pace.Seconds - Math.Max(0, (now - Since).TotalSeconds) % pace.Seconds);

    /// <summary>Adds or, below 0, takes points.</summary>
    public void Change(int points, DateTime now, Pace pace)
    {
        int held = At(now, pace);
        // a clock that was ahead for a while must not stop the pool until that time comes again
        Since = held >= pace.Most || Since > now ? now : Since.AddSeconds(Grown(now, pace) * pace.Seconds);
        Count = held + points;
    }
}

/// <summary>An account's stamina and tickets.</summary>
public sealed class Energy
{
    public Refill Stamina, Tower, Arena, Warband, WorldBoss;

    public ref Refill Of(Pool pool)
    {
        switch (pool)
        {
            case Pool.Stamina: return ref Stamina;
            case Pool.Tower: return ref Tower;
            case Pool.Arena: return ref Arena;
            case Pool.Warband: return ref Warband;
            default: return ref WorldBoss;
        }
    }
}
