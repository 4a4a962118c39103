/*
 * Carries the world boss: its state, the ranking, a fight and the tickets that a fight needs. The
 * start reply gives mBattleSession, which the end request returns with the damage dealt, so the
 * start has to come first. HP and damage are int64 throughout, while ranks, times and tickets are
 * int32. Wire often departs from the order of the fields, and it alone decides the format.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

public sealed class Req_Worldboss_GetInfo : IWire;

/// <summary>Today's boss, and the result of the last one once, when a reward was won.</summary>
public sealed class Res_Worldboss_GetInfo : ResBase
{
    public long mBossIdx;
    public int mBossID;
    public long mBossFullHP;
    public long mBossHP;
    public int mRemainTime;
    public byte mStatus;
    public int mRewardRank;
    public int mRewardMaxRank;
    public long mRewardTotalDamage;
    public int mRewardBossID;

    public override void Wire(PacketStream s)
    {
        s.Field(ref mBossIdx).Field(ref mBossID).Field(ref mBossFullHP).Field(ref mBossHP).Field(ref mRemainTime);
        // The reward fields run in nearly the reverse of their declared order, and mStatus closes
        // the message. Sorting them to match the declarations would break the format.
        s.Field(ref mRewardBossID).Field(ref mRewardTotalDamage).Field(ref mRewardRank)
            .Field(ref mRewardMaxRank).Field(ref mStatus);
    }
}

public sealed class Req_Worldboss_GetRanking : IWire
{
    public byte mRankingType;
    public int mStartRank;
    public int mEndRank;

    /// <summary>
    /// Nothing here checks the range; both ranks go out as they were set.
    /// </summary>
    public void Wire(PacketStream s) => s.Field(ref mRankingType).Field(ref mStartRank).Field(ref mEndRank);
}

public sealed class WorldBoss_UserInfo : IWire
{
    public long mUserIdx;
    public int mCharID;
    public short mLevel;
    public string mUserName = "";
    public int mBadgeID;
    public int mRank;
    public long mTotalDamage;
    public int mTotalPlayCount;
    public string mCountryCode = "";

    public void Wire(PacketStream s)
    {
        // The country code follows the name although it is declared last. Both are texts of
        // variable length, so the place of all later fields depends on them.
        s.Field(ref mUserIdx).Field(ref mCharID).Field(ref mLevel).Field(ref mUserName).Field(ref mCountryCode);
        s.Field(ref mBadgeID).Field(ref mRank).Field(ref mTotalDamage).Field(ref mTotalPlayCount);
    }
}

public sealed class Res_Worldboss_GetRanking : ResBase
{
    public List<WorldBoss_UserInfo> mUserList = [];
    public int mMyRank;
    public long mMyTotalDamage;
    public int mMyTotalPlayCount;

    /// <summary>
    /// The player's own rank stands behind the list, so it can be read only after every record of
    /// the list.
    /// </summary>
    public override void Wire(PacketStream s) =>
        s.List(mUserList).Field(ref mMyRank).Field(ref mMyTotalDamage).Field(ref mMyTotalPlayCount);
}

public sealed class Req_Worldboss_StartGame : IWire;

public sealed class Res_Worldboss_StartGame : ResBase
{
    public int mRemainTicket;
    public int mRemainAddTicketTime;
    public int mBossID;
    public long mBossFullHP;
    public long mBossHP;
    public string mBattleSession = "";

    public override void Wire(PacketStream s)
    {
        // The boss comes before the tickets, the other way round from the declarations.
        s.Field(ref mBossID).Field(ref mBossFullHP).Field(ref mBossHP);
        s.Field(ref mRemainTicket).Field(ref mRemainAddTicketTime).Field(ref mBattleSession);
    }
}

public sealed class Req_Worldboss_EndGame : IWire
{
    public string mBattleSession = "";
    public long mAddDamage;

    /// <summary>
    /// The damage goes first, as 8 bytes at a fixed place, and the session text after it.
    /// </summary>
    public void Wire(PacketStream s) => s.Field(ref mAddDamage).Field(ref mBattleSession);
}

public sealed class Res_Worldboss_EndGame : ResBase
{
    public byte mWinGift;
    public byte mFirstJoinReward;
    public long mDailyTotalDamage;
    public int mDailyRank;
    public int mDailyMaxRank;

    public override void Wire(PacketStream s) =>
        s.Field(ref mWinGift).Field(ref mFirstJoinReward).Field(ref mDailyTotalDamage)
            .Field(ref mDailyRank).Field(ref mDailyMaxRank);
}

public sealed class Req_Worldboss_BuyTicket : IWire
{
    public int mUseRuby;

    public void Wire(PacketStream s) => s.Field(ref mUseRuby);
}

public sealed class Res_Worldboss_BuyTicket : ResBase
{
    public int mRemainUseRuby;
    public int mRemainTicket;

    /// <summary>
    /// Two int32 values, ruby first; swapped on one side they would still be read without an error.
    /// </summary>
    public override void Wire(PacketStream s) => s.Field(ref mRemainUseRuby).Field(ref mRemainTicket);
}

public sealed class Req_Worldboss_GetMyTicketInfo : IWire;

public sealed class Res_Worldboss_GetMyTicketInfo : ResBase
{
    public int mRemainTicket;
    public int mRemainAddTicketTime;

    /// <summary>
    /// Same pair and order as in Res_Worldboss_StartGame, but here without boss or session.
    /// </summary>
    public override void Wire(PacketStream s) => s.Field(ref mRemainTicket).Field(ref mRemainAddTicketTime);
}
