/*
 * Turns figure models and wardrobes into packed binary files and back. Pack and Unpack handle the
 * frame: the plain bytes of Mark, then one Brotli stream with the rest. Inside it the Put
 * overloads write the fields, and a reader method for the same type takes them back. Nothing in
 * the stream names a field, so both sides must keep the same order, types and widths; lists carry
 * their count in front. Mesh positions, normals and turns are rounded to small integers, so what
 * is read back is close to what was written, not equal to it.
 */
using System.IO.Compression;
using System.Numerics;

namespace Brightmere.Engine;

/// <summary>Reads and writes the files of figures and wardrobes. A reader needs no window,
/// so any thread may load.</summary>
public static class FigureFile
{
    /// <summary>
    /// The bone count isn't stored, and bones are written as their enum numbers. Adding, removing
    /// or reordering names in Bone changes what existing files mean, so Mark must change with it
    /// for them to be refused.
    /// </summary>
    const int Bones = (int)Bone.Count;
    /// <summary>Its last letter is the version.</summary>
    static ReadOnlySpan<byte> Mark => "BMFG1"u8;

    public static void Write(Stream file, FigureModel model) => Pack(file, w => Put(w, model));
    public static FigureModel Read(Stream file) => Unpack(file, Model);

    public static void WriteWardrobe(Stream file, Wardrobe wardrobe) => Pack(file, w =>
    {
        Put(w, wardrobe.Body);
        Put(w, wardrobe.Parts, Put);
        // Part numbers go out as bytes, here and for weapons, so they must stay below 256. The
        // order of outfits matters too: Wardrobe.Dress takes its default costume and mask from the
        // first key.
        Put(w, wardrobe.Outfits, (w, o) => { w.Write(o.Key); Put(w, o.Value, (w, i) => w.Write((byte)i)); });
        Put(w, wardrobe.Weapons, (w, a) =>
        {
            w.Write(a.Key);
            w.Write((byte)a.Value.Part);
            w.Write((byte)a.Value.Blade);
            w.Write(a.Value.Reach);
            w.Write(a.Value.Trail);
        });
    });

    /// <summary>
    /// The dictionaries are rebuilt to ignore case, so two names that differ merely in case make
    /// ToDictionary throw.
    /// </summary>
    public static Wardrobe ReadWardrobe(Stream file) => Unpack(file, r => new Wardrobe
    {
        Body = Model(r),
        Parts = Many(r, Mesh),
        Outfits = Many(r, r => (name: r.ReadString(), parts: Many(r, r => (int)r.ReadByte())))
            .ToDictionary(o => o.name, o => o.parts, StringComparer.OrdinalIgnoreCase),
        Weapons = Many(r, r => (name: r.ReadString(),
            arms: new Armament(r.ReadByte(), (Blade)r.ReadByte(), r.ReadSingle(), r.ReadUInt32())))
            .ToDictionary(a => a.name, a => a.arms, StringComparer.OrdinalIgnoreCase),
    });

    static void Pack(Stream file, Action<BinaryWriter> write)
    {
        // Mark stays outside the packing, so Unpack can check it before it decompresses anything.
        file.Write(Mark);
        // The file stays open for the caller. The writer is disposed before this stream, so its
        // last bytes get in before the packing is finished.
        using var packed = new BrotliStream(file, CompressionLevel.Optimal, leaveOpen: true);
        using var writer = new BinaryWriter(packed);
        write(writer);
    }

    static T Unpack<T>(Stream file, Func<BinaryReader, T> read)
    {
        Span<byte> head = stackalloc byte[Mark.Length];
        // Throws EndOfStreamException when the file is shorter than the mark.
        file.ReadExactly(head);
        if (!head.SequenceEqual(Mark)) throw new InvalidDataException("not a figure of this version");
        var all = new MemoryStream();
        using (var packed = new BrotliStream(file, CompressionMode.Decompress, leaveOpen: true)) packed.CopyTo(all);
        all.Position = 0;
        return read(new(all));
    }

    static void Put<T>(BinaryWriter w, IReadOnlyCollection<T> items, Action<BinaryWriter, T> put)
    {
        w.Write(items.Count);
        foreach (var item in items) put(w, item);
    }
    static T[] Many<T>(BinaryReader r, Func<BinaryReader, T> read)
    {
        var items = new T[r.ReadInt32()];
        for (int i = 0; i < items.Length; i++) items[i] = read(r);
        return items;
    }

