/*
 * Builds the mesh and clips of a floating ghost with a tail instead of legs and six loose bricks
 * about it. Make gets a skeleton from a body plan, hangs each part on chosen bones through one
 * MeshBuilder, then passes the result of Moves to Done. The builder keeps its bones, paint and
 * Flat from call to call, so the order of statements decides what a part gets. Moves takes the
 * clips from Floats and sets two attacks on top.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.Beat;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Throws the house at you, brick by brick.</summary>
public static class Poltergeist
{
    public static Model Make()
    {
        var plan = new BodyPlan(Thigh: .35f, Shin: .35f, Ankle: .12f, HipHalf: .1f, Waist: .12f,
            Ribs: .14f, Neck: .12f, ShoulderHalf: .23f, ShoulderUp: .02f, Upper: .20f, Fore: .20f);
        // A function and not a single skeleton, because it is used twice: called here for the
        // builder's Rig, and handed uncalled to Done.
        Skeleton Body() => new Floater(plan, .17f, .66f, .02f);
        var b = new MeshBuilder { Rig = Body() };
        const uint pale = 0xd2f0ea, mid = 0x8ce0da, deep = 0x3a8fb4;
        float hip = b.Rig[Bone.Hips].Y, top = b.Rig[Bone.Head].Y;
        b.On(Bone.Tail3, Bone.Tail2, Bone.Tail1, Bone.Tail0, Bone.Hips, Bone.Spine, Bone.Chest, Bone.Head)
            .Paint(pale, 0, .12f);
        // Rings must stay in order from the tail tip up. The crest bends back at the end: Y drops
        // from top + .36 to top + .34 while Z goes from -.10 to -.20. Radii of .004 bring both
        // ends almost to a point.
        b.Tube([
            new(0, hip - .74f, 0, .004f, .004f, deep), new(0, hip - .55f, 0, .045f, .04f, deep),
            new(0, hip - .32f, 0, .10f, .09f, deep), new(0, hip - .10f, 0, .165f, .15f, mid),
            new(0, hip + .12f, 0, .225f, .20f, mid), new(0, hip + .30f, 0, .265f, .235f),
            new(0, top + .08f, 0, .275f, .25f), new(0, top + .22f, -.01f, .225f, .21f),
            new(0, top + .31f, -.03f, .12f, .12f), new(0, top + .36f, -.10f, .05f, .05f),
            new(0, top + .34f, -.20f, .004f, .004f)
        ], 12);
        b.On(Bone.Head);
        b.Paint(0x1c3f66, 0, 0, 0).Ball(new(0, top - .04f, .215f), new(.09f, .105f, .05f), 8, 5);
        b.Paint(0xff7a9a, 0, .4f, 0).Ball(new(0, top - .095f, .235f), new(.055f, .04f, .04f), 6, 4);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(0x1c3f66, 0, 0, 0).Tube([
                new(.03f, top + .10f, .235f, .004f, .004f), new(.075f, top + .125f, .225f, .03f, .05f),
                new(.135f, top + .165f, .185f, .03f, .052f), new(.185f, top + .20f, .135f, .004f, .004f)
            ], 7, 1, Vector3.UnitZ);
            b.Eye(new(.065f, top + .11f, .255f), new(.12f, top + .145f, .225f), .018f, 0xfff27a);
            b.Paint(pale, 0, .12f).Limb(Bone.ArmL, .075f, .058f, .07f, 6);
            var h = b.Rig![Bone.HandL];
            b.On(Bone.HandL).Ball(h - new Vector3(0, .05f, 0), new(.075f, .085f, .095f), 7, 4);
            // Three claws for i = -1, 0, 1. The outer two start .06 from the middle one, spread to
            // .085 and draw in to .075 at the tip, which gives a grasping curve.
            for (int i = -1; i <= 1; i++)
                b.Horn(h + new Vector3(0, -.09f, i * .06f), h + new Vector3(.01f, -.16f, i * .085f),
                    h + new Vector3(-.03f, -.22f, i * .075f), .032f, deep, 5);
        });
        // Flat stays on until it is cleared after the loop, so a part added in between would take
        // it too.
        b.Flat = true;
        for (int i = 0; i < 6; i++)
        {
            var at = b.Rig[Floater.Thing(i)];
            // Every brick has a bone of its own and is centred on it, .065 up and down. Even ones
            // get four sides, odd ones five and the darker colour.
            b.On(Floater.Thing(i)).Paint(i % 2 == 0 ? 0xb0a2c0u : 0x8a7ca8u).Tube([
                new(at.X, at.Y - .065f, at.Z, .075f, .11f), new(at.X, at.Y + .065f, at.Z + .01f, .08f, .10f)
            ], 4 + i % 2);
        }
        b.Flat = false;
        return b.Done(plan, Moves(b), 1.0f, .26f, Body);
    }

    static Dictionary<string, Clip> Moves(MeshBuilder b)
    {
        var s = new Pose
        {
            SpinePitch = 8, HandsYaw = 50, HandsPitch = 14, HandsReach = .9f, Curl = 8, Sway = Turn(0)
        };
        var clips = Floats(b, s, 26, 2.2f, 1.6f);
        // Each pose is a copy of s, so fields not named here, such as Curl = 8, keep their value.
        // The spine goes from -26 to 40 for the throw.
        clips["attack1"] = Blow(b, s,
            s with { SpinePitch = -26, HeadPitch = -8, HipZ = -.3f, HipY = .2f, HandRYaw = 30, HandRPitch = 96,
                HandLYaw = 20, HandLPitch = 84, HandsReach = 1, LX = -.45f, LY = 1.0f, Sway = Turn(1.5f) },
            s with { SpinePitch = 40, HipPitch = 14, HeadPitch = -20, HipZ = .3f, HandRYaw = 0, HandRPitch = -8,
                HandLYaw = 4, HandLPitch = -14, HandsReach = 1, LZ = 2.6f, LX = -.35f, LY = .1f, Sway = Turn(2.2f) },
            "throw", .52f, .13f, .24f, .5f)
            .Away(.67f, .98f, Floater.Things);
        clips["attack2"] = Blow(b, s,
            s with
            {
                HipPitch = 16, SpinePitch = 34, HeadPitch = 20, HandsYaw = -20, HandsPitch = -10,
                HandsReach = .7f, LX = -.6f, Sway = Turn(3)
            },
            s with { HipPitch = -10, SpinePitch = -24, HeadPitch = -14, HipY = .3f,
                HandsYaw = 96, HandsPitch = 26, HandsReach = 1, LX = 1.1f, Sway = Turn(5.5f) },
            "burst", .55f, .14f, .35f, .5f);
        return clips;
    }
}
