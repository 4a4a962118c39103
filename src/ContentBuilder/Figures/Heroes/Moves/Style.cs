namespace Brightmere.ContentBuilder.Figures;

/// <summary>A class's bearing: how it stands, carries its weapon, breathes and runs.</summary>
public sealed record Style(Pose Guard, Pose Calm, Pose Carry, Temper Temper, float Breath, float RunTime, float Stride,
    float Lean, float Bounce, float Weight)
{
    static readonly Pose Stand = new()
    {
        HipY = -.09f, HipYaw = -38, SpinePitch = 8, HeadYaw = -8, HeadPitch = 4, LX = .06f,
        LZ = .34f, RX = .10f, RZ = -.34f, HandLYaw = 40, HandLPitch = -52, HandLReach = .78f,
        HandRYaw = 74, HandRPitch = -42, HandRReach = .62f, WPitch = 30, WYaw = 10,
    };
    static readonly Pose Rest = Stand with { HipY = -.02f, HipYaw = -26, SpinePitch = 2,
        HeadYaw = -16, HeadPitch = 0, LX = .05f, LZ = .10f, RX = .05f, RZ = -.10f };

    /// <summary>Steady and heavy: wide feet, the blade low behind, late and final blows.</summary>
    public static readonly Style Sword = new(
        Stand with { HipY = -.12f, LZ = .38f, RZ = -.36f, RX = .14f, HandRYaw = 78,
            HandRPitch = -44, HandRReach = .60f, WPitch = 142, WYaw = 16, HandLYaw = 34 },
        Rest.Arm(70, -52, .60f).Free(66, -62, .80f) with { WPitch = 118, WYaw = 20 },
        Stand.Arm(96, -58, .82f).Free(20, -60, .7f) with { WPitch = 172, WYaw = 14 },
        new(.045f, [new(0, 1.27f, 0), new(0, .8f, .17f), new(0, .8f, -.17f), new(0, -.25f, 0)]),
        2.0f, .62f, .60f, 11, .03f, 1.15f);

    /// <summary>Quick and long: side-on, light on the toes, the point always towards the enemy.</summary>
    public static readonly Style Spear = new(
        Stand with { HipYaw = -54, HipY = -.12f, LZ = .44f, RZ = -.42f, RPitch = 14,
            HandRYaw = 104, HandRPitch = -46, HandRReach = .60f, WPitch = 12, WYaw = 8, Grip = 1 },
        Rest.Arm(118, -34, .72f).Free(58, -66, .82f) with { WPitch = 94, WYaw = 14, HipRoll = 3, RX = .02f },
        Stand.Arm(100, -62, .78f).Free(20, -50, .7f) with { WPitch = 16, WYaw = 8 },
        new(.018f, [new(0, 1.62f, 0), new(0, -.88f, 0), new(0, 1.24f, .22f), new(0, 1.24f, -.22f)]),
        1.35f, .48f, .66f, 16, .05f, .82f);

    /// <summary>Wide and sweeping: hunched, the scythe over the head, blows that carry the body round.</summary>
    public static readonly Style Scythe = new(
        Stand with { HipYaw = -44, HipY = -.14f, SpinePitch = 14, HeadPitch = 8, LX = .10f, RX = .14f,
            HandRYaw = 78, HandRPitch = -56, HandRReach = .80f, WPitch = 72, WYaw = 24, WRoll = -20, Grip = 1 },
        Rest.Arm(74, -46, .66f).Free(50, -70, .80f) with
        {
            WPitch = 92, WYaw = 20, WRoll = -10, SpinePitch = 6, HeadPitch = 8
        },
        Stand.Arm(92, -50, .85f).Free(50, -44, .75f) with { WPitch = 168, WYaw = 14, WRoll = 0 },
        new(.060f, [new(0, 1.12f, -.28f), new(0, 1.42f, -.34f), new(0, 1.16f, .3f), new(0, 1.0f, .62f),
            new(0, .64f, .92f), new(0, -.74f, 0)]),
        2.4f, .60f, .70f, 20, .0f, 1f);
}
