using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game.Tests;

public sealed class GameRulesTests : PlayerTest
{
    [Theory]
    [InlineData("Io", true)]
    [InlineData("달끌이단장", true)]
    [InlineData("Zoe\u0301", true)]
    [InlineData("ABCDEFGHIJ", true)]
    [InlineData("ABCDEFGHIJK", false)]
    [InlineData("A", false)]
    [InlineData("Two words", false)]
    [InlineData("snake_case", false)]
    [InlineData("ㅋㅋㅋ", false)]
    [InlineData("moon🌙", false)]
    public void Nicknames_are_letters_and_digits_of_any_script(string name, bool good) =>
        Assert.Equal(good, GlobalFunction.IsNickName(name));

    [Theory]
    [InlineData(DeviceLanguage.English, "1,147", "40.9%")]
    [InlineData(DeviceLanguage.German, "1.147", "40,9%")]
    [InlineData(DeviceLanguage.Russian, "1\u00A0147", "40,9%")]
    public void Numbers_are_parted_as_the_language_does(DeviceLanguage language, string amount, string part)
    {
        DataMgr.Inst.LanguageCode = language;
        Assert.Equal((amount, part), (Words.Amount(1147), Words.Percent(.409f, 1)));
    }

    [Fact]
    public void Rewards_wait_while_the_purse_is_full()
    {
        GlobalConst.ACTIONPOINT_MAX = 1000;
        Player.Stamina = 950;
        Assert.False(GlobalFunction.CheckFullGoodsByTakeReward(REWARDTYPE.ACTIONPOINT, 49));
        Assert.True(GlobalFunction.CheckFullGoodsByTakeReward(REWARDTYPE.ACTIONPOINT, 50));
        Assert.True(GlobalFunction.CheckFullGoodsByTakeReward(REWARDTYPE.ACTIONPOINT, int.MaxValue));
        Assert.False(GlobalFunction.CheckFullGoodsByTakeReward(REWARDTYPE.VIPEXP, 50));
        Assert.False(GlobalFunction.CheckFullGoodsByContentAction(_ => Assert.Fail("Nobody was to be asked."),
            REWARDTYPE.VIPEXP, REWARDTYPE.ACTIONPOINT));
        Player.Stamina = 1000;
        Assert.True(GlobalFunction.CheckFullGoodsByContentAction(_ => { }, REWARDTYPE.VIPEXP, REWARDTYPE.ACTIONPOINT));
    }

    [Theory]
    [InlineData(CURRENCY.GOLD, 0, true)]
    [InlineData(CURRENCY.GOLD, 1, false)]
    [InlineData(CURRENCY.GUILDPOINT, 0, false)]
    [InlineData(CURRENCY.CASH, 9999, true)]
    public void Prices_are_checked_against_the_purse(CURRENCY currency, int price, bool enough) =>
        Assert.Equal(enough, GlobalFunction.CheckGoodsInSufficient(currency, price));

    [Fact]
    public void A_first_selection_is_remembered_for_each_class()
    {
        Assert.False(PrefsMgr.Inst.IsFirstSelectClass());
        Player.BaseInfo = new() { mName = "Rosa", mActivePCID = 2001 };
        Player.SetCharacterList([new() { mCharID = 2001 }, new() { mCharID = 3001 }]);
        Assert.True(PrefsMgr.Inst.IsFirstSelectClass());
        PrefsMgr.Inst.WriteFirstSelectClass();
        Assert.False(PrefsMgr.Inst.IsFirstSelectClass());
        Player.ActiveCharacterID = 3001;
        Assert.True(PrefsMgr.Inst.IsFirstSelectClass());
        Player.SetExp(10);
        Assert.False(PrefsMgr.Inst.IsFirstSelectClass());
        Preferences.DeleteAll();
    }
}
