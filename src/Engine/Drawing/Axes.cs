using System.Numerics;

namespace Brightmere.Engine;

/// <summary>The one place where the world's axes (z away from the viewer) meet those of meshes,
/// stages and effects (z towards the viewer).</summary>
public static class Axes
{
    static readonly Matrix4x4 flipX = Matrix4x4.CreateScale(-1, 1, 1), flipZ = Matrix4x4.CreateScale(1, 1, -1);

    /// <summary>Takes a point or a direction from one side to the other.</summary>
    public static Vector3 Flip(Vector3 v) => v with { Z = -v.Z };

    /// <summary>Where a figure is drawn that looks along an object's forward axis.
    /// The mirror image holds its weapon in the other hand.</summary>
    public static Matrix4x4 Figure(in Matrix4x4 world, bool mirrored) => (mirrored ? world : flipX * world) * flipZ;
}
