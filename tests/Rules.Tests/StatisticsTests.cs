/*
 * Checks the arithmetic of fights, abilities and equipment against small hand-made tables. The
 * constructor fills the tables, Reaper and Monster wrap the shared rows into characters, and Hits
 * or an average over many blows drives DamageCalculator. Blows have a random spread, so their
 * extremes or means are compared with ranges rather than single numbers. xUnit builds a new
 * instance for each test case, so a test may change data or monster without touching the next.
 * Tests change the monster row first and call Monster() afterwards, an order to keep in new ones.
 */
using Brightmere.GameData;
using quorvane_netmodule;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Brightmere.Rules.Tests;

public sealed class StatisticsTests
{
    /// <summary>
    /// At level 10 the monster's armour of 100 holds back 100 / (100 + 10 * 10), which is half of a
    /// blow. No limits of the critical chance are given here: tests that want critical hits set
    /// them themselves.
    /// </summary>
    readonly DataMgr data = new()
    {
        Factor_Armor = 10, Factor_Armor_PvP = 100, Factor_Element = 1, Factor_PvP = 0.5f,
        Factor_WB = 3, CriticalDamage_Min = 1.2f
    };
    readonly PCData reaper =
        new() { Index = 3, CharacterClass = CHARACTERCLASS.REAPER, CharacterGrade = CHARACTERGRADE.NORMAL };
    readonly NPCData monster = new()
    {
        Index = 8, Level = 10, Life = 500, AttackMin = 50, AttackMax = 60, Armor = 100,
        CharacterGrade = CHARACTERGRADE.NORMAL
    };
    readonly ActiveSkillData slash = new() { Index = 1, RangeType = RANGETYPE.MELEE, SkillType = SKILLTYPE.SPECIAL };

    public StatisticsTests()
    {
        // Attack is 10 and life 100 for each level, so a Reaper of level 10 has 100 attack and
        // 1000 life, while armour stays at 300.
        for (int level = 1; level <= 10; level++)
            data.Add(new EXPData
            {
                Index = level, StructCLASSSTATGROUP = [new(), new(), new()
                {
                    CharacterClass = CHARACTERCLASS.REAPER, Attack = 10 * level, Armor = 300,
                    Life = 100 * level, CriticalDamage = 1.5f, AttackSpeed = 1
                }]
            });
        // The limit shows only between players: there 300 armour would hold back 0.75 and is cut
        // to 0.6, while the tests expect a monster's blow to lose the full 0.75.
        data.Add(new FormulaData { Name = FORMULA.LIMIT_DEFRATE, Value = 0.6, MinLv = 1, MaxLv = 50 });
        // The PlainHit row is needed by hits that name no skill: the calculator puts a skill into
        // such a HitInfo, which the test of blocked hits checks.
        data.Add(slash, new ActiveSkillData { Index = DamageCalculator.PlainHit, RangeType = RANGETYPE.NONE });
    }

    CharacterProperty Reaper(int level = 10) => new(reaper, level, data);
    CharacterProperty Monster() => new(monster, data);

    (float Min, float Max, int Criticals) Hits(CharacterProperty attacker, CharacterProperty victim,
        HitInfo hit, BattleMode mode = default)
    {
        // One result serves all 500 blows, so the count of criticals holds only as long as
        // Calculate sets IsCritical anew on each call.
        var result = new DamageResult();
        var damages = new List<float>();
        int criticals = 0;
        for (int i = 0; i < 500; i++)
        {
            damages.Add(DamageCalculator.Calculate(attacker, victim, hit, mode, result, data));
            if (result.IsCritical) criticals++;
        }
        return (damages.Min(), damages.Max(), criticals);
    }

    HitInfo Slash(float rate = 1) => new() { ActiveSKillData = slash, SkillDmgRate = rate };

    [Fact]
    public void A_plain_hit_is_halved_by_armour_and_spreads_by_a_tenth()
    {
        // 100 attack less half is 50 at most, and nine tenths of it, 45, at least. The ranges
        // leave room because 500 random blows need not touch either end exactly.
        var (min, max, criticals) = Hits(Reaper(), Monster(), Slash());
        Assert.InRange(min, 45, 46);
        Assert.InRange(max, 49, 50);
        Assert.Equal(0, criticals);
    }

    [Fact]
    public void Armour_is_worth_no_more_than_the_life_behind_it()
    {
        var hero = Reaper();
        Assert.InRange(Power.Guard(hero), 15, 25);
        // With life practically without end, the worth of the armour rises from about 20 to the
        // full 300 and stops there.
        hero.GetAbilityMgr().AddAbility(ABILITY.INC_LIFE, 1e6f, true);
        Assert.Equal(300, Power.Guard(hero));
    }

