using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Lets the data and its rules use the engine's log, settings, files and clock.</summary>
public static class Hosting
{
    static Hosting()
    {
        (GameHost.Info, GameHost.Warning, GameHost.Error) = (Log.Info, Log.Warning, Log.Error);
        GameHost.ReadContent = path => Resources.Load<byte[]>(Path.ChangeExtension(path, null));
        (GameHost.GetPreference, GameHost.SetPreference) = (Preferences.GetString, Preferences.SetString);
        GameHost.RealTime = () => Clock.RealTime;
        GameLoop.Resetting += Singletons.Reset;
    }

    /// <summary>Before the first frame; a second call changes nothing.</summary>
    public static void Connect() { }
}
