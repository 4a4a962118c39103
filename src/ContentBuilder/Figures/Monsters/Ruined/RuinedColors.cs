namespace Brightmere.ContentBuilder.Figures;

/// <summary>What the monsters of the ruins share: pale bone and wax, verdigris, and light that should have gone out
/// long ago.</summary>
static class RuinedColors
{
    public const uint Ivory = 0xf3e8cf, Gloom = 0x33265a, Ghost = 0x7ff5e0, Brass = 0xd9a648;
}