    [Fact]
    public void Modes_targets_and_criticals_change_the_damage()
    {
        void Expect(float full, CharacterProperty attacker, CharacterProperty victim,
            HitInfo hit, BattleMode mode = default)
        {
            // The lowest of 500 blows must come near nine tenths of the full damage and the
            // highest near all of it, so both a wrong factor and a missing spread are noticed.
            var (min, max, _) = Hits(attacker, victim, hit, mode);
            Assert.InRange(min, full * 0.899f, full * 0.92f);
            Assert.InRange(max, full * 0.98f, full * 1.001f);
        }

        // The usual 50 times Factor_WB of 3.
        Expect(150, Reaper(), Monster(), Slash(), new(false, false, IsWorldBoss: true));
        // 300 / 400 armour, capped at 0.6
        Expect(100 * 0.4f * 0.5f, Reaper(), Reaper(), Slash(), new(IsPvP: true, false, false));
        var hit = Slash();
        // The first entry is the one for a NORMAL monster; a rate of 1 is added to the usual
        // share, so 50 * (1 + 1) = 100.
        hit.DmgRateToMobType = [1, 0, 0, 0];
        Expect(100, Reaper(), Monster(), hit);

        var hunter = Reaper();
        // The bonus doubles the attack from 100 to 200, but only against ACE and BOSS; the NORMAL
        // monster still takes 50.
        hunter.GetAbilityMgr().AddAbility(ABILITY.INC_BOSSATTACK, 100, true);
        Expect(50, hunter, Monster(), Slash());
        foreach (var grade in (CHARACTERGRADE[])[CHARACTERGRADE.ACE, CHARACTERGRADE.BOSS])
        {
            monster.CharacterGrade = grade;
            Expect(100, hunter, Monster(), Slash());
        }
        // The loop has left the monster a BOSS, so this shows that the mode alone switches the
        // bonus off.
        Expect(50, hunter, Monster(), Slash(), new(false, IsCorpsBattle: true, false));

        // a bonus is a share of each blow, great or small
        var strong = Reaper();
        strong.GetAbilityMgr().AddAbility(ABILITY.INC_SKILLDMGRATE, 0.5f, true);
        Expect(75, strong, Monster(), Slash());
        // 50 * 0.2 * 1.5 = 15. If the bonus were added to the rate of the skill instead, this
        // would be 50 * 0.7 = 35.
        Expect(15, strong, Monster(), Slash(0.2f));

        (data.CriticalHitChance_Max, data.CriticalHitChance_Min) = (1, 1);
        // Both limits at 1 make every blow critical, and 1.5 times 50 is 75.
        Expect(75, Reaper(), Monster(), Slash());
        var tough = Monster();
        // 1.5 - 1 would leave 0.5, so CriticalDamage_Min of 1.2 takes over: 50 * 1.2 = 60.
        tough.GetAbilityMgr().AddAbility(ABILITY.DEC_CRITICALDAMAGE, 1, true);
        Expect(60, Reaper(), tough, Slash()); // never below the least critical damage
        // Damage over time stays at 50 although the chance is still 1: it is never critical.
        Expect(50, Reaper(), Monster(), new() { ActiveSKillData = slash, SkillDmgRate = 1, IsDotDamage = true });
        data.CriticalHitChance_Max = 0.5f;
        data.CriticalHitChance_Min = 0;
        var lucky = Reaper();
        // A chance of 5 is cut to the maximum of 0.5, so about 250 of 500 blows are critical. The
        // range is wide enough that chance alone will hardly ever leave it.
        lucky.GetAbilityMgr().AddAbility(ABILITY.INC_CRITICALHITCHANCE, 5, true);
        Assert.InRange(Hits(lucky, Monster(), Slash()).Criticals, 180, 320);
    }

