using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>What a figure covers of a picture behind it, as the game draws it: faces that look away leave a hole.
/// </summary>
public static class Outline
{
    /// <summary>As near as a coarse copy is ever seen.</summary>
    const float PixelsPerUnit = 150;
    const int Sides = 8;

    /// <summary>The share of a mesh's picture that a coarser copy leaves open, from the worst side.</summary>
    public static float Lost(MeshData whole, MeshData coarse)
    {
        var (middle, half) = whole.Around();
        int size = (int)(half.Length() * 2 * PixelsPerUnit) + 4;
        bool[] before = new bool[size * size], after = new bool[size * size];
        float worst = 0;
        for (int side = 0; side < Sides; side++)
        {
            // all around, and by turns somewhat from above and from below
            var turn = Matrix4x4.CreateTranslation(-middle) * Matrix4x4.CreateRotationY(MathF.Tau * side / Sides)
                * Matrix4x4.CreateRotationX(side % 2 == 0 ? .35f : -.2f);
            Fill(whole, turn, before, size);
            Fill(coarse, turn, after, size);
            int covered = 0, open = 0;
            for (int i = 0; i < before.Length; i++)
                if (before[i]) { covered++; if (!after[i]) open++; }
            if (covered > 0) worst = MathF.Max(worst, open / (float)covered);
        }
        return worst;
    }

    static void Fill(MeshData mesh, in Matrix4x4 turn, bool[] picture, int size)
    {
        Array.Clear(picture);
        var points = new Vector2[mesh.Vertices.Count];
        for (int i = 0; i < points.Length; i++)
        {
            var p = Vector3.Transform(mesh.Vertices[i].Pos, turn) * PixelsPerUnit;
            points[i] = new(p.X + size / 2f, p.Y + size / 2f);
        }
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            Vector2 a = points[mesh.Indices[i]], b = points[mesh.Indices[i + 1]], c = points[mesh.Indices[i + 2]];
            if (Cross(b - a, c - a) <= 0) continue;
            var (low, high) = (Vector2.Min(a, Vector2.Min(b, c)), Vector2.Max(a, Vector2.Max(b, c)));
            for (int y = (int)MathF.Ceiling(low.Y - .5f); y + .5f <= high.Y; y++)
                for (int x = (int)MathF.Ceiling(low.X - .5f); x + .5f <= high.X; x++)
                {
                    var p = new Vector2(x + .5f, y + .5f);
                    if (Cross(b - a, p - a) >= 0 && Cross(c - b, p - b) >= 0 && Cross(a - c, p - c) >= 0)
                        picture[y * size + x] = true;
                }
        }
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
