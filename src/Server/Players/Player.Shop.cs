namespace Brightmere.Server;

public sealed partial class Player
{
    public Receipts Receipts => World.Get<Receipts>(Account);

    int ThisMonth => World.Date.Year * 12 + World.Date.Month;

    /// <summary>Whether a product whose limit holds for a period was already bought in this one. A monthly package
    /// belongs to its own month, also when it is sold before.</summary>
    bool IsOfThisPeriod(ShopData product)
    {
        int own = product.Index % 100;
        int Period(int month) => product.SellingType != SELLINGTYPE.LIMITEDEDITION ? month
            : month + ((own - month) % 12 + 12) % 12;
        int bought = Receipts.Month.TryGetValue(product.Index, out int month) ? month
            : Receipts.Year.TryGetValue(product.Index, out int year) ? year * 12 + own : 0;
        return Period(bought) == Period(ThisMonth);
    }

    /// <summary>How often a product can still be bought.</summary>
    public int LeftOf(ShopData product)
    {
        const int asOftenAsLiked = 999;
        var receipts = Receipts;
        if (product.SellingType == SELLINGTYPE.DAILYRUBY)
            return receipts.Subscriptions.TryGetValue(product.Index, out var running) && running.Ends > Now ? 0 : 1;
        return product.PurchaseLimitType switch
        {
            PURCHASELIMITTYPE.NONE => asOftenAsLiked,
            PURCHASELIMITTYPE.DAILYLIMIT => Math.Max(0, product.MaxStock - DoneToday(product.Index)),
            PURCHASELIMITTYPE.SELLINGTYPE => Math.Max(0, product.MaxStock
                - receipts.Bought.Where(sold => Data.GetShopData(sold.Key)?.SellingType == product.SellingType)
                    .Sum(sold => sold.Value)),
            PURCHASELIMITTYPE.PERIOD when !IsOfThisPeriod(product) => product.MaxStock,
            _ => Math.Max(0, product.MaxStock - receipts.Bought.GetValueOrDefault(product.Index))
        };
    }

    /// <summary>Notes a purchase for all limits.</summary>
    public void CountPurchase(ShopData product)
    {
        var bought = Receipts.Bought;
        // what is sold for a period is counted anew in the next one
        if (product.PurchaseLimitType == PURCHASELIMITTYPE.PERIOD)
        {
            if (!IsOfThisPeriod(product)) bought.Remove(product.Index);
            Receipts.Month[product.Index] = ThisMonth;
        }
        bought[product.Index] = bought.GetValueOrDefault(product.Index) + 1;
        if (product.PurchaseLimitType == PURCHASELIMITTYPE.DAILYLIMIT) CountToday(product.Index);
        Did(OBJECTTYPE.PURCHASE_SHOP, 1, new About(OBJARGUMENT.SHOPINDEX, product.Index));
    }

    /// <summary>Notes a free purchase.</summary>
    public void TakeFree(ShopData product) =>
        Receipts.Free[product.Index] = Now.AddSeconds(SecondsBetweenFree(product));

    /// <summary>The next free one comes with the new day at the latest: some play in the evening and then at noon.
    /// </summary>
    int SecondsBetweenFree(ShopData product) =>
        Math.Min(product.PurchaseFree_ResetCycle * Hour, World.Calendar.SecondsToNextDay);

    /// <summary>Seconds until a product costs nothing; 0 now, -1 when it never does.</summary>
    public int SecondsToFree(ShopData product) =>
        product.PurchaseFree_ResetCycle == 0 ? -1 : Receipts.Free.TryGetValue(product.Index, out var free) && free > Now
            ? (int)Math.Ceiling((free - Now).TotalSeconds) : 0;

    /// <summary>The same for a countdown, which a product that is never free doesn't have.</summary>
    public int TimeToFree(ShopData product) => Math.Max(0, SecondsToFree(product));

    /// <summary>Whoever has a growth pack gets its gifts for the levels that any hero reaches, each
    /// once, by mail.</summary>
    public void SendGrowthGifts()
    {
        var receipts = Receipts;
        bool Owns(SELLINGTYPE pack) => receipts.Bought.Keys.Any(id => Data.GetShopData(id)?.SellingType == pack);
        bool first = Owns(SELLINGTYPE.GROWTHPACK), second = Owns(SELLINGTYPE.GROWTHPACK_2);
        if (!first && !second) return;
        int highest = Heroes.Max(hero => hero.Level);
        for (int level = 1; level <= highest; level++)
        {
            if (receipts.GrowthGifts.Contains(level)) continue;
            int Gift(bool owned, FORMULA gift) => owned ? (int)Data.GetFormulaValueByLevel(gift, level) : 0;
            int rubies = Gift(first, FORMULA.GROWTHPACK) + Gift(second, FORMULA.GROWTHPACK_2),
                gold = Gift(second, FORMULA.GROWTHPACK_2_GOLD);
            if (rubies + gold == 0) continue;
            receipts.GrowthGifts.Add(level);
            if (rubies > 0) SendReward(MailText.GrowthPack, REWARDTYPE.RUBY, 0, rubies, level.ToString());
            if (gold > 0) SendReward(MailText.GrowthPack, REWARDTYPE.GOLD, 0, gold, level.ToString());
        }
    }
}
