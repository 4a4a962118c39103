using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Throws bombs in a ring around the owner. Each lies for a while and bursts.</summary>
public sealed class DropDelayedBomb : BaseSkillObject
{
    int _dropBombCount;

    public override void Fire()
    {
        _dropBombCount = 0;
        StartRoutine(processDrop());
    }

    IEnumerator<Wait> processDrop()
    {
        float[] numbers = _fxData.Arg;
        int bombCount = (int)numbers[0];
        OnStartEvent();
        PlayOn(_ownerChar, _fxData.FirstFX, 0);
        yield return Wait.Seconds(numbers[2]);
        var node = _ownerChar.Node;
        var (facing, origin) =
            (node.Rotation, _ownerChar.ProjectilePos is var hand && hand != null ? hand.Position : node.Position);
        for (int i = 0; i < bombCount; i++)
        {
            node.Rotate(Vector3.UnitY, 360f / bombCount);
            var landing = (origin + node.Forward * numbers[1]) with { Y = numbers[8] };
            StartRoutine(processBomb(origin, landing, numbers[4] * i, numbers[3], numbers[5],
                numbers[6] * MathF.PI / 180, numbers[7]));
        }
        node.Rotation = facing;
        while (_dropBombCount < bombCount) yield return Wait.Frame;
        Finish();
    }

    IEnumerator<Wait> processBomb(Vector3 position, Vector3 landing, float delay, float fuse,
        float speed, float radians, float radius)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        var way = Geometry.Unit(landing - position);
        float up = speed * MathF.Sin(radians), ahead = speed * MathF.Cos(radians),
            flight = Vector3.Distance(position, landing) / ahead;
        float gravity = flight > 0 ? -2 * up / flight : 0;
        var looks = _fxData.MeshAnimStuff;
        var bomb = ResourceMgr.LoadTemplateObject(looks.Mesh, position, Quaternion.Identity, true);
        if (bomb != null && bomb.GetComponent<Animation>() is var clips && clips != null)
            clips.Play(looks.FirstAnimName);
        for (float left = flight + 0.5f; left > 0 && position.Y > landing.Y; left -= Clock.Delta)
        {
            position += (way * ahead + Vector3.UnitY * up) * Clock.Delta;
            if (bomb != null) bomb.Position = position;
            up += gravity * Clock.Delta;
            yield return Wait.Frame;
        }
        if (bomb != null) bomb.Position = landing;
        PlayAt(landing, _fxData.SecondFX, _ownerChar, fuse);
        yield return Wait.Seconds(fuse);
        if (_fxData.ExtraFXs.Length > 0) PlayAt(landing, _fxData.ExtraFXs[0], null, 0);
        HitAround(landing, radius);
        if (bomb != null) bomb.Recycle();
        _dropBombCount++;
    }
}
