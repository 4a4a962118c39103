/*
 * Checks what DataMgr answers over rows added in memory: items and their names, skills,
 * experience, places, shop rows, tuning values and texts. xUnit makes a new LookupTests for each
 * test and each InlineData row, so the data field starts empty and no rows pass from one test to
 * another. A test adds its rows and then asks; where an empty table is the case in question, it
 * asks first. The language test also swaps the static GameHost delegates, which outlive the
 * instance, and has to put them back.
 */
namespace Brightmere.GameData.Tests;

public sealed class LookupTests
{
    readonly DataMgr data = new();

    /// <summary>
    /// Fills two languages only. The Korean text defaults to an empty string, so a lookup that
    /// finds the row but no translation gives "", while a missing row gives null.
    /// </summary>
    static StringData Name(int id, string us, string kr = "") => new() { Index = id, NameUS = us, NameKR = kr };

    [Fact]
    public void Items_are_found_by_the_kind_in_their_id_and_names_in_four_tables()
    {
        data.Add(Name(1, "Blade"), Name(2, "Ore"), Name(3, "Mask"));
        // In 100012050 the thousands digit is the star level, 2, and the ten-thousands digit sets
        // the slot, 1. 100013050 therefore shares its slot and 100022050 does not. The id
        // 100012050 is added twice, with different names, to show which row wins.
        data.Add(new EquipItemData { Index = 100012050, StringIndex = 1, EnhanceLV_Max = 20, ResourceName = "blade" },
            new EquipItemData { Index = 100013050 },
            new EquipItemData { Index = 100022050 }, new EquipItemData { Index = 100012050, StringIndex = 2 });
        data.Add(new MaskItemData { Index = 200001001, StringIndex = 3, EnhanceLV_Max = 5 });
        data.Add(new MaterialItemData { Index = 600000001, StringIndex = 2, ItemType = ITEMTYPE.METEORPOWDER });
        data.Add(new ChestItemData { Index = 900011000 });
        // Of two rows with one id the first added answers: StringIndex is 1, not 2.
        Assert.Equal((1, 2),
            (data.GetEquipItemData(100012050)!.StringIndex, data.GetEquipItemData(100012050)!.StarLevel));
        Assert.IsType<ChestItemData>(data.GetItemData(900011000));
        Assert.Null(data.GetItemData(300000000));
        // The mask row has EnhanceLV_Max 5, yet the out level is 0; for the equipment below it is
        // that row's maximum, 20.
        Assert.IsType<MaskItemData>(data.GetItemData(200001001, out int level));
        Assert.Equal(0, level);
        data.GetItemData(100012050, out level);
        Assert.Equal(20, level);
        // The list keeps the order of adding and includes the row asked about as well as its
        // duplicate, so callers must not expect distinct ids or only the others.
        Assert.Equal([100012050, 100013050, 100012050],
            data.GetEquipItemDataSameSlot(100012050).Select(row => row.Index));
        // The mask does have a text, "Mask" under StringIndex 3, but these name lookups answer ""
        // for it.
        Assert.Equal(("Ore", ""), (data.GetItemName(600000001), data.GetItemName(200001001)));
        // The ref argument is written only when the item is one the method can name. For the mask
        // the caller's value stays, so it must hold something sensible beforehand.
        string resource = "kept";
        Assert.Equal("", data.GetItemNameNImg(200001001, ref resource));
        Assert.Equal("kept", resource);
        Assert.Equal("Blade", data.GetItemNameNImg(100012050, ref resource));
        Assert.Equal("blade", resource);
        Assert.Equal(ITEMTYPE.METEORPOWDER, data.GetItemType(600000001));

        // rows added after a lookup are found too
        data.Add(new EquipItemData { Index = 100030001 });
        Assert.NotNull(data.GetEquipItemData(100030001));
    }

    [Fact]
    public void Skill_lists_differ_in_what_serves_every_class()
    {
        // Each class gets four rows in both tables, with ids ending in 0001, 1001, 0002 and again
        // 0001. The last one repeats the first id but has DisplayUI off, so a list that ignored
        // that flag would count too many.
        foreach (var type in (CHARACTERCLASS[])[CHARACTERCLASS.PHAEDRA, CHARACTERCLASS.COMMON])
            for (int i = 0; i < 4; i++)
            {
                int id = 1000010000 + (int)type * 100000 + (i == 1 ? 1001 : i == 2 ? 2 : 1);
                data.Add(new ActiveSkillData
                {
                    Index = id, CharacterClass = type, SkillType = SKILLTYPE.SPECIAL,
                    DisplayUI = i != 3, SpiritIndex = 40
                });
                data.Add(new PassiveSkillData
                {
                    Index = id, CharacterClass = type, SkillType = SKILLTYPE.SPECIAL, DisplayUI = i != 3,
                    SpiritIndex = 40, StringIndex = 8
                });
            }
        data.Add(Name(8, "passive"));
        // Three of PHAEDRA's rows are shown, and passing true narrows them to one. The passive
        // list below gives two for the same arguments, because there the COMMON rows serve the
        // class as well.
        Assert.Single(data.GetAllActiveSkillData(CHARACTERCLASS.PHAEDRA, SKILLTYPE.SPECIAL, true));
        Assert.Equal(3, data.GetAllActiveSkillData(CHARACTERCLASS.PHAEDRA, SKILLTYPE.SPECIAL, false).Count);
        Assert.Equal(2, data.GetAllPassiveSkillData(CHARACTERCLASS.PHAEDRA, SKILLTYPE.SPECIAL, true).Count);
        Assert.Equal("", data.GetSkillNameBySpirit(40)); // the active skill's, which has no text
        // An active skill found without text still ends the search. Only when no active row has
        // the spirit does the passive one, with StringIndex 8, give the name.
        data._activeSkillDataTable.Clear();
        Assert.Equal("passive", data.GetSkillNameBySpirit(40));
    }

