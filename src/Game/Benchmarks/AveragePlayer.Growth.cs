/*
 * Spends what a simulated player has earned, through two rounds of requests: Shop buys packages,
 * boxes and clothes, and Outfit equips, improves and finally sells. Both read the tables in data
 * and the state in player, and send their wishes with Ask, where a null answer means that the step
 * didn't succeed and usually ends a loop or skips what depends on it. Outfit's order matters:
 * Dress settles what is worn, and composing, feeding, rerolling and transferring start from the
 * worn pieces. The field doing names the step at hand, and hasDrawn carries over from one Shop to
 * the next.
 */
using Brightmere.GameData;
using Brightmere.Rules;
using quorvane_netmodule;
using static Brightmere.Protocol.MSG_ID;

namespace Brightmere.Game;

sealed partial class AveragePlayer
{
    /// <summary>
    /// Product numbers of the shop. Moons is only a base to which the month is added, and
    /// ShortOfGold is no product but an amount of gold.
    /// </summary>
    const int WonderBox = 30000002, TenWonderBoxes = 30000004, WishingBoard = 30000099,
        RubyCalendar = 30000103, FriendlyFeathers = 30000303,
        PowderForTopaz = 30000401, RubiesForTopaz = 30000102,
        FirstSteps = 30000501, LongStrides = 30000502, SuddenGold = 30000503, Moons = 30000600, ShortOfGold = 10_000;

    /// <summary>Free boxes and doors first, then what pays later, clothes, and luck.</summary>
    void Shop()
    {
        doing = "shop";
        // A price of 0 asks for the free draw. The result is ignored, so a refusal doesn't stop
        // the rest of the round.
        Draw(WonderBox, 0);
        var board = data.GetShopData(WishingBoard)!;
        if (player.SecondsToFree(board) == 0)
        {
            var shown = Ask<Res_Shop_GetPersonGachaInfo>(CS_SHOP_GET_PERSON_GACHA_INFO,
                new Req_Shop_GetPersonGachaInfo { mPersonGachaID = WishingBoard })!;
            // Takes the lowest closed door: with 0, 1 and 3 open it is 2. First counts on at least
            // one of the 100 being closed.
            short door = (short)Enumerable.Range(0, 100)
                .First(door => !shown.mPeekItemList.Exists(open => open.mSlotID == door));
            Ask<Res_Shop_BuyPersonGachaItem>(CS_SHOP_BUY_PERSON_GACHA_ITEM,
                new Req_Shop_BuyPersonGachaItem { mPersonGachaID = WishingBoard, mBuySlotID = [door] });
        }
        // Only a failed purchase ends this loop, so Buy has to give false once no more can be had.
        while (Buy(FriendlyFeathers)) { }
        Buy(RubyCalendar);
        // No stack of powder counts as 0. Both sides are read again before each purchase: with 12
        // in the bag and 30 needed, buying goes on until there are 30 or a purchase fails.
        while ((player.Bag.OfKind(Ids.MeteorPowder)?.mCnt ?? 0) < PowderForNext && Buy(PowderForTopaz)) { }
        // Holds back until LeftOf gives 0 for the calendar, so these purchases can't come before
        // it.
        if (player.LeftOf(data.GetShopData(RubyCalendar)!) == 0) while (Buy(RubiesForTopaz)) { }
        // The product changes with the month of the simulated world: March asks for 30000603.
        Buy(Moons + trial.World.Date.Month);
        if (player.Purse.Gold < ShortOfGold) Buy(SuddenGold);
        if (player.Level >= 10) Buy(FirstSteps);
        if (player.Level >= 30) Buy(LongStrides);
        // clothes and luck by turns
        if (hasDrawn && NextCostume is { } costume) hasDrawn = !BuyCostume(costume);
        else hasDrawn = Draw(TenWonderBoxes, data.GetShopData(TenWonderBoxes)!.PriceValue);
    }

    /// <summary>Whether he has drawn boxes since he bought clothes.</summary>
    bool hasDrawn = true;

    /// <summary>The cheapest that he hasn't got and has the gold for.</summary>
    CostumeData? NextCostume => data._costumeDataTable.Where(
        row => row.Limit_CharacterClass == player.Class && row.StructPRICEGROUP[0].Currency == CURRENCY.RUBY
            && !player.Hero.Costumes.Contains(row.Index)
            && row.StructPRICEGROUP[1..].All(price => price.PriceValue <= player.Purse.Gold))
        .MinBy(row => row.StructPRICEGROUP[0].PriceValue);

