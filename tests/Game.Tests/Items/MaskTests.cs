/*
 * Checks the mask and costume popups of the lobby against a server whose own records decide what
 * is owned. The constructor enters the city and gives the client shards and gold that the server
 * knows nothing of, so the mask tests can provoke refusals on demand. Each test opens popups by
 * name through Open, presses their buttons as a player would, and then reads the worn ids from
 * Hero and Preset and the money and goods from Player, Bag or a fresh server call. The costume
 * tests add their own rows or set prices before they press anything.
 */
using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Rules;
using Brightmere.Server.Tests;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

/// <summary>Masks and costumes in a city with a real server, which refuses what only the client knows.</summary>
public sealed class MaskTests : LobbyTest
{
    const int TooFewShards = 102202;
    /// <summary>
    /// The slot index of the shard stack, by which ConsumeMaterial later takes from it.
    /// </summary>
    const long Shards = 900;

    readonly MaskItem_Client mask;

    public MaskTests()
    {
        DataMgr.Inst.Add(new StringData { Index = TooFewShards, NameUS = "too few" });
        // With each loaded costume set to NORMAL, the EVENT costumes are just those that a test
        // adds itself.
        foreach (var costume in DataMgr.Inst.GetCostumeDataList()) costume.Type = COSTUMETYPE.NORMAL;
        Enter(SmallWorld.Swordhand);
        mask = Bag.GetMaskItemList().Single();
        mask.MaskID = mask.ItemID;
        Bag.AddListItem_Etc([new() { mIdx = Shards, mID = SmallWorld.Shard, mCnt = 12 }]);
        Player.Gold = 5000;
    }

    static ItemMgr Bag => Player.GetItemMgr();
    static PresetInfo Preset => Player.UsingPresetInfo!;
    static CharacterInfo Hero => Player.ActiveCharacterSlot!.Info;

    /// <summary>
    /// The popup is looked up by the name it was opened with. The cast throws if another type
    /// stands under that name, while a popup that did not open comes back as null and fails at its
    /// first use.
    /// </summary>
    static T Open<T>(string popup, params object[] parameters) where T : BasePopup
    {
        Lobby.OpenUIPopup(popup, parameters);
        return (T)Lobby.GetUIPopupBy(popup)!;
    }

    [Fact]
    public void A_mask_that_the_server_refuses_is_neither_worn_nor_raised()
    {
        var screen = Open<UIPopupMask>(nameof(UIPopupMask));
        screen.Node.Send("selectedMaskItem", 0);
        Assert.Same(mask, UIPopupMask.SelectedMaskItemClient);
        var card = Open<UIPopupMaskItemInfo>(nameof(UIPopupMaskItemInfo), mask, true, true);
        // The second round proves that a refusal leaves the card usable: the same press brings the
        // same error again.
        for (int i = 0; i < 2; i++)
        {
            card.OnClick_Equip();
            Assert.Contains($"[{ERR_ID.ERR_PRESET_INSTALL_MASK_NOT_EXIST_MASK}]", Box);
            Answer("OnButtonConfirm");
        }
        var growth = Open<UIPopupMaskItemEnhance>(nameof(UIPopupMaskItemEnhance), mask);
        growth.OnClick_Enhance();
        Assert.Contains($"[{ERR_ID.ERR_MASK_UPGRADE_NOT_EXIST_MASK}]", Box);
        Answer("OnButtonConfirm");
        // No mask worn, level 1, and the 12 shards and 5000 gold untouched: nothing was taken in
        // advance of the server's answer.
        Assert.Equal((0, 0, 1, 12, 5000), (Hero.mUseMaskID, Preset.mMaskID, mask.EnhanceLevel,
            Bag.GetItemCount(ITEMTYPE.MASKPIECE, SmallWorld.Shard), Player.Gold));

        // 12 - 9 leaves 3 shards. Now the text from the string table appears in place of the
        // server's error code.
        Bag.ConsumeMaterial(Shards, 9, true);
        growth.OnClick_Enhance();
        Assert.Contains("too few", Box);
        Answer("OnButtonConfirm");
        growth.OnClick_Exit();
        Assert.True(growth.IsClosed);
    }

