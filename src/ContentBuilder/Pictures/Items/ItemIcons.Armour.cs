using SkiaSharp;
using static Brightmere.ContentBuilder.Pictures.Paint;

namespace Brightmere.ContentBuilder.Pictures;

static partial class ItemIcons
{
    static readonly SKColor inside = new(0xFF0A0814), insideLit = new(0xFF241C38);

    static void Helm(SKCanvas c, ItemLook k)
    {
        int style = (int)k.R(1, 0, 2.99f);
        if (style == 0) c.Solid(P("M64 4 Q100 -2 104 44 Q96 26 64 24 Z").Mirror(), k.Cloth, 8); // plume
        if (style == 1) c.Solid(P("M88 44 Q120 40 116 2 Q104 24 84 26 Z").Mirror(), k.Trim, 9); // horns
        if (style == 2) c.Solid(P("M92 58 L122 18 Q126 56 100 78 Z").Mirror(), k.Trim, 8); // wings
        c.Solid(P("M64 16 Q106 16 106 64 L102 104 L84 118 L64 106 Z").Mirror(), k.Body, 26);
        // The dark inside, seen through the visor.
        c.Fill(P("M64 62 L96 54 L94 70 L74 78 L72 112 L64 108 Z").Mirror(), inside, insideLit);
        c.Fill(P("M78 68 L91 61 L90 67 L79 72 Z").Mirror(), k.Hue.Lighter(0.6f));
        c.Soft(P("M78 68 L91 61 L90 67 L79 72 Z").Mirror(), k.Hue.Fade(0.9f), 6);
        c.Solid(P("M64 8 L70 14 L70 52 L102 44 L103 53 L72 64 L68 78 L64 82 Z").Mirror(), k.Trim, 5, outline: 1.8f);
        Crest(c, k, 64, 38, 7);
    }

    static void Circlet(SKCanvas c, ItemLook k)
    {
        // The far side of the band, then the wings, then the brow.
        c.Solid(Oval(64, 62, 50, 22).Less(Oval(64, 60, 43, 15)), k.Dark, 4);
        int style = (int)k.R(1, 0, 2.99f);
        if (style == 0)
            for (int i = 2; i >= 0; i--)
                c.Solid(P($"M98 76 Q{118 - i * 2} {60 - i * 4} {121 - i * 9} {14 + i * 12} " +
                    $"Q{100 - i * 4} {40 + i * 4} 90 66 Z").Mirror(),
                    i == 1 ? k.Cloth : k.Body, 7);
        if (style == 1) c.Solid(P("M96 72 Q122 66 116 22 Q112 44 90 52 Z").Mirror(), k.Trim, 8);
        if (style == 2) c.Solid(P("M90 70 L108 30 L110 66 L122 46 L112 84 Z").Mirror(), k.Body, 8);
        float peak = k.R(2, 16, 30);
        c.Solid(P($"M64 {peak} L73 54 L86 40 L92 62 L108 54 Q114 70 110 84 Q92 102 64 106 Z").Mirror(), k.Trim, 8);
        c.Solid(P("M64 92 Q92 90 109 74 L110 84 Q92 102 64 106 Z").Mirror(), k.Cloth, 4, outline: 1.6f);
        for (int s = -1; s <= 1; s += 2) Jewel(c, 64 + s * 29, 73, 5.5f, k.Hue.Lighter(0.2f), 6);
        Crest(c, k, 64, 72, 12);
    }

    static void Hood(SKCanvas c, ItemLook k)
    {
        if (k.R(1) > 0.5f) c.Solid(P("M92 34 Q118 34 118 4 Q104 14 84 18 Z").Mirror(), k.Body, 7);
        c.Solid(P("M64 4 Q82 4 94 16 Q116 36 113 76 L120 108 L100 124 L64 126 Z").Mirror(), k.Cloth, 22);
        c.Fill(P("M64 28 Q96 32 94 74 Q92 98 78 110 L64 112 Z").Mirror(), inside, insideLit);
        c.Solid(P("M64 22 Q101 26 99 76 Q97 100 80 114 L76 108 Q91 96 93 74 Q95 34 64 30 Z").Mirror(), k.Trim,
            4, outline: 1.6f);
        c.Fill(Oval(50, 66, 6, 4).Plus(Oval(78, 66, 6, 4)), k.Hue.Lighter(0.6f));
        c.Soft(Oval(50, 66, 6, 4).Plus(Oval(78, 66, 6, 4)), k.Hue, 7);
        c.Solid(P("M64 104 L98 92 L112 116 L64 128 Z").Mirror(), k.Cloth, 9);
        Crest(c, k, 64, 112, 9);
    }

