/*
 * Builds clips from a stance and a few extreme poses. Floats and Crawls derive an idle loop, a
 * walking loop and the hurt, lying and rising poses from the stance, and Life joins these into the
 * set of clips that such a body needs. Blow fits its two extreme poses to the ground and leaves
 * the timing to Gait.Blow, splitting the time before the fall into 72 and 28 hundredths; RoundBlow
 * only supplies poses and times for it. Fitting measures the mesh, so the builder needs its rig
 * and vertices first.
 */
using static Brightmere.ContentBuilder.Figures.Beat;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Clips of bodies that hover or crawl, and blows that keep weapons out of the ground.</summary>
public static class Drill
{
    /// <summary>A two-legged stance to start from.</summary>
    public static readonly Pose Stance = new()
    {
        HipY = -.09f, HipYaw = -18, HeadYaw = 14, LX = .14f, LZ = .20f, RX = .14f,
        RZ = -.20f, HandsYaw = 28, HandLPitch = -52, HandsReach = .84f, HandRPitch = -48, WPitch = 70, WYaw = -10,
    };

    /// <summary>A loop through poses given by the angle of its clock.</summary>
    public static Clip Loop(float length, Func<float, Pose> at, int keys = 8)
    {
        // A looping clip wraps its time and runs a spline from the last key back to the first, so
        // no closing key is added at the full length.
        var clip = new Clip(length, true);
        // The pose function must give the same pose at 0 and at a full turn, or the loop jerks
        // where it closes. With 2.6 s and 8 keys, key 2 falls at .65 s and a quarter turn, where a
        // sine is at its peak.
        for (int i = 0; i < keys; i++) clip.Key(length * i / keys, at(i * MathF.Tau / keys));
        return clip;
    }

    /// <summary>A long weapon swung all the way round at hip height.</summary>
    public static Clip RoundBlow(MeshBuilder b, Pose p) => Blow(b, p,
        p with { HipYaw = -70, SpineYaw = -36, HeadYaw = 84, SpinePitch = 8, HipY = -.2f, HandRYaw = 92,
            HandRPitch = -4, HandRReach = 1, WPitch = 10, WYaw = -150, HandLYaw = 0, HandLPitch = -10 },
        p with { HipYaw = 40, SpineYaw = 40, HeadYaw = -60, SpinePitch = 20, HipY = -.22f, HipZ = .22f, LZ = .55f,
            HandRYaw = -26, HandRPitch = 6, HandRReach = 1, WPitch = 14, WYaw = 60, HandLYaw = 90, HandLPitch = 0 },
        "sweep", .70f, .17f, .3f, .5f);

    /// <summary>A blow whose weapons stay out of the ground. Times in seconds: until it begins to fall, its fall,
    /// its rest, the way back.</summary>
    public static Clip Blow(MeshBuilder b, Pose s, Pose windUp, Pose strike, string what = "hit",
        float ready = .42f, float swing = .11f, float hold = .20f, float back = .34f) =>
        Gait.Blow(s, b.Fit(windUp), b.Fit(strike), what, ready * .72f, ready * .28f, swing, hold, back);

    /// <summary>Hit, thrown down, up again, death: for every body from how it recoils, lies and rises.
    /// Spirits sink away when they die.</summary>
    public static Dictionary<string, Clip> Life(MeshBuilder b, Pose s, Clip idle,
        Clip walk, Pose hurt, Pose lying, Pose rise, float sink = 0, bool rests = true)
    {
        // This comes first because the poses below are built from these two. Lying is pressed down
        // even if the body hovers above the ground, while rise is only lifted where it would sink
        // in. Without rests both are used as given.
        if (rests) (lying, rise) = (b.Rest(lying, true), b.Rest(rise, false));
        var flung = Pose.Mix(hurt, lying, .55f);
        // Replaces the mixed height so that the body flies up before it falls. The result lies
        // above both poses while the higher one is below about .36: from -.09 it comes to .223.
        flung.HipY = MathF.Max(hurt.HipY, lying.HipY) * .3f + .25f;
        // A small rebound after landing, shared by the fall and the death; easing out on the way
        // up and in on the way down makes it look like weight.
        var bounce = lying with { HipY = lying.HipY + .07f };
        // An ease shapes the way into its own key, not out of it. Keys must be added in order of
        // time, because Clip looks them up from the end of its list. The last key, at 1.5 s,
        // follows below.
        var death = new Clip(1.5f).Key(0, s).Key(.08f, hurt, Ease.Snap).Key(.40f, Pose.Mix(hurt, rise, .6f))
            .Key(.62f, Pose.Mix(rise, hurt, .25f))
            .Key(.92f, lying, Ease.In).Key(.99f, bounce, Ease.Out).Key(1.06f, lying, Ease.In);
        // The thuds fall on the keys where the body first lands, .42 s and .92 s, and must move
        // with them. standUp starts in the pose that ends down, so the two join without a jump.
        // With sink at 0 the dead body stays where it lies; otherwise it goes down by that many
        // leg lengths, and Casting lifts a death back to the ground unless its last moment is at
        // least .3 below it. Casting also looks up "idle" by name to find the ground.
        return new()
        {
            ["idle"] = idle,
            ["move"] = walk,
            ["hit1"] = new Clip(.38f).Key(0, s).Key(.07f, hurt, Ease.Snap)
                .Key(.16f, Pose.Mix(hurt, s, .15f)).Key(.38f, s),
            ["down"] = new Clip(.8f).Key(0, hurt).Key(.20f, flung, Ease.Out)
                .Key(.42f, lying, Ease.In).Key(.50f, bounce, Ease.Out)
                .Key(.58f, lying, Ease.In).Key(.8f, lying)
                .On(.42f, "thud"),
            ["standUp"] = new Clip(.85f).Key(0, lying).Key(.42f, rise).Key(.55f, rise).Key(.85f, s),
            ["death"] = death.Key(1.5f, lying with { HipY = lying.HipY - sink }, Ease.In)
                .On(.92f, "thud").On(1.45f, "gone"),
        };
    }

