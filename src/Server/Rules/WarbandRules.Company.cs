using Brightmere.Rules;

namespace Brightmere.Server.Rules;

// Who else is there: the made-up players call warbands too, and fight along in all of them.
static partial class WarbandRules
{
    const int OthersOpen = 2, Fewest = 3, Most = 8;
    /// <summary>The share of the raiders that they beat by themselves; the rest is for whoever comes.</summary>
    const double BotsShare = 0.7;
    /// <summary>The share that they leave to a friend of the one who fights.</summary>
    const double FriendsShare = 0.3;
    /// <summary>Hours until they have done so, and between one's coming and the next one's.</summary>
    const double Busy = 5, Between = 0.25;

    /// <summary>Calls a warband, or one that came some time ago.</summary>
    static Warbands.Band? Create(World world, long owner, CORPSBATTLERANK rank, TimeSpan ago)
    {
        Settle(world);
        var bands = world.Common<Warbands>();
        bands.All.RemoveAll(band => End(band) <= world.Now
            && !band.Parts.Keys.Any(account => IsFighting(world, account, band)));
        var choices = world.Data._corpsBattleDataTable.FindAll(row => row.Rank == rank);
        if (world.Dice.Pick(choices, row => row.Probability) is not { } raiders) return null;
        var band = new Warbands.Band
        {
            Index = ++bands.LastIndex, Row = raiders.Index, Left = raiders.MonsterNumber,
            Owner = owner, Ends = world.Now + stay - ago
        };
        long[] allies = [.. world.Bots.Where(bot => bot != owner)];
        world.Dice.Shuffle(allies);
        if (IsMadeUp(world, owner)) band.Company.Add(owner);
        band.Company.AddRange(allies.Take(world.Dice.Between(Fewest, Most) - band.Company.Count));
        bands.All.Add(band);
        FightOn(world, band);
        return band;
    }

    /// <summary>
    /// The made-up players always have some warbands going that suit the one who looks. Nobody calls two.
    /// </summary>
    static void CallOthers(Visit visit)
    {
        var world = visit.World;
        if (WarbandSpoils.RankAt(visit.Player.Level, visit.Data) is not { } rank) return;
        int open = Listed(visit).Count(band => IsMadeUp(world, band.Owner) && band.Left > 0);
        for (; open < OthersOpen; open++)
        {
            var bands = world.Common<Warbands>().All;
            var idle = world.Bots
                .Where(bot => !bands.Exists(band => band.Owner == bot && band.Ends > visit.Now)).ToList();
            if (idle.Count == 0) return;
            var ago = TimeSpan.FromMinutes(world.Dice.Next(60, 180));
            if (Create(world, idle[world.Dice.Next(idle.Count)], rank.Rank, ago) is null) return;
        }
    }

    /// <summary>
    /// Lets the company do what it would have done by now, or by the warband's end. Those who came aren't left alone
    /// with the last ones, and who only called has his share in the end.
    /// </summary>
    static void FightOn(World world, Warbands.Band band)
    {
        // one that was called under a clock that was ahead doesn't stay until then
        if (band.Ends > world.Now + stay) band.Ends = world.Now + stay;
        if (band.Left == 0 || world.Data.GetCorpsBattleData(band.Row) is not { MonsterNumber: var all }) return;
        double hours = Math.Min(stay.TotalHours, (stay - (band.Ends - world.Now)).TotalHours), weights = 0;
        bool finish = band.Parts.Any(part => part.Value.Kills > 0 && !IsMadeUp(world, part.Key)) ? hours >= Busy
            : hours >= stay.TotalHours && !IsMadeUp(world, band.Owner);
        for (int i = 0; i < band.Company.Count; i++) weights += Weight(i);
        for (int i = 0; i < band.Company.Count && band.Left > 0; i++)
        {
            double coming = i * Between, gone = Math.Clamp((hours - coming) / (Busy - coming), 0, 1);
            int done = band.Parts.GetValueOrDefault(band.Company[i])?.Kills ?? 0,
                wanted = finish ? band.Left : (int)(all * BotsShare * gone * Weight(i) / weights) - done;
            if (wanted > 0) Strike(band, band.Company[i], Math.Min(wanted, band.Left));
        }

        static double Weight(int place) => 1.0 / (place + 2);
    }

    /// <summary>How many raiders a made-up friend leaves: some, while a real one is there who hasn't fought yet.
    /// </summary>
    static int LeftForFriends(Visit visit, Warbands.Band band, int all) =>
        visit.Player.Circle.Friends.Exists(friend => !IsMadeUp(visit.World, friend.Account)
            && visit.World.Sessions.IsOnline(friend.Account, visit.Now)
            && band.Parts.GetValueOrDefault(friend.Account) is not { Kills: > 0 }) ? (int)(all * FriendsShare) : 0;

    /// <summary>Counts what one has beaten, also of those who came when others felled the last one.</summary>
    static void Strike(Warbands.Band band, long account, int kills)
    {
        if (!band.Parts.TryGetValue(account, out var part)) band.Parts[account] = part = new();
        part.Kills += kills;
        band.Left = Math.Max(0, band.Left - kills);
    }
}
