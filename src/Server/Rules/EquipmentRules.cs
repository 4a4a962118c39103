using Brightmere.Rules;

namespace Brightmere.Server.Rules;

/// <summary>All ways in which a piece of equipment grows. Prices are the server's own;
/// a player who saw another one is refused.</summary>
static class EquipmentRules
{
    public static void Add(RuleBook book)
    {
        book.Ask<Req_Equip_GetList, Res_Equip_GetList>(CS_EQUIP_GET_LIST, (visit, _, reply) =>
        {
            reply.mListEquip = visit.Player.Gear.Pieces;
            return ERR_OK;
        });
        book.On<Req_Equip_Reinforce, Res_Equip_Reinforce>(CS_EQUIP_REINFORCE, Enhance);
        book.On<Req_Equip_UpgradeStar, Res_Equip_UpgradeStar>(CS_EQUIP_UPGRADE_STAR, AddStar);
        book.On<Req_Equip_Reforge, Res_Equip_Reforge>(CS_EQUIP_REFORGE, Reforge);
        book.On<Req_Equip_ResetSubability, Res_Equip_ResetSubability>(CS_EQUIP_RESET_SUBABILITY, Reroll);
        book.On<Req_Equip_Compose, Res_Equip_Compose>(CS_EQUIP_COMPOSE, Compose);
        book.On<Req_Equip_TransReinforce, Res_Equip_TransReinforce>(CS_EQUIP_TRANS_REINFORCE, Extend);
    }

    static int Value(Visit visit, FORMULA formula) => (int)visit.Data.GetFormulaValue(formula);

    /// <summary>Feeds equipment and whetstones to a piece.</summary>
    static int Enhance(Visit visit, Req_Equip_Reinforce request, Res_Equip_Reinforce reply)
    {
        var (player, hero, bag) = (visit.Player, visit.Player.Hero, visit.Player.Bag);
        if (player.Gear.Find(request.mItemIdx) is not { } piece) return ERR_EQUIP_REINFORCE_NOT_EXIST_EQUIP_ITEM;
        var target = player.Join(piece);
        if (target.EnhanceLevel >= target.EnhanceMaxLevel) return ERR_EQUIP_REINFORCE_ALREADY_MAX_LEVEL;
        if (request.mListMaterial.Count == 0) return ERR_EQUIP_REINFORCE_NO_MATERIAL;
        if (request.mListMaterial.Count > Value(visit, FORMULA.ENHANCEMETERIALMAX))
            return ERR_EQUIP_REINFORCE_OVERFLOW_MATERIAL_ITEM;

        int experience = 0, cost = 0;
        foreach (long index in request.mListMaterial)
        {
            int star;
            if (player.Gear.Find(index) is { } food)
            {
                var fed = player.Join(food);
                if (food == piece) return ERR_EQUIP_REINFORCE_NO_DUAL_EQUIPMENT_MATERIAL;
                if (fed.ItemData.MajorParts != target.ItemData.MajorParts)
                    return ERR_EQUIP_REINFORCE_NO_EQUIPMENT_MATERIAL;
                if (hero.Wears(index)) return ERR_EQUIP_REINFORCE_USE_EQUIP_MATERIAL;
                if (fed.IsLock) return ERR_EQUIP_REINFORCE_MATERIAL_LOCKED;
                star = fed.StarLevel;
                experience += GearGrowth.ExperienceOf(fed, visit.Data);
                reply.mListMaterial.Add(new() { mIdx = index, mID = food.mID, mCnt = 0 });
                player.Drop(food);
            }
            else if (bag.Find(index) is { } stack)
            {
                if (visit.Data.GetMaterialItemData(stack.mID) is not { ItemType: ITEMTYPE.ENHANCESTONE } row)
                    return ERR_EQUIP_REINFORCE_NO_REINFORCE_MATERIAL;
                var stone = new MaterialItem_Client { ItemInfo = stack, ItemData = row };
                star = stone.StarLevel;
                experience += GearGrowth.ExperienceOf(stone, visit.Data);
                if (!reply.mListMaterial.Contains(stack)) reply.mListMaterial.Add(stack);
                bag.Take(stack, 1);
            }
            else
                return reply.mListMaterial.Find(spent => spent.mIdx == index) is not { } gone
                    ? ERR_EQUIP_REINFORCE_NOT_EXIST_MATERIAL : GlobalFunction.GetItemType(gone.mID)
                    == ITEMTYPE.EQUIPMENT ? ERR_EQUIP_REINFORCE_NO_DUAL_EQUIPMENT_MATERIAL
                        : ERR_EQUIP_REINFORCE_NOT_ENOUGH_MATERIAL;
            cost += GearGrowth.CostOf(star, visit.Data);
        }
        if (request.mUseGameMoney != cost) return ERR_EQUIP_REINFORCE_NO_MATCH_MONEY;
        player.Pay(CURRENCY.GOLD, cost, ERR_EQUIP_REINFORCE_NO_MONEY);
        int before = target.EnhanceLevel;
        piece.mExp = Math.Min(piece.mExp + experience,
            GlobalFunction.GetItemEnhanceExpByLevel(target.StarLevel, target.EnhanceMaxLevel, visit.Data));
        if (target.EnhanceLevel > before)
            player.Did(OBJECTTYPE.UPGRADE_EQUIP, target.EnhanceLevel - before,
                new About(OBJARGUMENT.UPGRADELEVEL, target.EnhanceLevel));
        reply.mItemIdx = piece.mIdx;
        reply.mItemID = piece.mID;
        reply.mItemExp = piece.mExp;
        reply.mGameMoney = player.Purse.Gold;
        return ERR_OK;
    }

