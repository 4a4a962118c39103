namespace Brightmere.ContentBuilder.Figures;

/// <summary>The clips that every four-legged monster has. Trot, gallop and prowl are one function with
/// other feet.</summary>
public static class FourLeggedMoves
{
    public static readonly Pose Stand = new()
    {
        HipY = -.14f, HeadPitch = 4, LZ = -.08f, RZ = .10f, PawLZ = .12f,
        PawRZ = -.06f, TailPitch = 10, HandsReach = 0,
    };

    /// <summary>When each foot leaves: hind left, hind right, front left, front right.</summary>
    public enum Gaits { Trot, Gallop, Prowl }

    public static Pose Run(Pose s, Gaits gait, float t, float stride, float lift, float flex)
    {
        var (a, b, c, d, ground) = gait switch
        {
            Gaits.Trot => (0f, .5f, .5f, 0f, .5f),
            Gaits.Gallop => (0f, .10f, .48f, .58f, .34f),
            _ => (0f, .5f, .25f, .75f, .66f)
        };
        var (ly, lz, lp) = Gait.Foot(t + a, stride, lift, ground);
        var (ry, rz, rp) = Gait.Foot(t + b, stride, lift, ground);
        var (fy, fz, fp) = Gait.Foot(t + c, stride, lift, ground);
        var (gy, gz, gp) = Gait.Foot(t + d, stride, lift, ground);
        bool gallop = gait == Gaits.Gallop;
        float rate = gallop ? 1 : 2, beat = t * rate;
        return s with
        {
            LX = 0, RX = 0, LY = ly, LZ = lz, LPitch = lp, RY = ry, RZ = rz, RPitch = rp,
            PawLY = fy, PawLZ = fz, PawLPitch = fp, PawRY = gy, PawRZ = gz, PawRPitch = gp,
            HipY = s.HipY + Gait.Wave(beat + .1f, flex * .006f),
            HipPitch = s.HipPitch + Gait.Wave(beat + .35f, flex * (gallop ? .8f : .18f)),
            SpinePitch = s.SpinePitch + Gait.Wave(beat + .1f, flex * (gallop ? .9f : .2f)),
            HeadPitch = s.HeadPitch - Gait.Wave(beat + .25f, flex * .7f),
            HipRoll = gallop ? 0 : Gait.Wave(t, 3),
            TailPitch = s.TailPitch + Gait.Wave(beat, 18),
            TailYaw = s.TailYaw + Gait.Wave(t, 14),
        };
    }

    public static Dictionary<string, Clip> Common(BodyPlan plan, Pose s, Gaits gait = Gaits.Trot, float step = .55f,
        float stride = .5f, float lift = .3f, float flex = 9, float thick = .2f, float heavy = 1, Pose? fallen = null)
    {
        float leg = plan.Thigh + plan.Shin, floor = (thick - leg - plan.Ankle) / leg, h = heavy;
        var hurt = s with { HipZ = -.28f, HipPitch = -12, SpinePitch = -10, HeadPitch = -34, HeadYaw = 20,
            PawLY = .3f, PawLZ = .3f, PawRY = .12f, LZ = .3f, RZ = .2f, Jaw = 1, TailPitch = 40, HipRoll = 6 };
        // on its side, with its back to the viewer when it looks to the left
        var lying = s with
        {
            HipRoll = -76, HipY = floor, HipPitch = 0, SpinePitch = 8, HeadPitch = 18, HeadYaw = 0,
            LX = -.9f, LZ = .2f, LY = .18f, RX = .9f, RZ = -.1f, RY = .1f, PawLX = -.9f, PawLZ = -.1f,
            PawLY = .2f, PawRX = .9f, PawRZ = .25f, PawRY = .1f, Jaw = .5f, TailPitch = 0, TailYaw = 20,
        };
        lying = fallen ?? lying;
        var air = lying with
        {
            HipRoll = -40, HipY = .35f, HipZ = -.3f, HipPitch = -14, LY = .7f, RY = .6f,
            PawLY = .9f, PawRY = .8f, HeadPitch = -20
        };
        var bounce = lying with { HipY = floor + .10f, HipRoll = -78, PawLY = .5f, LY = .4f };
        var crouch =
            s with { HipY = floor * .75f, HeadPitch = 26, SpinePitch = 6, HipRoll = -10, PawLZ = .3f, PawRZ = .2f };
        return new()
        {
            ["idle"] = Gait.Loop(1.8f * h, 4,
                t => s with { HipY = s.HipY + Gait.Wave(t, .02f), SpinePitch = s.SpinePitch + Gait.Wave(t, 1.5f),
                    HeadPitch = s.HeadPitch + Gait.Wave(t - .15f, 4), HeadYaw = s.HeadYaw + Gait.Wave(t + .3f, 3),
                    TailYaw = s.TailYaw + Gait.Wave(t, 30), TailPitch = s.TailPitch + Gait.Wave(t + .25f, 10),
                    HandLPitch = s.HandLPitch + Gait.Wave(t, 3), HandRPitch = s.HandRPitch + Gait.Wave(t, 3) }),
            ["move"] = Gait.Loop(step, 12, t => Run(s, gait, t, stride, lift, flex))
                .On(.01f, "step").On(step / 2, "step"),
            ["hit1"] = new Clip(.42f).Key(0, s).Key(.06f, hurt, Ease.Snap).Key(.15f, hurt, Ease.Linear).Key(.42f, s),
            ["down"] = new Clip(.95f * h).Key(0, hurt).Key(.2f * h, air, Ease.Out).Key(.44f * h, lying, Ease.In)
                .Key(.56f * h, bounce, Ease.Out)
                .Key(.68f * h, lying, Ease.In).Key(.95f * h, lying)
                .On(.44f * h, "thud"),
            ["standUp"] = new Clip(.75f * h).Key(0, lying).Key(.16f * h, lying with { HipRoll = -66, HeadPitch = -20 })
                .Key(.42f * h, crouch).Key(.75f * h, s),
            ["death"] = new Clip(1.5f * h).Key(0, hurt).Key(.12f, hurt).Key(.45f * h, crouch)
                .Key(.66f * h, crouch with { HeadPitch = -30, HipRoll = 4 })
                .Key(1.0f * h, lying, Ease.In).Key(1.1f * h, bounce, Ease.Out)
                .Key(1.2f * h, lying with { HeadPitch = 26 }, Ease.In)
                .Key(1.5f * h, lying with { HeadPitch = 28, Jaw = .2f })
                .On(1f * h, "thud").On(1.45f * h, "gone"),
        };
    }
}
