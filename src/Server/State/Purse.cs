namespace Brightmere.Server.State;

/// <summary>All kinds of money of an account.</summary>
public sealed class Purse
{
    public int Gold, Ruby, FriendPoints, Topaz, GachaTickets, EventMoney;
}
