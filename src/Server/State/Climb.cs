namespace Brightmere.Server.State;

/// <summary>Where an account stands in the tower and in the caves.</summary>
public sealed class Climb
{
    /// <summary>The floor to win next; 0 at the foot of the tower.</summary>
    public int Floor;
    /// <summary>The last floor there is was won.</summary>
    public bool IsOnTop;
    /// <summary>The cave won last, and its day.</summary>
    public int Cave, CaveDay;
}
