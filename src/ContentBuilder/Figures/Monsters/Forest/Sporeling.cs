/*
 * Builds the mushroom creature's mesh and its animation clips in code and hands both back in one
 * Model. Make fixes the proportions in a CreaturePlan, shapes the body, face, cap and limbs on a
 * builder begun from that plan, then passes the same plan to Moves for the clips. The builder
 * keeps the current bones and paint between calls, so a part takes whatever On and Paint set last,
 * and moving a call can change which bone a part follows. Most positions are plain numbers that
 * suit this plan, so a change to the plan often needs matching edits in the mesh.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.ForestColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A stout mushroom with a temper: butts with its cap, or bursts into spores.</summary>
public static class Sporeling
{
    public static Model Make()
    {
        var plan = new CreaturePlan
        {
            Thigh = .10f, Shin = .09f, Ankle = .06f, HipHalf = .11f, Waist = .12f, Ribs = .12f,
            Neck = .16f, ShoulderHalf = .21f, ShoulderUp = 0, Upper = .12f, Fore = .10f
        };
        var b = Sculpt.Begin(plan);
        const uint cap = 0xf04a3a, cream = 0xffe8c6;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(cream);
        // Rings run from the foot of the stem at y .10 up to .70, widest (.245) at .28, which
        // gives the stout belly. The face below is placed on this shape by x and y alone, so a new
        // outline here moves the ground under the eyes and mouth.
        b.Canvas(() => b.Tube([
            new(0, .10f, 0, .08f, .08f, 0xd9a878), new(0, .15f, .01f, .20f, .18f, 0xe9c596),
            new(0, .28f, .015f, .245f, .225f),
            new(0, .44f, .01f, .21f, .195f), new(0, .60f, 0, .16f, .15f), new(0, .70f, 0, .10f, .1f)
        ], 16));
        b.Mirrored(() =>
        {
            b.Paint(0x2a1830, 0, 0, 0).Decal(.088f, .42f, .046f, .064f, .006f);
            // The highlight fits inside the dark eye: it reaches x .102 + .015 = .117, while the
            // eye reaches .088 + .046 = .134. Move or shrink both together.
            b.Paint(0xffffff, 0, 1, 0).Decal(.102f, .448f, .015f, .020f, .010f);
            b.Paint(0x8a2a26, 0, 0, 0).Decal(.090f, .492f, .064f, .016f, .012f, .42f);
            b.Paint(0xff9a80, 0, .2f, 0).Decal(.155f, .35f, .030f, .018f, .006f);
        });
        // The mouth sits on the centre line at x 0, so it stays outside the mirrored block.
        b.Paint(0x7a2430, 0, 0, 0).Decal(0, .335f, .042f, .026f, .006f, MathF.PI, cut: -.1f);
        b.On(Bone.Head).Paint(cap, .3f);
        // Ring order matters more than height here: the line starts at the stem (y .575), drops
        // outward to the rim at .53, then climbs to the tip at 1.02. The first three rings make
        // the underside, and sorting them by y would fold the cap.
        b.Tube([
            new(0, .575f, 0, .13f, .13f, 0xffcf9a), new(0, .535f, .01f, .30f, .29f, 0xf0a878),
            new(0, .53f, .01f, .415f, .405f, 0xb8323a), new(0, .60f, 0, .435f, .425f), new(0, .71f, -.015f, .39f, .38f),
            new(0, .84f, -.04f, .27f, .265f), new(0, .95f, -.09f, .14f, .14f),
            new(0, 1.02f, -.15f, .01f, .01f, 0xff8a50)
        ], 20);
        b.Paint(0xfff4dc);
        // Each row gives a spot's yaw in degrees, height, distance from the axis, pitch in degrees
        // and radius. The first six dot the front and sides in two tiers, the last two the back.
        foreach (var (yaw, y, out_, pitch, r) in new[]
        {
            (-62f, .665f, .405f, 22f, .085f), (-14f, .70f, .385f, 28f, .07f), (34f, .655f, .41f, 20f, .09f),
            (84f, .70f, .39f, 28f, .065f), (-36f, .83f, .27f, 45f, .06f), (22f, .85f, .25f, 45f, .072f),
            (140f, .69f, .39f, 25f, .08f), (210f, .70f, .39f, 25f, .08f)
        })
        {
            // Sin and Cos need radians, while Spot is given the yaw in degrees. For the row with
            // yaw 34 and distance .41, a is .593 and the centre lands at x .559 * .422 = .236, z
            // .829 * .422 - .02 = .330. The extra .012 moves the spot outward from the listed
            // distance.
            float a = yaw * MathF.PI / 180;
            b.Spot(new(MathF.Sin(a) * (out_ + .012f), y + .01f, MathF.Cos(a) * (out_ + .012f) - .02f), yaw,
                pitch, r, r * .85f, .026f, 8);
        }
        // Both leaves share one root, which lies between the last two cap rings, so they must move
        // with the tip if the cap changes.
        b.Paint(Leaf).Leaf(new(0, .99f, -.13f), new(.09f, 1.10f, -.12f),
            new(.24f, 1.12f, -.10f), .07f, Vector3.UnitZ, Lime, .2f, 5);
        b.Leaf(new(0, .99f, -.13f), new(-.07f, 1.10f, -.16f),
            new(-.17f, 1.17f, -.20f), .06f, Vector3.UnitZ, Lime, .2f, 5);
        b.Mirrored(() =>
        {
            b.On(Bone.FootL).Paint(0x9a5a3c).Ball(new(.11f, .058f, .03f), new(.085f, .062f, .12f), 9, 5);
            b.On(Bone.ArmL, Bone.ForeL).Paint(cream);
            // Height comes from the rig and follows the plan, but the x values are fixed near
            // ShoulderHalf (.21). A wider shoulder needs them changed by hand.
            float s = b.Rig![Bone.ArmL].Y;
            b.Tube([
                new(.18f, s + .02f, 0, .03f, .03f), new(.21f, s - .05f, 0, .045f, .045f),
                new(.21f, s - .18f, 0, .066f, .066f),
                new(.21f, s - .25f, 0, .045f, .045f), new(.21f, s - .265f, 0, .005f, .005f)
            ], 8);
        });
        return new(plan, b.End(44, .8f), Moves(plan), 1, 0, HeadSize: .34f);
    }

    static Dictionary<string, Clip> Moves(CreaturePlan plan)
    {
        // The rest pose feeds both the common clips and the two attacks, so an edit here shifts
        // where each of them starts.
        var st = TwoLeggedMoves.Stand with
        {
            HipYaw = -4, SpinePitch = -6, HeadPitch = -12, HandLYaw = 76, HandRYaw = 70,
            HandLPitch = -58, HandRPitch = -50
        };
        var c = TwoLeggedMoves.Common(plan, new(st, Stride: .9f, Lift: .7f, Bounce: .18f, Waddle: 11, Step: .46f,
            Breath: 1.3f, Thick: .20f, Heavy: .85f));
        // The butt draws the hips back to -.7 and throws them to 2.3, three units of travel, while
        // Stretch turns from squashed (-.20) to long (.20).
        c["attack1"] = Gait.Blow(st,
            st with
            {
                HipZ = -.7f, HipY = -.25f, SpinePitch = -26, HeadPitch = -16, Stretch = -.20f,
                HandsYaw = 110, HandsPitch = 0
            },
            st with { HipZ = 2.3f, HipY = 1.2f, HipPitch = 34, SpinePitch = 34, HeadPitch = 24, Stretch = .20f,
                LY = 1.2f, RY = 1.0f, LZ = 1.0f, RZ = .6f, LPitch = 40, RPitch = 50, HandsYaw = 150, HandsPitch = -10 },
            stay: .10f);
        // The burst stays in place: it squashes to -.42, then springs to .30 with both feet off
        // the ground. Slower timing than the default is asked for through up and hold, and
        // "spores" names the moment for the clip.
        c["attack2"] = Gait.Blow(st,
            st with { Stretch = -.42f, HipY = -.3f, HeadPitch = 10, HandsYaw = 80, HandsPitch = -30 },
            st with { Stretch = .30f, HipY = .9f, LY = .9f, RY = .9f, LPitch = 40,
                RPitch = 40, SpinePitch = -8, HeadPitch = -14, HandsYaw = 80, HandsPitch = 60 },
            "spores", up: .5f, hold: .2f);
        return c;
    }
}
