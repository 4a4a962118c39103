/*
 * Runs a character's decisions as states whose routines the derived class supplies, along with the
 * target. Decide asks in turn for a target, a skill that reaches and a place to walk to, and
 * writes only _newState; NextState makes that current and starts its routine. AIRun starts and
 * stops the whole. ChangePhase takes back what the old authored phase gave the owner and applies
 * the phase waiting in _nextPhase. _owner must be set before any of this runs.
 */
using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>
/// Decides for a character: stand, walk or strike. Each state is a routine; a decision only says what comes next,
/// and the routine hands over at its next turn.
/// </summary>
public abstract partial class AIFSM : Component
{
    /// <summary>
    /// MaxState is the size of _routines, so a new state goes before it and also needs its case in
    /// NextState.
    /// </summary>
    public enum AI_STATE { None, Idle, Move, Attack, Direction, MaxState }

    protected readonly record struct SkillDataSimpleInfo(int SkillID, bool IsSelectSkill, int SkillPriority);

    /// <summary>The answer for no place to go.</summary>
    protected static readonly Vector3 Nowhere = Vector3.One;
    /// <summary>
    /// Near is both the overlap added to a skill's walking goal and the distance that counts as
    /// arrived, so the two change together.
    /// </summary>
    const float Near = .1f, Patience = .5f;

    /// <summary>
    /// They differ from the start, so that the first NextState has something to do and enters Idle.
    /// </summary>
    AI_STATE _state, _newState = AI_STATE.Idle;
    /// <summary>One for each state, made once: run again, they need no new memory.</summary>
    readonly IEnumerable<Wait>?[] _routines = new IEnumerable<Wait>?[(int)AI_STATE.MaxState];
    protected readonly List<SkillDataSimpleInfo> _listSkillDataInfo = [];
    protected AIData _aiData = null!;
    protected CommonChar _owner = null!;
    protected CommonChar? _target;
    AI_GRADE _aiGrade;
    protected float _routineTime = .5f;
    protected AI_MOVETYPE _aiMoveType = AI_MOVETYPE.TargetPos;
    /// <summary>
    /// _curPhase is in force; _nextPhase only waits until ChangePhase is called.
    /// </summary>
    protected AIData.Phase? _curPhase, _nextPhase;
    protected AIData.Move? _currMove;
    /// <summary>The attacks of each phase that this character has the skills for.</summary>
    protected readonly Dictionary<AIData.Phase, List<AIData.AttackPose>> _attackPoseList = [];
    protected AIData.AttackPoseData? _currSkill;
    protected Vector3 _posTarget, _forward;
    readonly List<int> listCanFireSkillID = [];
    Vector3 _myTempPos;
    float _notMoveTime;

    public AI_STATE State { get => _state; set => _state = value; }
    public AIData.Phase? CurPhase => _curPhase;

    /// <summary>What comes next. Only who is to walk goes on walking.</summary>
    public AI_STATE NewState
    {
        get => _newState;
        set
        {
            _newState = value;
            // Stops the owner at the moment of the decision, before the running routine hands
            // over.
            if (value != AI_STATE.Move) OnMoveStop();
        }
    }

    public abstract CommonChar? Target { get; set; }

    /// <summary>
    /// Hides the component's own OnStart instead of overriding it: a call through Component doesn't
    /// arrive here, so it has to be called on this type.
    /// </summary>
    public new virtual void OnStart() { }
    protected abstract IEnumerable<Wait> NoneState();
    protected abstract IEnumerable<Wait> IdleState();
    protected abstract IEnumerable<Wait> MoveState();
    protected abstract IEnumerable<Wait> AttackState();
    protected virtual IEnumerable<Wait>? DirectionState() => null;

    protected void OnMoveStop() => _owner.Move(0, 0);
    public void CurSkillDelete() => _currSkill = null;

