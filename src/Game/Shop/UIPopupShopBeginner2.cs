using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The pack for the levels after, which brings gold too.</summary>
public sealed class UIPopupShopBeginner2 : GrowthPackOffer
{
    Label[] _lblGetValueGold = [];

    private protected override int[] Levels { get; } = [35, 38, 42, 45];
    private protected override FORMULA Gift => FORMULA.GROWTHPACK_2;
    private protected override FORMULA Alarm => FORMULA.GROWTHPACK_2_ALARM;

    public override bool Init(object[] paramList)
    {
        if (!base.Init(paramList)) return false;
        for (int i = 0; i < Levels.Length; i++)
            _lblGetValueGold[i + 1].Text = GiftAt(FORMULA.GROWTHPACK_2_GOLD, Levels[i]);
        return true;
    }
}
