using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A part of a body that can be tinted, with the colours that are its own.</summary>
public sealed class DamageMaterial
{
    public Visual DamageTargetRenderer = null!;
    public Color HightlightColor, ShadowColor;
    public string OriginShader = "";
}

/// <summary>How a body burns away after its death.</summary>
public sealed class DeathMaterial
{
    public string DissolveShader = "", DissolvePattern = "";
    public Color DissolveEmissionColor;
    public float DissolveSpeed = .1f;
}
