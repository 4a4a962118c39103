/*
 * Builds rocks, crystals, fire and chains as meshes, mostly from tapering tubes whose rings give a
 * centre, two radii and sometimes a colour. A prop fills its own MeshBuilder around a local
 * origin, draws its variation from the Site, and passes the mesh to Site.Stand; glowing ones then
 * add halos in world coordinates. Methods that return a Prop keep their shape arguments for later
 * calls. Chain differs: it adds links to a builder it is given, and Chains and Brazier call it
 * before they stand the result.
 */
using System.Numerics;
using Brightmere.ContentBuilder.Figures;

namespace Brightmere.ContentBuilder.Places;

/// <summary>Stones, basalt, crystals, falls of fire.</summary>
public static class Rocks
{
    public static void Stone(Site s, float x, float z, float r)
    {
        var b = new MeshBuilder { Flat = true };
        // The centre is at .42 r and the half height .72 r, so roughly .3 r of the stone is sunk
        // in the ground.
        b.Paint(s.Palette.Rock).Rock(new(0, r * .42f, 0), new(r, r * .72f, r * .8f),
            s.Next(9999), s.Palette.Top, 14, 9);
        s.Stand(b, x, z, s.Rand(6), 1, r * 1.6f);
    }

    /// <summary>A stone that stands in water up to its widest part, foam about it.</summary>
    public static void Reef(Site s, float x, float z, float r)
    {
        var b = new MeshBuilder { Flat = true };
        // The centre lies just under zero, the water level, so the stone is widest about where the
        // foam ring meets it.
        b.Paint(s.Palette.Rock).Rock(new(0, -r * .06f, 0), new(r, r * .8f, r * .8f),
            s.Next(9999), s.Palette.Top, 14, 9);
        // The foam is built without flat shading; the ring starts at 1.16 r, outside the stone,
        // and runs in under it.
        b.Flat = false;
        b.Paint(0xe8fffa, 0, .8f).Lathe(default, [(r * 1.16f, .005f), (r * 1.04f, .03f), (r * .7f, .03f)], 18);
        s.Stand(b, x, z, s.Rand(6), 1);
    }

    /// <summary>Six-sided columns, highest in the middle, like organ pipes.</summary>
    public static Prop Basalt(int count, float high) => (s, x, z, size) =>
    {
        var p = s.Palette; var b = new MeshBuilder { Flat = true };
        for (int i = 0; i < count; i++)
        {
            // 2.39996 radians is the golden angle. With a distance that grows as the square root
            // of i, it spreads the columns evenly without rows; x is then stretched and z
            // squeezed.
            float a = i * 2.39996f, d = MathF.Sqrt(i) * .34f,
                px = MathF.Cos(a) * d * 1.35f, pz = MathF.Sin(a) * d * .8f;
            if (pz < -.75f) continue;
            // Height falls with distance from the middle. The quotient stays below .34 / .40 =
            // .85, so the factor never reaches zero. With 25 columns the outermost, at d = 1.67,
            // keeps about .17 of high before the random part.
            float h = high * (1 - d / (MathF.Sqrt(count) * .40f)) * (.75f + s.Rand(.4f)) + .22f, r = .215f;
            uint c = MeshBuilder.Mix(p.StoneDark, p.StoneLight, s.Rand(1));
            float crack = h * (.35f + s.Rand(.4f)), lean = s.Rand(.08f) - .04f;
            uint seam = MeshBuilder.Mix(c, 0x100820, .55f), worn = MeshBuilder.Mix(c, p.Top, .28f);
            int first = b.Vertices.Count;
            // Between crack and crack + .06 the tube pinches to .93 r in a dark tone and swells to
            // 1.03 r, which draws a joint across the column. Near columns reach down to -1.6, far
            // ones to -.1.
            b.Paint(c).Tube([
                new(px, z < Site.FarFrom ? -1.6f : -.1f, pz, r, r), new(px + lean * .5f, crack, pz, r, r, c),
                new(px + lean * .5f, crack + .03f, pz, r * .93f, r * .93f, seam),
                new(px + lean * .5f, crack + .06f, pz, r * 1.03f, r * 1.03f, worn),
                new(px + lean, h - .06f, pz, r, r, worn), new(px + lean, h, pz, r * .84f, r * .84f, p.Top)
            ], 6, 1);
            // Starts at this column's first vertex, because h belongs to it alone and would be the
            // wrong limit for those built earlier.
            b.Recolor(first, v => v.Normal.Y > .7f && v.Pos.Y > h - .1f ? p.Top : 0u);
        }
        s.Stand(b, x, z, s.Rand(.3f) - .15f, size, 1.2f * size, 44);
    };

