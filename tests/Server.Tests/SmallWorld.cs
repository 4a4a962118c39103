using Brightmere.GameData;

namespace Brightmere.Server.Tests;

/// <summary>Just enough tables to play every part of the game: one road of three spots, one set of equipment,
/// one of everything else.</summary>
static class SmallWorld
{
    public const int Swordhand = 2001, Lancehand = 3001, Scythehand = 4001;
    public const int FirstSpot = 1_301_010_000, SecondSpot = 1_301_020_000, ThirdSpot = 1_301_030_000,
        FirstStage = 1_201_010_000, SecondStage = 1_201_020_000;
    public const int Whetstone = 603_012_000, Powder = 604_011_000, SecondThought = 605_014_000,
        Shard = 601_011_000, Spirit = 421_010_000,
        BoxTicket = 701_001_000, HammerTicket = 702_001_000, Chest = 900_011_000;
    public const int Skill = 1_420_100_001, LearntSkill = 1_420_200_001, Passive = 1_520_100_001, Mask = 220_100_001,
        LanceMask = 220_200_001, Costume = 202;
    public const int Quest = 501, NextQuest = 502, SearchQuest = 503, SideQuest = 504, DailyMission = 601,
        Achievement = 602, Lesson = 701, Package = 30_000_201, Box = 30_000_002, Subscription = 30_000_103,
        Board = 30_000_099, EventBox = 30_000_077, FreeBox = 30_000_018,
        Moons = 30_000_600;
    const int Pocket = 1, Area = 900_101, Boss = 606_001;

    public static readonly DataMgr Data = Build();

    public static int Equipment(int type, MINORPARTS part, int star) =>
        100_000_000 + type / 1000 * 10_000_000 + 100_000 + ((int)part + 1) * 10_000 + star * 1000 + 1;

    /// <summary>Tables of its own, for a test that changes them.</summary>
    public static DataMgr Build()
    {
        var data = new DataMgr
        {
            Factor_Armor = 10, Factor_Armor_PvP = 100, Factor_Element = 1, Factor_PvP = 1, Factor_WB = 1
        };
        AddTuning(data);
        AddHeroes(data);
        AddItems(data);
        AddRoad(data);
        AddModes(data);
        AddShop(data);
        foreach (int text in new[]
        {
            311_021, 311_101, 311_102, 311_103, 311_104, 311_121, 311_122, 311_123, 311_124, 311_125, 311_131, 311_132
        })
            data.Add(new StringData { Index = text, NameUS = $"{text}", DescriptionUS = $"More of {text}" });
        return data;
    }

