using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Draws the particles on and below its object just above a widget, or just below it,
/// in whatever panel that stands.</summary>
public sealed class UISortBehavior : Component
{
    public Widget? TargetWidget;
    /// <summary>Takes its place while the first isn't drawn.</summary>
    public Widget? TargetWidgetSecond;
    /// <summary>Above the target; false for below.</summary>
    public bool OntheTarget = true;
    bool _isDirty;
    Widget? _curTargetWidget;

    /// <summary>Places the particles anew in the next frame.</summary>
    public void SetDirty() => _isDirty = true;
    protected override void OnEnable() => SetDirty();

    /// <summary>Goes above everything that a panel shows. It holds from the next SetDirty on.</summary>
    public void SetTargetWidgetWithPanel(Panel? panel)
    {
        if (panel == null || panel.Widgets is not { Count: > 0 } widgets) return;
        var highest = widgets[0];
        foreach (var widget in widgets) if (widget.DrawOrder > highest.DrawOrder) highest = widget;
        TargetWidget = _curTargetWidget = highest;
    }

    protected override void OnUpdate()
    {
        if (!_isDirty) return;
        if (IsDrawn(TargetWidget)) _curTargetWidget = TargetWidget;
        else if (IsDrawn(TargetWidgetSecond)) _curTargetWidget = TargetWidgetSecond;
        if (_curTargetWidget == null) return;
        foreach (var particles in Node.GetComponentsInChildren<EffectView>())
            (particles.InFront, particles.Neighbour) = (OntheTarget, _curTargetWidget);
        (_curTargetWidget, _isDirty) = (null, false);
    }

    static bool IsDrawn(Widget? widget) => widget != null && widget.DrawOrder > 0;
}
