namespace Brightmere.Server.State;

/// <summary>The mines that an account has found, and its chances to plunder those of others.</summary>
public sealed class Mines
{
    public sealed class Mine
    {
        public long Index;
        public int Row, Area;
        public bool IsPlunder;
        /// <summary>0 while nobody digs.</summary>
        public long Defender;
        /// <summary>When it is dug out, or closes again while nobody digs.</summary>
        public DateTime Ends;
        public int Extra;
        /// <summary>The mines of others that this chance offers.</summary>
        public List<Target> Targets = [];
        /// <summary>Who comes to plunder it, and how that ends.</summary>
        public List<Raid> Raids = [];
    }

    public sealed class Raid { public long Raider; public DateTime At; public int Gold, Ruby; public bool IsWon; }

    public sealed class Target { public long Index, Owner, Defender; public int Row, Gold, Ruby; }

    public long LastIndex;
    public List<Mine> All = [];
    /// <summary>The mine that is being plundered.</summary>
    public Target? Attacked;

    public Mine? Find(long index) => All.Find(mine => mine.Index == index);
}
