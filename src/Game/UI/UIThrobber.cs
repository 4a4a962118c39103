using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The busy indicator, with a word on what is awaited. It goes with its scene and comes anew in
/// the next one.</summary>
public sealed class UIThrobber : Singleton<UIThrobber>
{
    Node? _uiThrobber;
    Label? _lblMessage;

    public void ShowThrobber(string msg)
    {
        if (_uiThrobber == null)
        {
            if (Resources.Load<Template>("UI_inAPK/UIThrobber") is not { } template)
            {
                Log.Error("##[Error] load failed : UI/UIThrobber");
                return;
            }
            _uiThrobber = ResourceMgr.LoadTemplateObject(template, true);
            if (_uiThrobber == null) return;
            _lblMessage = _uiThrobber.GetComponentInChildren<Label>(includeInactive: true);
        }
        _uiThrobber.SetActive(true);
        if (_lblMessage != null) _lblMessage.Text = msg;
        if (UIRoot.Current is { } root) _uiThrobber.SetParent(root.Camera, keepWorld: false);
    }

    public void HideThrobber() { if (_uiThrobber != null) _uiThrobber.SetActive(false); }
}
