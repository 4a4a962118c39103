/*
 * Keeps one wandering merchant per account, stored as a Merchant with a leaving time, a count of
 * renewals and a list of offers. Arrive starts a visit and fills the offers through Stock. The
 * message handlers first go through Here, which refuses once the time is up, and then show, renew
 * or sell. Offers keep the item as drawn, while For turns it into the item for the current hero,
 * both when it is shown and when it is bought, so the two agree.
 */
namespace Brightmere.Server.Rules;

/// <summary>The wandering merchant, whom scouts meet now and then.</summary>
static class MerchantRules
{
    /// <summary>
    /// Renewals counts for one stay: Arrive sets Refreshed back to 0.
    /// </summary>
    const int Offers = 8, Renewals = 1;
    public static readonly TimeSpan Stay = TimeSpan.FromHours(2);

    public static void Add(RuleBook book)
    {
        book.Ask<Res_WanderShop_ViewStatusInfo>(CS_WANDER_SHOP_VIEW_STATUS_INFO, (visit, reply) =>
        {
            var merchant = Here(visit, ERR_WANDER_SHOP_VIEW_STATUS_INFO_NOT_EXIST_SHOP);
            (reply.mRemainTime, reply.mRefreshCount, reply.mListShopItem) =
                (SecondsLeft(visit, merchant), merchant.Refreshed, Show(visit.Player, merchant));
        });
        book.On<Res_WanderShop_RefreshItemList>(CS_WANDER_SHOP_REFRESH_ITEM_LIST, (visit, reply) =>
        {
            var merchant = Here(visit, ERR_WANDER_SHOP_REFRESH_ITEM_LIST_NOT_EXIST_SHOP);
            // With one renewal allowed, Refreshed 0 passes and 1 is refused. The test comes before
            // WatchAdvert, so a refused renewal never gets that far.
            if (merchant.Refreshed >= Renewals) return ERR_WANDER_SHOP_REFRESH_ITEM_LIST_MANY_REFRESH;
            visit.Player.WatchAdvert(ERR_WANDER_SHOP_REFRESH_ITEM_LIST_NOT_ENOUGH_RUBY);
            merchant.Refreshed++;
            // The whole list is drawn anew, so slots already sold out are filled again too.
            Stock(visit.Player, merchant);
            (reply.mRemainTime, reply.mRemainRuby, reply.mListShopItem) =
                (SecondsLeft(visit, merchant), visit.Player.Purse.Ruby,
                    Show(visit.Player, merchant));
            return ERR_OK;
        });
        book.On<Req_WanderShop_BuyItem, Res_WanderShop_BuyItem>(CS_WANDER_SHOP_BUY_ITEM, Buy);
    }

    /// <summary>
    /// At the very moment of Leaves he is gone, because the comparison is strict.
    /// </summary>
    public static bool IsHere(Player player) => player.World.Get<Merchant>(player.Account).Leaves > player.Now;

    /// <summary>The merchant comes, with goods for the player's class and level.</summary>
    public static void Arrive(Player player)
    {
        var merchant = player.World.Get<Merchant>(player.Account);
        (merchant.Leaves, merchant.Refreshed) = (player.Now + Stay, 0);
        Stock(player, merchant);
        player.Did(OBJECTTYPE.FIND_MERCHANT);
    }

    static Merchant Here(Visit visit, int refusal) =>
        IsHere(visit.Player) ? visit.World.Get<Merchant>(visit.Account) : throw new Refusal(refusal);
    /// <summary>
    /// Part seconds are cut off, so the last moment before he leaves shows as 0.
    /// </summary>
    static int SecondsLeft(Visit visit, Merchant merchant) => (int)(merchant.Leaves - visit.Now).TotalSeconds;

