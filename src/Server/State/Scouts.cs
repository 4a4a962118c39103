namespace Brightmere.Server.State;

/// <summary>Who of an account's friends and heroes is out searching, or resting from it,
/// and the quests that they found.</summary>
public sealed class Scouts
{
    /// <summary>The hunter is a friend's account, or 101 to 103 for an own hero.</summary>
    public sealed class Trip { public long Index; public int Area; public long Hunter; public DateTime Ends; }
    public sealed class FoundQuest { public int Quest; public DateTime Until; }

    public long LastIndex;
    public List<Trip> Trips = [];
    public Dictionary<long, DateTime> Resting = [];
    public List<FoundQuest> Quests = [];
}
