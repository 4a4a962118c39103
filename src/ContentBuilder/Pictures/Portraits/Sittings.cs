using Brightmere.ContentBuilder.Figures;
using SkiaSharp;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>Puts pictures of the game's own figures onto a canvas.</summary>
static class Sittings
{
    /// <summary>Draws a rendered figure over a box in the canvas's units.</summary>
    public static void Draw(this SKCanvas c, FigurePicture picture, float x, float y, float width,
        float height, SKPaint? paint = null)
    {
        using var image = SKImage.FromPixelCopy(
            new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul), picture.Pixels);
        c.DrawImage(image, new SKRect(x, y, x + width, y + height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }

    /// <summary>How many pixels a length on the canvas takes up.</summary>
    public static int Pixels(this SKCanvas c, float length) =>
        Math.Max(4, (int)MathF.Ceiling(length * c.TotalMatrix.MapRadius(1)));

    /// <summary>A figure's name as sprites write it: "Lord Portcullis" is "lord_portcullis".</summary>
    public static string Key(string figure) => figure.ToLowerInvariant().Replace(' ', '_');
}
