using SkiaSharp;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>A family of equipment whose pieces look made by one hand: its metals, its cloth,
/// its stone and its sign.</summary>
/// <param name="Name">As in the sprites' names.</param>
/// <param name="Star">The star grade at which the set begins.</param>
sealed record GearSet(string Name, int Star, Material Body, Material Trim, uint Cloth, uint Stone, string Sign)
{
    static Material Metal(uint rgb) => Material.Of(new SKColor(0xFF000000 | rgb), 0.55f, 0.8f);
    static Material Rough(uint rgb, float grain = 0.09f) =>
        Material.Of(new SKColor(0xFF000000 | rgb), 0.2f, 0.1f, grain);
    static Material Smooth(uint rgb) => Material.Of(new SKColor(0xFF000000 | rgb), 0.75f, 0.15f);

    // Signs in a box from -10 to 10.
    public static readonly GearSet[] All =
    [
        new("kitchen", 1, Metal(0xB87A58), Rough(0x9A6A44), 0xC85848, 0xF0C080,
            "M-2 -9 L2 -9 L2 0 Q8 4 0 9 Q-8 4 -2 0 Z"),
        new("barrel", 1, Rough(0x9C6C42), Metal(0x6E7480), 0x7A5A3C, 0xC89858,
            "M-5 -9 L5 -9 Q9 0 5 9 L-5 9 Q-9 0 -5 -9 Z"),
        new("rainy_day", 1, Metal(0x8C9AAC), Rough(0xD8B048, 0.03f), 0x4C6C94, 0x84C4E8,
            "M0 -9 Q8 2 6 5 Q4 9 0 9 Q-4 9 -6 5 Q-8 2 0 -9 Z"),
        new("nettle", 2, Metal(0x9CB0A0), Rough(0x5C8A3C), 0x3E7C3C, 0x90E050,
            "M0 -10 L3 -5 L8 -6 L6 0 L8 5 L2 4 L0 10 L-2 4 L-8 5 L-6 0 L-8 -6 L-3 -5 Z"),
        new("cobble", 2, Rough(0x9A98A4, 0.14f), Metal(0x7C8494), 0x5C6478, 0xA8C0D0,
            "M-9 2 L-6 -6 L2 -8 L9 -2 L7 7 L-5 8 Z"),
        new("honey", 2, Smooth(0xE8A838), Rough(0x8A5A34), 0xB87828, 0xFFC848,
            "M0 -9 L8 -4.5 L8 4.5 L0 9 L-8 4.5 L-8 -4.5 Z"),
        new("gildbeak", 3, Smooth(0xF0EAE0), Metal(0xE0A838), 0x3C64B8, 0x58A8F8,
            "M-8 -5 Q2 -10 9 -2 L4 1 L7 7 Q-2 8 -8 2 Z"),
        new("portcullis", 3, Metal(0x5C6478), Metal(0x9098AC), 0x8C2C40, 0xE84858,
            "M-8 -8 L8 -8 L8 4 L5 8 L2 4 L0 8 L-2 4 L-5 8 L-8 4 Z"),
        new("market_day", 3, Metal(0xC8D0D8), Metal(0xE8A040), 0xE06838, 0x38C8B0,
            "M-9 -2 L-6 -8 L6 -8 L9 -2 Q6 3 3 -2 Q0 3 -3 -2 Q-6 3 -9 -2 Z M-6 4 L6 4 L6 8 L-6 8 Z"),
        new("vesper", 4, Metal(0xC4B8E0), Metal(0xE8E4F4), 0x6C4CA8, 0xD088FF,
            "M3 -9 Q-9 -7 -8 2 Q-6 10 5 8 Q-3 4 -2 -2 Q-1 -7 3 -9 Z"),
        new("old_toll", 4, Metal(0x6CA090), Metal(0xC08848), 0x34685C, 0x70F0C0,
            "M-2 -9 L2 -9 Q6 -6 6 2 L9 6 L-9 6 L-6 2 Q-6 -6 -2 -9 Z M-2 7 L2 7 L0 10 Z"),
        new("candlewax", 4, Smooth(0xF4E4C4), Metal(0xC89848), 0x9C5444, 0xFFA838,
            "M0 -10 Q5 -5 2 -2 L4 -1 L4 9 L-4 9 L-4 -1 L-2 -2 Q-5 -5 0 -10 Z"),
        new("slag", 5, Rough(0x4A4450, 0.12f), Metal(0xF07028), 0x7C2420, 0xFF6820, "M-9 8 L-4 -3 L-1 2 L3 -9 L9 8 Z"),
        new("kettleback", 5, Metal(0x3C9098), Metal(0xF08040), 0x2C6478, 0xFF7850,
            "M-9 -8 L-4 -2 L4 -2 L9 -8 L8 2 Q4 9 0 9 Q-4 9 -8 2 Z"),
        new("hearth", 5, Rough(0xB85C44, 0.07f), Metal(0xE8B858), 0x8C3038, 0xFFB040,
            "M-9 0 L0 -9 L9 0 L6 0 L6 9 L-6 9 L-6 0 Z"),
        new("long_noon", 6, Metal(0xFFD860), Smooth(0xFFFBEA), 0xE88C28, 0xFFF080,
            "M0 -10 L3 -3 L10 0 L3 3 L0 10 L-3 3 L-10 0 L-3 -3 Z"),
        new("colossus", 6, Rough(0xD8B884, 0.10f), Metal(0x30A8A0), 0xA86840, 0x40E0D8,
            "M-7 9 L-8 -4 Q-8 -9 0 -9 Q8 -9 8 -4 L7 9 L3 9 L3 3 L-3 3 L-3 9 Z"),
        new("oasis", 6, Smooth(0x58D0B0), Metal(0xF0D890), 0x2C9C6C, 0x60F0FF,
            "M-1 10 L-1 0 Q-9 2 -10 -4 Q-4 -6 -1 -3 Q-5 -9 1 -10 Q4 -6 1 -3 Q6 -7 10 -3 Q8 3 1 0 L2 10 Z"),
        new("first_evening", 7, Metal(0x6058B8), Metal(0xF8B8A0), 0x342C7C, 0xFFC0E8,
            "M0 -10 L2 -2 L10 0 L2 2 L0 10 L-2 2 L-10 0 L-2 -2 Z M7 -9 L8 -6 L10 -5 L8 -4 L7 -1 L6 -4 L4 -5 L6 -6 Z"),
        new("ninth_pull", 7, Metal(0x98B4DC), Metal(0x4C5C80), 0x2C4478, 0x80D0FF,
            "M-9 0 Q-9 -5 -4 -5 L0 -5 L0 -2 L-4 -2 Q-6 -2 -6 0 Q-6 2 -4 2 L0 2 L0 5 L-4 5 Q-9 5 -9 0 Z " +
            "M9 0 Q9 -5 4 -5 L2 -5 L2 -2 L4 -2 Q6 -2 6 0 Q6 2 4 2 L2 2 L2 5 L4 5 Q9 5 9 0 Z"),
        new("high_tide", 7, Smooth(0x48C8E0), Smooth(0xFFF0F4), 0x1C7CA8, 0xA0FFF0,
            "M-10 4 Q-8 -8 3 -8 Q9 -7 8 -2 Q5 -5 2 -3 Q-1 0 3 3 Q6 5 10 4 L10 8 L-10 8 Z"),
    ];

    public SKColor Hue => new(0xFF000000 | Stone);
}
