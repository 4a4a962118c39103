/*
 * Sculpts a four-legged skeleton with violet flames and gives it a gallop and two attacks. Make
 * starts from a plan through Sculpt.Begin, which supplies the builder and its rig, and places the
 * shapes by the hip, head and foot joints found there. On and Paint carry over from one shape to
 * the next, so order matters. Moves takes the common four-legged clips and adds a bite and a leap
 * that share one crouch.
 */
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.RuinedColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Hunts in packs: a skeleton hound with a burning mane.</summary>
public static class BoneHound
{
    public static Model Make()
    {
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
        // Hip height is the base for trunk, spines and tail, and the head joint for the skull, so
        // longer legs in the plan lift the whole hound.
        float y = b.Rig![Bone.Hips].Y; var head = b.Rig[Bone.Head];
        b.On(Bone.Hips, Bone.Chest);
        // Ribs and the dark gaps between them are a single tube. The list opens with a thin dark
        // waist and closes with one ivory ring, 2 + 4 * 4 + 1 = 19 rings in all.
        var cage = new List<Ring> { new(0, y, -.20f, .03f, .03f, Gloom), new(0, y, -.10f, .045f, .05f, Gloom) };
        for (int i = 0; i < 4; i++)
        {
            // Ribs widen and sink towards the chest: i = 3 gives z = .27, r = .166 and low = y -
            // .036. Each adds two wide ivory rings, then two narrow dark ones only .005 behind,
            // which makes a hard edge instead of a slope. Rings must keep rising in z; the last
            // rib ends at .375, before the closing ring at .42.
            float z = -.06f + i * .11f, r = .112f + .018f * i, low = y - .012f * i;
            cage.AddRange([
                new(0, low, z, r, r * 1.15f, Ivory), new(0, low, z + .055f, r * 1.05f, r * 1.22f, Ivory),
                new(0, low, z + .06f, r * .74f, r * .85f, Gloom), new(0, low, z + .105f, r * .76f, r * .88f, Gloom)
            ]);
        }
        cage.Add(new(0, y, .42f, .05f, .06f, Ivory));
        b.Tube([.. cage], 8);
        b.On(Bone.Hips).Paint(Ivory).Ball(new(0, y, -.32f), new(.125f, .10f, .10f), 7, 4);
        b.On(Bone.Hips, Bone.Chest);
        // The spines start at z = -.26, .16 apart, and lean back by .11 from root to tip.
        for (int i = 0; i < 4; i++)
            b.Paint(Ivory).Horn(new(0, y + .09f, -.26f + i * .16f), new(0, y + .17f, -.29f + i * .16f),
                new(0, y + .22f, -.37f + i * .16f), .035f, 0xc9b0d8, 5);
        // skull, jaw, swept horns
        b.On(Bone.Chest, FourLegs.Neck, Bone.Head).Paint(Ivory).Bar(new(0, y + .01f, .28f), head, .07f, .055f, 6);
        // The neck bar before this bends over three bones; the skull must stay rigid and so goes
        // on Head alone.
        b.On(Bone.Head);
        float h = head.Y, f = head.Z;
        b.Tube([
            new(0, h + .03f, f - .10f, .05f, .05f), new(0, h + .05f, f - .03f, .125f, .105f),
            new(0, h + .05f, f + .08f, .118f, .095f), new(0, h + .015f, f + .14f, .070f, .058f),
            new(0, h - .002f, f + .28f, .062f, .045f), new(0, h - .015f, f + .34f, .03f, .02f, Gloom)
        ], 8);
        b.Mirrored(() =>
        {
            // A dark ball without glow makes the socket, and the eye after it sits .05 further
            // forward so that it is not swallowed.
            b.Paint(Gloom, 0, 0, 0).Ball(new(.082f, h + .055f, f + .095f), new(.042f, .040f, .042f), 6, 4);
            b.Eye(new(.070f, h + .045f, f + .145f), new(.128f, h + .082f, f + .085f), .024f, 0xff7bff);
            b.Paint(Ivory).Horn(new(.07f, h + .11f, f - .01f), new(.12f, h + .24f, f - .08f),
                new(.10f, h + .30f, f - .24f), .042f, 0x8a5cc8, 6);
            b.Horn(new(.042f, h - .02f, f + .26f), new(.045f, h - .07f, f + .27f),
                new(.04f, h - .11f, f + .255f), .016f, 0, 4);
        });
        // The jaw rides on Weapon so that it can move against the skull.
        b.On(Bone.Weapon).Paint(0xdcc9b8).Tube([
            new(0, h - .045f, f - .0f, .07f, .03f), new(0, h - .075f, f + .12f, .052f, .025f),
            new(0, h - .065f, f + .27f, .036f, .018f)
        ], 6);
        // mane and tail of violet fire
        b.On(Bone.Chest, FourLegs.Neck);
        // The flame tips lie behind their roots, so the mane streams backward even at rest.
        b.Flame(new(0, y + .10f, .20f), new(0, y + .42f, -.02f), .085f, 0xf0b0ff, 0x7a2cf0, 6);
        b.Flame(new(.03f, y + .14f, .32f), new(.06f, y + .47f, .14f), .075f, 0xf0b0ff, 0x7a2cf0, 6);
        b.On(Bone.Tail0, Bone.Tail1, Bone.Tail2, Bone.Tail3).Paint(Ivory)
            .Bar(new(0, y, -.36f), new(0, y, -.70f), .035f, .022f, 5);
        // Starts at z = -.64, inside the tail bar that ends at -.70, which hides the joint.
        b.Flame(new(0, y, -.64f), new(0, y + .03f, -1.02f), .075f, 0xf0b0ff, 0x7a2cf0, 6, .1f);
        b.Mirrored(() =>
        {
            b.Paint(Ivory).Limb(Bone.LegL, .072f, .036f, .030f, 6); b.Limb(Bone.ArmL, .066f, .036f, .030f, 6);
            // One paw shape serves hind and front legs, as the arm bones are the forelegs here. X
            // and Z come from the joint, while the heights are fixed near the ground.
            foreach (var foot in new[] { Bone.FootL, Bone.HandL })
            {
                var p = b.Rig![foot];
                b.On(foot).Paint(Ivory).Tube([
                    new(p.X, .045f, p.Z - .05f, .03f, .03f), new(p.X, .045f, p.Z + .03f, .055f, .042f),
                    new(p.X, .02f, p.Z + .12f, .045f, .016f, 0x8a5cc8)
                ], 6);
            }
        });
        return b.Done(plan, Moves(plan, b), 1.2f, .16f);
    }

