using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>The smith at her anvil: she waits, lifts her hammer and strikes,
/// in pictures that follow each other like those of a film.</summary>
static class Smith
{
    const int Width = 460, Height = 480;
    static readonly Viewpoint view = new(new(-.5f, 1.2f, 9), new(-.5f, 1.05f, 0), 17);
    /// <summary>The furnace shines on her from behind.</summary>
    static readonly Glow light =
        new() { Sun = new(1.12f, .94f, .86f), Shade = new(.86f, .62f, .72f), Rim = new(.62f, .34f, .12f) };

    /// <summary>How far the hammer is: 0 at rest, 1 where it begins to fall, 2 where it lands.</summary>
    static readonly float[] ways = [0, .5f, .8f, 1.48f, 1.78f, 1.95f];

    static Sitter At(float way)
    {
        if (way == 0) return new("hulda", "lobby1", .4f, -40);
        var calls = Townsfolk.Find("hulda")!.Clips["attack1"].Events;
        float fall = calls.First(call => call.Name == "swing").Time,
            blow = calls.First(call => call.Name == "AnimEvent").Time;
        return new("hulda", "attack1", way < 1 ? fall * way : float.Lerp(fall, blow, way - 1), -62);
    }

    public static void Write(ContentOutput output) =>
        Parallel.For(0, ways.Length,
            i => Files.Paint(output, $"UI/texture/forge/smith_{i}.webp", Width, Height, SpriteBook.PixelsPerUnit, c =>
                c.Draw(FigurePortraits.Render(c.Pixels(Width), c.Pixels(Height), view, light, At(ways[i])), 0, 0,
                    Width, Height)));
}
