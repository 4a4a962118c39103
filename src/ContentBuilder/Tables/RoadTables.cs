/*
 * Builds the map and its battles: region, city and spot names, a spot and a stage for each place
 * at each hour, the cities, star gifts, townspeople and loading tips. RoadTables.Add leads the
 * way, and the order of its steps matters: names go into the book first, because AddSpot asks the
 * book whether an hour has a text of its own. Spots are then added hour by hour in the order of
 * their sheet, with all side spots after all others. Spots and stages refer to each other by
 * numbers from Ids, and QuestTables uses the same numbers for its objectives.
 */
using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.ContentBuilder;

/// <summary>A region as its sheet has it.</summary>
public sealed record RoadRegion(string Key, string Name, string City, ELEMENTTYPE Element, string Effect, int Dice)
{
    /// <summary>In the order of the road.</summary>
    public static RoadRegion[] Read(TableBook book)
    {
        // Ids.Regions sets the order, not the sheet, so region number n is entry n - 1 of the
        // result. A key that the sheet lacks or has twice throws; a sheet row with a key unknown
        // to Ids.Regions is passed over.
        var rows = book.Sheet("tables/regions").ToDictionary(row => row["key"]);
        return [.. Ids.Regions.Select(key => new RoadRegion(key, rows[key]["name"], rows[key]["city"],
            rows[key].Member<ELEMENTTYPE>("element"), rows[key]["effect"], rows[key].Int("dice")))];
    }
}

/// <summary>A spot as its sheet has it.</summary>
public sealed record RoadSpot(int Region, int Number, string Name, SPOTTYPE Type, int From,
    string Told, string ToldKorean)
{
    /// <summary>
    /// The order of the sheet is kept, and it matters: Add writes the battles in this order, and
    /// Opened lists the branches in it.
    /// </summary>
    public static List<RoadSpot> Read(TableBook book) =>
        [.. book.Sheet("tables/spots")
            .Select(row => new RoadSpot(row.Int("region"), row.Int("spot"), row["name"], row.Member<SPOTTYPE>("type"),
                row.Int("from"), row["told"], row["Korean"]))];
}

/// <summary>The map: five roads at three hours, their battles and what these pay,
/// the cities and their people.</summary>
static class RoadTables
{
    /// <summary>
    /// The spot number under which each region's city is filed. No spot of the road may use it, nor
    /// 0 in region 1, which is the tutorial's.
    /// </summary>
    public const int City = 90;
    public static int Regions => Ids.Regions.Length;
    public static int Hours => Ids.Hours.Length;
    /// <summary>The battle that the story's last quest brings to the last place of the road by day.</summary>
    public static readonly int Haul = Ids.Stage(Regions, 11);

    /// <summary>
    /// The number is used both as the theme and as the text of the region's name, so region 2 is
    /// 1,300,020,000 in either place.
    /// </summary>
    public static THEME Theme(int region) => (THEME)(1_300_000_000 + region * 10_000);
    static int SearchArea(int region) => 900_100 + region;