    static void Cuirass(SKCanvas c, ItemLook k)
    {
        c.Solid(P("M64 78 L92 76 L98 116 L80 122 L64 116 Z").Mirror(), k.Cloth, 7);
        c.Solid(P("M64 26 L82 16 L94 28 L94 60 Q94 84 82 92 L64 94 Z").Mirror(), k.Body, 20);
        c.Fill(P("M64 22 L80 16 Q76 34 64 38 Z").Mirror(), Palette.Ink);
        c.Solid(P("M64 38 Q78 34 84 18 L90 22 Q84 44 67 50 L67 84 L64 88 Z").Mirror(), k.Trim, 4, outline: 1.6f);
        float flare = k.R(1, 0, 8);
        c.Solid(P($"M84 16 Q108 {12 - flare} 120 {34 - flare} Q124 48 116 60 Q108 46 92 46 Z").Mirror(), k.Body, 13);
        c.Solid(P($"M92 46 Q108 46 116 60 Q114 68 110 72 Q104 58 92 56 Z").Mirror(), k.Trim, 5);
        c.Solid(P("M64 84 L92 80 L92 92 L64 97 Z").Mirror(), k.Dark, 5);
        c.Solid(Cut(55, 81, 18, 17, 5), k.Trim, 5);
        Crest(c, k, 64, 56, 9, 6, 1.2f);
    }

    static void Jacket(SKCanvas c, ItemLook k)
    {
        c.Fill(P("M64 16 L84 16 L80 40 L64 46 Z").Mirror(), Palette.Ink);
        c.Solid(P("M64 42 L78 30 L86 104 L64 110 Z").Mirror(), Material.Of(new SKColor(0xFFF0E6D8), 0.1f, 0, 0.03f), 8);
        for (int i = 0; i < 4; i++)
            c.Line(P($"M56 {56 + i * 12} L72 {62 + i * 12} M72 {56 + i * 12} L56 {62 + i * 12}"), 2.2f, k.Dark.Mid);
        c.Solid(P("M92 24 Q120 22 123 52 Q122 64 112 68 L94 62 Z").Mirror(), k.Cloth, 13);
        c.Solid(P("M110 58 L123 50 L125 66 L114 74 Z").Mirror(), k.Trim, 4);
        c.Solid(P("M82 14 L100 26 L98 66 L103 104 L84 112 L78 70 L72 40 Z").Mirror(), k.Cloth, 13);
        c.Solid(P("M82 12 L95 22 Q92 44 80 58 L72 40 Z").Mirror(), k.Trim, 5);
        c.Solid(P("M64 92 L102 88 L103 100 L64 106 Z").Mirror(), k.Dark, 5);
        c.Solid(Cut(54, 89, 20, 19, 5), k.Body, 5);
        Crest(c, k, 64, 98, 6);
        for (int s = -1; s <= 1; s += 2)
            for (int i = 0; i < 2; i++) c.Solid(Disc(64 + s * 24, 66 + i * 13, 3.6f), k.Body, 3, outline: 1.3f);
    }

