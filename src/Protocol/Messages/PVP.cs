/*
 * Lays out the arena messages: rankings, the search for an opponent, battles, the season reward,
 * tickets and groups. A search reply offers an opponent or leaves the choice of a bot to the
 * client; StartBattle names the opponent and its reply brings a session key, and EndBattle has a
 * field for that key beside the result. Shared records such as RankingInfo and PVPPresetInfo have
 * more than one layout, and the reply picks one. Some replies end early or leave out a record
 * depending on a flag sent before it.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

/// <summary>A row of an arena ranking.</summary>
public sealed class RankingInfo
{
    public long mUserIdx;
    public int mCharID;
    public int mBadgeID;
    public string mNickname = "";
    public int mRanking;
    public int mPVPPoint;
    /// <summary>Not sent.</summary>
    public int mUsingMaskID;
    public int mRankingMove;
    public string mCountryCode = "";

    /// <summary>
    /// Adds rank, points and movement to the common part: a row is eight fields here and six in
    /// WireFriend.
    /// </summary>
    public void WireSeason(PacketStream s) =>
        WirePlayer(s).Field(ref mRanking).Field(ref mPVPPoint).Field(ref mRankingMove);

    /// <summary>Among friends the client itself gives out the ranks.</summary>
    public void WireFriend(PacketStream s) => WirePlayer(s).Field(ref mPVPPoint);

    /// <summary>
    /// The start that both layouts share. It returns the stream so that the callers can go on
    /// chaining, and it puts the country code right after the nickname although that is declared
    /// last. A change here alters both rankings.
    /// </summary>
    PacketStream WirePlayer(PacketStream s) =>
        s.Field(ref mUserIdx).Field(ref mCharID).Field(ref mBadgeID).Field(ref mNickname).Field(ref mCountryCode);
}

/// <summary>The division's ranking, with the player's own row in front.</summary>
public sealed class Res_PVP_GetSeasonRanking : ResBase
{
    public int mGroupID;
    public long mUserIdx;
    public int mRanking;
    public int mPVPPoint;
    public int mRankingMove;
    public int mGroupTotalUserCount;
    public List<RankingInfo> mListRank = [];

    public override void Wire(PacketStream s)
    {
        // The player's own standing is sent as bare fields, not as a RankingInfo, so it has no
        // name, character, badge or country.
        s.Field(ref mGroupID).Field(ref mUserIdx).Field(ref mRanking).Field(ref mPVPPoint).Field(ref mRankingMove)
            .Field(ref mGroupTotalUserCount);
        // RankingInfo doesn't implement IWire, so the list needs a lambda that says which layout
        // to use.
        s.List(mListRank, static (row, s) => row.WireSeason(s));
    }
}

public sealed class Res_PVP_GetFriendRanking : ResBase
{
    public List<RankingInfo> mListRank = [];

    public override void Wire(PacketStream s) => s.List(mListRank, static (row, s) => row.WireFriend(s));
}

public sealed class Req_PVP_StartBattle : IWire
{
    /// <summary>The opponent, 0 for a bot.</summary>
    public long mBrowsingUserIdx;

    public void Wire(PacketStream s) => s.Field(ref mBrowsingUserIdx);
}

public sealed class Res_PVP_StartBattle : ResBase
{
    public string mPVPSessionKey = "";

    public override void Wire(PacketStream s) => s.Field(ref mPVPSessionKey);
}

public sealed class Req_PVP_EndBattle : IWire
{
    /// <summary>
    /// The values for mPVPResult. Giving up has its own value, so code that looks for every battle
    /// not won must accept both 0 and 2.
    /// </summary>
    public const byte Lost = 0, Won = 1, GivenUp = 2;

    public string mPVPSessionKey = "";
    public byte mPVPResult;
    public int mClearTime;
    public int mPCTotalDamage;
    public int mNPCTotalDamage;
    public List<PVP_PlayLog> mPlayLog = [];

    public void Wire(PacketStream s)
    {
        s.Field(ref mPVPSessionKey).Field(ref mPVPResult).Field(ref mClearTime)
            .Field(ref mPCTotalDamage).Field(ref mNPCTotalDamage);
        // The log comes after the totals, and its entries use PVP_PlayLog.Wire: player, damage,
        // time.
        s.List(mPlayLog);
    }
}

public sealed class PVP_PlayLog : IWire
{
    public byte mPlayer;
    public int mDamage;
    public int mEventTime;

    public void Wire(PacketStream s) => s.Field(ref mPlayer).Field(ref mDamage).Field(ref mEventTime);
}

public sealed class Res_PVP_EndBattle : ResBase
{
    public byte mWinLose;
    public int mTotalPVPpoint;
    public int mAddPVPPoint;
    public int mAddRowWinPoint;
    public int mAddEventPoint;
    public int mJoinCount;

    public override void Wire(PacketStream s) =>
        s.Field(ref mWinLose).Field(ref mTotalPVPpoint).Field(ref mAddPVPPoint).Field(ref mAddRowWinPoint)
            .Field(ref mAddEventPoint).Field(ref mJoinCount);
}

public sealed class Res_PVP_ConfirmReward : ResBase
{
    /// <summary>0 ends the reply.</summary>
    public byte mExistReward;
    public int mGroupID;
    public int mPoint;
    public int mSeasonRanking;

    public override void Wire(PacketStream s)
    {
        s.Field(ref mExistReward);
        // The flag must be handled first, since a stream that fills the fields sets it only in the
        // line above. With 0 the reply has one field of its own, with any other value four; a
        // sender that leaves the flag at 0 drops the group, points and ranking even if they are
        // set.
        if (mExistReward != 0) s.Field(ref mGroupID).Field(ref mPoint).Field(ref mSeasonRanking);
    }
}

/// <summary>An arena opponent.</summary>
public sealed class PVPPresetInfo : IWire
{
    public int mPVPRanking;
    public int mPVPPoint;
    public OtherUserPresetInfo mPVPUserInfo = new();

    public void Wire(PacketStream s)
    {
        // WireSelf covers identity, standing and look; WireLists then adds the lists of the
        // preset.
        WireSelf(s);
        mPVPUserInfo.WireLists(s);
    }

    /// <summary>After searching again: without masks and further characters.</summary>
    public void WireShort(PacketStream s)
    {
        WireSelf(s);
        // Names the two lists directly instead of calling WireLists, so a list added there doesn't
        // appear in this layout by itself.
        s.List(mPVPUserInfo.mListEquip).List(mPVPUserInfo.mListSkill);
    }

    /// <summary>
    /// The common start of both layouts. The ranking and points belong to this class but go between
    /// two parts of the player's data, which is why identity and look are separate calls.
    /// </summary>
    void WireSelf(PacketStream s)
    {
        mPVPUserInfo.WireIdentity(s);
        s.Field(ref mPVPRanking).Field(ref mPVPPoint);
        mPVPUserInfo.WireLook(s);
    }
}

public sealed class Res_PVP_BrowsingUser : ResBase
{
    public int mTicketCount;
    public int mRemainTicketUpTime;
    /// <summary>1 when the client picks a bot itself; the reply then has no opponent.</summary>
    public byte mBot;
    public int mPVPRanking;
    /// <summary>
    /// Goes out as 1000 when a sender sets nothing else, with a bot too.
    /// </summary>
    public int mPVPPoint = 1000;
    public int mPlusEvent_Factor;
    public float mMultiplyEvent_Factor;
    public PVPPresetInfo? mPVPUserInfo;

    public override void Wire(PacketStream s)
    {
        // The multiplying factor, a float, goes before the added one, an int, against the order of
        // the declarations.
        s.Field(ref mTicketCount).Field(ref mRemainTicketUpTime).Field(ref mBot).Field(ref mMultiplyEvent_Factor)
            .Field(ref mPlusEvent_Factor);
        s.Field(ref mPVPRanking).Field(ref mPVPPoint);
        // The opponent comes last and only when mBot is 0, so with 0 a sender must have set
        // mPVPUserInfo. With 1 the reply ends after mPVPPoint and the record stays null.
        if (mBot == 0) s.Record(ref mPVPUserInfo!);
    }
}

public sealed class Res_PVP_RebrowsingUser : ResBase
{
    public int mRemainRuby;
    public int mRebrowsingNeedRuby;
    public byte mRemainFreeRebrowsingCount;
    public byte mPVPBot;
    public int mPlusEvent_Factor;
    public float mMultiplyEvent_Factor;
    public PVPPresetInfo? mPVPUserInfo;

    public override void Wire(PacketStream s)
    {
        s.Field(ref mRemainRuby).Field(ref mRebrowsingNeedRuby)
            .Field(ref mRemainFreeRebrowsingCount).Field(ref mPVPBot);
        s.Field(ref mMultiplyEvent_Factor).Field(ref mPlusEvent_Factor);
        // Follows the same rule as the first search, but with WireShort, so this opponent can't be
        // read with PVPPresetInfo.Wire. There is also no ranking or points outside the record.
        if (mPVPBot == 0) s.Record(ref mPVPUserInfo!, static (user, s) => user.WireShort(s));
    }
}

public sealed class Res_PVP_GetUserInfo : ResBase
{
    public int mTicketCount;
    public int mRemainTicketUpTime;
    public int mJoinCount;
    /// <summary>1 when the join reward is taken.</summary>
    public byte mIsJoinReward;
    public int mRemainResetTimeJoinReward;
    public int mRemainSeasonTime;
    /// <summary>1 when the last season's reward waits.</summary>
    public byte mTakeRewardItem;
    public byte mIsFirstPlay;

    public override void Wire(PacketStream s)
    {
        // Mixes ints and bytes, so the order counts: the join reward's flag stands before its
        // reset time, and the two season flags come at the end.
        s.Field(ref mTicketCount).Field(ref mRemainTicketUpTime).Field(ref mJoinCount).Field(ref mIsJoinReward);
        s.Field(ref mRemainResetTimeJoinReward).Field(ref mRemainSeasonTime)
            .Field(ref mTakeRewardItem).Field(ref mIsFirstPlay);
    }
}

public sealed class Res_PVP_ResetTicket : ResBase
{
    public int mRemainRuby;
    public byte mMaxBrowsingCount;
    public byte mRemainBrowsingCount;
    public byte mRemainResetTicketcount;

    /// <summary>
    /// Ruby is what remains after the reset. The three counts are bytes, so none can exceed 255.
    /// </summary>
    public override void Wire(PacketStream s) =>
        s.Field(ref mRemainRuby).Field(ref mMaxBrowsingCount).Field(ref mRemainBrowsingCount)
            .Field(ref mRemainResetTicketcount);
}

public sealed class Res_PVP_ChangeGroup : ResBase
{
    public int mRemainRuby;
    public int mGroupID;

    public override void Wire(PacketStream s) => s.Field(ref mRemainRuby).Field(ref mGroupID);
}
