/*
 * Marks the grid cells touched by triangles, then sends 20 evenly spread rays from each vertex and
 * weighs them by their angle to the normal. A ray blocked early counts as darker, and ground makes
 * everything below y = 0 block as well. Run it once positions, normals and indices are final,
 * since vertices are rewritten in place from them.
 */
using System.Numerics;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Bakes ambient occlusion into the vertex colours' alpha by marching rays through a voxel
/// copy of the mesh.</summary>
public static class AmbientOcclusion
{
    public static void Bake(MeshBuilder mesh, int size = 56, float strength = 1, bool ground = false)
    {
        var v = mesh.Vertices;
        Vector3 min = new(1e9f), max = new(-1e9f);
        foreach (var p in v) { min = Vector3.Min(min, p.Pos); max = Vector3.Max(max, p.Pos); }
        var extent = max - min;
        float cell = MathF.Max(extent.X, MathF.Max(extent.Y, extent.Z)) / size;
        int nx = (int)(extent.X / cell) + 2, ny = (int)(extent.Y / cell) + 2, nz = (int)(extent.Z / cell) + 2;
        var solid = new bool[nx * ny * nz];
        int Cell(Vector3 p)
        {
            int x = (int)((p.X - min.X) / cell), y = (int)((p.Y - min.Y) / cell), z = (int)((p.Z - min.Z) / cell);
            return x < 0 || y < 0 || z < 0 || x >= nx || y >= ny || z >= nz ? -1 : (y * nz + z) * nx + x;
        }
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            Vector3 a = v[mesh.Indices[i]].Pos, b = v[mesh.Indices[i + 1]].Pos - a, c = v[mesh.Indices[i + 2]].Pos - a;
            // Samples lie under .67 cell apart along both edges, so large triangles leave no
            // holes: an edge of 4 cells gives n = 7.
            int n = (int)(MathF.Max(b.Length(), c.Length()) / cell * 1.5f) + 1;
            for (int s = 0; s <= n; s++)
                for (int t = 0; s + t <= n; t++) solid[Cell(a + b * s / n + c * t / n)] = true;
        }
        var rays = new Vector3[20];
        for (int i = 0; i < rays.Length; i++)
        {
            float y = 1 - 2 * (i + .5f) / rays.Length, r = MathF.Sqrt(1 - y * y), a = i * 2.39996f;
            rays[i] = new(r * MathF.Cos(a), y, r * MathF.Sin(a));
        }
        for (int i = 0; i < v.Count; i++)
        {
            var p = v[i];
            float open = 0, total = 0;
            foreach (var ray in rays)
            {
                float cos = Vector3.Dot(ray, p.Normal);
                if (cos < .15f) continue;
                total += cos;
                float light = 1;
                for (int s = 0; s < 10; s++)
                {
                    // Starting 1.6 cells off the surface stops a vertex from being shaded by its
                    // own triangles.
                    var q = p.Pos + p.Normal * cell * 1.6f + ray * cell * (s + .5f);
                    int at = Cell(q);
                    if (at >= 0 && solid[at] || ground && q.Y < 0) { light = s / 10f; break; }
                }
                open += cos * light;
            }
            float ao = total > 0 ? 1 - (1 - open / total) * strength : 1;
            // Only the top byte changes; the colour below it is kept.
            p.Color = p.Color & 0xffffff | (uint)(Math.Clamp(ao, 0, 1) * 255) << 24;
            v[i] = p;
        }
    }
}
