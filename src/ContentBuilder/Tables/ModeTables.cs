/*
 * Writes the rows for arena, tower, caves, warbands, world bosses, scouting, merchant and faces
 * into one TableBook. Add runs the sections one after another, and they hand one another nothing
 * but that book, which also opens the sheets they read and takes in the texts they name. Where
 * strength or loot matters, a section first works out a level from a floor, depth, rank or region,
 * and Growth and PocketTables turn it into numbers and finds. Contests and warbands need stages of
 * their own, so they call Arena, which adds the stage and returns its index for the row that
 * refers to it.
 */
using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>The battles beside the story: arena, mines, tower, tide caves, warbands, world bosses;
/// and scouting with all that it finds.</summary>
static class ModeTables
{
    /// <summary>
    /// AddMerchant counts sets from 1 up to this number and reads row set - 1 of the sheet, so the
    /// sheet needs at least this many rows, and a set added there is offered only once this number
    /// grows too.
    /// </summary>
    const int Sets = 21;
    /// <summary>
    /// Read by the numeric value of DAYTYPE, so the order here must follow the enum.
    /// </summary>
    static readonly string[] weekdays =
        ["Shell Cave", "Salt Cave", "Ink Cave", "Coral Cave", "Pearl Cave", "Amber Cave", "Moon Cave"];

    public static void Add(TableBook book)
    {
        AddArena(book);
        AddTower(book);
        AddCaves(book);
        AddWarbands(book);
        AddWorldBosses(book);
        AddScouting(book);
        AddMerchant(book);
        AddFaces(book);
    }

    /// <summary>A stage without stars or a spot on the map. Warbands cost as much stamina as the road.</summary>
    static int Arena(TableBook book, int index, int text, string scene, string template,
        STAGETYPE type, int rooms, int level = 0)
    {
        // Level 0 means a stage without loot: the three drop arrays stay at their default entries,
        // experience and gold are 0 and the hammers are off. Any higher level fills them from its
        // pockets and pays twice the experience and gold that Growth gives for it. Only CORPS
        // stages cost stamina, 1 for the try and 4 more for the win, 5 together.
        book.Add(new StageData
        {
            Index = index, StringIndex = text, BackGroundScene_Name = scene, Template_Name = template,
            HowManyRoom = rooms, StageType = type, Revival_Ruby = 20, TryAP = type == STAGETYPE.CORPS ? 1 : 0,
            ClearAP = type == STAGETYPE.CORPS ? 4 : 0, ClearTime_2Star = 180, ClearTime_3Star = 120,
            StructDROP = level == 0 ? new StageData.DROP[3]
                : [.. PocketTables.Of(Pocket.Warband, level).Select(id => (StageData.DROP)id)],
            StructFREEGH = level == 0 ? new StageData.FREEGH[3]
                : [.. PocketTables.Of(Pocket.FreeHammer, level).Select(id => (StageData.FREEGH)id)],
            StructRUBYGH = level == 0 ? new StageData.RUBYGH[3]
                : [.. PocketTables.Of(Pocket.RubyHammer, level).Select(id => (StageData.RUBYGH)id)],
            AlwaysClearReward_EXP = level == 0 ? 0 : 2 * Growth.Experience(level),
            AlwaysClearReward_Gold = level == 0 ? 0 : 2 * Growth.Gold(level), EnableGH = level > 0,
            CostOfGH = RoadTables.HammerPrice,
            RecommendedAttack_Min = Growth.Round(Growth.Attack(Growth.Equal(level)) * 0.8f),
            RecommendedAttack_Max = Growth.Round(Growth.Attack(Growth.Equal(level))),
            RecommendedArmor_Min = Growth.Round(Growth.Armour(Growth.Equal(level)) * 0.8f),
            RecommendedArmor_Max = Growth.Round(Growth.Armour(Growth.Equal(level)))
        });
        // Handing the index back lets a caller add the stage and store the reference to it in a
        // single expression.
        return index;
    }