    static void AddTuning(DataMgr data)
    {
        foreach (var (key, value) in new (FORMULA, double)[]
        {
            (FORMULA.GOLD_MAX, 2_000_000_000), (FORMULA.RUBY_MAX, 1_000_000), (FORMULA.TOPAZ_MAX, 1_000_000),
            (FORMULA.FRIENDSHIPPOINT_MAX, 1_000_000),
            (FORMULA.EVENT_MONEY_MAX, 1_000_000), (FORMULA.BREPEATBATTLE, 1), (FORMULA.ACTIONPOINT_MAX, 9999),
            (FORMULA.DISPLAYINVENTORY_MAX, 60), (FORMULA.ACTIONPOINT_AUTORECOVERY_MAX, 60),
            (FORMULA.ACTIONPOINT_AUTORECOVERY_PERIOD, 300),
            (FORMULA.LEVELUP_REWARD_ACTIONPOINT, 20), (FORMULA.LEVELUP_REWARD_RUBY, 10),
            (FORMULA.INFINITE_TICKET_LIMIT, 5), (FORMULA.INFINITE_TICKET_USE, 1),
            (FORMULA.INFINITE_TICKET_RECOVERY_PERIOD, 1800),
            (FORMULA.INFINITE_GOLD_BOX_REWARD, 2000), (FORMULA.ARENATICKET_MAX, 5),
            (FORMULA.CORPSBATTLETICKET_AUTORECOVERY_MAX, 5), (FORMULA.WB_TICKET_MAX, 3),
            (FORMULA.WB_TICKET_COSTRUBY, 30), (FORMULA.WB_INGAME_TIMELIMIT, 120),
            (FORMULA.BATTLECORPS_TIMELIMIT_INGAME, 180),
            (FORMULA.DAILYRESETTIME_HOUR, 5), (FORMULA.WEEKLYRESETTIME_DOW, 2),
            (FORMULA.MONTHLYRESETTIME_DAY, 1), (FORMULA.CHEST_NORMAL_OPENTIME, 14400), (FORMULA.SEARCH_BREAKTIME, 30),
            (FORMULA.STAGE_REVIVAL_LIMIT, 2),
            (FORMULA.CORPSBATTLE_BOSS_REVIVAL_LIMIT, 1), (FORMULA.GAMBLEHAMMER_DAILYLIMIT, 1),
            (FORMULA.OPEN_ACTIVESKILLSLOT2ND, 3), (FORMULA.EXPPER_LV_1, 100),
            (FORMULA.EXPPER_LV_6, 100), (FORMULA.EXPPER_LV_7, 100),
            (FORMULA.EXPRATEPERENHANCELV, 0.1), (FORMULA.EQUIPMENTEXP_1, 100), (FORMULA.ENHANCESTONEEXP_2, 300),
            (FORMULA.ENHANCECOST_1, 100), (FORMULA.ENHANCECOST_2, 200), (FORMULA.ENHANCEMETERIALMAX, 10),
            (FORMULA.STARUP_COST_FOREQUIP_2, 2000),
            (FORMULA.STARUP_COST_FOREQUIP_7, 9000), (FORMULA.COMPOSECOST_1, 1000),
            (FORMULA.RANDOMOPTION_ENHANCELV, 5), (FORMULA.CHANGEABILITY_BASECOST, 20),
            (FORMULA.CHANGEABILITY_BASECOST_7, 50), (FORMULA.CHANGEABILITY_PROTECT_4, 1),
            (FORMULA.ENABLEREFORGE_ENHANCELVMIN, 10), (FORMULA.ENABLESTARUP_ENHANCELVMIN, 10),
            (FORMULA.ENABLECOMPOSE_ENHANCELVMIN, 10), (FORMULA.EXTENSION_LV, 5), (FORMULA.EXTENSION_MAXCOUNT, 2),
            (FORMULA.EXTENSIONCOST_GOLD, 700),
            (FORMULA.ARENA_ELO_K_FACTOR, 32), (FORMULA.ARENA_ELO_S_FACTOR, 1), (FORMULA.PVPSCORE_MIN, 1),
            (FORMULA.REWARD_JOINARENACOUNT, 1), (FORMULA.SEARCH_SEND_FRIENDSHIPPOINT, 5),
            (FORMULA.MINE_SEND_FRIENDSHIPPOINT, 10), (FORMULA.FRIEND_SENDER_FRIENDSHIPPOINT, 5),
            (FORMULA.GAMEFRIEND_MAXLIMIT, 50), (FORMULA.SCRAPOFTICKET_MAX, 2)
        }) data.Add(new FormulaData { Name = key, Value = value, MinLv = 0, MaxLv = 9999 });
        data.Add(new FormulaData { Name = FORMULA.COMBO_GOOD, Value = 1, MinLv = 10, MaxLv = 29 });
        data.Add(new VIPData
        {
            Index = 0, StructREWARDGROUP = [new() { Reward_Type = VIPREWARD.PC_FRAME, Reward_Index = 1000 }, default,
                default, default]
        },
            new VIPData
            {
                Index = 1, Accumulate_VIPEXP = 100,
                StructREWARDGROUP = [new() { Reward_Type = VIPREWARD.PC_FRAME, Reward_Index = 2000 },
                new() { Reward_Type = VIPREWARD.ACTIONPOINT_AUTORECOVERY_MAX, Reward_Amount = 80 }, default, default]
            });
        data.Add(new FaceData { Index = 2, Category = FACECATEGORY.FACE },
            new FaceData { Index = 1000, Category = FACECATEGORY.FRAME },
            new FaceData { Index = 2000, Category = FACECATEGORY.FRAME });
    }

