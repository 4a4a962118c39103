namespace Brightmere.Server;

/// <summary>The game's days, weeks and months: they begin when the tide bell rings,
/// in the server's time zone.</summary>
public readonly struct Calendar
{
    readonly DataMgr data;
    /// <summary>The moment with the bell's hour taken off, so that a date is a game day.</summary>
    readonly DateTime shifted;

    public Calendar(DataMgr data, DateTime now, TimeZoneInfo zone)
    {
        this.data = data;
        double bell = 60 * data.GetFormulaValue(FORMULA.DAILYRESETTIME_HOUR)
            + data.GetFormulaValue(FORMULA.DAILYRESETTIME_MINUTE);
        shifted = TimeZoneInfo.ConvertTimeFromUtc(now, zone).AddMinutes(-bell);
    }

    /// <summary>Days have consecutive numbers.</summary>
    public int Day => (int)(shifted.Ticks / TimeSpan.TicksPerDay);
    public DayOfWeek Weekday => shifted.DayOfWeek;

    DateTime NextDay => shifted.Date.AddDays(1);
    DateTime NextWeek =>
        shifted.Date.AddDays(7 - ((int)Weekday - (int)data.GetFormulaValue(FORMULA.WEEKLYRESETTIME_DOW) + 8) % 7);
    DateTime NextMonth
    {
        get
        {
            int first = Math.Clamp((int)data.GetFormulaValue(FORMULA.MONTHLYRESETTIME_DAY), 1, 28);
            var begin = new DateTime(shifted.Year, shifted.Month, first);
            return shifted < begin ? begin : begin.AddMonths(1);
        }
    }

    public int SecondsToNextDay => Seconds(NextDay);
    public int SecondsToNextWeek => Seconds(NextWeek);
    public int SecondsToNextMonth => Seconds(NextMonth);

    /// <summary>Weeks and months are told apart by the day on which they end.</summary>
    public int Week => (int)(NextWeek.Ticks / TimeSpan.TicksPerDay);
    public int Month => (int)(NextMonth.Ticks / TimeSpan.TicksPerDay);

    /// <summary>The period in which a mission's points count; achievements have one for ever.</summary>
    public int Period(MISSIONTYPE type) => type switch
    {
        MISSIONTYPE.DAILY or MISSIONTYPE.DAILY_MASTER => Day,
        MISSIONTYPE.WEEKLY or MISSIONTYPE.WEEKLY_MASTER => Week,
        MISSIONTYPE.MONTHLY or MISSIONTYPE.MONTHLY_MASTER => Month,
        _ => 0
    };

    int Seconds(DateTime next) => Math.Max(1, (int)Math.Ceiling((next - shifted).TotalSeconds));
}
