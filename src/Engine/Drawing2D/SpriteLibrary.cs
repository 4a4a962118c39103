namespace Brightmere.Engine;

/// <summary>Finds sprites by name in the atlas files of a content folder. Only the tables are read until a
/// sprite is drawn.</summary>
public sealed class SpriteLibrary
{
    public const string Extension = ".sprites";
    readonly Dictionary<string, Sprite> byName = new(StringComparer.Ordinal);
    readonly Dictionary<string, Dictionary<string, Sprite>> atlases = new(StringComparer.OrdinalIgnoreCase);
    readonly HashSet<string> missed = [];

    /// <param name="contentFolder">Its atlases lie under "UI/atlas"; an empty library serves when
    /// there is none.</param>
    public SpriteLibrary(string contentFolder)
    {
        string folder = Path.Combine(contentFolder, "UI", "atlas");
        if (!Directory.Exists(folder)) return;
        foreach (string file in Directory.EnumerateFiles(folder, "*" + Extension).Order(StringComparer.Ordinal))
        {
            string atlas = Path.GetFileNameWithoutExtension(file);
            var sprites = atlases[atlas] = new(StringComparer.Ordinal);
            SpriteFile.Entry[] entries = [];
            try { entries = SpriteFile.ReadTable(file); }
            catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
            {
                Log.Error($"{file} can't be read: {e.Message}");
            }
            foreach (var entry in entries)
            {
                var sprite = sprites[entry.Name] = new Sprite(atlas, file, entry);
                byName.TryAdd(entry.Name, sprite);
            }
        }
    }

    /// <summary>All sprites, for galleries.</summary>
    public IEnumerable<Sprite> All => atlases.Values.SelectMany(a => a.Values);
    public IEnumerable<string> Atlases => atlases.Keys;
    public bool HasAtlas(string name) => atlases.ContainsKey(name);

    /// <summary>The sprite of that name, looked for in the named atlas first; null, which draws nothing,
    /// when there is none. The log then says so once.</summary>
    public Sprite? Find(string? name, string? atlas = null)
    {
        var found = FindIfAny(name, atlas);
        if (found is null && !string.IsNullOrEmpty(name) && missed.Add(name)) Log.Error($"There is no sprite {name}.");
        return found;
    }

    /// <summary>The same for a sprite that may be missing.</summary>
    public Sprite? FindIfAny(string? name, string? atlas = null)
    {
        if (string.IsNullOrEmpty(name)) return null;
        if (atlas != null && atlases.TryGetValue(atlas, out var sprites) && sprites.TryGetValue(name, out var own))
            return own;
        return byName.GetValueOrDefault(name);
    }
}
