/*
 * Buys draws and shows them in the card popup. Buy hands the popup a node with this component, so
 * that Pay can serve further draws. Pay takes the money at once and keeps the reply, whose items
 * onResultBuyGachaItem hands over later. Draw works without such a node: it pays for event cards
 * and opens the popup with no parent.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Buys boxes from the show's server, at first and again from their cards.</summary>
sealed class BoxShow : Component
{
    public const int One = 30000002, Ten = 30000004;

    ShopData product = null!;
    Res_Shop_BuyGachaItem? reply;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public static void Buy(int box)
    {
        var buyer = new Node("Buyer").AddComponent<BoxShow>();
        buyer.product = DataMgr.Inst.GetShopData(box)!;
        // The price comes from the server's offers, not from the shop table, and the box must be
        // among them.
        int price = NetModule.Shop_GetGachaItemInfo()!.mGachaList.Find(offer => offer.mGachaItemID == box)!.mRealPrice;
        if (buyer.Pay(price) is not { } reply) return;
        const string cards = nameof(UIPopupShopGachaItemOpen);
        LobbyMgr.Inst.OpenUIPopup(cards, [buyer.Node, true, buyer.product, price, reply, false, true, false]);
        ((UIPopupShopGachaItemOpen)LobbyMgr.Inst.GetUIPopupBy(cards)!).CallbackRequestBuyItem = buyer.Pay;
    }

    Res_Shop_BuyGachaItem? Pay(int price)
    {
        reply = NetModule.Shop_BuyGachaItem(product.Index, (short)product.BuyCount, (byte)product.Currency, price);
        if (!NetModule.CheckResult(reply)) return null;
        Player.TakeMoney(reply!);
        return reply;
    }

    void onResultBuyGachaItem()
    {
        if (reply is not null) Player.Take(reply);
    }

    public static void Draw(short cards)
    {
        var box = NetModule.Shop_GetEventGachaItemInfo()!.mGachaList[0];
        var eventBox = DataMgr.Inst.GetShopData(box.mGachaID)!;
        // At most ten cards are charged: with a PriceValue of 30, ten cost 300 and eleven cost 300
        // too.
        int price = eventBox.PriceValue * Math.Min((int)cards, 10);
        var reply = NetModule.Shop_BuyEventGachaItem(eventBox.Index, cards, (byte)eventBox.Currency, price);
        if (reply is null || !NetModule.CheckResult(reply)) return;
        Player.TakeMoney(reply);
        LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupShopGachaItemOpen),
            [null!, false, eventBox, price, reply, false, box]);
    }
}
