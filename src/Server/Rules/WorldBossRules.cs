using Brightmere.Rules;

namespace Brightmere.Server.Rules;

/// <summary>The dream that wades ashore each day: everybody strikes the same one, and every blow counts.</summary>
static class WorldBossRules
{
    const byte Asleep = 0, Ashore = 1;
    /// <summary>The most battles that a made-up player has in a day.</summary>
    const int Tickets = 3;

    public static void Add(RuleBook book)
    {
        book.On<Req_Worldboss_GetInfo, Res_Worldboss_GetInfo>(CS_WORLDBOSS_GET_INFO, Look);
        book.Ask<Req_Worldboss_GetRanking, Res_Worldboss_GetRanking>(CS_WORLDBOSS_GET_RANKING, ShowRanking);
        book.On<Req_Worldboss_StartGame, Res_Worldboss_StartGame>(CS_WORLDBOSS_START_GAME, Start);
        book.On<Req_Worldboss_EndGame, Res_Worldboss_EndGame>(CS_WORLDBOSS_END_GAME, End);
        book.On<Req_Worldboss_BuyTicket, Res_Worldboss_BuyTicket>(CS_WORLDBOSS_BUY_TICKET, (visit, request, reply) =>
        {
            var player = visit.Player;
            int price = (int)visit.Data.GetFormulaValue(FORMULA.WB_TICKET_COSTRUBY),
                most = (int)visit.Data.GetFormulaValue(FORMULA.WB_TICKET_MAX);
            if (request.mUseRuby != price || player.Held(Pool.WorldBoss) >= most)
                return ERR_WORLDBOSS_BUY_TICKET_NO_MATCH_RUBY;
            player.Pay(CURRENCY.RUBY, price, ERR_WORLDBOSS_BUY_TICKET_NOT_ENOUGH_RUBY);
            player.Refill(Pool.WorldBoss, most - player.Held(Pool.WorldBoss));
            (reply.mRemainUseRuby, reply.mRemainTicket) = (player.Purse.Ruby, player.Held(Pool.WorldBoss));
            return ERR_OK;
        });
        book.Ask<Req_Worldboss_GetMyTicketInfo, Res_Worldboss_GetMyTicketInfo>(
            CS_WORLDBOSS_GET_MYTICKET_INFO, (visit, _, reply) =>
        {
            (reply.mRemainTicket, reply.mRemainAddTicketTime) =
                (visit.Player.Held(Pool.WorldBoss), visit.Player.SecondsUntil(Pool.WorldBoss));
            return ERR_OK;
        });
    }

    public static WorldBossData? Boss(World world)
    {
        var today = CaveRules.Today(world);
        return world.Data._worldBossDataTable.Find(row => row.Day_Type == today);
    }

    /// <summary>
    /// The part of the day after which the made-up players have him down alone:
    /// on most days at some hour of the night, when the town has gone to bed, on some not before the bell.
    /// </summary>
    static double FallsAt(int day) => day % 6 == 5 ? 1.1 : .75 + .24 * (day * 37 % 100 / 100.0);

    /// <summary>A day's boss and all blows that he has taken. The made-up players strike until he lies,
    /// and not a blow longer.</summary>
    sealed class Fight(World world, WorldBossData boss, int day, Dictionary<long, Dream.Blows> players)
    {
        readonly double gone = day < world.Calendar.Day ? 1 : 1 - world.Calendar.SecondsToNextDay / 86_400.0;
        readonly double end =
            FallsAt(day) * (1 - Math.Min(1, players.Values.Sum(blows => blows.Damage) / (double)boss.BossHP));

        public WorldBossData Boss => boss;
        /// <summary>The hero who struck.</summary>
        public Player Striker(long account) =>
            world.Player(account).Fought(players.GetValueOrDefault(account)?.Character ?? 0);
        public bool IsWon => gone >= end;
        public long LifeLeft => IsWon ? 0 : Math.Max(1, (long)(boss.BossHP * (end - gone) / FallsAt(day)));

        /// <summary>Everybody who has struck him, the hardest first. The made-up players share his life by what heroes
        /// like theirs can do to him and by how often each comes that day; it is as long as all their
        /// battles.</summary>
        public List<(long Account, long Damage, int Times)> Ranking()
        {
            double share = Math.Min(gone, end) / FallsAt(day);
            var foe = new CharacterProperty(world.Data.GetNPCData(boss.NPCIndex)!, world.Data);
            var bots = world.Bots.Select(bot => (Account: bot, Times: 1 + Rivals.Luck(bot, day) % Tickets, Strength:
                FairFight.DamageASecond(world.Data, world.Player(bot).Fighter, foe, FairFight.Dream))).ToList();
            double all = bots.Sum(bot => bot.Times * bot.Strength);
            var list = bots.Select(bot => (bot.Account,
                    Damage: (long)(boss.BossHP * share * bot.Times * bot.Strength / all),
                    Times: 1 + (int)(share * (bot.Times - 1))))
                .Concat(players.Select(player => (player.Key, player.Value.Damage, player.Value.Times))).ToList();
            list.Sort((a, b) => b.Damage.CompareTo(a.Damage));
            return list;
        }

