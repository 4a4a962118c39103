/*
 * Builds a flying beetle that holds a glowing ball between its legs, and the clips that move it.
 * Make fills a winged plan, lets Sculpt.Begin prepare the builder from it, and then adds body,
 * head, wings, legs and ball in turn, each bound to the bones last chosen with On. The ball has a
 * bone of its own under the hips, so it can leave the body while the legs stay. Moves starts from
 * the common winged clips and adds a lunge and a drop, and Done packs everything into the Model.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.DesertColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Carries a small sun and drops it on people.</summary>
public static class Sunscarab
{
    public static Model Make()
    {
        var plan = new WingedPlan
        {
            Thigh = .13f, Shin = .12f, Ankle = .02f, HipHalf = .10f, ShoulderHalf = .16f, Height = 1.25f,
            ChestAt = new(0, .02f, .14f),
            HeadAt = new(0, 0, .12f),
            WingAt = new(.16f, .12f, 0),
            WingInner = .23f, Beat = 4.5f, BeatSize = 52, Lift = .03f,
            Parts = [new(Bone.Weapon, Bone.Hips, new(0, -.30f, 0), Drive.Load)],
        };
        // This repeats the plan's Height, since the body is modelled at its flying height. The two
        // values must stay equal, or the shapes no longer sit on their bones.
        const float high = 1.25f;
        var b = Sculpt.Begin(plan, 1);
        var h = b.Rig![Bone.Head];
        b.On(Bone.Hips, Bone.Chest).Paint(Night, .3f);
        b.Tube([
            new(0, high, -.34f, .03f, .03f), new(0, high, -.26f, .15f, .10f), new(0, high + .01f, -.06f, .215f, .145f),
            new(0, high + .02f, .12f, .20f, .14f), new(0, high + .02f, .20f, .10f, .08f)
        ], 10);
        b.On(Bone.Chest).Paint(Lapis, .5f).Tube([
            new(0, high + .02f, .10f, .18f, .13f, Gold), new(0, high + .03f, .14f, .205f, .15f),
            new(0, high + .02f, .24f, .16f, .12f), new(0, high, .29f, .08f, .07f)
        ], 10);
        b.On(Bone.Head).Paint(Lapis, .5f).Ball(h + new Vector3(0, -.01f, .05f), new(.11f, .085f, .09f), 8, 5);
        // The stem of the forked horn. The mirrored prongs begin at y .20, z .255, which lies on
        // the stem's course between its points at y .12 and .36, so the three pieces look like
        // one.
        b.Paint(Gold, .6f).Horn(h + new Vector3(0, .04f, .10f), h + new Vector3(0, .12f, .24f),
            h + new Vector3(0, .36f, .30f), .055f, Clay, 6);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(Gold, .6f).Horn(h + new Vector3(.0f, .20f, .255f),
                h + new Vector3(.08f, .28f, .27f), h + new Vector3(.13f, .40f, .27f), .03f, Clay, 5);
            b.Paint(0xff7a50, 0, 1, .4f).Ball(h + new Vector3(.085f, .015f, .09f), new(.036f, .036f, .036f), 6, 4);
            b.Paint(Night).Horn(h + new Vector3(.05f, -.04f, .11f), h + new Vector3(.10f, -.07f, .19f),
                h + new Vector3(.03f, -.10f, .23f), .025f, Gold, 5);
            b.Paint(Gold, .5f).Horn(h + new Vector3(.07f, .05f, .10f), h + new Vector3(.20f, .10f, .16f),
                h + new Vector3(.30f, .06f, .20f), .014f, Clay, 4);
            // the wing cases stand open
            b.On(Bone.Chest).Paint(Lapis, .5f).Tube([
                new(.09f, high + .11f, .10f, .05f, .035f, Gold), new(.19f, high + .20f, .04f, .13f, .045f),
                new(.27f, high + .33f, -.10f, .145f, .04f), new(.32f, high + .44f, -.26f, .085f, .03f, Sea),
                new(.33f, high + .47f, -.34f, .01f, .01f, Gold)
            ], 7, 1, Vector3.Normalize(new(1, -.6f, 0)));
            // The wing takes height and depth from the arm joint and drops .05 below it, while its
            // x values are fixed numbers that do not follow WingAt or WingInner.
            float y = b.Rig![Bone.ArmL].Y - .05f, z = b.Rig[Bone.ArmL].Z;
            b.On(Bone.ArmL, Bone.ForeL, Bone.HandL).Paint(0xffd890, 0, .45f, .6f);
            // The front and back edges use the same five x values, so each front point has a
            // partner straight behind it. The wing is .07 + .28 = .35 deep at x = .52 and only .06
            // at the tip. A point added to one edge needs its partner in the other.
            b.Sheet(
                [new(.12f, y, z + .02f), new(.30f, y, z + .05f), new(.52f, y, z + .07f),
                    new(.74f, y, z + .02f), new(.88f, y, z - .08f)],
                [new(.12f, y, z - .10f), new(.30f, y, z - .22f), new(.52f, y, z - .28f), new(.74f, y, z - .26f),
                    new(.88f, y, z - .14f)], .006f,
                Clay);
            b.Paint(Brown).Tube([
                new(.12f, y + .005f, z + .02f, .016f, .016f), new(.52f, y + .005f, z + .07f, .010f, .010f),
                new(.88f, y, z - .08f, .004f, .004f)
            ], 4, 1, Vector3.UnitZ);
            // The leg tips close in on the ball: the middle one ends .17 out and .06 below the
            // ball's centre, about .18 away, just inside its radius of .19. Resizing the ball
            // means moving these points.
            for (int i = 0; i < 3; i++) // legs fold around the ball
                b.On(Bone.Hips).Paint(Night, .3f).Tube([
                    new(.13f, high - .08f, .12f - i * .15f, .034f, .034f),
                    new(.25f, high - .17f, .16f - i * .17f, .030f, .030f, Lapis),
                    new(.245f, high - .24f, .14f - i * .14f, .022f, .022f),
                    new(.17f, high - .36f, .08f - i * .08f, .008f, .008f, Gold)
                ], 6);
        });
        // The centre lies .30 below the body, the same offset the plan gives the Weapon part, so
        // the ball sits right on its bone.
        b.On(Bone.Weapon).Paint(Gold, 0, .75f, .7f).Ball(new(0, high - .30f, .0f), new(.19f, .19f, .19f), 10, 7);
        // The range starts 79 vertices from the end, so this must come straight after the ball.
        // Changing the ball's 10 and 7, or adding a shape in between, would make the range miss.
        // Normals facing down turn orange and those facing up turn pale; the band between returns
        // 0.
        b.Recolor(b.Vertices.Count - 79, v => v.Normal.Y < -.3f ? 0xff8a3au : v.Normal.Y > .4f ? 0xfff0a0u : 0u);
        return b.Done(plan, Moves(plan, b), 1.05f, .12f);
    }

    static Dictionary<string, Clip> Moves(WingedPlan plan, MeshBuilder b)
    {
        // The hovering pose that the common clips and both attacks are built on.
        var s = new Pose { HipPitch = -8, HandsReach = 1, HandsPitch = 18 };
        var clips = WingedMoves.Common(s, .2f, plan.Height);
        // The whole body strikes here: HipZ goes from -0.22 to 0.52, a lunge of .74, while the
        // nose tips from -30 to 22.
        clips["attack1"] = Blow(b, s,
            s with { HipZ = -0.22f, HipY = 0.1f, HipPitch = -30, HandsPitch = 50 },
            s with { HipZ = 0.52f, HipY = -0.16f, HipPitch = 22, HandsPitch = -6, HandsYaw = 36 },
            "hit", .42f, .14f, .16f, .45f);
        // The place above the victim, forward and up, shared by the four middle steps of the drop
        // so that the beetle hangs still while the ball goes.
        var over = s with { HipZ = 0.32f, HipY = 0.3f, HipPitch = 4 };
        Vector3 ground = new(0, -5.6f, 0), under = new(0, -8.5f, 0);
        // PawL carries the fall: -.8 at .80, -5.6 at .98 and -8.5 at 1.02. "rest" fires at .98,
        // the moment the ground value is reached, so those two times belong together. PawL then
        // stays at under until 1.5 while the body returns, and the key at 2.0 leaves it out, which
        // brings it back to its resting value.
        clips["attack2"] = new Clip(2.3f).Key(0, s).Key(.50f, over with { HandsPitch = 44 }, Ease.Out)
            .Key(.72f, over with { HipPitch = 18, HipY = 0.26f })
            .Key(.80f, over with { HipPitch = -10, HipY = 0.42f, PawL = new(0, -.8f, 0) }, Ease.Out)
            .Key(.98f, over with { HipY = 0.4f, PawL = ground }, Ease.In)
            .Key(1.02f, over with { HipY = 0.4f, PawL = under, HandLPitch = 40 }, Ease.Linear)
            // a new sun rises for it
            .Key(1.5f, s with { HipZ = 0.12f, HipY = 0.08f, PawL = under })
            .Key(2.0f, s with { HipY = 0.02f }, Ease.Out).Key(2.3f, s)
            .On(.74f, "drop").On(.98f, "rest");
        return clips;
    }
}
