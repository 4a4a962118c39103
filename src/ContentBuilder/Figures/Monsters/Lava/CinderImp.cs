/*
 * Builds the small horned fork-carrier of the lava fields: a mesh on a two-legged skeleton, with
 * its animation clips. Make sets up the plan and rig, adds the parts through one MeshBuilder, and
 * passes the finished builder to Moves, whose clips go into Done with the mesh. The builder
 * carries state from call to call: the bones chosen by On, the colour from Paint, and Square and
 * Place last until they are set again, so moving a line can change the parts after it.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.LavaColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Comes in packs, pokes and runs: all head, horns and fork.</summary>
public static class CinderImp
{
    public static Model Make()
    {
        var plan = new BodyPlan(Thigh: .14f, Shin: .14f, Ankle: .05f, HipHalf: .08f, Waist: .09f,
            Ribs: .10f, Neck: .11f, ShoulderHalf: .15f, ShoulderUp: .03f, Upper: .16f, Fore: .15f);
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        const uint red = 0xe0443a, deep = 0x8e2444, belly = 0xffa860;
        // Heights are read from the rig, so parts placed from them follow a change of plan.
        // Sideways offsets are typed by hand: the feet at x .08 repeat HipHalf and must be changed
        // with it.
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(red);
        b.Tube([
            new(0, hip - .07f, 0, .06f, .06f), new(0, hip, .01f, .13f, .125f),
            new(0, hip + .11f, .02f, .135f, .13f), new(0, chest + .04f, 0, .11f, .10f), new(0, head, 0, .06f, .06f)
        ], 9);
        // Runs while the torso is the only geometry, which keeps head and limbs out of it. The
        // front is +Z: a normal above .6 gets the belly colour, one below -.5 the dark back
        // colour, and the sides return 0.
        b.Recolor(0, v => v.Normal.Z > .6f ? belly : v.Normal.Z < -.5f ? deep : 0u);
        b.On(Bone.Head).Paint(red); b.Square = 2.3f;
        b.Canvas(() => b.Tube([
            new(0, head - .02f, .02f, .08f, .07f), new(0, head + .04f, .02f, .19f, .16f),
            new(0, head + .13f, .01f, .215f, .185f),
            new(0, head + .24f, -.01f, .18f, .165f), new(0, head + .32f, -.03f, .07f, .07f)
        ], 12));
        b.Square = 2;
        b.Paint(0x4a1430, 0, 0, 0).Decal(0, head + .055f, .125f, .050f, .006f, MathF.PI, cut: -.35f); // a wide grin
        // Five teeth follow the curve of the face: z is .205 in the middle, .188 beside it and
        // .171 at the corners. Their points run downwards, from head + .072 to head + .028.
        for (int i = -2; i <= 2; i++)
            b.Paint(0xfff2d8, 0, .6f, 0).Horn(new(i * .044f, head + .072f, .205f - MathF.Abs(i) * .017f),
                new(i * .044f, head + .055f, .21f - MathF.Abs(i) * .017f),
                new(i * .044f, head + .028f, .205f - MathF.Abs(i) * .017f), .018f, 0, 4);
        // Describes the left side, with positive x and L bones, and leaves the right to Mirrored.
        // Parts on the centre line stay outside it.
        b.Mirrored(() =>
        {
            b.Eye(new(.03f, head + .125f, .197f), new(.145f, head + .20f, .145f), .042f, 0xfff04a, .028f);
            b.Paint(0x3a0f28, 0, 0, 0).Ball(new(.075f, head + .155f, .212f), new(.013f, .026f, .012f), 5, 3);
            b.Paint(red).Tube([
                new(.16f, head + .13f, -.01f, .05f, .03f), new(.30f, head + .17f, -.04f, .075f, .022f),
                new(.44f, head + .25f, -.09f, .003f, .003f, deep)
            ], 6, 1, Vector3.UnitY);
            b.Paint(Horn).Horn(new(.10f, head + .27f, .03f), new(.19f, head + .41f, .02f),
                new(.13f, head + .54f, .10f), .048f, 0xb04838, 6);
            b.Paint(red).Limb(Bone.ArmL, .045f, .036f, .040f, 6);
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
        // The flame starts at hip + .22, just below the tail's last ring at hip + .24, so the two
        // overlap without a gap.
        b.Paint(Ember, 0, .8f).Tube([
            new(0, hip + .22f, -.36f, .01f, .01f), new(0, hip + .27f, -.35f, .07f, .02f),
            new(0, hip + .38f, -.31f, .003f, .003f, Core)
        ], 4);
        // From here until Place is reset, coordinates are the weapon's own, with y along the
        // shaft. The middle prong ends at .84 and the outer two at .78.
        b.Wield();
        b.Paint(Soot).Bar(new(0, -.34f, 0), new(0, .52f, 0), .016f, 0, 5);
        b.Paint(Iron, .6f).Bar(new(0, .52f, -.10f), new(0, .52f, .10f), .02f, 0, 5);
        for (int i = -1; i <= 1; i++)
            b.Paint(Iron, .5f).Horn(new(0, .51f, i * .10f), new(0, .64f, i * .115f),
                new(0, .78f + (i == 0 ? .06f : 0), i * .09f), .024f, Ember, 5);
        b.Place = Matrix4x4.Identity;
        return b.Done(plan, Moves(plan, b), 1.05f, .24f, weapon: .7f, trail: 0xff9a40);
    }

    static Dictionary<string, Clip> Moves(BodyPlan plan, MeshBuilder b)
    {
        var s = Stance with { HipY = -.20f, SpinePitch = 16, HeadPitch = -10, HeadRoll = 6, LX = .25f,
            RX = .25f, HandRYaw = 44, HandRPitch = -36, WPitch = 38, WYaw = 6, HandLYaw = 40, HandLPitch = -10 };
        var clips = TwoLeggedMoves.Common(plan,
            new(s, Stride: .74f, Lift: .42f, Bounce: .08f, Waddle: 12, Step: .42f), b);
        // Wind-up pose, then strike: the hips travel from -.4 to .8. While the body turns away by
        // -60 and -20, HeadYaw 72 turns the face back towards the target.
        clips["attack1"] = Blow(b, s,
            s with { HipYaw = -60, SpineYaw = -20, HeadYaw = 72, HipZ = -.4f, HipY = -.36f,
                HandRYaw = 90, HandRPitch = -14, HandRReach = .7f, WPitch = 4, WYaw = 2, HandLYaw = 10 },
            s with { HipYaw = -10, SpineYaw = 18, HeadYaw = 0, SpinePitch = 26, HipZ = .8f, HipY = -.30f, LZ = 1.25f,
                RZ = -.3f, RPitch = 40, HandRYaw = 0, HandRPitch = -4, HandRReach = 1, WPitch = 4, WYaw = 0,
                HandLYaw = 100 }, "stab", .32f, .08f,
            .16f, .28f);
        var air = s with { HipY = 1.5f, HipZ = .3f, SpinePitch = -22, HeadPitch = 12, LY = 1.5f,
            RY = 1.3f, LZ = .4f, RZ = -.4f, RPitch = 50, HandRYaw = 14, HandRPitch = 80, HandRReach = .95f,
            HandLYaw = 20, HandLPitch = 70, WPitch = -40, WYaw = 0 };
        // Crouch, leap, stab downwards, recover. "hit" falls at .67, just before the landing key
        // at .68. The .86 key is built from s, not from the landing pose, so HandRYaw and WYaw
        // already return to their stance values there.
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
}
