/*
 * Runs story battles through the one Battle object that each player has. Start checks spot, stage,
 * quest, bag and stamina, lets Begin reset that object, and puts the drops in it. While
 * Battle.Stage isn't 0 a battle is running, and reviving, giving up and ending all need it to
 * match the stage in the request. End compares the client's report with what Start noted, books
 * finds, stars, gold and experience, and sets Stage back to 0. Battle.Unwon keeps the drops drawn
 * for a stage until it is won. TakeStarGift stands apart and works on the star total of the
 * journey.
 */
namespace Brightmere.Server.Rules;

/// <summary>The battles of the story. The start decides what may drop; the end is checked against the
/// start and pays.</summary>
static class StageRules
{
    public static void Add(RuleBook book)
    {
        // The remaining time is in milliseconds and rounded up, so a last fraction still shows as
        // 1 and not as 0.
        book.Ask<Res_Stage_GetStamina>(CS_STAGE_GET_STAMINA, (visit, reply) =>
            (reply.mStamnia, reply.mRemainTime) =
                (visit.Player.Stamina, (int)Math.Ceiling(visit.Player.Until(Pool.Stamina).TotalMilliseconds)));
        book.Ask<Res_Stage_GetSpotList>(CS_STAGE_GET_SPOT_LIST,
            (visit, reply) => reply.mListSpot = visit.Player.Journey.Spots);
        book.On<Req_Stage_StartGame, Res_Stage_StartGame>(CS_STAGE_START_GAME, Start);
        book.On<Req_Stage_EndGame, Res_Stage_EndGame>(CS_STAGE_END_GAME, End);
        book.On<Req_Stage_GiveupGame, ResBase>(CS_STAGE_GIVEUP_GAME, (visit, request, _) =>
        {
            var battle = visit.Player.Battle;
            if (battle.Stage == 0) return ERR_STAGE_GIVEUP_GAME_NO_START_STAGE;
            if (battle.Stage != request.mStageID) return ERR_STAGE_GIVEUP_GAME_NOT_MATCH;
            // Only the running mark is cleared. The draw stays in Unwon, so the next start of this
            // stage shows the same drops, and the stamina spent at the start isn't given back.
            battle.Stage = 0;
            return ERR_OK;
        });
        book.On<Req_Stage_Continue, Res_Stage_Continue>(CS_STAGE_CONTINUE_GAME, Revive);
        book.On<Req_Stage_Reward_TotalClearStar, Res_Stage_Reward_TotalClearStar>(CS_STAGE_REWARD_TOTAL_CLEAR_STAR,
            TakeStarGift);
    }

