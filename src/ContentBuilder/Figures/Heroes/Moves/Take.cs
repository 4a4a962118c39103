using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>How a fighter moves: how late the arms and the weapon follow the hips,
/// and the weapon's points that must stay above the ground.</summary>
public sealed record Temper(float Lag, Vector3[] Weapon);

/// <summary>A clip as the player sees it. Head, hands and weapon are given against the figure's front, not its chest,
/// so blows stay in the picture's plane. Baking makes feet step instead of slide, lets heavy parts follow late, keeps
/// the knees within reach and the weapon above the ground. Air: the feet hang free. Aloft:
/// the game holds the figure high above the ground.</summary>
public sealed class Take(float length, bool loop = false, bool air = false, bool aloft = false)
{
    const float Rate = 40, Fast = 120;
    readonly Clip drawn = new(length, loop);
    readonly List<(float at, Pose pose)> keys = [];
    readonly List<(float at, string name)> events = [];

    public Take Key(float at, Pose pose, Ease ease = Ease.Smooth)
    {
        drawn.Key(at, pose, ease);
        keys.Add((at, pose));
        return this;
    }
    public Take On(float at, string name) { events.Add((at, name)); return this; }

    /// <summary>The weapon has left the hand.</summary>
    public Take Away(float from, float to) { thrown = (from, to); return this; }
    (float from, float to)? thrown;

    public Clip Bake(Skeleton body, Temper temper)
    {
        var clip = new Clip(length, loop);
        var last = new Pose(); bool first = true;
        foreach (float t in Times())
        {
            var pose = Late(t, temper.Lag);
            if (!air && !aloft) Stand(ref pose, Step(ref pose, t), body);
            pose = Lift(pose, body, temper);
            if (!first) pose = pose.Near(last);
            clip.Key(t, last = pose, Ease.Linear);
            first = false;
        }
        foreach (var (at, name) in events) clip.On(MathF.Min(at + temper.Lag * .8f, length - .01f), name);
        return thrown is var (gone, back) ? clip.Away(gone + temper.Lag * .8f, back, Bone.Weapon) : clip;
    }

    IEnumerable<float> Times()
    {
        for (int k = 0; k < keys.Count; k++)
        {
            float from = keys[k].at, to = k + 1 < keys.Count ? keys[k + 1].at : length;
            int steps = Math.Max(1, (int)MathF.Ceiling((to - from) * (to - from < .16f ? Fast : Rate)));
            for (int i = 0; i < steps; i++) yield return from + (to - from) * i / steps;
        }
        if (!loop) yield return length;
    }

    Pose At(float t) => drawn.Sample(loop ? (t + length) % length : MathF.Max(t, 0));

    /// <summary>Hips lead, the chest follows, then the arms, then the weapon: a blow cracks like a whip.</summary>
    Pose Late(float t, float lag)
    {
        Pose now = At(t), chest = At(t - lag * .35f), arm = At(t - lag * .7f), weapon = At(t - lag);
        return now with
        {
            SpinePitch = chest.SpinePitch, SpineYaw = chest.SpineYaw, SpineRoll = chest.SpineRoll,
            HandLYaw = arm.HandLYaw, HandLPitch = arm.HandLPitch, HandLReach = arm.HandLReach,
            HandRYaw = arm.HandRYaw, HandRPitch = arm.HandRPitch, HandRReach = arm.HandRReach,
            WYaw = weapon.WYaw, WPitch = weapon.WPitch, WRoll = weapon.WRoll, Grip = arm.Grip,
        };
    }

    /// <summary>A foot that changes place on the ground is lifted on its way. Who turns on
    /// the ground steps round: one foot holds while the other swings.</summary>
    (float left, float right) Step(ref Pose p, float t)
    {
        int k = keys.FindLastIndex(key => key.at <= t);
        if (loop || k < 0 || k + 1 >= keys.Count) return default;
        Pose a = keys[k].pose, b = keys[k + 1].pose;
        float left = Arc(new(a.LX, a.LZ), new(b.LX, b.LZ), new(p.LX, p.LZ), a.LY + b.LY),
            right = Arc(new(a.RX, a.RZ), new(b.RX, b.RZ), new(p.RX, p.RZ), a.RY + b.RY);
        float turned = MathF.Abs(p.Turn - keys[0].pose.Turn), rest = MathF.Abs(p.Turn - keys[^1].pose.Turn);
        if (turned < .5f || rest < .5f || p.Rise > .03f) return (left, right);
        float phase = (MathF.Abs(p.Turn) / 180 + .25f) % 1, way = MathF.Sign(b.Turn - a.Turn),
            ease = MathF.Min(1, MathF.Min(turned, rest) / 30);
        left += Round(ref p.LX, ref p.LZ, phase, way, ease, 1);
        right += Round(ref p.RX, ref p.RZ, (phase + .5f) % 1, way, ease, -1);
        return (left, right);

        static float Arc(Vector2 from, Vector2 to, Vector2 at, float high)
        {
            float way = Vector2.Distance(from, to);
            return way < .02f || high > .12f ? 0 : MathF.Min(.03f + way * .35f,
                .2f) * MathF.Sin(MathF.PI * Math.Clamp(Vector2.Distance(from, at) / way, 0, 1));
        }
        static float Round(ref float x, ref float z, float phase, float way, float ease, float side)
        {
            // the hip's own place counts too
            float back = (phase < .5f ? 45 - 180 * phase : -45 + 180 * (phase - .5f)) * way * MathF.PI / 180,
                wide = .13f;
            (float s, float c) = MathF.SinCos(back);
            float px = (x + wide) * side, pz = z;
            x = (px * c + pz * s) * side - wide; z = -px * s + pz * c;
            return phase < .5f ? 0 : .13f * ease * MathF.Sin((phase - .5f) * MathF.Tau);
        }
    }

