/*
 * Carries two special draws of the shop: the personal board, where the player picks cells to open,
 * and the event draw, where the player picks which cards to keep. For the board, one message
 * fetches its state, one refreshes it and one buys cells. The event draw takes two steps: buying
 * returns cards with slot numbers, and a second request sends back the slots to keep. Its reply
 * then gives the new balances and the changed item counts.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

/// <summary>An opened cell of the personal board; cells count from 0.</summary>
public sealed class PersonGachaInfo : IWire
{
    /// <summary>
    /// A short, like the entries of mBuySlotID, which name cells by this number.
    /// </summary>
    public short mSlotID;
    public int mItemID;
    public int mItemCount;
    public byte mItemType;

    /// <summary>
    /// The item type goes last here, while the board's best prize has it first.
    /// </summary>
    public void Wire(PacketStream s) =>
        s.Field(ref mSlotID).Field(ref mItemID).Field(ref mItemCount).Field(ref mItemType);
}

public sealed class Req_Shop_GetPersonGachaInfo : IWire
{
    public int mPersonGachaID;

    public void Wire(PacketStream s) => s.Field(ref mPersonGachaID);
}

/// <summary>The board of a product: its best prize, its prices and the cells opened so far.</summary>
public sealed class Res_Shop_GetPersonGachaInfo : ResBase
{
    public byte mFirstItemType;
    public int mFirstItemID;
    public int mFirstItemCount;
    public int mOriginalPrice;
    public int mRealPrice;
    public int mRemainTimeFreeTicket;
    public int mRefreshNeedRuby;
    public int mRemainBuyCount;
    /// <summary>
    /// Holds opened cells alone, so an entry's place in the list is not its cell; mSlotID tells
    /// that. On an untouched board the list is empty.
    /// </summary>
    public List<PersonGachaInfo> mPeekItemList = [];

    public override void Wire(PacketStream s)
    {
        // The best prize is three separate fields in the order type, number, count, so
        // PersonGachaInfo can't be used to read it.
        s.Field(ref mFirstItemType).Field(ref mFirstItemID).Field(ref mFirstItemCount)
            .Field(ref mOriginalPrice).Field(ref mRealPrice);
        s.Field(ref mRemainTimeFreeTicket).Field(ref mRefreshNeedRuby).Field(ref mRemainBuyCount).List(mPeekItemList);
    }
}

public sealed class Req_Shop_RefreshPersonGacha : IWire
{
    public int mPersonGachaID;

    public void Wire(PacketStream s) => s.Field(ref mPersonGachaID);
}

public sealed class Res_Shop_RefreshPersonGacha : ResBase
{
    /// <summary>
    /// The ruby balance is all that comes back; the board itself has to be fetched with
    /// Req_Shop_GetPersonGachaInfo.
    /// </summary>
    public int mRemainRuby;

    public override void Wire(PacketStream s) => s.Field(ref mRemainRuby);
}

public sealed class Req_Shop_BuyPersonGachaItem : IWire
{
    public int mPersonGachaID;
    /// <summary>
    /// Several cells can be opened in one purchase; the first cell is 0.
    /// </summary>
    public List<short> mBuySlotID = [];

    public void Wire(PacketStream s) => s.Field(ref mPersonGachaID).List(mBuySlotID);
}

public sealed class Res_Shop_BuyPersonGachaItem : ResReward
{
    public int mRemainFreeNextTime;
    public List<PersonGachaInfo> mGachaInfo = [];
    public int mRemainRuby;
    public int mRemainGold;
    public int mRemainFP;
    public int mRemainStamina;

    /// <summary>
    /// Maps the four amounts of this reply to their names in Balances; anything not set here keeps
    /// its default.
    /// </summary>
    public override Balances Balances => new()
    {
        Ruby = mRemainRuby, Gold = mRemainGold,
        FriendPoint = mRemainFP, Stamina = mRemainStamina
    };

    public override void Wire(PacketStream s)
    {
        s.Field(ref mRemainFreeNextTime).List(mGachaInfo);
        // The opened cells are already on the stream, and the four balances join them before
        // WireReward adds its part at the end.
        WireReward(s.Field(ref mRemainRuby).Field(ref mRemainGold).Field(ref mRemainFP).Field(ref mRemainStamina));
    }
}

public sealed class EventGachaItemInfo : IWire
{
    public int mGachaID;
    public byte mMoneyType;
    public int mOriginalPrice;
    public int mRealPrice;
    public int mRemainFreeTime;
    /// <summary>
    /// Winners are nested inside their offer, so each offer brings its own list.
    /// </summary>
    public List<EventGachaWinUserInfo> mWinUserList = [];

    public void Wire(PacketStream s) =>
        s.Field(ref mGachaID).Field(ref mMoneyType).Field(ref mOriginalPrice).Field(ref mRealPrice)
            .Field(ref mRemainFreeTime).List(mWinUserList);
}

public sealed class EventGachaWinUserInfo : IWire
{
    public long mUserIdx;
    public int mCharID;
    public int mBadgeID;
    public short mLevel;
    public string mUserName = "";

    /// <summary>
    /// Level before badge, against the order of the declarations.
    /// </summary>
    public void Wire(PacketStream s) =>
        s.Field(ref mUserIdx).Field(ref mCharID).Field(ref mLevel).Field(ref mBadgeID).Field(ref mUserName);
}

public sealed class Req_Shop_GetEventGachaItemInfo : IWire;

public sealed class Res_Shop_GetEventGachaItemInfo : ResBase
{
    public int mTicketCount;
    public List<EventGachaItemInfo> mGachaList = [];

    public override void Wire(PacketStream s) => s.Field(ref mTicketCount).List(mGachaList);
}

public sealed class Req_Shop_BuyEventGachaItem : IWire
{
    public int mBuyItemID;
    public short mBuyCount;
    public byte mMoneyType;
    public int mPrice;

    /// <summary>
    /// Same fields in the same order as Req_Shop_BuyGachaItem.
    /// </summary>
    public void Wire(PacketStream s) =>
        s.Field(ref mBuyItemID).Field(ref mBuyCount).Field(ref mMoneyType).Field(ref mPrice);
}

/// <summary>A card of an event draw; its slot names it when the player keeps it.</summary>
public sealed class EventGacha_Result : IWire
{
    /// <summary>
    /// A byte, as in mRecvItemList, where this number comes back for a card that is kept.
    /// </summary>
    public byte mItemSlot;
    public byte mItemType;
    public int mItemID;
    public int mItemCount;

    public void Wire(PacketStream s) =>
        s.Field(ref mItemSlot).Field(ref mItemType).Field(ref mItemID).Field(ref mItemCount);
}

/// <summary>The draw gives the player every card's item at once; a player who never chooses keeps them all.</summary>
public sealed class Res_Shop_BuyEventGachaItem : ResPurchase
{
    public int mRemainGachaTicket;
    public List<EventGacha_Result> mListGacha_Result = [];

    /// <summary>
    /// Copies the balances of the base class and changes the scraps alone, so the others still come
    /// from the inherited fields.
    /// </summary>
    public override Balances Balances => base.Balances with { TicketScraps = mRemainGachaTicket };

    public override void Wire(PacketStream s)
    {
        s.Field(ref mRemainRuby).Field(ref mRemainGold).Field(ref mRemainFP).Field(ref mRemainTopaz);
        // The ticket count stands between event money and stamina, which is why the balances are
        // written out one by one. Stamina keeps its full width here, while Res_Post_ReceiveGift
        // narrows it to a short.
        s.Field(ref mRemainEventMoney).Field(ref mRemainGachaTicket).Field(ref mRemainStamina);
        // Cards go in their own default layout, after the version and items and before the new
        // masks.
        WireItems(s.Field(ref mItemVersion)).List(mListGacha_Result).List(mNewMask);
    }
}

/// <summary>Names the cards that are kept; the others turn into ticket scraps.</summary>
public sealed class Req_Shop_ReceiveEventGachaItem : IWire
{
    public int mBuyItemID;
    /// <summary>
    /// Holds mItemSlot values, not item numbers. After a draw with slots 1, 2 and 3, a list with
    /// just 2 keeps that card and gives up the other two.
    /// </summary>
    public List<byte> mRecvItemList = [];

    public void Wire(PacketStream s) => s.Field(ref mBuyItemID).List(mRecvItemList);
}

/// <summary>What an item's count is now, 0 when it is gone.</summary>
public sealed class ModifyItemInfo : IWire
{
    public long mItemIdx;
    /// <summary>
    /// The new count itself, not a difference: a stack of 5 that loses 2 arrives as 3.
    /// </summary>
    public short mItemCount;

    public void Wire(PacketStream s) => s.Field(ref mItemIdx).Field(ref mItemCount);
}

/// <summary>The changed items are those that the scraps have taken back.</summary>
public sealed class Res_Shop_ReceiveEventGachaItem : ResBase
{
    public int mRemainTicketCount;
    public int mRemainRuby;
    public int mRemainGold;
    public int mRemainFP;
    public int mRemainTopaz;
    public int mRemainEventMoney;
    public int mRemainStamina;
    public long mItemVersion;
    public List<ModifyItemInfo> mListModifyItem = [];

    public override void Wire(PacketStream s)
    {
        // The tickets lead here, whereas the buying reply has them after event money, so the two
        // can't share a layout.
        s.Field(ref mRemainTicketCount).Field(ref mRemainRuby).Field(ref mRemainGold)
            .Field(ref mRemainFP).Field(ref mRemainTopaz);
        // The version goes ahead of the changed items, as it does in the purchase replies.
        s.Field(ref mRemainEventMoney).Field(ref mRemainStamina).Field(ref mItemVersion).List(mListModifyItem);
    }
}
