namespace Brightmere.Server.State;

/// <summary>What an account has done today of the things that have a daily limit. Products of the shop count under their own ids.</summary>
public sealed class Tally
{
    public const int Hammer = 1, Cave = 2, Advert = 3, Mail = 4, Gifts = 5;

    public int Day;
    public Dictionary<int, int> Done = [];

    public int Of(int what, int today) => Day == today ? Done.GetValueOrDefault(what) : 0;

    public void Add(int what, int today, int times = 1)
    {
        if (Day != today) { Day = today; Done.Clear(); }
        Done[what] = Done.GetValueOrDefault(what) + times;
    }
}
