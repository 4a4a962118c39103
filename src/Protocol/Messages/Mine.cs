/*
 * Lays out the messages for digging mines and plundering those of others. A mine goes from the
 * list through DigStart, which names a defending friend, to DigEnd, whose reply carries the
 * reward. A plunder goes from the list of targets through PlunderStart, whose reply brings a
 * session key and an index, to PlunderEnd, which has fields for both and adds the result and a
 * play log. The order of calls in the Wire methods is the format, and some records have a shorter
 * second layout that the enclosing reply picks with a lambda.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

/// <summary>How far a mine is; PLUNDER is a chance to rob somebody else's.</summary>
public enum MINETYPE : byte { EMPTY, DIGGING, COMPLETE, PLUNDER = 11 }

/// <summary>An entry of the player's mines.</summary>
public sealed class MineInfo : IWire
{
    public long mMineIdx;
    public int mMineID;
    public int mRemainTime;
    /// <summary>A <see cref="MINETYPE"/>.</summary>
    public byte mMineType;
    public int mSearchMapID;
    /// <summary>Only while the mine is dug and when it is finished.</summary>
    public MineUserInfo? mineDefenserInfo;

    public void Wire(PacketStream s)
    {
        s.Field(ref mMineIdx).Field(ref mMineID).Field(ref mRemainTime).Field(ref mMineType).Field(ref mSearchMapID);
        // The type decides whether a defender follows: 1 and 2 have the record, while 0 and 11 end
        // after mSearchMapID. The test must stay below the line above, because a stream that fills
        // the fields sets mMineType only there. The ! acts only at compile time, so a sender has
        // to set the defender for these two types.
        if ((MINETYPE)mMineType is MINETYPE.DIGGING or MINETYPE.COMPLETE) s.Record(ref mineDefenserInfo!);
    }

    /// <summary>The mine whose digging has just begun.</summary>
    public void WireDigStart(PacketStream s) =>
        s.Field(ref mMineIdx).Field(ref mMineID).Field(ref mRemainTime).Field(ref mMineType)
            .Record(ref mineDefenserInfo!, static (user, s) => user.WireShort(s));
}

public sealed class MineUserInfo : IWire
{
    public long mUserIdx;
    public int mUsingCharacterID;
    public int mBadgeID;
    public short mLevel;
    public string mNickname = "";

    public void Wire(PacketStream s) =>
        s.Field(ref mUserIdx).Field(ref mUsingCharacterID).Field(ref mBadgeID).Field(ref mLevel).Field(ref mNickname);
    /// <summary>
    /// Leaves out mLevel, which Wire puts before the nickname. MineInfo.WireDigStart uses this
    /// layout, so the two can't be swapped without shifting the name.
    /// </summary>
    public void WireShort(PacketStream s) =>
        s.Field(ref mUserIdx).Field(ref mUsingCharacterID).Field(ref mBadgeID).Field(ref mNickname);
}

public sealed class Res_Mine_GetList : ResBase
{
    public List<MineInfo> mlistMineInfo = [];

    public override void Wire(PacketStream s) => s.List(mlistMineInfo);
}

public sealed class Req_Mine_DigStart : IWire
{
    public long mMineIdx;
    /// <summary>The friend who defends the mine.</summary>
    public long mUserIdx;

    public void Wire(PacketStream s) => s.Field(ref mMineIdx).Field(ref mUserIdx);
}

public sealed class Res_Mine_DigStart : ResBase
{
    public MineInfo mMineInfo = new();

    /// <summary>
    /// WireDigStart differs from MineInfo.Wire in three ways: it has no mSearchMapID, it takes the
    /// defender whatever the type is, and it uses the defender's short layout. The new MineInfo
    /// starts without a defender, so a sender must fill that in as well.
    /// </summary>
    public override void Wire(PacketStream s) => s.Record(ref mMineInfo, static (mine, s) => mine.WireDigStart(s));
}

public sealed class Req_Mine_DigEnd : IWire
{
    public long mMineIdx;

    public void Wire(PacketStream s) => s.Field(ref mMineIdx);
}

public sealed class Res_Mine_DigEnd : ResReward
{
    public long mMineIdx;
    public long mUserIdx;
    public int mRemainRuby;
    public int mRemainGold;

    public override Balances Balances => new() { Ruby = mRemainRuby, Gold = mRemainGold };

    /// <summary>
    /// The mine, the user and both balances come before the version, items and masks that
    /// WireReward adds.
    /// </summary>
    public override void Wire(PacketStream s) =>
        WireReward(s.Field(ref mMineIdx).Field(ref mUserIdx).Field(ref mRemainRuby).Field(ref mRemainGold));
}

public sealed class Req_Mine_ViewStatusInfo : IWire
{
    public long mMineIdx;

    public void Wire(PacketStream s) => s.Field(ref mMineIdx);
}

public sealed class Res_Mine_ViewStatusInfo : ResBase
{
    public long mMineIdx;
    public int mMineID;
    public int mRemainTime;
    public MineUserInfo mDefenceUserInfo = new();
    public int mDiggingRuby;
    public int mDiggingGold;
    public int mAddItemID;
    public short mAddItemCount;
    public List<PlunderMineUser> mlistPlunderMineUser = [];

    public override void Wire(PacketStream s)
    {
        // The defender goes out in full here, with the level, and sits in the middle of the reply,
        // ahead of the amounts dug and the list of plunders.
        s.Field(ref mMineIdx).Field(ref mMineID).Field(ref mRemainTime).Record(ref mDefenceUserInfo);
        s.Field(ref mDiggingRuby).Field(ref mDiggingGold).Field(ref mAddItemID)
            .Field(ref mAddItemCount).List(mlistPlunderMineUser);
    }
}

/// <summary>A plunder that the player's mine has suffered.</summary>
public sealed class PlunderMineUser : IWire
{
    public long mUserIdx;
    public int mUsingCharacterID;
    public int mBadgeID;
    public short mLevel;
    public string mNickname = "";
    public int mPastTime;
    public int mPlunderRuby;
    public int mPlunderGamemoney;
    public byte mWinLose;

    public void Wire(PacketStream s)
    {
        // These five fields have the same order as MineUserInfo.Wire, but are written out here, so
        // a change to one layout doesn't reach the other.
        s.Field(ref mUserIdx).Field(ref mUsingCharacterID).Field(ref mBadgeID).Field(ref mLevel).Field(ref mNickname);
        s.Field(ref mPastTime).Field(ref mPlunderRuby).Field(ref mPlunderGamemoney).Field(ref mWinLose);
    }
}

public sealed class Req_Mine_GetPlunderList : IWire
{
    public long mMineIdx;

    public void Wire(PacketStream s) => s.Field(ref mMineIdx);
}

/// <summary>A mine that the player may plunder.</summary>
public sealed class PlunderMineInfo : IWire
{
    public long mMineIdx;
    /// <summary>
    /// Held as a long but passed through FieldAsInt below, in line with the int mMineID of the
    /// other mine messages. Values therefore have to fit an int, at most 2,147,483,647.
    /// </summary>
    public long mMineID;
    public long mOwnerUserIdx;
    public int mOwnerCharID;
    public string mOwnerNickname = "";
    public int mOwnerBadgeID;
    public long mDefenseUserIdx;
    public int mDefenseCharID;
    public short mDefenseLevel;
    public string mDefenseNickname = "";
    public int mDefenseBadgeID;
    public int mPlunderRuby;
    public int mPlunderGold;

    public void Wire(PacketStream s)
    {
        s.Field(ref mMineIdx).FieldAsInt(ref mMineID).Field(ref mOwnerUserIdx).Field(ref mOwnerCharID)
            .Field(ref mOwnerNickname).Field(ref mOwnerBadgeID);
        // The owner and the defender are two separate players, and only the defender has a level.
        // The owner's group above is therefore one field shorter.
        s.Field(ref mDefenseUserIdx).Field(ref mDefenseCharID).Field(ref mDefenseLevel)
            .Field(ref mDefenseNickname).Field(ref mDefenseBadgeID);
        // Gold goes before ruby, against the order of the declarations and of PlunderMineUser.
        // Both are ints, so swapping them would still compile and would silently exchange the
        // amounts.
        s.Field(ref mPlunderGold).Field(ref mPlunderRuby);
    }
}

public sealed class Res_Mine_GetPlunderList : ResBase
{
    public List<PlunderMineInfo> mlistPlunderMineInfo = [];

    public override void Wire(PacketStream s) => s.List(mlistPlunderMineInfo);
}

public sealed class Req_Mine_PlunderStart : IWire
{
    public long mMineIdx;
    public long mPlunderMineIdx;

    /// <summary>
    /// Both indexes are longs, so the compiler wouldn't notice if they changed places.
    /// </summary>
    public void Wire(PacketStream s) => s.Field(ref mMineIdx).Field(ref mPlunderMineIdx);
}

public sealed class Res_Mine_PlunderStart : ResBase
{
    public long mPlunderIdx;
    public string mPlunderSessionKey = "";
    /// <summary>
    /// Starts as null in spite of its type, so a sender must assign it before Wire runs.
    /// </summary>
    public OtherUserPresetInfo mDefenseUserInfo = null!;

    public override void Wire(PacketStream s) =>
        s.Field(ref mPlunderIdx).Field(ref mPlunderSessionKey)
            .Record(ref mDefenseUserInfo, static (user, s) => user.WireDefender(s));
}

public sealed class Req_Mine_PlunderEnd : IWire
{
    public long mPlunderMineIdx;
    public string mPlunderSessionKey = "";
    public byte mPlunderSuccess;
    public long mPlunderIdx;
    public int mClearTime;
    public List<PlayLog> mPlayLog = [];

    public void Wire(PacketStream s)
    {
        s.Field(ref mPlunderMineIdx).Field(ref mPlunderSessionKey).Field(ref mPlunderSuccess)
            .Field(ref mPlunderIdx).Field(ref mClearTime);
        // The log goes through PlayLog's own static helper rather than s.List, and comes last,
        // after the fixed fields.
        PlayLog.WireLog(s, mPlayLog);
    }
}

/// <summary>
/// Derives from ResBase, not ResReward, so it has no Balances, item lists or version; ruby and gold
/// are told only through these fields.
/// </summary>
public sealed class Res_Mine_PlunderEnd : ResBase
{
    public byte mWinLose;
    public int mRemainRuby;
    public int mRemainGold;

    public override void Wire(PacketStream s) => s.Field(ref mWinLose).Field(ref mRemainRuby).Field(ref mRemainGold);
}
