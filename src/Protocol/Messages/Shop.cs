/*
 * Carries the shop messages for monthly packages, other packages and gacha draws. For each kind,
 * one request fetches the offers with what can still be bought, and another buys or collects. A
 * buying request repeats the kind of money and the price that the player saw. The purchase replies
 * bring new balances, an item version and the items, in an order built by WireBalances and
 * WireItems, and then whatever belongs to that purchase alone.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

/// <summary>A monthly package with its daily amounts.</summary>
public sealed class MonthlyItemInfo : IWire
{
    public int mShopID;
    /// <summary>How long it still runs, 0 when it can be bought.</summary>
    public int mRemainNextBuyItem;
    public int mRemainNextRecvTime;
    public int mAddRuby;
    public int mAddGold;
    public int mAddActionPoint;
    public int mAddTopaz;

    public void Wire(PacketStream s)
    {
        // The time to the next collection goes before the time to the next purchase, against the
        // order of the declarations. Both are ints, so a swap would raise no error and just
        // exchange their meaning.
        s.Field(ref mShopID).Field(ref mRemainNextRecvTime).Field(ref mRemainNextBuyItem);
        // Topaz goes before action points here too, as in Res_Shop_RecvMonthlyItem.
        s.Field(ref mAddRuby).Field(ref mAddGold).Field(ref mAddTopaz).Field(ref mAddActionPoint);
    }
}

public sealed class Req_Shop_GetMonthlyItemInfo : IWire
{
    /// <summary>
    /// The packages asked about are listed by number, so the reply may cover several.
    /// </summary>
    public List<int> mListShopID = [];

    public void Wire(PacketStream s) => s.List(mListShopID);
}

public sealed class Res_Shop_GetMonthlyItemInfo : ResBase
{
    public List<MonthlyItemInfo> mlistMonthly = [];

    public override void Wire(PacketStream s) => s.List(mlistMonthly);
}

public sealed class Req_Shop_RecvMonthlyItem : IWire
{
    public int mShopID;

    public void Wire(PacketStream s) => s.Field(ref mShopID);
}

public sealed class Res_Shop_RecvMonthlyItem : ResBase
{
    public int mRemainNextRecvTime;
    public int mAddRuby;
    public int mAddGold;
    public int mAddTopaz;
    public int mAddActionPoint;
    public int mAddPostCount;

    /// <summary>
    /// Brings the amounts added, in the same order as MonthlyItemInfo lists them, with the new
    /// waiting time in front.
    /// </summary>
    public override void Wire(PacketStream s) =>
        s.Field(ref mRemainNextRecvTime).Field(ref mAddRuby).Field(ref mAddGold).Field(ref mAddTopaz)
            .Field(ref mAddActionPoint).Field(ref mAddPostCount);
}

/// <summary>How many of a package can still be bought.</summary>
public sealed class Shop_PackageInfo : IWire
{
    public int mShopID;
    public short mMaxStockCnt;
    public short mBuyCanCnt;

    /// <summary>
    /// Two shorts stand side by side, the limit first and then what is left of it; swapped, they
    /// would still be read without an error.
    /// </summary>
    public void Wire(PacketStream s) => s.Field(ref mShopID).Field(ref mMaxStockCnt).Field(ref mBuyCanCnt);
}

public sealed class Req_Shop_GetPackageItemInfo_Money : IWire;

public sealed class Res_Shop_GetPackageItemInfo_Money : ResBase
{
    /// <summary>
    /// Gives stock alone, without prices, unlike the entries of Res_Shop_GetPackageItemInfo.
    /// </summary>
    public List<Shop_PackageInfo> mPackageList = [];

    public override void Wire(PacketStream s) => s.List(mPackageList);
}

/// <summary>
/// An offer with its price, kind of money and time to the next reset, none of which
/// Shop_PackageInfo has.
/// </summary>
public sealed class ShopItemInfo : IWire
{
    public int mShopItemID;
    public byte mMoneyType;
    public int mOriginalPrice;
    public int mRealPrice;
    public short mMaxBuyCnt;
    public short mCanBuyCnt;
    public int mRemainResetTime;

    public void Wire(PacketStream s)
    {
        s.Field(ref mShopItemID).Field(ref mMoneyType).Field(ref mOriginalPrice).Field(ref mRealPrice);
        s.Field(ref mMaxBuyCnt).Field(ref mCanBuyCnt).Field(ref mRemainResetTime);
    }
}

public sealed class Req_Shop_GetPackageItemInfo : IWire;

public sealed class Res_Shop_GetPackageItemInfo : ResBase
{
    public List<ShopItemInfo> mPackageList = [];

    public override void Wire(PacketStream s) => s.List(mPackageList);
}

/// <summary>The price is what the player was shown; the server charges its own or refuses.</summary>
public sealed class Req_Shop_BuyPackageItem : IWire
{
    public int mBuyItemID;
    public byte mMoneyType;
    public int mPrice;

    public void Wire(PacketStream s) => s.Field(ref mBuyItemID).Field(ref mMoneyType).Field(ref mPrice);
}

public sealed class Res_Shop_BuyPackageItem : ResPurchase
{
    /// <summary>
    /// Sits between the balances and the item version. The nested calls in Wire run from the inside
    /// out: balances, this value, version, and then the items.
    /// </summary>
    public int mChangeVIPExp;

    /// <summary>New masks have no place here; whoever gets shards asks for them.</summary>
    public override void Wire(PacketStream s) =>
        WireItems(WireBalances(s).Field(ref mChangeVIPExp).Field(ref mItemVersion));
}

public sealed class GachaItemInfo : IWire
{
    public int mGachaItemID;
    public byte mMoneyType;
    public int mOriginalPrice;
    public int mRealPrice;
    /// <summary>Below 1 when a free draw is ready.</summary>
    public int mRemainFreeTime;
    public short mMaxBuyCount;
    public short mCanBuyCount;

    public void Wire(PacketStream s)
    {
        s.Field(ref mGachaItemID).Field(ref mMoneyType).Field(ref mOriginalPrice).Field(ref mRealPrice);
        // The free time goes before the two counts. ShopItemInfo has its time after them, so the
        // two entries can't share a layout despite their similar fields.
        s.Field(ref mRemainFreeTime).Field(ref mMaxBuyCount).Field(ref mCanBuyCount);
    }
}

public sealed class Req_Shop_GetGachaItemInfo : IWire;

public sealed class Res_Shop_GetGachaItemInfo : ResBase
{
    public List<GachaItemInfo> mGachaList = [];

    public override void Wire(PacketStream s) => s.List(mGachaList);
}

public sealed class Req_Shop_BuyGachaItem : IWire
{
    public int mBuyItemID;
    /// <summary>
    /// Goes right after the item number, a place that the package request doesn't have, so the two
    /// buying requests differ from there on.
    /// </summary>
    public short mBuyCount;
    public byte mMoneyType;
    public int mPrice;

    public void Wire(PacketStream s) =>
        s.Field(ref mBuyItemID).Field(ref mBuyCount).Field(ref mMoneyType).Field(ref mPrice);
}

public sealed class Res_Shop_BuyGachaItem : ResPurchase
{
    public List<Gacha_Result> mListGacha_Result = [];
    public int mRemainFreeTime;

    /// <summary>
    /// The order is balances, version, items, cards, masks and free time. The cards use their shop
    /// form, while the same type in a mail's gift reply uses WireGift; reader and writer must agree
    /// on which.
    /// </summary>
    public override void Wire(PacketStream s) =>
        WireItems(WireBalances(s).Field(ref mItemVersion))
            .List(mListGacha_Result, static (card, s) => card.WireShop(s))
            .List(mNewMask).Field(ref mRemainFreeTime);
}
