using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Throws one or more things ahead in an arc, one after another. They are the owner's weapon,
/// a body of their own, or only an effect.</summary>
public sealed class Projectile : BaseSkillObject
{
    /// <summary>Whom and what it hits: the ground alone, both, or characters alone. Others hit nothing.</summary>
    public enum CollideType { GroundOnly, GroundAndCharacter, CharacterOnly }

    const float HiddenHeight = -100;

    int _flying;

    float Speed => _fxData.Arg[0];
    float Distance => _fxData.Arg[1];
    float Angle => _fxData.Arg[2];
    float Radius => _fxData.Arg[3];
    int Count => (int)_skillObjectData.SkillObject_Arg[0];
    float FireInterval => _skillObjectData.SkillObject_Arg[1];
    CollideType Collides => (CollideType)(int)_skillObjectData.SkillObject_Arg[2];
    float StrikeInterval => _skillObjectData.SkillObject_Arg[3];
    int StrikeCount => (int)_skillObjectData.SkillObject_Arg[4];

    public override void Fire()
    {
        var mesh = _fxData.MeshAnimStuff.Mesh;
        Node? held = _ownerChar.InstProjectileObj, hand = _ownerChar.ProjectilePos;
        var scale = _ownerChar.Node.LocalScale;
        if (mesh == null && held != null)
        {
            (mesh, _startPos, scale) = (held.Template, held.Position, held.WorldScale);
            held.SetActive(false);
        }
        else
        {
            if (mesh == null) _startPos = _ownerChar.CharCollider.Bounds.Center;
            if (hand != null) _startPos = hand.Position;
            held = null;
        }

        _flying = 0;
        for (int i = 0; i < Count; i++)
        {
            var body = ResourceMgr.LoadTemplateObject(mesh, _startPos, Quaternion.Identity, true);
            if (body != null)
            {
                body.LocalScale = scale;
                if (body.GetComponent<Animation>() is var clips && clips != null)
                    clips.Play(_fxData.MeshAnimStuff.FirstAnimName);
            }
            StartRoutine(Fly(i * FireInterval, body, _ownerChar.Node.Forward));
        }
        StartRoutine(WaitForAll(held));
    }

    IEnumerator<Wait> Fly(float delay, Node? body, Vector3 forward)
    {
        _flying++;
        OnStartEvent();
        EffectObject? trail = null;
        Move(_startPos with { Y = HiddenHeight });
        if (delay > 0) yield return Wait.Seconds(delay);
        trail = SpawnFirst(_fxData.FirstFX, _startPos);

        PlaySounds(_fxData.FirstFX);
        float radians = Angle * MathF.PI / 180, ahead = MathF.Cos(radians) * Speed,
            up = MathF.Sin(radians) * Speed, left = Distance / ahead;
        float gravity = -2 * up / left;
        if (up > 0) left += 0.5f; // down through the height of the launch
        var position = _startPos;
        var struck = new HashSet<int>();
        bool landed = false;
        while (left > 0 && !landed && struck.Count < Math.Max(1, _skillObjectData.NumberOfTarget))
        {
            var step = (forward * ahead + Vector3.UnitY * up) * Clock.Delta;
            position += step;
            Move(position);
            if (body != null && step != Vector3.Zero) body.Forward = step;
            landed = Collides is CollideType.GroundOnly or CollideType.GroundAndCharacter && position.Y <= 0;
            if (landed) break;
            if (Collides is CollideType.GroundAndCharacter or CollideType.CharacterOnly) StrikeThose(position, struck);
            left -= Clock.Delta;
            up += gravity * Clock.Delta;
            yield return Wait.Frame;
        }
        if (body != null) body.Recycle();
        End(trail);
        if (landed)
        {
            PlaySounds(_fxData.EventTargetFx);
            if (SpawnFirst(_fxData.SecondFX, position) is var splash && splash != null)
            {
                yield return Wait.Seconds(splash._DestroyAfterTime);
                End(splash);
            }
            CreateNextSkillObject(_targetChar, position);
        }
        _flying--;

        void Move(Vector3 to)
        {
            if (body != null) body.Position = to;
            Place(trail, to);
        }
    }

    /// <summary>Hits those whom it touches for the first time. Who dashes is passed through.</summary>
    void StrikeThose(Vector3 position, HashSet<int> struck)
    {
        if (StageMgr.Inst.FindTargetByProjectile(_targetLayer, position, Radius, _found) is not { } touched) return;
        foreach (var target in touched)
        {
            var victim = target.Obj;
            if (victim == null || victim.GetSkillMgr().IsDashSkillProcessing() || !struck.Add(victim.InstanceID))
                continue;
            Hit(victim, StrikeCount, StrikeInterval);
            if (struck.Count >= _skillObjectData.NumberOfTarget) return;
        }
    }

    IEnumerator<Wait> WaitForAll(Node? held)
    {
        if (held != null)
        {
            while (_ownerChar != null && _ownerChar.GetSkillMgr().IsFiringTime) yield return Wait.Frame;
            if (held != null) held.SetActive(true);
        }
        while (_flying > 0) yield return Wait.Frame;
        Finish();
    }
}
