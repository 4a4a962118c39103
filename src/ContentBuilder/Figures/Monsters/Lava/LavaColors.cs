namespace Brightmere.ContentBuilder.Figures;

/// <summary>What the monsters of the lava fields share: basalt that cracks over fire, soot, iron.</summary>
static class LavaColors
{
    public const uint Basalt = 0xa08a8c, Crust = 0xcab4ac, Soot = 0x704c50, Ember = 0xff7a22, Core = 0xffe070,
        Iron = 0x8a8ca4, Brass = 0xe0a040, Horn = 0xf0dcb8;
}
