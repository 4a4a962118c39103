using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Puts its state on its target unless that is protected.</summary>
public sealed class ChangeStatus : BaseSkillObject
{
    public override void Fire()
    {
        if (_targetChar != null) StartRoutine(process(_targetChar, _skillObjectData.SkillObject_Arg[0]));
    }

    IEnumerator<Wait> process(CommonChar target, float duration)
    {
        OnStartEvent();
        if (GlobalFunction.IsStatus(target.CurStatus, STATUS.SUPERARMOR)
            || GlobalFunction.IsStatus(target.CurStatus, STATUS.INVINCIBLE))
        {
            Finish();
            yield break;
        }
        ApplyTargetStatus(target == _ownerChar ? TARGETTYPE.SELF : TARGETTYPE.ENEMY, target, 0);
        OnHitEvent(target, 0);
        CreateNextSkillObject(target, target.Node.Position);
        for (; duration > 0 && target != null && !target.IsDead(); duration -= Clock.Delta) yield return Wait.Frame;
        if (target != null && !target.IsDead()) PlayOn(target, _fxData.EventTargetFx, 0);
        Finish();
    }
}
