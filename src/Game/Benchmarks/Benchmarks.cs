using System.Diagnostics;
using System.Globalization;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Something that "--bench" measures. Its run gets the part that is asked for, "forest" of "stages/forest" and
/// else "", and says whether all is well.</summary>
public sealed record Benchmark(string Name, Func<Options, string, bool> Run)
{
    public Benchmark(string name, Action run) : this(name, (_, _) => { run(); return true; }) { }

    /// <summary>The whole game starts for it, as for a player.</summary>
    public bool WholeGame { get; init; }
    public bool NeedsWindow { get; init; } = true;
    /// <summary>Its frames come faster than their time, so they wait for what runs beside them.</summary>
    public bool OwnPace { get; init; }
}

/// <summary>What "--bench" can measure. Each prints lines of the form "name: value unit".</summary>
public static class Benchmarks
{
    const int Measured = 600;

    public static readonly IReadOnlyList<Benchmark> All =
    [
        new("balance", (options, luck) => BalanceBench.Run(luck, options.Content[0])) { NeedsWindow = false },
        new("battle", (_, part) =>
        {
            if (part != "skills") { BattleBench.Open(); MeasureFrames(warmUp: 900); }
            BattleBench.CastAll();
            return true;
        }),
        new("city", CityBench.Run),
        new("contrast", (options, land) => { ContrastBench.Run(land, options.Content[0]); return true; }),
        new("feel", (options, region) => FeelBench.Run(region, options.Content[0]))
            { NeedsWindow = false, OwnPace = true },
        new("hour", (_, rounds) => HourBench.Run(rounds)) { OwnPace = true },
        new("server", (options, _) => ServerBench.Run(options.Data)) { NeedsWindow = false },
        new("sound", (_, _) => SoundBench.Run()) { NeedsWindow = false, OwnPace = true },
        new("stages", (options, stages) => StageBench.Run(stages, options.Content[0]))
            { NeedsWindow = false, OwnPace = true },
        new("start", MeasureStart) { WholeGame = true },
        new("widgets", () => { WidgetBench.Open(); MeasureFrames(); })
    ];

    static void MeasureStart()
    {
        Scenes.Load("Start");
        RunUntil("first picture", () => true);
        RunUntil("title", () => Scenes.Current == "Title");
        RunUntil("ready for the player",
            () => NamedThings.Find("btnGuest").Count + NamedThings.Find("btnStart").Count > 0);
    }

    /// <summary>Runs the game at its own pace and prints the time since the program was started.</summary>
    static void RunUntil(string what, Func<bool> done)
    {
        RunUntil(done);
        Print(what, (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds, "ms");
    }

    /// <summary>Runs the game at its own pace.</summary>
    internal static void RunUntil(Func<bool> done)
    {
        long last = Stopwatch.GetTimestamp();
        do
        {
            long now = Stopwatch.GetTimestamp();
            GameLoop.Step((float)Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
            GameWindow.Draw();
            Gpu.Finish();
        }
        while (!done());
    }

    public static void Print(string name, double value, string unit) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}: {value:0.##} {unit}"));

    /// <summary>Runs the scene as it stands as fast as the machine can, each picture waited for. What is painted or
    /// made once is there after the warm-up.</summary>
    public static void MeasureFrames(int warmUp = 120)
    {
        var (logic, drawing, whole, bytes) = (new double[Measured], new double[Measured],
            new double[Measured], new double[Measured]);
        for (int i = -warmUp; i < Measured; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            var (thought, drawn) = Frame();
            if (i < 0) continue;
            (logic[i], drawing[i], whole[i]) = (thought, drawn, thought + drawn);
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Print("frames", 1000 / whole.Average(), "a second");
        Spread("frame", whole);
        Spread("logic", logic);
        Spread("drawing", drawing);
        Print("allocated, mean", bytes.Average(), "bytes a frame");
        Print("allocated, median", Median(bytes), "bytes a frame");
        Print("interface", Interface.Drawn.Quads, "quads");
        Print("interface calls", Interface.Drawn.Calls, "draw calls");
    }

    /// <summary>The milliseconds that the next frame takes to think and to draw.</summary>
    internal static (double Logic, double Drawing) Frame()
    {
        long start = Stopwatch.GetTimestamp();
        GameLoop.Step(1 / 60f);
        long thought = Stopwatch.GetTimestamp();
        GameWindow.Draw();
        Gpu.Finish();
        return (Stopwatch.GetElapsedTime(start, thought).TotalMilliseconds,
            Stopwatch.GetElapsedTime(thought).TotalMilliseconds);
    }

    static void Spread(string name, double[] times)
    {
        Print($"{name}, median", Median(times), "ms");
        Print($"{name}, 95%", Most(times), "ms");
    }

    /// <summary>What 95 of 100 stay within.</summary>
    internal static double Most(double[] values) => values.Order().ElementAt(values.Length * 95 / 100);

    static double Median(double[] values) => values.Order().ElementAt(values.Length / 2);
}
