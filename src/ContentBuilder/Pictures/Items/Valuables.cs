using SkiaSharp;
using static Brightmere.ContentBuilder.Pictures.Paint;
using static Brightmere.ContentBuilder.Pictures.SkillArt;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>Money, tickets, materials and chests: all that is counted or used up.
/// Painted in a box of 128 by 128.</summary>
static class Valuables
{
    static Material M(uint rgb, float gloss = 0.3f, float metal = 0, float grain = 0) =>
        Material.Of(C(rgb), gloss, metal, grain);
    static readonly Material coin = M(0xF0B236, 0.7f, 0.65f);

    static readonly (string Name, Action<SKCanvas> Paint)[] all =
    [
        ("icon_gold", c => ItemIcons.Draw(c, Item.Gold, 4, 0)),
        ("icon_ruby", c => ItemIcons.Draw(c, Item.Ruby, 4, 0)),
        ("icon_wing", c => ItemIcons.Draw(c, Item.Wing, 4, 0)),
        ("icon_topaz", Topaz),
        ("icon_fp", Friendship),
        ("icon_vip", c =>
        {
            c.Solid(P("M64 28 L80 58 L112 30 L104 92 L64 96 Z").Mirror(), coin, 11);
            foreach (var (x, y) in new[] { (16f, 30f), (64f, 24f), (112f, 30f) }) c.Solid(Disc(x, y, 8), coin, 6);
            c.Solid(P("M64 88 L106 84 L104 106 L64 112 Z").Mirror(), coin, 6);
            ItemIcons.Jewel(c, 64, 99, 8, C(0x9C58F0), 8);
        }),
        ("icon_eventmoney", Token),
        ("icon_guild_point", GuildPoint),
        ("icon_corps", c => Ticket(c, 0xC04848, Horn)),
        ("ticket_arena", c => Ticket(c, 0x3C78D8, k =>
        {
            foreach (float t in (float[])[-42, 42])
            {
                k.Save();
                k.RotateDegrees(t, 64, 64);
                k.Solid(P("M64 36 L69 44 L68 76 L60 76 L59 44 Z").Plus(Cut(53, 74, 22, 5, 1)),
                    M(0xE8F0FF, 0.6f, 0.5f), 4, outline: 2);
                k.Restore();
            }
        })),
        ("ticket_tower", c => Ticket(c, 0x7C54D0, k => k.Solid(
            P("M50 92 L53 52 L48 52 L48 40 L54 40 L54 45 L61 45 L61 40 L67 40 L67 45 L74 45 L74 40 L80 40 L80 52 " +
                "L75 52 L78 92 Z"),
            M(0xF0E8FF, 0.4f), 5, outline: 2))),
        ("ticket_worldboss", c => Ticket(c, 0x8C2C58, k => SpotMarks.Skull(k, 64, 65, 0.95f))),
        ("ticket_wonderbox", c => Ticket(c, 0x6C48D0, k =>
        {
            k.Save();
            k.Translate(36, 36);
            k.Scale(0.44f);
            MenuIcons.WonderBox(k);
            k.Restore();
        })),
        ("ticket_hammer", c => Ticket(c, 0xD88428, k =>
        {
            k.Save();
            k.Translate(34, 34);
            k.Scale(0.46f);
            Hammer(k);
            k.Restore();
        })),
        ("lot_equipment_1", MenuIcons.WonderBox),
        ("lucky_hammer", Hammer),
        ("socket_drill", Drill),
        ("meteor_powder", Powder),
        ("chest_bad", c => Chest(c, false, false)),
        ("chest_good", c => Chest(c, true, false)),
        ("chest_open_bad", c => Chest(c, false, true)),
        ("chest_open", c => Chest(c, true, true)),
        ("icon_lobby_wandershop", Cart),
        ("lock", c => { c.Save(); c.Scale(128 / 48f); Marks.Padlock(c); c.Restore(); }),
    ];