    [Fact]
    public void Armour_against_bosses_holds_back_theirs_and_a_curse_weakens_every_monster()
    {
        // Averages 500 blows of a monster on a hero with 300 armour. An attack around 55 leaves
        // about 13.75 when a quarter comes through, so a tolerance of 0.5 still tells the cases
        // apart.
        float Taken(CHARACTERGRADE grade, float armour, float curse = 0)
        {
            monster.CharacterGrade = grade;
            var (attacker, hero) = (Monster(), Reaper());
            hero.GetAbilityMgr().AddAbility(ABILITY.INC_BOSSARMOR, armour, true);
            // The last argument false takes the value away instead of adding it: a curse of 0.2
            // leaves 0.8 of the attack.
            attacker.GetAbilityMgr().AddAbility(ABILITY.MULTIPLY_ATTACK, curse, false);
            return Enumerable.Range(0, 500).Average(_ =>
                DamageCalculator.Calculate(attacker, hero, Slash(), default, new DamageResult(), data));
        }
        float usual = Taken(CHARACTERGRADE.NORMAL, 0);
        Assert.Equal(usual, Taken(CHARACTERGRADE.NORMAL, 400), 0.5f);
        // 100 in 400 come through, then 100 in 800
        Assert.Equal(usual / 2, Taken(CHARACTERGRADE.BOSS, 400), 0.5f);
        Assert.Equal(usual / 2, Taken(CHARACTERGRADE.ACE, 400), 0.5f);
        Assert.Equal(usual * 0.8f, Taken(CHARACTERGRADE.NORMAL, 0, curse: 0.2f), 0.5f);
    }

    /// <summary>Equipment is chosen by this number, so it must rise as much as the blows do.</summary>
    [Theory]
    [InlineData(ABILITY.INC_ATTACK, 40)]
    [InlineData(ABILITY.INC_PENETRATEDMG, 20)]
    [InlineData(ABILITY.INC_ALLELEMENTDAMAGE, 20)]
    [InlineData(ABILITY.INC_CRITICALHITCHANCE, 0.3f)]
    [InlineData(ABILITY.INC_SKILLDMGRATE, 0.2f)]
    public void Power_counts_what_blows_deal(ABILITY ability, float value)
    {
        (data.CriticalHitChance_Max, monster.Armor) = (1, 25); // a fifth is held back
        // Power.OfBlows is given no victim, so only the ratio of strong to plain can be compared
        // with real blows. The monster's armour matters for that: damage that penetrates gains
        // more, in proportion, the more the armour holds back.
        var (plain, strong) = (Reaper(), Reaper());
        strong.GetAbilityMgr().AddAbility(ability, value, true);
        double gain = Mean(strong) / Mean(plain), told = Power.OfBlows(strong) / Power.OfBlows(plain);
        Assert.InRange(told, gain * 0.96, gain * 1.04);

        double Mean(CharacterProperty hero) => Enumerable.Range(0, 5000).Average(_ =>
            DamageCalculator.Calculate(hero, Monster(), Slash(), default, new DamageResult(), data));
    }

    [Fact]
    public void Blocked_and_feeble_hits_still_deal_a_little()
    {
        // The first hit is blocked and names no skill, the second has a rate of 0; both must end
        // in the same small range instead of at nothing.
        foreach (var hit in (HitInfo[])[new() { SkillDmgRate = 1, IsBlock = true }, Slash(0)])
        {
            var (min, max, _) = Hits(Reaper(), Monster(), hit);
            Assert.InRange(min, 2, 3);
            Assert.InRange(max, 5, 6);
            Assert.NotNull(hit.ActiveSKillData);
        }
        var piercing = Reaper();
        piercing.GetAbilityMgr().AddAbility(ABILITY.INC_PENETRATEDMG, 40, true);
        // Penetrating damage passes the block whole and without spread, and the little that a
        // blocked hit deals is not added to it.
        Assert.Equal((40, 40, 0), Hits(piercing, Monster(), new() { SkillDmgRate = 1, IsBlock = true }));
    }

