using Brightmere.ContentBuilder.Figures;
using SkiaSharp;

namespace Brightmere.ContentBuilder.Showcase;

/// <summary>Pictures for judging figures without a window: clips frame by frame, line-ups, heads.</summary>
public static class Sheets
{
    /// <summary>Clips one below another, frames from left to right; several figures ("Hornet,Bone Hound") side by side.</summary>
    public static void Clips(string file, string names, string[] clips, int frames = 8, int size = 150)
    {
        string[] figures = names.Split(',');
        if (clips.Length == 0) clips = [.. FigurePortraits.Pose(new(figures[0])).Model.Clips.Keys];
        int columns = frames * figures.Length;
        var sheet = new ContactSheet(columns, clips.Length, size, size, 15);
        Parallel.For(0, clips.Length * columns, new ParallelOptions { MaxDegreeOfParallelism = 3 }, i =>
        {
            string name = clips[i / columns], figure = figures[i % columns / frames];
            var model = FigurePortraits.Pose(new(figure)).Model;
            if (!model.Clips.TryGetValue(name, out var clip)) return;
            float tall = MathF.Max(1.2f, model.Mesh.NearData.Vertices.Max(v => MathF.Max(v.Pos.Y, MathF.Abs(v.Pos.Z) * 1.5f)) * model.Size);
            bool front = name.StartsWith("lobby") || name is "tapped" or "greet" or "calm"; // these are seen from the front
            float second = clip.Length * (i % frames) / (frames - (clip.WrapMode == Engine.WrapMode.Loop ? 0 : 1));
            var picture = FigurePortraits.Render(size, size, new(new(0, tall * .6f, 14), new(0, tall * .52f, 0), 5.2f * tall), null, new Sitter(figure, name, second, front ? 18 : 72));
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

    /// <summary>Prints each attack with its length and the seconds of its attack events: a skill's data has one rate for each.</summary>
    public static void Blows()
    {
        foreach (var model in Enum.GetNames<HeroClass>().Select(Heroes.Build).Concat(Monsters.All.Select(m => m.Model)))
            Console.WriteLine($"{model.Name} (goes {model.Pace:0.0} units a second): " + string.Join(", ", model.Clips.Values.Select(c => (c, at: c.Events.Where(e => e.Name == "AnimEvent").Select(e => $"{e.Time:0.00}").ToArray()))
                .Where(c => c.at.Length > 0).OrderBy(c => c.c.Name).Select(c => $"{c.c.Name} {c.c.Length:0.00}s: {string.Join(" ", c.at)}")));
    }

    static void Add(this ContactSheet sheet, FigurePicture picture, int cell, string text)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        picture.Pixels.CopyTo(bitmap.GetPixelSpan());
        sheet.Add(bitmap, SKRect.Create(picture.Width, picture.Height), cell, text);
    }
}
