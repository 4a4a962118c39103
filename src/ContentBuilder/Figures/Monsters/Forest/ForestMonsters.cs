/*
 * Builds six forest creatures entirely in code. Each public method fills in a plan of bone
 * lengths, opens a sculpting builder on it, lays coloured shapes over the named bones and returns
 * a model made of the plan, the finished mesh and a set of clips. The clips come from a private
 * method that takes the same plan, asks a helper for the common moves of that body type and then
 * writes its own attacks over them. The builder keeps its current bones, paint and placement from
 * one statement to the next, so the order of the sculpting lines matters. The methods share
 * nothing but the colour constants.
 */
using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>The six kinds of the forest. Each wears something green that grows.</summary>
public static class ForestMonsters
{
    /// <summary>
    /// Colours are written as 0xRRGGBB. Inside this class the plain names bind to these constants,
    /// not to the equal ones in ForestColors, so a change there alone does not recolour these
    /// models. Leaf and Lime are used by all six, Ivory for the boar's tusks.
    /// </summary>
    const uint Leaf = 0x5fae3a, Lime = 0xb4e04a, Ivory = 0xfff0d0;

    /// <summary>A stout mushroom with a temper: butts with its cap, or bursts into spores.</summary>
    public static Model Sporeling()
    {
        // These lengths place the bones only. The body, face and cap below use literal heights, so
        // longer legs here would lift the skeleton but leave those shapes where they are; only the
        // arms read their height from the rig.
        var plan = new CreaturePlan
        {
            Thigh = .10f, Shin = .09f, Ankle = .06f, HipHalf = .11f, Waist = .12f, Ribs = .12f,
            Neck = .16f, ShoulderHalf = .21f, ShoulderUp = 0, Upper = .12f, Fore = .10f
        };
        // Begin has to come before any read of b.Rig, since it gives the builder its skeleton. Rig
        // is declared nullable, which is why its first read in a method or lambda carries a "!".
        var b = Sculpt.Begin(plan);
        const uint cap = 0xf04a3a, cream = 0xffe8c6;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(cream);
        // The body is wrapped in Canvas ahead of the face because the decals that follow give an x
        // and a y but no depth. Keep the canvas before its decals. Rings without a colour of their
        // own take the current paint.
        b.Canvas(() => b.Tube([
            new(0, .10f, 0, .08f, .08f, 0xd9a878), new(0, .15f, .01f, .20f, .18f, 0xe9c596),
            new(0, .28f, .015f, .245f, .225f),
            new(0, .44f, .01f, .21f, .195f), new(0, .60f, 0, .16f, .15f), new(0, .70f, 0, .10f, .1f)
        ], 16));
        // The lambda describes one side only, at positive x and with the L bones, and Mirrored
        // supplies the other. Anything that should appear once, such as the mouth, has to stay
        // outside it.
        b.Mirrored(() =>
        {
            b.Paint(0x2a1830, 0, 0, 0).Decal(.088f, .42f, .046f, .064f, .006f);
            // The fifth number grows from .006 for the dark eye to .010 for this glint, which
            // keeps the glint in front of the eye it overlaps.
            b.Paint(0xffffff, 0, 1, 0).Decal(.102f, .448f, .015f, .020f, .010f);
            b.Paint(0x8a2a26, 0, 0, 0).Decal(.090f, .492f, .064f, .016f, .012f, .42f);
            b.Paint(0xff9a80, 0, .2f, 0).Decal(.155f, .35f, .030f, .018f, .006f);
        });
        // The sixth argument is an angle in radians: MathF.PI turns the mouth shape upside down,
        // and the .42 of the brow above is about 24 degrees.
        b.Paint(0x7a2430, 0, 0, 0).Decal(0, .335f, .042f, .026f, .006f, MathF.PI, cut: -.1f);
        b.On(Bone.Head).Paint(cap, .3f);
        // The rings start under the cap, at radius .13 and height .575, run out and slightly down
        // to .415 at .53, and only then climb to the tip. One tube thus makes both the underside
        // and the top. The centre drifts from z .01 to -.15, so the tip leans backwards.
        b.Tube([
            new(0, .575f, 0, .13f, .13f, 0xffcf9a), new(0, .535f, .01f, .30f, .29f, 0xf0a878),
            new(0, .53f, .01f, .415f, .405f, 0xb8323a), new(0, .60f, 0, .435f, .425f), new(0, .71f, -.015f, .39f, .38f),
            new(0, .84f, -.04f, .27f, .265f), new(0, .95f, -.09f, .14f, .14f),
            new(0, 1.02f, -.15f, .01f, .01f, 0xff8a50)
        ], 20);
        b.Paint(0xfff4dc);
        // Each row holds yaw in degrees, height, distance from the axis, pitch and radius. The
        // distances follow the cap as it narrows, .405 at height .665 but .25 at .85, so a change
        // to the cap's rings means changing these rows as well.
        foreach (var (yaw, y, out_, pitch, r) in new[]
        {
            (-62f, .665f, .405f, 22f, .085f), (-14f, .70f, .385f, 28f, .07f), (34f, .655f, .41f, 20f, .09f),
            (84f, .70f, .39f, 28f, .065f), (-36f, .83f, .27f, 45f, .06f), (22f, .85f, .25f, 45f, .072f),
            (140f, .69f, .39f, 25f, .08f), (210f, .70f, .39f, 25f, .08f)
        })
        {
            // Sin and Cos need radians, while Spot below is handed the yaw in degrees, so both
            // forms are kept.
            float a = yaw * MathF.PI / 180;
            // Yaw 0 faces +z. The row (-14, .70, .385) gives a reach of .397 and lands at x -.096,
            // y .71, z .365. The .012 lifts the spot clear of the surface, and the -.02 follows
            // the cap's backward lean.
            b.Spot(new(MathF.Sin(a) * (out_ + .012f), y + .01f, MathF.Cos(a) * (out_ + .012f) - .02f), yaw,
                pitch, r, r * .85f, .026f, 8);
        }
        b.Paint(Leaf).Leaf(new(0, .99f, -.13f), new(.09f, 1.10f, -.12f),
            new(.24f, 1.12f, -.10f), .07f, Vector3.UnitZ, Lime, .2f, 5);
        // This second leaf names no paint or bones: it still has the Leaf green and the Head bone
        // set above, so it moves with the cap.
        b.Leaf(new(0, .99f, -.13f), new(-.07f, 1.10f, -.16f),
            new(-.17f, 1.17f, -.20f), .06f, Vector3.UnitZ, Lime, .2f, 5);
        b.Mirrored(() =>
        {
            b.On(Bone.FootL).Paint(0x9a5a3c).Ball(new(.11f, .058f, .03f), new(.085f, .062f, .12f), 9, 5);
            b.On(Bone.ArmL, Bone.ForeL).Paint(cream);
            // The arm hangs from the shoulder height in the rig, but its x of .21 is a literal
            // equal to the plan's ShoulderHalf. Change the two together or the arm leaves its
            // bone.
            float s = b.Rig![Bone.ArmL].Y;
            // One tube is bound to both arm bones so that it can bend at the elbow. The last ring
            // shrinks to .005 to close the end, which stands in for a hand.
            b.Tube([
                new(.18f, s + .02f, 0, .03f, .03f), new(.21f, s - .05f, 0, .045f, .045f),
                new(.21f, s - .18f, 0, .066f, .066f),
                new(.21f, s - .25f, 0, .045f, .045f), new(.21f, s - .265f, 0, .005f, .005f)
            ], 8);
        });
        return new(plan, b.End(44, .8f), SporelingMoves(plan), 1, 0, HeadSize: .34f);
    }

