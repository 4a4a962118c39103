/*
 * Carries the mail messages: unread counts, lists of mails, reading, deleting, taking gifts and
 * sending. Post_Info splits its layout into a head and a state, so that Post_SystemGift can put a
 * field between them and add its gift after them. The lists bring titles and states, and the text
 * of a mail comes separately with Res_Post_Read. Mails are named by mPostIdx in the requests that
 * read, delete or empty them.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

public sealed class Res_Post_GetNonreadCount : ResBase
{
    public int mSystemGift;
    public int mSystemFriendPoint;
    public int mSystemGacha;
    public int mRecvPost;

    public override void Wire(PacketStream s) =>
        s.Field(ref mSystemGift).Field(ref mSystemFriendPoint).Field(ref mSystemGacha).Field(ref mRecvPost);
}

/// <summary>A mail between players.</summary>
public class Post_Info : IWire
{
    public long mPostIdx;
    /// <summary>The sender; below 101 the text of that number names it.</summary>
    public long mUserIdx;
    public int mCharID;
    public int mBadgeID;
    public string mUserName = "";
    public string mTitle = "";
    public byte mIsMessage;
    public long mRemainExpireTime;
    public byte mReadPost;
    /// <summary>The list it stands in: 1 gifts, 2 friend points, 3 gacha items, 4 received, 5 sent.</summary>
    public byte mType;

    /// <summary>
    /// Virtual because Post_SystemGift needs a different layout, not just extra fields at the end.
    /// </summary>
    public virtual void Wire(PacketStream s)
    {
        WireHead(s);
        WireState(s);
    }

    /// <summary>
    /// Ends after the title, which is where a system mail inserts mTitleStringID.
    /// </summary>
    protected void WireHead(PacketStream s) =>
        s.Field(ref mPostIdx).Field(ref mUserIdx).Field(ref mCharID).Field(ref mBadgeID)
            .Field(ref mUserName).Field(ref mTitle);

    /// <summary>
    /// The remaining time is a long in memory but travels as an int, so it has to stay within
    /// 2,147,483,647.
    /// </summary>
    protected void WireState(PacketStream s) =>
        s.Field(ref mIsMessage).FieldAsInt(ref mRemainExpireTime).Field(ref mReadPost).Field(ref mType);
}

/// <summary>What a mail brings; a box is opened at once.</summary>
public enum GiftKind : byte
{
    /// <summary>
    /// Names without a number count up from the one before: EventMoney is 7, and Box is 12 because
    /// Item restarts at 11. The numbers travel in mGiftType, so a name added in the middle would
    /// change the meaning of those after it.
    /// </summary>
    None, Gold, Ruby, FriendPoints, Stamina, Topaz, Topaz2, EventMoney,
    Item = 11, Box
}

/// <summary>A mail of the game itself, mostly with a gift.</summary>
public sealed class Post_SystemGift : Post_Info
{
    public byte mNoticeType;
    /// <summary>A <see cref="GiftKind"/>.</summary>
    public byte mGiftType;
    public int mItemIndex;
    public int mAmount;
    public byte mTakeItem;
    /// <summary>When not 0, the text of the title, and mTitle its arguments between commas.</summary>
    public int mTitleStringID;

    public override void Wire(PacketStream s)
    {
        // Doesn't call base.Wire, since the title's text number must stand between the head and
        // the state.
        WireHead(s);
        s.Field(ref mTitleStringID);
        WireState(s);
        // mTakeItem goes before mGiftType here, although it is declared after the amount.
        s.Field(ref mNoticeType).Field(ref mTakeItem).Field(ref mGiftType).Field(ref mItemIndex).Field(ref mAmount);
    }
}

public sealed class Req_Post_GetListSystem : IWire
{
    public byte mType;

    public void Wire(PacketStream s) => s.Field(ref mType);
}

public sealed class Res_Post_GetListSystem : ResBase
{
    public List<Post_SystemGift> mListPost = [];

    public override void Wire(PacketStream s) => s.List(mListPost);
}

public sealed class Req_Post_GetListUser : IWire
{
    public byte mType;

    public void Wire(PacketStream s) => s.Field(ref mType);
}

public sealed class Res_Post_GetListUser : ResBase
{
    /// <summary>
    /// Plain Post_Info entries, without a title number or gift fields, so this list can't be read
    /// as the one in Res_Post_GetListSystem.
    /// </summary>
    public List<Post_Info> mListPost = [];

    public override void Wire(PacketStream s) => s.List(mListPost);
}

public sealed class Req_Post_Read : IWire
{
    public long mPostIdx;

    public void Wire(PacketStream s) => s.Field(ref mPostIdx);
}

public sealed class Res_Post_Read : ResBase
{
    public string mMessage = "";

    public override void Wire(PacketStream s) => s.Field(ref mMessage);
}

public sealed class Req_Post_Delete : IWire
{
    public long mPostIdx;

    public void Wire(PacketStream s) => s.Field(ref mPostIdx);
}

public sealed class Res_Post_Delete : ResBase
{
    public long mDeletePostIdx;

    public override void Wire(PacketStream s) => s.Field(ref mDeletePostIdx);
}

public sealed class Req_Post_ReceiveGift : IWire
{
    /// <summary>
    /// Several mails can be emptied with one request.
    /// </summary>
    public List<long> mPostListIdx = [];

    public void Wire(PacketStream s) => s.List(mPostListIdx);
}

public sealed class Res_Post_ReceiveGift : ResPurchase
{
    public List<Gacha_Result> mListGacha_Result = [];

    public override void Wire(PacketStream s)
    {
        // The balances are written out one by one, with stamina narrowed to a short, which holds
        // at most 32,767.
        s.Field(ref mRemainGold).Field(ref mRemainRuby).Field(ref mRemainFP)
            .Field(ref mRemainTopaz).Field(ref mRemainEventMoney)
            .FieldAsShort(ref mRemainStamina);
        // The argument runs first, so the item version stands before the items. The drawn cards
        // follow in their gift form, and the new masks close the message.
        WireItems(s.Field(ref mItemVersion)).List(mListGacha_Result, static (card, s) => card.WireGift(s))
            .List(mNewMask);
    }
}

public sealed class Req_Post_Send : IWire
{
    public List<long> mReceiverUserList = [];
    public string mTitle = "";
    public string mMessage = "";

    /// <summary>
    /// The receivers go last, although they are declared first.
    /// </summary>
    public void Wire(PacketStream s) => s.Field(ref mTitle).Field(ref mMessage).List(mReceiverUserList);
}

public sealed class Res_Post_Send : ResBase
{
    public List<long> mSendPostList = [];

    public override void Wire(PacketStream s) => s.List(mSendPostList);
}
