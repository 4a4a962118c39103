/*
 * Packs a place into one Brotli stream and builds it again from there. Write and Read go through
 * the same order: mark, JSON description, far picture, ground mesh, thing meshes, scenery parts.
 * Nothing in the stream names its sections, so a change to one side needs the same change on the
 * other. Read starts decoding pictures on other threads while it goes on through the meshes, then
 * waits for them before FinishGround.
 */
using System.IO.Compression;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Brightmere.Engine;

/// <summary>The file of a place: its description, its meshes packed small, and the far picture.</summary>
public static class PlaceFile
{
    const uint Mark = 0x31475453;
    /// <summary>
    /// Vectors hold X, Y and Z in fields, which the serializer skips by default.
    /// </summary>
    static readonly JsonSerializerOptions json = new() { IncludeFields = true };

    /// <summary>Far is the encoded far picture.</summary>
    public static void Write(Stream to, PlaceData stage, byte[] far)
    {
        using var packed = new BrotliStream(to, CompressionLevel.Optimal, leaveOpen: true);
        using var w = new BinaryWriter(packed);
        w.Write(Mark);
        Bytes(w, JsonSerializer.SerializeToUtf8Bytes(stage, json));
        Bytes(w, far);
        Mesh(w, stage.Ground);
        w.Write(stage.ThingMeshes.Length);
        foreach (var mesh in stage.ThingMeshes) Mesh(w, mesh);
        // No count goes before the parts: Read expects exactly PlaceData.Chunks of them.
        foreach (var part in stage.Parts) Part(w, part);
    }

    /// <summary>Paint gives a shared picture's pixels by its name. The pictures are unpacked side by side.</summary>
    public static PlaceData Read(Stream from, Func<string, byte[]> paint)
    {
        // Disposing the reader also closes the caller's stream, whereas Write leaves its stream
        // open.
        using var r = new BinaryReader(new BrotliStream(from, CompressionMode.Decompress));
        if (r.ReadUInt32() != Mark) throw new InvalidDataException("this is no stage");
        var stage = JsonSerializer.Deserialize<PlaceData>(Bytes(r), json)!;
        // Both calls of paint may run at once on pool threads, so it must bear that.
        var ground = Task.Run(() => paint(stage.GroundPicture).ToArray());
        var sky = Task.Run(() => paint(stage.SkyPicture));
        // Taken out here, not in the task: only this thread may move the reader on.
        byte[] packed = Bytes(r);
        var far = Task.Run(() => Picture.Decode(packed, premultiplied: true));
        stage.Ground = Mesh(r);
        stage.ThingMeshes = new MeshData[r.ReadInt32()];
        for (int i = 0; i < stage.ThingMeshes.Length; i++) stage.ThingMeshes[i] = Mesh(r);
        stage.Parts = new SceneryPart[PlaceData.Chunks];
        for (int i = 0; i < stage.Parts.Length; i++) stage.Parts[i] = Part(r);
        (stage.GroundPixels, stage.SkyPixels, stage.FarPixels) =
            (ground.GetAwaiter().GetResult(), sky.GetAwaiter().GetResult(), far.GetAwaiter().GetResult());
        stage.FinishGround();
        return stage;
    }

    static void Bytes(BinaryWriter w, byte[] bytes) { w.Write(bytes.Length); w.Write(bytes); }
    static byte[] Bytes(BinaryReader r) => r.ReadBytes(r.ReadInt32());

