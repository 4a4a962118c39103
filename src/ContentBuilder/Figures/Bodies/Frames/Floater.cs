using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A body that hangs in the air: arms as usual, the tail flows below it, and the six leg bones circle it as a
/// ring of things. In the pose LX widens the ring, LY lifts it, LZ sends it forward.</summary>
public sealed class Floater : BeastBody
{
    readonly float ring, high;

    public Floater(BodyPlan p, float tail = .16f, float ring = .5f, float high = 0) : base(p)
    {
        (this.ring, this.high) = (ring, high);
        Limbs =
        [
            (Bone.Hips, Bone.Chest, .8f), (Bone.Hips, Bone.Tail3, .5f), (Bone.ArmL, Bone.HandL, .3f),
            (Bone.ArmR, Bone.HandR, .3f), .. Enumerable.Range(0, 6).Select(i => (Thing(i), Thing(i), .3f))
        ];
        for (int i = 0; i < 4; i++) Set(Bone.Tail0 + i, 0, this[Bone.Hips].Y - .04f - i * tail, 0);
        for (int i = 0; i < 6; i++) Set(Thing(i), 0, this[Bone.Spine].Y, 0);
    }

    /// <summary>The bone of a thing in the ring; model it around the bone's rest place.</summary>
    public static Bone Thing(int i) => i < 3 ? Bone.LegL + i : Bone.LegR + i - 3;

    public static readonly Bone[] Things = [.. Enumerable.Range(0, 6).Select(Thing)];

    public override void Solve(in Pose p)
    {
        Trunk(p); Arms(p);
        Tail(Bone.Hips, p.Curl - p.HipPitch * .6f, 0, p.Curl * .7f, p.Sway, 0, 8);
        float from = MathF.Atan2(p.Sway.X, p.Sway.Y);
        for (int i = 0; i < 6; i++)
        {
            float a = from + i * MathF.Tau / 6, r = ring * (1 + p.LX);
            var at = At[(int)Bone.Spine] + new Vector3(MathF.Sin(a) * r,
                high + p.LY * leg + MathF.Sin(a * 2 + i) * .05f, MathF.Cos(a) * r + p.LZ * leg);
            Put(Thing(i), at, Quaternion.CreateFromYawPitchRoll(a, 0, .15f * MathF.Sin(a * 3)));
        }
    }
}