    static void AddHeroes(DataMgr data)
    {
        for (int level = 1; level <= GlobalConst.CharMaxLevel + 1; level++)
            data.Add(new EXPData
            {
                Index = level, Accumulate_EXP = level > GlobalConst.CharMaxLevel ? int.MaxValue : (level - 1) * 100,
                StructCLASSSTATGROUP = [.. Enumerable.Range(2, 3)
                    .Select(type => new EXPData.CLASSSTATGROUP { CharacterClass = (CHARACTERCLASS)type,
                        Attack = 10 * level, Armor = level, Life = 500 * level, AttackSpeed = 1,
                    GetSkill = level == 2 && type == 2 ? LearntSkill : 0 })]
            });
        foreach (int type in new[] { Swordhand, Lancehand, Scythehand })
            data.Add(new PCData
            {
                Index = type, CharacterClass = (CHARACTERCLASS)(type / 1000), StartSpotIndex = FirstSpot,
                StartGold = 100_000, StartRuby = 1000, StartActionPoint = 60,
                StructDEFAULTEQUIP = [Equipment(type, MINORPARTS.WEAPON, 1), 0, 0, 0, 0, 0, 0, 0],
                DefaultActiveSkillIndex = type == Swordhand ? [Skill, 0] : [0, 0],
                DefaultPassiveSkill_Index = type == Swordhand ? [Passive, 0, 0] : [0, 0, 0]
            });
        for (int level = 0; level < 3; level++)
        {
            data.Add(new ActiveSkillData
            {
                Index = Skill + level, UpgradeLevel = level + 1, UpgradeMaxLv = 3,
                SpiritIndex = Spirit, AmountSpiritForUpgrade = 5,
                GoldForUpgrade = 3000
            }, new ActiveSkillData { Index = LearntSkill + level, UpgradeLevel = level + 1, UpgradeMaxLv = 3 });
            data.Add(new PassiveSkillData
            {
                Index = Passive + level, UpgradeLevel = level + 1, UpgradeMaxLv = 3, SpiritIndex = Spirit
            });
            data.Add(new MaskItemData
            {
                Index = Mask + level, Limit_CharacterClass = CHARACTERCLASS.LAMBAST,
                EnhanceLV_Max = 3, MaterialIndex = Shard,
                NoOfMaterial = 10, CostOfMaskUp = 1000, GetCostumeIndex = [251, 0, 0, 0, 0]
            });
        }
        data.Add(new MaskItemData
        {
            Index = LanceMask, Limit_CharacterClass = CHARACTERCLASS.PHAEDRA, MaterialIndex = Shard, NoOfMaterial = 10
        });
        data.Add(new CostumeData
        {
            Index = 201, Type = COSTUMETYPE.NORMAL, Limit_CharacterClass = CHARACTERCLASS.LAMBAST
        },
            new CostumeData { Index = 251, Type = COSTUMETYPE.MASK, Limit_CharacterClass = CHARACTERCLASS.LAMBAST },
            new CostumeData
            {
                Index = Costume, Type = COSTUMETYPE.NORMAL, Limit_CharacterClass = CHARACTERCLASS.LAMBAST,
                StructPRICEGROUP = [new() { Currency = CURRENCY.RUBY, PriceValue = 600 }, default]
            });
    }

