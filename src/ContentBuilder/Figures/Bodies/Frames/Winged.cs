using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A flyer: wings in the arm bones, legs that dangle. Its poses count the hips' way in flight heights,
/// so HipY -1 lies on the ground.</summary>
public record WingedPlan : CreaturePlan
{
    public float Height { get; init; } = 1.2f;
    /// <summary>Wing beats a second, their size in degrees, and how far each lifts the body.</summary>
    public float Beat { get; init; } = 2.4f;
    public float BeatSize { get; init; } = 34;
    public float Lift { get; init; } = .06f;
    public float WingInner { get; init; } = .4f;
    public Vector3 WingAt { get; init; } = new(.1f, .08f, -.08f);
    /// <summary>The chest from the hips, the head from the chest: an insect lies, a gargoyle stands.</summary>
    public Vector3 ChestAt { get; init; } = new(0, .22f, .04f);
    public Vector3 HeadAt { get; init; } = new(0, .16f, .04f);
    public override Skeleton Raise() => new Winged(this);
}

public sealed class Winged(WingedPlan plan) : Creature(plan)
{
    static readonly (Bone, Bone, float)[] limbs =
    [
        (Bone.Hips, Bone.Head, 1.2f), (Bone.ArmL, Bone.ForeL, .8f),
        (Bone.ArmR, Bone.ForeR, .8f), (Bone.LegL, Bone.FootL, .4f), (Bone.LegR, Bone.FootR, .4f)
    ];

    protected override void Rest()
    {
        Limbs = limbs;
        var p = (WingedPlan)Plan;
        float up = p.Height - this[Bone.Hips].Y;
        for (int i = 0; i < Bind.Length; i++) Bind[i].Y += up;
        Bind[(int)Bone.Chest] = this[Bone.Hips] + p.ChestAt;
        Bind[(int)Bone.Spine] = this[Bone.Hips] + p.ChestAt / 2;
        Bind[(int)Bone.Head] = this[Bone.Chest] + p.HeadAt;
        for (int o = 0; o <= 6; o += 6)
        {
            var side = new Vector3(o == 0 ? 1 : -1, 1, 1);
            Bind[(int)Bone.ArmL + o] = (this[Bone.Chest] + p.WingAt) * side;
            Bind[(int)Bone.ForeL + o] = this[Bone.ArmL + o] + new Vector3(p.WingInner, 0, 0) * side;
            Bind[(int)Bone.HandL + o] = this[Bone.ForeL + o] + new Vector3(p.WingInner, 0, 0) * side;
        }
    }

    protected override float Rate => plan.Beat;

    public override void Solve(in Pose p)
    {
        float beat = Clock * plan.Beat * MathF.Tau, flying = (p.HandLReach + p.HandRReach) * .5f * (1 - p.Thrown);
        float flap = MathF.Sin(beat) * plan.BeatSize * flying;
        var hips = this[Bone.Hips] + new Vector3(p.HipX, p.HipY, p.HipZ) * plan.Height;
        hips.Y += (MathF.Cos(beat) * plan.Lift + MathF.Sin(Clock * 1.9f) * plan.Lift * .6f) * flying;
        Put(Bone.Hips, hips, Euler(p.HipPitch, p.HipYaw, p.HipRoll));
        var half = Quaternion.Slerp(Quaternion.Identity, Euler(p.SpinePitch, p.SpineYaw, p.SpineRoll), .5f);
        Child(Bone.Spine, Bone.Hips, half);
        Child(Bone.Chest, Bone.Spine, half);
        Child(Bone.Head, Bone.Chest, Euler(p.HeadPitch, p.HeadYaw, p.HeadRoll));
        for (int o = 0; o <= 6; o += 6)
        {
            float side = o == 0 ? 1 : -1;
            var (raise, sweep, open) = o == 0 ? (p.HandLPitch, p.HandLYaw, p.HandLReach)
                : (p.HandRPitch, p.HandRYaw, p.HandRReach);
            Wing(Bone.ArmL + o, Bone.ForeL + o, Bone.Chest, side, raise, sweep, open, flap);
            Child(Bone.HandL + o, Bone.ForeL + o, Quaternion.Identity);
            var (x, y, z, pitch) = o == 0 ? (p.LX, p.LY, p.LZ, p.LPitch) : (p.RX, p.RY, p.RZ, p.RPitch);
            var hip = ChildAt(Bone.LegL + o, Bone.Hips);
            var turn = Turn[(int)Bone.Hips];
            Limb(Bone.LegL + o, hip, hip + Vector3.Transform(new Vector3(side * x, y - .8f, z) * leg, turn),
                Plan.Thigh, Plan.Shin, Vector3.Transform(Vector3.UnitZ, turn), 1);
            Turn[(int)Bone.FootL + o] = turn * Euler(pitch, 0, 0);
        }
    }
}
