/*
 * Tests what the player's item store does with the server's lists: adding, using up, counting
 * room, offering for sale and working out attack power. Each test starts from the inventory that
 * the constructor loads through AddListItem, after giving the player a preset, a base record and
 * one character. What is worn lives in the shared preset object, so writing to preset.mEquipItem
 * puts a piece on without a call to the store.
 */
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Server.Tests;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

public sealed class ItemMgrTests : PlayerTest
{
    const long Stones = 10, Spirits = 11, Hat = 20, Helmet = 21;

    readonly ItemMgr items;
    readonly PresetInfo preset = new();

    public ItemMgrTests()
    {
        items = Player.GetItemMgr();
        Player.PresetInfo = new() { mPresetList = [preset] };
        Player.BaseInfo = new() { mName = "Rosa", mActivePCID = SmallWorld.Swordhand };
        Player.SetCharacterList([new() { mCharID = SmallWorld.Swordhand, mLevel = 1 }]);
        // Piece 99 and stack 12 are there to be turned away, and of the mask list only Mask + 2 is
        // kept. The leading 1 is the item version.
        items.AddListItem(1, [Piece(Hat, 1, 10), Piece(Helmet, 2, 30), new() { mIdx = 99, mID = 5 }],
            [Stack(Stones, SmallWorld.Whetstone, 5), Stack(Spirits, SmallWorld.Spirit, 2), Stack(0, 700_000_002, 50),
                Stack(12, 500_000_001, 1)], [SmallWorld.Mask + 1, SmallWorld.Mask + 2, 7]);
    }

    static ItemInfo Stack(long idx, int id, short count) => new() { mIdx = idx, mID = id, mCnt = count };
    static ItemInfo_Equip Piece(long idx, int star, float value) => new()
    {
        mIdx = idx, mID = SmallWorld.Equipment(SmallWorld.Swordhand, MINORPARTS.HEAD, star), mMainAbilityValue = value
    };

    [Fact]
    public void Replies_carry_totals_not_amounts()
    {
        List<ItemInfo> reward =
        [
            Stack(Stones, SmallWorld.Whetstone, 7), Stack(Spirits, SmallWorld.Spirit, 2),
            Stack(13, SmallWorld.Powder, 4), Stack(0, 700_000_000, 300)
        ];
        // Counts in a reply are what the player now owns, so the gain is the difference: 7 stones
        // against 5 held give 2, 4 powder against none give 4, and 2 spirits against 2 drop out.
        // Ask this before AddListItem, as afterwards the held counts are already the new ones.
        Assert.Equal([(Stones, 2), (13, 4), (0, 300)],
            items.GetItemInfoListByDeductMyInven(reward).Select(item => (item.mIdx, (int)item.mCnt)));
        items.AddListItem(2, [], reward, null);
        // The caller's own list has been shortened from four stacks to three by now, so it can't
        // be relied on to stay whole.
        Assert.Equal(3, reward.Count);
        Assert.Equal([7, 7, 4, 2], new long[]
        {
            items.GetItemCount(Stones), items.GetItemCount(ITEMTYPE.ENHANCESTONE, SmallWorld.Whetstone),
            items.GetItemCount(13), items.ItemVersion
        });
        // what has no row or no place isn't held, and the player still plays
        Assert.Equal([Hat, Helmet],
            items.GetEquipItemList(MINORPARTS.HEAD, false, 0, 1, 99, 1, 7, 0).Select(item => item.ItemIdx));
        Assert.Null(items.GetBaseItemClientByItemIdx(12));
        var mask = Assert.Single(items.GetMaskItemList());
        Assert.Equal((SmallWorld.Mask + 2, SmallWorld.Mask + 2), (mask.MaskID, mask.ItemID));
        // Piece 99 is told as newly acquired although the store doesn't hold it.
        Assert.Equal([Hat, Helmet, 99], GameMgr.Inst.AcquiredNewEquipItemList);
    }

    [Theory]
    [InlineData(Stones, 3, false, 2)]
    [InlineData(Stones, 5, false, 0)]
    [InlineData(Stones, 0, true, 0)]
    [InlineData(Stones, 4, true, 4)]
    [InlineData(Hat, 0, true, 0)]
    [InlineData(Hat, 1, false, 0)]
    [InlineData(Hat, 2, false, 1)]
    [InlineData(77, 1, false, 0)]
    public void What_is_used_up_is_gone(long idx, short count, bool isRest, short left)
    {
        // isRest decides what count means. When false it is taken away, so 5 stones less 3 leave
        // 2; when true it is what remains, so 4 leaves 4. Asking for two of a single hat takes
        // nothing, and the unknown index 77 passes without an error.
        items.ConsumeMaterial(idx, count, isRest);
        Assert.Equal((left, left > 0), (items.GetItemCount(idx), items.GetBaseItemClientByItemIdx(idx) is not null));
    }