    /// <summary>
    /// Everything that can be refused for spot, stage, quest or bag is checked before stamina is
    /// spent or the battle object touched, so a battle noted earlier survives those refusals.
    /// </summary>
    static int Start(Visit visit, Req_Stage_StartGame request, Res_Stage_StartGame reply)
    {
        var (player, journey, data) = (visit.Player, visit.Player.Journey, visit.Data);
        if (data.GetSpotData(request.mSpotID) is not { } spot) return ERR_STAGE_START_GAME_NOT_EXIST_SPOT;
        if (journey.Spot(spot.Index) is null) return ERR_STAGE_START_GAME_NO_OPEN_SPOT;
        // Other stage types, such as CORPS, can't be started here even if their id exists.
        if (data.GetStageData(request.mStageID) is not { StageType: STAGETYPE.MAIN or STAGETYPE.SUB } stage)
            return ERR_STAGE_START_GAME_NOT_EXIST_STAGE;
        // With a quest, the stage may differ from the spot's main stage, but one goal of the quest
        // must name this very pair of spot and stage. Without one, only the spot's main stage will
        // do.
        if (request.mQuestID != 0)
        {
            if (data.GetQuestData(request.mQuestID) is not { } quest) return ERR_STAGE_START_GAME_NOT_EXIST_QUEST;
            if (journey.Quest(quest.Index) is not { } open) return ERR_STAGE_START_GAME_NO_OPEN_QUEST;
            if (open.mStatus != Journey.Accepted) return ERR_STAGE_START_GAME_QUEST_COMPLETE;
            if (!quest.StructOBJECTIVE.Any(
                goal => goal.ObjectiveSpotIndex == spot.Index && goal.ObjectiveStageIndex == stage.Index))
                return ERR_STAGE_START_GAME_NOT_EXIST_QUEST_STAGE;
        }
        else if (spot.MainStageIndex != stage.Index) return ERR_STAGE_START_GAME_NOT_MATCH_SPOT_STAGE;
        if (player.IsBagFull) return ERR_STAGE_START_GAME_FULL_INVEN;

        bool advert = request.mAds != 0;
        if (advert) player.WatchAdvert(ERR_AD_VIEW_VIDEOADS_OVERVIEW);
        else
        {
            // the clear's share is taken at the end, but must be there
            if (player.Stamina < stage.TryAP + stage.ClearAP) return ERR_STAGE_START_GAME_NOT_ENOUGH_STAMINA;
            // Only the try's share goes now. With TryAP 2 and ClearAP 4 the player needs 6 to
            // enter, pays 2 here and up to 4 in End.
            player.Spend(Pool.Stamina, stage.TryAP, ERR_STAGE_START_GAME_NOT_ENOUGH_STAMINA);
        }
        // Begin resets Advert to false and empties Drops, so the spot, the advert mark and the
        // drops must be set after it.
        var battle = Begin(player, stage);
        (battle.Spot, battle.Advert) = (spot.Index, advert);
        // the answer tells what lies there: nobody begins anew until it is something rare
        if (!battle.Unwon.TryGetValue(stage.Index, out var drops))
            battle.Unwon[stage.Index] = drops = Draw(visit, stage, spot);
        // Drops gets its own list of the same entries. PickUp removes from Drops, and the list in
        // Unwon must stay whole for a later start.
        battle.Drops.AddRange(drops);
        player.Did(OBJECTTYPE.JOIN_STAGE, 1, new About(OBJARGUMENT.STAGEINDEX, stage.Index));
        (reply.mStamina, reply.mRemainContinueCount, reply.mlistDropItem) =
            (player.Stamina, (byte)RevivalsLeft(visit, battle), battle.Drops);
        return ERR_OK;
    }

    /// <summary>
    /// Draws from the pocket for the player's class and numbers the finds from 1. Those numbers are
    /// what the client sends back in End to say what it picked up.
    /// </summary>
    static List<DropItemInfo> Draw(Visit visit, StageData stage, SpotData spot)
    {
        var player = visit.Player;
        // StructDROP is ordered by class, and Place gives the position of the player's class in
        // it.
        var finds = Gains.Draw(visit.World, stage.StructDROP[player.Class.Place()].Drop_PocketIndex);
        // at each hour the last boss of a region leaves a weapon when he first falls
        if (spot.SpotType == SPOTTYPE.BOSS && player.Journey.Spot(spot.Index)!.mClearLevel == 0)
        {
            // The clear level is still 0 only before the first win at this spot, so the trophy
            // joins the draw until then. As the draw is kept in Unwon, losing and starting again
            // doesn't roll another one.
            int trophy = ItemPocketData.Trophy(player.Class, spot.StageNo1, Ids.Hour(spot.Index));
            finds = finds.Concat(Gains.Draw(visit.World, trophy));
        }
        return [.. finds.Select((find, at) => new DropItemInfo
        {
            mDropIdx = at + 1, mDropItemID = find.ItemIndex, mDropItemCount = Festival.RaiseDrop(visit.World, find),
            mDropItemType = (int)find.ItemType
        })];
    }

    /// <summary>Notes a new battle in the place of whatever ran before.</summary>
    public static Battle Begin(Player player, StageData stage)
    {
        // The same object is reused, so every value of the last battle that could leak into this
        // one has to be reset here. Spot isn't among them and is left to the caller; Unwon is kept
        // on purpose, as it outlives single battles.
        var battle = player.Battle;
        battle.Stage = stage.Index;
        (battle.Revivals, battle.Advert, battle.Won) = (0, false, 0);
        (battle.Started, battle.Uptime) = (player.Now, player.World.Uptime);
        battle.Drops.Clear();
        battle.Loot.Clear();
        return battle;
    }