    /// <summary>
    /// Gives true only after a purchase; Shop then clears hasDrawn and turns to boxes until a draw
    /// succeeds. After a refusal hasDrawn stays set, and clothes are tried again at the next visit.
    /// </summary>
    bool BuyCostume(CostumeData costume)
    {
        doing = "costumes";
        // NextCostume compares only the prices after the first with the gold, not the ruby price,
        // so this may well be refused. Unused price entries, those of currency NONE, are left out
        // of the payment.
        if (Ask<Res_Costume_Buy>(CS_COSTUME_BUY, new Req_Costume_Buy
        {
            mBuyCostumeID = costume.Index,
            mListMoney = [.. costume.StructPRICEGROUP.Where(price => price.Currency != CURRENCY.NONE)
                .Select(price => new Costume_Buy_MoneyInfo
                { mMoneyType = (int)price.Currency, mUseMoney = price.PriceValue })]
        }) is null) return false;
        // Chooses among all costumes owned, by the first main ability, so the one just bought
        // isn't necessarily the one put on.
        var best = player.Hero.Costumes.MaxBy(
            owned => data.GetCostumeData(owned)!.StructMAINABILITYGROUP[0].MainAbility_Value);
        Ask<Res_Costume_Use>(CS_COSTUME_USE, new Req_Costume_Use { mUseCostumeID = best, mCostumeVisable = 1 });
        doing = "shop";
        return true;
    }

    /// <summary>
    /// Pays the price and currency of the shop table. A product without a row gives false and sends
    /// nothing, which also ends the loops in Shop.
    /// </summary>
    bool Buy(int product) =>
        data.GetShopData(product) is { } row && Ask<Res_Shop_BuyPackageItem>(CS_SHOP_BUY_PACKAGE_ITEM,
            new Req_Shop_BuyPackageItem
            {
                mBuyItemID = product, mMoneyType = (byte)row.Currency, mPrice = row.PriceValue
            }) is not null;

    /// <summary>
    /// The price comes from the caller, because the same box can be free, and counts as rubies
    /// whatever the table's currency. The box must have a row in the shop table.
    /// </summary>
    bool Draw(int box, int price) => Ask<Res_Shop_BuyGachaItem>(CS_SHOP_BUY_GACHA_ITEM, new Req_Shop_BuyGachaItem
    {
        mBuyItemID = box, mBuyCount = (short)data.GetShopData(box)!.BuyCount,
        mMoneyType = (byte)CURRENCY.RUBY, mPrice = price
    }) is not null;

    /// <summary>So many whetstones are enough for a while.</summary>
    const int ForAPiece = 10;

    /// <summary>
    /// Counts single stones over all stacks: stacks of 4 and 7 make 11.
    /// </summary>
    int Whetstones => player.Bag.Stacks.Sum(stack => IsWhetstone(stack.mID) ? stack.mCnt : 0);
    bool IsWhetstone(int item) => data.GetMaterialItemData(item) is { ItemType: ITEMTYPE.ENHANCESTONE };

    /// <summary>Wears the best of everything and makes it better, then sells what is left over.</summary>
    void Outfit()
    {
        doing = "merchant";
        // No answer counts as no offers. Gold is read anew for each offer: with 10,000 the price
        // must stay below 2,500. The limit on whetstones is checked before the purchase, so one
        // offer may carry the stock past it.
        foreach (var offer in Ask<Res_WanderShop_ViewStatusInfo>(CS_WANDER_SHOP_VIEW_STATUS_INFO)?.mListShopItem ?? [])
            if (offer.mItemCount > 0 && offer.mMoneyType == 2 && offer.mPrice < player.Purse.Gold / 4
                && (!IsWhetstone(offer.mItemID) || Whetstones < ForAPiece))
                Ask<Res_WanderShop_BuyItem>(CS_WANDER_SHOP_BUY_ITEM,
                    new Req_WanderShop_BuyItem { mShopItemSlotID = offer.mSlotID });
        Dress();
        RaiseSkills();
        RaiseMasks();
        Compose();
        RenewSets();
        // what lags behind comes first
        foreach (var worn in player.WornPieces.Select(player.Join).OrderBy(piece => piece.EnhanceLevel).ToList())
            Improve(worn.ItemIdx);
        // Comes after all improving, since both steps demand stars or levels that Improve may just
        // have added. The list is a copy, as the requests may change the gear during the loop.
        foreach (var worn in player.WornPieces.Select(player.Join).ToList()) { Reroll(worn); Transfer(worn); }
        Sell(least: 30);
    }

