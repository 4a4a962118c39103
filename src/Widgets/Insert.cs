using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>Something not made of sprites, such as particles, drawn between the widgets at its own depth.</summary>
public abstract class Insert : Widget
{
    Widget? target;
    bool inFront = true;

    /// <summary>The widget next to which it is drawn, in whatever panel; without one its own depth counts.</summary>
    public Widget? Target { get => target != null ? target : null; set { target = value; Reorder(); } }
    /// <summary>Just above the target, or just below it.</summary>
    public bool InFront { get => inFront; set { inFront = value; Reorder(); } }

    void Reorder() { if (Node is not null && UIRoot.Current is { } root) root.Recollect(); }

    /// <summary>Draws with means of its own; everything behind it is on the screen by then. Places are in units, y upwards from the middle.</summary>
    protected abstract void DrawInserted(float screenWidth, float screenHeight, float alpha);

    protected internal sealed override void Draw(Canvas canvas, in Rect box, in Color color)
    {
        canvas.Flush();
        DrawInserted(canvas.Width, canvas.Height, color.A);
    }
}