    /// <summary>
    /// The builder is needed only for Blow; the gait clips come from the plan and the rest pose.
    /// </summary>
    static Dictionary<string, Clip> Moves(FourLegsPlan plan, MeshBuilder b)
    {
        var s = new Pose
        {
            HipY = -.13f, HipPitch = 2, HeadPitch = 8, HeadYaw = 10, LZ = -.12f, RZ = .06f, LX = .03f,
            RX = .03f, PawL = new(.02f, 0, .12f), PawR = new(.02f, 0, -.06f), TailPitch = 50, Jaw = .15f
        };
        var clips = FourLeggedMoves.Common(plan, s, FourLeggedMoves.Gaits.Gallop, step: .48f,
            stride: .62f, lift: .36f, flex: 10, thick: .15f);
        // Values in "with" replace those of s and are not added to them: the hips sink from -.13
        // to -.30, so by .17. Both attacks wind up through this pose.
        var crouch = s with { HipY = -.30f, HipZ = -.22f, HipPitch = 8, SpinePitch = 6, HeadPitch = -16,
            PawL = new(.05f, 0, .2f), PawR = new(.05f, 0, .1f), LZ = -.1f, RZ = .1f, Jaw = 0.85f, TailPitch = 50 };
        var leap = s with { HipY = .40f, HipZ = .3f, HipPitch = -14, SpinePitch = -8, HeadPitch = -6, Loose = .8f,
            PawL = new(0, .3f, .75f), PawR = new(0, .25f, .7f), LZ = -.7f, RZ = -.6f, Jaw = 1.3f, TailPitch = 4 };
        // From crouch to bite the hips go from -.22 to .62, a lunge of .84.
        clips["attack1"] = Blow(b, s, crouch, s with { HipZ = .62f, HipPitch = -4, HipY = -.04f, SpinePitch = -6,
            HeadPitch = -14, HeadYaw = -14, HeadRoll = 26, Jaw = -0.1f, PawL = new(0, .12f, .95f),
            PawR = new(0, 0, .7f), LZ = .0f, RZ = .1f, LPitch = 30, RPitch = 30, TailPitch = -6 }, "bite", .34f, .10f);
        // The crouch sinks another .04 between .34 and .44, and "leap" sounds as the push-off
        // begins. "hit" falls at .74, just before the key at .76 where the body comes down. The
        // keys rise in time and end in s at the clip's full length.
        clips["attack2"] = new Clip(1.25f).Key(0, s).Key(.34f, crouch, Ease.Out)
            .Key(.44f, crouch with { HipY = -.34f }).Key(.62f, leap, Ease.Out)
            .Key(.76f, leap with { HipY = .1f, HipPitch = 10, HipZ = .35f, Jaw = 0f }, Ease.In)
            .Key(.92f, s with { HipZ = .2f, HipY = -.3f, HeadPitch = 14 })
            .Key(1.25f, s)
            .On(.44f, "leap").On(.74f, "hit");
        return clips;
    }
}
