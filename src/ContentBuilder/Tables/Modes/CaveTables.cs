using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>The Tide Caves, one for each weekday.</summary>
static class CaveTables
{
    /// <summary>Whoever has just found the caves can win in the shallow one. The others are as hard as the road
    /// before its last region, and as its end at dusk.</summary>
    public static int LevelOf(int depth) => depth switch
    {
        1 => 3,
        2 => StagePlan.LevelOf(RoadTables.Regions - 1, 10, 0),
        _ => StagePlan.LevelOf(RoadTables.Regions, 10, 1)
    };

    /// <summary>What each day brings: its cave, and who dreams.</summary>
    public static Dictionary<DAYTYPE, SheetRow> Weekdays(TableBook book) =>
        book.Sheet("tables/weekdays").ToDictionary(row => row.Member<DAYTYPE>("day"));

    public static void Add(TableBook book)
    {
        // heroes who fight by themselves, without special skills, lose most battles with less, and few with more
        const float least = 0.68f, most = 0.9f;
        var weekdays = Weekdays(book);
        for (var day = DAYTYPE.MON; day < DAYTYPE.Max; day++)
        {
            int text = book.Name(800_720_000 + (int)day, weekdays[day]["cave"]);
            for (int depth = 1; depth <= 3; depth++)
            {
                int level = LevelOf(depth), star = Growth.Stars(level);
                // each weekday has what it is visited for
                var (type, item, count) = day switch
                {
                    DAYTYPE.MON => (REWARDTYPE.ITEM, Ids.MeteorPowder, 10 * depth),
                    DAYTYPE.TUE => (REWARDTYPE.ITEM, Ids.Whetstone(Math.Max(2, star)), 2 + depth),
                    DAYTYPE.WED => (REWARDTYPE.ITEM, Ids.SecondThought(Math.Min(6, star)), 1),
                    DAYTYPE.THU => (REWARDTYPE.ITEM, Ids.Shard(2 * depth), 10 * depth),
                    DAYTYPE.FRI => (REWARDTYPE.TOPAZ, Ids.Topaz, 10 * depth),
                    DAYTYPE.SAT => (REWARDTYPE.GOLD, Ids.Gold, 12 * Growth.Gold(level)),
                    _ => (REWARDTYPE.ITEM, Ids.Shard(6 + 2 * depth), 10 * depth)
                };
                book.Add(new DungeonData
                {
                    Index = 1_230_000_000 + ((int)day + 1) * 100 + depth, StringIndex = text,
                    BackGroundScene_Name = StagePlan.Cavern,
                    Template_Name = $"cave-{day.ToString().ToLowerInvariant()}-{depth}", Day_Type = day,
                    Level = depth, HowManyRoom = 2,
                    RecommendedAttack_Min = Growth.Round(Growth.Attack(Growth.Equal(level)) * least),
                    RecommendedAttack_Max = Growth.Round(Growth.Attack(Growth.Equal(level)) * most),
                    RecommendedArmor_Min = Growth.Round(Growth.Armour(Growth.Equal(level)) * least),
                    RecommendedArmor_Max = Growth.Round(Growth.Armour(Growth.Equal(level)) * most),
                    ClearReward_Type = type, ClearRewardItem_Index = item, ClearRewardItem_Count = count,
                    AtlasName = "cave", ResourceName = $"cave_{(int)day + 1}"
                });
            }
        }
    }
}
