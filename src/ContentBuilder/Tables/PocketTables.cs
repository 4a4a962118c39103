using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>What a pocket of possible finds is drawn for.</summary>
public enum Pocket
{
    Battle = 1, FreeHammer, RubyHammer, DriftwoodChest, PearlChest, Scouting, Warband, WarbandBoss
}

/// <summary>The finds of each class at each star: its equipment, what makes it grow, and the shards and spirits of that time.</summary>
static class PocketTables
{
    public static int Of(Pocket pocket, CHARACTERCLASS who, int star) => (int)pocket * 1000 + (int)who * 100 + star * 10;
    /// <summary>One pocket a class, in their order, for finds at a level.</summary>
    public static int[] Of(Pocket pocket, int level) => [.. GearTables.Classes.Select(who => Of(pocket, who, Growth.Stars(level)))];

    public static void Add(TableBook book)
    {
        var sets = book.Sheet("tables/sets");
        foreach (var pocket in Enum.GetValues<Pocket>())
            foreach (var who in GearTables.Classes)
                for (int star = 1; star <= GlobalConst.MaxStarGrade; star++) book.Add(Fill(pocket, who, star, sets));
        for (int region = 1; region <= RoadTables.Regions; region++)
        {
            int set = sets.FindIndex(row => row.Int("star") == region + 1 && row["kind"] == "Attack") + 1;
            foreach (var who in GearTables.Classes) book.Add(Trophy(who, region, set));
        }
    }

    /// <summary>The weapon that a region's last boss leaves when he first falls: a star above what his road has.</summary>
    static ItemPocketData Trophy(CHARACTERCLASS who, int region, int set)
    {
        var row = new ItemPocketData
        {
            Index = ItemPocketData.Trophy(who, region), NumberOfItem_Min = 1, NumberOfItem_Max = 1, TotalNumber = 1
        };
        int weapon = Ids.Equipment(who, set, MINORPARTS.WEAPON, region + 1);
        row.StructITEMGROUP[0] = new()
            { Rate = 1, ItemType = ITEMTYPE.EQUIPMENT, ItemIndex = weapon, Amount_Min = 1, Amount_Max = 1 };
        return row;
    }

    static ItemPocketData Fill(Pocket pocket, CHARACTERCLASS who, int star, List<SheetRow> sets)
    {
        var items = new List<ItemPocketData.ITEMGROUP>();
        void Put(int rate, ITEMTYPE type, int id, int from = 1, int to = 1) =>
            items.Add(new() { Rate = rate, ItemType = type, ItemIndex = id, Amount_Min = from, Amount_Max = to });

        // better pockets now and then hold a piece of the next star
        int better = pocket is Pocket.PearlChest or Pocket.RubyHammer or Pocket.WarbandBoss && star < GlobalConst.MaxStarGrade
            ? Math.Min(star + 1, GlobalConst.MaxStarGrade) : star;
        void Pieces(Func<MINORPARTS, bool> which)
        {
            for (int set = 1; set <= sets.Count; set++)
                if (sets[set - 1].Int("star") == star)
                    foreach (var part in Enum.GetValues<MINORPARTS>())
                        if (part != MINORPARTS.Max && which(part)) Put(20, ITEMTYPE.EQUIPMENT, Ids.Equipment(who, set, part, better));
        }

        // screens show the first eight: a weapon of each set, then what makes things grow
        Pieces(part => part == MINORPARTS.WEAPON);
        int many = pocket is Pocket.Battle or Pocket.FreeHammer ? 1 : 3;
        Put(140, ITEMTYPE.MATERIAL, Ids.Whetstone(Math.Max(2, star)), many, many + 1);
        Put(140, ITEMTYPE.MATERIAL, Ids.MeteorPowder, 2 * many, 6 * many);
        foreach (int mask in (int[])[2 * star - 1, 2 * star]) Put(70, ITEMTYPE.MATERIAL, Ids.Shard((mask - 1) % MaskTables.Count + 1), many, many + 2);
        foreach (int skill in star == 7 ? (int[])[13, 14, 15, 16] : [2 * star - 1, 2 * star]) Put(45, ITEMTYPE.SPIRIT, Ids.Spirit(who, true, skill), many,
            many + 1);
        foreach (int skill in star == 7 ? (int[])[7, 8] : [star]) Put(45, ITEMTYPE.SPIRIT, Ids.Spirit(who, false, skill), many, many + 1);
        Put(15, ITEMTYPE.MATERIAL, Ids.SecondThought(Math.Min(star, 6)));
        Pieces(part => part != MINORPARTS.WEAPON);

        var row = new ItemPocketData { Index = Of(pocket, who, star), NumberOfItem_Min = many, NumberOfItem_Max = many + 1,
            TotalNumber = items.Sum(item => item.Rate) };
        items.CopyTo(row.StructITEMGROUP);
        return row;
    }
}