    /// <summary>A curved horn of rock.</summary>
    public static Prop Fang(float h) => (s, x, z, size) =>
    {
        // Gives -1 or 1, so the horn bends left or right.
        var p = s.Palette; var b = new MeshBuilder { Flat = true }; float lean = s.Next(2) * 2 - 1;
        for (int i = 0; i < 3; i++)
        {
            // The three horns have scales of 1, .68 and .36, and the smaller ones stand on the
            // side away from the bend.
            float k = 1 - i * .32f, px = i * .42f * -lean, r = .42f * k;
            b.Paint(MeshBuilder.Mix(p.StoneDark, p.StoneLight, .3f + i * .3f)).Tube([
                new(px, -.1f, 0, r, r * .9f), new(px + lean * .05f, h * .35f * k, .05f, r * .78f, r * .7f),
                new(px + lean * .35f * k, h * .72f * k, .1f, r * .42f, r * .4f),
                new(px + lean * .85f * k, h * k, .12f, .01f, .01f)
            ], 7, 2);
        }
        s.Stand(b, x, z, 0, size, .9f * size, 36);
    };

    /// <summary>Dark teeth close to the camera, for depth.</summary>
    public static void Teeth(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder { Flat = true }; var p = s.Palette;
        for (int i = 0; i < 4; i++)
        {
            // Teeth are between .35 and .9 high and lean up to .25 either way. Their feet start at
            // -.2, below the ground line.
            float px = (i - 1.5f) * .34f, h = .35f + s.Rand(.55f), lean = s.Rand(.5f) - .25f;
            b.Paint(MeshBuilder.Mix(p.Near, p.NearTip, i % 2 * .5f), 0, .6f).Tube([
                new(px, -.2f, 0, .24f, .2f), new(px + lean * .3f, h * .55f, 0, .15f, .13f),
                new(px + lean, h, 0, .01f, .01f)
            ], 6);
        }
        s.Stand(b, x, z, 0, size, 0, 16);
    }

    /// <summary>A stone that grew from the roof of a cave; some have met the floor.</summary>
    public static Prop Drip(float length, float thick, bool through = false) => (s, x, z, size) =>
    {
        // The roof is a fixed height because the mesh is stood at scale 1. Size therefore acts on
        // the length only: length 2 at size 1.5 ends at 6.8 - 3 = 3.8.
        const float roof = 6.8f;
        var p = s.Palette; var b = new MeshBuilder();
        float lean = s.Rand(.3f) - .15f, end = through ? -.1f : roof - length * size;
        uint pale = MeshBuilder.Mix(p.StoneDark, p.StoneLight, .5f + s.Rand(.5f));
        // Shares of thick for the lower rings. A stone that meets the floor widens again to 1.1,
        // like an hourglass; a hanging one thins to .01.
        float waist = through ? .42f : .3f, foot = through ? .6f : .14f, tip = through ? 1.1f : .01f;
        b.Paint(p.StoneDark).Tube([
            new(0, roof, 0, thick * 2.2f, thick * 1.8f), new(lean, float.Lerp(roof, end, .25f), 0, thick, thick * .9f),
            new(lean, float.Lerp(roof, end, .6f), 0, thick * waist, thick * waist, pale),
            new(lean * .5f, float.Lerp(roof, end, .85f), 0, thick * foot, thick * foot, pale),
            new(0, end, 0, thick * tip, thick * tip, p.Top)
        ], 9, 3);
        s.Stand(b, x, z, s.Rand(6), 1, through ? thick * 1.8f : 0, 36);
    };

