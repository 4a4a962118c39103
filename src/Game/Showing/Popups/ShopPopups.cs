/*
 * Registers the shop on each of several tabs, in an empty and a sold-out state, and its separate
 * offers. The prefixes "shop-" and "offer-" keep names such as "gold" apart. Offers go through
 * Offer, which clears stored preferences and refills the list of shop ids before the popup opens,
 * while the other shows prepare their state in their own action.
 */
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The shop with each of its tabs, and its offers.</summary>
sealed class ShopPopups : PopupShows
{
    const int Calendar = 30000103, MoonPackage = 30000601;

    protected override void Register()
    {
        // Each turn of the loop has its own name and category, so each action keeps the tab it was
        // registered with.
        foreach (var (name, category) in new[]
        {
            ("hot", SHOPCATEGORY.HOTEVENT), ("equipment", SHOPCATEGORY.EQUIPMENT), ("rubies", SHOPCATEGORY.RUBY),
            ("gold", SHOPCATEGORY.GOLD), ("feathers", SHOPCATEGORY.FUNCTIONAL), ("topaz", SHOPCATEGORY.TOPAZSHOP)
        })
            Add("shop-" + name, () => Open(nameof(UIPopupShop), category));
        Add("shop-empty", () =>
        {
            // Changes the table in DataMgr itself, so other readers of it miss these rows too.
            DataMgr.Inst._shopDataTable.RemoveAll(row => row.ShopCategory == SHOPCATEGORY.HOTEVENT);
            Open(nameof(UIPopupShop));
        });
        Add("shop-sold-out", () =>
        {
            Player.Topaz = 0;
            // Buys each package priced in rubies as often as its limit allows; one with a limit of
            // 0 is passed over.
            foreach (var product in NetModule.Shop_GetPackageItemInfo()!.mPackageList
                .Where(product => product.mMoneyType == (byte)CURRENCY.RUBY))
                for (int i = 0; i < product.mMaxBuyCnt; i++)
                    NetModule.Shop_BuyPackageItem(product.mShopItemID, product.mMoneyType, product.mRealPrice);
            Open(nameof(UIPopupShop));
        });
        Offer("first-steps", nameof(UIPopupShopBeginner), true);
        Offer("long-strides", nameof(UIPopupShopBeginner2), true);
        Offer("month", nameof(UIPopupShopLimitedMonthly));
        Offer("calendar", nameof(UIPopupShopMasker));
        // The same popup serves both offers, and the number passed to it tells them apart.
        Offer("gold", nameof(UIPopupShopSpecialPackage), 1);
        Offer("feathers", nameof(UIPopupShopSpecialPackage), 0);
        Add("daily-rubies", () => Open(nameof(UIPopupShopMonthlyPackage), Calendar));
        Add("package-contents", () => Open(nameof(UIPopupShopPackItemInfo), MoonPackage));
    }

    /// <summary>Opens an offer as if it had never been shown.</summary>
    static void Offer(string name, string popup, params object[] parameters) => Add("offer-" + name, () =>
    {
        // For UIPopupShopBeginner the deleted keys are "UIPopupShopBeginner",
        // "UIPopupShopBeginner-0" and "UIPopupShopBeginner-1".
        foreach (string gate in (string[])[popup, $"{popup}-0", $"{popup}-1"]) Preferences.Delete(gate);
        // Lists each row of the shop table as available, whatever ids were there before.
        // General_CityInfo must exist by then, which is why this runs inside the action.
        LobbyInfo.General_CityInfo!.mListShopID = DataMgr.Inst._shopDataTable.ConvertAll(row => row.Index);
        Open(popup, parameters);
    });
}
