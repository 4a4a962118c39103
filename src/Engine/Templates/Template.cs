using System.Numerics;

namespace Brightmere.Engine;

/// <summary>The pattern of an object tree: a screen, a list cell, a character, a room.
/// It is never part of a scene itself.</summary>
public abstract class Template : EngineObject
{
    public const string Extension = ".xml";

    public Vector3 LocalPosition { get; protected set; }
    public Quaternion LocalRotation { get; protected set; } = Quaternion.Identity;
    public Vector3 LocalScale { get; protected set; } = Vector3.One;

    /// <summary>Makes the objects without waking them.</summary>
    internal abstract Node Build(Node? parent);

    /// <summary>A new object at the template's own pose below the parent. All creation callbacks have run when
    /// it returns.</summary>
    public Node Instantiate(Node? parent = null)
    {
        var node = Build(parent);
        node.FinishBuilding();
        return node;
    }

    /// <summary>A new object at a place in the world.</summary>
    public Node Instantiate(Vector3 position, Quaternion rotation)
    {
        var node = Build(null);
        (node.LocalPosition, node.LocalRotation) = (position, rotation);
        node.FinishBuilding();
        return node;
    }

    internal override void Release() => IsDestroyed = true;
}

/// <summary>A template that a piece of code fills.</summary>
public sealed class CodeTemplate : Template
{
    readonly Action<Node> fill;
    public CodeTemplate(string name, Action<Node> fill) { Name = name; this.fill = fill; }

    internal override Node Build(Node? parent)
    {
        var node = new Node(Name, parent) { Template = this, Built = false };
        fill(node);
        return node;
    }
}
