namespace Brightmere.Engine;

/// <summary>What a routine waits for. The default is the next frame.</summary>
public readonly struct Wait
{
    internal enum Kind : byte { Frame, GameTime, RealTime, Routine, Condition }
    internal readonly Kind Reason;
    internal readonly float Length;
    internal readonly object? Target;

    Wait(Kind reason, float length = 0, object? target = null) => (Reason, Length, Target) = (reason, length, target);

    public static Wait Frame => default;
    /// <summary>Seconds of game time; at least one frame.</summary>
    public static Wait Seconds(float seconds) => new(Kind.GameTime, seconds);
    public static Wait RealSeconds(float seconds) => new(Kind.RealTime, seconds);
    /// <summary>Until another routine has ended, in whatever way.</summary>
    public static Wait For(Routine? routine) =>
        routine is null || routine.Ended ? default : new(Kind.Routine, 0, routine);
    public static Wait Until(Func<bool> done) => new(Kind.Condition, 0, done);
    public static implicit operator Wait(Routine? routine) => For(routine);
}

/// <summary>A running sequence of steps on a component; the handle to stop it.</summary>
public sealed class Routine
{
    static readonly List<Routine> all = [];

    readonly Component owner;
    readonly IEnumerator<Wait> steps;
    Routine? waiter;
    Wait wait;
    double due;
    int waitingSince;
    bool running;

    Routine(Component owner, IEnumerator<Wait> steps, string? method) =>
        (this.owner, this.steps, Method) = (owner, steps, method);

    public bool Ended { get; private set; }
    internal string? Method { get; }

    internal static Routine? Start(Component owner, IEnumerator<Wait> steps, string? method)
    {
        if (owner.IsDestroyed || !owner.Node.ActiveInHierarchy) { steps.Dispose(); return null; }
        var routine = new Routine(owner, steps, method);
        (owner.Routines ??= []).Add(routine);
        all.Add(routine);
        routine.Step();
        return routine;
    }

    /// <summary>Resumes all routines whose wait is over, in the order of their start.</summary>
    internal static void RunAll()
    {
        int count = all.Count;
        for (int i = 0; i < count; i++)
        {
            var routine = all[i];
            if (!routine.Ended && !routine.running && routine.waitingSince < Clock.Frame) routine.Resume();
        }
        int kept = 0;
        for (int i = 0; i < all.Count; i++) if (!all[i].Ended) all[kept++] = all[i];
        all.RemoveRange(kept, all.Count - kept);
    }

    bool IsDue() => wait.Reason switch
    {
        Wait.Kind.GameTime => Clock.Game >= due - 1e-6,
        Wait.Kind.RealTime => Clock.Real >= due - 1e-6,
        Wait.Kind.Routine => ((Routine)wait.Target!).Ended,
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
        if (Ended) { steps.Dispose(); return; }
        wait = steps.Current;
        waitingSince = Clock.Frame;
        due = (wait.Reason == Wait.Kind.RealTime ? Clock.Real : Clock.Game) + wait.Length;
        if (wait.Target is Routine other) other.waiter = this;
    }

    public void Stop()
    {
        if (Ended) return;
        Finish();
        if (!running) steps.Dispose();
    }

    void Finish()
    {
        if (Ended) return;
        Ended = true;
        owner.Routines?.Remove(this);
        // who waited goes on in this same frame, so that a chain of routines loses no time
        if (waiter is { Ended: false, running: false } next && next.waitingSince < Clock.Frame && GameLoop.InRoutines)
            next.Step();
    }

    internal static void Reset() { foreach (var r in all.ToArray()) r.Stop(); all.Clear(); }
}
