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
        // heroes who fight by themselves, without special skills, lose to a leader with less, and mostly win with more
        var (attack, attackMost, armour, armourMost) =
            template.EndsWith("-boss") ? (1.15f, 1.5f, 1.05f, 1.25f) : (0.8f, 1, 0.8f, 1);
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
            RecommendedAttack_Min = Growth.Round(Growth.Attack(Growth.Equal(level)) * attack),
            RecommendedAttack_Max = Growth.Round(Growth.Attack(Growth.Equal(level)) * attackMost),
            RecommendedArmor_Min = Growth.Round(Growth.Armour(Growth.Equal(level)) * armour),
            RecommendedArmor_Max = Growth.Round(Growth.Armour(Growth.Equal(level)) * armourMost)
        }.Priced(book, level == 0 ? "Duel" : "Warband"));
        return index;
    }
}
