/*
 * Carries the wandering merchant's offers, their refresh and the purchase of one. Both list
 * replies send complete ShopItem records, and a purchase names its offer by slot alone, so the
 * slot must come from the list last received. The purchase reply then turns the remaining money
 * into Balances.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

/// <summary>An offer of the wandering merchant.</summary>
public sealed class ShopItem : IWire
{
    /// <summary>Not sent.</summary>
    public long mShopItemIdx;
    public byte mSlotID;
    public int mItemID;
    public short mItemCount;
    /// <summary>1 ruby, 2 gold, 3 friend points.</summary>
    public byte mMoneyType;
    public int mPrice;

    /// <summary>
    /// An offer takes 1 + 4 + 2 + 1 + 4 = 12 bytes.
    /// </summary>
    public void Wire(PacketStream s) =>
        s.Field(ref mSlotID).Field(ref mItemID).Field(ref mItemCount).Field(ref mMoneyType).Field(ref mPrice);
}

public sealed class Res_WanderShop_ViewStatusInfo : ResBase
{
    public int mRemainTime;
    public byte mRefreshCount;
    public List<ShopItem> mListShopItem = [];

    public override void Wire(PacketStream s) => s.Field(ref mRefreshCount).Field(ref mRemainTime).List(mListShopItem);
}

public sealed class Res_WanderShop_RefreshItemList : ResBase
{
    public int mRemainTime;
    public int mRemainRuby;
    public List<ShopItem> mListShopItem = [];

    public override void Wire(PacketStream s) => s.Field(ref mRemainRuby).Field(ref mRemainTime).List(mListShopItem);
}

public sealed class Req_WanderShop_BuyItem : IWire
{
    public byte mShopItemSlotID;

    public void Wire(PacketStream s) => s.Field(ref mShopItemSlotID);
}

public sealed class Res_WanderShop_BuyItem : ResReward
{
    public byte mBuySlotID;
    public byte mMoneyType;
    /// <summary>What is left of the money that paid.</summary>
    public int mRemainMoney;

    /// <summary>
    /// The currency decides which balance is set: type 2 with 500 left gives Gold = 500 and sets no
    /// other. Any value besides 1 and 2 counts as friend points, so a new currency needs its own
    /// case here.
    /// </summary>
    public override Balances Balances => mMoneyType switch
    {
        1 => new() { Ruby = mRemainMoney },
        2 => new() { Gold = mRemainMoney },
        _ => new() { FriendPoint = mRemainMoney }
    };

    public override void Wire(PacketStream s) =>
        WireReward(s.Field(ref mBuySlotID).Field(ref mMoneyType).Field(ref mRemainMoney));
}
