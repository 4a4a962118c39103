using Brightmere.GameData;

namespace Brightmere.Rules;

/// <summary>What materials are worth when a piece of equipment is fed with them.</summary>
public static class GearGrowth
{
    /// <summary>A value of a row of tuning numbers, one a star grade.</summary>
    public static int ByStar(DataMgr data, FORMULA first, int firstStar, int star) =>
        (int)data.GetFormulaValue(first + Math.Clamp(star, firstStar, GlobalConst.MaxStarGrade) - firstStar);

    /// <summary>The stars of the equipment that heroes of a level find and wear.</summary>
    public static int StarsAt(int level) => Math.Clamp((level + 6) / 7, 1, GlobalConst.MaxStarGrade);

    /// <summary>The experience that one unit gives.</summary>
    public static int ExperienceOf(BaseItem_Client material, DataMgr data) => material switch
    {
        EquipItem_Client piece => (int)((1 + (piece.EnhanceLevel - 1) * (float)data.GetFormulaValue(FORMULA.EXPRATEPERENHANCELV))
            * ByStar(data, FORMULA.EQUIPMENTEXP_1, 1, piece.StarLevel)),
        { ItemType: ITEMTYPE.ENHANCESTONE } => ByStar(data, FORMULA.ENHANCESTONEEXP_2, 2, material.StarLevel),
        _ => 0
    };

    /// <summary>The gold that feeding one unit costs.</summary>
    public static int CostOf(int starLevel, DataMgr data) => ByStar(data, FORMULA.ENHANCECOST_1, 1, starLevel);
}
