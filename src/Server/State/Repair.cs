namespace Brightmere.Server.State;

/// <summary>What the world still has to do after its store was damaged.</summary>
public sealed class Repair
{
    /// <summary>Everybody may miss something, and nobody has been told.</summary>
    public bool IsDue;
}
