using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The pack for the first thirty levels.</summary>
public sealed class UIPopupShopBeginner : GrowthPackOffer
{
    private protected override int[] Levels { get; } = [10, 15, 20, 25, 30];
    private protected override FORMULA Gift => FORMULA.GROWTHPACK;
    private protected override FORMULA Alarm => FORMULA.GROWTHPACK_ALARM;
}
