namespace Brightmere.Engine;

/// <summary>A component that is seen: it has a material of its own.</summary>
public abstract class Visual : Component
{
    Material? material;
    public Material Material => material ??= MakeMaterial();
    protected virtual Material MakeMaterial() => new();
}