    static Dictionary<string, Clip> SporelingMoves(CreaturePlan plan)
    {
        // "with" makes a changed copy, so the shared Stand pose stays as it is. The later poses
        // are built from st in the same way, and a field they don't name keeps its stance value.
        var st = TwoLeggedMoves.Stand with
        {
            HipYaw = -4, SpinePitch = -6, HeadPitch = -12, HandLYaw = 76, HandRYaw = 70,
            HandLPitch = -58, HandRPitch = -50
        };
        // Common returns the dictionary that the attacks are then written into, so it has to run
        // first. Assigning by key replaces an entry of the same name instead of failing.
        var c = TwoLeggedMoves.Common(plan, new(st, Stride: .9f, Lift: .7f, Bounce: .18f, Waddle: 11, Step: .46f,
            Breath: 1.3f, Thick: .20f, Heavy: .85f));
        // Blow takes the stance, the wind-up and the strike, in that order. Here the hips go from
        // -.7 to 2.3 along z while the spine swings from -26 to 34 degrees, which throws the cap
        // forward.
        c["attack1"] = Gait.Blow(st,
            st with
            {
                HipZ = -.7f, HipY = -.25f, SpinePitch = -26, HeadPitch = -16, Stretch = -.20f,
                HandsYaw = 110, HandsPitch = 0
            },
            st with { HipZ = 2.3f, HipY = 1.2f, HipPitch = 34, SpinePitch = 34, HeadPitch = 24, Stretch = .20f,
                LY = 1.2f, RY = 1.0f, LZ = 1.0f, RZ = .6f, LPitch = 40, RPitch = 50, HandsYaw = 150, HandsPitch = -10 },
            stay: .10f);
        // Squashes to -.42 and then shoots up to .30, with both feet leaving the ground. It passes
        // the name "spores" where attack1 passes none and so gets Blow's default.
        c["attack2"] = Gait.Blow(st,
            st with { Stretch = -.42f, HipY = -.3f, HeadPitch = 10, HandsYaw = 80, HandsPitch = -30 },
            st with { Stretch = .30f, HipY = .9f, LY = .9f, RY = .9f, LPitch = 40,
                RPitch = 40, SpinePitch = -8, HeadPitch = -14, HandsYaw = 80, HandsPitch = 60 },
            "spores", up: .5f, hold: .2f);
        return c;
    }

