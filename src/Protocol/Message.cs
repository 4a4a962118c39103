using quorvane_netmodule;

namespace Brightmere.Protocol;

/// <summary>What client and server agree on for a message beside its fields.</summary>
public sealed record Message(short Id, PrefixKind Prefix, Func<IWire> NewRequest, Func<ResBase> NewReply)
{
    /// <summary>The result of a request that failed inside the server.</summary>
    public int Exception => Id switch
    {
        MSG_ID.CS_SYSTEM_PING => ERR_ID.ERR_SYSTEM_PING,
        MSG_ID.CS_SYSTEM_ECHO => ERR_ID.ERR_SYSTEM_ECHO,
        MSG_ID.CS_GET_CONNECT_SERVER_INFO => ERR_ID.ERR_GET_CONNECT_SERVER_INFO_EXCEPTION,
        MSG_ID.CS_SYSTEM_SYNC_SEQUENCE => ERR_ID.ERR_SYSTEM_SYNC_SEQUENCE_EXCEPTION,
        MSG_ID.CS_GENERAL_LOGIN_PRAVOK_FAKE or MSG_ID.CS_GENERAL_CHANGE_PLATFORM_UID =>
            ERR_ID.ERR_GENERAL_LOGIN_PRAVOK_EXCEPTION,
        MSG_ID.CS_GENERAL_GET_STRING_TABLE => ERR_ID.ERR_GENERAL_GET_STRING_TABLE_EXCEPTION,
        MSG_ID.CS_MASK_CHANGE_SKIN => ERR_ID.ERR_MASK_USE_EXCEPTION,
        _ => Id * 10 + 1,
    };
}
