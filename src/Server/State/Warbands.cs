namespace Brightmere.Server.State;

/// <summary>All warbands that somebody has called; everyone may join.</summary>
public sealed class Warbands
{
    public sealed class Part
    {
        public int Kills;
        public bool HasFought, IsRaidPaid, HasBeatenBoss, IsBossPaid;
    }

    public sealed class Band
    {
        public long Index;
        public int Row, Left;
        public long Owner;
        public DateTime Ends;
        public Dictionary<long, Part> Parts = [];
        /// <summary>The made-up players who fight along, in the order in which they come.</summary>
        public List<long> Company = [];
    }

    public long LastIndex;
    public List<Band> All = [];

    public Band? Find(long index) => All.Find(band => band.Index == index);
}
