using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>Lets an object be touched. Without a size of its own the area is the object's widget,
/// or what its panel shows, or the whole screen.</summary>
public sealed class TouchArea : Component
{
    internal int Depth, Sequence;
    internal Element? Element;
    internal Panel? Panel;
    Matrix4x4 toLocal;
    int poseSeen = -1;

    public Vector3 Center { get; set; }
    public Vector3 Size { get; set; }
    /// <summary>Grows the area on all sides, for small things that fingers must hit.</summary>
    public float Margin { get; set; }

    /// <summary>The area's middle and half its size, in the object's own space.</summary>
    public (Vector2 Center, Vector2 Half) Area
    {
        get
        {
            var more = new Vector2(Margin);
            if (Size != Vector3.Zero) return (new(Center.X, Center.Y), new Vector2(Size.X, Size.Y) / 2 + more);
            if (Node.GetComponent<Widget>() is { } widget)
            {
                var (corner, size) = widget.Box;
                return (corner + size / 2, size / 2 + more);
            }
            if (Node.GetComponent<Panel>() is { Clips: true } panel)
            {
                var r = panel.FinalClipRegion;
                return (new(r.X, r.Y), new Vector2(r.Z, r.W) / 2);
            }
            var (width, height, _) = Canvas.ScreenFor(Screen.Width, Screen.Height);
            return (Vector2.Zero, new Vector2(width, height) / 2);
        }
    }

    internal bool Holds(Vector3 worldPoint)
    {
        if (poseSeen != Node.PoseVersion)
        {
            poseSeen = Node.PoseVersion;
            if (!Matrix4x4.Invert(Node.World, out toLocal)) toLocal = Matrix4x4.CreateTranslation(new(float.MaxValue));
        }
        var local = Vector3.Transform(worldPoint, toLocal);
        var (center, half) = Area;
        return MathF.Abs(local.X - center.X) <= half.X && MathF.Abs(local.Y - center.Y) <= half.Y;
    }
}
