using quorvane_netmodule;

namespace Brightmere.Protocol;

/// <summary>What client and server agree on for a message beside its fields.</summary>
public sealed record Message(short Id, PrefixKind Prefix, Func<IWire> NewRequest, Func<ResBase> NewReply)
{
    /// <summary>It and its reply use the empty key text and move no counter of the server: a login, a lookup, or what
    /// may go out on a side connection.</summary>
    public bool IsOpen { get; init; }
    /// <summary>The client sends it only when it is signed in.</summary>
    public bool NeedsSession { get; init; } = true;
    /// <summary>The result of a request that failed inside the server.</summary>
    public int Exception { get; init; } = Id * 10 + 1;
}
