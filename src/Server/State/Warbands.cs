namespace Brightmere.Server.State;

/// <summary>All warbands that somebody has called; everyone may join.</summary>
public sealed class Warbands
{
    public sealed class Part
    {
        public int Kills;
        /// <summary>Who fought of the account's heroes.</summary>
        public int Character;
        public bool IsRaidPaid, HasBeatenBoss, IsBossPaid;
    }

    public sealed class Band
    {
        public long Index;
        public int Row, Left;
        public long Owner;
        /// <summary>When the raiders leave, unless all were beaten: then their boss stays somewhat longer.</summary>
        public DateTime Ends;
        /// <summary>Who called it and all who have begun to fight.</summary>
        public Dictionary<long, Part> Parts = [];
        /// <summary>The made-up players who fight along, in the order in which they come.</summary>
        public List<long> Company = [];

        /// <summary>Whether somebody has a share of what is won: the call alone earns one,
        /// should others be quicker.</summary>
        public bool Includes(long account) => account == Owner || Parts.GetValueOrDefault(account) is { Kills: > 0 };
    }

    public long LastIndex;
    public List<Band> All = [];

    public Band? Find(long index) => All.Find(band => band.Index == index);
}
