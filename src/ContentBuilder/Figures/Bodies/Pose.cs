using System.Numerics;
using System.Runtime.InteropServices;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A body pose in few numbers. Lengths are in leg (hips, feet) or arm (hands) lengths, angles in degrees.
/// Feet and hands are targets, so poses fit every body; yaw of a hand and x of a foot grow outwards.</summary>
public record struct Pose
{
    public float HipX, HipY, HipZ, HipPitch, HipYaw, HipRoll;
    public float SpinePitch, SpineYaw, SpineRoll, HeadPitch, HeadYaw, HeadRoll;
    public float LX, LY, LZ, LPitch, RX, RY, RZ, RPitch;
    public float HandLYaw, HandLPitch, HandLReach, HandRYaw, HandRPitch, HandRReach;
    /// <summary>Both hands alike.</summary>
    public float HandsYaw { set => HandLYaw = HandRYaw = value; }
    public float HandsPitch { set => HandLPitch = HandRPitch = value; }
    public float HandsReach { set => HandLReach = HandRReach = value; }
    /// <summary>Where the weapon points (pitch 90 is up), its turn about itself,
    /// and how much the left hand holds it.</summary>
    public float WYaw, WPitch, WRoll, Grip;

    /// <summary>The whole figure: its turn about the ground, its somersault about the hips,
    /// its height in leg lengths.</summary>
    public float Turn, Flip, Rise;
    /// <summary>For bodies other than the heroes': front feet, tail, jaw (1 is wide open), a thing let go (1),
    /// stretch of the whole body.</summary>
    public float PawLX, PawLY, PawLZ, PawLPitch, PawRX, PawRY, PawRZ, PawRPitch, TailPitch,
        TailYaw, Jaw, Thrown, Stretch;
    /// <summary>Hands of the clocks that drive steps and wing beats, and tails and rings (see Clock).</summary>
    public Vector2 Beat, Sway;
    /// <summary>How far legs follow the body and not the ground; the curl of a tail or neck.</summary>
    public float Loose, Curl;

    public Vector3 PawL
    {
        readonly get => new(PawLX, PawLY, PawLZ);
        set => (PawLX, PawLY, PawLZ) = (value.X, value.Y, value.Z);
    }
    public Vector3 PawR
    {
        readonly get => new(PawRX, PawRY, PawRZ);
        set => (PawRX, PawRY, PawRZ) = (value.X, value.Y, value.Z);
    }

    static ReadOnlySpan<float> Floats(in Pose p) => MemoryMarshal.Cast<Pose, float>(new ReadOnlySpan<Pose>(in p));

    public static Pose Mix(in Pose a, in Pose b, float t) => Spline(a, a, b, b, t, false);

    public static Pose Spline(in Pose a, in Pose b, in Pose c, in Pose d, float t, bool smooth = true)
    {
        var r = new Pose();
        var o = MemoryMarshal.Cast<Pose, float>(new Span<Pose>(ref r));
        ReadOnlySpan<float> p = Floats(a), q = Floats(b), s = Floats(c), u = Floats(d);
        for (int i = 0; i < o.Length; i++)
            o[i] = smooth
                ? .5f * (2 * q[i] + (s[i] - p[i]) * t + (2 * p[i] - 5 * q[i] + 4 * s[i] - u[i]) * t * t
                    + (3 * q[i] - p[i] - 3 * s[i] + u[i]) * t * t * t)
                : q[i] + (s[i] - q[i]) * t;
        return r;
    }

    /// <summary>The same pose with left and right legs swapped, for the second half of a stride.</summary>
    public readonly Pose SwapLegs() => this with
    {
        LX = RX, LY = RY, LZ = RZ, LPitch = RPitch, RX = LX, RY = LY, RZ = LZ, RPitch = LPitch,
        HipX = -HipX, HipYaw = -HipYaw, HipRoll = -HipRoll, SpineYaw = -SpineYaw, SpineRoll = -SpineRoll,
    };
}
