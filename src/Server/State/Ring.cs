namespace Brightmere.Server.State;

/// <summary>An account's place in the arena.</summary>
public sealed class Ring
{
    /// <summary>Whom the last search found; 0 for nobody.</summary>
    public long Opponent;
    public bool HasSearched;
    public int FreeSearches, Streak;
    /// <summary>What the running battle has taken from the score, in case its end is never told.</summary>
    public int Stake;
    /// <summary>The season that the player has seen, and the one whose prize was taken.</summary>
    public int SeenSeason, PaidSeason;
}

/// <summary>The scores of everybody who fights in the arena, this week and last.</summary>
public sealed class Season
{
    public int Number;
    public Dictionary<long, int> Points = [];
    public Dictionary<long, int> Before = [];
    /// <summary>The places at the end of the last season.</summary>
    public Dictionary<long, int> LastPlaces = [];
}
