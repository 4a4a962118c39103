/*
 * Checks that each paid request takes its exact price and nothing else from what is counted. The
 * constructor stocks one player with items, a mask and chests; the test then prepares gear and
 * sends its requests through Takes, which counts Possessions before and after and compares the
 * losses with a price in words. The requests share that one player, so their order matters: pieces
 * that are used up can't serve again, and a chest must be assigned before it can be opened. A
 * second test shows that a lock stops a sale and that unlocking allows it.
 */
using static Brightmere.Server.Tests.SmallWorld;

namespace Brightmere.Server.Tests;

/// <summary>What costs something takes it: all that grows, opens or is bought.</summary>
public sealed class CostTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so neither test sees what the other
    /// has spent.
    /// </summary>
    readonly Trial trial = new(Data, Swordhand, 1);
    readonly Player player;

    public CostTests()
    {
        player = trial.Player;
        // A hundred of each is more than the test spends: powder, for instance, goes down by 10
        // and then by 3.
        foreach (int item in new[] { Powder, Whetstone, SecondThought, Shard, Spirit, BoxTicket })
            player.Bag.Put(item, 100);
        // The mask upgrade further down names this mask, so the player must have it beforehand.
        new Gains(player).Mask(Mask);
        player.World.Get<State.Coffer>(player.Account).Held[Chest] = 2;
        // What is changed directly on the player, not by a request, is followed by Keep before the
        // next request is asked.
        trial.Keep();
    }

    public void Dispose() => trial.Dispose();

    /// <summary>A piece that has reached its last level.</summary>
    long Grown(MINORPARTS part, int star)
    {
        var piece = player.Forge(Data.GetEquipItemData(Equipment(Swordhand, part, star))!);
        // Far more experience than a piece needs: in GrowthTests a one-star piece stops at 900.
        piece.mExp = 100_000;
        trial.Keep();
        return piece.mIdx;
    }

    /// <summary>
    /// Throws when the player has none of the item, so a test can't send a request with an empty
    /// stack by mistake.
    /// </summary>
    long Stack(int item) => player.Bag.OfKind(item)!.mIdx;

    /// <summary>How much the player has of everything.</summary>
    Dictionary<string, int> Possessions()
    {
        var has = new Dictionary<string, int>
        {
            ["gold"] = player.Purse.Gold, ["ruby"] = player.Purse.Ruby, ["gear"] = player.Gear.Pieces.Count
        };
        // A kind that is used up has no stack and counts as 0, so spending the last one still
        // shows as a loss.
        foreach (var (name, item) in new[]
        {
            ("powder", Powder), ("whetstone", Whetstone), ("thought", SecondThought), ("shard", Shard),
            ("spirit", Spirit), ("ticket", BoxTicket)
        }) has[name] = player.Bag.OfKind(item)?.mCnt ?? 0;
        // Assigning a chest moves it from Held to Slots, and opening it empties the slot; counting
        // both tells the two steps apart.
        var coffer = player.World.Get<State.Coffer>(player.Account);
        (has["chest"], has["slot"]) = (coffer.Held[Chest], coffer.Slots.Count);
        return has;
    }

    /// <summary>
    /// The price must name things in the order in which Possessions adds them, so gold comes before
    /// gear and gear before powder.
    /// </summary>
    void Takes<T>(string price, short id, IWire request) where T : ResBase
    {
        var before = Possessions();
        // A refused request gives null. Without this check it would look like a request that costs
        // nothing.
        Assert.True(trial.Ask<T>(id, request) is not null, $"{typeof(T).Name} is refused");
        var after = Possessions();
        // Lists losses and leaves out gains: 100 powder before and 90 after give "10 powder". A
        // cost that the price doesn't name fails the test just like a wrong amount.
        Assert.Equal($"{typeof(T).Name}: {price}", $"{typeof(T).Name}: " + string.Join(", ",
            before.Where(one => after[one.Key] < one.Value).Select(one => $"{one.Value - after[one.Key]} {one.Key}")));
    }

    [Fact]
    public void What_costs_something_takes_it()
    {
        // The leg for the star upgrade has to be full-grown, while the young one still needs room
        // for the whetstone's experience.
        long head = Grown(MINORPARTS.HEAD, 7), twin = Grown(MINORPARTS.HEAD, 7), leg = Grown(MINORPARTS.LEG, 1),
            young = player.Forge(Data.GetEquipItemData(Equipment(Swordhand, MINORPARTS.LEG, 1))!).mIdx;
        trial.Keep();
        Takes<Res_Equip_Reinforce>("200 gold, 1 whetstone", CS_EQUIP_REINFORCE, new Req_Equip_Reinforce
        {
            mItemIdx = young, mListMaterial = [Stack(Whetstone)], mUseGameMoney = 200
        });
        Takes<Res_Equip_UpgradeStar>("2000 gold, 10 powder", CS_EQUIP_UPGRADE_STAR, new Req_Equip_UpgradeStar
        {
            mItemIdx = leg, mMaterialItemIdx = Stack(Powder), mMaterialCnt = 10, mUseGameMoney = 2000
        });
        Takes<Res_Equip_Reforge>("800 gold, 3 powder", CS_EQUIP_REFORGE, new Req_Equip_Reforge
        {
            mItemIdx = head, mMaterialItemIdx = Stack(Powder), mUseGameMoney = 800
        });
        Takes<Res_Equip_ResetSubability>("50 ruby, 1 thought", CS_EQUIP_RESET_SUBABILITY, new Req_Equip_ResetSubability
        {
            mItemIdx = head, mMaterialItemIdx = Stack(SecondThought), mUseRuby = 50
        });
        Takes<Res_Equip_TransReinforce>("700 gold, 1 gear", CS_EQUIP_TRANS_REINFORCE, new Req_Equip_TransReinforce
        {
            mItemIdx1 = head, mItemIdx2 = twin, mUseGameMoney = 700
        });
        // two go, and one comes
        Takes<Res_Equip_Compose>("1000 gold, 1 gear", CS_EQUIP_COMPOSE, new Req_Equip_Compose
        {
            mItemIdx1 = Grown(MINORPARTS.CHEST, 1), mItemIdx2 = Grown(MINORPARTS.CHEST, 1), mUseGameMoney = 1000
        });
        // The request carries no gold amount, so the 3000 is the server's own price.
        Takes<Res_Skill_Upgrade>("3000 gold, 5 spirit", CS_SKILL_UPGRADE, new Req_Skill_Upgrade
        {
            mSkillID = Skill, mMaterialIdx = Stack(Spirit)
        });
        Takes<Res_Mask_Upgrade>("1000 gold, 10 shard", CS_MASK_UPGRADE, new Req_Mask_Upgrade
        {
            mMaskID = Mask, mSpriteItemIdx = Stack(Shard)
        });
        Takes<Res_Item_UseGacha>("2 ticket", CS_ITEM_USE_GACHA, new Req_Item_UseGacha
        {
            mGachaItemIdx = Stack(BoxTicket), mUseGacha = 2
        });
        // The slot that this fills is a gain and stays out of the comparison.
        Takes<Res_Chestbox_Assign>("1 chest", CS_CHESTBOX_ASSIGN, new Req_Chestbox_Assign { mChestboxItemID = Chest });
        // The chest needs time before it opens, so the clock moves on by a day.
        trial.Now = trial.Now.AddDays(1);
        Takes<Res_Chestbox_Open>("1 slot", CS_CHESTBOX_OPEN, new Req_Chestbox_Open());
        // The young piece is sold last because the reinforcement at the top needs it.
        Takes<Res_Item_Sell>("1 gear", CS_ITEM_SELL, new Req_Item_Sell
        {
            mSellItem = [new() { mItemIdx = young, mCount = 1 }]
        });
    }

    [Fact]
    public void A_locked_piece_is_not_sold()
    {
        long piece = Grown(MINORPARTS.HEAD, 1);
        var sale = new Req_Item_Sell { mSellItem = [new() { mItemIdx = piece, mCount = 1 }] };
        trial.Ask<Res_Item_Lock>(CS_ITEM_LOCK, new Req_Item_Lock { mItemIdx = piece, mLock = 1 });
        Assert.Null(trial.Ask<Res_Item_Sell>(CS_ITEM_SELL, sale));
        // Without mLock the value is 0, which unlocks the piece. The same sale then succeeds, so
        // the lock was what stopped it.
        trial.Ask<Res_Item_Lock>(CS_ITEM_LOCK, new Req_Item_Lock { mItemIdx = piece });
        Assert.NotNull(trial.Ask<Res_Item_Sell>(CS_ITEM_SELL, sale));
    }
}
