using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A layer of the lobby that covers the screen: the city, its menus, the field map.
/// Its template carries a panel on its root.</summary>
public abstract class BasePage : Component
{
    /// <summary>Handed from Show to the page's own handler.</summary>
    static int _tempDepth = 95;

    /// <summary>Seconds in which menus make room for a window.</summary>
    const float Fading = .15f;

    /// <summary>What fades behind windows; the whole page when it has nothing else.</summary>
    protected Panel? _menus;
    Vector3 _originPosition;
    Panel _myPanel = null!;
    int _originDepth;

    public int Depth { get => _myPanel.Depth; set => _myPanel.Depth = value; }

    protected sealed override void OnCreate()
    {
        _originPosition = Node.LocalPosition;
        if (Node.GetComponent<Panel>() is not { } panel) { Log.Error($"##[Error] {Node.Name} has no panel."); return; }
        (_myPanel, _originDepth) = (panel, panel.Depth);
        InitOnCreate();
    }

    /// <summary>Once, when the page is made.</summary>
    public virtual void InitOnCreate() { }
    /// <summary>Each time it is shown.</summary>
    public virtual void OnEnterScene() { }
    public virtual void OnExitScene() { }
    /// <summary>True when the page has used the back key itself.</summary>
    public virtual bool OnKey_Back() => false;

    /// <summary>Fades the menus in or out; the place itself stays.</summary>
    public void ShowMenus(bool show) =>
        TweenAlpha.Begin((_menus != null ? _menus : _myPanel).Node, Fading, show ? 1 : 0);

    /// <summary>Shows or hides a page. One that already is so stays as it is, in its depth too.</summary>
    public static void Show(Node page, bool show, int depth)
    {
        if (page.ActiveSelf == show) return;
        _tempDepth = depth;
        if (show) page.SetActive(true);
        page.Send(show ? nameof(pageObjectShow) : nameof(pageObjectHide));
        if (!show) page.SetActive(false);
    }

    void pageObjectShow()
    {
        _myPanel.Depth = _tempDepth;
        Node.LocalPosition = Vector3.Zero;
        OnEnterScene();
        if (Node.GetComponent<Tween>() is { } tween) tween.Restart();
    }

    void pageObjectHide()
    {
        OnExitScene();
        (Node.LocalPosition, _myPanel.Depth) = (_originPosition, _originDepth);
    }
}
