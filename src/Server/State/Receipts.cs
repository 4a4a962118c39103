namespace Brightmere.Server.State;

/// <summary>What an account has bought of products with limits, free draws and subscriptions.</summary>
public sealed class Receipts
{
    public sealed class Subscription { public DateTime Ends; }
    public sealed class EventCard { public byte Slot, Type; public int Item, Count; public long Index; }
    public sealed class Board { public List<PersonGachaInfo> Slots = []; public List<short> Open = []; }

    /// <summary>How often each product was ever bought.</summary>
    public Dictionary<int, int> Bought = [];
    /// <summary>The month in which each product with a limit for its period was bought last,
    /// counted from the first one there was.</summary>
    public Dictionary<int, int> Month = [];
    /// <summary>Older servers noted the year alone.</summary>
    public Dictionary<int, int> Year = [];
    /// <summary>When each product costs nothing again.</summary>
    public Dictionary<int, DateTime> Free = [];
    public Dictionary<int, Subscription> Subscriptions = [];
    public Dictionary<int, Board> Boards = [];
    /// <summary>The levels whose growth gifts were sent.</summary>
    public List<int> GrowthGifts = [];
    /// <summary>The cards of the last event draw, until the player has chosen what to keep.</summary>
    public List<EventCard> Cards = [];
}
