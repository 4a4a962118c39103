using SkiaSharp;
using static Brightmere.ContentBuilder.Pictures.Paint;
using static Brightmere.ContentBuilder.Pictures.SkillArt;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>Views into the seven tide caves, one a weekday, and into the mines.
/// Each cave's treasure stands in its mouth.</summary>
static class Caves
{
    static Material M(uint rgb, float gloss = 0.4f, float metal = 0, float grain = 0) =>
        Material.Of(C(rgb), gloss, metal, grain);

    static readonly (uint Light, uint Deep, Action<SKCanvas> Treasure)[] caves =
    [
        (0xFFC8A0, 0xB05870, Shell), (0xE0F4FF, 0x6088B8, Salt), (0x9080E8, 0x2C1C58, Ink), (0xFF9888, 0x8C2C5C, Coral),
        (0xFFE8F0, 0x9878B0, Pearl), (0xFFC050, 0x8C4A20, Amber),
        (0xC0D8FF, 0x3C3C90, c => Moon(c, 150, 92, 42, 0xFFE8A0, 24)),
    ];

    public static void Make(SpriteBook book)
    {
        for (int i = 0; i < caves.Length; i++)
        {
            var (light, deep, treasure) = caves[i];
            int seed = i;
            book.Add($"cave_{i + 1}", 300, 180, c =>
            {
                Framed(c, 300, 180, () => { Cave(c, light, deep, seed); treasure(c); });
            }, 3);
        }
        Mine(book, "mine_empty", 0x3C4468, 0x141830, c =>
        {
            Lamp(c, 60, 62, false);
            Silver(c);
        });
        Mine(book, "mine_attack", 0xE85840, 0x4C1424, c =>
        {
            Lamp(c, 60, 62, true);
            foreach (float t in (float[])[-40, 40])
            {
                c.Save();
                c.RotateDegrees(t, 360, 60);
                Pick(c, 360, 60);
                c.Restore();
            }
        });
        Mine(book, "mine_mine", 0xF0B060, 0x4C2C28, c => { Lamp(c, 60, 62, true); Cart(c, 350, false); });
        Mine(book, "mine_mine_finish", 0xA0E8FF, 0x284878, c => { Lamp(c, 60, 62, true); Cart(c, 350, true); });
        book.Add("mine_icon_empty", 56, 56, c =>
        {
            c.Scale(56 / 128f);
            c.Solid(P("M8 112 L20 50 L46 18 L86 14 L112 46 L122 112 Z"), M(0x6C7490, 0.1f, 0, 0.12f), 14);
            c.Fill(P("M38 112 L40 70 Q64 40 88 70 L90 112 Z"), C(0x0C1024));
        }, 3);
        book.Add("mine_icon_attack", 56, 56, c =>
        {
            c.Scale(56 / 128f);
            c.Solid(P("M8 112 L20 50 L46 18 L86 14 L112 46 L122 112 Z"), M(0x8C5060, 0.1f, 0, 0.12f), 14);
            foreach (float t in (float[])[-42, 42])
            {
                c.Save();
                c.RotateDegrees(t, 64, 70);
                c.Scale(1.2f, 1.2f, 64, 70);
                Pick(c, 64, 70);
                c.Restore();
            }
        }, 3);
    }

    static void Framed(SKCanvas c, float w, float h, Action paint)
    {
        var frame = Cut(0, 0, w, h, 12);
        c.Save();
        c.ClipPath(frame, SKClipOperation.Intersect, true);
        paint();
        c.Restore();
        c.Inner(frame, Palette.Ink.Fade(0.8f), 14);
        c.Solid(frame.Less(Cut(3, 3, w - 6, h - 6, 11)), Metals.Gold, 2, outline: 1);
    }

    static void Cave(SKCanvas c, uint light, uint deep, int seed)
    {
        c.Fill(Cut(0, 0, 300, 180, 0), C(deep).Lighter(0.1f), C(deep));
        c.Pool(150, 86, 130, 92, C(light));
        c.Pool(150, 90, 60, 50, SKColors.White.Fade(0.7f), SKBlendMode.Plus);
        c.Fill(Cut(0, 126, 300, 54, 0), C(light).Darker(0.1f), C(deep).Darker(0.3f));
        for (int i = 0; i < 22; i++)
        {
            float y = 128 + Noise.At(i * 3, seed) * 46,
                x = Noise.At(i * 5.3f, seed + 3) * 300, l = 10 + 30 * Noise.At(i, 7);
            c.Fill(Oval(x, y, l, 1.2f), SKColors.White.Fade(0.4f));
        }
        // Two arches of rock, the nearer one darker, with teeth from above.
        foreach (var (inset, dark) in new[] { (44f, 0.45f), (12f, 0.72f) })
        {
            var rock = M(0, 0.1f) with
            {
                Dark = C(deep).Darker(dark + 0.2f),
                Mid = C(deep).Darker(dark - 0.05f),
                Light = C(light).Darker(dark - 0.1f),
                Grain = 0.1f
            };
            foreach (float s in (float[])[-1, 1])
            {
                float edge = s < 0 ? 0 : 300, n = Noise.At(inset, seed + s) * 14;
                c.Solid(P($"M{edge - s * -20} -20 L{edge - s * (inset + 66 + n)} -20 L{edge - s * (inset + 40)} 22 " +
                    $"L{edge - s * (inset + 30 - n)} 60 L{edge - s * (inset + 8)} 96 " +
                    $"L{edge - s * (inset + 22 + n)} 132 L{edge - s * (inset + 40)} 156 L{edge - s * -20} 200 Z"), rock,
                    16, Edge.Chisel, 1.6f);
            }
            for (int i = 0; i < 5; i++)
            {
                float x = 70 + i * 40 + 14 * Noise.At(i * 2, seed),
                    l = 18 + (inset < 20 ? 8 : 24) * Noise.At(i * 3.1f, seed + 5);
                c.Solid(P($"M{x - 9} -10 L{x + 9} -10 L{x + 1} {l} Z"), rock, 6, Edge.Chisel, 1.4f);
            }
        }
    }

