using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Asks whether to look for another opponent, for rubies.</summary>
public sealed class UIArenaRebrowsing : BasePopup
{
    Label RubyCountLabel = null!;
    DelegateBool? _delegateRebrowsing;

    public override bool Init(object[] paramList)
    {
        if (paramList is not [int rubies, DelegateBool answer]) return false;
        (_isFakePage, _delegateRebrowsing) = (false, answer);
        RubyCountLabel.Text = Words.Amount(rubies);
        return true;
    }

    void OnClick_Rebrowsing() => Answer(true);
    void OnClick_Cancel() => Answer(false);

    void Answer(bool again)
    {
        base.OnClick_Exit();
        _delegateRebrowsing?.Invoke(again);
    }

    public override void OnClick_Exit() { }
}