    public static void Make(SpriteBook book)
    {
        foreach (var (name, paint) in all) book.Add(name, 80, 80, c => MenuIcons.Shaded(c, 80, () => paint(c)), 2);
        foreach (string name in (string[])["icon_gold", "icon_ruby"])
            book.Add(name + "_off", 80, 80, c =>
            {
                using var grey = SKColorFilter.CreateColorMatrix([
                    0.10f, 0.20f, 0.04f, 0, 0.04f, 0.10f, 0.22f, 0.04f, 0, 0.05f, 0.13f, 0.26f,
                    0.06f, 0, 0.09f, 0, 0, 0, 1, 0
                ]);
                using var layer = new SKPaint { ColorFilter = grey };
                c.SaveLayer(layer);
                MenuIcons.Shaded(c, 80, () => all.First(a => a.Name == name).Paint(c));
                c.Restore();
            }, 2);
        for (int star = 1; star <= 7; star++)
        {
            int grade = star;
            book.Add($"whetstone_{star}", 80, 80,
                c => MenuIcons.Shaded(c, 80, () => Whetstone(c, Palette.Grade[grade - 1], grade)), 2);
            // one for each star that equipment can still gain
            if (star < 7)
                book.Add($"second_thought_{star}", 80, 80,
                    c => MenuIcons.Shaded(c, 80, () => SecondThought(c, grade)), 2);
        }
        // Which of the two kinds of power a jewel's ability adds.
        book.Add("jewel_atk", 32, 32, c =>
        {
            c.Scale(32 / 96f);
            Emblem(c, P("M48 6 L58 22 L56 62 L40 62 L38 22 Z").Plus(Cut(26, 60, 44, 10, 3))
                .Plus(Cut(43, 68, 10, 22, 3)), 0xF05848, 8);
        }, 3);
        book.Add("jewel_def", 32, 32, c =>
        {
            c.Scale(32 / 96f);
            Emblem(c, P("M48 8 L82 20 Q84 64 48 90 Z").Mirror(48), 0x58A0F0, 12);
        }, 3);
    }

    static void Topaz(SKCanvas c)
    {
        c.RotateDegrees(14, 64, 64);
        ItemIcons.Jewel(c, 64, 64, 42, C(0xF8A820), 8, 1.38f);
    }

    static void Friendship(SKCanvas c)
    {
        void Heart(float x, float y, float size, float turn, uint hue)
        {
            using (c.At(x, y, size, turn))
            {
                c.Solid(P("M0 -20 Q10 -42 30 -34 Q48 -22 36 4 Q26 24 0 42 Z").Mirror(0), M(hue, 0.6f), 18);
                c.Fill(Oval(-20, -18, 8, 6), SKColors.White.Fade(0.8f));
            }
        }
        Heart(84, 50, 0.92f, 14, 0x48B8F0);
        Heart(48, 70, 1.12f, -10, 0xF86080);
    }

    static void Token(SKCanvas c)
    {
        c.Solid(Star(64, 68, 56, 12, 0.86f), M(0xD85890, 0.5f, 0.3f), 7);
        c.Solid(Disc(64, 68, 40), coin, 6);
        c.Fill(Disc(64, 68, 33), C(0x5C2C78), C(0x8C3C88));
        c.Solid(P("M64 38 L70 44 L76 48 Q84 66 76 84 L64 90 Z").Mirror(), M(0xFF9838, 0.5f), 10, outline: 2);
        c.Pool(64, 66, 20, 22, C(0xFFF0A0), SKBlendMode.Plus);
        c.Line(P("M64 42 L64 86 M54 46 Q48 66 54 84 M74 46 Q80 66 74 84"), 2, C(0x9C4418).Fade(0.7f));
        c.Line(P("M64 90 L64 100"), 4, C(0xFFD860));
    }

    static void GuildPoint(SKCanvas c)
    {
        c.Solid(P("M64 8 L108 20 Q112 82 64 120 Z").Mirror(), M(0xC8D4EC, 0.7f, 0.7f), 8);
        c.Solid(P("M64 22 L95 31 Q97 76 64 104 Z").Mirror(), M(0x3C64C8, 0.4f), 9, outline: 2);
        c.Solid(Star(64, 60, 24), coin, 9, Edge.Chisel, 2);
    }

