/*
 * Builds banners, flags and pennants as thin meshes and stands them on a site. Sheet makes the
 * hanging cloth for Hanging and Standard and puts the Emblem on it, while Flag and Bunting lay out
 * their own strips and triangles. Vertices carry a wind weight, set as the last Paint argument
 * just before they are added, which is zero where the cloth is held and grows towards its loose
 * end.
 */
using System.Numerics;
using Brightmere.ContentBuilder.Figures;

namespace Brightmere.ContentBuilder.Places;

/// <summary>Banners, flags, bunting: cloth that the wind moves.</summary>
public static class Cloths
{
    /// <summary>A sheet from a top line downwards, with a border, ending in a swallowtail.</summary>
    static void Sheet(MeshBuilder b, Palette p, Vector3 top, float w, float h, uint cloth, float tail = .28f)
    {
        const int rows = 7, columns = 6;
        int first = b.Vertices.Count;
        for (int j = 0; j <= rows; j++)
            for (int i = 0; i <= columns; i++)
            {
                // Only the last row bends into the tail: with h = 2 and tail .28 its middle hangs
                // at 1.72 and its corners at 2.28. The row above lies at 1.71, so a tail over 2/7
                // would lift the middle past it and fold the cloth.
                float u = i / (float)columns - .5f, v = j / (float)rows,
                    drop = v * h + (j == rows ? MathF.Abs(u) * 2 * tail * h - tail * h * .5f : 0),
                    fold = MathF.Sin(u * 11 + v * 2) * .045f;
                bool edge = i == 0 || i == columns || j == rows || j == 0;
                b.Paint(0, 0, 0, 1, v * v * .75f);
                b.AddRaw(top + new Vector3(u * w, -drop, fold),
                    Vector3.Normalize(new(-MathF.Cos(u * 11 + v * 2) * .55f, .25f, 1)), edge ? p.Gold : cloth);
            }
        for (int j = 0; j < rows; j++)
            for (int i = 0; i < columns; i++)
            {
                // A row holds columns + 1 = 7 vertices, so the vertex below k is k + 7.
                int k = first + j * (columns + 1) + i;
                b.Indices.AddRange([k, k + columns + 1, k + columns + 2, k, k + columns + 2, k + 1]);
            }
        // Sits .07 in front, clear of folds that reach .045. The emblem's wind weight of .15
        // matches the cloth at this height (.45 * .45 * .75), so both move together.
        Emblem(b, p, top + new Vector3(0, -h * .45f, .07f), w * .26f);
    }

    /// <summary>A four-pointed star over a ring: the players' order.</summary>
    static void Emblem(MeshBuilder b, Palette p, Vector3 at, float r)
    {
        b.Paint(0, 0, 0, 1, .15f);
        int c = b.AddRaw(at, Vector3.UnitZ, p.Cloth2);
        for (int i = 0; i < 8; i++)
        {
            // Even steps are tips and odd ones notches at .36 r. Steps 2 and 6 point down and up
            // and are longer, 1.45 r against r for the sides.
            float a = i * MathF.PI / 4, q = i % 2 == 0 ? r * (i % 4 == 0 ? 1.0f : 1.45f) : r * .36f;
            b.AddRaw(at + new Vector3(MathF.Sin(a + MathF.PI / 2) * q, MathF.Cos(a + MathF.PI / 2) * q, 0),
                Vector3.UnitZ, p.Cloth2);
        }
        for (int i = 0; i < 8; i++) b.Indices.AddRange([c, c + 1 + i, c + 1 + (i + 1) % 8]);
    }

    /// <summary>A banner that hangs from a bar on a wall.</summary>
    public static void Hanging(Site s, float x, float z, float y, float size)
    {
        // y / size is the bar's height in the banner's own units. At y = 3 and size 1.5 the cloth
        // is 1.5 long and its corners stay above the ground. y must exceed half of size, or the
        // length is no longer positive.
        var b = new MeshBuilder(); var p = s.Palette; float h = MathF.Min(2.0f, y / size - .5f);
        b.Paint(p.Wood).Tube([new(-.52f, 0, 0, .04f, .04f), new(.52f, 0, 0, .04f, .04f)], 6, 1, Vector3.UnitZ);
        b.Paint(p.Gold).Ball(new(-.55f, 0, 0), new(.07f, .07f, .07f), 7, 4);
        b.Ball(new(.55f, 0, 0), new(.07f, .07f, .07f), 7, 4);
        Sheet(b, p, new(0, -.03f, .05f), .86f, h, p.Cloth);
        s.Stand(b, x, z, 0, size, 0, 30, up: y);
    }