    [Fact]
    public void Random_rows_come_from_those_that_fit()
    {
        // With no rows to draw from, the answer is null instead of an exception, so these two
        // calls must come before anything is added.
        Assert.Null(data.GetRandomBOTData());
        Assert.Null(data.GetRandomOptionDatatoRandom());
        data.Add(new RandomOptionData { Index = 1, CharacterClass = CHARACTERCLASS.LAMBAST },
            new RandomOptionData { Index = 2, CharacterClass = CHARACTERCLASS.COMMON },
            new RandomOptionData { Index = 3, CharacterClass = CHARACTERCLASS.REAPER });
        // COMMON fits each class, so rows 2 and 3 qualify and LAMBAST's row 1 must never come. If
        // both are equally likely, 200 draws miss one of them with a chance of about 2 in 2^200,
        // so the test does not fail by luck.
        Assert.Equal([2, 3], Enumerable.Range(0, 200)
            .Select(_ => data.GetRandomOptionDatatoRandom(CHARACTERCLASS.REAPER)!.Index).Distinct().Order());
    }

    /// <summary>
    /// The rows start at 0, 100 and 250. Experience 249 lies in level 2, 149 past its start at 100,
    /// in a span of 250 - 100 = 150. At 250 the last row is reached; no later row closes its span,
    /// so all three numbers are 0 and no row is returned.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, 100)]
    [InlineData(99, 1, 99, 100)]
    [InlineData(100, 2, 0, 150)]
    [InlineData(249, 2, 149, 150)]
    [InlineData(250, 0, 0, 0)]
    public void Experience_gives_the_level_and_its_span(int exp, int level, int inside, int span)
    {
        data.Add(new EXPData { Index = 1 }, new EXPData { Index = 2, Accumulate_EXP = 100 },
            new EXPData { Index = 3, Accumulate_EXP = 250 });
        Assert.Equal((level, inside, span),
            (data.GetExpDataLevel(exp), data.GetExpDataPureExp(exp), data.GetExpDataPureMaxExp(exp)));
        Assert.Equal(level, data.GetExpDataByExp(exp)?.Index ?? 0);
    }

    [Fact]
    public void Places_modes_and_shop_follow_their_rules()
    {
        data.Add(new SpotData { Index = 1303070001, StageNo1 = 9, Theme = THEME.MELN, SpotType = SPOTTYPE.MAIN },
            new SpotData { Index = 5, Theme = THEME.MELN });
        data.Add(new StageData { Index = 1 }, new StageData { Index = 2 }, new StageData { Index = 1 });
        // The numbers 3 and 7 are found in the index, 13-03-07-0001, and not in StageNo1, which is
        // set to 9 so that reading it would fail.
        Assert.Equal(1303070001, data.GetSpotDataByStageNo(3, 7)!.Index);
        // Both spots have the theme MELN and the MAIN one comes first, so the spot type has to
        // decide.
        Assert.Equal(5, data.GetCitySpotData(THEME.MELN)!.Index);
        // Index 1 stands in the table twice, and the answer is the row after its first place. The
        // last spot, 5, and the unknown index 77 both give null below.
        Assert.Equal(2, data.GetNextStageDataByIndex(1)!.Index);
        Assert.Null(data.GetNextSpotDataByIndex(5));
        Assert.Null(data.GetNextSpotDataByIndex(77));

        data.Add(new EXPData
        {
            Index = 4, StructCLASSSTATGROUP = [new() { CharacterClass = CHARACTERCLASS.LAMBAST, GetSkill = 1000010001 },
                new() { CharacterClass = CHARACTERCLASS.REAPER }]
        });
        // The row names skill 1000010001 and the question 1000010003: the last digits do not take
        // part in the match.
        Assert.Equal(4, data.GetExpDataByGetSkill(CHARACTERCLASS.LAMBAST, 1000010003)!.Index);
        Assert.Null(data.GetExpDataByGetSkill(CHARACTERCLASS.REAPER, 1000010003));
        // REAPER's GetSkill is left at 0. An id as small as 5 would also become 0 once its last
        // digits were dropped, and must still not match a class that gets no skill.
        Assert.Null(data.GetExpDataByGetSkill(CHARACTERCLASS.REAPER, 5));

        data.Add(new WorldBossRewardData
        {
            Index = 1, Reward_category = REWARDCATEGORY.DAILYRANKINGREWARD, ranking_min = 5, ranking_max = 10
        },
            new WorldBossRewardData
            {
                Index = 2, Reward_category = REWARDCATEGORY.DAILYRANKINGREWARD, ranking_min = 10, ranking_max = 20
            });
        // 10 is the upper bound of row 1 and the lower bound of row 2, and row 2 answers, so
        // ranges that touch do not compete.
        Assert.Equal(2, data.GetWorldBossRewardDataByDailyRankRate(10)!.Index);

        // Six rows, three in each tab. Asking for PACKAGE in HOTEVENT also brings one of the other
        // selling types, which it does not do in RUBY, and NONE as the type brings the whole tab.
        foreach (var tab in (SHOPCATEGORY[])[SHOPCATEGORY.HOTEVENT, SHOPCATEGORY.RUBY])
            foreach (var type in (SELLINGTYPE[])[SELLINGTYPE.PACKAGE, SELLINGTYPE.FIRSTPURCHASEMONTHLY,
                SELLINGTYPE.GOLDPACK])
                data.Add(new ShopData { ShopCategory = tab, SellingType = type });
        Assert.Equal((2, 1, 3), (data.GetShopDataBy(SHOPCATEGORY.HOTEVENT, SELLINGTYPE.PACKAGE).Count,
            data.GetShopDataBy(SHOPCATEGORY.RUBY, SELLINGTYPE.PACKAGE).Count,
            data.GetShopDataBy(SHOPCATEGORY.RUBY, SELLINGTYPE.NONE).Count));
    }