    static void Mesh(BinaryWriter w, MeshData mesh)
    {
        w.Write(mesh.Vertices.Count); w.Write(mesh.Indices.Count);
        // Vertices go out as they lie in memory, so the vertex's field layout is part of the file
        // format.
        w.Write(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(mesh.Vertices)));
        Indices(w, mesh.Indices);
    }

    static MeshData Mesh(BinaryReader r)
    {
        var mesh = new MeshData();
        CollectionsMarshal.SetCount(mesh.Vertices, r.ReadInt32());
        CollectionsMarshal.SetCount(mesh.Indices, r.ReadInt32());
        r.BaseStream.ReadExactly(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(mesh.Vertices)));
        Indices(r, mesh.Indices);
        return mesh;
    }

    /// <summary>Scenery needs only place, colour and sway, each kind of value together: that packs best.</summary>
    static void Part(BinaryWriter w, SceneryPart part)
    {
        var v = part.Mesh.Vertices;
        w.Write(v.Count);
        w.Write(part.Mesh.Indices.Count);
        w.Write(part.Seen.Length);
        foreach (int faces in part.Seen) w.Write(faces);
        // Part's reader stops at the same point, so an empty part has no box, planes or indices.
        if (v.Count == 0) return;
        Vector3 min = v[0].Pos, max = min;
        foreach (var p in v) { min = Vector3.Min(min, p.Pos); max = Vector3.Max(max, p.Pos); }
        foreach (var corner in (ReadOnlySpan<Vector3>)[min, max])
        {
            w.Write(corner.X);
            w.Write(corner.Y);
            w.Write(corner.Z);
        }
        // A flat axis would otherwise divide zero by zero.
        var span = Vector3.Max(max - min, new(1e-6f));
        for (int axis = 0; axis < 3; axis++)
        {
            // Each axis becomes 16 bits within the box, high bytes of all vertices first, then low
            // ones. From 0 to 10, 2.5 gives 16384: bytes 64 and 0.
            foreach (var p in v) w.Write((byte)((int)((p.Pos[axis] - min[axis]) / span[axis] * 65535 + .5f) >> 8));
            foreach (var p in v) w.Write((byte)(int)((p.Pos[axis] - min[axis]) / span[axis] * 65535 + .5f));
        }
        // The top byte of the colour is dropped; reading sets it to 255.
        for (int shift = 0; shift < 24; shift += 8) foreach (var p in v) w.Write((byte)(p.Color >> shift));
        foreach (var p in v) w.Write((byte)(p.Material >> 24));
        Indices(w, part.Mesh.Indices);
    }

    static SceneryPart Part(BinaryReader r)
    {
        int count = r.ReadInt32(), indices = r.ReadInt32();
        var seen = new int[r.ReadInt32()];
        for (int i = 0; i < seen.Length; i++) seen[i] = r.ReadInt32();
        var mesh = new MeshData();
        if (count == 0) return new(mesh, seen);
        Vector3 Corner() => new(r.ReadSingle(), r.ReadSingle(), r.ReadSingle());
        // The same lower limit as in writing, or flat axes would scale differently.
        Vector3 min = Corner(), span = Vector3.Max(Corner() - min, new(1e-6f)) / 65535;
        // Ten planes of count bytes: six for position, three for colour, one for material.
        var planes = r.ReadBytes(count * 10);
        byte Plane(int plane, int i) => planes[plane * count + i];
        // Sizes come before the span, since growing a list may replace its memory.
        CollectionsMarshal.SetCount(mesh.Vertices, count); CollectionsMarshal.SetCount(mesh.Indices, indices);
        var v = CollectionsMarshal.AsSpan(mesh.Vertices);
        for (int i = 0; i < count; i++)
            v[i] = new()
            {
                Pos = min + span * new Vector3(Plane(0, i) << 8 | Plane(1, i), Plane(2, i) << 8 | Plane(3, i),
                    Plane(4, i) << 8 | Plane(5, i)),
                Color = Plane(6, i) | (uint)Plane(7, i) << 8 | (uint)Plane(8, i) << 16 | 0xff000000,
                Material = (uint)Plane(9, i) << 24,
            };
        Indices(r, mesh.Indices);
        return new(mesh, seen);
    }

    /// <summary>Counted back from the next corner that no face has used yet: mostly small numbers.</summary>
    static void Indices(BinaryWriter w, List<int> indices)
    {
        // Corners 0 1 2 0 2 3 become 0 0 0 3 1 0. An index beyond next gives a negative number,
        // which takes five bytes but still reads back.
        int next = 0;
        foreach (int i in indices) { w.Write7BitEncodedInt(next - i); next = Math.Max(next, i + 1); }
    }

    static void Indices(BinaryReader r, List<int> indices)
    {
        int next = 0;
        foreach (ref int i in CollectionsMarshal.AsSpan(indices))
        {
            // Needs the indices before it decoded already, so it can't start midway.
            i = next - r.Read7BitEncodedInt();
            next = Math.Max(next, i + 1);
        }
    }
}