    /// <summary>
    /// Adds the two contests with their stages, then one bot for each row of the echoes sheet.
    /// </summary>
    static void AddArena(TableBook book)
    {
        // the first three by place, then by the share of the division, where the fourth of forty comes at 10 percent
        (int Place, int From, int To, int Topaz)[] prizes = [(1, 0, 0, 500), (2, 0, 0, 400), (3, 0, 0, 300),
            (0, 1, 15, 200), (0, 16, 20, 150), (0, 21, 30, 120),
            (0, 31, 40, 90), (0, 41, 55, 75), (0, 56, 70, 60), (0, 71, 100, 30)];
        // A prize goes either by place, with From and To at 0, or by percent, with Place at 0. The
        // percent ranges join without overlap, each From being one above the To before it. The
        // fourth of forty, at 10 percent, falls into 1 to 15 and gets 200 Topaz.
        ArenaData.REWARDGROUP[] rewards =
            [.. prizes.Select(p => new ArenaData.REWARDGROUP { Reward_Ranking = p.Place, Reward_Ranking_Min = p.From,
                Reward_Ranking_Max = p.To, Reward_PointType = POINTTYPE.TOPAZ, Reward_Point = p.Topaz })];
        // Each text serves both the contest and its stage, so the two show the same name.
        int ring = book.Name(800_700_001, "Stillwater Ring"), plunder = book.Name(800_700_002, "Plunder");
        // The calls to Arena are evaluated while the rows are being built, so both stages are in
        // the book before the contests that point to them. Plunder sets no ranking rewards; it has
        // only its 1000 gold for a victory.
        book.Add(
            new ArenaData
            {
                Index = 1, StringIndex = ring,
                StageIndex = Arena(book, 1_210_010_000, ring, StagePlan.Pool, "arena", STAGETYPE.PVP, 1),
                PVP_Type = PVPTYPE.PERSONAL, NoOfPlayerPerTeam = 1, PlayLimitTime = 180,
                RewardType = REWARDTYPE.TOPAZ, RewardIndex = Ids.Topaz,
                RewardAmount = 20, StructREWARDGROUP = rewards
            },
            new ArenaData
            {
                Index = 2, StringIndex = plunder,
                StageIndex = Arena(book, 1_210_020_000, plunder, "lava-3", "mine", STAGETYPE.PVP, 1),
                PVP_Type = PVPTYPE.PLUNDER, NoOfPlayerPerTeam = 1, PlayLimitTime = 120,
                RewardType = REWARDTYPE.GOLD, RewardIndex = Ids.Gold,
                RewardAmount = 1000
            });

        var echoes = book.Sheet("tables/echoes");
        // The position in the sheet decides the bot's index, its text number, its mask and whether
        // it stands in the arena (even i) or in a mine (odd i). A row put in the middle therefore
        // changes all of these for the rows after it; new echoes belong at the end.
        for (int i = 0; i < echoes.Count; i++)
        {
            var who = echoes[i].Member<CHARACTERCLASS>("class");
            // The score is the middle of a band 200 wide, and ranks improve as levels rise. Level
            // 30 gives score 1600, so 1500 to 1700, and ranks 270 to 370. At level 55 the lower
            // rank would be -5, which Math.Max lifts to 1.
            int level = echoes[i].Int("level"), score = 1000 + level * 20;
            // Level / 5 is a whole division, so levels below 5 give 0: the mask level is clamped
            // up to 1, and the skill number starts from 1 by the added 1. Gold runs from twice to
            // four times what Growth gives for the level.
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

    /// <summary>The last floors rise as slowly as a hero whose levels are complete, so that he wins one now and then
    /// for weeks.</summary>
    public static float TowerLevel(int floor) => 3 + (floor > 80 ? 36 + floor * .55f : floor);
    /// <summary>The region and spot whose monsters wait on a floor: another region every ten floors.</summary>
    public static (int Region, int Number) TowerPlace(int floor) => ((floor - 1) / 10 % 5 + 1, (floor - 1) % 10 + 1);

    static void AddTower(TableBook book)
    {
        // The number of floors. It also ends the chain of next stages, so the tower can be made
        // higher by changing this alone, as long as templates named tower-{floor} exist for the
        // new floors.
        const int top = 140;
        for (int floor = 1; floor <= top; floor++)
        {
            // The cast drops the fraction. Up to floor 80 the level is the floor plus 3, so 83
            // there; beyond it each floor adds only 0.55, and the 36 makes both formulas meet at
            // floor 80. Floor 81 is still level 83, floor 82 is 84.
            int level = (int)TowerLevel(floor);
            // every tenth floor keeps something better
            var (item, name, count) = floor % 10 == 0 ? (Ids.WonderTicket, "Wonder Box Ticket", 1)
                : floor % 5 == 0 ? (Ids.MeteorPowder, "Meteor Powder", 10 + floor)
                : (Ids.Whetstone(Math.Max(2, Growth.Stars(level))), "Whetstone", 2 + floor / 20);
            // The test for tens has to come before the one for fives, since each tenth floor
            // passes both. Floor 20 gives one ticket, floor 15 gives 25 Meteor Powder, floor 47
            // gives 4 Whetstones. The item's type is derived from its index, so the two can't
            // disagree. The last floor has 0 as its next stage, which ends the chain.
            book.Add(new InfiniteTowerData
            {
                Index = 1_220_000_000 + floor, StringIndex = 130000, BackGroundScene_Name = StagePlan.Stair,
                Template_Name = $"tower-{floor}", Floor = floor, HowManyRoom = 1,
                RecommendedAttack_Min = Growth.Round(Growth.Attack(Growth.Equal(level)) * 0.9f),
                RecommendedAttack_Max = Growth.Round(Growth.Attack(Growth.Equal(level)) * 1.1f),
                RecommendedArmor_Min = Growth.Round(Growth.Armour(Growth.Equal(level)) * 0.9f),
                RecommendedArmor_Max = Growth.Round(Growth.Armour(Growth.Equal(level)) * 1.1f),
                Next_Stage_Index = floor < top ? 1_220_000_000 + floor + 1 : 0,
                ClearRewardItem_Type = GlobalFunction.GetItemType(item),
                ClearRewardItem_Name = name, ClearRewardItem_Index = item,
                ClearRewardItem_Count = count
            });
        }
    }

    /// <summary>Whoever has just found the caves can win in the shallow one. The others are as hard as the road
    /// before its last region, and as its end at dusk.</summary>
    public static int CaveLevel(int depth) => depth switch
    {
        1 => 3,
        2 => StagePlan.LevelOf(RoadTables.Regions - 1, 10, 0),
        _ => StagePlan.LevelOf(RoadTables.Regions, 10, 1)
    };

    /// <summary>
    /// Adds three depths for each weekday. The depths of one day share their name and picture and
    /// differ in level, reward count and template.
    /// </summary>
    static void AddCaves(TableBook book)
    {
        for (var day = DAYTYPE.MON; day < DAYTYPE.Max; day++)
        {
            int text = book.Name(800_720_000 + (int)day, weekdays[(int)day]);
            for (int depth = 1; depth <= 3; depth++)
            {
                // Two levels are at work here: depth, 1 to 3, is what the row stores as Level,
                // while this one sets the recommended strength and some rewards. Its star picks
                // the Whetstone, never below 2, and the Second Thought, never above 6.
                int level = CaveLevel(depth), star = Growth.Stars(level);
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
                // The index holds the day in its hundreds and the depth in its last digit: the day
                // with value 0 at depth 2 becomes 1_230_000_102. Shards are split between two days
                // without overlap, Thursday giving numbers 2, 4 and 6 and Sunday 8, 10 and 12.
                book.Add(new DungeonData
                {
                    Index = 1_230_000_000 + ((int)day + 1) * 100 + depth, StringIndex = text,
                    BackGroundScene_Name = StagePlan.Cavern,
                    Template_Name = $"cave-{day.ToString().ToLowerInvariant()}-{depth}", Day_Type = day,
                    Level = depth, HowManyRoom = 2,
                    RecommendedAttack_Min = Growth.Round(Growth.Attack(Growth.Equal(level)) * 0.8f),
                    RecommendedAttack_Max = Growth.Round(Growth.Attack(Growth.Equal(level))),
                    RecommendedArmor_Min = Growth.Round(Growth.Armour(Growth.Equal(level)) * 0.8f),
                    RecommendedArmor_Max = Growth.Round(Growth.Armour(Growth.Equal(level))), ClearReward_Type = type,
                    ClearRewardItem_Index = item, ClearRewardItem_Count = count, AtlasName = "cave",
                    ResourceName = $"cave_{(int)day + 1}"
                });
            }
        }
    }

    /// <summary>The level of a rank's raiders, from E to SSS.</summary>
    public static int WarbandLevel(CORPSBATTLERANK rank) => 2 + 6 * (int)rank;

    /// <summary>
    /// Adds two rows for each rank, the rank itself and its battle, and two stages, one for the
    /// raiders and one for their leader.
    /// </summary>
    static void AddWarbands(TableBook book)
    {
        var monsters = Monster.Read(book);
        // Both lists are read at rank number - 1, so they must have an entry for each rank, in the
        // order of the enum, which has to count from 1. A leader's name must be spelled exactly as
        // the monster's.
        string[] ranks = ["E", "D", "C", "B", "A", "S", "SS", "SSS"],
            leaders = ["Cobbleheart", "Rosemaw", "Gildbeak", "Old Toll", "Kettleback", "Meander",
                "Tether", "Queen Noon"];
        for (var rank = CORPSBATTLERANK.RANK_E; rank < CORPSBATTLERANK.Max; rank++)
        {
            // With the rank's number from 1 to 8, the level goes from 8 to 50 in steps of 6.
            int number = (int)rank, level = WarbandLevel(rank);
            string grade = ranks[number - 1], key = grade.ToLowerInvariant();
            var leader = monsters.Find(m => m.Name == leaders[number - 1])!;
            // The amount is worked into the text in both languages, so a change of the constant
            // reaches the players' text without editing it here.
            int topaz = GlobalConst.TopazPerWarbandRank * number,
                text = book.Text(800_730_000 + number, grade, grade,
                    $"{topaz} Topaz for everyone who came.", $"함께한 모두에게 토파즈 {topaz}개.");
            // Strength is taken straight from the level here, whereas the stages added by Arena
            // pass it through Growth.Equal first. The minimum is 80 percent of the full value in
            // both.
            book.Add(new CorpsBattleRankData
            {
                Index = number, StringIndex = text, Rank = rank, Level = level,
                Attack_min = Growth.Round(Growth.Attack(level) * 0.8f),
                Armor_min = Growth.Round(Growth.Armour(level) * 0.8f), AtlasName = "icon",
                ResourceName = "rank_" + key
            });
            // Both pockets are read by position below, entries 0 to 2, so each must yield at least
            // three, in the order in which the reward fields are filled.
            int[] raiders = PocketTables.Of(Pocket.Warband, level), boss = PocketTables.Of(Pocket.WarbandBoss, level);
            string scene = StagePlan.SceneOf(leader.Region, leader.Joins);
            // Higher ranks come less often and bring more monsters: rank 1 has probability 240 and
            // 260 monsters, rank 7 has 34 (240 / 7, rounded down) and 380. The stage indexes step
            // by 10 for each rank, which leaves room for the boss stage at +1.
            book.Add(new CorpsBattleData
            {
                Index = number, Rank = rank, Armor_Min = Growth.Round(Growth.Armour(level) * 0.8f),
                Armor_Max = Growth.Round(Growth.Armour(level)),
                Probability = 240 / number, MonsterNumber = 240 + 20 * number,
                BossIndex = Ids.Npc(leader.Region, leader.Kind + 20, level),
                StageIndex_Corps = Arena(book, 1_240_000_000 + number * 10, text, scene,
                    $"warband-{key}", STAGETYPE.CORPS, 1, level),
                StageIndex_Boss = Arena(book, 1_240_000_000 + number * 10 + 1, text, scene,
                    $"warband-{key}-boss", STAGETYPE.CORPS, 1, level),
                Reward_Gold = Growth.Gold(level) / 70, CorpsRw_4La = raiders[0], CorpsRw_4Ph = raiders[1],
                CorpsRw_4Re = raiders[2], BossRw_4La = boss[0],
                BossRw_4Ph = boss[1], BossRw_4Re = boss[2], AtlasName = "npc",
                ResourceName = "boss_" + leader.Name.ToLowerInvariant().Replace(' ', '_')
            });
        }
    }

    /// <summary>The monsters that dream, Monday to Sunday.</summary>
    public static readonly string[] Dreams =
        ["Cobbleheart", "Kettleback", "Gildbeak", "Lord Portcullis", "Old Toll", "Tether", "Queen Noon"];

    /// <summary>
    /// Adds one boss for each weekday, then the prizes, which are the same on all days.
    /// </summary>
    static void AddWorldBosses(TableBook book)
    {
        var monsters = Monster.Read(book);
        for (var day = DAYTYPE.MON; day < DAYTYPE.Max; day++)
        {
            int number = (int)day + 1;
            // Found by name, so an entry of Dreams must match a monster exactly. The monster lends
            // only its scene and its name for templates and pictures; the boss that is fought is
            // the NPC numbered by the day.
            var dreamer = monsters.Find(m => m.Name == Dreams[(int)day])!;
            // Lord Portcullis becomes lord_portcullis, which gives the template
            // dream-lord_portcullis and the picture lord_portcullis_title. Renaming a monster
            // therefore means renaming its template and pictures.
            string key = dreamer.Name.ToLowerInvariant().Replace(' ', '_');
            // Health grows by 750,000 a day through the week, from 14,750,000 for number 1 to
            // 19,250,000 for number 7.
            book.Add(new WorldBossData
            {
                Index = 100_000 + number, StringIndex = Ids.DreamName(number), Day_Type = day,
                BackGroundScene_Name = StagePlan.SceneOf(dreamer.Region, dreamer.Joins), Template_Name = $"dream-{key}",
                NPCIndex = Ids.Npc(6, number), BossHP = 14_000_000L + 750_000L * number, rewardindex = 1000,
                BossResourceName_title = key + "_title", BossResourceName_main = key,
                BossResourceName_tooltip = key + "_tooltip"
            });
        }
        int join = book.Text(800_740_001, "Took part", "참여"), win = book.Text(800_740_002, "Boss beaten", "보스 승리"),
            rank = book.Text(800_740_003, "Daily rank", "일일 순위");
        // Joining and winning don't depend on a rank, so place and range stay 0.
        book.Add(Prize(1, join, REWARDCATEGORY.DAILYJOINREWARD, 0, 0, 0, REWARDTYPE.GOLD, 5000),
            Prize(2, win, REWARDCATEGORY.DAILYVICTORYREWARD, 0, 0, 0, REWARDTYPE.RUBY, 20));
        (int Place, float From, float To, int Topaz)[] places = [(1, 0, 0, 300), (2, 0, 0, 250), (3, 0, 0, 200),
            (0, 0, 15, 150), (0, 15, 30, 100),
            (0, 30, 60, 60), (0, 60, 101, 30)];
        // Indexes run from 1001 to 1007 in the order of the list, and all share one text. Here
        // neighbouring ranges meet at the same number, so a share such as 15.5 percent has a row,
        // and the end at 101 keeps 100 percent inside the last one.
        for (int i = 0; i < places.Length; i++)
            book.Add(Prize(1001 + i, rank, REWARDCATEGORY.DAILYRANKINGREWARD, places[i].Place, places[i].From,
                places[i].To, REWARDTYPE.TOPAZ, places[i].Topaz));

        // The reward's index follows from its type. Everything but gold and ruby is taken for
        // Topaz, so a prize of another type needs its own case here.
        static WorldBossRewardData Prize(int index, int text, REWARDCATEGORY category, int place, float from, float to,
            REWARDTYPE type, int amount) => new()
            {
                Index = index, StringIndex = text, Reward_category = category, Reward_ranking = place,
                ranking_min = from, ranking_max = to, StructREWARDGROUP = new()
                {
                    reward_type = type,
                    reward_index = type switch
                    {
                        REWARDTYPE.GOLD => Ids.Gold,
                        REWARDTYPE.RUBY => Ids.Ruby,
                        _ => Ids.Topaz
                    }, Reward_amount = amount
                }
            };
    }

    /// <summary>Seconds, the same for each region: who opens one more must not lose by it.</summary>
    const int SearchTime = 2 * 3600;

    static void AddScouting(TableBook book)
    {
        var regions = RoadRegion.Read(book);
        for (int region = 1; region <= regions.Length; region++)
        {
            // The speciality goes round from 1 to 4, so region 5 has the same as region 1. It
            // raises a single rate in the row below: warbands for 1, rare chests for 2, the
            // merchant for 3, mines for 4. The number is also cast to SPREWARD, whose values must
            // keep that order.
            int level = 8 * region, speciality = (region - 1) % 4 + 1;
            // One find for each hero, in the order Lambast, Phaedra, Reaper.
            int[] finds = PocketTables.Of(Pocket.Scouting, level);
            book.Add(new SearchData
            {
                Index = book.Name(900_100 + region, regions[region - 1].Name),
                Region = RoadTables.Theme(region), Time = SearchTime,
                Ruby_QuickSearch = 5 * region, SpecialityReward = (SPREWARD)speciality, Rate_MIA = 50, Rate_Pub = 50,
                Rate_CorpsBattle = speciality == 1 ? 300 : 120, Rate_Quest = 80, Rate_Chest = 300,
                Rate_RareChest = speciality == 2 ? 150 : 50, Rate_Merchant = speciality == 3 ? 250 : 100,
                Rate_Mine = speciality == 4 ? 300 : 150, Rate_PlunderMine = 100, Rate_Item = 0.5f,
                Item4Lambast = finds[0], Item4Phaedra = finds[1], Item4Reaper = finds[2], Rate_Gold = 0.8f,
                Gold_min = 2 * Growth.Gold(level),
                Gold_max = 5 * Growth.Gold(level), Rate_Ruby = 0.1f, Ruby_min = 1, Ruby_max = 3
            });
        }
        // A mine's gold is half of what Growth gives for five times its level, so mine 10 counts
        // as level 50. Rubies are a third of the level rounded down, lifted to 1 for levels 1 and
        // 2: up to level 5 it is 1, from 6 to 8 it is 2, then 3.
        for (int level = 1; level <= 10; level++)
            book.Add(new MineData
            {
                Index = level, Level = level, Gold = Growth.Gold(level * 5) / 2,
                Ruby = Math.Max(1, level / 3), Material_Index = Ids.MeteorPowder,
                Amount_Min = level, Amount_Max = 3 * level
            });

        Chest(Ids.DriftwoodChest, "Driftwood Chest", CHESTGRADE.NORMAL, "chest_bad",
            "Opens in 4 hours. Smells of holidays.", "4시간 뒤 열려요. 휴가 냄새가 나요.");
        Chest(Ids.PearlChest, "Pearl Chest", CHESTGRADE.RARE, "chest_good",
            "Opens in 4 hours. Hums when you're near.", "4시간 뒤 열려요. 다가가면 흥얼거려요.");
        // Adds the chest as an item and then its contents, one row for each star, so that a chest
        // grows with the hero who opens it.
        void Chest(int id, string name, CHESTGRADE grade, string icon, string english, string korean)
        {
            book.Add(new ChestItemData
            {
                Index = id, StringIndex = book.Name(id, name, english, korean),
                ItemType = ITEMTYPE.CHEST, ChestGrade = grade,
                ResourceName = icon
            });
            for (int star = 1; star <= GlobalConst.MaxStarGrade; star++)
            {
                // Any grade other than NORMAL draws from the Pearl Chest's pocket, so a third
                // grade would need a choice of its own.
                int[] finds = PocketTables.Of(grade == CHESTGRADE.NORMAL ? Pocket.DriftwoodChest : Pocket.PearlChest,
                    Growth.LevelOfStar(star));
                // Each star covers seven levels without a gap: star 1 is 1 to 7, star 2 is 8 to
                // 14, and the last reaches up to 99. The index puts the grade before the star's
                // digit, which keeps rows apart only while stars stay below 10.
                book.Add(new ChestRewardData
                {
                    Index = (int)grade * 10 + star,
                    ChestGrade = grade, Level_Min = 7 * star - 6,
                    Level_Max = star == GlobalConst.MaxStarGrade ? 99 : 7 * star, Reward_4La = finds[0],
                    Reward_4Ph = finds[1], Reward_4Re = finds[2]
                });
            }
        }
    }

    /// <summary>Pockets carries what fell off his cart: growth goods always, equipment of the hero's time
    /// now and then.</summary>
    static void AddMerchant(TableBook book)
    {
        var sets = book.Sheet("tables/sets");
        foreach (var who in GearTables.Classes)
            for (int star = 1; star <= GlobalConst.MaxStarGrade; star++)
            {
                // A fresh list for each class and star; Offer appends to it and takes the star
                // from the loop around it.
                var goods = new List<MerchantData.PRODUCTGROUP>();
                void Offer(int item, int amount, CURRENCY currency, int price, int rate,
                    bool always = false, int set = 0) =>
                    goods.Add(new()
                    {
                        beFixed = always, SetIndex = set, ItemIndex = item, StarGrade = star, Rate = rate,
                        Amount = amount, Currency = currency,
                        Price = price
                    });
                // The first three goods are fixed in his stock; the rest come by their rate.
                Offer(Ids.MeteorPowder, 20, CURRENCY.GOLD, 2000 * star, 100, true);
                // The price grows with the square of the star, so star 3 pays 13,500. Star 1 is
                // offered the Whetstone of star 2, the lowest used here.
                Offer(Ids.Whetstone(Math.Max(2, star)), 3, CURRENCY.GOLD, 1500 * star * star, 100, true);
                // Only even shard numbers are offered, and the star is capped at 6, so star 5 gets
                // number 10 and star 7 still gets 12.
                Offer(Ids.Shard(2 * Math.Min(star, 6)), 10, CURRENCY.GOLD, 5000 * star, 100, true);
                Offer(Ids.SecondThought(Math.Min(star, 6)), 1, CURRENCY.RUBY, 15, 60);
                Offer(Ids.Spirit(who, true, star), 5, CURRENCY.GOLD, 4000 * star, 80);
                Offer(Ids.Spirit(who, true, star + 8), 5, CURRENCY.GOLD, 4000 * star, 80);
                Offer(Ids.Spirit(who, false, star), 5, CURRENCY.GOLD, 4000 * star, 80);
                // Equipment comes only from sets of exactly this star, one offer for each part.
                // Max merely ends the enum, but GetValues returns it too, so it must be skipped.
                // The price grows with the cube of the star, 600 for star 1 and 16,200 for star 3.
                // The class is put in the hundreds of the set's index, which keeps the same set
                // apart for each class.
                for (int set = 1; set <= Sets; set++)
                    if (sets[set - 1].Int("star") == star)
                        foreach (var part in Enum.GetValues<MINORPARTS>())
                            if (part != MINORPARTS.Max)
                                Offer(Ids.Equipment(who, set, part, star), 1,
                                    CURRENCY.GOLD, 600 * star * star * star, 20,
                                set: (int)who * 100 + set);
                var row = new MerchantData
                {
                    Index = (int)who * 10 + star, Level_Min = 7 * star - 6,
                    Level_Max = star == GlobalConst.MaxStarGrade ? 99 : 7 * star, Class = who
                };
                // The row brings its own array, which must be long enough: CopyTo throws when the
                // goods don't fit. Slots beyond the last offer keep their default.
                goods.CopyTo(row.StructPRODUCTGROUP);
                book.Add(row);
            }
    }

    static void AddFaces(TableBook book)
    {
        // Faces are numbered by class. Their texts are only referred to by number here, not added.
        foreach (var who in GearTables.Classes)
            book.Add(new FaceData
            {
                Index = (int)who, StringIndex = 800_200_000 + (int)who,
                Category = FACECATEGORY.FACE, CharacterClass = who,
                Reward_Type = FACEREWARDTYPE.NORMAL, ResourceName = "face_" + HeroTables.Resource(who)
            });
        // Rank 0 has a frame as well, so there is one more than the highest VIP level. Frames go
        // into the same table as faces, so their indexes must stay clear of the class numbers.
        for (int rank = 0; rank <= GlobalConst.VIPMaxLevel; rank++)
            book.Add(new FaceData
            {
                Index = Ids.VipFrame(rank), StringIndex = ShopTables.VipName(rank), Category = FACECATEGORY.FRAME,
                CharacterClass = CHARACTERCLASS.COMMON,
                Reward_Type = FACEREWARDTYPE.NORMAL, ResourceName = $"frame_{rank}"
            });
    }
}
