namespace Brightmere.Server.Rules;

/// <summary>The city's status: everything that its menus mark, from all families at once.</summary>
static class CityRules
{
    const int ScoutsBack = 1, ScoutsFree = 2, ScoutsOut = 3;

    public static void Add(RuleBook book) =>
        book.Ask<Req_General_GetCityInfo, Res_General_GetCityInfo>(CS_GENERAL_GET_CITY_INFO, Describe);

    /// <summary>Changes whenever somebody writes to the player, asks for his friendship or takes it back, when a friend
    /// calls a warband, and as a friend's warband or one that he fights himself dwindles.</summary>
    public static (long, long, long) News(Visit visit)
    {
        var circle = visit.Player.Circle;
        var bands = visit.World.Common<Warbands>().All
            .Where(band => circle.Find(band.Owner) is not null || band.Parts.ContainsKey(visit.Account));
        return (visit.Player.Mailbox.LastIndex, circle.Version,
            bands.Sum(band => band.Index * (WarbandRules.Steps + 1) + WarbandRules.StepsLeft(visit.Data, band)));
    }

    static int Describe(Visit visit, Req_General_GetCityInfo request, Res_General_GetCityInfo reply)
    {
        var (player, world, now) = (visit.Player, visit.World, visit.Now);
        visit.Session!.KnownNews = News(visit);
        reply.mCorpsBattleExist = (byte)(WarbandRules.IsOpen(visit) ? 1 : 0);
        reply.mNonReadPostCnt = player.NewLetters;
        reply.mSearchQuestCnt = QuestRules.Found(visit).Count();
        reply.mExistWanderShop = (byte)(MerchantRules.IsHere(player) ? 1 : 0);
        foreach (var (product, running) in player.Receipts.Subscriptions)
            if (running.Ends > now)
                reply.mMonthlyList.Add(
                    new() { mShopID = product, mRemainTime = ShopRules.SecondsToGoods(visit.Player, product) });
        reply.mAttendanceRemainTime = AttendanceRules.SecondsToNext(player);
        reply.mOpenChestCompleteCnt = (byte)world.Get<Coffer>(visit.Account).Slots.Count(slot => slot.Ready <= now);
        reply.mMineCount = (byte)Math.Min(255, MineRules.Open(player).Count());

        var trips = player.Scouts.Trips;
        reply.mSearchMapCompleteCount = trips.Count(trip => trip.Ends <= now);
        reply.mSearchMapStatus = reply.mSearchMapCompleteCount > 0 ? ScoutsBack
            : trips.Count == 0 ? ScoutsFree : ScoutsOut;
        reply.mFriendVersion = player.Circle.Version;
        reply.mMissionRewardCount = MissionRules.Waiting(player, achievements: false);
        reply.mAchievementRewardCount = MissionRules.Waiting(player, achievements: true);

        var offered = ShopRules.Offered(player).Where(product => player.LeftOf(product) > 0).ToList();
        reply.mListShopID.AddRange(
            offered.Where(product => ShopRules.IsForToday(player, product)).Select(product => product.Index));
        reply.mExistEventGacha =
            (byte)(offered.Exists(product => product.SellingType == SELLINGTYPE.EVENTRANDOMBOX) ? 1 : 0);
        reply.mGrowthPack = (byte)(offered.Exists(product => product.SellingType == SELLINGTYPE.GROWTHPACK) ? 1 : 0);
        reply.mGrowthPack2 = (byte)(offered.Exists(product => product.SellingType == SELLINGTYPE.GROWTHPACK_2) ? 1 : 0);
        (reply.mAndroidStarWatch, reply.miOSStarWatch) = (player.Identity.Reviewed[0], player.Identity.Reviewed[1]);
        if (player.Class != CHARACTERCLASS.NONE)
            (reply.mRewardClearStar, reply.mTotalClearStarPoint) = (player.Journey.StarGift, player.Journey.Stars);
        if (Festival.Today(world) is { } festival)
            reply.mListBuff.Add(new()
            {
                mEventID = festival.Index, mBuffValue = Festival.Factor(festival),
                mRemainTime = world.Calendar.SecondsToNextDay
            });
        (reply.mWorldBossID, reply.mWorldbossStatus, reply.mRemainWorldbossTime) = WorldBossRules.Status(world);
        return ERR_OK;
    }
}
