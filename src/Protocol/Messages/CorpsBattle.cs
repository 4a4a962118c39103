/*
 * Carries a corps battle from listing or opening it, through normal and boss runs, to the reward.
 * A battle index in the requests says which battle is meant. The start answers hold an
 * mCorpPlaySessionKey, a field that the matching end requests carry too, and those requests append
 * a play log after their own fields. Answers that bring a reward derive from ResReward and report
 * new totals through Balances, while the rest derive from ResBase. Values are told apart by their
 * position in Wire, so both ends must keep the same call order.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

/// <summary>The phases of a corps battle.</summary>
public enum CORPSBATTLESTATUS : byte
{
    /// <summary>
    /// The numbers travel as a plain byte in CorpBattleInfo.mStatus, so renumbering a phase changes
    /// the protocol. A reward phase has the number after its fight: 1 is followed by 2, and 3 by 4.
    /// </summary>
    CORPS = 1,
    CORPS_REWARD = 2,
    BOSS = 3,
    BOSS_REWARD = 4,
}

public sealed class CorpBattleInfo : IWire
{
    public long mOwnerUserIdx;
    public int mOwnerCharID;
    public string mOwnerNickname = "";
    public int mOwnerBadgeID;
    public long mCorpBattleIdx;
    public int mCorpBattleID;
    public int mRemainNPCCnt;
    public int mRemainTime;
    public int mAttendUserCnt;
    /// <summary>A <see cref="CORPSBATTLESTATUS"/>.</summary>
    public byte mStatus;
    public byte mFirstJoin;

    public void Wire(PacketStream s)
    {
        // Split into two statements for length only; both work on the same stream, so the second
        // goes on where the first stops.
        s.Field(ref mOwnerUserIdx).Field(ref mOwnerCharID).Field(ref mOwnerNickname)
            .Field(ref mOwnerBadgeID).Field(ref mCorpBattleIdx)
            .Field(ref mCorpBattleID);
        s.Field(ref mRemainNPCCnt).Field(ref mRemainTime).Field(ref mAttendUserCnt)
            .Field(ref mStatus).Field(ref mFirstJoin);
    }
}

public sealed class CorpBattleUser : IWire
{
    public long mUserIdx;
    public int mUsingCharID;
    public string mNickname = "";
    public int mBadgeID;
    public int mKillCount;

    /// <summary>
    /// The badge goes before the nickname, the reverse of the declarations and of CorpBattleInfo,
    /// where the nickname comes first.
    /// </summary>
    public void Wire(PacketStream s) =>
        s.Field(ref mUserIdx).Field(ref mUsingCharID).Field(ref mBadgeID).Field(ref mNickname).Field(ref mKillCount);
}

public sealed class Res_CorpsBattle_GetList : ResBase
{
    public int mCorpsBattleTicket;
    public List<CorpBattleInfo> mListCorpBattleInfo = [];

    /// <summary>
    /// The list goes first and the ticket count after it, though the fields are declared the other
    /// way round.
    /// </summary>
    public override void Wire(PacketStream s) => s.List(mListCorpBattleInfo).Field(ref mCorpsBattleTicket);
}

public sealed class Req_CorpsBattle_Open : IWire
{
    /// <summary>A CORPSBATTLERANK.</summary>
    public byte mOpenRank_CorpsBattle;

    public void Wire(PacketStream s) => s.Field(ref mOpenRank_CorpsBattle);
}

public sealed class Res_CorpsBattle_Open : ResBase
{
    public long mCorpsBattleIdx;
    public int mCorpsBattleID;
    public int mRemainCorpsBattleTicketCnt;

    public override void Wire(PacketStream s) =>
        s.Field(ref mCorpsBattleIdx).Field(ref mCorpsBattleID).Field(ref mRemainCorpsBattleTicketCnt);
}

public sealed class Req_CorpsBattle_StartGame : IWire
{
    public long mCorpBattleIdx;
    public byte mAds;

    public void Wire(PacketStream s) => s.Field(ref mCorpBattleIdx).Field(ref mAds);
}

public sealed class Res_CorpsBattle_StartGame : ResBase
{
    public int mRemainRuby;
    public int mRemainNCPCnt;
    public string mCorpPlaySessionKey = "";
    public short mRemainStamina;

    public override void Wire(PacketStream s) =>
        s.Field(ref mRemainRuby).Field(ref mRemainNCPCnt).Field(ref mCorpPlaySessionKey).Field(ref mRemainStamina);
}

public sealed class Req_CorpsBattle_EndGame : IWire
{
    public long mCorpBattleIdx;
    public string mCorpPlaySessionKey = "";
    public int mDefeatNPCCount;
    public int mClearTime;
    public int mComboCount;
    public List<PlayLog> mPlayLog = [];

    public void Wire(PacketStream s)
    {
        // The defeat count comes before the session key here, while the boss request puts the key
        // straight after the battle index, so the two layouts are not interchangeable.
        s.Field(ref mCorpBattleIdx).Field(ref mDefeatNPCCount).Field(ref mCorpPlaySessionKey)
            .Field(ref mClearTime).Field(ref mComboCount);
        // WireLog gets the stream itself rather than being chained, and has to run last for the
        // log to follow the combo count.
        PlayLog.WireLog(s, mPlayLog);
    }
}

public sealed class Res_CorpsBattle_EndGame : ResBase
{
    /// <summary>The player's gold after the run.</summary>
    public int mChangeGold;
    public int mRemainNPCCnt;
    public int mOneTryClear;
    public List<CorpBattleUser> mlistAttendUser = [];
    public short mRemainStamina;

    /// <summary>
    /// mOneTryClear is an int in memory but is wired as a byte, so its value has to stay within 0
    /// to 255. It also precedes mRemainNPCCnt, unlike in the declarations.
    /// </summary>
    public override void Wire(PacketStream s) =>
        s.Field(ref mChangeGold).FieldAsByte(ref mOneTryClear).Field(ref mRemainNPCCnt)
            .List(mlistAttendUser).Field(ref mRemainStamina);
}

public sealed class Req_CorpsBattle_RewardGame : IWire
{
    public long mCorpBattleIdx;

    public void Wire(PacketStream s) => s.Field(ref mCorpBattleIdx);
}

public sealed class Res_CorpsBattle_RewardGame : ResReward
{
    public long mCorpBattleIdx;
    public List<CorpBattleUser> mlistAttendUser = [];
    public int mRemainGold;

    /// <summary>
    /// Sets gold alone, as this answer declares no other remaining amount.
    /// </summary>
    public override Balances Balances => new() { Gold = mRemainGold };

    /// <summary>
    /// Calls WireItems instead of WireReward, so the inherited mItemVersion and mNewMask are wired
    /// by hand here. The attendee list stands between the version and the items, and the mask comes
    /// after the items.
    /// </summary>
    public override void Wire(PacketStream s) =>
        WireItems(s.Field(ref mCorpBattleIdx).Field(ref mItemVersion).List(mlistAttendUser))
            .List(mNewMask).Field(ref mRemainGold);
}

public sealed class Req_CorpsBattle_StartBossGame : IWire
{
    public long mCorpBattleIdx;
    public byte mAds;

    public void Wire(PacketStream s) => s.Field(ref mCorpBattleIdx).Field(ref mAds);
}

public sealed class Res_CorpsBattle_StartBossGame : ResBase
{
    public string mCorpPlaySessionKey = "";
    public short mRemainStamina;
    public byte mRemainContinueCnt;

    public override void Wire(PacketStream s) =>
        s.Field(ref mCorpPlaySessionKey).Field(ref mRemainStamina).Field(ref mRemainContinueCnt);
}

public sealed class Req_CorpsBattle_EndBossGame : IWire
{
    public long mCorpBattleIdx;
    public string mCorpPlaySessionKey = "";
    public byte mKillBoss;
    public int mClearTime;
    public int mComboCount;
    public int mKillNPCCount;
    public List<PlayLog> mPlayLog = [];

    public void Wire(PacketStream s)
    {
        s.Field(ref mCorpBattleIdx).Field(ref mCorpPlaySessionKey).Field(ref mKillBoss).Field(ref mClearTime)
            .Field(ref mComboCount).Field(ref mKillNPCCount);
        // The log comes after the fixed fields, as in the request that ends a normal run.
        PlayLog.WireLog(s, mPlayLog);
    }
}

public sealed class Res_CorpsBattle_EndBossGame : ResReward
{
    public long mCorpBattleIdx;
    public List<NewSkillInfo> mNewSkill = [];
    public short mRemainStamina;
    public int mExp;
    public int mRemainGold;
    public int mRemainRuby;

    /// <summary>
    /// mExp is left out of the balances; code that needs it must read the field.
    /// </summary>
    public override Balances Balances => new() { Stamina = mRemainStamina, Gold = mRemainGold, Ruby = mRemainRuby };

    /// <summary>
    /// The reward block comes right after the battle index, and the new skills follow it, ahead of
    /// the stamina.
    /// </summary>
    public override void Wire(PacketStream s) =>
        WireReward(s.Field(ref mCorpBattleIdx)).List(mNewSkill).Field(ref mRemainStamina).Field(ref mExp)
            .Field(ref mRemainGold).Field(ref mRemainRuby);
}

public sealed class Req_CorpsBattle_GetJoinUserList : IWire
{
    public long mCorpsBattleIdx;

    public void Wire(PacketStream s) => s.Field(ref mCorpsBattleIdx);
}

public sealed class Res_CorpsBattle_GetJoinUserList : ResBase
{
    public List<CorpBattleUser> mlistAttendUser = [];

    public override void Wire(PacketStream s) => s.List(mlistAttendUser);
}
