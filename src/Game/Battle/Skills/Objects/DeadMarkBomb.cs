using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A mark that strikes its bearer when its time runs out. Those of one cast begin one after another.</summary>
public sealed class DeadMarkBomb : BaseSkillObject
{
    public float _fireInterval = 0.3f;

    public override void Fire() => StartRoutine(processDeadMarkBomb(_targetChar!, _fxData.Arg[0]));

    IEnumerator<Wait> processDeadMarkBomb(CommonChar target, float duration)
    {
        if (_objIndex > 0) yield return Wait.Seconds(_fireInterval * _objIndex);
        OnStartEvent();
        var mark = SpawnFirst(_fxData.FirstFX, _startPos);
        PlaySounds(_fxData.FirstFX);
        for (; duration > 0 && target != null && !target.IsDead(); duration -= Clock.Delta)
        {
            Place(mark, target.Node.Position);
            yield return Wait.Frame;
        }
        End(mark);
        if (target != null && !target.IsDead())
        {
            PlayOn(target, _fxData.SecondFX, 0);
            _dmgInfo.IsDotDamage = true;
            target.TakeHit(_dmgInfo);
            AfterHit(target);
        }
        Finish();
    }
}