    /// <summary>
    /// The limit decides whether to sell, not how much to keep: with 30, thirty spare pieces all
    /// stay, but thirty-one are all sold. With the default of 0 an empty list still sends no
    /// request.
    /// </summary>
    void Sell(int least = 0)
    {
        doing = "sales";
        // Pieces in planned are kept like worn ones.
        var rest = player.Gear.Pieces
            .Where(piece => !player.Hero.Wears(piece.mIdx) && !planned.Contains(piece.mIdx)).ToList();
        if (rest.Count > least) Ask<Res_Item_Sell>(CS_ITEM_SELL,
            new Req_Item_Sell
            {
                mSellItem = [.. rest.Select(piece => new SellItem { mItemIdx = piece.mIdx, mCount = 1 })]
            });
    }

    /// <summary>The best main value goes on; pieces that have all stars wait for <see cref="RenewSets"/>.</summary>
    void Dress()
    {
        foreach (var part in player.Gear.Pieces.Select(player.Join)
            .GroupBy(piece => piece.ItemData.MinorParts).ToList())
        {
            // The value of the part's enum is also the index of its slot.
            long worn = player.Hero.Worn.mEquipItem[(int)part.Key];
            // A worn piece with all stars stays, even if another has a better main value. An empty
            // slot finds no piece and goes on to be filled.
            if (player.Gear.Find(worn) is { } piece && player.Join(piece) is { } old
                && old.StarLevel == old.MaxStarGrade) continue;
            // The group includes the worn piece; if that is the best, Wear sends nothing.
            Wear(part.MaxBy(piece => piece.MainAbilityValue)!);
        }
    }

    /// <summary>
    /// Sends nothing when the piece is already in its slot, and makes a note only after success.
    /// </summary>
    void Wear(EquipItem_Client piece)
    {
        int slot = (int)piece.ItemData.MinorParts;
        if (player.Hero.Worn.mEquipItem[slot] != piece.ItemIdx && Ask<Res_Preset_InstallEquip>(CS_PRESET_INSTALL_EQUIP,
            new Req_Preset_InstallEquip { mSlotID = (byte)slot, mEquipItemIdx = piece.ItemIdx }) is not null)
            Note(Worn, piece.ItemIdx);
    }

    /// <summary>The newest skills that hurt are put to use, and all grow.</summary>
    void RaiseSkills()
    {
        doing = "skills";
        foreach (int skill in player.Hero.Skills.ToList())
        {
            // A skill is looked up as an active one first, then as a passive one; 0 stands for
            // neither.
            int spirit = data.GetActiveSkillData(skill)?.SpiritIndex
                ?? data.GetPassiveSkillData(skill)?.SpiritIndex ?? 0;
            if (player.Bag.OfKind(spirit) is { } spirits) Ask<Res_Skill_Upgrade>(CS_SKILL_UPGRADE,
                new Req_Skill_Upgrade { mSkillID = skill, mMaterialIdx = spirits.mIdx });
        }
        Choose(1, player.Hero.Worn.mActiveSkillID, player.Hero.Skills.FindAll(Hurts));
        Choose(0, player.Hero.Worn.mPassiveSkillID, player.Hero.Skills.FindAll(data.IsPassiveSkillData));

        // A skill without damage of its own still counts if the object it refers to does damage. A
        // missing object compares as false.
        bool Hurts(int skill) => data.GetActiveSkillData(skill) is { } row
            && (row.SkillDmgRate[0] > 0 || data.GetSkillObjectData(row.SkillObjectIndex)?.SkillObjectDmgRate > 0);

        // Fills the slots from the end of the list, which is taken to hold the newest: with 11, 12
        // and 15 known and two slots, the first gets 15 and the second 12. Slots beyond the known
        // skills stay as they are, and correct ones cost no request.
        void Choose(byte type, int[] slots, List<int> known)
        {
            for (byte slot = 0; slot < Math.Min(slots.Length, known.Count); slot++)
                if (slots[slot] != known[^(slot + 1)])
                    Ask<Res_Preset_InstallSkill>(CS_PRESET_INSTALL_SKILL,
                        new Req_Preset_InstallSkill
                        {
                            mSkillType = type, mSlotID = slot, mSkillID = known[^(slot + 1)]
                        });
        }
    }

    void RaiseMasks()
    {
        doing = "masks";
        foreach (int mask in player.Hero.Masks.ToList())
            if (player.Bag.OfKind(data.GetMaskItemData(mask)!.MaterialIndex) is { } shards)
                Ask<Res_Mask_Upgrade>(CS_MASK_UPGRADE,
                    new Req_Mask_Upgrade { mMaskID = mask, mSpriteItemIdx = shards.mIdx });
        // MaxBy throws on an empty list of numbers, so this return has to come before it.
        if (player.Hero.Masks.Count == 0) return;
        int best = player.Hero.Masks.MaxBy(
            mask => data.GetMaskItemData(mask)!.StructMAINABILITYGROUP[0].MainAbility_Value);
        if (best != player.Hero.Mask)
            Ask<ResBase>(CS_PRESET_INSTALL_MASK, new Req_Preset_InstallMask { mMaskID = best });
    }

