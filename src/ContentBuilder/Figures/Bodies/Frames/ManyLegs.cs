using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Beat;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A crawler with three stiff legs a side (the leg bones), claws for arms,
/// and a tail that ends in a sting (Weapon).</summary>
public sealed class ManyLegs : BeastBody
{
    readonly float reach, stride;

    public ManyLegs(BodyPlan p, float high, float length, float reach, float tail = .16f, float stride = 16) : base(p)
    {
        (this.reach, this.stride) = (reach, stride);
        Limbs =
        [
            (Bone.Hips, Bone.Chest, 1.7f), (Bone.ArmL, Bone.HandL, .5f), (Bone.ArmR, Bone.HandR, .5f),
            (Bone.Hips, Bone.Tail0, .9f), (Bone.Tail0, Bone.Tail2, .4f), (Bone.Tail2, Bone.Weapon, .4f)
        ];
        Set(Bone.Hips, 0, high, 0);
        Set(Bone.Spine, 0, high, length * .3f);
        Set(Bone.Chest, 0, high, length * .5f);
        Set(Bone.Head, 0, high, length * .7f);
        for (int s = 0; s < 2; s++)
        {
            float side = s == 0 ? 1 : -1; int o = s * 6;
            for (int i = 0; i < 3; i++)
            {
                Set(Bone.LegL + o + i, side * p.HipHalf, high, length * (.32f - .32f * i));
                Set(Bone.ArmL + o + i, side * p.ShoulderHalf,
                    high - (i > 0 ? p.Upper : 0) - (i > 1 ? p.Fore : 0), length * .55f);
            }
        }
        for (int i = 0; i < 4; i++) Set(Bone.Tail0 + i, 0, high, -length * .5f - i * tail);
        Set(Bone.Weapon, 0, high, -length * .5f - 4 * tail);
        for (int i = 0; i < 4; i++) Set(Bone.Cape0 + i, 0, high, 0);
        elbows = new(1, .8f, -.2f);
    }

    public override void Solve(in Pose p)
    {
        Trunk(p); Arms(p);
        Tail(Bone.Hips, p.WPitch, p.WYaw, p.Curl, p.Sway, 4, 4);
        Child(Bone.Weapon, Bone.Tail3, Euler(p.Curl * .8f, 0, 0));
        for (int i = 0; i < 4; i++) Park(Bone.Cape0 + i, Bone.Hips);
        for (int i = 0; i < 3; i++)
        {
            Leg(Bone.LegL + i, 1, i * .5f, i - 1, p);
            Leg(Bone.LegR + i, -1, i * .5f + .5f, i - 1, p);
        }
    }

    /// <summary>The leg turns and tips about its root so that its foot holds the ground while the body moves.</summary>
    void Leg(Bone b, float side, float phase, float behind, in Pose p)
    {
        var step = Step(p.Beat, phase);
        var root = ChildAt(b, Bone.Hips);
        var moved = (root - this[b]) / reach;
        float turn = -step.X * stride * side + Math.Clamp(moved.Z, -.7f, .7f) * 57 * side + behind * p.LX * 20 * side,
            tip = (step.Y * 20 - Math.Clamp(moved.Y, -.7f, .7f) * 57 + p.LY * 40) * side;
        Put(b, root,
            Quaternion.Slerp(Euler(0, turn + p.HipYaw * .3f, tip),
                Turn[(int)Bone.Hips] * Euler(0, 0, side * -30 * Wave(p.Sway, behind * 2)), p.Loose));
    }
}
