using System.Globalization;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Server;

namespace Brightmere.Game;

/// <summary>
/// Plays the first thirty days of an average player of each class, without a picture. Prints a line a day with what was
/// new: a place, a quest, a piece put on, or a reward of a mode won for the first time. Two days in a row without any
/// of these are a wall. "balance/3" plays the same players with other luck, "balance/busy" and "balance/busy 3" those
/// who have one sitting a day instead of three. Each account of day 30 is left in a folder that --data opens.
/// </summary>
static class BalanceBench
{
    /// <summary>Who sees nothing new for so many days in a row has met a wall.</summary>
    const int Wall = 2;
    /// <summary>How many of the places that kept him waiting longest are named.</summary>
    const int Named = 3;
    const string Busy = "busy";

    public static bool Run(string luck, string content)
    {
        var data = new DataMgr();
        if (!data.DataLoad()) return false;
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        int idle = 0, longest = 0;
        bool busy = luck.StartsWith(Busy);
        string number = busy ? luck[Busy.Length..].Trim() : luck;
        foreach (var hero in data._pcDataTable)
        {
            string folder = Path.Combine(Path.GetTempPath(), "brightmere-day-30", hero.CharacterClass.ToString());
            if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
            using var life = new AveragePlayer(data, hero.Index, content, number == "" ? 0 : int.Parse(number), folder)
            {
                IsBusy = busy
            };
            var (days, wait) = Live(life, hero.CharacterClass, data);
            Leave(life, folder);
            (idle, longest) = (idle + days, Math.Max(longest, wait));
        }
        Benchmarks.Print($"days without anything new of {AveragePlayer.Month * data._pcDataTable.Count}", idle, "days");
        Benchmarks.Print("longest wait", longest, "days");
        return longest < Wall;
    }

    /// <summary>Whoever opens the folder is signed in.</summary>
    static void Leave(AveragePlayer life, string folder)
    {
        life.Save();
        Preferences.Open(Path.Combine(folder, "preferences.json"));
        Preferences.SetString(Logins.GuestKey, Trial.Guest);
        Preferences.Open(null);
        Console.WriteLine($"  to look at it: ./play --data {folder}");
    }

    static (int Idle, int Longest) Live(AveragePlayer life, CHARACTERCLASS who, DataMgr data)
    {
        var player = life.Player;
        Console.WriteLine($"\n{who}\nday level  power attack armour   life places stars floor minutes "
            + "battles lost   gold in  gold out      gold ruby in   out  held topaz ring  lead boss  what was new");
        var (idle, still, longest) = (0, 0, 0);
        var tries = new Dictionary<int, int>();
        life.Enters = stage => tries[stage.Index] = tries.GetValueOrDefault(stage.Index) + 1;
        var bosses = data._spotDataTable.Where(spot => spot.SpotType == SPOTTYPE.BOSS).ToList();
        var fallen = new List<string>();
        var latest = new Dictionary<string, int>();
        var waits = new Dictionary<SpotData, int>();
        for (int day = 1; day <= AveragePlayer.Month; day++)
        {
            long[] before = [life.Ledger.Gained(0), life.Ledger.Spent(0), life.Ledger.Gained(1), life.Ledger.Spent(1)];
            life.Live(day);
            foreach (string kind in life.News.Keys) latest[kind] = day;
            still = life.News.Count == 0 ? still + 1 : 0;
            (idle, longest) = (idle + Math.Min(still, 1), Math.Max(longest, still));
            var (attack, armour, hp) = player.Strength;
            var purse = player.Purse;
            int places = player.Journey.Spots.Count(spot => spot.mClearLevel > 0);
            string news = life.News.Count == 0 ? "NOTHING"
                : string.Join(", ", life.News.Select(kind => $"{kind.Key} +{kind.Value}"));
            Console.WriteLine($"{day,3} {player.Level,5} {Power.Of(player.Fighter),6:0} {attack,6} {armour,6} {hp,6} "
                + $"{places,6} {player.Journey.Stars,5} {life.Floor,5} {life.Minutes,7:0} {life.Battles,7} "
                + $"{life.Lost,4} "
                + $"{life.Ledger.Gained(0) - before[0],9} {life.Ledger.Spent(0) - before[1],9} {purse.Gold,9} "
                + $"{life.Ledger.Gained(1) - before[2],7} {life.Ledger.Spent(1) - before[3],5} "
                + $"{purse.Ruby,5} {purse.Topaz,5} {life.Ring.Place,4} {life.Ring.Lead,5} {life.DreamPlace,4}  {news}");
            foreach (var place in player.Journey.Spots.Where(place => place.mClearLevel == 0))
                if (data.GetSpotData(place.mSpotID) is { SpotType: not SPOTTYPE.SUB } spot)
                    waits[spot] = waits.GetValueOrDefault(spot) + 1;
            foreach (var spot in bosses.Where(spot => player.Journey.Spot(spot.Index)?.mClearLevel > 0).ToList())
            {
                bosses.Remove(spot);
                fallen.Add($"  {Stage(spot),-20} day {day,2}, try {tries[spot.MainStageIndex]}");
            }
        }
        Console.WriteLine("  last day with new "
            + string.Join(", ", latest.Select(kind => $"{kind.Key}: {kind.Value}")));
        Console.WriteLine("  last bosses of the regions");
        foreach (string boss in fallen) Console.WriteLine("  " + boss);
        Console.WriteLine("  days that he waited longest before a place of the road");
        foreach (var (spot, days) in waits.OrderByDescending(wait => wait.Value).Take(Named))
            Console.WriteLine($"    {Stage(spot),-20} {days}");
        Console.WriteLine("  days that weekly and monthly missions took");
        foreach (var (mission, days) in life.Missions)
        {
            string name = player.World.Text(data.GetMissionData(mission)!.StringIndex, "English").Name;
            Console.WriteLine($"    {name,-50} {string.Join(", ", days)}");
        }
        life.Ledger.Print();
        return (idle, longest);

        string Stage(SpotData spot) => data.GetStageData(spot.MainStageIndex)!.Template_Name;
    }
}
