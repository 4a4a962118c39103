/*
 * Grows trees, bushes, grass and other plants from the site's random source and palette. Woody and
 * fleshy plants are built in a MeshBuilder around a local origin and placed with Stand, while leaf
 * masses are added with Clump in site coordinates. Grass and ferns write their triangles straight
 * into the builder that Part returns for their spot. Colouring by noise is done with Recolor after
 * the shapes exist and before Stand takes them. Several methods return a Prop, so their random
 * choices are made anew for each plant placed.
 */
using System.Numerics;
using Brightmere.ContentBuilder.Figures;
using static Brightmere.Engine.Noise;
using static Brightmere.Engine.Picture;

namespace Brightmere.ContentBuilder.Places;

/// <summary>Everything that grows.</summary>
public static class Woods
{
    /// <summary>
    /// A negative kind means a random one: -3 draws 0, 1 or 2 for each tree. Zero or more is used
    /// as given and draws nothing.
    /// </summary>
    public static Prop Tree(int kind, float detail = 1) =>
        (s, x, z, size) => Tree(s, x, z, size, kind < 0 ? s.Next(-kind) : kind, detail);

    static void Tree(Site s, float x, float z, float size, int kind, float detail)
    {
        var b = new MeshBuilder();
        float bend = s.Rand(.8f) - .4f, high = 3.1f + s.Rand(.7f), squeeze = Site.Squeeze(z);
        // Near trees get a rounder trunk, roots and two boughs. The boughs take six more random
        // draws, so changing detail across .9 also changes the crown that follows.
        bool near = detail > .9f;
        b.Paint(0x7a5344);
        b.Tube([
            new(0, -.1f, 0, .60f, .58f), new(0, .16f, 0, .38f, .36f), new(bend * .2f, .7f, 0, .27f, .26f),
            new(bend * .7f, high * .55f, 0, .22f, .21f), new(bend, high, 0, .18f, .17f),
            new(bend * 1.1f, high + 1.0f, 0, .06f, .06f)
        ], near ? 18 : 10, near ? 6 : 3);
        if (near)
        {
            for (int i = 0; i < 6; i++)
            {
                // Six roots 1.05 radians apart go almost exactly once round the trunk, and they
                // end at -.10 so that their tips vanish into the ground.
                float a = i * 1.05f + .4f, c = MathF.Cos(a), d = MathF.Sin(a);
                b.Tube([
                    new(c * .13f, .55f, d * .13f, .09f, .09f), new(c * .40f, .15f, d * .40f, .11f, .10f),
                    new(c * .80f, -.02f, d * .80f, .05f, .05f), new(c * 1.05f, -.10f, d * 1.05f, .01f, .01f)
                ], 7, 2);
            }
            for (int side = -1; side <= 1; side += 2)
            {
                // The bough starts at bend * fork / high, an estimate of the trunk's x at that
                // height. With a bend of .4, a height of 3.4 and a fork at 1.7 that is .2, near
                // enough to stay inside the trunk.
                float fork = high * (.48f + s.Rand(.3f)), reach = side * (.75f + s.Rand(.6f));
                b.Tube([
                    new(bend * fork / high, fork, 0, .12f, .12f),
                    new(bend + reach * .5f, fork + .35f + s.Rand(.3f), .2f, .09f, .09f),
                    new(bend + reach, high + .4f, .3f, .04f, .04f)
                ], 7, 2);
            }
        }
        // bark in upright strokes, moss on the foot and the weather side
        b.Recolor(0, v =>
        {
            // Noise changes quickly with the angle and slowly with height, which draws the strokes
            // out upwards. Adding x gives trees at different places different bark.
            float a = MathF.Atan2(v.Normal.Z, v.Normal.X), n = Fractal(a * 3.2f + x, v.Pos.Y * .8f, 2);
            uint bark = n < .44f ? 0x543a3cu : n < .60f ? 0x7a5344u : 0x9c7052u;
            return Fractal(a * 2 + 7, v.Pos.Y * 1.6f + x, 2) + Step(1.3f, .1f,
                v.Pos.Y) * .25f - v.Normal.X * .12f > .66f ? 0x74963cu : bark;
        });
        s.Stand(b, x, z, 0, size, 1.1f * size);
        List<(float x, float y, float z, float r)> clumps =
        [
            (bend, high + .9f, 0, 1.15f), (bend + 1.1f, high + .35f, .3f, .85f), (bend - 1.1f, high + .45f, .2f, .9f),
            (bend + .3f, high + .15f, .8f, .75f), (bend - .5f, high + 1.6f, -.2f, .9f),
            (bend + .7f, high + 1.5f, .1f, .85f),
            (bend + s.Rand(3) - 1.5f, high + s.Rand(.5f), .7f, .4f + s.Rand(.25f)),
            (bend + s.Rand(3.4f) - 1.7f, high + .3f + s.Rand(1), .5f, .45f + s.Rand(.3f))
        ];
        // Clumps do not pass through Stand, so the trunk's foot height, the size and the narrowing
        // by depth are applied here. Only the sideways offset is squeezed.
        foreach (var c in clumps)
            s.Clump(new Vector3(x, s.Foot(x, z, size), z) + new Vector3(c.x * squeeze, c.y, c.z) * size,
                c.r * size, kind, detail);
    }