    static void AddItems(DataMgr data)
    {
        foreach (int type in new[] { Swordhand, Lancehand, Scythehand })
            foreach (var part in Enum.GetValues<MINORPARTS>())
                for (int star = 1; star <= 7 && part != MINORPARTS.Max; star++)
                    data.Add(new EquipItemData
                    {
                        Index = Equipment(type, part, star), CharacterClass = (CHARACTERCLASS)(type / 1000),
                        IsSell = true, SellingGold = 50,
                        MajorParts = part == MINORPARTS.WEAPON ? MAJORPARTS.WEAPON : MAJORPARTS.ARMOR,
                        MinorParts = part, StarGrade = star, StarGrade_Max = 7, MeteorPowderIndex = Powder,
                        NeedMeteorPowder = 10, EnhanceLV_Max = 10, MainAbility_Type = ABILITY.INC_ATTACK,
                        MainAbility_Value_Min = 10 * star, MainAbility_Value_Max = 20 * star, NoOfRandomOption = 3,
                        ReforgeIndex = star >= 6 ? 1 : 0, SetIndex = 1
                    });
        data.Add(new ReforgeData { Index = 1, Max_Level = 1, Reforge_Growth = 0 },
            new ReforgeData
            {
                Index = 2, Level = 1, Max_Level = 1, Reforge_Growth = 5, Reforge_Cost = 800,
                MeteorPowderIndex = Powder, NeedMeteorPowder = 3
            });
        for (int i = 1; i <= 6; i++)
            data.Add(new RandomOptionData
            {
                Index = i, CharacterClass = CHARACTERCLASS.COMMON, Probability = 10, Ability_Type = ABILITY.INC_LIFE,
                Ability_MinValue = i, Ability_MaxValue = i + 1
            });
        data.Add(new MaterialItemData
        {
            Index = Whetstone, ItemType = ITEMTYPE.ENHANCESTONE, IsSell = true, SellingGold = 7
        },
            new MaterialItemData { Index = Powder, ItemType = ITEMTYPE.METEORPOWDER },
            new MaterialItemData { Index = SecondThought, ItemType = ITEMTYPE.OPTIONTICKET },
                new MaterialItemData
                {
                    Index = Shard, ItemType = ITEMTYPE.MASKPIECE, StructUNLOCKMASK = [Mask, LanceMask, 0]
                });
        data.Add(new SpiritItemData { Index = Spirit, ItemType = ITEMTYPE.SPIRIT, IsSell = true, SellingGold = 3 });
        data.Add(new GoodsItemData
        {
            Index = BoxTicket, ItemType = ITEMTYPE.GOODS, GoodsType = GOODSTYPE.RANDOMBOXTICKET, ShopIndex = Box
        },
            new GoodsItemData
            {
                Index = HammerTicket, ItemType = ITEMTYPE.GOODS, GoodsType = GOODSTYPE.GAMBLEHAMMERTICKET
            });
        data.Add(new ChestItemData { Index = Chest, ItemType = ITEMTYPE.CHEST });
        data.Add(new ChestRewardData
        {
            Index = 1, Level_Min = 1, Level_Max = 99, Reward_4La = Pocket, Reward_4Ph = Pocket, Reward_4Re = Pocket
        });
        var finds = new ItemPocketData { Index = Pocket, NumberOfItem_Min = 3, NumberOfItem_Max = 3 };
        finds.StructITEMGROUP[0] =
            new() { Rate = 1, ItemType = ITEMTYPE.MATERIAL, ItemIndex = Whetstone, Amount_Min = 2, Amount_Max = 2 };
        data.Add(finds);
    }