    /// <summary>A raider behind a horned bone mask: leaps in with its cleaver, or rips upwards.</summary>
    public static Model Bonemask()
    {
        // The chain hangs three bones, Tail0 to Tail2, from the hips, one for each point, and the
        // points are offsets from the hips. The fur flap sculpted below runs through nearly the
        // same offsets, so move both together.
        var plan = new CreaturePlan
        {
            Thigh = .23f, Shin = .23f, Ankle = .08f, HipHalf = .12f, Waist = .12f, Ribs = .18f,
            Neck = .18f, ShoulderHalf = .27f, ShoulderUp = .12f, Upper = .25f, Fore = .26f, Grip = .12f,
            Chains = [new(Bone.Tail0, Bone.Hips, [new(0, .03f, -.15f), new(0, -.14f, -.2f), new(0, -.28f, -.22f)], 9)],
        };
        var b = Sculpt.Begin(plan);
        const uint hide = 0x7d52b8, dark = 0x47306e, bone = 0xfaedd0, fur = 0xd0652e;
        // Heights are read from the rig, so the body shapes move with the plan when its leg or
        // torso lengths change.
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(hide);
        b.Tube([
            new(0, hip - .08f, 0, .10f, .1f), new(0, hip, 0, .14f, .12f), new(0, hip + .12f, .02f, .14f, .13f),
            new(0, chest, .02f, .215f, .18f), new(0, chest + .12f, -.01f, .24f, .18f),
            new(0, chest + .20f, -.01f, .13f, .11f), new(0, head, .02f, .07f, .07f)
        ], 12);
        // Starts at vertex 0 and so tests all that has been sculpted so far, which is only the
        // torso; run later it would repaint the strap and fur too. Normals within about 57 degrees
        // of straight ahead turn light, those facing back turn dark, and 0 leaves the paint alone.
        b.Recolor(0, v => v.Normal.Z > .55f ? 0xc3a6ecu : v.Normal.Z < -.3f ? 0x5c3f8eu : 0u);
        // The strap's middle point sits at z .215, just ahead of the chest's front there, .02 +
        // .18 = .20. A deeper chest would swallow it.
        b.Paint(0x6a4030).Tube([new(-.18f, chest + .15f, .12f, .02f, .03f), new(-.02f, chest, .215f, .02f, .03f),
            new(.15f, hip + .06f, .12f, .02f, .03f)], 5);
        b.On(Bone.Chest).Paint(fur);
        for (int i = 0; i < 9; i++)
        {
            // The middle leaf, i = 4, has angle pi and points straight back. The others fan out
            // .52 radians apart, up to 2.08 to each side, which leaves about 120 degrees open at
            // the front for the mask.
            float a = (i - 4) * .52f + MathF.PI, x = MathF.Sin(a), z = MathF.Cos(a);
            // The vector (z, 0, -x) is at right angles to the leaf's outward direction (x, 0, z),
            // so each leaf lies broadside around the neck. Tips alternate between .02 and .08
            // above the chest for a ragged edge.
            b.Leaf(new(x * .10f, chest + .25f, z * .09f), new(x * .24f, chest + .23f, z * .20f),
                new(x * .36f, chest + (i % 2 == 0 ? .02f : .08f), z * .30f), .10f, new(z, 0, -x), 0xf09a48, .5f, 5);
        }
        b.On(Bone.Head).Paint(dark).Ball(new(0, head + .14f, 0), new(.155f, .16f, .16f), 10, 5);
        b.Paint(bone, .2f);
        // The ring centres move from z .155 at the chin to .02 at the crown, so the mask juts
        // forward at the bottom while the dark ball behind it shows at the back of the head.
        b.Canvas(() => b.Tube([
            new(0, head - .07f, .155f, .03f, .025f), new(0, head + .01f, .13f, .085f, .07f),
            new(0, head + .12f, .06f, .165f, .14f), new(0, head + .23f, .04f, .155f, .135f),
            new(0, head + .30f, .02f, .05f, .05f)
        ], 13));
        b.Mirrored(() =>
        {
            b.Paint(0x2a1530, 0, 0, 0).Decal(.066f, head + .135f, .054f, .040f, .005f, -.45f);
            b.Paint(0xffd23c, 0, 1, 0).Decal(.064f, head + .13f, .028f, .019f, .010f, -.45f);
            b.Paint(0xe0382c, 0, .3f, 0).Decal(.088f, head + .05f, .014f, .048f, .005f, .2f);
            b.Paint(bone, .3f).Tube([
                new(.11f, head + .22f, .02f, .05f, .05f), new(.24f, head + .26f, 0, .044f, .044f),
                new(.33f, head + .38f, .04f, .030f, .030f, 0xe0a868),
                new(.29f, head + .54f, .13f, .002f, .002f, 0x8a5038)
            ], 6);
            // Limb is given the first bone of the leg and three radii that narrow downwards. The
            // shapes after it name their own bones again with On.
            b.Paint(hide).Limb(Bone.LegL, .105f, .072f, .052f, 8);
            b.On(Bone.FootL).Paint(dark).Tube([
                new(.12f, .05f, -.07f, .03f, .03f), new(.12f, .055f, 0, .07f, .055f),
                new(.125f, .04f, .13f, .09f, .04f), new(.125f, .03f, .20f, .02f, .015f)
            ], 7);
            b.Paint(hide).Limb(Bone.ArmL, .10f, .072f, .06f, 8);
            // The arm hangs straight down in the sculpting pose, so the hand has the shoulder's x.
            // The bracer is measured up from the hand, .03 to .18, and fits the plan's .26
            // forearm.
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
        b.On(Bone.Tail0, Bone.Tail1, Bone.Tail2).Paint(fur).Tube([
            new(0, hip + .05f, -.13f, .13f, .03f), new(0, hip - .12f, -.20f, .16f, .03f),
            new(0, hip - .28f, -.22f, .13f, .025f), new(0, hip - .40f, -.23f, .02f, .01f, 0xf09a48)
        ], 5);
        // Moves the origin to the weapon bone, so the handle and blade below are given relative to
        // the grip: the handle runs from .16 below it to .28 above.
        b.Place = Matrix4x4.CreateTranslation(b.Rig[Bone.Weapon]); b.On(Bone.Weapon);
        b.Paint(0x6a4030).Bar(new(0, -.16f, 0), new(0, .28f, 0), .028f);
        b.Flat = true;
        // The rings are thin in x and broad in z, up to .022 by .16, and with four sides and flat
        // shading they read as a forged blade. It starts at .20, inside the handle's top at .28,
        // so no gap shows.
        b.Paint(0xc4cce0, .6f).Tube([
            new(0, .20f, .02f, .018f, .05f), new(0, .30f, .06f, .024f, .11f), new(0, .62f, .09f, .022f, .16f),
            new(0, .78f, .06f, .014f, .10f), new(0, .86f, -.06f, .002f, .003f)
        ], 4);
        b.Flat = false;
        // Place and Flat stay in force until set back, so any shape added after the cleaver would
        // otherwise be shifted to the weapon bone or get hard facets.
        b.Place = Matrix4x4.Identity;
        return new(plan, b.End(48), BonemaskMoves(plan), 1.05f, .85f, 0xff6a4a);
    }

    static Dictionary<string, Clip> BonemaskMoves(CreaturePlan plan)
    {
        // The spine leans 26 degrees forward and the head tips 22 back, so the mask still looks
        // ahead. The feet are staggered, .32 in front and .26 behind.
        var s = TwoLeggedMoves.Stand with { HipY = -.16f, SpinePitch = 26, HeadPitch = -22, LZ = .32f, RZ = -.26f,
            LX = .2f, RX = .2f, HandRYaw = 24, HandRPitch = -16, HandRReach = .78f,
            WPitch = 64, WYaw = 0, TailPitch = -8 };
        var c = TwoLeggedMoves.Common(plan, new(s, Stride: .62f, Lift: .26f, Step: .54f));
        // An overhead chop: the weapon's pitch falls from 150 to -6 while the hips drop from .02
        // to -.36 and lunge to .75. The rise of .58 and hold of .14 give the player .72 of warning
        // before a fall of .11.
        c["attack1"] = Gait.Blow(s,
            s with { HipY = .02f, HipZ = -.12f, LZ = .3f, RZ = -.3f, SpinePitch = -24, HeadPitch = 14, HandRYaw = 12,
                HandRPitch = 100, HandRReach = .95f, HandLYaw = 20, HandLPitch = 90, WPitch = 150,
                WYaw = 0, Grip = 1, TailPitch = 40 },
            s with { HipY = -.36f, HipZ = .75f, LZ = 1.15f, RZ = .15f, RPitch = 40, SpinePitch = 48, HeadPitch = -30,
                HandRYaw = -4, HandRPitch = -12, HandRReach = 1, WPitch = -6, WYaw = 0, Grip = 1, TailPitch = -50 },
            up: .58f, hold: .14f,
            fall: .11f, stay: .26f);
        // The rip upwards warns for only .26 + .08 = .34, less than half as long as the chop. In
        // the wind-up hips and spine twist by -76 together and the head turns 62 back, which keeps
        // the face near the target.
        c["attack2"] = Gait.Blow(s,
            s with { HipY = -.34f, HipYaw = -46, SpinePitch = 34, SpineYaw = -30, HeadYaw = 62, HandRYaw = 60,
                HandRPitch = -44, HandRReach = .9f, WPitch = -18, WYaw = -160, HandLYaw = 0, HandLPitch = -10 },
            s with { HipY = .04f, HipZ = .4f, LZ = .7f, RZ = -.1f, RPitch = 40, HipYaw = 20, SpinePitch = -14,
                SpineYaw = 20, HeadYaw = -20, HeadPitch = 0, HandRYaw = 0, HandRPitch = 56, HandRReach = 1,
                WPitch = 66, WYaw = 0, HandLYaw = 100, HandLPitch = -30, TailPitch = 50 }, up: .26f, hold: .08f);
        return c;
    }

    /// <summary>A boar with a hedge on its back: scrapes the ground and charges, or tosses with its tusks.</summary>
    public static Model Thornboar()
    {
        // The front legs, Upper and Fore, add up to .32 against .29 for the hind ones. The tail
        // chain has two points and so uses two bones, Tail0 and Tail1.
        var plan = new FourLegsPlan
        {
            Thigh = .15f, Shin = .14f, Upper = .17f, Fore = .15f,
            Ankle = .07f, HipHalf = .15f, ShoulderHalf = .20f, Length = .56f,
            NeckAt = new(0, .12f, .16f),
            HeadAt = new(0, -.02f, .12f),
            Chains = [new(Bone.Tail0, Bone.Hips, [new(0, .22f, -.24f), new(0, .26f, -.36f)])],
        };
        var b = Sculpt.Begin(plan);
        const uint hide = 0x96583c, dark = 0x5c3236, snout = 0xf29a88;
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y;
        // The whole position is kept, not just the height, because the head sits in front of the
        // body and its shapes need the z as well.
        Vector3 head = b.Rig[Bone.Head];
        b.On(Bone.Hips, Bone.Chest).Paint(hide);
        // This tube runs along z from rump to breast, so the two radii of a ring are its half
        // width and half height here, unlike in the upright bodies.
        b.Tube([
            new(0, hip + .10f, -.56f, .05f, .05f), new(0, hip + .08f, -.50f, .17f, .17f),
            new(0, hip + .07f, -.30f, .25f, .23f), new(0, chest + .06f, 0, .27f, .27f),
            new(0, chest + .12f, .24f, .30f, .32f), new(0, chest + .12f, .42f, .24f, .25f),
            new(0, chest + .10f, .52f, .10f, .12f)
        ], 14);
        // Lightens the belly, where normals point down, and darkens the back. It comes before the
        // breast leaves and the head, which keep their own colours because they don't exist yet.
        b.Recolor(0, v => v.Normal.Y < -.2f ? 0xe0a878u : v.Normal.Y > .55f ? dark : 0u);
        for (int i = 0; i < 9; i++) // a shaggy breast and cheeks
        {
            // The y is a negated cosine, so the middle leaf, i = 4, points straight down and the
            // outer two, at 1.44 radians, almost sideways. The vector (-y, x, 0) lies across each
            // leaf.
            float a = (i - 4) * .36f, x = MathF.Sin(a), y = -MathF.Cos(a);
            b.Paint(i % 2 == 0 ? dark : 0xb87048u).Leaf(new(x * .22f, chest + .10f + y * .20f, .40f),
                new(x * .31f, chest + .08f + y * .29f, .36f), new(x * .34f, chest + .02f + y * .37f, .20f), .085f,
                new(-y, x, 0), 0xe0a878, .4f);
        }
        b.On(FourLegs.Neck, Bone.Head).Paint(hide);
        b.Tube([
            new(0, head.Y + .02f, head.Z - .16f, .17f, .18f), new(0, head.Y + .02f, head.Z, .20f, .20f),
            new(0, head.Y - .04f, head.Z + .16f, .14f, .14f), new(0, head.Y - .07f, head.Z + .29f, .095f, .09f),
            new(0, head.Y - .07f, head.Z + .31f, .06f, .06f)
        ], 12);
        b.On(Bone.Head).Paint(snout).Tube([
            new(0, head.Y - .065f, head.Z + .28f, .09f, .085f), new(0, head.Y - .06f, head.Z + .32f, .115f, .10f),
            new(0, head.Y - .06f, head.Z + .355f, .095f, .08f)
        ], 10);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(0x6a2430, 0, 0, 0)
                .Spot(new(.04f, head.Y - .055f, head.Z + .36f), 0, 0, .02f, .032f, .008f, 5);
            b.Paint(Ivory, .3f).Tube([
                new(.08f, head.Y - .12f, head.Z + .16f, .045f, .045f),
                new(.20f, head.Y - .13f, head.Z + .26f, .045f, .045f),
                new(.27f, head.Y - .02f, head.Z + .36f, .033f, .033f),
                new(.24f, head.Y + .15f, head.Z + .42f, .002f, .002f, 0xffc070)
            ], 6);
            b.Eye(new(.135f, head.Y + .075f, head.Z + .115f), 50, 18, .052f, 0xffc830, -26);
            // The inner end is .05 lower than the outer one, which gives the boar its scowl.
            b.Paint(dark).Bar(new(.06f, head.Y + .115f, head.Z + .17f),
                new(.20f, head.Y + .165f, head.Z + .06f), .026f, .02f);
            b.Leaf(new(.13f, head.Y + .13f, head.Z - .06f), new(.24f, head.Y + .18f, head.Z - .10f),
                new(.33f, head.Y + .12f, head.Z - .16f), .075f, Vector3.UnitZ, snout, .3f);
            b.Paint(hide).Limb(Bone.ArmL, .125f, .075f, .055f, 8);
            b.Limb(Bone.LegL, .13f, .075f, .052f, 8);
            // The front feet of a four-legged rig are the Hand bones, so one loop makes both
            // hooves. Only x and z come from the rig: the hoof starts at height 0, on the ground.
            foreach (var foot in new[] { Bone.HandL, Bone.FootL })
            {
                var f = b.Rig![foot];
                b.On(foot).Paint(0x3c2434).Tube([
                    new(f.X, 0, f.Z + .02f, .075f, .085f), new(f.X, .06f, f.Z + .01f, .065f, .07f),
                    new(f.X, .10f, f.Z, .05f, .05f)
                ], 7);
            }
        });
        // a hedge of leaves with thorns that lean back
        b.On(Bone.Hips, Bone.Chest);
        // Seven steps run from the neck at z .44 to the rump at -.42; 6f keeps the division from
        // being whole-numbered. The length peaks near t = .25: .25 for the first leaf, .283 for
        // the second and third, .15 for the last. The first also sits .05 lower, behind the head.
        for (int i = 0; i < 7; i++)
        {
            float t = i / 6f, z = .44f - t * .86f, y = chest + .40f - t * .13f - (i == 0 ? .05f : 0),
                l = .30f - MathF.Abs(t - .25f) * .20f;
            b.Paint(Leaf).Leaf(new(0, y - .07f, z), new(0, y + l * .5f, z - .10f),
                new(0, y + l, z - .24f), .10f, Vector3.UnitZ, Lime, .5f, 5);
            // Adds a shorter leaf on each side of the crest, in alternating greens. The sides are
            // done by sign, since this loop runs outside Mirrored and the centre leaf must not be
            // doubled.
            for (int side = -1; side <= 1; side += 2)
                b.Paint(i % 2 == 0 ? 0x3f8f46u : Leaf)
                    .Leaf(new(side * .08f, y - .08f, z), new(side * .17f, y + l * .2f, z - .08f),
                        new(side * .25f, y + l * .45f, z - .22f), .10f, Vector3.UnitZ, Lime, .35f);
        }
        // Placed outside Mirrored, so the pink ball sits on one side of the hedge only.
        b.Paint(0xff5a8a).Ball(new(.10f, chest + .44f, .12f), new(.055f, .05f, .055f), 7, 3);
        b.On(Bone.Tail0, Bone.Tail1).Paint(dark)
            .Thorn(new(0, hip + .20f, -.50f), new(0, hip + .27f, -.62f), new(0, hip + .20f, -.74f), .035f);
        return new(plan, b.End(), ThornboarMoves(plan), 1.12f, 0, HeadSize: .2f);
    }

