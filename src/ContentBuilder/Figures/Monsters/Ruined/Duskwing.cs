/*
 * Makes a hovering bat-like figure with large ears and sheet wings, and its clips. Make plans a
 * winged skeleton, then covers it from body to head, and does ears, face, wings and legs once
 * inside Mirrored. Shapes take the bones and colour last set by On and Paint. Moves starts from
 * the common winged clips and adds a dive and a screech, both leaving from and returning to one
 * resting pose.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.RuinedColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Circles overhead and dives: more ears and wings than bat.</summary>
public static class Duskwing
{
    public static Model Make()
    {
        var plan = new WingedPlan
        {
            Thigh = .09f, Shin = .08f, Ankle = .02f, HipHalf = .07f, ShoulderHalf = .13f, Height = 1.3f,
            ChestAt = new(0, .02f, .12f),
            HeadAt = new(0, .06f, .05f),
            WingAt = new(.13f, .05f, 0),
            WingInner = .27f, BeatSize = 38, Lift = .03f,
            Parts = [FourLegs.Jaw()],
        };
        // Equal to the plan's Height. The body shapes use this number and the clips use the
        // plan's, so change both together.
        const float high = 1.3f;
        var b = Sculpt.Begin(plan, 1);
        const uint fur = 0xea9c94, skin = 0xffc8b4, web = 0xc8406c;
        var h = b.Rig![Bone.Head];
        b.On(Bone.Hips, Bone.Chest).Paint(fur);
        b.Tube([
            new(0, high - .20f, -.04f, .03f, .03f), new(0, high - .14f, -.02f, .12f, .12f),
            new(0, high, .04f, .185f, .175f), new(0, high + .12f, .08f, .17f, .16f),
            new(0, high + .2f, .09f, .06f, .06f)
        ], 9);
        // Starts at vertex 0 and so has to come before the ruff and the head, whose forward faces
        // would turn pale as well.
        b.Recolor(0, v => v.Normal.Z > .5f ? 0xffdcb8u : 0u);
        // ruff
        for (int i = 0; i < 5; i++)
        {
            // Five tufts from -1.1 to 1.1 radians, with i = 2 straight ahead. Sine gives the
            // sideways place and cosine the depth: at i = 4 the root lies at x = .134, z = .125.
            float a = (i - 2) * .55f;
            b.Paint(0xffdcb8).Horn(
                new(MathF.Sin(a) * .15f, high + .10f, .08f + MathF.Cos(a) * .10f),
                new(MathF.Sin(a) * .19f, high + .02f, .08f + MathF.Cos(a) * .17f),
                new(MathF.Sin(a) * .18f, high - .08f, .08f + MathF.Cos(a) * .16f), .06f, fur, 5);
        }
        b.On(Bone.Head).Paint(fur).Ball(h + new Vector3(0, .07f, .06f), new(.185f, .16f, .165f), 10, 6);
        b.Paint(skin).Tube([
            new(0, h.Y + .02f, h.Z + .19f, .085f, .06f), new(0, h.Y + .035f, h.Z + .25f, .055f, .045f, 0xffc0c8),
            new(0, h.Y + .05f, h.Z + .27f, .01f, .01f, 0x7a3a6a)
        ], 7);
        // The mouth hangs on Weapon, apart from the head, so that it can open.
        b.On(Bone.Weapon).Paint(0x7a2450)
            .Tube([new(0, h.Y - .03f, h.Z + .10f, .07f, .02f), new(0, h.Y - .035f, h.Z + .22f, .05f, .016f)], 6);
        b.Mirrored(() =>
        {
            // Needed at the top, because the shape before was bound to Weapon and this callback
            // itself ends on FootL.
            b.On(Bone.Head).Paint(fur);
            b.Tube([
                new(.09f, h.Y + .15f, h.Z + .02f, .05f, .03f), new(.17f, h.Y + .30f, h.Z, .115f, .03f),
                new(.25f, h.Y + .46f, h.Z - .03f, .075f, .02f), new(.32f, h.Y + .62f, h.Z - .08f, .004f, .004f)
            ], 6);
            // The inner ear follows the outer one but is narrower (.072 against .115 at the
            // middle) and about .03 further forward, so it lies on the front face.
            b.Paint(skin, 0, 0, 0).Tube([
                new(.11f, h.Y + .17f, h.Z + .045f, .02f, .012f), new(.175f, h.Y + .30f, h.Z + .028f, .072f, .012f),
                new(.25f, h.Y + .45f, h.Z - .005f, .042f, .01f), new(.30f, h.Y + .56f, h.Z - .04f, .004f, .004f)
            ], 4);
            b.Eye(new(.045f, h.Y + .07f, h.Z + .215f), new(.145f, h.Y + .135f, h.Z + .165f), .042f, 0xffe14a, .03f);
            // Placed a little in front of the eye and without glow, so the dark pupil stays
            // visible on it.
            b.Paint(0x2a1538, 0, 0, 0).Ball(new(.088f, h.Y + .10f, h.Z + .222f), new(.014f, .026f, .012f), 5, 3);
            b.Paint(0xfff8e8).Horn(new(.035f, h.Y - .0f, h.Z + .225f), new(.036f, h.Y - .05f, h.Z + .23f),
                new(.034f, h.Y - .095f, h.Z + .22f), .016f, 0, 4);
            // wing: a bony edge and a scalloped sheet
            float y = b.Rig![Bone.ArmL].Y, z = b.Rig[Bone.ArmL].Z;
            b.On(Bone.ArmL, Bone.ForeL, Bone.HandL).Paint(web);
            // The two edges are paired by index, seven points each. The trailing edge reaches
            // furthest back at .40 and .67 and draws in between, which makes the scallops. .40 is
            // the plan's .13 + .27, so a change to WingAt or WingInner means moving these points
            // too.
            b.Sheet(
                [
                    new(.08f, y, z + .05f), new(.24f, y, z + .13f), new(.40f, y, z + .21f),
                    new(.53f, y, z + .20f), new(.67f, y, z + .19f), new(.80f, y, z + .13f), new(.97f, y, z - .04f)
                ],
                [
                    new(.08f, y, z - .30f), new(.24f, y, z - .21f), new(.40f, y, z - .42f),
                    new(.53f, y, z - .22f), new(.67f, y, z - .36f), new(.80f, y, z - .13f), new(.97f, y, z - .10f)
                ], .008f, 0x8a2a58);
            // Runs along the leading edge of the sheet, .01 above it until the tip, and must be
            // moved with it.
            b.Paint(fur).Tube([
                new(.10f, y + .01f, z + .05f, .045f, .045f), new(.40f, y + .01f, z + .21f, .026f, .026f),
                new(.67f, y + .01f, z + .19f, .018f, .018f), new(.98f, y, z - .06f, .004f, .004f)
            ], 5, 1, Vector3.UnitZ);
            b.Paint(Ivory).Horn(new(.40f, y, z + .20f), new(.41f, y + .04f, z + .27f),
                new(.40f, y + .10f, z + .30f), .02f, 0, 4);
            b.Paint(0x9a4a54).Limb(Bone.LegL, .035f, .022f, .02f, 5);
            var foot = b.Rig[Bone.FootL];
            // The claw hangs from the foot joint itself in height as well as depth, since this
            // creature has no ground under it.
            b.On(Bone.FootL).Horn(foot, foot + new Vector3(0, -.03f, .03f),
                foot + new Vector3(0, -.08f, .02f), .024f, Ivory, 4);
        });
        return b.Done(plan, Moves(plan, b), 1.05f, .2f);
    }

    static Dictionary<string, Clip> Moves(WingedPlan plan, MeshBuilder b)
    {
        // The base of the clips below: what a pose does not set comes from here, such as the full
        // HandsReach of 1.
        var s = new Pose { HipPitch = -6, HandsReach = 1, HandsPitch = 12, LPitch = 20, RPitch = 20, Jaw = 0.15f };
        var clips = WingedMoves.Common(s, .2f, plan.Height);
        // Rises back to .29, hangs for a tenth of a second, then drops to -.39 by .60, a fall of
        // .68 that also carries it .60 forward. "bite" comes at .61, just after the lowest key,
        // while the jaw closes towards .70. Shifting these keys means shifting the events too.
        clips["attack1"] = new Clip(1.15f).Key(0, s)
            .Key(.32f, s with
            {
                HipY = 0.29f, HipZ = -0.16f, HipPitch = -30, HandsPitch = 58, Jaw = 0.5f, HeadPitch = 20
            }, Ease.Out)
            .Key(.42f, s with
            {
                HipY = 0.31f, HipZ = -0.17f, HipPitch = -24, HandsPitch = 64, Jaw = 0.6f, HeadPitch = 22
            })
            .Key(.60f, s with
            {
                HipY = -0.39f, HipZ = 0.44f, HipPitch = 34, HandsPitch = 30, HandsYaw = 40, Jaw = 1.15f, HeadPitch = -22
            }, Ease.In)
            .Key(.70f, s with { HipY = -0.34f, HipZ = 0.55f, HipPitch = 4, HandsPitch = -10, Jaw = -0.1f }, Ease.Out)
            .Key(1.15f, s)
            .On(.42f, "swing").On(.61f, "bite").On(.72f, "rest");
        // The screech hardly moves the body. Both poses derive from s, not from each other, so
        // HandsReach springs from .6 back to 1 and the wings open with the cry.
        clips["attack2"] = Blow(b, s,
            s with { HipPitch = -32, HipY = 0.08f, HeadPitch = -20, HandsYaw = -30, HandsPitch = 20, HandsReach = .6f },
            s with { HipPitch = 16, HeadPitch = 4, HandsPitch = 24, HandsYaw = 8, Jaw = 1.5f, HipZ = 0.08f },
            "screech", .5f, .09f, .45f);
        return clips;
    }
}
