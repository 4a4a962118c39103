/*
 * Fills a shop card from its product and keeps it current while it shows. Init stores the product,
 * refreshProductCost picks the price display, and refreshStatus finds out whether the product is
 * bought, limited or waiting. refreshStatus also sets _remainTime, which OnUpdate counts down;
 * when it runs out, Init runs again and rereads everything. The nullable controls may be missing
 * from a layout, but m_btnBuy must be there.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>
/// A product of the shop with its price. The shop shows it as a card, an offer only as the button that buys it.
/// </summary>
public sealed partial class UIShopAwesomeItemInfo : UIScrollListBase
{
    Label? _lblProductName, _lblRemainInfo, _lblHot, _lblNew, _lblDCRate;
    Sprite? _sprPoduct;
    Label? _lblProductDesc;
    Node? _goAds, _goCost;
    Sprite? _sprCost;
    Label? _lblPriceCost;
    Node? _goFree;
    Label? _lblFreeText;
    Node? _goBought;
    Sprite? _sprFrame;
    Button? _btnProductList;
    /// <summary>Lies over a product that can only be had for nothing, while it can't.</summary>
    Node? _goBlock;
    Button m_btnBuy = null!;

    const int FreeText = 102243, LeftText = 111606;

    ShopItem_Client? _shopItemClient;
    Node? _parentUI;
    float _remainTime;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    string ProductName => Words.Of(_shopItemClient!.Data.StringIndex);
    /// <summary>Costs nothing now, whatever it costs later.</summary>
    bool IsFree => _shopItemClient!.Data.Currency == CURRENCY.NONE
        || _shopItemClient is { IsGacha: true, RealPrice: 0, Data.Currency: not CURRENCY.ADS };

    public bool Init(Node? parentUI, ShopItem_Client? shopItemClient)
    {
        (_parentUI, _shopItemClient, _remainTime) = (parentUI, shopItemClient, 0);
        // The fields are already replaced when this fails, so the earlier product is gone and
        // OnUpdate idles with _remainTime at 0.
        if (parentUI == null || shopItemClient is null) return false;
        var row = shopItemClient.Data;
        _lblProductName.Write(ProductName);
        _lblHot.Show(row.ShopBadge == SHOPBADGE.HOT);
        _lblNew.Show(row.ShopBadge == SHOPBADGE.NEW);
        _lblDCRate.Show(row.DiscountRate != "");
        _lblDCRate.Write(row.DiscountRate);
        if (_sprPoduct != null) GameUIMgr.Inst.SetItemIcon(row.AtlasName, row.ResourceName, _sprPoduct);
        _lblProductDesc.Write(DataMgr.Inst.GetStringDescData(row.StringIndex) ?? "");
        // the free draw comes back while the product is on show
        if (shopItemClient.IsGacha && row.PurchaseFree_ResetCycle > 0 && shopItemClient.RemainFreeTime == 0)
            shopItemClient.RealPrice = 0;
        // Must follow the price change above, because IsFree reads RealPrice.
        refreshProductCost();
        refreshStatus();
        // The list button shows only when the package has a second part. The group needs at least
        // two slots, an unused one marked NONE.
        _btnProductList.Show(DataMgr.Inst.GetShopPackageData(row.Index_Min) is { } package
            && package.StructPRODUCTGROUP[1].ProductType != PRODUCTTYPE.NONE);
        m_btnBuy.Interactive = true;
        return true;
    }

    void refreshProductCost()
    {
        var (currency, price) = (_shopItemClient!.Data.Currency, _shopItemClient.RealPrice);
        // Exactly one of these three nodes shows: IsFree is false for ADS, and the cost needs both
        // other cases ruled out.
        _goAds.Show(currency == CURRENCY.ADS);
        _goFree.Show(IsFree);
        _goCost.Show(!IsFree && currency != CURRENCY.ADS);
        _lblFreeText.Write(Words.Of(FreeText));
        GameUIMgr.Inst.SetIconByCurrency(currency, _sprCost);
        _lblPriceCost.Write(GameUIMgr.Price(currency, price));
    }

    void refreshStatus()
    {
        var product = _shopItemClient!;
        bool limited = false, bought = false;
        if (product.Data.SellingType == SELLINGTYPE.DAILYRUBY)
        {
            // Without a good reply _remainTime stays at the 0 from Init, and the product counts as
            // not bought.
            var reply = NetModule.Shop_GetMonthlyItemInfo([product.Data.Index]);
            if (reply is { mResult: 0, mlistMonthly: [var contract, ..] }) _remainTime = contract.mRemainNextBuyItem;
            bought = _remainTime > 0;
        }
        else if (product.Data.PurchaseLimitType != PURCHASELIMITTYPE.NONE)
        {
            (limited, bought) = (true, product.mBuyCanCnt < 1);
            _lblRemainInfo.Write(Words.Format(LeftText, product.mBuyCanCnt, product.mMaxStockCnt));
        }
        else _remainTime = product.RemainFreeTime;
        _goBought.Show(bought);
        _sprFrame.Show(limited);
        _lblRemainInfo.Show(limited || _remainTime > 0);
        // Only a product without a currency is blocked while it waits; a draw waiting for its free
        // turn can still be paid for.
        _goBlock.Show(!limited && !bought && _remainTime > 0 && product.Data.Currency == CURRENCY.NONE);
        // A limited product has _remainTime at 0 here, so ShowTime leaves the count in the label
        // alone.
        ShowTime();
    }

    void ShowTime() { if (_remainTime > 0) _lblRemainInfo.Write(GameUIMgr.Inst.GetStringRemainTime(_remainTime)); }

    protected override void OnUpdate()
    {
        if (_remainTime <= 0) return;
        int shown = (int)_remainTime;
        // The label is rewritten only when the whole number changes: 12.9 to 12.8 writes nothing,
        // 12.01 to 11.99 does.
        _remainTime -= Clock.RealDelta;
        if (_remainTime <= 0) Init(_parentUI, _shopItemClient);
        else if ((int)_remainTime != shown) ShowTime();
    }

    void OnClick_DetailInfo() =>
        LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupShopPackItemInfo), [_shopItemClient!.Data.Index_Min]);
}
