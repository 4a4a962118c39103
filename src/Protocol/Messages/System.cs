using Brightmere.Protocol;

namespace quorvane_netmodule;

public sealed class Req_System_Ping : IWire
{
    /// <summary>The client's clock in milliseconds.</summary>
    public int mTick;

    public void Wire(PacketStream s) => s.Field(ref mTick);
}

public sealed class Res_System_Ping : ResBase
{
    /// <summary>On the wire the clock of the request, after reading it the round trip in milliseconds.</summary>
    public int mPing;

    public override void Wire(PacketStream s) => s.Field(ref mPing);
}

public sealed class Req_System_Echo : IWire
{
    public string mMessage = "";

    public void Wire(PacketStream s) => s.Field(ref mMessage);
}

public sealed class Res_System_Echo : ResBase
{
    public string mMessage = "";

    public override void Wire(PacketStream s) => s.Field(ref mMessage);
}

/// <summary>Asks the login server where an account's game server is.</summary>
public sealed class Req_GetConnectServerInfo : IWire
{
    public string mLoginID = "";

    public void Wire(PacketStream s) => s.Field(ref mLoginID);
}

public sealed class Res_GetConnectServerInfo : ResBase
{
    public string mServerIP = "";
    /// <summary>Signed on the wire, so a game server's port is at most 32767.</summary>
    public short mServerPort;

    public override void Wire(PacketStream s) => s.Field(ref mServerIP).Field(ref mServerPort);
}

/// <summary>The numbers of the next request and reply, after a reply was lost.</summary>
public sealed class Res_System_SyncSequence : ResBase
{
    public int mSequenceID_Request;
    public int mSequenceID_Response;

    public override void Wire(PacketStream s) => s.Field(ref mSequenceID_Request).Field(ref mSequenceID_Response);
}
