using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Fits poses of fallen bodies to the ground: the trunk rests on it, arms,
/// wings and weapons are turned until they lie clear.</summary>
public static class Footing
{
    static bool Cloth(Bone b) => b >= Bone.Cape0;
    static bool Arm(Bone b) => b is >= Bone.ArmL and <= Bone.HandL or >= Bone.ArmR and <= Bone.HandR;
    static bool Leg(Bone b) => b is >= Bone.LegL and <= Bone.FootL or >= Bone.LegR and <= Bone.FootR;

    /// <summary>Press also lowers a body that hovers.</summary>
    public static Pose Rest(this MeshBuilder b, Pose p, bool press)
    {
        var rig = b.Rig!; bool beast = rig is BeastBody; float leg = rig.Plan.Thigh + rig.Plan.Shin;
        for (int i = 0; i < 4; i++)
        {
            float low = b.Lowest(p,
                x => !Arm(x) && x != Bone.Weapon && (beast ? rig is not Floater || !Leg(x) : !Leg(x) && !Cloth(x)));
            if (low < 0 || press) p.HipY -= low / leg;
        }
        p = b.Free(p, x => x is >= Bone.ArmL and <= Bone.HandL,
            (q, d) => q with { HandLYaw = q.HandLYaw + d }, (q, d) => q with { HandLPitch = q.HandLPitch + d });
        p = b.Free(p, x => x is >= Bone.ArmR and <= Bone.HandR,
            (q, d) => q with { HandRYaw = q.HandRYaw + d }, (q, d) => q with { HandRPitch = q.HandRPitch + d });
        return beast ? p : b.Clear(p);
    }

    /// <summary>For blows: nothing may dip into the ground, but a weapon that points straight down is planted
    /// on purpose.</summary>
    public static Pose Fit(this MeshBuilder b, Pose p) =>
        b.Rig switch { Serpent or Creature => p, BeastBody => b.Rest(p, false), _ => p.WPitch < -70 ? p : b.Clear(p) };

    static Pose Clear(this MeshBuilder b, Pose p) =>
        b.Free(p, x => x == Bone.Weapon, (q, d) => q with { WPitch = q.WPitch + d });

    /// <summary>Tries small turns and keeps the best until the part is above the ground.</summary>
    static Pose Free(this MeshBuilder b, Pose p, Func<Bone, bool> part, params Func<Pose, float, Pose>[] turns)
    {
        for (int i = 0; i < 16; i++)
        {
            float low = b.Lowest(p, part);
            if (low > -.015f) break;
            var best = turns.SelectMany(t => new[] { t(p, 6), t(p, -6) })
                .Select(q => (q, low: b.Lowest(q, part))).MaxBy(c => c.low);
            if (best.low <= low) break;
            p = best.q;
        }
        return p;
    }

    static float Lowest(this MeshBuilder b, in Pose p, Func<Bone, bool> part)
    {
        var rig = b.Rig!; rig.Solve(p);
        Span<bool> counts = stackalloc bool[(int)Bone.Count];
        for (int i = 0; i < counts.Length; i++) counts[i] = part((Bone)i);
        float low = 9;
        foreach (var v in b.Vertices)
        {
            uint bone = (v.Skin >> 16 & 255) > 127 ? v.Skin >> 8 & 255 : v.Skin & 255;
            if (counts[(int)bone])
                low = MathF.Min(low, (rig.At[bone] + Vector3.Transform(v.Pos - rig.Bind[bone], rig.Turn[bone])).Y);
        }
        return low < 9 ? low : 0;
    }
}
