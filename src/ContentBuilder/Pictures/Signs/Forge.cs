using SkiaSharp;
using static Brightmere.ContentBuilder.Pictures.Paint;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>What equipment grows on.</summary>
static class Forge
{
    static readonly Material
        iron = Material.Of(new SKColor(0xFF4A5680), 0.5f, 0.6f),
        wood = Material.Of(new SKColor(0xFF8A5432), 0.15f, 0, 0.1f),
        steel = Material.Of(new SKColor(0xFF9CB0DC), 0.6f, 0.8f);

    public static void Make(SpriteBook book)
    {
        book.Add("forge_anvil", 320, 200, c =>
        {
            c.Pool(160, 190, 156, 20, Palette.Ink.Fade(0.9f));
            c.Solid(P("M92 124 L250 124 L258 192 L84 192 Z"), wood, 10);
            for (int i = 0; i < 5; i++)
                c.Line(P($"M{106 + i * 30} 130 Q{102 + i * 31} 160 {104 + i * 32} 188"), 1.6f, Palette.Ink.Fade(0.35f));
            c.Solid(Cut(83, 146, 176, 14, 3), iron, 4, outline: 1.6f);
            foreach (int x in (int[])[98, 171, 244]) c.Solid(Disc(x, 153, 4), Metals.Gold, 3, outline: 1.2f);
            c.Solid(P("M4 34 Q40 22 92 22 L92 12 L306 12 L306 44 Q244 52 222 66 Q214 82 232 98 L258 110 " +
                "L258 126 L84 126 L84 110 L110 98 Q128 82 118 66 Q98 54 60 52 Q24 50 4 34 Z"), iron, 14);
            c.Solid(Cut(92, 8, 216, 12, 3), steel, 4, outline: 1.6f);
            // the fire of the furnace on its near side
            c.Line(P("M98 60 Q122 66 120 80 Q118 96 92 106"), 3, new SKColor(0xFFFF9A3C).Fade(0.55f));
        }, 8);
    }
}
