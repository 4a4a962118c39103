using System.Numerics;

namespace Brightmere.Engine;

// Axes: x to the right, y up, +z away from the viewer; forward is +z.
public sealed partial class Node
{
    readonly List<Node> children = [];
    Node? parent;
    Vector3 localPosition, localScale = Vector3.One;
    Quaternion localRotation = Quaternion.Identity;
    Matrix4x4 world = Matrix4x4.Identity;
    bool moved = true;

    public IReadOnlyList<Node> Children => children;
    public Node? Parent => parent;

    /// <summary>Counts up whenever the object or one above it moves, so that others can keep what they
    /// computed from it.</summary>
    public int PoseVersion { get; private set; }

    /// <summary>Hangs the object below another one, or at the top of the scene. Keeps its place in the world,
    /// or else its local values.</summary>
    public void SetParent(Node? next, bool keepWorld = true)
    {
        if (!Exists(next)) next = null;
        for (var n = next; n is not null; n = n.parent)
            if (ReferenceEquals(n, this)) throw new InvalidOperationException($"{Name} can't hang below itself.");
        var (position, rotation, scale) = (Position, Rotation, WorldScale);
        if (parent is null) Scenes.Roots.Remove(this); else { parent.children.Remove(this); parent.Reshape(); }
        parent = next;
        if (next is null) Scenes.Roots.Add(this); else { next.children.Add(this); next.Reshape(); }
        Touch();
        if (keepWorld)
        {
            var outer = next?.WorldScale ?? Vector3.One;
            localScale = new(Ratio(scale.X, outer.X), Ratio(scale.Y, outer.Y), Ratio(scale.Z, outer.Z));
            Position = position;
            Rotation = rotation;
        }
        RefreshActive();

        static float Ratio(float a, float b) => b == 0 ? 0 : a / b;
    }

    public int SiblingIndex
    {
        get => parent is null ? Scenes.Roots.IndexOf(this) : parent.children.IndexOf(this);
        set
        {
            var list = parent is null ? Scenes.Roots : parent.children;
            list.Remove(this);
            list.Insert(Math.Clamp(value, 0, list.Count), this);
            Reshape();
        }
    }

    public Vector3 LocalPosition
    {
        get => localPosition;
        set { if (localPosition != value) { localPosition = value; Touch(); } }
    }
    public Quaternion LocalRotation
    {
        get => localRotation;
        set { if (localRotation != value) { localRotation = value; Touch(); } }
    }
    public Vector3 LocalScale { get => localScale; set { if (localScale != value) { localScale = value; Touch(); } } }

    /// <summary>Degrees about x, y and z: z turns first, then x, then y.</summary>
    public Vector3 LocalEuler
    {
        get => Geometry.ToEuler(localRotation);
        set => LocalRotation = Geometry.FromEuler(value);
    }
    public Vector3 Euler { get => Geometry.ToEuler(Rotation); set => Rotation = Geometry.FromEuler(value); }

    public Matrix4x4 World
    {
        get
        {
            if (!moved) return world;
            moved = false;
            world = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation)
                * Matrix4x4.CreateTranslation(localPosition);
            if (parent is not null) world *= parent.World;
            return world;
        }
    }

    public Vector3 Position
    {
        get => parent is null ? localPosition : World.Translation;
        set => LocalPosition = parent is null ? value : parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get => parent is null ? localRotation : parent.Rotation * localRotation;
        set =>
            LocalRotation = parent is null ? value : Quaternion.Normalize(Quaternion.Inverse(parent.Rotation) * value);
    }

    /// <summary>The scales of the object and of all above it, multiplied.</summary>
    public Vector3 WorldScale => parent is null ? localScale : localScale * parent.WorldScale;

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Geometry.LookRotation(value);
    }
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);
    public Vector3 ToLocal(Vector3 point) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;
    public void LookAt(Vector3 point) => Rotation = Geometry.LookRotation(point - Position);
    /// <summary>Turns about the object's own axis by degrees.</summary>
    public void Rotate(Vector3 axis, float degrees) =>
        LocalRotation =
            Quaternion.Normalize(localRotation * Quaternion.CreateFromAxisAngle(axis, degrees * MathF.PI / 180));

    /// <summary>A direct child by its exact name, switched off or not.</summary>
    public Node? Child(string name)
    {
        foreach (var child in children) if (child.Name == name) return child;
        return null;
    }

    /// <summary>The first object below this one with a name, searched deep first, switched off or not.</summary>
    public Node? FindDeep(string name, StringComparison comparison = StringComparison.Ordinal)
    {
        foreach (var child in children)
        {
            if (string.Equals(child.Name, name, comparison)) return child;
            if (child.FindDeep(name, comparison) is { } found) return found;
        }
        return null;
    }

    void Touch()
    {
        PoseVersion++;
        moved = true;
        foreach (var child in children) child.Touch();
    }
}
