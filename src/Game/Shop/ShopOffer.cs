using System.Globalization;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>
/// One product that is put in front of the player, with the button that buys it. It decides in Init whether now is
/// the time: the server must have it on sale, and after it was shown on this device it keeps quiet for a while.
/// </summary>
public abstract class ShopOffer : BasePopup
{
    const int AskCloseText = 102404;
    protected const int FeathersText = 102346, GoldText = 102347, RubiesText = 102348;
    protected static readonly TimeSpan Day = TimeSpan.FromDays(1);

    protected Label _lblProductName = null!;
    protected UIShopAwesomeItemInfo _product = null!;
    protected Button _btnLink = null!;
    protected ShopData? _shopData;
    protected ShopPackageData? _shopPackageData;

    public override bool Init(object[] paramList)
    {
        (_isFakePage, _isShowBackImage) = (false, false);
        _btnLink.Show(ShopLink.Exists);
        return true;
    }

    protected static bool IsOffered(int product) => LobbyInfo.General_CityInfo?.mListShopID.Contains(product) == true;

    /// <summary>True once a period; what is shown after it counts from now on.</summary>
    protected static bool PassGate(string key, TimeSpan period)
    {
        _ = long.TryParse(Preferences.GetString(key), NumberStyles.None, CultureInfo.InvariantCulture, out long shown);
        long now = Clock.Now.Ticks;
        if (now - shown < period.Ticks) return false;
        Preferences.SetString(key, now.ToString(CultureInfo.InvariantCulture));
        return true;
    }

    /// <summary>Puts the product and its price into the window; false when there is no such product.</summary>
    protected bool ShowProduct(int product)
    {
        if ((_shopData = DataMgr.Inst.GetShopData(product)) is null) return false;
        _shopPackageData = DataMgr.Inst.GetShopPackageData(_shopData.Index_Min);
        _lblProductName.Text = Words.Of(product);
        return ShowPrice();
    }

    bool ShowPrice() => NetModule.Shop_GetPackageItemInfo() is { mResult: 0 } offers
        && _product.Init(Node, ShopItem_Client.Of(_shopData!, offers, null));

    /// <summary>What was bought above isn't offered any more.</summary>
    protected override bool Refresh()
    {
        if (!ShowPrice()) Leave();
        return true;
    }

    protected static string Notice(ShopData product) => DataMgr.Inst.GetStringDescData(product.NoticeStringIndex) ?? "";

    protected void AskClose(DelegateMsgBoxResult answer) =>
        GameUIMgr.Inst.ShowMessageBox(AskCloseText, MODAL_TYPE.YESNO, answer, false);

    public override void OnClick_Exit() => AskClose(onConfirm);

    /// <summary>The back key has said it already: asked again, it would never get past the offer.</summary>
    public override void OnClick_BackButton() => Leave();

    protected void onConfirm(MSGBOX_RESULT result) { if (result == MSGBOX_RESULT.YES) Leave(); }

    /// <summary>Closes without a question.</summary>
    protected virtual void Leave() => base.OnClick_Exit();

    /// <summary>The offer was taken and has nothing more to say.</summary>
    void onBuyPackageItem()
    {
        Leave();
        if (LobbyMgr.Inst.IsShowUIPopupBy(nameof(UIPopupShop)))
            LobbyMgr.Inst.SendMessageToPopup(nameof(UIPopupShop), nameof(onBuyPackageItem));
    }

    void OnClick_Link() => ShopLink.Open();
}
