namespace Brightmere.Server.Rules;

/// <summary>The dream that wades ashore each day: everybody strikes the same one, and every blow counts.</summary>
static class WorldBossRules
{
    const byte Asleep = 0, Ashore = 1;
    /// <summary>What of the boss the made-up players manage together in a day.</summary>
    const double BotsShare = 0.9;

    public static void Add(RuleBook book)
    {
        book.On<Req_Worldboss_GetInfo, Res_Worldboss_GetInfo>(CS_WORLDBOSS_GET_INFO, Look);
        book.Ask<Req_Worldboss_GetRanking, Res_Worldboss_GetRanking>(CS_WORLDBOSS_GET_RANKING, ShowRanking);
        book.On<Req_Worldboss_StartGame, Res_Worldboss_StartGame>(CS_WORLDBOSS_START_GAME, Start);
        book.On<Req_Worldboss_EndGame, Res_Worldboss_EndGame>(CS_WORLDBOSS_END_GAME, End);
        book.On<Req_Worldboss_BuyTicket, Res_Worldboss_BuyTicket>(CS_WORLDBOSS_BUY_TICKET, (visit, request, reply) =>
        {
            var player = visit.Player;
            int price = (int)visit.Data.GetFormulaValue(FORMULA.WB_TICKET_COSTRUBY), most = (int)visit.Data.GetFormulaValue(FORMULA.WB_TICKET_MAX);
            if (request.mUseRuby != price || player.Held(Pool.WorldBoss) >= most) return ERR_WORLDBOSS_BUY_TICKET_NO_MATCH_RUBY;
            player.Pay(CURRENCY.RUBY, price, ERR_WORLDBOSS_BUY_TICKET_NOT_ENOUGH_RUBY);
            player.Refill(Pool.WorldBoss, most - player.Held(Pool.WorldBoss));
            (reply.mRemainUseRuby, reply.mRemainTicket) = (player.Purse.Ruby, player.Held(Pool.WorldBoss));
            return ERR_OK;
        });
        book.Ask<Req_Worldboss_GetMyTicketInfo, Res_Worldboss_GetMyTicketInfo>(CS_WORLDBOSS_GET_MYTICKET_INFO, (visit, _, reply) =>
        {
            (reply.mRemainTicket, reply.mRemainAddTicketTime) = (visit.Player.Held(Pool.WorldBoss), visit.Player.SecondsUntil(Pool.WorldBoss));
            return ERR_OK;
        });
    }

    public static WorldBossData? Boss(World world)
    {
        var today = CaveRules.Today(world);
        return world.Data._worldBossDataTable.Find(row => row.Day_Type == today);
    }

    /// <summary>Everybody who has struck the boss of a day, the hardest first. The made-up players strike on through the day.</summary>
    static List<(long Account, long Damage, int Times)> Ranking(World world, Dream dream, WorldBossData boss, double dayGone)
    {
        var levels = world.Bots.Select(bot => (Account: bot, Level: world.Player(bot).Level)).ToList();
        double all = levels.Sum(bot => (double)bot.Level);
        var list = levels.Select(bot => (bot.Account, Damage: (long)(boss.BossHP * BotsShare * dayGone * bot.Level / all), Times: 1 + (int)(dayGone * 6)))
            .Concat(dream.Day == world.Calendar.Day || dayGone == 1
                ? dream.Players.Where(player => player.Value.Times > 0).Select(player => (player.Key, player.Value.Damage, player.Value.Times)) : []).ToList();
        list.Sort((a, b) => b.Damage.CompareTo(a.Damage));
        return list;
    }

    static double DayGone(World world) => 1 - world.Calendar.SecondsToNextDay / 86_400.0;
    static List<(long Account, long Damage, int Times)> RankingNow(World world, WorldBossData boss) =>
        Ranking(world, world.Common<Dream>(), boss, DayGone(world));
    static long LifeLeft(World world, WorldBossData boss) =>
        world.Common<Dream>() is { IsBeaten: true } dream && dream.Day == world.Calendar.Day ? 0
        : Math.Max(0, boss.BossHP - RankingNow(world, boss).Sum(row => row.Damage));

    /// <summary>What the city tells about the boss.</summary>
    public static (int Boss, byte Status, int Seconds) Status(World world) =>
        Boss(world) is { } boss ? (boss.Index, LifeLeft(world, boss) > 0 ? Ashore : Asleep, world.Calendar.SecondsToNextDay) : default;

    /// <summary>Today's state; yesterday's places are kept until their prizes are paid.</summary>
    static Dream Today(Visit visit)
    {
        var dream = visit.World.Common<Dream>();
        int today = visit.World.Calendar.Day;
        if (dream.Day == today) return dream;
        if (visit.Data.GetWorldBossData(dream.Boss) is { } last)
        {
            var ranking = Ranking(visit.World, dream, last, 1);
            (dream.LastBoss, dream.LastCount) = (last.Index, ranking.Count);
            dream.LastDamage = dream.Players.ToDictionary(player => player.Key, player => player.Value.Damage);
            dream.LastPlaces = ranking.Select((row, place) => (row.Account, Place: place + 1))
                .Where(row => dream.Players.ContainsKey(row.Account)).ToDictionary();
        }
        dream.Players.Clear();
        (dream.Day, dream.Boss, dream.IsBeaten) = (today, Boss(visit.World)?.Index ?? 0, false);
        return dream;
    }

