using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Sizes of a two-legged body, from a hero to a golem.</summary>
public record BodyPlan(
    float Thigh = .37f, float Shin = .35f, float Ankle = .09f, float HipHalf = .095f,
    float Waist = .12f, float Ribs = .16f, float Neck = .26f,
    float ShoulderHalf = .2f, float ShoulderUp = .16f, float Upper = .25f, float Fore = .23f,
    float Grip = .45f)
{
    /// <summary>Makes the skeleton of a body that is not two-legged.</summary>
    public Func<Skeleton>? Body { get; init; }
    public virtual Skeleton Raise() => Body?.Invoke() ?? new(this);
}

/// <summary>The bones' rest places, and the solver that turns a Pose into bone places and turns.
/// All bones rest unturned, so a skin matrix is only a turn about the rest place and a move.</summary>
public class Skeleton
{
    public readonly BodyPlan Plan;
    public readonly Vector3[] Bind = new Vector3[(int)Bone.Count];
    public readonly Vector3[] At = new Vector3[(int)Bone.Count];
    public readonly Quaternion[] Turn = new Quaternion[(int)Bone.Count];
    /// <summary>Each bone's size, and a squash or stretch of the whole body.</summary>
    public readonly Vector3[] Size = Enumerable.Repeat(Vector3.One, (int)Bone.Count).ToArray();
    public Vector3 Stretch = Vector3.One;
    /// <summary>1 while a boss is angry; bodies with parts that burn or open follow it.</summary>
    public float Rage;
    protected readonly float leg;
    /// <summary>Where the left elbow points, seen from the chest.</summary>
    protected Vector3 elbows = new(.7f, -.8f, -.6f);

    static readonly (Bone, Bone, float)[] twoLegged =
    [
        (Bone.Hips, Bone.Chest, .75f), (Bone.ArmL, Bone.ArmR, .5f), (Bone.ArmL, Bone.ForeL, .36f),
        (Bone.ForeL, Bone.HandL, .36f), (Bone.ArmR, Bone.ForeR, .36f), (Bone.ForeR, Bone.HandR, .36f),
        (Bone.LegL, Bone.ShinL, .42f), (Bone.ShinL, Bone.FootL, .42f), (Bone.LegR, Bone.ShinR, .42f),
        (Bone.ShinR, Bone.FootR, .42f),
    ];
    /// <summary>What throws a shadow: from, to, thickness.</summary>
    public (Bone a, Bone b, float r)[] Limbs = twoLegged;

    public static Bone Mirror(Bone b) =>
        b is >= Bone.ArmL and <= Bone.FootL ? b + 6 : b is >= Bone.ArmR and <= Bone.FootR ? b - 6 : b;

    public Skeleton(BodyPlan p)
    {
        Plan = p;
        leg = p.Thigh + p.Shin;
        Set(Bone.Hips, 0, leg + p.Ankle, 0);
        Set(Bone.Spine, 0, this[Bone.Hips].Y + p.Waist, 0);
        Set(Bone.Chest, 0, this[Bone.Spine].Y + p.Ribs, 0);
        Set(Bone.Head, 0, this[Bone.Chest].Y + p.Neck, .01f);
        float shoulder = this[Bone.Chest].Y + p.ShoulderUp;
        for (int s = 0; s < 2; s++)
        {
            float side = s == 0 ? 1 : -1; int o = s * 6;
            Set(Bone.ArmL + o, side * p.ShoulderHalf, shoulder, 0);
            Set(Bone.ForeL + o, side * p.ShoulderHalf, shoulder - p.Upper, 0);
            Set(Bone.HandL + o, side * p.ShoulderHalf, shoulder - p.Upper - p.Fore, 0);
            Set(Bone.LegL + o, side * p.HipHalf, leg + p.Ankle, 0);
            Set(Bone.ShinL + o, side * p.HipHalf, p.Shin + p.Ankle, 0);
            Set(Bone.FootL + o, side * p.HipHalf, p.Ankle, 0);
        }
        Bind[(int)Bone.Weapon] = this[Bone.HandR];
        for (int i = 0; i < 4; i++)
        {
            Set(Bone.Cape0 + i, 0, shoulder + .02f - i * .26f, -.15f - i * .02f);
            Set(Bone.Tail0 + i, 0, this[Bone.Head].Y + .3f - i * .2f, -.2f - i * .02f);
        }
    }

    public Vector3 this[Bone b] => Bind[(int)b];
    protected void Set(Bone b, float x, float y, float z) => Bind[(int)b] = new(x, y, z);

    protected static Quaternion Euler(float pitch, float yaw, float roll) =>
        Quaternion.CreateFromYawPitchRoll(yaw * MathF.PI / 180, pitch * MathF.PI / 180, roll * MathF.PI / 180);
    protected static Vector3 Polar(float yaw, float pitch)
    {
        (float sy, float cy) = MathF.SinCos(yaw * MathF.PI / 180);
        (float sp, float cp) = MathF.SinCos(pitch * MathF.PI / 180);
        return new(sy * cp, sp, cy * cp);
    }

