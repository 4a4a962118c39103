using Brightmere.Engine;
using Brightmere.Game;

if (!Options.TryRead(args, out var options, out string? fault)) { Console.Error.WriteLine(fault); return 2; }
Hosting.Connect();
Resources.Mount(options.Content);
Preferences.Open(Path.Combine(options.Data, "preferences.json"));
if (!GameWindow.Open("Brightmere")) return 1;
AudioDevice.Open();
GameWindow.Run();
GameLoop.ShutDown();
AudioDevice.Close();
GameWindow.Close();
return 0;
