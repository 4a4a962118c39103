/*
 * Lays out the inventory messages: listing stacks and jewels, strengthening a jewel, selling,
 * locking and drawing from a gacha item. The Wire methods pass fields by ref to a PacketStream in
 * a fixed order, which is the format itself. The replies carry mItemVersion, the version that the
 * list requests send back to say which inventory the client holds. Item records come from the
 * shared item types, which have several layouts, so a reply must pick the one that fits an
 * inventory or a reward.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

/// <summary>Asks for the stacks; the version is the inventory that the client holds, -1 for none.</summary>
public sealed class Req_Item_GetList : IWire
{
    public long mItemVersion;

    public void Wire(PacketStream s) => s.Field(ref mItemVersion);
}

public sealed class Res_Item_GetList : ResBase
{
    public long mItemVersion;
    public List<ItemInfo> mItemList = [];

    public override void Wire(PacketStream s) => s.Field(ref mItemVersion).List(mItemList);
}

public sealed class Req_Item_GetList_Jewel : IWire
{
    public long mItemVersion;

    public void Wire(PacketStream s) => s.Field(ref mItemVersion);
}

public sealed class Res_Item_GetList_Jewel : ResBase
{
    public long mItemVersion;
    public List<ItemInfo_Jewel> mItemList = [];

    /// <summary>
    /// The lambda picks the inventory layout of six fields. The jewel's own Wire is the reward
    /// layout of index, ID and bonus, and would leave out the count, the equipment that holds the
    /// jewel and the lock.
    /// </summary>
    public override void Wire(PacketStream s) =>
        s.Field(ref mItemVersion).List(mItemList, static (jewel, s) => jewel.WireInventory(s));
}

public sealed class Req_Item_Intensify_Jewel : IWire
{
    public long mItemIdx;
    public List<long> mMaterialItemIdx = [];

    public void Wire(PacketStream s) => s.Field(ref mItemIdx).List(mMaterialItemIdx);
}

public sealed class Res_Item_Intensify_Jewel : ResBase
{
    public int mGameMoney;
    public long mItemVersion;
    /// <summary>
    /// Wire doesn't branch on this, so the jewel's ID, its bonus and the materials go out whether
    /// or not the attempt succeeded.
    /// </summary>
    public byte mIsSuccess;
    public long mItemIdx;
    public int mItemID;
    public short mItemBonus;
    public List<MeterialItemInfo> mMeterialInfo = [];

    public override void Wire(PacketStream s)
    {
        s.Field(ref mGameMoney).Field(ref mItemVersion).Field(ref mIsSuccess).Field(ref mItemIdx)
            .Field(ref mItemID).Field(ref mItemBonus);
        s.List(mMeterialInfo);
    }
}

/// <summary>What is left of a material.</summary>
public sealed class MeterialItemInfo : IWire
{
    public long mItemIdx;
    /// <summary>
    /// The remainder, not the amount used: a stack of 5 that gave 2 is told as 3.
    /// </summary>
    public short mCnt;

    public void Wire(PacketStream s) => s.Field(ref mItemIdx).Field(ref mCnt);
}

public sealed class Req_Item_Sell : IWire
{
    public List<SellItem> mSellItem = [];

    public void Wire(PacketStream s) => s.List(mSellItem);
}

/// <summary>In the request how many to sell, in the reply how many are left.</summary>
public sealed class SellItem : IWire
{
    public long mItemIdx;
    /// <summary>
    /// The meaning turns with the direction: selling 3 from a stack of 10 is 3 in Req_Item_Sell and
    /// 7 in Res_Item_Sell. The client can thus set its count from the reply without subtracting.
    /// </summary>
    public short mCount;

    public void Wire(PacketStream s) => s.Field(ref mItemIdx).Field(ref mCount);
}

public sealed class Res_Item_Sell : ResBase
{
    public int mGameMoney;
    public long mItemVersion;
    public List<SellItem> mListChangeItem = [];

    public override void Wire(PacketStream s) => s.Field(ref mGameMoney).Field(ref mItemVersion).List(mListChangeItem);
}

public sealed class Req_Item_Lock : IWire
{
    public long mItemIdx;
    public byte mLock;

    public void Wire(PacketStream s) => s.Field(ref mItemIdx).Field(ref mLock);
}

public sealed class Res_Item_Lock : ResBase
{
    public long mItemVersion;
    public long mItemIdx;
    public byte mLock;

    public override void Wire(PacketStream s) => s.Field(ref mItemVersion).Field(ref mItemIdx).Field(ref mLock);
}

public sealed class Req_Item_UseGacha : IWire
{
    public long mGachaItemIdx;
    public int mGachaID;
    public short mUseGacha;

    public void Wire(PacketStream s) => s.Field(ref mGachaItemIdx).Field(ref mGachaID).Field(ref mUseGacha);
}

public sealed class Res_Item_UseGacha : ResReward
{
    public int mRemainRuby;
    public int mRemainGold;
    public int mRemainFP;
    public int mRemainTopaz;
    public int mRemainStamina;
    /// <summary>Not sent: the reward lists say what was won.</summary>
    public List<Gacha_Result> mListGacha_Result = [];

    /// <summary>
    /// EventMoney and TicketScraps stay null, since this reply has no fields for them; a null is
    /// "not told", not zero.
    /// </summary>
    public override Balances Balances => new()
    {
        Ruby = mRemainRuby, Gold = mRemainGold, FriendPoint = mRemainFP,
        Topaz = mRemainTopaz, Stamina = mRemainStamina
    };

    /// <summary>
    /// Five balances first, then the version, item lists and masks from WireReward. Passing
    /// mListGacha_Result here as well would add data that the other end doesn't expect.
    /// </summary>
    public override void Wire(PacketStream s) =>
        WireReward(s.Field(ref mRemainRuby).Field(ref mRemainGold).Field(ref mRemainFP)
            .Field(ref mRemainTopaz).Field(ref mRemainStamina));
}
