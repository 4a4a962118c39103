using System.Collections.Concurrent;

namespace Brightmere.Engine;

/// <summary>A file of the content, with the path by which the game asks for it.</summary>
public readonly record struct ResourceFile(string Path, string File)
{
    public byte[] ReadAllBytes() => System.IO.File.ReadAllBytes(File);
    public string ReadAllText() => System.IO.File.ReadAllText(File);
    public Stream Open() => System.IO.File.OpenRead(File);
}

/// <summary>Finds and keeps the game's assets by path without extension, in any letter case.
/// What is missing or broken is null, with a line in the log.</summary>
public static partial class Resources
{
    sealed record Reader(string[] Extensions, Func<ResourceFile, object?> Read);

    // replaced as a whole when it changes, since any thread may read it
    static volatile Dictionary<string, List<ResourceFile>> files = new(StringComparer.OrdinalIgnoreCase);
    static readonly List<string> folders = [];
    static readonly ConcurrentDictionary<Type, Reader> readers = [];
    static readonly ConcurrentDictionary<(Type, string), Lazy<object?>> held = [];
    static readonly ConcurrentDictionary<(Type, string), WeakReference> seen = [];

    static Resources()
    {
        Register(".bytes .bin .txt", file => file.ReadAllBytes());
        Register(".txt .json .csv .xml", file => file.ReadAllText());
        Register<Template>(Template.Extension, XmlTemplate.Read);
        Register(".place", Places.Read);
        Register(".painting", Painting.Read);
        Register(".jpg .png .webp", Image.Read);
        Register(".clip", NodeClip.Read);
        Register(".figure", file => { using var stream = file.Open(); return FigureFile.Read(stream); });
        Register(".wardrobe", file => { using var stream = file.Open(); return FigureFile.ReadWardrobe(stream); });
        Register(".ogg", AudioClip.Read);
    }

    /// <summary>Adds a folder whose files answer by their paths in it. A later folder goes before an
    /// earlier one.</summary>
    public static void Mount(string folder)
    {
        if (!Directory.Exists(folder)) throw new DirectoryNotFoundException($"There is no folder {folder}.");
        folder = Path.GetFullPath(folder);
        folders.Remove(folder);
        folders.Add(folder);
        List();
    }

    static void List()
    {
        var all = new Dictionary<string, List<ResourceFile>>(StringComparer.OrdinalIgnoreCase);
        folders.RemoveAll(f => !Directory.Exists(f));
        foreach (string folder in folders)
            foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            {
                string path = Path.GetRelativePath(folder, file).Replace('\\', '/');
                if (path.StartsWith('.')) continue;
                path = path[..^Path.GetExtension(path).Length];
                if (!all.TryGetValue(path, out var same)) all[path] = same = [];
                same.Insert(0, new(path, file));
            }
        var before = files;
        files = all;
        foreach (var (key, asset) in held)
            if (asset is { IsValueCreated: true, Value: null }) held.TryRemove(key, out _);
        // what another file answers for now is read anew, and with it all templates, since they hold each other
        var keys = held.Keys.Concat(seen.Keys).ToArray();
        if (!keys.Any(k => Moved(k.Item2))) return;
        foreach (var key in keys)
            if (key.Item1 == typeof(Template) || Moved(key.Item2))
            {
                held.TryRemove(key, out _);
                seen.TryRemove(key, out _);
            }

        bool Moved(string path) => before.TryGetValue(path, out var old)
            && (!all.TryGetValue(path, out var now) || old[0].File != now[0].File);
    }

    /// <summary>Says how a kind of asset is read and which extensions (split by blanks) hold it.</summary>
    public static void Register<T>(string extensions, Func<ResourceFile, T?> read) where T : class =>
        readers[typeof(T)] = new(extensions.Split(' '), read);

    public static bool Has(string path) => files.ContainsKey(path);
    public static bool Has<T>(string path) => Find(typeof(T), path) is not null;
    /// <summary>All paths that begin so, in order.</summary>
    public static IEnumerable<string> List(string start) =>
        files.Keys.Where(p => p.StartsWith(start, StringComparison.OrdinalIgnoreCase))
            .Order(StringComparer.OrdinalIgnoreCase);

    /// <summary>The asset at a path; the same object for all who ask while anybody holds it.
    /// Any thread may ask.</summary>
    public static T? Load<T>(string path) where T : class => (T?)Load(typeof(T), path);

    internal static bool IsAsset(Type type) =>
        readers.ContainsKey(type) && type != typeof(string) && type != typeof(byte[]);

    internal static object? Load(Type type, string path)
    {
        var key = (type, path.ToLowerInvariant());
        return held.GetOrAdd(key, static k => new(() =>
        {
            if (seen.TryGetValue(k, out var weak) && weak.Target is { } alive) return alive;
            var asset = Read(k.Item1, k.Item2);
            if (asset is not null) seen[k] = new(asset);
            return asset;
        })).Value;
    }

    static object? Read(Type type, string path)
    {
        if (Find(type, path) is not { } file) return null;
        try { return readers[type].Read(file); }
        // damaged or left over from another version, a file can break its reader anywhere
        catch (Exception e)
        {
            Log.Error($"{file.File} can't be read: {e.Message}");
            return null;
        }
    }

    static ResourceFile? Find(Type type, string path)
    {
        if (!readers.TryGetValue(type, out var reader))
            throw new InvalidOperationException($"Nobody has registered how to read a {type.Name}.");
        if (files.TryGetValue(path, out var same))
            foreach (var file in same)
                if (reader.Extensions.Contains(Path.GetExtension(file.File), StringComparer.OrdinalIgnoreCase))
                    return file;
        return null;
    }

    /// <summary>Forgets one asset, so that the next who asks gets it fresh from the disk.</summary>
    public static void Forget<T>(string path)
    {
        var key = (typeof(T), path.ToLowerInvariant());
        held.TryRemove(key, out _);
        seen.TryRemove(key, out _);
    }

    /// <summary>Gives back the memory of assets that nobody uses any more.</summary>
    public static void UnloadUnused()
    {
        held.Clear();
        GC.Collect();
        foreach (var (key, weak) in seen) if (!weak.IsAlive) seen.TryRemove(key, out _);
    }
}
