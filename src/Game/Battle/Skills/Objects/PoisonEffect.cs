using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Hurts its target again and again for a while.</summary>
public sealed class PoisonEffect : BaseSkillObject
{
    public override void Fire() =>
        StartRoutine(process(_targetChar!, _skillObjectData.SkillObject_Arg[0], _skillObjectData.SkillObject_Arg[1]));

    IEnumerator<Wait> process(CommonChar target, float durationTime, float interval)
    {
        OnStartEvent();
        _dmgInfo.IsDotDamage = true;
        PlayOn(target, _fxData.EventTargetStatusFx, durationTime);
        target.ChangePoisonColor(true);
        for (; durationTime > 0 && target != null; durationTime -= interval)
        {
            PlayOn(target, _fxData.EventTargetFx, durationTime);
            target.TakeHit(_dmgInfo);
            if (target.IsDead()) break;
            yield return Wait.Seconds(interval);
        }
        if (target != null) target.ChangePoisonColor(false);
        Finish();
    }
}
