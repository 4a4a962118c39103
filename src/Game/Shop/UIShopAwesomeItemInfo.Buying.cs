/*
 * Takes a tap on the buy button through to the bag. OnClick_BuyItem settles how the player agrees,
 * onConfirmBuyItem runs the checks, and the product then goes down one of two paths. A package is
 * booked whole from one reply. A draw is booked in two steps: buyGachaItem takes the money at once
 * and keeps the reply, and onResultBuyGachaItem hands over its items later. Init must have set the
 * product and the parent before.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

// Buying: the question, the checks before it, and what comes of it.
public sealed partial class UIShopAwesomeItemInfo
{
    const int IsYours = 102316;

    /// <summary>The latest draw; its items reach the bag when its cards lie open.</summary>
    Res_Shop_BuyGachaItem? _res_Shop_BuyGachaItem;

    void OnClick_BuyItem()
    {
        Log.Info("##[info] ShopAwesomeItemInfo - OnClick_BuyItem");
        var currency = _shopItemClient!.Data.Currency;
        // Ads must be sorted out first: IsFree is false for them, so the next branch would ask for
        // a price. A free product needs no question, but the tap does nothing while _remainTime
        // still runs.
        if (currency == CURRENCY.ADS) VideoAds.Inst.Watch(() => onConfirmBuyItem(MSGBOX_RESULT.YES));
        else if (!IsFree)
            Purchase.Ask(currency, ProductName, _shopItemClient.RealPrice, Contents, onConfirmBuyItem);
        else if (_remainTime <= 0) onConfirmBuyItem(MSGBOX_RESULT.YES);
    }

    /// <summary>The items of a package.</summary>
    IEnumerable<int> Contents => DataMgr.Inst.GetShopPackageData(_shopItemClient!.Data.Index_Min)?.StructPRODUCTGROUP
        .Where(part => part.ProductType == PRODUCTTYPE.ITEM).Select(part => part.Index) ?? [];

    void onConfirmBuyItem(MSGBOX_RESULT result)
    {
        // CheckGoodsInSufficient lets the purchase go on when it returns true, whatever its name
        // suggests. A NO ends here before either check can run.
        if (result == MSGBOX_RESULT.NO
            || !GlobalFunction.CheckGoodsInSufficient(_shopItemClient!.Data.Currency, _shopItemClient.RealPrice)
            || checkFullStorage()) return;
        if (_shopItemClient.IsGacha) processBuyGachaItem(); else processPackageItem();
    }

    /// <summary>True when what the product brings wouldn't fit; the player is told.</summary>
    bool checkFullStorage()
    {
        var (selling, bag) = (_shopItemClient!.Data.SellingType, Player.GetItemMgr());
        // What a box holds is known only from the server's reply, so the bag just mustn't be full
        // already.
        if (selling is SELLINGTYPE.RANDOMBOX or SELLINGTYPE.RANDOMBOARD or SELLINGTYPE.FREERANDOMBOX)
            return bag.CheckInventoryFull();
        if (selling is not (SELLINGTYPE.PACKAGE or (>= SELLINGTYPE.POPUPSHOP and < SELLINGTYPE.FREERANDOMBOX))
            || DataMgr.Inst.GetShopPackageData(_shopItemClient.Data.Index_Min) is not { } package) return false;
        int Sum(PRODUCTTYPE type) =>
            package.StructPRODUCTGROUP.Where(part => part.ProductType == type).Sum(part => part.Amount);
        // An amount of 0 skips the check, so full goods stop only a package that adds to them.
        bool Full(REWARDTYPE money, PRODUCTTYPE type) =>
            Sum(type) is > 0 and var amount && GlobalFunction.CheckFullGoodsByTakeReward(money, amount);
        bool brings = package.StructPRODUCTGROUP.Any(part => part.ProductType is PRODUCTTYPE.ITEM or PRODUCTTYPE.GACHA);
        // the last place may be taken
        int more = Math.Max(0, package.StructPRODUCTGROUP.Sum(PlacesOf) - 1);
        // Two pieces of equipment, one stack and some shards take 2 + 1 + 0 = 3 places, so more is
        // 2. Shards alone add up to 0, and Max keeps that from becoming -1. A package without
        // items still gets its money checks.
        return brings && bag.CheckInventoryFullByAddCount(more) || Full(REWARDTYPE.RUBY, PRODUCTTYPE.RUBY)
            || Full(REWARDTYPE.GOLD, PRODUCTTYPE.GOLD) || Full(REWARDTYPE.ACTIONPOINT, PRODUCTTYPE.ACTIONPOINT);
    }

    /// <summary>The places in the bag that a part of a package may take: a stack one, however much it is;
    /// spirits and shards none.</summary>
    static int PlacesOf(ShopPackageData.PRODUCTGROUP part) => part.ProductType switch
    {
        PRODUCTTYPE.GACHA => part.Amount,
        PRODUCTTYPE.ITEM => DataMgr.Inst.GetItemData(part.Index)?.ItemType switch
        {
            ITEMTYPE.EQUIPMENT => part.Amount,
            ITEMTYPE.SPIRIT or ITEMTYPE.MASKPIECE => 0,
            _ => 1
        },
        _ => 0
    };

    void processPackageItem()
    {
        var product = _shopItemClient!;
        var (parent, name) = (_parentUI, ProductName);
        var reply = NetModule.Shop_BuyPackageItem(product.Data.Index, product.MoneyType, product.RealPrice);
        if (!NetModule.CheckResult(reply)) return;
        // Must come before Take: NewMasks compares with the masks owned so far, and Take gets the
        // reply with mNewMask filled in.
        reply!.mNewMask = NewMasks(reply.mListAddItem);
        Player.Take(reply);
        // the last one: no offer asks for it any more
        if (product.mBuyCanCnt <= 1) LobbyInfo.General_CityInfo?.mListShopID.Remove(product.Data.Index);
        if (product.Data.SellingType == SELLINGTYPE.SUPPLYPACKAGE)
        {
            CountDown();
            parent!.Send("refreshUI");
        }
        else parent!.Send("onBuyPackageItem");
        // what a ticket has drawn is dealt as cards
        GameUIMgr.Inst.ShowMessageBox(Words.Format(IsYours, name), MODAL_TYPE.OK,
            _ => Deal(reply.mListAddItem_Equip), false);
    }

    /// <summary>Enough shards open a mask.</summary>
    static List<int> NewMasks(List<ItemInfo> items)
    {
        // Without a shard the server isn't asked. Otherwise the difference counts: with 5, 7 and 9
        // on the server and 5 and 7 in the bag, 9 is new. No reply gives an empty list.
        if (!items.Exists(item => DataMgr.Inst.GetMaterialItemData(item.mID) is { ItemType: ITEMTYPE.MASKPIECE }))
            return [];
        var owned = Player.GetItemMgr().GetMaskItemList();
        return [.. (NetModule.Mask_GetList()?.mMaskList ?? []).Where(id => !owned.Exists(mask => mask.MaskID == id))];
    }

    internal static void Deal(List<ItemInfo_Equip> pieces)
    {
        if (pieces.Count == 0) return;
        // Wraps the pieces in a draw's reply, the form in which the card popup takes them; nothing
        // is booked here.
        var cards = new Res_Shop_BuyGachaItem();
        foreach (var piece in pieces)
            cards.mListGacha_Result.Add(new()
            { mItemType = (byte)PRODUCTTYPE.ITEM, mItemID = piece.mID, mItemCount = 1 });
        LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupShopGachaItemOpen), [null!, true, null!, 0, cards, true, true, false]);
    }

    void CountDown() => _shopItemClient!.mBuyCanCnt = (short)Math.Max(0, _shopItemClient.mBuyCanCnt - 1);

    void processBuyGachaItem()
    {
        const int firstSpecialSet = 30000051, lastSpecialSet = 30000053;
        var product = _shopItemClient!;
        if (buyGachaItem(product.RealPrice) is not { } reply) return;
        const string cards = nameof(UIPopupShopGachaItemOpen);
        // After a free draw buyGachaItem has already put RealPrice back, so the popup gets the
        // next price: with a PriceValue of 300, 0 was paid and 300 is passed on.
        LobbyMgr.Inst.OpenUIPopup(cards, [Node, true, product.Data, product.RealPrice, reply,
            product.Data.Currency is CURRENCY.NONE or CURRENCY.EVENT_MONEY,
            product.Data.Index != ShopItem_Client.WithoutInventory,
            product.Data.Index is >= firstSpecialSet and <= lastSpecialSet]);
        if (LobbyMgr.Inst.GetUIPopupBy(cards) is UIPopupShopGachaItemOpen popup)
            popup.CallbackRequestBuyItem = requestBuyGachaItem;
        CountDown();
        _parentUI!.Send("refreshUI");
    }

    Res_Shop_BuyGachaItem? buyGachaItem(int price)
    {
        var product = _shopItemClient!;
        var reply = NetModule.Shop_BuyGachaItem(product.ItemID, (short)product.Data.BuyCount, product.MoneyType, price);
        if (!NetModule.CheckResult(reply)) return null;
        // Kept for onResultBuyGachaItem until the next draw replaces it. A failed draw returns
        // above and leaves the earlier reply, the money and the price alone.
        _res_Shop_BuyGachaItem = reply;
        Player.TakeMoney(reply!);
        product.RemainFreeTime = reply!.mRemainFreeTime;
        // only the first one was free
        if (price == 0) product.RealPrice = product.Data.PriceValue;
        return reply;
    }

    /// <summary>Draws once more, from the cards.</summary>
    Res_Shop_BuyGachaItem? requestBuyGachaItem(int dcPrice)
    {
        var reply = buyGachaItem(dcPrice);
        if (reply is not null && _shopItemClient!.Data.PurchaseLimitType != PURCHASELIMITTYPE.NONE) CountDown();
        return reply;
    }

    void onResultBuyGachaItem()
    {
        if (_res_Shop_BuyGachaItem is not null) Player.Take(_res_Shop_BuyGachaItem);
    }
}
