/*
 * Carries the weekday dungeon: the player's tickets and open dungeon, then the start, revival and
 * end of a run. The start reply hands out mPlaySessionKey, and the continue and end requests send
 * it back, so a run has to be started before either can be filled in. The end reply brings the
 * reward together with the new balances.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

public sealed class Res_WeekDungeon_GetMyInfo : ResBase
{
    public int mRemainTicket;
    public int mNextOpenRemainTime;
    /// <summary>The server's weekday, 1 Sunday to 7 Saturday.</summary>
    public byte mOpenDungeonType;
    public int mPlayedDungeonID;

    public override void Wire(PacketStream s) =>
        s.Field(ref mRemainTicket).Field(ref mNextOpenRemainTime)
            .Field(ref mOpenDungeonType).Field(ref mPlayedDungeonID);
}

public sealed class Req_WeekDungeon_StartStage : IWire
{
    public byte mLevel;

    public void Wire(PacketStream s) => s.Field(ref mLevel);
}

public sealed class Res_WeekDungeon_StartStage : ResBase
{
    /// <summary>
    /// Sent as an int32 byte count and UTF-8 text, so an 8-letter key takes 12 bytes. Reading keeps
    /// at most the first 8192 bytes.
    /// </summary>
    public string mPlaySessionKey = "";
    public int mRemainTicket;
    public byte mRemainContinueCount;
    public int mNextContinueNeedRuby;

    public override void Wire(PacketStream s) =>
        s.Field(ref mPlaySessionKey).Field(ref mRemainTicket).Field(ref mRemainContinueCount)
            .Field(ref mNextContinueNeedRuby);
}

/// <summary>Sent after a defeat too.</summary>
public sealed class Req_WeekDungeon_EndStage : IWire
{
    public string mPlaySessionKey = "";
    public byte mClear;
    public int mClearTime;
    public int mComboCount;
    public int mKillNPCCount;
    public List<PlayLog> mPlayLog = [];

    public void Wire(PacketStream s) =>
        PlayLog.WireLog(s.Field(ref mPlaySessionKey).Field(ref mClear).Field(ref mClearTime).Field(ref mComboCount)
            .Field(ref mKillNPCCount), mPlayLog);
}

public sealed class Res_WeekDungeon_EndStage : ResReward
{
    public int mRemainRuby;
    public int mRemainGold;

    /// <summary>
    /// Gives totals and not gains; before Wire has read the reply both are 0.
    /// </summary>
    public override Balances Balances => new() { Ruby = mRemainRuby, Gold = mRemainGold };

    public override void Wire(PacketStream s) => WireReward(s.Field(ref mRemainRuby).Field(ref mRemainGold));
}

public sealed class Req_WeekDungeon_ContinueStage : IWire
{
    public string mPlaySessionKey = "";

    public void Wire(PacketStream s) => s.Field(ref mPlaySessionKey);
}

public sealed class Res_WeekDungeon_ContinueStage : ResBase
{
    public int mRemainRuby;
    public byte mRemainContinueCount;
    /// <summary>
    /// Comes again with every revival, as the count does, and so replaces the value of the start
    /// reply.
    /// </summary>
    public int mNextContinueNeedRuby;

    public override void Wire(PacketStream s) =>
        s.Field(ref mRemainRuby).Field(ref mRemainContinueCount).Field(ref mNextContinueNeedRuby);
}
