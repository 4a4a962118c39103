using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

/// <summary>The wishing board, the event's box, the merchant's goods and the rise of VIP ranks.</summary>
public sealed class StallTests : LobbyTest
{
    public StallTests() => Enter(SmallWorld.Swordhand);

    static T Open<T>(params object[] parameters) where T : BasePopup
    {
        Lobby.OpenUIPopup(typeof(T).Name, parameters);
        Assert.True(Lobby.IsShowUIPopupBy(typeof(T).Name));
        return (T)Lobby.GetUIPopupBy(typeof(T).Name)!;
    }

    static bool Shows(Component screen, string part) => screen.Node.FindDeep(part)!.ActiveInHierarchy;
    static bool Reads(Component screen, string text) =>
        screen.Node.GetComponentsInChildren<Label>().Exists(label => label.Text == text);
    static int Shut(Component board) =>
        board.Node.GetComponentsInChildren<UIShopRandomBoardItemClick>().Count(door => Shows(door, "front"));

    static string Asked => string.Join("|", GameUIMgr.Inst.Node.GetComponentInChildren<UIMsgBoxRandomBoard>()?.Node
        .GetComponentsInChildren<Label>().Select(label => label.Text) ?? []);

    static void Wish(Component board, short door)
    {
        board.Node.Send("OnClick_Buy_One");
        board.Node.Send("OnClick_SelectItem", door);
        board.Node.Send("OnClick_Buy_Real");
    }

    [Fact]
    public void A_door_is_chosen_confirmed_and_opened_until_the_day_has_no_wish_left()
    {
        var board = Open<UIShopRandomBoard>();
        Assert.Equal((true, false), (Shows(board, "btnBuyOneFree"), Shows(board, "btnBuyOne")));
        board.Node.Send("OnClick_SelectItem", (short)5);
        Assert.False(Shows(board, "confirm"));
        board.Node.Send("OnClick_Buy_One_Free");
        board.Node.Send("OnClick_SelectItem", (short)5);
        board.Node.Send("OnClick_SelectItem", (short)6);
        board.Node.Send("OnClick_Buy_Cancel_Real");
        Assert.Equal((100, true), (Shut(board), Shows(board, "notify")));

        foreach (short door in (short[])[5, 6, 7]) Wish(board, door);
        Assert.Equal((97, 940, true), (Shut(board), Player.Ruby, Shows(board, "btnBuyOne")));
        Assert.True(Reads(board, "97/100") && Reads(board, "1/97"));
        // who has none left hears so before he chooses, and pays for no new board either
        Wish(board, 8);
        board.Node.Send("OnClick_Buy_Reset");
        Assert.Equal((97, false, true), (Shut(board), Shows(board, "confirm"), Box != ""));
        Assert.Null(GameUIMgr.Inst.Node.GetComponentInChildren<UIMsgBoxRandomBoard>());

        Later += TimeSpan.FromDays(1);
        board.Node.Send("OnClick_Buy_Reset");
        GameUIMgr.Inst.Node.GetComponentInChildren<UIMsgBoxRandomBoard>()!.OnButtonYes();
        Assert.Equal((100, 890, false), (Shut(board), Player.Ruby, Shows(board, "confirm")));
    }

    [Fact]
    public void The_best_wish_is_found_once_and_an_open_board_is_renewed_for_nothing()
    {
        var board = Open<UIShopRandomBoard>();
        int found = 0;
        for (short door = 0; door < 100; door++)
        {
            Wish(board, door);
            Later += TimeSpan.FromDays(1);
            if (GameUIMgr.Inst.Node.GetComponentInChildren<UIMsgBoxRandomBoard>() is not { } question) continue;
            if (door < 99)
            {
                Assert.Equal(1500, Player.Ruby);
                found++;
                // the back key leaves the board as it is; a new one is asked about, with its price
                Back();
                Assert.Equal((99 - door, ""), (Shut(board), Asked));
                board.Node.Send("OnClick_Buy_Reset");
                Assert.Contains("50", Asked);
                Back();
                (var rubies, Player.Ruby) = (Player.Ruby, 49);
                board.Node.Send("OnClick_Buy_Reset");
                Assert.NotNull(GameUIMgr.Inst.Node.GetComponentInChildren<UIMsgBoxGoodsInSufficient>());
                Back();
                Player.Ruby = rubies;
            }
            else
            {
                Assert.True(Reads(board, "x0"));
                question.OnButtonConfirm();
            }
        }
        Assert.Equal((1, 100, 1500), (found, Shut(board), Player.Ruby));
        Assert.True(Reads(board, "x50"));
    }