    static Dictionary<string, Clip> ThornboarMoves(FourLegsPlan plan)
    {
        var s = FourLeggedMoves.Stand with { HeadPitch = 8, HipPitch = 2 };
        var c = FourLeggedMoves.Common(plan, s, step: .5f, stride: .55f, lift: .3f, flex: 8, thick: .24f);
        // scrapes twice, then gallops with its head down; the game moves it from "run" on
        var low = s with
        {
            HipZ = -.45f, HipY = -.32f, HipPitch = 8, HeadPitch = 26, PawLZ = .25f, PawRZ = .1f,
            LZ = -.3f, RZ = -.1f, TailPitch = 60
        };
        // One scrape drags the right paw from .5 in front, where it is raised to .35, back to -.5
        // near the ground. Both poses build on low, so the head stays down between the strokes.
        var scrape = low with { PawRZ = -.5f, PawRY = .06f, PawRPitch = 50, HeadPitch = 34 };
        // Keys go in by rising time. The paw strikes at .40 and .60, and at .68 the body draws
        // back to -.6 just before the charge.
        var rush = new Clip(1.75f).Key(0, s).Key(.2f, low, Ease.Out)
            .Key(.30f, low with { PawRZ = .5f, PawRY = .35f }).Key(.40f, scrape, Ease.In).Key(.50f,
                low with { PawRZ = .5f, PawRY = .35f }).Key(.60f, scrape, Ease.In).Key(.68f, low with { HipZ = -.6f });
        // Samples the gallop in 13 keys from .76 to 1.36 while its phase i / 6 goes from 0 to 2.
        // Linear easing joins the samples, as any other would make the run pulse. Key's result is
        // dropped, so this relies on Key adding to rush itself.
        for (int i = 0; i <= 12; i++)
            rush.Key(.76f + i * .05f,
                FourLeggedMoves.Run(s with { HeadPitch = 30, HipZ = .3f }, FourLeggedMoves.Gaits.Gallop,
                    i / 6f, .8f, .4f, 13), Ease.Linear);
        // The events are tied to the keys by time alone: "run" at .72 falls between the crouch at
        // .68 and the first gallop key at .76, and "rest" at 1.5 follows the rearing stop at 1.42.
        // Shift the keys and these must be shifted by hand.
        c["attack1"] = rush
            .Key(1.42f, s with
            {
                HipZ = .5f, HeadPitch = -26, HipPitch = -14, PawLY = .4f, PawRY = .3f, PawLZ = .4f, PawRZ = .3f
            }, Ease.Out)
            .Key(1.75f, s)
            .On(.30f, "warn").On(.72f, "run").On(1.5f, "rest");
        // The head dips to 30 and snaps up to -52, a toss of 82 degrees, while the hips pitch back
        // and both front paws leave the ground.
        c["attack2"] = Gait.Blow(s,
            s with { HipZ = -.2f, HipY = -.36f, HipPitch = 8, HeadPitch = 30, HeadYaw = 24, SpinePitch = 8 },
            s with { HipZ = .5f, HipPitch = -20, HipY = .10f, HeadPitch = -52, HeadYaw = -14, SpinePitch = -12,
                PawLY = .7f, PawLZ = .7f, PawRY = .5f, PawRZ = .5f, LZ = .1f, RZ = .2f, TailPitch = 60 });
        return c;
    }

