using SkiaSharp;
using static Brightmere.ContentBuilder.Pictures.Paint;

namespace Brightmere.ContentBuilder.Pictures;

static partial class ItemIcons
{
    static void Potion(SKCanvas c, ItemLook k)
    {
        var glass = P("M52 26 L76 26 L76 48 Q106 60 104 88 Q100 118 64 118 Q28 118 24 88 Q22 60 52 48 Z");
        c.Soft(glass, k.Hue.Fade(0.5f), 12);
        c.Solid(glass, Material.Of(Palette.Mix(k.Hue, new SKColor(0xFFB8D4F0), 0.62f), 0.8f), 12);
        var liquid = P("M31 74 Q48 66 64 74 Q82 82 97 74 Q102 110 64 111 Q26 110 31 74 Z");
        c.Fill(liquid, k.Hue.Lighter(0.25f), k.Hue.Darker(0.12f), k.Hue.Darker(0.5f));
        c.Pool(64, 104, 30, 16, k.Hue.Lighter(0.55f).Fade(0.8f));
        c.Line(P("M32 75 Q48 67 64 75 Q82 83 96 75").Stroked(0.2f), 2, k.Hue.Lighter(0.75f));
        foreach (var (x, y, r) in new[] { (50f, 92f, 4f), (72f, 98f, 3f), (62f, 86f, 2.4f), (80f, 88f, 2.6f) })
            c.Line(Disc(x, y, r), 1.4f, SKColors.White.Fade(0.7f));
        c.Fill(P("M36 66 Q42 56 54 54 Q42 64 39 84 Q33 76 36 66 Z"), SKColors.White.Fade(0.75f));
        c.Solid(P("M54 8 L74 8 L76 28 L52 28 Z"), Material.Of(new SKColor(0xFFA9744A), 0.1f, 0, 0.14f), 6);
        c.Solid(Cut(47, 25, 34, 10, 4), k.Trim, 5);
    }

    static readonly Material Coin = Material.Of(new SKColor(0xFFF0B236), 0.7f, 0.65f);

    static void Gold(SKCanvas c)
    {
        void One(float x, float y, float r)
        {
            c.Solid(Disc(x, y + r * 0.13f, r), Coin with { Mid = Coin.Dark, Light = Coin.Mid }, 4);
            c.Solid(Disc(x, y, r), Coin, r * 0.16f);
            c.Solid(Disc(x, y, r * 0.76f).Less(Disc(x, y, r * 0.68f)), Coin with { Light = Coin.Mid }, 2, outline: 0);
            c.Solid(Star(x, y, r * 0.52f, 4, 0.42f), Coin, r * 0.2f, Edge.Chisel, 1.2f);
        }
        One(86, 46, 30);
        One(42, 50, 30);
        One(66, 80, 38);
        Glint(c, 46, 60, 9);
    }

    static void Ruby(SKCanvas c)
    {
        var hue = new SKColor(0xFFF0305A);
        Jewel(c, 64, 64, 52, hue, 6, 1.06f);
    }

    static void Wing(SKCanvas c)
    {
        var feather = Material.Of(new SKColor(0xFF9CCBF2), 0.35f, 0.05f);
        for (int i = 5; i >= 0; i--)
        {
            float y = 30 + i * 11, tx = 122 - i * i * 2.4f, ty = 8 + i * 21;
            c.Solid(P($"M22 {y} Q{tx * 0.55f} {y - 16} {tx} {ty} Q{tx * 0.82f} {ty + 20} {tx * 0.5f} {y + 20} " +
                $"Q34 {y + 22} 22 {y + 14} Z"), feather, 9);
        }
        for (int i = 3; i >= 0; i--)
        {
            float y = 30 + i * 12, tx = 74 - i * 5, ty = 26 + i * 17;
            c.Solid(P($"M18 {y} Q{tx * 0.6f} {y - 8} {tx} {ty} Q{tx * 0.7f} {ty + 16} 20 {y + 16} Z"),
                feather with { Mid = feather.Mid.Lighter(0.55f) }, 8);
        }
        c.Solid(Disc(24, 40, 16), Coin, 8);
        Jewel(c, 24, 40, 9, Palette.Energy, 6);
    }

