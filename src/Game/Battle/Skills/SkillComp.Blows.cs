using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

public sealed partial class SkillComp
{
    /// <summary>A blow of the clip lands.</summary>
    void onAttackEvent()
    {
        if (IsReady || _cast is not { } skill) return;
        try
        {
            SearchTargets(skill);
            int blow = ++_multiAttackIndex, hits = blow < skill.SkillDmgRate.Length ? Strike(skill, blow) : 0;
            var looks = _baseSkillFxData;
            if (looks.TargetStatusGroup?.TargetStatus_StartType == ATTACKSTARTTYPE.ATTACKEVENT) applyTargetStatus();
            if (looks.EventCameraShakeInfo is { Use: true } shake && Camera.Main != null)
                CameraController.Inst.OnShake(shake, Might);
            var player = _ownerChar.GetActionMgr();
            player.PlayFXStuff(looks.EventFxStuff, 0, this);
            if (blow < looks._blowFxStuffs.Length) player.PlayFXStuff(looks._blowFxStuffs[blow], 0, this);
            if (hits > 0) player.PlayPauseStuff(looks.EventPauseStuff);
        }
        catch (Exception e) { CrashReportToolWrapper.LogHandledException(e); }
    }

    /// <summary>Deals a blow and returns how many it has hurt.</summary>
    int Strike(ActiveSkillData skill, int blow)
    {
        bool onSelf = skill.Skill_TargetType is TARGETTYPE.SELF or TARGETTYPE.ALL,
            onEnemies = skill.Skill_TargetType is TARGETTYPE.ENEMY or TARGETTYPE.ALL;
        if (skill.PassiveSkill_Index > 0 && onSelf)
            _ownerChar.GetPassiveSkillMgr().OnActiveSkill(skill.PassiveSkill_Index, _ownerChar);
        if (skill.SkillObjectIndex != 0 && skill.SkillObjectStartType == ATTACKSTARTTYPE.ATTACKEVENT)
            createSkillObject();
        setDmgInfo(skill, blow);
        bool hurts = _dmgInfo.SkillDmgRate > 0;
        int hits = 0;
        if (hurts && onSelf)
        {
            PlayOnVictim(_ownerChar);
            _ownerChar.TakeHit(_dmgInfo);
            hits++;
        }
        if (!onEnemies) return hits;
        if (hurts && _ownerChar is PC) EnvObjectBreakable.HitAll(_collider.Bounds, _dmgInfo);
        // a hit may end this cast and empty the list
        for (int i = 0; i < _targetList.Count; i++)
        {
            var victim = _targetList[i].Obj;
            if (victim == null || victim.IsDead()) continue;
            if (hurts)
            {
                PlayOnVictim(victim);
                victim.TakeHit(_dmgInfo);
                hits++;
            }
            if (skill.PassiveSkill_Index > 0)
                victim.GetPassiveSkillMgr().OnActiveSkill(skill.PassiveSkill_Index, _ownerChar);
            if (hurts && _baseSkillFxData.DamageTrembleCurve is { Length: > 0 } tremble)
                victim.GetActionMgr().PlayDamageTremble(Striking.AwayFrom(_ownerChar, victim), tremble);
            if (i >= skill.NumberOfTarget - 1) break;
        }
        if (hurts) OnHit?.Invoke(hits);
        return hits;
    }

    void setDmgInfo(ActiveSkillData skill, int blow) =>
        _dmgInfo.Fill(_ownerChar, skill, skill.SkillDmgRate[blow], _baseSkillFxData.EventTargetFxStuff);

    void PlayOnVictim(CommonChar victim)
    {
        if (!_dmgInfo.PlayCommonEventFxForEffect || !_dmgInfo.PlayCommonEventFxForSound)
            victim.GetActionMgr().PlayFXStuff(_baseSkillFxData.EventTargetFxStuff, 0, null);
    }

    /// <summary>Sends out what the skill has to send. For some kinds the cast waits until they are done.</summary>
    void createSkillObject()
    {
        if (_cast is not { } skill || DataMgr.Inst.GetSkillObjectData(skill.SkillObjectIndex) is not { } row) return;
        try
        {
            Text.DebugStr("##[Info] create skill object name : ", row.CodeName, " unscaled time : ", Clock.RealTime);
            var factory = SkillObjectMgr.Inst;
            int kind = (int)row.SkillObjectType, made = 0;
            _isWaitSkillObject = factory.IsWaitFinishSkillObject(kind);
            var body = _ownerChar.CharCollider.Bounds;
            var start = body.Center + _ownerChar.Node.Forward * body.Extents.Z;
            int layer = Striking.TargetLayer(_ownerChar, row.SkillObjectTargetType);

            if (skill.Skill_TargetType is TARGETTYPE.ALL or TARGETTYPE.SELF) Create(0, _ownerChar);
            if (skill.Skill_TargetType is TARGETTYPE.ALL or TARGETTYPE.ENEMY)
            {
                if (_targetList.Count == 0 && factory.IsNoneTarget(kind)) Create(0, null);
                for (int i = 0; i < _targetList.Count; i++)
                {
                    var target = _targetList[i].Obj;
                    if (target == null || target.IsDead()) continue;
                    Create(i, target);
                    if (factory.IsIgnoreTargetCount(kind) || i >= skill.NumberOfTarget - 1) break;
                }
            }
            if (made == 0) _isWaitSkillObject = false;

            void Create(int index, CommonChar? target)
            {
                if (factory.Create(index, _ownerChar, target, layer, skill, row, start, _baseSkillFxData,
                    delegateFinishSkillObject))
                    made++;
            }
        }
        catch (Exception e)
        {
            _isWaitSkillObject = false;
            CrashReportToolWrapper.LogHandledException(e);
        }
    }

    void delegateFinishSkillObject() => _isWaitSkillObject = false;

    /// <summary>Puts the targets, the caster or all of them into the skill's state.</summary>
    void applyTargetStatus()
    {
        if (_cast is not { } skill || _baseSkillFxData is not { TargetStatusGroup: { } group } looks) return;
        try
        {
            var (status, numbers, kind) = (group.TargetStatus, group.TargetStatus_Arg, skill.Skill_TargetType);
            if (kind is TARGETTYPE.ALL or TARGETTYPE.SELF)
            {
                _ownerChar.GetActionMgr().PlayFXStuff(looks.EventTargetStatusFxStuff, 0, null);
                _ownerChar.ApplyStatusTargetSelf(kind, status, numbers);
            }
            if (kind is not (TARGETTYPE.ALL or TARGETTYPE.ENEMY)) return;
            if (kind == TARGETTYPE.ENEMY && status == STATUS.FALLED && _ownerChar.IsAir)
                _ownerChar.FallJumpDown(numbers[0]);
            for (int i = 0; i < _targetList.Count && i < Math.Max(1, skill.NumberOfTarget); i++)
            {
                var target = _targetList[i].Obj;
                if (target == null) continue;
                target.GetActionMgr().PlayFXStuff(looks.EventTargetStatusFxStuff, 0, null);
                if (kind == TARGETTYPE.ENEMY)
                    target.ApplyStatusTargetEnemy(_ownerChar, status, numbers,
                        looks.TargetPushedCurve, looks.AirBounceStuff);
                else target.ApplyStatusTargetAll(_ownerChar, status, numbers,
                    looks.TargetPushedCurve, looks.AirBounceStuff, null);
                if (looks.AirBounceStuff is { Use: true } bounce && target.IsAir) target.Airbounce(bounce);
            }
        }
        catch (Exception e) { CrashReportToolWrapper.LogHandledException(e); }
    }
}
