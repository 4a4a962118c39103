using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Beat;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A dragon's body: it walks on two legs, its arms are wings that rest spread to the sides, the cape bones
/// make a long neck, Weapon is the jaw. In the pose a hand's pitch raises its wing,
/// its yaw sweeps it back and its reach opens it.</summary>
public sealed class Drake : BeastBody
{
    public Drake(BodyPlan p, float high, float length, Vector3 neck, float tail, float span) : base(p)
    {
        Limbs =
        [
            (Bone.Hips, Bone.Chest, 1.1f), (Bone.ArmL, Bone.ForeL, 1), (Bone.ForeL, Bone.HandL, .9f),
            (Bone.ArmR, Bone.ForeR, 1), (Bone.ForeR, Bone.HandR, .9f), (Bone.Chest, Bone.Head, .6f),
            (Bone.Hips, Bone.Tail3, .4f), (Bone.LegL, Bone.FootL, .4f), (Bone.LegR, Bone.FootR, .4f)
        ];
        Vector3 chest = new(0, high + length * .15f, length);
        Set(Bone.Hips, 0, high, 0);
        Set(Bone.Spine, 0, high + length * .08f, length / 2);
        Set(Bone.Chest, 0, chest.Y, chest.Z);
        for (int i = 0; i < 4; i++)
        {
            var n = chest + neck * (i + .4f) / 4.4f;
            Set(Bone.Cape0 + i, 0, n.Y, n.Z); Set(Bone.Tail0 + i, 0, high, -.1f - i * tail);
        }
        Set(Bone.Head, 0, chest.Y + neck.Y, chest.Z + neck.Z);
        Set(Bone.Weapon, 0, chest.Y + neck.Y - .02f, chest.Z + neck.Z + .02f);
        for (int s = 0; s < 2; s++)
        {
            float side = s == 0 ? 1 : -1; int o = s * 6;
            for (int i = 0; i < 3; i++)
                Set(Bone.ArmL + o + i, side * (p.ShoulderHalf + span * i / 3), chest.Y + p.ShoulderUp, chest.Z);
            float foot = p.Ankle;
            Set(Bone.LegL + o, side * p.HipHalf, foot + leg, 0);
            Set(Bone.ShinL + o, side * p.HipHalf, foot + p.Shin, 0);
            Set(Bone.FootL + o, side * p.HipHalf, foot, 0);
        }
    }

    public override void Solve(in Pose p)
    {
        Put(Bone.Hips, this[Bone.Hips] + new Vector3(p.HipX, p.HipY, p.HipZ) * leg,
            Euler(p.HipPitch, p.HipYaw, p.HipRoll));
        var half = Euler(p.SpinePitch / 2, p.SpineYaw / 2, p.SpineRoll / 2);
        Child(Bone.Spine, Bone.Hips, half); Child(Bone.Chest, Bone.Spine, half);
        for (int i = 0; i < 4; i++)
            Child(Bone.Cape0 + i, i == 0 ? Bone.Chest : Bone.Cape0 + i - 1,
                Euler(p.Grip * (i < 2 ? -1 : 1) + 3 * Wave(p.Sway, i), p.HeadYaw / 6 + 2 * Wave(p.Sway, i * .8f), 0));
        Child(Bone.Head, Bone.Cape3, Euler(p.HeadPitch, p.HeadYaw / 3, p.HeadRoll));
        Child(Bone.Weapon, Bone.Head, Euler(p.Jaw * 40, 0, 0));
        Wing(Bone.ArmL, 1, p.HandLPitch, p.HandLYaw, 1 - p.HandLReach);
        Wing(Bone.ArmR, -1, p.HandRPitch, p.HandRYaw, 1 - p.HandRReach);
        Tail(Bone.Hips, p.WPitch, p.WYaw, p.Curl, p.Sway, 7, 4);
        var step = p.Beat * (1 - Math.Clamp(p.Loose, 0, 1));
        Vector2 l = Step(step, 0), r = Step(step, .5f);
        Stand(Bone.LegL, Bone.Hips, new(p.LX, p.LY + l.Y * .25f, p.LZ + l.X * .4f), Plan.Thigh,
            Plan.Shin, p.LPitch + l.Y * 40, p.Loose, 1);
        Stand(Bone.LegR, Bone.Hips, new(-p.RX, p.RY + r.Y * .25f, p.RZ + r.X * .4f), Plan.Thigh,
            Plan.Shin, p.RPitch + r.Y * 40, p.Loose, 1);
    }

    void Wing(Bone arm, float side, float raise, float sweep, float fold)
    {
        for (int i = 0; i < 3; i++)
        {
            float up = i == 0 ? raise : raise * .25f;
            float back = i == 0 ? sweep + 62 * fold : i == 1 ? -128 * fold : 150 * fold;
            Child(arm + i, i == 0 ? Bone.Chest : arm + i - 1, Euler(0, back * side, up * side));
        }
    }
}
