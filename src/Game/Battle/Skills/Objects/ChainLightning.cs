using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Bolts that leap from victim to victim. Nobody is struck twice.</summary>
public sealed class ChainLightning : BaseSkillObject
{
    /// <summary>A bolt on its way.</summary>
    sealed record ChainLightningData(CommonChar Target, EffectObject Projectile);

    readonly List<CommonChar> _damagedTarget = [];
    int _progressCount;

    public override void Fire()
    {
        _progressCount = 0;
        _damagedTarget.Clear();
        if (_targetChar != null) _damagedTarget.Add(_targetChar);
        StartRoutine(process(_fxData.Arg[0], _fxData.Arg[1], (int)_fxData.Arg[2], (int)_fxData.Arg[3], _targetChar));
        StartRoutine(processWaitEnd());
    }

    static Vector3 Heart(CommonChar body) => body.Node.Position + Vector3.UnitY * body.CharCollider.Bounds.Extents.Y;

    /// <summary>One leap: bolts from a victim to those near by, and from each of them the next leap.</summary>
    IEnumerator<Wait> process(float speed, float range, int lightCount, int count, CommonChar? victim)
    {
        OnStartEvent();
        if (victim == null) yield break;
        var bolts = new List<ChainLightningData>();
        foreach (var candidate in FindInRange(_startPos, range))
        {
            if (bolts.Count >= lightCount) break;
            if (candidate.Obj == victim || _damagedTarget.Contains(candidate.Obj)) continue;
            if (SpawnFirst(_fxData.FirstFX, Heart(victim)) is var bolt && bolt != null)
                bolts.Add(new(candidate.Obj, bolt));
        }
        if (bolts.Count == 0) yield break;
        _progressCount++;
        while (bolts.Count > 0)
        {
            float step = speed * Clock.Delta;
            for (int i = bolts.Count - 1; i >= 0; i--)
            {
                var (target, bolt) = bolts[i];
                bool lost = target == null || bolt == null || _damagedTarget.Contains(target);
                var way = lost ? default : Heart(target!) - bolt!.Node.Position;
                if (!lost && step < way.LengthSquared())
                {
                    bolt!.Node.Position += Geometry.Unit(way) * step;
                    continue;
                }
                End(bolt);
                bolts.RemoveAt(i);
                if (lost) continue;
                _damagedTarget.Add(target!);
                Hit(target!, (int)_skillObjectData.SkillObject_Arg[0], _skillObjectData.SkillObject_Arg[1]);
                if (count > 1) StartRoutine(process(speed, range, lightCount, count - 1, target));
            }
            yield return Wait.Frame;
        }
        _progressCount--;
    }

    IEnumerator<Wait> processWaitEnd()
    {
        while (_progressCount > 0) yield return Wait.Frame;
        Finish();
    }
}
