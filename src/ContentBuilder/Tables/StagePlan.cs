namespace Brightmere.ContentBuilder;

/// <summary>Some monsters of one kind that come together. The kind is the id of its table row without the level.</summary>
public readonly record struct Band(int Kind, int Count);

/// <summary>What waits at a spot: rooms from left to right, each with waves, each with bands. Rooms are shared by the three hours.</summary>
public sealed record StagePlan(int Region, int Number, Band[][][] Rooms)
{
    static readonly string[] hours = ["day", "dusk", "night"];
    static readonly string[] regions = ["forest", "stonecity", "ruins", "lava", "desert"];

    /// <summary>The scenery of the spot. Side spots share that of the road.</summary>
    public static string Scene(int region, int number) => $"{regions[region - 1]}-{(number > 10 ? 2 * (number - 20) : number)}";
    /// <summary>The rooms' template: "forest-4-dusk".</summary>
    public static string Template(int region, int number, int hour) => $"{regions[region - 1]}-{number}-{hours[hour]}";

    /// <summary>The level of a spot's monsters.</summary>
    public static int Level(int region, int number, int hour)
    {
        int step = (region - 1) * 10 + (number > 10 ? 2 * (number - 20) + 1 : number) - 1;
        return hour switch { 0 => 1 + (int)(step * 0.55f), 1 => 28 + (int)(step * 0.3f), _ => 43 + (int)(step * 0.2f) };
    }

    /// <summary>Monsters join a region's road one kind after the other; a boss waits in the last room of his spot, a strong one of its kind in other elite
    /// spots.</summary>
    public static StagePlan Of(int region, int number, IReadOnlyList<Monster> monsters)
    {
        int road = number > 10 ? 2 * (number - 20) + 1 : number;
        var here = monsters.Where(m => m.Region == region).ToList();
        var common = here.Where(m => m.Kind <= 6 && m.Joins <= road).ToList();
        var boss = here.Find(m => m.Kind > 6 && m.Joins == number);
        bool elite = boss == null && number == 9;
        // who helps others never comes alone
        var fighters = common.Where(m => !Helps(m)).ToList();
        Band pack = new(Ids.Npc(region, 1), 2);
        var rooms = new Band[3][][];
        for (int room = 0; room < rooms.Length; room++)
        {
            Monster first = fighters[(number + room) % fighters.Count], second = common[(number + room * 2 + 1) % common.Count];
            Band[] company = Helps(second) ? [Some(second), Some(first), pack] : [Some(second), Some(first)];
            rooms[room] = room == 2 && boss != null ? [[new(Ids.Npc(region, boss.Kind), 1), pack]]
                : room == 2 && elite ? [company, [new(Ids.Npc(region, fighters[^1].Kind + 10), 1), pack]]
                : [[Some(first), pack], company];
        }
        return new(region, number, rooms);
    }

    static bool Helps(Monster monster) => monster.Role is "Healer" or "Drummer" or "Summoner";

    static Band Some(Monster kind) => new(Ids.Npc(kind.Region, kind.Kind),
        kind.Role switch { "Pack" => 4, "Healer" or "Drummer" or "Summoner" => 1, "Heavy" => 2, _ => 3 });
}
