/*
 * Builds a winged stone gargoyle as a Model and gives it a dive and a spitting attack. Make
 * describes the skeleton in a WingedPlan, reads the hips, chest and head from the resulting rig,
 * and sculpts around them, with paired features made once inside Mirrored. Bone and colour choices
 * stay in force until changed, so shapes depend on the calls before them. Moves receives the same
 * plan, since the flying clips need its Height, and builds its attacks out of one hovering pose.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.StoneColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A stone gargoyle: dives with its talons, or spits rubble.</summary>
public static class Gargoyle
{
    public static Model Make()
    {
        // The Weapon bone serves as the lower jaw here: it hangs from the head and is driven by
        // Drive.Jaw, so Jaw values in the attack poses move what is bound to it. The tail chain
        // has four points, one for each of Tail0 to Tail3.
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
        const uint stone = 0xa3b3c8, dark = 0x5c6a90, wing = 0x9c3468, skin = 0xd8649c;
        Vector3 hips = b.Rig![Bone.Hips], chest = b.Rig[Bone.Chest], head = b.Rig[Bone.Head];
        float y = hips.Y;
        b.On(Bone.Hips, Bone.Spine, Bone.Chest).Paint(stone);
        b.Tube([
            new(0, y - .12f, 0, .06f, .06f), new(0, y - .05f, 0, .13f, .12f), new(0, y + .08f, .02f, .125f, .115f),
            new(0, y + .22f, .05f, .20f, .17f), new(0, y + .33f, .06f, .19f, .16f), new(0, y + .41f, .09f, .09f, .09f)
        ], 12);
        // Colours by facing: a normal with Z of .6 passes .55 and turns pale, one with Z of -.5
        // turns dark, and those between return 0. It runs while the torso is the only shape, so
        // the parts added later keep their own paint.
        b.Recolor(0, v => v.Normal.Z > .55f ? 0xd8e2ecu : v.Normal.Z < -.3f ? dark : 0u);
        b.On(Bone.Head).Paint(stone).Tube([
            new(0, head.Y - .04f, head.Z - .05f, .09f, .09f), new(0, head.Y + .04f, head.Z - .01f, .165f, .15f),
            new(0, head.Y + .14f, head.Z, .16f, .155f), new(0, head.Y + .22f, head.Z - .02f, .08f, .09f)
        ], 11);
        b.Tube([
            new(0, head.Y + .07f, head.Z + .08f, .12f, .065f),
            new(0, head.Y + .05f, head.Z + .20f, .085f, .05f), new(0, head.Y + .04f, head.Z + .25f, .04f, .025f)
        ], 8);
        // Bound to Weapon, not Head, so that it swings away from the muzzle above it.
        b.On(Bone.Weapon).Paint(dark).Tube([
            new(0, head.Y - .01f, head.Z + .04f, .13f, .045f), new(0, head.Y - .02f, head.Z + .17f, .10f, .04f),
            new(0, head.Y - .015f, head.Z + .23f, .03f, .015f)
        ], 8);
        // Collar and hanging cloth are placed by the head's position but bound to the chest, so
        // they stay with the body when the head pitches.
        b.Paint(Brass, .8f).On(Bone.Chest).Hoop(new(0, head.Y - .05f, head.Z - .06f), .12f, .115f, .03f, 9);
        b.Paint(Crimson).Leaf(new(0, head.Y - .07f, head.Z + .05f), new(0, head.Y - .20f, head.Z + .12f),
            new(0, head.Y - .34f, head.Z + .07f), .10f, Vector3.UnitX, Wine, .15f, 5);
        b.Mirrored(() =>
        {
            // The fang rises from the lower jaw, so it has to share the jaw's bone. The next line
            // goes back to Head for the eye, brow, horn and ear.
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
            // The arm bones carry the wings in this plan, and the Hands values in the poses
            // therefore move them.
            b.On(Bone.ArmL, Bone.ForeL).Paint(wing);
            // The sail is a tube pressed flat: one radius stays at .012 or less while the other
            // varies along the span. That wide radius peaks at .20, .30 and .24, which makes the
            // three points of the lower edge.
            b.Tube([
                new(w.X - .02f, w.Y - .06f, w.Z, .012f, .09f), new(w.X + .14f, w.Y - .10f, w.Z - .02f, .012f, .20f),
                new(w.X + .26f, w.Y - .07f, w.Z - .02f, .012f, .19f),
                new(w.X + .42f, w.Y - .13f, w.Z - .04f, .012f, .30f, skin),
                new(w.X + .56f, w.Y - .07f, w.Z - .04f, .012f, .22f),
                new(w.X + .74f, w.Y - .10f, w.Z - .06f, .010f, .24f, skin),
                new(w.X + .84f, w.Y - .04f, w.Z - .06f, .008f, .12f),
                new(w.X + .98f, w.Y - .04f, w.Z - .08f, .003f, .02f)
            ], 4, 1, normal);
            b.Paint(stone).Tube([
                new(w.X - .04f, w.Y + .02f, w.Z, .06f, .06f), new(w.X + .20f, w.Y + .10f, w.Z, .042f, .042f),
                new(w.X + .42f, w.Y + .16f, w.Z, .040f, .040f), new(w.X + .72f, w.Y + .10f, w.Z - .03f, .026f, .026f),
                new(w.X + 1.0f, w.Y - .03f, w.Z - .08f, .004f, .004f)
            ], 5, 1, Vector3.UnitZ);
            // The claw starts exactly on the wing arm's highest ring, at .42 and .16 from the
            // shoulder; move both together.
            b.Paint(Brass, .6f).Thorn(new(w.X + .42f, w.Y + .16f, w.Z),
                new(w.X + .44f, w.Y + .24f, w.Z + .02f), new(w.X + .40f, w.Y + .31f, w.Z + .05f), .03f, 4);
            b.Paint(stone).Limb(Bone.LegL, .085f, .055f, .04f, 7);
            var f = b.Rig[Bone.FootL];
            b.On(Bone.FootL).Paint(dark);
            // Three talons point forwards and one back. For (.08, .11) the middle lies at z .077
            // and the tip at x .104, z .11 and .09 below the ankle, so the talon bends down and
            // outwards.
            foreach (var (x, z) in new[] { (-.05f, .13f), (.02f, .16f), (.08f, .11f), (.01f, -.10f) })
                b.Thorn(f, f + new Vector3(x, -.01f, z * .7f), f + new Vector3(x * 1.3f, -.09f, z), .036f, 4, Brass);
        });
        b.On(Bone.Tail0, Bone.Tail1, Bone.Tail2, Bone.Tail3).Paint(stone);
        // The rings shadow the chain points in the plan, for example z -.48 here against -.50
        // there. If they drift apart, the tail will bend in the wrong places.
        b.Tube([
            new(0, y - .03f, -.06f, .07f, .07f), new(0, y - .14f, -.28f, .045f, .045f),
            new(0, y - .22f, -.48f, .032f, .032f), new(0, y - .21f, -.66f, .025f, .025f)
        ], 6);
        b.Paint(dark).Leaf(new(0, y - .21f, -.64f), new(0, y - .18f, -.76f), new(0, y - .10f, -.90f),
            .10f, Vector3.UnitY, Brass, .3f);
        return new(plan, b.End(), Moves(plan), 1.05f, 0, HeadSize: .16f);
    }

    static Dictionary<string, Clip> Moves(WingedPlan plan)
    {
        // The legs trail by different amounts, -.05 and -.25, so the hover doesn't look stiff.
        var s = WingedMoves.Fly with
        {
            HipPitch = 16, SpinePitch = 8, HeadPitch = -16, HandsPitch = 30, HandsYaw = 16, LZ = -.05f, RZ = -.25f
        };
        var c = WingedMoves.Common(s, .16f, plan.Height);
        // The body first climbs to .34 and draws back, then drops to -.26 while moving .92
        // forwards. The feet go further ahead than the hips, .75 and .65 against .62, so the
        // talons arrive first. The fall takes .13 against .42 for the rise.
        c["attack1"] = Gait.Blow(s,
            s with
            {
                HipY = .34f, HipZ = -.30f, HipPitch = -16, HandsPitch = 70, LY = .5f, RY = .5f, LZ = .2f, RZ = .2f,
                HeadPitch = 22, TailPitch = 30
            },
            s with { HipY = -.26f, HipZ = .62f, HipPitch = -44, SpinePitch = -4, HeadPitch = 34,
                HandsPitch = 56, HandsYaw = 30, LY = .45f, RY = .40f, LZ = .75f, RZ = .65f, LPitch = -50, RPitch = -50,
                TailPitch = -40, Jaw = 1 }, up: .42f, hold: .12f, fall: .13f);
        // Here the body hardly travels, only .26 from wind-up to release; the head and jaw do the
        // work. The name "spit" is handed to Blow, and the long stay holds the open mouth
        // afterwards.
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
}
