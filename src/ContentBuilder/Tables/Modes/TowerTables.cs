using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>The floors of the Endless Tower.</summary>
static class TowerTables
{
    /// <summary>The last floors rise as slowly as a hero whose levels are complete, so that he wins one now and then
    /// for weeks.</summary>
    public static float LevelOf(int floor) => 3 + (floor > 80 ? 48 + floor * .4f : floor);
    /// <summary>The region and spot whose monsters wait on a floor: another region every ten floors.</summary>
    public static (int Region, int Number) PlaceOf(int floor) => ((floor - 1) / 10 % 5 + 1, (floor - 1) % 10 + 1);

    public static void Add(TableBook book)
    {
        const int top = 180;
        for (int floor = 1; floor <= top; floor++)
        {
            int level = (int)LevelOf(floor);
            // every tenth floor keeps something better
            var (item, name, count) = floor % 10 == 0 ? (Ids.WonderTicket, "Wonder Box Ticket", 1)
                : floor % 5 == 0 ? (Ids.MeteorPowder, "Meteor Powder", 10 + floor)
                : (Ids.Whetstone(Math.Max(2, Growth.Stars(level))), "Whetstone", 2 + floor / 20);
            book.Add(new InfiniteTowerData
            {
                Index = 1_220_000_000 + floor, StringIndex = 130000, BackGroundScene_Name = StagePlan.Stair,
                Template_Name = $"tower-{floor}", Floor = floor, HowManyRoom = 1,
                RecommendedAttack_Min = Growth.Round(Growth.Attack(Growth.Equal(level)) * 0.9f),
                RecommendedAttack_Max = Growth.Round(Growth.Attack(Growth.Equal(level)) * 1.1f),
                RecommendedArmor_Min = Growth.Round(Growth.Armour(Growth.Equal(level)) * 0.9f),
                RecommendedArmor_Max = Growth.Round(Growth.Armour(Growth.Equal(level)) * 1.1f),
                Next_Stage_Index = floor < top ? 1_220_000_000 + floor + 1 : 0,
                ClearRewardItem_Type = GlobalFunction.GetItemType(item),
                ClearRewardItem_Name = name, ClearRewardItem_Index = item,
                ClearRewardItem_Count = count
            });
        }
    }
}
