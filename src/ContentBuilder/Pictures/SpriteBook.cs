using Brightmere.Engine;
using SkiaSharp;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>Collects the sprites of one atlas by name, then paints them side by side.</summary>
sealed class SpriteBook
{
    /// <summary>Enough for a screen of 1920 by 1080 pixels.</summary>
    public const float PixelsPerUnit = 1.5f;

    sealed record Entry(string Name, float Width, float Height, Action<SKCanvas> Paint, float Bleed, Border Border);
    readonly List<Entry> entries = [];

    public IEnumerable<string> Names => entries.Select(e => e.Name);

    /// <param name="bleed">Room around the box for shadow or glow.</param>
    /// <param name="slice">Width of the border that stays unstretched; 0 for a plain sprite.</param>
    public void Add(string name, float width, float height, Action<SKCanvas> paint, float bleed = 0, float slice = 0) =>
        entries.Add(new(name, width, height, paint, bleed, Border.All(slice)));

    /// <summary>A sprite whose ends differ in width and stay unstretched.</summary>
    public void Add(string name, float width, float height, Action<SKCanvas> paint, float bleed, Border border) =>
        entries.Add(new(name, width, height, paint, bleed, border));

    public void Write(Stream stream)
    {
        var painted = new PaintedSprite[entries.Count];
        Parallel.For(0, entries.Count, i => painted[i] = Paint(entries[i]));
        SpriteFile.Write(stream, painted);
    }

    static PaintedSprite Paint(Entry e)
    {
        int w = (int)MathF.Round((e.Width + 2 * e.Bleed) * PixelsPerUnit),
            h = (int)MathF.Round((e.Height + 2 * e.Bleed) * PixelsPerUnit);
        using var bitmap = new SKBitmap(new SKImageInfo(w, h, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Scale(w / (e.Width + 2 * e.Bleed), h / (e.Height + 2 * e.Bleed));
            canvas.Translate(e.Bleed, e.Bleed);
            e.Paint(canvas);
        }
        return new(e.Name, e.Width, e.Height, e.Bleed, e.Border, w, h, bitmap.GetPixelSpan().ToArray());
    }
}