    protected void NextState()
    {
        // Without this, a repeated decision would start a second routine for the same state.
        if (_state == _newState) return;
        _state = _newState;
        // The sequence is kept, but each entry takes a new enumerator and so runs the state from
        // its beginning. Where there is none, as with the base DirectionState, the state changes
        // and nothing starts.
        var routine = _routines[(int)_state] ??= _state switch
        {
            AI_STATE.None => NoneState(),
            AI_STATE.Idle => IdleState(),
            AI_STATE.Move => MoveState(),
            AI_STATE.Attack => AttackState(),
            AI_STATE.Direction => DirectionState(),
            _ => null
        };
        if (routine is not null) StartRoutine(routine.GetEnumerator());
    }

    protected void GoTo(AI_STATE state)
    {
        NewState = state;
        NextState();
    }

    /// <summary>
    /// Turns false as soon as another state is decided, even before NextState has made it current.
    /// </summary>
    protected bool Stays(AI_STATE state) => _state == state && _newState == state;

    /// <summary>Starts it afresh or stops it; resetAI forgets the phase.</summary>
    public void AIRun(bool isOn, bool resetAI)
    {
        // On an inactive node nothing happens at all; the phase isn't forgotten either.
        if (!Node.ActiveInHierarchy) return;
        if (isOn)
        {
            // Idle may be the current state already, and NextState would then start nothing; None
            // makes it differ.
            _state = AI_STATE.None;
            GoTo(AI_STATE.Idle);
        }
        else
        {
            // The repeated search is a delayed call, not a routine, so it is cancelled separately.
            CancelCalls(nameof(InvokeSetTargetPosInRealTime));
            StopAllRoutines();
            OnMoveStop();
            _state = AI_STATE.None;
        }
        if (resetAI) _curPhase = _nextPhase = null;
    }

    /// <summary>Nothing keeps the character from acting.</summary>
    protected bool IsPlayAIStatus(STATUS status)
    {
        // The lull ends when CinematicCamera finishes a move or is hidden; until then the
        // character doesn't act.
        if (_owner.IsDead() || !InGameMain.Inst.IsGameStart || InGameMain.Inst.IsLull
            || (status & STATUS.INVISABLE) != 0)
            return false;
        if (GlobalFunction.IsStatus(status, STATUS.STUN) || GlobalFunction.IsStatus(status, STATUS.FROZEN)
            || GlobalFunction.IsInCCStatus(status))
            return false;
        return !GlobalFunction.IsStatus(status, STATUS.SPAWN) && !GlobalFunction.IsStatus(status, STATUS.DAMAGED);
    }

    protected bool MayAct => IsPlayAIStatus(_owner.CurStatus);
    protected Vector3 Here => _owner.CharTransform.Position;

    protected bool IsIdleTransition() => Target is not { } target || target.IsDead();

    protected bool IsAttackTransition()
    {
        // A search that finds nothing sets null, which also breaks a combo: poses with a
        // ComboIndex then no longer fit.
        _currSkill = FindPossbieSkill();
        return _currSkill is not null;
    }

    protected virtual bool IsMoveTransition()
    {
        if (_owner.CharProp.MoveType == MOVETYPE.FIXTURE) return false;
        // Drawn before the place is asked for, because Random movement takes its area from this
        // move.
        _currMove = GetMove(_curPhase);
        var place = GetTargetPosByMoveType();
        if (Geometry.Same(place, Nowhere)) return false;
        _posTarget = place;
        return true;
    }

    /// <summary>Strike if something reaches, otherwise walk, otherwise stand.</summary>
    protected void Decide() =>
        NewState = IsIdleTransition() ? AI_STATE.Idle : IsAttackTransition() ? AI_STATE.Attack : IsMoveTransition()
            ? AI_STATE.Move : AI_STATE.Idle;

    protected void ViewHorizontal()
    {
        var status = _owner.CurStatus;
        if (Target is not { } target || GlobalFunction.IsStatus(status, STATUS.STUN)
            || GlobalFunction.IsStatus(status, STATUS.FROZEN))
            return;
        // At equal X it turns left. Stunned or frozen it keeps the side it faced.
        if (Here.X < target.CharTransform.Position.X) _owner.ViewRight(); else _owner.ViewLeft();
    }

    protected void MoveStep()
    {
        // Worked out anew from where the character stands, so a goal that was changed on the way
        // counts from the next step. The unit length keeps the distance from changing the speed;
        // Move takes depth before X.
        _forward = Geometry.Unit(_posTarget - Here);
        _owner.Move(_forward.Z, _forward.X);
    }

