using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>What is on show: the opener fills it in, the overlay lets the developer choose.</summary>
public sealed class Show(string name)
{
    public string Name => name;
    /// <summary>What can be seen of the thing, such as a figure's clips. The first one is chosen
    /// when it opens.</summary>
    public string[] Choices { get; set; } = [];
    public Action<string>? Choose { get; set; }
    /// <summary>Moves a finger's way over the thing, in units: turns figures, pans places.</summary>
    public Action<System.Numerics.Vector2>? Drag { get; set; }
}

/// <summary>All things that "--show" opens alone. Screens, figures, places, effects and sounds are among them as soon
/// as there are such files; anything else is registered here by Add.</summary>
public static class Showcase
{
    static readonly SortedDictionary<string, Action<Show>> openers = new(StringComparer.OrdinalIgnoreCase);

    public static IEnumerable<string> Names => openers.Keys;
    /// <summary>The thing on show, also when it has led to other scenes.</summary>
    public static Show? Current { get; private set; }

    /// <summary>Registers a thing as "kind/name". The opener builds its objects;
    /// they go when the next thing opens.</summary>
    public static void Add(string name, Action<Show> open) => openers[name] = open;

    /// <summary>The full name of a thing from its full name or its last part, in any letter case;
    /// null when none or several are meant.</summary>
    public static string? Find(string name)
    {
        if (openers.ContainsKey(name))
            return openers.Keys.First(n => n.Equals(name, StringComparison.OrdinalIgnoreCase));
        var all = openers.Keys.Where(n => n.EndsWith("/" + name, StringComparison.OrdinalIgnoreCase)).Take(2).ToArray();
        return all.Length == 1 ? all[0] : null;
    }

    /// <summary>Opens a thing by its full name in place of whatever was there.</summary>
    public static Show Open(string name)
    {
        foreach (var root in Scenes.Roots.ToArray()) EngineObject.DestroyNow(root);
        // nobody has chosen a language yet, as the title would have him do
        if (DataMgr.Inst.LanguageCode == DeviceLanguage.Unknown) DataMgr.Inst.LanguageCode = DeviceLanguage.English;
        var show = Current = new Show(name);
        openers[name](show);
        if (show.Choices.Length > 0) show.Choose?.Invoke(show.Choices[0]);
        return show;
    }

    /// <summary>The thing that stands so many places further in the list.</summary>
    public static string Next(string name, int steps)
    {
        var names = openers.Keys.ToList();
        return names[((names.IndexOf(name) + steps) % names.Count + names.Count) % names.Count];
    }
}
