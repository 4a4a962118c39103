/*
 * Models six desert monsters and their moves in code. Each public method sets up a plan and a
 * builder with its rig, lays tubes, balls and horns round the joints, and ends in Done, which also
 * takes the clips. A private method beside it makes these: it starts from a rest pose, takes the
 * common moves from a shared helper and adds attack1 and attack2. The builder keeps settings such
 * as bone, paint, Flat, Square and Place from call to call, so the order of statements matters.
 * Forward is +Z, up is +Y, and mirrored parts are written for the left side.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.Beat;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Monsters of the desert: gold, lapis and linen, bleached by the sun.</summary>
public static class DesertMonsters
{
    /// <summary>
    /// DesertColors holds equal values as constants of its own, so a change to one set does not
    /// reach the other.
    /// </summary>
    const uint Gold = 0xf6be3c, Lapis = 0x2d62c4, Sea = 0x2fc8b8, Linen = 0xf6e6c4, Clay = 0xd0603c, Night = 0x4b4070,
        Sand = 0xe2b070, Brown = 0x8c5234;

    /// <summary>Runs in low, holds with its claws, strikes from above.</summary>
    public static Model Sandsting()
    {
        var plan = new BodyPlan(Thigh: .25f, Shin: .25f, Ankle: .04f, HipHalf: .15f,
            ShoulderHalf: .17f, Waist: .1f, Ribs: .1f, Neck: .1f, Upper: .24f, Fore: .24f);
        // Height of the body's axis above the ground, given to the skeleton and to the rings
        // alike. The feet stay at 0, so changing it alters how steep the legs are.
        const float high = .30f;
        // Builds a new rig at every call. The builder takes one for placing parts and Done gets
        // the function itself, so both rest on the same numbers.
        Skeleton Body() => new ManyLegs(plan, high, .56f, .46f, .16f, 20);
        var b = new MeshBuilder { Rig = Body() };
        b.On(Bone.Hips).Paint(Clay, .35f);
        // overlapping plates
        for (int i = 0; i < 4; i++)
        {
            // Four plates .15 apart, from Z -.30 to .15. Each reaches from z - .05 to z + .14 and
            // so covers the first .04 of the next. The sine swells the widths to .181, .195, .185
            // and .156, widest at the second.
            float z = -.30f + i * .15f, w = .15f + .045f * MathF.Sin((i + 1) * .75f);
            b.Tube([
                new(0, high, z - .05f, w * .7f, .07f, Brown), new(0, high + .01f, z, w, .115f),
                new(0, high + .015f, z + .12f, w * 1.12f, .135f), new(0, high + .01f, z + .14f, w * .9f, .10f, Gold)
            ], 8);
        }
        b.On(Bone.Chest).Tube([
            new(0, high, .24f, .20f, .11f), new(0, high + .02f, .36f, .21f, .12f),
            new(0, high, .48f, .13f, .08f), new(0, high - .01f, .51f, .04f, .03f)
        ], 9);
        b.Mirrored(() =>
        {
            b.On(Bone.Chest); b.Eye(new(.03f, high + .085f, .455f), new(.12f, high + .12f, .40f), .026f, 0x8affe0);
            b.Paint(Gold, .4f).Horn(new(.05f, high - .03f, .48f), new(.08f, high - .07f, .55f),
                new(.03f, high - .09f, .60f), .03f, Brown, 5);
            // stiff legs, knee up, foot down
            for (int i = 0; i < 3; i++)
            {
                // Counts on Bone listing the three leg bones one after another from LegL on. The
                // slant comes to .18, 0 and -.18: the front foot reaches forward, the middle one
                // straight out, the hind one back.
                var leg = Bone.LegL + i; var p = b.Rig![leg]; float slant = (.5f - i * .5f) * .36f;
                b.On(leg).Paint(Brown, .2f).Tube([
                    new(.10f, high - .01f, p.Z, .045f, .045f),
                    new(.33f, high + .17f, p.Z + slant * .5f, .040f, .040f, Clay),
                    new(.47f, high - .02f, p.Z + slant * .85f, .028f, .028f),
                    new(.60f, .0f, p.Z + slant, .006f, .006f, Gold)
                ], 6, 1, Vector3.UnitZ);
            }
            // claws hang from the arms in rest
            b.Paint(Clay, .3f).Limb(Bone.ArmL, .055f, .05f, .05f, 6);
            var h = b.Rig![Bone.HandL];
            b.On(Bone.HandL).Paint(Clay, .4f).Tube([
                new(h.X, h.Y + .03f, h.Z, .05f, .05f), new(h.X, h.Y - .08f, h.Z, .125f, .085f),
                new(h.X, h.Y - .20f, h.Z, .10f, .07f), new(h.X, h.Y - .25f, h.Z, .05f, .04f)
            ], 8);
            b.Horn(new(h.X + .065f, h.Y - .17f, h.Z), new(h.X + .11f, h.Y - .34f, h.Z),
                new(h.X - .0f, h.Y - .47f, h.Z), .062f, Gold, 6);
            b.Horn(new(h.X - .065f, h.Y - .17f, h.Z), new(h.X - .09f, h.Y - .30f, h.Z),
                new(h.X - .02f, h.Y - .40f, h.Z), .042f, Gold, 5);
        });
        for (int i = 0; i < 4; i++)
        {
            // Tail segments shrink from .088 to .064 in steps of .008. Each runs from .04 before
            // its joint to .15 behind it, so the joints may lie at most .19 apart if no gap is to
            // show.
            var p = b.Rig[Bone.Tail0 + i]; float r = .088f - i * .008f;
            b.On(Bone.Tail0 + i).Paint(Clay, .35f).Tube([
                new(0, high, p.Z + .04f, r * .6f, r * .6f, Brown), new(0, high, p.Z - .02f, r, r),
                new(0, high, p.Z - .12f, r * 1.02f, r * 1.02f), new(0, high, p.Z - .15f, r * .7f, r * .7f, Gold)
            ], 7);
        }
        var q = b.Rig[Bone.Weapon];
        b.On(Bone.Weapon).Paint(Sea, .2f, .35f).Ball(new(0, high, q.Z - .07f), new(.095f, .095f, .115f), 8, 5);
        // In the rig the tail lies straight out behind, so the sting, .18 back and .19 up from
        // root to tip, points to the rear; the arch over the back has to come from the poses.
        b.Paint(Gold, .5f).Horn(new(0, high, q.Z - .15f), new(0, high + .06f, q.Z - .27f),
            new(0, high + .19f, q.Z - .33f), .045f, 0xaefff0, 6);
        return b.Done(plan, SandstingMoves(b), 1.12f, .1f, Body);
    }

    static Dictionary<string, Clip> SandstingMoves(MeshBuilder b)
    {
        // Rest pose, from which the poses of both attacks are copied with changes; a new value
        // here also shows in those that do not set the field themselves.
        var s = new Pose
        {
            HandsYaw = 38, HandsPitch = 4, HandsReach = .8f, WPitch = 52, Curl = 36, LX = .5f, Sway = Turn(0)
        };
        // Crawls gives the common clips; the two attacks are added by key, which would replace a
        // clip of the same name.
        var clips = Crawls(b, s, .40f);
        // opens its pincers and runs; the game moves it from "run" on
        Pose ready = s with { HipZ = -.3f, HipPitch = -10, HipY = .1f, HandsYaw = 80, HandsPitch = 24, HandsReach = 1 },
            snap = s with { HipZ = .3f, HipPitch = 5, HandsYaw = -8, HandsPitch = -4, HandsReach = 1 };
        var charge = new Clip(1.8f).Key(0, s).Key(.36f, ready, Ease.Out)
            .Key(.70f, ready with { HipZ = -.4f }, Ease.Linear);
        // Thirteen keys from .76 to 1.36 close the claws evenly during the run. Beat and Sway go
        // on by an eighth of a round per key, one and a half rounds in all, and override what Mix
        // gives. Apart from those two, the first key is ready itself and the last is snap.
        for (int i = 0; i <= 12; i++)
            charge.Key(.76f + i * .05f, Pose.Mix(ready, snap, i / 12f) with
            {
                Beat = Turn(i * MathF.PI / 4), Sway = Turn(i * MathF.PI / 4)
            }, Ease.Linear);
        // The last key of the loop already is snap, so the claws stay shut until 1.5 and then open
        // into rest. The marks are times of their own: whoever shifts keys has to shift warn and
        // run as well.
        clips["attack1"] = charge.Key(1.5f, snap, Ease.Out).Key(1.8f, s).On(.2f, "warn").On(.74f, "run");
        // Draws back, then strikes: HipZ goes from -.2 to .5 and WPitch from 30 to 112, while the
        // claws stay spread at 60 and 50, out of the sting's way.
        clips["attack2"] = Blow(b, s,
            s with { HipZ = -.2f, HipPitch = 12, HipY = -.1f, WPitch = 30, Curl = 30, HandsYaw = 60, HandsPitch = -16 },
            s with { HipZ = .5f, HipPitch = 4, HipY = .2f, WPitch = 112, Curl = 20, HandsYaw = 50, HandsPitch = 20 },
            "sting", .62f, .08f, .26f, .45f);
        return clips;
    }

    /// <summary>Holds the line behind a round sun shield; tall ears, curved sword.</summary>
    public static Model JackalGuard()
    {
        // HipHalf and ShoulderHalf come back below as plain numbers, .10 in shin guards and feet,
        // .23 in arm rings and hands. Change them together, or the armour leaves its limb.
        var plan = new BodyPlan(Thigh: .31f, Shin: .31f, Ankle: .08f, HipHalf: .10f, Waist: .12f,
            Ribs: .17f, Neck: .22f, ShoulderHalf: .23f, ShoulderUp: .13f, Upper: .25f, Fore: .24f);
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        // Heights are read from the rig, so trunk, collar, kilt and head follow the plan's
        // lengths.
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(Night);
        b.Tube([
            new(0, hip - .05f, 0, .11f, .10f), new(0, hip + .05f, 0, .12f, .10f), new(0, hip + .14f, 0, .10f, .09f),
            new(0, chest + .03f, .015f, .18f, .13f), new(0, chest + .14f, 0, .20f, .125f),
            new(0, chest + .22f, 0, .08f, .075f), new(0, head + .02f, .01f, .065f, .065f)
        ], 9);
        b.On(Bone.Chest).Paint(Gold, .6f);
        // The rings go down and outwards, and the last turns back up and inwards, from .25 to .20,
        // which gives the open hem a thickness. The kilt below ends the same way, with a brown
        // lining.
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
            // The inner ear lies on the ear's front: near head + .32 the ear ends at -.005 + .026
            // = .021, and this strip has its middle at about .022.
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
            // Measured from the ground, not from the rig: by the plan the knee is at .08 + .31 =
            // .39, and the guard ends below it at .32.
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
        // The arm hangs down in the rig, so the front of the shield looks down, towards -Y, and
        // turns forward with the raised hand. Three shells follow each other inwards, meeting at
        // radius .29 and .13; keep these pairs equal, or a gap opens.
        b.On(Bone.HandL).Paint(Gold, .6f).Lathe(g, [(.30f, .0f), (.34f, -.01f), (.345f, -.045f), (.29f, -.06f)], 14, 1);
        b.Paint(Lapis, .4f).Lathe(g, [(.29f, -.04f), (.27f, -.07f), (.13f, -.095f)], 14, 1);
        b.Paint(Gold, .6f).Lathe(g, [(.13f, -.08f), (.12f, -.12f), (.03f, -.15f)], 8, 1);
        for (int i = 0; i < 8; i++)
        {
            // Eight rays, 45 degrees apart: i = 0 points to +Z, i = 2 to +X. Each starts at .31,
            // inside the rim of .345, and ends .135 beyond it.
            float a = i * MathF.Tau / 8; Vector3 d = new(MathF.Sin(a), 0, MathF.Cos(a));
            b.Horn(g + d * .31f + new Vector3(0, -.03f, 0), g + d * .38f + new Vector3(0, -.035f, 0),
                g + d * .48f + new Vector3(0, -.03f, 0), .048f, Clay, 4);
        }
        // From here to the reset of Place, coordinates belong to the weapon: the hand grips at 0
        // and the blade rises along +Y.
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
        return b.Done(plan, JackalGuardMoves(plan, b), 1.12f, .16f, weapon: .75f, trail: 0xffd860);
    }

    static Dictionary<string, Clip> JackalGuardMoves(BodyPlan plan, MeshBuilder b)
    {
        var s = Stance with { HipY = -.13f, HipYaw = 14, HeadYaw = -12, SpinePitch = 6, HandLYaw = -16, HandLPitch = -6,
            HandLReach = .78f, HandRYaw = 66, HandRPitch = 10, HandRReach = .8f, WPitch = 110,
            WYaw = -20, LZ = .30f, RZ = -.30f };
        var clips = TwoLeggedMoves.Common(plan,
            new(s, Stride: .46f, Lift: .24f, Bounce: .03f, Waddle: 5, Step: .82f), b);
        // The head turns against hips and spine to keep facing the target: -50 - 24 + 66 = -8 on
        // drawing back, 28 + 26 - 44 = 10 in the blow. Change one of the three angles and the
        // others have to make up for it.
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

    /// <summary>Keeps six blades in the air and sends them where he points.</summary>
    public static Model DustDjinn()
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
            // The radius grows faster and faster: .055, .074, .109, .162, .231. The sixth would be
            // .318 and is cut by .09 to .228, so that the whirl closes in on the hips. x shifts
            // the bands to and fro by up to .03.
            float y = .08f + i * .118f, r = .055f + .010f * i + .0085f * i * i - (i == 5 ? .09f : 0),
                x = .03f * MathF.Sin(i * 2.2f);
            // Three rings make a band: a narrow dark foot, the widest ring .05 above, and a pale
            // edge drawn in slightly to 1.16 times r. Bands are .118 apart and .085 high, so the
            // next foot sits above the last edge.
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
            // Each blade hangs on a bone of its own and is laid round that bone's joint, from .13
            // below to .24 above, so that it can move apart from the body.
            var at = b.Rig[Floater.Thing(i)];
            b.On(Floater.Thing(i)).Paint(0xf8ecd0, .6f).Tube([
                new(at.X, at.Y - .13f, at.Z, .012f, .016f, Gold), new(at.X, at.Y - .05f, at.Z, .014f, .03f),
                new(at.X, at.Y + .10f, at.Z + .05f, .012f, .045f), new(at.X, at.Y + .24f, at.Z - .02f, .002f, .003f)
            ], 4);
        }
        b.Flat = false;
        return b.Done(plan, DustDjinnMoves(b), 1.08f, .16f, Body);
    }

    static Dictionary<string, Clip> DustDjinnMoves(MeshBuilder b)
    {
        // arms crossed
        var s = new Pose
        {
            SpinePitch = 4, HandLYaw = -10, HandRYaw = -14, HandLPitch = -34, HandRPitch = -28,
            HandsReach = .62f, Sway = Turn(0)
        };
        var clips = Floats(b, s, 16, 2.4f, 1.5f);
        // The hips wind from -50 to 24 with the head turned against them. Away gets the blades'
        // bones and the times .64 and .95, which belong to the throw: shift them along with its
        // timing.
        clips["attack1"] = Blow(b, s,
            s with { SpinePitch = -16, HeadPitch = 6, HipYaw = -50, HeadYaw = 44, HandRYaw = 80,
                HandRPitch = 60, HandRReach = 1, LX = -.3f, LY = .7f, Sway = Turn(1.5f) },
            s with { SpinePitch = 20, HipYaw = 24, HeadYaw = -20, HandRYaw = -10, HandRPitch = 2, HandRReach = 1,
                HandLYaw = 60, HandLPitch = -40, HandLReach = .9f, LZ = 2.6f, LX = -.45f, Sway = Turn(2.4f) },
            "throw", .50f, .12f, .24f, .5f)
            .Away(.64f, .95f, Floater.Things);
        // HipYaw counts on past a half turn: -80, 100, 280, 360. The half turns from .54 to .74
        // and from .74 to .92 thus go the same way round, and 360 looks like the 0 of rest; ending
        // on 0 would unwind the spin. Sway ends on 6.28, a full round, for the same reason. The
        // two hit marks, at .74 and .92, sit at the end of each half turn.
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

    /// <summary>Carries a small sun and drops it on people.</summary>
    public static Model Sunscarab()
    {
        // Height must equal high below, and the weapon's offset of -.30 must match the place of
        // the ball: the plan sets the joints, while the mesh is drawn from numbers of its own.
        var plan = new WingedPlan
        {
            Thigh = .13f, Shin = .12f, Ankle = .02f, HipHalf = .10f, ShoulderHalf = .16f, Height = 1.25f,
            ChestAt = new(0, .02f, .14f),
            HeadAt = new(0, 0, .12f),
            WingAt = new(.16f, .12f, 0),
            WingInner = .23f, Beat = 4.5f, BeatSize = 52, Lift = .03f,
            Parts = [new(Bone.Weapon, Bone.Hips, new(0, -.30f, 0), Drive.Load)],
        };
        const float high = 1.25f;
        var b = Sculpt.Begin(plan, 1);
        var h = b.Rig![Bone.Head];
        b.On(Bone.Hips, Bone.Chest).Paint(Night, .3f);
        b.Tube([
            new(0, high, -.34f, .03f, .03f), new(0, high, -.26f, .15f, .10f), new(0, high + .01f, -.06f, .215f, .145f),
            new(0, high + .02f, .12f, .20f, .14f), new(0, high + .02f, .20f, .10f, .08f)
        ], 10);
        b.On(Bone.Chest).Paint(Lapis, .5f).Tube([
            new(0, high + .02f, .10f, .18f, .13f, Gold), new(0, high + .03f, .14f, .205f, .15f),
            new(0, high + .02f, .24f, .16f, .12f), new(0, high, .29f, .08f, .07f)
        ], 10);
        b.On(Bone.Head).Paint(Lapis, .5f).Ball(h + new Vector3(0, -.01f, .05f), new(.11f, .085f, .09f), 8, 5);
        b.Paint(Gold, .6f).Horn(h + new Vector3(0, .04f, .10f), h + new Vector3(0, .12f, .24f),
            h + new Vector3(0, .36f, .30f), .055f, Clay, 6);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(Gold, .6f).Horn(h + new Vector3(.0f, .20f, .255f),
                h + new Vector3(.08f, .28f, .27f), h + new Vector3(.13f, .40f, .27f), .03f, Clay, 5);
            b.Paint(0xff7a50, 0, 1, .4f).Ball(h + new Vector3(.085f, .015f, .09f), new(.036f, .036f, .036f), 6, 4);
            b.Paint(Night).Horn(h + new Vector3(.05f, -.04f, .11f), h + new Vector3(.10f, -.07f, .19f),
                h + new Vector3(.03f, -.10f, .23f), .025f, Gold, 5);
            b.Paint(Gold, .5f).Horn(h + new Vector3(.07f, .05f, .10f), h + new Vector3(.20f, .10f, .16f),
                h + new Vector3(.30f, .06f, .20f), .014f, Clay, 4);
            // the wing cases stand open
            b.On(Bone.Chest).Paint(Lapis, .5f).Tube([
                new(.09f, high + .11f, .10f, .05f, .035f, Gold), new(.19f, high + .20f, .04f, .13f, .045f),
                new(.27f, high + .33f, -.10f, .145f, .04f), new(.32f, high + .44f, -.26f, .085f, .03f, Sea),
                new(.33f, high + .47f, -.34f, .01f, .01f, Gold)
            ], 7, 1, Vector3.Normalize(new(1, -.6f, 0)));
            // The wings are drawn on the arm bones, so what the poses call hands moves them. They
            // are laid .05 under the shoulder joint.
            float y = b.Rig![Bone.ArmL].Y - .05f, z = b.Rig[Bone.ArmL].Z;
            b.On(Bone.ArmL, Bone.ForeL, Bone.HandL).Paint(0xffd890, 0, .45f, .6f);
            // Front and back edge have the same five X values, point for point. The wing is thus
            // .12 deep at the root, .35 at the third point and .06 at the tip.
            b.Sheet(
                [new(.12f, y, z + .02f), new(.30f, y, z + .05f), new(.52f, y, z + .07f),
                    new(.74f, y, z + .02f), new(.88f, y, z - .08f)],
                [new(.12f, y, z - .10f), new(.30f, y, z - .22f), new(.52f, y, z - .28f), new(.74f, y, z - .26f),
                    new(.88f, y, z - .14f)], .006f,
                Clay);
            // The rib follows the front edge: its three places are the edge's first, third and
            // last, the first two lifted by .005 to lie on top.
            b.Paint(Brown).Tube([
                new(.12f, y + .005f, z + .02f, .016f, .016f), new(.52f, y + .005f, z + .07f, .010f, .010f),
                new(.88f, y, z - .08f, .004f, .004f)
            ], 4, 1, Vector3.UnitZ);
            // Knees stand out to .25, past the ball's .19, and the tips come back in to .17 below
            // its middle. The steps in Z shrink from .17 at the knee to .08 at the tip, so the
            // feet gather beneath.
            for (int i = 0; i < 3; i++) // legs fold around the ball
                b.On(Bone.Hips).Paint(Night, .3f).Tube([
                    new(.13f, high - .08f, .12f - i * .15f, .034f, .034f),
                    new(.25f, high - .17f, .16f - i * .17f, .030f, .030f, Lapis),
                    new(.245f, high - .24f, .14f - i * .14f, .022f, .022f),
                    new(.17f, high - .36f, .08f - i * .08f, .008f, .008f, Gold)
                ], 6);
        });
        b.On(Bone.Weapon).Paint(Gold, 0, .75f, .7f).Ball(new(0, high - .30f, .0f), new(.19f, .19f, .19f), 10, 7);
        // Colours the last 79 vertices by the direction they face: below -.3 one colour, above .4
        // another, else 0. A part added in between, or other divisions of the ball, would change
        // which vertices are met.
        b.Recolor(b.Vertices.Count - 79, v => v.Normal.Y < -.3f ? 0xff8a3au : v.Normal.Y > .4f ? 0xfff0a0u : 0u);
        return b.Done(plan, SunscarabMoves(plan, b), 1.05f, .12f);
    }

    static Dictionary<string, Clip> SunscarabMoves(WingedPlan plan, MeshBuilder b)
    {
        var s = new Pose { HipPitch = -8, HandsReach = 1, HandsPitch = 18 };
        var clips = WingedMoves.Common(s, .2f, plan.Height);
        clips["attack1"] = Blow(b, s,
            s with { HipZ = -0.22f, HipY = 0.1f, HipPitch = -30, HandsPitch = 50 },
            s with { HipZ = 0.52f, HipY = -0.16f, HipPitch = 22, HandsPitch = -6, HandsYaw = 36 },
            "hit", .42f, .14f, .16f, .45f);
        var over = s with { HipZ = 0.32f, HipY = 0.3f, HipPitch = 4 };
        // The fall is told through PawL. The ball reaches ground at .98, sinks on to under within
        // .04, and must be kept under at 1.5 as well; otherwise it would start to rise right after
        // 1.02.
        Vector3 ground = new(0, -5.6f, 0), under = new(0, -8.5f, 0);
        // Letting go jerks the body up, HipY .26 to .42, and the mark drop at .74 comes just as
        // that starts. From 1.5 to 2.0 PawL returns from under to nothing, which brings the new
        // sun up from below.
        clips["attack2"] = new Clip(2.3f).Key(0, s).Key(.50f, over with { HandsPitch = 44 }, Ease.Out)
            .Key(.72f, over with { HipPitch = 18, HipY = 0.26f })
            .Key(.80f, over with { HipPitch = -10, HipY = 0.42f, PawL = new(0, -.8f, 0) }, Ease.Out)
            .Key(.98f, over with { HipY = 0.4f, PawL = ground }, Ease.In)
            .Key(1.02f, over with { HipY = 0.4f, PawL = under, HandLPitch = 40 }, Ease.Linear)
            // a new sun rises for it
            .Key(1.5f, s with { HipZ = 0.12f, HipY = 0.08f, PawL = under })
            .Key(2.0f, s with { HipY = 0.02f }, Ease.Out).Key(2.3f, s)
            .On(.74f, "drop").On(.98f, "rest");
        return clips;
    }

    /// <summary>Pipes snakes out of the sand; the one in the basket needs no tune.</summary>
    public static Model SnakeCharmer()
    {
        // By the plan the hips stand at .27 + .26 + .07 = .60, so the robe's hem at hip - .46 ends
        // .14 above the ground. No legs are drawn beneath it, just the shoes; a shorter robe would
        // show the gap.
        var plan = new BodyPlan(Thigh: .27f, Shin: .26f, Ankle: .07f, HipHalf: .09f, Waist: .12f,
            Ribs: .16f, Neck: .19f, ShoulderHalf: .18f, ShoulderUp: .10f, Upper: .22f, Fore: .21f);
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        const uint robe = 0xe8743c, inner = 0x8a2c58, skin = 0xa8704c, scale = 0x4fb85a, belly = 0xf4ecA0;
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(robe);
        b.Tube([
            new(0, hip, 0, .13f, .12f), new(0, hip + .12f, 0, .125f, .11f), new(0, chest + .04f, 0, .17f, .13f),
            new(0, chest + .14f, 0, .18f, .12f), new(0, chest + .22f, 0, .07f, .07f)
        ], 9);
        b.On(Bone.Hips); int hem = b.Vertices.Count;
        b.Tube([
            new(0, hip + .08f, 0, .13f, .115f, Gold), new(0, hip + .03f, 0, .145f, .13f, inner),
            new(0, hip - .15f, 0, .19f, .18f), new(0, hip - .42f, 0, .28f, .26f),
            new(0, hip - .46f, 0, .29f, .27f, Gold), new(0, hip - .40f, 0, .18f, .17f, inner)
        ], 12, open: true);
        b.On(Bone.Head).Paint(skin).Ball(new(0, head + .10f, .015f), new(.105f, .125f, .115f), 8, 6);
        b.Paint(Linen).Tube([
            new(0, head + .12f, .0f, .11f, .12f), new(0, head + .15f, .0f, .19f, .19f),
            new(0, head + .21f, -.01f, .215f, .205f, Sea), new(0, head + .27f, -.02f, .19f, .185f),
            new(0, head + .33f, -.02f, .11f, .11f, Sea), new(0, head + .36f, -.02f, .01f, .01f)
        ], 10);
        b.Paint(0x3a2030).Horn(new(0, head + .01f, .09f), new(0, head - .08f, .12f),
            new(0, head - .17f, .10f), .05f, 0xd8d0d0, 5);
        b.Mirrored(() =>
        {
            b.On(Bone.Head); b.Eye(new(.022f, head + .10f, .125f), new(.08f, head + .115f, .10f), .016f, 0xa8ffa0);
            b.Paint(robe).Limb(Bone.ArmL, .062f, .060f, .085f, 7);
            var h = b.Rig![Bone.HandL];
            b.On(Bone.HandL).Paint(skin).Ball(h - new Vector3(0, .035f, 0), new(.042f, .055f, .048f), 6, 4);
            b.On(Bone.FootL).Paint(inner).Tube([
                new(.09f, .05f, -.05f, .04f, .04f), new(.09f, .045f, .06f, .058f, .04f),
                new(.09f, .05f, .17f, .02f, .02f), new(.09f, .10f, .20f, .003f, .003f, Gold)
            ], 6);
        });
        // basket on the back, cobra above the turban
        b.On(Bone.Chest).Paint(Sand);
        // The rim is the ring at chest + .19. The last ring lies .02 lower and is narrower, in a
        // dark colour, which reads as the basket's mouth.
        b.Tube([
            new(0, chest - .30f, -.30f, .16f, .15f, Brown), new(0, chest - .22f, -.31f, .21f, .19f),
            new(0, chest - .06f, -.32f, .235f, .215f, Sand), new(0, chest - .05f, -.32f, .24f, .22f, Clay),
            new(0, chest + .02f, -.32f, .24f, .22f, Clay), new(0, chest + .03f, -.32f, .235f, .21f, Sand),
            new(0, chest + .15f, -.32f, .20f, .18f),
            new(0, chest + .19f, -.32f, .215f, .195f, Brown), new(0, chest + .17f, -.32f, .15f, .13f, 0x4a2a30)
        ], 11);
        // The cobra starts inside the basket, .11 below its rim, spreads its hood to .175 at chest
        // + .74 and bends forward to the snout. It hangs on the chest bone like the basket, so it
        // has no motion of its own: the man's trunk has to move it.
        b.Paint(scale).Tube([
            new(0, chest + .08f, -.30f, .06f, .06f), new(.06f, chest + .28f, -.40f, .062f, .062f),
            new(.02f, chest + .46f, -.44f, .075f, .055f), new(0, chest + .60f, -.40f, .155f, .04f),
            new(0, chest + .74f, -.34f, .175f, .04f), new(0, chest + .86f, -.28f, .09f, .05f),
            new(0, chest + .93f, -.19f, .085f, .055f), new(0, chest + .92f, -.08f, .055f, .035f),
            new(0, chest + .905f, -.03f, .01f, .01f)
        ], 9);
        // The belly lies on the hood's front: at chest + .74 that is -.34 + .04 = -.30, and the
        // strip passes there at about -.29.
        b.Paint(belly, 0, 0, 0).Tube([
            new(0, chest + .52f, -.385f, .03f, .02f), new(0, chest + .64f, -.345f, .085f, .015f),
            new(0, chest + .76f, -.29f, .08f, .015f), new(0, chest + .85f, -.235f, .03f, .02f)
        ], 6);
        // Counts on the chest still being the chosen bone, since it names none itself.
        b.Mirrored(() => b.Eye(new(.035f, chest + .945f, -.115f), new(.085f, chest + .965f, -.165f), .02f, 0xff4a5a));
        // pipe
        b.Wield();
        b.Paint(Brown, .2f).Tube([
            new(0, -.16f, 0, .018f, .018f, Gold), new(0, -.10f, 0, .022f, .022f), new(0, .02f, 0, .065f, .065f, Clay),
            new(0, .10f, 0, .06f, .06f, Clay), new(0, .16f, 0, .022f, .022f), new(0, .46f, 0, .03f, .03f),
            new(0, .52f, 0, .055f, .055f, Gold)
        ], 7);
        b.Place = Matrix4x4.Identity;
        return b.Done(plan, SnakeCharmerMoves(plan, b), 1.1f, .2f);
    }

    static Dictionary<string, Clip> SnakeCharmerMoves(BodyPlan plan, MeshBuilder b)
    {
        var s = Stance with { SpinePitch = 12, HeadPitch = -4, HipYaw = -10, HandRYaw = -22, HandRPitch = 12,
            HandRReach = .72f, HandLYaw = -12, HandLPitch = -6, HandLReach = .86f, WPitch = -28, WYaw = 0 };
        var clips = TwoLeggedMoves.Common(plan,
            new(s, Stride: .44f, Lift: .18f, Bounce: .03f, Waddle: 8, Step: .70f) { Face = true }, b);
        // The cobra bites by way of the man's bow: SpinePitch goes from -26 to 66 and swings the
        // snake above him forward and down. HeadPitch -50 raises his face against it, and the hips
        // sink to -.3.
        clips["attack1"] = Blow(b, s,
            s with { SpinePitch = -26, HeadPitch = 10, HipZ = -.24f, HandsYaw = 50 },
            s with
            {
                SpinePitch = 66, HipPitch = 12, HeadPitch = -50, HipZ = .3f, HipY = -.3f, LZ = .7f, RZ = -.3f,
                HandsYaw = 80, HandsPitch = 20
            },
            "bite", .46f, .10f, .2f, .4f);
        // The trunk rolls 8, -12, 12 and back to 0 with the tune, then drops at 1.12. The mark
        // summon at 1.10 has to stay at that drop, as tune at .12 belongs to the beginning.
        clips["attack2"] = new Clip(2.0f).Key(0, s)
            .Key(.30f, s with
            {
                SpinePitch = -10, HeadPitch = -20, WPitch = 30, HandRPitch = 30, HandLPitch = 34, SpineRoll = 8
            }, Ease.Out)
            .Key(.62f, s with { SpinePitch = 18, SpineRoll = -12, WPitch = -20, HipY = -.2f })
            .Key(.95f, s with
            {
                SpinePitch = -14, SpineRoll = 12, HeadPitch = -24, WPitch = 36, HandRPitch = 34, HandLPitch = 40
            })
            .Key(1.12f, s with { SpinePitch = 30, HeadPitch = -6, HipY = -.3f, WPitch = -44, SpineRoll = 0 }, Ease.In)
            .Key(1.5f, s with { SpinePitch = 27, HipY = -.28f, WPitch = -42 })
            .Key(2.0f, s)
            .On(.12f, "tune").On(1.10f, "summon");
        return clips;
    }

    /// <summary>A giant in bandages who brings his own pillar.</summary>
    public static Model TombGiant()
    {
        // As on the jackal, .38 for the arms and .15 for the legs are the plan's half widths typed
        // out again below.
        var plan = new BodyPlan(Thigh: .27f, Shin: .27f, Ankle: .10f, HipHalf: .15f, Waist: .18f,
            Ribs: .24f, Neck: .23f, ShoulderHalf: .38f, ShoulderUp: .10f, Upper: .33f, Fore: .34f);
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        const uint shade = 0xc8a888, flesh = 0x4f8f88;
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(Linen);
        // wrappings: each band overlaps the next
        var wrap = new List<Ring> { new(0, hip - .10f, 0, .14f, .13f, shade) };
        (float y, float w, float d)[] form =
        [
            (hip - .04f, .23f, .19f), (hip + .09f, .23f, .20f), (hip + .21f, .25f, .21f),
            (chest - .04f, .31f, .23f), (chest + .09f, .35f, .25f)
        ];
        // A band has three rings: a dark foot at the form's own size, then 1.07 and 1.04 times
        // that in linen. For w = .23 this gives .23, .246 and .239. A band is .10 high, so the
        // rows of form must rise by more than that, or the tube turns back into itself.
        foreach (var (y, w, d) in form)
            wrap.AddRange([
                new(0, y, .01f, w, d, shade), new(0, y + .012f, .01f, w * 1.07f, d * 1.07f, Linen),
                new(0, y + .10f, .01f, w * 1.04f, d * 1.04f, Linen)
            ]);
        wrap.Add(new(0, chest + .26f, 0, .16f, .14f, shade));
        b.Tube([.. wrap], 10);
        // Square is set for the head's rings and put back to 2 below, since later tubes would take
        // it over.
        b.On(Bone.Head).Paint(Linen); b.Square = 2.4f;
        // The two dark rings are narrower than those above and below, .125 against .15 and .135,
        // which sinks a slit into the cloth; the eyes lie in it at head + .10.
        b.Tube([
            new(0, head - .06f, .07f, .09f, .08f), new(0, head + .02f, .08f, .135f, .13f),
            new(0, head + .08f, .08f, .125f, .12f, 0x3a2a4a), new(0, head + .12f, .08f, .125f, .12f, 0x3a2a4a),
            new(0, head + .125f, .08f, .15f, .145f), new(0, head + .22f, .06f, .13f, .13f),
            new(0, head + .27f, .05f, .05f, .05f)
        ], 9);
        b.Square = 2;
        b.Mirrored(() => b.Eye(new(.02f, head + .10f, .215f), new(.09f, head + .105f, .185f), .024f, 0x6affd8));
        // a king's snake
        b.Paint(Gold, .6f).Tube([
            new(0, head + .16f, .21f, .05f, .02f), new(0, head + .22f, .24f, .035f, .03f),
            new(0, head + .32f, .26f, .03f, .025f, Lapis), new(0, head + .36f, .30f, .004f, .004f)
        ], 5);
        b.On(Bone.Chest).Paint(Gold, .5f);
        b.Tube([
            new(0, chest + .26f, 0, .16f, .14f, Lapis), new(0, chest + .21f, .01f, .27f, .22f),
            new(0, chest + .15f, .02f, .345f, .27f, Lapis), new(0, chest + .09f, .02f, .385f, .29f),
            new(0, chest + .10f, .02f, .30f, .22f)
        ], 12, open: true);
        b.Mirrored(() =>
        {
            b.Paint(Linen).Limb(Bone.ArmL, .135f, .10f, .115f, 8);
            float s = b.Rig![Bone.ArmL].Y, e = b.Rig[Bone.ForeL].Y, h = b.Rig[Bone.HandL].Y;
            b.On(Bone.ArmL).Paint(flesh)
                .Tube([new(.38f, e + .07f, 0, .105f, .108f), new(.38f, e + .15f, 0, .118f, .122f)], 8);
            b.On(Bone.ForeL).Paint(Linen);
            b.Hoop(new(.38f, h + .12f, 0), .125f, .13f, .045f, 8);
            b.Hoop(new(.38f, h + .23f, 0), .13f, .135f, .04f, 8);
            // a loose end
            b.Paint(shade).Tube([
                new(.50f, h + .14f, 0, .008f, .035f), new(.55f, h + .0f, -.05f, .007f, .03f),
                new(.51f, h - .14f, -.13f, .006f, .026f), new(.55f, h - .25f, -.17f, .003f, .01f)
            ], 5);
            b.On(Bone.HandL).Paint(flesh).Ball(new(.38f, h - .05f, .01f), new(.105f, .11f, .12f), 7, 5);
            b.Paint(Linen).Limb(Bone.LegL, .14f, .105f, .11f, 8);
            b.On(Bone.LegL); b.Hoop(new(.15f, hip - .17f, 0), .135f, .14f, .045f, 8);
            b.On(Bone.FootL).Paint(flesh).Tube([
                new(.15f, .06f, -.11f, .07f, .06f), new(.15f, .065f, .04f, .115f, .07f),
                new(.155f, .035f, .20f, .09f, .035f)
            ], 7);
        });
        b.On(Bone.Hips).Paint(Lapis).Tube([
            new(0, hip + .03f, .21f, .10f, .02f, Gold), new(0, hip - .16f, .24f, .11f, .015f),
            new(0, hip - .30f, .24f, .09f, .012f, Gold)
        ], 6);
        // a length of painted pillar
        b.Wield();
        // The hand holds it at 0, .22 from the thin end; the far end reaches 1.06 and is widest,
        // .25, at 1.02. The lengths are the pillar's own and do not follow the giant's plan.
        b.Paint(Sand).Tube([
            new(0, -.22f, 0, .05f, .05f), new(0, -.12f, 0, .075f, .075f), new(0, .30f, 0, .10f, .10f),
            new(0, .31f, 0, .115f, .115f, Lapis), new(0, .39f, 0, .12f, .12f, Lapis),
            new(0, .40f, 0, .115f, .115f, Sand),
            new(0, .72f, 0, .145f, .145f), new(0, .73f, 0, .155f, .155f, Clay), new(0, .81f, 0, .16f, .16f, Clay),
            new(0, .84f, 0, .22f, .22f, Sand), new(0, 1.02f, 0, .25f, .25f, Linen),
            new(.03f, 1.06f, 0, .12f, .12f, shade)
        ], 9);
        b.Place = Matrix4x4.Identity;
        return b.Done(plan, TombGiantMoves(plan, b), 1.25f, .18f, weapon: 1, trail: 0xffe0a0);
    }

    static Dictionary<string, Clip> TombGiantMoves(BodyPlan plan, MeshBuilder b)
    {
        // In rest WYaw is 170, so the pillar points behind him; the poses of the blow have 0 and
        // 2, so it swings round on the way up.
        var p = Stance with { SpinePitch = 18, HeadPitch = -12, HipYaw = -12, HandLYaw = 34, HandLPitch = -52,
            HandLReach = .95f, HandRYaw = 56, HandRPitch = -44, HandRReach = .9f, WPitch = 58,
            WYaw = 170, LX = .16f, RX = .16f };
        var clips = TwoLeggedMoves.Common(plan,
            new(p, Stride: .58f, Lift: .24f, Bounce: .04f, Waddle: 12, Step: 1.15f), b);
        // Both arms go up, 96 and 80, and come down to -20 and -30, while WPitch sweeps from 130
        // to -24. The hips add .54 forward and drop to -.34, so arms, trunk and step work
        // together; alter one and the pillar ends at another height.
        clips["attack1"] = Blow(b, p,
            p with { SpinePitch = -30, HeadPitch = 10, HipZ = -.22f, HipYaw = -20, HandRYaw = 10, HandRPitch = 96,
                HandRReach = .95f, HandLYaw = 14, HandLPitch = 80, HandLReach = .9f, WPitch = 130, WYaw = 0 },
            p with { SpinePitch = 46, HeadPitch = -30, HipY = -.34f, HipZ = .32f, LZ = .75f, RZ = -.4f, RPitch = 32,
                HandRYaw = -8, HandRPitch = -20, HandRReach = 1, HandLYaw = 10, HandLPitch = -30, WPitch = -24,
                WYaw = 2 }, "slam", .78f, .13f,
            .42f, .5f);
        clips["attack2"] = RoundBlow(b, p);
        return clips;
    }
}
