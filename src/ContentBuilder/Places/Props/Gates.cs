/*
 * Builds the arches and doors that close off a room. An arch is a builder function wrapped by
 * Across, which runs it at each placing with the site's palette, turns the mesh towards the path,
 * and adds contacts under its feet and halos at its lights. Arches are modelled unturned, centred
 * on x = 0 and facing +Z, with help from LeafBalls, Lantern and Pillar. Bars and Slab make only a
 * door mesh, bound to a single bone, and leave its placing to the caller.
 */
using System.Numerics;
using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;
using static Brightmere.Engine.Noise;

namespace Brightmere.ContentBuilder.Places;

/// <summary>The ends of a room: an arch across the path, and the door that sinks when the room is won.</summary>
public static class Gates
{
    /// <summary>
    /// Distance from the middle to the centre of each post, so the posts stand 5.1 apart. The door
    /// widths and the curves of the arches are numbers of their own and do not follow a change
    /// here.
    /// </summary>
    const float Half = 2.55f;
    /// <summary>Degrees that show the opening both to the path and to the player.</summary>
    public static float Turn(float side) => side * 62;

    /// <summary>
    /// Makes a Prop from a builder function. The fourth argument, a size for other props, here
    /// gives the side: 1 turns the arch by 62 degrees, -1 by -62, and the mesh is always placed at
    /// size 1.
    /// </summary>
    static Prop Across(Action<Site, MeshBuilder, Palette> build,
        params (float x, float y, float z, float size, uint color)[] halos) => (s, x, z, side) =>
    {
        var b = new MeshBuilder(); build(s, b, s.Palette);
        float turn = Turn(side) * MathF.PI / 180;
        s.Stand(b, x, z, turn, 1, 0, 64);
        // Contacts are not part of the mesh, so the feet are turned by hand with the same
        // rotation. For side 1 the right foot lands at about x + 1.20, z - 2.25.
        foreach (float px in new[] { -Half, Half })
            s.Contact(x + px * MathF.Cos(turn), z - px * MathF.Sin(turn), 1.15f);
        foreach (var h in halos)
        {
            // Halo points are given in the arch's own space and turned like the mesh. A turn about
            // Y leaves the height alone, so h.y is used as it is.
            var p = Vector3.Transform(new(h.x, h.y, h.z), Matrix4x4.CreateRotationY(turn));
            s.Halo(x + p.X, h.y, z + p.Z, h.size, h.color);
        }
    };

    /// <summary>Two old trunks grown together, a lantern between them.</summary>
    public static readonly Prop Grown = Across((s, b, p) =>
    {
        // Modelled on the +X side only. The trunk runs on past the middle to x = -.6, so it
        // crosses its mirror image and the two close the arch.
        b.Mirrored(() =>
        {
            b.Paint(0x7a5344).Tube([
                new(Half, -.1f, 0, .62f, .55f), new(Half, .4f, 0, .36f, .34f), new(Half + .12f, 1.6f, .05f, .30f, .28f),
                new(Half - .25f, 2.7f, 0, .25f, .24f), new(Half - 1.2f, 3.45f, -.05f, .20f, .20f),
                new(.2f, 3.72f, 0, .14f, .14f), new(-.6f, 3.55f, .1f, .03f, .03f)
            ], 12, 4);
            b.Tube([
                new(Half + .35f, .1f, .2f, .14f, .14f), new(Half - .25f, 1.1f, .30f, .11f, .11f),
                new(Half + .30f, 2.2f, .22f, .09f, .09f),
                new(Half - .4f, 3.1f, .22f, .05f, .05f), new(Half - 1.3f, 3.75f, .15f, .02f, .02f)
            ], 7, 4);
        });
        // Must come before the leaves and lantern, which would otherwise be recoloured as bark.
        // Upward faces and high noise turn to moss, low noise to dark bark, and the rest keeps its
        // paint.
        b.Recolor(0, v =>
        {
            float n = Fractal(MathF.Atan2(v.Normal.Z, v.Normal.X) * 3, v.Pos.Y, 2);
            return v.Normal.Y > .45f || n > .68f ? 0x74963cu : n < .45f ? 0x543a3cu : 0u;
        });
        LeafBalls(b, p, [
            (-2.5f, 3.2f, .5f), (2.55f, 3.15f, .55f), (-1.5f, 3.85f, .52f),
            (1.4f, 3.9f, .58f), (.1f, 3.98f, .46f), (2.9f, .2f, .38f), (-2.9f, .2f, .36f)
        ]);
        // The lantern's glass spans heights 2.62 to 2.87 at z .1, and the halo below sits at 2.75
        // in the same place; move them together.
        Lantern(b, p, 0, 3.05f);
    }, (0, 2.75f, .1f, .9f, 0xffd070));

