/*
 * Builds the healer of the lava fields, a floating flame with a mask and six stones around it, and
 * its clips. Make reads its heights from a Floater skeleton, builds the flame, the mirrored mask
 * details and the stones, and then passes Moves(b) and a skeleton factory to Done. Settings such
 * as On, Paint, Square and Flat stay in force until changed, so the order of the parts matters.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.Beat;
using static Brightmere.ContentBuilder.Figures.LavaColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Warms the others back to life: a flame behind a clay mask, in a slow ring of stones.</summary>
public static class Kindler
{
    public static Model Make()
    {
        var plan = new BodyPlan(Thigh: .32f, Shin: .30f, Ankle: .10f, HipHalf: .1f, Waist: .10f,
            Ribs: .12f, Neck: .10f, ShoulderHalf: .20f, ShoulderUp: .02f, Upper: .13f, Fore: .13f);
        // Kept as a function because Done takes it as well as the builder: every call gives a new
        // skeleton of the same shape, and the mesh is only right for that shape.
        Skeleton Body() => new Floater(plan, .08f, .50f, -.02f);
        var b = new MeshBuilder { Rig = Body() };
        float hip = b.Rig[Bone.Hips].Y, top = b.Rig[Bone.Head].Y;
        b.On(Bone.Tail2, Bone.Tail1, Bone.Tail0, Bone.Hips, Bone.Spine, Bone.Chest, Bone.Head).Paint(Ember, 0, .62f);
        // The rings climb from the tail tip to the flame's point, in the same order as the bones
        // named above. The near-zero radii at both ends close the shape.
        b.Tube([
            new(0, hip - .26f, 0, .004f, .004f, 0xd8303a), new(0, hip - .16f, 0, .10f, .10f, 0xf0502a),
            new(0, hip - .02f, 0, .205f, .195f, 0xff6a22), new(0, hip + .14f, 0, .25f, .235f, 0xffa030),
            new(0, hip + .28f, 0, .235f, .22f, 0xff8c2a), new(0, top + .12f, -.02f, .185f, .18f, Ember),
            new(0, top + .28f, -.07f, .125f, .13f, 0xf0502a), new(0, top + .44f, -.06f, .085f, .085f, 0xe83c30),
            new(0, top + .58f, .02f, .045f, .045f, 0xd8303a), new(0, top + .68f, .10f, .003f, .003f, 0xc02040)
        ], 12);
        b.On(Bone.Chest, Bone.Head);
        b.Mirrored(() => b.Flame(new(.13f, top + .02f, -.06f), new(.27f, top + .38f, -.12f), .07f, Ember, 0xd8303a, 6));
        // mask
        b.On(Bone.Head).Paint(Horn); b.Square = 2.4f;
        b.Canvas(() => b.Tube([
            new(0, top - .22f, .18f, .025f, .03f), new(0, top - .15f, .195f, .10f, .05f),
            new(0, top - .03f, .20f, .145f, .055f), new(0, top + .07f, .17f, .125f, .055f),
            new(0, top + .12f, .14f, .04f, .04f)
        ], 10));
        b.Square = 2;
        b.Paint(0xc84a3a, 0, 0, 0).Decal(0, top + .045f, .020f, .05f, .006f);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(0x5a1c2c, 0, 0, 0).Decal(.062f, top - .035f, .040f, .026f, .005f, .35f);
            // The glow has nearly the same centre as the dark patch before it but little more than
            // half its size, so a dark rim stays around the eye.
            b.Paint(Core, 0, 1, 0).Decal(.062f, top - .037f, .022f, .015f, .010f, .35f);
            b.Paint(0xc84a3a, 0, 0, 0).Decal(.085f, top - .10f, .030f, .010f, .006f, -.6f);
            b.Paint(Horn).Horn(new(.09f, top + .07f, .16f), new(.19f, top + .17f, .15f),
                new(.17f, top + .30f, .19f), .032f, 0xc84a3a, 5);
            b.Paint(Ember, 0, 1).Limb(Bone.ArmL, .05f, .045f, .05f, 6);
            var h = b.Rig![Bone.HandL];
            // Subtracting a vector with z -.02 moves the tip forwards by .02. The flame hangs
            // down, .16 below the hand.
            b.On(Bone.HandL).Flame(h + new Vector3(0, .03f, 0),
                h - new Vector3(0, .16f, -.02f), .065f, Core, Ember, 5, 0);
        });
        b.Flat = true;
        for (int i = 0; i < 6; i++)
        {
            // Each stone is built around its own Thing bone and moves with it. Even ones are
            // larger: r = .085 gives a stone from .1275 below the bone to .1105 above it.
            var at = b.Rig[Floater.Thing(i)]; float r = i % 2 == 0 ? .085f : .06f;
            b.On(Floater.Thing(i)).Paint(Basalt).Tube([
                new(at.X, at.Y - r * 1.5f, at.Z, .01f, .01f, Ember), new(at.X, at.Y - r * .2f, at.Z, r, r * .8f),
                new(at.X, at.Y + r * .8f, at.Z, r * .7f, r * .6f, Crust),
                new(at.X, at.Y + r * 1.3f, at.Z, .01f, .01f, Crust)
            ], 5);
        }
        b.Flat = false;
        return b.Done(plan, Moves(b), 1.05f, .2f, Body);
    }

    /// <summary>
    /// Floats supplies the common clips and the two attacks are added to them. No legs are
    /// modelled, so LX, LY and LZ in these poses do not show as feet.
    /// </summary>
    static Dictionary<string, Clip> Moves(MeshBuilder b)
    {
        var s = new Pose { HandsYaw = 50, HandsPitch = -30, HandsReach = .95f, Curl = 6, Sway = Turn(0) };
        var clips = Floats(b, s, 20, 2.8f, 1.5f);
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
        // Gathers low with bowed head, then opens upwards: HipY goes from -.3 to .5 and HandsYaw
        // from 0 to 90, with Sway moving on from 3 to 6.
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
}
