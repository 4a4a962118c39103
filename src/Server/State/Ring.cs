namespace Brightmere.Server.State;

/// <summary>An account's place in the arena.</summary>
public sealed class Ring
{
    /// <summary>Whom the last search found; 0 for nobody.</summary>
    public long Opponent;
    public bool HasSearched;
    /// <summary>The fewest seconds in which he can be beaten as the search has shown him.</summary>
    public double Quickest;
    public int FreeSearches, Streak;
    /// <summary>What the running battle has taken from the score, in case its end is never told.</summary>
    public int Stake;
    /// <summary>The season from whose score it was taken.</summary>
    public int StakeSeason;
    public int SeenSeason;
    /// <summary>The last seasons whose prize was taken.</summary>
    public List<int>? Paid;
}

/// <summary>The scores of all players who fight in the arena, this week and last.
/// The made-up ones have none to keep.</summary>
public sealed class Season
{
    /// <summary>This week and the one before, each called by the day after it.</summary>
    public int Number, Last;
    public Dictionary<long, int> Points = [];
    public Dictionary<long, int> Before = [];
    /// <summary>Who has fought in them: a score is kept without it, a prize is not.</summary>
    public List<long> Fighters = [], FightersBefore = [];
    /// <summary>Everybody's places at the end of the last season.</summary>
    public Dictionary<long, int> LastPlaces = [];
}
