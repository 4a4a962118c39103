using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Plays a hero: the player's own in auto battle, and both sides in the arena.
/// It rests while the player steers.</summary>
public sealed class AIPC : AIFSM
{
    public delegate CommonChar? delegateFindTarget(Vector3 pos, float distance);
    public delegate void delegateUseActiveSkill(int skillID);

    const float Sight = 2000, Stride = 10, Poll = .1f;
    /// <summary>An echo is a little slower than the one whom it mirrors: a player should win more than he loses.
    /// </summary>
    const float Hesitation = .03f;

    delegateFindTarget onFindTarget = null!;
    delegateUseActiveSkill deleUseActiveSkill = null!;
    BoolDelegateInt deleCheckExceptionSkill = null!;
    List<int>? _listRushSkillID;
    bool _isPVP, _isEnemy;

    public override CommonChar? Target
    {
        get
        {
            if (_target == null || _target.IsDead() || _target.CurStatus == STATUS.NONE
                || !_target.Node.ActiveInHierarchy)
                _target = onFindTarget(Here with { Y = 0 }, Sight);
            if (_target != null && GlobalFunction.IsStatus(_target.CurStatus, STATUS.HIDE)) _target = null;
            return _target != null ? _target : null;
        }
        set => _target = value;
    }

    public CommonChar? GetTarget() => Target;

    public void Init(AIData aiData, CommonChar owner, bool isPVP, bool isEnemy)
    {
        (_aiData, _owner) = (aiData, owner);
        (_isPVP, _isEnemy) = (isPVP, isEnemy);
        AddActiveSkillByAttackPoseList(aiData);
        FindRushSkills();
        bool rushes = _listRushSkillID is { Count: > 0 };
        deleUseActiveSkill = rushes ? useActiveSkillorRushSkill : useActiveSkill;
        deleCheckExceptionSkill = rushes ? checkExceptionSkillorRushSkill : checkExceptionSkill;
        onFindTarget = !isPVP ? findNearestTarget : isEnemy ? findNearestTargetByPVPParty
            : findNearestTargetByPVPEnemy;
    }

    void FindRushSkills()
    {
        if (_owner.CharProp.GetPCData() is not { RushAttack_Skill_Index: not 0 and var rush }) return;
        rush = GameMgr.Inst.Mode.SkillHere(rush);
        foreach (var poses in _attackPoseList.Values)
            foreach (var pose in poses)
                if (pose.AttackPoseDataList.Exists(data => data.SkillID == rush)
                    && _listRushSkillID?.Contains(rush) != true)
                    (_listRushSkillID ??= []).Add(rush);
    }

    public override void OnStart()
    {
        _nextPhase = _aiData.PhaseList.Count > 0 ? _aiData.PhaseList[0] : null;
        ChangePhase();
    }

    CommonChar? findNearestTarget(Vector3 pos, float distance) =>
        FindNearest(StageMgr.Inst.MonsterMgr.MonsterList, pos, distance);
    CommonChar? findNearestTargetByPVPParty(Vector3 pos, float distance) =>
        FindNearest(StageMgr.Inst.AllyPCList, pos, distance);
    CommonChar? findNearestTargetByPVPEnemy(Vector3 pos, float distance) =>
        FindNearest(StageMgr.Inst.EnemyPCList, pos, distance);

    static CommonChar? FindNearest<T>(List<T> characters, Vector3 pos, float distance) where T : CommonChar
    {
        CommonChar? found = null;
        foreach (var one in characters)
        {
            if (one == null || one.IsDead() || one is NPC { IsFriend: true }) continue;
            float away = Vector3.Distance(one.CharTransform.Position, pos);
            if (away < distance) (found, distance) = (one, away);
        }
        return found;
    }

    /// <summary>Struck by another one than it fights: it turns to the nearest if its own is out of reach.</summary>
    public void CheckTarget(CommonChar attacker)
    {
        if (attacker == Target) return;
        if (!IsAttackTransition()) Target = null;
    }

    bool IsPlayersOwn => InGameMain.Inst.GamePlayer == _owner;

    protected override bool MayUse(int skillID) =>
        (StageMgr.Inst.IsAutoSkillOn || !IsPlayersOwn || InfoOf(skillID) is not { IsSelectSkill: true })
            && deleCheckExceptionSkill(skillID);

    protected override bool IsCanFire(AIData.AttackPoseData attackPoseData, Vector3 range, bool isRange) =>
        MayUse(attackPoseData.SkillID) && base.IsCanFire(attackPoseData, range, isRange);

