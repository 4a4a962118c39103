namespace Brightmere.Server.State;

/// <summary>An account's closed chests, and those that are opening in its slots.</summary>
public sealed class Coffer
{
    public sealed class Slot { public byte Number; public int Chest; public DateTime Ready; }

    public Dictionary<int, int> Held = [];
    public List<Slot> Slots = [];
}