    /// <summary>
    /// Covers each ball with 70 leaves. Needs at least one entry in the palette's Leaves. The fixed
    /// seed is shared by the whole list, so adding a ball leaves those before it unchanged.
    /// </summary>
    static void LeafBalls(MeshBuilder b, Palette p, (float x, float y, float r)[] balls)
    {
        var (dark, mid, light) = p.Leaves[0]; var random = new Random(4);
        foreach (var (x, y, r) in balls)
        {
            int first = b.Vertices.Count;
            // The core is smaller than the shell of leaves (.9 r against r), so it fills the gaps
            // between them. Recolor starts at this ball's first vertex and leaves earlier ones
            // alone.
            b.Paint(mid, 0, .5f, 1, .1f).Ball(new(x, y, 0), new(r * .9f, r * .76f, r * .9f), 9, 6);
            b.Recolor(first, v => v.Normal.Y > .35f ? mid : dark);
            for (int i = 0; i < 70; i++)
            {
                // Steps down a spiral from height .99 to -.84 on a unit ball, so the underside
                // stays bare.
                float h = 1 - 1.85f * (i + .5f) / 70, q = MathF.Sqrt(1 - h * h), a = i * 2.39996f;
                var n = new Vector3(q * MathF.Cos(a), h, q * MathF.Sin(a));
                var at = new Vector3(x, y, 0) + n * r * new Vector3(1, .84f, 1);
                // A random direction lying in the ball's surface, .17 long; across is at right
                // angles to it, so the leaf lies flat on the ball.
                var along = Vector3.Normalize(Vector3.Cross(n,
                    new(random.NextSingle() - .5f, .4f, random.NextSingle() - .5f))) * .17f;
                var across = Vector3.Normalize(Vector3.Cross(n, along)) * .07f;
                // Lights the upper left: h = .2 with n.X = -.5 gives .4 and is light, h = .5 with
                // n.X = .5 gives .3 and is mid.
                uint c = h - n.X * .4f > .35f ? light : h > -.2f ? mid : dark;
                // A diamond split from tip to tip, with its side corners raised by .03, so each
                // leaf has a crease.
                int v = b.AddRaw(at - along, n, c);
                b.AddRaw(at + across + n * .03f, n, c);
                b.AddRaw(at + along, n, c);
                b.AddRaw(at - across + n * .03f, n, c);
                b.Indices.AddRange([v, v + 1, v + 2, v, v + 2, v + 3]);
            }
        }
    }

    static void Lantern(MeshBuilder b, Palette p, float x, float y)
    {
        b.Paint(p.Iron).Tube([new(x, y - .1f, .1f, .015f, .015f), new(x, y + .6f, .1f, .015f, .015f)], 4);
        // Foot, glass and roof use the same origin and six sides, so their edges line up.
        b.Lathe(new(x, y - .45f, .1f), [(.10f, -.03f), (.13f, .02f)], 6);
        b.Paint(p.Glow, 0, 1).Lathe(new(x, y - .45f, .1f), [(.11f, .02f), (.14f, .14f), (.11f, .27f)], 6);
        b.Paint(p.Iron).Lathe(new(x, y - .45f, .1f), [(.17f, .26f), (.08f, .38f), (.02f, .42f)], 6);
    }

    /// <summary>A brick pillar that narrows upwards, without its back, which nobody sees.</summary>
    static void Pillar(MeshBuilder b, Palette p, float x, float high, int courses,
        (float Foot, float Top) wide, (float Foot, float Top) deep, int seed)
    {
        // Side 0 is the front, -1 and 1 the flanks. On the flanks z runs by -side, which keeps u
        // left to right as seen from outside; Lay takes its outward direction from that. The plan
        // is solid, so thick is 0 and no end faces are made.
        foreach (int side in new[] { -1, 0, 1 })
            Brickwork.Lay(b, 3, courses, (u, v) =>
            {
                float w = float.Lerp(wide.Foot, wide.Top, v) / 2, d = float.Lerp(deep.Foot, deep.Top, v) / 2,
                    along = u * 2 - 1;
                return side == 0 ? new(x + along * w, v * high, d) : new(x + side * w, v * high, -side * along * d);
            }, (_, _) => Cell.Brick, Brickwork.Stone(p), p.Joint, p.Top, seed + side * 8, thick: 0);
    }

