using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

/// <summary>The cells of items, from the templates that players see.</summary>
public sealed class ItemIconTests : PlayerTest
{
    const long Worn = 1, Better = 2, Powder = 3, Stones = 4;

    readonly ItemInfo_Equip better;
    readonly string atlases = Directory.CreateTempSubdirectory("atlases").FullName;

    public ItemIconTests()
    {
        // icons are looked for in an atlas by name; that there is one is enough here
        using (var atlas = File.Create(
            Path.Combine(Directory.CreateDirectory(Path.Combine(atlases, "UI/atlas")).FullName, "icon.sprites")))
            SpriteFile.Write(atlas, []);
        Interface.Load(atlases);
        GameUIMgr.Inst.ClearIconAtlasAll();
        Resources.Mount(Path.Combine(ContentTests.Root, "content/resources"));
        new Node("Interface").AddComponent<UIRoot>();
        var preset = new PresetInfo();
        preset.mEquipItem[(int)MINORPARTS.HEAD] = Worn;
        Player.PresetInfo = new() { mPresetList = [preset] };
        better = Piece(Better, 2, 1250);
        Player.GetItemMgr().AddListItem(1, [Piece(Worn, 1, 50), better],
            [new() { mIdx = Powder, mID = SmallWorld.Powder, mCnt = 9 },
                new() { mIdx = Stones, mID = SmallWorld.Whetstone, mCnt = 1 }], null);
    }

    public override void Dispose()
    {
        GameUIMgr.Inst.ClearIconAtlasAll();
        Interface.Load("");
        Directory.Delete(atlases, recursive: true);
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    static ItemInfo_Equip Piece(long idx, int star, float value) => new()
    {
        mIdx = idx, mID = SmallWorld.Equipment(SmallWorld.Swordhand, MINORPARTS.HEAD, star), mMainAbilityValue = value
    };

    static T Make<T>(string template) where T : Component =>
        Resources.Load<Template>("UI/Controls/Item/" + template)!.Instantiate(UIRoot.Current!.Node).GetComponent<T>()!;

    /// <summary>The words that a cell shows, without their colours.</summary>
    static string Words(Component cell) => string.Join("|",
        cell.Node.GetComponentsInChildren<Label>().Select(label => label.Text).Where(text => text is not ("" or "N"))
            .Select(text => System.Text.RegularExpressions.Regex.Replace(text, @"\[[^\]]*\]", "")));
    static Sprite[] Shown(Component cell, string art) =>
        [.. cell.Node.GetComponentsInChildren<Sprite>().Where(sprite => sprite.Art == art)];

    [Fact]
    public void A_piece_shows_its_gain_and_when_it_is_ready_for_its_next_star()
    {
        var icon = Make<UIGameItemIconInfo>("itm_item");
        foreach (var head in DataMgr.Inst._equipItemDataTable) head.ItemType = ITEMTYPE.EQUIPMENT;
        DataMgr.Inst.Add(new AbilityData { Index = (int)ABILITY.INC_ATTACK, numbertype = NUMBERTYPE.INT });
        var row = DataMgr.Inst.GetEquipItemData(better.mID)!;
        (row.MeteorPowderIndex, row.NeedMeteorPowder, row.StarGrade_Max) = (SmallWorld.Powder, 9, 5);
        UIBadgeMgr.Inst.AddNewItemIdx(Better);
        icon.InitByIID(Better, true, true);
        Assert.EndsWith("▲ 1,200", Words(icon));
        Assert.Single(Shown(icon, "mark_new"));
        Assert.Empty(Shown(icon, "icon_big"));
        better.mExp = 1_000_000;
        icon.InitByIID(Better, true, false);
        Assert.Single(Shown(icon, "icon_big"));
        row.NeedMeteorPowder = 10;
        icon.InitByIID(Better, true, false);
        Assert.Empty(Shown(icon, "icon_big"));
        icon.InitByIID(Worn, false, true);
        Assert.DoesNotContain("▲", Words(icon));

        icon.InitByIID(Stones, true, true); // the same cell shows a stack next
        Assert.Equal("× 1", Words(icon));
        (long, int) told = default;
        icon.OnClickItemIcon = (idx, id) => told = (idx, id);
        icon.OnClick_Item();
        Assert.Equal((Stones, SmallWorld.Whetstone), told);
        foreach (int unknown in (int[])[500_000_001, 0])
        {
            icon.InitByDataID(unknown, true, true);
            Assert.Equal((true, ""), (icon.IsEmpty, Words(icon)));
        }
    }

    [Theory]
    [InlineData(REWARDTYPE.GOLD, 1500, "x 1,500", "icon_gold")]
    [InlineData(REWARDTYPE.GOLD, 1, "", "icon_gold")]
    [InlineData(REWARDTYPE.RUBY, 20, "x 20", "icon_ruby")]
    public void Money_is_a_reward_that_hears_no_taps(REWARDTYPE type, int count, string words, string picture)
    {
        var icon = Make<UIGameItemSimpleIconInfo>("itm_item_simple");
        icon.InitByRewardType(type, count, 0, 0, false, true, true);
        icon.OnClickItemIcon = (_, _) => Assert.Fail("Money told of a tap.");
        icon.OnClick_Item();
        Assert.Equal(words, Words(icon));
        Assert.Single(Shown(icon, picture));
    }

    [Fact]
    public void Rewards_show_what_they_can()
    {
        var icon = Make<UIGameItemSimpleIconInfo>("itm_item_simple");
        Assert.False(icon.InitByItemType(ITEMTYPE.GOODS, 1, 1, false, true));
        Assert.True(icon.InitByItemType(ITEMTYPE.RUBY, 0, 0, false, true));
        Assert.Equal("", Words(icon));
        icon.InitByRewardType(REWARDTYPE.ITEM, 3, 0, SmallWorld.Whetstone, false, true, true);
        Assert.Equal("x 3", Words(icon));
        (long, int) told = default;
        icon.OnClickItemIcon = (idx, id) => told = (idx, id);
        icon.OnClick_Item();
        Assert.Equal((0L, SmallWorld.Whetstone), told);
        icon.SetItemCount(0);
        Assert.Equal("× 0", Words(icon));
    }
}
