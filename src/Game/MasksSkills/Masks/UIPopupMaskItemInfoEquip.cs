using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The worn mask, which can be compared with the one that is tried on beside it.</summary>
public sealed class UIPopupMaskItemInfoEquip : UIPopupMaskItemInfo
{
    Button btnCompare = null!;
    /// <summary>Says how to choose the other one.</summary>
    Label chooseOther = null!;

    MaskItem_Client? Other =>
        UIPopupMask.SelectedMaskItemClient is { } other && other != _maskItemClient ? other : null;

    protected override void subRefreshUI()
    {
        base.subRefreshUI();
        btnCompare.Interactive = Other is not null;
        chooseOther.Show(Other is null);
    }

    /// <summary>The other mask's details may still be open, and so it stays on.</summary>
    protected override void TakeOff() { }

    public void OnClick_Compare()
    {
        if (Other is { } other) LobbyMgr.Inst.Enter(nameof(UIPopupMaskItemCompare), [_maskItemClient, other]);
    }
}
