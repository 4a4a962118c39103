using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

public enum Stretch { None, Width, Height, Both }

/// <summary>
/// Keeps an object at a side or corner of the screen, whatever its shape; the object's own x and y count from there. Or
/// stretches its widget over the screen. The parent must lie at the middle of the screen,
/// or Inside be set for a place in the parent's widget.
/// </summary>
public sealed class Anchor : Component
{
    Vector3? offset;
    Vector2 done;

    public Pivot Side { get; set; } = Pivot.Center;
    public Stretch Stretch { get; set; }
    /// <summary>Free room left and right, above and below when stretched.</summary>
    public Vector2 Margin { get; set; }
    /// <summary>Holds to the box of the parent's widget instead of the screen.</summary>
    public bool Inside { get; set; }

    /// <summary>Looks at the screen's or the parent's size again; called each frame.</summary>
    internal void Follow((float Width, float Height) screen)
    {
        var size = new Vector2(screen.Width, screen.Height);
        var middle = Vector2.Zero;
        if (Inside && Node.Parent?.GetComponent<Widget>() is { } around)
        {
            var (corner, box) = around.Box;
            (size, middle) = (box, corner + box / 2);
        }
        if (size == done) return;
        done = size;
        offset ??= Node.LocalPosition;
        Node.LocalPosition = offset.Value + new Vector3(middle + size * (Side.Share() - new Vector2(.5f)), 0);
        if (Stretch == Stretch.None || Node.GetComponent<Widget>() is not { } widget) return;
        if (Stretch != Stretch.Height) widget.Width = size.X - 2 * Margin.X;
        if (Stretch != Stretch.Width) widget.Height = size.Y - 2 * Margin.Y;
    }

    /// <summary>Where the object lies, counted from its side.</summary>
    public Vector3 Offset { get => offset ?? Node.LocalPosition; set { offset = value; done = default; } }
}
