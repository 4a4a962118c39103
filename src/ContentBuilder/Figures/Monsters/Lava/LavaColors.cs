namespace Brightmere.ContentBuilder.Figures;

/// <summary>What the monsters of the lava fields share: basalt that cracks over fire, soot, iron.</summary>
static class LavaColors
{
    public const uint Basalt = 0x5c5266, Crust = 0x857288, Soot = 0x3c3346, Ember = 0xff7a22, Core = 0xffe070,
        Iron = 0x8a8ca4, Brass = 0xe0a040, Horn = 0xf0dcb8;
}
