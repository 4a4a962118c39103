using SkiaSharp;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>Writes large pictures: photographs of painted places as JPEG, those with clear parts as
/// WebP or PNG.</summary>
static class Files
{
    const int Quality = 90;

    public static void Write(ContentOutput output, string path, SKBitmap picture)
    {
        var format = Path.GetExtension(path) switch
        {
            ".jpg" => SKEncodedImageFormat.Jpeg,
            ".webp" => SKEncodedImageFormat.Webp,
            _ => SKEncodedImageFormat.Png
        };
        using var data = picture.Encode(format, Quality);
        output.Write(path, data.AsSpan());
    }

    /// <summary>Paints a picture of a size in units and writes it.</summary>
    public static void Paint(ContentOutput output, string path, int width, int height,
        float scale, Action<SKCanvas> paint)
    {
        using var picture = new SKBitmap(new SKImageInfo((int)(width * scale), (int)(height * scale),
            SKColorType.Rgba8888, SKAlphaType.Premul));
        picture.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Scale(scale);
            paint(canvas);
        }
        Write(output, path, picture);
    }
}
