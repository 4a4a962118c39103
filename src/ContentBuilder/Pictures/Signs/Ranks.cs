using SkiaSharp;
using static Brightmere.ContentBuilder.Pictures.Paint;
using static Brightmere.ContentBuilder.Pictures.SkillArt;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>Standing and kind at a glance: places in a ranking, ranks of warbands, elements,
/// kinds of monsters and quests, better and worse.</summary>
static class Ranks
{
    static Material M(uint rgb, float gloss = 0.4f, float metal = 0) => Material.Of(C(rgb), gloss, metal);

    public static void Make(SpriteBook book)
    {
        uint[] medals = [0xF4B830, 0xC0CCE0, 0xD08850];
        for (int place = 1; place <= 3; place++)
        {
            int n = place;
            book.Add($"icon_grade_{place}", 56, 56, c =>
            {
                c.Scale(56 / 96f);
                c.Solid(P("M26 4 L44 4 L56 40 L40 44 Z"), M(0x3C64C8), 4);
                c.Solid(P("M70 4 L52 4 L40 40 L56 44 Z"), M(0x5C88E8), 4);
                c.Solid(n == 1 ? Star(48, 60, 35, 12, 0.86f) : Disc(48, 60, 32), M(medals[n - 1], 0.7f, 0.6f), 7);
                c.Solid(Disc(48, 60, 22), Material.Of(C(medals[n - 1]).Darker(0.2f), 0.4f, 0.3f), 4, outline: 1.5f);
                using var font = new SKFont(Typefaces.Bold(), 34);
                using var digit = font.GetTextPath(n.ToString(),
                    new SKPoint(48 - font.MeasureText(n.ToString()) / 2, 72));
                c.Line(digit, 4, Palette.Ink.Fade(0.7f)); c.Fill(digit, SKColors.White);
            }, 4);
        }

        string[] bands = ["E", "D", "C", "B", "A", "S", "SS", "SSS"];
        for (int i = 0; i < bands.Length; i++)
        {
            int rank = i;
            book.Add("rank_" + bands[i].ToLowerInvariant(), 96, 96, c => Warband(c, bands[rank], rank), 4);
        }

        (string Name, uint Hue, Action<SKCanvas> Sign)[] elements =
        [
            ("none", 0x8A94AC, c => c.Solid(Disc(48, 48, 20).Less(Disc(48, 48, 11)), M(0xE8ECF8), 5, outline: 2)),
            ("fire", 0xE85028, c => Flame(c, 48, 50, 0.86f, 0xFFA030)),
            ("ice", 0x3C9CF0, c =>
            {
                for (int i = 0; i < 6; i++)
                {
                    var arm = P("M48 48 L48 20 M48 31 L40 24 M48 31 L56 24")
                        .Moved(SKMatrix.CreateRotationDegrees(i * 60, 48, 48));
                    c.Line(arm, 5, SKColors.White);
                }
            }),
            ("poison", 0x58A828,
                c => Emblem(c, P("M48 18 Q66 42 67 54 Q67 74 48 75 Z").Mirror(48), 0xC0F060, 10, 0.7f)),
            ("electricity", 0x8858E8, c => Bolt(c, 47, 48, 0.72f, 0xFFE050)),
            ("light", 0xE8A828, c =>
            {
                c.Fill(Star(48, 48, 32, 8, 0.45f), C(0xFFF4B0));
                c.Fill(Disc(48, 48, 14), SKColors.White);
            }),
            ("dark", 0x4A3070, c => Moon(c, 46, 50, 24, 0xB890F0)),
        ];
        foreach (var (name, hue, sign) in elements)
            book.Add("element_" + name, 40, 40, c =>
            {
                c.Scale(40 / 96f);
                c.Soft(Disc(48, 48, 44), Palette.Ink.Fade(0.8f), 7, 4);
                c.Solid(Disc(48, 48, 44), Metals.Gold, 6, outline: 2.5f);
                c.Fill(Disc(48, 48, 36), C(hue).Lighter(0.2f), C(hue).Darker(0.1f), C(hue).Darker(0.55f));
                sign(c);
            }, 3);

        // Giants and people: a broad and a slim figure.
        Plate(book, "m_g", 0xB05838, c => c.Solid(
            P("M48 20 Q58 20 58 30 L60 36 L84 40 L86 68 L74 70 L72 54 L70 82 L50 82 L48 70 Z").Mirror(48), M(0xFFE0C0),
            7, outline: 2));
        Plate(book, "m_h", 0x3C78B8, c =>
        {
            c.Solid(Disc(48, 30, 11), M(0xE0F0FF), 8, outline: 2);
            c.Solid(P("M48 42 Q64 42 66 58 L60 60 L58 82 L48 82 Z").Mirror(48), M(0xE0F0FF), 7, outline: 2);
        });

        Shield(book, "icon_quest_main", 0xF2A128, c => c.Solid(Star(48, 46, 25), M(0xFFF4D0, 0.5f), 9, Edge.Chisel, 2));
        Shield(book, "icon_quest_sub", 0x3C8CE0,
            c => c.Solid(P("M48 24 L58 38 L52 38 L52 66 L44 66 L44 38 L38 38 Z"), M(0xE8F4FF), 5, outline: 2));
        Shield(book, "icon_quest_search", 0x8C58D8, c =>
        {
            c.Line(P("M56 54 L70 68"), 9, SKColors.White);
            c.Line(Disc(44, 42, 15), 7, SKColors.White);
        });
        Shield(book, "icon_quest_new", 0xF2A128, c =>
        {
            c.Line(P("M48 22 L48 50 M48 66 L48 66.1"), 11, C(0x5A2408));
            c.Line(P("M48 22 L48 50 M48 66 L48 66.1"), 7.5f, SKColors.White);
        });
        Shield(book, "icon_quest_ing", 0x3CA858, c =>
        {
            for (int i = 0; i < 3; i++) c.Fill(Disc(30 + i * 18, 46, 6), SKColors.White);
        });

        book.Add("icon_exp", 48, 48, c =>
        {
            c.Scale(0.5f);
            c.Soft(Disc(48, 48, 44), Palette.Ink.Fade(0.8f), 7, 4);
            c.Solid(Disc(48, 48, 44), Metals.Gold, 6, outline: 2.5f);
            c.Fill(Disc(48, 48, 36), C(0x58B84C).Lighter(0.25f), C(0x58B84C).Darker(0.55f));
            c.Solid(P("M48 18 L74 46 L59 46 L59 56 L37 56 L37 46 L22 46 Z M37 61 L59 61 L59 70 L37 70 Z"),
                M(0xF4FFE8), 5, outline: 2.5f);
        }, 3);
        book.Add("icon_big", 24, 24, c => Arrow(c, 0x6FDB4F, true), 3);
        book.Add("icon_small", 24, 24, c => Arrow(c, 0xF05060, false), 3);
        book.Add("star_off", 32, 32, c => c.Solid(Star(16, 17, 16), M(0x2C3550, 0.1f), 8, Edge.Chisel, 2), 3);
        book.Add("star_on", 32, 32,
            c => c.Solid(Star(16, 17, 16), M(0xFFC02E, 0.6f, 0.3f), 8, Edge.Chisel, 2, 1.2f), 3);
    }

