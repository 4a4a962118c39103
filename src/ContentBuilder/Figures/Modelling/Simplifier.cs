/*
 * Thins a triangle mesh by moving one point at a time onto a neighbour, cheapest first, until no
 * move costs less than the limit. Coarse tries whole runs with ever smaller limits until the
 * outline holds. The constructor welds vertices into points, sums up the planes around them and
 * holds open edges; Run then works off a queue of offers and writes a new mesh. Cost and Heir
 * judge a move, Collapse carries it out and renews the offers nearby. Face lists, corners, points
 * and stamps must change together, since queued offers are checked against them.
 */
using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Makes a coarser copy of a shaded figure for battle distance: corners go whose loss
/// moves the surface, its colours or its joints by less than an allowed way.</summary>
public sealed class Simplifier
{
    /// <summary>
    /// Holds the sum of (n dot p + d) squared over planes as ten numbers, so two sums join by
    /// adding their parts. For n = (0, 1, 0) and d = -2, a place with Y 5 gives 25 - 20 + 4 = 9,
    /// the square of the distance 3. Rounding may dip below zero, which At cuts off.
    /// </summary>
    struct Quadric
    {
        Vector3 diagonal, mixed, linear; float constant;
        public void Add(Vector3 n, float d)
        {
            diagonal += n * n;
            mixed += new Vector3(n.X * n.Y, n.X * n.Z, n.Y * n.Z);
            linear += n * d;
            constant += d * d;
        }
        public void Add(in Quadric q)
        {
            diagonal += q.diagonal;
            mixed += q.mixed;
            linear += q.linear;
            constant += q.constant;
        }
        /// <summary>Sum of the squared distances from a place to the planes.</summary>
        public readonly float At(Vector3 p) => MathF.Max(0,
            Vector3.Dot(diagonal, p * p) + 2 * Vector3.Dot(mixed, new(p.X * p.Y, p.X * p.Z, p.Y * p.Z))
                + 2 * Vector3.Dot(linear, p) + constant);
    }

    readonly MeshData mesh;
    readonly List<Vector3> places = [];
    /// <summary>
    /// Faces that still use a point, named by the index of their first corner, thus multiples of
    /// three. An empty list means the point is gone or had no proper face.
    /// </summary>
    readonly List<List<int>> around = [];
    readonly List<Quadric> errors = [];
    readonly List<int> stamps = [];
    /// <summary>
    /// Run side by side: corners holds vertex indices into the mesh, points the welded places. A
    /// dropped face is marked by -1 at its first corner, so test that one.
    /// </summary>
    readonly int[] corners, points;
    readonly PriorityQueue<(int from, int to, int stamp), float> queue = new();
    readonly float allowed;

    /// <summary>As coarse as nobody sees at battle distance, from whatever side.</summary>
    public static MeshData Coarse(MeshData mesh)
    {
        const float mostLost = .04f;
        // thin things allow less
        for (float allowed = .025f; ; allowed /= 2)
            if (Simplify(mesh, allowed) is var coarse && Outline.Lost(mesh, coarse) <= mostLost) return coarse;
    }

    /// <summary>Allowed: the way in units by which anything may move.</summary>
    static MeshData Simplify(MeshData mesh, float allowed) => new Simplifier(mesh, allowed * allowed).Run();

    Simplifier(MeshData mesh, float allowed)
    {
        (this.mesh, this.allowed) = (mesh, allowed);
        corners = [.. mesh.Indices]; points = new int[corners.Length];
        var known = new Dictionary<(Vector3, uint), int>();
        for (int i = 0; i < corners.Length; i++)
        {
            var v = mesh.Vertices[corners[i]];
            // Welds places that round to the same 1/4000 unit, but only under equal Skin. Where
            // Skin changes, two points arise in one spot, and edges there count as open.
            var key = (new Vector3(MathF.Round(v.Pos.X * 4000), MathF.Round(v.Pos.Y * 4000),
                MathF.Round(v.Pos.Z * 4000)), v.Skin);
            if (!known.TryGetValue(key, out int at))
            {
                at = known[key] = places.Count;
                places.Add(v.Pos);
                around.Add([]);
                errors.Add(default);
                stamps.Add(0);
            }
            points[i] = at;
        }
        for (int f = 0; f < corners.Length; f += 3)
        {
            var n = Normal(places[points[f]], places[points[f + 1]], places[points[f + 2]]);
            // A face without area has no plane and goes at once. This also leaves the other faces
            // with three different points, on which Corner relies.
            if (n == default) { corners[f] = -1; continue; }
            for (int k = 0; k < 3; k++)
            {
                around[points[f + k]].Add(f);
                // The list hands out copies of the struct, so the sum has to be written back.
                var q = errors[points[f + k]]; q.Add(n, -Vector3.Dot(n, places[points[f]])); errors[points[f + k]] = q;
            }
        }
        HoldEdges();
    }

