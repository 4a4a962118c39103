/*
 * Asks for the next attendance and claims it, with empty requests and small answers.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

public sealed class Req_Event_GetAttendanceInfo : IWire;

public sealed class Res_Event_GetAttendanceInfo : ResBase
{
    public int mNextAttendTime;
    public int mNextAttendanceID;

    /// <summary>
    /// The id goes before the time, the reverse of the declarations; both are ints, so a swap would
    /// still compile.
    /// </summary>
    public override void Wire(PacketStream s) => s.Field(ref mNextAttendanceID).Field(ref mNextAttendTime);
}

public sealed class Req_Event_AttendGame : IWire;

/// <summary>The reward itself comes by mail.</summary>
public sealed class Res_Event_AttendGame : ResBase
{
    public int mAttendanceID;

    public override void Wire(PacketStream s) => s.Field(ref mAttendanceID);
}
