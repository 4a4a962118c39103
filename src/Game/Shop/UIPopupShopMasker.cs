using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The offer of rubies for every day, to whoever doesn't get them yet.</summary>
public sealed class UIPopupShopMasker : ShopOffer
{
    const int NameText = 39999971, DailyText = 102301;

    Label _lblMsg1 = null!, _lblMsg2 = null!;

    public override bool Init(object[] paramList)
    {
        if (DataMgr.Inst.GetShopDataByDailyRuby() is not { } calendar)
            return Refuse("##[error] Masker Shop Data is null !!");
        if (!IsOffered(calendar.Index)) return false;
        if (LobbyInfo.ListMonthlyRemainInfo.Exists(held => held.ShopID == calendar.Index))
            return Refuse("##[error] MonthlyRemainNextBuyTime is not zero !!");
        if (!PassGate(nameof(UIPopupShopMasker), Day)) return false;
        base.Init(paramList);
        if (!ShowProduct(calendar.Index)) return false;
        _lblProductName.Text = Words.Of(NameText);
        _lblMsg1.Text = Notice(calendar);
        _lblMsg2.Text = Words.Format(DailyText, Words.Of((int)DataMgr.Inst.GetFormulaValue(FORMULA.DAILYRUBY_GACHA)));
        return true;
    }

    static bool Refuse(string why)
    {
        Log.Info(why);
        return false;
    }
}