    /// <summary>
    /// Works from the battle's stage, so it must be called after Begin. A stage without data falls
    /// to the ordinary limit, since null isn't CORPS.
    /// </summary>
    static int RevivalsLeft(Visit visit, Battle battle)
    {
        var limit = visit.Data.GetStageData(battle.Stage)?.StageType == STAGETYPE.CORPS
            ? FORMULA.CORPSBATTLE_BOSS_REVIVAL_LIMIT : FORMULA.STAGE_REVIVAL_LIMIT;
        // A limit of 3 with 1 revival used gives 2. Should the limit drop below what has been
        // used, the answer is 0 and not a negative number, which Revive's check for 0 relies on.
        return Math.Max(0, (int)visit.Data.GetFormulaValue(limit) - battle.Revivals);
    }

    /// <summary>Stands up again in the running battle. Watching an advertisement pays for it, so it costs no rubies,
    /// and the battle limits it, so it isn't one of the day's favours.</summary>
    static int Revive(Visit visit, Req_Stage_Continue request, Res_Stage_Continue reply)
    {
        var battle = visit.Player.Battle;
        if (battle.Stage == 0) return ERR_STAGE_CONTINUE_GAME_NO_START_STAGE;
        if (battle.Stage != request.mStageID) return ERR_STAGE_CONTINUE_GAME_NOT_MATCH;
        if (RevivalsLeft(visit, battle) == 0) return ERR_STAGE_CONTINUE_GAME_NO_CONTINUE;
        // Counted before the reply is filled, so the client gets the number left after this
        // revival.
        battle.Revivals++;
        visit.Player.Did(OBJECTTYPE.REVIVAL);
        (reply.mRemainRuby, reply.mRemainContinueCount) = (visit.Player.Purse.Ruby, RevivalsLeft(visit, battle));
        return ERR_OK;
    }

    /// <summary>
    /// Checks come first, then the finds and the stamina, then the rewards. The reply's totals are
    /// read after all of that, and the battle is closed at the end.
    /// </summary>
    static int End(Visit visit, Req_Stage_EndGame request, Res_Stage_EndGame reply)
    {
        var (player, journey, battle) = (visit.Player, visit.Player.Journey, visit.Player.Battle);
        if (battle.Stage == 0) return ERR_STAGE_END_GAME_NO_START_STAGE;
        if (battle.Stage != request.mStageID) return ERR_STAGE_END_GAME_NOT_MATCH_STAGEID;
        // The spot comes from the battle as noted by Start, not from the request, so the client
        // can't choose where the stars go.
        if (visit.Data.GetStageData(battle.Stage) is not { StageType: STAGETYPE.MAIN or STAGETYPE.SUB } stage
            || journey.Spot(battle.Spot) is not { } spot)
            return ERR_STAGE_END_GAME_NOT_EXIST_STAGE;
        // The claimed clear time is held against the time since Begin and against the quickest
        // time for this fighter and stage. It stands before the finds, since the same clear time
        // also decides the stars.
        if (!FairFight.Fits(visit.World.Since(battle.Started, battle.Uptime), request.mClearTime,
            FairFight.Quickest(player.Fighter, stage)))
            return ERR_STAGE_END_GAME_INPUT_DATA;

        var gains = new Gains(player);
        // ConvertAll picks up the whole list before the first find is booked, so one unknown or
        // repeated index refuses the request before any item is added to the gains.
        foreach (var drop in request.mListGainItem.ConvertAll(picked => PickUp(battle, picked.mDropIdx)))
            gains.Find((ITEMTYPE)drop.mDropItemType, drop.mDropItemID, drop.mDropItemCount);
        // An advert paid for the whole battle at the start. Otherwise the clear's share is due,
        // but capped: with ClearAP 4 and only 3 left, 3 are taken and the win still counts.
        if (!battle.Advert)
            player.Spend(Pool.Stamina, Math.Min(stage.ClearAP, player.Stamina), ERR_STAGE_END_GAME_INPUT_DATA);

        // The limits are in seconds and the clear time in milliseconds. With a three-star limit of
        // 60, 60000 earns 3 stars and 60001 at most 2. A win has at least 1 star.
        byte stars = (byte)(request.mClearTime <= stage.ClearTime_3Star * 1000 ? 3
            : request.mClearTime <= stage.ClearTime_2Star * 1000 ? 2 : 1);
        // a battle that a quest brings to a place counts nothing there
        bool own = visit.Data.GetSpotData(battle.Spot)!.MainStageIndex == stage.Index;
        if (own)
        {
            PayStars(player, stage, spot, stars, reply);
            // The combo reward pays once for a spot: mComboClear is set to 1 before paying. The
            // client's claim isn't enough, as its count must also reach the stage's goal.
            if (spot.mComboClear == 0 && request.mComboClear != 0 && MetCombo(visit, stage, request.mComboCount))
            {
                spot.mComboClear = 1;
                PayCombo(player, stage, reply);
            }
        }
        player.Earn(CURRENCY.GOLD,
            Festival.Raise(visit.World, EVENTPATTERN.EVENT_GETGOLD, stage.AlwaysClearReward_Gold));
        gains.Experience(Festival.Raise(visit.World, EVENTPATTERN.EVENT_GAINEXP, stage.AlwaysClearReward_EXP));
        if (Festival.Today(visit.World) is { } festival)
            reply.mListBuff.Add(new() { event_id = festival.Index, multiply = Festival.Factor(festival) });
        // Runs for quest battles too, unlike the stars and the combo reward above, which need the
        // spot's own stage.
        reply.mListClearQuest = QuestRules.Advance(player, stage.Index);

        CountDeeds(player, stage, stars, request);

        // Fill comes after the finds and the experience, so that the reply holds both.
        gains.Fill(reply);
        var purse = player.Purse;
        reply.mStamina = player.Stamina;
        // At the spot's own stage this is the result of this battle, which may be lower than the
        // best one kept in the spot. A quest battle shows the kept one.
        reply.mClearLevel = own ? stars : spot.mClearLevel;
        reply.mExp = player.Hero.Experience;
        reply.mTotalClearStarPoint = journey.Stars;
        reply.mGameMoney = purse.Gold;
        reply.mRuby = purse.Ruby;
        reply.mEventMoney = purse.EventMoney;
        reply.mNewSkill = gains.Skills;
        gains.CelebrateLevels();
        (battle.Stage, battle.Won, battle.Loot) = (0, stage.Index, gains.Amounts);
        // The win uses up the draw, so the next start of this stage rolls anew.
        battle.Unwon.Remove(stage.Index);
        return ERR_OK;
    }

