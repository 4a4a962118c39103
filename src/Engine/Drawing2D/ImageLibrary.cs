using SkiaSharp;

namespace Brightmere.Engine;

/// <summary>Loads large pictures by resource path and keeps them until they are given back.</summary>
public sealed class ImageLibrary(IDrawingDevice device, string contentFolder)
{
    static readonly string[] extensions = [".jpg", ".png", ".webp"];
    readonly Dictionary<string, Image?> loaded = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The picture at a path such as "UI/texture/npc/npc_1", in any case and with or without its extension; null when there is none.</summary>
    public Image? Load(string path)
    {
        if (loaded.TryGetValue(path, out var picture)) return picture;
        return loaded[path] = FindFile(path) is { } file ? Read(file) : null;
    }

    /// <summary>Frees a picture that no screen shows any more.</summary>
    public void Unload(string path)
    {
        if (loaded.Remove(path, out var picture) && picture != null) device.DeleteTexture(picture.Texture);
    }

    /// <summary>Frees all pictures, between scenes.</summary>
    public void Clear()
    {
        foreach (var picture in loaded.Values) if (picture != null) device.DeleteTexture(picture.Texture);
        loaded.Clear();
    }

    /// <summary>The paths of all pictures, for galleries.</summary>
    public IEnumerable<string> All => !Directory.Exists(contentFolder) ? [] : Directory.EnumerateFiles(contentFolder, "*", SearchOption.AllDirectories)
        .Where(f => extensions.Contains(Path.GetExtension(f))).Select(f => Path.ChangeExtension(Path.GetRelativePath(contentFolder, f), null).Replace('\\', '/')).Order(StringComparer.Ordinal);

    Image? Read(string file)
    {
        var size = SKBitmap.DecodeBounds(file);
        using var bitmap = SKBitmap.Decode(file, new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        return bitmap == null ? null : new Image(device.CreateTexture(bitmap.Width, bitmap.Height, bitmap.GetPixelSpan()), bitmap.Width, bitmap.Height);
    }

    /// <summary>Walks down the folders ignoring case, since paths are written in several ways.</summary>
    string? FindFile(string path)
    {
        string folder = contentFolder;
        var parts = path.Split('/');
        var anyCase = new EnumerationOptions { MatchCasing = MatchCasing.CaseInsensitive };
        foreach (string part in parts[..^1])
        {
            if (!Directory.Exists(folder) || Directory.EnumerateDirectories(folder, part, anyCase).FirstOrDefault() is not { } next) return null;
            folder = next;
        }
        if (!Directory.Exists(folder)) return null;
        string name = extensions.Contains(Path.GetExtension(parts[^1]).ToLowerInvariant()) ? Path.GetFileNameWithoutExtension(parts[^1]) : parts[^1];
        return extensions.SelectMany(e => Directory.EnumerateFiles(folder, name + e, anyCase)).FirstOrDefault();
    }
}
