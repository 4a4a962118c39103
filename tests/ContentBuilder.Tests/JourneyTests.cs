/*
 * Sends a hero's requests to a Trial and reads the replies; a null reply counts as a refusal. The
 * tables are shared by the test collection, while the trial, with its fixed seed, belongs to a
 * single test and is disposed after it. Time passes only where a test moves trial.Now. Some tests
 * also change the hero directly, to clear his belongings or to set his money or experience, before
 * they send the next request.
 */
using Brightmere.GameData;
using Brightmere.Server;
using Brightmere.Server.State;
using quorvane_netmodule;
using static Brightmere.Protocol.MSG_ID;

namespace Brightmere.ContentBuilder.Tests;

/// <summary>Plays the authored world under the server's own rules: from the first spot to the last,
/// with whatever lies open.</summary>
[Collection("authored tables")]
public sealed class JourneyTests : IDisposable
{
    readonly DataMgr data;
    readonly Trial trial;
    readonly Player hero;

    public JourneyTests(AuthoredTables tables)
    {
        data = tables.Data;
        trial = new(data, data._pcDataTable[0].Index, seed: 5);
        hero = trial.Player;
    }

    public void Dispose() => trial.Dispose();

    [Fact]
    public void Every_spot_can_be_reached_and_every_quest_finished()
    {
        var finished = new HashSet<int>();
        // Ends when NextSpot finds neither an unwon spot nor an accepted quest with an open goal.
        // A victory may open further spots and quests, so the choice is made anew each round.
        while (NextSpot() is { } next)
        {
            // Drops the pieces gathered so far, so that they don't pile up over the many battles.
            hero.Gear.Pieces.Clear();
            trial.Now = trial.Now.AddHours(6);
            int stage = next.mStageID;
            var start = trial.Ask<Res_Stage_StartGame>(CS_STAGE_START_GAME, next);
            Assert.True(start is not null, $"{next.mSpotID} can't be started");
            // The 100 seconds that pass on the trial's clock match the 100_000 reported as
            // mClearTime, in thousandths.
            trial.Now = trial.Now.AddSeconds(100);
            var end = trial.Ask<Res_Stage_EndGame>(CS_STAGE_END_GAME,
                new Req_Stage_EndGame
                {
                    mStageID = stage, mClearTime = 100_000, mListGainItem = [.. start.mlistDropItem],
                    mComboClear = 1, mComboCount = 999
                });
            Assert.True(end is not null, $"{next.mSpotID} can't be ended");
            // A refused reward isn't an error here. The quest just stays out of finished, and the
            // last assertion names it if no later battle completes it.
            foreach (int quest in end.mListClearQuest)
                if (trial.Ask<Res_Quest_Reward>(CS_QUEST_REWARD, new Req_Quest_Reward { mQuestID = quest }) is not null)
                    finished.Add(quest);
        }
        // The loop has left no known spot unwon, so what remains to be found are spots that never
        // entered the journey.
        Assert.Empty(data._spotDataTable.Where(
            spot => spot.SpotType is not (SPOTTYPE.CITY or SPOTTYPE.TUTORIAL) && hero.Journey.Spot(spot.Index) is null)
            .Select(spot => spot.Index));
        Assert.Empty(data._questDataTable.Where(
            quest => quest.QuestGrade != QUESTGRADE.SEARCH && !finished.Contains(quest.Index))
            .Select(quest => quest.Index));
    }

    /// <summary>Takes every quest on offer, then names a spot that wasn't won yet,
    /// or one that a quest wants to see won again.</summary>
    Req_Stage_StartGame? NextSpot()
    {
        // Asks for each quest and ignores refusals, which leaves it to the server to decide which
        // ones are on offer.
        foreach (var quest in data._questDataTable.Where(quest => quest.QuestGrade != QUESTGRADE.SEARCH))
            trial.Ask<Res_Quest_Accept>(CS_QUEST_ACCEPT, new Req_Quest_Accept { mQuestID = quest.Index });
        // A clear level of 0 marks a spot that is open but not won. Such spots come before quests.
        if (hero.Journey.Spots.Find(spot => spot.mClearLevel == 0) is { mSpotID: var place })
            return new() { mSpotID = place, mStageID = data.GetSpotData(place)!.MainStageIndex };
        // With no unwon spot left, looks for a goal of an accepted quest whose stage isn't cleared
        // for it yet and whose spot is open. The request carries the quest's number; null means
        // that nothing is left to do.
        return hero.Journey.Quests.Where(quest => quest.mStatus == Journey.Accepted)
            .SelectMany(quest => data.GetQuestData(quest.mQuestID)!.StructOBJECTIVE.Where(goal =>
                goal.ObjectiveStageIndex != 0 && !quest.mClearStageID.Contains(goal.ObjectiveStageIndex)
                && hero.Journey.Spot(goal.ObjectiveSpotIndex) is not null)
                .Select(goal => new Req_Stage_StartGame
                {
                    mSpotID = goal.ObjectiveSpotIndex, mStageID = goal.ObjectiveStageIndex, mQuestID = quest.mQuestID
                }))
            .FirstOrDefault();
    }

