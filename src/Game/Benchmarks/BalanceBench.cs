using System.Globalization;
using Brightmere.GameData;
using Brightmere.Server;

namespace Brightmere.Game;

/// <summary>How strong a hero is in one number: what he deals and what he bears.</summary>
static class Power
{
    public static double Of(Player player)
    {
        var self = player.Fighter;
        float armour = self.GetBaseArmorPower(false, false, false);
        return Math.Sqrt(self.GetAttackPower(false, false, false) * self.GetLife() * (1 + armour / (10.0 * player.Level)));
    }
}

/// <summary>
/// Plays the first thirty days of an average player of each class, without a picture. Prints a line a day with what grew, when each region's boss
/// fell, and all money in and out. Several days on which nothing grew are a wall.
/// </summary>
static class BalanceBench
{
    /// <summary>Who sees nothing grow for so many days in a row has met a wall.</summary>
    const int Wall = 2;
    /// <summary>A player sees that he is stronger when he has gained so much since he last saw it.</summary>
    const double Visible = 1.005;

    public static int Run(Options options)
    {
        var data = new DataMgr();
        if (!data.DataLoad()) return 1;
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        int idle = 0, longest = 0;
        foreach (var hero in data._pcDataTable)
        {
            using var life = new AveragePlayer(data, hero.Index, options.Content[0]);
            var (days, wait) = Live(life, hero.CharacterClass, data);
            (idle, longest) = (idle + days, Math.Max(longest, wait));
        }
        Benchmarks.Print($"days without progress of {AveragePlayer.Month * data._pcDataTable.Count}", idle, "days");
        Benchmarks.Print("longest wait", longest, "days");
        return longest < Wall ? 0 : 1;
    }

    static (int Idle, int Longest) Live(AveragePlayer life, CHARACTERCLASS who, DataMgr data)
    {
        var player = life.Player;
        Console.WriteLine($"\n{who}\nday level  power attack armour   life places stars battles lost   gold in  gold out      gold ruby in   out  held topaz  what grew");
        var (level, places, stars, power, masks, idle, still, longest) = (1, 0, 0, Power.Of(player), 0, 0, 0, 0);
        var tries = new Dictionary<int, int>();
        life.Enters = spot => { if (player.Journey.Spot(spot.Index)!.mClearLevel == 0) tries[spot.Index] = tries.GetValueOrDefault(spot.Index) + 1; };
        var bosses = data._spotDataTable.Where(spot => spot.SpotType == SPOTTYPE.BOSS)
            .ToDictionary(spot => spot.Index, spot => data.GetStageData(spot.MainStageIndex)!.Template_Name);
        var fallen = new List<string>();
        for (int day = 1; day <= AveragePlayer.Month; day++)
        {
            long[] before = [life.Ledger.Gained(0), life.Ledger.Spent(0), life.Ledger.Gained(1), life.Ledger.Spent(1)];
            life.Live(day);
            var now = (Level: player.Level, Places: player.Journey.Spots.Count(spot => spot.mClearLevel > 0), player.Journey.Stars, Power: Power.Of(player));
            var grew = new List<string>();
            if (now.Level > level) grew.Add($"level +{now.Level - level}");
            if (now.Places > places) grew.Add($"places +{now.Places - places}");
            else if (now.Stars > stars) grew.Add($"stars +{now.Stars - stars}");
            if (now.Power >= power * Visible) { grew.Add($"power +{100 * (now.Power / power - 1):0.#}%"); power = now.Power; }
            int raised = player.Hero.Masks.Sum(mask => mask % 1000);
            if (raised > masks) grew.Add($"masks +{raised - masks}");
            still = grew.Count == 0 ? still + 1 : 0;
            (idle, longest) = (idle + Math.Min(still, 1), Math.Max(longest, still));
            (level, places, stars, masks) = (now.Level, now.Places, now.Stars, raised);
            var (attack, armour, hp) = player.Strength;
            var purse = player.Purse;
            Console.WriteLine($"{day,3} {level,5} {now.Power,6:0} {attack,6} {armour,6} {hp,6} {places,6} {stars,5} {life.Battles,7} {life.Lost,4} "
                + $"{life.Ledger.Gained(0) - before[0],9} {life.Ledger.Spent(0) - before[1],9} {purse.Gold,9} {life.Ledger.Gained(1) - before[2],7} {life.Ledger.Spent(1) - before[3],5} "
                + $"{purse.Ruby,5} {purse.Topaz,5}  {(grew.Count == 0 ? "NOTHING" : string.Join(", ", grew))}");
            foreach (var spot in player.Journey.Spots.Where(spot => spot.mClearLevel > 0 && bosses.ContainsKey(spot.mSpotID)))
                if (bosses.Remove(spot.mSpotID, out string? boss)) fallen.Add($"  {boss,-20} day {day,2}, try {tries[spot.mSpotID]}");
        }
        Console.WriteLine("  last bosses of the regions");
        foreach (string boss in fallen) Console.WriteLine("  " + boss);
        life.Ledger.Print();
        return (idle, longest);
    }
}
