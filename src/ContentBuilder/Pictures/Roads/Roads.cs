namespace Brightmere.ContentBuilder.Pictures;

/// <summary>What waits along a region's road: the pictures beside the battles that one can choose. The middle two thirds are always seen.</summary>
static class Roads
{
    public static readonly Travels.Shot[] All =
    [
        Road("forest_road_1", "forest-4", "Fighter-4", "Sporeling", "Thornboar"),
        Road("stone_road_1", "stonecity-4", "Lancer-4", "Gutterfang", "Bellthief"),
        Road("ruined_road_1", "ruins-4", "Reaper-4", "Bone Hound", "Hollow Guard"),
        Road("lava_road_1", "lava-4", "Fighter-4", "Cinder Imp", "Forge Brute"),
        Road("desert_road_1", "desert-4", "Lancer-4", "Sandsting", "Jackal Guard"),
    ];

    /// <summary>A hero meets two of the small ones, with a greater one behind them.</summary>
    static Travels.Shot Road(string name, string place, string hero, string small, string great) =>
        new(name, place, new(new(0, 1.7f, 8.6f), new(0, 1.25f, 0), 30), new(hero, "idle", 0.3f, 62) { At = new(-1.75f, 0, 1.1f) },
            new(small, "idle", 0.2f, -52) { At = new(0.75f, 0, 1.5f) }, new(small, "idle", 0.6f, -62) { At = new(1.9f, 0, 0.9f) },
            new(great, "idle", 0.4f, -46) { At = new(1.5f, 0, -0.5f) });
}