    static int Look(Visit visit, Req_Worldboss_GetInfo request, Res_Worldboss_GetInfo reply)
    {
        var (world, dream) = (visit.World, Today(visit));
        if (Boss(world) is not { } boss) return ERR_OK;
        (reply.mBossIdx, reply.mBossID, reply.mBossFullHP, reply.mBossHP) = (dream.Day, boss.Index, boss.BossHP, LifeLeft(world, boss));
        (reply.mStatus, reply.mRemainTime) = (reply.mBossHP > 0 ? Ashore : Asleep, world.Calendar.SecondsToNextDay);
        if (!dream.LastPlaces.Remove(visit.Account, out int place)) return ERR_OK;
        // the prize for yesterday's place comes by mail, and is told once
        (reply.mRewardBossID, reply.mRewardRank, reply.mRewardMaxRank, reply.mRewardTotalDamage) =
            (dream.LastBoss, place, dream.LastCount, dream.LastDamage.GetValueOrDefault(visit.Account));
        if ((visit.Data.GetWorldBossRewardDataByDailyRanking(place)
            ?? visit.Data.GetWorldBossRewardDataByDailyRankRate(100 * place / Math.Max(1, dream.LastCount))) is { } prize)
            Pay(visit.Player, MailText.BossRank, prize);
        return ERR_OK;
    }

    static void Pay(Player player, int title, WorldBossRewardData? prize)
    {
        if (prize is not null)
            player.SendReward(title, prize.StructREWARDGROUP.reward_type, prize.StructREWARDGROUP.reward_index, prize.StructREWARDGROUP.Reward_amount);
    }

    static int ShowRanking(Visit visit, Req_Worldboss_GetRanking request, Res_Worldboss_GetRanking reply)
    {
        if (Boss(visit.World) is not { } boss) return ERR_OK;
        var ranking = RankingNow(visit.World, boss);
        for (int place = Math.Max(1, request.mStartRank); place <= Math.Min(ranking.Count, Math.Min(request.mEndRank, request.mStartRank + 200)); place++)
        {
            var (account, damage, times) = ranking[place - 1];
            var player = visit.World.Player(account);
            reply.mUserList.Add(new()
            {
                mUserIdx = account, mCharID = player.Character, mLevel = (short)player.Level, mUserName = player.Identity.Name,
                mBadgeID = player.Identity.Badge, mCountryCode = player.Identity.Country,
                mRank = place, mTotalDamage = damage, mTotalPlayCount = times
            });
        }
        reply.mMyRank = 1 + ranking.FindIndex(row => row.Account == visit.Account);
        if (reply.mMyRank > 0) (_, reply.mMyTotalDamage, reply.mMyTotalPlayCount) = ranking[reply.mMyRank - 1];
        return ERR_OK;
    }

    static int Start(Visit visit, Req_Worldboss_StartGame request, Res_Worldboss_StartGame reply)
    {
        var player = visit.Player;
        Today(visit);
        if (Boss(visit.World) is not { } boss) return ERR_WORLDBOSS_START_GAME_BOSS_NO_APPEAR;
        long left = LifeLeft(visit.World, boss);
        if (left == 0) return ERR_WORLDBOSS_START_GAME_BOSS_DIE;
        player.Spend(Pool.WorldBoss, 1, ERR_WORLDBOSS_START_GAME_NO_TICKET);
        (reply.mBossID, reply.mBossFullHP, reply.mBossHP) = (boss.Index, boss.BossHP, left);
        (reply.mRemainTicket, reply.mRemainAddTicketTime, reply.mBattleSession) =
            (player.Held(Pool.WorldBoss), player.SecondsUntil(Pool.WorldBoss), player.OpenBout(BoutKind.WorldBoss, boss.Index));
        return ERR_OK;
    }

    static int End(Visit visit, Req_Worldboss_EndGame request, Res_Worldboss_EndGame reply)
    {
        var (player, world, dream) = (visit.Player, visit.World, Today(visit));
        var bout = player.CloseBout(BoutKind.WorldBoss, request.mBattleSession, ERR_WORLDBOSS_END_GAME_WRONG_SESSION);
        if (Boss(world) is not { } boss || bout.About != boss.Index) return ERR_WORLDBOSS_END_GAME_NO_BOSS_DATA;
        double limit = visit.Data.GetFormulaValue(FORMULA.WB_INGAME_TIMELIMIT), seconds = player.Since(bout).TotalSeconds;
        // pausing, loading and the end's show take their time
        if (seconds > limit * 5) return ERR_WORLDBOSS_END_GAME_TIMEOVER;
        long before = LifeLeft(world, boss);
        // no hero strikes more than that, with all skills and luck
        if (request.mAddDamage < 0 || request.mAddDamage > Math.Max(1000, player.Strength.Attack) * 200L * (long)Math.Min(limit, seconds + 1))
            return ERR_WORLDBOSS_END_GAME_OVER_DAMAGE1;

        if (!dream.Players.TryGetValue(visit.Account, out var blows)) dream.Players[visit.Account] = blows = new();
        blows.Times++;
        blows.Damage += Math.Min(request.mAddDamage, before);
        player.CountToday(Tally.BossBlows);
        if (player.DoneToday(Tally.BossBlows) == 1)
        {
            reply.mFirstJoinReward = 1;
            Pay(player, MailText.BossJoin, visit.Data.GetWorldBossRewardDataByJoinReward());
        }
        if (before > 0 && request.mAddDamage >= before)
        {
            (dream.IsBeaten, reply.mWinGift) = (true, 1);
            foreach (long winner in dream.Players.Keys) Pay(world.Player(winner), MailText.BossVictory, visit.Data.GetWorldBossRewardDataByVictoryReward());
        }
        var ranking = RankingNow(world, boss);
        (reply.mDailyTotalDamage, reply.mDailyRank, reply.mDailyMaxRank) =
            (blows.Damage, 1 + ranking.FindIndex(row => row.Account == visit.Account), ranking.Count);
        return ERR_OK;
    }
}
