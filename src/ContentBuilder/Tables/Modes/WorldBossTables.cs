/*
 * Gives each weekday a world boss and adds the rewards for fighting it. Dreamers pairs the
 * weekdays with monsters, and MonsterTables calls it too, so both count the days alike. Add writes
 * the bosses first, then reads the World Boss rows of the contests sheet and sorts them into
 * taking part, victory and daily rank.
 */
using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>The great foes whose dreams all heroes fight together, one for each weekday.</summary>
static class WorldBossTables
{
    /// <summary>The monsters that dream, Monday to Sunday.</summary>
    public static List<Monster> Dreamers(TableBook book)
    {
        var monsters = Monster.Read(book);
        // The order is a promise: callers find a dreamer by the day's number, so Monday must come
        // first and no day may be missing.
        return [.. CaveTables.Weekdays(book).OrderBy(day => day.Key).Select(day =>
            monsters.Find(m => m.Name == day.Value["dreamer"]) ?? throw day.Value.Wrong("nobody dreams"))];
    }

    public static void Add(TableBook book)
    {
        var dreamers = Dreamers(book);
        for (var day = DAYTYPE.MON; day < DAYTYPE.Max; day++)
        {
            int number = (int)day + 1;
            var dreamer = dreamers[(int)day];
            // The template and all three pictures hang on this key; a name like "Bone Hound"
            // becomes bone_hound.
            string key = dreamer.Name.ToLowerInvariant().Replace(' ', '_');
            // Life rises through the week, from 47.5 million on Monday to 62.5 million on Sunday.
            book.Add(new WorldBossData
            {
                Index = 100_000 + number, StringIndex = Ids.DreamName(number), Day_Type = day,
                BackGroundScene_Name = StagePlan.SceneOf(dreamer.Region, dreamer.Joins), Template_Name = $"dream-{key}",
                NPCIndex = Ids.Npc(6, number), BossHP = 45_000_000L + 2_500_000L * number, rewardindex = 1000,
                BossResourceName_title = key + "_title", BossResourceName_main = key,
                BossResourceName_tooltip = key + "_tooltip"
            });
        }
        int join = book.Name(800_740_001, "Took part"), win = book.Name(800_740_002, "Boss beaten"),
            rank = book.Name(800_740_003, "Daily rank"), ranks = 1000;
        foreach (var row in book.Sheet("tables/contests").Where(row => row["contest"] == "World Boss"))
        {
            // Part and Victory have fixed ids, so each suits one row only. Any other word counts
            // as a rank, numbered from 1001 in the order of the sheet.
            var (index, text, category) = row["for"] switch
            {
                "Part" => (1, join, REWARDCATEGORY.DAILYJOINREWARD),
                "Victory" => (2, win, REWARDCATEGORY.DAILYVICTORYREWARD),
                _ => (++ranks, rank, REWARDCATEGORY.DAILYRANKINGREWARD)
            };
            var (type, item) = ItemTables.Reward(row);
            book.Add(new WorldBossRewardData
            {
                Index = index, StringIndex = text, Reward_category = category, Reward_ranking = row.Int("place"),
                ranking_min = row.Int("from"), ranking_max = row.Int("to"),
                StructREWARDGROUP = new() { reward_type = type, reward_index = item, Reward_amount = row.Int("amount") }
            });
        }
    }
}
