using Brightmere.GameData;

namespace Brightmere.Rules;

/// <summary>How equipment grows and what that costs: the forge shows the prices that the server takes.</summary>
public static class GearGrowth
{
    public const int ReforgedFromStar = 6;

    /// <summary>A value of a row of tuning numbers, one a star grade.</summary>
    static int ByStar(DataMgr data, FORMULA first, int firstStar, int star) =>
        (int)data.GetFormulaValue(first + Math.Clamp(star, firstStar, GlobalConst.MaxStarGrade) - firstStar);

    /// <summary>The stars of the equipment that heroes of a level find and wear.</summary>
    public static int StarsAt(int level) => Math.Clamp((level + 6) / 7, 1, GlobalConst.MaxStarGrade);

    /// <summary>The experience that one unit gives.</summary>
    public static int ExperienceOf(BaseItem_Client material, DataMgr data) => material switch
    {
        EquipItem_Client piece =>
            (int)((1 + (piece.EnhanceLevel - 1) * (float)data.GetFormulaValue(FORMULA.EXPRATEPERENHANCELV))
                * ByStar(data, FORMULA.EQUIPMENTEXP_1, 1, piece.StarLevel)),
        { ItemType: ITEMTYPE.ENHANCESTONE } => ByStar(data, FORMULA.ENHANCESTONEEXP_2, 2, material.StarLevel),
        _ => 0
    };

    /// <summary>The gold that feeding one unit costs.</summary>
    public static int CostOf(int starLevel, DataMgr data) => ByStar(data, FORMULA.ENHANCECOST_1, 1, starLevel);

    /// <summary>The gold for the star that a piece is about to get.</summary>
    public static int StarCost(int nextStar, DataMgr data) => (int)data.GetFormulaValue(nextStar switch
    {
        >= 3 and <= 6 => FORMULA.STARUP_COST_FOREQUIP_3 + nextStar - 3,
        7 => FORMULA.STARUP_COST_FOREQUIP_7,
        _ => FORMULA.STARUP_COST_FOREQUIP_2
    });

    /// <summary>The gold for making one piece of two with these stars.</summary>
    public static int ComposeCost(int star, DataMgr data) =>
        (int)data.GetFormulaValue(star is >= 2 and <= 6 ? FORMULA.COMPOSECOST_2 + star - 2 : FORMULA.COMPOSECOST_1);

    /// <summary>All that can come of this piece and another one of its kind and stars.</summary>
    public static List<EquipItemData> ComposedFrom(EquipItem_Client piece, DataMgr data)
    {
        int star = Math.Min(piece.StarLevel + 1, piece.MaxStarGrade);
        return data._equipItemDataTable.FindAll(row => row.CharacterClass == piece.ItemData.CharacterClass
            && row.MinorParts == piece.ItemData.MinorParts && row.StarGrade == star);
    }

    /// <summary>The rubies for rolling a piece's abilities anew.</summary>
    public static int RollCost(int star, DataMgr data) => (int)data.GetFormulaValue(star switch
    {
        6 => FORMULA.CHANGEABILITY_BASECOST_6,
        7 => FORMULA.CHANGEABILITY_BASECOST_7,
        _ => FORMULA.CHANGEABILITY_BASECOST
    });

    /// <summary>How many abilities stay as they are when a material of these stars pays for the others.</summary>
    public static int KeptRolls(int materialStar, DataMgr data) => materialStar is >= 4 and <= 6
        ? (int)data.GetFormulaValue(FORMULA.CHANGEABILITY_PROTECT_4 + materialStar - 4) : 0;

    /// <summary>
    /// Makes a piece one of the next star. It keeps how well it was rolled, its experience and how often it was
    /// reforged, and comes at least to the level at which its main ability is no weaker than before. What its other
    /// abilities lose with the levels makes their rolls better, up to the best there are.
    /// </summary>
    public static void AddStar(EquipItem_Client piece, EquipItemData next, DataMgr data)
    {
        var (info, old, before) = (piece.ItemInfo, piece.ItemData, piece.MainAbilityValue);
        float[] others = [.. info.mRandomAbilityID.Select((_, slot) => piece.GetRandomSubAbilityValue(slot, 0))];
        info.mMainAbilityValue = Rolled(info.mMainAbilityValue, old.MainAbility_Value_Min, old.MainAbility_Value_Max,
            next.MainAbility_Value_Min, next.MainAbility_Value_Max);
        for (int i = 0; i < Math.Min(old.StructSUBABILITY.Length, next.StructSUBABILITY.Length); i++)
        {
            var (now, then) = (old.StructSUBABILITY[i], next.StructSUBABILITY[i]);
            info.mSubAbilityValue[i] = Rolled(info.mSubAbilityValue[i],
                now.SubAbility_Value_Min, now.SubAbility_Value_Max,
                then.SubAbility_Value_Min, then.SubAbility_Value_Max);
        }
        for (int i = 0; i < info.mRandomAbilityID.Length; i++)
        {
            if (data.GetRandomOptionData(info.mRandomAbilityID[i]) is not { } now) continue;
            if (Counterpart(now, next.StarGrade, data) is not { } then) continue;
            info.mRandomAbilityID[i] = then.Index;
            info.mRandomAbilityValue[i] = Rolled(info.mRandomAbilityValue[i],
                now.Ability_MinValue, now.Ability_MaxValue, then.Ability_MinValue, then.Ability_MaxValue);
        }
        int reforged = data.GetReforgeData(info.mReforgeID)?.Level ?? 0;
        info.mReforgeID = data.GetReforgeData(next.ReforgeIndex) is { } first
            ? first.Index + Math.Min(reforged, first.Max_Level) : next.ReforgeIndex;
        (info.mID, piece.ItemData) = (next.Index, next);
        while (piece.MainAbilityValue < before && piece.EnhanceLevel < piece.EnhanceMaxLevel)
            info.mExp = GlobalFunction.GetItemEnhanceExpByLevel(next.StarGrade, piece.EnhanceLevel + 1, data);
        for (int i = 0; i < others.Length; i++)
            if (others[i] - piece.GetRandomSubAbilityValue(i, 0) is > 0 and var lost
                && data.GetRandomOptionData(info.mRandomAbilityID[i]) is { } option)
                info.mRandomAbilityValue[i] = Math.Min(info.mRandomAbilityValue[i] + lost, option.Ability_MaxValue);
    }

    /// <summary>The value that lies in the new range where the old one lay in its own.</summary>
    static float Rolled(float value, float min, float max, float nextMin, float nextMax) =>
        nextMin + (max > min ? (value - min) / (max - min) : 1) * (nextMax - nextMin);

    /// <summary>The same rolled ability among those of another star.</summary>
    static RandomOptionData? Counterpart(RandomOptionData option, int star, DataMgr data) =>
        option.StarGrade == 0 ? option
            : data._randomOptionDataTable.Find(row =>
                row.StarGrade == star && row.Ability_Type == option.Ability_Type
                    && row.CharacterClass == option.CharacterClass);
}
