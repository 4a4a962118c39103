/*
 * Builds a hatted gravedigger with a lantern in the left hand, a shovel as weapon and a headstone
 * on the back, plus the clips that move him. Make sets up a skeleton from body measurements, adds
 * shapes to one MeshBuilder, turns to the weapon with Wield and hands everything to Done. The
 * builder keeps its bone, paint, Flat and Place settings from call to call, so the order of
 * statements matters. Moves runs once the shapes are in and returns the clips by name.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.RuinedColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Calls up what he once put down: lantern, shovel, and a headstone for a pack.</summary>
public static class Gravedigger
{
    public static Model Make()
    {
        // The rig, Done and the shared walking clips take their measurements from this one plan.
        // The foot rings below repeat HipHalf as a literal x of .11, so a new hip width has to be
        // entered there too.
        var plan = new BodyPlan(Thigh: .23f, Shin: .23f, Ankle: .07f, HipHalf: .11f, Waist: .13f,
            Ribs: .18f, Neck: .17f, ShoulderHalf: .21f, ShoulderUp: .10f, Upper: .27f, Fore: .26f);
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        const uint coat = 0x9c9874, lining = 0x5c4a48, hat = 0x7c5a60, stone = 0xa9a6bc, moss = 0x7fa05a;
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(coat);
        b.Tube([
            new(0, hip + .02f, 0, .16f, .14f), new(0, chest - .02f, .01f, .18f, .16f),
            new(0, chest + .13f, -.01f, .22f, .17f), new(0, chest + .22f, -.01f, .10f, .09f)
        ], 9);
        // Tear gets a start index and no end, so the count is taken before the skirt is added and
        // Tear is called before the next shape. Its height, hip - .33, lies between the hem at hip
        // - .34 and the lining ring, which turns back up to hip - .28.
        int hem = b.Vertices.Count;
        b.On(Bone.Hips).Tube([
            new(0, hip + .06f, 0, .165f, .145f, 0x8a5a3c), new(0, hip + .01f, 0, .18f, .16f, 0x8a5a3c),
            new(0, hip, 0, .18f, .16f), new(0, hip - .34f, -.02f, .29f, .28f),
            new(0, hip - .28f, -.02f, .20f, .19f, lining)
        ], 12, open: true);
        b.Tear(hem, hip - .33f, .11f);
        b.On(Bone.Head).Paint(0x241c3a).Ball(new(0, head + .10f, .03f), new(.13f, .14f, .14f), 8, 5);
        b.Paint(0xc8d0b0).Horn(new(0, head + .09f, .14f), new(0, head + .07f, .25f),
            new(0, head - .03f, .32f), .042f, 0x8a9a80, 6);
        b.Mirrored(() => b.Eye(new(.028f, head + .105f, .165f), new(.105f, head + .135f, .125f), .026f, 0xd8ff5a));
        // a broad hat with a broken tip
        b.Paint(hat).Tube([
            new(0, head + .13f, .02f, .10f, .10f, lining), new(0, head + .12f, .02f, .34f, .35f, lining),
            new(0, head + .15f, .02f, .36f, .37f), new(0, head + .19f, .02f, .17f, .175f),
            new(0, head + .20f, .02f, .155f, .16f, Brass), new(0, head + .245f, .02f, .145f, .15f, Brass),
            new(0, head + .25f, .02f, .14f, .145f), new(.0f, head + .42f, -.01f, .085f, .09f),
            new(.02f, head + .54f, -.09f, .055f, .06f), new(.03f, head + .55f, -.20f, .03f, .03f),
            new(.03f, head + .49f, -.27f, .004f, .004f)
        ], 10);
        // headstone, tied on
        b.On(Bone.Chest).Paint(stone); b.Flat = true;
        b.Tube([
            new(.02f, chest - .24f, -.27f, .20f, .055f), new(.02f, chest + .20f, -.29f, .21f, .055f),
            new(.02f, chest + .34f, -.30f, .16f, .05f), new(.02f, chest + .40f, -.30f, .06f, .045f, moss)
        ], 8);
        b.Flat = false;
        b.Paint(0x6a6684, 0, 0, 0).Box(new(.02f, chest + .10f, -.35f), new(.025f, .14f, .012f), .005f);
        b.Box(new(.02f, chest + .15f, -.35f), new(.09f, .022f, .012f), .005f);
        b.Paint(0xc8945a).Bar(new(.20f, chest + .16f, -.02f), new(-.17f, chest - .10f, .16f), .022f, 0, 5);
        // These shapes are written for the left side, at positive x, and Mirrored supplies the
        // right. The lantern comes after the block because it belongs to one hand.
        b.Mirrored(() =>
        {
            b.Paint(coat).Limb(Bone.ArmL, .08f, .062f, .085f, 7);
            b.On(Bone.HandL).Paint(0xc8d0b0)
                .Ball(b.Rig![Bone.HandL] - new Vector3(0, .04f, 0), new(.05f, .065f, .055f), 6, 4);
            b.Paint(lining).Limb(Bone.LegL, .08f, .06f, .05f, 6);
            b.On(Bone.FootL).Paint(0x8a5a3c).Tube([
                new(.11f, .05f, -.07f, .05f, .05f), new(.11f, .05f, .04f, .075f, .05f),
                new(.115f, .05f, .18f, .035f, .03f)
            ], 6);
        });
        var hand = b.Rig[Bone.HandL] + new Vector3(0, -.08f, .0f);
        b.On(Bone.HandL).Paint(Brass, .5f).Bar(hand, hand + new Vector3(0, -.04f, .06f), .012f, 0, 4);
        b.Tube([new(hand.X, hand.Y - .02f, .09f, .02f, .02f), new(hand.X, hand.Y - .02f, .12f, .085f, .085f)], 6);
        b.Paint(0xd8ff7a, 0, 1, .5f).Tube(
            [new(hand.X, hand.Y - .02f, .12f, .06f, .06f), new(hand.X, hand.Y - .02f, .24f, .07f, .07f, 0xf6ffc0)], 6);
        b.Paint(Brass, .5f)
            .Tube([new(hand.X, hand.Y - .02f, .24f, .085f, .085f), new(hand.X, hand.Y - .02f, .27f, .06f, .06f)], 6);
        // From here coordinates run along the shovel, with the grip near the origin. The shaft
        // ends at .62 and the blade starts at .58, so they overlap without a gap.
        b.Wield();
        b.Paint(0x8a5a3c).Bar(new(0, -.52f, 0), new(0, .62f, 0), .020f, 0, 5);
        b.Bar(new(0, -.54f, -.07f), new(0, -.54f, .07f), .02f, 0, 5);
        b.Paint(0xb8c4d8, .6f).Tube([
            new(0, .58f, 0, .05f, .012f), new(0, .64f, 0, .11f, .018f), new(0, .82f, .02f, .11f, .016f),
            new(0, .96f, .03f, .01f, .006f)
        ], 6);
        b.Place = Matrix4x4.Identity;
        return b.Done(plan, Moves(plan, b), 1.12f, .17f, weapon: .9f, trail: 0xc0ff70);
    }

    static Dictionary<string, Clip> Moves(BodyPlan plan, MeshBuilder b)
    {
        // The attack poses copy this one, so a field they leave out keeps its value from here: the
        // second pose of attack1 still has SpinePitch 30.
        var s = Stance with { SpinePitch = 30, HeadPitch = -16, HandLYaw = 34, HandLPitch = 4,
            HandLReach = .86f, HandRYaw = 50, HandRPitch = -40, HandRReach = .85f, WPitch = 84, WYaw = 0 };
        var clips = TwoLeggedMoves.Common(plan,
            new(s, Stride: .46f, Lift: .2f, Bounce: .035f, Waddle: 9, Step: .78f) { Face = true }, b);
        // HeadYaw works against the turn of hips and spine: -60 - 30 + 78 = -12 in the first pose,
        // 22 + 26 - 40 = 8 in the second, so the sum stays close to straight ahead.
        clips["attack1"] = Blow(b, s,
            s with { HipYaw = -60, SpineYaw = -30, HeadYaw = 78, SpinePitch = 6, HandRYaw = 70,
                HandRPitch = 34, HandRReach = .95f, WPitch = 120, WYaw = -50, HandLYaw = 60, HandLPitch = -40 },
            s with { HipYaw = 22, SpineYaw = 26, HeadYaw = -40, HipZ = .25f, HipY = -.24f, LZ = .6f, RPitch = 25,
                HandRYaw = -16, HandRReach = 1, WPitch = 0, WYaw = 10, HandLYaw = 80, HandsPitch = -20 });
        // WPitch hardly changes, from -88 to -86. The thrust comes from the body, as HipY drops
        // from 0 to -.30 and SpinePitch goes from 2 to 40.
        clips["attack2"] = Blow(b, s,
            s with { SpinePitch = 2, HeadPitch = -6, HandRYaw = 20, HandRPitch = 50,
                HandRReach = .9f, WPitch = -88, HandLYaw = 50, HandLPitch = 20, HipY = .0f, RY = 0 },
            s with { SpinePitch = 40, HeadPitch = -30, HipY = -.30f, HandRYaw = 8, HandRPitch = 44, HandRReach = .95f,
                WPitch = -86, HandLYaw = 16, HandLPitch = 60, HandLReach = 1, LZ = .34f, RZ = -.36f },
            "summon", .62f, .11f, .7f, .4f);
        return clips;
    }
}
