using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Marks its target. When that dies in time, its body stands still for a moment,
/// then bursts among those around it.</summary>
public sealed class DeathBomb : BaseSkillObject
{
    public override void Fire()
    {
        float[] row = _skillObjectData.SkillObject_Arg;
        StartRoutine(process(_targetChar!, row[0], row[1], _fxData.Arg[0]));
    }

    IEnumerator<Wait> process(CommonChar target, float duration, float firingDelayTime, float range)
    {
        OnStartEvent();
        var mark = SpawnFirst(_fxData.FirstFX, _startPos);
        PlaySounds(_fxData.FirstFX);
        target.ChangePoisonColor(true);
        target.IsDeathBomb = true;
        while (duration > 0 && target != null && !target.IsDead())
        {
            yield return Wait.Frame;
            duration -= Clock.Delta;
            if (target != null) Place(mark, target.Node.Position);
        }
        if (target != null && target.IsDead())
        {
            target.GetActionMgr().StopAnimation();
            yield return Wait.Seconds(firingDelayTime);
            if (target != null)
            {
                target.GetActionMgr().ResumeAnimation();
                Burst(target, range);
                OnHitEvent(target, 1);
                target.ChangePoisonColor(false);
                // unless something else has taken it away
                if (target.CurStatus != STATUS.NONE) target.ForceDeath(_dmgInfo.Attacker);
            }
        }
        if (target != null)
        {
            target.ChangePoisonColor(false);
            target.IsDeathBomb = false;
        }
        End(mark);
        Finish();
    }

    void Burst(CommonChar target, float range)
    {
        var around = FindInRange(target.Node.Position, range);
        for (int i = 0; i < around.Count && i < _skillObjectData.NumberOfTarget; i++)
        {
            var victim = around[i].Obj;
            if (victim == null || victim.IsDead()) continue;
            PlayOn(victim, _fxData.SecondFX, 0);
            victim.TakeHit(_dmgInfo);
            ApplyTargetStatus(TARGETTYPE.ENEMY, victim, 0);
            CreateNextSkillObject(victim, victim.Node.Position);
        }
    }
}
