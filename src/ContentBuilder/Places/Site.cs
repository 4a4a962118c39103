/*
 * Turns a Region's data into the meshes and tables of one stage. Battle and City choose a layout
 * and a seed; the constructor then lays the ground, calls the props and, for a battle, veils the
 * scenery, sets the gates and strews things to break. Props are handed the site itself and can add
 * to it through Stand, Clump, Contact and Halo. Finish gathers the result into PlaceData. One
 * seeded random source feeds the placing, so the order of calls is part of the result.
 */
using System.Numerics;
using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;
using static Brightmere.Engine.Noise;
using static Brightmere.Engine.Picture;

namespace Brightmere.ContentBuilder.Places;

/// <summary>The place where a stage is put together: props are lit, moved and sorted into chunks here.</summary>
public sealed class Site
{
    const int Chunks = PlaceData.Chunks;
    const float Left = PlaceData.Left, ChunkWidth = PlaceData.ChunkWidth;
    /// <summary>
    /// Beyond this depth a thing goes to the single Far mesh, is narrowed by Squeeze, gets coarser
    /// occlusion and has no halo.
    /// </summary>
    public const float FarFrom = -8.4f;
    /// <summary>How far a battle's camera rises with a hero who leaps high.</summary>
    static readonly Vector3 leap = new(0, 1.1f, 0);
    /// <summary>So far towards the viewer and away from him a hero walks.</summary>
    const float Walk = 1.7f;
    /// <summary>
    /// Points towards the sun: to the left, up and to the viewer's side.
    /// </summary>
    static readonly Vector3 Sun = Vector3.Normalize(new(-.5f, .75f, .3f));

    public readonly Region Region;
    public readonly Ground Ground;
    public readonly MeshBuilder Far = new();
    public readonly MeshBuilder[] Parts = new MeshBuilder[Chunks];
    readonly List<Halo> halos = [];
    readonly List<Contact> contacts = [];
    /// <summary>
    /// A contact is listed under every slice it may darken, so Tone has to search one slice only. A
    /// slice is null until something falls in it.
    /// </summary>
    readonly List<Contact>[] contactsAt = new List<Contact>[72]; // by metre along the stage
    /// <summary>
    /// Seeded by the spot's number. One draw more or less shifts everything drawn after it.
    /// </summary>
    readonly Random random;
    /// <summary>
    /// Turns marks and openings round; rows, gates and wares are not mirrored.
    /// </summary>
    readonly float side;

    public readonly Palette Palette;

    /// <summary>
    /// Entry 0 is the door and the wares follow; things refers to them by index.
    /// </summary>
    readonly List<MeshData> thingMeshes = [];
    /// <summary>
    /// Stays empty for a city, which is how Finish tells it from a battle.
    /// </summary>
    readonly List<ThingPlace> things = [];
    /// <summary>A battle spot. Those that share a layout are mirrored and sown anew by the spot's number.</summary>
    public static Site Battle(Region region, int spot)
    {
        var place = region.Spots[spot];
        var (layout, own) = (region.Layouts[place.Layout], place.Marks);
        // A copy, so the region's layout stays whole for other spots. Marks are compared before
        // mirroring, which changes no distance between them.
        return new(region, layout with
        {
            Marks = [.. own, .. layout.Marks.Where(mark => !own.Any(its => Hides(mark, its)))],
            Ground = place.Ground ?? layout.Ground, Far = place.Far
        }, spot, place);
    }

    /// <summary>It stands in the place of a landmark, or before it.</summary>
    static bool Hides(Mark mark, Mark landmark) =>
        MathF.Abs(mark.X - landmark.X) < 3.2f * landmark.Size && mark.Z > landmark.Z - 1.8f;

    /// <summary>
    /// Seed 2 is even, so a city is not mirrored. The null battle ends the constructor after Place,
    /// without veil, gates or things.
    /// </summary>
    public static Site City(Region region) =>
        new(region, region.City ?? throw new ArgumentException($"{region.Name} has no city."), 2, null);