    /// <summary>Brick pillars with battlements and a round arch.</summary>
    public static readonly Prop Built = Across((s, b, p) =>
    {
        foreach (int side in new[] { -1, 1 })
        {
            Pillar(b, p, side * Half, 3.6f, 10, (1.05f, 1.05f), (.96f, .96f), 3 + side);
            // The capstone reaches down to 3.58, just under the pillar's height of 3.6, and covers
            // its open top.
            b.Paint(p.StoneLight).Box(new(side * Half, 3.68f, 0), new(.64f, .10f, .58f), .04f);
            foreach (float q in new[] { -.4f, .4f })
                b.Paint(p.StoneDark).Box(new(side * Half + q, 3.95f, .35f), new(.17f, .20f, .15f), .04f);
            b.Paint(p.StoneDark).Box(new(side * Half, .12f, 0), new(.68f, .20f, .62f), .05f);
            int f = b.Vertices.Count;
            // Bricks rise to at most z .529 (.48 + .049), so the cloth, whose back is at .54,
            // clears them.
            b.Paint(p.Cloth, 0, 0, 1, .1f).Box(new(side * Half, 2.3f, .56f), new(.30f, .75f, .02f), .01f);
            b.Paint(p.Gold).Box(new(side * Half, 3.05f, .58f), new(.38f, .05f, .05f), .02f);
            b.Ball(new(side * Half, 2.4f, .58f), new(.16f, .16f, .03f), 8, 4);
        }
        for (int i = 0; i < 11; i++)
        {
            // Takes the middle of each of 11 equal steps of a half circle. Step 5 is exactly 90
            // degrees, the top, and becomes the golden keystone.
            float a = MathF.PI * (i + .5f) / 11;
            // Turns the stone first, then moves it onto an ellipse 2.2 wide and 1.25 high. Place
            // stays set for later shapes, hence the reset after the loop.
            b.Place = Matrix4x4.CreateRotationZ(a) * Matrix4x4.CreateTranslation(MathF.Cos(a) * 2.2f,
                2.75f + MathF.Sin(a) * 1.25f, 0);
            b.Paint(i == 5 ? p.Gold : MeshBuilder.Mix(p.StoneLight, p.StoneDark, i % 3 * .4f))
                .Box(default, new(.27f, .30f, .42f), .04f);
        }
        b.Place = Matrix4x4.Identity;
    });

    /// <summary>A pointed arch that has lost stones, candles at its feet.</summary>
    public static readonly Prop Pointed = Across((s, b, p) =>
    {
        // Created anew at each build, so the arch looks the same wherever it stands. One sequence
        // feeds all the stones, so an extra draw changes those that follow.
        var r = new Random(8);
        foreach (int side in new[] { -1, 1 })
        {
            for (int i = 0; i < 6; i++)
                b.Paint(MeshBuilder.Mix(p.StoneLight, p.StoneDark, r.NextSingle())).Box(
                    new(side * Half + r.NextSingle() * .06f, .27f + i * .46f, 0),
                    new(.42f + r.NextSingle() * .05f, .22f, .42f), .05f);
            for (int i = 0; i < 6; i++)
            {
                // Leaves out the fourth stone on the right before its random number is drawn.
                if (side > 0 && i is 3) continue;
                float t = (i + .5f) / 6, a = t * 1.15f;
                // Each half leans inwards as it rises: the first stone sits at x 2.53, height
                // 3.09, the last at about x .53, height 4.64.
                b.Place = Matrix4x4.CreateRotationZ(side * a) * Matrix4x4.CreateTranslation(
                    side * (Half - (1 - MathF.Cos(a)) * 4.0f), 2.9f + MathF.Sin(a) * 2.0f, 0);
                b.Paint(MeshBuilder.Mix(p.StoneLight, p.StoneDark, r.NextSingle()))
                    .Box(default, new(.32f, .24f, .38f), .05f);
            }
            // The tubes below use the arch's own coordinates, so the stone's placement must be
            // cleared first.
            b.Place = Matrix4x4.Identity;
            b.Paint(p.StoneDark).Tube([new(side * Half, 2.9f, 0, .52f, .50f), new(side * Half, 3.06f, 0, .52f, .50f)],
                4, 1, Vector3.Normalize(new(1, 0, 1)));
            for (int i = 0; i < 4; i++)
            {
                // Four candles, .17 apart and centred on the post, with heights of .18 and .32 in
                // turn; each flame starts at its candle's top.
                float px = side * Half + (i - 1.5f) * .17f, h = .18f + i % 2 * .14f;
                b.Paint(0xf4e8d8, 0, .3f).Tube([new(px, 0, .62f, .05f, .05f), new(px, h, .62f, .04f, .04f)], 6);
                b.Paint(0xffd060, 0, 1).Tube([new(px, h, .62f, .03f, .03f), new(px, h + .16f, .62f, .002f, .002f)], 5);
            }
        }
        // Runs last so that it reaches every stone. Vertices with a non-zero second byte in
        // Material keep their colour, even on upward faces.
        b.Recolor(0, v => v.Normal.Y > .7f && (v.Material >> 8 & 255) == 0 ? p.Top : 0u);
    }, (-Half, .4f, .8f, .9f, 0xffb050), (Half, .4f, .8f, .9f, 0xffb050));

