using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Balls fall on those who are to be seen, one after another, while the owner stands still and nothing
/// can hurt him.</summary>
public sealed class Cannonade : BaseSkillObject
{
    int _doneFireCount;

    public override void Fire()
    {
        _doneFireCount = 0;
        StartRoutine(processCannonade(_ownerChar, _fxData.Arg, _fxData.MeshAnimStuff));
    }

    IEnumerator<Wait> processCannonade(CommonChar owner, float[] numbers, MeshAnimStuff clips)
    {
        int fireCount = (int)numbers[0];
        float range = numbers[1], readyTime = numbers[2], endTime = numbers[3], interval = numbers[5],
            endInvincibleTime = numbers[9];
        var player = owner.GetActionMgr();
        owner.SetStatusSpecial(STATUS.INVINCIBLE,
            endTime + readyTime + interval * fireCount + player.GetAnimLengthByName(clips.FirstAnimName)
                + player.GetAnimLengthByName(clips.SecondAnimName) + endInvincibleTime);
        owner.IsBattleActionBlock = true;
        owner.OnActionCommonStatus = false;
        PlayAt(_startPos, _fxData.FirstFX, null, 0);
        _dmgInfo.IsDotDamage = false;
        yield return Wait.Seconds(readyTime);

        var targets = StageMgr.Inst.FindTargetInMainCamera(_targetLayer) is { } seen ? new List<TargetInfo>(seen) : [];
        for (int i = 0; i < fireCount; i++)
        {
            var point = targets.Count > 0 && targets[i % targets.Count].Obj is var target && target != null
                ? target.Node.Position : owner.Node.Position + new Vector3(RandomNumber.Inst.NextFloat(-range, range),
                    0, RandomNumber.Inst.NextFloat(-range, range));
            StartRoutine(processFire(point with { Y = 0 }, numbers));
            yield return Wait.Seconds(interval);
        }
        yield return Wait.Seconds(endTime);

        owner.OnActionCommonStatus = true;
        if (clips.FirstAnimName != "") yield return Wait.Seconds(player.PlayAnim(clips.FirstAnimName));
        if (clips.SecondAnimName != "") yield return Wait.Seconds(player.PlayAnim(clips.SecondAnimName));
        owner.IsBattleActionBlock = false;
        OnEndEvent();
        while (_doneFireCount < fireCount) yield return Wait.Frame;
        OnRecycle();
    }

    /// <summary>A shadow, the falling ball, and its blow.</summary>
    IEnumerator<Wait> processFire(Vector3 point, float[] numbers)
    {
        float shadowTime = numbers[4], ballTime = numbers[6], hitTime = numbers[7];
        if (shadowTime > 0 && _fxData.ExtraFXs.Length > 0)
        {
            PlayAt(point, _fxData.ExtraFXs[0], _ownerChar, shadowTime);
            yield return Wait.Seconds(shadowTime);
        }
        PlayAt(point, _fxData.SecondFX, _ownerChar, ballTime);
        yield return Wait.Seconds(hitTime);
        OnStartEvent();
        HitAround(point, numbers[8]);
        if (ballTime > hitTime) yield return Wait.Seconds(ballTime - hitTime);
        _doneFireCount++;
    }
}