    [Fact]
    public void Two_fingers_bring_the_doors_closer_and_one_moves_them()
    {
        var board = Open<UIShopRandomBoard>();
        Frames(30);
        var doors = board.Node.FindDeep("all")!;
        void Pinch(float from, float to)
        {
            foreach (float apart in (float[])[from, from, to, to])
            {
                Input.Point(0, new(300, 300), down: true);
                Input.Point(1, new(300 + apart, 300), down: true);
                Frames(1);
            }
            Input.Point(0, new(300, 300), down: false);
            Input.Point(1, new(300 + to, 300), down: false);
            Frames(5);
        }
        Pinch(100, 400);
        Assert.Equal(.7f, doors.LocalScale.X, .001f);
        var before = doors.Position;
        for (int x = 0; x <= 100; x += 10) { Input.Point(0, new(400 - x, 300), down: true); Frames(1); }
        Input.Point(0, new(300, 300), down: false);
        Frames(60);
        Assert.True(doors.Position.X < before.X);
        Pinch(100, 900);
        Assert.Equal(1, doors.LocalScale.X);
        Pinch(900, 100);
        Pinch(900, 100);
        Assert.Equal(.4f, doors.LocalScale.X);
    }

    [Fact]
    public void Scraps_make_tickets_and_a_ticket_draws_once()
    {
        var box = NetModule.Shop_GetEventGachaItemInfo()!.mGachaList[0];
        NetModule.Shop_BuyEventGachaItem(box.mGachaID, 11, box.mMoneyType, box.mRealPrice * 10);
        var kept = NetModule.Shop_ReceiveEventGachaItem(box.mGachaID, [0, 1, 2, 3, 4, 5, 6, 7])!;
        Assert.Equal(3, kept.mRemainTicketCount);
        var dip = Open<UIPopupShopRandomBox>();
        Button Ticket() => dip.Node.FindDeep("btnTicket")!.GetComponent<Button>()!;
        Assert.Equal((true, true), (Reads(dip, "x1"), Ticket().Interactive));

        dip.Node.Send("OnClick_OpenBoxByTicket");
        int rubies = NetModule.General_GetUserInfo()!.mRuby;
        Assert.Equal((1, 900, false), (Player.GachaTicketScrapCount, rubies, Ticket().Interactive));
        var cards = Lobby.GetUIPopupBy(nameof(UIPopupShopGachaItemOpen))!;
        Frames(300);
        Assert.Equal((true, false), (Shows(cards, "btnDone"), Shows(cards, "btnAgain")));

        // two scraps are a ticket: five more on top of one make three
        dip.Node.Send("simulateTicketCount", 6);
        Frames(60);
        Assert.True(Reads(dip, "x1"));
        Frames(300);
        Assert.True(Reads(dip, "x3") && Ticket().Interactive);
    }