    /// <summary>A tall pole with a long banner.</summary>
    public static Prop Standard(float h = 3.4f) => (s, x, z, size) =>
    {
        var b = new MeshBuilder(); var p = s.Palette;
        b.Paint(p.StoneDark).Box(new(0, .1f, 0), new(.22f, .14f, .22f), .04f);
        b.Paint(p.Wood).Tube([new(0, 0, 0, .055f, .055f), new(0, h, 0, .040f, .040f)], 7);
        b.Paint(p.Wood).Tube([new(-.08f, h - .22f, .03f, .035f, .035f), new(.92f, h - .22f, .03f, .03f, .03f)], 6,
            1, Vector3.UnitZ);
        b.Paint(p.Gold).Ball(new(0, h + .06f, 0), new(.09f, .13f, .09f), 7, 5);
        // Hangs beside the pole, from x .09 to .87, under the crossbar. Its length follows h, so a
        // taller pole gets a longer banner.
        Sheet(b, p, new(.48f, h - .24f, .05f), .78f, h * .55f, s.Next(3) == 0 ? p.Roof : p.Cloth);
        s.Stand(b, x, z, 0, size, .5f, 36);
    };

    /// <summary>A flag streaming from a roof's tip.</summary>
    public static void Flag(Site s, float x, float y, float z, float size)
    {
        var b = new MeshBuilder(); var p = s.Palette;
        b.Paint(p.Wood).Tube([new(0, -.1f, 0, .025f, .025f), new(0, .95f, 0, .02f, .02f)], 5);
        int first = b.Vertices.Count; const int n = 7;
        for (int i = 0; i <= n; i++)
        {
            // Narrows from .23 to about .035, while the wave grows from zero so the cloth meets
            // the pole without a step.
            float t = i / (float)n, w = .23f * (1 - t * .85f), wave = MathF.Sin(t * 6) * .07f * t;
            b.Paint(0, 0, 0, 1, t * .8f);
            var normal = Vector3.Normalize(new(MathF.Cos(t * 6) * .6f, .3f, 1));
            uint c = i % 4 == 3 ? p.Cloth2 : p.Cloth;
            b.AddRaw(new(t * 1.15f, .68f + w + wave, wave), normal, c);
            b.AddRaw(new(t * 1.15f, .68f - w + wave, wave), normal, c);
            // Joins this pair of vertices to the previous one; the first pair has none before it.
            if (i > 0) { int k = first + i * 2; b.Indices.AddRange([k - 2, k - 1, k + 1, k - 2, k + 1, k]); }
        }
        s.Stand(b, x, z, 0, size, 0, 20, up: y);
    }

    /// <summary>Pennants on a line between two points above the scene.</summary>
    public static Prop Bunting(float w, float y) => (s, x, z, size) =>
    {
        var b = new MeshBuilder(); var p = s.Palette; uint[] colors = [p.Cloth, p.Gold, p.Roof, p.Cloth2];
        // Rounds down: a width of 3 gives 8 pennants, one under .36 gives none.
        int n = (int)(w / .36f);
        // A parabola that is 0 at both ends and sags .55 in the middle.
        Vector3 At(float t) => new((t - .5f) * w, -4 * .55f * t * (1 - t), 0);
        for (int i = 0; i < n; i++)
        {
            Vector3 a = At(i / (float)n), c = At((i + 1) / (float)n), m = (a + c) / 2; uint color = colors[i % 4];
            b.Paint(p.Wood).Tube([new(a.X, a.Y, 0, .010f, .010f), new(c.X, c.Y, 0, .010f, .010f)], 4,
                1, Vector3.UnitZ, open: true);
            b.Paint(0);
            int v = b.AddRaw(a + new Vector3(.03f, 0, .01f), new(-.2f, .3f, 1), color);
            b.AddRaw(c - new Vector3(.03f, 0, -.01f), new(.2f, .3f, 1), color);
            // Only the tip gets wind weight; Paint(0) above cleared it for the two corners on the
            // line.
            b.Paint(0, 0, 0, 1, .7f); b.AddRaw(m + new Vector3(.04f, -.34f, .05f), new(0, 0, 1), color);
            b.Indices.AddRange([v, v + 2, v + 1]);
        }
        s.Stand(b, x, z, 0, size, 0, 16, up: y);
    };
}
