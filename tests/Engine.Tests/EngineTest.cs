[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Brightmere.Engine.Tests;

/// <summary>Each test has an empty world, a clock of its own and hears of every exception.</summary>
public abstract class EngineTest : IDisposable
{
    protected readonly List<string> Told = [];

    protected EngineTest() { GameLoop.Reset(); GameLoop.Strict = true; Teller.Told = Told; }
    public virtual void Dispose() { GameLoop.Reset(); GameLoop.Strict = false; }

    protected static void Frames(int count, float seconds = 1 / 60f)
    {
        for (int i = 0; i < count; i++) GameLoop.Step(seconds);
    }

    protected string Heard() { string all = string.Join(" ", Told); Told.Clear(); return all; }
}

/// <summary>Tells each of its callbacks.</summary>
public class Teller : Component
{
    public static List<string> Told = [];
    public Action? AtUpdate, AtEnable;
    protected void Tell(string what) => Told.Add(Name + "." + what);
    protected override void OnCreate() => Tell("create");
    protected override void OnEnable() { Tell("enable"); AtEnable?.Invoke(); }
    protected override void OnStart() => Tell("start");
    protected override void OnUpdate() { Tell("update"); AtUpdate?.Invoke(); }
    protected override void OnLateUpdate() => Tell("late");
    protected override void OnDisable() => Tell("disable");
    protected override void OnDestroy() => Tell("destroy");
    void Called() => Tell("called");
    void Hit(int damage) => Tell("hit" + damage);
}
