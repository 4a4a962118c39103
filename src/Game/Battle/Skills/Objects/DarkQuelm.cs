using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Sends the spirits that wait around the owner at the enemies near him, one after another,
/// and calls new ones.</summary>
public sealed class DarkQuelm : GuidedProjectile
{
    DarkQuelmStorage? _darkQuelmStorage;
    int _firedQuelmCount;

    public override void Fire()
    {
        _darkQuelmStorage = _ownerChar.GetSkillMgr().GetDarkQuelmStorage();
        if (_darkQuelmStorage == null) Finish();
        else StartRoutine(process(_darkQuelmStorage));
    }

    IEnumerator<Wait> process(DarkQuelmStorage storage)
    {
        float[] numbers = _fxData.Arg;
        var looks = _fxData.MeshAnimStuff;
        var targets = new List<TargetInfo>(FindInRange(_startPos, numbers[1]));
        _firedQuelmCount = 0;
        for (int i = 0; i < storage.GetQuelmCount(); i++)
        {
            if (storage.GetQuelm(i) is not { } quelm) continue;
            targets.RemoveAll(static target => target.Obj == null || target.Obj.IsDead());
            _firedQuelmCount++;
            FireGuidedProjectile(new()
            {
                StartPos = quelm.Position, projectileObj = quelm,
                target = targets.Count > 0 ? targets[i % targets.Count].Obj : null, velocity = numbers[0],
                distance = numbers[1], range = numbers[2], minCurveRate = numbers[3], maxCurveRate = numbers[4],
                spawnAnim = looks.FirstAnimName, walkAnim = looks.SecondAnimName,
                endAnim = looks.ThirdAnimName, deleHit = delegate_Hit
            });
            yield return Wait.Seconds(numbers[5]);
        }
        while (_firedQuelmCount > 0) yield return Wait.Frame;
        OnEndEvent();
        storage.Refill();
        OnRecycle();
    }

    void delegate_Hit(CommonChar? target) => _firedQuelmCount--;
}
