namespace Brightmere.ContentBuilder.Figures;

/// <summary>What the monsters of the forest share: each wears something green that grows.</summary>
static class ForestColors
{
    public const uint Leaf = 0x5fae3a, Lime = 0xb4e04a, Ivory = 0xfff0d0;
}
