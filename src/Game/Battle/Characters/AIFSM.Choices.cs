/*
 * Narrows the authored attacks to those this character can do, then picks from them what to use
 * and where to walk for it. AddActiveSkillByAttackPoseList has to fill _attackPoseList first; the
 * searches read from it the poses of the current phase. FindPossbieSkill wants a skill that
 * reaches from where the character stands, while GetTargetPosByMoveType gives a place to go to, or
 * Nowhere. With RealTime movement a delayed call repeats that search for as long as the character
 * walks.
 */
using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

// Which skill, and from where.
public partial class AIFSM
{
    /// <summary>Keeps of the authored attacks those that the character can do, and loads their skills.</summary>
    protected void AddActiveSkillByAttackPoseList(AIData aiData)
    {
        var skills = _owner.GetSkillMgr();
        foreach (var phase in aiData.PhaseList)
        {
            if (!_attackPoseList.TryGetValue(phase, out var poses)) _attackPoseList[phase] = poses = [];
            foreach (var pose in phase.Action.AttackPoseList)
            {
                var kept = new List<AIData.AttackPoseData>();
                foreach (var data in pose.AttackPoseDataList)
                {
                    // An id without a row in the data is dropped and never reaches the skill
                    // manager.
                    if (DataMgr.Inst.GetActiveSkillData(data.SkillID) is not { } row) continue;
                    bool special = row.SkillType == SKILLTYPE.SPECIAL;
                    // Noted before the selection is tested, so InfoOf also knows special skills
                    // that this character hasn't selected.
                    _listSkillDataInfo.Add(new(data.SkillID, special, row.SkillPriority));
                    if (!special || skills.IsSelectedActiveSkill(data.SkillID)) kept.Add(data);
                }
                // The pose is copied because the authored data is shared by all of the kind;
                // thinning out its own list would take skills from the others. The list of target
                // states is still the shared one and must not be changed through the copy. A pose
                // without skills is left out.
                if (kept.Count > 0)
                    poses.Add(new()
                    {
                        MyAttackPos = pose.MyAttackPos, MySpecialStatus = pose.MySpecialStatus,
                        TargetSpecialStatusList = pose.TargetSpecialStatusList,
                        ComboIndex = pose.ComboIndex, Range = pose.Range, AttackPoseDataList = kept
                    });
            }
        }
        foreach (var phase in aiData.PhaseList)
            foreach (var pose in _attackPoseList[phase])
                for (int i = pose.AttackPoseDataList.Count - 1; i >= 0; i--)
                    skills.AddActiveSkill(pose.AttackPoseDataList[i].SkillID);
    }

    protected SkillDataSimpleInfo? InfoOf(int skillID)
    {
        foreach (var info in _listSkillDataInfo) if (info.SkillID == skillID) return info;
        return null;
    }

    /// <summary>
    /// Null until ChangePhase has entered a phase, and again after AIRun has forgotten it.
    /// </summary>
    List<AIData.AttackPose>? Poses => _curPhase is not null ? _attackPoseList.GetValueOrDefault(_curPhase) : null;

    /// <summary>An attack that reaches the target now: first by the skills' own boxes,
    /// then by the distances that were authored.</summary>
    protected AIData.AttackPoseData? FindPossbieSkill()
    {
        if (Poses is not { } poses) return null;
        ViewHorizontal();
        // Each pose is tried with the boxes before any is tried by distance, so a later pose whose
        // box reaches wins over an earlier one that only has the range.
        for (int pass = 0; pass < 2; pass++)
            foreach (var pose in poses)
                if (IsPossibleSkillByStatus(pose) && getCanFireByAttackPoseData(pose, pass == 1) is { } found)
                    return found;
        return null;
    }

    bool IsPossibleSkillByStatus(AIData.AttackPose? pose)
    {
        if (pose is null || Target is not { } target || target.IsDead()
            || _owner.IsAir != (pose.MyAttackPos == AI_MY_POS_STATUS.Air))
            return false;
        if (pose.MySpecialStatus == AI_MY_ACTION_STATUS.Fury && !GlobalFunction.IsStatus(_owner.CurStatus, STATUS.FURY))
            return false;
        // Each listed state must hold at once: a pose that names both Airborne and Downed needs a
        // target that is both.
        foreach (var wanted in pose.TargetSpecialStatusList)
            if (!GlobalFunction.IsStatus(target.CurStatus,
                wanted == AI_TARGET_STATUS.Airborne ? STATUS.AIRBORNE : STATUS.DOWNED))
                return false;
        // _currSkill is still the skill of the last search here, as IsAttackTransition replaces it
        // only when this one is over.
        return pose.ComboIndex == 0 || _currSkill?.SkillID == pose.ComboIndex;
    }

