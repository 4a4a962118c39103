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
        /// <summary>Earlier periods that were paid, in case the clock goes back to one.</summary>
        public List<int>? Paid;

        /// <summary>The entry of another period.</summary>
        public Entry Next(int period, int whole)
        {
            const int most = 10;
            var paid = Paid ?? [];
            if (Rewarded) paid.Add(Period);
            if (paid.Count > most) paid.RemoveAt(0);
            bool again = paid.Contains(period);
            return new()
            {
                Period = period, Points = again ? whole : 0, Rewarded = again, Paid = paid.Count == 0 ? null : paid
            };
        }

        public bool IsPaid(int period) => Period == period ? Rewarded : Paid?.Contains(period) == true;
    }

    public Dictionary<int, Entry> Entries = [];
    /// <summary>Completed, and not yet told to the player.</summary>
    public List<int> News = [];
}
