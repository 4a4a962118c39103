using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>What a pocket of possible finds is drawn for.</summary>
public enum Pocket
{
    Battle = 1, RubyHammer = 3, DriftwoodChest, PearlChest, Scouting, Warband, WarbandBoss,
    /// <summary>A region's last boss. Between these two lie the ids of what he leaves when he first falls.</summary>
    LastBoss = 10
}

/// <summary>The finds of each class at each star: its equipment, what makes it grow,
/// and the shards and spirits of that time.</summary>
static class PocketTables
{
    /// <summary>How often a piece of a region's own set lies there; others come at 20.</summary>
    const int Rare = 12;

    public static int Of(Pocket pocket, CHARACTERCLASS who, int star) =>
        (int)pocket * 1000 + (int)who * 100 + star * 10;
    /// <summary>One pocket a class, in their order, for finds at a level.</summary>
    public static int[] Of(Pocket pocket, int level) =>
        [.. GearTables.Classes.Select(who => Of(pocket, who, Growth.Stars(level)))];

    /// <summary>
    /// What lies on a region's road. Where finds have all their stars, each has a set of its own, and each hour other
    /// masks and more of something.
    /// </summary>
    public static int[] Of(Pocket pocket, int level, int region, int hour) =>
        [.. Of(pocket, level)
            .Select(id => id + (Growth.Stars(level) == GlobalConst.MaxStarGrade ? Road(region, hour) : 0))];

    static int Road(int region, int hour) => 10 * hour + region;

    public static void Add(TableBook book)
    {
        var sets = book.Sheet("tables/sets");
        foreach (var pocket in Enum.GetValues<Pocket>())
            foreach (var who in GearTables.Classes)
                for (int star = 1; star <= GlobalConst.MaxStarGrade; star++) book.Add(Fill(pocket, who, star, sets));
        for (int region = 1; region <= RoadTables.Regions; region++)
            foreach (var who in GearTables.Classes)
            {
                foreach (var pocket in (Pocket[])[Pocket.Battle, Pocket.LastBoss, Pocket.RubyHammer])
                    for (int hour = 0; hour < RoadTables.Hours; hour++)
                        book.Add(Fill(pocket, who, GlobalConst.MaxStarGrade, sets, region, hour));
                int set = SetOf(sets, region);
                for (int hour = 0; hour < RoadTables.Hours; hour++) book.Add(Trophy(who, region, hour, set));
            }
    }

    static int SetOf(List<SheetRow> sets, int region) => sets.FindIndex(set => set.Int("region") == region) + 1;

    /// <summary>
    /// The weapon that a region's last boss leaves when he first falls at an hour: by day a star above what his road
    /// has, later with all its stars.
    /// </summary>
    static ItemPocketData Trophy(CHARACTERCLASS who, int region, int hour, int set)
    {
        var row = new ItemPocketData
        {
            Index = ItemPocketData.Trophy(who, region, hour), NumberOfItem_Min = 1, NumberOfItem_Max = 1,
            TotalNumber = 1
        };
        int weapon = Ids.Equipment(who, set, MINORPARTS.WEAPON, hour == 0 ? region + 1 : GlobalConst.MaxStarGrade);
        row.StructITEMGROUP[0] = new()
        { Rate = 1, ItemType = ITEMTYPE.EQUIPMENT, ItemIndex = weapon, Amount_Min = 1, Amount_Max = 1 };
        return row;
    }

    static ItemPocketData Fill(Pocket pocket, CHARACTERCLASS who, int star,
        List<SheetRow> sets, int region = 0, int hour = 0)
    {
        var items = new List<ItemPocketData.ITEMGROUP>();
        void Put(int rate, ITEMTYPE type, int id, int from = 1, int to = 1) =>
            items.Add(new() { Rate = rate, ItemType = type, ItemIndex = id, Amount_Min = from, Amount_Max = to });

        // better pockets hold pieces of the next star
        bool isBetter = pocket is Pocket.PearlChest or Pocket.RubyHammer or Pocket.WarbandBoss;
        int pieceStar = isBetter ? Math.Min(star + 1, GlobalConst.MaxStarGrade) : star;
        void Pieces(int rate, Func<MINORPARTS, bool> which)
        {
            for (int set = 1; set <= sets.Count; set++) if (sets[set - 1].Int("star") == star) Set(set, rate, which);
        }
        void Set(int set, int rate, Func<MINORPARTS, bool> which)
        {
            foreach (var part in Enum.GetValues<MINORPARTS>())
                if (part != MINORPARTS.Max && which(part))
                    Put(rate, ITEMTYPE.EQUIPMENT, Ids.Equipment(who, set, part, pieceStar));
        }

        // screens show the first eight: a region's set, or a weapon of each set, then what makes things grow.
        // A region's last boss keeps the weapon of its set
        bool boss = pocket == Pocket.LastBoss;
        if (region != 0) Set(SetOf(sets, region), Rare, part => boss || part != MINORPARTS.WEAPON);
        if (region == 0) Pieces(boss ? 60 : 20, part => part == MINORPARTS.WEAPON);
        int many = pocket is Pocket.Battle or Pocket.LastBoss ? 1 : 3;
        // where there is no next star, half as much again of all else; the hammer gives a find more anyway
        int much = isBetter && star == GlobalConst.MaxStarGrade && pocket != Pocket.RubyHammer ? 5 : many;
        // the day has what equipment needs, dusk shards of masks, the night spirits
        var (powder, shards, spirits) = region == 0 ? (140, 70, 30) : hour switch
        {
            0 => (230, 50, 12),
            1 => (170, 125, 12),
            _ => (170, 55, 25)
        };
        int stones = region == 0 ? 140 : 70;
        Put(stones, ITEMTYPE.MATERIAL, Ids.Whetstone(Math.Max(2, star)), much, much + 1);
        Put(powder, ITEMTYPE.MATERIAL, Ids.MeteorPowder, 2 * much, 6 * much);
        int firstMask = region == 0 ? 2 * star - 1 : 4 * hour + region;
        foreach (int mask in (int[])[firstMask, firstMask + 1])
            Put(shards, ITEMTYPE.MATERIAL, Ids.Shard((mask - 1) % MaskTables.Count + 1), much, much + 2);
        // when a hero knows all skills, each place has the spirits of others
        int turn = region == 0 ? (int)pocket : hour * RoadTables.Regions + region;
        foreach (int skill in star == 7 ? (int[])[2 * turn % 16 + 1, 2 * turn % 16 + 2] : [2 * star - 1, 2 * star])
            Put(spirits, ITEMTYPE.SPIRIT, Ids.Spirit(who, true, skill), much, much + 1);
        Put(spirits, ITEMTYPE.SPIRIT, Ids.Spirit(who, false, star == 7 ? turn % 8 + 1 : star), much, much + 1);
        Put(15, ITEMTYPE.MATERIAL, Ids.SecondThought(Math.Min(star, 6)));
        Pieces(20, part => part != MINORPARTS.WEAPON);

        var row = new ItemPocketData
        {
            Index = Of(pocket, who, star) + Road(region, hour), NumberOfItem_Min = many,
            // chests and warbands show three finds
            NumberOfItem_Max = pocket == Pocket.RubyHammer ? many + 1 : Math.Min(3, many + 1),
            TotalNumber = items.Sum(item => item.Rate)
        };
        items.CopyTo(row.StructITEMGROUP);
        return row;
    }
}
