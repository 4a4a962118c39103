namespace Brightmere.Server.State;

/// <summary>The battles beside the story that are opened with a key.</summary>
public enum BoutKind { None, Tower, Cave, Arena, Plunder, Warband, WarbandBoss, WorldBoss }

/// <summary>The one battle with a key that an account is in. A new one takes its place.</summary>
public sealed class Bout
{
    /// <summary>For so long the world keeps what a battle was about, should its report come late.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromDays(10);

    public BoutKind Kind;
    public string Key = "";
    public DateTime Started;
    public long Uptime;
    /// <summary>What the battle is about: the floor, the opponent, the warband ...</summary>
    public long About;
    public int Revivals;
    /// <summary>The fewest seconds in which a duel can be won, by how strong both were when it began.</summary>
    public double Quickest;
}
