using System.IO.Compression;

namespace Brightmere.Game;

/// <summary>An open file of packed assets.</summary>
public sealed class ContentPack
{
    readonly ZipArchive archive;
    readonly Dictionary<string, byte[]> loaded = [];

    ContentPack(ZipArchive archive) => this.archive = archive;

    public bool IsOpen { get; private set; } = true;
    public IReadOnlyDictionary<string, byte[]> Loaded => loaded;

    /// <summary>Null for a file that isn't there or isn't a pack.</summary>
    public static ContentPack? Open(string file)
    {
        try { return new(ZipFile.OpenRead(file)); }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public void LoadAll()
    {
        foreach (var entry in archive.Entries)
        {
            using var stream = entry.Open();
            byte[] bytes = new byte[entry.Length];
            stream.ReadExactly(bytes);
            loaded[entry.FullName] = bytes;
        }
    }

    /// <summary>Closes the file; what was loaded from it stays when asked for.</summary>
    public void Unload(bool unloadAllLoadedObjects)
    {
        IsOpen = false;
        archive.Dispose();
        if (unloadAllLoadedObjects) loaded.Clear();
    }
}