    [Fact]
    public void Cards_that_are_dear_are_traded_only_after_a_question()
    {
        const int askTrade = 102320;
        DataMgr.Inst.Add(new StringData { Index = askTrade, NameUS = "trade?" });
        DataMgr.Inst.Add(new FormulaData { Name = FORMULA.EVENTGACHATICKET_MAX, Value = 10 });
        var box = NetModule.Shop_GetEventGachaItemInfo()!.mGachaList[0];
        var draw = NetModule.Shop_BuyEventGachaItem(box.mGachaID, 1, box.mMoneyType, box.mRealPrice)!;
        var piece = draw.mListAddItem_Equip[0];
        var cards = Open<UIPopupShopGachaItemOpen>(null!, false, DataMgr.Inst.GetShopData(box.mGachaID)!,
            box.mRealPrice, draw, false, box);
        Frames(300);
        cards.Node.GetComponentInChildren<UIShopGachaItem>()!.Node.Send("OnClick");
        cards.Node.Send("OnClick_Confirm");
        Assert.Contains("trade?", Box);
        Answer("OnButtonNo");
        Assert.False(cards.IsClosed);

        // what is worn by now stays, so there is nothing to ask about
        Player.GetItemMgr().EquipEquipment(piece.mIdx);
        cards.Node.Send("OnClick_Confirm");
        Assert.Equal((true, "", 0), (cards.IsClosed, Box, Player.GachaTicketScrapCount));
        Assert.Contains(piece.mIdx, NetModule.Equip_GetList()!.mListEquip.Select(one => one.mIdx));
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void Spirits_of_a_skill_at_its_highest_level_are_sold_with_a_warning(int level, bool warned)
    {
        DataMgr.Inst.Add(new StringData { Index = 112311, NameUS = "no use for {1}" });
        Player.GetActiveSkillList()[0].Data = DataMgr.Inst.GetActiveSkillData(SmallWorld.Skill + level - 1)!;
        Purchase.Ask(CURRENCY.GOLD, "spirits", 5, [SmallWorld.Whetstone, SmallWorld.Spirit], _ => { });
        var box = GameUIMgr.Inst.Node.GetComponentInChildren<UIMsgBoxBuyItem>()!;
        Assert.Equal(warned, Reads(box, "no use for spirits"));
    }

    [Theory]
    [InlineData(2, 3, 500, true, false, false)]
    [InlineData(1, 1, 5, false, true, false)]
    [InlineData(3, 1, 100, false, false, false)]
    [InlineData(2, 0, 500, true, false, true)]
    [InlineData(1, 1, 0, false, true, true)]
    public void The_merchants_goods_show_their_price_in_its_own_money(
        byte money, short count, int price, bool gold, bool ruby, bool sold)
    {
        var row = Resources.Load<Template>("UI/Controls/Shop/merchant_item")!.Instantiate(GameUIMgr.Inst.Node)
            .GetComponent<UIScrollWanderMerchantItem>()!;
        var offer = new ShopItem
        { mItemID = SmallWorld.Whetstone, mItemCount = count, mMoneyType = money, mPrice = price };
        Assert.True(row.Init(null, offer));
        Assert.Equal((gold, ruby, sold), (Shows(row, "gold"), Shows(row, "ruby"), Shows(row, "sold")));
        Assert.Equal(count > 1, Reads(row, $"{count}"));
    }

    [Fact]
    public void Each_new_VIP_rank_is_announced_by_itself()
    {
        DataMgr.Inst._vipDataTable.Clear();
        for (int rank = 0; rank < 6; rank++)
            DataMgr.Inst.Add(new VIPData { Index = rank, ResourceName1 = $"vip_{rank}" });
        Lobby.OpenUIPopup(nameof(UIPopupVIPLevelUp), [3, 3]);
        Assert.False(Lobby.IsShowUIPopupBy(nameof(UIPopupVIPLevelUp)));
        var popup = Open<UIPopupVIPLevelUp>(2, 5);
        for (int rank = 3; rank <= 5; rank++)
        {
            Assert.Contains(popup.Node.GetComponentsInChildren<Sprite>(), sprite => sprite.Art == $"vip_{rank}");
            popup.Node.Send("OnClick_OK");
        }
        Assert.False(Lobby.IsShowUIPopupBy(nameof(UIPopupVIPLevelUp)));
    }
}
