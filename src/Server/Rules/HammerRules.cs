/*
 * Lets a player stake the loot of the battle he has just won for a new draw. The player's Battle
 * carries the state: Won names the stage whose loot may be staked, and Loot holds what was won, by
 * item index, with its count. Strike takes the stakes, settles the price, draws from a pocket
 * chosen by class and by whether the strike was free, and sets Won to 0 so that one victory allows
 * one strike. FreeStrikes feeds both the display and the price.
 */
using Brightmere.Rules;

namespace Brightmere.Server.Rules;

/// <summary>The lucky hammer: once after a battle won, its loot is staked for something else.</summary>
static class HammerRules
{
    public static void Add(RuleBook book)
    {
        book.Ask<Res_GambleHammer_GetInfo>(CS_GAMBLE_HAMMER_GET_INFO,
            (visit, reply) => reply.mRemainGambleCnt = (short)FreeStrikes(visit.Player));
        book.On<Req_GambleHammer_Use, Res_GambleHammer_Use>(CS_GAMBLE_HAMMER_USE, Strike);
    }

    /// <summary>Today's, and one for each ticket.</summary>
    static int FreeStrikes(Player player) => LeftToday(player) + (Ticket(player)?.mCnt ?? 0);

    /// <summary>
    /// The limit depends on the VIP rank, with the formula's value handed over for Privilege to
    /// use. The result is held at zero, so a limit below what is already done, such as 3 against 4,
    /// doesn't eat into the tickets that FreeStrikes adds.
    /// </summary>
    static int LeftToday(Player player)
    {
        int most = player.Privilege(VIPREWARD.GAMBLEHAMMER_DAILYLIMIT,
            (int)player.Data.GetFormulaValue(FORMULA.GAMBLEHAMMER_DAILYLIMIT));
        return Math.Max(0, most - player.DoneToday(Tally.Hammer));
    }

    /// <summary>
    /// The first stack of hammer tickets in the bag, or null; FreeStrikes counts this stack and
    /// Strike spends from it.
    /// </summary>
    static ItemInfo? Ticket(Player player) => player.Bag.Stacks.Find(stack =>
        player.Data.GetGoodsItemData(stack.mID) is { GoodsType: GOODSTYPE.GAMBLEHAMMERTICKET });

    static int Strike(Visit visit, Req_GambleHammer_Use request, Res_GambleHammer_Use reply)
    {
        var (player, battle, bag) = (visit.Player, visit.Player.Battle, visit.Player.Bag);
        // Zero means that no victory is open, and needs its own test: a request that names stage 0
        // would otherwise match.
        if (battle.Won == 0 || battle.Won != request.mStageID) return ERR_GAMBLE_HAMMER_USE_NO_STAGE_CLEAR;
        if (visit.Data.GetStageData(battle.Won) is not { EnableGH: true } stage)
            return ERR_GAMBLE_HAMMER_USE_NO_GAMBLE_INFO;
        if (request.mlistMaterial.Count == 0) return ERR_GAMBLE_HAMMER_USE_NO_MATERIAL_ITEM;
        foreach (var stake in request.mlistMaterial)
        {
            // Remove both proves that the thing was won in this battle and uses the entry up, so a
            // thing named twice fails the second time.
            if (stake.mItemCnt < 1 || !battle.Loot.Remove(stake.mItemIdx, out int won))
                return ERR_GAMBLE_HAMMER_USE_NOT_MATERIAL_ITEM;
            if (player.Gear.Find(stake.mItemIdx) is { } piece)
            {
                if (piece.mLock != 0 || player.Hero.Wears(piece.mIdx)) return ERR_GAMBLE_HAMMER_USE_NOT_MATERIAL_ITEM;
                player.Drop(piece);
                reply.mListRemoveItem.Add(new() { mIdx = piece.mIdx, mID = piece.mID, mCnt = 1 });
            }
            else if (bag.Find(stake.mItemIdx) is { } stack)
            {
                // A stack must be staked with the full count won: of 5 won, 3 are refused. The
                // stack must also still hold that many, as some may have been spent since.
                if (stake.mItemCnt != won || stake.mItemCnt > stack.mCnt)
                    return ERR_GAMBLE_HAMMER_USE_NOT_ENOUGH_MATERIAL_ITEM;
                bag.Take(stack, stake.mItemCnt);
                reply.mListRemoveItem.Add(new() { mIdx = stack.mIdx, mID = stack.mID, mCnt = stake.mItemCnt });
            }
            else return ERR_GAMBLE_HAMMER_USE_NOT_MATERIAL_ITEM;
        }
        // a strike is worth the whole loot, so nobody keeps the best of it back
        if (battle.Loot.Count > 0) return ERR_GAMBLE_HAMMER_USE_NOT_ENOUGH_MATERIAL_ITEM;

        // This is settled before a strike is counted or a ticket spent. Asked afterwards, the last
        // free strike would find none left and draw from the ruby pocket.
        bool free = FreeStrikes(player) > 0;
        // The price that the player saw must be the one that applies now, so nobody pays rubies
        // unawares.
        if (request.mUseRuby != (free ? 0 : stage.CostOfGH)) return ERR_GAMBLE_HAMMER_USE_NO_MATCH_RUBY;
        // The day's own strikes go first, then tickets, then rubies, so that a ticket isn't spent
        // while a daily strike would lapse.
        if (LeftToday(player) > 0) player.CountToday(Tally.Hammer);
        else if (Ticket(player) is { } ticket)
        {
            player.Bag.Take(ticket, 1);
            reply.mListRemoveItem.Add(new() { mIdx = ticket.mIdx, mID = ticket.mID, mCnt = 1 });
        }
        else player.Pay(CURRENCY.RUBY, stage.CostOfGH, ERR_GAMBLE_HAMMER_USE_NOT_ENOUGH_MONEY);
        var gains = new Gains(player);
        var spoils = WarbandSpoils.Of(stage, player.Level, visit.Data);
        int pocket = free ? spoils.StructFREEGH[player.Class.Place()].FreeGH_PocketIndex
            : spoils.StructRUBYGH[player.Class.Place()].RubyGH_PocketIndex;
        // a strike leaves nobody with fewer things than he staked, on festivals too
        foreach (var find in Gains.Draw(visit.World, pocket, request.mlistMaterial.Count))
            gains.Find(find.ItemType, find.ItemIndex, Festival.RaiseDrop(visit.World, find));
        gains.Fill(reply);
        player.Did(OBJECTTYPE.JOIN_GAMBLEHAMMER);
        // This closes the victory: another strike is refused until a battle sets Won again.
        battle.Won = 0;
        reply.mRemainFreeGambleCnt = (short)FreeStrikes(player);
        reply.mRemainRuby = player.Purse.Ruby;
        reply.mRemainGold = player.Purse.Gold;
        reply.mListNewMask = gains.Masks;
        return ERR_OK;
    }
}
