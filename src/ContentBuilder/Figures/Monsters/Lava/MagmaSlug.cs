/*
 * Models a slug on a serpent skeleton and gives it its clips. Make works the builder as a running
 * state: On picks the bones and Paint the colour for the shapes that follow, so moving a statement
 * changes what it binds to. The body tube comes first, then the glowing foot, the four brood
 * mounds and the face. Moves then poses the rig, and Done joins mesh, clips and skeleton.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.Drill;
using static Brightmere.ContentBuilder.Figures.Beat;
using static Brightmere.ContentBuilder.Figures.LavaColors;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Its back hatches embers that crawl by themselves.</summary>
public static class MagmaSlug
{
    public static Model Make()
    {
        var plan = new BodyPlan(Thigh: .25f, Shin: .25f, Ankle: .02f, ShoulderHalf: .2f);
        const float high = .17f, front = .15f, back = .16f;
        // A local function, so the same numbers serve twice: called for the rig here, and handed
        // uncalled to Done at the end.
        Skeleton Body() => new Serpent(plan, high, front, back, 7, 3);
        var b = new MeshBuilder { Rig = Body() };
        // Reversing Back and skipping the first entry of Front yields one bone list running one
        // way, as the tube does from z = -.80 to .91.
        b.On([.. Serpent.Back.Reverse(), .. Serpent.Front.Skip(1)]).Paint(Basalt);
        b.Tube([
            new(0, .03f, -.80f, .01f, .01f, Ember), new(0, .06f, -.66f, .09f, .06f), new(0, .13f, -.46f, .19f, .14f),
            new(0, .20f, -.24f, .26f, .22f), new(0, .25f, .0f, .295f, .27f), new(0, .26f, .20f, .285f, .27f),
            new(0, .23f, .38f, .235f, .225f), new(0, .215f, .54f, .20f, .195f), new(0, .23f, .70f, .205f, .20f),
            new(0, .23f, .83f, .155f, .15f), new(0, .21f, .90f, .07f, .07f), new(0, .20f, .91f, .01f, .01f)
        ], 12);
        // Must run while the body is the only shape, as it starts at vertex 0. The tests go from
        // low to high: a level flank normal (Y = 0) fails the first and takes the second colour.
        b.Recolor(0, v => v.Normal.Y < -.15f ? 0xff8a2au : v.Normal.Y < .25f ? 0xb84838u : 0u);
        b.Paint(Ember, 0, .9f, .4f).Tube([
            new(0, .05f, -.74f, .05f, .04f), new(0, .06f, -.50f, .20f, .06f, Core), new(0, .07f, -.25f, .30f, .075f),
            new(0, .075f, .05f, .345f, .08f, Core), new(0, .075f, .32f, .30f, .08f),
            new(0, .07f, .58f, .245f, .07f, Core), new(0, .065f, .80f, .20f, .06f), new(0, .06f, .92f, .05f, .04f)
        ], 8);
        // brood on the back
        foreach (var (i, x, z, r) in new[]
        {
            (0, .02f, -.26f, .13f), (1, -.07f, .0f, .18f), (2, .07f, .28f, .13f), (3, -.03f, -.48f, .085f)
        })
        {
            // Heights keep each mound's foot buried. At z = 0 the body tops out at .25 + .27 =
            // .52, while mound 1 starts at .50 - .06 = .44.
            float y = i switch { 0 => .38f, 1 => .50f, 2 => .45f, _ => .24f };
            b.Paint(Crust).Tube([
                new(x, y - .06f, z, r * 1.35f, r * 1.35f), new(x, y + r * .6f, z - .01f, r * .85f, r * .85f),
                new(x, y + r * .55f, z - .01f, r * .6f, r * .6f, Ember)
            ], 7, open: true);
            // Wider than the hole it sits in (.74 r against .6 r), so the ember plugs the open
            // crust.
            b.Paint(Core, 0, 1, .3f).Ball(new(x, y + r * .62f, z - .01f), new(r * .74f, r * .70f, r * .74f), 8, 5);
        }
        b.On(Bone.Head).Paint(Soot, 0, 0, 0).Tube([
            new(-.11f, .20f, .815f, .004f, .004f), new(0, .155f, .865f, .02f, .035f),
            new(.11f, .20f, .815f, .004f, .004f)
        ], 6, 1, Vector3.UnitY);
        b.Paint(Ember, 0, 1, 0).Ball(new(0, .155f, .875f), new(.05f, .02f, .02f), 6, 3);
        b.Mirrored(() =>
        {
            b.On(Bone.Head).Paint(Basalt).Tube([
                new(.08f, .30f, .72f, .045f, .045f), new(.12f, .46f, .76f, .030f, .030f),
                new(.15f, .60f, .84f, .028f, .028f)
            ], 6);
            b.Paint(Core, 0, 1).Ball(new(.155f, .64f, .86f), new(.062f, .062f, .062f), 7, 5);
            b.Paint(Soot, 0, 0, 0).Ball(new(.165f, .645f, .912f), new(.018f, .040f, .018f), 5, 4);
            b.Paint(Basalt).Horn(new(.07f, .14f, .82f), new(.11f, .13f, .93f), new(.12f, .20f, .98f), .024f, Ember, 5);
        });
        return b.Done(plan, Moves(b), 1.15f, .2f, Body);
    }

    static Dictionary<string, Clip> Moves(MeshBuilder b)
    {
        var s = new Pose { Curl = 3, SpinePitch = 2, HeadPitch = 2, Sway = Turn(0) };
        // Shared by the hurt pose and the first attack's wind-up; a change here shows in both.
        var rear = s with { Curl = 30, SpinePitch = 10, HeadPitch = -6, HipZ = -.2f };
        // The idle head trails the curl by one radian, so the motion travels along the body. While
        // crawling, HipY runs from 0 to .06 and so never dips below the rest height.
        var clips = Life(b, s,
            Loop(2.4f, a => s with
            {
                Curl = s.Curl + 2 * MathF.Sin(a), Sway = Turn(a), HeadPitch = 2 + 3 * MathF.Sin(a - 1)
            }),
            Loop(1.3f, a => s with { Beat = Turn(a), Sway = Turn(a, .6f), HipY = .03f + .03f * MathF.Sin(a) }),
            rear with { HipZ = -.35f, HeadPitch = -26, SpineYaw = 20 },
            s with
            {
                HipRoll = 74, HipY = .28f, Curl = -6, SpinePitch = -4, HeadPitch = -10, HeadYaw = -20, WPitch = 4
            },
            s with { HipRoll = 50, HipY = .2f, Curl = 6 }, .9f);
        clips["attack1"] = Blow(b, s, rear with { HeadPitch = -24, Curl = 34, HipZ = -.3f },
            s with { Curl = 8, SpinePitch = 6, HeadPitch = 10, HipZ = .25f }, "spit", .56f, .12f, .25f, .45f);
        // Here the head starts low and lifts, pitch 16 to -8, the reverse of the spit.
        clips["attack2"] = Blow(b, s,
            s with { Curl = -4, SpinePitch = 2, HipY = -.02f, HeadPitch = 16, WPitch = 0, Beat = Turn(0, .3f) },
            s with { HipY = .04f, Curl = 12, SpinePitch = -4, HeadPitch = -8, WPitch = -10, Beat = Turn(1.5f, 1.6f) },
            "summon", .8f, .12f, .4f, .5f);
        return clips;
    }
}
