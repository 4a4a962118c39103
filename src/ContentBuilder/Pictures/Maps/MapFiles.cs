using System.Text.Json;
using SkiaSharp;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>Writes a painted map as files.</summary>
static class MapFiles
{
    public static void Write(ContentOutput output, string name, Recipe recipe)
    {
        var map = MapPainter.Paint(recipe, SpriteBook.PixelsPerUnit);
        // The world is shown by day only.
        var hours = recipe.Coast == null ? Enum.GetValues<Hour>() : [Hour.Day];
        Parallel.ForEach(hours, hour =>
        {
            string end = hours.Length == 1 ? "" : $"_{(int)hour + 1}";
            using (var picture = map.At(hour)) Files.Write(output, $"UI/texture/map/{name}{end}.jpg", picture);
            Files.Paint(output, $"UI/texture/map/{name}_clouds{end}.webp", 1280, 720, 1, c => Hours.Clouds(c, recipe, hour));
        });
        if (recipe.Coast != null) return;

        // Places on a screen of 1280 by 720. Spots 1 to 10 are the main road, the others hang on the spot "from".
        int mains = recipe.Spots.Count(s => s.From < 0);
        float[][] Way(List<SKPoint> line) => [.. map.Line(line).Select(p => new[] { MathF.Round(p.X), MathF.Round(p.Y) })];
        var spots = recipe.Spots.Select((s, i) => new
        {
            x = MathF.Round(map.Place(i).X), y = MathF.Round(map.Place(i).Y), kind = s.Kind.ToString(), from = s.From >= 0 ? s.From : i - 1,
            way = i == 0 ? [] : s.From >= 0 ? Way(Trails.Side(recipe, i)) : Way(Trails.Leg(recipe, i - 1)),
        });
        output.Write($"UI/texture/map/{name}.json", JsonSerializer.SerializeToUtf8Bytes(new { name = recipe.Name, mains = mains - 1, spots }));
    }
}
