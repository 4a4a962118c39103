/*
 * Turns the contests and echoes sheets into the two PVP contests and the bots who fight in them.
 * Add gathers the arena's ranking rewards, then builds each contest with its stage from
 * ModeStages, and Won completes it with the reward for a victory. The bots come last, their
 * strength and winnings worked out from the level in their row.
 */
using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>The ring, the mines that are plundered, and the echoes who fight there.</summary>
static class ArenaTables
{
    public static void Add(TableBook book)
    {
        var contests = book.Sheet("tables/contests");
        // The rewards keep the order of the sheet.
        ArenaData.REWARDGROUP[] rewards = [.. contests.Where(row => row["contest"] == "Arena" && row["for"] == "Rank")
            .Select(row => new ArenaData.REWARDGROUP
            {
                Reward_Ranking = row.Int("place"), Reward_Ranking_Min = row.Int("from"),
                Reward_Ranking_Max = row.Int("to"), Reward_PointType = row.Member<POINTTYPE>("reward"),
                Reward_Point = row.Int("amount")
            })];
        int ring = book.Name(800_700_001, "Stillwater Ring"), plunder = book.Name(800_700_002, "Plunder");
        book.Add(
            Won("Arena", new()
            {
                Index = 1, StringIndex = ring,
                StageIndex = ModeStages.Add(book, 1_210_010_000, ring, StagePlan.Pool, "arena"),
                PVP_Type = PVPTYPE.PERSONAL, NoOfPlayerPerTeam = 1, PlayLimitTime = 180,
                StructREWARDGROUP = rewards
            }),
            Won("Plunder", new()
            {
                Index = 2, StringIndex = plunder,
                StageIndex = ModeStages.Add(book, 1_210_020_000, plunder, "lava-3", "mine"),
                PVP_Type = PVPTYPE.PLUNDER, NoOfPlayerPerTeam = 1, PlayLimitTime = 120
            }));

        ArenaData Won(string contest, ArenaData arena)
        {
            // Both contests need a Victory row, as nothing stands in for a missing one; if there
            // are several, the first counts.
            var row = contests.Find(row => row["contest"] == contest && row["for"] == "Victory")!;
            (arena.RewardType, arena.RewardIndex) = ItemTables.Reward(row);
            arena.RewardAmount = row.Int("amount");
            return arena;
        }

        var echoes = book.Sheet("tables/echoes");
        // Index, text, mask and type follow from the row's position, even ones going to the arena
        // and odd ones to the mines, so new echoes belong at the end.
        for (int i = 0; i < echoes.Count; i++)
        {
            var who = echoes[i].Member<CHARACTERCLASS>("class");
            // Level 30 gives score 1600, hence a band from 1500 to 1700.
            int level = echoes[i].Int("level"), score = 1000 + level * 20;
            book.Add(new BOTData
            {
                Index = i + 1, StringIndex = book.Text(800_710_000 + i, echoes[i]["name"], echoes[i]["name"]),
                Type = i % 2 == 0 ? BOTTYPE.ARENA : BOTTYPE.MINE, CharacterClass = who,
                MaskIndex = Ids.Mask(who, i % MaskTables.Count + 1, Math.Clamp(level / 5, 1, MaskTables.TopLevel)),
                BotLv = level, CriticalHitChance = 0.1f, CriticalDamage = 1.5f,
                SpecialSkillIndex = Ids.Active(who, 1 + level / 5),
                PVPScoreMin = score - 100, PVPScoreMax = score + 100, RankingMin = Math.Max(1, 600 - level * 11),
                RankingMax = 700 - level * 11, Gold_min = 20 * Growth.Gold(level) / 10,
                Gold_max = 40 * Growth.Gold(level) / 10, Ruby_min = 0, Ruby_max = 1 + level / 10
            });
        }
    }
}
