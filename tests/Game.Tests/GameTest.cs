using System.Diagnostics;
using System.Runtime.CompilerServices;
using Brightmere.Engine;
using Brightmere.Widgets;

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
        Servers.Name = "";
        GameLoop.Strict = Background.Awaited = true;
    }
    public virtual void Dispose() { GameLoop.Reset(); GameLoop.Strict = false; GC.SuppressFinalize(this); }

    /// <summary>Opens the game's own content.</summary>
    /// <param name="draws">With all that screens are drawn with.</param>
    protected static void OpenContent(bool draws = false)
    {
        string built = Path.Combine(ContentTests.Root, "build/content");
        Assert.True(File.Exists(Path.Combine(built, "UI/atlas/skin.sprites")),
            "The content isn't built: run ./play --build first.");
        Resources.Mount(built);
        Resources.Mount(Path.Combine(ContentTests.Root, "content/resources"));
        if (draws) Interface.Load(built);
    }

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

    /// <summary>Presses the back key.</summary>
    protected static void Back()
    {
        Input.Press(Key.Escape, true);
        Frames(1);
        Input.Press(Key.Escape, false);
        Frames(1);
    }

    /// <summary>Plays on until something is there that another thread brings, however busy the machine is.</summary>
    protected static void RunUntil(Func<bool> done, [CallerArgumentExpression(nameof(done))] string what = "")
    {
        for (var waiting = Stopwatch.StartNew(); !done(); Thread.Sleep(1))
        {
            Assert.True(waiting.Elapsed.TotalSeconds < 60, $"waits in vain for {what}");
            Frames(1);
        }
    }
}