    public static Prop Bush(int kinds) => (s, x, z, r) =>
    {
        // The centre is only .45 of the radius above the ground, so the lower part of the bush
        // sinks in and no gap shows beneath it.
        s.Clump(new(x, s.Height(x, z) + r * .45f, z), r, s.Next(kinds), .8f);
        s.Contact(x, z, r * 1.5f);
    };

    /// <summary>Leaves that fill the gaps between far trunks.</summary>
    public static void Thicket(Site s, float x, float z, float r) =>
        s.Clump(new(x, 2.2f + s.Rand(1.6f), z), r, s.Next(2), .6f);

    /// <summary>Leaves of a near bough at the picture's upper edge.</summary>
    public static void Bough(Site s, float x, float z, float size)
    {
        // Only the radii follow size; the heights are fixed so that the leaves stay at the
        // picture's edge. The seven clumps further up fill rows of three at 5.35 and 6.30, and one
        // more at 7.25.
        s.Clump(new(x, 4.40f, z), .62f * size, 3, 1.2f);
        s.Clump(new(x + .9f, 4.55f, z - .2f), .6f * size, 3, 1.2f);
        s.Clump(new(x - .9f, 4.6f, z - .1f), .6f * size, 3, 1.2f);
        // the crown above is seen when the camera follows a leap
        for (int i = 0; i < 7; i++)
            s.Clump(new(x - 1.3f + i % 3 * 1.3f + i / 3 * .5f, 5.35f + i / 3 * .95f, z - .3f), .85f * size, 3, .8f);
    }

    /// <summary>A bare tree that twists upwards.</summary>
    public static Prop Dead(uint bark, uint light) => (s, x, z, size) =>
    {
        var b = new MeshBuilder(); b.Paint(bark);
        float lean = s.Rand(1.2f) - .6f;
        // Adds one limb from a start point along way, then calls itself for its branches with
        // depth one lower. Started at 3, it makes 1 + 3 + 6 + 18 = 28 limbs, so a greater depth
        // soon becomes costly.
        void Limb(Vector3 from, Vector3 way, float r, int depth)
        {
            // Only the middle is shifted at random, so the limb bends but still ends exactly at
            // from + way, where its branches expect it.
            Vector3 mid = from + way * .5f + new Vector3(s.Rand(.5f) - .25f, 0, s.Rand(.3f) - .15f), end = from + way;
            b.Tube([
                new(from.X, from.Y, from.Z, r, r), new(mid.X, mid.Y, mid.Z, r * .74f, r * .74f),
                new(end.X, end.Y, end.Z, depth == 0 ? .008f : r * .5f, depth == 0 ? .008f : r * .5f)
            ], depth > 1 ? 9 : 5, depth > 1 ? 3 : 2);
            // The thinnest limbs end here; they were already drawn, with a tip of .008.
            if (depth == 0) return;
            for (int i = 0; i < 2 + depth % 2; i++)
            {
                float side = i % 2 == 0 ? 1 : -1;
                var next = way * (.62f + s.Rand(.2f)) + new Vector3(side * way.Length() * (.45f + s.Rand(.35f)),
                    s.Rand(.3f) - .12f, s.Rand(.6f) - .3f);
                // Branches leave at .35, .65 and .95 of the way from middle to end. At .52 of the
                // parent's radius they are thinner than the wood they leave, or about equal to it
                // near the tip.
                Limb(Vector3.Lerp(mid, end, .35f + i * .3f), next, r * .52f, depth - 1);
            }
        }
        b.Tube([new(0, -.1f, 0, .52f, .48f), new(0, .22f, 0, .28f, .28f), new(lean * .1f, .6f, 0, .22f, .22f)], 9, 3);
        for (int i = 0; i < 5; i++)
        {
            float a = i * 1.3f, c = MathF.Cos(a), d = MathF.Sin(a);
            b.Tube([new(c * .1f, .4f, d * .1f, .09f, .09f), new(c * .45f, .08f, d * .45f, .08f, .08f),
                new(c * .95f, -.06f, d * .95f, .01f, .01f)], 6, 2);
        }
        // Starts at .55 with the same radius as the trunk's foot, which ends at .6, so the overlap
        // hides the join.
        Limb(new(lean * .1f, .55f, 0), new(lean, 1.9f, 0), .22f, 3);
        b.Recolor(0, v => Fractal(MathF.Atan2(v.Normal.Z, v.Normal.X) * 2 + x, v.Pos.Y * 1.4f, 2) > .55f ? light : 0u);
        s.Stand(b, x, z, 0, size, .9f * size);
    };

