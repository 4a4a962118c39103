using SkiaSharp;
using static Brightmere.ContentBuilder.Pictures.Paint;

namespace Brightmere.ContentBuilder.Pictures;

static partial class ItemIcons
{
    static void Grip(SKCanvas c, in ItemLook k, float top, float bottom, float width)
    {
        c.Solid(Cut(64 - width / 2, top, width, bottom - top, 1), k.Dark, width / 2);
        for (float y = top + 3; y < bottom - 3; y += 7)
            c.Line(Poly(64 - width / 2, y + 3, 64 + width / 2, y, 64 + width / 2, y + 0.1f),
                1.6f, k.Trim.Mid.Fade(0.75f));
    }

    static void Charge(SKCanvas c, in ItemLook k, SKPath blade)
    {
        if (k.Grade >= 3) c.Soft(blade, k.Hue.Fade(0.75f), 13, 0, 4);
    }

    static void Sword(SKCanvas c, ItemLook k)
    {
        const float guard = 92;
        var (blade, groove, wide) = Blade(k, guard);
        Charge(c, k, blade);
        c.Solid(blade, k.Body, wide, Edge.Chisel);
        // The groove carries the colour of the grade.
        c.Fill(groove, k.Hue.Lighter(0.55f), k.Hue.Darker(0.15f));
        c.Line(groove, 0.8f, Palette.Ink.Fade(0.5f));

        Grip(c, k, guard, 128, 10);
        float span = k.R(4, 25, 33), drop = k.R(5, -12, 10);
        c.Solid(P($"M64 {guard - 9} Q{64 + span * 0.6f} {guard - 5} {64 + span} {guard - 5 + drop} " +
            $"L{64 + span - 4} {guard + 7 + drop * 0.6f} Q{64 + span * 0.5f} {guard + 6} 64 {guard + 10} Z").Mirror(),
            k.Trim, 6);
        c.Solid(Disc(64, 133, 7.5f), k.Trim, 7);
        Crest(c, k, 64, guard + 0.5f, 6.5f, 6);
    }

    static (SKPath Blade, SKPath Groove, float Wide) Blade(in ItemLook k, float guard)
    {
        float w = k.R(1, 10, 16), tip = -18, belly = k.R(2, -2, 6);
        if (k.Form == 1) // a leaf: slim above the guard, widest towards the point
            return (P($"M64 {tip - 4} Q{68 + w} {tip + 18} {70 + w} {tip + 40} Q{70 + w} 48 {65 + w * 0.4f} 74 " +
                $"L{66 + w * 0.5f} {guard} L64 {guard} Z").Mirror(),
                P($"M64 {tip + 26} L68 {tip + 42} L66 {guard} L62 {guard} L60 {tip + 42} Z"), w + 4);
        if (k.Form == 2) // curved, with one edge
            return (P($"M{56 - w * 0.2f} {guard} Q{50 - w * 0.3f} 34 {86 + belly} {tip - 4} " +
                $"Q{80 + w * 0.9f} 42 {70 + w * 0.4f} {guard} Z"),
                P($"M62 {guard} Q60 44 76 12 Q68 48 67 {guard} Z"), w);
        var half = P(
            $"M64 {tip} L{64 + w * 0.8f} {tip + 20} Q{64 + w + belly} 40 {64 + w * 0.8f} {guard} L64 {guard} Z");
        if (k.R(3) > 0.55f) half = half.Less(P($"M{64 + w + 8} 62 L{64 + w * 0.55f} 74 L{64 + w + 8} 80 Z"));
        return (half.Mirror(), P($"M64 {tip + 34} L67.5 {tip + 44} L67 {guard} L61 {guard} L60.5 {tip + 44} Z"), w);
    }

    static void Spear(SKCanvas c, ItemLook k)
    {
        c.Solid(Cut(60.5f, 20, 7, 134, 1), k.Dark, 3.5f);
        for (int i = 0; i < 3; i++) c.Solid(Cut(59, 88 + i * 21, 10, 5, 1), k.Trim, 3, outline: 1.4f);
        // Cloth tied under the head.
        c.Solid(P("M64 44 Q80 50 80 68 Q82 80 90 88 Q74 86 70 74 Q66 62 62 54 Z"), k.Cloth, 6);
        float w = k.R(1, 13, 18);
        var half = P($"M64 -24 Q{64 + w * 0.7f} 0 {64 + w} 20 L{64 + w * 0.5f} 32 L70 42 L64 42 Z");
        if (k.R(2) > 0.45f) half = half.Plus(P($"M66 34 Q{64 + w + 12} 38 {64 + w + 9} 12 Q{64 + w + 24} 40 70 48 Z"));
        var head = half.Mirror();
        Charge(c, k, head);
        c.Solid(head, k.Body, w, Edge.Chisel);
        c.Fill(Diamond(64, 15, 4.5f, 15), k.Hue.Lighter(0.5f), k.Hue.Darker(0.2f));
        c.Solid(Cut(57, 40, 14, 10, 3), k.Trim, 5);
    }

    static void Scythe(SKCanvas c, ItemLook k)
    {
        c.Solid(P("M61 4 L68 4 L69 70 Q70 104 64 138 L57 138 Q62 104 62 70 Z"), k.Dark, 3.5f);
        for (int i = 0; i < 2; i++) c.Solid(Cut(60, 62 + i * 30, 11, 6, 1), k.Trim, 3, outline: 1.4f);
        float reach = k.R(1, -8, 2), fat = k.R(2, 0, 8);
        var blade = P($"M76 4 Q30 {-12 - fat} {reach} 52 Q26 {24 + fat * 0.5f} 58 30 L76 28 Z");
        if (k.R(3) > 0.4f) blade = blade.Plus(P("M70 6 L98 -4 Q92 14 74 26 Z"));
        Charge(c, k, blade);
        c.Solid(blade, k.Body, 11, Edge.Chisel);
        c.Line(P($"M70 13 Q34 {1 - fat * 0.6f} 14 34").Stroked(0.3f), 2.2f, k.Hue.Lighter(0.35f));
        c.Solid(Cut(56, 4, 18, 28, 5), k.Trim, 6);
        Crest(c, k, 65, 18, 7, 6);
    }
}