    [Fact]
    public void Comparing_leaves_the_worn_mask_alone()
    {
        // A second mask that is not in the bag, so the worn id differs from that of the mask it is
        // compared with.
        var worn = new MaskItem_Client
        {
            ItemData = DataMgr.Inst.GetMaskItemData(SmallWorld.Mask + 1)!, MaskID = SmallWorld.Mask + 1
        };
        Preset.mMaskID = worn.MaskID;
        Open<UIPopupMaskItemCompare>(nameof(UIPopupMaskItemCompare), worn, mask);
        Assert.Equal(worn.MaskID, Preset.mMaskID);
    }

    /// <summary>
    /// Seven costumes fill pages of 3, 3 and 1, and a further Next wraps round to 3. Going back
    /// from the first page wraps to the last, which holds 1. With two costumes there is a single
    /// page, and both directions stay on it.
    /// </summary>
    [Theory]
    [InlineData(7, "3 3 1 3", 1)]
    [InlineData(6, "3 3 3 3", 3)]
    [InlineData(2, "2 2 2 2", 2)]
    public void Costumes_are_leafed_through_three_at_a_time(int count, string forwards, int backwards)
    {
        for (int i = 0; i < count; i++)
            DataMgr.Inst.Add(new CostumeData
            {
                Index = 400 + i, Type = COSTUMETYPE.EVENT, Limit_CharacterClass = CHARACTERCLASS.LAMBAST
            });
        // This one is not counted among the cards: were it shown, the last page of seven would
        // hold 2 and not 1.
        DataMgr.Inst.Add(new CostumeData
        {
            Index = 499, Type = COSTUMETYPE.EVENT, Limit_CharacterClass = CHARACTERCLASS.COMMON
        });
        // The popup's name is spelled otherwise than its type, so nameof would not give the right
        // string here.
        var screen = Open<UIPopUpCostume>("UIPopupCostume");
        int Cards() => screen.Node.GetComponentsInChildren<Costum_Item>().Count;
        var seen = new List<int> { Cards() };
        for (int i = 0; i < 3; i++) { screen.OnClick_Next(); seen.Add(Cards()); }
        Assert.Equal(forwards, string.Join(' ', seen));
        screen.OnClickEvent();
        screen.OnClick_Prev();
        Assert.Equal(backwards, Cards());
    }

    [Fact]
    public void A_costume_is_paid_worn_and_hidden_and_one_too_dear_is_not_asked_for()
    {
        var screen = Open<UIPopUpCostume>("UIPopupCostume");
        screen.OnClickNormal();
        var card = screen.Node.GetComponentsInChildren<Costum_Item>()[1];
        // The client takes over the server's rubies, so that both reckon from the same sum. One
        // ruby more than that is then too dear.
        int rubies = Player.Ruby = NetModule.GetMoneyInfo()!.mRuby;
        DataMgr.Inst.GetCostumeData(SmallWorld.Costume)!.StructPRICEGROUP[0].PriceValue = rubies + 1;
        Buy();
        // The list comes from the server, which still knows a single costume: the purchase came to
        // nothing.
        Assert.Single(NetModule.General_Costume_GetList()!.mCostumeList);

        DataMgr.Inst.GetCostumeData(SmallWorld.Costume)!.StructPRICEGROUP[0].PriceValue = 600;
        Buy();
        Assert.Equal(rubies - 600, Player.Ruby);
        Assert.Contains(NetModule.General_Costume_GetList()!.mCostumeList,
            costume => costume.mCostumeID == SmallWorld.Costume);
        Wear();
        Assert.Equal((SmallWorld.Costume, SmallWorld.Costume, 1),
            (Hero.mCostumeID, Preset.mCostumeID, Preset.mCostumeVisable));
        screen.OnClick_Exit();

        // Hiding keeps the costume's id and clears just the visible flag, in the preset and on the
        // hero alike.
        Open<UIPopupMask>(nameof(UIPopupMask)).OnClick_Costume_Visable();
        Assert.Equal((SmallWorld.Costume, 0, 0), (Preset.mCostumeID, Preset.mCostumeVisable, Hero.mCostumeVisable));

        void Buy()
        {
            card.OnClick_Buy();
            GameUIMgr.Inst.Node.GetComponentInChildren<UIMsgBoxBuyItem>()!.OnClick_Yes();
        }

        // The cards are fetched anew after the purchase, and the frames give the change of clothes
        // time to finish.
        void Wear()
        {
            screen.Node.GetComponentsInChildren<Costum_Item>()[1].OnClick_Equip();
            Frames(120);
        }
    }
}
