using Brightmere.ContentBuilder.Figures;
using SkiaSharp;

namespace Brightmere.ContentBuilder.Showcase;

/// <summary>Pictures for judging figures without a window: clips frame by frame, line-ups, heads.</summary>
public static class Sheets
{
    /// <summary>Clips one below another, frames from left to right.</summary>
    public static void Clips(string file, string figure, string[] names, int frames = 10, int size = 170)
    {
        var model = FigurePortraits.Pose(new(figure)).Model;
        if (names.Length == 0) names = [.. model.Clips.Keys];
        var sheet = new ContactSheet(frames, names.Length, size, size, 15);
        float tall = MathF.Max(1.9f, model.Mesh.NearData.Vertices.Max(v => v.Pos.Y) * model.Size);
        Parallel.For(0, names.Length * frames, new ParallelOptions { MaxDegreeOfParallelism = 3 }, i =>
        {
            string name = names[i / frames]; var clip = model.Clips[name];
            bool front = name.StartsWith("lobby") || name is "tapped" or "greet" or "calm"; // these are seen from the front
            float second = clip.Length * (i % frames) / (frames - (clip.WrapMode == Engine.WrapMode.Loop ? 0 : 1));
            var picture = FigurePortraits.Render(size, size, new(new(0, tall * .62f, 14), new(0, tall * .55f, 0), 6.6f * tall), null, new Sitter(figure, name, second, front ? 18 : 72));
            lock (sheet) sheet.Add(picture, i, i % frames == 0 ? $"{name}  {clip.Length:0.00}s" : $"{second:0.00}");
        });
        sheet.Save(file);
    }

    /// <summary>Figures in rows, each as big as its cell.</summary>
    public static void LineUp(string file, string[] figures, bool heads = false, string clip = "idle", int size = 240)
    {
        int columns = Math.Min(figures.Length, 8);
        var sheet = new ContactSheet(columns, (figures.Length + columns - 1) / columns, size, size, 16);
        Parallel.For(0, figures.Length, new ParallelOptions { MaxDegreeOfParallelism = 3 }, i =>
        {
            var sitter = new Sitter(figures[i], clip, 0, Monsters.All.Has(figures[i]) ? -42 : 24);
            var picture = heads ? FigurePortraits.Head(size, size, sitter) : FigurePortraits.Whole(size, size, sitter);
            lock (sheet) sheet.Add(picture, i, figures[i]);
        });
        sheet.Save(file);
    }

    static void Add(this ContactSheet sheet, FigurePicture picture, int cell, string text)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        picture.Pixels.CopyTo(bitmap.GetPixelSpan());
        sheet.Add(bitmap, SKRect.Create(picture.Width, picture.Height), cell, text);
    }
}
