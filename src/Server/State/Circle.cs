namespace Brightmere.Server.State;

/// <summary>An account's friends, and who would like to become one.</summary>
public sealed class Circle
{
    public sealed class Friend { public long Account; }

    /// <summary>Rises when others change something: who asks, accepts or leaves.</summary>
    public long Version;
    public List<Friend> Friends = [];
    public List<long> Asking = [];

    public Friend? Find(long account) => Friends.Find(friend => friend.Account == account);
}