    /// <summary>Each drop lies there once, as it was rolled.</summary>
    static DropItemInfo PickUp(Battle battle, int index)
    {
        // Taking the entry out of Drops is what makes an index work only once; a second try finds
        // nothing and is refused.
        int at = battle.Drops.FindIndex(drop => drop.mDropIdx == index);
        if (at < 0) throw new Refusal(ERR_STAGE_END_GAME_NOT_MATCH_DROPITEM);
        var drop = battle.Drops[at];
        battle.Drops.RemoveAt(at);
        return drop;
    }

    /// <summary>What the battle counts for missions and achievements; the client's own counts have bounds.</summary>
    static void CountDeeds(Player player, StageData stage, byte stars, Req_Stage_EndGame request)
    {
        const int mostInRoom = 100;
        player.Did(OBJECTTYPE.CLEAR_STAGE, 1, new(OBJARGUMENT.STAGEINDEX, stage.Index),
            new(OBJARGUMENT.STAGETYPE, (int)stage.StageType),
            new(OBJARGUMENT.STARSCORE, stars), new(OBJARGUMENT.SPOTINDEX, player.Battle.Spot));
        // With 3 rooms, at most 300 kills count, and a negative number counts as 0.
        player.Did(OBJECTTYPE.KILL_MONSTER, Math.Clamp(request.mKillNPCCount, 0, mostInRoom * stage.HowManyRoom));
        player.NoteCombo(request.mComboCount);
    }