    protected bool CheckArrive(Vector3 targetPos) => Vector3.Distance(Here, targetPos) <= Near;

    /// <summary>Who doesn't get on for a while looks for something else.</summary>
    protected void CheckNotMoveByBlock()
    {
        // Any change of place starts the count again. Each call adds one frame's time, so the wait
        // is only right when this is called once a frame.
        if (!Geometry.Same(_myTempPos, Here)) { (_myTempPos, _notMoveTime) = (Here, 0); return; }
        _notMoveTime += Clock.Delta;
        if (_notMoveTime < Patience) return;
        NewState = AI_STATE.Idle;
        _notMoveTime = 0;
        // Dropping the target as well makes Decide choose Idle until a new one is set, instead of
        // heading for the same blocked place.
        Target = null;
        Log.Info("##[Info]I am hold, Again AI!!");
    }

    /// <summary>
    /// Elite thinks as often as Smart; Stupid falls to the default of .5. The result also paces the
    /// repeated search of RealTime movement.
    /// </summary>
    static float GetRoutineTime(AI_GRADE grade) =>
        grade switch { AI_GRADE.Normal => .3f, AI_GRADE.Smart or AI_GRADE.Elite => .1f, _ => .5f };
    public float GetRoutineTime() => GetRoutineTime(_aiGrade);

    static STATUS StateOf(AI_SETTING_MY_STATUS state) => state switch
    {
        AI_SETTING_MY_STATUS.INVINCIBLE => STATUS.INVINCIBLE,
        AI_SETTING_MY_STATUS.RESTRICTION => STATUS.RESTRICTION,
        _ => STATUS.SUPERARMOR
    };

    /// <summary>Leaves the old phase and enters the next one.</summary>
    protected void ChangePhase()
    {
        // With no phase waiting it does nothing, so it may be called at any time.
        if (_nextPhase is not { } next) return;
        var abilities = _owner.CharProp.GetAbilityMgr();
        if (_curPhase is { Setting: var old })
        {
            // Takes back exactly what entering added: a SpeedAttack of 1.5 gave .5 and now loses
            // .5, and 1 changes nothing. This and the abilities below only balance if the authored
            // numbers stay the same during the phase.
            abilities.MULTIPLY_ATTACKSPEED -= old.SpeedAttack - 1;
            foreach (var immune in old.ImmuneInfoList) abilities.AddAbility(immune.Ability, -immune.Amount, true);
            foreach (var state in old.SpecialStateInfoList) _owner.RemoveMyStatus(StateOf(state.CharState));
            if (old.PhaseOptionInfoList.Contains(AI_PHASE_OPTION.AngryMode)) _owner.EndAngryMode();
        }
        (_curPhase, _nextPhase) = (next, null);
        var setting = next.Setting;
        // The speed is set, not added, and isn't taken back on leaving; a next phase with 0 goes
        // on with it.
        if (_owner.CharProp.CharType == CHARACTERTYPE.NPC && setting.Speed != 0) _owner.SpeedInAI = setting.Speed;
        abilities.MULTIPLY_ATTACKSPEED += setting.SpeedAttack - 1;
        if (setting.PhaseOptionInfoList.Contains(AI_PHASE_OPTION.AngryMode)) _owner.StartAngryMode();
        foreach (var state in setting.SpecialStateInfoList) _owner.SetMyStatus(StateOf(state.CharState));
        foreach (var immune in setting.ImmuneInfoList) abilities.AddAbility(immune.Ability, immune.Amount, true);
        _aiGrade = setting.AIGrade;
        // Has to follow the grade, which GetRoutineTime reads.
        _routineTime = GetRoutineTime();
        _aiMoveType = next.Action.AIMoveType;
    }

    protected override void OnDestroy()
    {
        _listSkillDataInfo.Clear();
        _attackPoseList.Clear();
        listCanFireSkillID.Clear();
        (_curPhase, _nextPhase, _currMove) = (null, null, null);
        (_currSkill, _target) = (null, null);
    }
}
