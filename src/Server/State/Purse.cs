namespace Brightmere.Server.State;

/// <summary>All kinds of money of an account.</summary>
public sealed class Purse
{
    public int Gold, Ruby, FriendPoints, Topaz, EventMoney;
    /// <summary>Scraps of draw tickets: what an event draw leaves of cards that nobody keeps.</summary>
    public int GachaTickets;
    public int VipExperience;

    public ref int Of(CURRENCY kind)
    {
        switch (kind)
        {
            case CURRENCY.GOLD: return ref Gold;
            case CURRENCY.RUBY: return ref Ruby;
            case CURRENCY.TOPAZ: return ref Topaz;
            case CURRENCY.FRIENDSHIPPOINT: return ref FriendPoints;
            case CURRENCY.EVENT_MONEY: return ref EventMoney;
            default: throw new ArgumentOutOfRangeException(nameof(kind), kind, "nobody has a balance of this");
        }
    }
}