    public static Prop Grass(bool flowers = true, float bloom = .60f) => (s, x, z, h) =>
    {
        if (s.Ground.Off(x, z) < .02f) return;
        var b = s.Part(x, z); var p = s.Palette;
        // rooted in the ground's own colour, so that grass grows out of it
        var tone = s.Tone(x, z);
        if (tone.W < 1) return; // water and fire
        // The tip is the ground colour brightened by a quarter, then moved 42 per cent towards
        // BladeTip, so grass still differs with the ground it stands on.
        var root = tone.AsVector3(); var tip = Vector3.Lerp(root * 1.25f, Rgb(p.BladeTip), .42f);
        int blades = 4 + s.Next(3);
        for (int i = 0; i < blades; i++)
        {
            // Lean is centred on the tuft: four blades start from -.09, -.03, .03 and .09 before
            // the random part, so the outer ones fan outwards.
            float lean = (i - blades * .5f + .5f) * .06f + s.Rand(.05f),
                px = x + (i - blades * .5f) * .035f, tall = h * (.65f + s.Rand(.5f)), y = s.Height(x, z);
            // Clears the sway left by the blade before. The two root vertices must stay still, and
            // only the tip below is given .35.
            b.Paint(0);
            int v = b.AddRaw(new(px - .016f, y - .01f, z), Vector3.UnitY, Hex(root * .92f));
            b.AddRaw(new(px + .020f, y - .01f, z + .01f), Vector3.UnitY, Hex(root * .92f));
            b.Paint(0, sway: .35f); b.AddRaw(new(px + lean * 1.5f, y + tall, z + .03f), Vector3.UnitY, Hex(tip));
            b.Indices.AddRange([v, v + 1, v + 2]);
        }
        // Noise gathers flowers into patches, and within a patch about four tufts in ten bloom. A
        // higher bloom makes the patches smaller. The random draw is made only when the first two
        // tests let it.
        if (!flowers || Fractal(x * .7f + 3, z * .9f, 2) < bloom || s.Rand(1) > .40f) return;
        uint c = p.Flowers[s.Next(p.Flowers.Length)];
        for (int i = 0; i < 3; i++)
        {
            // No Paint follows, so the blossoms keep the sway of the last blade's tip and move
            // with the grass.
            var at = new Vector3(x + s.Rand(.30f) - .15f, h * (.7f + s.Rand(.5f)), z + .05f);
            for (int k = 0; k < 3; k++) // petals, then the heart
            {
                // Each pass adds a diamond with half length r and half width q. The first two are
                // long petals turned about 45 degrees apart, and the third is small and nearly
                // square.
                float a = k * .785f + s.Rand(.2f), r = k < 2 ? .042f : .014f, q = k < 2 ? .016f : .014f;
                Vector3 u = new(MathF.Cos(a) * r, MathF.Sin(a) * r * .8f, k * .004f),
                    w = new(-MathF.Sin(a) * q, MathF.Cos(a) * q, k * .004f);
                uint petal = k < 2 ? c : 0xffc83a;
                int v = b.AddRaw(at - u, Vector3.UnitY, petal);
                b.AddRaw(at + w, Vector3.UnitY, petal);
                b.AddRaw(at + u, Vector3.UnitY, petal);
                b.AddRaw(at - w, Vector3.UnitY, petal);
                b.Indices.AddRange([v, v + 1, v + 2, v, v + 2, v + 3]);
            }
        }
    };

