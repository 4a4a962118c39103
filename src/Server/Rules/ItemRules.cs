/*
 * Lists, sells and locks a player's things, and opens boxes with tickets. A request names a thing
 * by index only, and it may be a piece in Gear, which is single and can be locked or worn, or a
 * stack in Bag, which has a count; Sell tries the gear first and then the bag. The bag's Version
 * goes out with the lists and after a sale or a lock. OpenBox pays with tickets and leaves the
 * contents to Gains.
 */
namespace Brightmere.Server.Rules;

/// <summary>The bag: what lies in it, selling and locking, and boxes that items open.</summary>
static class ItemRules
{
    public static void Add(RuleBook book)
    {
        book.Ask<Req_Item_GetList, Res_Item_GetList>(CS_ITEM_GETLIST, (visit, _, reply) =>
        {
            var bag = visit.Player.Bag;
            (reply.mItemVersion, reply.mItemList) = (bag.Version, bag.Stacks);
            return ERR_OK;
        });
        // jewels are not part of this world
        book.Ask<Req_Item_GetList_Jewel, Res_Item_GetList_Jewel>(CS_ITEM_GETLIST_JEWEL,
            (visit, _, reply) => { reply.mItemVersion = visit.Player.Bag.Version; return ERR_OK; });
        // No jewels are ever listed, so whichever one is named doesn't exist.
        book.Ask<Req_Item_Intensify_Jewel, Res_Item_Intensify_Jewel>(CS_ITEM_INTENSIFY_JEWEL,
            (_, _, _) => ERR_ITEM_INTENSIFY_JEWEL_NOT_EXIST_ITEM);
        book.On<Req_Item_Sell, Res_Item_Sell>(CS_ITEM_SELL, Sell);
        book.On<Req_Item_Lock, Res_Item_Lock>(CS_ITEM_LOCK, Lock);
        book.On<Req_Item_UseGacha, Res_Item_UseGacha>(CS_ITEM_USE_GACHA, OpenBox);
    }

    static int Sell(Visit visit, Req_Item_Sell request, Res_Item_Sell reply)
    {
        var player = visit.Player;
        // The sum is a long because counts multiply prices: 50,000 pieces at 50,000 gold make 2.5
        // billion, more than an int holds.
        long gold = 0;
        foreach (var sold in request.mSellItem)
        {
            // Without this a negative count would pass the comparison with the stack below and
            // lower the sum.
            if (sold.mCount < 1) return ERR_ITEM_SELL_OVER_ZERO_UNDER;
            if (player.Gear.Find(sold.mItemIdx) is { } piece)
            {
                var row = visit.Data.GetEquipItemData(piece.mID)!;
                // A piece of gear is one thing with an index of its own, so a larger count can't
                // be meant.
                if (sold.mCount > 1) return ERR_ITEM_SELL_OVER_COUNT;
                if (piece.mLock != 0) return ERR_ITEM_SELL_LOCK;
                if (player.Hero.Wears(piece.mIdx)) return ERR_ITEM_SELL_INSTALLED;
                if (!row.IsSell) return ERR_ITEM_SELL_NOT_SELL;
                gold += row.SellingGold;
                player.Drop(piece);
                player.Did(OBJECTTYPE.SELL_EQUIP);
                reply.mListChangeItem.Add(new() { mItemIdx = sold.mItemIdx });
            }
            else if (player.Bag.Find(sold.mItemIdx) is { } stack)
            {
                // Price 0 stands for what can't be sold: other kinds of item, rows without IsSell,
                // and rows whose price is itself 0.
                int price = visit.Data.GetItemData(stack.mID) switch
                {
                    MaterialItemData { IsSell: true } material => material.SellingGold,
                    SpiritItemData { IsSell: true } spirit => spirit.SellingGold,
                    _ => 0
                };
                if (price == 0) return ERR_ITEM_SELL_NOT_SELL;
                if (sold.mCount > stack.mCnt) return ERR_ITEM_SELL_OVER_COUNT;
                // The cast comes before the multiplication; otherwise the product would overflow
                // as an int before it reached the sum.
                gold += (long)price * sold.mCount;
                reply.mListChangeItem.Add(new()
                {
                    mItemIdx = sold.mItemIdx, mCount = player.Bag.Take(stack, sold.mCount)
                });
            }
            else return ERR_ITEM_SELL_NOT_EXIST_SELLITEM;
        }
        // Gold is paid once for the whole sale. A sum beyond int.MaxValue is cut down to it, where
        // a plain cast could turn it negative.
        player.Earn(CURRENCY.GOLD, (int)Math.Min(gold, int.MaxValue));
        (reply.mGameMoney, reply.mItemVersion) = (player.Purse.Gold, player.Bag.Version);
        return ERR_OK;
    }

    /// <summary>
    /// Only gear can be locked: the index of a stack is answered as not existing, and Sell looks at
    /// the lock of pieces alone.
    /// </summary>
    static int Lock(Visit visit, Req_Item_Lock request, Res_Item_Lock reply)
    {
        if (visit.Player.Gear.Find(request.mItemIdx) is not { } piece) return ERR_ITEM_LOCK_NOT_EXIST_ITEM;
        // Whatever isn't zero is stored as 1. The version is raised by hand below, because the
        // piece is changed directly and not through the bag.
        piece.mLock = (byte)(request.mLock != 0 ? 1 : 0);
        (reply.mItemIdx, reply.mLock, reply.mItemVersion) = (piece.mIdx, piece.mLock, ++visit.Player.Bag.Version);
        return ERR_OK;
    }

    /// <summary>A ticket opens boxes of the product that its row names.</summary>
    static int OpenBox(Visit visit, Req_Item_UseGacha request, Res_Item_UseGacha reply)
    {
        var player = visit.Player;
        if (player.Bag.Find(request.mGachaItemIdx) is not { } ticket) return ERR_ITEM_USE_GACHA_NOT_EXIST_ITEM;
        if (request.mUseGacha < 1 || request.mUseGacha > ticket.mCnt) return ERR_ITEM_USE_GACHA_OVER_USE;
        // The kind of ticket and the product it names are both checked before a ticket is taken,
        // so one that leads nowhere isn't lost.
        if (visit.Data.GetGoodsItemData(ticket.mID) is not { GoodsType: GOODSTYPE.RANDOMBOXTICKET } row
            || visit.Data.GetShopData(row.ShopIndex) is null)
            return ERR_ITEM_USE_GACHA_NOT_EXIST_SHOP_INFO;
        // A full bag is refused while the tickets are still there.
        if (player.IsBagFull) return ERR_ITEM_USE_GACHA_FULL_INVEN;
        player.Bag.Take(ticket, request.mUseGacha);
        var gains = new Gains(player);
        gains.Box(row.ShopIndex, request.mUseGacha);
        gains.Fill(reply);
        // The purse is read after the boxes are opened, so the reply shows the amounts as they
        // stand at the end.
        var purse = player.Purse;
        reply.mRemainRuby = purse.Ruby;
        reply.mRemainGold = purse.Gold;
        reply.mRemainFP = purse.FriendPoints;
        reply.mRemainTopaz = purse.Topaz;
        reply.mRemainStamina = player.Stamina;
        return ERR_OK;
    }
}
