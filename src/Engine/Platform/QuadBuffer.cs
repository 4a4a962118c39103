using Raylib_cs;

namespace Brightmere.Engine;

/// <summary>Quads that are written anew each frame and drawn in one call. A corner's first attribute is at its start,
/// the others follow without gaps.</summary>
public sealed unsafe class QuadBuffer<TCorner> where TCorner : unmanaged
{
    public readonly int Max;
    /// <summary>Four for each quad.</summary>
    public readonly TCorner[] Corners;
    readonly uint array, buffer, indices;

    /// <summary>Attributes: how many values each has, and whether they are bytes (0 to 1 in the shader) instead
    /// of floats.</summary>
    public QuadBuffer(int max, params (int values, bool bytes)[] attributes)
    {
        Max = max; Corners = new TCorner[max * 4];
        array = Rlgl.LoadVertexArray(); Rlgl.EnableVertexArray(array);
        buffer = Rlgl.LoadVertexBuffer(null, Corners.Length * sizeof(TCorner), true);
        int offset = 0;
        for (uint i = 0; i < attributes.Length; i++)
        {
            var (values, bytes) = attributes[i];
            Rlgl.SetVertexAttribute(i, values, bytes ? Gpu.Bytes : Gpu.Floats, bytes, sizeof(TCorner), offset);
            Rlgl.EnableVertexAttribute(i);
            offset += values * (bytes ? 1 : 4);
        }
        var all = new ushort[max * 6];
        for (int i = 0; i < max; i++) for (int k = 0; k < 6; k++) all[i * 6 + k] = (ushort)(i * 4 + "012023"[k] - '0');
        fixed (ushort* q = all) indices = Rlgl.LoadVertexBufferElement(q, all.Length * 2, false);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Takes quads kept elsewhere, at most Max of them.</summary>
    public void Fill(ReadOnlySpan<TCorner> corners)
    {
        fixed (TCorner* c = corners) Rlgl.UpdateVertexBuffer(buffer, c, corners.Length * sizeof(TCorner), 0);
    }
    public void Fill(int quads) => Fill(Corners.AsSpan(0, quads * 4));
    public void Draw(int quads) { Rlgl.EnableVertexArray(array); Rlgl.DrawVertexArrayElements(0, quads * 6, null); }
    public void Unload()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(buffer);
        Rlgl.UnloadVertexBuffer(indices);
    }
}