    static void Coat(SKCanvas c, ItemLook k)
    {
        c.Solid(P("M64 20 L86 14 L96 60 L116 112 L100 108 L94 122 L80 112 L70 124 L64 116 Z").Mirror(), k.Cloth, 14);
        c.Fill(P("M64 20 L80 16 L76 46 L64 84 Z").Mirror(), inside, insideLit);
        c.Solid(P("M64 52 L72 42 L78 72 L64 80 Z").Mirror(), k.Dark, 5);
        c.Solid(P("M90 26 Q112 26 120 44 L122 84 L108 88 L100 56 Z").Mirror(), k.Cloth, 11);
        c.Solid(P("M107 76 L122 72 L123 88 L109 92 Z").Mirror(), k.Trim, 4);
        // A high collar that frames the neck, and a cape over the shoulders.
        c.Solid(P("M78 34 Q108 22 120 46 Q106 58 84 58 Z").Mirror(), k.Cloth, 8);
        c.Solid(P("M76 4 L94 10 L92 38 L76 54 L70 66 Q74 34 76 4 Z").Mirror(), k.Trim, 6);
        c.Line(P("M114 108 L100 104 L94 117 L80 108 L70 119 L64 112").Mirror().Stroked(0.3f), 2.6f,
            k.Hue.Lighter(0.3f));
        c.Solid(P("M64 76 L92 70 L94 82 L64 90 Z").Mirror(), k.Dark, 4);
        Crest(c, k, 64, 83, 9);
    }

    static void Tassets(SKCanvas c, ItemLook k)
    {
        c.Solid(P("M64 38 L78 38 L82 116 L64 124 Z").Mirror(), k.Cloth, 7);
        c.Solid(P("M98 34 L116 30 L124 86 L108 92 Z").Mirror(), k.Body, 9);
        for (int i = 2; i >= 0; i--)
            c.Solid(
                P($"M74 {40 + i * 22} L{106 + i * 2} {36 + i * 22} L{112 + i * 2} {66 + i * 21} " +
                    $"Q{92 + i} {78 + i * 21} 76 {70 + i * 22} Z").Mirror(),
                i == 1 ? k.Trim : k.Body, 9);
        c.Solid(P("M64 18 Q96 18 116 12 L118 36 Q94 44 64 44 Z").Mirror(), k.Dark, 8);
        c.Solid(P("M64 20 Q96 20 116 14 L116 20 Q94 26 64 26 Z").Mirror(), k.Trim, 3, outline: 1.4f);
        c.Solid(P("M64 12 L82 20 L80 44 L64 54 Z").Mirror(), k.Trim, 7);
        Crest(c, k, 64, 32, 10);
    }

    static void Skirt(SKCanvas c, ItemLook k)
    {
        // A ruffle shows under the pleats, which swing to one side.
        c.Solid(P("M24 92 Q30 118 42 108 Q52 124 64 112 Q76 126 88 110 Q100 120 108 96 L100 80 L28 80 Z"),
            Material.Of(new SKColor(0xFFFFF4EC), 0.1f), 6);
        for (int i = 0; i < 6; i++)
        {
            float t0 = 34 + i * 10, b0 = 10 + i * 18, sag = 92 + 10 * MathF.Sin((i + 0.5f) / 6 * MathF.PI);
            c.Solid(
                P($"M{t0} 34 L{t0 + 11} 34 L{b0 + 19} {sag} Q{b0 + 10} {sag + 9} {b0} {sag} Z"),
                i % 2 == 0 ? k.Cloth : k.Cloth with { Mid = k.Cloth.Mid.Lighter(0.14f) }, 8);
        }
        c.Line(P("M16 88 Q38 104 64 104 Q92 104 114 86"), 4, k.Trim.Light, k.Trim.Mid);
        c.Solid(P("M28 18 Q64 28 100 18 L102 38 Q64 50 26 38 Z"), k.Dark, 8);
        c.Solid(P("M94 30 L116 40 L120 74 L106 76 L100 52 Z"), k.Body, 7);
        Crest(c, k, 64, 34, 10);
    }

    static void Breeches(SKCanvas c, ItemLook k)
    {
        c.Solid(P("M64 22 L98 18 Q108 58 102 88 L106 120 L72 124 L70 84 L64 56 Z").Mirror(), k.Cloth, 16);
        c.Solid(P("M72 76 L102 72 L104 96 Q88 108 72 100 Z").Mirror(), k.Body, 9);
        for (int i = 0; i < 2; i++)
            c.Solid(P($"M71 {104 + i * 10} L105 {101 + i * 10} L105 {107 + i * 10} L71 {110 + i * 10} Z").Mirror(),
                k.Dark, 2.5f, outline: 1.5f);
        c.Solid(P("M88 42 L112 46 L110 70 L90 66 Z"), k.Dark, 6);
        c.Solid(Disc(101, 56, 3.4f), k.Trim, 3, outline: 1.2f);
        c.Solid(P("M64 12 L99 8 L101 28 L64 34 Z").Mirror(), k.Dark, 6);
        c.Solid(P("M40 30 L20 44 L22 52 L46 36 Z"), k.Trim, 3);
        Crest(c, k, 64, 23, 10);
    }

