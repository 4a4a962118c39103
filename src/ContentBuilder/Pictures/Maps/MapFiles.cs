namespace Brightmere.ContentBuilder.Pictures;

/// <summary>Writes a painted map as files.</summary>
static class MapFiles
{
    /// <summary>Regions are shown larger than the screen, and are to be as sharp as all else.</summary>
    const float Fine = 2;
    /// <summary>How far the clouds go on around a region: its outermost places can come to the middle.</summary>
    public const int Sky = 120;

    public static void Write(ContentOutput output, string name, Recipe recipe)
    {
        var map = MapPainter.Paint(recipe, recipe.Coast == null ? Fine : SpriteBook.PixelsPerUnit);
        // The world is shown by day only.
        int sky = recipe.Coast == null ? Sky : 0;
        var hours = recipe.Coast == null ? Enum.GetValues<Hour>() : [Hour.Day];
        Parallel.ForEach(hours, hour =>
        {
            string end = hours.Length == 1 ? "" : $"_{(int)hour + 1}";
            using (var picture = map.At(hour)) Files.Write(output, $"UI/texture/map/{name}{end}.jpg", picture);
            Files.Paint(output, $"UI/texture/map/{name}_clouds{end}.webp", 1280 + 2 * sky, 720 + 2 * sky, 1, c =>
            {
                c.Translate(sky, sky);
                Hours.Clouds(c, recipe, hour, sky);
            });
        });
    }
}