    static void AddRoad(DataMgr data)
    {
        for (int number = 1; number <= 3; number++)
        {
            data.Add(new SpotData
            {
                Index = FirstSpot + (number - 1) * 10_000, SpotType = SPOTTYPE.MAIN,
                MainStageIndex = FirstStage + (number - 1) * 10_000
            });
            data.Add(new StageData
            {
                Index = FirstStage + (number - 1) * 10_000, StageType = STAGETYPE.MAIN, HowManyRoom = 1, TryAP = 1,
                ClearAP = 4, ClearTime_3Star = 60, ClearTime_2Star = 120,
                FirstClearReward_1Star_SpotIndex = [number < 3 ? FirstSpot + number * 10_000 : 0, 0, 0, 0, 0],
                FirstClearReward_2Star_Gold = 500, FirstClearReward_3Star_Ruby = 5,
                AlwaysClearReward_EXP = 60, AlwaysClearReward_Gold = 100, StructDROP = [Pocket, Pocket, Pocket],
                EnableGH = true, CostOfGH = 20, StructFREEGH = [Pocket, Pocket, Pocket],
                StructRUBYGH = [Pocket, Pocket, Pocket], ComboGoal = [STAGECOMBO.GOOD, 0, 0, 0],
                RewardType = REWARDTYPE.ITEM, ComboReward_ItemIndex = Powder,
                ComboReward_Amount = 4
            });
        }
        data.Add(new QuestData
        {
            Index = Quest, LevelLimit = 1, StructOPENSPOT = [SecondSpot, 0, 0],
            StructOBJECTIVE = Goals(FirstStage, SecondStage),
            QuestRewardIndex = 1
        }, new QuestData
        {
            Index = NextQuest, LevelLimit = 1, StructPREVQUEST = [Quest, 0, 0], StructOBJECTIVE = Goals(FirstStage),
            QuestRewardIndex = 1
        },
            new QuestData { Index = SideQuest, WhereisSpotIndex = ThirdSpot, QuestRewardIndex = 1 },
                new QuestData
                {
                    Index = SearchQuest, QuestGrade = QUESTGRADE.SEARCH, QuestType = QUESTTYPE.SEARCH,
                    StructOBJECTIVE = Goals(FirstStage),
                    QuestRewardIndex = 1
                });
        var reward = new QuestRewardData { Index = 1, Reward_Money = 300, Reward_Ruby = 3, Reward_Exp = 100 };
        reward.StructREWARDITEM[0] = new() { Reward_ItemIndex = Spirit, Reward_Amount_Item = 5 };
        data.Add(reward);
        data.Add(new MissionData
        {
            Index = DailyMission, MissionType = MISSIONTYPE.DAILY, ObjectType = OBJECTTYPE.CLEAR_STAGE, GoalCount = 1,
            StructREWARDGROUP = new() { Reward_Type = REWARDTYPE.VIPEXP, Reward_Amount = 100 }
        });
        data.Add(new AchievementData
        {
            Index = Achievement, MissionType = MISSIONTYPE.ACHIEVEMENT,
            ObjectType = OBJECTTYPE.CLEAR_STAGE, GoalCount = 1,
            StructREWARDGROUP = [new() { Reward_Type = REWARDTYPE.TOPAZ, Reward_Amount = 7 }, default],
            StructARGU1GROUP = [new() { Argu1_Type = OBJARGUMENT.STARSCORE, Argu1_Value = "3" },
                new() { Argu1_Value = "" }]
        });
        data.Add(new StageStarRewardData
        {
            Index = 1, StageStarCount = 3, RewardType = REWARDTYPE.ITEM, RewardIndex = [Powder, 0, 0, 0]
        },
            new StageStarRewardData
            {
                Index = 2, StageStarCount = 9, RewardType = REWARDTYPE.ITEM, RewardIndex = [Powder, 0, 0, 0]
            });
        data.Add(new TutorialData
        {
            Index = Lesson, Tutorial_Type = 3,
            Reward_Item_Index = [Spirit, 0, 0, 0, 0], Reward_Item_Amount = [2, 0, 0, 0, 0]
        });
        data.Add(Day(801, 802, 100), Day(802, 801, 200));
        data.Add(Day(811, 0, 500, USERTYPE.DORMANT, EVENTPATTERN.CONTINUOUSCHECKIN),
            Day(821, 0, 900, USERTYPE.DORMANT));

        static QuestData.OBJECTIVE[] Goals(params int[] stages) =>
            [.. stages.Select(stage => new QuestData.OBJECTIVE
            {
                ObjectiveSpotIndex = stage + 100_000_000, ObjectiveStageIndex = stage
            }),
            .. new QuestData.OBJECTIVE[9 - stages.Length]];
        static EventData Day(int index, int next, int gold, USERTYPE who = USERTYPE.NORMAL,
            EVENTPATTERN how = EVENTPATTERN.CHECKIN) =>
            new()
            {
                Index = index, NextIndex = next, UserType = who, EventPattern = how,
                StructREWARDGROUP = [new() { RewardType = REWARDTYPE.GOLD, RewardIndex = new int[4], Amount = gold },
                    new() { RewardIndex = new int[4] }]
            };
    }

