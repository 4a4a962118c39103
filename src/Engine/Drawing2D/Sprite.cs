using System.Buffers;

namespace Brightmere.Engine;

/// <summary>A small painted picture that fills or stretches over a box. Sizes are in units.</summary>
public sealed class Sprite
{
    /// <summary>Copies at full, half, quarter and eighth size: a small showing of a large sprite
    /// would flicker.</summary>
    const int Copies = 4;

    readonly string file;
    readonly SpriteFile.Entry entry;
    readonly SheetPlace[] places = new SheetPlace[Copies];
    float placesScale;

    internal Sprite(string atlas, string file, SpriteFile.Entry entry) =>
        (Atlas, this.file, this.entry) = (atlas, file, entry);

    public string Name => entry.Name;
    public string Atlas { get; }
    public float Width => entry.Width;
    public float Height => entry.Height;
    /// <summary>Room around the box for shadow and glow.</summary>
    public float Bleed => entry.Bleed;
    public Border Border => entry.Border;

    /// <param name="scale">Screen pixels per unit of the sprite's own size, as it will be shown.</param>
    /// <param name="windowScale">Screen pixels per unit of the interface: the full-size copy is made for
    /// exactly this.</param>
    internal ref readonly SheetPlace PlaceFor(Sheet sheet, float scale, float windowScale)
    {
        int copy = 0;
        for (float s = windowScale; copy < Copies - 1 && scale < s * 0.55f; s /= 2) copy++;
        if (placesScale != windowScale) { Array.Clear(places); placesScale = windowScale; }
        if (places[copy].Generation != sheet.Generation) places[copy] = Load(sheet, windowScale / (1 << copy));
        return ref places[copy];
    }

    SheetPlace Load(Sheet sheet, float scale)
    {
        int length = entry.PixelWidth * entry.PixelHeight * 4;
        byte[] rented = ArrayPool<byte>.Shared.Rent(length);
        var pixels = rented.AsSpan(0, length);
        try { SpriteFile.ReadPixels(file, entry, pixels); }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"The sprite {Name} can't be read from {file}: {e.Message}");
            pixels.Clear();
        }
        int w = Math.Clamp((int)MathF.Round((Width + 2 * Bleed) * scale), 1, entry.PixelWidth),
            h = Math.Clamp((int)MathF.Round((Height + 2 * Bleed) * scale), 1, entry.PixelHeight);
        if (w != entry.PixelWidth || h != entry.PixelHeight)
            Resampler.Shrink(pixels, entry.PixelWidth, entry.PixelHeight, w, h);
        var place = sheet.Add(w, h, pixels);
        ArrayPool<byte>.Shared.Return(rented);
        return place;
    }
}