    /// <summary>Two horns of rock, bound by chains, with bowls of embers.</summary>
    public static readonly Prop Horned = Across((s, b, p) =>
    {
        // Flat shading covers the rock and seams and is switched off before the chains.
        b.Flat = true;
        b.Mirrored(() =>
        {
            b.Paint(p.StoneDark).Tube([
                new(Half, -.2f, 0, .75f, .70f), new(Half + .15f, .9f, 0, .50f, .48f),
                new(Half + .18f, 2.1f, 0, .38f, .36f),
                new(Half - .3f, 3.2f, 0, .24f, .24f), new(Half - 1.4f, 4.1f, 0, .01f, .01f)
            ], 7, 3);
            b.Paint(p.StoneLight).Tube([
                new(Half + .75f, -.2f, .1f, .40f, .36f), new(Half + .85f, 1.0f, .1f, .24f, .22f),
                new(Half + .5f, 1.9f, .1f, .01f, .01f)
            ], 6, 2);
            // The depth of each point follows the horn's front, so the glowing seam lies half sunk
            // in it. Reshaping the horn means moving these points too.
            b.Paint(0xff7a20, 0, 1).Tube([
                new(Half - .1f, .2f, .66f, .03f, .03f), new(Half + .08f, 1.1f, .47f, .035f, .03f),
                new(Half - .05f, 1.9f, .37f, .02f, .02f), new(Half - .2f, 2.6f, .30f, .005f, .005f)
            ], 5, 2);
        });
        b.Flat = false;
        // The chains span both horns, so they stay outside Mirrored, which would lay them twice.
        Rocks.Chain(b, new(-Half + .2f, 2.9f, .1f), new(Half - .2f, 2.9f, .1f), .42f, .20f, p.Iron);
        Rocks.Chain(b, new(-Half + .6f, 3.5f, 0), new(Half - .6f, 3.5f, 0), .30f, .16f, p.Iron);
    }, (-Half, 1.1f, .6f, 1.3f, 0xff6020), (Half, 1.1f, .6f, 1.3f, 0xff6020));

    /// <summary>Sloping pylons under a winged sun.</summary>
    public static readonly Prop Pylons = Across((s, b, p) =>
    {
        foreach (int side in new[] { -1, 1 })
        {
            // The pillar's front leans back from z .55 at the foot to .41 at the top, while the
            // cloth strip on it stands upright.
            Pillar(b, p, side * Half, 3.4f, 9, (1.35f, 1), (1.1f, .82f), 5 + side);
            b.Paint(p.Gold).Box(new(side * Half, 3.48f, .0f), new(.62f, .10f, .52f), .04f);
            b.Paint(p.Cloth).Box(new(side * Half, 1.9f, .53f), new(.13f, .8f, .04f), .02f);
        }
        b.Paint(p.StoneLight).Box(new(0, 3.82f, 0), new(3.3f, .24f, .46f), .05f);
        b.Paint(p.Cloth).Box(new(0, 4.12f, 0), new(3.42f, .08f, .54f), .04f);
        b.Paint(p.Gold).Ball(new(0, 3.84f, .48f), new(.30f, .30f, .09f), 12, 5);
        b.Paint(0xe85a40).Ball(new(0, 3.84f, .56f), new(.17f, .17f, .05f), 10, 5);
        b.Mirrored(() =>
        {
            // Four feathers, each lower and .26 shorter than the last. They start at x .26, inside
            // the sun's radius of .30, which hides their roots.
            for (int i = 0; i < 4; i++)
                b.Paint(i % 2 == 0 ? p.Cloth : p.Gold).Tube([
                    new(.26f, 3.92f - i * .05f, .47f, .06f, .03f),
                    new(1.5f - i * .26f, 3.98f - i * .10f, .47f, .03f, .02f)
                ], 5, 1, Vector3.UnitY);
        });
    });

