using Brightmere.Engine;
using Brightmere.Game;
using Brightmere.Server.Storage;
using Brightmere.Widgets;

if (!Options.TryRead(args, out var options, out string? fault)) return Say(fault, 2);
var benchmarks = Benchmarks.All.Select(each => each.Name);
if (options.Bench == "") return List(benchmarks);
string[] asked = options.Bench?.Split('/', 2) ?? [];
var bench = Benchmarks.All.FirstOrDefault(each => each.Name == asked.FirstOrDefault());
if (options.Bench is not null && bench is null)
    return Say($"There is no benchmark \"{options.Bench}\". There are: {string.Join(", ", benchmarks)}.", 2);
bool whole = bench?.WholeGame ?? !options.Serve && options.Show is null;
if (whole && !Hosting.Claim(options.Data))
    return Say($"Brightmere is running already, with the files in {options.Data}.", 1);
if (whole && options.Server is null && Store.IsServed(options.Data))
    return Say($"A server is running with the files in {options.Data}. Play on it with --server 127.0.0.1:PORT.", 1);
bool canSave = Hosting.Connect(options, hasClaim: whole);
Background.Awaited = options.Script is not null || bench is { OwnPace: true };
if (options.Script is not null || !whole) Clock.Begin(ScriptedPlay.Day);
if (options.Serve) return ServerAlone.Run(options);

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
if (bench is { NeedsWindow: false }) return Measure() ? 0 : 1;
if (options.Show == "") return List(Showcase.Names);
string? show = options.Show is null ? null : Showcase.Find(options.Show);
if (options.Show is not null && show is null)
    return Say($"There is nothing to show called \"{options.Show}\". ./play --show lists all names.", 2);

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

bool Measure() => bench!.Run(options, asked.ElementAtOrDefault(1) ?? "");

void Play()
{
    if (bench is not null) ended = Measure();
    else
    {
        Action open = show is null ? () => Scenes.Load("Start") : () => ShowOverlay.Open(show);
        if (script is not null) ended = script.Run(open);
        else
        {
            AudioDevice.Open("Brightmere");
            open();
            GameWindow.Run();
        }
    }
}

static int Say(string text, int code) { Console.Error.WriteLine(text); return code; }
static int List(IEnumerable<string> names) { foreach (string name in names) Console.WriteLine(name); return 0; }
