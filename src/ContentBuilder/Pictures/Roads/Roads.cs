using Brightmere.ContentBuilder.Figures;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>
/// Who waits along a region's road: the pictures beside the battles that one can choose, "forest_road_1" to
/// "forest_road_5". One for each layout of the region's places, the last one with the region's master, and one with
/// its first great foe. On the left there is room for the player's own hero.
/// </summary>
static class Roads
{
    public static readonly Travels.Shot[] All =
    [
        .. Region("forest", "Sporeling/Thornboar", "Nutslinger/Bonemask", "Hornet/Willowmask", "Rosemaw",
            "Cobbleheart"),
        .. Region("stone", "Gutterfang/Bellthief", "Gutterfang/Doorbasher", "Gargoyle/Drummer",
            "Lord Portcullis", "Gildbeak"),
        .. Region("ruined", "Bone Hound/Hollow Guard", "Poltergeist/Gravedigger", "Waxling/Duskwing",
            "Lady Vesper", "Old Toll"),
        .. Region("lava", "Cinder Imp/Forge Brute", "Magma Slug/Cinder Boar", "Kindler/Ash Archer", "Tether",
            "Kettleback"),
        .. Region("desert", "Sandsting/Jackal Guard", "Sunscarab/Dust Djinn", "Sandsting/Tomb Giant",
            "Queen Noon", "Meander"),
        // what wants the Long Chain
        Road("haul_road_1", "haul-1", "Gutterfang/Dust Djinn")
    ];

    static IEnumerable<Travels.Shot> Region(string name, string first, string second, string third, string master,
        string foe) =>
    [
        Road($"{name}_road_1", name + "-7", first), Road($"{name}_road_2", name + "-5", second),
        Road($"{name}_road_3", name + "-6", third),
        Lair($"{name}_road_4", name + "-10", master), Lair($"{name}_road_5", name + "-4", foe)
    ];

    static Travels.Shot Shot(string name, string place, params Sitter[] cast) =>
        new(name, place, new(new(0, 1.7f, 8.6f), new(0, 1.25f, 0), 30), cast) { Width = 800, Height = 540 };

    /// <summary>Two of the small ones, with a greater one behind them.</summary>
    static Travels.Shot Road(string name, string place, string pair)
    {
        string[] all = pair.Split('/');
        return Shot(name, place, new(all[0], "idle", 0.2f, -52) { At = new(0.5f, 0, 1.5f) },
            new(all[0], "idle", 0.6f, -62) { At = new(1.45f, 0, 0.9f) },
            new(all[1], "idle", 0.4f, -46) { At = new(2.4f, 0, -0.4f) });
    }

    static Travels.Shot Lair(string name, string place, string boss) =>
        Shot(name, place, new Sitter(boss, "idle", 0.6f, -40) { At = new(1.5f, 0, -1.6f) });
}
