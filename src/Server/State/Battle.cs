namespace Brightmere.Server.State;

/// <summary>The battle that a character is in, as it began; the end is checked against it.
/// A new start takes its place.</summary>
public sealed class Battle
{
    /// <summary>0 when there is none.</summary>
    public int Stage;
    public int Spot;
    public DateTime Started;
    public long Uptime;
    /// <summary>Paid by watching an advertisement: it costs no stamina, at the end neither.</summary>
    public bool Advert;
    public int Revivals;
    public List<DropItemInfo> Drops = [];
    /// <summary>What lies at stages that were begun and not won yet.</summary>
    public Dictionary<int, List<DropItemInfo>> Unwon = [];

    /// <summary>The last stage won and what it gave, by item index: the stake of one gamble.</summary>
    public int Won;
    public Dictionary<long, int> Loot = [];
}