    /// <summary>A ticket torn from a roll, with the sign of what it opens.</summary>
    static void Ticket(SKCanvas c, uint hue, Action<SKCanvas> sign)
    {
        c.RotateDegrees(-14, 64, 64);
        var card = Cut(6, 26, 116, 76, 6);
        for (int i = 0; i < 4; i++) card = card.Less(Disc(6, 37 + i * 18, 5)).Less(Disc(122, 37 + i * 18, 5));
        c.Solid(card, M(hue, 0.25f), 5);
        c.Line(Cut(19, 34, 90, 60, 5), 2.2f, Palette.GoldLight, Palette.Gold);
        c.Pool(64, 64, 40, 34, C(hue).Lighter(0.5f).Fade(0.55f));
        c.Scale(1.3f, 1.3f, 64, 64);
        sign(c);
    }

    static void Horn(SKCanvas c) => c.Solid(P("M32 52 Q52 48 62 62 Q74 74 88 58 L98 74 Q86 96 60 84 Q46 76 34 74 Z"),
        M(0xFFE8B8, 0.5f), 8, outline: 2);

    static void Hammer(SKCanvas c)
    {
        c.RotateDegrees(36, 64, 64);
        c.Solid(Cut(58, 46, 13, 80, 3), M(0x9A5E38, 0.2f, 0, 0.08f), 5);
        for (int i = 0; i < 3; i++) c.Solid(Cut(57, 84 + i * 13, 15, 6, 1), coin, 3, outline: 1.5f);
        c.Solid(P("M22 10 L106 10 L114 22 L114 42 L106 54 L22 54 L14 42 L14 22 Z"), coin, 9);
        c.Solid(Cut(50, 6, 28, 52, 4), M(0xD84858, 0.4f), 6);
        // Four leaves for luck.
        for (int i = 0; i < 4; i++)
        {
            c.Save();
            c.RotateDegrees(i * 90 + 45, 64, 32);
            c.Fill(P("M64 31 Q54 22 59 17 Q62 15 64 19 Q66 15 69 17 Q74 22 64 31 Z"), C(0xB8F880), C(0x48B840));
            c.Restore();
        }
    }

    static void Drill(SKCanvas c)
    {
        c.RotateDegrees(38, 64, 64);
        c.Scale(0.84f, 0.84f, 64, 64);
        c.Solid(P("M54 60 L74 60 L70 104 L64 132 L58 104 Z"), M(0xB8C8E4, 0.7f, 0.8f), 7);
        for (int i = 0; i < 5; i++)
            c.Line(P($"M{55 + i * 0.8f} {68 + i * 11} L{73 - i * 0.8f} {62 + i * 11}"), 3, C(0x4A5878));
        c.Solid(Cut(44, 40, 40, 24, 5), coin, 6);
        c.Solid(Cut(58, 6, 12, 38, 3), M(0x9A5E38, 0.2f, 0, 0.08f), 5);
        c.Solid(P("M24 -2 L104 -2 L108 6 L104 15 L24 15 L20 6 Z"), M(0xC84858, 0.4f), 7);
        ItemIcons.Jewel(c, 64, 52, 8, C(0x58C8F8), 6);
    }