    /// <summary>
    /// Old offers go first, so without a row for the player's class and level the merchant stands
    /// there with nothing. Fixed products take the first slots, and draws fill what remains.
    /// </summary>
    static void Stock(Player player, Merchant merchant)
    {
        merchant.Offers.Clear();
        int level = player.Level;
        // Both level bounds belong to the range, and the first row that fits wins.
        if (player.Data._merchantDataTable.Find(
            row => row.Class == player.Class && row.Level_Min <= level && level <= row.Level_Max) is not { } cart)
            return;
        // ToList makes a list of its own, so the removals below don't touch the shared data table.
        var goods = cart.StructPRODUCTGROUP.Where(product => product.ItemIndex != 0).ToList();
        foreach (var always in goods.FindAll(product => product.beFixed).Take(Offers)) Offer(always);
        goods.RemoveAll(product => product.beFixed);
        // Each product is drawn once at most. With 3 fixed and 10 others there are 5 draws; with 3
        // fixed and 4 others the goods run out at 7 offers.
        while (merchant.Offers.Count < Offers && goods.Count > 0)
        {
            var drawn = player.World.Dice.Pick(goods, product => product.Rate);
            // Products with index 0 were filtered out above, so a 0 here means that nothing was
            // drawn, and the loop must end or it would go on without progress.
            if (drawn.ItemIndex == 0) return;
            goods.Remove(drawn);
            Offer(drawn);
        }

        // Slot is the count before the offer is added, so slots run from 0 to 7 in order. Money
        // uses the numbers that the client gets, and Buy has to turn them back with the same
        // mapping.
        void Offer(MerchantData.PRODUCTGROUP product) => merchant.Offers.Add(new()
        {
            Slot = (byte)merchant.Offers.Count, Item = product.ItemIndex,
            Count = (short)product.Amount, Price = product.Price,
            Money = product.Currency switch { CURRENCY.RUBY => 1, CURRENCY.GOLD => 2, _ => 3 }
        });
    }

    /// <summary>What lies there for this hero: equipment that he can wear and spirits of his own skills, whoever met
    /// the merchant.</summary>
    static int For(Player player, Merchant.Offer offer)
    {
        // Other kinds of item are the same for every class. Where the class's own index has no
        // data row, the item stays as it was drawn.
        if (GlobalFunction.GetItemType(offer.Item) is not (ITEMTYPE.EQUIPMENT or ITEMTYPE.SPIRIT)) return offer.Item;
        int own = Ids.ForClass(offer.Item, player.Class);
        return player.Data.GetItemData(own) is null ? offer.Item : own;
    }

    static List<ShopItem> Show(Player player, Merchant merchant) => merchant.Offers.ConvertAll(offer =>
        new ShopItem
        {
            mSlotID = offer.Slot, mItemID = For(player, offer), mItemCount = offer.Count,
            mMoneyType = offer.Money, mPrice = offer.Price
        });

    static int Buy(Visit visit, Req_WanderShop_BuyItem request, Res_WanderShop_BuyItem reply)
    {
        var player = visit.Player;
        var merchant = Here(visit, ERR_WANDER_SHOP_BUY_ITEM_NOT_EXIST_SHOP);
        if (merchant.Offers.Find(other => other.Slot == request.mShopItemSlotID) is not { } offer)
            return ERR_WANDER_SHOP_BUY_ITEM_OVER_SLOT;
        // Count is also the mark for sold: Buy sets it to 0, and the slot stays in the list.
        if (offer.Count == 0) return ERR_WANDER_SHOP_BUY_ITEM_SOLD_OUT;
        int item = For(player, offer);
        // Room is checked before paying, so a full bag costs nothing.
        if (!player.HasRoomFor(item)) return ERR_WANDER_SHOP_BUY_ITEM_FULL_INVEN;
        var money = offer.Money switch { 1 => CURRENCY.RUBY, 2 => CURRENCY.GOLD, _ => CURRENCY.FRIENDSHIPPOINT };
        player.Pay(money, offer.Price, ERR_WANDER_SHOP_BUY_ITEM_NOT_ENOUGH_MONEY);
        var gains = new Gains(player);
        gains.Item(item, offer.Count);
        // The lot is sold whole. This has to follow gains.Item, which still needs the count.
        offer.Count = 0;
        gains.Fill(reply);
        (reply.mBuySlotID, reply.mMoneyType, reply.mRemainMoney) = (offer.Slot, offer.Money, player.Purse.Of(money));
        return ERR_OK;
    }
}
