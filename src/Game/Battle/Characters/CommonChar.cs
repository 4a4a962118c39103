#pragma warning disable CS0169, CS0414, CS0067
using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

public delegate void delegateChangeHP(float HP, float maxHP);
/// <summary>Keeps a position in the battle's area.</summary>
public delegate Vector3 delegateCheckBattleArea(Vector3 pos, Vector3 halfSize);
public delegate void delegateOnDamage(CommonChar victim, float damage);
/// <summary>Asked before a hit; false wards it off.</summary>
public delegate bool DamagedDelegate(DamageInfo info);

/// <summary>Every fighter of a battle. Its life and states are here; the other files have how it moves, is hit, is thrown about and looks.</summary>
public abstract partial class CommonChar : Component
{
    public delegateChangeHP? OnChangeHP;
    public delegateCheckBattleArea? CheckBattleArea;
    public delegateOnDamage? OnDamage;
    /// <summary>Writes a new life; lessons of the tutorial put their own in its place.</summary>
    public DelegateFloat DeleApplyLife = null!;

    protected CharacterProperty _characterProperty = null!;
    public STATUS CurStatus;
    STATUS _prevStatus;
    float _curSpeed, _curSpeedInAI, _curLife;
    protected bool _initialized;
    bool _isRight = true;

    /// <summary>Under confusion, skills of at least this priority don't fire.</summary>
    public int ConfusionPriority = 2;
    /// <summary>Who moves with a lower grade is held up by this character.</summary>
    public int ColliderPassBlockGrade;
    /// <summary>A skill carries the character: it moves itself no more.</summary>
    public bool StopMoveProcess;

    Node _transform = null!;
    BoxCollider _boxCollider = null!;
    protected ActionMgr _actionMgr = null!;
    protected SkillMgr _skillMgr = null!;
    protected PassiveSkillMgr _passiveSkillMgr = null!;
    AnimationEventReceiver? _animHitEventReceiver;
    int _hpbarIndex = -1;

    /// <summary>Asked before each hit; the last answer counts, and false cancels it.</summary>
    public event DamagedDelegate? DamagedEvent;
    /// <summary>A hit has taken the last of its life: effects on it end.</summary>
    public event DefaultDelegate? CancelEffectEvent;
    /// <summary>Game time of the latest hit.</summary>
    public float LatestDamagedTime;

    public CharacterProperty CharProp => _characterProperty;
    public float SpeedInAI { set => _curSpeedInAI = value; }
    public float CurLife { get => _curLife; set => DeleApplyLife(value); }
    public bool IsAir => _transform.Position.Y > 0;
    /// <summary>A hit doesn't kill it: the bomb on it will.</summary>
    public bool IsDeathBomb { get; set; }
    public bool Initialized { get => _initialized; set => _initialized = value; }
    /// <summary>It neither walks nor fights.</summary>
    public bool IsBattleActionBlock { get; set; }
    public Node CharTransform => _transform;
    public BoxCollider CharCollider => _boxCollider;

    public ActionMgr GetActionMgr() => _actionMgr;
    public SkillMgr GetSkillMgr() => _skillMgr;
    public PassiveSkillMgr GetPassiveSkillMgr() => _passiveSkillMgr;
    public AnimationEventReceiver? GetAnimationEventReceiver() => _animHitEventReceiver;
    public bool IsDead() => _curLife <= 0;
    public bool IsMoving() => _curSpeed > 0;

    /// <summary>Takes the character away after its death.</summary>
    public virtual void Despawn(float duration) { }
    protected virtual void onDeathEvent() { }
    public virtual void UseActiveSkill(int skillID) { }
    protected virtual void initOnCreate() { }
    public virtual bool IsAngryModeAnim() => false;
    public virtual void StartAngryMode() { }
    public virtual void EndAngryMode() { }
    public virtual void AIReset() { }
    protected virtual void aICheckTarget(DamageInfo damageInfo) { }
    public virtual void AIRun(bool isOn, bool resetAI) { }
}
