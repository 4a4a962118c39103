using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Tells what a sale has brought.</summary>
public sealed class UIPopupItemSellReward : BasePopup
{
    Label _lblGold = null!;

    /// <summary>Takes the gold gained.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        _lblGold.Text = Words.Amount((int)paramList[0]);
        return true;
    }
}
