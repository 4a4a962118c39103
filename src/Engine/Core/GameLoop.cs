namespace Brightmere.Engine;

/// <summary>
/// The order of a frame: touches and keys, updates, timed calls that are due, routines, late updates, destruction; then
/// the picture. Tests drive it by Step without a window.
/// </summary>
public static class GameLoop
{
    internal static readonly FrameList Updates = new(late: false), LateUpdates = new(late: true);
    internal static readonly List<Component> Starts = [];
    static readonly List<(EngineObject Thing, double Due)> doomed = [];

    /// <summary>Lets exceptions of components pass through: tests switch it on.</summary>
    public static bool Strict { get; set; }
    /// <summary>The game has asked to end; the window closes after this frame.</summary>
    public static bool Quitting { get; private set; }
    internal static bool InRoutines { get; private set; }

    /// <summary>Raised by Reset, for whoever keeps something for the length of a run.</summary>
    public static event Action? Resetting;
    /// <summary>Raised before each frame's updates, when touches and keys are known.</summary>
    public static event Action? FrameStarted;
    /// <summary>Raised after each frame's logic.</summary>
    public static event Action? FrameEnded;

    public static void Step(float realSeconds)
    {
        Background.Advance();
        Clock.Advance(realSeconds);
        Input.Advance();
        Scenes.Advance();
        RunStarts();
        FrameStarted?.Invoke();
        Updates.Run();
        TimedCalls.RunDue();
        InRoutines = true;
        try { RoutineRun.RunAll(); } finally { InRoutines = false; }
        RunStarts();
        LateUpdates.Run();
        Bury();
        Preferences.Flush();
        FrameEnded?.Invoke();
    }

    static void RunStarts()
    {
        for (int i = 0; i < Starts.Count; i++) Starts[i].RunStart();
        Starts.Clear();
    }

    internal static void DestroyLater(EngineObject thing, float delay) => doomed.Add((thing, Clock.Game + delay));

    static void Bury()
    {
        int kept = 0, count = doomed.Count;
        for (int i = 0; i < count; i++)
            if (doomed[i].Due <= Clock.Game) EngineObject.DestroyNow(doomed[i].Thing); else doomed[kept++] = doomed[i];
        for (int i = count; i < doomed.Count; i++) doomed[kept++] = doomed[i];
        doomed.RemoveRange(kept, doomed.Count - kept);
    }

    /// <summary>Tells all components that the window was minimised or the machine sleeps, or that it is back.</summary>
    public static void Pause(bool paused) { foreach (var c in Everyone()) c.RunPause(paused); }

    /// <summary>Asks the game to end after this frame.</summary>
    public static void Quit() => Quitting = true;

    /// <summary>Ends the run: quit callbacks, then destruction of everything, then the preferences are
    /// safe on disk.</summary>
    public static void ShutDown()
    {
        Quitting = true;
        foreach (var c in Everyone()) c.RunQuit();
        while (Scenes.Roots.Count > 0) EngineObject.DestroyNow(Scenes.Roots[^1]);
        Preferences.Flush(again: true);
    }

    /// <summary>Forgets everything, as before the first frame.</summary>
    public static void Reset()
    {
        while (Scenes.Roots.Count > 0) EngineObject.DestroyNow(Scenes.Roots[^1]);
        RoutineRun.Reset();
        TimedCalls.Reset();
        Starts.Clear(); Updates.Clear(); LateUpdates.Clear(); doomed.Clear();
        Quitting = false;
        Resetting?.Invoke();
        Background.Reset();
        Scenes.Reset();
        Clock.Reset();
        Input.Reset();
    }

    static List<Component> Everyone()
    {
        var all = new List<Component>();
        foreach (var root in Scenes.Roots) root.GetComponentsInChildren(all, includeInactive: true);
        return all;
    }
}
