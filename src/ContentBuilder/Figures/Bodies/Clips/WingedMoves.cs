namespace Brightmere.ContentBuilder.Figures;

/// <summary>The clips that every flyer has; its walk is a flight. The wings beat by themselves while they are open
/// (HandReach 1) and the flyer has not let go (Thrown).</summary>
public static class WingedMoves
{
    public static readonly Pose Fly = new()
    {
        SpinePitch = 6, LY = .1f, RY = .16f, LZ = -.1f, RZ = -.2f, HandsReach = 1, HandsPitch = 22
    };

    public static Dictionary<string, Clip> Common(Pose s, float thick = .2f, float height = 1.2f)
    {
        float floor = thick / height - 1;
        var hurt = s with { HipZ = -.22f, HipY = .06f, HipPitch = -34, SpinePitch = -14,
            HeadPitch = -20, HandLReach = .7f,
            HandRReach = .5f, HandLPitch = 50, HandRPitch = 30, LZ = .4f, RZ = .5f, TailPitch = -50, Jaw = 1 };
        var lying = s with { HipPitch = -78, HipRoll = 4, HipY = floor, HipZ = -.15f, SpinePitch = 0,
            HeadPitch = 14, HandLReach = .85f, HandRReach = .9f, HandLPitch = 0, HandRPitch = -10, HandLYaw = -14,
            HandRYaw = -24, Thrown = 1, LY = .3f, RY = .2f, LZ = .2f, RZ = .3f, TailPitch = 20, Jaw = .4f };
        var tumble = lying with
        {
            HipY = floor * .45f, HipPitch = -120, HipRoll = 30, HandLReach = .8f,
            HandRReach = .4f, HandLPitch = 60, Thrown = .4f
        };
        var bounce = lying with { HipY = floor + .09f, HipPitch = -64 };
        return new()
        {
            ["idle"] = Gait.Loop(1.9f, 4,
                t => s with { HipPitch = s.HipPitch + Gait.Wave(t, 3), HipZ = Gait.Wave(t + .25f, .03f),
                    HipRoll = Gait.Wave(t, 3), HeadPitch = s.HeadPitch - Gait.Wave(t, 4),
                    TailPitch = s.TailPitch + Gait.Wave(t - .2f, 14),
                    LZ = s.LZ + Gait.Wave(t - .2f, .12f), RZ = s.RZ + Gait.Wave(t - .35f, .12f) }),
            ["move"] = Gait.Loop(.9f, 4, t => s with { HipPitch = s.HipPitch + 24, HeadPitch = s.HeadPitch - 20,
                HipY = s.HipY + Gait.Wave(t, .04f), LZ = s.LZ - .3f, RZ = s.RZ - .35f,
                TailPitch = s.TailPitch + 16 + Gait.Wave(t, 10), HandLYaw = s.HandLYaw + 12,
                HandRYaw = s.HandRYaw + 12 }),
            ["hit1"] = new Clip(.44f).Key(0, s).Key(.07f, hurt, Ease.Snap).Key(.16f, hurt, Ease.Linear).Key(.44f, s),
            ["down"] = new Clip(.95f).Key(0, hurt)
                .Key(.2f, tumble with { HipY = 0 }, Ease.Out).Key(.46f, lying, Ease.In)
                .Key(.56f, bounce, Ease.Out).Key(.68f, lying, Ease.In).Key(.95f, lying)
                .On(.46f, "thud"),
            ["standUp"] = new Clip(.85f).Key(0, lying)
                .Key(.2f, lying with { HandsReach = .9f, HandsPitch = 30 })
                .Key(.4f, s with { HipY = floor * .8f, HipPitch = 20, HandsPitch = -30 })
                .Key(.85f, s),
            ["death"] = new Clip(1.5f).Key(0, hurt).Key(.14f, hurt)
                .Key(.42f, tumble with { HipY = .1f, HipPitch = -60 }, Ease.Out)
                .Key(.62f, tumble, Ease.Linear).Key(.86f, lying, Ease.In).Key(.96f, bounce, Ease.Out)
                .Key(1.08f, lying, Ease.In).Key(1.5f, lying)
                .On(.86f, "thud").On(1.45f, "gone"),
        };
    }
}
