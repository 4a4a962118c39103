using Brightmere.Engine;
using Brightmere.Game;
using Brightmere.GameData;
using Brightmere.Widgets;

if (!Options.TryRead(args, out var options, out string? fault)) return Say(fault, 2);
bool whole = !options.Serve && options.Show is null && options.Bench is null or "start";
if ((whole || options.Serve) && !Hosting.Claim(options.Data))
    return Say($"Brightmere is running already, with the files in {options.Data}.", 1);
bool canSave = Hosting.Connect(options);
// no other frames come faster than their time
Background.Awaited = options.Script is not null || (PartOf("stages") ?? PartOf("feel") ?? PartOf("sound")) is not null;
if (options.Script is not null || !whole) Clock.Begin(ScriptedPlay.Day);
if (options.Serve) return ServerAlone.Run(options);
if (options.Bench == "server") return ServerBench.Run(options);
if (PartOf("balance") is { } luck) return BalanceBench.Run(luck, options.Content[0]);

if (!File.Exists(Path.Combine(options.Content[0], "UI/atlas/skin.sprites")))
    return Say($"The game's content isn't in {options.Content[0]}. Build it with ./play --build.", 1);
if (whole)
{
    if (options.Server is { } address) Servers.Use(address);
    else Servers.OpenInside(options.Data, canSave, scripted: options.Script is not null);
    TitleShore.Prepare();
}
Interface.Load(options.Content[0]);
if (!whole) Shows.Register();
(StageShow.Class, StageShow.Level) = (options.Class, options.Level);
Benchmarks.Register();
if (PartOf("stages") is { } stages) return StageBench.Run(stages, options.Content[0]);
if (PartOf("feel") is { } region) return FeelBench.Run(region, options.Content[0]);
if (options.Bench == "sound") return SoundBench.Run();
if (options.Show == "") return List(Showcase.Names);
if (options.Bench == "") return List(Benchmarks.Names);
string? show = options.Show is null ? null : Showcase.Find(options.Show);
if (options.Show is not null && show is null)
    return Say($"There is nothing to show called \"{options.Show}\". ./play --show lists all names.", 2);
if (options.Bench is not null && !Benchmarks.Names.Contains(options.Bench))
    return Say($"There is no benchmark \"{options.Bench}\". There are: {string.Join(", ", Benchmarks.Names)}.", 2);

var script = options.Script is null ? null : new ScriptedPlay(options.Script);
if (!GameWindow.Open("Brightmere")) return 1;
World.Connect();
Interface.Connect(new RaylibDrawingDevice());
bool ended = true;
try
{
    Play();
}
catch (Exception e)
{
    // what the game holds is saved all the same
    ended = false;
    Console.Error.WriteLine($"Brightmere had to stop: {e.Message} "
        + $"If its files are incomplete or old, ./play --build makes them anew.\n{e}");
}
GameLoop.ShutDown();
Servers.Close();
AudioDevice.Close();
GameWindow.Close();
return ended ? 0 : 1;

// What of a benchmark is asked for: "forest" of "stages/forest", "" for all of it, null for another benchmark.
string? PartOf(string bench) => options.Bench is not { } asked ? null : asked == bench ? ""
    : asked.StartsWith(bench + "/") ? asked[(bench.Length + 1)..] : null;

void Play()
{
    if (options.Bench is not null) Benchmarks.Run(options.Bench);
    else
    {
        Action open = show is null ? () => Scenes.Load("Start") : () => ShowOverlay.Open(show);
        if (script is not null) ended = script.Run(open);
        else
        {
            AudioDevice.Open();
            open();
            GameWindow.Run();
        }
    }
}

static int Say(string text, int code) { Console.Error.WriteLine(text); return code; }
static int List(IEnumerable<string> names) { foreach (string name in names) Console.WriteLine(name); return 0; }
