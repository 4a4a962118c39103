namespace Brightmere.Server.State;

/// <summary>Which day's gift of the attendance calendar an account takes next.</summary>
public sealed class Attendance
{
    public int LastDay;
    /// <summary>0 before the first.</summary>
    public int Next;
}