    /// <summary>Draws one of the skills that can fire, by their shares. When these make less than 1,
    /// sometimes none.</summary>
    AIData.AttackPoseData? getCanFireByAttackPoseData(AIData.AttackPose attackPose, bool isRange)
    {
        listCanFireSkillID.Clear();
        float totalProbability = 0;
        foreach (var data in attackPose.AttackPoseDataList)
            if (IsCanFire(data, attackPose.Range, isRange))
            {
                listCanFireSkillID.Add(data.SkillID);
                totalProbability += data.Probability;
            }
        // Shares of .3 and .2 make .5, so about half of the tries end here although a skill could
        // fire.
        if (listCanFireSkillID.Count == 0 || totalProbability < RandomNumber.Inst.NextFloat()) return null;
        // The draw walks through the shares: with .5 and .3, a draw of .6 passes the first, leaves
        // .1 and takes the second. Skills that can't fire have no part in the total, so the
        // others' chances grow in proportion.
        float draw = RandomNumber.Inst.NextFloat(0, totalProbability);
        foreach (int id in listCanFireSkillID)
            foreach (var data in attackPose.AttackPoseDataList)
            {
                if (data.SkillID != id) continue;
                if (draw <= data.Probability) return data;
                draw -= data.Probability;
                break;
            }
        return null;
    }

    /// <summary>Nothing but distance and cool-down keeps it from a skill. Nobody goes to a place for one that he won't
    /// use there.</summary>
    protected virtual bool MayUse(int skillID) => true;

    protected virtual bool IsCanFire(AIData.AttackPoseData attackPoseData, Vector3 range, bool isRange)
    {
        // A confused character loses the skills whose priority is at or above its
        // ConfusionPriority; a skill without an entry in the list isn't held back.
        if (GlobalFunction.IsStatus(_owner.CurStatus, STATUS.CONFUSION) && InfoOf(attackPoseData.SkillID) is { } info
            && info.SkillPriority >= _owner.ConfusionPriority) return false;
        var skills = _owner.GetSkillMgr();
        if (!skills.IsActiveSkillReady(attackPoseData.SkillID) || Target is not { } target) return false;
        return isRange ? IsTargetInRange(Here, target.CharTransform.Position, range)
            : skills.IsIntersectByID(attackPoseData.SkillID, target.CharCollider.Bounds);
    }

    /// <summary>The range is the depth, the least and the greatest distance along the stage.</summary>
    protected static bool IsTargetInRange(Vector3 ownerPos, Vector3 targetPos, Vector3 range)
    {
        // For a range of (2, 1, 5) the target may be 1 to 5 away along X, on either side, and up
        // to 1 away in depth: range.X is the whole depth, half of it to each side.
        float away = targetPos.X < ownerPos.X ? ownerPos.X - targetPos.X : targetPos.X - ownerPos.X;
        return range.Y <= away && away <= range.Z && MathF.Abs(targetPos.Z - ownerPos.Z) <= range.X / 2;
    }

    protected AIData.Move? GetMove(AIData.Phase? phase)
    {
        if (phase is null || _curPhase is null || _aiMoveType == AI_MOVETYPE.RealTime) return null;
        var moves = phase.Action.MoveList;
        if (moves.Count == 0)
        {
            Log.Warning("##[Warning][_aiData.PhaseList[0].Action.MoveList.Count <= 0]");
            return null;
        }
        // The shares are added up until they reach the draw: with .5, .3 and .2, a draw of .6
        // isn't within .5 but is within .8, so the second move is taken.
        float draw = RandomNumber.Inst.NextFloat(), sum = 0;
        foreach (var move in moves)
        {
            sum += move.Probability;
            if (draw <= sum) return move;
        }
        // Shares that make less than 1 can end here: with .5 and .3, a draw of .9 passes both.
        Log.Warning($"##[Warning][AIData.Move] Total Probability : {sum}");
        return null;
    }

