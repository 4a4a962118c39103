/*
 * Turns each row of the warbands sheet into a rank with its reward text, two stages and the battle
 * that ties them together. The rank's number drives nearly everything: level, topaz, ids and how
 * often the warband appears. MonsterTables builds the raiders from the same LevelOf, so stages,
 * finds and monsters agree on a rank's level.
 */
using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>The warbands by their rank.</summary>
static class WarbandTables
{
    /// <summary>The level of a rank's raiders, from E to SSS.</summary>
    public static int LevelOf(CORPSBATTLERANK rank) => 2 + 6 * (int)rank;

    public static void Add(TableBook book)
    {
        var monsters = Monster.Read(book);
        foreach (var row in book.Sheet("tables/warbands"))
        {
            string grade = row["rank"], key = grade.ToLowerInvariant();
            // An unknown rank stops the build here, as Enum.Parse throws.
            var rank = Enum.Parse<CORPSBATTLERANK>("RANK_" + grade);
            int number = (int)rank, level = LevelOf(rank);
            var leader = monsters.Find(m => m.Name == row["leader"]) ?? throw row.Wrong($"there is no {row["leader"]}");
            // a weaker friend gets what suits his own rank
            int topaz = GlobalConst.TopazPerWarbandRank * number;
            // Only ranks above 1 say "up to", because nobody at rank 1 can have a lower rank and
            // get less.
            var (upTo, most) = number > 1 ? ("Up to ", "최대 ") : ("", "");
            int text = book.Text(800_730_000 + number, grade, grade,
                $"{upTo}{topaz} Topaz for everyone who came.", $"함께한 모두에게 토파즈 {most}{topaz}개.");
            book.Add(new CorpsBattleRankData
            {
                Index = number, StringIndex = text, Rank = rank, Level = level,
                Attack_min = Growth.Round(Growth.Attack(level) * 0.8f),
                Armor_min = Growth.Round(Growth.Armour(level) * 0.8f), AtlasName = "icon",
                ResourceName = "rank_" + key
            });
            int[] raiders = PocketTables.Of(Pocket.Warband, level), boss = PocketTables.Of(Pocket.WarbandBoss, level);
            // They fight at the first spot where the leader is met on his own region's road.
            string scene = StagePlan.SceneOf(leader.Region, leader.Joins);
            // Number divides 240, so no rank here may be 0; rank 2 gives 120. The stage calls add
            // their own rows and return their index: rank 3 takes 1_240_000_030 for the raiders
            // and 031 for the leader. The ending "-boss" makes ModeStages recommend more attack
            // and armour.
            book.Add(new CorpsBattleData
            {
                Index = number, Rank = rank, Armor_Min = Growth.Round(Growth.Armour(level) * 0.8f),
                Armor_Max = Growth.Round(Growth.Armour(level)),
                Probability = 240 / number, MonsterNumber = 240 + 20 * number,
                BossIndex = Ids.Npc(leader.Region, leader.Kind + 20, level),
                StageIndex_Corps = ModeStages.Add(book, 1_240_000_000 + number * 10, text, scene,
                    $"warband-{key}", level, leader.Picture),
                StageIndex_Boss = ModeStages.Add(book, 1_240_000_000 + number * 10 + 1, text, scene,
                    $"warband-{key}-boss", level, leader.Picture),
                Reward_Gold = Growth.Gold(level) / 70, CorpsRw_4La = raiders[0], CorpsRw_4Ph = raiders[1],
                CorpsRw_4Re = raiders[2], BossRw_4La = boss[0],
                BossRw_4Ph = boss[1], BossRw_4Re = boss[2], AtlasName = "npc",
                ResourceName = "boss_" + leader.Name.ToLowerInvariant().Replace(' ', '_')
            });
        }
    }
}
