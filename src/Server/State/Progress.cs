namespace Brightmere.Server.State;

/// <summary>How far an account's missions and achievements are.</summary>
public sealed class Progress
{
    public sealed class Entry
    {
        public int Points;
        /// <summary>The day, week or month in which the points were made; 0 for achievements.</summary>
        public int Period;
        public bool Rewarded;
    }

    public Dictionary<int, Entry> Entries = [];
    /// <summary>Completed, and not yet told to the player.</summary>
    public List<int> News = [];
}
