namespace Brightmere.Engine;

/// <summary>What a routine waits for. The default is the next frame.</summary>
public readonly struct Wait
{
    internal enum Kind : byte { Frame, GameTime, RealTime, Routine, Condition }
    internal readonly Kind Reason;
    internal readonly float Length;
    internal readonly object? Target;
    /// <summary>Which use of the awaited routine's record.</summary>
    internal readonly int Turn;

    Wait(Kind reason, float length = 0, object? target = null, int turn = 0)
    {
        (Reason, Length, Target) = (reason, length, target);
        Turn = turn;
    }

    public static Wait Frame => default;
    /// <summary>Seconds of game time; at least one frame.</summary>
    public static Wait Seconds(float seconds) => new(Kind.GameTime, seconds);
    public static Wait RealSeconds(float seconds) => new(Kind.RealTime, seconds);
    /// <summary>Until another routine has ended, in whatever way.</summary>
    public static Wait For(Routine? routine) =>
        routine is { Ended: false } other ? new(Kind.Routine, 0, other.Run, other.Turn) : default;
    public static Wait Until(Func<bool> done) => new(Kind.Condition, 0, done);
    public static implicit operator Wait(Routine? routine) => For(routine);
}

/// <summary>The handle of a running sequence of steps on a component.</summary>
public readonly struct Routine
{
    internal readonly RoutineRun Run;
    internal readonly int Turn;

    internal Routine(RoutineRun run) => (Run, Turn) = (run, run.Turn);

    public bool Ended => Run?.Turn != Turn;
    public void Stop() { if (!Ended) Run.Stop(); }
}

/// <summary>How far a routine has come. The record serves many in turn, and each has a number of its own.</summary>
sealed class RoutineRun
{
    static readonly List<RoutineRun> all = [];
    static readonly Stack<RoutineRun> spare = [];

    Component owner = null!;
    IEnumerator<Wait> steps = null!;
    RoutineRun? waiter;
    Wait wait;
    double due;
    int waitingSince;
    bool running, ended;

    public int Turn { get; private set; }
    public string? Method { get; private set; }

    public static Routine? Start(Component owner, IEnumerator<Wait> steps, string? method)
    {
        if (owner.IsDestroyed || !owner.Node.ActiveInHierarchy) { steps.Dispose(); return null; }
        var run = spare.Count > 0 ? spare.Pop() : new();
        (run.owner, run.steps, run.Method) = (owner, steps, method);
        run.ended = false;
        var routine = new Routine(run);
        (owner.Routines ??= []).Add(run);
        all.Add(run);
        run.Step();
        return routine;
    }

    /// <summary>Resumes all routines whose wait is over, in the order of their start.</summary>
    public static void RunAll()
    {
        int count = all.Count;
        for (int i = 0; i < count; i++)
        {
            var run = all[i];
            if (!run.ended && !run.running && run.waitingSince < Clock.Frame) run.Resume();
        }
        int kept = 0;
        for (int i = 0; i < all.Count; i++) if (all[i].ended) all[i].Rest(); else all[kept++] = all[i];
        all.RemoveRange(kept, all.Count - kept);
    }

    /// <summary>Forgets what it carried until it is used again.</summary>
    void Rest()
    {
        (owner, steps, waiter) = (null!, null!, null);
        wait = default;
        spare.Push(this);
    }

    bool IsDue() => wait.Reason switch
    {
        Wait.Kind.GameTime => Clock.Game >= due - 1e-6,
        Wait.Kind.RealTime => Clock.RealTime >= due - 1e-6,
        Wait.Kind.Routine => ((RoutineRun)wait.Target!).Turn != wait.Turn,
        Wait.Kind.Condition => ((Func<bool>)wait.Target!)(),
        _ => true,
    };

    /// <summary>Goes on if the wait is over. A condition that fails ends the routine, as a failing step does.</summary>
    void Resume()
    {
        try { if (!IsDue()) return; }
        catch (Exception e) when (!GameLoop.Strict) { Report(e); Stop(); return; }
        Step();
    }

    void Report(Exception fault) => Log.Error($"A routine of {owner.GetType().Name} on {owner.Node.Name}: {fault}");

    void Step()
    {
        running = true;
        bool more = false;
        try { more = steps.MoveNext(); }
        catch (Exception e) when (!GameLoop.Strict) { Report(e); }
        finally { running = false; if (!more) Finish(); }
        if (ended) { steps.Dispose(); return; }
        wait = steps.Current;
        waitingSince = Clock.Frame;
        due = (wait.Reason == Wait.Kind.RealTime ? Clock.RealTime : Clock.Game) + wait.Length;
        if (wait.Target is RoutineRun other) other.waiter = this;
    }

    public void Stop()
    {
        if (ended) return;
        Finish();
        if (!running) steps.Dispose();
    }

    void Finish()
    {
        if (ended) return;
        ended = true;
        Turn++;
        owner.Routines?.Remove(this);
        // who waited goes on in this same frame, so that a chain of routines loses no time
        if (waiter is { ended: false, running: false } next && next.wait.Target == this
            && next.waitingSince < Clock.Frame && GameLoop.InRoutines)
            next.Step();
    }

    public static void Reset() { foreach (var r in all.ToArray()) r.Stop(); all.Clear(); }
}