    public static void Add(TableBook book)
    {
        var regions = RoadRegion.Read(book);
        var spots = RoadSpot.Read(book);
        for (int region = 1; region <= Regions; region++)
        {
            // The region's name goes under its theme number, and the city's under the themes that
            // count up from LERAD. The city spots further down rely on both.
            book.Name((int)Theme(region), regions[region - 1].Name);
            book.Name((int)THEME.LERAD + region - 1, regions[region - 1].City);
            foreach (var spot in spots.Where(spot => spot.Region == region))
                book.Name(Ids.Spot(region, spot.Number), spot.Name, spot.Told, spot.ToldKorean);
        }
        // Keeps the words of the later hours by spot number, so that the choice of a stage's
        // picture can go by what is told at that hour and fall back on the spot's own words.
        Dictionary<int, string> toldLater = [];
        foreach (var row in book.Sheet("tables/hours"))
        {
            var (region, number) = (row.Int("region"), row.Int("spot"));
            // A row of the hours sheet must belong to a spot of the spots sheet, as it borrows the
            // name from there; for an unknown spot Find gives null and the build stops.
            string name = spots.Find(spot => spot.Region == region && spot.Number == number)!.Name;
            int hour = Array.IndexOf(Ids.Hours, row["hour"]);
            book.Name(Ids.Spot(region, number, hour), name, row["told"], row["Korean"]);
            toldLater[Ids.Spot(region, number, hour)] = row["told"];
        }
        AddTutorial(book);
        var monsters = Monster.Read(book);
        // One row serves a place at all hours, since it has a column for each. The key is
        // therefore the stage number without an hour, and two rows for one place throw.
        var needs = book.Sheet("tables/needs").ToDictionary(row => Ids.Stage(row.Int("region"), row.Int("spot")));
        SheetRow NeedsOf(int region, int spot) => needs.GetValueOrDefault(Ids.Stage(region, spot))
            ?? throw new InvalidDataException($"content/tables/needs.txt lacks {region} | {spot}");
        // The Haul takes a stage number but gets no spot here; quest 507 names the stage in its
        // objective. Its row must be in the needs sheet under the last region and spot 11.
        AddHaul(book, needs[Haul]);
        // in the order in which they are played: the next row is the next battle
        foreach (var (hour, spot) in Enumerable.Range(0, Hours).SelectMany(hour => spots.Select(spot => (hour, spot)))
            .OrderBy(place => place.spot.Type == SPOTTYPE.SUB))
            AddSpot(book, spots, NeedsOf(spot.Region, spot.Number), spot, hour,
                StagePlan.FaceOf(spot.Region, spot.Number, monsters, hour,
                    toldLater.GetValueOrDefault(Ids.Spot(spot.Region, spot.Number, hour), spot.Told)).Picture);
        // The cities come after the roads and lead to no battle, so they have no main stage. Their
        // names were put into the book at the beginning.
        for (int region = 1; region <= Regions; region++)
            book.Add(new SpotData
            {
                Index = Ids.Spot(region, City), StringIndex = (int)THEME.LERAD + region - 1,
                Theme = THEME.LERAD + region - 1, StageNo1 = region, ThemeStringIndex = (int)Theme(region),
                ContinentType = CONTINENTTYPE.GRADUALO, SpotType = SPOTTYPE.CITY, SpotName = regions[region - 1].City,
                SpriteName = "spot_city"
            });
        // A side spot counts two stars and any other three, at every hour. Ten road spots and four
        // beside them would make (30 + 8) * 3 = 114 stars at three hours. Tutorial and Haul are
        // not counted.
        AddStarGifts(book, spots.Sum(spot => spot.Type == SPOTTYPE.SUB ? 2 : 3) * Hours);
        // The number in the sheet is the one by which the quests name their givers, so changing it
        // here changes it there as well.
        foreach (var row in book.Sheet("tables/people"))
            book.Add(new CityNPCData
            {
                Index = row.Int("no"), StringIndex = book.Name(800_400_000 + row.Int("no"), row["name"]),
                ImageIndex = row["image"]
            });
        AddTips(book);
    }

    static void AddTutorial(TableBook book)
    {
        // Stage and spot share this text, and the spot finds its battle through the same pair of
        // region 1 and number 0.
        int text = book.Name(Ids.Spot(1, 0), "Low Tide Beach");
        book.Add(new StageData
        {
            Index = Ids.Stage(1, 0), StringIndex = text, BackGroundScene_Name = StagePlan.Beach,
            Template_Name = "tutorial", HowManyRoom = 1,
            StageType = STAGETYPE.TUTORIAL, ClearTime_2Star = 600, ClearTime_3Star = 300
        });
        book.Add(new SpotData
        {
            Index = Ids.Spot(1, 0), StringIndex = text, Theme = Theme(1), StageNo1 = 1,
            ThemeStringIndex = (int)Theme(1), ContinentType = CONTINENTTYPE.GRADUALO, SpotType = SPOTTYPE.TUTORIAL,
            MainStageIndex = Ids.Stage(1, 0), SpotName = "Low Tide Beach"
        });
    }

    /// <summary>The quest gives it name and words.</summary>
    static void AddHaul(TableBook book, SheetRow needs)
    {
        // There is no spot to take level and region from, so they are fixed: the Haul's own level
        // and the last region, whose boss pocket supplies the drops.
        int level = StagePlan.HaulLevel, region = Regions;
        var stage = new StageData
        {
            Index = Haul, Name4Dev = StagePlan.Haul, StringIndex = Ids.QuestText(QuestTables.TheHaul),
            BackGroundScene_Name = StagePlan.NoonStair, Template_Name = StagePlan.Haul,
            ResourceName = "haul_road_1", HowManyRoom = 1, StageType = STAGETYPE.SUB,
            ClearTime_2Star = 210, ClearTime_3Star = 150,
            AlwaysClearReward_EXP = 2 * Growth.Experience(level), AlwaysClearReward_Gold = 2 * Growth.Gold(level),
            StructDROP = [.. PocketTables.Of(Pocket.LastBoss, level, region, 0).Select(id => (StageData.DROP)id)]
        };
        // The advice is written into the stage itself, so it has to come before the stage is
        // priced and added.
        Advise(stage, needs, hour: 0);
        book.Add(stage.Priced(book, "Haul"));
    }

