using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A rearing snake. The mesh is drawn as an upright column; a pose says only where the head is (HipX, HipY,
/// HipZ, in body heights from the place where the neck stands upright) and where it looks, and the body follows on a
/// curve. The arm and leg bones are free for petals, fins or hoods round the head.</summary>
public record StalkPlan : CreaturePlan
{
    public float Height { get; init; } = 1.6f;
    public override Skeleton Raise() => new Stalk(this);
}

/// <summary>Bends the column into a curve that ends at the head.</summary>
public sealed class Stalk(StalkPlan plan) : Creature(plan)
{
    /// <summary>From the ground to the head.</summary>
    public static readonly Bone[] Column =
        [Bone.Hips, Bone.Cape0, Bone.Cape1, Bone.Cape2, Bone.Cape3, Bone.Spine, Bone.Chest, Bone.Head];

    /// <summary>Stays where the snake stands: for coils and roots.</summary>
    public const Bone Ground = Bone.FootL;

    static readonly (Bone, Bone, float)[] limbs =
        [.. Column.Zip(Column.Skip(1), (a, b) => (a, b, .8f)), (Bone.Tail0, Bone.Tail2, .6f)];

    protected override void Rest()
    {
        Limbs = limbs;
        var p = (StalkPlan)Plan;
        for (int i = 0; i < Column.Length; i++) Set(Column[i], 0, p.Height * i / (Column.Length - 1), 0);
        Set(Ground, 0, 0, 0);
    }

    protected override float Rate => 2.2f / MathF.Tau;

    public override void Solve(in Pose p)
    {
        float tall = ((StalkPlan)Plan).Height, step = tall / (Column.Length - 1);
        var look = Euler(p.HeadPitch, p.HeadYaw, p.HeadRoll);
        Vector3 root = Vector3.Zero, head = this[Bone.Head] + new Vector3(p.HipX, p.HipY, p.HipZ) * tall;
        // the neck leaves the ground by the body's lean and meets the head from behind and below
        Vector3 a = root + Vector3.Transform(Vector3.UnitY, Euler(p.SpinePitch, p.SpineYaw, p.SpineRoll)) * tall * .55f;
        Vector3 b = head - Vector3.Transform(Vector3.Normalize(new Vector3(0, .75f, .7f)), look) * tall * .42f;
        Vector3 At(float t)
        {
            float s = 1 - t;
            return root * s * s * s + a * 3 * s * s * t + b * 3 * s * t * t + head * t * t * t;
        }
        for (int i = 0; i < Column.Length; i++)
        {
            float t = i / (Column.Length - 1f);
            var at = At(t);
            var along = At(MathF.Min(t + .06f, 1)) - At(MathF.Max(t - .06f, 0));
            at += Vector3.UnitX * MathF.Sin(Clock * 2.2f - i * .9f) * .025f * tall * MathF.Sin(t * MathF.PI);
            Put(Column[i], at, Actor.Aim(-along, Vector3.UnitZ + Vector3.UnitY * .01f));
            float length = i + 1 < Column.Length ? Vector3.Distance(At(t + 1f / (Column.Length - 1)), At(t)) / step : 1;
            Size[(int)Column[i]] = new(1 / MathF.Sqrt(MathF.Max(length, .4f)), length,
                1 / MathF.Sqrt(MathF.Max(length, .4f)));
        }
        Put(Bone.Head, head, look);
        Size[(int)Bone.Head] = Vector3.One;
        Put(Ground, default, Quaternion.Identity);
    }
}
