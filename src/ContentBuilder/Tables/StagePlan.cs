using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>Some monsters of one kind that come together. The kind is the id of its table row without
/// the level.</summary>
public readonly record struct Band(int Kind, int Count);

/// <summary>
/// What waits in a stage, by the name of its rooms' template: rooms from left to right, each with waves, each with
/// bands. A monster's row is its band's kind + the level.
/// </summary>
public sealed record StagePlan(string Template, string Scene, int Level, Band[][][] Rooms)
{
    /// <summary>Another number sends the waves on other ways.</summary>
    public int Dice { get; init; } = 7;

    /// <summary>The scenery of the first lesson.</summary>
    public const string Beach = "shore-1";
    /// <summary>Those of the arena, the daily caves and the tower.</summary>
    public const string Pool = "pool-1", Cavern = "cavern-1", Stair = "stair-1";

    /// <summary>The rooms of the story's last battle, its scenery, and its level:
    /// that of the road's end by day.</summary>
    public const string Haul = "haul", NoonStair = "haul-1";
    public static int HaulLevel => LevelOf(RoadTables.Regions, 10, 0);

    /// <summary>The scenery of the spot. Side spots share that of the road.</summary>
    public static string SceneOf(int region, int number) =>
        $"{Ids.Regions[region - 1]}-{(number > 10 ? 2 * (number - 20) : number)}";
    /// <summary>The rooms' template: "forest-4-dusk".</summary>
    public static string TemplateOf(int region, int number, int hour) =>
        $"{Ids.Regions[region - 1]}-{number}-{Ids.Hours[hour]}";

    /// <summary>The level of a spot's monsters. By day heroes grow up with it; later it goes on above
    /// their last level.</summary>
    public static int LevelOf(int region, int number, int hour)
    {
        int step = (region - 1) * 10 + (number > 10 ? 2 * (number - 20) + 1 : number) - 1;
        return hour switch
        {
            0 => 1 + (int)(step * 0.4f + step * step * 0.0115f),
            1 => 50 + (int)(step * 0.28f),
            _ => 64 + (int)(step * 0.27f)
        };
    }

    /// <summary>The hour at which a region's monsters have a level.</summary>
    public static int HourOf(int region, int level) =>
        level >= LevelOf(region, 1, 2) ? 2 : level >= LevelOf(region, 1, 1) ? 1 : 0;

