/*
 * Builds six monsters of the lava fields, each through a public method that shapes the mesh and a
 * private one that makes its clips. The shaping method creates a plan and a rig, adds parts to a
 * MeshBuilder at heights read from that rig, and passes mesh and clips to Done. Three walk on two
 * legs, one on four, one floats and one crawls, and each kind takes its common clips from a
 * matching helper before its attacks are added. The builder remembers bones, paint, Square, Flat
 * and Place between calls, so parts depend on the lines before them.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.Beat;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Monsters of the lava fields: basalt that cracks over fire, soot, iron.</summary>
public static class LavaMonsters
{
    /// <summary>
    /// Private to this class and used by its figures. LavaColors has constants with the same names
    /// but lighter Basalt, Crust and Soot, so a change there does not reach these figures.
    /// </summary>
    const uint Basalt = 0x5c5266, Crust = 0x857288, Soot = 0x3c3346, Ember = 0xff7a22, Core = 0xffe070, Iron = 0x8a8ca4,
        Brass = 0xe0a040, Horn = 0xf0dcb8;

    /// <summary>Comes in packs, pokes and runs: all head, horns and fork.</summary>
    public static Model CinderImp()
    {
        var plan = new BodyPlan(Thigh: .14f, Shin: .14f, Ankle: .05f, HipHalf: .08f, Waist: .09f,
            Ribs: .10f, Neck: .11f, ShoulderHalf: .15f, ShoulderUp: .03f, Upper: .16f, Fore: .15f);
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        const uint red = 0xe0443a, deep = 0x8e2444, belly = 0xffa860;
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(red);
        // The rings go upwards from below the hips to the head joint and overlap the head built
        // later, so no neck seam is left open.
        b.Tube([
            new(0, hip - .07f, 0, .06f, .06f), new(0, hip, .01f, .13f, .125f),
            new(0, hip + .11f, .02f, .135f, .13f), new(0, chest + .04f, 0, .11f, .10f), new(0, head, 0, .06f, .06f)
        ], 9);
        // Sorts the torso by the direction its surface faces, belly in front and dark behind, and
        // returns 0 between the two limits. It has to stay ahead of the head and limbs, which
        // would otherwise be there to be tested too.
        b.Recolor(0, v => v.Normal.Z > .6f ? belly : v.Normal.Z < -.5f ? deep : 0u);
        // Square 2.3 is meant for the head; it goes back to 2 straight after, or teeth, limbs and
        // fork would take it over.
        b.On(Bone.Head).Paint(red); b.Square = 2.3f;
        b.Canvas(() => b.Tube([
            new(0, head - .02f, .02f, .08f, .07f), new(0, head + .04f, .02f, .19f, .16f),
            new(0, head + .13f, .01f, .215f, .185f),
            new(0, head + .24f, -.01f, .18f, .165f), new(0, head + .32f, -.03f, .07f, .07f)
        ], 12));
        b.Square = 2;
        b.Paint(0x4a1430, 0, 0, 0).Decal(0, head + .055f, .125f, .050f, .006f, MathF.PI, cut: -.35f); // a wide grin
        // MathF.Abs(i) sets the outer teeth back by .017 a step, so the row bends with the round
        // face instead of sticking out at the corners.
        for (int i = -2; i <= 2; i++)
            b.Paint(0xfff2d8, 0, .6f, 0).Horn(new(i * .044f, head + .072f, .205f - MathF.Abs(i) * .017f),
                new(i * .044f, head + .055f, .21f - MathF.Abs(i) * .017f),
                new(i * .044f, head + .028f, .205f - MathF.Abs(i) * .017f), .018f, 0, 4);
        b.Mirrored(() =>
        {
            b.Eye(new(.03f, head + .125f, .197f), new(.145f, head + .20f, .145f), .042f, 0xfff04a, .028f);
            b.Paint(0x3a0f28, 0, 0, 0).Ball(new(.075f, head + .155f, .212f), new(.013f, .026f, .012f), 5, 3);
            // The ears grow sideways from x .16 to .44 and end in a ring of .003, which closes
            // them to a point in the darker colour.
            b.Paint(red).Tube([
                new(.16f, head + .13f, -.01f, .05f, .03f), new(.30f, head + .17f, -.04f, .075f, .022f),
                new(.44f, head + .25f, -.09f, .003f, .003f, deep)
            ], 6, 1, Vector3.UnitY);
            b.Paint(Horn).Horn(new(.10f, head + .27f, .03f), new(.19f, head + .41f, .02f),
                new(.13f, head + .54f, .10f), .048f, 0xb04838, 6);
            b.Paint(red).Limb(Bone.ArmL, .045f, .036f, .040f, 6);
            // The hand ball is placed from the rig's hand joint, so it follows the arm lengths in
            // the plan. The foot rings below use x .08, typed to match HipHalf.
            var h = b.Rig![Bone.HandL];
            b.On(Bone.HandL).Paint(deep).Ball(h - new Vector3(0, .025f, 0), new(.052f, .055f, .055f), 6, 4);
            b.Paint(red).Limb(Bone.LegL, .066f, .045f, .036f, 6);
            b.On(Bone.FootL).Paint(Soot).Tube([new(.08f, .07f, -.01f, .04f, .045f), new(.08f, .03f, .01f, .05f, .065f),
                new(.08f, .0f, .02f, .052f, .07f)], 6);
        });
        b.On(Bone.Hips).Paint(red).Tube([
            new(0, hip + .02f, -.10f, .03f, .03f), new(0, hip - .04f, -.24f, .022f, .022f),
            new(0, hip + .08f, -.38f, .018f, .018f), new(0, hip + .24f, -.36f, .016f, .016f, deep)
        ], 5);
        b.Paint(Ember, 0, .8f).Tube([
            new(0, hip + .22f, -.36f, .01f, .01f), new(0, hip + .27f, -.35f, .07f, .02f),
            new(0, hip + .38f, -.31f, .003f, .003f, Core)
        ], 4);
        // Switches to the weapon's own space, where 0 is the grip and y runs up the fork. The
        // shaft reaches from -.34 to .52, and the prongs start at .51 so that they sink into the
        // crossbar.
        b.Wield();
        b.Paint(Soot).Bar(new(0, -.34f, 0), new(0, .52f, 0), .016f, 0, 5);
        b.Paint(Iron, .6f).Bar(new(0, .52f, -.10f), new(0, .52f, .10f), .02f, 0, 5);
        for (int i = -1; i <= 1; i++)
            b.Paint(Iron, .5f).Horn(new(0, .51f, i * .10f), new(0, .64f, i * .115f),
                new(0, .78f + (i == 0 ? .06f : 0), i * .09f), .024f, Ember, 5);
        // Puts the placement back to neutral after the weapon parts, before the model is finished.
        b.Place = Matrix4x4.Identity;
        return b.Done(plan, CinderImpMoves(plan, b), 1.05f, .24f, weapon: .7f, trail: 0xff9a40);
    }

    static Dictionary<string, Clip> CinderImpMoves(BodyPlan plan, MeshBuilder b)
    {
        // The resting pose. The attacks are copies of it with some values changed, so an edit here
        // also shifts every value they do not name.
        var s = Stance with { HipY = -.20f, SpinePitch = 16, HeadPitch = -10, HeadRoll = 6, LX = .25f,
            RX = .25f, HandRYaw = 44, HandRPitch = -36, WPitch = 38, WYaw = 6, HandLYaw = 40, HandLPitch = -10 };
        var clips = TwoLeggedMoves.Common(plan,
            new(s, Stride: .74f, Lift: .42f, Bounce: .08f, Waddle: 12, Step: .42f), b);
        // The imp draws back, turned side-on with the arm at reach .7, and then lunges with the
        // arm at full reach: HipZ goes from -.4 to .8 while LZ puts the left foot forward to 1.25.
        clips["attack1"] = Blow(b, s,
            s with { HipYaw = -60, SpineYaw = -20, HeadYaw = 72, HipZ = -.4f, HipY = -.36f,
                HandRYaw = 90, HandRPitch = -14, HandRReach = .7f, WPitch = 4, WYaw = 2, HandLYaw = 10 },
            s with { HipYaw = -10, SpineYaw = 18, HeadYaw = 0, SpinePitch = 26, HipZ = .8f, HipY = -.30f, LZ = 1.25f,
                RZ = -.3f, RPitch = 40, HandRYaw = 0, HandRPitch = -4, HandRReach = 1, WPitch = 4, WYaw = 0,
                HandLYaw = 100 }, "stab", .32f, .08f,
            .16f, .28f);
        // Both feet are raised along with the hips, so the legs tuck up instead of stretching back
        // to the ground. Two keys share this pose; the second rises slightly to 1.55 and leans
        // further back, for a short hang at the top.
        var air = s with { HipY = 1.5f, HipZ = .3f, SpinePitch = -22, HeadPitch = 12, LY = 1.5f,
            RY = 1.3f, LZ = .4f, RZ = -.4f, RPitch = 50, HandRYaw = 14, HandRPitch = 80, HandRReach = .95f,
            HandLYaw = 20, HandLPitch = 70, WPitch = -40, WYaw = 0 };
        // The clip begins and ends with s, so it joins on to the stance at both ends. The fall
        // takes .12 seconds with Ease.In, and "rest" comes at .74, while the imp is still bent
        // over its fork.
        clips["attack2"] = new Clip(1.2f).Key(0, s)
            .Key(.24f, s with { HipY = -.5f, SpinePitch = 34 }, Ease.Out)
            .Key(.46f, air, Ease.Out)
            .Key(.56f, air with { HipY = 1.55f, HipZ = .5f, SpinePitch = -30 })
            .Key(.68f, s with { HipY = -.42f, HipZ = .2f, SpinePitch = 44, HeadPitch = -26, LZ = .6f,
                RZ = -.4f, HandRYaw = 4, HandRPitch = 0, HandRReach = 1, WPitch = -40, WYaw = 0 }, Ease.In)
            .Key(.86f, s with { HipY = -.40f, HipZ = .2f, LZ = .6f, RZ = -.4f,
                SpinePitch = 40, HeadPitch = -26, HandRPitch = 0, HandRReach = 1, WPitch = -40 })
            .Key(1.2f, s)
            .On(.56f, "swing").On(.67f, "hit").On(.74f, "rest");
        return clips;
    }

    /// <summary>Shoots from afar: a lean shape of charcoal under an ash cloak,
    /// behind a bow taller than an imp.</summary>
    public static Model AshArcher()
    {
        var plan = new BodyPlan(Thigh: .36f, Shin: .36f, Ankle: .07f, HipHalf: .08f, Waist: .12f,
            Ribs: .16f, Neck: .20f, ShoulderHalf: .17f, ShoulderUp: .12f, Upper: .27f, Fore: .26f);
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        const uint ash = 0xb8a8b4, shade = 0x75607c;
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(Soot);
        b.Tube([
            new(0, hip - .05f, 0, .09f, .08f), new(0, hip + .04f, 0, .105f, .09f), new(0, hip + .13f, 0, .07f, .065f),
            new(0, chest + .02f, .01f, .12f, .10f), new(0, chest + .13f, 0, .14f, .10f), new(0, head, 0, .05f, .05f)
        ], 8);
        // A glowing crack down the chest: x moves from 0 to .03 to -.02 on the way up, which makes
        // it crooked, and z follows the front of the body.
        b.Paint(Ember, 0, 1, 0).Tube([
            new(0, hip + .10f, .072f, .008f, .01f), new(.03f, chest - .02f, .105f, .02f, .012f),
            new(-.02f, chest + .10f, .105f, .004f, .004f)
        ], 5);
        // Remembers how many vertices exist before the skirt is added, so that Tear can start with
        // the skirt and leave the body alone.
        b.On(Bone.Hips).Paint(shade); int rag = b.Vertices.Count;
        // The last ring turns back up inside with a smaller radius and a soot colour, so the open
        // skirt has a dark lining when seen from below.
        b.Tube([
            new(0, hip + .05f, 0, .11f, .095f, Brass), new(0, hip + .01f, 0, .12f, .10f),
            new(0, hip - .24f, 0, .17f, .15f), new(0, hip - .23f, 0, .10f, .09f, Soot)
        ], 10, open: true);
        // The height lies just above the hem: the rings at hip - .24 and hip - .23 are below it,
        // the waist rings above, so the rags are at the bottom and the belt stays whole.
        b.Tear(rag, hip - .22f, .16f);
        // hood with a long peak, one slit of light
        b.On(Bone.Head).Paint(0x221a30, 0, 0, 0).Ball(new(0, head + .11f, .045f), new(.115f, .13f, .10f), 8, 5);
        b.Paint(Ember, 0, 1, .2f).Tube([
            new(-.085f, head + .135f, .115f, .003f, .003f), new(0, head + .12f, .150f, .016f, .026f),
            new(.085f, head + .135f, .115f, .003f, .003f)
        ], 6, 1, Vector3.UnitY);
        b.Paint(Core, 0, 1, 0).Ball(new(.0f, head + .12f, .162f), new(.026f, .022f, .012f), 6, 4);
        // The hood runs from the long peak at z -.50 forwards to its edge at .13, and then two
        // soot rings lead back inside. Without them the open end would show no inner side around
        // the face.
        b.Paint(ash).Tube([
            new(0, head + .16f, -.50f, .004f, .004f, shade), new(0, head + .20f, -.34f, .045f, .045f, shade),
            new(0, head + .19f, -.20f, .10f, .11f), new(0, head + .13f, -.06f, .16f, .18f),
            new(0, head + .12f, .06f, .155f, .18f), new(0, head + .12f, .13f, .135f, .17f),
            new(0, head + .12f, .12f, .11f, .14f, Soot), new(0, head + .12f, .02f, .11f, .12f, Soot)
        ], 10, open: true);
        b.On(Bone.Chest).Paint(ash); int collar = b.Vertices.Count;
        b.Tube([
            new(0, chest + .25f, 0, .08f, .08f), new(0, chest + .17f, 0, .17f, .14f),
            new(0, chest + .02f, 0, .26f, .20f), new(0, chest + .03f, 0, .20f, .16f, shade)
        ], 12, open: true);
        // The limit falls between the outer hem at chest + .02 and the lining at chest + .03, so
        // the tearing is aimed at the outer edge.
        b.Tear(collar, chest + .025f, .07f);
        // ragged cloak with an ember hem
        b.On(Bone.Cape0, Bone.Cape1, Bone.Cape2, Bone.Cape3).Paint(ash);
        int cloak = b.Vertices.Count;
        // The hem's height is used twice, by the last ring and by Tear at low + .01, and has to
        // stay the same number in both.
        float low = chest - .62f;
        // A very flat tube: it widens from .13 to .27 while its depth shrinks from .025 to .012,
        // which gives a sheet of cloth behind the back. It hangs on the four Cape bones chosen
        // above, and Done is told of them with cape: true.
        b.Tube([
            new(0, chest + .16f, -.11f, .13f, .025f), new(0, chest + .02f, -.15f, .18f, .025f),
            new(0, chest - .25f, -.18f, .22f, .02f, shade),
            new(0, chest - .5f, -.20f, .26f, .018f, 0x6a3a50), new(0, low, -.21f, .27f, .012f, Ember)
        ], 10);
        b.Tear(cloak, low + .01f, .20f);
        b.Mirrored(() =>
        {
            b.Paint(Soot).Limb(Bone.ArmL, .046f, .036f, .034f, 6); b.Limb(Bone.LegL, .072f, .046f, .034f, 6);
            // The height of the hand comes from the rig, while x .17 repeats ShoulderHalf. The
            // same goes for the feet, whose .08 repeats HipHalf.
            float h = b.Rig![Bone.HandL].Y;
            b.On(Bone.ForeL).Paint(0x8a4a3c)
                .Tube([new(.17f, h + .02f, 0, .042f, .042f), new(.17f, h + .16f, 0, .055f, .055f)], 6);
            b.On(Bone.HandL).Paint(Soot).Ball(new(.17f, h - .02f, 0), new(.042f, .045f, .045f), 6, 4);
            b.On(Bone.FootL).Tube([new(.08f, .05f, -.06f, .03f, .04f), new(.08f, .04f, .04f, .05f, .035f),
                new(.08f, .02f, .17f, .012f, .012f, Ember)], 6);
        });
        // Three arrows fan out: they are .025 apart at the bottom and .045 at the top. The glowing
        // heads use the same i, so they stay on their shafts.
        for (int i = -1; i <= 1; i++) // quiver
        {
            b.On(Bone.Chest).Paint(Horn)
                .Bar(new(-.05f + i * .025f, chest, -.22f), new(-.18f + i * .045f, chest + .42f, -.25f), .008f, 0, 4);
            b.Paint(Ember, 0, 1, .3f).Horn(new(-.165f + i * .042f, chest + .37f, -.25f),
                new(-.18f + i * .045f, chest + .43f, -.25f), new(-.20f + i * .05f, chest + .54f, -.26f), .03f, Core, 4);
        }
        // the bow stands across the fist: tips up and down when the arm points forward
        var g = b.Rig[Bone.HandL] - new Vector3(0, .03f, 0);
        // Modelled along z with the arm hanging, 1.6 long from tip to tip. The horn-coloured rings
        // at z -.12 and .12 mark the grip around the hand.
        b.On(Bone.HandL).Paint(Basalt).Tube([
            new(g.X, g.Y + .13f, -.80f, .004f, .004f, Ember), new(g.X, g.Y + .17f, -.68f, .018f, .018f),
            new(g.X, g.Y + .06f, -.42f, .026f, .03f), new(g.X, g.Y, -.12f, .026f, .026f, Horn),
            new(g.X, g.Y, .12f, .026f, .026f, Horn), new(g.X, g.Y + .06f, .42f, .026f, .03f),
            new(g.X, g.Y + .17f, .68f, .018f, .018f), new(g.X, g.Y + .13f, .80f, .004f, .004f, Ember)
        ], 6);
        // The string is a straight bar on the hand bone like the bow itself. It does not bend when
        // the right hand draws back; the poses alone suggest the pull.
        b.Paint(Ember, 0, 1, 0).Bar(new(g.X, g.Y + .165f, -.70f), new(g.X, g.Y + .165f, .70f), .006f, 0, 4);
        // What this figure wields is the arrow: the shaft from -.06 to .52 and a flame from .48
        // that overlaps its end. The bow belongs to the left hand, so hiding the weapon bone
        // leaves it in view.
        b.Wield();
        b.Paint(Horn, 0, 0, .5f).Bar(new(0, -.06f, 0), new(0, .52f, 0), .009f, 0, 4);
        b.Flame(new(0, .48f, 0), new(0, .72f, 0), .045f, Core, Ember, 5, 0);
        b.Place = Matrix4x4.Identity;
        return b.Done(plan, AshArcherMoves(plan, b), 1.1f, .2f, cape: true);
    }

    static Dictionary<string, Clip> AshArcherMoves(BodyPlan plan, MeshBuilder b)
    {
        // Stands side-on. HeadYaw 34 nearly cancels HipYaw -40, so the face stays on the target;
        // in the aim below, -66 and -6 are met by 70 in the same way. Change these values
        // together.
        var s = Stance with { HipYaw = -40, HeadYaw = 34, SpinePitch = 10, HandLYaw = 44,
            HandLPitch = -26, HandLReach = .9f,
            HandRYaw = 8, HandRPitch = -54, HandRReach = .7f, WPitch = -30, WYaw = 20, LZ = .26f, RZ = -.24f };
        var clips = TwoLeggedMoves.Common(plan,
            new(s, Stride: .46f, Lift: .2f, Bounce: .02f, Waddle: 4, Step: .82f), b);
        var aim = s with { HipYaw = -66, SpineYaw = -6, SpinePitch = 0, HeadYaw = 70, HandLYaw = 74,
            HandLPitch = 2, HandLReach = 1, HandRYaw = -34, HandRPitch = 8, HandRReach = .52f, WPitch = 2, WYaw = 0,
            LZ = .5f, RZ = -.45f, HipY = -.13f };
        // Derived from aim, so the bow arm does not move as the shot leaves. The right hand flies
        // open from yaw -34 to 70.
        var loosed = aim with
        {
            HandRYaw = 70, HandRPitch = 14, HandRReach = .8f, WPitch = 60, WYaw = 170, SpinePitch = -4, HipZ = -.05f
        };
        // Raises the bow, draws, holds and lets go. The right arm's reach falls from .75 to .52
        // and .50 as it pulls. "shoot" comes at .82 and the arrow disappears from the hand at .84,
        // staying away until 1.28, so that it is not seen twice; it is back before the clip ends
        // in s.
        clips["attack1"] = new Clip(1.45f).Key(0, s)
            .Key(.28f, aim with { HandRYaw = -60, HandRReach = .75f, HandRPitch = 0 }, Ease.Out)
            .Key(.62f, aim, Ease.Out)
            .Key(.82f, aim with { HandRReach = .50f, HipZ = -.03f })
            .Key(.88f, loosed, Ease.Snap).Key(1.08f, Pose.Mix(loosed, s, .1f)).Key(1.45f, s)
            .On(.82f, "shoot").Away(.84f, 1.28f, Bone.Weapon);
        // The same aim tipped upwards by spine, head and hips, for shots that come down from
        // above.
        var high = aim with
        {
            SpinePitch = -34, HeadPitch = -16, HipPitch = -6, HandLPitch = 22,
            HandRPitch = -14, WPitch = 56, HipY = -.22f
        };
        // Like the straight shot but slower: the high aim is held from .80 to 1.05 with a slight
        // sink. The arrow goes away .02 after "volley" and returns at 1.55, so moving the event
        // means moving the Away times too.
        clips["attack2"] = new Clip(1.75f).Key(0, s)
            .Key(.34f, high with { HandRYaw = -60, HandRReach = .75f }, Ease.Out)
            .Key(.80f, high, Ease.Out).Key(1.05f, high with { HipY = -.26f })
            .Key(1.11f, high with
            {
                HandRYaw = 80, HandRReach = .9f, HandRPitch = -10, WPitch = 80, WYaw = 170
            }, Ease.Snap)
            .Key(1.35f, high with { HandRYaw = 78, HandRReach = .9f, WPitch = 80, WYaw = 170 })
            .Key(1.75f, s)
            .On(1.05f, "volley").Away(1.07f, 1.55f, Bone.Weapon);
        return clips;
    }

    /// <summary>Slow and hard to stop: a walking furnace with a hammer.</summary>
    public static Model ForgeBrute()
    {
        var plan = new BodyPlan(Thigh: .20f, Shin: .20f, Ankle: .10f, HipHalf: .17f, Waist: .17f,
            Ribs: .24f, Neck: .15f, ShoulderHalf: .42f, ShoulderUp: .06f, Upper: .30f, Fore: .32f);
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        // Square 2.4 gives the torso a boxier section than the value 2 it returns to below. It has
        // to be reset before the round furnace glow.
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(Basalt); b.Square = 2.4f;
        b.Tube([
            new(0, hip - .10f, 0, .14f, .14f, Soot), new(0, hip + .02f, .02f, .28f, .25f),
            new(0, hip + .20f, .05f, .33f, .32f), new(0, chest, .03f, .36f, .31f),
            new(0, chest + .16f, -.03f, .34f, .27f, Crust), new(0, chest + .26f, -.05f, .18f, .16f, Crust)
        ], 11);
        b.Square = 2;
        // the furnace door in his belly
        b.On(Bone.Spine).Paint(Ember, 0, 1, 0).Ball(new(0, hip + .20f, .325f), new(.17f, .15f, .06f), 9, 5);
        b.Paint(Core, 0, 1, 0).Ball(new(0, hip + .16f, .345f), new(.10f, .08f, .06f), 7, 4);
        // The outer bars stand back by up to .024, so the grate curves around the belly. Paint
        // gives them soot with some shine, unlike the glow behind.
        for (int i = -2; i <= 2; i++)
            b.Paint(Soot, .3f, 0, .5f).Bar(new(i * .066f, hip + .04f, .36f - MathF.Abs(i) * .012f),
                new(i * .066f, hip + .36f, .36f - MathF.Abs(i) * .012f), .013f, 0, 4);
        b.Paint(Brass, .6f).Tube([
            new(-.18f, hip + .37f, .31f, .02f, .03f), new(0, hip + .385f, .36f, .024f, .035f),
            new(.18f, hip + .37f, .31f, .02f, .03f)
        ], 5, 1, Vector3.UnitY);
        b.Tube([
            new(-.18f, hip + .03f, .30f, .02f, .03f), new(0, hip + .02f, .35f, .024f, .035f),
            new(.18f, hip + .03f, .30f, .02f, .03f)
        ], 5, 1, Vector3.UnitY);
        // chimneys
        b.On(Bone.Chest);
        // One pair of numbers per chimney: the sideways place and the extra height. Multiplying x
        // by 1.15 leans both away from the middle, to .1725 and -.1495, whatever the sign.
        foreach (var (x, l) in new[] { (.15f, .44f), (-.13f, .34f) })
        {
            b.Paint(Iron, .4f).Tube([
                new(x, chest - .06f, -.24f, .075f, .075f, Soot), new(x * 1.15f, chest + .08f + l, -.32f, .065f, .065f),
                new(x * 1.15f, chest + .10f + l, -.325f, .09f, .09f, Brass),
                new(x * 1.15f, chest + .15f + l, -.335f, .09f, .09f, Brass),
                new(x * 1.15f, chest + .13f + l, -.35f, .05f, .05f, Ember)
            ], 7);
            // Starts .01 below the glowing mouth ring, so the flame seems to come from inside the
            // pipe.
            b.Flame(new(x * 1.15f, chest + .12f + l, -.35f),
                new(x * 1.2f, chest + .36f + l, -.40f), .05f, Core, Ember, 5, .1f);
        }
        // The helmet sits about .12 in front of the body's axis, which pushes the head forward
        // between the shoulders. The visor and eyes are placed for that offset.
        b.On(Bone.Head).Paint(Iron, .5f); b.Square = 2.6f;
        b.Tube([
            new(0, head - .06f, .12f, .10f, .10f), new(0, head + .04f, .13f, .125f, .125f),
            new(0, head + .14f, .11f, .115f, .115f), new(0, head + .19f, .10f, .04f, .04f)
        ], 8);
        b.Square = 2;
        b.Paint(Soot, 0, 0, 0).Box(new(0, head + .05f, .235f), new(.095f, .026f, .03f), .008f);
        b.Paint(Brass, .5f).Horn(new(0, head + .16f, .10f), new(0, head + .25f, .06f),
            new(0, head + .28f, -.06f), .035f, Ember, 5);
        // Left shoulder, arm, fist, leg and foot, with the right ones left to Mirrored. The eyes
        // are here because they come in pairs; visor and crest are on the centre line and stay
        // outside.
        b.Mirrored(() =>
        {
            b.On(Bone.Head); b.Eye(new(.02f, head + .045f, .272f), new(.085f, head + .058f, .262f), .018f, Core);
            float s = b.Rig![Bone.ArmL].Y, e = b.Rig[Bone.ForeL].Y, h = b.Rig[Bone.HandL].Y;
            b.On(Bone.ArmL).Paint(Crust);
            // Flat is turned on for the shoulder rock alone. If it stayed on, the limbs and metal
            // after it would be built with it too.
            b.Flat = true;
            b.Ball(new(.44f, s + .01f, -.02f), new(.20f, .19f, .20f), 6, 4);
            b.Flat = false;
            b.Paint(Basalt).Limb(Bone.ArmL, .13f, .10f, .12f, 7);
            // A glowing band around the elbow joint, from .02 below to .02 above it, where upper
            // and lower arm meet.
            b.Paint(Ember, 0, 1, 0).On(Bone.ForeL)
                .Tube([new(.42f, e - .02f, 0, .105f, .105f), new(.42f, e + .02f, 0, .10f, .10f)], 7);
            // The iron cuff is wider than the forearm, .165 at most against .12, so the arm runs
            // into it without showing through.
            b.Paint(Iron, .5f).Tube([
                new(.42f, h + .03f, 0, .12f, .12f), new(.42f, h + .07f, 0, .15f, .15f, Brass),
                new(.42f, h + .22f, 0, .165f, .165f), new(.42f, h + .25f, 0, .12f, .12f)
            ], 8);
            b.On(Bone.HandL).Paint(Basalt).Ball(new(.42f, h - .05f, 0), new(.12f, .12f, .13f), 7, 4);
            b.Paint(Basalt).Limb(Bone.LegL, .15f, .12f, .13f, 7);
            b.On(Bone.FootL).Paint(Iron, .4f).Tube([
                new(.17f, .07f, -.12f, .09f, .07f), new(.17f, .08f, .03f, .15f, .085f),
                new(.175f, .05f, .20f, .11f, .05f, Brass)
            ], 7);
        });
        // The shaft ends at .74, inside the hammer head centred on .80, so no gap can open between
        // them. The glowing plate is centred at z .235, on the front side.
        b.Wield();
        b.Paint(Soot).Bar(new(0, -.30f, 0), new(0, .74f, 0), .032f, 0, 6);
        b.Paint(Iron, .5f).Box(new(0, .80f, 0), new(.16f, .17f, .24f), .04f);
        b.Paint(Ember, 0, 1, .3f).Box(new(0, .80f, .235f), new(.12f, .13f, .03f), .02f);
        b.Paint(Brass, .5f).Horn(new(0, .80f, -.22f), new(0, .80f, -.34f), new(0, .76f, -.46f), .10f, Iron, 6);
        b.Place = Matrix4x4.Identity;
        return b.Done(plan, ForgeBruteMoves(plan, b), 1.22f, .15f, weapon: .95f, trail: 0xff8a30);
    }

    static Dictionary<string, Clip> ForgeBruteMoves(BodyPlan plan, MeshBuilder b)
    {
        // The stance carries the hammer across the body. Common walks with it, and both attacks
        // start from it.
        var p = Stance with { HipYaw = -10, SpinePitch = 14, HeadPitch = -8, HandLYaw = 44, HandLPitch = -44,
            HandRYaw = 40, HandRPitch = -50, HandRReach = .9f, WPitch = 60, WYaw = -26, LX = .2f, RX = .2f };
        var clips = TwoLeggedMoves.Common(plan,
            new(p, Stride: .62f, Lift: .3f, Bounce: .05f, Waddle: 10, Step: 1.05f), b);
        // First the body leans back with both hands high, then it bends over and drops, HipY -.36,
        // with the left foot ahead and the right behind. .72 is by far the longest of the opening
        // times, which leaves players a slow warning.
        clips["attack1"] = Blow(b, p,
            p with { SpinePitch = -28, HeadPitch = 8, HipZ = -.25f, HipYaw = -24, HandRYaw = 12, HandRPitch = 92,
                HandLYaw = 10, HandLPitch = 86, HandsReach = .95f, WPitch = 142, WYaw = -6, Grip = .6f },
            p with { SpinePitch = 48, HeadPitch = -30, HipY = -.36f, HipZ = .35f, LZ = .8f, RZ = -.4f,
                RPitch = 34, HandRYaw = -8, HandRPitch = -22, HandRReach = 1, WPitch = -30, WYaw = 4, Grip = .6f },
            "slam", .72f, .13f, .38f, .5f);
        clips["attack2"] = RoundBlow(b, p);
        return clips;
    }

    /// <summary>Charges: a boar that wears a plough of horn and a ridge of hot slate.</summary>
    public static Model CinderBoar()
    {
        // Upper and Fore belong to the front legs, Thigh and Shin to the hind ones. Neck and head
        // are given as offsets, and the tail is added as a chain.
        var plan = new FourLegsPlan
        {
            Thigh = .20f, Shin = .18f, Ankle = .07f, HipHalf = .14f,
            ShoulderHalf = .19f, Upper = .23f, Fore = .21f, Length = .62f, Pivot = 0,
            NeckAt = new(0, -.015f, .085f),
            HeadAt = new(0, -.045f, .195f),
            Chains = [FourLegs.Tail(.08f)],
        };
        var b = Sculpt.Begin(plan, 1);
        // The back and the chest are measured separately, so the spine line follows the plan if
        // the front and hind legs get different lengths.
        float back = b.Rig![Bone.Hips].Y, front = b.Rig[Bone.Chest].Y; var h = b.Rig[Bone.Head];
        b.On(Bone.Hips, Bone.Chest).Paint(Basalt);
        // Runs from the rump forwards. The radius grows from about .20 at the middle to .25 at the
        // shoulders, which puts the weight in front.
        b.Tube([
            new(0, back, -.46f, .06f, .07f), new(0, back + .01f, -.38f, .17f, .17f),
            new(0, back + .03f, -.15f, .20f, .21f), new(0, front + .04f, .12f, .25f, .27f),
            new(0, front + .05f, .32f, .25f, .27f), new(0, front, .47f, .17f, .19f),
            new(0, front - .02f, .54f, .08f, .1f)
        ], 10);
        // Faces that look down, with a normal below -.45, get the reddish belly colour. It comes
        // before plates and head, so their undersides keep their own paint.
        b.Recolor(0, v => v.Normal.Y < -.45f ? 0x9c4a44u : 0u);
        // slate plates with fire between them
        b.Flat = true;
        // Five plates from z -.36 to .36, each larger than the one behind it: the height l grows
        // from .17 to .37 and the base rises by .036 a step along the back. The tips lean .13
        // backwards and end in ember.
        for (int i = 0; i < 5; i++)
        {
            float z = -.36f + i * .18f, y = back + .17f + i * .036f, l = .17f + .05f * i;
            b.Paint(Crust).Tube([
                new(0, y - .03f, z + .07f, .10f + i * .012f, .075f),
                new(0, y + l * .55f, z - .01f, .075f + i * .01f, .05f), new(0, y + l, z - .13f, .004f, .004f, Ember)
            ], 5);
        }
        b.Flat = false;
        b.Mirrored(() =>
        {
            b.On(Bone.Hips, Bone.Chest).Paint(Ember, 0, 1, 0);
            // A glowing seam along the flank, bound to hips and chest so that it bends with the
            // body. Its x values lie close to the body's width and need changing along with it.
            b.Tube([
                new(.235f, front + .14f, .30f, .004f, .004f), new(.250f, front + .02f, .23f, .014f, .016f, Core),
                new(.245f, front + .06f, .10f, .014f, .014f), new(.205f, back - .02f, -.06f, .014f, .016f, Core),
                new(.195f, back + .06f, -.22f, .004f, .004f)
            ], 5);
        });
        // head: a wedge that ends in a plough
        b.On(Bone.Chest, FourLegs.Neck, Bone.Head).Paint(Basalt)
            .Bar(new(0, front + .02f, .40f), h + new Vector3(0, .02f, 0), .20f, .17f, 8);
        b.On(Bone.Head).Paint(Crust);
        // Built around the head joint h: full at the back, then falling and narrowing to a snout,
        // .36 in front of the joint.
        b.Tube([
            new(0, h.Y + .03f, h.Z - .06f, .15f, .16f), new(0, h.Y + .02f, h.Z + .08f, .165f, .16f),
            new(0, h.Y - .05f, h.Z + .24f, .10f, .10f),
            new(0, h.Y - .08f, h.Z + .34f, .085f, .075f, 0xc87a6a), new(0, h.Y - .08f, h.Z + .36f, .03f, .03f, 0x5a2a3c)
        ], 9);
        // The plough: one horn that starts low on the nose and rises to .44 above the head joint.
        b.Paint(Horn).Horn(new(0, h.Y + .09f, h.Z + .14f), new(0, h.Y + .16f, h.Z + .36f),
            new(0, h.Y + .44f, h.Z + .50f), .085f, Ember, 7);
        b.Mirrored(() =>
        {
            b.On(Bone.Head);
            b.Eye(new(.085f, h.Y + .045f, h.Z + .215f), new(.15f, h.Y + .085f, h.Z + .12f), .026f, Core);
            b.Paint(Horn).Horn(new(.09f, h.Y - .10f, h.Z + .22f), new(.21f, h.Y - .10f, h.Z + .34f),
                new(.20f, h.Y + .12f, h.Z + .48f), .048f, 0xd88a58, 6);
            b.Paint(Basalt).Horn(new(.12f, h.Y + .12f, h.Z - .02f), new(.20f, h.Y + .21f, h.Z - .06f),
                new(.25f, h.Y + .25f, h.Z - .18f), .055f, Soot, 5, .5f);
            // The front legs hang on the arm bones, so ArmL is a leg here and HandL its foot. The
            // second Limb call keeps the basalt of the first.
            b.Paint(Basalt).Limb(Bone.LegL, .12f, .07f, .055f, 7); b.Limb(Bone.ArmL, .12f, .075f, .06f, 7);
            // One shape serves hind and front hoof. x and z come from the joint, but the heights
            // are typed from the ground, so the sole lies at y 0 whatever the plan.
            foreach (var foot in new[] { Bone.FootL, Bone.HandL })
            {
                var p = b.Rig![foot];
                b.On(foot).Paint(Soot).Tube([
                    new(p.X, .09f, p.Z, .055f, .055f), new(p.X, .03f, p.Z + .015f, .075f, .08f),
                    new(p.X, 0, p.Z + .02f, .078f, .085f, Ember)
                ], 6);
            }
        });
        b.On(Bone.Tail0, Bone.Tail1, Bone.Tail2, Bone.Tail3).Paint(Soot)
            .Bar(new(0, back + .06f, -.42f), new(0, back + .06f, -.66f), .025f, .015f, 5);
        // Keeps the tail bones set just above, so the flame wags with the tail. It starts .04
        // before the tail's end to hide the join.
        b.Flame(new(0, back + .06f, -.62f), new(0, back + .08f, -.84f), .05f, Core, Ember, 5, 0);
        return b.Done(plan, CinderBoarMoves(plan, b), 1.15f, .2f);
    }

    static Dictionary<string, Clip> CinderBoarMoves(FourLegsPlan plan, MeshBuilder b)
    {
        var s = new Pose
        {
            HipY = -.10f, HeadPitch = 6, HeadYaw = 8, PawL = new(0, 0, .1f),
            PawR = new(0, 0, -.08f), LZ = -.1f, RZ = .08f, LX = .05f, RX = .05f, TailPitch = 76
        };
        // Stride .6, lift .4 and flex 8 return as plain numbers in Run below; keep them equal so
        // that the charge gallops like the ordinary run.
        var clips = FourLeggedMoves.Common(plan, s, step: .50f, stride: .6f, lift: .4f, flex: 8, thick: .22f);
        var low = s with
        {
            HipY = -.16f, HipPitch = 10, HipZ = -.3f, HeadPitch = 26, PawL = new(0, 0, .3f), PawR = new(0, 0, .1f)
        };
        // The head goes down and to one side, 34 and -22, and is then thrown up to -46 while the
        // front paws leave the ground.
        clips["attack2"] = Blow(b, s, low with { HeadYaw = -22, HeadPitch = 34 },
            s with { HipZ = .45f, HipPitch = -14, HipY = 0, HeadPitch = -46, HeadYaw = 12,
                HeadRoll = -10, PawL = new(0, .35f, .7f), PawR = new(0, .1f, .4f), TailPitch = 70 },
            "gore", .44f, .11f, .2f, .4f);
        // paws the ground twice, then runs; the game carries it from "run" on
        var run = s with { HipPitch = 8, HeadPitch = 22, HipY = -.14f, TailPitch = 10 };
        // Gives the gallop pose at phase t on top of the lowered charging pose, so that single
        // moments of the gait can be set as keys.
        Pose Run(float t) => FourLeggedMoves.Run(run, FourLeggedMoves.Gaits.Gallop, t, .6f, .4f, 8);
        // Both scrapes lift the right paw forwards and drag it back to -.35. The last key draws
        // the hips further back, to -.42, before the start.
        var charge = new Clip(2.1f).Key(0, s)
            .Key(.22f, low with { PawR = new(0, .4f, .45f) }, Ease.Out)
            .Key(.36f, low with { PawR = new(0, 0, -.35f) }, Ease.In)
            .Key(.54f, low with { PawR = new(0, .45f, .5f), HeadPitch = 30 }, Ease.Out)
            .Key(.68f, low with { PawR = new(0, 0, -.35f), HeadPitch = 32 }, Ease.In)
            .Key(.84f, low with { HipZ = -.42f });
        // Seven keys from .90 to 1.50 carry the gait from phase 0 to 1.92. Linear easing keeps the
        // legs at an even pace; easing each key would make the run stutter. The result of Key is
        // dropped, so the loop relies on Key changing charge itself.
        for (int i = 0; i <= 6; i++) charge.Key(.90f + i * .1f, Run(i * .32f), Ease.Linear);
        // Goes on with the same clip: the head tosses up at 1.62, the body drops at 1.78 and
        // settles in s. "warn" falls on the first scrape at .36 and "run" at .80, just before the
        // gallop keys begin.
        clips["attack1"] = charge
            .Key(1.62f, s with
            {
                HipZ = .3f, HipPitch = -16, HeadPitch = -44, PawL = new(0, .4f, .6f), PawR = new(0, .3f, .5f)
            }, Ease.Out)
            .Key(1.78f, s with { HipY = -.2f, HeadPitch = 10 }, Ease.In)
            .Key(2.1f, s)
            .On(.36f, "warn").On(.80f, "run");
        return clips;
    }

    /// <summary>Warms the others back to life: a flame behind a clay mask, in a slow ring of stones.</summary>
    public static Model Kindler()
    {
        var plan = new BodyPlan(Thigh: .32f, Shin: .30f, Ankle: .10f, HipHalf: .1f, Waist: .10f,
            Ribs: .12f, Neck: .10f, ShoulderHalf: .20f, ShoulderUp: .02f, Upper: .13f, Fore: .13f);
        // Given to the builder as a finished skeleton and to Done as a way to make more. Both must
        // come from the same arguments, since the mesh is laid on these joints.
        Skeleton Body() => new Floater(plan, .08f, .50f, -.02f);
        var b = new MeshBuilder { Rig = Body() };
        float hip = b.Rig[Bone.Hips].Y, top = b.Rig[Bone.Head].Y;
        b.On(Bone.Tail2, Bone.Tail1, Bone.Tail0, Bone.Hips, Bone.Spine, Bone.Chest, Bone.Head).Paint(Ember, 0, .62f);
        // One closed flame from tail to tip. The colours go from red at the bottom to orange at
        // the widest ring, .25, and back to red, so the middle looks hottest; near the top the
        // rings drift from z -.07 to .10 and the tip curls forwards.
        b.Tube([
            new(0, hip - .26f, 0, .004f, .004f, 0xd8303a), new(0, hip - .16f, 0, .10f, .10f, 0xf0502a),
            new(0, hip - .02f, 0, .205f, .195f, 0xff6a22), new(0, hip + .14f, 0, .25f, .235f, 0xffa030),
            new(0, hip + .28f, 0, .235f, .22f, 0xff8c2a), new(0, top + .12f, -.02f, .185f, .18f, Ember),
            new(0, top + .28f, -.07f, .125f, .13f, 0xf0502a), new(0, top + .44f, -.06f, .085f, .085f, 0xe83c30),
            new(0, top + .58f, .02f, .045f, .045f, 0xd8303a), new(0, top + .68f, .10f, .003f, .003f, 0xc02040)
        ], 12);
        // These two bones hold the small side flames, which lean outwards and back from the head.
        b.On(Bone.Chest, Bone.Head);
        b.Mirrored(() => b.Flame(new(.13f, top + .02f, -.06f), new(.27f, top + .38f, -.12f), .07f, Ember, 0xd8303a, 6));
        // mask
        b.On(Bone.Head).Paint(Horn); b.Square = 2.4f;
        // The mask lies in front of the flame, its rings at z .14 to .20, and is rounded by going
        // back at the brow.
        b.Canvas(() => b.Tube([
            new(0, top - .22f, .18f, .025f, .03f), new(0, top - .15f, .195f, .10f, .05f),
            new(0, top - .03f, .20f, .145f, .055f), new(0, top + .07f, .17f, .125f, .055f),
            new(0, top + .12f, .14f, .04f, .04f)
        ], 10));
        b.Square = 2;
        b.Paint(0xc84a3a, 0, 0, 0).Decal(0, top + .045f, .020f, .05f, .006f);
        // Eyes, cheek marks, horns, arms and hand flames for the left side. The mark on the brow
        // is on the centre line and is made before this.
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(0x5a1c2c, 0, 0, 0).Decal(.062f, top - .035f, .040f, .026f, .005f, .35f);
            b.Paint(Core, 0, 1, 0).Decal(.062f, top - .037f, .022f, .015f, .010f, .35f);
            b.Paint(0xc84a3a, 0, 0, 0).Decal(.085f, top - .10f, .030f, .010f, .006f, -.6f);
            b.Paint(Horn).Horn(new(.09f, top + .07f, .16f), new(.19f, top + .17f, .15f),
                new(.17f, top + .30f, .19f), .032f, 0xc84a3a, 5);
            b.Paint(Ember, 0, 1).Limb(Bone.ArmL, .05f, .045f, .05f, 6);
            var h = b.Rig![Bone.HandL];
            b.On(Bone.HandL).Flame(h + new Vector3(0, .03f, 0),
                h - new Vector3(0, .16f, -.02f), .065f, Core, Ember, 5, 0);
        });
        b.Flat = true;
        // Stones are set at the Thing joints of the rig, with even numbers larger than odd ones.
        // Flat is on for the whole loop and switched off after it, which gives the stones hard
        // edges unlike the smooth flame.
        for (int i = 0; i < 6; i++)
        {
            var at = b.Rig[Floater.Thing(i)]; float r = i % 2 == 0 ? .085f : .06f;
            b.On(Floater.Thing(i)).Paint(Basalt).Tube([
                new(at.X, at.Y - r * 1.5f, at.Z, .01f, .01f, Ember), new(at.X, at.Y - r * .2f, at.Z, r, r * .8f),
                new(at.X, at.Y + r * .8f, at.Z, r * .7f, r * .6f, Crust),
                new(at.X, at.Y + r * 1.3f, at.Z, .01f, .01f, Crust)
            ], 5);
        }
        b.Flat = false;
        return b.Done(plan, KindlerMoves(b), 1.05f, .2f, Body);
    }

    static Dictionary<string, Clip> KindlerMoves(MeshBuilder b)
    {
        // The idle hover pose: hands spread and low. It is the start for the hover clips as well
        // as both attacks.
        var s = new Pose { HandsYaw = 50, HandsPitch = -30, HandsReach = .95f, Curl = 6, Sway = Turn(0) };
        var clips = Floats(b, s, 20, 2.8f, 1.5f);
        // Leans back with raised hands, then swings forwards: the spine goes from -24 to 30 and
        // the hands from pitch 70 to 0, pointing straight ahead. Sway moves on through both poses,
        // so the sway does not stop for the throw.
        clips["attack1"] = Blow(b, s,
            s with
            {
                SpinePitch = -24, HipZ = -.3f, HandsYaw = 10, HandsPitch = 70, HandsReach = 1, LX = -.2f, Sway = Turn(1)
            },
            s with
            {
                SpinePitch = 30, HipZ = .3f, HandsYaw = 0, HandsPitch = 0, HandsReach = 1,
                LZ = 2.2f, LX = -.4f, Sway = Turn(1.8f)
            }, "throw",
            .44f, .1f, .2f, .4f);
        // Nearly twice as long as the throw, 1.88 against 1.14 when the four times are added. The
        // body curls in first and then rises and opens its arms.
        clips["attack2"] = Blow(b, s,
            s with
            {
                SpinePitch = 24, HeadPitch = 20, HipY = -.3f, HandsYaw = 0, HandsPitch = -40, LX = -.5f, Sway = Turn(3)
            },
            s with
            {
                SpinePitch = -14, HeadPitch = -18, HipY = .5f, HandsYaw = 90, HandsPitch = 44, HandsReach = 1,
                LX = .7f, LY = .3f, Sway = Turn(6)
            },
            "heal", .66f, .22f, .5f, .5f);
        return clips;
    }

    /// <summary>Its back hatches embers that crawl by themselves.</summary>
    public static Model MagmaSlug()
    {
        var plan = new BodyPlan(Thigh: .25f, Shin: .25f, Ankle: .02f, ShoulderHalf: .2f);
        // Body height and segment lengths for the Serpent skeleton. The mesh below uses typed
        // positions instead, so changing these moves the joints but not the skin around them.
        const float high = .17f, front = .15f, back = .16f;
        Skeleton Body() => new Serpent(plan, high, front, back, 7, 3);
        var b = new MeshBuilder { Rig = Body() };
        // The back chain is reversed so that the bones run from tail to head, as the rings do.
        // Skip(1) leaves out the first bone of the front chain.
        b.On([.. Serpent.Back.Reverse(), .. Serpent.Front.Skip(1)]).Paint(Basalt);
        b.Tube([
            new(0, .03f, -.80f, .01f, .01f, Ember), new(0, .06f, -.66f, .09f, .06f), new(0, .13f, -.46f, .19f, .14f),
            new(0, .20f, -.24f, .26f, .22f), new(0, .25f, .0f, .295f, .27f), new(0, .26f, .20f, .285f, .27f),
            new(0, .23f, .38f, .235f, .225f), new(0, .215f, .54f, .20f, .195f), new(0, .23f, .70f, .205f, .20f),
            new(0, .23f, .83f, .155f, .15f), new(0, .21f, .90f, .07f, .07f), new(0, .20f, .91f, .01f, .01f)
        ], 12);
        // Three bands by slope: below -.15 bright orange, from there up to .25 dull red, and 0 for
        // the rest on top. It comes before the glowing sole, so that keeps its own colours.
        b.Recolor(0, v => v.Normal.Y < -.15f ? 0xff8a2au : v.Normal.Y < .25f ? 0xb84838u : 0u);
        // A flat glowing foot under the body. At its widest it is .345 against .295 for the body,
        // so a bright edge shows on both sides. It keeps the bones chosen for the body and bends
        // along with it.
        b.Paint(Ember, 0, .9f, .4f).Tube([
            new(0, .05f, -.74f, .05f, .04f), new(0, .06f, -.50f, .20f, .06f, Core), new(0, .07f, -.25f, .30f, .075f),
            new(0, .075f, .05f, .345f, .08f, Core), new(0, .075f, .32f, .30f, .08f),
            new(0, .07f, .58f, .245f, .07f, Core), new(0, .065f, .80f, .20f, .06f), new(0, .06f, .92f, .05f, .04f)
        ], 8);
        // brood on the back
        foreach (var (i, x, z, r) in new[]
        {
            (0, .02f, -.26f, .13f), (1, -.07f, .0f, .18f), (2, .07f, .28f, .13f), (3, -.03f, -.48f, .085f)
        })
        {
            // The height of the back under each ember, typed by number because the back is not
            // level. A further ember needs a case of its own, or it gets the .24 meant for the one
            // near the tail.
            float y = i switch { 0 => .38f, 1 => .50f, 2 => .45f, _ => .24f };
            // A crust mound with a sunken mouth: the last ring is narrower and slightly lower. For
            // r = .18 the base is .243 wide, so it reaches well into the back.
            b.Paint(Crust).Tube([
                new(x, y - .06f, z, r * 1.35f, r * 1.35f), new(x, y + r * .6f, z - .01f, r * .85f, r * .85f),
                new(x, y + r * .55f, z - .01f, r * .6f, r * .6f, Ember)
            ], 7, open: true);
            // The ember fills the mouth and bulges out: its top is at y + 1.32 * r, or about .74
            // for the largest one.
            b.Paint(Core, 0, 1, .3f).Ball(new(x, y + r * .62f, z - .01f), new(r * .74f, r * .70f, r * .74f), 8, 5);
        }
        b.On(Bone.Head).Paint(Soot, 0, 0, 0).Tube([
            new(-.11f, .20f, .815f, .004f, .004f), new(0, .155f, .865f, .02f, .035f),
            new(.11f, .20f, .815f, .004f, .004f)
        ], 6, 1, Vector3.UnitY);
        // Sits .01 in front of the dark mouth and is smaller, so the glow seems to come from
        // between the lips.
        b.Paint(Ember, 0, 1, 0).Ball(new(0, .155f, .875f), new(.05f, .02f, .02f), 6, 3);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(Basalt).Tube([
                new(.08f, .30f, .72f, .045f, .045f), new(.12f, .46f, .76f, .030f, .030f),
                new(.15f, .60f, .84f, .028f, .028f)
            ], 6);
            b.Paint(Core, 0, 1).Ball(new(.155f, .64f, .86f), new(.062f, .062f, .062f), 7, 5);
            // The pupil reaches z .930 and the eyeball .922, so it stands out just enough to be
            // seen.
            b.Paint(Soot, 0, 0, 0).Ball(new(.165f, .645f, .912f), new(.018f, .040f, .018f), 5, 4);
            b.Paint(Basalt).Horn(new(.07f, .14f, .82f), new(.11f, .13f, .93f), new(.12f, .20f, .98f), .024f, Ember, 5);
        });
        return b.Done(plan, MagmaSlugMoves(b), 1.15f, .2f, Body);
    }

    static Dictionary<string, Clip> MagmaSlugMoves(MeshBuilder b)
    {
        var s = new Pose { Curl = 3, SpinePitch = 2, HeadPitch = 2, Sway = Turn(0) };
        // The raised front half. The hurt pose and the spit's wind-up are both built from it.
        var rear = s with { Curl = 30, SpinePitch = 10, HeadPitch = -6, HipZ = -.2f };
        // Gives the slug its common clips from two loops and three poses. In the first loop Curl
        // moves between 1 and 5, and the head follows one radian late. In the second HipY stays
        // between 0 and .06, so crawling lifts the body but does not push it below its rest
        // height. The poses with HipRoll 74 and 50 tip it on its side.
        var clips = Life(b, s,
            Loop(2.4f, a => s with
            {
                Curl = s.Curl + 2 * MathF.Sin(a), Sway = Turn(a), HeadPitch = 2 + 3 * MathF.Sin(a - 1)
            }),
            Loop(1.3f, a => s with { Beat = Turn(a), Sway = Turn(a, .6f), HipY = .03f + .03f * MathF.Sin(a) }),
            rear with { HipZ = -.35f, HeadPitch = -26, SpineYaw = 20 },
            s with
            {
                HipRoll = 74, HipY = .28f, Curl = -6, SpinePitch = -4, HeadPitch = -10, HeadYaw = -20, WPitch = 4
            },
            s with { HipRoll = 50, HipY = .2f, Curl = 6 }, .9f);
        // Rears up with Curl 34 and head back, then snaps down to 8 while the body moves from -.3
        // to .25.
        clips["attack1"] = Blow(b, s, rear with { HeadPitch = -24, Curl = 34, HipZ = -.3f },
            s with { Curl = 8, SpinePitch = 6, HeadPitch = 10, HipZ = .25f }, "spit", .56f, .12f, .25f, .45f);
        // Presses flat, then arches its back, with the second value of Beat growing from .3 to
        // 1.6. HipZ is not set, so the slug stays in place while it hatches its brood.
        clips["attack2"] = Blow(b, s,
            s with { Curl = -4, SpinePitch = 2, HipY = -.02f, HeadPitch = 16, WPitch = 0, Beat = Turn(0, .3f) },
            s with { HipY = .04f, Curl = 12, SpinePitch = -4, HeadPitch = -8, WPitch = -10, Beat = Turn(1.5f, 1.6f) },
            "summon", .8f, .12f, .4f, .5f);
        return clips;
    }
}
