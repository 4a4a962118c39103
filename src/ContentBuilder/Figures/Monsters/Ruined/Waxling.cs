/*
 * Builds a floating candle with a face, a torn wax gown and six flames around it, together with
 * its clips. Make derives heights from the hip and head bones of the rig, lays the parts on one
 * MeshBuilder and passes the clips from Moves to Done. The builder remembers bones and paint
 * between calls, so a part depends on the On and Paint before it. Moves fills in a throwing and a
 * healing attack over the clips that Floats returns.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.Beat;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Mends the others: a candle that has wept itself a gown, with six small flames around it.</summary>
public static class Waxling
{
    public static Model Make()
    {
        var plan = new BodyPlan(Thigh: .16f, Shin: .16f, Ankle: .17f, HipHalf: .1f, Waist: .14f,
            Ribs: .16f, Neck: .16f, ShoulderHalf: .17f, ShoulderUp: .04f, Upper: .15f, Fore: .14f);
        // Called once for the Rig that the mesh is measured from, and passed on as a function to
        // Done at the end.
        Skeleton Body() => new Floater(plan, .10f, .46f, .16f);
        var b = new MeshBuilder { Rig = Body() };
        const uint wax = 0xf8dfb4, warm = 0xf0a878, shade = 0xb878a8;
        float hip = b.Rig[Bone.Hips].Y, top = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest, Bone.Head).Paint(wax, 0, .06f);
        // The last two rings make a hollow top: the wall reaches top + .10, then turns in and down
        // to top + .05 at radius .02. The wick starts just above that floor.
        b.Canvas(() => b.Tube([
            new(0, hip - .08f, 0, .185f, .175f, shade), new(0, hip + .05f, 0, .165f, .155f),
            new(0, hip + .25f, 0, .16f, .15f), new(0, top - .04f, 0, .165f, .155f),
            new(0, top + .08f, 0, .18f, .17f, warm),
            new(0, top + .10f, 0, .14f, .13f, 0xffe08a), new(0, top + .05f, 0, .02f, .02f, 0xfff6c0)
        ], 12, 1));
        b.Mirrored(() =>
        {
            // The face is placed from one height, so changing .27 moves the mirrored features
            // together. The mouth below has its own offset, hip + .205, and must be moved by hand.
            float y = hip + .27f;
            b.Paint(0x4a2444, 0, 0, 0).Decal(.062f, y, .026f, .042f, .006f);
            b.Paint(0xffffff, 0, 1, 0).Decal(.070f, y + .018f, .010f, .014f, .010f);
            b.Paint(0xff9a80, 0, .3f, 0).Decal(.105f, y - .055f, .022f, .013f, .006f);
        });
        // Outside Mirrored because it lies on the middle line, X = 0, and needs no twin.
        b.Paint(0x8a3a58, 0, 0, 0).Decal(0, hip + .205f, .020f, .016f, .006f);
        // drips over the rim, and the gown they make
        b.On(Bone.Chest, Bone.Head).Paint(wax, 0, .06f);
        for (int i = 0; i < 7; i++)
        {
            // Angles run from 1.25 to 6 * .62 + 1.25 = 4.97, round the back, so the +Z side stays
            // free of drips. The length l varies by drip: where Noise gives .5, l is .18 and the
            // tip ends at top - .225.
            float a = i * .62f + 1.25f, x = MathF.Sin(a), z = MathF.Cos(a), l = .10f + .16f * Noise.At(i * 3.3f, 1);
            b.Tube([
                new(x * .15f, top + .09f, z * .14f, .035f, .035f), new(x * .18f, top + .02f, z * .17f, .036f, .036f),
                new(x * .178f, top - l, z * .168f, .030f, .030f), new(x * .17f, top - l - .045f, z * .16f, .008f, .008f)
            ], 5);
        }
        b.On(Bone.Hips, Bone.Tail0, Bone.Tail1, Bone.Tail2);
        // Must be read before the gown is added, since Tear uses it as the index of the gown's
        // first vertex.
        int gown = b.Vertices.Count;
        b.Tube([
            new(0, hip + .02f, 0, .15f, .14f, wax), new(0, hip - .10f, 0, .21f, .20f, wax),
            new(0, hip - .22f, 0, .28f, .27f, warm),
            new(0, hip - .36f, 0, .37f, .36f, shade), new(0, hip - .30f, 0, .25f, .24f, 0x9a5a80)
        ], 14, open: true);
        // Of the gown's rings only the hem, at hip - .36, lies below this height. The inner ring
        // at hip - .30 is above it.
        b.Tear(gown, hip - .34f, .10f);
        b.On(Bone.Head).Paint(0x5a3048).Bar(new(0, top + .06f, 0), new(.01f, top + .18f, 0), .014f, 0, 5);
        b.Flame(new(0, top + .12f, 0), new(0, top + .66f, -.04f), .135f, 0xffd84a, 0xff7a28, 8, .12f);
        b.Flame(new(0, top + .14f, .055f), new(0, top + .38f, .06f), .075f, 0xffffff, 0xfff0a0, 6, 0);
        b.Mirrored(() =>
        {
            b.Paint(wax, 0, .06f).Limb(Bone.ArmL, .05f, .036f, .042f, 6);
            var hand = b.Rig![Bone.HandL];
            b.On(Bone.HandL).Tube([
                new(hand.X, hand.Y + .01f, 0, .04f, .04f), new(hand.X, hand.Y - .05f, 0, .05f, .05f),
                new(hand.X, hand.Y - .08f, 0, .02f, .02f)
            ], 6);
        });
        for (int i = 0; i < 6; i++)
        {
            var at = b.Rig[Floater.Thing(i)];
            // Each flame is .18 tall, from .05 below its bone to .13 above, and follows that bone
            // alone.
            b.On(Floater.Thing(i)).Flame(at - new Vector3(0, .05f, 0), at + new Vector3(0, .13f, 0),
                .045f, 0xfff2a0, 0xff9a30, 5, 0);
        }
        return b.Done(plan, Moves(b), 1.05f, .2f, Body);
    }

    static Dictionary<string, Clip> Moves(MeshBuilder b)
    {
        var s = new Pose
        {
            HandsYaw = 46, HandsPitch = -20, HandsReach = .95f, HeadYaw = 6, Sway = Turn(0)
        };
        var clips = Floats(b, s, 12, 2.4f, 1.9f);
        clips["attack1"] = Blow(b, s,
            s with
            {
                SpinePitch = -18, HeadPitch = -12, HipZ = -.2f, HipY = .2f, HandsYaw = 90, HandsPitch = 20,
                LX = -.3f, LY = .5f, Sway = Turn(1)
            },
            s with
            {
                SpinePitch = 36, HeadPitch = 14, HipZ = .3f, HandsYaw = 10, HandsPitch = 0, LZ = 1.6f,
                LY = .2f, LX = -.5f, Sway = Turn(2)
            },
            "throw", .46f, .12f);
        // The body sinks to HipY -.1 and then rises to .8, while the spine opens from 16 to -16
        // and the hands lift from -30 to 56.
        clips["attack2"] = Blow(b, s,
            s with
            {
                SpinePitch = 16, HeadPitch = 22, HandsYaw = 0, HandsPitch = -30, HandsReach = .8f,
                HipY = -.1f, LX = -.55f, Sway = Turn(2)
            },
            s with
            {
                SpinePitch = -16, HeadPitch = -22, HipY = .8f, HandsYaw = 70, HandsPitch = 56, HandsReach = 1,
                LX = .9f, LY = .5f, Sway = Turn(4)
            },
            "heal", .62f, .2f, .45f);
        return clips;
    }
}
