namespace Brightmere.Engine;

/// <summary>
/// What is read or asked beside the frames. In a script or a test they come faster than their time: there each waits
/// for it, so that a play goes the same way on a slow machine.
/// </summary>
public static class Background
{
    /// <summary>Milliseconds for which a frame waits at most, should nobody answer.</summary>
    const int Longest = 10_000;

    static readonly List<Task> running = [];

    /// <summary>Frames wait for what runs beside them.</summary>
    public static bool Awaited { get; set; }

    /// <summary>Tells of work that later frames look at. Belongs to the thread of the frames.</summary>
    public static T Follow<T>(T work) where T : Task
    {
        if (Awaited) running.Add(work);
        return work;
    }

    internal static void Advance()
    {
        if (running.Count == 0) return;
        // whoever has asked hears of faults
        try { Task.WaitAll(running.ToArray(), Longest); } catch (AggregateException) { }
        running.RemoveAll(work => work.IsCompleted);
    }

    internal static void Reset() => running.Clear();
}