    [Fact]
    public void Abilities_count_for_players_and_only_some_for_monsters()
    {
        var (player, npc) = (Reaper(), Monster());
        foreach (var character in (CharacterProperty[])[player, npc])
        {
            var abilities = character.GetAbilityMgr();
            abilities.AddAbility(ABILITY.INC_ATTACK, 1000, true);
            abilities.AddAbility(ABILITY.MULTIPLY_LIFE, 0.5f, true);
            abilities.AddAbility(ABILITY.MULTIPLY_ARMOR, 1, true);
            abilities.AddAbility(ABILITY.INC_FIREDAMAGE, 7, true);
            abilities.AddAbility(ABILITY.RESISTANCEPUSHED, 0.2f, false);
            abilities.AddAbility(ABILITY.INC_SKILLDMGRATE15, 0.4f, true);
            // A bare number must neither throw nor disturb the totals checked below.
            abilities.AddAbility((ABILITY)123, 9, true);
        }
        // The player gets 100 + 1000 attack and 1000 * 1.5 life. The monster keeps its own attack
        // and life, yet its armour doubles to 200, which holds back 200 / (200 + 100).
        Assert.Equal((1100, 1500), (player.GetAttackPower(false, false, false), player.GetLife()));
        Assert.Equal(500, npc.GetLife());
        Assert.InRange(npc.GetAttackPower(false, false, false), 50, 60);
        Assert.Equal(200f / 300, npc.GetArmorPower(true, false, false, 10));
        Assert.Equal((7, 7, 0), (npc.GetElementAttackPower(ELEMENTTYPE.LIGHT),
            player.GetElementAttackPower(ELEMENTTYPE.NONE), npc.GetElementAttackPower(ELEMENTTYPE.ICE)));
        // Taking 0.2 from nothing stops at 0 and does not go negative.
        Assert.Equal((0, 1), (player.GetResistancePushed(), player.GetActivateCCRate()));
        // A bonus for slot 15 shows only when that slot is asked for, neither as critical damage
        // nor for a kind of skill.
        Assert.Equal((0.4f, 0, 0), (player.GetSkillDmgRate(ABILITY.INC_SKILLDMGRATE15),
            player.GetCriticalDamage(ABILITY.INC_SKILLDMGRATE15), player.GetSkillDmgRate(SKILLTYPE.SPECIAL)));
        player.GetAbilityMgr().ResetAbilityList();
        Assert.Equal((100, 1000, 0), (player.GetAttackPower(false, false, false), player.GetLife(),
            player.GetSkillDmgRate(ABILITY.INC_SKILLDMGRATE15)));

        var bot = Reaper();
        bot.CharType = CHARACTERTYPE.BOT;
        Assert.All(Enumerable.Range(0, 50).Select(_ => bot.Attack), attack => Assert.InRange(attack, 90, 100));
        // Level 0 has no row and is raised to 1, where the attack is 10.
        player.UpdateCharLevel(0);
        Assert.Equal((1, 10), (player.Level, player.Attack));
    }

    /// <summary>Every ability must reach a total of its own: a forgotten one would silently do nothing.</summary>
    [Fact]
    public void Every_ability_has_its_own_total()
    {
        var abilities = new AbilityMgr(data);
        // Reads the totals by reflection, and the cast below needs each public field of AbilityMgr
        // to be a float.
        var fields = typeof(AbilityMgr).GetFields();
        foreach (var ability in Enum.GetValues<ABILITY>().Distinct().Where(a => a != ABILITY.NONE))
        {
            abilities.ResetAbilityList();
            abilities.AddAbility(ability, 3, true);
            var changed = fields.Where(f => (float)f.GetValue(abilities)! != 0).Select(f => f.Name).ToList();
            float slots = new[]
            {
                ABILITY.INC_SKILLDMGRATE1, ABILITY.INC_SKILLCRITICALHITCHANCE1, ABILITY.INC_SKILLCRITICALDAMAGE1
            }.Sum(first => abilities.SkillSlot(first, ability));
            // Abilities of skill slots live outside the fields and must change none of them. For
            // the others the name of the one changed field is parsed, because two names of the
            // enum may share a value and then compare equal.
            if (slots == 0) Assert.Equal(ability, Enum.Parse<ABILITY>(Assert.Single(changed)));
            else Assert.Equal((3, 0), (slots, changed.Count));
        }
    }

    [Fact]
    public void Sets_masks_costumes_and_skills_add_their_abilities()
    {
        data.Add(new EquipItemData { Index = 1, SetIndex = 5 }, new EquipItemData { Index = 2, SetIndex = 5 },
            new EquipItemData { Index = 3, SetIndex = 6 });
        data.Add(new SetData { Index = 5, StructSETABILITY = [Grant(1, 1), Grant(2, 10), Grant(3, 100)] });
        data.Add(new MaskItemData
        {
            Index = 7, StructMAINABILITYGROUP = [new() { MainAbility_Type = ABILITY.INC_LIFE, MainAbility_Value = 8 }],
            StructSUBABILITYGROUP = new() { SubAbility_Type = ABILITY.INC_LIFE, SubAbility_Value = 2 }
        });
        data.Add(new CostumeData
        {
            Index = 9, StructSUBABILITYGROUP = [new() { SubAbility_Type = ABILITY.INC_ARMOR, SubAbility_Value = 1 },
                new() { SubAbility_Type = ABILITY.INC_ARMOR, SubAbility_Value = 50 }]
        });
        foreach (int id in (int[])[20, 22])
            data.Add(new PassiveSkillData
            {
                Index = id, StructABILITYGROUP = [new()
                {
                    Ability_Type = ABILITY.INC_MOVESPEED, Ability_Arg = [id, 1, 1, 1]
                }]
            });
        var abilities = new AbilityMgr(data);
        // Two pieces of set 5 earn the grants for one and two pieces, 1 + 10 = 11, but not the 100
        // for three. Set 6 and item 99 have no row and are passed over.
        abilities.AddSetAbility([1, 2, 3, 99]);
        // The factor covers main and sub ability alike: (8 + 2) * 0.5 = 5.
        abilities.AddMaskAbility(7, true, 0.5f);
        // Only the first group of the costume counts here, so armour rises by 1 and not by 51.
        abilities.AddCostumeAbility(9, true);
        // The total is 20: neither 0 nor 21 has a row, and 22 adds nothing although it has one.
        abilities.AddPassiveSkillListAbility([0, 20, 21, 22]);
        abilities.AddEquipItemAbility([new ItemSubAbility
        {
            subAbilityID = (int)ABILITY.INC_CHANCETOBLOCK, ability_value = 4
        }]);
        Assert.Equal((11, 5, 1, 20, 4), (abilities.INC_ATTACK, abilities.INC_LIFE, abilities.INC_ARMOR,
            abilities.INC_MOVESPEED, abilities.INC_CHANCETOBLOCK));

        static SetData.SETABILITY Grant(int pieces, float value) =>
            new() { EquipAmount = pieces, SetAbility_Type = ABILITY.INC_ATTACK, SetAbility_Value = value };
    }