    static void Arrow(SKCanvas c, uint hue, bool up)
    {
        if (!up) c.RotateDegrees(180, 12, 12);
        c.Solid(P("M12 1 L23 12 L16.5 12 L16.5 23 L7.5 23 L7.5 12 L1 12 Z"), M(hue), 4, outline: 1.8f);
    }

    static void Plate(SpriteBook book, string name, uint hue, Action<SKCanvas> sign) => book.Add(name, 32, 32, c =>
    {
        c.Scale(32 / 96f);
        c.Solid(Cut(4, 4, 88, 88, 18), Metals.Steel, 6, outline: 2.5f);
        c.Fill(Cut(12, 12, 72, 72, 14), C(hue).Lighter(0.15f), C(hue).Darker(0.4f));
        sign(c);
    }, 3);

    static void Shield(SpriteBook book, string name, uint hue, Action<SKCanvas> sign) => book.Add(name, 44, 48, c =>
    {
        c.Scale(44 / 96f);
        var shape = P("M48 2 L88 14 L84 66 L48 102 Z").Mirror(48);
        c.Soft(shape, Palette.Ink.Fade(0.8f), 8, 4);
        c.Solid(shape, Metals.Gold, 6, outline: 2.5f);
        c.Fill(shape.Moved(SKMatrix.CreateScale(0.84f, 0.84f, 48, 50)), C(hue).Lighter(0.2f), C(hue).Darker(0.45f));
        sign(c);
    }, 4);

    /// <summary>A war horn's badge whose wings and points grow with the rank.</summary>
    static void Warband(SKCanvas c, string letters, int rank)
    {
        uint[] hues = [0x7C8498, 0x5C9C58, 0x3C88C8, 0x5C60D8, 0xA050D8, 0xE89028, 0xE84848, 0xF040A0];
        Material metal = rank < 2 ? M(0xA07858, 0.4f, 0.4f)
            : rank < 5 ? M(0xB8C4DC, 0.6f, 0.6f) : M(0xF2B840, 0.7f, 0.6f);
        for (int i = Math.Min(4, rank / 2 + 1); i >= 1; i--)
            c.Solid(
                P($"M64 {60 - i * 4} Q{84 + i * 3} {44 - i * 3} {93 + i * 0.5f} {48 - i * 11} " +
                    $"Q{94} {66 - i * 5} 66 {74 - i * 2} Z").Mirror(48),
                metal, 5, outline: 1.8f);
        var shape = P("M48 10 L76 20 L72 66 L48 90 Z").Mirror(48);
        c.Solid(shape, metal, 6, outline: 2.4f);
        var hue = C(hues[rank]);
        c.Fill(shape.Moved(SKMatrix.CreateScale(0.82f, 0.82f, 48, 48)), hue.Lighter(0.25f), hue, hue.Darker(0.55f));
        using var font = new SKFont(Typefaces.Bold(), letters.Length switch { 1 => 46, 2 => 34, _ => 25 });
        using var text = font.GetTextPath(letters,
            new SKPoint(48 - font.MeasureText(letters) / 2, 50 + font.Size * 0.34f));
        c.Line(text, 6, Palette.Ink);
        c.Solid(text, M(0xFFF0C8, 0.7f, 0.3f), 4, Edge.Chisel, 0);
        for (int i = 0; i <= rank - 5; i++)
            ItemIcons.Jewel(c, 48 + (i - (rank - 5) / 2f) * 15, 12, 6.5f, C(0xFF5070), 6);
    }
}