    /// <summary>
    /// The order matters. Place needs Parts, random and side; Veil runs after the props but before
    /// Enclose, so the gates keep their full colour; Enclose runs before Strew, so the door is mesh
    /// 0.
    /// </summary>
    Site(Region region, Layout layout, int seed, BattlePlace? battle)
    {
        Region = region;
        Palette = layout.Palette ?? region.Palette;
        Ground = layout.Ground ?? region.Ground;
        random = new(seed + 11);
        side = seed % 2 == 1 ? -1 : 1; // odd spots are mirrored
        for (int i = 0; i < Chunks; i++) Parts[i] = new();
        Place(layout);
        if (battle is null) return;
        foreach (var part in Parts.Append(Far)) Veil(part);
        Enclose(battle.Gate ?? region.Gate);
        Strew(battle.Wares);
    }

    /// <summary>The stage without its painted pictures, its faces sorted by the cameras that see them.</summary>
    public PlaceData Finish()
    {
        var ground = Ground.Grid(7.5f, -9.2f, 12, 50, (x, z) => 0xffffff);
        // the cameras that the game uses most, wherever the hero stands or leaps, and shaken by blows
        Viewpoint[] views = things.Count == 0 ? [Viewpoint.City()]
            : [Viewpoint.Battle(0), Viewpoint.Boss(0), Viewpoint.Battle(0).Move(leap), Viewpoint.Boss(0).Move(leap)];
        // A city camera shifts only from -.6 to .6. A battle has 59 places for the first view and
        // 30 for each of the other three. Visibility.Sort works from these, so a camera that roams
        // farther must be added here.
        var walks = things.Count == 0 ? [Enumerable.Range(-2, 5).Select(i => views[0].Move(new(i * .3f, 0, 0)))]
            : views.Select((view, i) => Along(view, i == 0 ? .6f : 1.2f)).ToArray();
        // Sunlight is stored row by row in z, SunWide bytes to a row, four to the metre and taken
        // at cell centres: the first x is Left + .125.
        return new()
        {
            Light = Region.Light, Air = Region.Air, Ground = ground,
            Halos = [.. halos],
            Contacts = [.. contacts.Where(c => c.Z > PlaceData.Back - c.Radius)],
            Things = [.. things],
            ThingMeshes = [.. thingMeshes.Select(Simplifier.Coarse)],
            Views = views,
            Parts = Visibility.Sort(Parts, ground, walks),
            Sunlight =
            [
                .. from z in Enumerable.Range(0, PlaceData.SunHigh)
                   from x in Enumerable.Range(0, PlaceData.SunWide)
                   select (byte)(255 * Ground.Sun(PlaceData.Left + (x + .5f) / 4,
                       PlaceData.SunBack + (z + .5f) / 4, Region.Light))
            ],
        };
    }

    /// <summary>A camera's places along the whole stage, from its near edge to its far one.</summary>
    static IEnumerable<Viewpoint> Along(Viewpoint view, float step)
    {
        (float high, float deep)[] places = [(0, 0), (.6f, Walk), (0, -Walk), (-.6f, 0), (0, Walk), (0, -Walk)];
        // Takes the six offsets in turn, one for each x, instead of trying all of them at every
        // step.
        int i = 0;
        for (float x = -19; x < 16; x += step, i++)
            yield return view.Move(new(x, places[i % places.Length].high, places[i % places.Length].deep));
    }

    void Place(Layout layout)
    {
        // Must go in while Far is empty, as the indices are copied without an offset.
        var land = Ground.Grid(-5.4f, -44, 74, 200, (x, z) => Hex(Blend(x, z)));
        Far.Vertices.AddRange(land.Vertices); Far.Indices.AddRange(land.Indices);
        var marks = layout.Far is null ? Region.Marks.Concat(layout.Marks) : layout.Marks;
        foreach (var m in marks) m.Prop(this, m.X * side, m.Z, m.Size);
        Row[] rows = layout.Bare ? layout.Rows : [.. Region.Rows, .. layout.Rows];
        foreach (var row in layout.Far is { } far ? rows.Where(row => row.Near > FarFrom).Concat(far) : rows)
        {
            // Joined rows get no looseness, so their pieces stand exactly Every apart.
            float end = row.Far < FarFrom ? 31 : 24, loose = row.Joins ? 0 : row.Every;
            for (float x = -end + Rand(loose * .5f); x < end; x += row.Every)
            {
                // Far is often the lower number; Rand then gets a negative range and draws from
                // Near backwards, as from -17 towards -22.
                float px = x + Rand(loose * .6f), z = row.Near + Rand(row.Far - row.Near);
                // The gap round an opening widens with depth: with Clear 1 it is 1.7 to either
                // side at z -10 and 2.3 at z -20.
                if (Rand(1) > row.Chance || row.Clear > 0 && !Open(px, (1.1f - z * .06f) * row.Clear)) continue;
                // Marks are stored unmirrored while px is already a place on the stage, so side
                // goes on the mark alone.
                if (!row.Joins
                    && layout.Marks.Any(m => MathF.Abs(m.X * side - px) < .9f * m.Size && MathF.Abs(m.Z - z) < .9f))
                    continue;
                row.Prop(this, px, z, row.Small + Rand(row.Big - row.Small));
            }
        }
    }