    /// <summary>Keeps open ends where they are: whoever moves one along its face tears a hole.</summary>
    void HoldEdges()
    {
        var edges = new Dictionary<(int, int), (int Face, int Count)>();
        for (int f = 0; f < corners.Length; f += 3)
            for (int k = 0; k < 3 && corners[f] >= 0; k++)
            {
                int a = points[f + k], b = points[f + (k + 1) % 3];
                var edge = (Math.Min(a, b), Math.Max(a, b));
                edges[edge] = (f, edges.GetValueOrDefault(edge).Count + 1);
            }
        foreach (var ((a, b), (f, count)) in edges)
        {
            // An edge used once is open. The plane added runs along it, upright on its face, so
            // leaving the edge sideways costs as much as leaving a surface.
            if (count != 1) continue;
            var face = Normal(places[points[f]], places[points[f + 1]], places[points[f + 2]]);
            var across = Vector3.Normalize(Vector3.Cross(places[b] - places[a], face));
            foreach (int end in (int[])[a, b])
            {
                var q = errors[end]; q.Add(across, -Vector3.Dot(across, places[a])); errors[end] = q;
            }
        }
    }

    static Vector3 Normal(Vector3 a, Vector3 b, Vector3 c)
    {
        var n = Vector3.Cross(b - a, c - a);
        float l = n.Length();
        return l > 1e-10f ? n / l : default;
    }

    MeshData Run()
    {
        for (int p = 0; p < places.Count; p++) Offer(p);
        while (queue.TryDequeue(out var e, out _))
            if (stamps[e.from] == e.stamp && around[e.from].Count > 0 && around[e.to].Count > 0) Collapse(e.from, e.to);
        var result = new MeshData();
        var moved = new Dictionary<int, int>();
        for (int f = 0; f < corners.Length; f += 3)
        {
            if (corners[f] < 0) continue;
            for (int k = 0; k < 3; k++)
            {
                if (!moved.TryGetValue(corners[f + k], out int at))
                {
                    at = moved[corners[f + k]] = result.Vertices.Count;
                    result.Vertices.Add(mesh.Vertices[corners[f + k]]);
                }
                result.Indices.Add(at);
            }
        }
        return result;
    }

    /// <summary>Faces and signs lie just above the skin without an outline: they stay whole.</summary>
    bool Painted(int point)
    {
        foreach (int f in around[point])
        {
            var v = mesh.Vertices[corners[f + Corner(f, point)]];
            if ((v.Material >> 16 & 255) == 0 && v.Color >> 24 > 110) return true;
        }
        return false;
    }

    /// <summary>Whether two colours meet near a point. Such a point may only go along their border: elsewhere they
    /// would run into each other.</summary>
    bool Border(int point)
    {
        foreach (int f in around[point]) if (TwoColours(f, point)) return true;
        return false;
    }

    bool TwoColours(int f, int point) =>
        !Alike(f, point, points[f]) || !Alike(f, point, points[f + 1]) || !Alike(f, point, points[f + 2]);

    /// <summary>Whether two corners of a face are of one colour.</summary>
    bool Alike(int f, int a, int b) =>
        Apart(mesh.Vertices[corners[f + Corner(f, a)]].Color, mesh.Vertices[corners[f + Corner(f, b)]].Color) < .12f;

    /// <summary>
    /// Squared distance of two colours without their top byte. Against the .12 in Alike, a gap of
    /// 88 in one channel still passes (.119) and 89 does not (.122).
    /// </summary>
    static float Apart(uint a, uint b)
    {
        float sum = 0;
        for (int shift = 0; shift < 24; shift += 8)
        {
            float way = ((int)(a >> shift & 255) - (int)(b >> shift & 255)) / 255f;
            sum += way * way;
        }
        return sum;
    }

    /// <summary>Queues the cheapest neighbour that a point could move to.</summary>
    void Offer(int from)
    {
        if (Painted(from)) return;
        int best = -1; float least = allowed;
        bool border = Border(from);
        foreach (int f in around[from])
            for (int k = 0; k < 3; k++)
            {
                int to = points[f + k];
                if (to == from || border && !(TwoColours(f, from) && Alike(f, from, to))) continue;
                float cost = Cost(from, to, least);
                if (cost < least) (best, least) = (to, cost);
            }
        if (best >= 0) queue.Enqueue((from, best, stamps[from]), least);
    }

