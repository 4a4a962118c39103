using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>The smith at her anvil: she waits, lifts her hammer and strikes, in pictures that follow each other like those of a film.</summary>
static class Smith
{
    const int Width = 460, Height = 480;
    static readonly Viewpoint view = new(new(-.5f, 1.2f, 9), new(-.5f, 1.05f, 0), 17);
    /// <summary>The furnace shines on her from behind.</summary>
    static readonly Glow light = new() { Sun = new(1.12f, .94f, .86f), Shade = new(.86f, .62f, .72f), Rim = new(.62f, .34f, .12f) };

    static readonly Sitter[] moments = [new("hulda", "lobby1", .4f, -40), Blow(.10f), Blow(.17f), Blow(.25f), Blow(.274f), Blow(.289f)];

    static Sitter Blow(float second) => new("hulda", "attack1", second, -62);

    public static void Write(ContentOutput output) => Parallel.For(0, moments.Length, i => Files.Paint(output, $"UI/texture/forge/smith_{i}.webp", Width, Height, SpriteBook.PixelsPerUnit, c =>
        c.Draw(FigurePortraits.Render(c.Pixels(Width), c.Pixels(Height), view, light, moments[i]), 0, 0, Width, Height)));
}