    /// <summary>Dark leaves close to the camera, for depth.</summary>
    public static void Fern(Site s, float x, float z, float h)
    {
        var b = s.Part(x, z); var p = s.Palette;
        for (int i = 0; i < 9; i++)
        {
            // Nine blades fan from -1.2 to 1.2 radians about the upright, and the fifth stands
            // straight.
            float a = (i - 4) * .3f, tall = h * (.6f + s.Rand(.5f));
            var dir = new Vector3(MathF.Sin(a), MathF.Cos(a), .1f) * tall;
            // At right angles to the blade in the picture plane, which makes it a diamond .09 wide
            // at half its length.
            var side = new Vector3(MathF.Cos(a), -MathF.Sin(a), 0) * .045f;
            var root = new Vector3(x + a * .1f, -.05f, z);
            b.Paint(0); int v = b.AddRaw(root, Vector3.UnitY, p.Near);
            b.Paint(0, sway: .25f);
            b.AddRaw(root + dir * .5f + side, Vector3.UnitY, MeshBuilder.Mix(p.Near, p.NearTip, .4f));
            b.AddRaw(root + dir, Vector3.UnitY, p.NearTip);
            b.AddRaw(root + dir * .5f - side, Vector3.UnitY, MeshBuilder.Mix(p.Near, p.NearTip, .25f));
            b.Indices.AddRange([v, v + 1, v + 2, v, v + 2, v + 3]);
        }
    }

    /// <summary>A palm: a ringed trunk and fronds that fall in arcs.</summary>
    public static void Palm(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder(); float lean = s.Rand(1.4f) - .7f, h = 2.9f + s.Rand(.9f);
        Vector3 top = new(lean, h, 0);
        for (int i = 0; i < 11; i++)
        {
            // The trunk is eleven short pieces that widen from .86 to 1.14 of the radius, and the
            // step at each joint makes the rings. Each is .1 of the height long while they start
            // 1/11 apart, so they overlap without gaps. The square of t bends the trunk more
            // towards the top.
            float t = i / 11f, r = .16f - t * .05f;
            b.Paint(i % 2 == 0 ? 0x9a6a44u : 0xb8865au).Tube([
                new(lean * t * t, h * t, 0, r * .86f, r * .86f),
                new(lean * (t + .09f) * (t + .09f), h * (t + .1f), 0, r * 1.14f, r * 1.14f)
            ], 8);
        }
        var (dark, mid, light) = s.Palette.Leaves[0];
        for (int i = 0; i < 11; i++)
        {
            // The golden angle in radians, about 137.5 degrees, keeps fronds from lining up. Lift
            // falls from .7 to -.1, so early fronds rise first and the last ones hang from the
            // start.
            float a = i * 2.39996f, lift = .7f - i * .08f, reach = 1.45f + s.Rand(.4f);
            var way = new Vector3(MathF.Cos(a), 0, MathF.Sin(a) * .7f);
            var side = new Vector3(-way.Z, 0, way.X);
            // A point along the rib, from 0 at the crown to 1 at the tip. With a lift of .7 the
            // frond climbs about .20 by t = .39 and then falls to .30 below the crown.
            Vector3 At(float t) => top + way * reach * t + new Vector3(0, lift * t * 1.5f - t * t * 1.35f, 0);
            const int n = 7;
            for (int k = 0; k < n; k++)
            {
                // Leaflets measure about .14 at the crown, .26 near the middle and .11 at the last
                // step.
                float t0 = k / (float)n, t1 = (k + 1) / (float)n,
                    w = .26f * MathF.Sin(MathF.PI * MathF.Min(1, t0 * .8f + .18f));
                foreach (int e in new[] { -1, 1 }) // a leaflet on either side of the rib
                {
                    b.Paint(0, 0, 0, 1, .2f);
                    var tip = At(t1 + .05f) + side * e * w - new Vector3(0, w * .7f, 0);
                    uint c = e * way.X < 0 || way.Z > .3f ? mid : dark;
                    int v = b.AddRaw(At(t0), new(0, 1, .2f), MeshBuilder.Mix(c, light, .25f));
                    b.AddRaw(At(t1), new(0, 1, .2f), MeshBuilder.Mix(c, light, .5f));
                    b.AddRaw(tip, new(0, .8f, .5f), c);
                    b.Indices.AddRange([v, v + 1, v + 2]);
                }
            }
        }
        // Also clears the sway set for the leaflets, so the balls under the crown hang still.
        b.Paint(0xc87838);
        for (int i = 0; i < 3; i++)
            b.Ball(top + new Vector3(i * .16f - .16f, -.14f, .14f), new(.10f, .11f, .10f), 7, 5);
        s.Stand(b, x, z, 0, size, .9f * size, 44);
    }

