using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Turns between poses: the figure's own place, and angles that take the short way round.</summary>
public static class PoseMath
{
    /// <summary>Where the pose itself puts the figure: somersault about the hips, then height, then turn.</summary>
    public static Matrix4x4 Root(this in Pose p, Skeleton body)
    {
        if (p.Flip == 0 && p.Rise == 0 && p.Turn == 0) return Matrix4x4.Identity;
        var hips = body.At[(int)Bone.Hips];
        float leg = body.Plan.Thigh + body.Plan.Shin;
        return Matrix4x4.CreateTranslation(-hips) * Matrix4x4.CreateRotationX(p.Flip * MathF.PI / 180)
            * Matrix4x4.CreateTranslation(hips + new Vector3(0, p.Rise * leg, 0))
            * Matrix4x4.CreateRotationY(p.Turn * MathF.PI / 180);
    }

    /// <summary>The same pose with its angles written so that mixing it with another takes the short way.</summary>
    public static Pose Near(this Pose p, in Pose to)
    {
        float none = 0;
        Same(ref p.HandLYaw, ref p.HandLPitch, ref none, to.HandLYaw, to.HandLPitch, 0, false);
        Same(ref p.HandRYaw, ref p.HandRPitch, ref none, to.HandRYaw, to.HandRPitch, 0, false);
        Same(ref p.WYaw, ref p.WPitch, ref p.WRoll, to.WYaw, to.WPitch, to.WRoll, true);
        p.HipYaw = Wrap(p.HipYaw, to.HipYaw); p.HipPitch = Wrap(p.HipPitch, to.HipPitch);
        p.Turn = Wrap(p.Turn, to.Turn); p.Flip = Wrap(p.Flip, to.Flip);
        return p;
    }

    /// <summary>A direction can be written twice: as it is, or over the pole. Takes the one that is nearer.</summary>
    static void Same(ref float yaw, ref float pitch, ref float roll, float toYaw,
        float toPitch, float toRoll, bool rolls)
    {
        float y = Wrap(yaw, toYaw), p = Wrap(pitch, toPitch), r = rolls ? Wrap(roll, toRoll) : 0;
        float y2 = Wrap(yaw + 180, toYaw), p2 = Wrap(180 - pitch, toPitch), r2 = rolls ? Wrap(roll + 180, toRoll) : 0;
        float cost = MathF.Abs(y - toYaw) + MathF.Abs(p - toPitch) + MathF.Abs(r - toRoll),
            cost2 = MathF.Abs(y2 - toYaw) + MathF.Abs(p2 - toPitch) + MathF.Abs(r2 - toRoll);
        (yaw, pitch, roll) = cost <= cost2 ? (y, p, r) : (y2, p2, r2);
    }

    static float Wrap(float a, float to) => a - 360 * MathF.Round((a - to) / 360);
}