    /// <summary>What the start window compares the hero with. With less than the least, in red, most battles are lost;
    /// above the most, in green, nineteen in twenty are won. Armour goes with attack as heroes have it.</summary>
    static void Advise(StageData stage, SheetRow needs, int hour)
    {
        const float sure = 1.2f;
        // The column is named after the hour. An empty cell reads as 0 and would advise an attack
        // of 0. A need of 1,000 gives 1,000 as the least and 1,200, before rounding, as the most.
        int attack = needs.Int(Ids.Hours[hour]);
        // The sheet has no armour: the attack is turned into the level it belongs to, and that
        // level into its armour.
        float armour = Power.ArmourAt(Growth.LevelAt(attack));
        (stage.RecommendedAttack_Min, stage.RecommendedAttack_Max) = (attack, Growth.Round(attack * sure));
        (stage.RecommendedArmor_Min, stage.RecommendedArmor_Max) =
            (Growth.Round(armour), Growth.Round(armour * sure));
    }

    static void AddSpot(TableBook book, List<RoadSpot> spots, SheetRow needs, RoadSpot spot, int hour, string picture)
    {
        var (region, number) = (spot.Region, spot.Number);
        int level = StagePlan.LevelOf(region, number, hour), name = Ids.Spot(region, number, hour);
        // Only places in the hours sheet have a text for that hour; the rest use the text of the
        // spot without an hour. This works only after Add has put all names into the book.
        if (!book.HasText(name)) name = Ids.Spot(region, number);
        book.Add(new SpotData
        {
            Index = Ids.Spot(region, number, hour), StringIndex = name, Theme = Theme(region),
            StageNo1 = region, StageNo2 = number,
            ThemeStringIndex = (int)Theme(region), ContinentType = CONTINENTTYPE.GRADUALO, SpotType = spot.Type,
            MainStageIndex = Ids.Stage(region, number, hour), SpotName = spot.Name,
            SpriteName = spot.Type switch
            {
                SPOTTYPE.BOSS => "spot_boss",
                SPOTTYPE.ELITE => "spot_boss_sub",
                _ => "spot_main"
            }
        });
        // An elite counts as a boss for the ruby reward and the pricing, but not for the pocket
        // below, where only a BOSS spot draws from LastBoss.
        bool boss = spot.Type is SPOTTYPE.BOSS or SPOTTYPE.ELITE, main = spot.Type != SPOTTYPE.SUB;
        // every other victory is as quick when an average hero first comes there
        int brisk = spot.Type switch { SPOTTYPE.BOSS => 95, SPOTTYPE.ELITE => 80, _ => 70 };
        var pocket = spot.Type == SPOTTYPE.BOSS ? Pocket.LastBoss : Pocket.Battle;
        int[] finds = PocketTables.Of(pocket, level, region, hour);
        // Three stars need the brisk time and two stars 35 more: 95 and 130 for a boss, 80 and 115
        // for an elite, 70 and 105 elsewhere. MAIN_EXP pays half as much experience again, rounded
        // down, so 101 becomes 151; MAIN_GOLD doubles the gold. Spot 6 opens its region's search
        // area at the first hour only, 900,102 for region 2.
        var stage = new StageData
        {
            Index = Ids.Stage(region, number, hour),
            Name4Dev = StagePlan.TemplateOf(region, number, hour), StringIndex = name,
            BackGroundScene_Name = StagePlan.SceneOf(region, number),
            Template_Name = StagePlan.TemplateOf(region, number, hour), ResourceName = picture, HowManyRoom = 3,
            StageType = main ? STAGETYPE.MAIN : STAGETYPE.SUB,
            ClearTime_2Star = brisk + 35,
            ClearTime_3Star = brisk, FirstClearReward_1Star_SpotIndex = Opened(spots, spot, hour),
            FirstClearReward_2Star_Gold = 2 * Growth.Gold(level), FirstClearReward_3Star_Ruby = boss ? 10 : 5,
            AlwaysClearReward_EXP = Growth.Experience(level) * (spot.Type == SPOTTYPE.MAIN_EXP ? 3 : 2) / 2,
            AlwaysClearReward_Gold = Growth.Gold(level) * (spot.Type == SPOTTYPE.MAIN_GOLD ? 2 : 1),
            StructDROP = [.. finds.Select(id => (StageData.DROP)id)],
            EnableGH = main && (region, number) != (1, 1),
            // a free strike draws from what was won
            StructFREEGH = [.. finds.Select(id => (StageData.FREEGH)id)],
            StructRUBYGH = [.. PocketTables.Of(Pocket.RubyHammer, level, region, hour)
                .Select(id => (StageData.RUBYGH)id)],
            ComboGoal = hour == 0 && number < 5 ? [STAGECOMBO.GOOD, STAGECOMBO.GREAT, STAGECOMBO.NONE, STAGECOMBO.NONE]
                : [STAGECOMBO.GOOD, STAGECOMBO.GREAT, STAGECOMBO.AMAZING, STAGECOMBO.NONE],
            RewardType = REWARDTYPE.GOLD, ComboReward_ItemIndex = Ids.Gold, ComboReward_Amount = Growth.Gold(level),
            Open_SearchRegion_Index = hour == 0 && number == 6 ? SearchArea(region) : 0
        };
        Advise(stage, needs, hour);
        book.Add(stage.Priced(book, boss ? "Boss" : "Road"));
    }