    public static Prop Crystals(uint color, uint tip) => (s, x, z, size) =>
    {
        var b = new MeshBuilder { Flat = true };
        for (int i = 0; i < 5; i++)
        {
            // Tilt is a sideways slope, so the tip lies at tilt * h and the five crystals fan out
            // from one root. The middle one is .4 taller.
            float tilt = (i - 2) * .27f + s.Rand(.12f), h = .5f + s.Rand(.5f) + (i == 2 ? .4f : 0);
            b.Paint(color, 0, .55f).Tube([
                new(tilt * .2f, -.05f, 0, .08f, .08f), new(tilt * h * .75f, h * .78f, 0, .10f, .10f),
                new(tilt * h, h, 0, .004f, .004f, tip)
            ], 6);
        }
        s.Stand(b, x, z, 0, size, .5f, 24); s.Halo(x, .5f * size, z + .1f, .9f * size, color);
    };

    /// <summary>A cliff with fire falling from it.</summary>
    public static void Firefall(Site s, float x, float z, float size)
    {
        var p = s.Palette; var b = new MeshBuilder { Flat = true };
        for (int i = 0; i < 13; i++)
        {
            // Columns 5, 6 and 7 are set back by .9, which leaves a niche for the fire. Heights
            // fall off towards both sides, by about 1.7 at the ends.
            float px = (i - 6) * .46f, gap = MathF.Abs(i - 6) < 2 ? .9f : 0,
                h = 4.6f - MathF.Abs(px) * .62f + s.Rand(.8f) + gap * .2f;
            b.Paint(MeshBuilder.Mix(p.StoneDark, p.StoneLight, s.Rand(.8f))).Tube([
                new(px, -.2f, -gap, .30f, .34f), new(px, h, -gap, .29f, .33f),
                new(px, h + .04f, -gap, .22f, .26f, p.Top)
            ], 6);
        }
        b.Flat = false;
        const int rows = 10;
        uint[] tones =
        [
            0xe03a1c, 0xff6a1c, 0xffa82c, 0xff8420, 0xffd860, 0xffb430, 0xffec90, 0xff9a28,
            0xffc840, 0xff6a1c, 0xffa82c, 0xe03a1c
        ];
        for (int i = 0; i < tones.Length; i++) // threads of fire, pale in the middle
        {
            float px = (i - 5.5f) * .115f, top = 4.2f + s.Rand(.12f), foot = i % 3 == 1 ? .02f : 0;
            // Start of this thread's vertices; the indices below rely on AddRaw adding one vertex
            // per call, two per row.
            int first = b.Vertices.Count;
            b.Paint(tones[i], 0, 1);
            for (int j = 0; j <= rows; j++)
            {
                // The first two rows come forward out of the niche, from -.75 to -.15, and the
                // rest fall in front of the rock. Threads are .17 wide but .115 apart, so i % 3
                // puts overlapping neighbours at different depths. The spread widens the fall from
                // .82 to 1.27 towards the foot.
                float t = j / (float)rows, y = top * (1 - t) + foot,
                    z0 = t < .12f ? -.75f + t * 6 : .05f + i % 3 * .05f,
                    spread = .82f + .45f * t * t, wave = MathF.Sin(t * 7 + i * 1.9f) * .03f;
                b.AddRaw(new((px - .085f) * spread + wave, y, z0), Vector3.UnitZ, tones[i]);
                b.AddRaw(new((px + .085f) * spread + wave * .4f, y, z0), Vector3.UnitZ, tones[i]);
                // Joins this row to the one above with two triangles, so row 0 has nothing to
                // join. The order is counter-clockwise seen from +Z, matching the normals.
                if (j > 0) { int k = first + j * 2; b.Indices.AddRange([k - 2, k, k + 1, k - 2, k + 1, k - 1]); }
            }
        }
        b.Paint(0xffb040, 0, 1).Ball(new(0, .02f, .25f), new(1.15f, .12f, .5f), 12, 5);
        s.Stand(b, x, z, 0, size, 0, 40);
        s.Halo(x, 2.2f * size, z + .3f, 2.3f * size, 0xff6020); s.Halo(x, .3f, z + .5f, 1.6f * size, 0xff8030);
    }

