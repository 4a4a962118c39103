using SkiaSharp;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>What one item is made of: a grade and a variant, or a set, give materials, hue and proportions,
/// so few painters give many items.</summary>
sealed class ItemLook
{
    /// <summary>From 0, plain, to 6.</summary>
    public readonly int Grade;
    public readonly Material Body, Trim, Cloth, Dark;
    public readonly SKColor Hue;
    /// <summary>The sign that a set's pieces carry.</summary>
    public readonly SKPath? Sign;
    /// <summary>The outline of blades: straight, like a leaf or curved. The three sets of a star differ in
    /// it.</summary>
    public readonly int Form;
    readonly uint seed;

    static readonly (uint Body, uint Trim)[] metals =
    [
        (0x8D8F96, 0x8A6A48), (0xA9B2B4, 0xA07A45), (0xA6BAD6, 0xC8CED8), (0x8C83B8, 0xD9A445),
        (0xE9DFC8, 0xE8A93A), (0x5B4A58, 0xE8A93A), (0x9FD8DC, 0xF2E3B0),
    ];

    public ItemLook(int grade, int variant)
    {
        Grade = Math.Clamp(grade, 0, metals.Length - 1);
        seed = (uint)(variant * 7919 + 17);
        Palette.Grade[Grade].ToHsl(out float h, out float s, out float l);
        Hue = SKColor.FromHsl((h + (R(9) - 0.5f) * 36 + 360) % 360, Grade == 0 ? 24 : s, l);
        Body = Material.Of(new SKColor(0xFF000000 | metals[Grade].Body), 0.55f, 0.8f);
        Trim = Material.Of(new SKColor(0xFF000000 | metals[Grade].Trim), 0.6f, 0.75f);
        Cloth = Material.Of(Palette.Mix(Hue, Palette.Ink, 0.25f), 0.12f, 0, 0.05f);
        Dark = Material.Of(new SKColor(0xFF4A3340), 0.15f, 0, 0.10f);
    }

    public ItemLook(GearSet set)
    {
        Grade = set.Star - 1;
        Form = Array.IndexOf(GearSet.All, set) % 3;
        seed = (uint)(Array.IndexOf(GearSet.All, set) * 7919 + 311);
        Hue = set.Hue;
        Body = set.Body;
        Trim = set.Trim;
        Cloth = Material.Of(new SKColor(0xFF000000 | set.Cloth), 0.12f, 0, 0.05f);
        Dark = Material.Of(Palette.Mix(new SKColor(0xFF4A3340), new SKColor(0xFF000000 | set.Cloth), 0.3f),
            0.15f, 0, 0.10f);
        Sign = Paint.P(set.Sign);
    }

    /// <summary>A fixed number from 0 to 1 for the nth proportion of this item.</summary>
    public float R(int n)
    {
        uint x = (seed + (uint)n * 2654435761) * 2246822519;
        x = (x ^ (x >> 15)) * 3266489917;
        return ((x >> 12) & 1023) / 1023f;
    }
    public float R(int n, float from, float to) => from + R(n) * (to - from);
}