    /// <summary>A first win opens the next spot of the road and the paths that branch off here; a region's boss opens
    /// the next region, the last one the next hour.</summary>
    static int[] Opened(List<RoadSpot> spots, RoadSpot spot, int hour)
    {
        // The paths are stored backwards, each spot naming the one it comes from, so the spots
        // opened here are those whose From is this number, at the same hour.
        var opened = spots.Where(next => next.Region == spot.Region && next.From == spot.Number).Select(next =>
            Ids.Spot(next.Region, next.Number, hour)).ToList();
        // The else belongs to the inner if. The boss of region 2 opens the first spot of region 3
        // at the same hour, the last region's boss opens region 1 an hour later, and at the last
        // hour it adds nothing.
        if (spot.Type == SPOTTYPE.BOSS)
            if (spot.Region < Regions) opened.Add(Ids.Spot(spot.Region + 1, 1, hour));
            else if (hour < Hours - 1) opened.Add(Ids.Spot(1, 1, hour + 1));
        // The list is filled up with zeros to five places. A spot that opened more than five would
        // ask for an array of negative length and throw.
        return [.. opened, .. new int[5 - opened.Count]];
    }

    /// <summary>Gifts for all stars of the roads, and for two of each place beside them: it closes with its quest,
    /// and nobody can win the third there later.</summary>
    static void AddStarGifts(TableBook book, int stars)
    {
        // The steps are 10 up to 60 stars and 30 after that: 10, 20, 30, 40, 50, 60, 90, 120. Each
        // third gift is a hammer ticket, so those fall at 30, 60 and 150. No gift asks for more
        // stars than the total handed in.
        int index = 0;
        for (int count = 10; count <= stars; count += count < 60 ? 10 : 30)
            book.Add(new StageStarRewardData
            {
                Index = ++index, StageStarCount = count, RewardType = REWARDTYPE.ITEM,
                RewardIndex = [index % 3 == 0 ? Ids.HammerTicket : Ids.WonderTicket, 0, 0, 0]
            });
    }

    static void AddTips(TableBook book)
    {
        foreach (var row in book.Sheet("tables/tips"))
        {
            int no = row.Int("no");
            // The tip's number picks the picture. With five regions, tip 7 shows the third
            // region's boss picture and tip 10 the first region's plain one.
            string picture = Ids.Regions[no % Regions] + (no % 2 == 0 ? "" : "_boss");
            // Topics and tips lie 100,000 apart, so a tip's number must stay below that. Every
            // language gets the same picture.
            book.Add(new LoadingTipData
            {
                Index = no, OperationPoint = row.Member<OPERATIONPOINT>("point"),
                StringIndex_top = book.Text(800_500_000 + no, row["topic"],
                    row["Korean topic"]),
                StringIndex_bottom = book.Text(800_600_000 + no, row["tip"], row["Korean"]),
                ResourceNames = [.. GameLanguage.All.Select(_ => picture)]
            });
        }
    }
}