    static void Powder(SKCanvas c)
    {
        c.Pool(64, 40, 50, 40, C(0x80D8FF).Fade(0.8f), SKBlendMode.Plus);
        c.Solid(P("M28 62 Q64 8 100 62 Z"), M(0x6C74C8, 0.5f, 0, 0.12f), 20);
        var dice = new Random(4);
        for (int i = 0; i < 34; i++)
        {
            float x = 34 + dice.NextSingle() * 60, y = 60 - dice.NextSingle() * 34 * (1 - MathF.Abs(x - 64) / 34);
            c.Fill(Star(x, y, 2 + dice.NextSingle() * 4, 4, 0.3f), C(i % 3 == 0 ? 0xFFE890u : 0xC8F4FFu));
        }
        c.Solid(P("M64 58 L112 58 Q108 108 78 114 L64 114 Z").Mirror(), M(0x3C4C90, 0.6f), 18);
        c.Solid(P("M10 54 L118 54 L114 66 L14 66 Z"), coin, 5);
        c.Fill(P("M58 74 Q46 78 48 90 Q52 102 68 98 Q56 94 56 86 Q56 78 66 76 Q62 73 58 74 Z"),
            Palette.GoldLight, Palette.Gold);
        ItemIcons.Glint(c, 84, 22, 9); ItemIcons.Glint(c, 42, 30, 6);
    }

    static void SecondThought(SKCanvas c, int star)
    {
        Ticket(c, 0x2C9C8C, k => k.Solid(
            P("M86 56 A24 24 0 0 0 44 52 L52 57 L34 64 L32 44 L38 48 A32 32 0 0 1 94 56 Z").Plus(
                P("M42 72 A24 24 0 0 0 84 76 L76 71 L94 64 L96 84 L90 80 A32 32 0 0 1 34 72 Z")),
            M(0xF0FFF4, 0.5f), 4, outline: 2));
        Notches(c, 64, 86, star);
    }

    /// <summary>One to seven of them: the grade without its colour.</summary>
    static void Notches(SKCanvas c, float x, float y, int star)
    {
        for (int i = 0; i < star; i++)
            c.Solid(Diamond(x + (i - (star - 1) / 2f) * 11, y, 5, 6), coin, 3, Edge.Chisel, 1.3f, 1.3f);
    }

    static void Whetstone(SKCanvas c, SKColor hue, int star)
    {
        c.RotateDegrees(-16, 64, 64);
        c.Solid(P("M8 62 L34 40 L120 40 L118 66 L92 90 L8 90 Z"), M(0x70788C, 0.2f, 0, 0.14f), 6);
        c.Solid(P("M12 60 L36 43 L116 43 L92 62 Z"), Material.Of(Palette.Mix(C(0xB8C0D0), hue, 0.45f), 0.4f, 0, 0.08f),
            5, outline: 1.5f);
        c.Solid(P("M12 66 L92 66 L92 86 L12 86 Z"), Material.Of(hue.Darker(0.15f), 0.2f, 0, 0.12f), 4, outline: 1.5f);
        Notches(c, 52, 76, star);
        ItemIcons.Glint(c, 84, 50, 5 + star);
    }

