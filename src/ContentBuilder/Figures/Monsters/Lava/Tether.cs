/*
 * Builds a winged boss twice over from one recipe, calm and angry, and animates it.
 * BossMoves.Tempered receives Build, whose flag changes colours, glow, flames, eye size, rest pose
 * and loop lengths, but not the skeleton. Build shapes the figure from trunk to head, wings, legs
 * and iron, reading joints from the rig, while On, Paint and Flat stay in force until set again.
 * Chain hangs the links on whichever bones are current. Moves derives its poses from a single rest
 * pose and returns the clips that Done takes along with the mesh.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.Beat;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Boss of the lava: a drake that has torn its chains out of the rock and still wears them.</summary>
public static class Tether
{
    public static Model Make() => BossMoves.Tempered(Build);

    /// <summary>
    /// Plan and height do not depend on the flag, so both moods get the same bones. The meshes do
    /// differ, as flames are added only in anger; don't rely on matching vertex counts.
    /// </summary>
    static Model Build(bool angry)
    {
        var plan = new BodyPlan(Thigh: .36f, Shin: .35f, Ankle: .09f, HipHalf: .19f,
            ShoulderHalf: .20f, ShoulderUp: .16f);
        const float high = .80f;
        // Kept as a function because Done takes it as well; both uses must describe the same
        // skeleton.
        Skeleton Body() => new Drake(plan, high, .55f, new(0, .54f, .46f), .32f, 1.95f);
        var b = new MeshBuilder { Rig = Body() };
        const uint scale = 0x5a4a78, dark = 0x3a2e54, belly = 0xd8794a, horn = 0xf0d8b0, iron = 0x9a9cb4;
        uint fire = angry ? 0xfff0a0u : 0xffb040u, deep = angry ? 0xff5a20u : 0xd84a28u,
            web = angry ? 0xff6a2cu : 0xb03a4cu;
        // The neck rings below take their heights from these joints, but most of their depths are
        // plain numbers. Moving the neck in Body means moving those depths by hand.
        Vector3 chest = b.Rig[Bone.Chest], head = b.Rig[Bone.Head];

        // trunk, neck and tail are one skin
        b.On(Bone.Tail3, Bone.Tail2, Bone.Tail1, Bone.Tail0, Bone.Hips, Bone.Spine,
            Bone.Chest, Bone.Cape0, Bone.Cape1, Bone.Cape2, Bone.Cape3, Bone.Head).Paint(scale);
        // Noted before the tube is added, so that the recolouring starts at the tube's own first
        // vertex even if another shape is later put ahead of it.
        int skin = b.Vertices.Count;
        b.Tube([
            new(0, high + .02f, -1.62f, .004f, .004f), new(0, high, -1.30f, .05f, .05f),
            new(0, high, -.95f, .085f, .085f),
            new(0, high, -.55f, .14f, .15f), new(0, high, -.20f, .225f, .235f), new(0, high, .10f, .255f, .27f),
            new(0, high + .03f, .38f, .29f, .32f), new(0, chest.Y + .02f, .60f, .27f, .31f),
            new(0, chest.Y + .12f, .74f, .20f, .23f), new(0, chest.Y + .28f, .83f, .145f, .155f),
            new(0, chest.Y + .42f, .92f, .12f, .125f), new(0, head.Y + .01f, head.Z, .11f, .11f)
        ], 16, 2);
        // && binds tighter than ||: belly colour goes to whatever faces down, or faces forward
        // beyond z = .55. A normal of (0, .1, .9) at z = .9 is belly, while the same normal at z =
        // .1 yields 0. The dark back is tested last.
        b.Recolor(skin,
            v => v.Normal.Y < -.45f || v.Normal.Z > .55f && v.Pos.Z > .55f ? belly : v.Normal.Y > .75f ? dark : 0u);
        // belly plates down the throat; they glow when it is angry
        b.On(Bone.Spine, Bone.Chest, Bone.Cape0, Bone.Cape1, Bone.Cape2, Bone.Cape3);
        // Each plate is a tube laid crosswise, its tips drawn back by half its width: the first
        // has its middle at z = .53 and its tips at .50 - .095 = .405, so it wraps the body. The
        // tilt turns a unit vector in the YZ plane, from (0, .62, -.78) at .9 to nearly upright at
        // .15.
        foreach (var (y, z, w, tilt) in new[]
        {
            (.60f, .50f, .19f, .9f), (.67f, .70f, .19f, .6f), (.80f, .83f, .17f, .3f),
            (.95f, .91f, .13f, .15f), (1.08f, .985f, .10f, .3f), (1.20f, 1.04f, .08f, .3f)
        })
            b.Paint(angry ? fire : belly, 0, angry ? 1 : 0, .6f).Tube([
                new(-w, y + .04f, z - w * .5f, .01f, .01f, deep), new(-w * .6f, y, z - .01f, .05f, .03f),
                new(0, y - .01f, z + .03f, .065f, .035f), new(w * .6f, y, z - .01f, .05f, .03f),
                new(w, y + .04f, z - w * .5f, .01f, .01f, deep)
            ], 6, 1, new(0, MathF.Cos(tilt), -MathF.Sin(tilt)));
        // spines from the brow to the tail
        b.On(Bone.Tail3, Bone.Tail2, Bone.Tail1, Bone.Tail0, Bone.Hips, Bone.Spine, Bone.Chest);
        // Thirteen spines from z = -1.32 to .42, growing from .10 to .244 in height.
        for (int i = 0; i < 13; i++)
        {
            // The height follows the trunk in two straight pieces, steep along the tail and gentle
            // over the back. They meet closely: i = 6 gives .222 and i = 7 gives .22. Change one
            // slope and the other's start must follow, or the row shows a step.
            float z = -1.32f + i * .145f, up = high + .03f + (i < 7 ? .03f + i * .032f : .22f + (i - 7) * .02f),
                l = .10f + .012f * i;
            b.Paint(dark).Horn(new(0, up - .03f, z + .03f), new(0, up + l * .7f, z),
                new(0, up + l, z - .12f), .045f, deep, 5);
            // Fires on i = 6, 8, 10 and 12 only, which leaves the thin tail bare and a gap between
            // flames.
            if (angry && i > 4 && i % 2 == 0) b.Flame(new(0, up, z), new(0, up + .42f, z - .16f), .065f, fire, deep, 6);
        }
        // The neck spines need the neck bones; left on the trunk list they would stay behind when
        // the neck bends.
        b.On(Bone.Cape0, Bone.Cape1, Bone.Cape2, Bone.Cape3, Bone.Head);
        for (int i = 0; i < 4; i++)
            b.Paint(dark).Horn(new(0, chest.Y + .30f + i * .11f, .68f + i * .08f),
                new(0, chest.Y + .40f + i * .11f, .58f + i * .08f),
                new(0, chest.Y + .42f + i * .11f, .45f + i * .08f), .045f, deep, 5);
        // Flat holds for the shapes that follow until it is switched off below, before the head is
        // begun.
        b.On(Bone.Tail3).Paint(horn); b.Flat = true; // an arrow of slate ends the tail
        b.Tube([
            new(0, high, -1.42f, .02f, .02f, dark), new(0, high + .01f, -1.50f, .15f, .025f, dark),
            new(0, high + .02f, -1.80f, .003f, .003f, deep)
        ], 4);
        b.Flat = false;

        // head
        float h = head.Y, f = head.Z;
        // From here h and f place shapes relative to the head joint, so the head follows if Body
        // moves it.
        b.On(Bone.Head).Paint(scale);
        b.Tube([
            new(0, h, f - .10f, .07f, .08f), new(0, h + .04f, f - .02f, .145f, .125f),
            new(0, h + .05f, f + .11f, .15f, .12f),
            new(0, h + .035f, f + .22f, .10f, .08f), new(0, h + .02f, f + .38f, .085f, .062f),
            new(0, h + .015f, f + .48f, .07f, .05f, dark), new(0, h + .005f, f + .52f, .02f, .02f, dark)
        ], 12, 2);
        // The lower jaw hangs on the Weapon bone, apart from the skull on Head, so that the mouth
        // can open.
        b.On(Bone.Weapon).Paint(dark).Tube([
            new(0, h - .05f, f + .0f, .10f, .03f), new(0, h - .075f, f + .14f, .088f, .032f),
            new(0, h - .06f, f + .32f, .068f, .025f), new(0, h - .045f, f + .45f, .03f, .015f)
        ], 8);
        // A glowing strip just above the jaw. No On comes before it, so it rides on the jaw.
        b.Paint(fire, 0, 1, 0)
            .Tube([new(0, h - .035f, f + .02f, .06f, .012f), new(0, h - .040f, f + .36f, .045f, .010f)], 6);
        // Shapes in here are written for the side with positive x, using the left-hand bones. The
        // callback changes bones several times and therefore picks Head again at its start.
        b.Mirrored(() =>
        {
            b.On(Bone.Head);
            b.Eye(new(.085f, h + .065f, f + .245f), new(.155f, h + .115f, f + .12f), angry ? .036f : .026f,
                angry ? 0xffffd0u : 0xffd84au, .022f);
            b.Paint(dark).Tube([
                new(.06f, h + .10f, f + .27f, .014f, .014f), new(.13f, h + .145f, f + .17f, .035f, .030f),
                new(.17f, h + .17f, f + .05f, .02f, .02f)
            ], 6);
            b.Paint(horn).Tube([
                new(.09f, h + .10f, f + .02f, .060f, .060f, dark), new(.16f, h + .20f, f - .12f, .052f, .052f),
                new(.22f, h + .24f, f - .32f, .040f, .040f), new(.22f, h + .36f, f - .50f, .022f, .022f, deep),
                new(.18f, h + .48f, f - .56f, .003f, .003f, deep)
            ], 8, 2);
            b.Horn(new(.13f, h + .0f, f + .02f), new(.22f, h - .02f, f - .08f),
                new(.27f, h + .02f, f - .22f), .036f, deep, 6);
            b.Horn(new(.05f, h + .06f, f + .42f), new(.055f, h + .12f, f + .44f),
                new(.05f, h + .17f, f + .40f), .024f, deep, 5);
            // Four upper teeth, .07 apart, drawing inward with the snout. The last one is a fang:
            // its tip lies .105 below the head joint, against .075 for the others.
            for (int i = 0; i < 4; i++)
                b.Paint(0xfff6e0).Horn(new(.075f - i * .004f, h - .01f, f + .24f + i * .07f),
                    new(.077f - i * .004f, h - .04f, f + .245f + i * .07f),
                    new(.072f - i * .004f, h - .075f - (i == 3 ? .03f : 0), f + .24f + i * .07f), .014f, 0, 4);

            // wings
            float y = b.Rig![Bone.ArmL].Y, z = b.Rig[Bone.ArmL].Z, e = b.Rig[Bone.ForeL].X, w = b.Rig[Bone.HandL].X;
            // Elbow (e) and wrist (w) come from the rig, but their neighbours on the edge are
            // fixed. So e must stay between .45 and 1.05, and w between 1.30 and 1.78, or the
            // sheet folds over itself.
            b.On(Bone.ArmL, Bone.ForeL, Bone.HandL).Paint(web, 0, angry ? .55f : 0);
            // Leading and trailing edge are paired by index, so keep nine points in both. The
            // trailing edge reaches far back at e, w and 2.02 and less far between them, which
            // gives the scallops; the fingers below run to those same far points.
            b.Sheet(
                [
                    new(.12f, y, z), new(.45f, y, z + .06f), new(e, y, z + .12f),
                    new(1.05f, y, z + .16f), new(1.30f, y, z + .20f),
                    new(w, y, z + .22f), new(1.78f, y, z + .10f), new(2.02f, y, z - .10f), new(2.22f, y, z - .38f)
                ],
                [
                    new(.12f, y, z - .62f), new(.45f, y, z - .62f), new(e, y, z - 1.02f),
                    new(1.05f, y, z - .68f), new(1.30f, y, z - .78f),
                    new(w, y, z - 1.06f), new(1.78f, y, z - .66f), new(2.02f, y, z - .74f), new(2.22f, y, z - .42f)
                ], .010f, deep);
            // Follows the leading edge of the sheet, mostly .01 above it, and hides the seam. Its
            // points must move together with the sheet's.
            b.Paint(scale).Tube([
                new(.16f, y, z, .095f, .095f), new(.45f, y + .01f, z + .06f, .075f, .075f),
                new(e, y + .01f, z + .12f, .060f, .060f),
                new(1.1f, y + .01f, z + .17f, .046f, .046f), new(w, y + .01f, z + .22f, .040f, .040f),
                new(1.9f, y, z + .02f, .022f, .022f), new(2.25f, y, z - .42f, .004f, .004f, deep)
            ], 8, 1, Vector3.UnitZ);
            // fingers
            foreach (var (from, to) in new[]
            {
                (new Vector3(e, y, z + .10f), new Vector3(e + .02f, y, z - 1.04f)),
                (new(w, y, z + .20f), new(w + .02f, y, z - 1.08f)), (new(w, y, z + .20f), new(2.02f, y, z - .78f))
            })
                b.Paint(angry ? fire : dark, 0, angry ? 1 : 0, .5f).Bar(from, to, .026f, .006f, 5);
            // Still bound to the three wing bones chosen for the sheet, as are the fingers and the
            // elbow claw, so all of them fold with the wing.
            b.Paint(horn).Horn(new(w, y, z + .22f), new(w + .02f, y + .05f, z + .34f),
                new(w - .02f, y + .14f, z + .42f), .045f, deep, 6);
            b.Horn(new(e, y, z + .12f), new(e, y + .04f, z + .20f), new(e - .02f, y + .10f, z + .25f), .036f, deep, 6);

            // legs, claws and shackles
            b.Paint(scale).Limb(Bone.LegL, .175f, .10f, .085f, 10);
            // Only X is taken from the foot joint. Heights and depths are absolute, with claw tips
            // at .005, just above the ground at 0.
            var foot = b.Rig[Bone.FootL];
            b.On(Bone.FootL).Paint(dark).Tube([
                new(foot.X, .07f, -.10f, .05f, .05f), new(foot.X, .08f, .0f, .11f, .08f),
                new(foot.X, .05f, .13f, .12f, .05f)
            ], 8);
            // i = -1, 0, 1 spreads the toes, and the factor grows from .075 at the root to .115 at
            // the tip, so the claws fan out.
            for (int i = -1; i <= 1; i++)
                b.Paint(horn).Horn(new(foot.X + i * .075f, .06f, .11f), new(foot.X + i * .10f, .08f, .21f),
                    new(foot.X + i * .115f, .005f, .30f), .036f, deep, 5);
            b.Horn(new(foot.X, .06f, -.08f), new(foot.X, .07f, -.16f), new(foot.X, .005f, -.21f), .030f, deep, 5);
            // The shackle belongs to the shin and not the foot, and the chain drawn next inherits
            // that bone.
            b.On(Bone.ShinL).Paint(iron, .6f); b.Hoop(new(foot.X, .19f, 0), .105f, .105f, .045f, 10);
            Chain(b, new(foot.X + .10f, .17f, -.06f), new(.04f, -.05f, -.10f), 2, angry);
        });
        // the collar and what is left of its chain
        b.On(Bone.Cape1, Bone.Cape2).Paint(iron, .6f);
        // The same direction that Body gives the neck; keep the two equal or the collar sits
        // askew. Normalized it is about (0, .76, .65), so .13 along it raises the rim by .10 and
        // moves it forward by .08.
        var c = b.Rig[Bone.Cape1]; var slope = Vector3.Normalize(new(0, .54f, .46f));
        // The first and last rings are narrower than the two between them, so the open band turns
        // inward at both edges and looks thick.
        b.Tube([
            new(0, c.Y - .01f, c.Z - .03f, .15f, .16f), new(0, c.Y, c.Z - .02f, .185f, .195f),
            new(0, c.Y + slope.Y * .13f, c.Z - .02f + slope.Z * .13f, .175f, .185f),
            new(0, c.Y + slope.Y * .14f, c.Z - .01f + slope.Z * .14f, .13f, .14f)
        ], 12, open: true);
        b.Mirrored(() =>
        {
            // Angles of .5, 1.3 and 2.1 radians, counted from the front, place three spikes down
            // one side, the last behind the neck. Mirroring makes the ring six.
            for (int i = 0; i < 3; i++)
            {
                float a = .5f + i * .8f;
                b.Paint(dark, .4f).Horn(
                    c + new Vector3(MathF.Sin(a) * .17f, .05f, MathF.Cos(a) * .17f),
                    c + new Vector3(MathF.Sin(a) * .24f, .05f, MathF.Cos(a) * .24f),
                    c + new Vector3(MathF.Sin(a) * .30f, .08f, MathF.Cos(a) * .30f), .036f, iron, 5);
            }
        });
        // The collar lay on two bones; the chain takes only the lower, so that it hangs from one
        // place. Its fifth link starts 4 * .105 = .42 below the first.
        b.On(Bone.Cape1); Chain(b, new(.07f, c.Y - .04f, c.Z + .16f), new(.01f, -.105f, .012f), 5, angry);
        return b.Done(plan, Moves(b, angry), 1.6f, .2f, Body);
    }

    /// <summary>
    /// Mood enters only through the rest pose and the two loop lengths; the remaining poses copy s
    /// and inherit whatever they do not set. Life returns the dictionary and the boss clips are
    /// added to it. The "great" key matters beyond this class: MonsterKind takes a figure with that
    /// clip for a boss and leaves its deaths at full length.
    /// </summary>
    static Dictionary<string, Clip> Moves(MeshBuilder b, bool angry)
    {
        var s = new Pose
        {
            HipY = -.10f, HipPitch = -6, Grip = 10, HeadPitch = 16, HeadYaw = 14, HandsPitch = 34,
            HandLReach = angry ? .86f : .62f, HandRReach = angry ? .86f : .62f, HandsYaw = 8,
            LZ = .22f, RZ = -.16f, LX = .06f, RX = .06f, WPitch = 8, Curl = 4, Jaw = angry ? 16 : 4, Sway = Turn(0)
        };
        var hurt = s with { HipPitch = -20, HipZ = -.24f, Grip = 24, HeadPitch = -14,
            HeadYaw = 44, Jaw = 1f, HandLPitch = 60, HandRPitch = 50, HandLReach = .8f };
        // HipY of -.78 brings the trunk down from its .80 almost to the ground, and the uneven
        // legs and wings keep the fallen body from looking posed.
        var lying = s with { HipY = -.78f, HipRoll = 16, HipPitch = 8, Grip = -8, HeadPitch = 32,
            HeadYaw = 30, HandLPitch = -22, HandRPitch = 6, HandLReach = .9f, HandRReach = .8f, LX = .5f, RX = .4f,
            LZ = .3f, RZ = -.5f, WPitch = 0, Curl = 0, Jaw = 0.5f };
        // At rest one wave passes through the body: hips at a, wings .6 radians later, head 1.2
        // later. In the walk the hips bob twice a loop (2 * a), once for each foot, while roll and
        // yaw swing once. The stance offsets LX to RZ are zeroed there so that they do not add to
        // the stride.
        var clips = Life(b, s,
            Loop(angry ? 1.7f : 2.6f, a => s with { Sway = Turn(a), HipY = s.HipY + .02f * MathF.Sin(a),
                HandLPitch = s.HandLPitch + 5 * MathF.Sin(a - .6f), HandRPitch = s.HandRPitch + 5 * MathF.Sin(a - .6f),
                HeadPitch = s.HeadPitch + 3 * MathF.Sin(a - 1.2f), Jaw = s.Jaw + 4 * MathF.Sin(a) }),
            Loop(angry ? .95f : 1.2f,
                a => s with { Beat = Turn(a), Sway = Turn(a), HipY = s.HipY + .05f * MathF.Cos(2 * a + 2.4f),
                    HipRoll = 4 * MathF.Sin(a), HipYaw = 5 * MathF.Cos(a), Grip = s.Grip + 6 * MathF.Sin(2 * a),
                    HandLPitch = s.HandLPitch + 7 * MathF.Sin(a), HandRPitch = s.HandRPitch - 7 * MathF.Sin(a),
                    LX = 0, RX = 0, LZ = 0, RZ = 0 })
                .On(.01f, "step").On(.6f, "step"), hurt, lying,
            s with { HipY = -.42f, Grip = 4, HeadPitch = 24, HandsReach = .5f });
        // The hips travel from -.2 to .34, so the bite carries the body .54 forward; a longer
        // lunge means changing both poses.
        clips["attack1"] = Blow(b, s,
            s with { HipPitch = -22, HipZ = -.2f, Grip = 34, HeadPitch = 4, Jaw = 1.15f, HandsPitch = 54 },
            s with
            {
                HipPitch = 16, HipZ = .34f, HipY = -.22f, Grip = -16, HeadPitch = 4, HeadYaw = 0, Jaw = -0.07f,
                LZ = .6f, RZ = -.3f, HandsPitch = 20
            },
            "bite", .52f, .11f, .25f, .5f);
        // The beat lies in the wings: pitch falls from 78 to -16 at full reach while yaw swings
        // from 20 to -34.
        clips["attack2"] = Blow(b, s,
            s with
            {
                HipPitch = -16, HipY = .0f, HipZ = -.16f, HandsPitch = 78, HandsReach = 1, HandsYaw = 20, Grip = 18
            },
            s with { HipPitch = 8, HipY = -.2f, HandsPitch = -16, HandsReach = 1, HandsYaw = -34, Jaw = 0.75f },
            "gust", .64f, .14f, .35f, .5f);
        // breath: draws air with the whole neck, then sweeps the ground
        clips["great"] = BossMoves.Great(b, s,
            s with
            {
                HipPitch = -18, HipY = -.06f, Grip = 30, HeadPitch = 0, HeadYaw = 0, Jaw = 0.2f,
                HandsPitch = 60, HandsReach = 1
            },
            s with
            {
                HipPitch = -26, HipY = -.04f, HipZ = -.2f, Grip = 40, HeadPitch = -10, HeadYaw = 0, Jaw = 0.05f,
                HandsPitch = 70, HandsReach = 1
            },
            s with { HipPitch = 10, HipZ = .2f, HipY = -.24f, Grip = -10, HeadPitch = 10, HeadYaw = 0,
                Jaw = 1.3f, LZ = .5f, RZ = -.4f, HandsPitch = 40, HandsReach = 1, HandsYaw = 30 }, "breath",
            1.2f, .16f, 1.3f);
        // First a low crouch with the wings drawn in to .2, then a rise with everything spread;
        // the contrast carries the clip.
        clips["angry"] = BossMoves.Rage(b, s,
            s with { HipY = -.34f, HipPitch = 10, Grip = -14, HeadPitch = 36, HandsReach = .2f, HandsPitch = 6 },
            s with
            {
                HipY = -.02f, HipPitch = -24, Grip = 16, HeadPitch = -26, HeadYaw = 0, Jaw = 1.4f,
                HandsReach = 1, HandsPitch = 66, WPitch = 30
            });
        // High above and behind the resting place. The first four spawn keys start from this pose
        // and shrink HipY and HipZ step by step.
        var air = s with { HipY = 3.4f, HipZ = -2.5f, HipPitch = 16, Loose = 1, HandsReach = 1, HandsPitch = 60 };
        // HandsPitch goes 60, -20, 66, -10 over the first keys, which reads as wingbeats during
        // the descent. At 1.2 the pose switches from air to s, so Loose falls back to its resting
        // value on the frame of the thud; move the two together. The last key is s at the clip's
        // full length, so the next clip starts from rest.
        clips["spawn"] = new Clip(3.1f).Key(0, air)
            .Key(.28f, air with { HipY = 3.0f, HipZ = -2.0f, HandsPitch = -20 })
            .Key(.60f, air with { HipY = 2.4f, HipZ = -1.3f, HandsPitch = 66, HipPitch = 0 })
            .Key(.86f, air with { HipY = 1.5f, HipZ = -.6f, HandsPitch = -10, HipPitch = -20 })
            .Key(1.2f, s with { HipY = -.36f, HandsPitch = 70, HandsReach = 1, HeadPitch = 30 }, Ease.In)
            .Key(1.5f, s with { HipY = -.32f, HandsPitch = 60, HandsReach = .9f, HeadPitch = 30 })
            .Key(1.95f, s with
            {
                HipPitch = -22, Grip = 18, HeadPitch = -18, Jaw = 1.4f, HandsReach = 1, HandsPitch = 50
            })
            .Key(2.45f, s with
            {
                HipPitch = -22, Grip = 20, HeadPitch = -20, HeadYaw = -10, Jaw = 1.4f, HandsReach = 1, HandsPitch = 54
            })
            .Key(3.1f, s)
            .On(1.2f, "thud").On(1.9f, "roar");
        return clips;
    }

    /// <summary>Links that hang from a point, each turned against the last; hot in anger.</summary>
    static void Chain(MeshBuilder b, Vector3 at, Vector3 step, int links, bool hot)
    {
        // The point moves on with the counter. Vector3 is a value type, so the caller's point
        // stays put, and with zero links nothing is drawn.
        for (int i = 0; i < links; i++, at += step)
        {
            // The cast keeps the fraction from being cut to 0 by integer division. Five links give
            // 0, .2, .4, .6 and .8, so the mix stops short of 1.
            b.Paint(hot ? MeshBuilder.Mix(0xffb050, 0xc04a3a, i / (float)links) : 0x8a8ca6u, .5f, hot ? .8f : 0);
            // Neighbouring links lie a quarter turn apart, as in a real chain. The step must not
            // run along X or Z alone, or a link would collapse into a line.
            var across = i % 2 == 0 ? Vector3.UnitX : Vector3.UnitZ;
            // A step of zero length has no direction and would turn the points into NaN.
            var down = Vector3.Normalize(step);
            // The half length is .62 of the step, so a link is 1.24 steps long and reaches into
            // its neighbours. For the collar chain that makes links of .132 spaced .106 apart.
            float r = .045f, l = step.Length() * .62f;
            // Nine points for eight sections: k = 8 lands on the angle of k = 0 and closes the
            // loop, which is why the tube needs no caps.
            var ring = new Ring[9];
            for (int k = 0; k < 9; k++)
            {
                var p = at + across * MathF.Sin(k * MathF.Tau / 8) * r + down * MathF.Cos(k * MathF.Tau / 8) * l;
                ring[k] = new(p.X, p.Y, p.Z, .016f, .016f);
            }
            // The cross product is square to the plane of the link, so it gives the tube one
            // steady direction all the way round.
            b.Tube(ring, 5, 1, Vector3.Cross(across, down), open: true);
        }
    }
}