    [Fact]
    public void Tuning_values_answer_plainly_and_by_level()
    {
        data.Add(new FormulaData { Name = FORMULA.INFINITE_TICKET_USE, Value = 2.5, MinLv = 1, MaxLv = 9 },
            new FormulaData { Name = FORMULA.INFINITE_TICKET_USE, Value = 4, MinLv = 10, MaxLv = 19 });
        // Without a level the first row of the name answers, 2.5. With level 10 the row from 10 to
        // 19 does, its lower bound included, and level 0 lies in neither range and gives 0.
        Assert.Equal((2.5, 4, 0), (data.GetFormulaValue(FORMULA.INFINITE_TICKET_USE), data.GetFormulaValueByLevel(
            FORMULA.INFINITE_TICKET_USE, 10), data.GetFormulaValueByLevel(FORMULA.INFINITE_TICKET_USE, 0)));
        Assert.Equal((1, 9, 0), (data.GetFormulaMinLv(FORMULA.INFINITE_TICKET_USE),
            data.GetFormulaMaxLv(FORMULA.INFINITE_TICKET_USE), data.GetFormulaMaxLv(FORMULA.WB_FACTOR)));
    }

    [Fact]
    public void Texts_follow_the_chosen_language()
    {
        var settings = new Dictionary<string, string>();
        // These delegates are static, so the old ones are kept for the finally block; without it,
        // later tests would read and write this test's dictionary.
        var (get, set) = (GameHost.GetPreference, GameHost.SetPreference);
        (GameHost.GetPreference, GameHost.SetPreference) =
            ((key, absent) => settings.GetValueOrDefault(key, absent), (key, value) => settings[key] = value);
        try
        {
            data.Add(Name(7, "Lantern", "등불"));
            // With nothing stored the language is Unknown, and texts come in English.
            Assert.Equal((DeviceLanguage.Unknown, "Lantern", null),
                (data.LanguageCode, data.GetStringNameData(7), data.GetStringNameData(8)));
            // Setting Unknown or an empty country must store nothing, which the empty dictionary
            // proves below.
            data.LanguageCode = DeviceLanguage.Unknown;
            Assert.Equal("", data.CountryCode);
            data.CountryCode = "";
            Assert.Empty(settings);
            // A stored name is read without regard to case, and after an Unknown answer the store
            // is asked again.
            settings["MyAppLanguage"] = "korean";
            Assert.Equal((DeviceLanguage.Korean, "등불"), (data.LanguageCode, data.GetStringNameData(7)));
            data.LanguageCode = DeviceLanguage.ChineseTraditional;
            // The enum's name is what gets stored. The row has no text in this language, and the
            // answer is "" with no fall back to English; plain Chinese, below, does give the
            // English text.
            Assert.Equal(("ChineseTraditional", ""), (settings["MyAppLanguage"], data.GetStringNameData(7)));
            data.LanguageCode = DeviceLanguage.Chinese;
            Assert.Equal("Lantern", data.GetStringNameData(7));
            // A stored number that names no language gives Afrikaans, not Unknown. A new DataMgr
            // is asked so that the language already set on the other one plays no part.
            settings["MyAppLanguage"] = "99";
            Assert.Equal(DeviceLanguage.Afrikaans, new DataMgr().LanguageCode);
        }
        finally { (GameHost.GetPreference, GameHost.SetPreference) = (get, set); }
    }
}