    /// <summary>Both boots of a pair, the near one with its stone.</summary>
    static void Pair(SKCanvas c, ItemLook k, Action boot, float stoneX, float stoneY)
    {
        using (c.At(-8, -3, 0.9f)) boot();
        using (c.At(18, 10, 0.94f))
        {
            boot();
            Crest(c, k, stoneX, stoneY, 7.5f, 6, 1.3f);
        }
    }

    static void Boots(SKCanvas c, ItemLook k) => Pair(c, k, () =>
    {
        c.Solid(P("M40 16 L76 16 Q72 54 74 74 Q104 80 108 104 L108 112 L36 112 Q44 66 40 16 Z"), k.Cloth, 16);
        c.Solid(P("M34 107 L109 107 Q111 118 104 118 L62 118 L58 112 L54 118 L35 118 Z"), k.Dark, 5);
        c.Solid(P("M76 80 Q104 82 109 108 L82 108 Q84 92 72 86 Z"), k.Body, 10);
        c.Solid(P("M36 78 Q56 88 76 74 L78 84 Q58 98 36 88 Z"), k.Trim, 5, outline: 1.6f);
        c.Solid(P("M56 24 Q70 20 82 26 Q82 50 68 64 Q54 52 56 24 Z"), k.Body, 13);
        c.Solid(P("M34 10 Q58 18 84 10 L84 24 Q58 32 34 24 Z"), k.Trim, 7);
    }, 69, 42);

    static void Sabatons(SKCanvas c, ItemLook k) => Pair(c, k, () =>
    {
        c.Solid(P("M42 62 L22 54 L31 67 L24 80 L42 78 Z"), k.Trim, 4, outline: 1.6f); // a spur
        c.Solid(P("M42 18 L80 18 Q75 50 77 68 Q108 72 120 106 L120 112 L36 112 Q46 66 42 18 Z"), k.Body, 15);
        // plates that lie over each other, down to the toes
        for (int i = 0; i < 3; i++)
            c.Solid(P($"M{72 + i * 13} {70 + i * 5} Q{90 + i * 11} {80 + i * 5} {89 + i * 11} 111 " +
                $"L{81 + i * 11} 111 Q{80 + i * 11} {88 + i * 4} {64 + i * 13} {75 + i * 5} Z"),
                k.Trim, 3, outline: 1.4f);
        c.Solid(P("M34 107 L121 107 L120 117 L62 117 L58 112 L54 117 L35 117 Z"), k.Dark, 4);
        c.Solid(P("M34 8 L61 0 L88 8 L84 30 L61 46 L38 30 Z"), k.Body, 10, Edge.Chisel); // the knee
        c.Solid(P("M35 22 L61 37 L87 22 L85 32 L61 48 L37 32 Z"), k.Trim, 4, outline: 1.6f);
    }, 60, 62);

    static void Treads(SKCanvas c, ItemLook k) => Pair(c, k, () =>
    {
        c.Solid(P("M42 10 L76 12 Q72 52 76 78 Q98 84 112 98 Q118 92 114 84 Q126 98 116 112 L36 112 Q44 64 42 10 Z"),
            k.Dark, 15);
        for (int i = 0; i < 4; i++)
            c.Solid(P($"M{41 - i * 0.6f} {24 + i * 17} L{75 - i * 0.4f} {30 + i * 15} " +
                $"L{75 - i * 0.4f} {38 + i * 15} L{41 - i * 0.6f} {33 + i * 17} Z"), k.Cloth, 4, outline: 1.5f);
        c.Solid(P("M70 84 L84 84 L92 110 L76 110 Z"), k.Cloth, 4, outline: 1.5f);
        c.Solid(P("M36 4 L82 6 L86 26 L74 20 L66 32 L56 20 L46 30 L34 20 Z"), k.Cloth, 7);
        c.Solid(P("M34 108 L118 106 L112 118 L35 118 Z"), k.Body, 4);
    }, 60, 54);
}
