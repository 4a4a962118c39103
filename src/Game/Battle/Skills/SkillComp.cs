using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

public enum Skill_State { Ready, Attack, AttackEvent, FinishEvent, Waiting, Max }

public delegate void delegateOnHit(int hitCount);
public delegate void delegateOnFinishSkill();

/// <summary>One skill of one character, ready to be cast. It does nothing yet.</summary>
public sealed partial class SkillComp : Component
{
    public event delegateOnHit? OnHit;
    public event delegateOnFinishSkill? OnFinishSkill;
    /// <summary>The cast is broken off; effects that it began end themselves.</summary>
    public event DefaultDelegate? CancelEffectEvent;

    public int Grade { set { } }
    public int SkillID => 0;
    public int NextSkillID => 0;
    public int AlternativeSkillIDInFury => 0;
    public int SkillObjectID => 0;
    public string SpriteName => "";
    public string? SkillName => null;
    public RangeParameter? Range => null;
    public bool IsReady => SkillState == Skill_State.Ready;
    public bool IsFiringTime => false;
    public bool IsProcessing => false;
    public float FiringTime => 0;
    public bool IsWaitingNextSkill => false;
    public bool IsCooltime => false;
    public float CoolTime => 0;
    public float CoolStartTime { get; set; }
    public float Arg => 0;
    public bool IsPlayingSkillAnimation => false;
    public int SkillPriority => 0;
    public int SkillEneryValue => 0;
    public RANGETYPE RangeType => RANGETYPE.NONE;
    public BoxCollider? Collider => null;
    public Skill_State SkillState => Skill_State.Ready;

    public bool Init(int skillID, Node owner) => false;
    public bool GO() => false;
    public void Cancel() => CancelEffect();
    public void CancelEffect() => CancelEffectEvent?.Invoke();
    public float PlayAttackFX() => 0;
    public void FindEnemyTarget(ref List<TargetInfo>? targetList) => targetList?.Clear();
    public SKILLOBJECTTYPE GetSkillObjectType() => SKILLOBJECTTYPE.NONE;

    void Finish(int hits) { OnHit?.Invoke(hits); OnFinishSkill?.Invoke(); }
}