    /// <summary>Each reward names something that a player can hold: giving it would fail otherwise.</summary>
    [Fact]
    public void Everything_that_can_be_won_or_bought_can_be_given()
    {
        // A pocket is drawn from by chance, so 30 draws give its rarer finds an opportunity to
        // come up. Nothing is asserted in these loops: an exception fails the test.
        foreach (var pocket in data._itemPocketDataTable)
            for (int i = 0; i < 30; i++) new Gains(hero).Pocket(pocket.Index);
        foreach (var goal in trial.World.Goals.All)
            foreach (var (type, index, amount) in goal.Rewards) new Gains(hero).Reward(type, index, amount);
        foreach (var day in data._eventDataTable)
            foreach (var gift in day.StructREWARDGROUP)
                new Gains(hero).Reward(gift.RewardType, gift.RewardIndex.ForClass(hero.Class), gift.Amount);
        foreach (var floor in data._infiniteTowerDataTable)
            new Gains(hero).Item(floor.ClearRewardItem_Index, floor.ClearRewardItem_Count);
        foreach (var cave in data._dungeonDataTable)
            new Gains(hero).Reward(cave.ClearReward_Type, cave.ClearRewardItem_Index, cave.ClearRewardItem_Count);
        foreach (var prize in data._shopRandomBoardDataTable)
            new Gains(hero).Product(prize.ProductType, prize.ProductIndex, prize.Amount);
        foreach (var cart in data._merchantDataTable)
            foreach (var offer in cart.StructPRODUCTGROUP) new Gains(hero).Item(offer.ItemIndex, offer.Amount);

        // Gets rid of the heap of things given above before the buying starts.
        hero.Gear.Pieces.Clear();
        hero.Bag.Stacks.Clear();
        trial.Keep();
        foreach (var offer in trial.Ask<Res_Shop_GetPackageItemInfo>(CS_SHOP_GET_PACKAGE_ITEM_INFO)!.mPackageList)
        {
            var product = data.GetShopData(offer.mShopItemID)!;
            // Offers without a currency, or paid for by watching ads, have no price to put in the
            // purse.
            if (product.Currency is CURRENCY.NONE or CURRENCY.ADS) continue;
            // Of returns a reference, so this writes into the purse itself. The hero holds exactly
            // the price, and a server that charged more would refuse him.
            hero.Purse.Of(product.Currency) = product.PriceValue;
            // Random boxes are bought with a message of their own that also carries a count. Both
            // replies derive from ResBase, so one null check serves for both.
            ResBase? bought = product.SellingType == SELLINGTYPE.EVENTRANDOMBOX
                ? trial.Ask<Res_Shop_BuyGachaItem>(CS_SHOP_BUY_GACHA_ITEM, new Req_Shop_BuyGachaItem
                {
                    mBuyItemID = offer.mShopItemID, mBuyCount = (short)product.BuyCount,
                    mMoneyType = offer.mMoneyType, mPrice = offer.mRealPrice
                })
                : trial.Ask<Res_Shop_BuyPackageItem>(CS_SHOP_BUY_PACKAGE_ITEM, new Req_Shop_BuyPackageItem
                { mBuyItemID = offer.mShopItemID, mMoneyType = offer.mMoneyType, mPrice = offer.mRealPrice });
            Assert.True(bought is not null, $"{offer.mShopItemID} can't be bought");
        }
    }

    [Fact]
    public void One_offer_a_day_opens_over_the_shop_and_a_new_level_brings_its_own()
    {
        var offers = new List<SELLINGTYPE>();
        // The clock moves on after each look at the shop, and the three days must bring three
        // different kinds of offer.
        for (int day = 0; day < 3; day++, trial.Now = trial.Now.AddDays(1)) offers.Add(Today());
        Assert.Equal(3, offers.Distinct().Count());
        foreach (int level in (int[])[10, 11])
        {
            // Gives the hero just the experience at which the level begins. No day passes between
            // 10 and 11, so the growth pack has to come from the new level.
            hero.Hero.Experience = data.GetExpData(level)!.Accumulate_EXP;
            trial.Keep();
            Assert.Equal(level, hero.Level);
            Assert.Equal(SELLINGTYPE.GROWTHPACK, Today());
        }

        // Assert.Single both demands that exactly one of the city's products is of these three
        // kinds and returns that kind.
        SELLINGTYPE Today() =>
            Assert.Single(trial.Ask<Res_General_GetCityInfo>(CS_GENERAL_GET_CITY_INFO)!.mListShopID
                .Select(product => data.GetShopData(product)!.SellingType), selling => selling
                    is SELLINGTYPE.GROWTHPACK or SELLINGTYPE.GROWTHPACK_2 or SELLINGTYPE.LIMITEDEDITION);
    }
}
