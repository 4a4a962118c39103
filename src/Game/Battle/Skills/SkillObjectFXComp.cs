using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>How a family of skill objects looks and sounds, with the numbers of its course;
/// each kind reads its own.</summary>
public sealed class SkillObjectFXComp
{
    public float[] Arg = [];
    public TargetStatusGroup TargetStatusGroup = new();
    /// <summary>As a rule the object's own body, and its end.</summary>
    public FXStuff FirstFX = new(), SecondFX = new();
    public FXStuff[] ExtraFXs = [];
    public MeshAnimStuff MeshAnimStuff = new();
    public FXStuff EventTargetFx = new(), EventTargetStatusFx = new();
    public AnimationCurve? EventTargetStatusPushedCurve;
    public AirbounceStuff EventTargetStatusAirBounceStuff = new();
    public CameraShakeInfo EventTargetCameraShakeInfo = new();
    public AnimationCurve? EventTargetDamageTrembleCurve;
    public PauseStuff EventTargetPauseStuff = new();
    public SlowInfo[] EventTargetSlowInfos = [];
    public CameraShakeInfo EventCameraShakeInfo = new();
}
