/*
 * Checks the balance and the texts of the game's tables by calculation, with no battle played step
 * by step. The tests pair each stage, through its template name, with a plan whose rooms hold
 * waves and whose waves hold bands of monsters. One estimates how long a fight lasts and how many
 * blows the hero survives, using Hero for the fighter and Blow for the mean damage. The others
 * compare waves and drops within a place, look for announced monsters in the plans, and simulate
 * days of gaining experience.
 */
using System.Text.RegularExpressions;
using Brightmere.GameData;
using Brightmere.Rules;
using Xunit.Abstractions;

namespace Brightmere.ContentBuilder.Tests;

/// <summary>Plays the authored battles with the real rules of damage: an average hero against what waits at
/// each spot.</summary>
[Collection("authored tables")]
public sealed class BalanceTests(AuthoredTables tables, ITestOutputHelper output)
{
    /// <summary>Gildbeak, that of the second region.</summary>
    const int RegionalSet = 7;
    /// <summary>Three stars want a brisk fight, though not one that nobody manages.</summary>
    const float Earned = 1.4f;

    readonly DataMgr data = tables.Data;

    /// <summary>A hero in the equipment of his level, half enhanced. Who has no more levels to gain has the best
    /// finds of a region's own set and has enhanced them to the end.</summary>
    CharacterProperty Hero(CHARACTERCLASS who, int level)
    {
        // A level above Growth.TopLevel is a marker for the fully equipped hero: the character
        // itself is still built at the top level, and just the equipment gets better.
        bool grown = level > Growth.TopLevel;
        var hero = new CharacterProperty(data.GetPCData(who)!, Math.Min(level, Growth.TopLevel), data);
        // Below that the set follows from the stars: two stars give set 4, three give set 7. The
        // class times 100 is added to it to match SetIndex.
        int star = Growth.Stars(level), set = grown ? RegionalSet : 3 * star - 2;
        var worn = data._equipItemDataTable.Where(row => row.CharacterClass == who && row.StarGrade == star
            && row.SetIndex == (int)who * 100 + set).ToList();
        // A gap in the table would quietly make a weaker hero and shift all estimates, so exactly
        // eight pieces must match.
        Assert.Equal(8, worn.Count);
        // The enhancement adds one growth step less than the level it stands for. With a greatest
        // level of 10, a half enhanced piece gets 10 / 2 - 1 = 4 steps on the middle value, a
        // finished one 9 steps on the highest.
        foreach (var piece in worn)
            hero.GetAbilityMgr().AddAbility(piece.MainAbility_Type,
                (grown ? piece.MainAbility_Value_Max : (piece.MainAbility_Value_Min + piece.MainAbility_Value_Max) / 2)
                    + piece.Enhance_Growth * (piece.EnhanceLV_Max / (grown ? 1f : 2f) - 1), true);
        return hero;
    }

    /// <summary>The mean of many blows with the full attack, the same in each run.</summary>
    float Blow(CharacterProperty attacker, CharacterProperty victim)
    {
        var (hit, result) = (new HitInfo { SkillDmgRate = 1 }, new DamageResult());
        // The generator is shared, so seeding it before each series keeps a result independent of
        // the blows calculated earlier.
        RandomNumber.Inst.Seed(1);
        return Enumerable.Range(0, 60)
            .Average(_ => DamageCalculator.Calculate(attacker, victim, hit, default, result, data));
    }

