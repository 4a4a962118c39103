using Brightmere.Engine;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Brightmere.Game.Tests;

/// <summary>Each test has an empty world, no singletons, no stored settings,
/// a clock of its own and hears of every exception.</summary>
public abstract class GameTest : IDisposable
{
    protected GameTest()
    {
        Hosting.Connect();
        GameLoop.Reset();
        Preferences.Open(null);
        GameLoop.Strict = Background.Awaited = true;
    }
    public virtual void Dispose() { GameLoop.Reset(); GameLoop.Strict = false; GC.SuppressFinalize(this); }

    /// <summary>Does what must fail and stop nothing.</summary>
    protected static void Failing(Action action)
    {
        GameLoop.Strict = false;
        action();
        GameLoop.Strict = true;
    }

    protected static void Frames(int count, float seconds = 1 / 60f)
    {
        for (int i = 0; i < count; i++) GameLoop.Step(seconds);
    }
}
