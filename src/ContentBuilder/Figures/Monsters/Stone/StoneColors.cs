namespace Brightmere.ContentBuilder.Figures;

/// <summary>What the monsters of the stone city share: each wears the city's crimson and brass.</summary>
static class StoneColors
{
    public const uint Crimson = 0xd8324a, Wine = 0x8a1f40, Brass = 0xf2b440, Slate = 0x5f7196, Iron = 0xa9b8d2,
        Pale = 0xc6d4ee, Ink = 0x2e2a48, Teal = 0x4fb0a6, Wood = 0x8a5a3a;
}