    static void Chest(SKCanvas c, bool rare, bool open)
    {
        Material wood = rare ? M(0x5CB8D8, 0.6f) : M(0x9C7050, 0.15f, 0, 0.12f),
            band = rare ? M(0xFFF0F4, 0.8f, 0.2f) : M(0x8C94A8, 0.4f, 0.5f);
        if (open)
        {
            c.Pool(64, 50, 66, 54, C(rare ? 0xA0F0FFu : 0xFFD860u).Fade(0.95f), SKBlendMode.Plus);
            c.Solid(P("M16 44 Q12 6 38 4 L90 4 Q116 6 112 44 L100 54 L28 54 Z"), wood, 12);
            c.Fill(P("M22 44 Q22 18 40 16 L88 16 Q106 18 106 44 Z"), C(0x2C2038));
            c.Fill(P("M20 62 Q64 14 108 62 Z"), SKColors.White, C(rare ? 0x80E8FFu : 0xFFC840u));
            if (rare)
                foreach (var (x, y, r) in new[] { (36f, 54f, 9f), (58f, 47f, 11f), (82f, 52f, 10f) })
                    c.Solid(Disc(x, y, r), M(0xFFF4F8, 0.9f), r, outline: 1.8f);
            else foreach (var (x, y, r) in new[] { (38f, 54f, 10f), (62f, 46f, 12f), (86f, 54f, 10f) })
                c.Solid(Disc(x, y, r), coin, 4, outline: 1.8f);
        }
        else c.Solid(P("M12 62 Q10 20 34 18 L94 18 Q118 20 116 62 Z"), wood, 22);
        c.Solid(Cut(14, 58, 100, 56, 5), wood, 10);
        if (!rare) for (int y = 76; y < 108; y += 15) c.Line(P($"M16 {y} L112 {y}"), 2, wood.Dark.Darker(0.4f));
        foreach (float x in (float[])[20, 92])
        {
            if (!open) c.Solid(P($"M{x} 62 L{x} 19 Q{x + 8} 15 {x + 16} 19 L{x + 16} 62 Z"), band, 5, outline: 1.6f);
            c.Solid(Cut(x, 62, 16, 52, 2), band, 5, outline: 1.6f);
        }
        c.Solid(Cut(9, 55, 110, 13, 3), band, 5);
        if (rare)
        {
            // A shell for a lock.
            c.Solid(P("M64 50 Q84 52 86 70 L74 90 L64 92 Z").Mirror(), M(0xFFC0D0, 0.7f), 8);
            foreach (float x in (float[])[-12, 0, 12])
                c.Line(P($"M{64 + x * 0.3f} 88 L{64 + x * 1.2f} 58"), 1.8f, C(0xB05878));
            c.Solid(Disc(64, 84, 8), M(0xFFF8FC, 0.9f), 8, outline: 1.8f);
        }
        else
        {
            c.Solid(P("M64 50 L80 55 L78 76 L64 86 Z").Mirror(), band, 6);
            c.Fill(P("M60 62 L68 62 L70 74 L58 74 Z"), C(0x1C1420));
            // Driftwood: a starfish that came along.
            c.Solid(Star(100, 98, 13, 5, 0.5f), M(0xF07848, 0.3f, 0, 0.1f), 5, outline: 1.8f);
        }
    }

    /// <summary>Pockets' cart: more pots than wheels.</summary>
    static void Cart(SKCanvas c)
    {
        c.Solid(P("M14 24 Q64 -12 114 24 L108 40 Q64 12 20 40 Z"), M(0xE05060, 0.3f), 8);
        for (int i = 0; i < 3; i++)
            c.Fill(P($"M{34 + i * 22} {13 - (i == 1 ? 6 : 0)} L{44 + i * 22} {10 - (i == 1 ? 5 : -1)} " +
                $"L{42 + i * 22} {29 - (i == 1 ? 3 : 0)} L{35 + i * 20} {30 - (i == 1 ? 3 : 0)} Z"), C(0xFFF0DC));
        foreach (float x in (float[])[24, 102]) c.Solid(Cut(x - 3, 30, 6, 40, 1), M(0x8A5A3C), 3);
        foreach (var (item, x, y, s) in new[]
        {
            (Item.Potion, 44f, 54f, 0.34f), (Item.Orb, 84f, 54f, 0.34f), (Item.Scroll, 65f, 46f, 0.32f)
        })
        {
            using (c.At(x, y, s))
            {
                c.Translate(-64, -64);
                ItemIcons.Draw(c, item, 3, 2);
            }
        }
        c.Solid(P("M8 64 L120 64 L108 98 L20 98 Z"), M(0xB87C48, 0.2f, 0, 0.08f), 8);
        c.Line(P("M13 76 L115 76 M17 87 L111 87"), 2.2f, C(0x6A3C24));
        c.Solid(Cut(6, 60, 116, 8, 2), coin, 4);
        foreach (float x in (float[])[36, 94])
        {
            c.Solid(Disc(x, 102, 21).Less(Disc(x, 102, 14)), M(0x7A4A30, 0.2f), 4);
            for (int i = 0; i < 4; i++)
            {
                c.Save();
                c.RotateDegrees(i * 45 + 12, x, 102);
                c.Line(P($"M{x - 15} 102 L{x + 15} 102"), 3.4f, C(0x7A4A30));
                c.Restore();
            }
            c.Solid(Disc(x, 102, 6), coin, 5, outline: 1.6f);
        }
    }
}
