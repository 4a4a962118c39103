using System.Collections.Concurrent;
using System.Reflection;

namespace Brightmere.Engine;

/// <summary>
/// Behaviour attached to an object. Callbacks, in their order: OnCreate (inside the attaching call), OnEnable, OnStart
/// (before its first frame), then each frame OnUpdate and, after all routines, OnLateUpdate;
/// OnDisable and OnDestroy at the end.
/// </summary>
public abstract class Component : EngineObject
{
    [Flags] enum Wants { Update = 1, LateUpdate = 2, Start = 4 }
    static readonly ConcurrentDictionary<Type, Wants> wantsOf = [];

    bool enabled = true, live, started, created, releasing;
    internal FrameSlot UpdateSlot, LateSlot;
    internal List<RoutineRun>? Routines;

    public Node Node { get; internal set; } = null!;
    public override string Name { get => Node.Name; set => Node.Name = value; }

    /// <summary>The component's own switch: off, it gets no frames, but its methods can be called.</summary>
    public bool Enabled { get => enabled; set { if (enabled != value) { enabled = value; RefreshLive(); } } }
    public bool ActiveAndEnabled => live;

    /// <summary>Once, inside the call that attaches it; for templates when the whole tree stands.</summary>
    protected virtual void OnCreate() { }
    /// <summary>Each time the component or its object is switched on.</summary>
    protected virtual void OnEnable() { }
    /// <summary>Once, before the first frame in which it is active.</summary>
    protected virtual void OnStart() { }
    protected virtual void OnUpdate() { }
    protected virtual void OnLateUpdate() { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }
    /// <summary>The player's window was minimised or the machine sleeps (true), or is back (false).</summary>
    protected virtual void OnPause(bool paused) { }
    protected virtual void OnQuit() { }

    internal void Create()
    {
        if (created || IsDestroyed) return;
        created = true;
        Guard.Run(this, static c => c.OnCreate());
    }

    internal void RefreshLive()
    {
        if (!created || !Node.Built) return;
        bool now = enabled && Node.ActiveInHierarchy && !IsDestroyed;
        if (now == live) return;
        live = now;
        Node.Reshape();
        var wants = wantsOf.GetOrAdd(GetType(), WantsOf);
        if (now)
        {
            if ((wants & Wants.Update) != 0) GameLoop.Updates.Add(this, ref UpdateSlot);
            if ((wants & Wants.LateUpdate) != 0) GameLoop.LateUpdates.Add(this, ref LateSlot);
            if (!started && (wants & Wants.Start) != 0) GameLoop.Starts.Add(this);
            Guard.Run(this, static c => c.OnEnable());
        }
        else
        {
            GameLoop.Updates.Remove(ref UpdateSlot);
            GameLoop.LateUpdates.Remove(ref LateSlot);
            Guard.Run(this, static c => c.OnDisable());
        }
    }

    internal void RunStart() { if (started || !live) return; started = true; Guard.Run(this, static c => c.OnStart()); }
    internal void RunUpdate() => Guard.Run(this, static c => c.OnUpdate());
    internal void RunLateUpdate() => Guard.Run(this, static c => c.OnLateUpdate());
    internal void RunPause(bool paused)
    {
        if (paused) Guard.Run(this, static c => c.OnPause(true)); else Guard.Run(this, static c => c.OnPause(false));
    }
    internal void RunQuit() => Guard.Run(this, static c => c.OnQuit());

    static Wants WantsOf(Type type)
    {
        bool Has(string method) => type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic,
            [])!.DeclaringType != typeof(Component);
        return (Has(nameof(OnUpdate)) ? Wants.Update : 0) | (Has(nameof(OnLateUpdate)) ? Wants.LateUpdate : 0)
            | (Has(nameof(OnStart)) ? Wants.Start : 0);
    }

    /// <summary>
    /// Runs a routine: at once up to its first wait, then on after each frame's updates. It ends when it is stopped or
    /// its object is switched off or destroyed. On an inactive object nothing starts and null comes back.
    /// </summary>
    public Routine? StartRoutine(IEnumerator<Wait> steps) => RoutineRun.Start(this, steps, null);

    /// <summary>Runs the routine method of this name.</summary>
    public Routine? StartRoutine(string method, object? value = null) =>
        Messages.Get(this, method, value) is IEnumerator<Wait> steps ? RoutineRun.Start(this, steps, method) : null;

    /// <summary>Ends a routine; one that stops itself runs on to its next wait.</summary>
    public void StopRoutine(Routine? routine) => routine?.Stop();

    /// <summary>Ends all routines that were started by this method name.</summary>
    public void StopRoutine(string method)
    {
        for (int i = (Routines?.Count ?? 0) - 1; i >= 0; i--)
            if (i < Routines!.Count && Routines[i].Method == method) Routines[i].Stop();
    }

    public void StopAllRoutines()
    {
        while (Routines is { Count: > 0 }) Routines[^1].Stop();
    }

    /// <summary>Calls the method of this name after game seconds: 0 means the next frame, never inside this call.
    /// Goes on while the object is inactive.</summary>
    public void CallLater(string method, float delay) => TimedCalls.Add(this, method, delay, 0);
    /// <summary>Calls the method of this name after a delay and then again after each period.</summary>
    public void CallRepeating(string method, float delay, float period) =>
        TimedCalls.Add(this, method, delay, MathF.Max(period, .00001f));
    /// <summary>Takes back all pending calls of this name.</summary>
    public void CancelCalls(string method) => TimedCalls.Cancel(this, method);
    public void CancelCalls() => TimedCalls.Cancel(this, null);
    public bool IsCallPending(string method) => TimedCalls.IsPending(this, method);

    internal override void Release()
    {
        if (IsDestroyed || releasing) return;
        releasing = true;
        enabled = false;
        RefreshLive();
        StopAllRoutines();
        if (created) Guard.Run(this, static c => c.OnDestroy());
        TimedCalls.Cancel(this, null);
        IsDestroyed = true;
        Node.Remove(this);
    }
}