    /// <summary>Calms what stands behind the path, as high as fighters do. Lights keep their colour.</summary>
    void Veil(MeshBuilder part)
    {
        for (int i = 0; i < part.Vertices.Count; i++)
        {
            var v = part.Vertices[i];
            // Bits 8 to 15 of Material hold the glow; at 255 the veil's strength is 0.
            float glow = (v.Material >> 8 & 255) / 255f;
            var c = Region.Veiled(Unpack(v.Color), v.Pos.Z, v.Pos.Y, 1 - glow);
            v.Color = MeshBuilder.Pack(c.X, c.Y, c.Z, 1);
            part.Vertices[i] = v;
        }
    }

    /// <summary>Gates at both ends, a door in the far one.</summary>
    void Enclose(Prop gate)
    {
        // The last argument is 1 or -1 to tell the two ends apart, where other props get a size.
        gate(this, -PlaceData.GateAt, .2f, 1); gate(this, PlaceData.GateAt, .2f, -1);
        thingMeshes.Add(Region.Door(Palette));
        things.Add(new(0, new(PlaceData.GateAt, 0, .2f), Gates.Turn(-1), false));
    }

    /// <summary>Things to break along the far edge of the path. None stands in another.</summary>
    void Strew(string wares)
    {
        const float first = -13.4f, step = .8f, large = 1.35f;
        var meshes = new Dictionary<char, int>();
        // The right edge of the last thing; it starts so low that the first one keeps its slot.
        float free = float.MinValue;
        for (int i = 0; i < wares.Length; i++)
        {
            char ware = wares[i];
            if (ware == ' ') continue;
            // One mesh for each character, so a and A are built apart and repeats share theirs. A
            // letter must have its entry in Region.Breakables.
            if (!meshes.TryGetValue(ware, out int mesh))
            {
                meshes[ware] = mesh = thingMeshes.Count;
                thingMeshes.Add(Breakables.Shatter(Region.Breakables[char.ToLower(ware) - 'a'](Palette),
                    char.IsUpper(ware) ? large : 1));
            }
            var at = new Vector3(first + i * step + Rand(.12f), 0, -1.95f + Rand(.25f));
            float degrees = Rand(60) - 30;
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            // The thing's extent along x after its turn. If the last thing ends at .5 and this one
            // reaches .5 to its left, a slot at .8 moves to 1.
            var across = thingMeshes[mesh].Vertices.Select(v => v.Pos.X * cos + v.Pos.Z * sin).ToArray();
            at.X = MathF.Max(at.X, free - across.Min());
            free = at.X + across.Max();
            things.Add(new(mesh, at, degrees, true));
        }
    }

    /// <summary>The mean colour about a place: far ground has few points to carry it.</summary>
    Vector3 Blend(float x, float z)
    {
        var sum = Vector3.Zero;
        for (int i = 0; i < 6; i++) sum += Tone(x + (i % 3 - 1) * .11f, z + (i / 3 - .5f) * .25f).AsVector3();
        return sum / 6;
    }