    /// <summary>
    /// The larger of surface error and shift in looks, as squared ways. From limit upwards the
    /// exact value no longer matters to Offer.
    /// </summary>
    float Cost(int from, int to, float limit)
    {
        Vector3 a = places[from], b = places[to];
        float cost = errors[from].At(b), way = Vector3.DistanceSquared(a, b);
        if (cost >= limit) return cost;
        int shared = 0;
        foreach (int f in around[from])
        {
            int own = Corner(f, from);
            if (points[f] == to || points[f + 1] == to || points[f + 2] == to) { shared++; continue; }
            Vector3 p = places[points[f + (own + 1) % 3]], q = places[points[f + (own + 2) % 3]],
                before = Normal(a, p, q), after = Normal(b, p, q);
            // Turning a normal by more than about 70 degrees is refused; a face squeezed flat has
            // normal zero, hence 0 here, and is refused too.
            if (Vector3.Dot(before, after) < .35f) return float.MaxValue; // would fold over
        }
        // Two shared faces mean an ordinary inner edge. One is accepted just for a point with a
        // single face, which then vanishes whole.
        if (shared is 0 or > 2 || shared == 1 && around[from].Count > 1) return float.MaxValue;
        foreach (int f in around[from])
        {
            int old = corners[f + Corner(f, from)];
            // Unlike scales a squared way: a value of 4 halves the distance that may be moved, and
            // 0 leaves only the surface error.
            cost = MathF.Max(cost, way * Unlike(mesh.Vertices[old], mesh.Vertices[Heir(old, to)]));
            if (cost >= limit) break;
        }
        return cost;
    }

    /// <summary>The share of the way by which colour, light or joints would be seen to shift.</summary>
    static float Unlike(in Vertex a, in Vertex b)
    {
        float Byte(uint x, uint y, int shift) => ((int)(x >> shift & 255) - (int)(y >> shift & 255)) / 255f;
        float light = Byte(a.Color, b.Color, 24), glow = Byte(a.Material, b.Material, 8),
            gloss = Byte(a.Material, b.Material, 0);
        float joint = Weight(a, a.Skin & 255) - Weight(b, a.Skin & 255),
            joint2 = Weight(a, a.Skin >> 8 & 255) - Weight(b, a.Skin >> 8 & 255);
        float bend = 1 - Vector3.Dot(a.Normal, b.Normal);
        return 2 * Apart(a.Color, b.Color) + .15f * light * light + glow * glow
            + .5f * gloss * gloss + .5f * (joint * joint + joint2 * joint2) + .03f * bend;
    }

    /// <summary>
    /// Share of one bone in a vertex: byte 2 of Skin weighs the bone in byte 1, the rest goes to
    /// byte 0. With 51 there, they get .2 and .8.
    /// </summary>
    static float Weight(in Vertex v, uint bone) =>
        ((v.Skin & 255) == bone ? 1 - (v.Skin >> 16 & 255) / 255f : 0)
            + ((v.Skin >> 8 & 255) == bone ? (v.Skin >> 16 & 255) / 255f : 0);

    /// <summary>
    /// Answers 2 unchecked, so the face must hold the point.
    /// </summary>
    int Corner(int f, int point) => points[f] == point ? 0 : points[f + 1] == point ? 1 : 2;

    /// <summary>The corner at another point that looks most like this one.</summary>
    int Heir(int old, int to)
    {
        int best = -1; float least = float.MaxValue;
        foreach (int f in around[to])
        {
            int c = corners[f + Corner(f, to)];
            if (c == best) continue;
            float d = Unlike(mesh.Vertices[old], mesh.Vertices[c]);
            if (d < least) (best, least) = (c, d);
        }
        return best;
    }

    void Collapse(int from, int to)
    {
        var heirs = new Dictionary<int, int>();
        // Heirs are chosen before any face changes, because the loop below takes faces out of
        // around[to] and puts others in, and Heir searches that list.
        foreach (int f in around[from]) { int old = corners[f + Corner(f, from)]; heirs.TryAdd(old, Heir(old, to)); }
        var touched = new HashSet<int> { to };
        foreach (int f in around[from])
        {
            if (points[f] == to || points[f + 1] == to || points[f + 2] == to)
            {
                // The list of from is being walked and is cleared afterwards; removing from it
                // here would break the loop.
                for (int k = 0; k < 3; k++)
                    if (points[f + k] != from) { around[points[f + k]].Remove(f); touched.Add(points[f + k]); }
                corners[f] = -1; continue;
            }
            int own = Corner(f, from);
            corners[f + own] = heirs[corners[f + own]]; points[f + own] = to;
            around[to].Add(f);
            touched.Add(points[f + (own + 1) % 3]); touched.Add(points[f + (own + 2) % 3]);
        }
        around[from].Clear();
        // The target inherits the planes, so later moves are still measured against the surface as
        // it was at first.
        var q = errors[to]; q.Add(errors[from]); errors[to] = q;
        // The stamp must rise before Offer, which writes it into the new entry; entries with the
        // old one are then skipped by Run.
        foreach (int p in touched) { stamps[p]++; if (around[p].Count > 0) Offer(p); }
    }
}
