/*
 * Builds the hornet's model from a winged skeleton plan, a mesh sculpted around that plan's bones,
 * and the clips that move it. Make hands the plan to Sculpt.Begin, then reads joint positions from
 * the builder's Rig and places the shapes by them. The builder keeps the last bones given to On
 * and the last Paint, so the order of the sculpting calls matters. Moves derives the common flying
 * clips and two attacks from a single hovering pose.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.ForestColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A fat wasp: stings with its whole body, or fans a gust.</summary>
public static class Hornet
{
    public static Model Make()
    {
        // The chain's three offsets run back and down from the hips and carry the abdomen. The
        // abdomen rings below follow the same line (the last offset is .09 down at z -.44, the
        // rings around it .06 to .09 down), so move both together.
        var plan = new WingedPlan
        {
            Thigh = .12f, Shin = .12f, Ankle = .02f, HipHalf = .09f, ShoulderHalf = .16f, Height = 1.08f,
            ChestAt = new(0, .05f, .10f),
            HeadAt = new(0, .02f, .19f),
            WingAt = new(.09f, .14f, -.03f),
            WingInner = .34f, Beat = 9, BeatSize = 30, Lift = .012f,
            Chains = [new(Bone.Tail0, Bone.Hips,
                [new(0, 0, -.10f), new(0, -.03f, -.28f), new(0, -.09f, -.44f)], 14, .2f)],
        };
        var b = Sculpt.Begin(plan);
        const uint honey = 0xffbe2e, black = 0x3a2438, fluff = 0xfff0c0;
        Vector3 hips = b.Rig![Bone.Hips], head = b.Rig[Bone.Head];
        float y = hips.Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(black)
            .Ball(new(0, y + .04f, .06f), new(.165f, .165f, .18f), 11, 5);
        b.On(Bone.Chest).Paint(fluff);
        // Nine tufts stand 40 degrees apart around the chest. For i = 0 the root is .07 out at z
        // .20 and the tip .24 out at z .08, so the ruff sweeps outward and back. The vector (-u,
        // x, 0) is the tangent of the circle, which lays each tuft's width along the ring.
        for (int i = 0; i < 9; i++)
        {
            float a = i * MathF.Tau / 9, x = MathF.Cos(a), u = MathF.Sin(a);
            b.Leaf(new(x * .07f, y + .06f + u * .07f, .20f), new(x * .17f, y + .06f + u * .17f, .18f),
                new(x * .24f, y + .06f + u * .24f, .08f), .075f, new(-u, x, 0), honey, .5f);
        }
        // striped abdomen that curls to sting
        b.On(Bone.Tail0, Bone.Tail1, Bone.Tail2).Paint(honey);
        // The last three stripe edges are pairs of nearly equal rings about .005 apart, one in
        // each colour. That keeps the change of colour within a narrow gap instead of spreading it
        // over a whole segment.
        b.Tube([
            new(0, y, -.06f, .05f, .05f, black), new(0, y, -.11f, .13f, .13f, black),
            new(0, y - .01f, -.17f, .19f, .19f, honey),
            new(0, y - .02f, -.255f, .225f, .22f, honey), new(0, y - .02f, -.26f, .227f, .222f, black),
            new(0, y - .035f, -.335f, .215f, .21f, black), new(0, y - .036f, -.34f, .215f, .21f, honey),
            new(0, y - .06f, -.42f, .175f, .17f, honey), new(0, y - .062f, -.425f, .172f, .168f, black),
            new(0, y - .09f, -.49f, .115f, .11f, black), new(0, y - .11f, -.53f, .04f, .04f, black)
        ], 12);
        // The sting starts at z -.51, inside the abdomen's closing rings, so no gap shows. It
        // still belongs to the tail bones chosen above and swings with them.
        b.Paint(0xff5a3c, .4f).Thorn(new(0, y - .10f, -.51f), new(0, y - .14f, -.61f),
            new(0, y - .22f, -.74f), .05f, 6, 0xffe0a0);
        b.On(Bone.Head).Paint(honey).Ball(head + new Vector3(0, 0, .03f), new(.155f, .145f, .13f), 10, 5);
        // Only left-hand bones and positive x are written here; Mirrored supplies the other side.
        b.Mirrored(() =>
        {
            b.Eye(head + new Vector3(.10f, .035f, .095f), 38, 8, .082f, 0x50e0d0, -24, .95f);
            b.Paint(black).Thorn(head + new Vector3(.045f, .11f, .07f), head + new Vector3(.10f, .25f, .14f),
                head + new Vector3(.17f, .27f, .27f), .02f);
            b.Thorn(head + new Vector3(.05f, -.09f, .12f), head + new Vector3(.085f, -.16f, .19f),
                head + new Vector3(.01f, -.19f, .23f), .032f);
            b.Paint(0xb4dcf0, .1f, .3f).On(Bone.ArmL, Bone.ForeL);
            // The side vector is the direction of a ring's first radius, here the thin one (.012),
            // which leaves the wide radius mostly upright.
            Vector3 w = b.Rig![Bone.ArmL], tilt = new(0, .55f, .83f); // the blades stand up, to show from the side
            b.Tube([
                new(w.X, w.Y, w.Z, .012f, .04f), new(w.X + .20f, w.Y + .03f, w.Z - .03f, .012f, .14f),
                new(w.X + .46f, w.Y + .06f, w.Z - .08f, .010f, .20f),
                new(w.X + .70f, w.Y + .08f, w.Z - .14f, .008f, .15f),
                new(w.X + .82f, w.Y, w.Z - .18f, .002f, .01f, 0x8adcf0)
            ], 6, 1, tilt);
            // The hind wing reaches .46 from the joint against .82 for the front one. It keeps the
            // same bones, so both beat together.
            b.Tube([
                new(w.X, w.Y - .02f, w.Z - .06f, .010f, .03f), new(w.X + .20f, w.Y - .02f, w.Z - .16f, .010f, .09f),
                new(w.X + .38f, w.Y - .02f, w.Z - .28f, .008f, .08f),
                new(w.X + .46f, w.Y - .02f, w.Z - .36f, .002f, .01f, 0x8adcf0)
            ], 5, 1, tilt);
            b.Paint(black).Limb(Bone.LegL, .035f, .028f, .018f, 5);
            var l = b.Rig[Bone.LegL];
            b.On(Bone.LegL).Thorn(l + new Vector3(.02f, -.02f, .12f), l + new Vector3(.10f, -.10f, .20f),
                l + new Vector3(.07f, -.22f, .22f), .025f);
        });
        // The mirrored block left LegL selected, so the chest has to be chosen again before this
        // crest.
        b.On(Bone.Chest).Paint(Leaf).Leaf(new(0, y + .19f, .04f), new(0, y + .30f, -.02f), new(0, y + .34f, -.16f),
            .07f, Vector3.UnitX, Lime, .3f);
        return new(plan, b.End(), Moves(plan), 1.0f, 0, HeadSize: .15f);
    }

    static Dictionary<string, Clip> Moves(WingedPlan plan)
    {
        // Poses are copied using with, so the shared Fly pose stays unchanged and whatever an
        // attack leaves out keeps its hovering value.
        var s = WingedMoves.Fly with
        {
            HipPitch = -12, SpinePitch = 4, HeadPitch = 12, HandsPitch = 46, HandsYaw = 30, TailPitch = -20
        };
        var c = WingedMoves.Common(s, .2f, plan.Height);
        // The sting comes from the whole body: the hips travel from z -.28 to .42 while the tail
        // turns from 44 to -100 degrees. HeadPitch 46 works against HipPitch -58 and keeps the
        // face from tipping away.
        c["attack1"] = Gait.Blow(s,
            s with { HipY = .22f, HipZ = -.28f, HipPitch = 14, HeadPitch = 10, TailPitch = 44, HandsPitch = 60 },
            s with
            {
                HipY = -.22f, HipZ = .42f, HipPitch = -58, HeadPitch = 46, TailPitch = -100, HandsPitch = 10,
                HandsYaw = 40, LZ = -.4f, RZ = -.4f
            },
            up: .36f, hold: .14f, fall: .10f);
        // Here the wings do the work, sweeping from pitch 80 to -34, while the hips move only .22
        // forward.
        c["attack2"] = Gait.Blow(s,
            s with { HipPitch = -44, HipZ = -.10f, HeadPitch = 34, HandsPitch = 80, HandsYaw = 40, TailPitch = -60 },
            s with
            {
                HipPitch = -20, HipZ = .12f, HipY = .08f, HeadPitch = 20, HandsPitch = -34,
                HandsYaw = -44, TailPitch = -40
            },
            "gust", up: .34f, fall: .1f, stay: .24f);
        return c;
    }
}
