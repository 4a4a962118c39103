namespace Brightmere.Server.State;

/// <summary>The wandering merchant's visit: he leaves when his time is over.</summary>
public sealed class Merchant
{
    public sealed class Offer
    {
        public byte Slot;
        public int Item;
        public short Count;
        public byte Money;
        public int Price;
    }

    public DateTime Leaves;
    public byte Refreshed;
    public List<Offer> Offers = [];
}
