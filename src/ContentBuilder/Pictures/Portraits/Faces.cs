using Brightmere.ContentBuilder.Figures;
using SkiaSharp;
using static Brightmere.ContentBuilder.Pictures.Paint;
using static Brightmere.ContentBuilder.Pictures.SkillArt;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>Faces of heroes and monsters in round badges, and the twelve masks with their shards.</summary>
static class Faces
{
    static readonly (string Name, HeroClass Class, uint Ground)[] heroes =
    [
        ("lambast", HeroClass.Fighter, 0x3C78E0), ("phaedra", HeroClass.Lancer, 0xE05060),
        ("reaper", HeroClass.Reaper, 0x9058E0)
    ];

    public static void Heroes(SpriteBook book)
    {
        foreach (var (name, who, ground) in heroes)
            book.Add("face_" + name, 96, 96, c =>
                Badge(c, new Sitter($"{who}-0", "idle", 0.5f, who == HeroClass.Fighter ? -18 : 18), ground, 1.95f));
    }

    public static void Masks(SpriteBook book)
    {
        foreach (var mask in Enum.GetValues<Mask>().Where(m => m != Mask.None))
        {
            string name = mask.ToString().ToLowerInvariant();
            book.Add("mask_" + name, 80, 80, c => Alone(c, mask, 80), 2);
            // the moon when she wore it, for the month's offer
            book.Add("moon_" + name, 200, 200, c =>
            {
                c.Soft(Disc(100, 100, 88), C(0x90D8FF).Fade(0.9f), 12);
                c.Solid(Disc(100, 100, 88), Material.Of(C(0xE8ECFF), 0.3f, 0.1f), 26);
                c.Translate(30, 30);
                Alone(c, mask, 140);
            }, 14);
            book.Add("maskpiece_" + name, 80, 80, c =>
            {
                // A splinter of the mask with the light of the moon at its broken edges.
                var shard = P("M18 12 L50 4 L72 30 L62 50 L68 66 L40 77 L30 58 L8 46 Z");
                c.Soft(shard, C(0x90D8FF).Fade(0.9f), 9);
                c.Save();
                c.ClipPath(shard, SKClipOperation.Intersect, true);
                c.Fill(shard, C(0xE8F4FF), C(0x8CB0E8));
                // to an eye, and on the moon to her dark side
                c.Translate(mask == Mask.Moon ? -72 : -44, mask == Mask.Moon ? -62 : -72);
                c.Scale(2.1f);
                Alone(c, mask, 80);
                c.Restore();
                c.Line(shard, 3.4f, Palette.Ink.Fade(0.8f));
                c.Line(shard, 1.6f, SKColors.White, C(0x90D8FF));
                ItemIcons.Glint(c, 60, 16, 6);
            }, 5);
        }
    }

    /// <summary>The masks as large as a screen shows one alone.</summary>
    public static void WriteMasks(ContentOutput output)
    {
        const int size = 300;
        foreach (var mask in Enum.GetValues<Mask>().Where(m => m != Mask.None))
            Files.Paint(output, $"UI/texture/mask/mask_{mask.ToString().ToLowerInvariant()}.webp", size, size,
                SpriteBook.PixelsPerUnit, c => Alone(c, mask, size));
    }

    static void Alone(SKCanvas c, Mask mask, float size)
    {
        int pixels = c.Pixels(size);
        using var shadow = SKImageFilter.CreateDropShadow(0, 3, 2.5f, 2.5f, Palette.Ink.Fade(0.7f));
        using var paint = new SKPaint { ImageFilter = shadow };
        c.Draw(FigurePortraits.Mask(pixels, pixels, mask), 0, 0, size, size, paint);
    }

    public static void Monsters(SpriteBook book)
    {
        foreach (var monster in Figures.Monsters.All)
        {
            uint ground = monster.Home switch
            {
                "forest" => 0x4CA84Cu,
                "stone" => 0x4C88D8u,
                "ruined" => 0x7C58C0u,
                "lava" => 0xD05830u,
                _ => 0xD8A040u
            };
            var (sitter, heads) = Showing(monster.Name);
            book.Add("face_" + Sittings.Key(monster.Name), 96, 96, c => Badge(c, sitter, ground, heads));
        }
        Words.Names(book, Figures.Monsters.All.Select(m => m.Name));
    }

    /// <summary>The moment and the side in which a monster's face isn't hidden by shield, hat or horns,
    /// and how near.</summary>
    internal static (Sitter Sitter, float Heads) Showing(string monster) => monster switch
    {
        "Jackal Guard" => (new(monster, "angry", 0.5f, 18), 2.1f),
        "Hollow Guard" => (new(monster, "angry", 0.9f, 18), 2.2f),
        "Lamplighter" => (new(monster, "angry", 0.5f, 40), 1.9f),
        "Gravedigger" => (new(monster, "angry", 0.5f, 40), 1.6f),
        "Waxling" => (new(monster, "hit1", 0.15f, 18), 2.1f),
        "Kettleback" => (new(monster, "idle", 0.4f, 0), 3.2f),
        "Meander" => (new(monster, "idle", 0.4f, 40), 2.2f),
        "Tether" or "Gildbeak" => (new(monster, "idle", 0.4f, 50), 2.1f),
        _ => (new(monster, "idle", 0.4f, 18),
            monster switch { "Lady Vesper" => 0.85f, "Queen Noon" => 1.5f, _ => 1.95f })
    };

    internal static void Badge(SKCanvas c, Sitter sitter, uint ground, float heads)
    {
        c.ClipPath(Disc(48, 48, 47), SKClipOperation.Intersect, true);
        c.Fill(Disc(48, 48, 48), C(ground).Lighter(0.35f), C(ground), C(ground).Darker(0.6f));
        c.Pool(40, 34, 46, 40, SKColors.White.Fade(0.35f));
        int size = c.Pixels(96);
        c.Draw(FigurePortraits.Head(size, size, sitter, heads: heads), 0, 3, 96, 96);
        c.Inner(Disc(48, 48, 47), Palette.Ink.Fade(0.6f), 7);
    }
}