    static void AddModes(DataMgr data)
    {
        data.Add(new NPCData { Index = Boss, Level = 1, CharacterGrade = CHARACTERGRADE.BOSS, Life = 5000 });
        data.Add(new SearchData
        {
            Index = Area, Time = 600, Rate_Mine = 1, Rate_PlunderMine = 1, Rate_Chest = 1,
            Rate_Merchant = 1, Rate_CorpsBattle = 1, Rate_Quest = 1, Rate_MIA = 3, Gold_min = 5, Gold_max = 5,
            Rate_Ruby = 0.3f, Ruby_min = 1, Ruby_max = 1, Rate_Item = 0.5f, Item4Lambast = Pocket
        });
        data.Add(new MineData
        {
            Index = 1, Level = 1, Gold = 100, Ruby = 2, Material_Index = Powder, Amount_Min = 2, Amount_Max = 2
        });
        var cart = new MerchantData { Index = 1, Level_Min = 1, Level_Max = 99, Class = CHARACTERCLASS.LAMBAST };
        cart.StructPRODUCTGROUP[0] =
            new() { beFixed = true, ItemIndex = Whetstone, Amount = 3, Currency = CURRENCY.GOLD, Price = 400 };
        data.Add(cart);
        data.Add(new InfiniteTowerData
        {
            Index = 1, Floor = 1, HowManyRoom = 1, Next_Stage_Index = 2, ClearRewardItem_Index = Powder,
            ClearRewardItem_Count = 5
        }, new InfiniteTowerData
        {
            Index = 2, Floor = 2, HowManyRoom = 1, ClearRewardItem_Index = Powder,
            ClearRewardItem_Count = 5
        });
        for (var day = DAYTYPE.MON; day < DAYTYPE.Max; day++)
        {
            data.Add(new DungeonData
            {
                Index = 100 + (int)day, Day_Type = day, Level = 1, HowManyRoom = 1, ClearReward_Type = REWARDTYPE.TOPAZ,
                ClearRewardItem_Count = 10
            });
            data.Add(new WorldBossData { Index = 200 + (int)day, Day_Type = day, BossHP = 20_000, NPCIndex = Boss });
        }
        data.Add(Prize(1, REWARDCATEGORY.DAILYJOINREWARD, 0, 0), Prize(2, REWARDCATEGORY.DAILYVICTORYREWARD, 0, 0),
            Prize(3, REWARDCATEGORY.DAILYRANKINGREWARD, 0, 101));
        data.Add(new CorpsBattleRankData { Index = 1, Rank = CORPSBATTLERANK.RANK_E, Level = 1 },
            new CorpsBattleRankData { Index = 2, Rank = CORPSBATTLERANK.RANK_D, Level = 30 });
        data.Add(new CorpsBattleData
        {
            Index = 1, Rank = CORPSBATTLERANK.RANK_E, Probability = 1, MonsterNumber = 50, BossIndex = Boss,
            StageIndex_Corps = 301, StageIndex_Boss = 302, Reward_Gold = 2, CorpsRw_4La = Pocket, BossRw_4La = Pocket
        });
        data.Add(new StageData { Index = 301, StageType = STAGETYPE.CORPS, RecommendedAttack_Min = 25 },
            new StageData { Index = 302, StageType = STAGETYPE.CORPS, StructDROP = [Pocket, Pocket, Pocket] });
        var arena = new ArenaData
        {
            Index = 1, PVP_Type = PVPTYPE.PERSONAL, RewardType = REWARDTYPE.TOPAZ, RewardAmount = 20
        };
        arena.StructREWARDGROUP[0] = new()
        {
            Reward_Ranking_Min = 1, Reward_Ranking_Max = 100, Reward_PointType = POINTTYPE.TOPAZ, Reward_Point = 30
        };
        data.Add(arena);

        static WorldBossRewardData Prize(int index, REWARDCATEGORY category, float from, float to) =>
            new()
            {
                Index = index, Reward_category = category, ranking_min = from, ranking_max = to,
                StructREWARDGROUP = new() { reward_type = REWARDTYPE.RUBY, Reward_amount = 15 }
            };
    }

