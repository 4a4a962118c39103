using System.Numerics;
using Brightmere.ContentBuilder.Places;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Tests;

public class VisibilityTests
{
    static void Sheet(MeshData mesh, float x, float y, float z, float half)
    {
        int first = mesh.Vertices.Count;
        foreach (var (dx, dy) in new[] { (-1, -1), (1, -1), (1, 1), (-1, 1) })
            mesh.AddRaw(new(x + dx * half, y + dy * half, z), Vector3.UnitZ, 0);
        mesh.Indices.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
    }

    [Fact]
    public void Faces_behind_a_wall_come_last_but_stay()
    {
        var part = new MeshData();
        Sheet(part, 0, 1, -6, .3f);    // hidden from the front
        Sheet(part, 0, 1, -4, 1.5f);   // the wall
        Sheet(part, 2.6f, 1, -5, .3f); // beside it
        Viewpoint front = new(new(0, 1, 8), new(0, 1, 0), 30), side = new(new(9, 1, -1), new(0, 1, -6), 40);
        var sorted = Visibility.Sort([part], new(), [[front], [side]])[0];
        Assert.Equal([4, 6], sorted.Seen);
        Assert.Equal(18, sorted.Mesh.Indices.Count);
        float[] depths = [.. sorted.Mesh.Indices.Chunk(3).Select(f => sorted.Mesh.Vertices[f[0]].Pos.Z)];
        Assert.Equal([-4, -4, -5, -5, -6, -6], depths);
    }
}
