namespace Brightmere.Server.State;

/// <summary>Today's world boss and who has struck it how hard, and the day before.</summary>
public sealed class Dream
{
    public sealed class Blows { public long Damage; public int Times; public bool IsPaid; }

    public int Day, Boss;
    public Dictionary<long, Blows> Players = [];
    /// <summary>Everybody who struck him has had the gift for his fall.</summary>
    public bool IsBeaten;
    /// <summary>The day before; who has been told of his place there is paid.</summary>
    public int LastDay, LastBoss;
    public Dictionary<long, Blows> LastPlayers = [];
}