    static void AddShop(DataMgr data)
    {
        data.Add(Product(Package, SELLINGTYPE.PACKAGE, 20, PURCHASELIMITTYPE.DAILYLIMIT, 2, Package, Package),
            Product(Box, SELLINGTYPE.RANDOMBOX, 60, 0, 0, 1, 3, free: 24),
            Product(Subscription, SELLINGTYPE.DAILYRUBY, 90, 0, 0, 901, 901),
            Product(Board, SELLINGTYPE.RANDOMBOARD, 30, PURCHASELIMITTYPE.DAILYLIMIT, 3, 1, 3, free: 24),
                Product(EventBox, SELLINGTYPE.EVENTRANDOMBOX, 10, 0, 0, 1, 3));
        var free = Product(FreeBox, SELLINGTYPE.FREERANDOMBOX, 0, 0, 0, 1, 3, free: 24);
        free.Currency = CURRENCY.NONE;
        data.Add(free);
        for (int month = 1; month <= 12; month++)
            data.Add(Product(Moons + month, SELLINGTYPE.LIMITEDEDITION, 10,
                PURCHASELIMITTYPE.PERIOD, 1, Package, Package));
        data.Add(new ShopPackageData
        {
            Index = Package,
            StructPRODUCTGROUP = [new() { ProductType = PRODUCTTYPE.GOLD, Amount = 10_000 },
            new() { ProductType = PRODUCTTYPE.ITEM, Index = BoxTicket, Amount = 1 },
            new() { ProductType = PRODUCTTYPE.ITEM, Index = HammerTicket, Amount = 1 }, default, default]
        });
        data.Add(new ShopSubscriptionData { Index = 901, first_ruby = 100, daily_ruby = 20 });
        data.Add(new ShopRandomBoxData
        {
            Index = 1, Probability = 1, CharacterClass = CHARACTERCLASS.LAMBAST, ProductType = PRODUCTTYPE.ITEM,
            ProductIndex = Equipment(Swordhand, MINORPARTS.HEAD, 4), Amount = 1
        });
        data.Add(new ShopRandomBoardData
        {
            Index = 1, Importance = 1, Probability = 1, CharacterClass = CHARACTERCLASS.COMMON,
            ProductType = PRODUCTTYPE.RUBY,
            Amount = 500
        },
            new ShopRandomBoardData
            {
                Index = 2, Importance = 2, Probability = 1, CharacterClass = CHARACTERCLASS.COMMON,
                ProductType = PRODUCTTYPE.ITEM,
                ProductIndex = Whetstone, Amount = 1
            });

        static ShopData Product(int index, SELLINGTYPE selling, int price, PURCHASELIMITTYPE limit, int stock,
            int first, int last, int free = 0) => new()
            {
                Index = index, CharacterClass = CHARACTERCLASS.COMMON, SellingType = selling,
                Currency = CURRENCY.RUBY, PriceValue = price, PurchaseLimitType = limit, MaxStock = stock,
                Index_Min = first, Index_Max = last, BuyCount = 1, PurchaseFree_ResetCycle = free
            };
    }
}