    /// <summary>Meteor powder adds a star, which never weakens a piece. Only added abilities are rolled.</summary>
    static int AddStar(Visit visit, Req_Equip_UpgradeStar request, Res_Equip_UpgradeStar reply)
    {
        var player = visit.Player;
        if (player.Gear.Find(request.mItemIdx) is not { } piece) return ERR_EQUIP_UPGRADE_STAR_NOT_EXIST_EQUIP_ITEM;
        var target = player.Join(piece);
        var old = target.ItemData;
        if (old.StarGrade >= old.StarGrade_Max) return ERR_EQUIP_UPGRADE_STAR_MAX_STARGRADE;
        if (target.EnhanceLevel < Value(visit, FORMULA.ENABLESTARUP_ENHANCELVMIN))
            throw new Refusal(Refusal.BadRequest);
        if (visit.Data.GetEquipItemData(Ids.WithNextStar(piece.mID)) is not { } next)
            return ERR_EQUIP_UPGRADE_STAR_NOT_EXIST_EXCEL_DATA;
        int cost = GearGrowth.StarCost(next.StarGrade, visit.Data);
        if (request.mUseGameMoney != cost) return ERR_EQUIP_UPGRADE_STAR_NO_MATCH_UPGRADE_MONEY;
        var powder = player.Use(request.mMaterialItemIdx, old.MeteorPowderIndex, old.NeedMeteorPowder,
            ERR_EQUIP_UPGRADE_STAR_NOT_EXIST_MATERIAL_ITEM, ERR_EQUIP_UPGRADE_STAR_NOT_MATCH_MATERIAL_ITEM,
            ERR_EQUIP_UPGRADE_STAR_NOT_ENOUGH_MATERIAL_ITEM);
        player.Pay(CURRENCY.GOLD, cost, ERR_EQUIP_UPGRADE_STAR_NOT_ENOUNG_UPGRADE_MONEY);

        GearGrowth.AddStar(target, next, visit.Data);
        var kept = new List<byte>();
        for (byte slot = 0; slot < piece.mRandomAbilityID.Length; slot++)
            if (piece.mRandomAbilityID[slot] != 0) kept.Add(slot);
        player.RollOptions(piece, next, kept);
        player.Did(OBJECTTYPE.STARUP_EQUIP, 1, new About(OBJARGUMENT.STARGRADE, next.StarGrade));
        player.Did(OBJECTTYPE.SPENDMETEOR, old.NeedMeteorPowder);
        (reply.mRemainGameMoney, reply.mEquipInfo, reply.mMaterialInfo) = (player.Purse.Gold, piece, powder);
        return ERR_OK;
    }

