/*
 * Builds the scouting tables in one run of Add: a search row for each region of the road, ten
 * levels of mines, and a chest row for each pair of grade and star. Finds appear only as pocket
 * ids from PocketTables, which come one a class in the order of GearTables.Classes and must reach
 * the three class fields in that order. Gold follows Growth.
 */
using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>Scouting with the mines and chests that it finds.</summary>
static class ScoutingTables
{
    /// <summary>Seconds, the same for each region: who opens one more must not lose by it.</summary>
    const int SearchTime = 2 * 3600;

    public static void Add(TableBook book)
    {
        var regions = RoadRegion.Read(book);
        for (int region = 1; region <= regions.Length; region++)
        {
            // Region 5 has speciality 1 again, since four take turns. Each lifts one rate below: 4
            // raises mines from 150 to 300.
            int level = 8 * region, speciality = (region - 1) % 4 + 1;
            int[] finds = PocketTables.Of(Pocket.Scouting, level);
            book.Add(new SearchData
            {
                Index = book.Name(900_100 + region, regions[region - 1].Name),
                Region = RoadTables.Theme(region), Time = SearchTime,
                Ruby_QuickSearch = 5 * region, SpecialityReward = (SPREWARD)speciality, Rate_MIA = 50, Rate_Pub = 50,
                Rate_CorpsBattle = speciality == 1 ? 300 : 120, Rate_Quest = 80, Rate_Chest = 300,
                Rate_RareChest = speciality == 2 ? 150 : 50, Rate_Merchant = speciality == 3 ? 250 : 100,
                Rate_Mine = speciality == 4 ? 300 : 150, Rate_PlunderMine = 100, Rate_Item = 0.5f,
                Item4Lambast = finds[0], Item4Phaedra = finds[1], Item4Reaper = finds[2], Rate_Gold = 0.8f,
                Gold_min = 2 * Growth.Gold(level),
                Gold_max = 5 * Growth.Gold(level), Rate_Ruby = 0.1f, Ruby_min = 1, Ruby_max = 3
            });
        }
        // Whole division gives 1 ruby up to level 5, 2 from 6 and 3 from 9.
        for (int level = 1; level <= 10; level++)
            book.Add(new MineData
            {
                Index = level, Level = level, Gold = Growth.Gold(level * 5) / 2,
                Ruby = Math.Max(1, level / 3), Material_Index = Ids.MeteorPowder,
                Amount_Min = level, Amount_Max = 3 * level
            });

        foreach (var grade in (CHESTGRADE[])[CHESTGRADE.NORMAL, CHESTGRADE.RARE])
            for (int star = 1; star <= GlobalConst.MaxStarGrade; star++)
            {
                int[] finds = PocketTables.Of(grade == CHESTGRADE.NORMAL ? Pocket.DriftwoodChest : Pocket.PearlChest,
                    Growth.LevelOfStar(star));
                // The bands join without a gap, 1 to 7, then 8 to 14; the last star stays open up
                // to 99.
                book.Add(new ChestRewardData
                {
                    Index = (int)grade * 10 + star, ChestGrade = grade, Level_Min = 7 * star - 6,
                    Level_Max = star == GlobalConst.MaxStarGrade ? 99 : 7 * star, Reward_4La = finds[0],
                    Reward_4Ph = finds[1], Reward_4Re = finds[2]
                });
            }
    }
}
