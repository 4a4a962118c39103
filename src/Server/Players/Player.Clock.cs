namespace Brightmere.Server;

public sealed partial class Player
{
    /// <summary>
    /// A clock that was ahead for a while has set ends that lie too far away: nothing takes longer than it would from
    /// now on.
    /// </summary>
    public void MendClock()
    {
        foreach (var mine in World.Get<Mines>(Account).All)
            mine.Ends = NoLater(mine.Ends,
                Hour * (mine.Defender == 0 ? Rules.MineRules.HoursOpen : Rules.MineRules.Hours));
        foreach (var trip in Scouts.Trips) trip.Ends = NoLater(trip.Ends, Data.GetSearchData(trip.Area)?.Time ?? 0);
        foreach (var slot in World.Get<Coffer>(Account).Slots)
            slot.Ready = NoLater(slot.Ready, Value(FORMULA.CHEST_NORMAL_OPENTIME));
        foreach (var (hunter, until) in Scouts.Resting)
            Scouts.Resting[hunter] = NoLater(until, 60 * Value(FORMULA.SEARCH_BREAKTIME));
        foreach (var find in Scouts.Quests)
            find.Until = NoLater(find.Until, Rules.ScoutRules.QuestStays.TotalSeconds);
        var merchant = World.Get<Merchant>(Account);
        merchant.Leaves = NoLater(merchant.Leaves, Rules.MerchantRules.Stay.TotalSeconds);
        foreach (var (product, free) in Receipts.Free)
            Receipts.Free[product] =
                NoLater(free, Data.GetShopData(product) is { } offer ? SecondsBetweenFree(offer) : 0);
        foreach (var running in Receipts.Subscriptions.Values)
            running.Ends = NoLater(running.Ends, Rules.ShopRules.Subscription.TotalSeconds);
        // a pool that was last changed in a time to come fills from now on
        foreach (var pool in Enum.GetValues<Pool>()) Refill(pool, 0);
    }

    DateTime NoLater(DateTime end, double seconds) => end > Now.AddSeconds(seconds) ? Now.AddSeconds(seconds) : end;
}
