using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>A field that puts its state, and its passive skill, on each who enters it.</summary>
public sealed class FreezingArea : BaseSkillObject
{
    readonly List<CommonChar> _caught = [];

    public override void Fire() => StartRoutine(process(_fxData.Arg[0], _fxData.Arg[1]));

    IEnumerator<Wait> process(float duration, float range)
    {
        OnStartEvent();
        PlayAt(_startPos with { Y = 0 }, _fxData.FirstFX, _ownerChar, duration);
        _caught.Clear();
        while (duration > 0)
        {
            duration -= Clock.Delta;
            var inside = FindInRange(_startPos, range);
            for (int i = 0; i < inside.Count && i < _skillObjectData.NumberOfTarget; i++)
            {
                var victim = inside[i].Obj;
                if (victim == null || GlobalFunction.IsStatus(victim.CurStatus, STATUS.SUPERARMOR)
                    || _caught.Contains(victim))
                    continue;
                ApplyTargetStatus(TARGETTYPE.ENEMY, victim, duration);
                _caught.Add(victim);
                OnHitEvent(victim, 0);
            }
            yield return Wait.Frame;
        }
        CreateNextSkillObject(null, _startPos);
        Finish();
    }
}