    static int Reforge(Visit visit, Req_Equip_Reforge request, Res_Equip_Reforge reply)
    {
        var player = visit.Player;
        if (player.Gear.Find(request.mItemIdx) is not { } piece) return ERR_EQUIP_REFORGE_NOT_EXIST_EQUIP_ITEM;
        var target = player.Join(piece);
        if (target.StarLevel < GearGrowth.ReforgedFromStar
            || target.EnhanceLevel < Value(visit, FORMULA.ENABLEREFORGE_ENHANCELVMIN))
            throw new Refusal(Refusal.BadRequest);
        if (visit.Data.GetReforgeData(piece.mReforgeID) is not { } now) return ERR_EQUIP_REFORGE_NOT_EXIST_EXCEL_DATA;
        if (now.Level >= now.Max_Level || visit.Data.GetReforgeData(now.Index + 1) is not { } next)
            return ERR_EQUIP_REFORGE_NO_MORE_REFORGE;
        if (request.mUseGameMoney != next.Reforge_Cost) return ERR_EQUIP_REFORGE_INPUTDATA;
        var powder = player.Use(request.mMaterialItemIdx, next.MeteorPowderIndex, next.NeedMeteorPowder,
            ERR_EQUIP_REFORGE_NOT_EXIST_MATERIAL,
            ERR_EQUIP_REFORGE_NO_MATCH_MATERIAL, ERR_EQUIP_REFORGE_NOT_ENOUGH_MATERIAL);
        player.Pay(CURRENCY.GOLD, next.Reforge_Cost, ERR_EQUIP_REFORGE_NOT_ENOUGH_GAMEMONEY);
        piece.mReforgeID = next.Index;
        player.Did(OBJECTTYPE.REFORGE_EQ);
        player.Did(OBJECTTYPE.REFORGE_LV, 1, new About(OBJARGUMENT.TARGETLEVEL, next.Level));
        player.Did(OBJECTTYPE.SPENDMETEOR, next.NeedMeteorPowder);
        (reply.mRemainGameMoney, reply.mEquipInfo, reply.mMaterialInfo) = (player.Purse.Gold, piece, powder);
        return ERR_OK;
    }

    /// <summary>Rolls the random abilities anew. The better the material, the more of them can be kept.</summary>
    static int Reroll(Visit visit, Req_Equip_ResetSubability request, Res_Equip_ResetSubability reply)
    {
        var player = visit.Player;
        if (player.Gear.Find(request.mItemIdx) is not { } piece)
            return ERR_EQUIP_RESET_RANDOM_ABILITY_NOT_EXIST_EQUIP_ITEM;
        var target = player.Join(piece);
        int star;
        ItemInfo left;
        if (player.Gear.Find(request.mMaterialItemIdx) is { } spent)
        {
            var material = player.Join(spent);
            star = material.StarLevel;
            if (spent == piece || material.ItemData.MajorParts != target.ItemData.MajorParts
                || star is < 4 or > 6 || material.IsLock
                || player.Hero.Wears(spent.mIdx))
                return ERR_EQUIP_RESET_RANDOM_ABILITY_NO_RESET_MATERIAL;
            player.Drop(spent);
            left = new() { mIdx = spent.mIdx, mID = spent.mID, mCnt = 0 };
        }
        else if (player.Bag.Find(request.mMaterialItemIdx) is { } ticket)
        {
            if (visit.Data.GetMaterialItemData(ticket.mID)?.ItemType != ITEMTYPE.OPTIONTICKET)
                return ERR_EQUIP_RESET_RANDOM_ABILITY_NO_RESET_MATERIAL2;
            star = GlobalFunction.GetItemStarLevel(ticket.mID);
            player.Bag.Take(left = ticket, 1);
        }
        else return ERR_EQUIP_RESET_RANDOM_ABILITY_NOT_EXIST_MATERIAL_ITEM;

        if (request.mLockSlot.Distinct().Count() != request.mLockSlot.Count
            || request.mLockSlot.Count > GearGrowth.KeptRolls(star, visit.Data)
            || request.mLockSlot.Exists(slot => slot > 2))
            return ERR_EQUIP_RESET_RANDOM_ABILITY_OVER_HOLD_RANDOM_ABILITY;
        int cost = GearGrowth.RollCost(target.StarLevel, visit.Data);
        if (request.mUseRuby != cost) return ERR_EQUIP_RESET_RANDOM_ABILITY_INPUTDATA;
        player.Pay(CURRENCY.RUBY, cost, ERR_EQUIP_RESET_RANDOM_ABILITY_NOT_ENOUGH_MONEY);
        player.RollOptions(piece, target.ItemData, request.mLockSlot);
        (reply.mRemainRuby, reply.mEquipInfo, reply.mMaterialInfo) = (player.Purse.Ruby, piece, left);
        return ERR_OK;
    }

