using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.Beat;
using static Brightmere.ContentBuilder.Figures.DesertColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Keeps six blades in the air and sends them where he points.</summary>
public static class DustDjinn
{
    public static Model Make()
    {
        var plan = new BodyPlan(Thigh: .40f, Shin: .36f, Ankle: .08f, HipHalf: .1f, Waist: .10f,
            Ribs: .18f, Neck: .20f, ShoulderHalf: .31f, ShoulderUp: .10f, Upper: .23f, Fore: .23f);
        Skeleton Body() => new Floater(plan, .19f, .72f, .10f);
        var b = new MeshBuilder { Rig = Body() };
        const uint skin = 0x3fb4c4, pale = 0x8fe4dc;
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        // a whirl of sand instead of legs: every ring is a lip
        b.On(Bone.Tail3, Bone.Tail2, Bone.Tail1, Bone.Tail0, Bone.Hips).Paint(Sand);
        var whirl = new List<Ring> { new(.03f, .02f, 0, .015f, .015f, Brown) };
        for (int i = 0; i < 6; i++)
        {
            float y = .08f + i * .118f, r = .055f + .010f * i + .0085f * i * i - (i == 5 ? .09f : 0),
                x = .03f * MathF.Sin(i * 2.2f);
            whirl.AddRange([
                new(x, y, 0, r * .78f, r * .78f, Brown), new(x, y + .05f, 0, r * 1.25f, r * 1.25f, Sand),
                new(x, y + .085f, 0, r * 1.16f, r * 1.16f, Linen)
            ]);
        }
        b.Tube([.. whirl], 8);
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(skin);
        b.Tube([
            new(0, hip - .04f, 0, .15f, .13f), new(0, hip + .08f, 0, .13f, .115f),
            new(0, chest + .02f, .02f, .24f, .17f), new(0, chest + .13f, .01f, .28f, .18f),
            new(0, chest + .22f, 0, .14f, .12f), new(0, head + .02f, .0f, .08f, .08f)
        ], 10);
        b.On(Bone.Hips).Paint(Clay);
        b.Hoop(new(0, hip + .01f, 0), .155f, .135f, .05f);
        b.Paint(Gold, .6f).Ball(new(0, hip + .01f, .145f), new(.055f, .05f, .03f), 7, 4);
        b.On(Bone.Head).Paint(skin).Ball(new(0, head + .12f, .02f), new(.125f, .145f, .13f), 9, 6);
        b.Paint(Linen).Tube([
            new(0, head + .165f, .01f, .13f, .135f), new(0, head + .19f, .01f, .18f, .18f),
            new(0, head + .26f, .0f, .195f, .19f, Clay), new(0, head + .33f, -.01f, .15f, .15f),
            new(0, head + .40f, -.02f, .06f, .06f, Clay), new(0, head + .42f, -.02f, .01f, .01f)
        ], 9);
        b.Paint(Gold, .6f).Ball(new(0, head + .235f, .185f), new(.035f, .045f, .025f), 6, 4);
        b.Paint(Linen).Horn(new(0, head + .33f, .06f), new(.02f, head + .50f, .08f),
            new(.05f, head + .62f, -.04f), .04f, Sea, 5, .5f);
        // beard
        b.Paint(Night).Horn(new(0, head + .02f, .10f), new(0, head - .09f, .18f),
            new(0, head - .15f, .29f), .055f, 0x6a58a0, 6);
        b.Mirrored(() =>
        {
            b.On(Bone.Head); b.Eye(new(.025f, head + .115f, .148f), new(.095f, head + .15f, .115f), .022f, 0xfff6a0);
            b.Paint(Night, 0, 0, 0).Bar(new(.02f, head + .14f, .150f), new(.10f, head + .185f, .112f), .014f, .008f, 4);
            b.Paint(Gold, .6f).Ball(new(.13f, head + .04f, .02f), new(.02f, .035f, .02f), 5, 4);
            b.Paint(skin).Limb(Bone.ArmL, .098f, .072f, .062f, 7);
            float h = b.Rig![Bone.HandL].Y;
            b.On(Bone.ForeL).Paint(Gold, .6f).Tube([
                new(.31f, h + .02f, 0, .07f, .07f), new(.31f, h + .13f, 0, .088f, .088f),
                new(.31f, h + .145f, 0, .06f, .06f)
            ], 7);
            b.On(Bone.HandL).Paint(pale).Ball(new(.31f, h - .04f, 0), new(.06f, .075f, .07f), 6, 4);
        });
        b.Flat = true;
        for (int i = 0; i < 6; i++)
        {
            var at = b.Rig[Floater.Thing(i)];
            b.On(Floater.Thing(i)).Paint(0xf8ecd0, .6f).Tube([
                new(at.X, at.Y - .13f, at.Z, .012f, .016f, Gold), new(at.X, at.Y - .05f, at.Z, .014f, .03f),
                new(at.X, at.Y + .10f, at.Z + .05f, .012f, .045f), new(at.X, at.Y + .24f, at.Z - .02f, .002f, .003f)
            ], 4);
        }
        b.Flat = false;
        return b.Done(plan, Moves(b), 1.08f, .16f, Body);
    }

    static Dictionary<string, Clip> Moves(MeshBuilder b)
    {
        // arms crossed
        var s = new Pose
        {
            SpinePitch = 4, HandLYaw = -10, HandRYaw = -14, HandLPitch = -34, HandRPitch = -28,
            HandsReach = .62f, Sway = Turn(0)
        };
        var clips = Floats(b, s, 16, 2.4f, 1.5f);
        clips["attack1"] = Blow(b, s,
            s with { SpinePitch = -16, HeadPitch = 6, HipYaw = -50, HeadYaw = 44, HandRYaw = 80,
                HandRPitch = 60, HandRReach = 1, LX = -.3f, LY = .7f, Sway = Turn(1.5f) },
            s with { SpinePitch = 20, HipYaw = 24, HeadYaw = -20, HandRYaw = -10, HandRPitch = 2, HandRReach = 1,
                HandLYaw = 60, HandLPitch = -40, HandLReach = .9f, LZ = 2.6f, LX = -.45f, Sway = Turn(2.4f) },
            "throw", .50f, .12f, .24f, .5f)
            .Away(.64f, .95f, Floater.Things);
        clips["attack2"] = new Clip(1.7f).Key(0, s)
            .Key(.42f, s with
            {
                HipYaw = -70, SpinePitch = 16, HipY = -.1f, HandsYaw = 10, HandsReach = .7f, LX = -.4f, Sway = Turn(-1)
            }, Ease.Out)
            .Key(.54f, s with
            {
                HipYaw = -80, SpinePitch = 18, HipY = -.1f, HandsReach = .7f, LX = -.4f, Sway = Turn(-1)
            })
            .Key(.74f, s with
            {
                HipYaw = 100, HandsYaw = 92, HandsPitch = 4, HandsReach = 1, LX = .5f, Sway = Turn(1)
            }, Ease.In)
            .Key(.92f, s with
            {
                HipYaw = 280, HandsYaw = 92, HandsPitch = 4, HandsReach = 1, LX = .6f, Sway = Turn(3)
            }, Ease.Linear)
            .Key(1.18f, s with
            {
                HipYaw = 360, HandsYaw = 70, HandsPitch = -20, HandsReach = .9f, LX = .2f, Sway = Turn(5)
            }, Ease.Out)
            .Key(1.7f, s with { HipYaw = 360, Sway = Turn(6.28f) })
            .On(.54f, "swing").On(.74f, "hit").On(.92f, "hit").On(1.05f, "rest");
        return clips;
    }
}
