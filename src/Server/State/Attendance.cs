namespace Brightmere.Server.State;

/// <summary>Which day's gift of the attendance calendar an account takes next.</summary>
public sealed class Attendance
{
    public int LastDay;
    /// <summary>0 before the first.</summary>
    public int Next;
    /// <summary>The day on which the calendar goes on that a return from long away has interrupted.</summary>
    public int Interrupted;
}
