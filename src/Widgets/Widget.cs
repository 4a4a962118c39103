using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>Something that a panel draws: a box with a size, a colour and a depth. A higher depth lies in front;
/// equal ones follow the tree.</summary>
public abstract class Widget : Element
{
    float width = 100, height = 100;
    Vector3 rgb = Vector3.One;
    Pivot pivot = Pivot.Center;
    int depth;
    internal int Sequence;
    Widget? neighbour;
    bool inFront = true;

    public virtual float Width { get => width; set { if (width != value) { width = value; Stale = true; } } }
    public virtual float Height { get => height; set { if (height != value) { height = value; Stale = true; } } }
    /// <summary>The point of the box that lies at the object's position.</summary>
    public Pivot Pivot { get => pivot; set { if (pivot != value) { pivot = value; OnReshaped(); } } }
    /// <summary>Tints the widget; its fourth part is the alpha.</summary>
    public Color Color
    {
        get => new(rgb.X, rgb.Y, rgb.Z, Alpha);
        set { (rgb, Alpha) = (new(value.R, value.G, value.B), value.A); Stale = true; }
    }
    public int Depth
    {
        get => depth;
        set { if (depth != value) { depth = value; if (Exists(Panel)) Panel.OrderChanged = true; } }
    }

    /// <summary>A widget in whatever panel next to which this one is drawn, as effects are;
    /// without one its own panel and depth count.</summary>
    public Widget? Neighbour
    {
        get => neighbour != null ? neighbour : null;
        set { neighbour = value; if (UIRoot.Current is { } root) root.Recollect(); }
    }
    /// <summary>Just above the neighbour, or just below it.</summary>
    public bool InFront { get => inFront; set { inFront = value; if (UIRoot.Current is { } root) root.Recollect(); } }

    /// <summary>The widget's place among everything drawn, from 3000 up in steps of ten;
    /// 0 before it was first drawn.</summary>
    public int DrawOrder { get; internal set; }

    public bool IsVisible => ActiveAndEnabled && FinalAlpha >= .001f;

    /// <summary>Something lies over it, a box that must be answered first: keys aren't for what is below.</summary>
    public bool IsCovered
    {
        get
        {
            if (Node.GetComponentInParent<UIRoot>() is not { } root) return false;
            var (corner, size) = Box;
            var middle = root.ToPixel(Node.ToWorld(new(corner + size / 2, 0)));
            return UIRoot.HitAt(middle, Touching.Layers) is { } hit && hit != Node;
        }
    }

    protected virtual void OnReshaped() => Stale = true;

    /// <summary>The lower left corner and the size of the box, counted from the object's position with
    /// y upwards.</summary>
    public (Vector2 Corner, Vector2 Size) Box
    {
        get { var size = new Vector2(Width, Height); return (-size * pivot.Share(), size); }
    }

    /// <summary>The box's corners in the world: lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var (at, size) = Box;
        corners[0] = Node.ToWorld(new(at, 0));
        corners[1] = Node.ToWorld(new(at.X, at.Y + size.Y, 0));
        corners[2] = Node.ToWorld(new(at + size, 0));
        corners[3] = Node.ToWorld(new(at.X + size.X, at.Y, 0));
    }

    /// <summary>Draws into the box, given from its upper left corner with y downwards.</summary>
    protected internal abstract void Draw(Canvas canvas, in Rect box, in Color color);

    /// <summary>The smallest box around all widgets at and below an object, in the space of another one; zero without
    /// widgets. Effects go beyond what they adorn and take no room. Whether the object itself hangs below something
    /// hidden doesn't matter.</summary>
    public static Bounds BoundsOf(Node content, Node space, bool includeInactive = true)
    {
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        Matrix4x4.Invert(space.World, out var inverse);
        Add(content);
        return min.X > max.X ? default : new((min + max) / 2, (max - min) / 2);

        void Add(Node node)
        {
            if (!includeInactive && !node.ActiveSelf) return;
            Span<Vector3> corners = stackalloc Vector3[4];
            for (int i = 0; i < node.Components.Count; i++)
                if (node.Components[i] is Widget widget and not EffectView && (includeInactive || widget.Enabled))
                {
                    widget.GetWorldCorners(corners);
                    foreach (var corner in corners)
                    {
                        var local = Vector3.Transform(corner, inverse);
                        min = Vector3.Min(min, local);
                        max = Vector3.Max(max, local);
                    }
                }
            for (int i = 0; i < node.Children.Count; i++) Add(node.Children[i]);
        }
    }
}
