namespace Brightmere.ContentBuilder.Figures;

/// <summary>How a two-legged monster carries itself. Lengths are in legs, times in seconds.</summary>
public record Manner(Pose Stance, float Stride = .5f, float Lift = .22f, float Bounce = .05f,
    float Waddle = 4, float Step = .6f, float Breath = 1.7f, float Thick = .18f, float Heavy = 1)
{
    /// <summary>Falls on its face: for those who carry something on their back.</summary>
    public bool Face { get; init; }
}

/// <summary>The clips that every two-legged monster has; its attacks are its own.</summary>
public static class TwoLeggedMoves
{
    public static readonly Pose Stand = new()
    {
        HipY = -.08f, HipYaw = -12, HeadYaw = 10, SpinePitch = 10, HeadPitch = -6, LX = .12f,
        LZ = .2f, RX = .12f, RZ = -.2f, HandsYaw = 30, HandLPitch = -48, HandsReach = .82f,
        HandRPitch = -40, WPitch = 70, WYaw = -10,
    };

    /// <summary>With its mesh, a figure that carries shields or weapons is laid so that nothing dips into
    /// the ground.</summary>
    public static Dictionary<string, Clip> Common(BodyPlan plan, Manner m, MeshBuilder? mesh = null)
    {
        var s = m.Stance;
        float leg = plan.Thigh + plan.Shin, floor = (m.Thick - leg - plan.Ankle) / leg, h = m.Heavy;
        var hurt = s with
        {
            SpinePitch = s.SpinePitch - 30,
            SpineYaw = s.SpineYaw - 16,
            HeadPitch = -18, HipZ = -.20f,
            HipY = s.HipY - .06f,
            RZ = s.RZ - .14f,
            Grip = 0, Jaw = 1, Stretch = -.08f, HandLYaw = 64,
            HandLPitch = 4, HandRYaw = 66, HandRPitch = 0, TailPitch = -20,
        };
        var lying = s with
        {
            HipYaw = -14, HipPitch = -82, HipRoll = 6, HipY = floor, HipZ = -.35f, SpinePitch = -6,
            SpineYaw = 0, HeadPitch = 10, HeadYaw = 14, LX = .14f, LZ = .55f, LPitch = -50, RX = .2f, RZ = .32f,
            RPitch = -18, HandLYaw = 92, HandLPitch = -14, HandLReach = .9f, HandRYaw = 84, HandRPitch = -24,
            HandRReach = .95f, WPitch = 4, WYaw = -110, WRoll = 80, Grip = 0, Jaw = .4f, TailPitch = 0,
        };
        if (m.Face)
            lying = lying with
            {
                HipYaw = -8, HipPitch = 80, HipRoll = 0, HipZ = .3f, SpinePitch = 4, HeadPitch = -14, HeadYaw = 24,
                LX = .15f, LZ = -.55f, LPitch = 60, RX = .2f, RZ = -.35f, RPitch = 70, HandLYaw = 80,
                HandLPitch = 60, HandRYaw = 60, HandRPitch = 70, WYaw = -60, WPitch = 2, WRoll = 90,
            };
        if (mesh != null) lying = mesh.Rest(lying, true);
        floor = lying.HipY;
        var flying =
            lying with { HipPitch = lying.HipPitch * .56f, HipY = .25f, HipZ = -.2f, LY = .5f, RY = .3f, LZ = .6f };
        var bounce = lying with { HipY = floor + .12f, LY = .12f, HipPitch = lying.HipPitch * .93f };
        var kneel = s with { HipY = MathF.Max(-.45f, floor), SpinePitch = 34, HeadPitch = 22, HeadYaw = 0,
            LZ = .25f, RZ = -.4f, RY = .26f, RPitch = 60, HandLPitch = -72, HandRPitch = -66, WPitch = 20, Grip = 0 };
        if (mesh != null) kneel = mesh.Rest(kneel, false);
        return new()
        {
            ["idle"] = Gait.Loop(m.Breath, 4, t => s with
            {
                HipY = s.HipY - .018f * (1 - Gait.Wave(t)),
                SpinePitch = s.SpinePitch - Gait.Wave(t, 2),
                HeadPitch = s.HeadPitch + Gait.Wave(t - .1f, 2.4f),
                HipX = s.HipX + Gait.Wave(t / 1, .012f),
                HandLPitch = s.HandLPitch + Gait.Wave(t - .12f, 3),
                HandRPitch = s.HandRPitch + Gait.Wave(t - .16f, 3),
                WPitch = s.WPitch + Gait.Wave(t - .2f, 3),
                TailPitch = s.TailPitch + Gait.Wave(t, 8),
                TailYaw = s.TailYaw + Gait.Wave(t + .25f, 10),
                Stretch = s.Stretch + Gait.Wave(t, .012f),
            }),
            ["move"] = Gait.Loop(m.Step, 12, t =>
            {
                var (ly, lz, lp) = Gait.Foot(t, m.Stride, m.Lift);
                var (ry, rz, rp) = Gait.Foot(t + .5f, m.Stride, m.Lift);
                float swing = MathF.Cos(t * MathF.Tau);
                return s with
                {
                    LX = s.LX * .5f,
                    RX = s.RX * .5f,
                    LY = ly, LZ = lz, LPitch = lp, RY = ry, RZ = rz, RPitch = rp,
                    HipY = s.HipY - m.Bounce * MathF.Cos(t * 2 * MathF.Tau),
                    HipRoll = Gait.Wave(t, -m.Waddle),
                    HipYaw = s.HipYaw * .5f - swing * 8,
                    SpineYaw = s.SpineYaw + swing * 12,
                    SpinePitch = s.SpinePitch + 5,
                    HeadRoll = Gait.Wave(t, m.Waddle * .6f),
                    HandLPitch = s.HandLPitch - swing * 14,
                    HandRPitch = s.HandRPitch + swing * 9,
                    WPitch = s.WPitch + Gait.Wave(t * 2, 4),
                    TailPitch = s.TailPitch + Gait.Wave(t * 2, 12),
                    Stretch = s.Stretch + m.Bounce * .5f * MathF.Cos(t * 2 * MathF.Tau + 2.6f),
                };
            }).On(.01f, "step").On(m.Step * .5f, "step"),
            ["hit1"] = new Clip(.40f).Key(0, s).Key(.06f, hurt, Ease.Snap).Key(.14f, hurt, Ease.Linear).Key(.40f, s),
            ["down"] = new Clip(.9f * h).Key(0, hurt).Key(.20f * h, flying, Ease.Out)
                .Key(.44f * h, lying with { Stretch = -.06f }, Ease.In)
                .Key(.56f * h, bounce, Ease.Out).Key(.68f * h, lying, Ease.In).Key(.9f * h, lying)
                .On(.44f * h, "thud"),
            ["standUp"] = new Clip(.8f * h).Key(0, lying).Key(.16f * h, lying with { HeadPitch = 34, SpinePitch = 16 })
                .Key(.46f * h, kneel).Key(.8f * h, s),
            ["death"] = new Clip(1.5f * h).Key(0, hurt).Key(.12f, hurt).Key(.5f * h, kneel, Ease.Smooth)
                .Key(.72f * h, kneel with { SpinePitch = 20, HeadPitch = -24, HipZ = .04f })
                .Key(1.05f * h, lying, Ease.In).Key(1.13f * h, bounce, Ease.Out)
                .Key(1.22f * h, lying, Ease.In).Key(1.5f * h, lying)
                .On(1.05f * h, "thud").On(1.45f * h, "gone"),
        };
    }
}
