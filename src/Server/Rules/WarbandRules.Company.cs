namespace Brightmere.Server.Rules;

// Who else is there: the made-up players call warbands too, and fight along in all of them.
static partial class WarbandRules
{
    const int OthersOpen = 2, Fewest = 3, Most = 8;
    /// <summary>The share of the raiders that they beat by themselves; the rest is for whoever comes.</summary>
    const double BotsShare = 0.7;
    /// <summary>Hours until they have done so, and between one's coming and the next one's.</summary>
    const double Busy = 5, Between = 0.25;

    /// <summary>Calls a warband, or one that came some time ago.</summary>
    static Warbands.Band? Create(Visit visit, long owner, CORPSBATTLERANK rank, TimeSpan ago)
    {
        var (world, bands) = (visit.World, visit.World.Common<Warbands>());
        Settle(world);
        bands.All.RemoveAll(band => band.Ends + late <= visit.Now);
        var choices = visit.Data._corpsBattleDataTable.FindAll(row => row.Rank == rank);
        if (world.Dice.Pick(choices, row => row.Probability) is not { } raiders) return null;
        var band = new Warbands.Band
        {
            Index = ++bands.LastIndex, Row = raiders.Index, Left = raiders.MonsterNumber,
            Owner = owner, Ends = visit.Now + stay - ago
        };
        long[] allies = [.. world.Bots.Where(bot => bot != owner)];
        world.Dice.Shuffle(allies);
        if (IsMadeUp(visit, owner)) band.Company.Add(owner);
        band.Company.AddRange(allies.Take(world.Dice.Between(Fewest, Most) - band.Company.Count));
        bands.All.Add(band);
        FightOn(visit, band);
        return band;
    }

    /// <summary>
    /// The made-up players always have some warbands going that suit the one who looks. Nobody calls two.
    /// </summary>
    static void CallOthers(Visit visit)
    {
        var world = visit.World;
        if (RankOf(visit) is not { } rank) return;
        int open = Listed(visit).Count(band => IsMadeUp(visit, band.Owner) && band.Left > 0);
        for (; open < OthersOpen; open++)
        {
            var bands = world.Common<Warbands>().All;
            var idle = world.Bots
                .Where(bot => !bands.Exists(band => band.Owner == bot && band.Ends > visit.Now)).ToList();
            if (idle.Count == 0) return;
            var ago = TimeSpan.FromMinutes(world.Dice.Next(60, 180));
            if (Create(visit, idle[world.Dice.Next(idle.Count)], rank.Rank, ago) is null) return;
        }
    }

    /// <summary>
    /// Lets the company do what it would have done by now. Those who came aren't left alone with the last ones.
    /// </summary>
    static void FightOn(Visit visit, Warbands.Band band)
    {
        // one that was called under a clock that was ahead doesn't stay until then
        if (band.Ends > visit.Now + stay) band.Ends = visit.Now + stay;
        if (band.Left == 0 || band.Ends <= visit.Now) return;
        double hours = (stay - (band.Ends - visit.Now)).TotalHours, weights = 0;
        bool finish = hours >= Busy && band.Parts.Any(part => part.Value.Kills > 0 && !IsMadeUp(visit, part.Key));
        for (int i = 0; i < band.Company.Count; i++) weights += Weight(i);
        int all = visit.Data.GetCorpsBattleData(band.Row)!.MonsterNumber;
        for (int i = 0; i < band.Company.Count && band.Left > 0; i++)
        {
            double coming = i * Between, gone = Math.Clamp((hours - coming) / (Busy - coming), 0, 1);
            int done = band.Parts.GetValueOrDefault(band.Company[i])?.Kills ?? 0,
                wanted = finish ? band.Left : (int)(all * BotsShare * gone * Weight(i) / weights) - done;
            if (wanted > 0) Strike(visit, band, band.Company[i], Math.Min(wanted, band.Left));
        }

        static double Weight(int place) => 1.0 / (place + 2);
    }

    /// <summary>Counts what one has beaten, also of those who came when others felled the last one.</summary>
    static void Strike(Visit visit, Warbands.Band band, long account, int kills)
    {
        if (!band.Parts.TryGetValue(account, out var part)) band.Parts[account] = part = new();
        (part.HasFought, part.Kills) = (true, part.Kills + kills);
        if (band.Left == 0) return;
        band.Left = Math.Max(0, band.Left - kills);
        if (band.Left == 0) StayFor(visit, band, bossWaits);
    }

    static void StayFor(Visit visit, Warbands.Band band, TimeSpan time)
    {
        if (band.Ends < visit.Now + time) band.Ends = visit.Now + time;
    }
}