    /// <summary>Things that hover.</summary>
    public static Dictionary<string, Clip> Floats(MeshBuilder b, Pose s, float lean = 22,
        float slow = 2.6f, float sink = 1.2f) =>
        Life(b, s,
            Loop(slow, a => s with { HipY = s.HipY + .09f * MathF.Sin(a),
                SpinePitch = s.SpinePitch + 3 * MathF.Sin(a - .7f), HandLPitch = s.HandLPitch + 7 * MathF.Sin(a - 1.2f),
                HandRPitch = s.HandRPitch + 7 * MathF.Sin(a - 1.5f),
                HeadRoll = 3 * MathF.Sin(a - .4f), Sway = Turn(a) }),
            Loop(slow * .6f, a => s with { HipY = s.HipY + .06f * MathF.Sin(a), HipPitch = s.HipPitch + lean,
                HeadPitch = s.HeadPitch - lean * .7f, Curl = s.Curl + 14,
                HandLYaw = s.HandLYaw + 12, HandRYaw = s.HandRYaw + 12,
                HandLPitch = s.HandLPitch - 10 + 5 * MathF.Sin(a),
                HandRPitch = s.HandRPitch - 10 - 5 * MathF.Sin(a), Sway = Turn(a) }),
            s with { HipPitch = -24, HipZ = -.35f, SpinePitch = -18, HeadPitch = -12, HandLYaw = 80,
                HandRYaw = 85, HandLPitch = 20, HandRPitch = 8, Curl = -16, LX = .35f },
            s with { HipY = -1, HipPitch = 34, SpinePitch = 48, HeadPitch = 26, HandLPitch = -50,
                HandRPitch = -40, HandLYaw = 50, HandRYaw = 45, Curl = 34, LX = .3f },
            s with { HipY = -.6f, SpinePitch = 30, HeadPitch = 12, Curl = 12 }, sink);

    /// <summary>Crawlers; they end on their backs.</summary>
    public static Dictionary<string, Clip> Crawls(MeshBuilder b, Pose s, float pace = .5f, Pose? fallen = null) =>
        Life(b, s,
            Loop(2.2f, a => s with { HipY = s.HipY - .03f * MathF.Cos(a), Sway = Turn(a),
                HandLPitch = s.HandLPitch + 5 * MathF.Sin(a - .5f),
                HandRPitch = s.HandRPitch + 5 * MathF.Sin(a - 1.4f) }),
            Loop(pace, a => s with { Beat = Turn(a), Sway = Turn(a), HipY = s.HipY + .03f * MathF.Cos(2 * a),
                HipYaw = 3 * MathF.Sin(a), HipRoll = 2 * MathF.Cos(a) }).On(.01f, "step").On(pace / 2, "step"),
            s with { HipZ = -.3f, HipY = s.HipY + .1f, HipPitch = -16, HandLYaw = 60,
                HandRYaw = 65, HandLPitch = 30, HandRPitch = 24, WPitch = s.WPitch - 20 },
            fallen ?? s with { HipRoll = 176, HipY = -.8f, Loose = 1, HandLPitch = -40,
                HandRPitch = -30, HandLYaw = 40, HandRYaw = 50, HandsReach = .7f, WPitch = -8, Curl = -6 },
            s with { HipRoll = 40, HipY = s.HipY + .1f, Loose = .4f });
}
