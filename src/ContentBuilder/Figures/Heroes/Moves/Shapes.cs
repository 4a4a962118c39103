namespace Brightmere.ContentBuilder.Figures;

/// <summary>Words for poses. Each changes one part of the body; a blow is a sentence of them.</summary>
public static class Shapes
{
    /// <summary>Winds up: weight back, chest opened to the viewer, weapon side drawn away.</summary>
    public static Pose Coil(this Pose p, float k = 1) =>
        p with { HipYaw = p.HipYaw - 18 * k, SpineYaw = p.SpineYaw - 20 * k,
            HipZ = p.HipZ - .12f * k, HipY = p.HipY - .05f * k, SpinePitch = p.SpinePitch - 8 * k };
    /// <summary>Throws the weapon side forward.</summary>
    public static Pose Release(this Pose p, float k = 1) =>
        p with { HipYaw = p.HipYaw + 32 * k, SpineYaw = p.SpineYaw + 20 * k, SpinePitch = p.SpinePitch + 10 * k };
    /// <summary>A long step ahead with bent knee, back heel up.</summary>
    public static Pose Lunge(this Pose p, float k = 1) =>
        p with { HipZ = p.HipZ + .26f * k, HipY = p.HipY - .17f * k, LZ = p.LZ + .38f * k, RPitch = 26 * k };
    public static Pose Crouch(this Pose p, float k = 1) =>
        p with { HipY = p.HipY - .28f * k, SpinePitch = p.SpinePitch + 16 * k };
    /// <summary>Off the ground with the knees drawn up.</summary>
    public static Pose Leap(this Pose p, float high, float tuck = .5f) =>
        p with
        {
            Rise = high, HipY = .02f, LY = tuck, LZ = p.LZ * .8f, LPitch = 25,
            RY = tuck * .55f, RZ = p.RZ * .9f, RPitch = 55
        };
    public static Pose Lean(this Pose p, float pitch, float roll = 0) =>
        p with { SpinePitch = p.SpinePitch + pitch, SpineRoll = p.SpineRoll + roll };
    public static Pose Hips(this Pose p, float yaw, float z = 0, float y = 0) =>
        p with { HipYaw = yaw, HipZ = p.HipZ + z, HipY = p.HipY + y };
    public static Pose Face(this Pose p, float yaw, float pitch = 0, float roll = 0) =>
        p with { HeadYaw = yaw, HeadPitch = pitch, HeadRoll = roll };
    /// <summary>The weapon hand: outwards, up, how far.</summary>
    public static Pose Arm(this Pose p, float yaw, float pitch, float reach = .95f) =>
        p with { HandRYaw = yaw, HandRPitch = pitch, HandRReach = reach };
    /// <summary>The free hand; lets go of the weapon.</summary>
    public static Pose Free(this Pose p, float yaw, float pitch, float reach = .85f) =>
        p with { HandLYaw = yaw, HandLPitch = pitch, HandLReach = reach, Grip = 0 };
    public static Pose Both(this Pose p) => p with { Grip = 1 };
    /// <summary>The weapon in the picture's plane: 0 ahead, 90 up, 180 behind.
    /// Its flat side is tipped up a little to catch the light.</summary>
    public static Pose Blade(this Pose p, float pitch, float yaw = 10, float roll = 0)
    {
        (float s, float c) = MathF.SinCos(yaw * MathF.PI / 180);
        return p with
        {
            WPitch = pitch, WYaw = yaw, WRoll = roll - (16 * c + 30 * s) * MathF.Cos(pitch * MathF.PI / 180)
        };
    }
    public static Pose Feet(this Pose p, float leftZ, float rightZ, float wide = .08f) =>
        p with { LZ = leftZ, RZ = rightZ, LX = wide, RX = wide, LY = 0, RY = 0, LPitch = 0, RPitch = 0 };
    public static Pose Feet(this Pose p, in Pose like) =>
        p with
        {
            LX = like.LX, LY = like.LY, LZ = like.LZ, LPitch = like.LPitch, RX = like.RX, RY = like.RY,
            RZ = like.RZ, RPitch = like.RPitch
        };
    public static Pose Left(this Pose p, float y, float z, float pitch = 0) =>
        p with { LY = y, LZ = z, LPitch = pitch };
    public static Pose Right(this Pose p, float y, float z, float pitch = 0) =>
        p with { RY = y, RZ = z, RPitch = pitch };
    public static Pose Spin(this Pose p, float turn, float flip = 0) => p with { Turn = turn, Flip = flip };
    public static Pose High(this Pose p, float rise) => p with { Rise = rise };
}
