namespace Brightmere.Engine;

/// <summary>Loads figures by name, in any letter case: "Monsters/Bone Hound", or a hero with what it wears:
/// "Heroes/Reaper-Night-Fox-5".</summary>
public static class Figures
{
    /// <summary>Null when there is none, with a line in the log. Any thread may ask.</summary>
    public static FigureModel? Load(string name)
    {
        string path = "Figures/" + name;
        if (Resources.Has(path) && Resources.Load<FigureModel>(path) is { } model) return model;
        string[] words = name[(name.LastIndexOf('/') + 1)..].Split('-');
        if (Wardrobe(path[..^(name.Length - name.LastIndexOf('/') - 1)] + words[0]) is { } wardrobe)
            try { return wardrobe.Dress(words.AsSpan(1)); }
            catch (KeyNotFoundException e) { Log.Error(e.Message); return null; }
        Log.Error($"There is no figure \"{name}\".");
        return null;
    }

    /// <summary>All that a hero's class can wear.</summary>
    public static Wardrobe? Wardrobe(string path) => Resources.Has(path) ? Resources.Load<Wardrobe>(path) : null;

    /// <summary>The names of all figures that stand whole in a file.</summary>
    public static IEnumerable<string> Names => Resources.List("Figures/").Select(p => p["Figures/".Length..]);
}
