using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Tells that a part of the game has opened.</summary>
public sealed class UITooltipOpenContent : BackedTooltip
{
    Label _lblMsgTitle = null!, _lblMsg = null!;
    ExUIEffect? _effObj;
    DefaultDelegate? _delegateConfirmFunc;

    public void Init(string title, string content, DefaultDelegate? delegateConfirm)
    {
        (_lblMsgTitle.Text, _lblMsg.Text, _delegateConfirmFunc) = (title, content, delegateConfirm);
        TakeBackground(dark: true);
        if (_effObj != null) _effObj.Play(null);
    }

    public override bool HoldsCount => false;
    public override void GoBack() => OnClick_Close();

    public void OnClick_Close()
    {
        Node.SetActive(false);
        CallLater(nameof(invokeDelegateConfirmFunc), 0);
    }

    void invokeDelegateConfirmFunc() => _delegateConfirmFunc?.Invoke();
}
