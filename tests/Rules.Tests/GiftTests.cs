/*
 * Checks how Gifts.For turns a mission's listed reward into one that suits the hero's level, by
 * raising the amount for some rewards and the grade of the item for others.
 */
using Brightmere.GameData;

namespace Brightmere.Rules.Tests;

/// <summary>Missions pay a veteran what he can use.</summary>
public sealed class GiftTests
{
    /// <summary>
    /// A reward of 3000 gold becomes 3200 at level 1 and 15,500 at level 50, while 50 gold stays 50
    /// at level 1. Rubies and tickets keep their amount even at level 50.
    /// </summary>
    [Theory]
    [InlineData(1, REWARDTYPE.GOLD, Ids.Gold, 3000, Ids.Gold, 3200)]
    [InlineData(50, REWARDTYPE.GOLD, Ids.Gold, 3000, Ids.Gold, 15_500)]
    [InlineData(1, REWARDTYPE.GOLD, Ids.Gold, 50, Ids.Gold, 50)]
    [InlineData(50, REWARDTYPE.RUBY, Ids.Ruby, 10, Ids.Ruby, 10)]
    [InlineData(50, REWARDTYPE.ITEM, Ids.WonderTicket, 1, Ids.WonderTicket, 1)]
    public void Gold_grows_with_the_hero(int level, REWARDTYPE type, int item, int amount, int given, int much) =>
        Assert.Equal((type, given, much), Gifts.For(level, type, item, amount));

    [Fact]
    public void Materials_suit_what_he_wears()
    {
        Assert.Equal((Ids.MeteorPowder, 51), Of(50, Ids.MeteorPowder, 10));
        Assert.Equal((Ids.Whetstone(2), 2), Of(1, Ids.Whetstone(2), 2));
        // Stones rise in grade and keep their number, whereas the powder above grows from 10 to
        // 51.
        Assert.Equal((Ids.Whetstone(7), 2), Of(50, Ids.Whetstone(2), 2));
        Assert.Equal((Ids.SecondThought(3), 1), Of(8, Ids.SecondThought(3), 1));
        Assert.Equal((Ids.SecondThought(6), 1), Of(50, Ids.SecondThought(3), 1));

        // A var pattern matches anything, so it only names the result within the expression and
        // the default is never taken.
        static (int, int) Of(int level, int item, int amount) =>
            Gifts.For(level, REWARDTYPE.ITEM, item, amount) is var gift ? (gift.Item, gift.Amount) : default;
    }
}
