using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Puts its owner down at the target, where the blow of his landing hits all around.</summary>
public sealed class Leap : BaseSkillObject
{
    Vector3 _destPos;
    float _range;

    public override void Fire() => StartRoutine(process(_fxData.Arg[0], _fxData.Arg[2]));

    IEnumerator<Wait> process(float waitAttackTime, float endInvincibleTime)
    {
        var (owner, clip) = (_ownerChar, _fxData.MeshAnimStuff.FirstAnimName);
        _range = _fxData.Arg[1];
        _destPos = (_targetChar != null ? _targetChar : owner).Node.Position with { Y = 0 };
        owner.SetStatusSpecial(STATUS.INVINCIBLE, waitAttackTime + owner.GetActionMgr().GetAnimLengthByName(clip) + endInvincibleTime);
        owner.IsBattleActionBlock = true;
        owner.OnActionCommonStatus = false;
        owner.Node.Position = _destPos;
        owner.CharCollider.Enabled = false;
        PlayAt(_destPos, _fxData.SecondFX, null, 0);
        yield return Wait.Seconds(waitAttackTime);

        owner.OnActionCommonStatus = true;
        if (owner.GetAnimationEventReceiver() is var receiver && receiver != null) receiver.OnAnimEvent = onEventAttack;
        OnStartEvent();
        yield return Wait.Seconds(owner.GetActionMgr().PlayAnim(clip));

        owner.CharCollider.Enabled = true;
        owner.Node.Position = _destPos;
        owner.IsBattleActionBlock = false;
        Finish();
    }

    void onEventAttack()
    {
        PlayOn(_ownerChar, _fxData.FirstFX, 0);
        HitAround(_destPos, _range);
    }
}
