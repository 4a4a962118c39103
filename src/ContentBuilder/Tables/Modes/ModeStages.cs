using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>The battles of modes that have no place on the map.</summary>
static class ModeStages
{
    /// <summary>A duel, or a warband at its level, with the picture of its leader.</summary>
    public static int Add(TableBook book, int index, int text, string scene, string template, int level = 0,
        string picture = "")
    {
        int[] finds = level == 0 ? new int[3] : PocketTables.Of(Pocket.Warband, level);
        book.Add(new StageData
        {
            Index = index, StringIndex = text, BackGroundScene_Name = scene, Template_Name = template,
            ResourceName = picture, HowManyRoom = 1, StageType = level == 0 ? STAGETYPE.PVP : STAGETYPE.CORPS,
            ClearTime_2Star = 180, ClearTime_3Star = 120,
            // a free strike draws from what was won
            StructDROP = [.. finds.Select(id => (StageData.DROP)id)],
            StructFREEGH = [.. finds.Select(id => (StageData.FREEGH)id)],
            StructRUBYGH = level == 0 ? new StageData.RUBYGH[3]
                : [.. PocketTables.Of(Pocket.RubyHammer, level).Select(id => (StageData.RUBYGH)id)],
            AlwaysClearReward_EXP = level == 0 ? 0 : 2 * Growth.Experience(level),
            AlwaysClearReward_Gold = level == 0 ? 0 : 2 * Growth.Gold(level), EnableGH = level > 0,
            RecommendedAttack_Min = Growth.Round(Growth.Attack(Growth.Equal(level)) * 0.8f),
            RecommendedAttack_Max = Growth.Round(Growth.Attack(Growth.Equal(level))),
            RecommendedArmor_Min = Growth.Round(Growth.Armour(Growth.Equal(level)) * 0.8f),
            RecommendedArmor_Max = Growth.Round(Growth.Armour(Growth.Equal(level)))
        }.Priced(book, level == 0 ? "Duel" : "Warband"));
        return index;
    }
}
