using Brightmere.Server.Network;

namespace Brightmere.Server.Rules;

/// <summary>One request: who asks, and what its rule works on.</summary>
public sealed class Visit(World world, Message message, Session? session, int character,
    int sequence, Way way)
{
    public World World => world;
    public DataMgr Data => world.Data;
    public DateTime Now => world.Now;
    public Message Message => message;
    /// <summary>Null before the login.</summary>
    public Session? Session => session;
    /// <summary>The account that asks; 0 before the login.</summary>
    public long Account => session?.UserIdx ?? 0;
    /// <summary>The client's own number of this request.</summary>
    public int Sequence => sequence;
    public Way Way => way;

    /// <summary>The account that asks, with the character that it plays.</summary>
    public Player Player { get; } = new(world, session?.UserIdx ?? 0, character);
}
