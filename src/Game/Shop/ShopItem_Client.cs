using Brightmere.Engine;
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>A product on sale: its row of the table with what the server offers now.</summary>
public sealed class ShopItem_Client
{
    /// <summary>Special cases of the shop: one that no list shows, and one whose cards don't lead to the bag.</summary>
    public const int NeverListed = 30000001, WithoutInventory = 30000003;

    public required ShopData Data;
    public int ItemID;
    /// <summary>The server's code of the currency, sent back as it came.</summary>
    public byte MoneyType;
    public int OriginalPrice;
    /// <summary>What is shown and paid.</summary>
    public int RealPrice;
    public short mMaxStockCnt;
    /// <summary>How often it can still be bought.</summary>
    public short mBuyCanCnt;

    int freeTime;
    double freeTimeSet;

    /// <summary>The seconds until it costs nothing again. They run down by themselves.</summary>
    public int RemainFreeTime
    {
        get => Math.Max(0, freeTime - (int)(Clock.RealTime - freeTimeSet));
        set => (freeTime, freeTimeSet) = (value, Clock.RealTime);
    }

    /// <summary>Bought as boxes, whose contents are dealt as cards.</summary>
    public bool IsGacha =>
        Data.SellingType is SELLINGTYPE.RANDOMBOX or SELLINGTYPE.FREERANDOMBOX or SELLINGTYPE.EVENTRANDOMBOX;

    /// <summary>The product with its offer among the server's; null when it isn't on sale.</summary>
    public static ShopItem_Client? Of(ShopData row, Res_Shop_GetPackageItemInfo packages,
        Res_Shop_GetGachaItemInfo? boxes)
    {
        if (row.Index == NeverListed) return null;
        if (row.SellingType is SELLINGTYPE.RANDOMBOX or SELLINGTYPE.FREERANDOMBOX)
            return boxes?.mGachaList.Find(offer => offer.mGachaItemID == row.Index) is not { } box ? null : new()
            {
                Data = row, ItemID = box.mGachaItemID, MoneyType = box.mMoneyType, OriginalPrice = box.mOriginalPrice,
                RealPrice = box.mRealPrice, RemainFreeTime = box.mRemainFreeTime,
                mMaxStockCnt = box.mMaxBuyCount, mBuyCanCnt = box.mCanBuyCount
            };
        return packages.mPackageList.Find(offer => offer.mShopItemID == row.Index) is not { } package ? null : new()
        {
            Data = row, ItemID = package.mShopItemID, MoneyType = package.mMoneyType,
            OriginalPrice = package.mOriginalPrice, RealPrice = package.mRealPrice,
            mMaxStockCnt = package.mMaxBuyCnt, mBuyCanCnt = package.mCanBuyCnt
        };
    }
}