    static void Chest(SKCanvas c, ItemLook k)
    {
        var wood = Material.Of(Palette.Mix(new SKColor(0xFF8A5230), k.Hue, k.Grade > 1 ? 0.45f : 0.1f), 0.2f, 0, 0.10f);
        c.Solid(Cut(14, 58, 100, 54, 5), wood, 10);
        for (int y = 76; y < 108; y += 15) c.Line(Poly(16, y, 112, y, 112, y + 0.1f), 1.6f, wood.Dark.Darker(0.4f));
        c.Solid(P("M12 62 Q10 22 34 20 L94 20 Q118 22 116 62 Z"), wood, 22);
        foreach (float x in new[] { 22f, 90f })
        {
            c.Solid(P($"M{x} 62 L{x} 21 Q{x + 8} 17 {x + 16} 21 L{x + 16} 62 Z"), k.Trim, 5, outline: 1.6f);
            c.Solid(Cut(x, 64, 16, 49, 2), k.Trim, 5, outline: 1.6f);
        }
        c.Solid(Cut(9, 56, 110, 12, 3), k.Trim, 5);
        c.Solid(P("M64 46 L82 52 L80 76 L64 88 Z").Mirror(), k.Trim, 6);
        Jewel(c, 64, 65, 9.5f, k.Hue, 6);
    }

    static void Scroll(SKCanvas c, ItemLook k)
    {
        var paper = Material.Of(new SKColor(0xFFE2C896), 0.08f, 0, 0.05f);
        c.RotateDegrees(-14, 64, 64);
        c.Solid(Cut(26, 26, 76, 76, 2), paper, 3);
        for (int i = 0; i < 4; i++) c.Fill(Cut(38, 42 + i * 9, i == 3 ? 26 : 52, 3, 1), paper.Dark.Fade(0.55f));
        foreach (float y in new[] { 12f, 96f })
        {
            c.Solid(Cut(10, y + 2, 108, 16, 6), k.Trim, 6);
            c.Solid(Cut(20, y, 88, 20, 5), paper, 10);
        }
        c.Solid(P("M58 76 L70 76 L74 112 L64 104 L54 112 Z"), k.Cloth, 4);
        c.Solid(Star(64, 76, 17, 10, 0.84f), Material.Of(k.Hue.Darker(0.1f), 0.4f), 5);
        c.Solid(Star(64, 76, 8, 4, 0.4f), Material.Of(k.Hue, 0.4f), 3, Edge.Chisel, 1);
    }

    static void Orb(SKCanvas c, ItemLook k)
    {
        var ball = Disc(64, 58, 42);
        c.Soft(ball, k.Hue.Fade(0.8f), 18);
        c.Solid(P("M64 88 Q96 92 98 112 L86 120 L64 116 Z").Mirror(), k.Trim, 7);
        c.Solid(ball, new Material(k.Hue.Darker(0.82f), k.Hue.Darker(0.42f), k.Hue.Lighter(0.25f), 0.9f), 42);
        c.Save();
        c.ClipPath(ball, SKClipOperation.Intersect, true);
        c.Pool(64, 84, 40, 30, k.Hue.Lighter(0.5f).Fade(0.9f), SKBlendMode.Plus);
        // The spirit: a flame curled on itself.
        var flame = P("M64 92 Q38 84 46 58 Q50 66 56 62 Q50 40 70 26 Q66 42 78 50 Q92 64 80 82 Q76 90 64 92 Z");
        c.Soft(flame, k.Hue.Lighter(0.4f), 10);
        c.Fill(flame, k.Hue.Lighter(0.5f), k.Hue.Lighter(0.95f));
        c.Fill(P("M64 88 Q52 82 58 68 Q62 74 66 66 Q76 76 70 84 Z"), SKColors.White);
        c.Restore();
        c.Fill(P("M32 50 Q36 28 58 22 Q44 32 40 54 Q35 58 32 50 Z"), SKColors.White.Fade(0.7f));
        c.Solid(P("M64 98 L76 84 L84 98 L64 112 Z").Mirror(), k.Trim, 5);
    }

