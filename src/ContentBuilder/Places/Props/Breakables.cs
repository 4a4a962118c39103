/*
 * Builds meshes for small props and cuts a finished mesh into shards. The prop methods return a
 * function that makes a fresh mesh once it gets a palette; Heap runs several such functions and
 * merges their results. Shatter takes a finished mesh, scales it, bakes its shading and copies its
 * triangles into a new builder, split by bone. A builder's paint, placement and flat shading apply
 * to shapes added later, so the order of calls decides the look.
 */
using System.Numerics;
using Brightmere.ContentBuilder.Figures;

namespace Brightmere.ContentBuilder.Places;

/// <summary>Small props that burst when struck. Any closed mesh can be shattered into shards.</summary>
public static class Breakables
{
    /// <summary>Gives each triangle to the nearest of some scattered points; every shard hangs on a bone of its own and
    /// has an inner side.</summary>
    public static MeshBuilder Shatter(MeshBuilder whole, float size)
    {
        const int pieces = 18;
        for (int i = 0; i < whole.Vertices.Count; i++)
        {
            // Writes back into the caller's list, so the mesh passed in is changed; shattering it
            // twice would also scale it twice.
            var vertex = whole.Vertices[i];
            vertex.Pos *= size;
            whole.Vertices[i] = vertex;
        }
        // Runs after scaling and before the split, so it sees the closed mesh at its final size,
        // and At copies vertices that are already shaded.
        AmbientOcclusion.Bake(whole, 36, .8f, ground: true);
        var b = new MeshBuilder(); var random = new Random(pieces); var v = whole.Vertices;
        Vector3 min = v.Aggregate(new Vector3(9), (a, p) => Vector3.Min(a, p.Pos)),
            span = v.Aggregate(new Vector3(-9), (a, p) => Vector3.Max(a, p.Pos)) - min;
        // ToArray fixes the points: left lazy, the query would draw new random ones at each
        // enumeration. The constant seed above makes the same mesh break the same way every time.
        var seeds = Enumerable.Range(0, pieces).Select(
            _ => min + span * new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle())).ToArray();
        var moved = new Dictionary<(int, int, bool), int>();
        // Returns the new index of an old vertex for one piece and side, copying it on first use.
        // Triangles of a shard share vertices, while neighbouring shards get copies of their own
        // and can part. The bone number goes into both low bytes of Skin: piece 5 gives 0x505.
        int At(int i, int piece, bool inner)
        {
            if (moved.TryGetValue((i, piece, inner), out int at)) return at;
            var w = v[i]; w.Skin = (uint)piece | (uint)piece << 8;
            if (inner)
            {
                w.Pos -= w.Normal * .018f; w.Normal = -w.Normal; w.Material &= 0xff00ffff; // no outline inside
                // Halves each channel, masks out bits shifted in from its neighbour, then adds a
                // little: 0x804020 becomes 0x402010, then 0x503018. No channel can pass 0x8f, so
                // nothing carries over.
                w.Color = (w.Color >> 1 & 0x7f7f7f) + 0x101008 | 0xff000000;
            }
            b.Vertices.Add(w);
            return moved[(i, piece, inner)] = b.Vertices.Count - 1;
        }
        for (int t = 0; t < whole.Indices.Count; t += 3)
        {
            int i = whole.Indices[t], j = whole.Indices[t + 1], k = whole.Indices[t + 2];
            var middle = (v[i].Pos + v[j].Pos + v[k].Pos) / 3;
            // A triangle goes whole to the point nearest its centre, so cracks follow the mesh's
            // own edges. A tie goes to the lower number, and a point may end up with no triangles.
            int piece = Enumerable.Range(0, pieces).MinBy(s => Vector3.DistanceSquared(seeds[s], middle));
            // The inner copy swaps its last two corners, which turns its face inwards to match the
            // flipped normals.
            b.Indices.AddRange([At(i, piece, false), At(j, piece, false), At(k, piece, false), At(i, piece, true),
                At(k, piece, true), At(j, piece, true)]);
        }
        return b;
    }

    /// <summary>A jar with two painted bands.</summary>
    public static Func<Palette, MeshBuilder> Jar(uint clay, uint band, uint sign, float glow = 0) => p =>
    {
        var b = new MeshBuilder();
        b.Paint(clay, .15f).Lathe(default, [
            (.17f, 0), (.20f, .03f), (.33f, .26f), (.36f, .46f), (.28f, .66f), (.15f, .76f), (.14f, .82f),
            (.22f, .88f), (.20f, .91f), (.12f, .88f)
        ], 14, 2);
        // Comes before the belt and handles, so they keep their own paint. A vertex at height .46
        // or above .84 takes the band colour, one at .31 the sign colour.
        b.Recolor(0, v => v.Pos.Y is > .42f and < .52f or > .84f ? band : v.Pos.Y is > .28f and < .34f ? sign : 0u);
        if (glow > 0) b.Paint(sign, 0, glow).Lathe(default, [(.365f, .44f), (.375f, .47f), (.365f, .50f)], 14);
        b.Mirrored(() => b.Paint(band).Tube([
            new(.16f, .80f, 0, .03f, .03f), new(.34f, .80f, 0, .035f, .035f), new(.34f, .60f, 0, .03f, .03f)
        ], 5, 2, Vector3.UnitZ));
        return b;
    };

    public static Func<Palette, MeshBuilder> Barrel(uint wood, uint band) => p =>
    {
        var b = new MeshBuilder();
        b.Paint(wood).Lathe(default,
            [(.27f, 0), (.34f, .28f), (.35f, .42f), (.34f, .56f), (.27f, .84f), (.24f, .80f), (.01f, .80f)], 14, 2);
        // Paints staves by the direction of the normal. Angle 0 gives 9 * 2.2 = 19.8, floor 19,
        // odd, and stays wood; .1 radians gives 20.02, even, and turns lighter.
        b.Recolor(0, v => MathF.Floor((MathF.Atan2(v.Normal.Z, v.Normal.X) + 9) * 2.2f) % 2 == 0
            ? MeshBuilder.Mix(wood, 0xffe0a0, .18f) : 0u);
        foreach (float y in new[] { .15f, .63f })
            b.Paint(band, .6f).Lathe(default, [(.31f, y - .01f), (.345f, y), (.35f, y + .08f), (.31f, y + .09f)], 14);
        return b;
    };

    public static Func<Palette, MeshBuilder> Crate(uint wood, uint frame, uint sign) => p =>
    {
        var b = new MeshBuilder();
        for (int i = 0; i < 4; i++)
            b.Paint(MeshBuilder.Mix(wood, 0xffe0a0, i % 2 * .16f))
                .Box(new(0, .10f + i * .185f, 0), new(.33f, .088f, .33f), .015f);
        foreach (float x in new[] { -.31f, .31f })
            foreach (float z in new[] { -.31f, .31f })
                b.Paint(frame).Box(new(x, .38f, z), new(.065f, .39f, .065f), .02f);
        // Rails go on the front and both sides, none on the back, and keep the frame colour of the
        // posts.
        foreach (float y in new[] { .06f, .71f })
        {
            b.Box(new(0, y, .33f), new(.27f, .06f, .045f), .015f);
            b.Box(new(.33f, y, 0), new(.045f, .06f, .27f), .015f);
            b.Box(new(-.33f, y, 0), new(.045f, .06f, .27f), .015f);
        }
        b.Paint(sign, .3f).Ball(new(0, .39f, .335f), new(.12f, .12f, .03f), 9, 4);
        return b;
    };

    /// <summary>A lump of slag or an egg with burning seams.</summary>
    public static Func<Palette, MeshBuilder> Egg(uint shell, uint fire, int plates = 13) => p =>
    {
        var b = new MeshBuilder { Flat = true };
        b.Paint(fire, 0, 1).Ball(new(0, .40f, 0), new(.29f, .40f, .29f), 10, 7);
        for (int i = 0; i < plates; i++)
        {
            // Spreads the plates in a spiral from near the top (y .93 for 13 plates) down to -.73,
            // which leaves the underside open. Turning about 137.5 degrees per step keeps
            // successive plates from lining up.
            float y = 1 - 1.8f * (i + .5f) / plates, q = MathF.Sqrt(1 - y * y), a = i * 2.39996f;
            var n = new Vector3(q * MathF.Cos(a), y, q * MathF.Sin(a));
            // Size falls with the root of the count, so the covered area stays about equal: 52
            // plates are half as wide as 13. Gaps between them show the glowing core.
            b.Paint(MeshBuilder.Mix(shell, 0x9080a0, i % 3 * .16f)).Rock(
                new Vector3(0, .41f, 0) + n * new Vector3(.25f, .34f, .25f),
                new Vector3(.135f, .15f, .135f) * MathF.Sqrt(13f / plates), i, 0, plates / 3 + 3, plates / 4 + 2);
        }
        return b;
    };

    /// <summary>A full sack, tied at the neck.</summary>
    public static Func<Palette, MeshBuilder> Sack(uint cloth, uint tie) => p =>
    {
        var b = new MeshBuilder();
        b.Paint(cloth).Lathe(default, [
            (.26f, 0), (.36f, .12f), (.37f, .32f), (.28f, .52f), (.11f, .63f), (.10f, .67f), (.20f, .80f), (.13f, .80f),
            (.01f, .74f)
        ], 12, 2);
        // The sine crosses zero six times around, which gives six dark creases; the height term
        // makes them wind upwards.
        b.Recolor(0, v => MathF.Abs(MathF.Sin(MathF.Atan2(v.Normal.Z, v.Normal.X) * 3 + v.Pos.Y * 4)) < .25f
            ? MeshBuilder.Mix(cloth, 0x604040, .22f) : 0u);
        b.Paint(tie).Lathe(default, [(.10f, .62f), (.14f, .65f), (.10f, .69f)], 12);
        return b;
    };

    /// <summary>Coils of straw: a beehive, or with straight sides a basket with a lid.</summary>
    public static Func<Palette, MeshBuilder> Coils(uint straw, uint band, bool hive) => p =>
    {
        var b = new MeshBuilder(); const int coils = 7;
        // Radius of coil i. The hive is asked up to i = 7, where 1 - 49/58 is still positive; an
        // eighth coil would ask for 8 and get NaN. The basket widens from .30 to .38, then jumps
        // to .42 for the lid.
        float Wide(float i) => hive ? .40f * MathF.Sqrt(1 - i * i / 58) : i < coils - 1 ? .30f + .016f * i : .42f;
        for (int i = 0; i < coils; i++)
            b.Paint(i % 3 == 1 ? band : straw).Lathe(new(0, i * .115f, 0),
                [(Wide(i) - .03f, 0), (Wide(i), .035f), (Wide(i), .08f), (Wide(i + (hive ? 1 : 0)) - .03f, .115f)], 14);
        b.Paint(straw).Lathe(new(0, coils * .115f, 0), [(Wide(coils) - .04f, 0), (.14f, .07f), (.05f, .10f),
            (.07f, .16f), (.01f, .18f)], 12);
        if (hive) b.Paint(0x3c2430).Ball(new(0, .15f, .37f), new(.10f, .09f, .05f), 9, 5);
        return b;
    };

    /// <summary>Books that somebody meant to take along.</summary>
    public static Func<Palette, MeshBuilder> Books(params uint[] covers) => p =>
    {
        var b = new MeshBuilder(); float y = 0;
        for (int i = 0; i < covers.Length; i++)
        {
            // Half sizes, varied without random numbers: the first three books get half heights
            // .055, .079 and .067.
            float high = .055f + i * 5 % 3 * .012f, wide = .36f - i * 3 % 4 * .035f;
            // Turns the book about its own middle, then lifts it by half its height onto the pile;
            // y afterwards grows by the full height.
            b.Place = Matrix4x4.CreateRotationY(i * 2.3f % 1 - .5f) * Matrix4x4.CreateTranslation(0, y + high, 0);
            b.Paint(0xfff0d4).Box(default, new(wide * .95f, high * .8f, .24f), .01f);
            foreach (int side in new[] { -1, 1 })
                b.Paint(covers[i]).Box(new(0, side * high * .82f, 0), new(wide, high * .2f, .27f), .008f);
            b.Box(new(-wide, 0, 0), new(.025f, high, .27f), .01f);
            y += high * 2;
        }
        b.Place = Matrix4x4.Identity;
        return b;
    };

    /// <summary>Several things that stand together and fall together.</summary>
    public static Func<Palette, MeshBuilder> Heap(
        params (Func<Palette, MeshBuilder> What, Vector3 At, float Size)[] parts) => p =>
    {
        var b = new MeshBuilder();
        foreach (var (what, at, size) in parts)
        {
            // Indices of a part count from its own first vertex, so they move up by the vertices
            // already present. Scaling is uniform, so the normals stay valid.
            int first = b.Vertices.Count;
            var part = what(p);
            foreach (var vertex in part.Vertices) b.Vertices.Add(vertex with { Pos = vertex.Pos * size + at });
            b.Indices.AddRange(part.Indices.Select(i => i + first));
        }
        return b;
    };
}
