/*
 * Draws scaled pictures into the cells of one large bitmap, with an optional label above each, and
 * writes it as a PNG. One Add shoots the current screen and hands its middle to the other, which
 * draws into the cell. The sheet is finished by Save, which also frees it, so call that once and
 * last.
 */
using Brightmere.Engine;
using SkiaSharp;

namespace Brightmere.ContentBuilder.Showcase;

/// <summary>Collects pictures in a labelled grid.</summary>
public sealed class ContactSheet
{
    readonly int columns, width, height, label;
    readonly SKBitmap sheet;
    readonly SKCanvas canvas;

    public ContactSheet(int columns, int rows, int width, int height, int label)
    {
        (this.columns, this.width, this.height, this.label) = (columns, width, height, label);
        // Four pixels of gap around every cell: 5 by 6 cells of 380 by 214 without labels make
        // 1924 by 1312.
        sheet = new(columns * (width + 4) + 4, rows * (height + label + 4) + 4);
        canvas = new(sheet);
        canvas.Clear(new(24, 26, 44));
    }

    /// <summary>Takes the middle of the screen; wide says how much of its width.</summary>
    public void Add(Renderer renderer, List<Actor> actors, int cell, string text, int wide, string whole = "")
    {
        using var shot = Bitmap(TrialWindow.Shoot(() => renderer.Draw(actors)), Renderer.Width, Renderer.Height);
        if (whole != "") Save(shot, whole);
        // The cut-out takes the cell's proportions, so nothing is stretched: 1280 wide for a cell
        // of 380 by 214 gives 720. Where the screen's height limits it, that no longer holds.
        int high = Math.Min(Renderer.Height, wide * height / width);
        Add(shot, SKRect.Create((Renderer.Width - wide) / 2, (Renderer.Height - high) / 2, wide, high), cell, text);
    }

    public void Add(SKBitmap picture, SKRect part, int cell, string text)
    {
        // Cells count from 0 along the rows: with 5 columns, cell 7 is the third in the second
        // row.
        int x = 4 + cell % columns * (width + 4), y = 4 + cell / columns * (height + label + 4);
        using var image = SKImage.FromBitmap(picture);
        canvas.DrawImage(image, part, SKRect.Create(x, y + label, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        if (text == "") return;
        using var font = new SKFont(SKTypeface.Default, label - 3);
        using var paint = new SKPaint { Color = new(255, 214, 130), IsAntialias = true };
        canvas.DrawText(text, x + 4, y + label - 4, SKTextAlign.Left, font, paint);
    }

    public void Save(string name) { Save(sheet, name); canvas.Dispose(); sheet.Dispose(); }

    /// <summary>
    /// Expects four bytes per pixel, red first; an array longer than the bitmap makes the copy
    /// throw. The caller has to dispose the result.
    /// </summary>
    public static SKBitmap Bitmap(byte[] pixels, int width, int height)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        pixels.CopyTo(bitmap.GetPixelSpan());
        return bitmap;
    }

    /// <summary>Writes a picture into the folder "shots" below the current one.</summary>
    public static void Save(SKBitmap picture, string name)
    {
        // Does nothing if the folder exists; a picture of the same name is overwritten.
        Directory.CreateDirectory("shots");
        using var file = File.Create($"shots/{name}.png");
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    }
}
