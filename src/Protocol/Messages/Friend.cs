/*
 * Handles friend links, gifts and user searches. The link requests carry one user index, and the
 * accept, deny and delete answers bring one index back. The lists of people all hold UserInfo, but
 * its layout depends on the question: friends, candidates and search results each have their own
 * method, passed to List as a static lambda. A new list must pick the layout that the other end
 * uses.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

public sealed class Req_Friend_RequestLink : IWire
{
    public long mRequestFriendUserIdx;

    public void Wire(PacketStream s) => s.Field(ref mRequestFriendUserIdx);
}

public sealed class Req_Friend_AcceptLink : IWire
{
    public long mAcceptFriendUserIdx;

    public void Wire(PacketStream s) => s.Field(ref mAcceptFriendUserIdx);
}

public sealed class Res_Friend_AcceptLink : ResBase
{
    public long mAcceptFriendIdx;

    public override void Wire(PacketStream s) => s.Field(ref mAcceptFriendIdx);
}

public sealed class Req_Friend_DenyLink : IWire
{
    public long mDenyFriendUserIdx;

    public void Wire(PacketStream s) => s.Field(ref mDenyFriendUserIdx);
}

public sealed class Res_Friend_DenyLink : ResBase
{
    public long mDenyFriendIdx;

    public override void Wire(PacketStream s) => s.Field(ref mDenyFriendIdx);
}

public sealed class Req_Friend_DeleteLink : IWire
{
    public long mDeleteFriendUserIdx;

    public void Wire(PacketStream s) => s.Field(ref mDeleteFriendUserIdx);
}

public sealed class Res_Friend_DeleteLink : ResBase
{
    public long mDeleteFriendIdx;

    public override void Wire(PacketStream s) => s.Field(ref mDeleteFriendIdx);
}

public sealed class Res_Friend_GetLinkList : ResBase
{
    public List<UserInfo> mListUserInfo = [];

    /// <summary>
    /// Friends have a layout of their own, so this list can't be read as one of candidates, even
    /// though the element type is the same.
    /// </summary>
    public override void Wire(PacketStream s) => s.List(mListUserInfo, static (user, s) => user.WireFriend(s));
}

public sealed class Req_Friend_GiveGift : IWire
{
    public List<long> mGiveGiftUserList = [];

    public void Wire(PacketStream s) => s.List(mGiveGiftUserList);
}

public sealed class Res_Friend_GiveGift : ResBase
{
    public int mRemainFP;
    public List<long> mGiftUserList = [];

    /// <summary>
    /// The users go first and the remaining points after them, against the order of the
    /// declarations.
    /// </summary>
    public override void Wire(PacketStream s) => s.List(mGiftUserList).Field(ref mRemainFP);
}

public sealed class Res_Friend_GetRecommandList : ResBase
{
    public List<UserInfo> mListUserInfo = [];

    /// <summary>
    /// Recommended users share the candidate layout with the waiting requests in
    /// Res_Friend_GetRequestLinkList, so changing WireCandidate affects both.
    /// </summary>
    public override void Wire(PacketStream s) => s.List(mListUserInfo, static (user, s) => user.WireCandidate(s));
}

public sealed class Req_Friend_SearchUser : IWire
{
    public string mSearchName = "";

    public void Wire(PacketStream s) => s.Field(ref mSearchName);
}

public sealed class Res_Friend_SearchUser : ResBase
{
    public List<UserInfo> mListUserInfo = [];

    /// <summary>
    /// Search results use a third layout, neither the friend nor the candidate one.
    /// </summary>
    public override void Wire(PacketStream s) => s.List(mListUserInfo, static (user, s) => user.WireFound(s));
}

public sealed class Res_Friend_GetRequestLinkList : ResBase
{
    public List<UserInfo> mListUserInfo = [];

    public override void Wire(PacketStream s) => s.List(mListUserInfo, static (user, s) => user.WireCandidate(s));
}

public sealed class Res_Friend_GetNotifyInfo : ResBase
{
    public long mFriendNodifyCount;

    /// <summary>
    /// Held as a long but wired as an int, so a count above 2147483647 does not fit the packet.
    /// </summary>
    public override void Wire(PacketStream s) => s.FieldAsInt(ref mFriendNodifyCount);
}