    /// <summary>Two pieces of one kind and star become a new one with a star more, for the slot of the first.</summary>
    static int Compose(Visit visit, Req_Equip_Compose request, Res_Equip_Compose reply)
    {
        var player = visit.Player;
        if (player.Gear.Find(request.mItemIdx1) is not { } first) return ERR_EQUIP_COMPOSE_NOT_EXIST_ITEM1;
        if (request.mItemIdx1 == request.mItemIdx2 || player.Gear.Find(request.mItemIdx2) is not { } second)
            return ERR_EQUIP_COMPOSE_NOT_EXIST_ITEM2;
        EquipItem_Client one = player.Join(first), two = player.Join(second);
        int level = Value(visit, FORMULA.ENABLECOMPOSE_ENHANCELVMIN), star = one.StarLevel;
        if (two.StarLevel != star) return ERR_EQUIP_COMPOSE_NO_MATCH_STAR_LEVEL;
        if (two.ItemData.MajorParts != one.ItemData.MajorParts) return ERR_EQUIP_COMPOSE_NO_MATCH_PARTS;
        if (one.EnhanceLevel < level) return ERR_EQUIP_COMPOSE_NO_MAX_LEVEL_ITEM1;
        if (two.EnhanceLevel < level) return ERR_EQUIP_COMPOSE_NO_MAX_LEVEL_ITEM2;
        if (player.Hero.Wears(second.mIdx)) return ERR_EQUIP_COMPOSE_USE_ITEM;
        if (one.IsLock || two.IsLock) return ERR_EQUIP_COMPOSE_LOCK_ITEM;
        if (visit.World.Dice.Pick(GearGrowth.ComposedFrom(one, visit.Data), row => Math.Max(1, row.Compose_Probability))
            is not { } made)
            return ERR_EQUIP_COMPOSE_NO_PEEK_NEW_ITEM;
        int cost = GearGrowth.ComposeCost(star, visit.Data);
        if (request.mUseGameMoney != cost) return ERR_EQUIP_COMPOSE_INPUTDATA;
        player.Pay(CURRENCY.GOLD, cost, ERR_EQUIP_COMPOSE_NOT_ENOUGH_MONEY);
        player.Drop(first);
        player.Drop(second);
        player.Did(OBJECTTYPE.COMPOSE_EQ, 1, new About(OBJARGUMENT.STARGRADE, made.StarGrade));
        reply.mRemainGamemoney = player.Purse.Gold;
        reply.mEquipInfo = player.Forge(made);
        reply.mDeleteItemIdx1 = first.mIdx;
        reply.mDeleteItemIdx2 = second.mIdx;
        return ERR_OK;
    }

    /// <summary>A duplicate of a seven-star piece raises how far it can be enhanced.</summary>
    static int Extend(Visit visit, Req_Equip_TransReinforce request, Res_Equip_TransReinforce reply)
    {
        var player = visit.Player;
        if (player.Gear.Find(request.mItemIdx1) is not { } piece) return ERR_EQUIP_TRANS_REINFORCE_NOT_EXIST_ITEM1;
        if (request.mItemIdx1 == request.mItemIdx2 || player.Gear.Find(request.mItemIdx2) is not { } twin)
            return ERR_EQUIP_TRANS_REINFORCE_NOT_EXIST_ITEM2;
        var target = player.Join(piece);
        int step = Value(visit, FORMULA.EXTENSION_LV);
        if (target.StarLevel != GlobalConst.MaxStarGrade) return ERR_EQUIP_TRANS_REINFORCE_NO_7STAR_ITEM1;
        if (twin.mID != piece.mID) return ERR_EQUIP_TRANS_REINFORCE_NO_MATCH_ITEM;
        if (twin.mLock != 0 || player.Hero.Wears(twin.mIdx)) return ERR_EQUIP_TRANS_REINFORCE_LOCK_ITEM2;
        if (target.EnhanceLevel < target.EnhanceMaxLevel) throw new Refusal(Refusal.BadRequest);
        if (piece.mAddReinforce >= step * Value(visit, FORMULA.EXTENSION_MAXCOUNT))
            return ERR_EQUIP_TRANS_REINFORCE_ALREADY_MAX;
        int cost = Value(visit, FORMULA.EXTENSIONCOST_GOLD);
        if (request.mUseGameMoney != cost) return ERR_EQUIP_TRANS_REINFORCE_NO_MATCH_MONEY;
        player.Pay(CURRENCY.GOLD, cost, ERR_EQUIP_TRANS_REINFORCE_ENOUGH_MONEY);
        player.Drop(twin);
        piece.mAddReinforce += step;
        reply.mTransItemIdx = piece.mIdx;
        reply.mTransItemID = piece.mID;
        reply.mTransReinforceLv = piece.mAddReinforce;
        reply.mRemainGamemoney = player.Purse.Gold;
        reply.mDelItemIdx = twin.mIdx;
        return ERR_OK;
    }
}
