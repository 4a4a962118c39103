/*
 * Builds the six stone city monsters, each as a Model made of a painted mesh and a set of named
 * clips. Every figure has a public method that makes it and a private one for its moves, and both
 * work from the same plan of body measurements. The public method starts a builder from the plan,
 * reads bone positions from the rig, adds shapes and ends the mesh. The builder remembers bones,
 * paint and Place between calls, so shapes depend on the calls before them, and a changed Place
 * has to be put back. The moves method takes the common clips for its body type and adds attack1
 * and attack2.
 */
using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>The six kinds of the stone city. Each wears the city's crimson and brass.</summary>
public static class CityMonsters
{
    /// <summary>
    /// Crimson and Brass appear on all six figures, so changing either recolours the whole group.
    /// Teal belongs to the drummer alone and Slate to the guard with the door.
    /// </summary>
    const uint Crimson = 0xd8324a, Wine = 0x8a1f40, Brass = 0xf2b440, Slate = 0x5f7196, Iron = 0xa9b8d2, Ink = 0x2e2a48,
        Teal = 0x4fb0a6, Wood = 0x8a5a3a;

    /// <summary>A squat guard behind a door: bashes with it, or hits over its rim.</summary>
    public static Model Doorbasher()
    {
        // The legs add up to .17 + .16 + .07 = .40 while the shoulders lie .27 either side of the
        // middle, which makes him squat. No Chains are given, as nothing on him swings freely.
        var plan = new CreaturePlan
        {
            Thigh = .17f, Shin = .16f, Ankle = .07f, HipHalf = .13f, Waist = .10f, Ribs = .16f,
            Neck = .13f, ShoulderHalf = .27f, ShoulderUp = .06f, Upper = .20f, Fore = .20f
        };
        var b = Sculpt.Begin(plan);
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(Slate, .5f);
        b.Tube([
            new(0, hip - .08f, 0, .12f, .12f), new(0, hip, 0, .21f, .19f), new(0, hip + .14f, .01f, .235f, .21f),
            new(0, chest + .04f, 0, .26f, .21f), new(0, chest + .14f, 0, .17f, .15f)
        ], 12);
        // The belt is bound to the hips alone, unlike the trunk, so it stays a stiff ring when the
        // spine bends.
        b.On(Bone.Hips).Paint(Wood).Hoop(new(0, hip + .03f, 0), .205f, .19f, .035f, 10);
        b.Paint(Crimson).Leaf(new(0, hip + .04f, -.16f), new(0, hip - .12f, -.24f), new(0, hip - .30f, -.22f), .16f,
            Vector3.UnitX, Wine, .12f, 5);
        // kettle helmet with a slit
        b.On(Bone.Head).Paint(Ink).Ball(new(0, head + .07f, .03f), new(.165f, .15f, .165f), 9, 4);
        // This lower mask ends at head + .035 and the brim above starts at head + .125. The gap
        // lets the dark ball show as the slit, and the eyes at head + .08 sit in it. Moving either
        // piece can cover them.
        b.Paint(Slate, .5f).Tube([new(0, head - .08f, .03f, .13f, .13f), new(0, head - .02f, .04f, .19f, .185f),
            new(0, head + .035f, .04f, .18f, .175f)], 11);
        b.Paint(Iron, .55f).Tube([
            new(0, head + .14f, 0, .17f, .17f), new(0, head + .125f, 0, .255f, .25f),
            new(0, head + .16f, 0, .245f, .24f),
            new(0, head + .19f, 0, .18f, .18f), new(0, head + .30f, 0, .14f, .14f), new(0, head + .37f, 0, .03f, .03f)
        ], 13);
        b.Paint(Brass, .8f).Thorn(new(0, head + .33f, 0), new(0, head + .43f, 0), new(0, head + .55f, -.02f), .035f);
        b.Paint(Crimson).Leaf(new(0, head + .42f, -.02f), new(0, head + .52f, -.16f),
            new(0, head + .40f, -.34f), .10f, Vector3.UnitY, Wine, .3f, 5);
        // The callback describes the left side, with positive x and the bones ending in L, and
        // Mirrored supplies the right. What he carries on one side has to stay outside it.
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(0xffd23c, 0, 1, 0)
                .Spot(new(.065f, head + .08f, .185f), 22, 6, .042f, .032f, .014f, 7);
            b.Paint(Slate, .4f).Limb(Bone.LegL, .115f, .085f, .07f, 8);
            b.On(Bone.FootL).Paint(Iron, .7f).Tube([
                new(.13f, .05f, -.08f, .04f, .04f), new(.13f, .06f, -.02f, .085f, .065f),
                new(.135f, .045f, .12f, .10f, .05f), new(.135f, .03f, .20f, .03f, .02f)
            ], 7);
            b.Paint(Slate, .4f).Limb(Bone.ArmL, .10f, .075f, .065f, 7);
            b.Between(Bone.Chest, Bone.ArmL, .6f).Paint(Iron, .75f)
                .Ball(b.Rig![Bone.ArmL] + new Vector3(.02f, .03f, 0), new(.15f, .12f, .14f), 9, 4);
            b.On(Bone.HandL).Paint(Wood).Ball(b.Rig[Bone.HandL], new(.075f, .075f, .075f), 7, 4);
        });
        // The spiked club is built after the mirrored block because it belongs to the left hand
        // alone; the right side holds the door. Its handle runs from .10 behind the hand to .36 in
        // front.
        var hand = b.Rig[Bone.HandL];
        b.On(Bone.HandL).Paint(Wood)
            .Bar(hand + new Vector3(0, -.02f, -.10f), hand + new Vector3(0, -.02f, .36f), .028f);
        b.Paint(Iron, .7f).Ball(hand + new Vector3(0, -.02f, .42f), new(.11f, .11f, .11f), 8, 4);
        b.Paint(Brass, .8f);
        // There is no direction for -Z, since the handle enters the ball there. The thorns start
        // .08 from the centre, inside the ball's radius of .11, and end at .20, so .09 of each
        // stands out.
        foreach (var d in new Vector3[] { new(1, 0, 0), new(-1, 0, 0), new(0, 1, 0), new(0, -1, 0), new(0, 0, 1) })
            b.Thorn(hand + new Vector3(0, -.02f, .42f) + d * .08f, hand + new Vector3(0, -.02f, .42f) + d * .13f,
                hand + new Vector3(0, -.02f, .42f) + d * .20f, .04f, 4);
        // the door
        b.Place = Matrix4x4.CreateTranslation(b.Rig[Bone.Weapon]); b.On(Bone.Weapon);
        // Positions are now relative to the weapon bone, and z of about .09 keeps the door in
        // front of the grip. The planks stand at x -.22, 0 and .22, and the middle one is taller
        // to fill the pointed top made by the two slanting bars.
        b.Paint(Crimson).Box(new(-.22f, -.03f, .085f), new(.105f, .46f, .03f), .02f);
        b.Box(new(.22f, -.03f, .085f), new(.105f, .46f, .03f), .02f);
        b.Paint(0xf0525e).Box(new(0, .03f, .095f), new(.105f, .54f, .035f), .02f);
        b.Paint(Brass, .8f);
        b.Bar(new(-.34f, -.50f, .09f), new(-.34f, .44f, .09f), .035f);
        b.Bar(new(.34f, -.50f, .09f), new(.34f, .44f, .09f), .035f);
        b.Bar(new(-.36f, .42f, .09f), new(0, .62f, .11f), .04f);
        b.Bar(new(.36f, .42f, .09f), new(0, .62f, .11f), .04f);
        b.Bar(new(-.36f, -.49f, .09f), new(.36f, -.49f, .09f), .04f);
        b.Spot(new(0, .10f, .145f), 0, 0, .135f, .15f, .03f, 9);
        // The keyhole lies at z .175, in front of the brass plate at .145, and is again a round
        // spot over a narrow one.
        b.Paint(Ink, 0, 0, .3f).Spot(new(0, .13f, .175f), 0, 0, .045f, .045f, .012f, 7);
        b.Spot(new(0, .06f, .175f), 0, 0, .026f, .07f, .011f, 5);
        b.Place = Matrix4x4.Identity;
        return new(plan, b.End(48), DoorbasherMoves(plan), 1.08f, .3f);
    }

    /// <summary>
    /// Starts from the common two-legged clips and then sets both attacks by key, which would
    /// replace a clip of the same name.
    /// </summary>
    static Dictionary<string, Clip> DoorbasherMoves(CreaturePlan plan)
    {
        var s = TwoLeggedMoves.Stand with { HipY = -.22f, HipYaw = 14, HeadYaw = 16, SpinePitch = 8,
            HandRYaw = -22, HandRPitch = -6, HandRReach = 1, WPitch = 86, WYaw = 8, HandLYaw = 40, HandLPitch = -44,
            HandLReach = .8f, LX = .3f, RX = .3f };
        var c2 = TwoLeggedMoves.Common(plan,
            new(s, Stride: .7f, Lift: .35f, Bounce: .08f, Waddle: 7, Step: .56f, Thick: .22f));
        // The whole body drives the door: the hips go from z -.6 to 1.1 while the right arm
        // stretches from a reach of .62 to 1.25. The event is named bash here; of the timings only
        // stay is set, and the rest are left to Blow.
        c2["attack1"] = Gait.Blow(s,
            s with
            {
                HipZ = -.6f, HipY = -.45f, SpinePitch = -6, HandRReach = .62f,
                HandRPitch = -24, WPitch = 106, HeadPitch = 14
            },
            s with { HipZ = 1.1f, HipY = -.3f, LZ = 1.6f, RZ = .3f, RPitch = 46, HipYaw = -4, SpinePitch = 22,
                HeadPitch = -14, HandRYaw = -14, HandRPitch = 12, HandRReach = 1.25f, WPitch = 78, HandLYaw = 90 },
            "bash", stay: .22f);
        // The left hand comes down from a pitch of 104 to -4, over the rim. Meanwhile the door arm
        // swings out from yaw 10 to 50, which clears the way for the blow.
        c2["attack2"] = Gait.Blow(s,
            s with { HipYaw = 36, SpinePitch = -16, SpineYaw = 16, HeadYaw = -40, HandLYaw = 20,
                HandLPitch = 104, HandLReach = 1, HandRYaw = 10, WYaw = 30, HipY = -.1f },
            s with { HipYaw = -26, HipZ = .5f, LZ = .9f, SpinePitch = 32, HeadPitch = -20, HeadYaw = 20,
                HandLYaw = -14, HandLPitch = -4, HandLReach = 1.1f, HandRYaw = 50, HandRPitch = -8, WYaw = -40 },
            stay: .22f);
        return c2;
    }

    /// <summary>A lean rat that hunts in packs: pounces, or whips with its tail.</summary>
    public static Model Gutterfang()
    {
        // Front and hind legs have almost the same length, .12 + .12 against .15 + .15. The tail
        // chain has four points, and the tube made for it is bound to four bones.
        var plan = new FourLegsPlan
        {
            Thigh = .15f, Shin = .15f, Upper = .12f, Fore = .12f,
            Ankle = .05f, HipHalf = .13f, ShoulderHalf = .12f, Length = .42f,
            NeckAt = new(0, .06f, .10f),
            HeadAt = new(0, .03f, .13f),
            Chains = [new(Bone.Tail0, Bone.Hips,
                [new(0, .03f, -.20f), new(0, .04f, -.46f), new(0, .08f, -.72f), new(0, .15f, -.95f)], 34)],
        };
        var b = Sculpt.Begin(plan);
        const uint fur = 0x7d90cc, dark = 0x454c88, pale = 0xd5dcf2, pink = 0xff9aa0;
        // The exclamation mark says that Rig is set, which relies on Begin having been given a
        // plan. The trunk needs just the two heights, while the head is kept as a full vector
        // because its shapes also follow Z.
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y;
        Vector3 head = b.Rig[Bone.Head];
        b.On(Bone.Hips, Bone.Chest).Paint(fur);
        b.Tube([
            new(0, hip - .02f, -.46f, .04f, .04f), new(0, hip, -.40f, .13f, .13f),
            new(0, hip + .04f, -.24f, .185f, .19f), new(0, hip + .06f, -.04f, .17f, .19f),
            new(0, chest + .05f, .16f, .13f, .14f), new(0, chest + .06f, .30f, .09f, .10f)
        ], 12);
        // The colour is chosen by the way a vertex faces: down is pale, up is dark, and the sides
        // return 0. It comes straight after the trunk, so the crest, head and legs are not part of
        // the mesh yet.
        b.Recolor(0, v => v.Normal.Y < -.4f ? pale : v.Normal.Y > .62f ? dark : 0u);
        // Each leaf is rooted .11 behind the one before, so the roots run from z .08 to -.36. The
        // tips sink from .32 to .24 above the hip, which lowers the crest towards the tail.
        for (int i = 0; i < 5; i++) // a raised crest
            b.Paint(dark).Leaf(new(0, hip + .19f - i * .005f, .08f - i * .11f), new(0, hip + .29f, .0f - i * .12f),
                new(0, hip + .32f - i * .02f, -.16f - i * .12f), .07f, Vector3.UnitZ, fur, .4f);
        // Binding to both neck and head lets the tube bend between them. The nose that follows is
        // bound to the head alone and sits at head.Z + .315, just past the last ring at .30.
        b.On(FourLegs.Neck, Bone.Head).Paint(fur);
        b.Tube([
            new(0, head.Y - .02f, head.Z - .16f, .09f, .10f), new(0, head.Y + .02f, head.Z - .04f, .135f, .125f),
            new(0, head.Y + .01f, head.Z + .08f, .12f, .11f), new(0, head.Y - .03f, head.Z + .21f, .065f, .06f),
            new(0, head.Y - .04f, head.Z + .30f, .035f, .035f)
        ], 11);
        b.On(Bone.Head).Paint(pink).Ball(new(0, head.Y - .03f, head.Z + .315f), new(.035f, .03f, .03f), 7, 3);
        b.Paint(0xfffbe0, .3f).Leaf(new(0, head.Y - .07f, head.Z + .24f), new(0, head.Y - .11f, head.Z + .26f),
            new(0, head.Y - .18f, head.Z + .24f), .03f, Vector3.UnitX, 0, .5f);
        b.On(FourLegs.Neck).Paint(Crimson).Leaf(new(0, chest - .01f, .32f),
            new(0, chest - .09f, .36f), new(0, chest - .20f, .33f), .09f, Vector3.UnitX, Wine, .2f);
        // No new On is needed here: the pendant keeps the neck binding of the crimson leaf and
        // hangs in front of it.
        b.Paint(Brass, .8f).Ball(new(0, chest - .03f, .385f), new(.045f, .045f, .045f), 7, 4);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(dark).Spot(new(.115f, head.Y + .16f, head.Z - .05f), 34, 12, .115f, .125f, .022f, 9);
            b.Paint(pink).Spot(new(.128f, head.Y + .16f, head.Z - .03f), 34, 12, .08f, .09f, .018f, 8);
            b.Paint(pale);
            b.Thorn(new(.05f, head.Y - .03f, head.Z + .24f), new(.14f, head.Y - .02f, head.Z + .26f),
                new(.24f, head.Y + .02f, head.Z + .23f), .010f, 3);
            b.Thorn(new(.05f, head.Y - .045f, head.Z + .23f), new(.13f, head.Y - .06f, head.Z + .24f),
                new(.22f, head.Y - .08f, head.Z + .20f), .010f, 3);
            b.Eye(new(.098f, head.Y + .05f, head.Z + .095f), 52, 16, .045f, 0xff4a3a, -28);
            b.Paint(fur).Limb(Bone.LegL, .125f, .06f, .035f, 7); b.Limb(Bone.ArmL, .07f, .042f, .032f, 6);
            // On this rig the hand bones carry the front paws, so the loop gives front and hind
            // feet the same shape. The ring heights are absolute and so do not follow a change of
            // Ankle.
            foreach (var foot in new[] { Bone.HandL, Bone.FootL })
            {
                var f = b.Rig![foot];
                b.On(foot).Paint(pink).Tube([
                    new(f.X, .035f, f.Z - .05f, .03f, .03f), new(f.X, .035f, f.Z + .03f, .045f, .033f),
                    new(f.X, .022f, f.Z + .14f, .05f, .018f)
                ], 6);
            }
        });
        b.On(Bone.Tail0, Bone.Tail1, Bone.Tail2, Bone.Tail3).Paint(pink);
        // Starts inside the trunk with a fur-coloured ring to cover the join, then thins from .05
        // to .005. The stolen ring below has end radii of .03, less than the tail there, so its
        // edges are buried in the tail and look closed.
        b.Tube([
            new(0, hip + .02f, -.40f, .05f, .05f, fur), new(0, hip + .03f, -.60f, .035f, .035f),
            new(0, hip + .06f, -.86f, .028f, .028f), new(0, hip + .12f, -1.08f, .02f, .02f),
            new(0, hip + .20f, -1.28f, .005f, .005f)
        ], 6);
        // a stolen ring
        b.On(Bone.Tail1).Paint(Brass, .6f).Tube([
            new(0, hip + .035f, -.64f, .03f, .03f), new(0, hip + .036f, -.65f, .055f, .055f),
            new(0, hip + .045f, -.70f, .055f, .055f), new(0, hip + .046f, -.71f, .03f, .03f)
        ], 7);
        return new(plan, b.End(), GutterfangMoves(plan), 1.0f, 0, HeadSize: .12f);
    }

    static Dictionary<string, Clip> GutterfangMoves(FourLegsPlan plan)
    {
        // The low crouch of the hips is part of the stance, so it also carries over to the common
        // clips and to any key that does not set HipY itself.
        var s = FourLeggedMoves.Stand with { HipY = -.20f, HipPitch = 4, HeadPitch = 6, TailPitch = 24 };
        var c = FourLeggedMoves.Common(plan, s, FourLeggedMoves.Gaits.Gallop, step: .40f, stride: .75f, lift: .4f,
            flex: 15, thick: .16f, heavy: .8f);
        // The keys are crouch, deeper crouch, leap, landing, recoil, hop back and stance. Jaw is
        // set in the leap key alone, so the mouth opens on the way up and is closing again by the
        // landing. Swing marks the end of the crouch at .36, and hit comes at .60, just ahead of
        // the landing at .62.
        c["attack1"] = new Clip(1.05f).Key(0, s)
            .Key(.24f, s with
            {
                HipZ = -.55f, HipY = -.42f, HipPitch = -10, HeadPitch = -6, TailPitch = 60, PawLZ = .4f, PawRZ = .3f
            }, Ease.Out)
            .Key(.36f, s with { HipZ = -.65f, HipY = -.48f, HipPitch = -12, HeadPitch = -4, TailPitch = 70 })
            .Key(.50f, s with { HipZ = 1.5f, HipY = 1.5f, HipPitch = -20, HeadPitch = -16, LY = 1.3f,
                RY = 1.2f, LZ = .4f, RZ = .5f, LPitch = 70, RPitch = 70, PawLY = 2.0f, PawRY = 1.9f, PawLZ = 2.2f,
                PawRZ = 2.1f, TailPitch = -10, Jaw = 1 }, Ease.Out)
            .Key(.62f, s with { HipZ = 2.1f, HipY = -.2f, HipPitch = 24, SpinePitch = 8, HeadPitch = 12, LY = 1.1f,
                RY = 1.0f, LZ = 1.5f, RZ = 1.6f, LPitch = 60, RPitch = 60, PawLZ = 2.3f, PawRZ = 2.2f, TailPitch = 40 },
                Ease.In)
            .Key(.74f, s with
            {
                HipZ = 1.8f, HipY = -.4f, LZ = 1.8f, RZ = 1.9f, PawLZ = 1.9f, PawRZ = 1.8f, HeadPitch = 20
            }, Ease.Out)
            .Key(.88f, s with
            {
                HipZ = .7f, HipY = .2f, LY = .4f, RY = .4f, LZ = .7f, RZ = .8f, PawLY = .4f,
                PawRY = .4f, PawLZ = .8f, PawRZ = .7f
            })
            .Key(1.05f, s)
            .On(.36f, "swing").On(.60f, "hit").On(.74f, "rest");
        // He winds up to yaw 54 with the head turned -54 against it, so he keeps looking ahead.
        // The spin then covers 230 degrees between .34 and .50 and goes on to -360, a full turn
        // that looks the same as 0 when the next clip takes over.
        c["attack2"] = new Clip(.95f).Key(0, s)
            .Key(.24f, s with { HipYaw = 46, HipY = -.34f, HeadYaw = -50, TailYaw = -70, TailPitch = 20 }, Ease.Out)
            .Key(.34f, s with { HipYaw = 54, HipY = -.38f, HeadYaw = -54, TailYaw = -80, TailPitch = 20 })
            .Key(.50f, s with
            {
                HipYaw = -176, HipY = .1f, HipZ = .3f, TailYaw = 40, TailPitch = 4, LY = .3f,
                RY = .3f, PawLY = .2f, PawRY = .2f
            }, Ease.In)
            .Key(.62f, s with { HipYaw = -200, HipZ = .3f, TailYaw = 70, TailPitch = 0 }, Ease.Out)
            .Key(.95f, s with { HipYaw = -360 })
            .On(.34f, "swing").On(.49f, "hit").On(.62f, "rest");
        return c;
    }

    /// <summary>A stone gargoyle: dives with its talons, or spits rubble.</summary>
    public static Model Gargoyle()
    {
        // The weapon bone serves as the lower jaw: it hangs on the head and is driven by the Jaw
        // value of a pose, with a turn of 34 about X. Any shape bound to Bone.Weapon in this
        // method therefore moves with the mouth.
        var plan = new WingedPlan
        {
            Thigh = .16f, Shin = .15f, Ankle = .05f, HipHalf = .10f, ShoulderHalf = .22f, Height = 1.02f,
            ChestAt = new(0, .24f, .06f),
            HeadAt = new(0, .14f, .10f),
            WingAt = new(.12f, .08f, -.12f),
            WingInner = .40f, Beat = 1.7f, BeatSize = 32, Lift = .07f,
            Chains = [new(Bone.Tail0, Bone.Hips,
                [new(0, -.02f, -.12f), new(0, -.14f, -.30f), new(0, -.22f, -.50f), new(0, -.20f, -.68f)], 9)],
            Parts = [new(Bone.Weapon, Bone.Head, new(0, .0f, .08f), Drive.Jaw, new(34, 0, 0))],
        };
        var b = Sculpt.Begin(plan);
        const uint stone = 0xa3b3c8, dark = 0x5c6a90, wing = 0x4f5a94, skin = 0x8f7fd0;
        Vector3 hips = b.Rig![Bone.Hips], chest = b.Rig[Bone.Chest], head = b.Rig[Bone.Head];
        // The trunk's rings are all measured up from the hips, from -.12 to .41, so they do not
        // follow a change of ChestAt in the plan.
        float y = hips.Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(stone);
        b.Tube([
            new(0, y - .12f, 0, .06f, .06f), new(0, y - .05f, 0, .13f, .12f), new(0, y + .08f, .02f, .125f, .115f),
            new(0, y + .22f, .05f, .20f, .17f), new(0, y + .33f, .06f, .19f, .16f), new(0, y + .41f, .09f, .09f, .09f)
        ], 12);
        // Shading goes from front to back here, not from top to bottom, because the body is
        // upright: the breast turns light, the back dark, and the sides return 0.
        b.Recolor(0, v => v.Normal.Z > .55f ? 0xd8e2ecu : v.Normal.Z < -.3f ? dark : 0u);
        b.On(Bone.Head).Paint(stone).Tube([
            new(0, head.Y - .04f, head.Z - .05f, .09f, .09f), new(0, head.Y + .04f, head.Z - .01f, .165f, .15f),
            new(0, head.Y + .14f, head.Z, .16f, .155f), new(0, head.Y + .22f, head.Z - .02f, .08f, .09f)
        ], 11);
        // This upper muzzle stays on the head bone, while the next tube, a little lower, goes on
        // the jaw bone. Kept as two shapes, they can part when the mouth opens.
        b.Tube([
            new(0, head.Y + .07f, head.Z + .08f, .12f, .065f),
            new(0, head.Y + .05f, head.Z + .20f, .085f, .05f), new(0, head.Y + .04f, head.Z + .25f, .04f, .025f)
        ], 8);
        b.On(Bone.Weapon).Paint(dark).Tube([
            new(0, head.Y - .01f, head.Z + .04f, .13f, .045f), new(0, head.Y - .02f, head.Z + .17f, .10f, .04f),
            new(0, head.Y - .015f, head.Z + .23f, .03f, .015f)
        ], 8);
        b.Paint(Brass, .8f).On(Bone.Chest).Hoop(new(0, head.Y - .05f, head.Z - .06f), .12f, .115f, .03f, 9);
        b.Paint(Crimson).Leaf(new(0, head.Y - .07f, head.Z + .05f), new(0, head.Y - .20f, head.Z + .12f),
            new(0, head.Y - .34f, head.Z + .07f), .10f, Vector3.UnitX, Wine, .15f, 5);
        b.Mirrored(() =>
        {
            // The tusks rise from the jaw and are bound to it, so they drop with it when he bites
            // or spits.
            b.On(Bone.Weapon).Paint(0xfff6da).Thorn(new(.07f, head.Y + .01f, head.Z + .16f),
                new(.085f, head.Y + .06f, head.Z + .18f), new(.08f, head.Y + .11f, head.Z + .18f), .022f, 4);
            b.On(Bone.Head).Eye(new(.085f, head.Y + .135f, head.Z + .125f), 34, 8, .048f, 0x7affc8, -26, .62f);
            b.Paint(stone).Bar(new(.03f, head.Y + .155f, head.Z + .165f),
                new(.15f, head.Y + .205f, head.Z + .07f), .026f, .018f);
            b.Paint(dark).Tube([
                new(.09f, head.Y + .18f, head.Z - .02f, .05f, .05f),
                new(.20f, head.Y + .25f, head.Z - .06f, .045f, .045f),
                new(.27f, head.Y + .38f, head.Z - .04f, .028f, .028f),
                new(.22f, head.Y + .48f, head.Z + .04f, .003f, .003f, Brass)
            ], 6);
            b.Paint(stone).Leaf(new(.14f, head.Y + .09f, head.Z - .02f), new(.24f, head.Y + .12f, head.Z - .08f),
                new(.36f, head.Y + .16f, head.Z - .12f), .06f, Vector3.UnitY, dark, .3f);
            // bat wing: an arm of stone, a sail with three points
            Vector3 w = b.Rig![Bone.ArmL], normal = new(0, .42f, .91f);
            b.On(Bone.ArmL, Bone.ForeL).Paint(wing);
            // The first radius of about .012 makes the sail thin and the second gives its depth.
            // Taking centre height minus depth, the lower edge reaches about -.30, -.43 and -.34
            // at x .14, .42 and .74, with shallower rings between them. Those are the three
            // points, so a change to one ring moves the scallops.
            b.Tube([
                new(w.X - .02f, w.Y - .06f, w.Z, .012f, .09f), new(w.X + .14f, w.Y - .10f, w.Z - .02f, .012f, .20f),
                new(w.X + .26f, w.Y - .07f, w.Z - .02f, .012f, .19f),
                new(w.X + .42f, w.Y - .13f, w.Z - .04f, .012f, .30f, skin),
                new(w.X + .56f, w.Y - .07f, w.Z - .04f, .012f, .22f),
                new(w.X + .74f, w.Y - .10f, w.Z - .06f, .010f, .24f, skin),
                new(w.X + .84f, w.Y - .04f, w.Z - .06f, .008f, .12f),
                new(w.X + .98f, w.Y - .04f, w.Z - .08f, .003f, .02f)
            ], 4, 1, normal);
            // The wing's arm runs along the top of the sail and peaks at x .42, y .16. The brass
            // claw that follows starts from the same point, so the two have to be moved together.
            b.Paint(stone).Tube([
                new(w.X - .04f, w.Y + .02f, w.Z, .06f, .06f), new(w.X + .20f, w.Y + .10f, w.Z, .042f, .042f),
                new(w.X + .42f, w.Y + .16f, w.Z, .040f, .040f), new(w.X + .72f, w.Y + .10f, w.Z - .03f, .026f, .026f),
                new(w.X + 1.0f, w.Y - .03f, w.Z - .08f, .004f, .004f)
            ], 5, 1, Vector3.UnitZ);
            b.Paint(Brass, .6f).Thorn(new(w.X + .42f, w.Y + .16f, w.Z),
                new(w.X + .44f, w.Y + .24f, w.Z + .02f), new(w.X + .40f, w.Y + .31f, w.Z + .05f), .03f, 4);
            b.Paint(stone).Limb(Bone.LegL, .085f, .055f, .04f, 7);
            var f = b.Rig[Bone.FootL];
            b.On(Bone.FootL).Paint(dark);
            // Three talons point forward and the last, with z -.10, points back. All start at the
            // foot bone and curve down to .09 below it. For (.02, .16) the middle point is z .112
            // and the tip x .026, z .16.
            foreach (var (x, z) in new[] { (-.05f, .13f), (.02f, .16f), (.08f, .11f), (.01f, -.10f) })
                b.Thorn(f, f + new Vector3(x, -.01f, z * .7f), f + new Vector3(x * 1.3f, -.09f, z), .036f, 4, Brass);
        });
        b.On(Bone.Tail0, Bone.Tail1, Bone.Tail2, Bone.Tail3).Paint(stone);
        // The rings follow the tail chain in the plan nearly point for point, with heights of
        // -.03, -.14, -.22 and -.21 against -.02, -.14, -.22 and -.20. If the chain is reshaped,
        // the tube has to be reshaped too, or it will bend away from its bones.
        b.Tube([
            new(0, y - .03f, -.06f, .07f, .07f), new(0, y - .14f, -.28f, .045f, .045f),
            new(0, y - .22f, -.48f, .032f, .032f), new(0, y - .21f, -.66f, .025f, .025f)
        ], 6);
        b.Paint(dark).Leaf(new(0, y - .21f, -.64f), new(0, y - .18f, -.76f), new(0, y - .10f, -.90f),
            .10f, Vector3.UnitY, Brass, .3f);
        return new(plan, b.End(), GargoyleMoves(plan), 1.05f, 0, HeadSize: .16f);
    }

    /// <summary>
    /// The base pose is Fly and not Stand, so both attacks begin and end in the air. The common
    /// winged clips are given the plan's Height and not the whole plan.
    /// </summary>
    static Dictionary<string, Clip> GargoyleMoves(WingedPlan plan)
    {
        var s = WingedMoves.Fly with
        {
            HipPitch = 16, SpinePitch = 8, HeadPitch = -16, HandsPitch = 30, HandsYaw = 16, LZ = -.05f, RZ = -.25f
        };
        var c = WingedMoves.Common(s, .16f, plan.Height);
        // Rises to .34 and back to -.30, then drops by .60 and shoots .92 forward within a fall
        // time of .13. The legs reach ahead with a pitch of -50, so the talons arrive first.
        c["attack1"] = Gait.Blow(s,
            s with
            {
                HipY = .34f, HipZ = -.30f, HipPitch = -16, HandsPitch = 70, LY = .5f, RY = .5f, LZ = .2f, RZ = .2f,
                HeadPitch = 22, TailPitch = 30
            },
            s with { HipY = -.26f, HipZ = .62f, HipPitch = -44, SpinePitch = -4, HeadPitch = 34,
                HandsPitch = 56, HandsYaw = 30, LY = .45f, RY = .40f, LZ = .75f, RZ = .65f, LPitch = -50, RPitch = -50,
                TailPitch = -40, Jaw = 1 }, up: .42f, hold: .12f, fall: .13f);
        // Leans back with the wings up, then snaps forward. Only the strike pose sets Jaw, at 1.2,
        // so the mouth opens wider than in the dive, and only as the rubble leaves it.
        c["attack2"] = Gait.Blow(s,
            s with { HipZ = -.14f, HipPitch = -20, SpinePitch = -18, HeadPitch = -34, HandsPitch = 64, Stretch = .05f },
            s with
            {
                HipZ = .12f, HipPitch = 34, SpinePitch = 16, HeadPitch = -12, HandsPitch = -16,
                HandsYaw = 40, Jaw = 1.2f, TailPitch = 40
            },
            "spit", up: .42f, fall: .08f, stay: .3f);
        return c;
    }

    /// <summary>A round drummer: rolls to spur the others on, or strikes with both mallets.</summary>
    public static Model Drummer()
    {
        // The cape chain is used for the plume here: it hangs on the head and has two points, for
        // Cape0 and Cape1. Its first point is .44 above the head bone, near the top of the hat.
        var plan = new CreaturePlan
        {
            Thigh = .15f, Shin = .14f, Ankle = .06f, HipHalf = .14f, Waist = .12f, Ribs = .18f,
            Neck = .13f, ShoulderHalf = .29f, ShoulderUp = .04f, Upper = .20f, Fore = .20f,
            Chains = [new(Bone.Cape0, Bone.Head, [new(0, .44f, -.02f), new(0, .60f, -.06f)], 9)],
        };
        var b = Sculpt.Begin(plan);
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(Crimson);
        // The two lowest rings carry their own Ink colour and read as trousers; the rings without
        // a colour take the current Crimson.
        b.Tube([
            new(0, hip - .10f, -.02f, .14f, .14f, Ink), new(0, hip - .02f, -.02f, .27f, .25f, Ink),
            new(0, hip + .06f, -.02f, .30f, .28f), new(0, hip + .18f, -.02f, .30f, .28f),
            new(0, chest + .04f, 0, .26f, .23f), new(0, chest + .13f, 0, .15f, .14f)
        ], 13);
        b.Paint(0xfff4dc);
        // The loop runs for -1 and 1 and so draws one strap on each side. Both are bound to the
        // same middle bones as the trunk, so they bend with it.
        for (int side = -1; side <= 1; side += 2)
            b.Tube([
                new(side * .18f, chest + .12f, .10f, .03f, .03f),
                new(side * .10f, chest, .24f, .035f, .02f), new(side * .15f, hip + .12f, .27f, .03f, .02f)
            ], 4);
        // drum, tilted towards the sky
        var place = b.Place;
        // The drum is turned about its own centre and then moved in front of the belly; the other
        // way round, the turn would swing it about the figure's origin. After .95 radians its axis
        // points up by .58 and forward by .81. Until Place is restored, y means along the drum.
        b.Place = Matrix4x4.CreateRotationX(.95f) * Matrix4x4.CreateTranslation(0, hip + .07f, .42f);
        b.On(Bone.Spine).Paint(0x3a6ad0).Tube([new(0, -.15f, 0, .27f, .27f), new(0, .15f, 0, .27f, .27f)], 14);
        b.Paint(Brass, .8f).Hoop(new(0, -.13f, 0), .275f, .275f, .035f, 14);
        b.Hoop(new(0, .13f, 0), .275f, .275f, .035f, 14);
        b.Paint(0xfff2d0, 0, .2f, 0).Tube(
            [new(0, .13f, 0, .255f, .255f), new(0, .172f, 0, .24f, .24f), new(0, .175f, 0, .10f, .10f, Crimson)], 14);
        b.Paint(Brass, .5f);
        // Six cords stand 60 degrees apart. Each goes from the lower rim to the upper one and
        // shifts by .5 radians, about 29 degrees, which gives the slant. Their radius of .28 keeps
        // them just outside the shell at .27.
        for (int i = 0; i < 6; i++)
        {
            float a = i * MathF.Tau / 6, q = a + .5f;
            b.Bar(new(MathF.Sin(a) * .28f, -.11f, MathF.Cos(a) * .28f),
                new(MathF.Sin(q) * .28f, .11f, MathF.Cos(q) * .28f), .014f, 0, 3);
        }
        // Ends the drum's tilted space. Without it, the head and all that follows would be drawn
        // tilted in front of the belly.
        b.Place = place;
        // head: nose, moustache, tall hat with a plume
        b.On(Bone.Head).Paint(Teal).Ball(new(0, head + .09f, .03f), new(.225f, .185f, .205f), 11, 5);
        b.Paint(0x7fd6c4).Ball(new(0, head + .07f, .255f), new(.07f, .06f, .075f), 8, 4);
        b.Paint(Crimson).Tube([
            new(0, head + .19f, 0, .175f, .17f), new(0, head + .20f, 0, .19f, .185f),
            new(0, head + .44f, -.02f, .215f, .21f), new(0, head + .46f, -.02f, .18f, .175f, Ink)
        ], 12);
        b.Paint(Brass, .8f).Hoop(new(0, head + .22f, 0), .192f, .188f, .028f, 12);
        b.Spot(new(0, head + .34f, .20f), 0, 0, .07f, .08f, .02f, 6);
        b.Paint(Ink).Tube([new(0, head + .205f, .12f, .16f, .02f), new(0, head + .195f, .28f, .12f, .015f)], 6);
        // The plume starts at head + .40, below the top of the hat at .46, so its root stays
        // hidden while the chain swings.
        b.On(Bone.Cape0, Bone.Cape1).Paint(0xfff4dc).Tube([
            new(0, head + .40f, .04f, .03f, .03f), new(0, head + .54f, .03f, .085f, .085f),
            new(0, head + .70f, -.02f, .10f, .10f), new(0, head + .82f, -.08f, .03f, .03f, Brass)
        ], 8);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(0xfff4dc).Thorn(new(.02f, head + .015f, .245f), new(.15f, head - .015f, .235f),
                new(.30f, head + .08f, .17f), .055f, 6);
            b.Eye(new(.10f, head + .125f, .205f), 26, 6, .054f, 0xffd23c, -20, .9f);
            b.Paint(Teal).Leaf(new(.19f, head + .09f, 0), new(.32f, head + .12f, -.03f), new(.46f, head + .18f, -.06f),
                .09f, Vector3.UnitY, 0x7fd6c4, .3f);
            b.Paint(0xfff4dc).Limb(Bone.LegL, .125f, .09f, .065f, 7);
            // The boots stand at x .14 to match HipHalf in the plan. It is a plain number here, so
            // the two have to be changed together.
            b.On(Bone.FootL).Paint(Ink).Tube([
                new(.14f, .05f, -.07f, .05f, .05f), new(.14f, .06f, 0, .085f, .07f),
                new(.145f, .045f, .13f, .095f, .05f), new(.145f, .035f, .21f, .03f, .025f)
            ], 7);
            b.Paint(Crimson).Limb(Bone.ArmL, .095f, .075f, .065f, 7);
            b.Between(Bone.Chest, Bone.ArmL, .6f).Paint(Brass, .7f)
                .Spot(b.Rig![Bone.ArmL] + new Vector3(.02f, .085f, 0), 0, 90, .13f, .11f, .03f, 8);
            // Unlike the guard's club, the mallet is made inside the mirrored block, so both hands
            // get one. The handle reaches z .34 and the head is centred on .37, which hides the
            // end of the stick.
            var h = b.Rig[Bone.HandL];
            b.On(Bone.HandL).Paint(Teal).Ball(h, new(.07f, .07f, .07f), 7, 4);
            b.Paint(Wood).Bar(h + new Vector3(0, -.02f, -.10f), h + new Vector3(0, -.06f, .34f), .020f);
            b.Paint(Wine).Ball(h + new Vector3(0, -.06f, .37f), new(.075f, .075f, .075f), 7, 4);
        });
        return new(plan, b.End(48), DrummerMoves(plan), 1.08f, 0, HeadSize: .2f);
    }

    static Dictionary<string, Clip> DrummerMoves(CreaturePlan plan)
    {
        var s = TwoLeggedMoves.Stand with { HipYaw = 0, HeadYaw = 22, SpinePitch = -4,
            HeadPitch = -2, LZ = .1f, RZ = -.1f,
            LX = .25f, RX = .25f, HandLYaw = 52, HandRYaw = 46, HandLPitch = -36, HandRPitch = -30, HandsReach = .85f };
        // In this pose the left mallet is up at pitch 40 while the right one is down on the drum.
        // The pose after it is its mirror image, with the L and R values swapped and the rolls
        // negated, so edits have to be made in both.
        var left = s with
        {
            HandLPitch = 40, HandRPitch = -26, HandRReach = 1, HandLYaw = 34, HandRYaw = -4,
            HipRoll = 5, HeadRoll = -8, LY = .25f
        };
        var right = s with
        {
            HandRPitch = 40, HandLPitch = -26, HandLReach = 1, HandRYaw = 34, HandLYaw = -4,
            HipRoll = -5, HeadRoll = 8, RY = .25f
        };
        var c = TwoLeggedMoves.Common(plan,
            new(s, Stride: .6f, Lift: .6f, Bounce: .12f, Waddle: 9, Step: .62f, Thick: .24f));
        // After the arms rise there are six beats .14 apart, from .50 to 1.20. The drum event
        // fires on the three left poses, at .50, .78 and 1.06, and not on the right ones. A jump
        // with both arms up follows, and spur fires on the double blow at 1.50.
        c["attack1"] = new Clip(1.9f).Key(0, s)
            .Key(.25f, s with
            {
                HandsPitch = 80, HandsReach = 1, SpinePitch = -16, HeadPitch = -10, Stretch = .06f
            }, Ease.Out)
            .Key(.40f, s with { HandsPitch = 84, HandsReach = 1, SpinePitch = -18, HeadPitch = -12, Stretch = .07f })
            .Key(.50f, left, Ease.In).Key(.64f, right, Ease.In).Key(.78f, left, Ease.In)
            .Key(.92f, right, Ease.In).Key(1.06f, left, Ease.In)
            .Key(1.20f, right, Ease.In)
            .Key(1.36f, s with
            {
                HandsPitch = 90, HandsReach = 1, HipY = .3f, LY = .4f, RY = .4f, Stretch = .1f
            }, Ease.Out)
            .Key(1.50f, s with
            {
                HandsPitch = -28, HandsYaw = -4, HandsReach = 1, HipY = -.3f, SpinePitch = 14, Stretch = -.1f
            }, Ease.In)
            .Key(1.9f, s)
            .On(.5f, "drum").On(.78f, "drum").On(1.06f, "drum").On(1.50f, "spur");
        // The hips travel from z -.3 to .9 while both arms fall from a pitch of 104 to about 12.
        // The strike sets the hands slightly apart, 14 and 10, so the mallets do not land as one
        // block.
        c["attack2"] = Gait.Blow(s,
            s with
            {
                HipZ = -.3f, SpinePitch = -26, HeadPitch = 12, HandsPitch = 104, HandsReach = 1,
                HandsYaw = 16, LY = .3f, LZ = .5f
            },
            s with { HipZ = .9f, HipY = -.2f, LZ = 1.3f, RZ = .1f, RPitch = 46, SpinePitch = 34,
                HeadPitch = -22, HandLPitch = 14, HandRPitch = 10, HandsYaw = 0, HandsReach = 1.2f });
        return c;
    }

    /// <summary>An ogre that stole a bell: brings it down from above, or rings it until the stones shake.</summary>
    public static Model Bellthief()
    {
        // Shoulders .44 either side of the middle and arms of .34 + .36 on legs of only .24 + .23
        // make the ogre top-heavy.
        var plan = new CreaturePlan
        {
            Thigh = .24f, Shin = .23f, Ankle = .10f, HipHalf = .18f, Waist = .16f, Ribs = .26f,
            Neck = .22f, ShoulderHalf = .44f, ShoulderUp = .14f, Upper = .34f, Fore = .36f, Grip = .34f
        };
        var b = Sculpt.Begin(plan);
        const uint skin = 0x5f8fc4, pale = 0xa8cdec, dark = 0x3b4f8a, hide = 0x7a4a3c;
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(skin);
        b.Tube([
            new(0, hip - .14f, 0, .14f, .14f), new(0, hip - .02f, .01f, .28f, .26f),
            new(0, hip + .14f, .04f, .32f, .31f),
            new(0, chest - .02f, .02f, .36f, .31f), new(0, chest + .14f, -.04f, .43f, .31f),
            new(0, chest + .27f, -.06f, .33f, .25f), new(0, chest + .36f, -.03f, .12f, .12f)
        ], 13);
        // The height test keeps the pale patch on the belly. A front vertex above chest + .1 fails
        // it, and since it does not face backwards either, it returns 0.
        b.Recolor(0, v => v.Normal.Z > .45f && v.Pos.Y < chest + .1f ? pale : v.Normal.Z < -.35f ? dark : 0u);
        b.On(Bone.Hips).Paint(hide).Hoop(new(0, hip + .0f, .01f), .285f, .265f, .05f, 11);
        b.Paint(Brass, .8f).Spot(new(0, hip + .0f, .29f), 0, 0, .085f, .075f, .025f, 7);
        b.Paint(Crimson).Leaf(new(0, hip - .02f, .25f), new(0, hip - .20f, .31f),
            new(0, hip - .44f, .28f), .19f, Vector3.UnitX, Wine, .1f, 5);
        // The back flap repeats the front one with z negated and a little more width, and it keeps
        // the crimson paint set just above.
        b.Leaf(new(0, hip - .02f, -.25f), new(0, hip - .20f, -.31f),
            new(0, hip - .44f, -.28f), .21f, Vector3.UnitX, Wine, .1f, 5);
        // a small head between the shoulders, under a hood
        b.On(Bone.Head).Paint(skin).Ball(new(0, head + .06f, .16f), new(.185f, .18f, .17f), 10, 5);
        b.Paint(pale).Tube([new(0, head - .04f, .17f, .19f, .07f), new(0, head - .05f, .33f, .14f, .06f),
            new(0, head - .045f, .37f, .05f, .025f)], 8);
        // The hood's rings lean forward over the skull and then run back to a point at z -.14. The
        // face pieces after it sit at z .3 and beyond, so they stay clear of the cloth.
        b.Paint(Crimson).Tube([
            new(0, head - .10f, -.04f, .27f, .20f, Wine), new(0, head + .04f, .0f, .215f, .19f),
            new(0, head + .18f, .08f, .20f, .18f), new(0, head + .29f, .04f, .12f, .13f),
            new(0, head + .37f, -.14f, .02f, .02f)
        ], 11);
        b.Paint(pale).Ball(new(0, head + .05f, .345f), new(.06f, .05f, .055f), 7, 3);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Eye(new(.085f, head + .11f, .315f), 22, 8, .052f, 0xffd23c, -24, .8f);
            b.Paint(0xfff2d0).Thorn(new(.11f, head - .02f, .32f), new(.15f, head + .05f, .36f),
                new(.13f, head + .16f, .36f), .038f, 5);
            b.Paint(hide).Limb(Bone.LegL, .185f, .13f, .10f, 8);
            b.On(Bone.FootL).Paint(skin).Tube([
                new(.18f, .06f, -.10f, .06f, .06f), new(.18f, .08f, 0, .12f, .09f),
                new(.19f, .055f, .17f, .15f, .06f), new(.19f, .04f, .26f, .08f, .035f)
            ], 8);
            b.Paint(skin).Limb(Bone.ArmL, .19f, .125f, .12f, 9);
            var e = b.Rig![Bone.ForeL]; var h = b.Rig[Bone.HandL];
            // The cuff is placed by its distance above the hand but is bound to the forearm, so it
            // does not turn with the wrist.
            b.On(Bone.ForeL).Paint(hide).Tube([
                new(h.X, h.Y + .06f, 0, .125f, .125f), new(h.X, h.Y + .10f, 0, .15f, .15f),
                new(h.X, h.Y + .26f, 0, .165f, .165f), new(h.X, h.Y + .29f, 0, .13f, .13f)
            ], 9);
            b.On(Bone.HandL).Paint(pale).Ball(h + new Vector3(0, -.03f, .01f), new(.125f, .125f, .14f), 8, 4);
        });
        // The shoulder plate comes after the mirrored block, so he wears it on the left alone. Its
        // top is at .08 + .17 = .25 above the arm bone, and the spike starts at .20, sunk into it.
        b.Between(Bone.Chest, Bone.ArmL, .6f).Paint(Iron, .7f)
            .Ball(b.Rig[Bone.ArmL] + new Vector3(.05f, .08f, 0), new(.23f, .17f, .22f), 10, 4);
        b.Paint(Brass, .8f).Thorn(b.Rig[Bone.ArmL] + new Vector3(.09f, .20f, 0),
            b.Rig[Bone.ArmL] + new Vector3(.14f, .32f, 0), b.Rig[Bone.ArmL] + new Vector3(.16f, .46f, 0), .06f);
        // the bell on its beam
        b.Place = Matrix4x4.CreateTranslation(b.Rig[Bone.Weapon]); b.On(Bone.Weapon);
        // The beam is 1.60 long in weapon space, with .34 of it below the grip.
        b.Paint(Wood).Bar(new(0, -.34f, 0), new(0, 1.26f, 0), .045f, .05f, 6);
        b.Paint(Iron, .6f).Hoop(new(0, .66f, 0), .07f, .07f, .04f, 7);
        // A quarter turn about X lays the bell across its beam: its own height now runs along z,
        // with the mouth to the front. The crown ends at z -.36 and the rim at .30. The bones stay
        // as set, so the bell still moves with the weapon.
        b.Place = Matrix4x4.CreateRotationX(MathF.PI / 2)
            * Matrix4x4.CreateTranslation(b.Rig[Bone.Weapon] + new Vector3(0, .94f, -.30f));
        // The profile goes out along the wall to the rim at .43 and then turns back inward to .24
        // at height .40. Those last two points give the rim its thickness and make the mouth look
        // hollow.
        b.Paint(Brass, .3f).Lathe(default, [
            (.05f, -.06f), (.13f, -.02f), (.24f, .07f), (.27f, .24f), (.31f, .42f), (.40f, .54f),
            (.43f, .60f), (.35f, .595f), (.24f, .40f)
        ], 14);
        // The bell's wall is about .292 wide at this height, so a hoop of .295 just stands out
        // from it. If the profile changes, the hoop may vanish inside.
        b.Paint(0xd0802c, .3f).Hoop(new(0, .34f, 0), .295f, .295f, .024f, 12);
        b.Hoop(new(0, .09f, 0), .25f, .25f, .02f, 12);
        b.Paint(0x6a4a5a, .4f).Ball(new(0, .58f, 0), new(.12f, .13f, .12f), 7, 4);
        b.Place = Matrix4x4.Identity;
        return new(plan, b.End(50), BellthiefMoves(plan), 1.06f, 1.2f, 0xffc050, HeadSize: .2f);
    }

    static Dictionary<string, Clip> BellthiefMoves(CreaturePlan plan)
    {
        var s = TwoLeggedMoves.Stand with { HipY = -.12f, SpinePitch = 22, HeadPitch = -20, LX = .25f,
            RX = .25f, LZ = .3f, RZ = -.25f, HandRYaw = 22, HandRPitch = -20, HandRReach = .78f, WPitch = 98,
            WYaw = -20, HandLYaw = 26, HandLPitch = -56, HandLReach = .9f };
        var c = TwoLeggedMoves.Common(plan, new(s, Stride: .55f, Lift: .22f, Bounce: .05f, Waddle: 7, Step: .95f,
            Breath: 2.4f, Thick: .30f, Heavy: 1.25f));
        // The phases add up to .55 + .20 + .13 + .42 + .5 = 1.80. The heavy part is the long rise
        // and stay around a very short fall, in which the weapon pitch goes from 156 to 8.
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
        // The moment of impact, used for both blows: the left fist crosses to yaw -24, and the
        // weapon tips from 92 to 78 as the bell gives way.
        var ring = up with
        {
            HipYaw = -44, HeadYaw = 40, HandLYaw = -24, HandLPitch = 50, HandLReach = 1.1f, WPitch = 78, Stretch = -.03f
        };
        // The fist lands at .64 and 1.1, and the ring events carry the same times, so sound and
        // contact stay together when both are moved. After each blow the bell swings back past its
        // rest of 92, to 104 and then 106. From 1.3 he lowers it and is back in the stance at 1.9.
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

    /// <summary>A thin man on stilts who feeds the lamps: calls flames to him, or pokes with his pole.</summary>
    public static Model Lamplighter()
    {
        // The leg parts add up to .99 against shoulders only .19 either side of the middle. Two
        // chains are needed because scarf and coat tails hang from different bones, the chest and
        // the hips.
        var plan = new CreaturePlan
        {
            Thigh = .46f, Shin = .46f, Ankle = .07f, HipHalf = .09f, Waist = .12f, Ribs = .16f,
            Neck = .16f, ShoulderHalf = .19f, ShoulderUp = .07f, Upper = .26f, Fore = .27f, Grip = .38f,
            Chains =
            [
                new(Bone.Tail0, Bone.Chest, [new(0, .12f, -.10f), new(0, .06f, -.34f), new(0, -.04f, -.58f)], 7),
                new(Bone.Cape0, Bone.Hips, [new(0, .02f, -.10f), new(0, -.20f, -.16f), new(0, -.42f, -.22f)], 9)
            ],
        };
        var b = Sculpt.Begin(plan);
        const uint coat = 0x3f4a9c, dark = 0x262a5e, flame = 0xffc23a;
        float hip = b.Rig![Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(coat);
        b.Tube([
            new(0, hip - .08f, 0, .10f, .09f), new(0, hip + .02f, 0, .125f, .11f), new(0, hip + .13f, 0, .10f, .09f),
            new(0, chest + .04f, 0, .165f, .12f), new(0, chest + .12f, -.01f, .14f, .10f),
            new(0, chest + .17f, 0, .06f, .06f)
        ], 11);
        b.Paint(Brass, .8f);
        // The three buttons rise from hip + .08 to hip + .26 and move forward with the coat's
        // front, from z .095 to .119, so that none sinks into the cloth.
        for (int i = 0; i < 3; i++)
            b.Spot(new(.035f, hip + .08f + i * .09f, .095f + i * .012f), 10, 0, .022f, .022f, .012f, 5);
        // coat tails
        b.On(Bone.Cape0, Bone.Cape1, Bone.Cape2).Paint(coat);
        // Both coat tails share the unsided cape bones and so swing together, while their centres
        // spread from x .06 to .16 towards the tip.
        b.Mirrored(() => b.Tube([
            new(.06f, hip + .05f, -.07f, .09f, .04f), new(.10f, hip - .20f, -.15f, .13f, .03f),
            new(.13f, hip - .46f, -.22f, .12f, .025f, dark), new(.16f, hip - .66f, -.26f, .01f, .01f, Crimson)
        ], 6));
        // head: dark face, long nose, tall hat
        b.On(Bone.Head).Paint(Ink).Ball(new(0, head + .09f, .01f), new(.12f, .135f, .125f), 10, 5);
        b.Paint(0xffb08a).Thorn(new(0, head + .075f, .10f), new(0, head + .07f, .22f),
            new(0, head + .02f, .36f), .042f, 6);
        // Rings at nearly the same height but with very different radii make the sharp steps: .12
        // to .25 opens the brim and .25 to .145 closes it again. The upper rings drift back to z
        // -.10, which tilts the hat.
        b.Paint(dark).Tube([
            new(0, head + .15f, 0, .12f, .12f), new(0, head + .155f, 0, .25f, .25f),
            new(0, head + .185f, 0, .25f, .25f),
            new(0, head + .20f, 0, .145f, .145f), new(.0f, head + .42f, -.03f, .135f, .135f),
            new(0, head + .64f, -.10f, .175f, .175f), new(0, head + .655f, -.10f, .15f, .15f)
        ], 12);
        b.Paint(Crimson).Hoop(new(0, head + .235f, 0), .148f, .148f, .032f, 10);
        b.Paint(flame, 0, 1, .5f).Leaf(new(.12f, head + .22f, .06f), new(.17f, head + .34f, .05f),
            new(.16f, head + .50f, .0f), .05f, Vector3.UnitZ, 0xff6a2c, .4f);
        // The collar is measured from the head but bound to the chest, so it stays put when he
        // turns his face. The loose end that follows keeps the same crimson until its last ring.
        b.On(Bone.Chest).Paint(Crimson).Hoop(new(0, head - .03f, 0), .10f, .10f, .05f, 9);
        b.On(Bone.Tail0, Bone.Tail1, Bone.Tail2).Tube([
            new(.03f, head - .04f, -.08f, .05f, .05f), new(.03f, head - .07f, -.30f, .075f, .05f),
            new(.02f, head - .16f, -.54f, .09f, .04f), new(.02f, head - .24f, -.78f, .10f, .02f, Wine)
        ], 5);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(flame, 0, 1, 0).Spot(new(.052f, head + .105f, .117f), 24, 4, .028f, .034f, .010f, 7);
            b.Paint(dark).Limb(Bone.LegL, .075f, .048f, .032f, 7);
            var f = b.Rig![Bone.FootL];
            // The wooden leg hangs on the shin bone alone and so stays rigid. Its brass ring
            // repeats the upper height of .40, so the two belong together.
            b.On(Bone.ShinL).Paint(Wood).Bar(new(f.X, .40f, 0), new(f.X, .03f, 0), .038f, .030f);
            b.Paint(Brass, .7f).Hoop(new(f.X, .40f, 0), .045f, .045f, .03f, 7);
            b.On(Bone.FootL).Paint(Wood).Ball(new(f.X, .035f, .01f), new(.055f, .035f, .065f), 7, 3);
            b.Paint(coat).Limb(Bone.ArmL, .062f, .045f, .055f, 7);
            b.On(Bone.HandL).Paint(0xfff2e0).Ball(b.Rig[Bone.HandL], new(.055f, .06f, .055f), 7, 4);
        });
        // lantern pole
        b.Place = Matrix4x4.CreateTranslation(b.Rig[Bone.Weapon]); b.On(Bone.Weapon);
        // From here to the reset of Place, zero is the weapon bone, and the pole runs along y.
        b.Paint(Wood).Bar(new(0, -.70f, 0), new(0, .78f, 0), .024f, .022f);
        b.Paint(Brass, .8f).Tube([
            new(0, .76f, 0, .03f, .03f), new(0, .90f, .05f, .026f, .026f), new(0, .95f, .18f, .022f, .022f),
            new(0, .88f, .27f, .014f, .014f)
        ], 5, 1, Vector3.UnitX);
        // Foot, cap and flame are three turned profiles on one base point. To move the lantern,
        // all three have to be moved, and the hook's last ring at z .27 with them.
        b.Lathe(new(0, .55f, .27f), [(.09f, 0), (.10f, .02f), (.07f, .05f)], 6);
        b.Lathe(new(0, .55f, .27f), [(.06f, .22f), (.12f, .24f), (.06f, .31f), (.01f, .35f)], 6);
        b.Paint(flame, 0, 1, .6f).Lathe(new(0, .55f, .27f),
            [(.05f, .04f), (.085f, .10f), (.085f, .18f), (.06f, .24f)], 7);
        b.Place = Matrix4x4.Identity;
        return new(plan, b.End(50), LamplighterMoves(plan), 1.02f, 1.0f, 0xffc050, HeadSize: .14f);
    }

    static Dictionary<string, Clip> LamplighterMoves(CreaturePlan plan)
    {
        // The feet are set close, at .06, as suits the narrow hips, and the lantern pole is held
        // nearly upright by a weapon pitch of 86.
        var s = TwoLeggedMoves.Stand with { HipY = -.06f, SpinePitch = 16, HeadPitch = -10, LX = .06f,
            RX = .06f, LZ = .12f, RZ = -.14f, HandRYaw = 10, HandRPitch = -16, HandRReach = .85f, WPitch = 86, WYaw = 0,
            HandLYaw = 24, HandLPitch = -44, HandLReach = .8f };
        var c = TwoLeggedMoves.Common(plan, new(s, Stride: .42f, Lift: .20f, Bounce: .03f, Waddle: 5, Step: .90f,
            Breath: 2.2f, Thick: .12f, Heavy: 1.05f));
        // The event is called summon, and the strike pose is held for .6, the longest of the five
        // phases, so the raised lantern can be seen before he lowers it.
        c["attack2"] = Gait.Blow(s,
            s with
            {
                HipY = -.18f, SpinePitch = 34, HeadPitch = 10, HandRPitch = -34, HandRReach = .7f, WPitch = 60,
                HandsYaw = 0, HandLPitch = -30
            },
            s with { HipY = 0, SpinePitch = -16, HeadPitch = -20, HandRYaw = 16,
                HandRPitch = 74, WPitch = 92, HandLYaw = 60, HandLPitch = 50, HandsReach = 1 }, "summon",
            up: .55f, hold: .2f, fall: .18f,
            stay: .6f, back: .45f);
        // The weapon pitch drops from 86 to 16 in the wind-up and to -4 in the thrust, which
        // levels the pole at the target. The left foot steps out to .62 to carry the lunge.
        c["attack1"] = Gait.Blow(s,
            s with { HipYaw = -54, HipZ = -.12f, SpinePitch = 0, HeadYaw = 52, HandRYaw = 70,
                HandRPitch = 0, HandRReach = .8f, WPitch = 16, WYaw = 4, Grip = .9f },
            s with { HipYaw = -10, HipY = -.22f, HipZ = .22f, LZ = .62f, RZ = -.2f, RPitch = 34,
                SpinePitch = 30, HeadPitch = -22, HandRYaw = 0, HandRPitch = 2, HandRReach = 1, WPitch = -4, WYaw = 0,
                HandLYaw = 100, HandLPitch = -20 });
        return c;
    }

}