    /// <summary>A chain between two points, sagging.</summary>
    public static void Chain(MeshBuilder b, Vector3 from, Vector3 to, float sag, float link, uint color)
    {
        // Links follow at about 1.35 link, and 1.08 allows for the extra length of the sag. The
        // brazier's chain, 2.78 long with link .16, gets 13. With no sag, from and to must differ,
        // or the normalised direction is NaN.
        int n = Math.Max(2, (int)((to - from).Length() * 1.08f / (link * 1.35f)));
        var rings = new Ring[9];
        for (int i = 0; i < n; i++)
        {
            // A parabola that is zero at both ends and drops by the full sag at t = .5.
            Vector3 At(float t) => Vector3.Lerp(from, to, t) - new Vector3(0, sag * 4 * t * (1 - t), 0);
            Vector3 a = At(i / (float)n), c = At((i + 1) / (float)n), way = Vector3.Normalize(c - a),
                side = Vector3.Normalize(Vector3.Cross(way, i % 2 == 0 ? Vector3.UnitZ : new(.3f, .5f, .1f)));
            // Turns odd links a quarter about the chain's direction, so that neighbours interlock.
            if (i % 2 == 1) side = Vector3.Cross(way, side);
            // A link is 1.84 link long from end to end, more than the spacing, so it reaches into
            // the next.
            var mid = (a + c) / 2; float half = link * .92f, wide = link * .48f, r = link * .17f;
            // Nine points for eight segments: the last repeats the first and closes the oval. The
            // array is refilled for every link.
            for (int k = 0; k <= 8; k++)
            {
                float q = k * MathF.Tau / 8; var p = mid + way * MathF.Cos(q) * half + side * MathF.Sin(q) * wide;
                rings[k] = new(p.X, p.Y, p.Z, r, r);
            }
            b.Paint(color).Tube(rings, 5, 1, Vector3.Cross(way, side), open: true);
        }
    }

    /// <summary>Great chains that hang across the picture's upper part.</summary>
    public static void Chains(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder();
        // Size is already in the span, so Stand gets a scale of 1; sag and link thickness stay the
        // same at every size.
        float span = 5.2f * size, slope = s.Rand(1.6f) - .8f;
        Chain(b, new(-span / 2, slope, 0), new(span / 2, -slope, 0), .95f, .30f, s.Palette.Iron);
        s.Stand(b, x, z, 0, 1, 0, 60, up: 5.0f);
    }

    /// <summary>A chain from above with a ring of hot iron or a cage of embers.</summary>
    public static void Brazier(Site s, float x, float z, float size)
    {
        var b = new MeshBuilder(); var p = s.Palette;
        Chain(b, new(0, 3.4f, 0), new(0, .62f, 0), 0, .16f, p.Iron);
        b.Paint(p.Iron).Lathe(default, [(.10f, -.06f), (.34f, .10f), (.40f, .26f), (.36f, .28f), (.2f, .2f)], 12);
        b.Paint(0xffa030, 0, 1).Ball(new(0, .27f, 0), new(.30f, .12f, .30f), 9, 5);
        for (int i = 0; i < 5; i++)
        {
            // 1.256 is a fifth of a full turn. The flames start on a ring of radius .13 and draw
            // together at their tips.
            float a = i * 1.256f;
            b.Paint(i % 2 == 0 ? 0xffd050u : 0xff7828u, 0, 1, 1, .5f).Tube([
                new(MathF.Cos(a) * .13f, .25f, MathF.Sin(a) * .13f, .10f, .10f),
                new(MathF.Cos(a) * .10f, .48f, MathF.Sin(a) * .1f, .06f, .06f),
                new(MathF.Cos(a) * .02f, .70f + s.Rand(.15f), 0, .004f, .004f)
            ], 6);
        }
        // The halo repeats the 2.1 given as up and adds a scaled offset, so it stays by the coals;
        // change both together.
        s.Stand(b, x, z, 0, size, 0, 40, up: 2.1f); s.Halo(x, 2.1f + .4f * size, z + .1f, 1.5f * size, 0xff8030);
    }
}
