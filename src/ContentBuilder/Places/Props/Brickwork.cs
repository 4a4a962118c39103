/*
 * Covers a surface with staggered bricks or tiles, given as functions. Lay walks a grid of cells,
 * asks the plan what stands at each middle, and maps the cell's corners through the face function,
 * which Flat and Round can supply. A cell gets a joint quad, and a brick adds a bevelled block on
 * it, with end faces where the plan has nothing beside or above. Stone and Tiles turn a random
 * number from 0 to 1 into a palette colour.
 */
using System.Numerics;
using Brightmere.ContentBuilder.Figures;

namespace Brightmere.ContentBuilder.Places;

/// <summary>What a plan of bricks has at a place: nothing, a brick, or a hole that shows the joint behind.</summary>
public enum Cell { None, Brick, Hole }

/// <summary>Lays bricks or tiles on any surface. What the plan leaves out shows as a broken edge with its
/// thickness.</summary>
public static class Brickwork
{
    /// <summary>Face maps (along, up), both 0 to 1, to a point of the surface seen from outside.</summary>
    public static void Lay(MeshBuilder b, int columns, int courses, Func<float, float, Vector3> face,
        Func<float, float, Cell> plan, Func<float, uint> tone,
        uint joint, uint top, int seed, float thick = .32f, float raise = .035f, float gap = .07f)
    {
        var random = new Random(seed);
        for (int j = 0; j < courses; j++)
        {
            // Odd courses move by half a brick, and i starts at -1 to fill the gap at their left.
            // With 4 columns that piece runs from 0 to .125, and the last from .875 to 1.
            float shift = j % 2 * .5f, v0 = j / (float)courses, v1 = (j + 1) / (float)courses;
            for (int i = -1; i < columns; i++)
            {
                // Both random numbers are drawn before any cell is skipped, so changing the plan
                // leaves the shade and height of the other bricks as they were.
                float u0 = Math.Clamp((i + shift) / columns, 0, 1), u1 = Math.Clamp((i + 1 + shift) / columns, 0, 1),
                    vary = random.NextSingle(), own = random.NextSingle();
                // Drops the empty cell that i = -1 gives on even courses; its zero width would
                // make Normalize return NaN.
                if (u1 - u0 < .2f / columns) continue;
                float u = (u0 + u1) / 2, v = (v0 + v1) / 2;
                var cell = plan(u, v);
                if (cell == Cell.None) continue;
                // The normal points outwards only if u runs left to right as seen from outside and
                // v runs up. The corners must differ.
                Vector3 p00 = face(u0, v0), p10 = face(u1, v0), p01 = face(u0, v1), p11 = face(u1, v1),
                    x = Vector3.Normalize(p10 - p00), y = Vector3.Normalize(p01 - p00),
                    n = Vector3.Normalize(Vector3.Cross(x, y));
                // the joint, or the dark behind an opening
                var sink = n * (cell == Cell.Hole ? .10f : .012f);
                int k = b.AddRaw(p00 - sink, n, joint);
                b.AddRaw(p10 - sink, n, joint);
                b.AddRaw(p11 - sink, n, joint);
                b.AddRaw(p01 - sink, n, joint);
                b.Indices.AddRange([k, k + 1, k + 2, k, k + 2, k + 3]);
                if (cell == Cell.Hole) continue;
                uint c = tone(vary);
                // Gap and bevel follow the shorter side: a cell of .30 by .20 with gap .07 gets a
                // gap of .014 and a bevel of .026.
                float w = Vector3.Distance(p00, p10), h = Vector3.Distance(p00, p01), g = MathF.Min(w, h) * gap,
                    bevel = MathF.Min(w, h) * .13f;
                var lift = n * raise * (.6f + own * .8f);
                // Moves a corner towards the brick's middle by the given distance; the signs say
                // which way is inwards.
                Vector3 A(Vector3 p, float sx, float sy, float by) => p + x * sx * by + y * sy * by;
                // Corners o to o + 3 lie on the wall with splayed normals, o + 4 to o + 7 are the
                // raised front; the loop below joins both rings with four sloping sides.
                int o = b.AddRaw(A(p00, 1, 1, g), Vector3.Normalize(n - x * .6f - y * .9f), c);
                b.AddRaw(A(p10, -1, 1, g), Vector3.Normalize(n + x * .6f - y * .9f), c);
                b.AddRaw(A(p11, -1, -1, g), Vector3.Normalize(n + x * .6f + y * .9f), c);
                b.AddRaw(A(p01, 1, -1, g), Vector3.Normalize(n - x * .6f + y * .9f), c);
                uint lighter = MeshBuilder.Mix(c, 0xffffff, .06f);
                b.AddRaw(A(p00, 1, 1, g + bevel) + lift, n, c);
                b.AddRaw(A(p10, -1, 1, g + bevel) + lift, n, c);
                b.AddRaw(A(p11, -1, -1, g + bevel) + lift, n, lighter);
                b.AddRaw(A(p01, 1, -1, g + bevel) + lift, n, lighter);
                for (int s = 0; s < 4; s++)
                {
                    int q = o + s, r = o + (s + 1) % 4;
                    b.Indices.AddRange([q, r, r + 4, q, r + 4, q + 4]);
                }
                b.Indices.AddRange([o + 4, o + 5, o + 6, o + 4, o + 6, o + 7]);
                if (thick <= 0) continue;
                void Cap(Vector3 from, Vector3 to, Vector3 normal, uint color)
                {
                    int q = b.AddRaw(from + lift, normal, color);
                    b.AddRaw(to + lift, normal, color);
                    b.AddRaw(to - n * thick, normal, color);
                    b.AddRaw(from - n * thick, normal, color);
                    b.Indices.AddRange([q, q + 1, q + 2, q, q + 2, q + 3]);
                }
                // The plan is also asked outside 0 to 1 here, so it must answer there. None beyond
                // the left or right end closes that end; the last course is closed in any case.
                if (plan(u, v + 1f / courses) == Cell.None || j == courses - 1) Cap(p01, p11, y, own < .75f ? top : c);
                if (plan(u - 1f / columns, v) == Cell.None) Cap(p00, p01, -x, c);
                if (plan(u + 1f / columns, v) == Cell.None) Cap(p10, p11, x, c);
            }
        }
    }

    /// <summary>A flat upright face of a width and height, at a depth.</summary>
    public static Func<float, float, Vector3> Flat(float x, float y, float z, float w, float h) =>
        (u, v) => new(x + (u - .5f) * w, y + v * h, z);

    /// <summary>The front of a round tower; profile gives the radius at a height.</summary>
    public static Func<float, float, Vector3> Round(float x, float y, float z, float h, Func<float, float> radius,
    float from = -100, float to = 100) => (u, v) =>
    {
        float a = (from + (to - from) * u) * MathF.PI / 180, r = radius(v);
        return new(x + MathF.Sin(a) * r, y + v * h, z + MathF.Cos(a) * r);
    };

    public static Func<float, uint> Stone(Palette p) => t => MeshBuilder.Mix(p.StoneDark, p.StoneLight, t);
    /// <summary>
    /// Squaring keeps most tiles near the darker colour: .5 mixes in only a quarter of the light
    /// one.
    /// </summary>
    public static Func<float, uint> Tiles(Palette p) => t => MeshBuilder.Mix(p.Roof, p.RoofLight, t * t);
}
