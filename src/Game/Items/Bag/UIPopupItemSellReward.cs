using System.Globalization;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Tells what a sale has brought.</summary>
public sealed class UIPopupItemSellReward : BasePopup
{
    Label _lblGold = null!;

    /// <summary>Takes the gold gained.</summary>
    public override bool Init(object[] paramList)
    {
        try
        {
            base.Init(paramList);
            _isFakePage = false;
            _lblGold.Text = ((int)paramList[0]).ToString("#,0", CultureInfo.InvariantCulture);
            return true;
        }
        catch (Exception e)
        {
            CrashReportToolWrapper.LogHandledException(e);
            return false;
        }
    }
}
