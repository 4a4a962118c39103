using Brightmere.Rules;
using quorvane_netmodule;

namespace Brightmere.Game;

// Pieces that have all their stars differ by their rolls and by what their sets grant together.
sealed partial class AveragePlayer
{
    /// <summary>Whoever gains less doesn't begin to raise another piece.</summary>
    const double Worthwhile = 1.003;
    /// <summary>A new piece takes the place of the old one when it has come so near to its level.</summary>
    const float Ready = 0.8f;

    /// <summary>Pieces that are being raised to take the place of others.</summary>
    readonly HashSet<long> planned = [];

    /// <summary>
    /// Looks for what would make him stronger once it is raised like the rest, raises it, and puts on what is ready.
    /// </summary>
    void RenewSets()
    {
        doing = "equipment";
        planned.Clear();
        var best = player.Gear.Pieces.Select(player.Join).Where(piece => piece.StarLevel == piece.MaxStarGrade)
            .GroupBy(piece => piece.ItemData.MinorParts).ToDictionary(slot => (int)slot.Key, slot => slot.ToList());
        long[] now = [.. player.Hero.Worn.mEquipItem], plan = now;
        double before = Grown(now), most = before * Worthwhile;
        // a whole set first, and then piece by piece
        foreach (int set in best.Values.SelectMany(slot => slot).Select(piece => piece.ItemData.SetIndex).Distinct())
            Try([.. now.Select((worn, slot) => best.GetValueOrDefault(slot)?
                .Where(piece => piece.ItemData.SetIndex == set)
                .MaxBy(piece => piece.ItemInfo.mMainAbilityValue)?.ItemIdx ?? worn)]);
        foreach (var (slot, pieces) in best)
            foreach (var piece in pieces) Try([.. plan.Select((worn, at) => at == slot ? piece.ItemIdx : worn)]);

        for (int slot = 0; slot < plan.Length; slot++)
        {
            if (plan[slot] == now[slot] || player.Gear.Find(plan[slot]) is not { } found) continue;
            planned.Add(plan[slot]);
            var piece = player.Join(found);
            int level = player.Gear.Find(now[slot]) is { } old ? player.Join(old).EnhanceLevel : 0;
            Feed(piece, level);
            if (piece.EnhanceLevel >= level * Ready) Wear(piece);
        }

        void Try(long[] loadout)
        {
            if (Grown(loadout) is var worth && worth > most) (plan, most) = (loadout, worth);
        }
    }

    /// <summary>How strong he would be in these pieces with all of them at their best level.</summary>
    double Grown(long[] loadout)
    {
        var worn = player.Hero.Worn;
        var pieces = loadout.Select(player.Gear.Find).OfType<ItemInfo_Equip>()
            .Select(info => (Info: info, Experience: info.mExp)).ToList();
        long[] before = worn.mEquipItem;
        try
        {
            worn.mEquipItem = loadout;
            foreach (var (info, _) in pieces) info.mExp = int.MaxValue / 2;
            return Power.Of(player.Fighter);
        }
        finally
        {
            worn.mEquipItem = before;
            foreach (var (info, experience) in pieces) info.mExp = experience;
        }
    }
}
