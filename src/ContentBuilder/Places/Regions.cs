/*
 * Gathers ten region pages into one catalogue and hands it each region's Name to tell them apart.
 */
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Places;

public static class Regions
{
    public static readonly Catalogue<Region> All = new("region", r => r.Name, [
        Forest.Region, Stone.Region, Ruined.Region, Lava.Region, Desert.Region, Shore.Region,
        Haul.Region, Pool.Region, Cavern.Region, Stair.Region
    ]);
}
