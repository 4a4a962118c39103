using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

// The states of a fighter, those that end by themselves, and where it looks.
public partial class CommonChar
{
    record struct StatusRoutineData(float destTime, Routine? routine);

    /// <summary>States that end at a time.</summary>
    readonly Dictionary<STATUS, StatusRoutineData> _processingRoutineDic = [];
    /// <summary>States that somebody holds; one may be held several times.</summary>
    readonly List<STATUS> _listSpecialStatus = [];
    bool _isRight = true;

    protected bool Is(STATUS status) => GlobalFunction.IsStatus(CurStatus, status);

    public void SetMyStatus(STATUS status)
    {
        if ((status & STATUS.HIDE) != 0) SetStatusHide();
        GlobalFunction.SetStatus(ref CurStatus, status);
    }

    public void RemoveMyStatus(STATUS status)
    {
        if ((status & STATUS.HIDE) != 0) RemoveStatusHide();
        GlobalFunction.RemoveStatus(ref CurStatus, status);
    }

    public void SetCommonStatus(STATUS value) => SetMyStatus(value);

    /// <summary>False when it isn't in that state.</summary>
    public bool RemoveCommonStatus(STATUS value)
    {
        if (!Is(value)) return false;
        RemoveMyStatus(value);
        return true;
    }

    public void SetCommonStatusAsIdle()
    {
        if (IsDead() || Is(STATUS.DAMAGED)) return;
        SetMyStatus(STATUS.IDLE);
        _actionMgr.PlayIdle();
    }

    public void SetStatusHide() => ShowParts(false);
    public void RemoveStatusHide() => ShowParts(true);

    void ShowParts(bool show)
    {
        if (_hpbarIndex != -1) HPBarMgr.Inst.ShowBar(_hpbarIndex, show);
        foreach (var part in _listRenderer) if (part != null) part.Node.SetActive(show);
    }

    /// <summary>Puts it into a state for a time. A longer time counts; a state that is held otherwise keeps
    /// its own end.</summary>
    public void SetStatusSpecial(STATUS status, float duration)
    {
        float end = Clock.Time + duration;
        if (_processingRoutineDic.TryGetValue(status, out var running))
        {
            if (running.destTime >= end) return;
            running.routine?.Stop();
        }
        else if (Is(status)) return;
        if (!Node.ActiveInHierarchy) return; // nobody would ever end it
        _processingRoutineDic[status] = new(end, null);
        var routine = StartRoutine(processStatusSpecial(duration, status));
        if (routine is { Ended: false }) _processingRoutineDic[status] = new(end, routine);
    }

    IEnumerator<Wait> processStatusSpecial(float duration, STATUS status)
    {
        SetMyStatus(status);
        yield return Wait.Seconds(duration);
        _processingRoutineDic.Remove(status);
        removeStatusSpecial(status);
    }

    void removeStatusSpecial(STATUS status)
    {
        if (!_listSpecialStatus.Contains(status) && !_processingRoutineDic.ContainsKey(status)) RemoveMyStatus(status);
    }

    /// <summary>Holds a state until it is let go as often.</summary>
    public void SetStatusSpecialNonDuration(STATUS status)
    {
        _listSpecialStatus.Add(status);
        SetMyStatus(status);
    }

    public void RemoveStatusSpecialNonDuration(STATUS status)
    {
        if (_listSpecialStatus.Remove(status)) removeStatusSpecial(status);
    }

    /// <summary>Frees it of all that outlives a death: what ends at a time, what is held, what stuns,
    /// carries and tints.</summary>
    protected void ClearStates()
    {
        StopAllRoutines();
        CancelCalls();
        _processingRoutineDic.Clear();
        _listSpecialStatus.Clear();
        if ((CurStatus & STATUS.HIDE) != 0) RemoveStatusHide();
        CurStatus = _prevStatus = STATUS.NONE;
        (_iEnumeratorByCommonStatus, _deleFinishByCommonStatus) = (null, null);
        _progressLifePerSec = _checkReleaseStunRoutine = _checkReleaseFrozenRoutine = null;
        _isIgnoreDownDamageAnim = IsDeathBomb = IsBattleActionBlock = StopMoveProcess = false;
        _onActionCommonStatus = true;
        (ConfusionPriority, _firmUntil) = (2, 0);
        _actionMgr.ResumeAnimation();
        returnShader();
        _showFreezeColor = _showAngryModeColor = _showPoisonColor = false;
        UpdateMaterialColor();
    }

    /// <summary>Its body will be another one's: what still hangs on it goes back to its pool,
    /// and nobody wards off its hits any more.</summary>
    public void ShakeOff()
    {
        foreach (var effect in Node.GetComponentsInChildren<EffectObject>()) effect.Cancel();
        foreach (var skill in Node.GetComponentsInChildren<PassiveSkillComp>()) skill.Stop();
        DamagedEvent = null;
    }

    /// <summary>It looks to the right; setting it turns the character.</summary>
    public bool IsRight
    {
        get => _isRight;
        set
        {
            _isRight = value;
            setLookRotation(GetHorizontal());
        }
    }

    /// <summary>What is rooted never turns.</summary>
    void setLookRotation(Vector3 forward)
    {
        if (_characterProperty?.MoveType != MOVETYPE.FIXTURE) _transform.Rotation = Geometry.LookRotation(forward);
    }

    float Side => _isRight ? 1 : -1;
    public Vector3 GetHorizontal() => new(Side, 0, 0);

    public void ViewHorizontal(Vector3 moveDir) => IsRight = moveDir.X >= 0;
    public void ViewHorizontal()
    {
        _moveDir = GetHorizontal();
        setLookRotation(_moveDir);
    }

    void ViewTo(CommonChar other) => ViewHorizontal(other.CharTransform.Position - _transform.Position);
    public void ViewRight() => IsRight = true;
    public void ViewLeft() => IsRight = false;

    /// <summary>Turns into one of four directions; without one, into that of the last steps.</summary>
    public void ViewQuarterDirection(Vector3 moveDir)
    {
        if (moveDir == Vector3.Zero) moveDir = _realMoveDir with { Y = 0 };
        _moveDir = MathF.Abs(moveDir.X) > MathF.Abs(moveDir.Y) ? new(moveDir.X > 0 ? 1 : -1, 0, 0)
            : new(0, 0, moveDir.Z > 0 ? 1 : -1);
        setLookRotation(_moveDir);
    }

    /// <summary>The point before it where its body ends.</summary>
    public Vector3 GetPosColliderEdge() => _transform.Position + GetHorizontal() * _boxCollider.Bounds.Extents.Z;
}
