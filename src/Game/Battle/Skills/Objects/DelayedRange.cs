using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Warns of a place, then strikes it a number of times. Its owner's death in time calls it off.</summary>
public sealed class DelayedRange : BaseSkillObject
{
    public override void Fire() => StartRoutine(process());

    IEnumerator<Wait> process()
    {
        float[] numbers = _fxData.Arg;
        float interval = _skillObjectData.SkillObject_Arg[0], range = numbers[1],
            waitTime = numbers[2], delayHitTime = numbers[5];
        int hitCount = (int)numbers[0];
        OnStartEvent();
        var place = _startPos;
        if (numbers[3] > 0)
        {
            if (_targetChar != null) place = _targetChar.Node.Position;
            else
            {
                place.Y = 0;
                // one that another object has left behind stays where that ended
                if (_skillFxComp?.Range is { } reach)
                    place.X += (reach.Distance + _ownerChar.CharCollider.Size.Z / 2 + reach.CenterZ)
                        * _ownerChar.Size * Facing;
            }
        }
        if (numbers[4] > 0) place.Y = 0;
        PlayAt(place, _fxData.FirstFX, _ownerChar, waitTime);
        yield return Wait.Seconds(waitTime);
        if (_ownerChar == null || _ownerChar.IsDead())
        {
            Finish();
            yield break;
        }
        PlayAt(place, _fxData.SecondFX, null, 0);
        yield return Wait.Seconds(delayHitTime);
        for (int strike = 0; strike < hitCount; strike++)
        {
            var inside = FindInRange(place, range);
            for (int i = 0; i < inside.Count && i < _skillObjectData.NumberOfTarget; i++)
            {
                var victim = inside[i].Obj;
                if (victim == null) continue;
                PlayOn(victim, _fxData.EventTargetFx, 0);
                victim.TakeHit(_dmgInfo);
                ApplyTargetStatus(TARGETTYPE.ENEMY, victim, 0);
                OnHitEvent(victim, 1);
            }
            yield return Wait.Seconds(interval);
        }
        CreateNextSkillObject(null, place);
        Finish();
    }
}