    /// <summary>A fat wasp: stings with its whole body, or fans a gust.</summary>
    public static Model Hornet()
    {
        // The abdomen is a chain of three bones behind the hips, so it can curl under for the
        // sting. Its points are offsets from the hips, and the striped tube below follows the same
        // line.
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
        for (int i = 0; i < 9; i++)
        {
            // Nine leaves stand 40 degrees apart in a full circle around the z axis and sweep back
            // from z .20 to .08, a ruff behind the face. The vector (-u, x, 0) is the circle's
            // tangent, so each leaf lies broadside.
            float a = i * MathF.Tau / 9, x = MathF.Cos(a), u = MathF.Sin(a);
            b.Leaf(new(x * .07f, y + .06f + u * .07f, .20f), new(x * .17f, y + .06f + u * .17f, .18f),
                new(x * .24f, y + .06f + u * .24f, .08f), .075f, new(-u, x, 0), honey, .5f);
        }
        // striped abdomen that curls to sting
        b.On(Bone.Tail0, Bone.Tail1, Bone.Tail2).Paint(honey);
        // Stripes change at pairs of rings almost in the same place, such as honey at z -.255 and
        // black at -.26. Colours blend between rings, so the narrow gap gives a sharp edge where a
        // single ring would leave a smear.
        b.Tube([
            new(0, y, -.06f, .05f, .05f, black), new(0, y, -.11f, .13f, .13f, black),
            new(0, y - .01f, -.17f, .19f, .19f, honey),
            new(0, y - .02f, -.255f, .225f, .22f, honey), new(0, y - .02f, -.26f, .227f, .222f, black),
            new(0, y - .035f, -.335f, .215f, .21f, black), new(0, y - .036f, -.34f, .215f, .21f, honey),
            new(0, y - .06f, -.42f, .175f, .17f, honey), new(0, y - .062f, -.425f, .172f, .168f, black),
            new(0, y - .09f, -.49f, .115f, .11f, black), new(0, y - .11f, -.53f, .04f, .04f, black)
        ], 12);
        b.Paint(0xff5a3c, .4f).Thorn(new(0, y - .10f, -.51f), new(0, y - .14f, -.61f),
            new(0, y - .22f, -.74f), .05f, 6, 0xffe0a0);
        b.On(Bone.Head).Paint(honey).Ball(head + new Vector3(0, 0, .03f), new(.155f, .145f, .13f), 10, 5);
        b.Mirrored(() =>
        {
            b.Eye(head + new Vector3(.10f, .035f, .095f), 38, 8, .082f, 0x50e0d0, -24, .95f);
            b.Paint(black).Thorn(head + new Vector3(.045f, .11f, .07f), head + new Vector3(.10f, .25f, .14f),
                head + new Vector3(.17f, .27f, .27f), .02f);
            b.Thorn(head + new Vector3(.05f, -.09f, .12f), head + new Vector3(.085f, -.16f, .19f),
                head + new Vector3(.01f, -.19f, .23f), .032f);
            // The wings are bound to the arm bones, which is why the hand angles in the hornet's
            // poses drive them.
            b.Paint(0xb4dcf0, .1f, .3f).On(Bone.ArmL, Bone.ForeL);
            // The tilt raises the broad side of each blade by about 33 degrees from the z axis.
            Vector3 w = b.Rig![Bone.ArmL], tilt = new(0, .55f, .83f); // the blades stand up, to show from the side
            b.Tube([
                new(w.X, w.Y, w.Z, .012f, .04f), new(w.X + .20f, w.Y + .03f, w.Z - .03f, .012f, .14f),
                new(w.X + .46f, w.Y + .06f, w.Z - .08f, .010f, .20f),
                new(w.X + .70f, w.Y + .08f, w.Z - .14f, .008f, .15f),
                new(w.X + .82f, w.Y, w.Z - .18f, .002f, .01f, 0x8adcf0)
            ], 6, 1, tilt);
            // The hind wing starts .02 lower and .06 further back than the front one and reaches
            // .46 instead of .82, so the two don't lie in each other.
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
        b.On(Bone.Chest).Paint(Leaf).Leaf(new(0, y + .19f, .04f), new(0, y + .30f, -.02f), new(0, y + .34f, -.16f),
            .07f, Vector3.UnitX, Lime, .3f);
        return new(plan, b.End(), HornetMoves(plan), 1.0f, 0, HeadSize: .15f);
    }

    static Dictionary<string, Clip> HornetMoves(WingedPlan plan)
    {
        var s = WingedMoves.Fly with
        {
            HipPitch = -12, SpinePitch = 4, HeadPitch = 12, HandsPitch = 46, HandsYaw = 30, TailPitch = -20
        };
        // Unlike the walkers' helpers, this one gets the stance and only the height from the plan.
        var c = WingedMoves.Common(s, .2f, plan.Height);
        // The tail whips from 44 to -100 degrees while the hips tip from 14 to -58. The head
        // pitches 46 the other way, so the hornet still faces what it stings.
        c["attack1"] = Gait.Blow(s,
            s with { HipY = .22f, HipZ = -.28f, HipPitch = 14, HeadPitch = 10, TailPitch = 44, HandsPitch = 60 },
            s with
            {
                HipY = -.22f, HipZ = .42f, HipPitch = -58, HeadPitch = 46, TailPitch = -100, HandsPitch = 10,
                HandsYaw = 40, LZ = -.4f, RZ = -.4f
            },
            up: .36f, hold: .14f, fall: .10f);
        // The wings are raised to 80 and beat down to -34, a sweep of 114 degrees that carries the
        // "gust".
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

    /// <summary>A squirrel in an acorn's hat: throws its nut, or lashes with its tail.</summary>
    public static Model Nutslinger()
    {
        // The great tail uses the Cape bones because Tail0 belongs to the nut, a separate part
        // hung below the left hand. That part is driven by the pose's Thrown value, which only the
        // strike of attack1 sets.
        var plan = new CreaturePlan
        {
            Thigh = .14f, Shin = .13f, Ankle = .06f, HipHalf = .11f, Waist = .10f, Ribs = .12f,
            Neck = .14f, ShoulderHalf = .17f, ShoulderUp = .06f, Upper = .16f, Fore = .16f,
            Chains = [new(Bone.Cape0, Bone.Hips,
                [new(0, .02f, -.16f), new(0, .16f, -.36f), new(0, .44f, -.44f), new(0, .72f, -.34f)], 34, .16f)],
            Parts = [new(Bone.Tail0, Bone.HandL, new(0, -.13f, .02f), Drive.Thrown, Full: 0)],
        };
        var b = Sculpt.Begin(plan);
        const uint fur = 0xe0682c, pale = 0xffe2b4, dark = 0x8e3a28, nut = 0xc98a34;
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(fur);
        b.Tube([
            new(0, hip - .10f, 0, .08f, .08f), new(0, hip - .03f, .01f, .18f, .17f),
            new(0, hip + .10f, .01f, .175f, .165f),
            new(0, chest + .04f, 0, .14f, .13f), new(0, chest + .14f, 0, .08f, .08f)
        ], 13);
        b.Recolor(0, v => v.Normal.Z > .5f ? pale : 0u);
        b.On(Bone.Head).Paint(fur);
        // Remembers where the head's vertices begin, so that the muzzle can be recoloured without
        // touching the body.
        int first = b.Vertices.Count;
        b.Canvas(() => b.Tube([
            new(0, head - .03f, .02f, .09f, .09f), new(0, head + .03f, .03f, .19f, .17f),
            new(0, head + .12f, .02f, .20f, .19f), new(0, head + .22f, 0, .17f, .17f),
            new(0, head + .30f, 0, .06f, .06f)
        ], 16));
        // Starting from first matters: the body lies below head + .10 as well, so from 0 this
        // looser limit of .2 would spread the pale belly much further round the sides.
        b.Recolor(first, v => v.Pos.Y < head + .10f && v.Normal.Z > .2f ? pale : 0u);
        b.Paint(pale).Ball(new(0, head + .055f, .19f), new(.075f, .055f, .06f), 8, 4);
        b.Paint(0x4a1c28).Ball(new(0, head + .085f, .245f), new(.026f, .02f, .02f), 6, 3);
        b.Mirrored(() =>
        {
            b.Paint(0x2a1830, 0, 0, 0).Decal(.090f, head + .145f, .040f, .054f, .006f);
            b.Paint(0xffffff, 0, 1, 0).Decal(.102f, head + .165f, .014f, .018f, .010f);
            b.Paint(dark, 0, 0, 0).Decal(.092f, head + .212f, .050f, .013f, .010f, .36f);
            // The ears lean outwards to x .20, past the hat's brim as it narrows, so their tips
            // show beside it.
            b.Paint(fur).Leaf(new(.12f, head + .22f, -.01f), new(.18f, head + .36f, -.02f),
                new(.20f, head + .50f, -.05f), .075f, Vector3.UnitX, dark, .4f, 5);
            b.Limb(Bone.LegL, .125f, .075f, .05f, 7);
            b.On(Bone.FootL).Paint(dark).Ball(new(.11f, .04f, .07f), new(.07f, .045f, .15f), 7, 4);
            b.Paint(fur).Limb(Bone.ArmL, .062f, .052f, .045f, 7);
            b.On(Bone.HandL).Paint(dark).Ball(b.Rig![Bone.HandL], new(.055f, .055f, .055f), 7, 4);
        });
        // acorn hat with a stalk, leaf scarf
        b.On(Bone.Head).Paint(0x7c5230).Tube([
            new(0, head + .23f, 0, .14f, .14f), new(0, head + .215f, 0, .215f, .21f),
            new(0, head + .27f, 0, .205f, .20f), new(0, head + .36f, -.01f, .13f, .13f),
            new(0, head + .39f, -.01f, .03f, .03f), new(0, head + .47f, -.03f, .02f, .02f)
        ], 12);
        b.On(Bone.Chest).Paint(Leaf).Hoop(new(0, head - .02f, 0), .115f, .11f, .035f, 9);
        b.Leaf(new(.05f, head - .03f, .10f), new(.08f, head - .13f, .17f),
            new(.06f, head - .25f, .17f), .06f, Vector3.UnitX, Lime);
        // the great tail
        b.On(Bone.Cape0, Bone.Cape1, Bone.Cape2, Bone.Cape3).Paint(fur);
        // The first six rings stay close to the chain's offsets from the hips. The last two curl
        // forward beyond its final point, so they have no bone of their own and ride on the
        // chain's end.
        b.Tube([
            new(0, hip + .01f, -.12f, .04f, .04f, dark), new(0, hip + .07f, -.28f, .13f, .11f),
            new(0, hip + .24f, -.42f, .19f, .15f), new(0, hip + .46f, -.46f, .22f, .17f),
            new(0, hip + .68f, -.42f, .21f, .18f), new(0, hip + .86f, -.30f, .16f, .14f, 0xffa050),
            new(0, hip + .92f, -.17f, .09f, .08f, pale), new(0, hip + .87f, -.08f, .02f, .02f, pale)
        ], 11);
        // the nut
        var hand = b.Rig[Bone.Tail0];
        // Despite its name, hand is the place of the nut's own bone, so the nut is built around
        // the point it moves with. Its rings run from the pointed end at the bottom to the widest
        // at .03.
        b.On(Bone.Tail0).Paint(nut, .4f).Tube([
            new(0 + hand.X, hand.Y - .15f, hand.Z, .01f, .01f, 0xffd890),
            new(hand.X, hand.Y - .09f, hand.Z, .09f, .09f), new(hand.X, hand.Y + .03f, hand.Z, .115f, .115f)
        ], 12);
        // The cup begins at .02 with radius .13, below and outside the nut's last ring of .115,
        // and so hides the open top.
        b.Paint(0x7c5230).Tube([
            new(hand.X, hand.Y + .02f, hand.Z, .13f, .13f), new(hand.X, hand.Y + .07f, hand.Z, .12f, .12f),
            new(hand.X, hand.Y + .11f, hand.Z, .05f, .05f), new(hand.X, hand.Y + .15f, hand.Z, .015f, .015f)
        ], 9);
        return new(plan, b.End(), NutslingerMoves(plan), 1.06f, 0, HeadSize: .2f);
    }

    static Dictionary<string, Clip> NutslingerMoves(CreaturePlan plan)
    {
        var s = TwoLeggedMoves.Stand with { SpinePitch = 12, HeadPitch = -10, HandLYaw = 34,
            HandLPitch = -4, HandLReach = .9f, HandRYaw = 16, HandRPitch = -20, HandRReach = .7f };
        var c = TwoLeggedMoves.Common(plan,
            new(s, Stride: .8f, Lift: .5f, Bounce: .12f, Step: .40f, Breath: 1.1f, Thick: .17f, Heavy: .85f));
        // A throw with the left hand, the one that holds the nut. Hips and spine wind up by 66
        // degrees and unwind to -52, and the head turns against them each time to stay on the
        // target.
        c["attack1"] = Gait.Blow(s,
            s with { HipYaw = 44, HipZ = -.4f, SpinePitch = -24, SpineYaw = 22, HeadYaw = -56,
                HeadPitch = 6, RY = .5f, RZ = .7f, RPitch = -20, HandLYaw = 62, HandLPitch = 60, HandsReach = 1,
                HandRYaw = -10, HandRPitch = 20, TailPitch = -30 },
            s with { HipYaw = -26, HipZ = .4f, HipY = -.2f, RZ = .9f, LZ = -.2f, LY = .1f, LPitch = 40,
                SpinePitch = 36, SpineYaw = -26, HeadYaw = 44, HeadPitch = -20, HandLYaw = -10,
                HandLPitch = 0, HandLReach = 1, HandRYaw = 90, HandRPitch = -30, Thrown = 1, TailPitch = 40 },
            "throw", fall: .07f);
        // A full spin: the yaw goes 66, -170, -196 and ends at -372, one whole turn beyond -12.
        // Ending on a small angle would make the squirrel unwind backwards. "hit" and "rest" share
        // their times with keys, so move them together.
        c["attack2"] = new Clip(1.0f).Key(0, s)
            .Key(.26f, s with
            {
                HipYaw = 60, HipY = -.3f, SpinePitch = 30, HeadYaw = -70, TailYaw = -40, TailPitch = -60
            }, Ease.Out)
            .Key(.34f, s with
            {
                HipYaw = 66, HipY = -.34f, SpinePitch = 32, HeadYaw = -70, TailYaw = -50, TailPitch = -90
            })
            .Key(.50f, s with { HipYaw = -170, HipZ = .4f, HipY = .3f, LY = .5f, RY = .4f, SpinePitch = 34,
                HeadPitch = 0, TailPitch = -96, TailYaw = 20, HandsYaw = 80, HandRPitch = -20 }, Ease.In)
            .Key(.64f, s with
            {
                HipYaw = -196, HipZ = .4f, SpinePitch = 30, TailPitch = -104, TailYaw = 30, HandsYaw = 80
            }, Ease.Out)
            .Key(1.0f, s with { HipYaw = -372 })
            .On(.36f, "swing").On(.50f, "hit").On(.64f, "rest");
        return c;
    }

    /// <summary>A wooden mask in a gown of leaves that hovers and heals, or blows leaf blades.</summary>
    public static Model Willowmask()
    {
        // No legs or arms are sculpted for this one. The leg lengths, .30 + .30 + .14, only hold
        // the mask up, and the gown hangs on a chain of four bones in their place.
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
        // Each row is one ring of leaves: height, radius, length, count, colour and starting
        // angle. The .3 turns the upper ring so that its leaves don't line up with the lower one.
        foreach (var (y, r, l, n, color, turn) in new[]
        {
            (chest + .08f, .16f, .40f, 8, Leaf, .3f), (hip - .04f, .20f, .46f, 7, 0x3f8f46u, .0f)
        })
            for (int i = 0; i < n; i++)
            {
                // The lower a ring hangs, the further back it shifts, as the core beneath bends
                // towards negative z. The upper ring, .08 above the chest, moves forward by .016.
                float a = i * MathF.Tau / n + turn, x = MathF.Sin(a), z = MathF.Cos(a), back = (chest - y) * .2f;
                b.Paint(color).Leaf(new(x * r * .7f, y, z * r * .7f - back),
                    new(x * r * 1.9f, y - l * .45f, z * r * 1.8f - back),
                    new(x * r * 2.0f, y - l, z * r * 1.9f - .05f - back), .105f, new(z, 0, -x), Lime, .16f);
            }
        // mask
        b.On(Bone.Head).Paint(wood, .1f);
        b.Canvas(() => b.Tube([
            new(0, head - .18f, .16f, .03f, .03f, 0x7c4a30), new(0, head - .08f, .15f, .15f, .07f, 0x9a5c38),
            new(0, head + .08f, .12f, .25f, .12f), new(0, head + .28f, .08f, .27f, .13f),
            new(0, head + .41f, .04f, .17f, .09f, pale), new(0, head + .46f, .03f, .03f, .03f, pale)
        ], 16));
        b.Paint(0xffdca4, .1f);
        // A paler face in front of the wooden one: at head + .08 it sits at z .175 instead of .12
        // and is .215 wide instead of .25, so the wood shows as a rim. The decals follow this
        // second canvas.
        b.Canvas(() => b.Tube([
            new(0, head - .22f, .215f, .015f, .015f, wood), new(0, head - .10f, .195f, .12f, .05f),
            new(0, head + .08f, .175f, .215f, .085f), new(0, head + .27f, .13f, .235f, .10f),
            new(0, head + .38f, .09f, .16f, .07f), new(0, head + .42f, .08f, .02f, .02f)
        ], 16));
        // The outer leaves lean out and end lower: the middle tip is at .66, the outermost at .66
        // - .10 = .56. The remainder of -1 is -1 in C#, so testing for 0 still alternates the
        // greens correctly.
        for (int i = -2; i <= 2; i++) // a crown of leaves
            b.Paint(i % 2 == 0 ? Leaf : 0x3f8f46u)
                .Leaf(new(i * .07f, head + .38f, .05f), new(i * .13f, head + .52f - MathF.Abs(i) * .02f, .04f),
                    new(i * .19f, head + .66f - MathF.Abs(i) * .05f, .01f), .075f, Vector3.UnitX, Lime, .25f);
        b.Mirrored(() =>
        {
            b.Paint(0x38203a, 0, 0, 0).Decal(.110f, head + .14f, .075f, .056f, .008f, .30f);
            b.Paint(glow, 0, 1, 0).Decal(.108f, head + .135f, .044f, .034f, .014f, .30f);
            b.Paint(0xff6a4a, 0, .2f, 0).Decal(.105f, head + .255f, .080f, .018f, .008f, .40f);
            b.Decal(.165f, head + .035f, .022f, .05f, .008f, -.5f);
            b.Paint(wood).Thorn(new(.12f, head + .34f, .04f), new(.26f, head + .46f, .02f),
                new(.30f, head + .72f, -.02f), .045f, 5, pale);
            // Branches off near the middle of the horn above, which passes (.26, .46), and keeps
            // its wood paint.
            b.Thorn(new(.23f, head + .44f, .02f), new(.35f, head + .48f, .03f),
                new(.45f, head + .60f, .05f), .030f, 4, pale);
            b.Paint(Leaf).Leaf(new(.28f, head + .62f, -.01f), new(.36f, head + .70f, 0),
                new(.44f, head + .82f, .03f), .065f, Vector3.UnitX, Lime);
            b.Leaf(new(.40f, head + .54f, .04f), new(.49f, head + .56f, .04f),
                new(.58f, head + .50f, .05f), .06f, Vector3.UnitY, Lime);
            // loose hands of twigs
            var h = b.Rig![Bone.HandL];
            // The hand is placed at its bone with nothing joining it to the body, and its three
            // twigs spread from .035 to .07 apart as they reach the tips.
            b.On(Bone.HandL).Paint(wood).Ball(h, new(.065f, .075f, .05f), 7, 4);
            for (int i = -1; i <= 1; i++)
                b.Thorn(h + new Vector3(i * .035f, -.04f, 0), h + new Vector3(i * .06f, -.13f, .03f),
                    h + new Vector3(i * .07f, -.21f, .08f), .024f, 4, pale);
            b.Paint(Leaf).Leaf(h + new Vector3(0, .03f, 0), h + new Vector3(.03f, .13f, -.03f),
                h + new Vector3(.02f, .24f, -.08f), .06f, Vector3.UnitX, Lime);
        });
        // The mirrored block ended on the hand bone, so Head has to be named again or the mouth
        // would move with the hand.
        b.Paint(0x5a2c2c, 0, 0, 0).On(Bone.Head).Decal(0, head - .01f, .05f, .038f, .008f);
        b.Paint(0xff6a4a, 0, .2f, 0).Decal(0, head + .30f, .022f, .05f, .008f);
        b.On(Bone.Chest).Paint(glow, 0, 1).Ball(new(0, chest - .02f, .21f), new(.05f, .065f, .05f), 7, 4);
        return new(plan, b.End(), WillowmaskMoves(plan), 1.08f, 0, HeadSize: .2f);
    }

    static Dictionary<string, Clip> WillowmaskMoves(CreaturePlan plan)
    {
        var s = TwoLeggedMoves.Stand with { HipY = 0, SpinePitch = 4, HeadPitch = 2,
            HandLYaw = 34, HandRYaw = 40, HandLPitch = -34, HandRPitch = 4, HandsReach = .95f };
        var c = TwoLeggedMoves.Common(plan, new(s, Thick: .2f, Breath: 2.2f));
        // Replaces the common "move" clip with a glide, since there are no legs to step with. The
        // hands take the wave with opposite signs: when it is 10, the left is at -20 and the right
        // at -40.
        c["move"] = Gait.Loop(1.3f, 4, t => s with { HipPitch = 14, HeadPitch = -10, HipRoll = Gait.Wave(t, 5),
            TailPitch = 34 + Gait.Wave(t, 14), HandsYaw = 80,
            HandLPitch = -30 + Gait.Wave(t, 10), HandRPitch = -30 - Gait.Wave(t, 10) });
        // Gathers the hands in to a reach of .7, then rises by .36 and spreads them to 1.25. The
        // stay of .5 holds the open pose while the "heal" plays out.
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
        // The head turns against the hips in both poses, 44 against -46 and -24 against 24, so the
        // mask keeps facing its target. A reach above 1 throws the hands beyond arm's length,
        // which works because no arm is drawn.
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