    // ---- doors: each region bars the way with its own stuff; all sink into the ground ----

    public static Func<Palette, MeshBuilder> Bars(uint color, float thick, float glow = 0, float wave = 0,
        uint crest = 0xffd070) => p =>
    {
        // Binds the whole door to one bone, so it moves as one piece.
        var b = new MeshBuilder(); b.On(Bone.Hips);
        for (int i = 0; i < 9; i++)
        {
            // Nine bars from x -1.84 to 1.84, under a curve that peaks at 3.10 in the middle and
            // falls to about 2.84 at the ends. Neighbours bend opposite ways; with wave 0 they are
            // straight.
            float x = (i - 4) * .46f, top = 2.75f + .35f * MathF.Cos((i - 4) * .33f), w = wave * (i % 2 == 0 ? 1 : -1);
            // The thickness jumps to 1.9 times just below the top and then runs out to a point,
            // which forms the spearhead.
            b.Paint(color, glow > 0 ? 0 : .5f, glow).Tube([
                new(x, -.1f, 0, thick, thick), new(x + w, top * .3f, w * .4f, thick, thick),
                new(x - w, top * .65f, -w * .4f, thick, thick), new(x, top - .12f, 0, thick, thick),
                new(x, top - .1f, 0, thick * 1.9f, thick * 1.2f), new(x, top + .15f, 0, .004f, .004f)
            ], 6, wave > 0 ? 2 : 1);
        }
        // The crossbars keep the paint of the last bar.
        foreach (float y in new[] { .55f, 1.9f })
            b.Tube([
                new(-2.05f, y, .03f, thick * 1.1f, thick), new(0, y + wave, .05f, thick * 1.1f, thick),
                new(2.05f, y, .03f, thick * 1.1f, thick)
            ], 5, wave > 0 ? 3 : 1, Vector3.UnitY);
        b.Paint(p.Gold, .7f).Tube([new(0, 1.25f, -.02f, .36f, .36f), new(0, 1.25f, .12f, .36f, .36f),
            new(0, 1.25f, .15f, .28f, .28f)], 12, 1);
        b.Paint(crest, 0, 1).Ball(new(0, 1.25f, .14f), new(.2f, .2f, .12f), 10, 5);
        return b;
    };

    public static MeshBuilder Slab(Palette p)
    {
        var b = new MeshBuilder(); b.On(Bone.Hips);
        // Box takes half sizes, so a step of .84 stacks blocks of half height .42 without gaps,
        // from 0 to 3.36.
        for (int i = 0; i < 4; i++)
            b.Paint(MeshBuilder.Mix(p.StoneLight, p.StoneDark, i % 2 * .5f))
                .Box(new(0, .42f + i * .84f, 0), new(2.0f, .42f, .16f), .05f);
        b.Paint(p.Gold, .5f).Ball(new(0, 1.75f, .16f), new(.62f, .62f, .09f), 16, 5);
        b.Paint(0xe85a40, .2f).Ball(new(0, 1.75f, .24f), new(.36f, .36f, .06f), 14, 5);
        for (int i = 0; i < 8; i++)
        {
            // Eight rays, 45 degrees apart, start at .7, just outside the disc's radius of .62.
            float a = i * MathF.PI / 4;
            b.Paint(p.Gold, .5f).Tube([
                new(MathF.Cos(a) * .7f, 1.75f + MathF.Sin(a) * .7f, .18f, .07f, .03f),
                new(MathF.Cos(a) * 1.02f, 1.75f + MathF.Sin(a) * 1.02f, .18f, .01f, .01f)
            ], 5, 1, Vector3.UnitZ);
        }
        return b;
    }
}
