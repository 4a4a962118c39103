using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Flies to its target on a curve. Without one it flies ahead and takes the first that it
/// finds there.</summary>
public class GuidedProjectile : BaseSkillObject
{
    public delegate void delegateHit(CommonChar? target);

    public struct GuidedProjectileData
    {
        public Vector3 StartPos;
        public Node? projectileObj;
        public CommonChar? target;
        /// <summary>Units a second; how far it flies and searches without a target; how near it must come.</summary>
        public float velocity, distance, range;
        /// <summary>How high the curve may rise; none at all is a straight line.</summary>
        public float minCurveRate, maxCurveRate;
        public bool isMoveOnGround;
        public string spawnAnim, walkAnim, endAnim;
        /// <summary>Told at the end, instead of the object ending itself.</summary>
        public delegateHit? deleHit;
    }

    GuidedProjectileData _guidedProjectileData;

    public override void Fire()
    {
        float[] numbers = _fxData.Arg;
        bool onGround = numbers[5] > 0;
        _startPos += new Vector3(numbers[6] * Facing, onGround ? 0 : numbers[7], numbers[8]);
        var looks = _fxData.MeshAnimStuff;
        // a copy of what the owner holds: he keeps his own
        var template = _ownerChar.InstProjectileObj is var held && held != null ? held.Template : looks.Mesh;
        var body = ResourceMgr.LoadTemplateObject(template, _startPos, Quaternion.Identity, true);
        if (body != null) body.Forward = Vector3.UnitX * Facing;
        _guidedProjectileData = new()
        {
            StartPos = _startPos, projectileObj = body, target = _targetChar, velocity = numbers[0],
            distance = numbers[1], range = numbers[2],
            minCurveRate = numbers[3], maxCurveRate = numbers[4], isMoveOnGround = onGround,
            spawnAnim = looks.FirstAnimName, walkAnim = looks.SecondAnimName, endAnim = looks.ThirdAnimName
        };
        FireGuidedProjectile(_guidedProjectileData);
    }

    protected void FireGuidedProjectile(GuidedProjectileData data) => StartRoutine(processGuidedProjectile(data));

    IEnumerator<Wait> processGuidedProjectile(GuidedProjectileData data)
    {
        OnStartEvent();
        var (body, target, position) = (data.projectileObj, data.target, data.StartPos);
        var ahead = Vector3.UnitX * Facing;
        var trail = SpawnFirst(_fxData.FirstFX, position);
        Move();
        var clips = body != null ? body.GetComponent<Animation>() : null;
        if (clips != null)
        {
            if (clips.Play(data.spawnAnim)) yield return Wait.Seconds(clips.Length(data.spawnAnim));
            clips.Play(data.walkAnim);
        }

        float whole = (target != null ? Vector3.Distance(position, target.Node.Position) : data.distance)
            / data.velocity, left = whole;
        Vector3 from = position, bend = Bend();
        while (left >= 0 && whole > 0)
        {
            left -= Clock.Delta;
            if (target == null || !target.Node.ActiveInHierarchy)
            {
                target = StageMgr.Inst.FindNearestTargetInSameDir(_targetLayer, position, ahead, data.distance);
                if (target != null) (from, bend) = (position, Bend());
                else
                {
                    position += ahead * data.velocity * Clock.Delta;
                    Move();
                    if (body != null) body.Forward = ahead;
                }
            }
            else
            {
                var aim = target.Node.Position + Vector3.UnitY * target.CharCollider.Bounds.Extents.Y;
                position = data.minCurveRate == 0 && data.maxCurveRate == 0
                    ? position + Geometry.Unit(aim - position) * data.velocity * Clock.Delta
                    : Util.Bezier3(from, bend, aim, 1 - MathF.Max(left, 0) / whole);
                Move();
                if (body != null && aim with { Y = position.Y } is var look && look != position) body.LookAt(look);
                if (Vector3.Distance(target.Node.Position, position) < data.range) break;
            }
            yield return Wait.Frame;
        }

        if (clips != null && clips.Play(data.endAnim)) yield return Wait.Seconds(clips.Length(data.endAnim));
        if (target != null) Hit(target);
        End(trail);
        if (body != null) body.Recycle();
        if (data.deleHit is { } told) told(target);
        else Finish();

        Vector3 Bend() => position + Vector3.UnitY * RandomNumber.Inst.NextFloat(data.minCurveRate, data.maxCurveRate);
        void Move()
        {
            if (data.isMoveOnGround) position.Y = 0;
            if (body != null) body.Position = position;
            Place(trail, position);
        }
    }
}
