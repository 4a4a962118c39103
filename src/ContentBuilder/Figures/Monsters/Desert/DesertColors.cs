namespace Brightmere.ContentBuilder.Figures;

/// <summary>What the monsters of the desert share: gold, lapis and linen, bleached by the sun.</summary>
static class DesertColors
{
    public const uint Gold = 0xf6be3c, Lapis = 0x2d62c4, Sea = 0x2fc8b8, Linen = 0xf6e6c4, Clay = 0xd0603c,
        Night = 0x4b4070, Sand = 0xe2b070, Brown = 0x8c5234;
}
