using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>Passes what fingers do on this object on to a scroll view: the bound one,
/// or the nearest around it.</summary>
public sealed class DragForwarder : Component
{
    ScrollView? bound;

    public ScrollView? Target
    {
        get => bound != null ? bound : Node.GetComponentInParent<ScrollView>();
        set => bound = value;
    }

    void OnPress(bool down) { if (Target is { } view) view.Press(down); }
    void OnDrag(Vector2 _) { if (Target is { } view) view.Drag(); }
    void OnScroll(float steps) { if (Target is { } view) view.Scroll(steps); }
}
