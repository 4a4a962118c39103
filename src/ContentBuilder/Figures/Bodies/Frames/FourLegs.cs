using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A four-legged body. The front legs live in the arm bones, the neck in the spine's;
/// wings, if any, take the cape's bones: two on the left, then two on the right.</summary>
public record FourLegsPlan : CreaturePlan
{
    /// <summary>From the hips to the shoulders.</summary>
    public float Length { get; init; } = .7f;
    /// <summary>Where the body tips, as a share of its length: 0 for one that rears on its hips.</summary>
    public float Pivot { get; init; } = .5f;
    public Vector3 NeckAt { get; init; } = new(0, .08f, .14f);
    public Vector3 HeadAt { get; init; } = new(0, .08f, .16f);
    /// <summary>Where the left wing starts from the shoulders, and its inner length; zero for none.</summary>
    public Vector3 WingAt { get; init; }
    public float WingInner { get; init; }
    public override Skeleton Raise() => new FourLegs(this);
}

public sealed class FourLegs(FourLegsPlan plan) : Creature(plan)
{
    public const Bone Neck = Bone.Spine, WingL = Bone.Cape0, TipL = Bone.Cape1, WingR = Bone.Cape2, TipR = Bone.Cape3;

    /// <summary>A jaw that hangs from the head in the weapon's bone.</summary>
    public static Part Jaw(float wide = 40) =>
        new(Bone.Weapon, Bone.Head, new(0, -.03f, .03f), Drive.Jaw, new(wide, 0, 0));
    /// <summary>A tail of four joints.</summary>
    public static Chain Tail(float joint, float stiff = 20) =>
        new(Bone.Tail0, Bone.Hips, [new(0, 0, -.08f), new(0, 0, -.08f - joint), new(0, 0, -.08f - joint * 2),
            new(0, 0, -.08f - joint * 3)], stiff);

    static readonly (Bone, Bone, float)[] limbs =
    [
        (Bone.Hips, Bone.Chest, 1.2f), (Neck, Bone.Head, .7f), (Bone.ArmL, Bone.ForeL, .4f),
        (Bone.ForeL, Bone.HandL, .34f), (Bone.ArmR, Bone.ForeR, .4f), (Bone.ForeR, Bone.HandR, .34f),
        (Bone.LegL, Bone.ShinL, .5f), (Bone.ShinL, Bone.FootL, .34f), (Bone.LegR, Bone.ShinR, .5f),
        (Bone.ShinR, Bone.FootR, .34f),
    ];
    static readonly (Bone, Bone, float)[] winged = [.. limbs, (WingL, TipL, .8f), (WingR, TipR, .8f)];

    protected override void Rest()
    {
        Limbs = ((FourLegsPlan)Plan).WingInner > 0 ? winged : limbs;
        var p = (FourLegsPlan)Plan;
        float back = -p.Length / 2, front = p.Length / 2, arm = p.Upper + p.Fore;
        Set(Bone.Hips, 0, leg + p.Ankle, back);
        Set(Bone.Chest, 0, arm + p.Ankle, front);
        Bind[(int)Neck] = this[Bone.Chest] + p.NeckAt;
        Bind[(int)Bone.Head] = this[Neck] + p.HeadAt;
        for (int o = 0; o <= 6; o += 6)
        {
            float side = o == 0 ? 1 : -1;
            Set(Bone.LegL + o, side * p.HipHalf, leg + p.Ankle, back);
            Set(Bone.ShinL + o, side * p.HipHalf, p.Shin + p.Ankle, back);
            Set(Bone.FootL + o, side * p.HipHalf, p.Ankle, back);
            Set(Bone.ArmL + o, side * p.ShoulderHalf, arm + p.Ankle, front);
            Set(Bone.ForeL + o, side * p.ShoulderHalf, p.Fore + p.Ankle, front);
            Set(Bone.HandL + o, side * p.ShoulderHalf, p.Ankle, front);
        }
        if (p.WingInner <= 0) return;
        Bind[(int)WingL] = this[Bone.Chest] + p.WingAt; Bind[(int)TipL] = this[WingL] + new Vector3(p.WingInner, 0, 0);
        Bind[(int)WingR] = this[WingL] * new Vector3(-1, 1, 1); Bind[(int)TipR] = this[TipL] * new Vector3(-1, 1, 1);
    }

    public override void Solve(in Pose p)
    {
        var turn = Euler(p.HipPitch, p.HipYaw, p.HipRoll);
        var middle = Vector3.Lerp(this[Bone.Hips], this[Bone.Chest], ((FourLegsPlan)Plan).Pivot);
        Put(Bone.Hips, middle + new Vector3(p.HipX, p.HipY, p.HipZ) * leg
            + Vector3.Transform(this[Bone.Hips] - middle, turn), turn);
        Child(Bone.Chest, Bone.Hips, Euler(p.SpinePitch, p.SpineYaw, p.SpineRoll));
        var half = Quaternion.Slerp(Quaternion.Identity, Euler(p.HeadPitch, p.HeadYaw, p.HeadRoll), .5f);
        Child(Neck, Bone.Chest, half);
        Child(Bone.Head, Neck, half);
        Leg(Bone.LegL, Bone.Hips, p.LX, p.LY, p.LZ, p.LPitch, -1, Plan.Thigh, Plan.Shin, p.Loose);
        Leg(Bone.LegR, Bone.Hips, -p.RX, p.RY, p.RZ, p.RPitch, -1, Plan.Thigh, Plan.Shin, p.Loose);
        Leg(Bone.ArmL, Bone.Chest, p.PawLX, p.PawLY, p.PawLZ, p.PawLPitch, 1, Plan.Upper, Plan.Fore, p.Loose);
        Leg(Bone.ArmR, Bone.Chest, -p.PawRX, p.PawRY, p.PawRZ, p.PawRPitch, 1, Plan.Upper, Plan.Fore, p.Loose);
        if (((FourLegsPlan)Plan).WingInner <= 0) return;
        Wing(WingL, TipL, Bone.Chest, 1, p.HandLPitch, p.HandLYaw, p.HandLReach, 0);
        Wing(WingR, TipR, Bone.Chest, -1, p.HandRPitch, p.HandRYaw, p.HandRReach, 0);
    }

    /// <summary>Hind legs bend backwards, front legs forwards; feet are targets on the ground,
    /// or follow the body when loose.</summary>
    void Leg(Bone upper, Bone holder, float x, float y, float z, float pitch, float bend, float a, float b, float loose)
    {
        var way = new Vector3(x, y, z) * leg;
        var target = this[upper + 2] + way;
        if (loose > 0)
            target = Vector3.Lerp(target,
                ChildAt(upper + 2, holder) + Vector3.Transform(way, Turn[(int)holder]), loose);
        var pole = Vector3.Transform(new Vector3(0, .1f, bend), Turn[(int)Bone.Hips]);
        Limb(upper, ChildAt(upper, holder), target, a, b, pole, bend);
        Turn[(int)upper + 2] = Euler(pitch, 0, 0);
    }
}
