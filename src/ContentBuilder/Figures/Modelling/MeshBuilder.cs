/*
 * Grows one vertex list and one index list. A shape notes both counts, appends corners through Add
 * and triangles over them, then hands the counts to Finish, which derives normals, outline
 * direction and bone weights from the finished surface. Pen colour, bones, Place, Square, Detail
 * and Flat are state read while a shape is being added, so they must be set before it. Lathe, Ball
 * and Rock go through Tube, and Stroke through Band. Decal, Band and Stroke look up their depth on
 * triangles recorded by Canvas, which therefore has to run first. Mirrored, Flipped, Recolor and
 * Reshape work on the tail of the lists from a count taken earlier.
 */
using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A cross-section of a tube: centre, half width, half depth, colour (0: the pen's).</summary>
public readonly record struct Ring(float X, float Y, float Z, float W, float D, uint Color = 0);

/// <summary>Builds stylised meshes from tubes, lathes, balls and bevelled boxes with a coloured,
/// bone-bound pen.</summary>
public sealed class MeshBuilder : MeshData
{
    /// <summary>
    /// Applied to positions as Add stores them, so the vertex list holds placed coordinates. Code
    /// that reads vertices back, such as Rock and OnCanvas, has to undo it.
    /// </summary>
    public Matrix4x4 Place = Matrix4x4.Identity;
    /// <summary>
    /// Gives Weights the joint positions. Without it a chain binds wholly to its first bone.
    /// </summary>
    public Skeleton? Rig;
    /// <summary>Exponent of the cross-section: 2 is an ellipse, more is squarer.</summary>
    public float Square = 2;
    /// <summary>
    /// Makes Finish split the shape into facets, which changes its number of vertices but not of
    /// indices.
    /// </summary>
    public bool Flat;
    /// <summary>Scales the number of sides: small figures need fewer, portraits more.</summary>
    public float Detail = 1;
    uint color = 0xffffff;
    Bone[] bones = [Bone.Hips];
    /// <summary>
    /// A range in the index list, not the vertex list. It survives Facet, which rewrites indices in
    /// place.
    /// </summary>
    int canvasFrom, canvasTo;
    /// <summary>
    /// Weight of the second bone set by Between; a negative value means that the chain given to On
    /// is blended by position.
    /// </summary>
    float share = -1;

    /// <summary>
    /// Colour and material hold for what is added until the next call; an argument left out goes
    /// back to its default instead of keeping its last value.
    /// </summary>
    public MeshBuilder Paint(uint hex, float gloss = 0, float glow = 0, float line = 1, float sway = 0)
    { color = hex; material = Pack(gloss, glow, line, sway); return this; }

    public uint Color => color;

    /// <summary>Binds what follows to a chain of bones, blended softly at the joints.</summary>
    public MeshBuilder On(params Bone[] chain) { bones = chain; share = -1; return this; }
    /// <summary>Binds what follows to two bones at once, for parts that ride between them.</summary>
    public MeshBuilder Between(Bone a, Bone b, float share) { bones = [a, b]; this.share = share; return this; }

    // ---- shapes ----

    public void Tube(ReadOnlySpan<Ring> keys, int sides = 10, int smooth = 1, Vector3? side = null, bool open = false)
    {
        // Five sides or fewer are kept as given, so flat four-sided sheets stay flat; more are
        // scaled but never fall below five. Ten sides at a Detail of .75 become 8.
        if (sides > 5) sides = Math.Max(5, (int)(sides * Detail + .5f));
        if (smooth > 1) smooth = Detail < .8f ? 1 : (int)(smooth * MathF.Max(1, Detail));
        var rings = smooth > 1 ? Refine(keys, smooth) : keys.ToArray();
        int first = Vertices.Count, firstIndex = Indices.Count;
        var ax = side ?? Vector3.UnitX;
        // where the path folds back on itself (a hem, a rim), the ring must not be mirrored
        Vector3 last = At(rings[^1]) - At(rings[0]);
        // Sign of the ring's depth axis. When the path turns back, the cross product below changes
        // sign, and this changes with it to keep the corners running the same way round.
        float fold = 1;
        for (int r = 0; r < rings.Length; r++)
        {
            var at = At(rings[r]);
            // The direction comes from the neighbours on both sides, or from one at the ends. The
            // tiny Y keeps Normalize from dividing by zero where those rings coincide.
            var t = Vector3.Normalize(At(rings[Math.Min(r + 1, rings.Length - 1)]) - At(rings[Math.Max(r - 1, 0)])
                + new Vector3(0, 1e-6f, 0));
            // The first ring is compared with the whole path from end to end, later ones with the
            // ring before. The looser limit of -.3 lets a sharp bend pass without counting as a
            // fold.
            if (Vector3.Dot(t, last) < (r == 0 ? 0 : -.3f)) fold = -fold;
            last = t;
            // Carries the width axis on from the last ring and removes its part along the path, so
            // the tube does not twist. A side parallel to the path would leave nothing to
            // normalise, so callers must pick one that runs across.
            ax = Vector3.Normalize(ax - t * Vector3.Dot(ax, t));
            var az = Vector3.Cross(ax, t) * fold;
            for (int s = 0; s < sides; s++)
            {
                // The half step puts an edge rather than a corner on the width axis. Four sides go
                // without it, so their corners lie on the axes and reach the full W and D.
                float a = (s + (sides == 4 ? 0 : .5f)) * MathF.Tau / sides, c = MathF.Cos(a), d = MathF.Sin(a);
                // With Square at 2 the power is 1 and nothing changes; at 4 the cosine of 45
                // degrees, .71, grows to .84 and pushes the corner out. The sign is taken off
                // first because a negative base would give NaN.
                c = MathF.Sign(c) * MathF.Pow(MathF.Abs(c), 2 / Square);
                d = MathF.Sign(d) * MathF.Pow(MathF.Abs(d), 2 / Square);
                Add(at + ax * c * rings[r].W + az * d * rings[r].D, rings[r].Color);
            }
        }
        for (int r = 0; r + 1 < rings.Length; r++)
            for (int s = 0; s < sides; s++)
            {
                // The remainder joins the last side to the first: with 8 sides, side 7 connects to
                // side 0.
                int a = first + r * sides + s, b = first + r * sides + (s + 1) % sides;
                Quad(a, a + sides, b + sides, b);
            }
        if (!open)
        {
            // The caps reuse the rim's corners, so smooth normals blend over the edge. Their two
            // fans run in opposite directions so that both face outwards.
            int low = Add(At(rings[0]), rings[0].Color), high = Add(At(rings[^1]), rings[^1].Color),
                top = first + (rings.Length - 1) * sides;
            for (int s = 0; s < sides; s++)
            {
                Indices.AddRange([low, first + s, first + (s + 1) % sides]);
                Indices.AddRange([high, top + (s + 1) % sides, top + s]);
            }
        }
        Finish(first, firstIndex);
    }

    /// <summary>A surface of revolution about Y: pairs of radius and height.</summary>
    public void Lathe(Vector3 at, ReadOnlySpan<(float r, float y)> profile, int sides = 12,
        int smooth = 1, uint color = 0)
    {
        // The radius serves as both half width and half depth. A profile may turn back down, as
        // for a rim, because Tube handles the fold.
        var rings = new Ring[profile.Length];
        for (int i = 0; i < rings.Length; i++)
            rings[i] = new(at.X, at.Y + profile[i].y, at.Z, profile[i].r, profile[i].r, color);
        Tube(rings, sides, smooth);
    }

    /// <summary>
    /// Rings run from the bottom pole to the top. Detail changes the sides but not the stacks.
    /// </summary>
    public void Ball(Vector3 at, Vector3 radius, int sides = 10, int stacks = 6)
    {
        Span<Ring> rings = stackalloc Ring[stacks + 1];
        for (int i = 0; i <= stacks; i++)
        {
            // The poles keep 2% of the radius, so the triangles there have an area and yield a
            // normal.
            float a = MathF.PI * i / stacks, r = MathF.Max(MathF.Sin(a), .02f);
            rings[i] = new(at.X, at.Y - radius.Y * MathF.Cos(a), at.Z, radius.X * r, radius.Z * r);
        }
        Tube(rings, sides);
    }

    /// <summary>
    /// Four levels of eight corners, untouched by Detail and Square. The bevel should be smaller
    /// than each half size, or the corners cross over.
    /// </summary>
    public void Box(Vector3 at, Vector3 half, float bevel)
    {
        float x = half.X, y = half.Y, z = half.Z, b = bevel;
        int first = Vertices.Count, firstIndex = Indices.Count;
        (float h, float inset)[] levels = [(-y, b), (-y + b, 0), (y - b, 0), (y, b)];
        // At the end levels the inset equals the bevel, so corners coincide in pairs and the
        // octagon closes to a rectangle; the middle levels keep the cut-off upright edges.
        foreach (var (h, i) in levels)
            foreach (var (px, pz) in new[]
            {
                (x - i, z - b), (x - b, z - i), (b - x, z - i), (i - x, z - b), (i - x, b - z), (b - x, i - z),
                (x - b, i - z), (x - i, b - z)
            })
                Add(at + new Vector3(px, h, pz), 0);
        for (int r = 0; r < 3; r++)
            for (int s = 0; s < 8; s++)
            {
                int a = first + r * 8 + s, c = first + r * 8 + (s + 1) % 8;
                Quad(c, a, a + 8, c + 8);
            }
        // Fans from the first corner of each end, with opposite winding. Triangles between doubled
        // corners have no area and add nothing to the normals.
        for (int s = 1; s < 7; s++)
        {
            Indices.AddRange([first, first + s + 1, first + s]);
            Indices.AddRange([first + 24, first + 24 + s, first + 24 + s + 1]);
        }
        Finish(first, firstIndex);
    }

    /// <summary>A chiselled stone: a ball cut by random planes; faces that look up take the moss colour.</summary>
    public void Rock(Vector3 at, Vector3 radius, int seed, uint moss = 0, int sides = 14,
        int stacks = 9, float cut = .78f)
    {
        // The seed fixes the sequence, so the same arguments cut the same rock.
        var random = new Random(seed);
        var planes = new (Vector3 n, float d)[15];
        for (int i = 0; i < planes.Length; i++)
        {
            // Heights step evenly from .97 down to -.97 while the angle turns about 137 degrees a
            // step plus a random bit, which spreads the cuts around the ball.
            float y = 1 - 2 * (i + .5f) / planes.Length, r = MathF.Sqrt(1 - y * y),
                a = i * 2.39996f + random.NextSingle() * .7f;
            planes[i] = (new(r * MathF.Cos(a), y, r * MathF.Sin(a)), cut + random.NextSingle() * .2f);
        }
        int first = Vertices.Count, firstIndex = Indices.Count;
        // The ball must stay in one piece while its corners move. Facets are made by the Finish
        // below, from the cut surface.
        bool flat = Flat;
        Flat = false;
        Ball(at, radius, sides, stacks);
        Flat = flat;
        // The ball's corners are already placed, so they go back to its own space for cutting;
        // Place must be invertible.
        Matrix4x4.Invert(Place, out var back);
        for (int i = first; i < Vertices.Count; i++)
        {
            var v = Vertices[i];
            var local = (Vector3.Transform(v.Pos, back) - at) / radius;
            if (local.LengthSquared() < 1e-6f) continue;
            var dir = Vector3.Normalize(local);
            float r = 1.05f;
            // Along dir a plane is met at d / c, and the nearest one wins. With d = .8, a
            // direction straight at the plane stops at .8, and one with c = .5 would reach 1.6, so
            // the limit of 1.05 holds. Planes seen too obliquely or from behind are left out.
            foreach (var (n, d) in planes) { float c = Vector3.Dot(dir, n); if (c > .2f) r = MathF.Min(r, d / c); }
            v.Pos = Vector3.Transform(at + dir * r * radius, Place);
            Vertices[i] = v;
        }
        // Runs again because the corners have moved since Ball finished them. Recolor must follow,
        // as it reads the new normals.
        Finish(first, firstIndex);
        if (moss != 0) Recolor(first, v => v.Normal.Y > .55f ? moss : 0);
    }

    /// <summary>Repaints vertices added since a count; 0 keeps a colour. The glow is that of their material.</summary>
    public void Recolor(int first, Func<Vertex, uint> paint, float? glow = null)
    {
        for (int i = first; i < Vertices.Count; i++)
        {
            var v = Vertices[i];
            uint c = paint(v);
            if (c == 0) continue;
            // Only the three colour bytes change; the top byte, which InkLines reads as light, is
            // kept.
            v.Color = Rgb(c) & 0xffffff | v.Color & 0xff000000;
            // Replaces the whole material, so gloss and sway drop to 0 and line returns to 1.
            if (glow is { } light) v.Material = Pack(0, light, 1, 0);
            Vertices[i] = v;
        }
    }

    /// <summary>Runs a part for the left side (+X), then adds its mirror image for the right.</summary>
    public void Mirrored(Action part)
    {
        // The copies are flipped across X = 0 of the mesh, after Place has been applied. The part
        // may only append, since what lies between the two counts is taken as its own.
        int v = Vertices.Count, t = Indices.Count;
        part();
        int end = Vertices.Count, tEnd = Indices.Count;
        var flip = new Vector3(-1, 1, 1);
        for (int i = v; i < end; i++)
        {
            var p = Vertices[i];
            p.Pos *= flip; p.Normal *= flip;
            // The low byte holds the hull's X mapped from -1..1 to 0..255, so subtracting it from
            // 255 negates it: 200 becomes 55.
            p.Hull = 255 - (p.Hull & 255) | p.Hull & 0xffffff00;
            p.Skin = (uint)Skeleton.Mirror((Bone)(p.Skin & 255))
                | (uint)Skeleton.Mirror((Bone)(p.Skin >> 8 & 255)) << 8 | p.Skin & 0xff0000;
            Vertices.Add(p);
        }
        // A reflection turns triangles inside out; swapping the last two corners makes them face
        // outwards again.
        for (int i = t; i < tEnd; i += 3)
            Indices.AddRange([Indices[i] - v + end, Indices[i + 2] - v + end, Indices[i + 1] - v + end]);
    }

    /// <summary>Runs a part for the left side, and keeps only its mirror image.</summary>
    public void Flipped(Action part)
    {
        var (v, t) = Count;
        Mirrored(part);
        // Mirrored has added the part and an equally large copy, so half of the growth is the
        // original. If 40 corners were added at 100, the copy moves from 140 down to 100 and its
        // indices drop by 40.
        int corners = (Vertices.Count - v) / 2, edges = (Indices.Count - t) / 2;
        Vertices.RemoveRange(v, corners);
        Indices.RemoveRange(t, edges);
        for (int i = t; i < Indices.Count; i++) Indices[i] -= corners;
    }

    // ---- flat drawings laid on a surface: eyes, mouths, emblems ----

    /// <summary>Makes the triangles that the part adds the surface for later decals.</summary>
    public void Canvas(Action part) { canvasFrom = Indices.Count; part(); canvasTo = Indices.Count; }

    /// <summary>Lays a closed outline, given about its centre, on the canvas as seen from the front.</summary>
    public void Decal(float x, float y, float w, float h, float lift = .004f, float tilt = 0,
        float cut = -1, float pinch = 0)
    {
        const int n = 14;
        int first = Vertices.Count, firstIndex = Indices.Count;
        Add(OnCanvas(x, y, lift), 0);
        for (int ring = 1; ring <= 2; ring++)
            for (int i = 0; i < n; i++)
            {
                // Cut is a floor for the sine: -1 keeps the whole ellipse, 0 flattens its lower
                // half.
                float a = i * MathF.Tau / n, px = MathF.Cos(a), py = MathF.Max(MathF.Sin(a), cut);
                py *= 1 - pinch * px * px;
                // W and h are half sizes. The inner ring, at half of them, takes its own depth, so
                // the decal follows a curved surface.
                px *= w * ring / 2; py *= h * ring / 2;
                Add(OnCanvas(x + px * MathF.Cos(tilt) - py * MathF.Sin(tilt),
                    y + px * MathF.Sin(tilt) + py * MathF.Cos(tilt), lift), 0);
            }
        for (int i = 0; i < n; i++)
        {
            int a = first + 1 + i, b = first + 1 + (i + 1) % n;
            Indices.AddRange([first, a, b]);
            Quad(a, a + n, b + n, b);
        }
        Finish(first, firstIndex);
    }

    /// <summary>Lays a band on the canvas between two edges, each given from one end (0) to the other (1).</summary>
    public void Band(Func<float, Vector2> edge, Func<float, Vector2> other, float lift, int columns = 14)
    {
        int first = Vertices.Count, firstIndex = Indices.Count;
        for (int i = 0; i <= columns; i++)
        {
            Vector2 a = edge(i / (float)columns), b = other(i / (float)columns);
            for (int r = 0; r < 3; r++)
            {
                var p = Vector2.Lerp(a, b, r / 2f);
                Add(OnCanvas(p.X, p.Y, lift), 0);
            }
        }
        for (int i = 0; i < columns; i++)
            for (int r = 0; r < 2; r++)
            {
                int a = first + i * 3 + r;
                Vector3 p = Vertices[a].Pos, q = Vertices[a + 3].Pos - p, s = Vertices[a + 4].Pos - p;
                // The edges may come in either order. The sign of the turn in X and Y shows which
                // one is on top, and the winding is chosen so that the quad faces the front.
                if (q.X * s.Y - q.Y * s.X > 0) Quad(a, a + 3, a + 4, a + 1);
                else Quad(a, a + 1, a + 4, a + 3);
            }
        Finish(first, firstIndex);
    }

    /// <summary>A brush stroke on the canvas, bent once, thin at both ends.</summary>
    public void Stroke(Vector2 from, Vector2 bend, Vector2 to, float thick, float lift = .006f, float blunt = .2f)
    {
        // A quadratic curve: bend pulls the line without lying on it. The middle is a quarter of
        // each end plus half of bend.
        Vector2 At(float t) => from * (1 - t) * (1 - t) + bend * 2 * t * (1 - t) + to * t * t;
        Vector2 Half(float t)
        {
            var way = Vector2.Normalize((bend - from) * (1 - t) + (to - bend) * t + new Vector2(1e-6f, 0));
            // Half the stroke's width: all of thick in the middle, about the blunt share of it at
            // the ends. The small term keeps the root valid when rounding makes the sine of pi
            // slightly negative.
            return new Vector2(-way.Y, way.X) * thick
                * (blunt + (1 - blunt) * MathF.Sqrt(MathF.Sin(MathF.PI * t) + 1e-6f));
        }
        Band(t => At(t) - Half(t), t => At(t) + Half(t), lift, 10);
    }

    /// <summary>
    /// Finds the front of the canvas at a point and returns it without Place's translation, which
    /// Add puts back. This holds for a Place that only translates.
    /// </summary>
    Vector3 OnCanvas(float x, float y, float lift)
    {
        var moved = Place.Translation; // the canvas has been placed already
        x += moved.X; y += moved.Y;
        float best = -1e9f;
        // A point just beside the canvas borrows the depth found nearer to X = 0, in steps of 4%
        // down to about half, but keeps its own x.
        for (float shrink = 1; best < -1e8f && shrink > .5f; shrink -= .04f) best = Depth(x * shrink, y);
        return new Vector3(x, y, best + lift) - moved;
    }

    /// <summary>
    /// The largest Z among canvas triangles that cover the point, or -1e9 when none does. Each call
    /// walks through the whole canvas.
    /// </summary>
    float Depth(float x, float y)
    {
        float best = -1e9f;
        for (int i = canvasFrom; i < canvasTo; i += 3)
        {
            Vector3 a = Vertices[Indices[i]].Pos, b = Vertices[Indices[i + 1]].Pos, c = Vertices[Indices[i + 2]].Pos;
            float area = (b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y);
            // Triangles seen edge-on have no area to divide by.
            if (MathF.Abs(area) < 1e-9f) continue;
            float u = ((x - a.X) * (c.Y - a.Y) - (c.X - a.X) * (y - a.Y)) / area,
                v = ((b.X - a.X) * (y - a.Y) - (x - a.X) * (b.Y - a.Y)) / area;
            // The slack of .01 keeps points on a shared edge from slipping between two triangles.
            if (u >= -.01f && v >= -.01f && u + v <= 1.01f)
                best = MathF.Max(best, a.Z + u * (b.Z - a.Z) + v * (c.Z - a.Z));
        }
        return best;
    }

    static Vector3 At(Ring r) => new(r.X, r.Y, r.Z);

    /// <summary>
    /// Stores position, colour and material only; Finish fills in the rest. An own colour of 0
    /// means the pen's, so pure black cannot be asked for this way.
    /// </summary>
    int Add(Vector3 p, uint own)
    {
        Vertices.Add(new Vertex
        {
            Pos = Vector3.Transform(p, Place), Color = Rgb(own != 0 ? own : color), Material = material
        });
        return Vertices.Count - 1;
    }

    /// <summary>
    /// Corners go counter-clockwise as seen from outside; the cut runs from a to c.
    /// </summary>
    void Quad(int a, int b, int c, int d) => Indices.AddRange([a, b, c, a, c, d]);

    /// <summary>
    /// A Catmull-Rom curve through the keys, with the end keys repeated as their own neighbours.
    /// Only the last span adds its end point, so 4 keys at 3 steps give 10 rings.
    /// </summary>
    static Ring[] Refine(ReadOnlySpan<Ring> k, int steps)
    {
        var list = new List<Ring>();
        for (int i = 0; i + 1 < k.Length; i++)
            for (int s = 0; s < steps + (i + 2 == k.Length ? 1 : 0); s++)
            {
                Ring a = k[Math.Max(i - 1, 0)], b = k[i], c = k[i + 1], d = k[Math.Min(i + 2, k.Length - 1)];
                float t = s / (float)steps;
                float F(float p, float q, float r, float u) =>
                    .5f * (2 * q + (r - p) * t + (2 * p - 5 * q + 4 * r - u) * t * t
                        + (3 * q - p - 3 * r + u) * t * t * t);
                // The curve can overshoot below zero between a wide and a narrow key, so sizes are
                // held above it.
                list.Add(new(F(a.X, b.X, c.X, d.X), F(a.Y, b.Y, c.Y, d.Y), F(a.Z, b.Z, c.Z, d.Z),
                    MathF.Max(F(a.W, b.W, c.W, d.W), .001f),
                    MathF.Max(F(a.D, b.D, c.D, d.D), .001f), Mix(b.Color, c.Color, t)));
            }
        return [.. list];
    }

    public static uint Mix(uint a, uint b, float t)
    {
        // 0 stands for the pen's colour, which is not known here, so the nearer end is taken
        // instead of blending towards black.
        if (a == 0 || b == 0) return t < .5f ? a : b;
        uint M(int s) => (uint)((a >> s & 255) * (1 - t) + (b >> s & 255) * t) << s;
        return M(16) | M(8) | M(0);
    }

    /// <summary>Moves what was added since a count of vertices and of indices.</summary>
    public void Reshape((int Vertices, int Indices) since, Func<Vertex, Vector3> move)
    {
        for (int i = since.Vertices; i < Vertices.Count; i++)
            Vertices[i] = Vertices[i] with { Pos = move(Vertices[i]) };
        // Only normals and hull are renewed; bone weights stay those of the shape before the move.
        Smooth(since.Vertices, since.Indices);
    }

    public (int Vertices, int Indices) Count => (Vertices.Count, Indices.Count);

    /// <summary>Gives the new part its normals and bone weights.</summary>
    void Finish(int first, int firstIndex)
    {
        // Facet comes last because it copies whole vertices, and the copies must already carry
        // hull and weights.
        Smooth(first, firstIndex);
        for (int i = first; i < Vertices.Count; i++)
            Vertices[i] = Vertices[i] with { Skin = Weights(Vertices[i].Pos) };
        if (Flat) Facet(first, firstIndex);
    }

    /// <summary>Normals for the surface as it lies now.</summary>
    void Smooth(int first, int firstIndex)
    {
        var normals = new Vector3[Vertices.Count - first];
        for (int i = firstIndex; i < Indices.Count; i += 3)
        {
            Vector3 a = Vertices[Indices[i]].Pos, b = Vertices[Indices[i + 1]].Pos, c = Vertices[Indices[i + 2]].Pos,
                n = Vector3.Cross(b - a, c - a);
            // The cross product keeps its length, so larger triangles count for more. The new
            // triangles may only use corners from first on, or this index would be negative.
            for (int k = 0; k < 3; k++) normals[Indices[i + k] - first] += n;
        }
        for (int i = first; i < Vertices.Count; i++)
        {
            var v = Vertices[i];
            var n = normals[i - first];
            v.Normal = n.LengthSquared() > 1e-16f ? Vector3.Normalize(n) : Vector3.UnitY;
            v.Hull = Pack(v.Normal.X * .5f + .5f, v.Normal.Y * .5f + .5f, v.Normal.Z * .5f + .5f, 0);
            Vertices[i] = v;
        }
    }

    /// <summary>Gives every flat face its own corners, which keep the smooth normal for the outline.</summary>
    void Facet(int first, int firstIndex)
    {
        // Keyed by old corner and rounded normal, so triangles in one plane share a corner while
        // those across an edge get their own.
        var faces = new Dictionary<(int, Vector3), int>();
        var shared = Vertices.GetRange(first, Vertices.Count - first);
        Vertices.RemoveRange(first, shared.Count);
        for (int i = firstIndex; i < Indices.Count; i += 3)
        {
            Vertex a = shared[Indices[i] - first], b = shared[Indices[i + 1] - first],
                c = shared[Indices[i + 2] - first];
            var n = Vector3.Cross(b.Pos - a.Pos, c.Pos - a.Pos);
            a.Normal = b.Normal = c.Normal = n.LengthSquared() > 1e-16f ? Vector3.Normalize(n) : Vector3.UnitY;
            // Steps of 1/24 absorb rounding errors: .50 and .51 both become 12.
            var plane = new Vector3(MathF.Round(a.Normal.X * 24), MathF.Round(a.Normal.Y * 24),
                MathF.Round(a.Normal.Z * 24));
            int corner = i;
            foreach (var v in (ReadOnlySpan<Vertex>)[a, b, c])
            {
                if (!faces.TryGetValue((Indices[corner], plane), out int at))
                {
                    at = faces[(Indices[corner], plane)] = Vertices.Count;
                    Vertices.Add(v);
                }
                Indices[corner++] = at;
            }
        }
    }

    /// <summary>
    /// Packs the two bones into the low bytes and the weight of the second into the third.
    /// </summary>
    uint Weights(Vector3 p)
    {
        uint a = (uint)bones[0], b = a; float w = 0;
        if (share >= 0) return a | (uint)bones[1] << 8 | (uint)(share * 255) << 16;
        if (Rig != null)
            for (int i = 1; i < bones.Length; i++)
            {
                Vector3 joint = Rig.Bind[(int)bones[i]], axis = joint - Rig.Bind[(int)bones[i - 1]];
                float soft = .45f * axis.Length(), d = Vector3.Dot(p - joint, axis) / axis.Length();
                // The blend reaches 45% of the bone's length to either side of the joint. On the
                // joint t is .5 and the weight one half; before that zone it is 0.
                float t = Math.Clamp(d / soft * .5f + .5f, 0, 1);
                // A joint not yet reached ends the walk and leaves the pair found before it.
                if (t <= 0) break;
                a = (uint)bones[i - 1]; b = (uint)bones[i]; w = t * t * (3 - 2 * t);
            }
        return a | b << 8 | (uint)(w * 255) << 16;
    }
}
