namespace Brightmere.Server;

/// <summary>Days of the week on which battles pay more. The row of the event says how much,
/// in per cent on top.</summary>
static class Festival
{
    public static EventData? Today(World world) => world.Calendar.Weekday switch
    {
        DayOfWeek.Wednesday => Of(world, EVENTPATTERN.EVENT_DROPRATESPIRIT),
        DayOfWeek.Friday => Of(world, EVENTPATTERN.EVENT_DROPRATEMASKPIECE),
        DayOfWeek.Saturday => Of(world, EVENTPATTERN.EVENT_GETGOLD),
        DayOfWeek.Sunday => Of(world, EVENTPATTERN.EVENT_GAINEXP),
        _ => null
    };

    static EventData? Of(World world, EVENTPATTERN pattern) =>
        world.Data._eventDataTable.Find(row => row.EventPattern == pattern);

    public static float Factor(EventData festival) => 1 + festival.StructREWARDGROUP[0].Amount / 100f;

    /// <summary>An amount as it is today; a festival of another kind leaves it alone.</summary>
    public static int Raise(World world, EVENTPATTERN pattern, int amount) =>
        Today(world) is { } festival && festival.EventPattern == pattern
            ? (int)MathF.Ceiling(amount * Factor(festival)) : amount;

    /// <summary>A drop's amount: there are festivals of spirits and of mask shards.</summary>
    public static int RaiseDrop(World world, ItemPocketData.ITEMGROUP find) =>
        world.Data.GetItemData(find.ItemIndex)?.ItemType switch
        {
            ITEMTYPE.SPIRIT => Raise(world, EVENTPATTERN.EVENT_DROPRATESPIRIT, find.Amount_Min),
            ITEMTYPE.MASKPIECE => Raise(world, EVENTPATTERN.EVENT_DROPRATEMASKPIECE, find.Amount_Min),
            _ => find.Amount_Min
        };
}
