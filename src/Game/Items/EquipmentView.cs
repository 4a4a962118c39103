using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>How popups show the level and the abilities of a piece of equipment, and how full the bag is.</summary>
static class EquipmentView
{
    const int LevelOfHighest = 109052;

    /// <summary>How many things lie in the bag, and how many it holds; red when it is full.</summary>
    public static void ShowRoom(Label? label)
    {
        int count = GameMgr.Inst.UserInfo.GetItemMgr().GetInventoryItemCount(),
            room = (int)DataMgr.Inst.GetFormulaValue(FORMULA.DISPLAYINVENTORY_MAX);
        label.Write($"{(count < room ? "[FFFFFF]" : "[FF0000]")}{count}/{room}");
    }

    /// <summary>The order by stars and then by level. Equals stand by their kind,
    /// so that nothing jumps about.</summary>
    public static int Compare(EquipItem_Client a, EquipItem_Client b, bool ascending)
    {
        int order = (a.StarLevel, a.EnhanceLevel).CompareTo((b.StarLevel, b.EnhanceLevel));
        return order == 0 ? (a.ItemID, a.ItemIdx).CompareTo((b.ItemID, b.ItemIdx)) : ascending ? order : -order;
    }

    /// <summary>A level that the piece has or will have, and its highest; both coloured when that was raised.</summary>
    public static string LevelText(EquipItem_Client item, int level) => item.ItemInfo.mAddReinforce >= 1
        ? Words.Format(LevelOfHighest, $"{GameUIMgr.Inst.GetTextReinforce()}{level}", $"{item.EnhanceMaxLevel}[-]")
        : Words.Format(LevelOfHighest, level, item.EnhanceMaxLevel);

    /// <summary>The level, and the way to the next one; the template may leave any of them out.</summary>
    public static void ShowLevel(EquipItem_Client item, Label? level, ProgressBar? progress, Label? rate)
    {
        level.Write(LevelText(item, item.EnhanceLevel));
        bool highest = item.EnhanceLevel >= item.EnhanceMaxLevel;
        int step = GlobalFunction.GetItemEnhanceExpPerStarGrade(item.ItemData.StarGrade);
        float share = highest ? 1 : item.ItemInfo.mExp % step / (float)step;
        if (progress != null) progress.Value = share;
        rate.Write(highest ? Words.Max : Words.Percent(share));
    }

    public static void ShowAbilities(EquipItem_Client item, UIGameAbilityContainer container)
    {
        container.Init();
        container.SetMainAbility(0, item.MainAbilityType, item.MainAbilityValue, item.IsGoodMainAbility);
        int line = 0;
        for (int i = 0; i < item.FixedSubAbilityCount; i++)
            if (item.GetFixedSubAbilityType(i) is not 0 and var type)
                container.SetFixedSubAbility(line++, type, item.GetFixedSubAbilityValue(i),
                    item.IsGoodFixedSubAbility(i));
        for (int i = 0; i < item.RandomSubAbilityCount; i++)
            if (item.GetRandomSubAbilityType(i) is not 0 and var type)
                container.SetRandomSubAbility(line++, type, item.GetRandomSubAbilityValue(i, 0),
                    item.IsGoodRandomSubAbility(i));
        container.Sort();
    }

    /// <summary>Shows a piece beside what it will become.</summary>
    public static void ShowGrowth(EquipItem_Client item, EquipItem_Client grown, UIGameAbilityContainer container)
    {
        var colors = GameUIMgr.Colors;
        container.Init();
        container.SetMainAbility(0, item.MainAbilityType, item.MainAbilityValue, colors.ColorMainAbil,
            grown.MainAbilityValue, colors.ColorNewAbil);
        int line = 0;
        for (int i = 0; i < item.FixedSubAbilityCount; i++)
            if (item.GetFixedSubAbilityType(i) is not ABILITY.NONE and var type)
                Compare(type, item.GetFixedSubAbilityValue(i), grown.GetFixedSubAbilityValue(i),
                    colors.ColorFixedSubAbil);
        for (int i = 0; i < item.RandomSubAbilityCount; i++)
            if (item.GetRandomSubAbilityType(i) is not ABILITY.NONE and var type)
                Compare(type, item.GetRandomSubAbilityValue(i, 0), grown.GetRandomSubAbilityValue(i, 0),
                    colors.ColorRandomSubAbil);
        container.Sort();

        // what reads the same before and after isn't told
        void Compare(ABILITY type, float now, float then, Color color)
        {
            if (Words(now) != Words(then))
                container.SetSubAbility(line++, type, now, color, then,
                    then < now ? colors.ColorBadAbil : colors.ColorNewAbil);
            string Words(float value) => GlobalFunction.ChangeAbilityToString(type, value);
        }
    }

    public static void ShowSet(EquipItem_Client item, UIGameSetItemAbilityInfo set) =>
        set.Init(item.ItemData.SetIndex,
            GameMgr.Inst.UserInfo.GetItemMgr().GetSetItemPieceCount(item.ItemData.SetIndex), IsWorn(item));

    /// <summary>Another player's piece may have the index of one of one's own.</summary>
    public static bool IsWorn(EquipItem_Client item) =>
        item.IsEquipped && GameMgr.Inst.UserInfo.GetItemMgr().GetEquipItemByItemIdx(item.ItemIdx) == item;
}
