using Brightmere.GameData;

namespace Brightmere.Rules;

/// <summary>What missions pay grows with the account's best hero, as all that he earns and needs does.</summary>
public static class Gifts
{
    /// <summary>The tables name what a beginner gets. With each so many levels he gets it once more.</summary>
    const int Levels = 12;

    public static (REWARDTYPE Type, int Item, int Amount) For(int level, REWARDTYPE type, int item, int amount)
    {
        int more = amount * (Levels + level) / Levels;
        return type == REWARDTYPE.GOLD ? (type, item, Math.Max(amount, more / 100 * 100))
            : type != REWARDTYPE.ITEM ? (type, item, amount)
            : item == Ids.MeteorPowder ? (type, item, more)
            : (type, IsKin(Ids.Whetstone(1)) ? WithStars(GlobalConst.MaxStarGrade)
                : IsKin(Ids.SecondThought(1)) ? WithStars(GlobalConst.MaxStarGrade - 1) : item, amount);

        bool IsKin(int kind) => Ids.Family(item) == Ids.Family(kind);
        // as many as his equipment has, but no fewer than the table says
        int WithStars(int most) => Ids.WithGrade(item, Math.Clamp(GearGrowth.StarsAt(level), Ids.Grade(item), most));
    }
}
