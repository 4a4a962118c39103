namespace Brightmere.Protocol;

/// <summary>What stands before the fields of a request.</summary>
public enum PrefixKind
{
    None,
    /// <summary>User index and session key.</summary>
    Short,
    /// <summary>User index, session key and active character.</summary>
    Full,
}

/// <summary>Who sends a request.</summary>
public struct SessionPrefix
{
    public long mUserIdx;
    public string mSessionKey;
    public int mPCID;

    public void Wire(PacketStream s, PrefixKind kind)
    {
        if (kind == PrefixKind.None) return;
        s.Field(ref mUserIdx).Field(ref mSessionKey);
        if (kind == PrefixKind.Full) s.Field(ref mPCID);
    }
}
