using Brightmere.Protocol;

namespace quorvane_netmodule;

/// <summary>A reply: 0 or the code of a refusal, whose text the player sees.
/// Its other fields travel only with 0.</summary>
public class ResBase : IWire
{
    public int mResult;

    /// <summary>The fields after the result code.</summary>
    public virtual void Wire(PacketStream s) { }

    public void WireReply(PacketStream s)
    {
        s.Field(ref mResult);
        if (mResult == ERR_ID.ERR_OK) Wire(s);
    }
}

/// <summary>Stands for the fields of a request that has none.</summary>
public sealed class ReqNone : IWire;