    bool checkExceptionSkill(int skillID) => true;
    bool checkExceptionSkillorRushSkill(int skillID) =>
        !_listRushSkillID!.Contains(skillID) || _owner.GetSkillMgr().CheckRushSkill() != null;

    /// <summary>Special skills of the player's own character go by their buttons, which show the cool-down.</summary>
    void useActiveSkill(int skillID)
    {
        int slot = _owner.GetSkillMgr().GetSpecialIndexBySkillID(skillID);
        if (slot == -1) _owner.UseActiveSkill(skillID);
        else if (IsPlayersOwn) InGameUIHandler.Inst.Node.Send("UseSpecialSkillByIndex", slot);
        else _owner.GetSkillMgr().UseSpecialSkillByIndex(slot); // which empties its energy
    }

    void useActiveSkillorRushSkill(int skillID)
    {
        if (!_listRushSkillID!.Contains(skillID) || !_owner.GetSkillMgr().UseRushSkill()) useActiveSkill(skillID);
    }

    static bool IsFilmed => CameraController.Inst.CinematicCamera is var camera && camera != null && camera.IsPlaying;

    bool IsStopAI()
    {
        if (_owner.IsDead() || !InGameMain.Inst.IsGameStart || !_isEnemy && !StageMgr.Inst.IsAutoBattleOn || IsFilmed)
            return true;
        return InGameMain.Inst.IsInputStick() && StageMgr.Inst.AllyPCList is [var first, ..] && first == _owner;
    }

    /// <summary>Starts again as soon as nothing stands against it.</summary>
    void InvokeWaitAI()
    {
        if (InGameMain.Inst.IsGameStart)
        {
            CancelCalls(nameof(InvokeWaitAI));
            if (!_isEnemy && !StageMgr.Inst.IsAutoBattleOn) return;
            if (!IsStopAI())
            {
                AIRun(true, false);
                return;
            }
        }
        CallLater(nameof(InvokeWaitAI), Poll);
    }

    /// <summary>Nobody to be seen: on to the right.</summary>
    bool IsMoveTransitionByPC_NonTarget()
    {
        if (Target is { } target && !target.IsDead() || _isPVP) return false;
        _posTarget = Here with { X = Here.X + Stride };
        _currMove = GetMove(_curPhase);
        return true;
    }

    protected override IEnumerable<Wait> NoneState()
    {
        OnMoveStop();
        CallLater(nameof(InvokeWaitAI), Poll);
        yield return Wait.Frame;
    }

    /// <summary>The state goes on; false hands over to the next one.</summary>
    bool GoesOn(AI_STATE state)
    {
        if (Stays(state) && IsStopAI()) NewState = AI_STATE.None;
        if (Stays(state)) return true;
        NextState();
        return false;
    }

    protected override IEnumerable<Wait> IdleState()
    {
        while (GoesOn(AI_STATE.Idle))
        {
            OnMoveStop();
            if (IsMoveTransitionByPC_NonTarget()) NewState = AI_STATE.Move;
            else if (IsAttackTransition()) NewState = AI_STATE.Attack;
            else if (IsMoveTransition()) NewState = AI_STATE.Move;
            yield return Wait.Seconds(_routineTime);
        }
    }

    protected override IEnumerable<Wait> MoveState()
    {
        while (GoesOn(AI_STATE.Move))
        {
            while (!MayAct) yield return Wait.Frame;
            if (!CheckArrive(_posTarget))
            {
                MoveStep();
                CheckNotMoveByBlock();
            }
            if (!IsMoveTransitionByPC_NonTarget())
                NewState = IsAttackTransition() ? AI_STATE.Attack : IsMoveTransition() ? AI_STATE.Move : AI_STATE.Idle;
            yield return Wait.Frame;
        }
    }

    protected override IEnumerable<Wait> AttackState()
    {
        while (GoesOn(AI_STATE.Attack))
        {
            while (!MayAct) yield return Wait.Frame;
            if (_currSkill is not null)
            {
                var skills = _owner.GetSkillMgr();
                int casts = skills.CastCount;
                deleUseActiveSkill(_currSkill.SkillID);
                // a great skill may hold him longer than it fires
                while (skills.IsFiringTime || skills.IsReservedSkill || _owner.IsBattleActionBlock)
                    yield return Wait.Frame;
                float rest = _currSkill is { } blow ? blow.SkillToStopTime + (_isEnemy ? Hesitation : 0) : 0;
                if (skills.CastCount > casts && rest > 0) // nobody rests from a blow that he didn't strike
                {
                    if (!_owner.IsAir) _owner.GetActionMgr().PlayIdle(); // a jump ends by itself
                    yield return Wait.Seconds(rest);
                }
            }
            Decide();
            yield return Wait.Frame;
        }
    }
}
