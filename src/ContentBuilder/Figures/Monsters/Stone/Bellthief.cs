/*
 * Builds the model and the animation clips of a heavy two-legged monster with a bell on a beam.
 * Make sculpts the body through one builder whose bones, paint and Place stay in force from call
 * to call, so the order of the statements matters. Body parts sit at heights read from the rig,
 * while the beam and bell are laid out relative to the weapon bone. Moves gets the same plan and
 * returns the clips by name, and Make packs them with the sculpted result.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.StoneColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>An ogre that stole a bell: brings it down from above, or rings it until the stones shake.</summary>
public static class Bellthief
{
    public static Model Make()
    {
        var plan = new CreaturePlan
        {
            Thigh = .24f, Shin = .23f, Ankle = .10f, HipHalf = .18f, Waist = .16f, Ribs = .26f,
            Neck = .22f, ShoulderHalf = .44f, ShoulderUp = .14f, Upper = .34f, Fore = .36f, Grip = .34f
        };
        var b = Sculpt.Begin(plan);
        const uint skin = 0x5f8fc4, pale = 0xa8cdec, dark = 0x3b4f8a, hide = 0x7a4a3c;
        // These heights come from the rig, so parts placed by them follow a change of leg or spine
        // length in the plan. The radii and small offsets below are literals and have to be
        // refitted by hand.
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(skin);
        b.Tube([
            new(0, hip - .14f, 0, .14f, .14f), new(0, hip - .02f, .01f, .28f, .26f),
            new(0, hip + .14f, .04f, .32f, .31f),
            new(0, chest - .02f, .02f, .36f, .31f), new(0, chest + .14f, -.04f, .43f, .31f),
            new(0, chest + .27f, -.06f, .33f, .25f), new(0, chest + .36f, -.03f, .12f, .12f)
        ], 13);
        // The front is +Z: belly normals turn pale only below chest + .1, and normals facing back
        // turn dark. This runs while the torso is the only shape, so the head and limbs keep their
        // own paint.
        b.Recolor(0, v => v.Normal.Z > .45f && v.Pos.Y < chest + .1f ? pale : v.Normal.Z < -.35f ? dark : 0u);
        b.On(Bone.Hips).Paint(hide).Hoop(new(0, hip + .0f, .01f), .285f, .265f, .05f, 11);
        // The buckle lies at z .29, just proud of the belt, whose front reaches .01 + .265 = .275.
        b.Paint(Brass, .8f).Spot(new(0, hip + .0f, .29f), 0, 0, .085f, .075f, .025f, 7);
        b.Paint(Crimson).Leaf(new(0, hip - .02f, .25f), new(0, hip - .20f, .31f),
            new(0, hip - .44f, .28f), .19f, Vector3.UnitX, Wine, .1f, 5);
        // The rear cloth has no Paint call of its own and takes the crimson set for the front one.
        b.Leaf(new(0, hip - .02f, -.25f), new(0, hip - .20f, -.31f),
            new(0, hip - .44f, -.28f), .21f, Vector3.UnitX, Wine, .1f, 5);
        // a small head between the shoulders, under a hood
        b.On(Bone.Head).Paint(skin).Ball(new(0, head + .06f, .16f), new(.185f, .18f, .17f), 10, 5);
        b.Paint(pale).Tube([new(0, head - .04f, .17f, .19f, .07f), new(0, head - .05f, .33f, .14f, .06f),
            new(0, head - .045f, .37f, .05f, .025f)], 8);
        // At head + .04 the hood reaches forward only to z .19, while the head ball reaches .16 +
        // .17 = .33, which leaves the face open. The last rings shrink and slide back to z -.14 to
        // form a drooping tip.
        b.Paint(Crimson).Tube([
            new(0, head - .10f, -.04f, .27f, .20f, Wine), new(0, head + .04f, .0f, .215f, .19f),
            new(0, head + .18f, .08f, .20f, .18f), new(0, head + .29f, .04f, .12f, .13f),
            new(0, head + .37f, -.14f, .02f, .02f)
        ], 11);
        b.Paint(pale).Ball(new(0, head + .05f, .345f), new(.06f, .05f, .055f), 7, 3);
        // Only left-side bones are named in here; the other side comes from mirroring. Anything
        // meant for one side must stay outside, like the shoulder plate that follows.
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Eye(new(.085f, head + .11f, .315f), 22, 8, .052f, 0xffd23c, -24, .8f);
            b.Paint(0xfff2d0).Thorn(new(.11f, head - .02f, .32f), new(.15f, head + .05f, .36f),
                new(.13f, head + .16f, .36f), .038f, 5);
            b.Paint(hide).Limb(Bone.LegL, .185f, .13f, .10f, 8);
            // The foot's x of .18 repeats HipHalf from the plan as a literal, so the two must be
            // changed together.
            b.On(Bone.FootL).Paint(skin).Tube([
                new(.18f, .06f, -.10f, .06f, .06f), new(.18f, .08f, 0, .12f, .09f),
                new(.19f, .055f, .17f, .15f, .06f), new(.19f, .04f, .26f, .08f, .035f)
            ], 8);
            b.Paint(skin).Limb(Bone.ArmL, .19f, .125f, .12f, 9);
            var e = b.Rig![Bone.ForeL]; var h = b.Rig[Bone.HandL];
            // The cuff's rings share the hand's x and z 0, which fits a forearm that hangs
            // straight down in the rest pose.
            b.On(Bone.ForeL).Paint(hide).Tube([
                new(h.X, h.Y + .06f, 0, .125f, .125f), new(h.X, h.Y + .10f, 0, .15f, .15f),
                new(h.X, h.Y + .26f, 0, .165f, .165f), new(h.X, h.Y + .29f, 0, .13f, .13f)
            ], 9);
            b.On(Bone.HandL).Paint(pale).Ball(h + new Vector3(0, -.03f, .01f), new(.125f, .125f, .14f), 8, 4);
        });
        b.Between(Bone.Chest, Bone.ArmL, .6f).Paint(Iron, .7f)
            .Ball(b.Rig[Bone.ArmL] + new Vector3(.05f, .08f, 0), new(.23f, .17f, .22f), 10, 4);
        b.Paint(Brass, .8f).Thorn(b.Rig[Bone.ArmL] + new Vector3(.09f, .20f, 0),
            b.Rig[Bone.ArmL] + new Vector3(.14f, .32f, 0), b.Rig[Bone.ArmL] + new Vector3(.16f, .46f, 0), .06f);
        // the bell on its beam
        b.Place = Matrix4x4.CreateTranslation(b.Rig[Bone.Weapon]); b.On(Bone.Weapon);
        b.Paint(Wood).Bar(new(0, -.34f, 0), new(0, 1.26f, 0), .045f, .05f, 6);
        b.Paint(Iron, .6f).Hoop(new(0, .66f, 0), .07f, .07f, .04f, 7);
        // The rotation applies before the translation and turns the lathe's +Y into +Z, so the
        // bell lies across the beam with its mouth forward. Its rim at .60 ends at z -.30 + .60 =
        // .30 from the weapon bone, at height .94.
        b.Place = Matrix4x4.CreateRotationX(MathF.PI / 2)
            * Matrix4x4.CreateTranslation(b.Rig[Bone.Weapon] + new Vector3(0, .94f, -.30f));
        // Pairs are radius and height along the bell's axis. After the rim at .43 the profile
        // turns back inward to .24, which gives the mouth an inner wall.
        b.Paint(Brass, .3f).Lathe(default, [
            (.05f, -.06f), (.13f, -.02f), (.24f, .07f), (.27f, .24f), (.31f, .42f), (.40f, .54f),
            (.43f, .60f), (.35f, .595f), (.24f, .40f)
        ], 14);
        // The band's radius follows the profile: at height .34 the wall is about .292 wide, so
        // .295 just clears it. Reshaping the bell means refitting both bands.
        b.Paint(0xd0802c, .3f).Hoop(new(0, .34f, 0), .295f, .295f, .024f, 12);
        b.Hoop(new(0, .09f, 0), .25f, .25f, .02f, 12);
        b.Paint(0x6a4a5a, .4f).Ball(new(0, .58f, 0), new(.12f, .13f, .12f), 7, 4);
        b.Place = Matrix4x4.Identity;
        return new(plan, b.End(50), Moves(plan), 1.06f, 1.2f, 0xffc050, HeadSize: .2f);
    }

    static Dictionary<string, Clip> Moves(CreaturePlan plan)
    {
        // Every pose in the attacks starts from this stance, so a change here shifts them all. The
        // head's -20 nearly cancels the spine's 22 and keeps the face forward over a bent back.
        var s = TwoLeggedMoves.Stand with { HipY = -.12f, SpinePitch = 22, HeadPitch = -20, LX = .25f,
            RX = .25f, LZ = .3f, RZ = -.25f, HandRYaw = 22, HandRPitch = -20, HandRReach = .78f, WPitch = 98,
            WYaw = -20, HandLYaw = 26, HandLPitch = -56, HandLReach = .9f };
        var c = TwoLeggedMoves.Common(plan, new(s, Stride: .55f, Lift: .22f, Bounce: .05f, Waddle: 7, Step: .95f,
            Breath: 2.4f, Thick: .30f, Heavy: 1.25f));
        // Both poses derive from s, not from each other, so Grip = 1 has to be given twice, while
        // LY, raised in the windup, drops back to the stance value in the strike. The phases add
        // up to .55 + .20 + .13 + .42 + .5 = 1.8.
        c["attack1"] = Gait.Blow(s,
            s with { HipZ = -.25f, SpinePitch = -24, HeadPitch = 14, HandRYaw = 6, HandRPitch = 96,
                HandRReach = .9f, WPitch = 156, WYaw = 0, Grip = 1, LY = .3f, LZ = .5f, LPitch = -10 },
            s with { HipY = -.42f, HipZ = .55f, LZ = 1.0f, RZ = -.1f, RPitch = 40, SpinePitch = 46,
                HeadPitch = -34, HandRYaw = -6, HandRPitch = -4, HandRReach = .95f, WPitch = 8, WYaw = 0, Grip = 1 },
            "slam", up: .55f, hold: .20f,
            fall: .13f, stay: .42f, back: .5f);
        // holds the bell up by its beam and beats it with the free fist
        var up = s with { SpinePitch = -4, HeadPitch = -6, HipYaw = -20, HeadYaw = 20,
            HandRYaw = 10, HandRPitch = 20, HandRReach = .85f, WPitch = 92, WYaw = 0 };
        // Built on up, so the right hand holding the beam keeps its place while the hips, head and
        // left fist swing in.
        var ring = up with
        {
            HipYaw = -44, HeadYaw = 40, HandLYaw = -24, HandLPitch = 50, HandLReach = 1.1f, WPitch = 78, Stretch = -.03f
        };
        // Starts and ends on s so that it joins the stance without a jump. Each blow crosses in
        // .1, the first taking HandLYaw from 88 to -24, and WPitch then rebounds from 78 to 104 or
        // 106 as the bell recoils. The "ring" events at .64 and 1.1 repeat the times of the two
        // ring keys and must move with them.
        c["attack2"] = new Clip(1.9f).Key(0, s)
            .Key(.4f, up with { HipYaw = 10, HandLYaw = 80, HandLPitch = 50, HandLReach = 1 }, Ease.Out)
            .Key(.54f, up with { HipYaw = 16, HandLYaw = 88, HandLPitch = 56, HandLReach = 1 })
            .Key(.64f, ring, Ease.In)
            .Key(.84f, up with { HandLYaw = 60, HandLPitch = 40, WPitch = 104 }, Ease.Out)
            .Key(1.0f, up with { HipYaw = 14, HandLYaw = 84, HandLPitch = 56, WPitch = 90 })
            .Key(1.1f, ring, Ease.In)
            .Key(1.3f, up with { HandLYaw = 60, HandLPitch = 40, WPitch = 106 }, Ease.Out)
            .Key(1.9f, s)
            .On(.64f, "ring").On(1.1f, "ring");
        return c;
    }
}
