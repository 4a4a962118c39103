using Brightmere.Engine;
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Buys boxes from the show's server, at first and again from their cards.</summary>
sealed class BoxShow : Component
{
    public const int One = 30000002, Ten = 30000004;
    const int FirstPrize = 9001;

    /// <summary>An event that has something of every kind.</summary>
    static readonly ShopData eventBox = new()
    {
        Index = 30000098, CharacterClass = CHARACTERCLASS.COMMON, SellingType = SELLINGTYPE.EVENTRANDOMBOX, Currency = CURRENCY.RUBY, PriceValue = 60,
        BuyCount = 1,
        Index_Min = FirstPrize, Index_Max = FirstPrize + 99
    };

    ShopData product = null!;
    Res_Shop_BuyGachaItem? reply;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public static void AddEvent(DataMgr tables)
    {
        tables.Add(eventBox);
        int Ring(int star) => tables._equipItemDataTable.Last(row => row.StarLevel == star && row.CharacterClass == CHARACTERCLASS.LAMBAST).Index;
        (PRODUCTTYPE Type, int Id, int Amount)[] prizes =
        [
            (PRODUCTTYPE.RUBY, 0, 50), (PRODUCTTYPE.GOLD, 0, 20_000), (PRODUCTTYPE.ACTIONPOINT, 0, 30),
            (PRODUCTTYPE.ITEM, tables._goodsItemDataTable[^1].Index, 1),
            (PRODUCTTYPE.ITEM, tables._maskDataTable[0].Index, 1), (PRODUCTTYPE.ITEM, tables._materialItemDataTable[0].Index, 20),
            (PRODUCTTYPE.ITEM, tables._materialItemDataTable[^1].Index, 3),
            .. Enumerable.Range(3, 5).Select(star => (PRODUCTTYPE.ITEM, Ring(star), 1))
        ];
        tables.Add(prizes.Select((prize, no) => new ShopRandomBoxData
        {
            Index = FirstPrize + no, CharacterClass = CHARACTERCLASS.COMMON, Probability = 1, ProductType = prize.Type, ProductIndex = prize.Id,
            Amount = prize.Amount
        }));
    }

    public static void Buy(int box)
    {
        var buyer = new Node("Buyer").AddComponent<BoxShow>();
        buyer.product = DataMgr.Inst.GetShopData(box)!;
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
        int price = eventBox.PriceValue * Math.Min((int)cards, 10);
        var reply = NetModule.Shop_BuyEventGachaItem(eventBox.Index, cards, (byte)eventBox.Currency, price);
        if (reply is null || !NetModule.CheckResult(reply)) return;
        Player.TakeMoney(reply);
        LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupShopGachaItemOpen),
            [null!, false, eventBox, price, reply, false, NetModule.Shop_GetEventGachaItemInfo()!.mGachaList[0]]);
    }
}