    /// <summary>Every template that a table names. Echoes and guards bring their own opponents:
    /// their rooms are empty.</summary>
    public static IEnumerable<StagePlan> All(TableBook book)
    {
        var monsters = Monster.Read(book);
        var roles = book.Sheet("tables/roles").ToDictionary(row => row["role"]);
        var strength = new Strength(book);
        var regions = RoadRegion.Read(book);
        yield return new("tutorial", Beach, 1,
            [[[new(Ids.Npc(1, 1), 3)], [new(Ids.Npc(1, 1), 5)], [new(Ids.Npc(1, 1), 4), new(Ids.Npc(1, 2), 1)]]]);
        foreach (var spot in RoadSpot.Read(book))
        {
            for (int hour = 0; hour < RoadTables.Hours; hour++)
            {
                var rooms = RoomsOf(spot.Region, spot.Number, monsters, hour,
                    OwnOf(spot.Region, spot.Number, monsters, hour));
                yield return new(TemplateOf(spot.Region, spot.Number, hour), SceneOf(spot.Region, spot.Number),
                    LevelOf(spot.Region, spot.Number, hour),
                    (spot.Region, spot.Number, hour) is (1, 1 or 10, 0) or (_, 10, 2) ? Halved(rooms) : rooms)
                { Dice = regions[spot.Region - 1].Dice };
            }
        }
        yield return new(Haul, NoonStair, HaulLevel, [Pulls]);
        foreach (var row in book.Data._infiniteTowerDataTable)
        {
            var (region, number) = TowerTables.PlaceOf(row.Floor);
            // a boss on every tenth floor, otherwise a room of the road
            var room = RoomsOf(region, number, monsters)[row.Floor % 10 == 0 ? 2 : 1];
            yield return new(row.Template_Name, row.BackGroundScene_Name,
                Levelled(TowerTables.LevelOf(row.Floor), at => Weigh(room, at)), [room]);
        }
        foreach (var row in book.Data._dungeonDataTable)
            yield return new(row.Template_Name, row.BackGroundScene_Name, CaveTables.LevelOf(row.Level),
                RoomsOf((int)row.Day_Type % 5 + 1, 7, monsters)[..row.HowManyRoom]);
        foreach (var row in book.Data._corpsBattleDataTable)
        {
            int region = Ids.NpcRegion(row.BossIndex), level = WarbandTables.LevelOf(row.Rank);
            var (raiders, boss) = (book.Data.GetStageData(row.StageIndex_Corps)!,
                book.Data.GetStageData(row.StageIndex_Boss)!);
            // the waves come again until the band is used up
            Band[][] waves = [.. monsters.Where(m => m.Region == region && m.TakesTurns)
                .Select(m => new[] { Some(m, 20), new(Ids.Npc(region, 21), 2) })];
            yield return new(raiders.Template_Name, raiders.BackGroundScene_Name, level, [waves]);
            yield return new(boss.Template_Name, boss.BackGroundScene_Name, level, [[[new(row.BossIndex - level, 1)]]]);
        }
        foreach (var row in book.Data._worldBossDataTable)
            yield return new(row.Template_Name, row.BackGroundScene_Name, 0, [[[new(row.NPCIndex, 1)]]]);
        foreach (var row in book.Data._arenaDataTable)
            if (book.Data.GetStageData(row.StageIndex) is { } stage)
                yield return new(stage.Template_Name, stage.BackGroundScene_Name, 0, [[]]);

        // a company's life and blows at a level, against a lone monster of the pack
        float Weigh(Band[][] room, int level) => room.SelectMany(wave => wave).Sum(band =>
        {
            var monster = monsters.Find(m => Ids.Npc(m.Region, m.Kind) == band.Kind)!;
            var (role, (life, blows)) = (roles[monster.Role], strength.Of(monster, level));
            float bears = life * role.Number("life") * Hold(role) / Hold(roles["Pack"]);
            // a boss is easier to evade than many
            return band.Count * bears * blows * role.Number("attack") * (monster.IsBoss ? 0.7f : 1);
        });

        static float Hold(SheetRow role) => 1 + role.Number("armour") / 2;
    }

    /// <summary>Who waits at this very spot, besides those who take turns.</summary>
    static Monster? OwnOf(int region, int number, List<Monster> monsters, int hour)
    {
        var own = monsters.FindAll(m => !m.IsBoss && m.Region == region && m.WaitsAt(number, hour));
        return own.Count < 2 ? own.FirstOrDefault()
            : throw own[1].Row.Wrong($"{own[0].Name} waits at {number} already");
    }

    /// <summary>Whom the start window shows: the boss, whom the window's text names, who waits at this very spot, or
    /// who comes beside the pack: rather somebody whom the spot next to it lacks, and who comes most often.</summary>
    public static Monster FaceOf(int region, int number, List<Monster> monsters, int hour, string told)
    {
        var (here, near) = (Company(number), Company(number is 1 or 21 ? number + 1 : number - 1));
        return here.Find(m => m.IsBoss) ?? here.Find(m => IsNamed(m, told)) ?? OwnOf(region, number, monsters, hour)
            ?? here.Where(m => m.Kind > 1).CountBy(m => m)
                .OrderBy(times => (!near.Contains(times.Key), times.Value, times.Key.Joins)).LastOrDefault().Key
            ?? here[0];

        List<Monster> Company(int spot) =>
            [.. RoomsOf(region, spot, monsters, hour, OwnOf(region, spot, monsters, hour))
                .SelectMany(room => room).SelectMany(wave => wave)
                .Select(band => monsters.Find(m => m.Region == region && m.Kind == Ids.NpcKind(band.Kind) % 10)!)];
    }

    /// <summary>A text may call Cinder Imps just Imps, and a Bellthief's friends are Bellthieves.</summary>
    static bool IsNamed(Monster monster, string told) => told.Contains(monster.Name.Split(' ')[^1].TrimEnd('f'));

    /// <summary>The level at which a company is as hard to beat as a usual one of the level asked: so each floor of the
    /// tower is a little harder than the last. What monsters can do grows with the fifth power of their level, and
    /// at some levels they change their strength.</summary>
    static int Levelled(float level, Func<int, float> weigh)
    {
        const float usual = 10;
        return Enumerable.Range(1, Growth.TopMonsterLevel)
            .MinBy(at => MathF.Abs(MathF.Log(weigh(at) / usual) + 5 * MathF.Log(at / level)));
    }

