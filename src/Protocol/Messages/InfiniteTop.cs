/*
 * Lays out the messages of a tower mode: where the player and friends stand, tickets, and the
 * start, continuation and end of a stage. Each class holds public fields and a Wire method that
 * hands them by ref to a PacketStream, so the stream can fill them as well as read them. The order
 * of the calls in Wire is the order on the wire, so both ends must agree on it. The start reply
 * brings mPlaySessionKey, and the continue and end requests have a field of the same name to carry
 * it back.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

/// <summary>Where the player stands in the tower: the spot of the next floor.</summary>
public sealed class Res_InfiniteTop_GetMyInfo : ResBase
{
    public int mPositionStageID;
    public int mTicketCount;
    public int mRemainTimeAddTicket;

    public override void Wire(PacketStream s) =>
        s.Field(ref mPositionStageID).Field(ref mTicketCount).Field(ref mRemainTimeAddTicket);
}

public sealed class Infinite_FriendInfo : IWire
{
    public long mUserIdx;
    public int mCharID;
    public string mUserName = "";
    public int mPositionStageID;

    public void Wire(PacketStream s) =>
        s.Field(ref mUserIdx).Field(ref mCharID).Field(ref mUserName).Field(ref mPositionStageID);
}

public sealed class Res_InfiniteTop_GetFriendsInfo : ResBase
{
    public List<Infinite_FriendInfo> mFriendList = [];

    public override void Wire(PacketStream s) => s.List(mFriendList);
}

public sealed class Res_InfiniteTop_UseGoldbox : ResBase
{
    public int mRemainGold;
    public int mRemainTicket;
    public int mRemainTimeAddTicket;

    public override void Wire(PacketStream s) =>
        s.Field(ref mRemainGold).Field(ref mRemainTicket).Field(ref mRemainTimeAddTicket);
}

public sealed class Res_InfiniteTop_StartStage : ResBase
{
    public string mPlaySessionKey = "";
    public int mRemainTicket;
    public int mRemainTimeAddTicket;
    public int mContinueNeedRuby;

    public override void Wire(PacketStream s) =>
        s.Field(ref mPlaySessionKey).Field(ref mRemainTicket).Field(ref mRemainTimeAddTicket)
            .Field(ref mContinueNeedRuby);
}

/// <summary>Sent after a defeat too.</summary>
public sealed class Req_InfiniteTop_EndStage : IWire
{
    public int mPlayStageID;
    public string mPlaySessionKey = "";
    /// <summary>
    /// Tells a win from a defeat; Wire has no branch on it, so clear time, combo and kill count are
    /// passed on after a defeat too.
    /// </summary>
    public byte mWin;
    public int mClearTime;
    public int mComboCount;
    public int mKillNPCCount;

    public void Wire(PacketStream s) =>
        s.Field(ref mPlayStageID).Field(ref mPlaySessionKey).Field(ref mWin).Field(ref mClearTime)
            .Field(ref mComboCount).Field(ref mKillNPCCount);
}

public sealed class Res_InfiniteTop_EndStage : ResReward
{
    public int mNextOpenSpotID;
    public int mRemainRuby;
    public int mRemainGold;
    public byte mGivePostbox;

    /// <summary>
    /// Gold and ruby are set here even when they are 0; the other kinds stay null, which means that
    /// this reply says nothing about them.
    /// </summary>
    public override Balances Balances => new() { Ruby = mRemainRuby, Gold = mRemainGold };

    /// <summary>
    /// The argument is evaluated first, so these four fields precede what WireReward adds: item
    /// version, the three item lists, then the masks.
    /// </summary>
    public override void Wire(PacketStream s) =>
        WireReward(s.Field(ref mNextOpenSpotID).Field(ref mRemainRuby).Field(ref mRemainGold).Field(ref mGivePostbox));
}

public sealed class Req_InfiniteTop_ContinueStage : IWire
{
    public int mPlayStageID;
    public string mPlaySessionKey = "";

    public void Wire(PacketStream s) => s.Field(ref mPlayStageID).Field(ref mPlaySessionKey);
}

public sealed class Res_InfiniteTop_ContinueStage : ResBase
{
    public int mRemainRuby;
    public int mNextContinueNeedRuby;

    public override void Wire(PacketStream s) => s.Field(ref mRemainRuby).Field(ref mNextContinueNeedRuby);
}