    Vector3 GetTargetPosByMoveType()
    {
        switch (_aiMoveType)
        {
            case AI_MOVETYPE.RealTime:
                // Only one repeat may wait at a time, so an older one is cancelled before the next
                // is set.
                CancelCalls(nameof(InvokeSetTargetPosInRealTime));
                CallLater(nameof(InvokeSetTargetPosInRealTime), _routineTime);
                return GetTragetMovePosBySkill();
            case AI_MOVETYPE.Random:
                // The areas come from the drawn move; without one there is nowhere to go and
                // IsMoveTransition fails.
                if (_currMove is not { } move) return Nowhere;
                var random = RandomNumber.Inst;
                float aside = random.NextFloat(-move.RandomAreaX, move.RandomAreaX),
                    deep = random.NextFloat(-move.RandomAreaZ, move.RandomAreaZ);
                return InArea(Here + new Vector3(aside, 0, deep));
            default:
                return GetTragetMovePosBySkill();
        }
    }

    /// <summary>
    /// An owner without a check gets its place back unchanged, so GetTragetMovePosBySkillComp then
    /// refuses nothing for the area.
    /// </summary>
    protected Vector3 InArea(Vector3 place) =>
        _owner.CheckBattleArea is { } check ? check(place, _owner.CharCollider.Bounds.Extents) : place;

    /// <summary>The nearest place from which a skill that is ready reaches the target.</summary>
    protected Vector3 GetTragetMovePosBySkill()
    {
        if (Poses is not { } poses) return Vector3.Zero;
        var skills = _owner.GetSkillMgr();
        // The first skill in authored order that passes wins; places aren't compared by distance.
        // Each skill also has to pass a draw against its share, so two calls from the same spot
        // can give different places.
        foreach (var pose in poses)
        {
            if (!IsPossibleSkillByStatus(pose)) continue;
            foreach (var data in pose.AttackPoseDataList)
                if (skills.IsActiveSkillReady(data.SkillID) && MayUse(data.SkillID)
                    && data.Probability >= RandomNumber.Inst.NextFloat() && skills.GetActiveSkillByID(
                        data.SkillID) is { } comp && GetTragetMovePosBySkillComp(comp, out var place))
                    return place;
        }
        return Nowhere;
    }

    bool GetTragetMovePosBySkillComp(SkillComp comp, out Vector3 pos)
    {
        pos = Here;
        if (Target is not { } target || comp.Collider is not { } box) return false;
        // Turns before the box is read, so that the reach is measured while facing the target.
        ViewHorizontal();
        Bounds reach = box.Bounds, body = target.CharCollider.Bounds;
        var there = target.CharTransform.Position;
        pos.X += Approach(pos.X < there.X, reach.Min.X, reach.Max.X, body.Min.X, body.Max.X);
        pos.Z += Approach(pos.Z < there.Z, reach.Min.Z, reach.Max.Z, body.Min.Z, body.Max.Z);
        // A place that the area check would shift is refused, because the distances were worked
        // out for the unshifted one.
        return Geometry.Same(InArea(pos), pos);

        // how far the skill's box must go to touch the target's
        static float Approach(bool up, float from, float to, float targetFrom, float targetTo)
        {
            // Going up, a box that ends at 2 and a target that begins at 5 leave a gap of 3 and
            // give a step of 3.1. The extra Near makes up for CheckArrive, which accepts a stop
            // that much short. A negative gap means that they overlap on this axis already, and
            // needs no step.
            float gap = up ? targetFrom - to : from - targetTo;
            return gap < 0 ? 0 : up ? gap + Near : -gap - Near;
        }
    }

    /// <summary>Goes after a target that moves.</summary>
    void InvokeSetTargetPosInRealTime()
    {
        CancelCalls(nameof(InvokeSetTargetPosInRealTime));
        // Ends the chain of repeats once something other than walking was decided;
        // GetTargetPosByMoveType starts a new one.
        if (_newState != AI_STATE.Move) return;
        var place = GetTragetMovePosBySkill();
        bool found = !Geometry.Same(place, Nowhere);
        if (found) _posTarget = place;
        // After a failed search the old goal stays and the next try comes after .05 instead of the
        // whole thinking time.
        CallLater(nameof(InvokeSetTargetPosInRealTime), found ? _routineTime : .05f);
    }
}