    /// <summary>
    /// Monsters join a region's road one kind after the other by day; later all are out, and each hour sends other ones
    /// first. A boss waits in the last room of his spot, a strong one of its kind in other elite spots. Who waits at
    /// this very spot comes in the second room.
    /// </summary>
    static Band[][][] RoomsOf(int region, int number, IReadOnlyList<Monster> monsters, int hour = 0,
        Monster? own = null)
    {
        bool side = number > 10;
        int road = side ? 2 * (number - 20) + 1 : number;
        var here = monsters.Where(m => m.Region == region).ToList();
        var common = here.Where(m => m.TakesTurns && (hour > 0 || m.Joins <= road)).ToList();
        var boss = here.Find(m => m.IsBoss && m.Joins == number);
        bool elite = boss == null && Leads(number, hour);
        // who helps others never comes alone
        var fighters = common.Where(m => !Helps(m)).ToList();
        Band pack = new(Ids.Npc(region, 1), 2);
        var rooms = new Band[3][][];
        for (int room = 0; room < rooms.Length; room++)
        {
            Monster first = fighters[(number + room + hour) % fighters.Count];
            Monster second = room == 1 && own != null ? own
                : common[(number + room * 2 + 1 + hour) % common.Count];
            Band[] company = second == first ? [Some(first), pack]
                : Helps(second) ? [Some(second), Some(first), pack] : [Some(second), Some(first)];
            Band[] guard = [Some(first), pack];
            rooms[room] = room == 2 && boss != null
                ? [[new(Ids.Npc(region, boss.Kind), 1), GuardOf(boss, fighters, hour)]]
                : room == 2 && elite ? [company, [new(Ids.Npc(region, fighters[^(1 + hour)].Kind + 10), 1), pack]]
                // at dusk the helpers come first
                : hour == 1 ? [company, guard] : [guard, company];
        }
        return rooms;
    }

    /// <summary>Where a strong one waits who is no boss: by day before the region's last battle,
    /// later on the road too.</summary>
    static bool Leads(int number, int hour) =>
        number == 9 || hour == 1 && (number is 3 or 7) || hour == 2 && (number is 2 or 6);

    /// <summary>Who stands by a boss: his region's pack by day, two or one of another kind later.</summary>
    static Band GuardOf(Monster boss, List<Monster> fighters, int hour)
    {
        var guard = fighters[hour == 0 ? 0 : (boss.Kind + hour) % (fighters.Count - 1) + 1];
        return new(Ids.Npc(boss.Region, guard.Kind), guard.Role is "Heavy" or "Charger" && hour > 0 ? 1 : 2);
    }

    /// <summary>
    /// All that want the Long Chain, a wave for each pull: who gnaws, who likes what shines, who fetches, who sells.
    /// The last is led by the thief who has waited until the others were tired.
    /// </summary>
    static Band[][] Pulls => [
        [new(Ids.Npc(2, 1), 4)],
        [new(Ids.Npc(5, 2), 3)],
        [new(Ids.Npc(4, 1), 3), new(Ids.Npc(4, 2), 1)],
        [new(Ids.Npc(3, 1), 4)],
        [new(Ids.Npc(1, 2), 1), new(Ids.Npc(1, 4), 2)],
        [new(Ids.Npc(5, 1), 2), new(Ids.Npc(5, 4), 1)],
        [new(Ids.Npc(3, 3), 2), new(Ids.Npc(3, 2), 1)],
        [new(Ids.Npc(4, 3), 1), new(Ids.Npc(2, 1), 3)],
        [new(Ids.Npc(2, 12), 1), new(Ids.Npc(2, 2), 2)]];

    /// <summary>The very first battle is for learning, and whoever meets his first great foe, or one of the last, comes
    /// to him fresh.</summary>
    static Band[][][] Halved(Band[][][] rooms) => [
        .. rooms.Select(room =>
            room.Select(wave => wave.Select(band => band with { Count = (band.Count + 1) / 2 }).ToArray()).ToArray())];

    static bool Helps(Monster monster) => monster.Role is "Healer" or "Drummer" or "Summoner";

    static Band Some(Monster kind, int variant = 0) => new(Ids.Npc(kind.Region, kind.Kind + variant),
        kind.Role switch { "Pack" => 4, "Healer" or "Drummer" or "Summoner" => 1, "Heavy" or "Charger" => 2, _ => 3 });
}