    [Fact]
    public void Worn_pieces_take_no_room_and_aren_t_offered()
    {
        int max = (int)DataMgr.Inst.GetFormulaValue(FORMULA.DISPLAYINVENTORY_MAX);
        Assert.Equal((3, 3), (items.GetCountInventory(), items.GetInventoryItemCount()));
        // Both head pieces and the stones take three places, the spirits none. Adding max - 4
        // gives max - 1, which fits; adding max - 3 gives exactly max, which already counts as
        // full.
        Assert.False(items.CheckInventoryFullByAddCount(max - 4));
        Assert.True(items.CheckInventoryFullByAddCount(max - 3));
        preset.mEquipItem[(int)MINORPARTS.HEAD] = Hat;
        // The worn hat no longer counts, so two places are taken and the same number now fits.
        Assert.False(items.CheckInventoryFullByAddCount(max - 3));
        Assert.Equal([Helmet], items.GetEquipItemListForSell(MAJORPARTS.ARMOR, 7, 0).Select(item => item.ItemIdx));
        Assert.Equal(Helmet, items.GetBatterEquipItem(MINORPARTS.HEAD)!.ItemIdx);
        Assert.Equal(1, items.GetSetItemPieceCount(1));
        items.ConsumeMaterial(Stones, 5, false);
        Assert.Equal(1, items.GetCountInventory());
        items.AddListItem_Etc([new() { mIdx = 98, mID = SmallWorld.SecondThought, mCnt = 1 }]);
        Assert.Equal((1, 1), (items.GetCountInventory(), items.GetInventoryItemCount()));
    }

    [Fact]
    public void A_comparison_leaves_the_character_as_it_was()
    {
        preset.mEquipItem[(int)MINORPARTS.HEAD] = Hat;
        preset.mPassiveSkillID = [0, SmallWorld.Passive, 0];
        var active = Player.ActiveCharacterSlot!.CharProp!;
        void Restore() => ItemMgr.ApplyEquippedItemsToCharProp();
        Restore();
        float before = active.GetAttackPower(false, false, false);
        Assert.Equal(20, before);
        // The pieces given here replace the worn ones, and the result is written into the active
        // character itself, so Restore has to follow. The hat's value of 10 gave 20 and the
        // helmet's 30 gives 40; the other 10 doesn't come from the piece.
        ItemMgr.ApplyEquippedItemsToCharProp(null, 0, 0, [items.GetEquipItemByItemIdx(Helmet)!], []);
        Assert.Equal(40, active.GetAttackPower(false, false, false));
        Restore();
        Assert.Equal(before, active.GetAttackPower(false, false, false));

        var other = ItemMgr.GetOtherUserCharProp(new OtherUserPresetInfo
        {
            mCharID = SmallWorld.Lancehand, mLevel = 2, mListEquip = [Piece(1, 1, 5)]
        })!;
        Assert.Equal((CHARACTERCLASS.PHAEDRA, 25f), (other.CharClass, other.GetAttackPower(false, false, false)));
    }

    [Fact]
    public void A_sample_piece_has_the_values_of_its_best_level()
    {
        Assert.Null(ItemMgr.MakeEquipItemInRandomValue(5));
        var row = DataMgr.Inst.GetEquipItemData(SmallWorld.Equipment(SmallWorld.Swordhand, MINORPARTS.HEAD, 1))!;
        // Rows are changed in the loaded tables themselves. A growth of 3 lifts both ends of the
        // main value's range by 30, ten times the growth.
        row.Enhance_Growth = 3;
        DataMgr.Inst._randomOptionDataTable.ForEach(option => option.Ability_Growth = 100);
        var sample = ItemMgr.MakeEquipItemInRandomValue(row.Index)!;
        Assert.InRange(sample.mMainAbilityValue, row.MainAbility_Value_Min + 30, row.MainAbility_Value_Max + 30);
        foreach (float value in sample.mRandomAbilityValue) Assert.InRange(value, 201, 207);
        var shown = new EquipItem_Client { ItemInfo = sample, ItemData = row };
        // The sample's value already includes the growth, and showing it must not add that again.
        Assert.Equal(sample.mMainAbilityValue, shown.MainAbilityValue);
    }
}
