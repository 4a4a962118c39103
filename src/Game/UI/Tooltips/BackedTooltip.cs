using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A tooltip that puts a ground just below itself, so that nothing behind it can be touched while
/// it shows.</summary>
public abstract class BackedTooltip : SharedWindow
{
    const int Below = 10;

    Panel? _backPanel;

    protected void TakeBackground(bool dark, Action? tapped = null)
    {
        ReturnBackground();
        if (ResourceMgr.Inst.LoadPopupBackground() is not { } ground) return;
        _backPanel = ground;
        BasePopup.PlaceBackground(ground, Node.Parent, (Node.GetComponent<Panel>()?.Depth ?? 0) - Below, dark, tapped);
    }

    protected override void OnDisable() => ReturnBackground();

    void ReturnBackground()
    {
        if (_backPanel != null) _backPanel.Node.Recycle();
        _backPanel = null;
    }
}
