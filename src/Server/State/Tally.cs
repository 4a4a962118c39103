using System.Text.Json.Serialization;

namespace Brightmere.Server.State;

/// <summary>
/// What an account has done today of the things that have a daily limit. Products of the shop count under their own
/// ids.
/// </summary>
public sealed class Tally
{
    public const int Hammer = 1, Cave = 2, Advert = 3, Mail = 4, Gifts = 5, Attendance = 6, ArenaBattles = 7,
        ArenaGift = 8, BossGift = 9, Neighbours = 10, BossFall = 11, BossPlace = 12;

    /// <summary>Days that are kept beside the last one: a clock that goes to and fro pays none of them twice.</summary>
    const int MostBefore = 10;

    public sealed class Page { public int Day; public Dictionary<int, int> Done = []; }

    public int Day;
    public Dictionary<int, int> Done = [];
    public List<Page>? Before;

    /// <summary>A subscription's goods, and the gift to a friend.</summary>
    public static int GoodsOf(int product) => -product;
    public static int GiftTo(long friend) => int.MinValue + (int)friend;

    /// <summary>The days that are known.</summary>
    [JsonIgnore]
    public IEnumerable<int> Days => (Before ?? []).Select(page => page.Day).Append(Day);

    public int Of(int what, int today) =>
        (Day == today ? Done : Before?.Find(page => page.Day == today)?.Done)?.GetValueOrDefault(what) ?? 0;

    public void Add(int what, int today, int times = 1)
    {
        if (Day != today) TurnTo(today);
        Done[what] = Done.GetValueOrDefault(what) + times;
    }

    void TurnTo(int today)
    {
        Before ??= [];
        if (Done.Count > 0) Before.Add(new() { Day = Day, Done = Done });
        var known = Before.Find(page => page.Day == today);
        if (known is not null) Before.Remove(known);
        else if (Before.Count > MostBefore) Before.RemoveAt(0);
        (Day, Done) = (today, known?.Done ?? []);
    }
}
