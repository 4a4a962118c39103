using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Rules;
using Brightmere.Server.Tests;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

/// <summary>The forge's windows with things of which only the client knows,
/// so that the server refuses them all.</summary>
public sealed class ForgeTests : LobbyTest
{
    const int AskStar = 108074, AskBoth = 108139, AskEnhanced = 108117;
    const long Target = 900, Spare = 901, Tickets = 902, Powder = 903;

    readonly EquipItem_Client target;

    public ForgeTests()
    {
        foreach (var row in DataMgr.Inst._equipItemDataTable) row.ItemType = ITEMTYPE.EQUIPMENT;
        DataMgr.Inst.Add(new StringData { Index = AskStar, NameUS = "a star" },
            new StringData { Index = AskBoth, NameUS = "both" },
            new StringData { Index = AskEnhanced, NameUS = "enhanced" },
            new StringData { Index = ERR_ID.ERR_EQUIP_COMPOSE_LOCK_ITEM, NameUS = "locked" },
            new StringData
            { Index = ERR_ID.ERR_EQUIP_RESET_RANDOM_ABILITY_OVER_HOLD_RANDOM_ABILITY, NameUS = "too many" });
        DataMgr.Inst.Add(new FormulaData { Name = FORMULA.ENHANCEMETERIALMAX, Value = 10 });
        Enter(SmallWorld.Swordhand);
        Put(Target, 1);
        Put(Spare, 1);
        target = Bag.GetEquipItemByItemIdx(Target)!;
        Bag.AddListItem_Etc([new() { mIdx = Tickets, mID = SmallWorld.SecondThought, mCnt = 2 },
            new() { mIdx = Powder, mID = SmallWorld.Powder, mCnt = 50 }]);
        Player.Gold = 100_000;
    }

    static ItemMgr Bag => Player.GetItemMgr();

    static void Put(long idx, int star) => Bag.AddItem_Equip(new ItemInfo_Equip
    {
        mIdx = idx, mID = SmallWorld.Equipment(SmallWorld.Swordhand, MINORPARTS.HEAD, star),
        mMainAbilityValue = 10, mExp = 900
    });

    T Open<T>() where T : BasePopup
    {
        Lobby.OpenUIPopup(typeof(T).Name, [typeof(T) == typeof(UIPopupEquipItemEnhance) ? Target : target]);
        return (T)Lobby.GetUIPopupBy(typeof(T).Name)!;
    }

    static void Choose(UIPopupInventoryModifyItemBase window, long idx) =>
        Engine.Messages.CallWith(window, "onDelegateMaterialItemClick", [idx, 0]);

    /// <summary>Whether the window lets the player go, and the piece is what it was.</summary>
    void AssertUnchanged(UIPopupInventoryModifyItemBase window)
    {
        Assert.Equal((100_000, 1, 900), (Player.Gold, target.StarLevel, target.ItemInfo.mExp));
        Assert.NotNull(Bag.GetEquipItemByItemIdx(Spare));
        window.OnClick_Exit();
        Assert.True(window.IsClosed);
    }

    [Fact]
    public void A_star_that_is_refused_or_turned_down_changes_nothing()
    {
        var window = Open<UIPopupEquipItemUpgrade>();
        window.OnClick_Upgrade();
        Assert.Contains("a star", Box);
        window.OnClick_Exit();
        Assert.False(window.IsClosed); // the question is open
        Answer("OnButtonNo");
        window.OnClick_Upgrade();
        Answer("OnButtonYes");
        Assert.Contains($"[{ERR_ID.ERR_EQUIP_UPGRADE_STAR_NOT_EXIST_EQUIP_ITEM}]", Box);
        Answer("OnButtonConfirm");
        AssertUnchanged(window);
    }

    [Fact]
    public void A_locked_piece_is_refused_before_the_question_whether_to_melt_it()
    {
        var window = Open<UIPopupEquipItemCompose>();
        Choose(window, Spare);
        target.IsLock = true;
        window.OnClick_Compose();
        Assert.Contains("locked", Box);
        Answer("OnButtonConfirm");
        target.IsLock = false;
        window.OnClick_Compose();
        Assert.Contains("both", Box);
        Answer("OnButtonYes");
        Assert.Contains($"[{ERR_ID.ERR_EQUIP_COMPOSE_NOT_EXIST_ITEM1}]", Box);
        Answer("OnButtonConfirm");
        AssertUnchanged(window);
    }

    [Fact]
    public void An_enhanced_piece_is_used_up_only_after_a_question()
    {
        target.ItemInfo.mExp = 0; // it can still grow
        var forge = Open<UIPopupEquipItemEnhance>();
        Refuse(forge, forge.OnClick_Enhance);
        var rolling = Open<UIPopupEquipItemSubAbilityChange>();
        Refuse(rolling, rolling.OnClick_Reset);

        void Refuse(UIPopupInventoryModifyItemBase window, Action use)
        {
            Choose(window, Spare);
            use();
            Assert.Contains("enhanced", Box);
            Answer("OnButtonNo");
            Assert.NotNull(Bag.GetEquipItemByItemIdx(Spare));
            window.OnClick_Exit();
            Assert.True(window.IsClosed);
        }
    }

    [Fact]
    public void A_lock_holds_whatever_is_used_up_next_until_the_player_opens_it()
    {
        var window = Open<UIPopupEquipItemSubAbilityChange>();
        var toggle = window.Node.FindDeep("lock2")!.GetComponent<Toggle>()!;
        void Tap()
        {
            toggle.Value = !toggle.Value;
            window.OnClick_SubAbility2_Lock();
        }
        Tap();
        Assert.False(toggle.Value); // nothing is chosen that allows it
        Choose(window, Tickets);
        Tap();
        // the server refuses the roll, and then a piece is chosen that allows no lock
        window.OnClick_Reset();
        Answer("OnButtonConfirm");
        Choose(window, Spare);
        Assert.True(toggle.Value);
        window.OnClick_Reset();
        Assert.Contains("too many", Box);
        Answer("OnButtonConfirm");
        Tap();
        window.OnClick_Reset();
        Assert.DoesNotContain("too many", Box);
    }

    [Fact]
    public void A_chosen_ticket_comes_back_once()
    {
        int Held() => Bag.GetItemCount(Tickets);
        var window = Open<UIPopupEquipItemSubAbilityChange>();
        Choose(window, Tickets);
        Assert.Equal(1, Held());
        Choose(window, Spare);
        Assert.Equal(2, Held());
        Choose(window, Tickets);
        Choose(window, Tickets);
        Assert.Equal(2, Held());
        Choose(window, Tickets);
        window.OnClick_Reset();
        Answer("OnButtonConfirm");
        Assert.Equal(2, Held());
        Choose(window, Tickets);
        AssertUnchanged(window);
        Assert.Equal(2, Held());
    }
}
