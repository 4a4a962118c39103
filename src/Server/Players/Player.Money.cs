namespace Brightmere.Server;

public sealed partial class Player
{
    int MostOf(CURRENCY kind) => Value(kind switch
    {
        CURRENCY.GOLD => FORMULA.GOLD_MAX,
        CURRENCY.RUBY => FORMULA.RUBY_MAX,
        CURRENCY.TOPAZ => FORMULA.TOPAZ_MAX,
        CURRENCY.FRIENDSHIPPOINT => FORMULA.FRIENDSHIPPOINT_MAX,
        _ => FORMULA.EVENT_MONEY_MAX
    });

    /// <summary>Takes a price, or refuses with the code when there isn't enough.</summary>
    public void Pay(CURRENCY kind, int price, int refusal)
    {
        if (price == 0) return;
        ref int held = ref Purse.Of(kind);
        if (price < 0 || held < price) throw new Refusal(refusal);
        held -= price;
        if (kind == CURRENCY.GOLD) Did(OBJECTTYPE.SPENDGOLD, price);
        else if (kind == CURRENCY.RUBY) Did(OBJECTTYPE.SPENDRUBY, price);
        else if (kind == CURRENCY.TOPAZ) Did(OBJECTTYPE.SPENDTOPAZ, price);
    }

    /// <summary>Adds money up to the most that a player can hold.</summary>
    public void Earn(CURRENCY kind, int amount)
    {
        ref int held = ref Purse.Of(kind);
        held = (int)Math.Max(held, Math.Min((long)held + amount, MostOf(kind)));
        if (kind == CURRENCY.GOLD) Did(OBJECTTYPE.GET_GOLD, amount);
    }

    const int Hour = 3600; // seconds

    Pace PaceOf(Pool pool) => pool switch
    {
        Pool.Stamina =>
            new(Privilege(VIPREWARD.ACTIONPOINT_AUTORECOVERY_MAX, Value(FORMULA.ACTIONPOINT_AUTORECOVERY_MAX)),
                Value(FORMULA.ACTIONPOINT_AUTORECOVERY_PERIOD)),
        Pool.Tower => new(Privilege(VIPREWARD.INFINITE_TICKET_LIMIT, Value(FORMULA.INFINITE_TICKET_LIMIT)),
            Value(FORMULA.INFINITE_TICKET_RECOVERY_PERIOD)),
        Pool.Arena => new(Value(FORMULA.ARENATICKET_MAX), Hour),
        Pool.Warband => new(Value(FORMULA.CORPSBATTLETICKET_AUTORECOVERY_MAX), 4 * Hour),
        _ => new(Value(FORMULA.WB_TICKET_MAX), 2 * Hour)
    };

    /// <summary>The points in a pool now.</summary>
    public int Held(Pool pool) => Energy.Of(pool).At(Now, PaceOf(pool));
    /// <summary>The time until a pool gains its next point; 0 when it is full, never 0 before.</summary>
    public TimeSpan Until(Pool pool) => Energy.Of(pool).Next(Now, PaceOf(pool));
    public int SecondsUntil(Pool pool) => (int)Math.Ceiling(Until(pool).TotalSeconds);

    public void Spend(Pool pool, int points, int refusal)
    {
        if (Held(pool) < points) throw new Refusal(refusal);
        Energy.Of(pool).Change(-points, Now, PaceOf(pool));
    }

    public void Refill(Pool pool, int points)
    {
        int most = pool == Pool.Stamina ? Value(FORMULA.ACTIONPOINT_MAX) : 99;
        Energy.Of(pool).Change(Math.Max(0, Math.Min(points, most - Held(pool))), Now, PaceOf(pool));
    }

    public short Stamina => (short)Held(Pool.Stamina);

    /// <summary>What the account has done today of something with a daily limit.</summary>
    public int DoneToday(int what) => Tally.Of(what, World.Calendar.Day);
    public void CountToday(int what, int times = 1) => Tally.Add(what, World.Calendar.Day, times);

    /// <summary>Only the player's own machine knows whether an advertisement was watched,
    /// so a day's favours for them are limited.</summary>
    public void WatchAdvert(int refusal)
    {
        const int mostADay = 60;
        if (DoneToday(State.Tally.Advert) >= mostADay) throw new Refusal(refusal);
        CountToday(State.Tally.Advert);
    }
}
