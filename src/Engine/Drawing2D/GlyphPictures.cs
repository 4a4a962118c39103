using SkiaSharp;

namespace Brightmere.Engine;

/// <summary>What a glyph's picture depends on. Sizes are in pixels; Phase is the quarter of a pixel at
/// which it starts.</summary>
readonly record struct GlyphKey(Face Face, ushort Glyph, float Size, float Slant, float Heavy,
    float Wide, float Outline, byte Phase);

/// <summary>A white picture of a glyph, tinted when drawn. Its box is in pixels from the start of
/// the baseline.</summary>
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
    readonly SKFont font = new() { Subpixel = true, Hinting = SKFontHinting.None };
    readonly SKPaint paint = new() { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };
    /// <summary>Where glyphs are painted, as large as the largest so far.</summary>
    SKBitmap board = new();
    SKCanvas? canvas;

    public GlyphPicture Get(in GlyphKey key)
    {
        if (known.TryGetValue(key, out var picture)) return picture;
        if (known.Count >= MostPictures) known.Clear();
        return known[key] = new GlyphPicture(key);
    }

    /// <summary>Makes sure that the picture lies in the sheet. Blanks have no size.</summary>
    public void Prepare(GlyphPicture picture)
    {
        if (picture.Place.Generation == sheet.Generation) return;
        var key = picture.Key;
        font.Typeface = key.Face.Typeface;
        font.Size = key.Size;
        font.ScaleX = key.Wide;
        font.SkewX = key.Slant;
        using var path = font.GetGlyphPath(key.Glyph);
        if (path == null || path.IsEmpty) { picture.Place = new(0, 0, 0, 0, 0, sheet.Generation); return; }
        float grow = key.Heavy + key.Outline;
        var b = path.Bounds;
        int left = (int)MathF.Floor(b.Left - grow) - 1, top = (int)MathF.Floor(b.Top - grow) - 1;
        int width = (int)MathF.Ceiling(b.Right + grow) + 2 - left,
            height = (int)MathF.Ceiling(b.Bottom + grow) + 1 - top;
        if (pixels.Length < width * height * 4) pixels = new byte[width * height * 4];
        if (canvas is null || board.Width < width || board.Height < height)
            MakeBoard(Math.Max(board.Width, width), Math.Max(board.Height, height));
        (paint.StrokeWidth, paint.Style) = (2 * grow, grow > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill);
        canvas!.ResetMatrix();
        canvas.Clear();
        canvas.Translate(key.Phase / 4f - left, -top);
        canvas.DrawPath(path, paint);
        var painted = board.GetPixelSpan();
        for (int row = 0; row < height; row++)
            painted.Slice(row * board.RowBytes, width * 4).CopyTo(pixels.AsSpan(row * width * 4));
        picture.Left = left;
        picture.Top = top;
        picture.Width = width;
        picture.Height = height;
        picture.Place = sheet.Add(width, height, pixels.AsSpan(0, width * height * 4));
    }

    void MakeBoard(int width, int height)
    {
        canvas?.Dispose();
        board.Dispose();
        board = new(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        canvas = new(board);
    }
}
