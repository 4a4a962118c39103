using System.Numerics;

namespace Brightmere.Engine;

/// <summary>Directions, turns and smoothing that components share.</summary>
public static class Geometry
{
    const float Degrees = 180 / MathF.PI;

    /// <summary>The unit vector, or zero for a vector without length.</summary>
    public static Vector3 Unit(Vector3 v)
    {
        float length = v.Length();
        return length > 1e-5f ? v / length : Vector3.Zero;
    }

    /// <summary>Points closer than a hundred-thousandth count as one.</summary>
    public static bool Same(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < 1e-10f;

    /// <summary>The turn that lets +z look along a direction, with the head up.
    /// A zero direction gives no turn.</summary>
    public static Quaternion LookRotation(Vector3 forward)
    {
        var z = Unit(forward);
        if (z == Vector3.Zero) return Quaternion.Identity;
        float yaw = MathF.Atan2(z.X, z.Z), pitch = -MathF.Asin(Math.Clamp(z.Y, -1, 1));
        return Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0);
    }

    public static Quaternion FromEuler(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y / Degrees, degrees.X / Degrees, degrees.Z / Degrees);

    /// <summary>Degrees from 0 up to 360.</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        float sine = 2 * (q.W * q.X - q.Y * q.Z);
        if (MathF.Abs(sine) > .99999f)
            return new(Turn(MathF.CopySign(90, sine)), Turn(2 * MathF.Atan2(q.Y, q.W) * Degrees), 0);
        float pitch = MathF.Asin(sine);
        float yaw = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
        float roll = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        return new(Turn(pitch * Degrees), Turn(yaw * Degrees), Turn(roll * Degrees));

        static float Turn(float degrees) { degrees %= 360; return degrees < 0 ? degrees + 360 : degrees; }
    }

    public static float SmoothDamp(float now, float target, ref float speed, float seconds, float delta)
    {
        Vector3 way = new(speed, 0, 0);
        float next = SmoothDamp(new(now, 0, 0), new(target, 0, 0), ref way, seconds, delta).X;
        speed = way.X;
        return next;
    }

    /// <summary>Moves a value towards a target like a damped spring that never overshoots.</summary>
    public static Vector3 SmoothDamp(Vector3 now, Vector3 target, ref Vector3 speed, float seconds, float delta)
    {
        if (delta <= 0) return now;
        seconds = MathF.Max(.0001f, seconds);
        float omega = 2 / seconds, x = omega * delta, fall = 1 / (1 + x + .48f * x * x + .235f * x * x * x);
        Vector3 change = now - target, step = (speed + omega * change) * delta;
        speed = (speed - omega * step) * fall;
        var next = target + (change + step) * fall;
        if (Vector3.Dot(target - now, next - target) <= 0) return next;
        speed = Vector3.Zero;
        return target;
    }
}
