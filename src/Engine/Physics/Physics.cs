using System.Numerics;

namespace Brightmere.Engine;

/// <summary>A box along the world's axes. Boxes that touch intersect.</summary>
public readonly record struct Bounds(Vector3 Center, Vector3 Extents)
{
    public Vector3 Min => Center - Extents;
    public Vector3 Max => Center + Extents;
    public Vector3 Size => Extents * 2;

    public bool Intersects(in Bounds other)
    {
        var apart = Vector3.Abs(Center - other.Center) - Extents - other.Extents;
        return apart.X <= 0 && apart.Y <= 0 && apart.Z <= 0;
    }

    /// <summary>False when it lies wholly to the left or to the right of what a camera sees.</summary>
    public bool InView(in Matrix4x4 view)
    {
        bool fromLeft = false, fromRight = false;
        for (int i = 0; i < 8; i++)
        {
            var way = new Vector3((i & 1) * 2 - 1, (i & 2) - 1, (i >> 2) * 2 - 1);
            var p = Vector4.Transform(Center + Extents * way, view);
            fromLeft |= p.X > -p.W;
            fromRight |= p.X < p.W;
        }
        return fromLeft && fromRight;
    }

    /// <summary>The way along a unit direction to the box; nothing when it is missed or the ray
    /// starts inside.</summary>
    public float? Distance(Vector3 from, Vector3 direction)
    {
        float near = 0, far = float.MaxValue;
        for (int axis = 0; axis < 3; axis++)
        {
            float d = direction[axis], low = Min[axis] - from[axis], high = Max[axis] - from[axis];
            if (MathF.Abs(d) < 1e-8f) { if (low > 0 || high < 0) return null; continue; }
            float a = low / d, b = high / d;
            near = MathF.Max(near, MathF.Min(a, b));
            far = MathF.Min(far, MathF.Max(a, b));
        }
        return near <= far && near > 0 ? near : null;
    }
}

public readonly record struct RaycastHit(BoxCollider Collider, float Distance)
{
    public Node Node => Collider.Node;
}

/// <summary>A box that rays hit and that others can be tested against. Its world box follows the
/// object at once.</summary>
public sealed class BoxCollider : Component
{
    Vector3 center, size = Vector3.One;
    Bounds bounds;
    int version = -1;

    public Vector3 Center { get => center; set { center = value; version = -1; } }
    public Vector3 Size { get => size; set { size = value; version = -1; } }

    public Bounds Bounds
    {
        get
        {
            if (version == Node.PoseVersion) return bounds;
            version = Node.PoseVersion;
            var m = Node.World;
            var half = size / 2;
            static Vector3 Row(float x, float y, float z) => Vector3.Abs(new(x, y, z));
            return bounds = new(Vector3.Transform(center, m),
                Row(m.M11, m.M12, m.M13) * half.X + Row(m.M21, m.M22, m.M23) * half.Y
                    + Row(m.M31, m.M32, m.M33) * half.Z);
        }
    }

    protected override void OnEnable() => Physics.Colliders.Add(this);
    protected override void OnDisable() => Physics.Colliders.Remove(this);
}

/// <summary>Questions to all active colliders. There are no forces: the game moves things itself.</summary>
public static class Physics
{
    internal static readonly List<BoxCollider> Colliders = [];
    public static Vector3 Gravity { get; set; } = new(0, -9.81f, 0);

    /// <summary>Fills a list with all colliders along a ray, nearest first. A collider around the start doesn't count.
    /// The mask has a bit for each layer.</summary>
    public static int RaycastAll(Vector3 from, Vector3 direction, float length, List<RaycastHit> hits, int layers = -1)
    {
        hits.Clear();
        var unit = Geometry.Unit(direction);
        foreach (var collider in Colliders)
            if ((layers & 1 << collider.Node.Layer) != 0
                && collider.Bounds.Distance(from, unit) is { } distance && distance <= length)
            {
                int at = hits.Count;
                while (at > 0 && hits[at - 1].Distance > distance) at--;
                hits.Insert(at, new(collider, distance));
            }
        return hits.Count;
    }

    public static RaycastHit? Raycast(Vector3 from, Vector3 direction, float length, int layers = -1) =>
        RaycastAll(from, direction, length, single, layers) > 0 ? single[0] : null;
    static readonly List<RaycastHit> single = [];

    /// <summary>Fills a list with all colliders that touch a box.</summary>
    public static int Overlap(in Bounds box, List<BoxCollider> found, int layers = -1)
    {
        found.Clear();
        foreach (var collider in Colliders)
            if ((layers & 1 << collider.Node.Layer) != 0 && collider.Bounds.Intersects(box)) found.Add(collider);
        return found.Count;
    }
}

/// <summary>The layers that the game names.</summary>
public static class Layers
{
    static readonly Dictionary<string, int> numbers = new()
    {
        ["Default"] = 0, ["UI"] = 5, ["PC"] = 8, ["NPC"] = 9, ["EnemyPC"] = 10, ["Skill"] = 11,
        ["CinematicCamera"] = 12, ["MANNEQUIN"] = 13, ["Room"] = 14,
    };

    public static int Number(string name) =>
        numbers.TryGetValue(name, out int number) ? number
            : throw new KeyNotFoundException($"There is no layer \"{name}\".");
    public static int Mask(string name) => 1 << Number(name);
}