    static void Shell(SKCanvas c)
    {
        var shell = P("M150 132 L126 126 Q96 108 98 80 Q102 54 126 48 Q138 40 150 42 Z").Mirror(150);
        c.Solid(shell, M(0xFFB090, 0.6f), 18);
        for (int i = -3; i <= 3; i++)
            c.Line(P($"M{150 + i * 2} 126 Q{150 + i * 13} 88 {150 + i * 14} {48 + i * i * 1.8f}"), 2.4f, C(0xC05858));
    }
    static void Salt(SKCanvas c)
    {
        Ice(c, 122, 100, 1.1f, -18, 0xD8F0FF);
        Ice(c, 180, 102, 1, 16, 0xD8F0FF);
        Ice(c, 150, 88, 1.5f, 0, 0xF0FAFF);
    }
    static void Ink(SKCanvas c)
    {
        var ink = M(0x6C48C8, 0.7f);
        for (int i = -3; i <= 3; i++)
            if (i != 0)
                c.Solid(P($"M{150 + i * 8 - 6} 96 Q{150 + i * 26} 120 {150 + i * 22 - 6} 140 " +
                    $"Q{150 + i * 30} 144 {150 + i * 28} 130 Q{150 + i * 30} 108 {150 + i * 8 + 6} 92 Z"), ink, 5);
        c.Solid(P("M150 38 Q192 40 190 78 Q188 104 150 108 Z").Mirror(150), ink, 22);
        foreach (float x in (float[])[136, 164])
        {
            c.Fill(Oval(x, 80, 8, 10), SKColors.White);
            c.Fill(Oval(x, 82, 4.5f, 6.5f), C(0x180C30));
        }
    }
    static void Coral(SKCanvas c)
    {
        foreach (var (x, y, s, hue) in new[]
        {
            (112f, 140f, 0.8f, 0xFF7890u), (190f, 140f, 0.86f, 0xFFA050u), (150f, 142f, 1.15f, 0xFF4868u)
        })
        {
            using (c.At(x, y, s))
                c.Solid(P("M-7 0 L-6 -30 L-24 -46 L-28 -70 L-20 -70 L-16 -54 L-4 -44 L-3 -84 " +
                    "L5 -84 L5 -52 L16 -62 L18 -78 L26 -78 L24 -56 L7 -36 L8 0 Z"), M(hue, 0.3f), 6);
        }
    }
    static void Pearl(SKCanvas c)
    {
        c.Solid(P("M150 96 L204 78 Q206 40 150 34 Z").Mirror(150), M(0xD8A8D0, 0.5f), 12);
        c.Solid(P("M150 144 L190 136 L206 100 L150 106 Z").Mirror(150), M(0xC890C0, 0.5f), 10);
        c.Soft(Disc(150, 96, 21), SKColors.White, 12); c.Solid(Disc(150, 96, 21), M(0xFFF4FA, 0.9f), 20);
    }
    static void Amber(SKCanvas c)
    {
        ItemIcons.Jewel(c, 150, 92, 42, C(0xF8981C), 7, 1.1f);
        c.Fill(Oval(150, 96, 5, 9).Plus(Disc(150, 84, 4.5f)), C(0x5A2408).Fade(0.85f));
        foreach (float s in (float[])[-1, 1])
        {
            c.Fill(P($"M150 90 Q{150 + s * 20} 76 {150 + s * 22} 92 Q{150 + s * 12} 100 150 94 Z"),
                C(0x5A2408).Fade(0.5f));
            c.Line(P($"M150 98 L{150 + s * 11} 108"), 1.4f, C(0x5A2408));
        }
    }

    /// <summary>What nobody has dug yet.</summary>
    static void Silver(SKCanvas c)
    {
        foreach (var (x, size) in new[] { (216f, 0.6f), (306f, 0.9f), (398f, 0.7f) })
        {
            c.Pool(x, 74, 54 * size, 40 * size, C(0xA0C8FF).Fade(0.5f));
            foreach (int side in (int[])[-1, 1, 0])
                Ice(c, x + side * 20 * size, side == 0 ? 76 : 82, size * (side == 0 ? 0.8f : 0.55f), side * 22,
                    0xD8E4FF);
        }
    }

