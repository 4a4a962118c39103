namespace Brightmere.Server.State;

/// <summary>Today's world boss and who has struck it how hard, and the day before.</summary>
public sealed class Dream
{
    public sealed class Blows
    {
        public long Damage;
        public int Times;
        /// <summary>The best of the account's heroes who struck.</summary>
        public int Character;
    }

    public int Day, Boss;
    public Dictionary<long, Blows> Players = [];
    /// <summary>Everybody who struck him has had the gift for his fall.</summary>
    public bool IsBeaten;
    /// <summary>The day before, until everybody has been paid for his place there.</summary>
    public int LastDay, LastBoss;
    public Dictionary<long, Blows> LastPlayers = [];
}

/// <summary>The days before those two, for battles whose report comes late.</summary>
public sealed class PastDreams
{
    public sealed class Past { public int Day, Boss; public Dictionary<long, Dream.Blows> Players = []; }

    public List<Past> All = [];
}
