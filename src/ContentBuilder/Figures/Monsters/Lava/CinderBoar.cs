/*
 * Builds a heavy horned boar with slate plates and fire along its back, plus its clips. Make lays
 * out a FourLegsPlan, reads back, front and head positions from the rig and sets the trunk,
 * plates, head, legs and burning tail against them. Bones, paint and the Flat switch hold on the
 * builder until changed, so the sequence of calls decides how each part looks and which bones it
 * follows. Moves begins with the shared four-legged clips and adds a short goring blow and a long
 * charge.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.LavaColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Charges: a boar that wears a plough of horn and a ridge of hot slate.</summary>
public static class CinderBoar
{
    public static Model Make()
    {
        var plan = new FourLegsPlan
        {
            Thigh = .20f, Shin = .18f, Ankle = .07f, HipHalf = .14f,
            ShoulderHalf = .19f, Upper = .23f, Fore = .21f, Length = .62f, Pivot = 0,
            NeckAt = new(0, -.015f, .085f),
            HeadAt = new(0, -.045f, .195f),
            Chains = [FourLegs.Tail(.08f)],
        };
        var b = Sculpt.Begin(plan, 1);
        // Hips and chest are kept as separate heights: the rear rings of the trunk hang on back
        // and the front ones on front, so the spine tilts by itself if the legs change length.
        float back = b.Rig![Bone.Hips].Y, front = b.Rig[Bone.Chest].Y; var h = b.Rig[Bone.Head];
        b.On(Bone.Hips, Bone.Chest).Paint(Basalt);
        b.Tube([
            new(0, back, -.46f, .06f, .07f), new(0, back + .01f, -.38f, .17f, .17f),
            new(0, back + .03f, -.15f, .20f, .21f), new(0, front + .04f, .12f, .25f, .27f),
            new(0, front + .05f, .32f, .25f, .27f), new(0, front, .47f, .17f, .19f),
            new(0, front - .02f, .54f, .08f, .1f)
        ], 10);
        // Tints just the surfaces that face well downward; the rest get 0. It runs while the trunk
        // is the only part added here, so later parts are not recoloured.
        b.Recolor(0, v => v.Normal.Y < -.45f ? 0x9c4a44u : 0u);
        // slate plates with fire between them
        b.Flat = true;
        // Five plates grow toward the shoulders: z goes from -.36 to .36 and the height l from .17
        // to .37. Each tip sits .13 behind its plate's z, so they lean back. Flat is on for these
        // alone and must be turned off again before the rounded parts.
        for (int i = 0; i < 5; i++)
        {
            float z = -.36f + i * .18f, y = back + .17f + i * .036f, l = .17f + .05f * i;
            b.Paint(Crust).Tube([
                new(0, y - .03f, z + .07f, .10f + i * .012f, .075f),
                new(0, y + l * .55f, z - .01f, .075f + i * .01f, .05f), new(0, y + l, z - .13f, .004f, .004f, Ember)
            ], 5);
        }
        b.Flat = false;
        b.Mirrored(() =>
        {
            b.On(Bone.Hips, Bone.Chest).Paint(Ember, 0, 1, 0);
            // The glowing seam keeps close to the flank, so its x shrinks from .25 at the chest to
            // .195 at the rump as the trunk narrows. Change it together with the trunk rings.
            b.Tube([
                new(.235f, front + .14f, .30f, .004f, .004f), new(.250f, front + .02f, .23f, .014f, .016f, Core),
                new(.245f, front + .06f, .10f, .014f, .014f), new(.205f, back - .02f, -.06f, .014f, .016f, Core),
                new(.195f, back + .06f, -.22f, .004f, .004f)
            ], 5);
        });
        // head: a wedge that ends in a plough
        b.On(Bone.Chest, FourLegs.Neck, Bone.Head).Paint(Basalt)
            .Bar(new(0, front + .02f, .40f), h + new Vector3(0, .02f, 0), .20f, .17f, 8);
        // The neck before this was bound to three bones; the skull goes on the head alone, so it
        // turns as one stiff piece.
        b.On(Bone.Head).Paint(Crust);
        b.Tube([
            new(0, h.Y + .03f, h.Z - .06f, .15f, .16f), new(0, h.Y + .02f, h.Z + .08f, .165f, .16f),
            new(0, h.Y - .05f, h.Z + .24f, .10f, .10f),
            new(0, h.Y - .08f, h.Z + .34f, .085f, .075f, 0xc87a6a), new(0, h.Y - .08f, h.Z + .36f, .03f, .03f, 0x5a2a3c)
        ], 9);
        // The middle horn lies on the centre line and is made once, outside the mirrored block
        // that adds the tusks and ears.
        b.Paint(Horn).Horn(new(0, h.Y + .09f, h.Z + .14f), new(0, h.Y + .16f, h.Z + .36f),
            new(0, h.Y + .44f, h.Z + .50f), .085f, Ember, 7);
        b.Mirrored(() =>
        {
            // The block ends on the foot bones, so it names the head itself at the start and does
            // not depend on what was chosen last.
            b.On(Bone.Head);
            b.Eye(new(.085f, h.Y + .045f, h.Z + .215f), new(.15f, h.Y + .085f, h.Z + .12f), .026f, Core);
            b.Paint(Horn).Horn(new(.09f, h.Y - .10f, h.Z + .22f), new(.21f, h.Y - .10f, h.Z + .34f),
                new(.20f, h.Y + .12f, h.Z + .48f), .048f, 0xd88a58, 6);
            b.Paint(Basalt).Horn(new(.12f, h.Y + .12f, h.Z - .02f), new(.20f, h.Y + .21f, h.Z - .06f),
                new(.25f, h.Y + .25f, h.Z - .18f), .055f, Soot, 5, .5f);
            b.Paint(Basalt).Limb(Bone.LegL, .12f, .07f, .055f, 7); b.Limb(Bone.ArmL, .12f, .075f, .06f, 7);
            // Rear and front hooves share one shape, since the front legs use the arm bones. The
            // lowest ring is at y 0 and not at a rig height, which keeps it on the ground.
            foreach (var foot in new[] { Bone.FootL, Bone.HandL })
            {
                var p = b.Rig![foot];
                b.On(foot).Paint(Soot).Tube([
                    new(p.X, .09f, p.Z, .055f, .055f), new(p.X, .03f, p.Z + .015f, .075f, .08f),
                    new(p.X, 0, p.Z + .02f, .078f, .085f, Ember)
                ], 6);
            }
        });
        b.On(Bone.Tail0, Bone.Tail1, Bone.Tail2, Bone.Tail3).Paint(Soot)
            .Bar(new(0, back + .06f, -.42f), new(0, back + .06f, -.66f), .025f, .015f, 5);
        // Begins at z -.62, before the tail ends at -.66, so the fire overlaps the tail. It still
        // uses the tail bones and moves with them.
        b.Flame(new(0, back + .06f, -.62f), new(0, back + .08f, -.84f), .05f, Core, Ember, 5, 0);
        return b.Done(plan, Moves(plan, b), 1.15f, .2f);
    }

    static Dictionary<string, Clip> Moves(FourLegsPlan plan, MeshBuilder b)
    {
        // Written as a fresh Pose, not taken from the shared stance, so what is left out has the
        // type's own default. PawL and PawR are whole vectors: a later "with" that sets one
        // replaces its three axes together.
        var s = new Pose
        {
            HipY = -.10f, HeadPitch = 6, HeadYaw = 8, PawL = new(0, 0, .1f),
            PawR = new(0, 0, -.08f), LZ = -.1f, RZ = .08f, LX = .05f, RX = .05f, TailPitch = 76
        };
        var clips = FourLeggedMoves.Common(plan, s, step: .50f, stride: .6f, lift: .4f, flex: 8, thick: .22f);
        var low = s with
        {
            HipY = -.16f, HipPitch = 10, HipZ = -.3f, HeadPitch = 26, PawL = new(0, 0, .3f), PawR = new(0, 0, .1f)
        };
        // The head swings from 34 down to -46 up, 80 degrees, while the hips lunge from -.3 to .45
        // and the yaw crosses over, which makes a hooking thrust.
        clips["attack2"] = Blow(b, s, low with { HeadYaw = -22, HeadPitch = 34 },
            s with { HipZ = .45f, HipPitch = -14, HipY = 0, HeadPitch = -46, HeadYaw = 12,
                HeadRoll = -10, PawL = new(0, .35f, .7f), PawR = new(0, .1f, .4f), TailPitch = 70 },
            "gore", .44f, .11f, .2f, .4f);
        // paws the ground twice, then runs; the game carries it from "run" on
        var run = s with { HipPitch = 8, HeadPitch = 22, HipY = -.14f, TailPitch = 10 };
        // Keeps the gallop's settings in one place, so the keys below differ by phase alone.
        Pose Run(float t) => FourLeggedMoves.Run(run, FourLeggedMoves.Gaits.Gallop, t, .6f, .4f, 8);
        // Each scrape lifts the right paw forward (z .45, then .5) and drags it back to -.35 at
        // ground height. The last key pulls the hips back to -.42, the crouch before the run.
        var charge = new Clip(2.1f).Key(0, s)
            .Key(.22f, low with { PawR = new(0, .4f, .45f) }, Ease.Out)
            .Key(.36f, low with { PawR = new(0, 0, -.35f) }, Ease.In)
            .Key(.54f, low with { PawR = new(0, .45f, .5f), HeadPitch = 30 }, Ease.Out)
            .Key(.68f, low with { PawR = new(0, 0, -.35f), HeadPitch = 32 }, Ease.In)
            .Key(.84f, low with { HipZ = -.42f });
        // Seven keys from .90 to 1.50 step the phase by .32, from 0 to 1.92. They must end before
        // the head toss at 1.62.
        for (int i = 0; i <= 6; i++) charge.Key(.90f + i * .1f, Run(i * .32f), Ease.Linear);
        // "warn" falls on the end of the first scrape, and "run" at .80 comes just before the last
        // crouch at .84, ahead of the first stride. After the toss the body dips at 1.78 and is
        // back in the stance at 2.1, the clip's length.
        clips["attack1"] = charge
            .Key(1.62f, s with
            {
                HipZ = .3f, HipPitch = -16, HeadPitch = -44, PawL = new(0, .4f, .6f), PawR = new(0, .3f, .5f)
            }, Ease.Out)
            .Key(1.78f, s with { HipY = -.2f, HeadPitch = 10 }, Ease.In)
            .Key(2.1f, s)
            .On(.36f, "warn").On(.80f, "run");
        return clips;
    }
}
