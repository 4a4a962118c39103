/*
 * Builds a horned, masked raider with a cleaver, and its clips. Make describes the body, including
 * a hanging strip of fur on a bone chain, and Sculpt.Begin turns that into a builder with a
 * skeleton. Shapes are then added from the torso outwards; recolouring and face painting act on
 * geometry that already exists, so their place in the order matters. Moves needs only the plan,
 * varying one crouched stance into two attacks on top of the common two-legged clips, and the
 * Model is made from plan, finished mesh and clips.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.ForestColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A raider behind a horned bone mask: leaps in with its cleaver, or rips upwards.</summary>
public static class Bonemask
{
    public static Model Make()
    {
        // The chain's three points are offsets from the hips and follow the fur strip modelled
        // further down: .03, -.14 and -.28 here against rings at .05, -.12 and -.28. Move one and
        // the other has to follow, or the strip bends in the wrong places.
        var plan = new CreaturePlan
        {
            Thigh = .23f, Shin = .23f, Ankle = .08f, HipHalf = .12f, Waist = .12f, Ribs = .18f,
            Neck = .18f, ShoulderHalf = .27f, ShoulderUp = .12f, Upper = .25f, Fore = .26f, Grip = .12f,
            Chains = [new(Bone.Tail0, Bone.Hips, [new(0, .03f, -.15f), new(0, -.14f, -.2f), new(0, -.28f, -.22f)], 9)],
        };
        var b = Sculpt.Begin(plan);
        const uint hide = 0x7d52b8, dark = 0x47306e, bone = 0xfaedd0, fur = 0xd0652e;
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(hide);
        b.Tube([
            new(0, hip - .08f, 0, .10f, .1f), new(0, hip, 0, .14f, .12f), new(0, hip + .12f, .02f, .14f, .13f),
            new(0, chest, .02f, .215f, .18f), new(0, chest + .12f, -.01f, .24f, .18f),
            new(0, chest + .20f, -.01f, .13f, .11f), new(0, head, .02f, .07f, .07f)
        ], 12);
        // Starting at index 0 works because the torso is the only geometry so far. Later it would
        // tint other parts too. Normals facing forward get the light belly colour and those facing
        // back the dark one.
        b.Recolor(0, v => v.Normal.Z > .55f ? 0xc3a6ecu : v.Normal.Z < -.3f ? 0x5c3f8eu : 0u);
        b.Paint(0x6a4030).Tube([new(-.18f, chest + .15f, .12f, .02f, .03f), new(-.02f, chest, .215f, .02f, .03f),
            new(.15f, hip + .06f, .12f, .02f, .03f)], 5);
        b.On(Bone.Chest).Paint(fur);
        for (int i = 0; i < 9; i++)
        {
            // The middle tuft, i = 4, gets the angle pi and so points straight back. The others
            // spread .52 radians apart to 2.08 on either side, which leaves the throat free.
            float a = (i - 4) * .52f + MathF.PI, x = MathF.Sin(a), z = MathF.Cos(a);
            // The vector (z, 0, -x) is at right angles to the tuft's outward direction (x, z), as
            // x * z - z * x = 0, so each leaf lies broadside around the neck. Even tufts hang to
            // chest + .02 and odd ones only to chest + .08, for a ragged edge.
            b.Leaf(new(x * .10f, chest + .25f, z * .09f), new(x * .24f, chest + .23f, z * .20f),
                new(x * .36f, chest + (i % 2 == 0 ? .02f : .08f), z * .30f), .10f, new(z, 0, -x), 0xf09a48, .5f, 5);
        }
        b.On(Bone.Head).Paint(dark).Ball(new(0, head + .14f, 0), new(.155f, .16f, .16f), 10, 5);
        b.Paint(bone, .2f);
        // The decals that follow give x and y but no depth, so they rely on the mask being built
        // inside Canvas before them.
        b.Canvas(() => b.Tube([
            new(0, head - .07f, .155f, .03f, .025f), new(0, head + .01f, .13f, .085f, .07f),
            new(0, head + .12f, .06f, .165f, .14f), new(0, head + .23f, .04f, .155f, .135f),
            new(0, head + .30f, .02f, .05f, .05f)
        ], 13));
        b.Mirrored(() =>
        {
            b.Paint(0x2a1530, 0, 0, 0).Decal(.066f, head + .135f, .054f, .040f, .005f, -.45f);
            // The eye is smaller than the dark patch painted just before it, .028 by .019 against
            // .054 by .040, so a dark rim remains. Drawing them in the other order would put the
            // patch on top of the list instead.
            b.Paint(0xffd23c, 0, 1, 0).Decal(.064f, head + .13f, .028f, .019f, .010f, -.45f);
            b.Paint(0xe0382c, 0, .3f, 0).Decal(.088f, head + .05f, .014f, .048f, .005f, .2f);
            b.Paint(bone, .3f).Tube([
                new(.11f, head + .22f, .02f, .05f, .05f), new(.24f, head + .26f, 0, .044f, .044f),
                new(.33f, head + .38f, .04f, .030f, .030f, 0xe0a868),
                new(.29f, head + .54f, .13f, .002f, .002f, 0x8a5038)
            ], 6);
            b.Paint(hide).Limb(Bone.LegL, .105f, .072f, .052f, 8);
            b.On(Bone.FootL).Paint(dark).Tube([
                new(.12f, .05f, -.07f, .03f, .03f), new(.12f, .055f, 0, .07f, .055f),
                new(.125f, .04f, .13f, .09f, .04f), new(.125f, .03f, .20f, .02f, .015f)
            ], 7);
            b.Paint(hide).Limb(Bone.ArmL, .10f, .072f, .06f, 8);
            // The arm pieces take x from the plan and height from the hand bone, so they follow a
            // change of build. The feet above use a fixed .12, equal to HipHalf, and do not.
            float h = b.Rig![Bone.HandL].Y, x = plan.ShoulderHalf;
            b.On(Bone.ForeL).Paint(0x6a4030).Tube([
                new(x, h + .03f, 0, .066f, .066f), new(x, h + .06f, 0, .08f, .08f),
                new(x, h + .16f, 0, .088f, .09f), new(x, h + .18f, 0, .07f, .07f)
            ], 8);
            b.On(Bone.HandL).Paint(dark).Ball(new(x, h - .02f, .01f), new(.07f, .075f, .08f), 8, 4);
        });
        b.On(Bone.Hips).Paint(0x6a4030).Hoop(new(0, hip + .04f, 0), .145f, .13f, .03f, 9);
        b.Paint(Leaf).Leaf(new(0, hip + .03f, .13f), new(0, hip - .12f, .17f),
            new(0, hip - .30f, .16f), .11f, Vector3.UnitX, Lime);
        // The strip is bound to all three bones of the chain, which lets it bend as the chain
        // swings.
        b.On(Bone.Tail0, Bone.Tail1, Bone.Tail2).Paint(fur).Tube([
            new(0, hip + .05f, -.13f, .13f, .03f), new(0, hip - .12f, -.20f, .16f, .03f),
            new(0, hip - .28f, -.22f, .13f, .025f), new(0, hip - .40f, -.23f, .02f, .01f, 0xf09a48)
        ], 5);
        // From here coordinates count from the weapon bone, so the handle can be written around
        // zero.
        b.Place = Matrix4x4.CreateTranslation(b.Rig[Bone.Weapon]); b.On(Bone.Weapon);
        b.Paint(0x6a4030).Bar(new(0, -.16f, 0), new(0, .28f, 0), .028f);
        b.Flat = true;
        // The blade starts at .20, inside the handle that ends at .28, so no gap shows. It is at
        // most .024 thick, and its rings sit off-centre towards positive z: at .62 it spans -.07
        // to .25, which makes that side the cutting edge.
        b.Paint(0xc4cce0, .6f).Tube([
            new(0, .20f, .02f, .018f, .05f), new(0, .30f, .06f, .024f, .11f), new(0, .62f, .09f, .022f, .16f),
            new(0, .78f, .06f, .014f, .10f), new(0, .86f, -.06f, .002f, .003f)
        ], 4);
        b.Flat = false;
        // Flat and Place are both builder settings, and both are put back before the mesh is
        // finished.
        b.Place = Matrix4x4.Identity;
        return new(plan, b.End(48), Moves(plan), 1.05f, .85f, 0xff6a4a);
    }

    static Dictionary<string, Clip> Moves(CreaturePlan plan)
    {
        // A low crouch with the head tipped back against the bent spine, -22 against 26, so the
        // mask keeps looking ahead.
        var s = TwoLeggedMoves.Stand with { HipY = -.16f, SpinePitch = 26, HeadPitch = -22, LZ = .32f, RZ = -.26f,
            LX = .2f, RX = .2f, HandRYaw = 24, HandRPitch = -16, HandRReach = .78f,
            WPitch = 64, WYaw = 0, TailPitch = -8 };
        var c = TwoLeggedMoves.Common(plan, new(s, Stride: .62f, Lift: .26f, Step: .54f));
        // The leap is in HipZ, from -.12 to .75, with the left foot reaching to 1.15 so that the
        // body lands over its legs. The times are lengths, not points on a clock: .58 up, .14 hold
        // and .11 fall put the blow at .83.
        c["attack1"] = Gait.Blow(s,
            s with { HipY = .02f, HipZ = -.12f, LZ = .3f, RZ = -.3f, SpinePitch = -24, HeadPitch = 14, HandRYaw = 12,
                HandRPitch = 100, HandRReach = .95f, HandLYaw = 20, HandLPitch = 90, WPitch = 150,
                WYaw = 0, Grip = 1, TailPitch = 40 },
            s with { HipY = -.36f, HipZ = .75f, LZ = 1.15f, RZ = .15f, RPitch = 40, SpinePitch = 48, HeadPitch = -30,
                HandRYaw = -4, HandRPitch = -12, HandRReach = 1, WPitch = -6, WYaw = 0, Grip = 1, TailPitch = -50 },
            up: .58f, hold: .14f,
            fall: .11f, stay: .26f);
        // The rip comes from below, with WPitch rising from -18 to 66. In the wind-up hips and
        // spine turn away by 46 + 30 = 76 and HeadYaw 62 turns back against them, so the mask
        // stays nearly on the target. With up at .26 it gives less than half the warning of the
        // leap.
        c["attack2"] = Gait.Blow(s,
            s with { HipY = -.34f, HipYaw = -46, SpinePitch = 34, SpineYaw = -30, HeadYaw = 62, HandRYaw = 60,
                HandRPitch = -44, HandRReach = .9f, WPitch = -18, WYaw = -160, HandLYaw = 0, HandLPitch = -10 },
            s with { HipY = .04f, HipZ = .4f, LZ = .7f, RZ = -.1f, RPitch = 40, HipYaw = 20, SpinePitch = -14,
                SpineYaw = 20, HeadYaw = -20, HeadPitch = 0, HandRYaw = 0, HandRPitch = 56, HandRReach = 1,
                WPitch = 66, WYaw = 0, HandLYaw = 100, HandLPitch = -30, TailPitch = 50 }, up: .26f, hold: .08f);
        return c;
    }
}