    [Fact]
    public void Equipment_grows_with_its_experience()
    {
        data.Add(new FormulaData { Name = FORMULA.EXPPER_LV_1, Value = 100 },
            new FormulaData { Name = FORMULA.RANDOMOPTION_ENHANCELV, Value = 10 });
        data.Add(new ReforgeData { Index = 4, Reforge_Growth = 0.5f });
        data.Add(new RandomOptionData
        {
            Index = 6, Ability_Type = ABILITY.INC_LIFE, Ability_Growth = 2, Ability_MaxValue = 10
        });
        var row = new EquipItemData
        {
            Index = 100011000, StarGrade = 1, EnhanceLV_Max = 25, Enhance_Growth = 3, MainAbility_Value_Min = 10,
            MainAbility_Value_Max = 20, MinorParts = MINORPARTS.RING
        };
        var piece = new EquipItem_Client(data)
        {
            ItemData = row, ItemInfo = new()
            {
                mIdx = 77, mAddReinforce = 5, mMainAbilityValue = 18, mReforgeID = 4, mRandomAbilityID = [6, 0, 0],
                mRandomAbilityValue = [7, 0, 0]
            }
        };
        // At level 1 the value is 18 plus the 0.5 of the reforge. Within 10 to 20, 18 still counts
        // as good and 17.9 below does not.
        Assert.Equal((1, 18.5f, true), (piece.EnhanceLevel, piece.MainAbilityValue, piece.IsGoodMainAbility));
        // 250 experience at 100 a level makes level 1 + 2 = 3, and two levels of growth add 2 * 3
        // = 6.
        piece.ItemInfo.mExp = 250;
        piece.ItemInfo.mMainAbilityValue = 17.9f;
        Assert.Equal((3, 17.9f + 6, false),
            (piece.EnhanceLevel, piece.MainAbilityValueWithoutReforge, piece.IsGoodMainAbility));
        // The option grows by 2 for every full ten levels: 7 at level 9, 9 at 10 and 11 at 25,
        // past Ability_MaxValue. Slot 1 holds no option and gives 0.
        Assert.Equal((7, 9, 11, 0), (piece.GetRandomSubAbilityValue(0, 9), piece.GetRandomSubAbilityValue(0, 10),
            piece.GetRandomSubAbilityValue(0, 25), piece.GetRandomSubAbilityValue(1, 25)));
        Assert.Equal((false, ABILITY.INC_LIFE, ABILITY.NONE, ABILITY.NONE), (piece.IsGoodRandomSubAbility(0),
            piece.GetRandomSubAbilityType(0), piece.GetFixedSubAbilityType(3), piece.GetFixedSubAbilityType(-1)));
        // Far more experience than needed stops at 25 + 5 reinforcements = 30, and a piece of
        // equipment counts as one whatever ItemCnt is set to.
        piece.ItemInfo.mExp = 1_000_000;
        piece.ItemCnt = 9;
        Assert.Equal((30, 1, 1), (piece.EnhanceLevel, piece.ItemCnt, piece.StarLevel));

        var preset = new PresetInfo();
        // UsingPreset is static and outlives this test, so the finally block must put back a
        // function that gives no preset.
        BaseItem_Client.UsingPreset = () => preset;
        try
        {
            Assert.False(piece.IsEquipped);
            preset.mEquipItem[(int)MINORPARTS.RING] = 77;
            Assert.True(piece.IsEquipped);
        }
        finally { BaseItem_Client.UsingPreset = () => null; }
    }
}