        /// <summary>Everybody who struck him gets the gift for his fall.</summary>
        public void Reward() { foreach (long winner in players.Keys) Reward(winner); }

        /// <summary>False when this winner has had it.</summary>
        public bool Reward(long winner) => PayOnce(world.Player(winner), Tally.BossFall, day, MailText.BossVictory,
            world.Data.GetWorldBossRewardDataByVictoryReward());
    }

    static Fight? FightOf(World world)
    {
        var (dream, today) = (world.Common<Dream>(), world.Calendar.Day);
        return Boss(world) is { } boss ? new(world, boss, today, dream.Day == today ? dream.Players : []) : null;
    }

    /// <summary>What the city tells about the boss.</summary>
    public static (int Boss, byte Status, int Seconds) Status(World world) =>
        FightOf(world) is { } fight
            ? (fight.Boss.Index, fight.IsWon ? Asleep : Ashore, world.Calendar.SecondsToNextDay) : default;

    /// <summary>Today's state. Whatever has come to an end since somebody looked last is paid.</summary>
    static Dream Today(World world)
    {
        var (dream, today) = (world.Common<Dream>(), world.Calendar.Day);
        if (!dream.IsBeaten && world.Data.GetWorldBossData(dream.Boss) is { } boss
            && new Fight(world, boss, dream.Day, dream.Players) is { IsWon: true } fight)
        {
            dream.IsBeaten = true;
            fight.Reward();
        }
        if (dream.Day == today) return dream;
        // who hasn't come to hear of his place finds its prize in the mail
        if (dream.LastPlayers.Count > 0 && LastFight(world)?.Ranking() is { } ranking)
            for (int i = 0; i < ranking.Count; i++)
                if (dream.LastPlayers.ContainsKey(ranking[i].Account))
                    PayPlace(world.Player(ranking[i].Account), dream.LastDay, i + 1, ranking.Count);
        var past = world.Common<PastDreams>().All;
        if (dream.LastBoss != 0) past.Add(new()
        { Day = dream.LastDay, Boss = dream.LastBoss, Players = dream.LastPlayers });
        past.RemoveAll(day => Math.Abs(today - day.Day) > Bout.Patience.Days);
        (dream.LastDay, dream.LastBoss, dream.LastPlayers) = (dream.Day, dream.Boss, dream.Players);
        (dream.Day, dream.Boss, dream.Players) = (today, Boss(world)?.Index ?? 0, []);
        dream.IsBeaten = false;
        return dream;
    }

    /// <summary>Pays whoever struck a boss that has fallen meanwhile.</summary>
    public static void Settle(World world) => Today(world);

    static int Look(Visit visit, Req_Worldboss_GetInfo request, Res_Worldboss_GetInfo reply)
    {
        var (world, dream) = (visit.World, Today(visit.World));
        if (FightOf(world) is not { } fight) return ERR_OK;
        (reply.mBossIdx, reply.mBossID) = (dream.Day, fight.Boss.Index);
        (reply.mBossFullHP, reply.mBossHP) = (fight.Boss.BossHP, fight.LifeLeft);
        (reply.mStatus, reply.mRemainTime) = (fight.IsWon ? Asleep : Ashore, world.Calendar.SecondsToNextDay);
        TellPlace(world, visit.Account, reply);
        return ERR_OK;
    }

    static Fight? LastFight(World world) =>
        world.Common<Dream>() is var dream && world.Data.GetWorldBossData(dream.LastBoss) is { } last
            ? new(world, last, dream.LastDay, dream.LastPlayers) : null;

    /// <summary>The prize for a place of the day before comes by mail, and is told once.</summary>
    static void TellPlace(World world, long account, Res_Worldboss_GetInfo reply)
    {
        var dream = world.Common<Dream>();
        if (!dream.LastPlayers.TryGetValue(account, out var blows)
            || LastFight(world)?.Ranking() is not { } ranking) return;
        int place = 1 + ranking.FindIndex(row => row.Account == account);
        if (!PayPlace(world.Player(account), dream.LastDay, place, ranking.Count)) return;
        (reply.mRewardBossID, reply.mRewardTotalDamage) = (dream.LastBoss, blows.Damage);
        (reply.mRewardRank, reply.mRewardMaxRank) = (place, ranking.Count);
    }

    static bool PayPlace(Player player, int day, int place, int places) =>
        PayOnce(player, Tally.BossPlace, day, MailText.BossRank,
            player.Data.GetWorldBossRewardDataByDailyRanking(place)
                ?? player.Data.GetWorldBossRewardDataByDailyRankRate(100 * place / places));