    /// <summary>Toes and heels stay out of the ground; the hips sink until the planted feet can be reached.</summary>
    static void Stand(ref Pose p, (float left, float right) step, Skeleton body)
    {
        float leg = body.Plan.Thigh + body.Plan.Shin, ankle = body.Plan.Ankle;
        p.LZ += Roll(p.LY, p.LPitch); p.RZ += Roll(p.RY, p.RPitch);
        p.LY = MathF.Max(p.LY, Need(p.LPitch)) + step.left; p.RY = MathF.Max(p.RY, Need(p.RPitch)) + step.right;
        for (int i = 0; i < 30; i++)
        {
            body.Solve(p);
            if (Miss(Bone.FootL, p.LX, p.LY, p.LZ) < .012f && Miss(Bone.FootR, -p.RX, p.RY, p.RZ) < .012f) return;
            p.HipY -= .02f;
        }
        float Roll(float y, float pitch) // a heel that rises leaves the toes where they are
        {
            (float s, float c) = MathF.SinCos(pitch * MathF.PI / 180);
            return y > .06f || pitch <= 0 ? 0 : (.15f - .15f * c + ankle * s) / leg;
        }
        float Need(float pitch)
        {
            (float s, float c) = MathF.SinCos(pitch * MathF.PI / 180);
            return (MathF.Max(ankle * c + .15f * s, ankle * c - .09f * s) - ankle) / leg;
        }
        float Miss(Bone foot, float x, float y, float z) =>
            y > .07f ? 0
                : Vector3.Distance(body.At[(int)foot], new(x * leg + body[foot - 2].X, y * leg + ankle, z * leg));
    }

    /// <summary>Turns hands and head from the figure's front to its chest, and the weapon away from
    /// the ground.</summary>
    Pose Lift(Pose p, Skeleton body, Temper temper)
    {
        for (int i = 0; ; i++)
        {
            var fit = ToChest(p, body);
            float low = Lowest(fit, body, temper);
            if (aloft || low > .035f || i > 80) return fit;
            Pose best = p; float high = -9;
            foreach (var other in new[]
            {
                p with { WPitch = p.WPitch + 2 }, p with { WPitch = p.WPitch - 2 },
                p with { HandRPitch = p.HandRPitch + 2.5f }, p with { HandRPitch = p.HandRPitch - 2.5f }
            })
            {
                float h = Lowest(ToChest(other, body), body, temper);
                if (h > high) { high = h; best = other; }
            }
            p = best;
        }
    }

    public static float Lowest(in Pose p, Skeleton body, Temper temper)
    {
        body.Solve(p);
        var root = p.Root(body);
        float low = 9;
        foreach (var point in temper.Weapon)
            low = MathF.Min(low, Vector3.Transform(
                body.At[(int)Bone.Weapon] + Vector3.Transform(point, body.Turn[(int)Bone.Weapon]), root).Y);
        return low;
    }

    static Pose ToChest(Pose p, Skeleton body)
    {
        body.Solve(p);
        var back = Quaternion.Inverse(body.Turn[(int)Bone.Chest]);
        (p.HandLYaw, p.HandLPitch) = Angles(Vector3.Transform(Direction(p.HandLYaw, p.HandLPitch), back));
        (float right, p.HandRPitch) = Angles(Vector3.Transform(Direction(-p.HandRYaw, p.HandRPitch), back));
        p.HandRYaw = -right;
        // the face turns 15 degrees towards the viewer, so that it is seen from the side
        const float radian = MathF.PI / 180;
        var head = back * Quaternion.CreateFromYawPitchRoll((p.HeadYaw - 15) * radian,
            p.HeadPitch * radian, p.HeadRoll * radian);
        (float yaw, float up) = Angles(Vector3.Transform(Vector3.UnitZ, head));
        var rest = Quaternion.Inverse(Quaternion.CreateFromYawPitchRoll(yaw * radian, -up * radian, 0)) * head;
        if (rest.W < 0) rest = -rest;
        p.HeadYaw = Math.Clamp(yaw, -78, 78);
        p.HeadPitch = Math.Clamp(-up, -42, 42);
        p.HeadRoll = Math.Clamp(2 * MathF.Atan2(rest.Z, rest.W) / radian, -28, 28);
        return p;
    }

    static Vector3 Direction(float yaw, float pitch)
    {
        (float sy, float cy) = MathF.SinCos(yaw * MathF.PI / 180);
        (float sp, float cp) = MathF.SinCos(pitch * MathF.PI / 180);
        return new(sy * cp, sp, cy * cp);
    }

    static (float yaw, float pitch) Angles(Vector3 d) =>
        (MathF.Atan2(d.X, d.Z) * 180 / MathF.PI, MathF.Asin(Math.Clamp(d.Y, -1, 1)) * 180 / MathF.PI);
}
