using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Server.Network;
using Brightmere.Server.State;

namespace Brightmere.Server.Rules;

/// <summary>One request: who asks, and what its rule works on.</summary>
public sealed class Visit(World world, Message message, Session? session, int character, int sequence, string address)
{
    public World World => world;
    public DataMgr Data => world.Data;
    public DateTime Now => world.Now;
    public Random Dice => world.Dice;
    public Message Message => message;
    /// <summary>Null before the login.</summary>
    public Session? Session => session;
    /// <summary>The account that asks; 0 before the login.</summary>
    public long Account => session?.UserIdx ?? 0;
    /// <summary>The character that the client says is active.</summary>
    public int Character => character;
    /// <summary>The client's own number of this request.</summary>
    public int Sequence => sequence;
    /// <summary>Where this client reaches the server.</summary>
    public string Address => address;

    /// <summary>A section of the account that asks.</summary>
    public T Own<T>() where T : class, new() => world.Get<T>(Account);
    public Identity Identity => Own<Identity>();
    public Purse Purse => Own<Purse>();
}