    static void Ore(SKCanvas c, ItemLook k)
    {
        void Shard(float x, float y, float w, float h, float turn)
        {
            using (c.At(x, y, turn: turn))
            {
                SKColor deep = Palette.Mix(k.Hue, new SKColor(0xFF0C0620), 0.6f);
                var whole = Poly(0, -h, w, -h * 0.66f, w * 0.8f, 0, -w * 0.8f, 0, -w, -h * 0.6f);
                c.Soft(whole, k.Hue.Fade(0.5f), 8);
                c.Line(whole, 4.5f, deep.Darker(0.6f));
                c.Fill(whole, k.Hue, deep);
                c.Fill(Poly(0, -h, -w, -h * 0.6f, -w * 0.8f, 0, -w * 0.2f, 0, -w * 0.25f, -h * 0.55f),
                    k.Hue.Lighter(0.75f), k.Hue);
                c.Fill(Poly(0, -h, w, -h * 0.66f, -w * 0.25f, -h * 0.55f), k.Hue.Lighter(0.45f));
                c.Line(Poly(0, -h, -w * 0.25f, -h * 0.55f, -w * 0.2f, 0, -w * 0.25f, -h * 0.55f),
                    1, SKColors.White.Fade(0.6f));
            }
        }
        Shard(44, 96, 14, 62, -24);
        Shard(88, 98, 13, 56, 26);
        Shard(66, 100, 18, 88, 3);
        Shard(34, 108, 10, 32, -42);
        Shard(98, 108, 9, 30, 44);
        c.Solid(P("M14 106 L30 92 L52 98 L70 90 L92 98 L108 94 L118 110 L104 120 L28 120 Z"),
            Material.Of(new SKColor(0xFF5C5A72), 0.1f, 0, 0.14f), 10, Edge.Chisel);
        Glint(c, 56, 40, 9);
    }

    static void Book(SKCanvas c, ItemLook k)
    {
        c.RotateDegrees(-10, 64, 64);
        c.Solid(Cut(26, 16, 84, 102, 4), k.Cloth, 5);
        c.Solid(Cut(30, 104, 78, 10, 2), Material.Of(new SKColor(0xFFE8D8B4)), 3, outline: 1);
        c.Solid(Cut(22, 10, 84, 96, 4), k.Cloth, 6);
        c.Solid(Cut(22, 10, 14, 96, 3), k.Dark, 6, outline: 1.4f);
        foreach (var (x, y, a) in new[] { (106, 10, 90), (106, 106, 180) })
        {
            using (c.At(x, y, turn: a)) c.Solid(Poly(0, 0, 22, 0, 0, 22), k.Trim, 4, outline: 1.4f);
        }
        c.Solid(Star(70, 58, 27, 8, 0.72f), k.Trim, 5);
        Jewel(c, 70, 58, 14, k.Hue, 8);
    }

    static void Ticket(SKCanvas c, ItemLook k)
    {
        c.RotateDegrees(-18, 64, 64);
        var card = Cut(10, 32, 108, 64, 6).Less(Disc(10, 64, 9)).Less(Disc(118, 64, 9));
        c.Solid(card, k.Cloth, 5);
        c.Line(Cut(20, 40, 88, 48, 5), 2, k.Trim.Light, k.Trim.Mid);
        c.Solid(Star(64, 64, 19, 5), k.Trim, 8, Edge.Chisel, 1.6f);
    }

    static void Key(SKCanvas c, ItemLook k)
    {
        c.Solid(Cut(59, 44, 10, 84, 2), k.Trim, 5);
        c.Solid(P("M68 96 L88 96 L88 104 L80 104 L80 110 L90 110 L90 120 L68 120 Z"), k.Trim, 4);
        c.Solid(Star(64, 24, 34, 8, 0.8f).Less(Disc(64, 24, 14)), k.Trim, 8);
        c.Solid(Cut(55, 50, 18, 8, 3), k.Trim, 4);
        Jewel(c, 64, 24, 12, k.Hue, 8);
    }
}
