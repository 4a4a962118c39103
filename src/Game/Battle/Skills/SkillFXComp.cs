using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The box that a skill hits, before its caster: it starts at the front of his body.</summary>
public sealed class RangeParameter
{
    public float Distance, Height, Depth, CenterX, CenterY, CenterZ;
}

/// <summary>A step of slow motion: it begins some time after the one before.</summary>
public sealed class SlowInfo
{
    public float Scale = 1, Start, Duration = 1;
}

/// <summary>How victims in the air are thrown up once more.</summary>
public sealed class AirbounceStuff
{
    public bool Use;
    public float Speed = 1;
    /// <summary>Degrees above the ground.</summary>
    public float Angle = 45;
}

/// <summary>How a skill looks, how long it strikes, where it hits and what it does to the bodies of
/// its victims.</summary>
public sealed class SkillFXComp
{
    /// <summary>Seconds in which the caster is busy, at attack speed 1.</summary>
    public float FiringTime = 1;
    public RangeParameter? Range;
    public TargetStatusGroup? TargetStatusGroup;
    /// <summary>The caster turns to where he is steered before he strikes.</summary>
    public bool IsViewHorz = true;
    public NormalStuff? _attackFxStuff;
    public float _startTimeforAttackSlow;
    public SlowInfo[]? _attackSlowInfos;
    public CameraShakeInfo? _eventCamShakeInfo;
    /// <summary>What its owner shows at the first blow, the second and so on.</summary>
    public FXStuff?[] _blowFxStuffs = [];
    public FXStuff? _eventFxStuff, _eventTargetFxStuff, _eventTargetStatusFxStuff;
    public PauseStuff? _eventPauseStuff;
    public AnimationCurve? _damageTrembleCurve, _targetPushedCurve;
    public AirbounceStuff? _airbounceStuff;

    public NormalStuff? AttackFxStuff { get => _attackFxStuff; set => _attackFxStuff = value; }
    public float StartTimeForAttackSlow => _startTimeforAttackSlow;
    public SlowInfo[] AttackSlowInfos => _attackSlowInfos ??= [];
    public CameraShakeInfo? EventCameraShakeInfo => _eventCamShakeInfo;
    public FXStuff? EventFxStuff { get => _eventFxStuff; set => _eventFxStuff = value; }
    public FXStuff? EventTargetFxStuff { get => _eventTargetFxStuff; set => _eventTargetFxStuff = value; }
    public FXStuff? EventTargetStatusFxStuff
    {
        get => _eventTargetStatusFxStuff;
        set => _eventTargetStatusFxStuff = value;
    }
    public PauseStuff? EventPauseStuff { get => _eventPauseStuff; set => _eventPauseStuff = value; }
    public AnimationCurve? DamageTrembleCurve => _damageTrembleCurve;
    public AnimationCurve? TargetPushedCurve => _targetPushedCurve;
    public AirbounceStuff? AirBounceStuff => _airbounceStuff;
}