    /// <summary>
    /// Pays a gift of a day, or answers false when it was paid: a clock that goes to and fro brings an old boss back,
    /// but not his gifts.
    /// </summary>
    static bool PayOnce(Player player, int gift, int day, int title, WorldBossRewardData? prize)
    {
        if (player.Tally.Of(gift, day) > 0) return false;
        player.Tally.Add(gift, day);
        if (prize is not null)
            player.SendReward(title, prize.StructREWARDGROUP.reward_type, prize.StructREWARDGROUP.reward_index,
                prize.StructREWARDGROUP.Reward_amount);
        return true;
    }

    static int ShowRanking(Visit visit, Req_Worldboss_GetRanking request, Res_Worldboss_GetRanking reply)
    {
        bool yesterday = request.mRankingType == GlobalConst.YesterdaysRanking;
        if ((yesterday ? LastFight(visit.World) : FightOf(visit.World)) is not { } fight) return ERR_OK;
        var ranking = fight.Ranking();
        for (int place = Math.Max(1, request.mStartRank); place <= Math.Min(ranking.Count,
            Math.Min(request.mEndRank, request.mStartRank + 200)); place++)
        {
            var (account, damage, times) = ranking[place - 1];
            var player = fight.Striker(account);
            reply.mUserList.Add(new()
            {
                mUserIdx = account, mCharID = player.Character, mLevel = (short)player.Level,
                mUserName = player.Identity.Name,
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
        var (player, dream) = (visit.Player, Today(visit.World));
        if (FightOf(visit.World) is not { } fight) return ERR_WORLDBOSS_START_GAME_BOSS_NO_APPEAR;
        if (fight.IsWon) return ERR_WORLDBOSS_START_GAME_BOSS_DIE;
        player.Spend(Pool.WorldBoss, 1, ERR_WORLDBOSS_START_GAME_NO_TICKET);
        (reply.mBossID, reply.mBossFullHP, reply.mBossHP) = (fight.Boss.Index, fight.Boss.BossHP, fight.LifeLeft);
        (reply.mRemainTicket, reply.mRemainAddTicketTime, reply.mBattleSession) =
            (player.Held(Pool.WorldBoss), player.SecondsUntil(Pool.WorldBoss),
                player.OpenBout(BoutKind.WorldBoss, dream.Day));
        return ERR_OK;
    }

    /// <summary>A battle counts for the day on which it began, also when the bell has rung meanwhile.</summary>
    static int End(Visit visit, Req_Worldboss_EndGame request, Res_Worldboss_EndGame reply)
    {
        var (player, world, dream) = (visit.Player, visit.World, Today(visit.World));
        var bout = player.CloseBout(BoutKind.WorldBoss, request.mBattleSession, ERR_WORLDBOSS_END_GAME_WRONG_SESSION);
        int day = (int)bout.About;
        var past = world.Common<PastDreams>().All.Find(one => one.Day == day);
        var (index, players) = day == dream.Day ? (dream.Boss, dream.Players)
            : day == dream.LastDay ? (dream.LastBoss, dream.LastPlayers) : (past?.Boss ?? 0, past?.Players ?? []);
        if (visit.Data.GetWorldBossData(index) is not { } boss) return ERR_WORLDBOSS_END_GAME_NO_BOSS_DATA;
        if (request.mAddDamage < 0) return ERR_WORLDBOSS_END_GAME_OVER_DAMAGE1;
        double seconds = Math.Min(visit.Data.GetFormulaValue(FORMULA.WB_INGAME_TIMELIMIT),
            player.Since(bout).TotalSeconds);
        long damage = request.mAddDamage;
        if (visit.Data.GetNPCData(boss.NPCIndex) is { } foe)
            damage = Math.Min(damage, (long)(seconds
                * FairFight.DamageASecond(visit.Data, player.Fighter, new(foe, visit.Data), FairFight.Dream)));

        if (!players.TryGetValue(visit.Account, out var blows)) players[visit.Account] = blows = new();
        if (blows.Times++ == 0 || player.Level >= player.Fought(blows.Character).Level)
            blows.Character = player.Character;
        if (PayOnce(player, Tally.BossGift, day, MailText.BossJoin,
            visit.Data.GetWorldBossRewardDataByJoinReward())) reply.mFirstJoinReward = 1;
        blows.Damage += Math.Min(damage, boss.BossHP - players.Values.Sum(one => one.Damage));
        var fight = new Fight(world, boss, day, players);
        if (fight.IsWon)
        {
            // also for who was still striking when others felled him
            if (fight.Reward(visit.Account)) reply.mWinGift = 1;
            fight.Reward();
            dream.IsBeaten |= day == dream.Day;
        }
        var ranking = fight.Ranking();
        int place = 1 + ranking.FindIndex(row => row.Account == visit.Account);
        // the places of those days have been paid already
        if (day != dream.Day && day != dream.LastDay) PayPlace(player, day, place, ranking.Count);
        (reply.mDailyTotalDamage, reply.mDailyRank, reply.mDailyMaxRank) = (blows.Damage, place, ranking.Count);
        return ERR_OK;
    }
}
