using Brightmere.ContentBuilder.Figures;
using SkiaSharp;
using static Brightmere.ContentBuilder.Pictures.Paint;
using static Brightmere.ContentBuilder.Pictures.SkillArt;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>Townspeople, and whole figures as pictures of their own.</summary>
static class People
{
    /// <summary>The jackal who deserted looks like those who didn't. His shield would hide his face.</summary>
    static readonly Sitter numa = new("Jackal Guard", "stun", .4f, 18);

    internal static IEnumerable<(string Name, Sitter Sitter, float Heads)> All =>
        Townsfolk.Names.Select(n => (n, new Sitter(n, Townsfolk.Talk, .5f, 16), 2.15f)).Append(("numa", numa, 1.9f));

    static uint Ground(string name) => name switch
    {
        "bertil" or "wenna" or "pock" => 0x4CA84C,
        "minna" or "hanna" or "ledger" or "bess" => 0x4C88D8,
        "elspeth" or "taper" or "ibbet" => 0x7C58C0,
        "nan" or "hulda" or "scorch" => 0xD05830,
        "samir" or "dalal" or "numa" or "colossus" => 0xD8A040,
        _ => 0x3C98A8
    };

    public static void Make(SpriteBook book)
    {
        foreach (var (name, sitter, heads) in All)
            book.Add("face_" + name, 96, 96, c => Faces.Badge(c, sitter, Ground(name), heads));
        // The tide bell speaks for the game itself.
        book.Add("face_gm", 96, 96, c =>
        {
            c.ClipPath(Disc(48, 48, 47), SKClipOperation.Intersect, true);
            c.Fill(Disc(48, 48, 48), C(0x5C88E8), C(0x2C3C90), C(0x101840));
            for (int i = 0; i < 12; i++)
                c.Fill(Star(10 + i * 37 % 80, 8 + i * 23 % 50, 2 + i % 3, 4, 0.3f), SKColors.White.Fade(0.8f));
            Scenes.MoonFace(c, 48, 50, 33, -8, pleased: true);
            c.Inner(Disc(48, 48, 47), Palette.Ink.Fade(0.6f), 7);
        });
        // Behind the slots of what is worn.
        foreach (var (name, who) in new[] { ("inven_man", HeroClass.Fighter), ("inven_woman", HeroClass.Lancer) })
            book.Add(name, 280, 400, c =>
            {
                var figure = FigurePortraits.Whole(c.Pixels(280), c.Pixels(400),
                    new Sitter($"{who}-0", "calm", 0.3f, 8));
                using var flat = SKColorFilter.CreateColorMatrix([
                    0.10f, 0.10f, 0.10f, 0, 0.20f, 0.12f, 0.12f, 0.12f, 0, 0.26f, 0.16f, 0.16f,
                    0.16f, 0, 0.42f, 0, 0, 0, 0.62f, 0
                ]);
                using var paint = new SKPaint { ColorFilter = flat };
                c.Draw(figure, 0, 0, 280, 400, paint);
            });
        foreach (string leader in (string[])["Cobbleheart", "Rosemaw", "Gildbeak", "Old Toll", "Kettleback",
            "Meander", "Tether", "Queen Noon"])
            book.Add("boss_" + Sittings.Key(leader), 140, 150, c => Banner(c, leader), 6);
    }

