namespace Brightmere.Server.State;

/// <summary>Today's world boss and who has struck it how hard, and the day before.</summary>
public sealed class Dream
{
    public sealed class Blows { public long Damage; public int Times; public bool IsPaid; }

    public int Day, Boss;
    public Dictionary<long, Blows> Players = [];
    public bool IsBeaten;
    public int LastBoss, LastCount;
    /// <summary>Yesterday's players with their places, until their prize is paid.</summary>
    public Dictionary<long, int> LastPlaces = [];
    public Dictionary<long, long> LastDamage = [];
}