    public float Rand(float to) => random.NextSingle() * to;
    public float Between(float from, float to) => from + random.NextSingle() * (to - from);
    public int Next(int n) => random.Next(n);
    public float Height(float x, float z) => Ground.Height(x, z);
    /// <summary>How high a prop stands: on a slope as deep as its lowest edge.</summary>
    public float Foot(float x, float z, float scale) =>
        MathF.Min(Height(x, z + scale), MathF.Min(Height(x - scale, z), Height(x + scale, z))) - .02f;
    bool Open(float x, float half) => Region.Openings.All(g => MathF.Abs(x - g * side) > half);
    /// <summary>The far strip widens things with distance; this undoes it.</summary>
    public static float Squeeze(float z) => z < FarFrom ? 22.3f / (10.3f - z) : 1;
    /// <summary>
    /// Whatever stands past an end of the stage goes to the first or last chunk.
    /// </summary>
    public MeshBuilder Part(float x, float z) =>
        z < FarFrom ? Far : Parts[Math.Clamp((int)((x - Left) / ChunkWidth), 0, Chunks - 1)];
    public void Contact(float x, float z, float r)
    {
        var contact = new Contact(x, z, r);
        contacts.Add(contact);
        // Reaches farther to the right, away from the sun: x 2 and r 1 span 1.35 to 3.35, slices
        // 37 to 39.
        for (int i = Slice(x - .65f * r); i <= Slice(x + 1.35f * r); i++) (contactsAt[i] ??= []).Add(contact);
    }
    int Slice(float x) => Math.Clamp((int)(x + 36), 0, contactsAt.Length - 1);
    public void Halo(float x, float y, float z, float size, uint color = 0)
    {
        if (z > FarFrom) halos.Add(new(new(x, y, z), size, color == 0 ? Palette.Glow : color));
    }

    /// <summary>The ground's colour with the shade below everything that stands on it.</summary>
    public Vector4 Tone(float x, float z)
    {
        float light = 1;
        // The darkest contact alone counts, so overlapping shade does not add up.
        foreach (var c in contactsAt[Slice(x)] ?? []) light = MathF.Min(light, c.Light(x, z));
        // Engine is spelled out because Contact alone would mean the method here.
        return Engine.Contact.Shade(Ground.Color(x, z, Region.Light), light);
    }

    static Vector3 Unpack(uint color) => new Vector3(color & 255, color >> 8 & 255, color >> 16 & 255) / 255;

    Vector3 Lit(Vector3 c, Vector3 n, float open, float y)
    {
        var l = Region.Light;
        // d runs from 0, facing away from the sun, to 1, facing it. An open of 0 still leaves 35%
        // of the sun's share and 55% of the brightness.
        float d = Vector3.Dot(n, Sun) * .5f + .5f, lit = Step(.46f, .70f, d) * (.35f + .65f * open);
        var light = Vector3.Lerp(Vector3.Lerp(l.ShadeLow, l.ShadeHigh, n.Y * .5f + .5f),
            l.Sun, lit) * (.55f + .45f * open);
        if (l.Under == default) return c * light;
        // Light from below, growing as y falls from 1.9 to -.3. Before the other factors, a face
        // looking straight down gets all of it and one looking up .15.
        float near =
            MathF.Pow(Step(1.9f, -.3f, y), 1.5f) * Math.Clamp(.75f - .6f * n.Y + .2f * n.Z, 0, 1) * (.4f + .6f * open);
        return Vector3.Lerp(c * light, l.Under * (c * 1.3f + new Vector3(.22f)), near);
    }

