/*
 * Builds six monsters as finished models, each through a public method and a private one that
 * makes its clips. The public method sets up a plan and a MeshBuilder, lays shapes on chosen bones
 * and ends in Done. The clip method runs as an argument to Done, after the mesh is laid; it takes
 * the common clips for that kind of body and then sets attack1 and attack2. The builder keeps
 * bones, paint, Square, Flat and Place between calls, so moving a statement can change the parts
 * after it.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.Beat;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Monsters of the ruins: pale bone and wax, verdigris, and light that should have gone
/// out long ago.</summary>
public static class RuinsMonsters
{
    const uint Ivory = 0xf3e8cf, Void = 0x33265a, Ghost = 0x7ff5e0, Brass = 0xd9a648;

    /// <summary>Hunts in packs: a skeleton hound with a burning mane.</summary>
    public static Model BoneHound()
    {
        // The plan adds a jaw and a tail to the four-legged skeleton. The lower jaw and tail
        // meshes further down, and the Jaw and TailPitch values in the poses, rely on them.
        var plan = new FourLegsPlan
        {
            Thigh = .28f, Shin = .27f, Ankle = .06f, HipHalf = .11f,
            ShoulderHalf = .14f, Upper = .28f, Fore = .27f, Length = .62f, Pivot = 0,
            NeckAt = new(0, .035f, .06f),
            HeadAt = new(0, .105f, .14f),
            Parts = [FourLegs.Jaw()],
            Chains = [FourLegs.Tail(.11f)],
        };
        var b = Sculpt.Begin(plan, 1);
        float y = b.Rig![Bone.Hips].Y; var head = b.Rig[Bone.Head];
        b.On(Bone.Hips, Bone.Chest);
        // The rib cage is one tube whose rings are gathered first: 2 dark ones, 4 for each of 4
        // ribs, and 1 to close, 19 in all. They must go in with Z rising.
        var cage = new List<Ring> { new(0, y, -.20f, .03f, .03f, Void), new(0, y, -.10f, .045f, .05f, Void) };
        for (int i = 0; i < 4; i++)
        {
            // Each rib is a wide ivory band and then a narrower dark gap. The step between them
            // takes only .005 of Z, so the edge looks sharp. The last gap ring is at z + .105 and
            // the next rib starts at z + .11, so the ribs never overlap. From first to last, r
            // grows from .112 to .166 and the centre sinks by .036.
            float z = -.06f + i * .11f, r = .112f + .018f * i, low = y - .012f * i;
            cage.AddRange([
                new(0, low, z, r, r * 1.15f, Ivory), new(0, low, z + .055f, r * 1.05f, r * 1.22f, Ivory),
                new(0, low, z + .06f, r * .74f, r * .85f, Void), new(0, low, z + .105f, r * .76f, r * .88f, Void)
            ]);
        }
        cage.Add(new(0, y, .42f, .05f, .06f, Ivory));
        b.Tube([.. cage], 8);
        b.On(Bone.Hips).Paint(Ivory).Ball(new(0, y, -.32f), new(.125f, .10f, .10f), 7, 4);
        b.On(Bone.Hips, Bone.Chest);
        // Four spines along the back, rooted at Z -.26, -.10, .06 and .22. Each tip lies .11
        // behind its root, so they all lean towards the tail.
        for (int i = 0; i < 4; i++)
            b.Paint(Ivory).Horn(new(0, y + .09f, -.26f + i * .16f), new(0, y + .17f, -.29f + i * .16f),
                new(0, y + .22f, -.37f + i * .16f), .035f, 0xc9b0d8, 5);
        // skull, jaw, swept horns
        b.On(Bone.Chest, FourLegs.Neck, Bone.Head).Paint(Ivory).Bar(new(0, y + .01f, .28f), head, .07f, .055f, 6);
        b.On(Bone.Head);
        // Short names for the head bone's height and forward position. Skull, horns, eyes and jaw
        // are all offsets from them, so they move with HeadAt in the plan.
        float h = head.Y, f = head.Z;
        b.Tube([
            new(0, h + .03f, f - .10f, .05f, .05f), new(0, h + .05f, f - .03f, .125f, .105f),
            new(0, h + .05f, f + .08f, .118f, .095f), new(0, h + .015f, f + .14f, .070f, .058f),
            new(0, h - .002f, f + .28f, .062f, .045f), new(0, h - .015f, f + .34f, .03f, .02f, Void)
        ], 8);
        b.Mirrored(() =>
        {
            // The dark ball is the eye socket and has to stay behind the glowing eye, which is
            // laid in front of it.
            b.Paint(Void, 0, 0, 0).Ball(new(.082f, h + .055f, f + .095f), new(.042f, .040f, .042f), 6, 4);
            b.Eye(new(.070f, h + .045f, f + .145f), new(.128f, h + .082f, f + .085f), .024f, 0xff7bff);
            b.Paint(Ivory).Horn(new(.07f, h + .11f, f - .01f), new(.12f, h + .24f, f - .08f),
                new(.10f, h + .30f, f - .24f), .042f, 0x8a5cc8, 6);
            b.Horn(new(.042f, h - .02f, f + .26f), new(.045f, h - .07f, f + .27f),
                new(.04f, h - .11f, f + .255f), .016f, 0, 4);
        });
        // The lower jaw hangs on Bone.Weapon and not on the head, so it can open apart from the
        // skull. This beast holds no weapon that would need the bone.
        b.On(Bone.Weapon).Paint(0xdcc9b8).Tube([
            new(0, h - .045f, f - .0f, .07f, .03f), new(0, h - .075f, f + .12f, .052f, .025f),
            new(0, h - .065f, f + .27f, .036f, .018f)
        ], 6);
        // mane and tail of violet fire
        b.On(Bone.Chest, FourLegs.Neck);
        b.Flame(new(0, y + .10f, .20f), new(0, y + .42f, -.02f), .085f, 0xf0b0ff, 0x7a2cf0, 6);
        // Set a little to one side and not mirrored, so the mane is uneven. Both mane flames lean
        // back, their tips .18 to .22 behind their roots.
        b.Flame(new(.03f, y + .14f, .32f), new(.06f, y + .47f, .14f), .075f, 0xf0b0ff, 0x7a2cf0, 6);
        b.On(Bone.Tail0, Bone.Tail1, Bone.Tail2, Bone.Tail3).Paint(Ivory)
            .Bar(new(0, y, -.36f), new(0, y, -.70f), .035f, .022f, 5);
        // Starts at Z -.64, inside the tail bone that ends at -.70, so no gap shows between bone
        // and fire.
        b.Flame(new(0, y, -.64f), new(0, y + .03f, -1.02f), .075f, 0xf0b0ff, 0x7a2cf0, 6, .1f);
        b.Mirrored(() =>
        {
            b.Paint(Ivory).Limb(Bone.LegL, .072f, .036f, .030f, 6); b.Limb(Bone.ArmL, .066f, .036f, .030f, 6);
            // The front legs use the arm bones, so the front paws sit on HandL. One shape serves
            // both feet.
            foreach (var foot in new[] { Bone.FootL, Bone.HandL })
            {
                var p = b.Rig![foot];
                // X and Z come from the bone, but the heights .045 and .02 are fixed near the
                // ground. A change of leg length in the plan does not move the paws up or down.
                b.On(foot).Paint(Ivory).Tube([
                    new(p.X, .045f, p.Z - .05f, .03f, .03f), new(p.X, .045f, p.Z + .03f, .055f, .042f),
                    new(p.X, .02f, p.Z + .12f, .045f, .016f, 0x8a5cc8)
                ], 6);
            }
        });
        return b.Done(plan, BoneHoundMoves(plan, b), 1.2f, .16f);
    }

    static Dictionary<string, Clip> BoneHoundMoves(FourLegsPlan plan, MeshBuilder b)
    {
        // The resting pose that the other poses copy. The legs are staggered, left paw at .12 and
        // right at -.06, so the hound does not stand square.
        var s = new Pose
        {
            HipY = -.13f, HipPitch = 2, HeadPitch = 8, HeadYaw = 10, LZ = -.12f, RZ = .06f, LX = .03f,
            RX = .03f, PawL = new(.02f, 0, .12f), PawR = new(.02f, 0, -.06f), TailPitch = 50, Jaw = .15f
        };
        var clips = FourLeggedMoves.Common(plan, s, FourLeggedMoves.Gaits.Gallop, step: .48f,
            stride: .62f, lift: .36f, flex: 10, thick: .15f);
        // Shared by both attacks as the wind-up: hips low and back, jaw open at .85. Changing it
        // alters the bite and the leap together.
        var crouch = s with { HipY = -.30f, HipZ = -.22f, HipPitch = 8, SpinePitch = 6, HeadPitch = -16,
            PawL = new(.05f, 0, .2f), PawR = new(.05f, 0, .1f), LZ = -.1f, RZ = .1f, Jaw = 0.85f, TailPitch = 50 };
        var leap = s with { HipY = .40f, HipZ = .3f, HipPitch = -14, SpinePitch = -8, HeadPitch = -6, Loose = .8f,
            PawL = new(0, .3f, .75f), PawR = new(0, .25f, .7f), LZ = -.7f, RZ = -.6f, Jaw = 1.3f, TailPitch = 4 };
        // The jaw goes from .85 in the crouch to -.1, which is past its resting .15, so the bite
        // visibly snaps shut while the head rolls by 26.
        clips["attack1"] = Blow(b, s, crouch, s with { HipZ = .62f, HipPitch = -4, HipY = -.04f, SpinePitch = -6,
            HeadPitch = -14, HeadYaw = -14, HeadRoll = 26, Jaw = -0.1f, PawL = new(0, .12f, .95f),
            PawR = new(0, 0, .7f), LZ = .0f, RZ = .1f, LPitch = 30, RPitch = 30, TailPitch = -6 }, "bite", .34f, .10f);
        // Crouch until .44, sinking a little more from -.30 to -.34, then up to .40 at .62 and
        // down again by .76. The first and last keys are both s, and the last falls on the clip's
        // length of 1.25, so the hound ends where it began. The "leap" event goes with the end of
        // the crouch and "hit" comes .02 before the landing key. Move events and keys together.
        clips["attack2"] = new Clip(1.25f).Key(0, s).Key(.34f, crouch, Ease.Out)
            .Key(.44f, crouch with { HipY = -.34f }).Key(.62f, leap, Ease.Out)
            .Key(.76f, leap with { HipY = .1f, HipPitch = 10, HipZ = .35f, Jaw = 0f }, Ease.In)
            .Key(.92f, s with { HipZ = .2f, HipY = -.3f, HeadPitch = 14 })
            .Key(1.25f, s)
            .On(.44f, "leap").On(.74f, "hit");
        return clips;
    }

    /// <summary>Bears a tower shield: plate armour with nobody in it.</summary>
    public static Model HollowGuard()
    {
        var plan = new BodyPlan(Thigh: .23f, Shin: .23f, Ankle: .08f, HipHalf: .13f, Waist: .13f,
            Ribs: .17f, Neck: .27f, ShoulderHalf: .30f, ShoulderUp: .13f, Upper: .22f, Fore: .22f);
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        const uint steel = 0x7fa0a8, dark = 0x3f5a72;
        // Heights are read from the rig, so armour follows the plan up and down. Many X positions
        // below are plain numbers and do not.
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        // Square is builder state: 2.5 for the breastplate, 2 again afterwards. Without the reset
        // the later round parts would take the same boxy section.
        b.On(Bone.Spine, Bone.Chest).Paint(steel, .6f); b.Square = 2.5f;
        // The last two rings turn inward and down, from chest + .255 to chest + .20, so the collar
        // reads as an open, empty neck.
        b.Tube([
            new(0, hip + .06f, 0, .15f, .13f, dark), new(0, chest - .03f, .02f, .21f, .18f),
            new(0, chest + .12f, .03f, .27f, .22f), new(0, chest + .22f, 0, .22f, .18f),
            new(0, chest + .255f, 0, .15f, .13f, Brass), new(0, chest + .20f, 0, .12f, .10f, 0x1f6f80)
        ], 10);
        b.Square = 2;
        // Rises from inside the collar to head + .16, past the helm's lower edge at head + .05.
        // This glow is what joins body and helm, as there is no neck mesh.
        b.Flame(new(0, chest + .15f, 0), new(0, head + .16f, -.02f), .10f, 0xd8fff4, 0x38c0c0, 6, 0);
        // the helm floats over the collar
        b.On(Bone.Head).Paint(steel, .6f); b.Square = 2.6f;
        b.Tube([
            new(0, head + .05f, .02f, .115f, .12f, Brass), new(0, head + .09f, .02f, .13f, .14f),
            new(0, head + .25f, .01f, .135f, .15f), new(0, head + .35f, 0, .09f, .10f),
            new(0, head + .38f, 0, .02f, .02f)
        ], 10);
        b.Square = 2;
        // A dark slot across the helm, without which the glowing eyes would lie straight on the
        // steel.
        b.Paint(0x122c3c, 0, 0, 0).Box(new(0, head + .21f, .135f), new(.105f, .028f, .035f), .01f);
        b.Mirrored(() => b.Eye(new(.022f, head + .205f, .175f), new(.09f, head + .222f, .16f), .022f, Ghost));
        b.Flame(new(0, head + .34f, .04f), new(0, head + .66f, -.26f), .085f, 0xd8fff4, 0x20a8b8, 6, .4f);
        b.On(Bone.Hips).Paint(dark, .5f);
        // The index of the skirt's first vertex. Read it before the Tube call, or Tear would start
        // after the skirt.
        int skirt = b.Vertices.Count;
        b.Tube([
            new(0, hip + .09f, 0, .15f, .13f, Brass), new(0, hip + .04f, 0, .17f, .15f),
            new(0, hip - .17f, 0, .235f, .21f), new(0, hip - .15f, 0, .19f, .17f, Void)
        ], 12, open: true);
        // Only the outer hem at hip - .17 lies below this height; the lining ring at hip - .15
        // stays above it.
        b.Tear(skirt, hip - .16f, .05f);
        b.Mirrored(() =>
        {
            // The shoulder plate is shared half and half between chest and arm, so it gives when
            // the arm lifts and does not tear away from the body.
            b.Between(Bone.Chest, Bone.ArmL, .5f).Paint(steel, .6f);
            float s = b.Rig![Bone.ArmL].Y;
            // Only the height s follows the rig here. The X values from .25 to .355 suit
            // ShoulderHalf = .30 and need changing by hand with it.
            b.Tube([
                new(.355f, s - .12f, 0, .10f, .13f, Brass), new(.35f, s - .08f, 0, .125f, .15f),
                new(.31f, s + .05f, 0, .12f, .14f), new(.25f, s + .12f, 0, .03f, .04f)
            ], 8);
            b.Horn(new(.35f, s + .05f, 0), new(.41f, s + .13f, 0), new(.42f, s + .24f, -.02f), .04f, Brass, 5);
            b.Paint(dark, .4f).Limb(Bone.ArmL, .075f, .065f, .075f, 6);
            b.Paint(steel, .6f).On(Bone.HandL)
                .Ball(b.Rig[Bone.HandL] - new Vector3(0, .03f, 0), new(.08f, .08f, .08f), 6, 4);
            b.Paint(steel, .6f).Limb(Bone.LegL, .10f, .085f, .10f, 7);
            // X = .13 repeats HipHalf from the plan. If the hips get wider, the boots must be
            // moved as well.
            b.On(Bone.FootL).Paint(dark, .5f).Tube([
                new(.13f, .05f, -.08f, .06f, .05f), new(.13f, .06f, .02f, .095f, .06f),
                new(.13f, .03f, .19f, .04f, .025f, Brass)
            ], 6);
        });
        // tower shield, held flat below the fist: the arm points it forward
        var hand = b.Rig[Bone.HandL];
        b.On(Bone.HandL).Paint(dark, .4f);
        // The long side runs along Z, from -.66 to .56, so the shield is 1.22 long. It is outside
        // Mirrored and so belongs to the left hand only.
        b.Tube([
            new(hand.X, hand.Y - .10f, -.66f, .05f, .02f, Brass),
            new(hand.X, hand.Y - .12f, -.50f, .22f, .035f), new(hand.X, hand.Y - .14f, 0, .32f, .045f),
            new(hand.X, hand.Y - .12f, .44f, .31f, .04f), new(hand.X, hand.Y - .10f, .56f, .20f, .03f, Brass)
        ], 8);
        // A ridge on the underside, which is the outer face once the arm points forward. Its
        // middle is at hand.Y - .19, just beyond the plate's own surface at -.14 - .045 = -.185.
        b.Paint(steel, .6f).Tube([
            new(hand.X, hand.Y - .15f, -.54f, .02f, .03f), new(hand.X, hand.Y - .19f, 0, .05f, .03f),
            new(hand.X, hand.Y - .15f, .50f, .03f, .03f)
        ], 4);
        // Two flattened balls make a glowing crescent. The bright one covers Z -.015 to .215; the
        // dark one after it covers .055 to .245 and reaches further out, so only the rear edge of
        // the bright one still shows.
        b.Paint(Ghost, 0, 1, .4f).Ball(new(hand.X, hand.Y - .185f, .10f), new(.115f, .04f, .115f), 8, 4);
        b.Paint(dark, .4f, 0, 0).Ball(new(hand.X, hand.Y - .20f, .15f), new(.095f, .05f, .095f), 8, 4);
        // From here on, coordinates are the weapon's own, with the grip around the origin, until
        // Place is set back to identity.
        b.Wield();
        b.Paint(Brass, .6f).Bar(new(0, -.10f, 0), new(0, .14f, 0), .022f, 0, 5);
        b.Box(new(0, .14f, 0), new(.03f, .02f, .11f), .01f);
        // Gives the four-sided blade hard faces. It is cleared straight after, since the builder
        // would otherwise keep it.
        b.Flat = true;
        b.Paint(0xc6dcdc, .6f)
            .Tube([new(0, .15f, 0, .018f, .055f), new(0, .55f, 0, .016f, .065f), new(0, .70f, .02f, .002f, .003f)], 4);
        b.Flat = false;
        b.Place = Matrix4x4.Identity;
        // The weapon value .7 equals the height of the blade's tip, (0, .70, .02). Change the two
        // together if the sword gets longer or shorter.
        return b.Done(plan, HollowGuardMoves(plan, b), 1.12f, .18f, weapon: .7f, trail: 0x60f0e0);
    }

    static Dictionary<string, Clip> HollowGuardMoves(BodyPlan plan, MeshBuilder b)
    {
        // The guard pose: shield arm forward, sword held back, knees bent by HipY -.13. The
        // walking clips and both attacks start from it.
        var g = Stance with { HipY = -.13f, HipYaw = 6, HeadYaw = -4, SpinePitch = 8, HandLYaw = -14, HandLPitch = -16,
            HandLReach = .84f, HandRYaw = 58, HandRPitch = -44, WPitch = 62, WYaw = 16, LZ = .26f, RZ = -.28f };
        var clips = TwoLeggedMoves.Common(plan,
            new(g, Stride: .50f, Lift: .24f, Bounce: .03f, Waddle: 6, Step: .72f), b);
        // The shield blow. The left hand draws in to a reach of .55 and then goes out to 1, while
        // the hips travel from -.24 to .50. The head turns against the body to keep facing the
        // target: 34 + 16 - 40 = 10 in the wind-up and -26 - 12 + 30 = -8 in the blow.
        clips["attack1"] = Blow(b, g,
            g with { HipYaw = 34, SpineYaw = 16, SpinePitch = 16, HipZ = -.24f, HipY = -.26f,
                HandLYaw = 10, HandLReach = .55f, HandLPitch = -10, HeadYaw = -40 },
            g with { HipYaw = -26, SpineYaw = -12, HipZ = .50f, HipY = -.22f, LZ = .85f, RZ = -.38f,
                RPitch = 36, HandLYaw = 4, HandLReach = 1, HandLPitch = 2, HeadYaw = 30, SpinePitch = 12 },
            "bash", .46f, .10f);
        // The sword blow, with no event name or timings given, so Blow's own defaults apply.
        // WPitch swings from 140 to -20. The head again cancels the body's turn: -44 - 18 + 54 =
        // -8, then 24 + 18 - 34 = 8.
        clips["attack2"] = Blow(b, g,
            g with { HipYaw = -44, SpineYaw = -18, HeadYaw = 54, SpinePitch = -10, HandRYaw = 50,
                HandRPitch = 72, HandRReach = .95f, WPitch = 140, WYaw = -10, HandLYaw = 30 },
            g with { HipYaw = 24, SpineYaw = 18, SpinePitch = 26, HeadYaw = -34, HipZ = .26f, HipY = -.26f, LZ = .62f,
                RPitch = 28, HandRYaw = -8, HandRReach = 1, WPitch = -20, WYaw = 4, HandLYaw = 50, HandsPitch = -26 });
        return clips;
    }

    /// <summary>Circles overhead and dives: more ears and wings than bat.</summary>
    public static Model Duskwing()
    {
        // WingAt.X plus WingInner is .13 + .27 = .40, the X at which the wing mesh below has its
        // bend and its claw. Change the plan and the mesh together.
        var plan = new WingedPlan
        {
            Thigh = .09f, Shin = .08f, Ankle = .02f, HipHalf = .07f, ShoulderHalf = .13f, Height = 1.3f,
            ChestAt = new(0, .02f, .12f),
            HeadAt = new(0, .06f, .05f),
            WingAt = new(.13f, .05f, 0),
            WingInner = .27f, BeatSize = 38, Lift = .03f,
            Parts = [FourLegs.Jaw()],
        };
        // Repeats Height from the plan. The body is built around this number but the head around
        // its bone, so if the two differ, head and body come apart.
        const float high = 1.3f;
        var b = Sculpt.Begin(plan, 1);
        const uint fur = 0x6a4aa8, skin = 0xf09ab0, web = 0xb0488c;
        var h = b.Rig![Bone.Head];
        b.On(Bone.Hips, Bone.Chest).Paint(fur);
        b.Tube([
            new(0, high - .20f, -.04f, .03f, .03f), new(0, high - .14f, -.02f, .12f, .12f),
            new(0, high, .04f, .185f, .175f), new(0, high + .12f, .08f, .17f, .16f),
            new(0, high + .2f, .09f, .06f, .06f)
        ], 9);
        // Gives the front of the body, where the normal points well along +Z, a paler colour. It
        // starts from vertex 0, so it has to run while the body is the only mesh laid; later it
        // would take in head and wings too.
        b.Recolor(0, v => v.Normal.Z > .5f ? 0xd6b2e8u : 0u);
        // ruff
        for (int i = 0; i < 5; i++)
        {
            // Five tufts fanned evenly over the front, at angles -1.1, -.55, 0, .55 and 1.1. The
            // middle one has sine 0 and cosine 1, so it sits on the centre line and furthest
            // forward.
            float a = (i - 2) * .55f;
            b.Paint(0xd6b2e8).Horn(
                new(MathF.Sin(a) * .15f, high + .10f, .08f + MathF.Cos(a) * .10f),
                new(MathF.Sin(a) * .19f, high + .02f, .08f + MathF.Cos(a) * .17f),
                new(MathF.Sin(a) * .18f, high - .08f, .08f + MathF.Cos(a) * .16f), .06f, fur, 5);
        }
        b.On(Bone.Head).Paint(fur).Ball(h + new Vector3(0, .07f, .06f), new(.185f, .16f, .165f), 10, 6);
        b.Paint(skin).Tube([
            new(0, h.Y + .02f, h.Z + .19f, .085f, .06f), new(0, h.Y + .035f, h.Z + .25f, .055f, .045f, 0xffc0c8),
            new(0, h.Y + .05f, h.Z + .27f, .01f, .01f, 0x7a3a6a)
        ], 7);
        // The lower jaw, on Bone.Weapon so that it can swing open without the head.
        b.On(Bone.Weapon).Paint(0x7a2450)
            .Tube([new(0, h.Y - .03f, h.Z + .10f, .07f, .02f), new(0, h.Y - .035f, h.Z + .22f, .05f, .016f)], 6);
        b.Mirrored(() =>
        {
            // Needed because the jaw left Bone.Weapon and its colour set on the builder; without
            // this the ears would move with the jaw.
            b.On(Bone.Head).Paint(fur);
            b.Tube([
                new(.09f, h.Y + .15f, h.Z + .02f, .05f, .03f), new(.17f, h.Y + .30f, h.Z, .115f, .03f),
                new(.25f, h.Y + .46f, h.Z - .03f, .075f, .02f), new(.32f, h.Y + .62f, h.Z - .08f, .004f, .004f)
            ], 6);
            // The inner ear follows the outer one point by point, about .025 to .04 further
            // forward. That is just enough for its thin shape to show through the front.
            b.Paint(skin, 0, 0, 0).Tube([
                new(.11f, h.Y + .17f, h.Z + .045f, .02f, .012f), new(.175f, h.Y + .30f, h.Z + .028f, .072f, .012f),
                new(.25f, h.Y + .45f, h.Z - .005f, .042f, .01f), new(.30f, h.Y + .56f, h.Z - .04f, .004f, .004f)
            ], 4);
            b.Eye(new(.045f, h.Y + .07f, h.Z + .215f), new(.145f, h.Y + .135f, h.Z + .165f), .042f, 0xffe14a, .03f);
            b.Paint(0x2a1538, 0, 0, 0).Ball(new(.088f, h.Y + .10f, h.Z + .222f), new(.014f, .026f, .012f), 5, 3);
            b.Paint(0xfff8e8).Horn(new(.035f, h.Y - .0f, h.Z + .225f), new(.036f, h.Y - .05f, h.Z + .23f),
                new(.034f, h.Y - .095f, h.Z + .22f), .016f, 0, 4);
            // wing: a bony edge and a scalloped sheet
            float y = b.Rig![Bone.ArmL].Y, z = b.Rig[Bone.ArmL].Z;
            b.On(Bone.ArmL, Bone.ForeL, Bone.HandL).Paint(web);
            // Front and back edge are matched point by point, so both lists need the same length,
            // here seven, and the same X at each place. The back edge runs between deep points
            // (-.42, -.36) and shallow ones (-.21, -.22, -.13), which makes the scallops. The deep
            // ones fall at X .40 and .67.
            b.Sheet(
                [
                    new(.08f, y, z + .05f), new(.24f, y, z + .13f), new(.40f, y, z + .21f),
                    new(.53f, y, z + .20f), new(.67f, y, z + .19f), new(.80f, y, z + .13f), new(.97f, y, z - .04f)
                ],
                [
                    new(.08f, y, z - .30f), new(.24f, y, z - .21f), new(.40f, y, z - .42f),
                    new(.53f, y, z - .22f), new(.67f, y, z - .36f), new(.80f, y, z - .13f), new(.97f, y, z - .10f)
                ], .008f, 0x6a2a88);
            // Covers the sheet's front edge and passes through its points at X .40 and .67. If the
            // sheet is reshaped, this has to follow. It ends at .98, a little beyond the sheet's
            // .97.
            b.Paint(fur).Tube([
                new(.10f, y + .01f, z + .05f, .045f, .045f), new(.40f, y + .01f, z + .21f, .026f, .026f),
                new(.67f, y + .01f, z + .19f, .018f, .018f), new(.98f, y, z - .06f, .004f, .004f)
            ], 5, 1, Vector3.UnitZ);
            b.Paint(Ivory).Horn(new(.40f, y, z + .20f), new(.41f, y + .04f, z + .27f),
                new(.40f, y + .10f, z + .30f), .02f, 0, 4);
            b.Paint(0x4a3078).Limb(Bone.LegL, .035f, .022f, .02f, 5);
            var foot = b.Rig[Bone.FootL];
            b.On(Bone.FootL).Horn(foot, foot + new Vector3(0, -.03f, .03f),
                foot + new Vector3(0, -.08f, .02f), .024f, Ivory, 4);
        });
        return b.Done(plan, DuskwingMoves(plan, b), 1.05f, .2f);
    }

    static Dictionary<string, Clip> DuskwingMoves(WingedPlan plan, MeshBuilder b)
    {
        // The hovering pose, with the legs tucked by 20 and the jaw slightly open. Both attacks
        // leave from it and the dive returns to it.
        var s = new Pose { HipPitch = -6, HandsReach = 1, HandsPitch = 12, LPitch = 20, RPitch = 20, Jaw = 0.15f };
        var clips = WingedMoves.Common(s, .2f, plan.Height);
        // The dive is keyed by hand. It climbs until .42, then drops from HipY .31 to -.39 by .60,
        // .70 down in .18 of time. The jaw is widest at .60 and shut at .70, so the "bite" event
        // at .61 falls as it starts to close. The last key puts s back at the clip's full length.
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
        // A scream from the air: the body rears to HipPitch -32, then tips to 16 with the jaw at
        // 1.5, wider than in the dive.
        clips["attack2"] = Blow(b, s,
            s with { HipPitch = -32, HipY = 0.08f, HeadPitch = -20, HandsYaw = -30, HandsPitch = 20, HandsReach = .6f },
            s with { HipPitch = 16, HeadPitch = 4, HandsPitch = 24, HandsYaw = 8, Jaw = 1.5f, HipZ = 0.08f },
            "screech", .5f, .09f, .45f);
        return clips;
    }

    /// <summary>Mends the others: a candle that has wept itself a gown, with six small flames around it.</summary>
    public static Model Waxling()
    {
        var plan = new BodyPlan(Thigh: .16f, Shin: .16f, Ankle: .17f, HipHalf: .1f, Waist: .14f,
            Ribs: .16f, Neck: .16f, ShoulderHalf: .17f, ShoulderUp: .04f, Upper: .15f, Fore: .14f);
        // Kept as a function because Done is given it too, besides the call that makes the
        // builder's Rig.
        Skeleton Body() => new Floater(plan, .10f, .46f, .16f);
        var b = new MeshBuilder { Rig = Body() };
        const uint wax = 0xf8dfb4, warm = 0xf0a878, shade = 0xb878a8;
        float hip = b.Rig[Bone.Hips].Y, top = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest, Bone.Head).Paint(wax, 0, .06f);
        // Goes up the candle and over the rim, then down inside: the last ring is lower (top +
        // .05) and narrow (.02), which leaves a bowl for the wick and flames.
        b.Canvas(() => b.Tube([
            new(0, hip - .08f, 0, .185f, .175f, shade), new(0, hip + .05f, 0, .165f, .155f),
            new(0, hip + .25f, 0, .16f, .15f), new(0, top - .04f, 0, .165f, .155f),
            new(0, top + .08f, 0, .18f, .17f, warm),
            new(0, top + .10f, 0, .14f, .13f, 0xffe08a), new(0, top + .05f, 0, .02f, .02f, 0xfff6c0)
        ], 12, 1));
        b.Mirrored(() =>
        {
            // Common height for the mirrored face parts. The cheek, for example, comes to hip +
            // .27 - .055 = hip + .215.
            float y = hip + .27f;
            b.Paint(0x4a2444, 0, 0, 0).Decal(.062f, y, .026f, .042f, .006f);
            b.Paint(0xffffff, 0, 1, 0).Decal(.070f, y + .018f, .010f, .014f, .010f);
            b.Paint(0xff9a80, 0, .3f, 0).Decal(.105f, y - .055f, .022f, .013f, .006f);
        });
        b.Paint(0x8a3a58, 0, 0, 0).Decal(0, hip + .205f, .020f, .016f, .006f);
        // drips over the rim, and the gown they make
        b.On(Bone.Chest, Bone.Head).Paint(wax, 0, .06f);
        for (int i = 0; i < 7; i++)
        {
            // Seven drips from angle 1.25 round the back to 4.97, leaving the face side open.
            // Noise is asked at fixed places, one for each i, to give uneven lengths; a value of
            // .25 makes l = .14 and puts the tip at top - .185.
            float a = i * .62f + 1.25f, x = MathF.Sin(a), z = MathF.Cos(a), l = .10f + .16f * Noise.At(i * 3.3f, 1);
            b.Tube([
                new(x * .15f, top + .09f, z * .14f, .035f, .035f), new(x * .18f, top + .02f, z * .17f, .036f, .036f),
                new(x * .178f, top - l, z * .168f, .030f, .030f), new(x * .17f, top - l - .045f, z * .16f, .008f, .008f)
            ], 5);
        }
        b.On(Bone.Hips, Bone.Tail0, Bone.Tail1, Bone.Tail2);
        // Taken before the gown's vertices are added, so that Tear starts with the gown and leaves
        // candle and drips alone.
        int gown = b.Vertices.Count;
        // The gown widens from .15 to .37 at the hem, then turns up and inward to form a darker
        // inside, which shows because the tube is left open.
        b.Tube([
            new(0, hip + .02f, 0, .15f, .14f, wax), new(0, hip - .10f, 0, .21f, .20f, wax),
            new(0, hip - .22f, 0, .28f, .27f, warm),
            new(0, hip - .36f, 0, .37f, .36f, shade), new(0, hip - .30f, 0, .25f, .24f, 0x9a5a80)
        ], 14, open: true);
        b.Tear(gown, hip - .34f, .10f);
        b.On(Bone.Head).Paint(0x5a3048).Bar(new(0, top + .06f, 0), new(.01f, top + .18f, 0), .014f, 0, 5);
        b.Flame(new(0, top + .12f, 0), new(0, top + .66f, -.04f), .135f, 0xffd84a, 0xff7a28, 8, .12f);
        // The bright core of the big flame, set .055 forward so that it is not buried in it, and
        // less than half as tall: .24 against .54.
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
            // The flames are placed from the rig and each is bound to one Thing bone, so they can
            // circle while the candle stays still.
            var at = b.Rig[Floater.Thing(i)];
            b.On(Floater.Thing(i)).Flame(at - new Vector3(0, .05f, 0), at + new Vector3(0, .13f, 0),
                .045f, 0xfff2a0, 0xff9a30, 5, 0);
        }
        return b.Done(plan, WaxlingMoves(b), 1.05f, .2f, Body);
    }

    static Dictionary<string, Clip> WaxlingMoves(MeshBuilder b)
    {
        var s = new Pose
        {
            HandsYaw = 46, HandsPitch = -20, HandsReach = .95f, HeadYaw = 6, Sway = Turn(0)
        };
        var clips = Floats(b, s, 12, 2.4f, 1.9f);
        // Leans back with hands high at 90 and 20, then forward to 36. Only the fields named here
        // differ from s; HandsReach, for one, stays .95.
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
        // The healing gesture folds down first and then opens: hands from yaw 0 to 70, and hips up
        // by .9, from -.1 to .8.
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

    /// <summary>Calls up what he once put down: lantern, shovel, and a headstone for a pack.</summary>
    public static Model Gravedigger()
    {
        var plan = new BodyPlan(Thigh: .23f, Shin: .23f, Ankle: .07f, HipHalf: .11f, Waist: .13f,
            Ribs: .18f, Neck: .17f, ShoulderHalf: .21f, ShoulderUp: .10f, Upper: .27f, Fore: .26f);
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        const uint coat = 0x46587a, lining = 0x2a3350, hat = 0x5a4470, stone = 0xa9a6bc, moss = 0x7fa05a;
        float hip = b.Rig[Bone.Hips].Y, chest = b.Rig[Bone.Chest].Y, head = b.Rig[Bone.Head].Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(coat);
        b.Tube([
            new(0, hip + .02f, 0, .16f, .14f), new(0, chest - .02f, .01f, .18f, .16f),
            new(0, chest + .13f, -.01f, .22f, .17f), new(0, chest + .22f, -.01f, .10f, .09f)
        ], 9);
        // Marks where the coat's skirt begins. The Tube that follows must come after it and Tear
        // after that.
        int hem = b.Vertices.Count;
        // The skirt hangs on the hips alone, so it does not twist with the chest. The belt ends at
        // hip + .01 and the cloth starts at hip with the same radii, which keeps the colour edge
        // crisp.
        b.On(Bone.Hips).Tube([
            new(0, hip + .06f, 0, .165f, .145f, 0x8a5a3c), new(0, hip + .01f, 0, .18f, .16f, 0x8a5a3c),
            new(0, hip, 0, .18f, .16f), new(0, hip - .34f, -.02f, .29f, .28f),
            new(0, hip - .28f, -.02f, .20f, .19f, lining)
        ], 12, open: true);
        b.Tear(hem, hip - .33f, .11f);
        b.On(Bone.Head).Paint(0x241c3a).Ball(new(0, head + .10f, .03f), new(.13f, .14f, .14f), 8, 5);
        b.Paint(0xc8d0b0).Horn(new(0, head + .09f, .14f), new(0, head + .07f, .25f),
            new(0, head - .03f, .32f), .042f, 0x8a9a80, 6);
        b.Mirrored(() => b.Eye(new(.028f, head + .105f, .165f), new(.105f, head + .135f, .125f), .026f, 0xd8ff5a));
        // a broad hat with a broken tip
        b.Paint(hat).Tube([
            new(0, head + .13f, .02f, .10f, .10f, lining), new(0, head + .12f, .02f, .34f, .35f, lining),
            new(0, head + .15f, .02f, .36f, .37f), new(0, head + .19f, .02f, .17f, .175f),
            new(0, head + .20f, .02f, .155f, .16f, Brass), new(0, head + .245f, .02f, .145f, .15f, Brass),
            new(0, head + .25f, .02f, .14f, .145f), new(.0f, head + .42f, -.01f, .085f, .09f),
            new(.02f, head + .54f, -.09f, .055f, .06f), new(.03f, head + .55f, -.20f, .03f, .03f),
            new(.03f, head + .49f, -.27f, .004f, .004f)
        ], 10);
        // headstone, tied on
        b.On(Bone.Chest).Paint(stone); b.Flat = true;
        // Stands behind the back, at Z about -.27 to -.30, and is bound to the chest so that it
        // tilts with the upper body. Flat gives it hewn faces and is cleared right after.
        b.Tube([
            new(.02f, chest - .24f, -.27f, .20f, .055f), new(.02f, chest + .20f, -.29f, .21f, .055f),
            new(.02f, chest + .34f, -.30f, .16f, .05f), new(.02f, chest + .40f, -.30f, .06f, .045f, moss)
        ], 8);
        b.Flat = false;
        // Upright and crossbar of a cross on the stone's rear face. They sit at Z -.35 so that
        // they stand out a little from the stone, whose surface is near -.345.
        b.Paint(0x6a6684, 0, 0, 0).Box(new(.02f, chest + .10f, -.35f), new(.025f, .14f, .012f), .005f);
        b.Box(new(.02f, chest + .15f, -.35f), new(.09f, .022f, .012f), .005f);
        // The strap, from the right of the stone's top round to the front. It crosses X = 0, so it
        // is laid once and not mirrored.
        b.Paint(0xc8945a).Bar(new(.20f, chest + .16f, -.02f), new(-.17f, chest - .10f, .16f), .022f, 0, 5);
        b.Mirrored(() =>
        {
            b.Paint(coat).Limb(Bone.ArmL, .08f, .062f, .085f, 7);
            b.On(Bone.HandL).Paint(0xc8d0b0)
                .Ball(b.Rig![Bone.HandL] - new Vector3(0, .04f, 0), new(.05f, .065f, .055f), 6, 4);
            b.Paint(lining).Limb(Bone.LegL, .08f, .06f, .05f, 6);
            // X = .11 is HipHalf from the plan written out again, so the two have to change
            // together.
            b.On(Bone.FootL).Paint(0x8a5a3c).Tube([
                new(.11f, .05f, -.07f, .05f, .05f), new(.11f, .05f, .04f, .075f, .05f),
                new(.115f, .05f, .18f, .035f, .03f)
            ], 6);
        });
        // The point below the left fist from which the lantern hangs. It is laid along +Z in three
        // touching pieces, .09 to .12, .12 to .24 and .24 to .27, so a change to one length shifts
        // the next.
        var hand = b.Rig[Bone.HandL] + new Vector3(0, -.08f, .0f);
        b.On(Bone.HandL).Paint(Brass, .5f).Bar(hand, hand + new Vector3(0, -.04f, .06f), .012f, 0, 4);
        b.Tube([new(hand.X, hand.Y - .02f, .09f, .02f, .02f), new(hand.X, hand.Y - .02f, .12f, .085f, .085f)], 6);
        b.Paint(0xd8ff7a, 0, 1, .5f).Tube(
            [new(hand.X, hand.Y - .02f, .12f, .06f, .06f), new(hand.X, hand.Y - .02f, .24f, .07f, .07f, 0xf6ffc0)], 6);
        b.Paint(Brass, .5f)
            .Tube([new(hand.X, hand.Y - .02f, .24f, .085f, .085f), new(hand.X, hand.Y - .02f, .27f, .06f, .06f)], 6);
        // Starts the shovel in its own coordinates, with the grip at the origin. Setting Place to
        // identity afterwards ends this.
        b.Wield();
        b.Paint(0x8a5a3c).Bar(new(0, -.52f, 0), new(0, .62f, 0), .020f, 0, 5);
        b.Bar(new(0, -.54f, -.07f), new(0, -.54f, .07f), .02f, 0, 5);
        // The blade starts at .58 and the shaft ends at .62, so they overlap by .04 and leave no
        // gap.
        b.Paint(0xb8c4d8, .6f).Tube([
            new(0, .58f, 0, .05f, .012f), new(0, .64f, 0, .11f, .018f), new(0, .82f, .02f, .11f, .016f),
            new(0, .96f, .03f, .01f, .006f)
        ], 6);
        b.Place = Matrix4x4.Identity;
        return b.Done(plan, GravediggerMoves(plan, b), 1.12f, .17f, weapon: .9f, trail: 0xc0ff70);
    }

    static Dictionary<string, Clip> GravediggerMoves(BodyPlan plan, MeshBuilder b)
    {
        // A stooped stance, spine at 30 with the head lifted by -16 to look ahead. The lantern
        // hand reaches forward and the shovel points down along the body.
        var s = Stance with { SpinePitch = 30, HeadPitch = -16, HandLYaw = 34, HandLPitch = 4,
            HandLReach = .86f, HandRYaw = 50, HandRPitch = -40, HandRReach = .85f, WPitch = 84, WYaw = 0 };
        var clips = TwoLeggedMoves.Common(plan,
            new(s, Stride: .46f, Lift: .2f, Bounce: .035f, Waddle: 9, Step: .78f) { Face = true }, b);
        // A wide swing from HipYaw -60 to 22. The head turns the other way so the face stays on
        // the target: -60 - 30 + 78 = -12 before, 22 + 26 - 40 = 8 after.
        clips["attack1"] = Blow(b, s,
            s with { HipYaw = -60, SpineYaw = -30, HeadYaw = 78, SpinePitch = 6, HandRYaw = 70,
                HandRPitch = 34, HandRReach = .95f, WPitch = 120, WYaw = -50, HandLYaw = 60, HandLPitch = -40 },
            s with { HipYaw = 22, SpineYaw = 26, HeadYaw = -40, HipZ = .25f, HipY = -.24f, LZ = .6f, RPitch = 25,
                HandRYaw = -16, HandRReach = 1, WPitch = 0, WYaw = 10, HandLYaw = 80, HandsPitch = -20 });
        // The shovel keeps almost the same angle, WPitch -88 to -86, while the hips drop by .30
        // and the spine bends from 2 to 40. The body drives it down, not the wrist.
        clips["attack2"] = Blow(b, s,
            s with { SpinePitch = 2, HeadPitch = -6, HandRYaw = 20, HandRPitch = 50,
                HandRReach = .9f, WPitch = -88, HandLYaw = 50, HandLPitch = 20, HipY = .0f, RY = 0 },
            s with { SpinePitch = 40, HeadPitch = -30, HipY = -.30f, HandRYaw = 8, HandRPitch = 44, HandRReach = .95f,
                WPitch = -86, HandLYaw = 16, HandLPitch = 60, HandLReach = 1, LZ = .34f, RZ = -.36f },
            "summon", .62f, .11f, .7f, .4f);
        return clips;
    }

    /// <summary>Throws the house at you, brick by brick.</summary>
    public static Model Poltergeist()
    {
        var plan = new BodyPlan(Thigh: .35f, Shin: .35f, Ankle: .12f, HipHalf: .1f, Waist: .12f,
            Ribs: .14f, Neck: .12f, ShoulderHalf: .23f, ShoulderUp: .02f, Upper: .20f, Fore: .20f);
        Skeleton Body() => new Floater(plan, .17f, .66f, .02f);
        var b = new MeshBuilder { Rig = Body() };
        const uint pale = 0xe6fff6, mid = 0x8ce0da, deep = 0x3a8fb4;
        float hip = b.Rig[Bone.Hips].Y, top = b.Rig[Bone.Head].Y;
        // Bones are listed from the tail end to the head, the way the tube runs, since a single
        // skin covers them all.
        b.On(Bone.Tail3, Bone.Tail2, Bone.Tail1, Bone.Tail0, Bone.Hips, Bone.Spine, Bone.Chest, Bone.Head)
            .Paint(pale, 0, .35f);
        // Colour goes from deep at the tail through mid to rings with no colour of their own at
        // the chest. The tail and the crest both end at radius .004, close enough to a point to
        // need no cap.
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
        // The tongue. It reaches Z .235 + .04 = .275, past the mouth's .215 + .05 = .265, so it
        // shows in front of the dark ball.
        b.Paint(0xff7a9a, 0, .4f, 0).Ball(new(0, top - .095f, .235f), new(.055f, .04f, .04f), 6, 4);
        b.Mirrored(() =>
        {
            // On and Paint are set again here because the block itself ends on the hand with other
            // colours, and the head parts must not depend on what ran before.
            b.On(Bone.Head).Paint(0x1c3f66, 0, 0, 0).Tube([
                new(.03f, top + .10f, .235f, .004f, .004f), new(.075f, top + .125f, .225f, .03f, .05f),
                new(.135f, top + .165f, .185f, .03f, .052f), new(.185f, top + .20f, .135f, .004f, .004f)
            ], 7, 1, Vector3.UnitZ);
            b.Eye(new(.065f, top + .11f, .255f), new(.12f, top + .145f, .225f), .018f, 0xfff27a);
            b.Paint(pale, 0, .35f).Limb(Bone.ArmL, .075f, .058f, .07f, 6);
            var h = b.Rig![Bone.HandL];
            b.On(Bone.HandL).Ball(h - new Vector3(0, .05f, 0), new(.075f, .085f, .095f), 7, 4);
            // Places one claw behind, one level with and one ahead of the hand's middle. They drop
            // from .09 to .22 below the bone and bend inwards, X going from .01 to -.03.
            for (int i = -1; i <= 1; i++)
                b.Horn(h + new Vector3(0, -.09f, i * .06f), h + new Vector3(.01f, -.16f, i * .085f),
                    h + new Vector3(-.03f, -.22f, i * .075f), .032f, deep, 5);
        });
        // Only the bricks should have hard faces, so this is switched off again before Done.
        b.Flat = true;
        for (int i = 0; i < 6; i++)
        {
            var at = b.Rig[Floater.Thing(i)];
            // Six bricks, alternating in colour and in having four or five sides, each on a bone
            // of its own so it can be thrown without the body.
            b.On(Floater.Thing(i)).Paint(i % 2 == 0 ? 0xb0a2c0u : 0x8a7ca8u).Tube([
                new(at.X, at.Y - .065f, at.Z, .075f, .11f), new(at.X, at.Y + .065f, at.Z + .01f, .08f, .10f)
            ], 4 + i % 2);
        }
        b.Flat = false;
        return b.Done(plan, PoltergeistMoves(b), 1.0f, .26f, Body);
    }

    /// <summary>
    /// Adds "throw" and "burst" to the floating clips. Both are made from copies of s, which stays
    /// unchanged.
    /// </summary>
    static Dictionary<string, Clip> PoltergeistMoves(MeshBuilder b)
    {
        var s = new Pose
        {
            SpinePitch = 8, HandsYaw = 50, HandsPitch = 14, HandsReach = .9f, Curl = 8, Sway = Turn(0)
        };
        var clips = Floats(b, s, 26, 2.2f, 1.6f);
        // The arms go up to 96 and 84, then come down past level to -8 and -14. Away is chained to
        // this clip alone and acts on Floater.Things from .67 to .98; moving the throw in time
        // means moving that span too.
        clips["attack1"] = Blow(b, s,
            s with { SpinePitch = -26, HeadPitch = -8, HipZ = -.3f, HipY = .2f, HandRYaw = 30, HandRPitch = 96,
                HandLYaw = 20, HandLPitch = 84, HandsReach = 1, LX = -.45f, LY = 1.0f, Sway = Turn(1.5f) },
            s with { SpinePitch = 40, HipPitch = 14, HeadPitch = -20, HipZ = .3f, HandRYaw = 0, HandRPitch = -8,
                HandLYaw = 4, HandLPitch = -14, HandsReach = 1, LZ = 2.6f, LX = -.35f, LY = .1f, Sway = Turn(2.2f) },
            "throw", .52f, .13f, .24f, .5f)
            .Away(.67f, .98f, Floater.Things);
        // The body curls in with the hands at -20, then flings them out to 96 as the hips rise to
        // .3. Sway runs from Turn(3) to Turn(5.5), further than in the throw.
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
