using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>How a passive skill looks on its bearer.</summary>
public sealed class PassiveSkillFXComp
{
    public FXStuff? fx, eventTargetFX;
    public bool ApplyColor;
    public Color EffectColor = Color.White;
}
