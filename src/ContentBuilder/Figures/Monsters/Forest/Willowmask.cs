/*
 * Builds a hovering masked creature with a leaf gown, antlers and free hands, and the clips that
 * move it. Make reads hip, chest and head heights from the rig and stacks the gown, mask, crown
 * and face on them, then returns the mesh with the result of Moves. The builder remembers the last
 * bones and paint, and several calls lean on that, so parts cannot be reordered freely. Moves
 * takes the shared two-legged clips, puts a floating "move" in place of a walk and sets one
 * healing and one leaf attack.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.ForestColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A wooden mask in a gown of leaves that hovers and heals, or blows leaf blades.</summary>
public static class Willowmask
{
    public static Model Make()
    {
        // Hover lifts the body by .05, and the four chain points go with Tail0 to Tail3, which
        // carry the gown in place of visible legs. The points drift back to z -.18, as does the
        // core tube below.
        var plan = new CreaturePlan
        {
            Thigh = .30f, Shin = .30f, Ankle = .14f, HipHalf = .1f, Waist = .08f, Ribs = .10f,
            Neck = .12f, ShoulderHalf = .34f, ShoulderUp = .0f, Upper = .20f, Fore = .20f, Hover = .05f,
            Chains = [new(Bone.Tail0, Bone.Hips,
                [new(0, 0, -.02f), new(0, -.20f, -.05f), new(0, -.40f, -.10f), new(0, -.58f, -.18f)], 8, .2f)],
        };
        var b = Sculpt.Begin(plan);
        const uint wood = 0xb87a48, pale = 0xf0c890, glow = 0x9cff7a;
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        // gown: rings of hanging leaves over a dark core
        b.On(Bone.Chest, Bone.Hips, Bone.Tail0, Bone.Tail1, Bone.Tail2, Bone.Tail3).Paint(0x2f6a44);
        b.Tube([
            new(0, head + .05f, 0, .06f, .06f), new(0, chest, 0, .15f, .13f), new(0, hip, -.02f, .19f, .17f),
            new(0, hip - .25f, -.06f, .15f, .14f), new(0, hip - .48f, -.13f, .08f, .08f),
            new(0, hip - .68f, -.22f, .01f, .01f, Lime)
        ], 9);
        // Two rows of leaves, given as height, radius, length, count, colour and starting turn.
        // The different counts and the .3 turn keep the leaves of one row from lining up with
        // those of the other.
        foreach (var (y, r, l, n, color, turn) in new[]
        {
            (chest + .08f, .16f, .40f, 8, Leaf, .3f), (hip - .04f, .20f, .46f, 7, 0x3f8f46u, .0f)
        })
            for (int i = 0; i < n; i++)
            {
                // Spreads n leaves evenly round the circle: 8 leaves stand 45 degrees apart. back
                // is zero at chest height; the upper row gets (-.08) * .2 = -.016, a small step
                // forward, and the lower row a step backward that follows the slanting core. The
                // vector (z, 0, -x) runs along the circle, so the leaf lies flat against the gown.
                float a = i * MathF.Tau / n + turn, x = MathF.Sin(a), z = MathF.Cos(a), back = (chest - y) * .2f;
                b.Paint(color).Leaf(new(x * r * .7f, y, z * r * .7f - back),
                    new(x * r * 1.9f, y - l * .45f, z * r * 1.8f - back),
                    new(x * r * 2.0f, y - l, z * r * 1.9f - .05f - back), .105f, new(z, 0, -x), Lime, .16f);
            }
        // mask
        b.On(Bone.Head).Paint(wood, .1f);
        // The darker shell of the mask, drawn first; the pale face plate that follows is smaller
        // and sits further forward.
        b.Canvas(() => b.Tube([
            new(0, head - .18f, .16f, .03f, .03f, 0x7c4a30), new(0, head - .08f, .15f, .15f, .07f, 0x9a5c38),
            new(0, head + .08f, .12f, .25f, .12f), new(0, head + .28f, .08f, .27f, .13f),
            new(0, head + .41f, .04f, .17f, .09f, pale), new(0, head + .46f, .03f, .03f, .03f, pale)
        ], 16));
        b.Paint(0xffdca4, .1f);
        // This plate reaches z .215 at the chin against .16 for the shell, so the wood shows as a
        // rim around it. The eyes, brows and mouth are laid on after it.
        b.Canvas(() => b.Tube([
            new(0, head - .22f, .215f, .015f, .015f, wood), new(0, head - .10f, .195f, .12f, .05f),
            new(0, head + .08f, .175f, .215f, .085f), new(0, head + .27f, .13f, .235f, .10f),
            new(0, head + .38f, .09f, .16f, .07f), new(0, head + .42f, .08f, .02f, .02f)
        ], 16));
        // i runs from -2 to 2, so Abs shortens the leaves evenly to both sides: the middle tip
        // stands at head + .66, the outer ones at + .56. The remainder of -1 is -1 and not 0, so
        // both neighbours of the middle leaf get the second green.
        for (int i = -2; i <= 2; i++) // a crown of leaves
            b.Paint(i % 2 == 0 ? Leaf : 0x3f8f46u)
                .Leaf(new(i * .07f, head + .38f, .05f), new(i * .13f, head + .52f - MathF.Abs(i) * .02f, .04f),
                    new(i * .19f, head + .66f - MathF.Abs(i) * .05f, .01f), .075f, Vector3.UnitX, Lime, .25f);
        b.Mirrored(() =>
        {
            b.Paint(0x38203a, 0, 0, 0).Decal(.110f, head + .14f, .075f, .056f, .008f, .30f);
            // The glow is smaller than the dark socket and nearly shares its centre, which leaves
            // a dark ring around it.
            b.Paint(glow, 0, 1, 0).Decal(.108f, head + .135f, .044f, .034f, .014f, .30f);
            b.Paint(0xff6a4a, 0, .2f, 0).Decal(.105f, head + .255f, .080f, .018f, .008f, .40f);
            // The cheek mark has no Paint of its own and takes the red of the brow above.
            b.Decal(.165f, head + .035f, .022f, .05f, .008f, -.5f);
            b.Paint(wood).Thorn(new(.12f, head + .34f, .04f), new(.26f, head + .46f, .02f),
                new(.30f, head + .72f, -.02f), .045f, 5, pale);
            // The side branch starts close to the middle of the main antler, so it looks grown
            // from it. Move both together.
            b.Thorn(new(.23f, head + .44f, .02f), new(.35f, head + .48f, .03f),
                new(.45f, head + .60f, .05f), .030f, 4, pale);
            b.Paint(Leaf).Leaf(new(.28f, head + .62f, -.01f), new(.36f, head + .70f, 0),
                new(.44f, head + .82f, .03f), .065f, Vector3.UnitX, Lime);
            b.Leaf(new(.40f, head + .54f, .04f), new(.49f, head + .56f, .04f),
                new(.58f, head + .50f, .05f), .06f, Vector3.UnitY, Lime);
            // loose hands of twigs
            var h = b.Rig![Bone.HandL];
            // The hand is built around its bone's position, so it follows any change to the arm
            // lengths or shoulders in the plan.
            b.On(Bone.HandL).Paint(wood).Ball(h, new(.065f, .075f, .05f), 7, 4);
            // Three twig fingers spread as they go down: for i = 1 x grows from .035 to .07 while
            // y falls from -.04 to -.21, and z bends forward to .08.
            for (int i = -1; i <= 1; i++)
                b.Thorn(h + new Vector3(i * .035f, -.04f, 0), h + new Vector3(i * .06f, -.13f, .03f),
                    h + new Vector3(i * .07f, -.21f, .08f), .024f, 4, pale);
            b.Paint(Leaf).Leaf(h + new Vector3(0, .03f, 0), h + new Vector3(.03f, .13f, -.03f),
                h + new Vector3(.02f, .24f, -.08f), .06f, Vector3.UnitX, Lime);
        });
        // Head is chosen again because the block above last worked on the hand. The mark on the
        // forehead that follows relies on this choice too.
        b.Paint(0x5a2c2c, 0, 0, 0).On(Bone.Head).Decal(0, head - .01f, .05f, .038f, .008f);
        b.Paint(0xff6a4a, 0, .2f, 0).Decal(0, head + .30f, .022f, .05f, .008f);
        b.On(Bone.Chest).Paint(glow, 0, 1).Ball(new(0, chest - .02f, .21f), new(.05f, .065f, .05f), 7, 4);
        return new(plan, b.End(), Moves(plan), 1.08f, 0, HeadSize: .2f);
    }

    static Dictionary<string, Clip> Moves(CreaturePlan plan)
    {
        var s = TwoLeggedMoves.Stand with { HipY = 0, SpinePitch = 4, HeadPitch = 2,
            HandLYaw = 34, HandRYaw = 40, HandLPitch = -34, HandRPitch = 4, HandsReach = .95f };
        var c = TwoLeggedMoves.Common(plan, new(s, Thick: .2f, Breath: 2.2f));
        // Set after Common so that it stands under "move". The hands take the same wave with
        // opposite signs, so one pitches above -30 while the other is as far below it.
        c["move"] = Gait.Loop(1.3f, 4, t => s with { HipPitch = 14, HeadPitch = -10, HipRoll = Gait.Wave(t, 5),
            TailPitch = 34 + Gait.Wave(t, 14), HandsYaw = 80,
            HandLPitch = -30 + Gait.Wave(t, 10), HandRPitch = -30 - Gait.Wave(t, 10) });
        // The healing folds up first, with spine at 26 and hands low and close, then opens: spine
        // -16, hands at 62 and reach from .7 to 1.25. The long up and stay times make it slower
        // than the leaf attack, which passes none.
        c["attack2"] = Gait.Blow(s,
            s with
            {
                HipY = -.12f, SpinePitch = 26, HeadPitch = 20, HandsYaw = -8, HandsPitch = -50,
                HandsReach = .7f, TailPitch = 50
            },
            s with
            {
                HipY = .24f, SpinePitch = -16, HeadPitch = -22, HandsYaw = 60, HandsPitch = 62, HandsReach = 1.25f,
                TailPitch = -30, Stretch = .06f
            },
            "heal", up: .6f, hold: .2f, fall: .14f, stay: .5f);
        // The head turns against the hips, -46 with 44 and then 24 with -24, so the mask keeps
        // facing forward while the body twists behind it.
        c["attack1"] = Gait.Blow(s,
            s with
            {
                HipYaw = -46, HeadYaw = 44, HipZ = -.15f, HandRYaw = 90, HandRPitch = 20, HandLYaw = 50, HandLPitch = 30
            },
            s with { HipYaw = 24, HeadYaw = -24, HipZ = .22f, HipPitch = 12, HandRYaw = -6, HandRPitch = 4,
                HandRReach = 1.3f, HandLYaw = 4, HandLPitch = -6, HandLReach = 1.25f, TailPitch = 50 }, "leaves");
        return c;
    }
}