    /// <summary>The ground of a row that shows a mine: timber, rails and what goes on.</summary>
    static void Mine(SpriteBook book, string name, uint light, uint deep, Action<SKCanvas> scene) =>
        book.Add(name, 480, 110, c => Framed(c, 480, 110, () =>
        {
            c.Fill(Cut(0, 0, 480, 110, 0), C(deep).Lighter(0.12f), C(deep));
            c.Pool(350, 70, 190, 90, C(light).Fade(0.75f)); c.Pool(70, 50, 100, 70, C(light).Fade(0.35f));
            for (int i = 0; i < 16; i++)
                c.Solid(P($"M{i * 32 - 12} -14 L{i * 32 + 30} -14 L{i * 32 + 18} {10 + 16 * Noise.At(i * 3.3f, 2)} " +
                    $"L{i * 32 - 2} {6 + 12 * Noise.At(i * 2.1f, 5)} Z"), M(deep, 0.1f, 0, 0.1f), 7, Edge.Chisel, 1.4f);
            foreach (float x in (float[])[150, 460])
            {
                c.Solid(Cut(x - 7, 14, 14, 100, 1), M(0x8A5A38, 0.15f, 0, 0.1f), 5);
            }
            c.Solid(Cut(138, 10, 336, 14, 2), M(0x9A6840, 0.15f, 0, 0.1f), 5);
            for (int i = 0; i < 20; i++)
                c.Fill(Poly(i * 26, 99, i * 26 + 13, 99, i * 26 + 9, 108, i * 26 - 4, 108), C(0x4A3028));
            c.Line(P("M0 97 L480 97"), 3.4f, C(0xA0A8C0)); c.Line(P("M0 106 L480 106"), 3.4f, C(0x687090));
            scene(c);
        }), 3);

    static void Lamp(SKCanvas c, float x, float y, bool on)
    {
        if (on) c.Pool(x, y, 74, 62, C(0xFFD070).Fade(0.9f), SKBlendMode.Plus);
        c.Line(P($"M{x} 0 L{x} {y - 16}"), 2.4f, C(0x1C1420));
        c.Solid(Cut(x - 11, y - 16, 22, 6, 2), Metals.Gold, 3, outline: 1.6f);
        c.Fill(Cut(x - 8, y - 10, 16, 20, 2), on ? C(0xFFFCE0) : C(0x8C9CC4), on ? C(0xFFA830) : C(0x4C5884));
        c.Solid(Cut(x - 11, y + 9, 22, 6, 2), Metals.Gold, 3, outline: 1.6f);
    }

    static void Pick(SKCanvas c, float x, float y)
    {
        c.Solid(Cut(x - 4, y - 32, 8, 66, 2), M(0xA86C40, 0.1f, 0, 0.1f), 3, outline: 1.8f);
        c.Solid(P($"M{x} {y - 42} Q{x + 26} {y - 40} {x + 36} {y - 18} Q{x + 18} {y - 30} {x} {y - 28} Z").Mirror(x),
            M(0xB0BCD8, 0.6f, 0.7f), 5, Edge.Chisel, 1.8f);
    }

    static void Cart(SKCanvas c, float x, bool full)
    {
        if (full)
        {
            c.Pool(x, 44, 80, 44, C(0xA0F0FF).Fade(0.8f), SKBlendMode.Plus);
            for (int i = 0; i < 9; i++)
                c.Solid(
                    Poly(x - 46 + i * 11, 58 - MathF.Sin(i / 8f * MathF.PI) * 26,
                        x - 36 + i * 11, 46 - MathF.Sin(i / 8f * MathF.PI) * 26, x - 22 + i * 11, 54 - MathF.Sin(
                            i / 8f * MathF.PI) * 22, x - 26 + i * 11, 66, x - 44 + i * 11, 66), M(0xC8E4FF, 0.8f, 0.4f),
                    5, Edge.Chisel, 1.6f);
            ItemIcons.Glint(c, x - 14, 30, 8);
        }
        else for (int i = 0; i < 4; i++)
            c.Solid(Disc(x - 26 + i * 17, 56, 10), M(0x7C84A0, 0.1f, 0, 0.14f), 8, outline: 1.6f);
        c.Solid(P($"M{x - 54} 54 L{x + 54} 54 L{x + 42} 90 L{x - 42} 90 Z"), M(0x8A94B0, 0.4f, 0.5f), 7);
        c.Solid(Cut(x - 58, 50, 116, 8, 2), Metals.Gold, 4, outline: 1.8f);
        foreach (float dx in (float[])[-28, 28])
        {
            c.Solid(Disc(x + dx, 94, 11), M(0x4A5470, 0.5f, 0.5f), 5);
            c.Solid(Disc(x + dx, 94, 4), Metals.Gold, 3, outline: 1);
        }
    }
}