    [Fact]
    public void Battles_take_their_time_and_forgive_mistakes()
    {
        var plans = StagePlan.All(new TableBook(data, tables.Project)).ToDictionary(plan => plan.Template);
        // Later lookups by template name would throw without naming the stage; this reports which
        // one has no plan.
        Assert.All(data._stageDataTable,
            stage => Assert.True(plans.ContainsKey(stage.Template_Name), stage.Template_Name));
        // Kind plus the plan's level is the monster's index, the same sum with which the loop
        // below fetches its data.
        Assert.All(plans.Values.SelectMany(plan => plan.Rooms.SelectMany(room => room).SelectMany(wave => wave)
            .Select(band => band.Kind + plan.Level)),
            id => Assert.NotNull(data.GetNPCData(id)));
        Assert.All(Monster.Read(new TableBook(data, tables.Project)),
            monster => Assert.True(monster.SkillIds(data).Length >= 2, monster.Name));
        // a combo of five steps in 2.3 seconds and two skills in ten, which are much stronger at last,
        // with a third of the time spent on walking and dodging
        float combo = data._activeSkillDataTable.Where(
            row => row.Index / 100_000 == Ids.Active(CHARACTERCLASS.LAMBAST, 21) / 100_000).Sum(row =>
                row.SkillDmgRate.Sum());
        // Gives the damage per second as a multiple of one plain blow. With a combo sum of 4.6 and
        // a skill of 5 it is 0.65 * (2 + 1) = 1.95.
        float Rate(float skill) => 0.65f * (combo / 2.3f + 2 * skill / 10f);
        var wrong = new List<string>();
        foreach (var stage in data._stageDataTable.Where(row => row.StageType is STAGETYPE.MAIN or STAGETYPE.SUB))
        {
            var plan = plans[stage.Template_Name];
            int level = plan.Level;
            var hero = Hero(CHARACTERCLASS.LAMBAST, level);
            // The time starts at 12 seconds before any fighting. The blow count starts at the
            // greatest float so that the first monster replaces it.
            float rate = Rate(level > Growth.TopLevel ? 10 : 5), seconds = 12, hits = float.MaxValue;
            foreach (var wave in plan.Rooms.SelectMany(room => room))
            {
                // Counts the whole wave, not one band, since blows reach across bands. Four
                // monsters of 1000 life, at 100 a blow and a rate of 2, take 4000 / (100 * 2 *
                // 2.5) = 8 seconds.
                int crowd = wave.Sum(band => band.Count);
                foreach (var band in wave)
                {
                    var monster = new CharacterProperty(data.GetNPCData(band.Kind + level)!, data);
                    // blows reach up to two and a half of a crowd
                    seconds += band.Count * monster.GetLife() / (Blow(hero, monster) * rate * Math.Min(crowd, 2.5f));
                    // Keeps the lowest count over all bands: full life against the hardest hitter
                    // alone, not damage summed over the battle.
                    hits = Math.Min(hits, hero.GetLife() / Blow(monster, hero));
                }
            }
            if (stage.Index % 10 == 0) output.WriteLine(
                $"{stage.Name4Dev,-22} level {level,2}: {seconds,4:0} s, falls after {hits:0} of the hardest blows");
            if (seconds is < 25 or > 130 || hits is < 8 or > 200)
                wrong.Add($"{stage.Name4Dev}: {seconds:0} s, {hits:0} blows");
            // With a limit of 60 seconds for three stars, an estimate of 84 or more fails.
            if (seconds >= stage.ClearTime_3Star * Earned)
                wrong.Add($"{stage.Name4Dev}: {seconds:0} s, three stars in {stage.ClearTime_3Star} s");
        }
        // Faults are gathered over all stages and written out first, because the assertion ends
        // the test.
        foreach (string fault in wrong) output.WriteLine(fault);
        Assert.Empty(wrong);
    }

    [Fact]
    public void Each_hour_has_a_battle_and_finds_of_its_own()
    {
        var plans = StagePlan.All(new TableBook(data, tables.Project)).ToDictionary(plan => plan.Template);
        // Describes a stage by its monster kinds in order. Counts, levels and the borders between
        // rooms are left out, so stages that differ in those alone count as equal.
        string Waves(StageData stage) => string.Join(" / ", plans[stage.Template_Name].Rooms.SelectMany(room => room)
            .Select(wave => string.Join(" ", wave.Select(band => band.Kind))));
        string Finds(StageData stage) => string.Join(" ", data.GetItemPocketData(stage.StructDROP[0].Drop_PocketIndex)!
            .StructITEMGROUP.Select(item => $"{item.ItemIndex}:{item.Rate}"));
        foreach (var place in data._stageDataTable.Where(row => row.StageType is STAGETYPE.MAIN or STAGETYPE.SUB
            && row.Template_Name != StagePlan.Haul).GroupBy(row => row.Index / 10))
        {
            // Stages whose indices differ in the last digit alone form one place, and it must show
            // exactly three different descriptions.
            Assert.Equal(3, place.Select(Waves).Distinct().Count());
            Assert.Equal(3, place.Select(Finds).Distinct().Count());
        }
    }

