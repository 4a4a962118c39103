/*
 * Adds up what each named activity brought in and cost, by comparing the purse before and after
 * it. Look takes the snapshots, Note files their differences in two tables, and Gained, Spent and
 * Print read these.
 */
using Brightmere.Server.State;

namespace Brightmere.Game;

/// <summary>Where an account's money came from and where it went, of each kind.</summary>
sealed class Ledger
{
    /// <summary>
    /// The order is that of Look, and the sums are indexed by it too.
    /// </summary>
    public static readonly string[] Kinds = ["gold", "rubies", "topaz", "friend points"];
    readonly SortedDictionary<string, long[]> gained = [], spent = [];

    public static int[] Look(Purse purse) => [purse.Gold, purse.Ruby, purse.Topaz, purse.FriendPoints];

    public void Note(string doing, int[] before, int[] after)
    {
        for (int kind = 0; kind < Kinds.Length; kind++)
        {
            int change = after[kind] - before[kind];
            if (change == 0) continue;
            // One activity can stand on both sides: gold from 100 to 70 and rubies from 5 to 8 add
            // 30 to spent and 3 to gained.
            var side = change > 0 ? gained : spent;
            if (!side.TryGetValue(doing, out long[]? sums)) side[doing] = sums = new long[Kinds.Length];
            sums[kind] += Math.Abs(change);
        }
    }

    public long Gained(int kind) => gained.Values.Sum(sums => sums[kind]);
    public long Spent(int kind) => spent.Values.Sum(sums => sums[kind]);

    public void Print()
    {
        foreach (var (title, side) in new[] { ("gained by", gained), ("spent on", spent) })
        {
            Console.WriteLine($"  {title,-22}{string.Concat(Kinds.Select(kind => $"{kind,15}"))}");
            // Gold decides, then rubies; ties stay in order of name.
            foreach (var (doing, sums) in side.OrderByDescending(entry => entry.Value[0])
                .ThenByDescending(entry => entry.Value[1]))
            {
                var cells = sums.Select(sum => $"{(sum == 0 ? "" : sum.ToString("N0")),15}");
                Console.WriteLine($"    {doing,-20}{string.Concat(cells)}");
            }
        }
    }
}
