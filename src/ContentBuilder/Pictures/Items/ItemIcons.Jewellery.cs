using SkiaSharp;
using static Brightmere.ContentBuilder.Pictures.Paint;

namespace Brightmere.ContentBuilder.Pictures;

static partial class ItemIcons
{
    static void Necklace(SKCanvas c, ItemLook k)
    {
        var chain = P("M18 8 Q20 66 64 78 Q108 66 110 8");
        using var measure = new SKPathMeasure(chain);
        for (float at = 2; at < measure.Length; at += 8.2f)
            if (measure.GetPosition(at, out var p)) c.Solid(Disc(p.X, p.Y, 5), k.Trim, 4, outline: 1.5f);
        int style = (int)k.R(1, 0, 2.99f);
        if (style == 0) c.Solid(Star(64, 90, 34, 8, 0.66f), k.Trim, 8);
        if (style == 1) c.Solid(P("M64 58 L92 78 L86 104 L64 126 Z").Mirror(), k.Trim, 8);
        if (style == 2) c.Solid(P("M64 64 Q104 56 100 92 Q92 82 84 104 Q76 112 64 124 Z").Mirror(), k.Trim, 8);
        Crest(c, k, 64, 91, 18, 8, style == 1 ? 1.2f : 1);
    }

    static void Earring(SKCanvas c, ItemLook k)
    {
        int style = (int)k.R(1, 0, 2.99f);
        void One(float x, float y, float size)
        {
            using (c.At(x, y, size))
            {
                c.Solid(P("M-3 -34 Q-20 -36 -19 -52 Q-16 -66 0 -66 Q17 -65 17 -50 L12 -50 Q12 -60 0 -60 " +
                    "Q-13 -60 -14 -51 Q-14 -41 -1 -40 Z"),
                    k.Trim, 3, outline: 1.8f);
                if (style == 0) c.Solid(Disc(0, -8, 26).Less(Disc(0, -10, 16)), k.Trim, 5);
                if (style == 1)
                    foreach (int s in (int[])[-1, 0, 1])
                    {
                        c.Solid(Cut(s * 15 - 2.5f, -22, 5, 40 - 8 * Math.Abs(s), 1), k.Trim, 2, outline: 1.5f);
                        c.Solid(Diamond(s * 15, 24 - 8 * Math.Abs(s), 6, 9), k.Body, 4, Edge.Chisel, 1.5f);
                    }
                if (style == 2) c.Solid(P("M0 -34 Q26 -20 18 8 Q12 22 0 34 Z").Mirror(0), k.Trim, 7);
                c.Solid(Disc(0, -36, 7), k.Trim, 5, outline: 1.8f);
                Jewel(c, 0, style == 1 ? -16 : -2, 13, k.Hue, 8, 1.25f);
            }
        }
        One(88, 62, 0.72f);
        One(46, 80, 1);
    }

    static void Ring(SKCanvas c, ItemLook k)
    {
        c.Solid(Oval(64, 80, 42, 40).Less(Oval(64, 78, 28, 27)), k.Trim, 8);
        c.Solid(Oval(64, 80, 37, 35).Less(Oval(64, 79, 33, 31.5f)), k.Dark, 2, outline: 0.5f);
        float wide = k.R(1, 22, 30);
        c.Solid(P($"M64 18 L{64 + wide} 24 L{64 + wide * 0.8f} 52 L64 60 Z").Mirror(), k.Trim, 7);
        for (int s = -1; s <= 1; s += 2) Jewel(c, 64 + s * 34, 56, 6, k.Hue.Lighter(0.2f), 6);
        Jewel(c, 64, 35, 21, k.Hue, k.R(2) > 0.5f ? 8 : 6);
    }

    public static void Mask(SKCanvas c, ItemLook k)
    {
        int style = (int)k.R(1, 0, 2.99f);
        var porcelain = Material.Of(Palette.Mix(new SKColor(0xFFE4DCD2), k.Hue, 0.10f), 0.45f, 0.1f);
        if (style == 0) c.Solid(P("M80 38 Q112 36 108 0 Q96 18 76 20 Z").Mirror(), k.Trim, 9);
        if (style == 1) c.Solid(P("M80 34 L116 4 L106 56 Z").Mirror(), porcelain, 8);
        if (style == 2) c.Solid(P("M64 2 L76 20 L96 10 L98 34 L64 40 Z").Mirror(), k.Trim, 6);
        c.Solid(P("M64 22 Q104 22 104 58 Q102 92 82 110 L64 122 Z").Mirror(), porcelain, 30);
        // Painted marks in the colour of the grade.
        c.Fill(P("M64 26 L72 30 L68 52 L64 58 Z").Mirror(), k.Hue.Darker(0.05f), k.Hue.Darker(0.3f));
        c.Fill(P("M90 76 L98 70 Q96 90 84 102 Z").Mirror(), k.Hue.Darker(0.05f), k.Hue.Darker(0.3f));
        var eye = P("M72 64 Q84 50 98 54 Q94 70 78 70 Z").Mirror();
        c.Fill(eye, new SKColor(0xFF07050E), new SKColor(0xFF2A1A38));
        c.Line(eye, 2, k.Trim.Mid);
        c.Fill(P("M82 62 L92 58 L89 63 L83 65 Z").Mirror(), k.Hue.Lighter(0.65f));
        c.Fill(P("M64 96 L76 92 L72 99 L64 101 Z").Mirror(), new SKColor(0xFF2A1522));
        c.Fill(P("M64 72 L69 82 L64 86 Z").Mirror(), porcelain.Dark.Fade(0.45f));
    }
}
