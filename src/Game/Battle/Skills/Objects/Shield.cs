using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Wards off a number of hits on its owner and hurts those around him.
/// What is left of it when its time is over bursts.</summary>
public sealed class Shield : BaseSkillObject
{
    readonly List<CommonChar> _struck = [];
    EffectObject? _shieldEffects;
    int _maxShieldCount, _shieldCount;

    int Absorbed => _maxShieldCount - _shieldCount;

    public override void Fire()
    {
        if (_fxData.Arg.Length == 0)
        {
            Log.Warning("##[Warning] Argument count of Shield is 0 !!!");
            Finish();
            return;
        }
        CreateShield((int)_fxData.Arg[1]);
        _dmgInfo.ImpossibleDamaged = true;
        float[] row = _skillObjectData.SkillObject_Arg;
        StartRoutine(process(row[0], row[1], row[2], _fxData.Arg[0], _fxData.Arg[2]));
    }

    public void CreateShield(int shieldCount)
    {
        _maxShieldCount = _shieldCount = Math.Max(0, shieldCount);
        if (shieldCount < 1) return;
        _shieldEffects = _fxData.ExtraFXs.Length > 0 ? SpawnFirst(_fxData.ExtraFXs[0], _ownerChar.Node.Position) : null;
        if (_shieldEffects != null)
        {
            _shieldEffects.Node.SetParent(_ownerChar.Node);
            _shieldEffects.Node.SetActive(true);
        }
        _ownerChar.DamagedEvent += DelegateDamageToShield;
    }

    /// <summary>Asked before each hit on the owner: false wards it off.</summary>
    public bool DelegateDamageToShield(DamageInfo info)
    {
        if (_shieldEffects == null || _shieldCount == 0 || info.IsDotDamage) return true;
        if (GlobalFunction.IsStatus(_ownerChar.CurStatus, STATUS.INVINCIBLE)) return false;
        bool breaks = --_shieldCount == 0;
        if (breaks) _shieldEffects.Node.SetActive(false);
        int shown = breaks ? 1 : 2;
        if (_fxData.ExtraFXs.Length > shown) PlayOn(_ownerChar, _fxData.ExtraFXs[shown], 0);
        return false;
    }

    public void RemoveShield()
    {
        _ownerChar.DamagedEvent -= DelegateDamageToShield;
        // one that its owner's death has ended is back in the pool, where another may have taken it
        if (_shieldEffects != null && _shieldEffects.Node.Parent == _ownerChar.Node)
        {
            _shieldEffects.Node.LocalScale = System.Numerics.Vector3.One;
            _shieldEffects.Node.Recycle();
        }
        _shieldEffects = null;
    }

    IEnumerator<Wait> process(float durationTime, float dmgInterval, float explosionDmgRate,
        float poisonRange, float debuffRange)
    {
        OnStartEvent();
        CountTime(_ownerChar, true, durationTime);
        _ownerChar.SetStatusSpecial(STATUS.SUPERARMOR, durationTime);
        float baseRate = _dmgInfo.SkillDmgRate, rest = dmgInterval;
        _struck.Clear();
        while (durationTime > 0 && _shieldCount > 0)
        {
            yield return Wait.Frame;
            durationTime -= Clock.Delta;
            if (_shieldCount == 0) break;
            StrikeAround(poisonRange, baseRate, dmgInterval);
            rest -= Clock.Delta;
            if (rest > 0) continue;
            _struck.Clear();
            rest = dmgInterval;
        }
        CountTime(_ownerChar, false, 1);
        RemoveShield();
        if (_shieldCount > 0)
        {
            PlayOn(_ownerChar, _fxData.FirstFX, 0);
            foreach (var near in FindInRange(_ownerChar.Node.Position, debuffRange))
            {
                if (near.Obj == null) continue;
                _dmgInfo.SkillDmgRate = explosionDmgRate / (Absorbed + 1);
                near.Obj.TakeHit(_dmgInfo);
                CreateNextSkillObject(near.Obj, near.Obj.Node.Position);
            }
        }
        Finish();
    }

    /// <summary>Each victim once an interval. The aura weakens with each hit that the shield has borne.</summary>
    void StrikeAround(float range, float baseRate, float interval)
    {
        var near = FindInRange(_ownerChar.Node.Position, range);
        for (int i = 0; i < near.Count && i < _skillObjectData.NumberOfTarget; i++)
        {
            var victim = near[i].Obj;
            if (victim == null || _struck.Contains(victim)) continue;
            PlayOn(victim, _fxData.EventTargetFx, interval);
            _dmgInfo.SkillDmgRate = baseRate / (Absorbed + 1);
            victim.TakeHit(_dmgInfo);
            ApplyTargetStatus(TARGETTYPE.ENEMY, victim, 0);
            OnHitEvent(victim, 1);
            _struck.Add(victim);
        }
    }
}
