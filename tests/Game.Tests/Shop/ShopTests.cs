using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;

namespace Brightmere.Game.Tests;

/// <summary>The shop and its offers with a real server.</summary>
public sealed class ShopTests : LobbyTest
{
    public ShopTests()
    {
        foreach (int product in (int[])[SmallWorld.Package, SmallWorld.Box, SmallWorld.FreeBox])
            DataMgr.Inst.GetShopData(product)!.ShopCategory =
                product == SmallWorld.Package ? SHOPCATEGORY.GOLD : SHOPCATEGORY.EQUIPMENT;
        DataMgr.Inst.Add(new StringData { Index = 111606, NameUS = "{0} of {1}" });
        Enter(SmallWorld.Swordhand);
    }

    static UIPopupShop Shop => (UIPopupShop)Lobby.GetUIPopupBy(nameof(UIPopupShop))!;
    static List<UIShopAwesomeItemInfo> Rows => Shop.Node.GetComponentsInChildren<UIShopAwesomeItemInfo>();
    static bool Shows(Component row, string part) => row.Node.FindDeep(part)!.ActiveInHierarchy;
    static void Pay() => GameUIMgr.Inst.Node.GetComponentInChildren<UIMsgBoxBuyItem>()!.Node.Send("OnClick_Yes");

    static void Buy(Component row)
    {
        row.Node.Send("OnClick_BuyItem");
        Pay();
    }

    [Fact]
    public void A_package_is_bought_as_often_as_the_server_has_it()
    {
        Lobby.OpenUIPopup(nameof(UIPopupShop), [SHOPCATEGORY.GOLD]);
        foreach (int left in (int[])[1, 0])
        {
            Buy(Rows.Single());
            Answer("OnButtonConfirm");
            // the ticket in it has opened its box
            Assert.True(Lobby.IsShowUIPopupBy(nameof(UIPopupShopGachaItemOpen)));
            Lobby.CloseUIPopup(nameof(UIPopupShopGachaItemOpen));
            Assert.Equal((left == 0, 960 + 20 * left), (Shows(Rows.Single(), "bought"), Player.Ruby));
        }
        Buy(Rows.Single());
        Assert.Equal(960, Player.Ruby);
        Assert.NotEqual("", Box);
    }

    /// <summary>The player goes on with something else, or tries the same again.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_purchase_whose_answer_was_lost_is_paid_once(bool again)
    {
        using var line = new LossyLine();
        Lobby.OpenUIPopup(nameof(UIPopupShop), [SHOPCATEGORY.GOLD]);
        line.Loses = true;
        Buy(Rows.Single());
        line.Loses = false;
        Assert.Equal(1000, Player.Ruby);
        Answer("OnButtonConfirm");
        if (again) Buy(Rows.Single()); else Shop.OnClick_Exit();
        Frames(1);
        if (!again) SeeCityAnew();
        Assert.Equal((980, 980), (Player.Ruby, NetModule.GetMoneyInfo()!.mRuby));
    }

    [Fact]
    public void A_free_box_has_its_price_until_it_is_free_again()
    {
        Lobby.OpenUIPopup(nameof(UIPopupShop), [SHOPCATEGORY.EQUIPMENT]);
        Assert.Equal(2, Rows.Count(row => Shows(row, "free")));
        foreach (int place in (int[])[0, 1])
        {
            Rows[place].Node.Send("OnClick_BuyItem");
            Assert.True(Lobby.IsShowUIPopupBy(nameof(UIPopupShopGachaItemOpen)));
            Lobby.CloseUIPopup(nameof(UIPopupShopGachaItemOpen));
        }
        Assert.Equal((true, false, 1000), (Shows(Rows[0], "cost"), Shows(Rows[0], "blocked"), Player.Ruby));
        Buy(Rows[0]);
        Assert.Equal(940, Player.Ruby);
        Lobby.CloseUIPopup(nameof(UIPopupShopGachaItemOpen));
        Frames(1);

        // what has no price can only wait
        Assert.True(Shows(Rows[1], "blocked"));
        Rows[1].Node.Send("OnClick_BuyItem");
        Assert.False(Lobby.IsShowUIPopupBy(nameof(UIPopupShopGachaItemOpen)));
        var box = DataMgr.Inst.GetShopData(SmallWorld.Box)!;
        var soon = new ShopItem_Client { Data = box, RealPrice = 60, RemainFreeTime = 2 };
        Rows[0].Init(Shop.Node, soon);
        Assert.True(Shows(Rows[0], "cost"));
        Frames(200);
        Assert.Equal((true, 0), (Shows(Rows[0], "free"), soon.RealPrice));
    }

    [Fact]
    public void The_months_package_is_offered_once_a_day_until_it_is_bought()
    {
        const string offer = nameof(UIPopupShopLimitedMonthly);
        bool Opens()
        {
            Lobby.OpenUIPopup(offer, []);
            return Lobby.IsShowUIPopupBy(offer);
        }
        Assert.True(Opens());
        var popup = Lobby.GetUIPopupBy(offer)!;
        popup.OnClick_Exit();
        Answer("OnButtonNo");
        Assert.True(Lobby.IsShowUIPopupBy(offer));
        popup.OnClick_Exit();
        Answer("OnButtonYes");
        Assert.False(Opens());
        for (int day = 0; day < 2; day++)
        {
            Lobby.OnClick_ExitByFirstPopup(); // the back key asks nothing
            Assert.False(Lobby.IsShowUIPopupBy(offer));
            Preferences.SetString(offer, $"{Clock.Now.AddDays(-1).Ticks}");
            Assert.True(Opens());
        }

        Buy(popup.Node.GetComponentInChildren<UIShopAwesomeItemInfo>()!);
        Assert.Equal((990, false), (Player.Ruby, Lobby.IsShowUIPopupBy(offer)));
        Preferences.Delete(offer);
        Assert.Equal((false, ""), (Opens(), Preferences.GetString(offer)));
    }

    [Fact]
    public void A_subscription_brings_its_goods_when_the_city_is_visited_again()
    {
        const string receipt = nameof(UIPopupShopMonthlyPackage);
        DataMgr.Inst.GetShopData(SmallWorld.Subscription)!.ShopCategory = SHOPCATEGORY.RUBY;
        Lobby.OpenUIPopup(nameof(UIPopupShop), [SHOPCATEGORY.RUBY]);
        Buy(Rows.Single());
        Answer("OnButtonConfirm");
        Assert.Equal((1010, true), (Player.Ruby, Shows(Rows.Single(), "bought")));
        Shop.OnClick_Exit();
        Assert.True(Lobby.RefreshCityInfo(true));
        int letters = LobbyInfo.General_CityInfo!.mNonReadPostCnt;
        Frames(2);
        Assert.True(Lobby.RefreshCityInfo(true)); // a friend has done something meanwhile
        Lobby.GetUIPopupBy(receipt)!.OnClick_Exit();
        Frames(2);
        Assert.Equal((false, letters + 1),
            (Lobby.IsShowUIPopupBy(receipt), LobbyInfo.General_CityInfo.mNonReadPostCnt));

        // a month later it is over; the window closes all the same
        Later += TimeSpan.FromDays(31);
        Lobby.OpenUIPopup(receipt, [SmallWorld.Subscription]);
        Lobby.GetUIPopupBy(receipt)!.OnClick_Exit();
        Assert.False(Lobby.IsShowUIPopupBy(receipt));
        Assert.NotEqual("", Box);
    }
}