    /// <summary>Each star pays once: the first with the way on, the others with money.</summary>
    static void PayStars(Player player, StageData stage, SpotInfo spot, byte stars, Res_Stage_EndGame reply)
    {
        // The old level is read before it is overwritten below, since it decides which stars are
        // new. Going from 1 to 3 pays both gold and rubies, from 2 to 3 only rubies.
        byte before = spot.mClearLevel;
        // No check of the stars is needed here, because End gives at least 1.
        if (before == 0)
            foreach (int next in stage.FirstClearReward_1Star_SpotIndex)
                if (player.Journey.Open(next)) reply.mListOpenSpotID.Add(next);
        if (before < 2 && stars >= 2) player.Earn(CURRENCY.GOLD, stage.FirstClearReward_2Star_Gold);
        if (before < 3 && stars == 3) player.Earn(CURRENCY.RUBY, stage.FirstClearReward_3Star_Ruby);
        // A worse result later doesn't lower the level, so no star can be paid twice.
        spot.mClearLevel = Math.Max(before, stars);
    }

    /// <summary>The best chain of blows must at least reach the highest of the stage's combo goals.</summary>
    static bool MetCombo(Visit visit, StageData stage, int blows)
    {
        // The combo goals map to consecutive formulas from COMBO_GOOD: value 1 uses COMBO_GOOD
        // itself, value 2 the one after it. If NONE is the highest, the stage has no combo reward.
        var highest = stage.ComboGoal.Max();
        return highest != STAGECOMBO.NONE && blows >= visit.Data.GetFormulaMinLv(FORMULA.COMBO_GOOD + (int)highest - 1);
    }

    /// <summary>Combo rewards go into lists of their own, which count what was added.</summary>
    static void PayCombo(Player player, StageData stage, Res_Stage_EndGame reply)
    {
        // A separate Gains keeps these rewards out of the battle's own lists and out of the loot
        // that End stores.
        var extra = new Gains(player);
        extra.Reward(stage.RewardType, stage.ComboReward_ItemIndex, stage.ComboReward_Amount);
        reply.mListAddItem_Equip_Extra = extra.Equipment;
        // The count is the amount added by this reward. Only an item without a noted amount falls
        // back to the count it carries itself.
        reply.mListAddItem_Extra.AddRange(extra.Items.Select(item =>
            new ItemInfo
            {
                mIdx = item.mIdx, mID = item.mID, mCnt = (short)extra.Amounts.GetValueOrDefault(item.mIdx, item.mCnt)
            }));
        // Rewards that aren't items are shown as an entry with the id that Goods gives for their
        // type. The amount is capped at 32767, the most that a short can hold.
        if (stage.RewardType != REWARDTYPE.ITEM)
            reply.mListAddItem_Extra.Add(new()
            {
                mID = Goods.Of(stage.RewardType), mCnt = (short)Math.Min(short.MaxValue, stage.ComboReward_Amount)
            });
    }

    /// <summary>The next gift for the stars of all spots together.</summary>
    static int TakeStarGift(Visit visit, Req_Stage_Reward_TotalClearStar request, Res_Stage_Reward_TotalClearStar reply)
    {
        var (player, journey) = (visit.Player, visit.Player.Journey);
        // StarGift holds the star count of the last gift taken, so the next gift is the lowest row
        // above it. With rows at 10, 20 and 30 and StarGift at 10, that is 20.
        if (visit.Data._stageStarRewardDataTable.Where(row => row.StageStarCount > journey.StarGift)
            .MinBy(row => row.StageStarCount) is not { } gift)
            return ERR_STAGE_REWARD_TOTAL_CLEAR_STAR_NOT_EXIST_REWARD_INFO;
        if (journey.Stars < gift.StageStarCount) return ERR_STAGE_REWARD_TOTAL_CLEAR_STAR_NOT_ENOUGH_POINT;
        // Moves on by one row only. Somebody with enough stars for three gifts has to ask three
        // times.
        journey.StarGift = gift.StageStarCount;
        var gains = new Gains(player);
        int item = gift.RewardIndex.ForClass(player.Class);
        gains.Reward(gift.RewardType, item, 1);
        // A reward that dealt no cards still gets one to show, with the item fitted to the
        // player's class.
        if (gains.Cards.Count == 0)
            gains.Cards.Add(new() { mItemType = (byte)PRODUCTTYPE.ITEM, mItemID = item, mItemCount = 1 });
        gains.Fill(reply);
        reply.mListGacha_Result = gains.Dealt;
        return ERR_OK;
    }
}
