using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.DesertColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Holds the line behind a round sun shield; tall ears, curved sword.</summary>
public static class JackalGuard
{
    public static Model Make()
    {
        var plan = new BodyPlan(Thigh: .31f, Shin: .31f, Ankle: .08f, HipHalf: .10f, Waist: .12f,
            Ribs: .17f, Neck: .22f, ShoulderHalf: .23f, ShoulderUp: .13f, Upper: .25f, Fore: .24f);
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(Night);
        b.Tube([
            new(0, hip - .05f, 0, .11f, .10f), new(0, hip + .05f, 0, .12f, .10f), new(0, hip + .14f, 0, .10f, .09f),
            new(0, chest + .03f, .015f, .18f, .13f), new(0, chest + .14f, 0, .20f, .125f),
            new(0, chest + .22f, 0, .08f, .075f), new(0, head + .02f, .01f, .065f, .065f)
        ], 9);
        b.On(Bone.Chest).Paint(Gold, .6f);
        b.Tube([
            new(0, chest + .26f, 0, .085f, .085f, Lapis), new(0, chest + .22f, .01f, .15f, .13f),
            new(0, chest + .16f, .015f, .215f, .165f, Lapis), new(0, chest + .12f, .02f, .25f, .18f),
            new(0, chest + .13f, .02f, .20f, .14f)
        ], 12, open: true);
        b.On(Bone.Hips).Paint(Linen); int kilt = b.Vertices.Count;
        b.Tube([
            new(0, hip + .09f, 0, .115f, .10f, Gold), new(0, hip + .04f, 0, .13f, .115f, Gold),
            new(0, hip + .035f, 0, .135f, .125f), new(0, hip - .20f, .02f, .225f, .235f),
            new(0, hip - .24f, .02f, .23f, .24f, Sea), new(0, hip - .20f, .02f, .14f, .15f, Brown)
        ], 12, open: true);
        b.Paint(Lapis).Tube([
            new(0, hip + .06f, .125f, .05f, .012f, Gold), new(0, hip - .15f, .235f, .06f, .012f),
            new(0, hip - .34f, .265f, .07f, .010f), new(0, hip - .40f, .265f, .02f, .008f, Gold)
        ], 6);
        // jackal head under a striped cloth
        b.On(Bone.Head).Paint(Night);
        b.Tube([
            new(0, head + .10f, -.08f, .06f, .07f), new(0, head + .13f, .0f, .115f, .115f),
            new(0, head + .115f, .09f, .10f, .09f), new(0, head + .075f, .16f, .060f, .055f),
            new(0, head + .045f, .29f, .042f, .036f), new(0, head + .045f, .325f, .018f, .015f, 0x1c1430)
        ], 9);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(Night).Tube([
                new(.065f, head + .20f, .0f, .052f, .035f), new(.085f, head + .32f, -.005f, .058f, .026f),
                new(.095f, head + .46f, -.01f, .035f, .018f), new(.098f, head + .57f, -.015f, .003f, .003f, Gold)
            ], 6);
            b.Paint(Clay, 0, 0, 0).Tube([
                new(.070f, head + .22f, .030f, .018f, .01f), new(.086f, head + .33f, .022f, .030f, .01f),
                new(.096f, head + .48f, .008f, .003f, .003f)
            ], 4);
            b.Eye(new(.045f, head + .10f, .165f), new(.105f, head + .155f, .095f), .020f, 0xffe860);
            b.Paint(Gold, .5f).Tube([
                new(.135f, head + .12f, -.03f, .03f, .07f, Lapis), new(.15f, head, -.02f, .035f, .075f),
                new(.155f, head - .08f, .01f, .03f, .055f, Lapis), new(.15f, head - .14f, .03f, .018f, .035f)
            ], 6);
            b.Paint(Night).Limb(Bone.ArmL, .068f, .050f, .045f, 7);
            float s = b.Rig![Bone.ArmL].Y, h = b.Rig[Bone.HandL].Y;
            b.On(Bone.ArmL).Paint(Gold, .6f); b.Hoop(new(.23f, s - .13f, 0), .064f, .064f, .020f, 7);
            b.On(Bone.ForeL).Tube([new(.23f, h + .02f, 0, .052f, .052f), new(.23f, h + .12f, 0, .064f, .064f, Lapis),
                new(.23f, h + .14f, 0, .05f, .05f)], 7);
            b.On(Bone.HandL).Paint(Night).Ball(new(.23f, h - .025f, 0), new(.05f, .055f, .055f), 6, 4);
            b.Limb(Bone.LegL, .088f, .055f, .042f, 7);
            b.On(Bone.ShinL).Paint(Gold, .6f).Tube([
                new(.10f, .10f, .0f, .052f, .055f), new(.10f, .29f, .01f, .068f, .072f),
                new(.10f, .32f, .01f, .05f, .05f)
            ], 7);
            b.On(Bone.FootL).Paint(Night).Tube([
                new(.10f, .05f, -.06f, .04f, .045f), new(.10f, .05f, .05f, .06f, .045f),
                new(.105f, .02f, .17f, .04f, .02f, Gold)
            ], 6);
        });
        // sun shield
        var g = b.Rig[Bone.HandL] - new Vector3(0, .08f, 0);
        b.On(Bone.HandL).Paint(Gold, .6f).Lathe(g, [(.30f, .0f), (.34f, -.01f), (.345f, -.045f), (.29f, -.06f)], 14, 1);
        b.Paint(Lapis, .4f).Lathe(g, [(.29f, -.04f), (.27f, -.07f), (.13f, -.095f)], 14, 1);
        b.Paint(Gold, .6f).Lathe(g, [(.13f, -.08f), (.12f, -.12f), (.03f, -.15f)], 8, 1);
        for (int i = 0; i < 8; i++)
        {
            float a = i * MathF.Tau / 8; Vector3 d = new(MathF.Sin(a), 0, MathF.Cos(a));
            b.Horn(g + d * .31f + new Vector3(0, -.03f, 0), g + d * .38f + new Vector3(0, -.035f, 0),
                g + d * .48f + new Vector3(0, -.03f, 0), .048f, Clay, 4);
        }
        b.Wield();
        b.Paint(Brown).Bar(new(0, -.10f, 0), new(0, .12f, 0), .020f, 0, 5);
        b.Paint(Gold, .6f).Bar(new(0, .12f, 0), new(0, .30f, -.02f), .022f, .02f, 5);
        b.Flat = true;
        b.Paint(0xf4e2b0, .7f).Tube([
            new(0, .28f, -.02f, .014f, .03f), new(0, .42f, .08f, .016f, .055f),
            new(0, .58f, .12f, .016f, .062f), new(0, .74f, .03f, .012f, .05f), new(0, .80f, -.08f, .002f, .003f)
        ], 4);
        b.Flat = false;
        b.Place = Matrix4x4.Identity;
        return b.Done(plan, Moves(plan, b), 1.12f, .16f, weapon: .75f, trail: 0xffd860);
    }

    static Dictionary<string, Clip> Moves(BodyPlan plan, MeshBuilder b)
    {
        var s = Stance with { HipY = -.13f, HipYaw = 14, HeadYaw = -12, SpinePitch = 6, HandLYaw = -16, HandLPitch = -6,
            HandLReach = .78f, HandRYaw = 66, HandRPitch = 10, HandRReach = .8f, WPitch = 110,
            WYaw = -20, LZ = .30f, RZ = -.30f };
        var clips = TwoLeggedMoves.Common(plan,
            new(s, Stride: .46f, Lift: .24f, Bounce: .03f, Waddle: 5, Step: .82f), b);
        clips["attack1"] = Blow(b, s,
            s with { HipYaw = -50, SpineYaw = -24, HeadYaw = 66, SpinePitch = -6, HandRYaw = 66,
                HandRPitch = 60, HandRReach = .95f, WPitch = 146, WYaw = -36, HandLYaw = 20 },
            s with { HipYaw = 28, SpineYaw = 26, HeadYaw = -44, SpinePitch = 22, HipZ = .30f,
                HipY = -.24f, LZ = .7f, RZ = -.4f, RPitch = 32, HandRYaw = -24, HandRPitch = -24, HandRReach = 1,
                WPitch = -14, WYaw = 10, HandLYaw = 60, HandLPitch = -20 }, "hit",
            .36f, .10f);
        // a spin that ends in the shield's rim
        clips["attack2"] = new Clip(1.15f).Key(0, s)
            .Key(.26f, s with
            {
                HipYaw = 60, SpineYaw = 26, HeadYaw = -60, HipY = -.28f, HandLYaw = 0, HandLReach = .6f
            }, Ease.Out)
            .Key(.36f, s with { HipYaw = 66, SpineYaw = 30, HeadYaw = -66, HipY = -.30f, HandLReach = .6f })
            .Key(.50f, s with { HipYaw = -64, SpineYaw = -30, HeadYaw = 76, HipZ = .36f,
                HipY = -.2f, LZ = .7f, HandLYaw = 84, HandLPitch = 4, HandLReach = 1 }, Ease.In)
            .Key(.72f, s with
            {
                HipYaw = -60, SpineYaw = -28, HeadYaw = 70, HipZ = .36f, HipY = -.2f,
                LZ = .7f, HandLYaw = 78, HandLReach = 1
            })
            .Key(1.15f, s)
            .On(.36f, "swing").On(.47f, "bash").On(.56f, "rest");
        return clips;
    }
}
