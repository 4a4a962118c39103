using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

// What a hit does to a fighter. Number, sound, sparks and reaction come in the frame of the blow.
public partial class CommonChar
{
    /// <summary>The reaction of those who show none.</summary>
    const float ShortReaction = .2f;

    readonly DamageResult _damageResult = new();

    /// <summary>Receives each hit, also by this name.</summary>
    public void OnApplyDamage(DamageInfo damageInfo)
    {
        if (IsDead() || DamagedEvent?.Invoke(damageInfo) == false || Is(STATUS.INVINCIBLE)
            || !InGameMain.Inst.IsGameStart)
            return;
        bool ignored = damageInfo.ImpossibleDamaged || damageInfo.IsDotDamage;
        if (!ignored && !Is(STATUS.SUPERARMOR) && !(IsMonster && _skillMgr.IsMeleeSkillProcessing)
            && _skillMgr.IsFiringTime)
            BreakSkill();
        damageInfo.IsBlock = !damageInfo.IsDotDamage
            && _characterProperty.GetChanceToBlock() >= RandomNumber.Inst.NextFloat();
        if (damageInfo.IsBlock) _actionMgr.PlayBlock();
        damageInfo.Victim = this;
        DamageCalculator.Calculate(damageInfo, _damageResult);
        DeleApplyLife(_curLife - _damageResult.FinalDamage);
        OnDamage?.Invoke(this, _damageResult.FinalDamage);
        LatestDamagedTime = Clock.Time;
        showDamageText(damageInfo, _damageResult);
        if (IsDead())
        {
            _effects.Invoke();
            if (IsMonster) _actionMgr.PlayLastDamage();
            if (!IsDeathBomb) ForceDeath(damageInfo.Attacker);
            return;
        }
        float length = ignored ? ShortReaction : React(damageInfo);
        if (damageInfo.PlayCommonEventFxForEffect || damageInfo.PlayCommonEventFxForSound)
            _actionMgr.PlayDamageFXSnd(damageInfo.Attacker.WeaponMaterialType, damageInfo.PlayCommonEventFxForEffect,
                damageInfo.PlayCommonEventFxForSound);
        CancelCalls(nameof(EndDamageStatus));
        CallLater(nameof(EndDamageStatus), length > 0 ? length : ShortReaction);
    }

    void BreakSkill()
    {
        _skillMgr.Cancel();
        _actionMgr.CancelSkillParticleStuff();
    }

    /// <summary>Shows that the hit was felt; returns for how long.</summary>
    float React(DamageInfo damageInfo)
    {
        aICheckTarget(damageInfo);
        if (Is(STATUS.SUPERARMOR)) return ShortReaction;
        if (Is(STATUS.DOWNED)) return _isIgnoreDownDamageAnim ? ShortReaction : _actionMgr.PlayDownDamage();
        bool pushed = Is(STATUS.PUSHED);
        if (!pushed)
        {
            if (GlobalFunction.IsInCCStatus(CurStatus)) return ShortReaction;
            if (_characterProperty.GetAbilityMgr().ABILITY_BLOCKDAMAGEDACTION == 0) SetMyStatus(STATUS.DAMAGED);
        }
        float aside = damageInfo.Attacker.CharTransform.Position.X - _transform.Position.X, length;
        if (pushed || IsMonster)
        {
            ViewTo(damageInfo.Attacker);
            length = _actionMgr.PlayDamageAnim();
        }
        else length = _isRight == aside < 0 ? _actionMgr.PlayBackDamageAnim() : _actionMgr.PlayDamageAnim();
        AIReset();
        return length;
    }

    void EndDamageStatus() => RemoveCommonStatus(STATUS.DAMAGED);

    /// <summary>How far the number flies.</summary>
    float MoveFactor => _characterProperty.CharClass == CHARACTERCLASS.NPC ? GameMgr.Inst.Mode.NumberReach : 1;

    void showDamageText(DamageInfo damageInfo, DamageResult result)
    {
        result.FinalDamage = Math.Max(1, result.FinalDamage);
        var texts = DamageTextMgr.Inst;
        int amount = (int)result.FinalDamage;
        var position = _transform.Position;
        if (damageInfo.IsDotDamage)
        {
            texts.AddDotDamageText(amount, position + Vector3.UnitX,
                IsMonster ? texts.NPCDamageColor : texts.PCDotDamageColor, MoveFactor);
            return;
        }
        var color = IsMonster ? texts.NPCDamageColor : texts.PCDamageColor;
        if (result.IsCritical)
        {
            texts.AddCriticalDamageText(amount, position, color, MoveFactor);
            _actionMgr.PlayCritical();
        }
        else texts.AddNormalDamageText(amount, position, color, MoveFactor);
    }

    /// <summary>Its life is shown by the large bar at the top.</summary>
    bool HasBossBar => IsMonster && _characterProperty.GetNPCData() is { IsBossHP: true };

    /// <summary>Keeps the bar over a monster; it gets one at the first change of its life.</summary>
    protected void changeHPBar(float hp, float maxhp)
    {
        if (_characterProperty.CharClass != CHARACTERCLASS.NPC || !GameMgr.Inst.Mode.HasMonsterBars || HasBossBar)
            return;
        var bars = HPBarMgr.Inst;
        if (_hpbarIndex == -1) _hpbarIndex = bars.AddBar(hp / maxhp, this);
        bars.UpdateBar(_hpbarIndex, hp / maxhp);
    }

    /// <summary>Several strikes of one hit, one after another.</summary>
    public void OnApplyMultipleDamage(DamageInfo damageInfo, int count, float interval, FXStuff? fxStuff)
    {
        if (Node.ActiveInHierarchy) StartRoutine(processMultipleDamage(damageInfo, count, interval, fxStuff));
    }

    IEnumerator<Wait> processMultipleDamage(DamageInfo damageInfo, int count, float interval, FXStuff? fxStuff)
    {
        for (int i = 0; i < count; i++)
        {
            if (fxStuff is not null) _actionMgr.PlayFXStuff(fxStuff, 0, null);
            OnApplyDamage(damageInfo);
            yield return Wait.Seconds(interval);
        }
    }
}
