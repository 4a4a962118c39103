/*
 * Uploads a mesh once and draws it by index, either whole, only its first faces, or only the faces
 * that carry an outline. The constructor checks the indices and hands them with the vertices to
 * Load, which records buffers and attribute layout in a vertex array. An outlined mesh gets a
 * second array with its own indices over the same vertex buffer, so Unload frees that buffer once.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brightmere.Engine;

/// <summary>A mesh in video memory. Indices are 16 bits wide, as rlgl draws them.</summary>
public sealed unsafe class GpuMesh
{
    readonly uint array, points, corners;
    readonly uint hullArray, hullCorners;
    /// <summary>
    /// Both count indices, three for each face. hullCount stays 0 without an outline, and DrawHull
    /// then does nothing.
    /// </summary>
    readonly int count, hullCount;
    public readonly int VertexCount;

    /// <summary>An outlined mesh also knows which of its faces draw an outline.</summary>
    public GpuMesh(MeshData mesh, bool outlined = false)
    {
        var vertices = CollectionsMarshal.AsSpan(mesh.Vertices);
        VertexCount = vertices.Length;
        // With 65535 vertices the highest index is 65534, so the casts to ushort below lose
        // nothing.
        if (VertexCount > 65535) throw new ArgumentException($"{VertexCount} vertices are too many for one mesh");
        count = mesh.Indices.Count;
        // the driver would read behind the mesh's end, which may end the game
        foreach (int corner in mesh.Indices)
            if ((uint)corner >= VertexCount)
                throw new InvalidDataException($"a face names vertex {corner}, and there are {VertexCount}");
        fixed (Vertex* v = vertices) (array, points, corners) = Load(0, v, [.. mesh.Indices.Select(i => (ushort)i)]);
        if (!outlined) return;
        var inked = mesh.Inked();
        hullCount = inked.Length;
        (hullArray, _, hullCorners) = Load(points, null, inked);
    }

    (uint array, uint points, uint corners) Load(uint shared, Vertex* vertices, ushort[] indices)
    {
        // A shared id of 0 means that the vertices still have to go up; any other id is bound and
        // reused, and the vertices pointer isn't read.
        uint array = Rlgl.LoadVertexArray(), buffer = shared;
        Rlgl.EnableVertexArray(array);
        if (shared == 0) buffer = Rlgl.LoadVertexBuffer(vertices, VertexCount * sizeof(Vertex), false);
        else Rlgl.EnableVertexBuffer(shared);
        // Each attribute starts where the one before ends: three floats fill bytes 0 to 11, so the
        // next begins at 12. A change to Vertex must be repeated here.
        Attribute(0, 3, Gpu.Floats, 0);
        Attribute(1, 3, Gpu.Floats, 12);
        Attribute(2, 4, Gpu.Bytes, 24);
        Attribute(3, 4, Gpu.Bytes, 28);
        Attribute(4, 4, Gpu.Bytes, 32, unit: false); Attribute(5, 4, Gpu.Bytes, 36);
        uint elements;
        fixed (ushort* i = indices) elements = Rlgl.LoadVertexBufferElement(i, indices.Length * 2, false);
        Rlgl.DisableVertexArray();
        return (array, buffer, elements);
    }

    static void Attribute(uint at, int n, int type, int offset, bool unit = true)
    { Rlgl.SetVertexAttribute(at, n, type, unit, sizeof(Vertex), offset); Rlgl.EnableVertexAttribute(at); }

    /// <summary>One triangle that covers the whole target.</summary>
    public static GpuMesh Screen()
    {
        var b = new MeshData();
        // The long side runs from (3, -1) to (-1, 3) through (1, 1), so the square from -1 to 1
        // lies wholly inside.
        b.AddRaw(new(-1, -1, 0), default, 0); b.AddRaw(new(3, -1, 0), default, 0); b.AddRaw(new(-1, 3, 0), default, 0);
        b.Indices.AddRange([0, 1, 2]);
        return new(b);
    }

    public void Unload()
    {
        Rlgl.UnloadVertexArray(array); Rlgl.UnloadVertexBuffer(points); Rlgl.UnloadVertexBuffer(corners);
        if (hullArray != 0) { Rlgl.UnloadVertexArray(hullArray); Rlgl.UnloadVertexBuffer(hullCorners); }
    }

    public void DrawHull()
    {
        if (hullCount > 0) { Rlgl.EnableVertexArray(hullArray); Rlgl.DrawVertexArrayElements(0, hullCount, null); }
    }
    /// <summary>Draws only the first so many faces.</summary>
    public void Draw(int triangles)
    {
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArrayElements(0, triangles * 3, null);
    }
    public void Draw() { Rlgl.EnableVertexArray(array); Rlgl.DrawVertexArrayElements(0, count, null); }
}