    int Formula(FORMULA formula) => (int)data.GetFormulaValue(formula);

    /// <summary>Two spare pieces, at most a star short of what is worn there, become one that may be better.</summary>
    void Compose()
    {
        doing = "composing";
        int level = Formula(FORMULA.ENABLECOMPOSE_ENHANCELVMIN);
        foreach (var worn in player.WornPieces.Select(player.Join).OrderBy(piece => piece.StarLevel).ToList())
        {
            // For a worn piece of 4 stars this takes spares of 3 or more that can still gain one.
            // Those of the highest level come first, as they need the least feeding.
            var spare = player.Gear.Pieces.Where(piece => !player.Hero.Wears(piece.mIdx)).Select(player.Join)
                .Where(piece => piece.ItemData.MajorParts == worn.ItemData.MajorParts)
                .Where(piece => piece.StarLevel >= worn.StarLevel - 1 && piece.StarLevel < piece.MaxStarGrade)
                .OrderByDescending(piece => piece.EnhanceLevel).ToList();
            // Only the first has to fit the very slot; the second needs just the same major part
            // and as many stars as the first.
            if (spare.Find(piece => piece.ItemData.MinorParts == worn.ItemData.MinorParts) is not { } first) continue;
            if (spare.Find(piece => piece != first && piece.StarLevel == first.StarLevel) is not { } second) continue;
            int price = GearGrowth.ComposeCost(first.StarLevel, data);
            // At most a quarter of the gold: a price of 3,000 needs 12,000. Otherwise the next
            // worn piece gets its chance.
            if (price > player.Purse.Gold / 4) continue;
            // Feed eats only pieces with fewer stars than its target, so of these two equals
            // neither is eaten for the other.
            Feed(first, level);
            Feed(second, level);
            // Feed may stop short of the level for want of food or gold, so both are checked
            // again.
            if (Math.Min(first.EnhanceLevel, second.EnhanceLevel) >= level) Ask<Res_Equip_Compose>(CS_EQUIP_COMPOSE,
                new Req_Equip_Compose { mItemIdx1 = first.ItemIdx, mItemIdx2 = second.ItemIdx, mUseGameMoney = price });
            break; // one a visit: what is worn needs the whetstones too
        }
        Dress();
    }

    /// <summary>Spends a ticket on a worn piece of many stars when it can lock all good rolls.</summary>
    void Reroll(EquipItem_Client worn)
    {
        doing = "rerolling";
        // With a maximum of 6 stars, pieces of 5 and 6 go on.
        if (worn.StarLevel < worn.MaxStarGrade - 1) return;
        var ticket = player.Bag.Stacks.Find(stack =>
            data.GetMaterialItemData(stack.mID) is { ItemType: ITEMTYPE.OPTIONTICKET });
        var good = Enumerable.Range(0, worn.RandomSubAbilityCount).Where(worn.IsGoodRandomSubAbility).ToList();
        if (ticket is null || good.Count == worn.RandomSubAbilityCount) return;
        int locks = GearGrowth.KeptRolls(GlobalFunction.GetItemStarLevel(ticket.mID), data);
        int price = GearGrowth.RollCost(worn.StarLevel, data);
        // With three good rolls and a ticket that locks two, nothing is sent, since a good roll
        // would be at stake.
        if (good.Count <= locks) Ask<Res_Equip_ResetSubability>(CS_EQUIP_RESET_SUBABILITY, new Req_Equip_ResetSubability
        {
            mItemIdx = worn.ItemIdx, mMaterialItemIdx = ticket.mIdx, mUseRuby = price,
            mLockSlot = [.. good.Select(slot => (byte)slot)]
        });
    }

    void Transfer(EquipItem_Client worn)
    {
        doing = "transfer";
        if (worn.StarLevel < worn.MaxStarGrade || worn.EnhanceLevel < worn.EnhanceMaxLevel) return;
        int price = Formula(FORMULA.EXTENSIONCOST_GOLD);
        // The price may take no more than a quarter of the gold.
        if (player.Purse.Gold < 4 * price) return;
        // The twin must be the very same item, not just one for the same slot, and not worn.
        if (player.Gear.Pieces.Find(piece => piece.mID == worn.ItemID && !player.Hero.Wears(piece.mIdx)) is { } twin)
            Ask<Res_Equip_TransReinforce>(CS_EQUIP_TRANS_REINFORCE, new Req_Equip_TransReinforce
            { mItemIdx1 = worn.ItemIdx, mItemIdx2 = twin.mIdx, mUseGameMoney = price });
    }

