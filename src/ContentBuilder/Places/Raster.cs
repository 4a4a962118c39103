using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Places;

/// <summary>Finds which face lies in front at each pixel of a picture.</summary>
public sealed class Raster(int width, int height)
{
    /// <summary>Number of the face in front, 0 for none.</summary>
    public readonly int[] Faces = new int[width * height];
    readonly float[] depths = new float[width * height];
    Vector3[] placed = [];

    public void Clear() { Array.Clear(Faces); Array.Clear(depths); }

    /// <summary>Place gives a corner's pixel and its nearness (more is nearer, 0 and below is not
    /// drawn). Faces are numbered from first + 1; a first below 0 only hides.</summary>
    public void Draw(MeshData mesh, int first, Func<Vector3, Vector3> place)
    {
        if (placed.Length < mesh.Vertices.Count) placed = new Vector3[mesh.Vertices.Count];
        for (int i = 0; i < mesh.Vertices.Count; i++) placed[i] = place(mesh.Vertices[i].Pos);
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            Vector3 a = placed[mesh.Indices[i]], b = placed[mesh.Indices[i + 1]], c = placed[mesh.Indices[i + 2]];
            if (a.Z > 0 && b.Z > 0 && c.Z > 0) Fill(a, b, c, first < 0 ? 0 : first + i / 3 + 1);
        }
    }

    /// <summary>A face's colour at a pixel, between those of its corners, of which place and colour
    /// are given.</summary>
    public static Vector3 Blend(MeshData mesh, int face, Vector3[] placed, Vector3[] colors, float x, float y)
    {
        int i = mesh.Indices[face * 3], j = mesh.Indices[face * 3 + 1], k = mesh.Indices[face * 3 + 2];
        Vector3 a = placed[i], b = placed[j] - a, c = placed[k] - a;
        float area = b.X * c.Y - c.X * b.Y, px = x - a.X, py = y - a.Y;
        float u = Math.Clamp((px * c.Y - c.X * py) / area, 0, 1), v = Math.Clamp((b.X * py - px * b.Y) / area, 0, 1);
        return colors[i] + (colors[j] - colors[i]) * u + (colors[k] - colors[i]) * v;
    }

    void Fill(Vector3 a, Vector3 b, Vector3 c, int face)
    {
        if (b.Y < a.Y) (a, b) = (b, a);
        if (c.Y < a.Y) (a, c) = (c, a);
        if (c.Y < b.Y) (b, c) = (c, b);
        float area = (b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y);
        if (MathF.Abs(area) < 1e-6f) return;
        // nearness changes evenly over the picture
        float alongX = ((b.Z - a.Z) * (c.Y - a.Y) - (c.Z - a.Z) * (b.Y - a.Y)) / area,
            alongY = ((c.Z - a.Z) * (b.X - a.X) - (b.Z - a.Z) * (c.X - a.X)) / area;
        int top = Math.Max(0, (int)MathF.Ceiling(a.Y - .5f)),
            bottom = Math.Min(height - 1, (int)MathF.Ceiling(c.Y - .5f) - 1);
        for (int y = top; y <= bottom; y++)
        {
            float py = y + .5f, x0 = a.X + (c.X - a.X) * (py - a.Y) / (c.Y - a.Y);
            float x1 = py < b.Y ? a.X + (b.X - a.X) * (py - a.Y) / (b.Y - a.Y)
                : b.X + (c.X - b.X) * (py - b.Y) / (c.Y - b.Y);
            if (x1 < x0) (x0, x1) = (x1, x0);
            int left = Math.Max(0, (int)MathF.Ceiling(x0 - .5f)),
                right = Math.Min(width - 1, (int)MathF.Ceiling(x1 - .5f) - 1);
            float near = a.Z + alongX * (left + .5f - a.X) + alongY * (py - a.Y);
            for (int x = left, i = y * width + left; x <= right; x++, i++, near += alongX)
                if (near > depths[i]) (depths[i], Faces[i]) = (near, face);
        }
    }
}