    /// <summary>Occludes, lights and moves a finished prop into the chunk where it stands.
    /// Glowing parts keep their colour.</summary>
    public void Stand(MeshBuilder prop, float x, float z, float turn = 0, float scale = 1, float contact = 0,
        int voxels = 40, float up = 0)
    {
        // Comes before the loop, which reads the openness from the top byte of the colour. A
        // raised prop is baked without ground.
        AmbientOcclusion.Bake(prop, z < FarFrom ? Math.Min(voxels, 26) : voxels, .9f, ground: up == 0);
        float y = Foot(x, z, scale) + up;
        var rotate = Matrix4x4.CreateRotationY(turn);
        // The squeeze follows the turn, so it acts along the stage however the prop stands. At z
        // -12 it is 22.3 / 22.3 = 1, at -24 about .65.
        var place = Matrix4x4.CreateScale(scale) * rotate * Matrix4x4.CreateScale(Squeeze(z), 1,
            1) * Matrix4x4.CreateTranslation(x, y, z);
        var part = Part(x, z);
        // The prop's indices count from 0 and must be shifted past what the chunk already holds.
        int first = part.Vertices.Count;
        foreach (var v in prop.Vertices)
        {
            var w = v;
            w.Pos = Vector3.Transform(v.Pos, place);
            w.Normal = Vector3.TransformNormal(v.Normal, rotate);
            var c = Unpack(v.Color);
            c = Vector3.Lerp(Lit(c, w.Normal, (v.Color >> 24) / 255f, w.Pos.Y), c, (v.Material >> 8 & 255) / 255f);
            w.Color = MeshBuilder.Pack(c.X, c.Y, c.Z, 1);
            part.Vertices.Add(w);
        }
        part.Indices.AddRange(prop.Indices.Select(i => i + first));
        if (contact > 0) Contact(x, z, contact);
    }

    /// <summary>A ball of leaves: a dark core under small tilted leaf blades that share the ball's normals.</summary>
    public void Clump(Vector3 at, float r, int kind, float detail)
    {
        // Writes straight into the chunk and not through Stand, so it has to colour and squeeze by
        // itself and adds no contact.
        var b = Part(at.X, at.Z);
        var (dark, mid, light) = Palette.Leaves[kind % Palette.Leaves.Length];
        Vector3 Color(Vector3 n, float vary)
        {
            // Both halves meet at mid * .9 where d is .5, so no seam shows.
            float d = Vector3.Dot(n, Sun) * .5f + .5f + vary;
            return d < .5f ? Vector3.Lerp(Rgb(dark) * .72f, Rgb(mid) * .9f, Step(.18f, .5f, d))
                : Vector3.Lerp(Rgb(mid) * .9f, Rgb(light), Step(.56f, .86f, d));
        }
        float squeeze = Squeeze(at.Z), size = .12f + .085f * r;
        b.Paint(dark, sway: .12f);
        int first = b.Vertices.Count;
        b.Ball(at, new(r * .88f * squeeze, r * .74f, r * .88f), 10, 6);
        b.Recolor(first, v => Hex(Color(v.Normal, -.10f) * .9f));
        // r 1 and detail .8 give 200 + 22 = 222 leaves. Once r * r passes 1.3 the blades grow only
        // in size, not in number.
        int leaves = (int)(250 * detail * MathF.Min(r * r, 1.3f)) + 22;
        for (int i = 0; i < leaves; i++)
        {
            // y runs from nearly 1 to nearly -.85, which leaves the underside without blades; the
            // golden angle, 2.39996, spreads them evenly round the ball.
            float y = 1 - 1.85f * (i + .5f) / leaves,
                q = MathF.Sqrt(MathF.Max(0, 1 - y * y)), a = i * 2.39996f + Rand(.5f);
            var n = new Vector3(q * MathF.Cos(a), y, q * MathF.Sin(a));
            if (n.Z < -.35f) continue; // never seen from the stage
            var p = at + n * new Vector3(r, r * .84f, r) * (.88f + Rand(.16f));
            var along = Vector3.Normalize(Vector3.Cross(n, new(Rand(2) - 1, Rand(1) - .2f, Rand(2) - 1)) - n * .1f);
            var across = Vector3.Normalize(Vector3.Cross(n, along)) * size * .42f;
            along *= size;
            p.X = at.X + (p.X - at.X) * squeeze; along.X *= squeeze; across.X *= squeeze;
            uint c = Hex(Color(n, Rand(.22f) - .09f)), tip = Hex(Color(n, Rand(.22f) + .02f));
            // A diamond of four corners, its two side ones lifted along n. The third corner alone
            // takes the tip colour.
            int v = b.AddRaw(p - along, n, c);
            b.AddRaw(p + across + n * size * .18f, n, c);
            b.AddRaw(p + along, n, tip);
            b.AddRaw(p - across + n * size * .18f, n, c);
            b.Indices.AddRange([v, v + 1, v + 2, v, v + 2, v + 3]);
        }
    }
}