    /// <summary>A warband's banner with its leader's head.</summary>
    static void Banner(SKCanvas c, string leader)
    {
        var cloth = P("M14 20 L126 20 L126 118 L98 104 L70 146 L42 104 L14 118 Z");
        c.Solid(cloth, Material.Of(C(0xA82C40), 0.15f, 0, 0.03f), 9, outline: 2.4f);
        c.Line(P("M21 27 L119 27 L119 107 L97 96 L70 134 L43 96 L21 107 Z"), 2.4f, Palette.GoldLight, Palette.Gold);
        c.Fill(Disc(70, 70, 46), C(0xFFC880), C(0xE07840), C(0x7C2438));
        c.Save();
        c.ClipPath(Disc(70, 70, 46), SKClipOperation.Intersect, true);
        int size = c.Pixels(104);
        var (sitter, heads) = Faces.Showing(leader);
        c.Draw(FigurePortraits.Head(size, size, sitter, heads: heads), 18, 20, 104, 104);
        c.Restore();
        c.Solid(Disc(70, 70, 50).Less(Disc(70, 70, 44)), Metals.Gold, 3, outline: 1.6f);
        c.Solid(Cut(4, 12, 132, 11, 4), Material.Of(C(0x9A6A44), 0.2f, 0, 0.06f), 4);
        foreach (float x in (float[])[4, 136])
            c.Solid(Diamond(x, 17.5f, 9, 11), Metals.Gold, 5, Edge.Chisel, 1.8f, 1.3f);
    }

    /// <summary>Large pictures with clear ground: who speaks, who fights, and the dreams that wade ashore.</summary>
    public static void Write(ContentOutput output)
    {
        Parallel.ForEach(All, p => Files.Paint(output, $"UI/texture/npc/npc_{p.Name}.webp", 520, 480, 1.25f, c =>
            c.Draw(FigurePortraits.Bust(c.Pixels(520), c.Pixels(480), p.Sitter), 0, 0, 520, 480)));
        Parallel.ForEach(
            new[] { ("lambast", "Fighter-4"), ("phaedra", "Lancer-4"), ("reaper", "Reaper-4") },
            hero => Files.Paint(output, $"UI/texture/hero/{hero.Item1}.webp", 480, 640, SpriteBook.PixelsPerUnit, c =>
            c.Draw(FigurePortraits.Whole(c.Pixels(480), c.Pixels(640), new Sitter(hero.Item2, "idle", 0.5f, 14)),
                0, 0, 480, 640)));
        Parallel.ForEach((string[])["Cobbleheart", "Kettleback", "Gildbeak", "Lord Portcullis", "Old Toll",
            "Tether", "Queen Noon"], boss =>
        {
            string key = Sittings.Key(boss);
            var sitter = new Sitter(boss, "idle", 0.4f, 22);
            var light = new Glow
            {
                Sun = new(0.86f, 0.96f, 1.16f), Shade = new(0.66f, 0.66f, 1.12f), Rim = new(0.34f, 0.46f, 0.62f)
            };
            foreach (var (end, width, height) in new[] { ("", 620, 560), ("_title", 420, 300), ("_tooltip", 220, 220) })
                Files.Paint(output, $"UI/texture/npc/{key}{end}.webp", width, height, 1.25f,
                    c => Dream(c, sitter, light, width, height, end == "_tooltip"));
        });
    }

    /// <summary>A figure with the shine of moonlit water about it.</summary>
    static void Dream(SKCanvas c, Sitter sitter, Glow light, float width, float height, bool head)
    {
        c.Pool(width / 2, height * 0.52f, width * 0.5f, height * 0.5f, C(0x70B8FF).Fade(0.6f));
        using var aura = SKImageFilter.CreateDropShadow(0, 0, 9, 9, C(0x90E0FF).Fade(0.9f));
        using var paint = new SKPaint { ImageFilter = aura };
        int w = c.Pixels(width), h = c.Pixels(height);
        c.Draw(head ? FigurePortraits.Head(w, h, sitter, light, 2.2f)
            : FigurePortraits.Whole(w, h, sitter, light, 0.06f), 0, 0, width, height, paint);
        var dice = new Random((int)width);
        for (int i = 0; i < 22; i++)
        {
            float x = dice.NextSingle() * width, y = dice.NextSingle() * height, r = 2 + 5 * dice.NextSingle();
            c.Line(Disc(x, y, r), 1.2f, SKColors.White.Fade(0.5f));
            c.Fill(Disc(x - r * 0.3f, y - r * 0.3f, r * 0.25f), SKColors.White.Fade(0.8f));
        }
    }
}
