using SkiaSharp;

namespace Brightmere.Engine;

/// <summary>What a glyph's picture depends on. Sizes are in pixels; Phase is the quarter of a pixel at which it starts.</summary>
readonly record struct GlyphKey(Face Face, ushort Glyph, float Size, float Slant, float Heavy, float Wide, float Outline, byte Phase);

/// <summary>A white picture of a glyph, tinted when drawn. Its box is in pixels from the start of the baseline.</summary>
sealed class GlyphPicture(GlyphKey key)
{
    public readonly GlyphKey Key = key;
    public SheetPlace Place;
    public int Left, Top, Width, Height;
}

/// <summary>Paints the letters that are in view, each once for a size and a width of outline.</summary>
sealed class GlyphPictures(Sheet sheet)
{
    const int MostPictures = 20000;
    readonly Dictionary<GlyphKey, GlyphPicture> known = [];
    byte[] pixels = new byte[1 << 14];

    public void Clear() => known.Clear();

    public GlyphPicture Get(in GlyphKey key)
    {
        if (known.TryGetValue(key, out var picture)) return picture;
        if (known.Count >= MostPictures) known.Clear();
        return known[key] = new GlyphPicture(key);
    }

    /// <summary>Makes sure that the picture lies in the sheet. Blanks have no size.</summary>
    public unsafe void Prepare(GlyphPicture picture)
    {
        if (picture.Place.Generation == sheet.Generation) return;
        var key = picture.Key;
        using var font = new SKFont(key.Face.Typeface, key.Size, key.Wide, key.Slant) { Subpixel = true, Hinting = SKFontHinting.None };
        using var path = font.GetGlyphPath(key.Glyph);
        if (path == null || path.IsEmpty) { picture.Place = new(0, 0, 0, 0, 0, sheet.Generation); return; }
        float grow = key.Heavy + key.Outline;
        var b = path.Bounds;
        int left = (int)MathF.Floor(b.Left - grow) - 1, top = (int)MathF.Floor(b.Top - grow) - 1;
        int width = (int)MathF.Ceiling(b.Right + grow) + 2 - left, height = (int)MathF.Ceiling(b.Bottom + grow) + 1 - top;
        if (pixels.Length < width * height * 4) pixels = new byte[width * height * 4];
        Array.Clear(pixels, 0, width * height * 4);
        fixed (byte* p = pixels)
        {
            using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)p, width * 4);
            surface.Canvas.Translate(key.Phase / 4f - left, -top);
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = 2 * grow };
            paint.Style = grow > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            surface.Canvas.DrawPath(path, paint);
        }
        (picture.Left, picture.Top, picture.Width, picture.Height) = (left, top, width, height);
        picture.Place = sheet.Add(width, height, pixels.AsSpan(0, width * height * 4));
    }
}