    /// <summary>Sets what beats by itself so that it comes round in a loop of a length.</summary>
    public virtual void Tune(float length) { }

    /// <summary>One step of time in a pose; bodies with parts of their own add to it.</summary>
    public virtual void Move(in Pose p, float dt)
    {
        float tall = 1 + p.Stretch, wide = 1 / MathF.Sqrt(tall);
        Stretch = new(wide, tall, wide);
        Solve(p);
    }

    public virtual void Solve(in Pose p)
    {
        Trunk(p);
        Leg(Bone.LegL, p.LX, p.LY, p.LZ, p.LPitch, 8);
        Leg(Bone.LegR, -p.RX, p.RY, p.RZ, p.RPitch, -8);
        Arms(p);
    }

    protected void Trunk(in Pose p)
    {
        Put(Bone.Hips, this[Bone.Hips] + new Vector3(p.HipX, p.HipY, p.HipZ) * leg,
            Euler(p.HipPitch, p.HipYaw, p.HipRoll));
        var half = Quaternion.Slerp(Quaternion.Identity, Euler(p.SpinePitch, p.SpineYaw, p.SpineRoll), .5f);
        Child(Bone.Spine, Bone.Hips, half);
        Child(Bone.Chest, Bone.Spine, half);
        Child(Bone.Head, Bone.Chest, Euler(p.HeadPitch, p.HeadYaw, p.HeadRoll));
    }

    protected void Arms(in Pose p)
    {
        var chest = Turn[(int)Bone.Chest];
        Arm(Bone.ArmR, HandTarget(Bone.ArmR, -p.HandRYaw, p.HandRPitch, p.HandRReach));
        var weapon = Euler(90 - p.WPitch, p.WYaw, 0) * Euler(0, p.WRoll, 0);
        Put(Bone.Weapon, At[(int)Bone.HandR], weapon);
        var left = HandTarget(Bone.ArmL, p.HandLYaw, p.HandLPitch, p.HandLReach);
        var grip = At[(int)Bone.Weapon] + Vector3.Transform(new Vector3(0, Plan.Grip, 0), weapon);
        Arm(Bone.ArmL, Vector3.Lerp(left, grip, p.Grip));

        Vector3 HandTarget(Bone arm, float yaw, float pitch, float reach) =>
            ChildAt(arm, Bone.Chest) + Vector3.Transform(Polar(yaw, pitch), chest) * reach * (Plan.Upper + Plan.Fore);
    }

    protected void Put(Bone b, Vector3 at, Quaternion turn) { At[(int)b] = at; Turn[(int)b] = turn; }
    protected Vector3 ChildAt(Bone b, Bone parent) =>
        At[(int)parent] + Vector3.Transform(this[b] - this[parent], Turn[(int)parent]);
    protected void Child(Bone b, Bone parent, Quaternion turn) => Put(b, ChildAt(b, parent), Turn[(int)parent] * turn);

    void Leg(Bone thigh, float x, float y, float z, float pitch, float toes)
    {
        var hips = Turn[(int)Bone.Hips];
        var foot = Euler(pitch, toes, 0);
        var knee = Vector3.Transform(new Vector3(toes * .03f, .25f, 1), Quaternion.Slerp(hips, foot, .3f));
        Limb(thigh, ChildAt(thigh, Bone.Hips), new Vector3(x * leg + this[thigh].X, y * leg + Plan.Ankle, z * leg),
            Plan.Thigh, Plan.Shin, knee, 1);
        Turn[(int)thigh + 2] = foot;
    }

    void Arm(Bone arm, Vector3 target)
    {
        float side = this[arm].X > 0 ? 1 : -1;
        var elbow = Vector3.Transform(new Vector3(side * elbows.X, elbows.Y, elbows.Z), Turn[(int)Bone.Chest]);
        Limb(arm, ChildAt(arm, Bone.Chest), target, Plan.Upper, Plan.Fore, elbow, -1);
        Turn[(int)arm + 2] = Turn[(int)arm + 1];
    }

    /// <summary>Two-bone reach: the joint bends towards the pole; front says whether the limb's front (+Z)
    /// faces the pole.</summary>
    protected void Limb(Bone upper, Vector3 from, Vector3 to, float a, float b, Vector3 pole, float front)
    {
        var d = to - from;
        float len = Math.Clamp(d.Length(), MathF.Abs(a - b) + .02f, (a + b) * .999f);
        d = d.LengthSquared() > 1e-8f ? Vector3.Normalize(d) : -Vector3.UnitY;
        pole = Vector3.Normalize(pole - d * Vector3.Dot(pole, d));
        float cos = (a * a + len * len - b * b) / (2 * a * len), sin = MathF.Sqrt(MathF.Max(0, 1 - cos * cos));
        var joint = from + (d * cos + pole * sin) * a;
        var end = from + d * len;
        Put(upper, from, Actor.Aim(joint - from, pole * front));
        Put(upper + 1, joint, Actor.Aim(end - joint, pole * front));
        Put(upper + 2, end, Turn[(int)upper + 1]);
    }
}