    static void Put(BinaryWriter w, Vector3 v) { w.Write(v.X); w.Write(v.Y); w.Write(v.Z); }
    static Vector3 Place(BinaryReader r) => new(r.ReadSingle(), r.ReadSingle(), r.ReadSingle());
    static void Put(BinaryWriter w, Quaternion q)
    {
        w.Write(Short(q.X));
        w.Write(Short(q.Y));
        w.Write(Short(q.Z));
        w.Write(Short(q.W));
    }
    /// <summary>
    /// Normalize also undoes the scale of Short, so no division by 32767 is needed: the identity is
    /// stored as 0, 0, 0, 32767 and comes back with a W of 1.
    /// </summary>
    static Quaternion Turn(BinaryReader r) =>
        Quaternion.Normalize(new(r.ReadInt16(), r.ReadInt16(), r.ReadInt16(), r.ReadInt16()));
    /// <summary>
    /// Maps -1..1 to -32767..32767; .5 gives 16383.5, which rounds to 16384. The clamp keeps a
    /// value slightly outside the range from wrapping round in the cast.
    /// </summary>
    static short Short(float v) => (short)MathF.Round(Math.Clamp(v, -1, 1) * short.MaxValue);

    static void Put(BinaryWriter w, FigureModel m)
    {
        w.Write(m.Name);
        for (int i = 0; i < Bones; i++) { Put(w, m.Rest[i]); w.Write((byte)m.Holders[i]); w.Write((byte)m.Order[i]); }
        Put(w, m.Limbs, (w, l) => { w.Write((byte)l.From); w.Write((byte)l.To); w.Write(l.Thick); });
        Put(w, m.Cloths, (w, c) => { w.Write((byte)c.First); w.Write((byte)c.Holder); w.Write(c.Clear); });
        foreach (float v in (ReadOnlySpan<float>)[m.Size, m.HeadSize, m.Girth, m.Pace, m.Reach]) w.Write(v);
        w.Write((byte)m.Blade); w.Write(m.Trail); w.Write(m.Handed);
        Put(w, m.Mesh);
        // The keys aren't written; Model makes them again from the clips' names.
        Put(w, m.Clips.Values, Put);
        // This flag ends the recursion: an angry model follows whole, with a flag of its own.
        w.Write(m.Angry != null);
        if (m.Angry != null) Put(w, m.Angry);
    }

    static FigureModel Model(BinaryReader r)
    {
        string name = r.ReadString();
        var (rest, holders, order) = (new Vector3[Bones], new Bone[Bones], new Bone[Bones]);
        for (int i = 0; i < Bones; i++)
            (rest[i], holders[i], order[i]) = (Place(r), (Bone)r.ReadByte(), (Bone)r.ReadByte());
        var limbs = Many(r, r => new Limb((Bone)r.ReadByte(), (Bone)r.ReadByte(), r.ReadSingle()));
        var cloths = Many(r, r => new Cloth((Bone)r.ReadByte(), (Bone)r.ReadByte(), r.ReadSingle()));
        // Initializers run in the order they are written, and each read moves the stream on, so
        // reordering these lines breaks loading.
        return new()
        {
            Name = name, Rest = rest, Holders = holders, Order = order, Limbs = limbs, Cloths = cloths,
            Size = r.ReadSingle(), HeadSize = r.ReadSingle(), Girth = r.ReadSingle(),
            Pace = r.ReadSingle(), Reach = r.ReadSingle(),
            Blade = (Blade)r.ReadByte(), Trail = r.ReadUInt32(), Handed = r.ReadBoolean(), Mesh = Mesh(r),
            Clips = Many(r, Clip).ToDictionary(c => c.Name, StringComparer.OrdinalIgnoreCase),
            Angry = r.ReadBoolean() ? Model(r) : null,
        };
    }