    /// <summary>What a place's text and a quest's task say of monsters holds there and at that hour.</summary>
    [Fact]
    public void Who_is_announced_comes()
    {
        var book = new TableBook(data, tables.Project);
        var plans = StagePlan.All(book).ToDictionary(plan => plan.Template);
        var common = Monster.Read(book).Where(monster => !monster.IsBoss).ToList();
        var places = data._stageDataTable.Where(row => row.StageType is STAGETYPE.MAIN or STAGETYPE.SUB)
            .Select(row => (row.StringIndex, Stages: new[] { row }));
        // A quest may span several stages, and its monster may wait at any of them. OfType drops
        // aims for which no stage is found.
        var quests = data._questDataTable.Select(quest => (quest.StringIndex, Stages: quest.StructOBJECTIVE
            .Select(aim => data.GetStageData(aim.ObjectiveStageIndex)).OfType<StageData>().ToArray()));
        var missing = new List<string>();
        foreach (var (id, stages) in places.Concat(quests))
        {
            string text = data._stringDataTable.ByIndex(id)!.Description(TextColumn.US);
            var kinds = stages.SelectMany(stage => plans[stage.Template_Name].Rooms).SelectMany(room => room)
                .SelectMany(wave => wave).Select(band => band.Kind).ToHashSet();
            foreach (var monster in common)
            {
                // where they live, "Brutes" is enough
                bool home = stages.Any(stage => Ids.SpotRegion(stage.Index) == monster.Region);
                // For a "Marsh Thief" spelled "Marsh thief" this accepts "Marsh thief" and "Marsh
                // thieves", and in its home region also "thieves" alone.
                string many = monster.Name.Replace("thief", "thieve") + "s",
                    names = $"{monster.Name}|{many}" + (home ? $"|{many.Split(' ')[^1]}" : "");
                var said = Regex.Match(text, $@"\b(huge |tough |biggest |big )?({names})\b");
                // A word of size demands the variant at Kind + 10; a bare name is content with
                // either that or the plain kind.
                if (said.Success && !kinds.Contains(Ids.Npc(monster.Region, monster.Kind + 10))
                    && (said.Groups[1].Success || !kinds.Contains(Ids.Npc(monster.Region, monster.Kind))))
                    missing.Add($"{stages[0].Name4Dev}: {text}");
            }
        }
        Assert.Empty(missing);
    }

    /// <summary>Twenty-five battles a day, always at the last open spot that is no more than two levels above the hero,
    /// quests done on the way.</summary>
    [Fact]
    public void A_hero_grows_every_session_and_is_grown_up_after_some_months()
    {
        var road = data._spotDataTable.Where(
            spot => spot.MainStageIndex != 0 && spot.SpotType is not (SPOTTYPE.SUB or SPOTTYPE.TUTORIAL)).Select(spot =>
                data.GetStageData(spot.MainStageIndex)!).ToList();
        int open = 0, experience = 0, day = 0, longest = 0, stuck = 0;
        var days = new Dictionary<int, int>();
        // The limit of 400 days ends the loop when experience stalls, and the range check on the
        // days then fails.
        while (data.GetExpDataLevel(experience) < Growth.TopLevel && day < 400)
        {
            day++;
            int before = data.GetExpDataLevel(experience);
            for (int battle = 0; battle < 25; battle++)
            {
                int level = data.GetExpDataLevel(experience);
                // A hero of level 8 moves on to a spot of level 10 but not 11; until he has grown
                // he repeats the last one he opened.
                bool next = open < road.Count && Level(road[open]) <= level + 2;
                var stage = road[next ? open : Math.Max(0, open - 1)];
                experience += stage.AlwaysClearReward_EXP;
                if (!next) continue;
                // Reached on the first win at a spot alone, so repeats earn no quest experience. A
                // main quest pays at the last of its aims that names a stage.
                foreach (var quest in data._questDataTable.Where(quest => quest.QuestGrade == QUESTGRADE.MAIN
                    && quest.StructOBJECTIVE.Last(o => o.ObjectiveStageIndex != 0).ObjectiveStageIndex == stage.Index))
                    experience += data.GetQuestRewardData(quest.QuestRewardIndex)!.Reward_Exp;
                open++;
            }
            int now = data.GetExpDataLevel(experience);
            // Several levels gained in one day all get that day.
            for (int level = before + 1; level <= now; level++) days[level] = day;
            stuck = now > before ? 0 : stuck + 1;
            // Up to level 20 each day must bring at least one level; after that the longest wait
            // is checked at the end.
            if (now <= 20) Assert.Equal(0, stuck);
            longest = Math.Max(longest, stuck);
        }
        foreach (int level in (int[])[5, 10, 20, 30, 40, 50])
            output.WriteLine($"level {level} on day {days.GetValueOrDefault(level)}");
        output.WriteLine($"story told: {open} of {road.Count} spots; longest wait for a level: {longest} days");
        Assert.InRange(day, 60, 150);
        Assert.True(longest <= 12);

        static int Level(StageData stage) =>
            StagePlan.LevelOf(Ids.SpotRegion(stage.Index), Ids.SpotNumber(stage.Index), Ids.Hour(stage.Index));
    }
}