    public static void Cactus(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder(); const uint green = 0x4f9a68;
        b.Paint(green);
        void Arm(ReadOnlySpan<Ring> keys)
        {
            // Remembering the vertex count limits the recolouring to this arm. The sine of seven
            // times the angle changes sign fourteen times round, giving seven light ribs and seven
            // green.
            int first = b.Vertices.Count; b.Tube(keys, 14, 3);
            b.Recolor(first, v => MathF.Sin(MathF.Atan2(v.Normal.Z, v.Normal.X) * 7) > 0 ? green : 0x8cc880u);
        }
        Arm([
            new(0, -.1f, 0, .17f, .17f), new(0, .5f, 0, .21f, .21f), new(0, 1.35f, 0, .19f, .19f),
            new(0, 1.62f, 0, .10f, .10f), new(0, 1.68f, 0, .01f, .01f)
        ]);
        Arm([
            new(.1f, .62f, 0, .09f, .09f), new(.42f, .66f, 0, .12f, .12f), new(.50f, .9f, 0, .12f, .12f),
            new(.50f, 1.28f, 0, .07f, .07f), new(.50f, 1.32f, 0, .01f, .01f)
        ]);
        Arm([new(-.1f, .82f, 0, .08f, .08f), new(-.36f, .88f, 0, .10f, .10f), new(-.42f, 1.05f, 0, .10f, .10f),
            new(-.42f, 1.30f, 0, .01f, .01f)]);
        // Painted after the arms, so their striping cannot reach the blossoms, which cover the
        // closed tips at 1.68 and 1.32.
        b.Paint(0xff6a8a).Ball(new(0, 1.70f, .02f), new(.09f, .06f, .09f), 7, 4);
        b.Ball(new(.50f, 1.34f, .02f), new(.06f, .05f, .06f), 7, 4);
        s.Stand(b, x, z, s.Rand(.6f) - .3f, size, .55f * size, 32);
    }

    /// <summary>Caps that shine in the dark.</summary>
    public static Prop Shrooms(uint cap) => (s, x, z, size) =>
    {
        var b = new MeshBuilder();
        for (int i = 0; i < 4; i++)
        {
            // The cap's radius grows with the stalk: .144 for a height of .29, .19 for .50. The
            // shift of .02 in both shapes below keeps the cap on its leaning stalk.
            float px = (i - 1.5f) * .2f, h = .20f + s.Rand(.30f), r = .08f + h * .22f, pz = s.Rand(.2f);
            b.Paint(0xd8d0f0, 0, .35f).Tube([new(px, -.05f, pz, .035f, .035f), new(px + .02f, h, pz, .025f, .025f)], 6);
            b.Paint(cap, 0, .85f).Lathe(new(px + .02f, h, pz),
                [(r, 0), (r * .95f, .04f), (r * .6f, r * .62f), (.01f, r * .85f)], 9);
        }
        s.Stand(b, x, z, 0, size, .4f, 24);
        s.Halo(x, .32f * size, z + .15f, .62f * size, cap);
    };
}
