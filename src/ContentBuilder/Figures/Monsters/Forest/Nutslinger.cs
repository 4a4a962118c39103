/*
 * Builds the squirrel's model: a two-legged skeleton with a tail chain and a separate nut, the
 * mesh around it, and its clips. Make reads bone heights from the Rig that Sculpt.Begin produces,
 * so the shapes follow the plan's measures, and it relies on the builder keeping the last On and
 * Paint between calls. The nut is a part of its own on the left hand, which the throwing pose in
 * Moves makes disappear through its Thrown value. Moves adds that throw and a spinning tail lash
 * to the common two-legged clips.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.ForestColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A squirrel in an acorn's hat: throws its nut, or lashes with its tail.</summary>
public static class Nutslinger
{
    public static Model Make()
    {
        // Bone names do not match the anatomy here: the bushy tail hangs on the Cape bones, while
        // Tail0 holds the nut. The nut follows HandL and has a Full size of 0, so a pose with
        // Thrown = 1 shrinks it away.
        var plan = new CreaturePlan
        {
            Thigh = .14f, Shin = .13f, Ankle = .06f, HipHalf = .11f, Waist = .10f, Ribs = .12f,
            Neck = .14f, ShoulderHalf = .17f, ShoulderUp = .06f, Upper = .16f, Fore = .16f,
            Chains = [new(Bone.Cape0, Bone.Hips,
                [new(0, .02f, -.16f), new(0, .16f, -.36f), new(0, .44f, -.44f), new(0, .72f, -.34f)], 34, .16f)],
            Parts = [new(Bone.Tail0, Bone.HandL, new(0, -.13f, .02f), Drive.Thrown, Full: 0)],
        };
        var b = Sculpt.Begin(plan);
        const uint fur = 0xe0682c, pale = 0xffe2b4, dark = 0x8e3a28, nut = 0xc98a34;
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(fur);
        b.Tube([
            new(0, hip - .10f, 0, .08f, .08f), new(0, hip - .03f, .01f, .18f, .17f),
            new(0, hip + .10f, .01f, .175f, .165f),
            new(0, chest + .04f, 0, .14f, .13f), new(0, chest + .14f, 0, .08f, .08f)
        ], 13);
        // Index 0 takes in the whole mesh so far, which is only the torso; called later, it would
        // repaint other shapes too. Normals within 60 degrees of straight ahead turn pale, and 0
        // keeps the fur.
        b.Recolor(0, v => v.Normal.Z > .5f ? pale : 0u);
        b.On(Bone.Head).Paint(fur);
        // Remembers where the head's vertices begin, so that the face can be recoloured without
        // touching the torso.
        int first = b.Vertices.Count;
        b.Canvas(() => b.Tube([
            new(0, head - .03f, .02f, .09f, .09f), new(0, head + .03f, .03f, .19f, .17f),
            new(0, head + .12f, .02f, .20f, .19f), new(0, head + .22f, 0, .17f, .17f),
            new(0, head + .30f, 0, .06f, .06f)
        ], 16));
        // Pale fur needs both tests: below head + .10 and facing forward. This runs before the
        // muzzle and nose are added, so they keep their own paint.
        b.Recolor(first, v => v.Pos.Y < head + .10f && v.Normal.Z > .2f ? pale : 0u);
        b.Paint(pale).Ball(new(0, head + .055f, .19f), new(.075f, .055f, .06f), 8, 4);
        b.Paint(0x4a1c28).Ball(new(0, head + .085f, .245f), new(.026f, .02f, .02f), 6, 3);
        b.Mirrored(() =>
        {
            b.Paint(0x2a1830, 0, 0, 0).Decal(.090f, head + .145f, .040f, .054f, .006f);
            b.Paint(0xffffff, 0, 1, 0).Decal(.102f, head + .165f, .014f, .018f, .010f);
            b.Paint(dark, 0, 0, 0).Decal(.092f, head + .212f, .050f, .013f, .010f, .36f);
            // The ear starts inside the hat's brim (x .12 against a hat radius of about .21) and
            // leans out as it rises. At head + .36 it is at x .18 where the hat is only .13 wide,
            // so it stands clear.
            b.Paint(fur).Leaf(new(.12f, head + .22f, -.01f), new(.18f, head + .36f, -.02f),
                new(.20f, head + .50f, -.05f), .075f, Vector3.UnitX, dark, .4f, 5);
            b.Limb(Bone.LegL, .125f, .075f, .05f, 7);
            b.On(Bone.FootL).Paint(dark).Ball(new(.11f, .04f, .07f), new(.07f, .045f, .15f), 7, 4);
            b.Paint(fur).Limb(Bone.ArmL, .062f, .052f, .045f, 7);
            b.On(Bone.HandL).Paint(dark).Ball(b.Rig![Bone.HandL], new(.055f, .055f, .055f), 7, 4);
        });
        // acorn hat with a stalk, leaf scarf
        b.On(Bone.Head).Paint(0x7c5230).Tube([
            new(0, head + .23f, 0, .14f, .14f), new(0, head + .215f, 0, .215f, .21f),
            new(0, head + .27f, 0, .205f, .20f), new(0, head + .36f, -.01f, .13f, .13f),
            new(0, head + .39f, -.01f, .03f, .03f), new(0, head + .47f, -.03f, .02f, .02f)
        ], 12);
        // The scarf sits just under the head's joint but belongs to the chest, so it stays put
        // when the head turns. The leaf after it inherits the same bone.
        b.On(Bone.Chest).Paint(Leaf).Hoop(new(0, head - .02f, 0), .115f, .11f, .035f, 9);
        b.Leaf(new(.05f, head - .03f, .10f), new(.08f, head - .13f, .17f),
            new(.06f, head - .25f, .17f), .06f, Vector3.UnitX, Lime);
        // the great tail
        b.On(Bone.Cape0, Bone.Cape1, Bone.Cape2, Bone.Cape3).Paint(fur);
        // These rings pass close to the chain's offsets from the hips: the ring at hip + .46, z
        // -.46 lies by the offset (.44, -.44). Change the two together or the fur will bend away
        // from its joints. The last rings come forward to z -.08 and make the curl.
        b.Tube([
            new(0, hip + .01f, -.12f, .04f, .04f, dark), new(0, hip + .07f, -.28f, .13f, .11f),
            new(0, hip + .24f, -.42f, .19f, .15f), new(0, hip + .46f, -.46f, .22f, .17f),
            new(0, hip + .68f, -.42f, .21f, .18f), new(0, hip + .86f, -.30f, .16f, .14f, 0xffa050),
            new(0, hip + .92f, -.17f, .09f, .08f, pale), new(0, hip + .87f, -.08f, .02f, .02f, pale)
        ], 11);
        // the nut
        var hand = b.Rig[Bone.Tail0];
        // The nut is built around the rest position of its own bone and tied to that bone alone,
        // so it moves and shrinks as one piece.
        b.On(Bone.Tail0).Paint(nut, .4f).Tube([
            new(0 + hand.X, hand.Y - .15f, hand.Z, .01f, .01f, 0xffd890),
            new(hand.X, hand.Y - .09f, hand.Z, .09f, .09f), new(hand.X, hand.Y + .03f, hand.Z, .115f, .115f)
        ], 12);
        // The cap begins at hand + .02, just below the nut's top at + .03, and is wider (.13
        // against .115), so the two overlap without a gap. It must stay on Tail0 to vanish along
        // with the nut.
        b.Paint(0x7c5230).Tube([
            new(hand.X, hand.Y + .02f, hand.Z, .13f, .13f), new(hand.X, hand.Y + .07f, hand.Z, .12f, .12f),
            new(hand.X, hand.Y + .11f, hand.Z, .05f, .05f), new(hand.X, hand.Y + .15f, hand.Z, .015f, .015f)
        ], 9);
        return new(plan, b.End(), Moves(plan), 1.06f, 0, HeadSize: .2f);
    }

    static Dictionary<string, Clip> Moves(CreaturePlan plan)
    {
        var s = TwoLeggedMoves.Stand with { SpinePitch = 12, HeadPitch = -10, HandLYaw = 34,
            HandLPitch = -4, HandLReach = .9f, HandRYaw = 16, HandRPitch = -20, HandRReach = .7f };
        var c = TwoLeggedMoves.Common(plan,
            new(s, Stride: .8f, Lift: .5f, Bounce: .12f, Step: .40f, Breath: 1.1f, Thick: .17f, Heavy: .85f));
        // Hips and spine swing from one side to the other while the head turns against them: 44 +
        // 22 - 56 = 10 in the wind-up and -26 - 26 + 44 = -8 in the throw, so the face stays
        // roughly on the target. Thrown = 1 appears only in the second pose, which keeps the nut
        // in hand until the arm comes down.
        c["attack1"] = Gait.Blow(s,
            s with { HipYaw = 44, HipZ = -.4f, SpinePitch = -24, SpineYaw = 22, HeadYaw = -56,
                HeadPitch = 6, RY = .5f, RZ = .7f, RPitch = -20, HandLYaw = 62, HandLPitch = 60, HandsReach = 1,
                HandRYaw = -10, HandRPitch = 20, TailPitch = -30 },
            s with { HipYaw = -26, HipZ = .4f, HipY = -.2f, RZ = .9f, LZ = -.2f, LY = .1f, LPitch = 40,
                SpinePitch = 36, SpineYaw = -26, HeadYaw = 44, HeadPitch = -20, HandLYaw = -10,
                HandLPitch = 0, HandLReach = 1, HandRYaw = 90, HandRPitch = -30, Thrown = 1, TailPitch = 40 },
            "throw", fall: .07f);
        // The body coils to 66 degrees, then spins through to -372 in one direction. At .50 the
        // hips stand at -170, which brings the tail round to the front, and "hit" fires at that
        // moment. The last key is -372 rather than the equivalent -12 because the smaller number
        // would make the body unwind backwards.
        c["attack2"] = new Clip(1.0f).Key(0, s)
            .Key(.26f, s with
            {
                HipYaw = 60, HipY = -.3f, SpinePitch = 30, HeadYaw = -70, TailYaw = -40, TailPitch = -60
            }, Ease.Out)
            .Key(.34f, s with
            {
                HipYaw = 66, HipY = -.34f, SpinePitch = 32, HeadYaw = -70, TailYaw = -50, TailPitch = -90
            })
            .Key(.50f, s with { HipYaw = -170, HipZ = .4f, HipY = .3f, LY = .5f, RY = .4f, SpinePitch = 34,
                HeadPitch = 0, TailPitch = -96, TailYaw = 20, HandsYaw = 80, HandRPitch = -20 }, Ease.In)
            .Key(.64f, s with
            {
                HipYaw = -196, HipZ = .4f, SpinePitch = 30, TailPitch = -104, TailYaw = 30, HandsYaw = 80
            }, Ease.Out)
            .Key(1.0f, s with { HipYaw = -372 })
            .On(.36f, "swing").On(.50f, "hit").On(.64f, "rest");
        return c;
    }
}