    /// <summary>Feeds a piece with whetstones and small pieces up to a level.</summary>
    void Feed(EquipItem_Client target, int level)
    {
        // Ends at the level, or earlier when food runs out, the price is too high or the request
        // fails. Callers that need the level must check it afterwards.
        while (target.EnhanceLevel < level)
        {
            // Turns stacks into single stones, so a stack of 3 gives its index three times and the
            // request names it once per stone.
            var stones = player.Bag.Stacks.Where(stack => IsWhetstone(stack.mID))
                .SelectMany(stack => Enumerable.Repeat(
                    (Index: stack.mIdx, Star: GlobalFunction.GetItemStarLevel(stack.mID)), stack.mCnt));
            // Pieces go before stones, five at most a meal: two small pieces and a stack of four
            // give two pieces and three stones.
            var food = player.Gear.Pieces.Where(piece => !player.Hero.Wears(piece.mIdx)).Select(player.Join)
                .Where(piece => piece.ItemData.MajorParts == target.ItemData.MajorParts)
                .Where(piece => piece.StarLevel < target.StarLevel && piece.EnhanceLevel < 2)
                .Select(piece => (Index: piece.ItemIdx, Star: piece.StarLevel)).Concat(stones).Take(5).ToList();
            int price = food.Sum(piece => GearGrowth.CostOf(piece.Star, data));
            // A meal dearer than half the gold ends the feeding; no smaller one is tried.
            if (food.Count == 0 || price > player.Purse.Gold / 2) break;
            var meal = new Req_Equip_Reinforce
            {
                mItemIdx = target.ItemIdx, mUseGameMoney = price, mListMaterial = [.. food.Select(piece => piece.Index)]
            };
            if (Ask<Res_Equip_Reinforce>(CS_EQUIP_REINFORCE, meal) is null) break;
        }
    }

    /// <summary>What the dearest next star or reforging of what he wears takes.</summary>
    int PowderForNext => player.WornPieces.Select(player.Join).Select(piece => piece.StarLevel < piece.MaxStarGrade
        ? piece.ItemData.NeedMeteorPowder
        : data.GetReforgeData(piece.ItemInfo.mReforgeID + 1)?.NeedMeteorPowder ?? 0).DefaultIfEmpty().Max();

    /// <summary>Adds stars to a worn piece as soon as the forge does, feeds it as far as it goes,
    /// and reforges it.</summary>
    void Improve(long worn)
    {
        doing = "equipment";
        int level = Formula(FORMULA.ENABLESTARUP_ENHANCELVMIN);
        EquipItem_Client target;
        // Joins the piece anew each round, so that the stars and level after an upgrade are what
        // the conditions see.
        do Feed(target = player.Join(player.Gear.Find(worn)!), level);
        // The request comes last, so it is sent only with a star to gain, the level reached and
        // powder in the bag. The cost is that of the star to come: a piece of 4 pays for the
        // fifth.
        while (target.StarLevel < target.MaxStarGrade && target.EnhanceLevel >= level
            && player.Bag.OfKind(target.ItemData.MeteorPowderIndex) is { } powder
            && Ask<Res_Equip_UpgradeStar>(CS_EQUIP_UPGRADE_STAR, new Req_Equip_UpgradeStar
            {
                mItemIdx = worn, mMaterialItemIdx = powder.mIdx,
                mUseGameMoney = GearGrowth.StarCost(target.StarLevel + 1, data)
            }) is not null);
        // Waits until no further star can be had for now; up to then the forge's minimum level is
        // enough.
        Feed(target, target.EnhanceMaxLevel);
        // Reforging needs all stars, powder and a row for the next step: a piece at reforge 2
        // looks up 3, and a missing row means that there is no further step.
        if (target.StarLevel == target.MaxStarGrade
            && player.Bag.OfKind(target.ItemData.MeteorPowderIndex) is { } rest
            && data.GetReforgeData(target.ItemInfo.mReforgeID + 1) is { } next)
            Ask<Res_Equip_Reforge>(CS_EQUIP_REFORGE, new Req_Equip_Reforge
            { mItemIdx = worn, mMaterialItemIdx = rest.mIdx, mUseGameMoney = next.Reforge_Cost });
    }
}