    static void Put(BinaryWriter w, FigureClip c)
    {
        w.Write(c.Name); w.Write(c.Length); w.Write((byte)c.WrapMode);
        Put(w, c.Events, (w, e) =>
        {
            w.Write(e.Time);
            w.Write(e.Name);
            // Arguments come back as boxed floats whatever number type they had: an int 3 returns
            // as 3f.
            Put(w, e.Arguments, (w, a) => w.Write(Convert.ToSingle(a)));
        });
        Put(w, c.Times, (w, t) => w.Write(t));
        Put(w, c.Tall, (w, t) => w.Write(t));
        // Each track has its own count, because a still bone holds one value and a moving one a
        // value for each time; FigureClip.Sample tells them apart by that length.
        for (int i = 0; i < Bones; i++) { Put(w, c.Places[i], Put); Put(w, c.Sizes[i], Put); Put(w, c.Turns[i], Put); }
    }

    static FigureClip Clip(BinaryReader r)
    {
        var (name, length, wrap) = (r.ReadString(), r.ReadSingle(), (WrapMode)r.ReadByte());
        var events = Many(r,
            r => new AnimationEvent(r.ReadSingle(), r.ReadString(), Many(r, r => (object)r.ReadSingle())));
        var (times, tall) = (Many(r, r => r.ReadSingle()), Many(r, r => r.ReadSingle()));
        var (places, sizes, turns) = (new Vector3[Bones][], new Vector3[Bones][], new Quaternion[Bones][]);
        for (int i = 0; i < Bones; i++)
            (places[i], sizes[i], turns[i]) = (Many(r, Place), Many(r, Place), Many(r, Turn));
        return new(name, length)
        {
            WrapMode = wrap, Events = events, Times = times, Tall = tall, Places = places, Sizes = sizes, Turns = turns
        };
    }

    static void Put(BinaryWriter w, FigureMesh m) { Put(w, m.NearData); Put(w, m.DistantData); }
    static FigureMesh Mesh(BinaryReader r) => new(Data(r), Data(r));

    /// <summary>Values of one kind stand together, which packs better.</summary>
    static void Put(BinaryWriter w, MeshData m)
    {
        // The largest coordinate scales the rest into -1..1 for Short. The appended .001 keeps Max
        // from throwing on an empty mesh and the division from meeting zero.
        float reach = m.Vertices.Select(
            v => MathF.Max(MathF.Abs(v.Pos.X), MathF.Max(MathF.Abs(v.Pos.Y), MathF.Abs(v.Pos.Z)))).Append(.001f).Max();
        w.Write(m.Vertices.Count); w.Write(m.Indices.Count); w.Write(reach);
        for (int k = 0; k < 3; k++) foreach (var v in m.Vertices) w.Write(Short(v.Pos[k] / reach));
        for (int k = 0; k < 3; k++) foreach (var v in m.Vertices) w.Write((sbyte)MathF.Round(v.Normal[k] * 127));
        foreach (var v in m.Vertices) w.Write(v.Color);
        foreach (var v in m.Vertices) w.Write(v.Material);
        foreach (var v in m.Vertices) w.Write(v.Skin);
        foreach (var v in m.Vertices) w.Write(v.Hull);
        int last = 0;
        // Stores the step from the index before, cut to 16 bits. From 0 to 40000 it is -25536, and
        // Data's cast to ushort turns that into 40000 again; this holds for indices up to 65535.
        foreach (int i in m.Indices) { w.Write((short)(i - last)); last = i; }
    }

    static MeshData Data(BinaryReader r)
    {
        var (count, corners, reach) = (r.ReadInt32(), r.ReadInt32(), r.ReadSingle() / short.MaxValue);
        // An array lets the loops fill fields of the structs in place, which a list's indexer
        // would not.
        var all = new Vertex[count];
        for (int k = 0; k < 3; k++) for (int i = 0; i < count; i++) all[i].Pos[k] = r.ReadInt16() * reach;
        for (int k = 0; k < 3; k++) for (int i = 0; i < count; i++) all[i].Normal[k] = r.ReadSByte() / 127f;
        for (int i = 0; i < count; i++) all[i].Color = r.ReadUInt32();
        for (int i = 0; i < count; i++) all[i].Material = r.ReadUInt32();
        for (int i = 0; i < count; i++) all[i].Skin = r.ReadUInt32();
        for (int i = 0; i < count; i++) all[i].Hull = r.ReadUInt32();
        var mesh = new MeshData();
        mesh.Vertices.AddRange(all);
        mesh.Indices.Capacity = corners;
        for (int i = 0, last = 0; i < corners; i++) mesh.Indices.Add(last = (ushort)(last + r.ReadInt16()));
        return mesh;
    }
}
