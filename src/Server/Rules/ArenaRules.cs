using Brightmere.Rules;

namespace Brightmere.Server.Rules;

/// <summary>The arena: echoes of other players, a score for the week, and a prize for one's place.</summary>
static class ArenaRules
{
    const int ShownPlaces = 100, FreeSearches = 3, Division = 1, MostPaid = 10;

    public static void Add(RuleBook book)
    {
        book.On<Res_PVP_GetUserInfo>(CS_PVP_GET_USERINFO, Enter);
        book.On<Res_PVP_BrowsingUser>(CS_PVP_BROWSING_USER, Search);
        book.On<Res_PVP_RebrowsingUser>(CS_PVP_REBROWSING_USER, SearchAgain);
        book.On<Req_PVP_StartBattle, Res_PVP_StartBattle>(CS_PVP_START_BATTLE, Start);
        book.On<Req_PVP_EndBattle, Res_PVP_EndBattle>(CS_PVP_END_BATTLE, End);
        book.On<Res_PVP_GetSeasonRanking>(CS_PVP_GET_SEASON_RANKING, ShowRanking);
        book.On<Res_PVP_GetFriendRanking>(CS_PVP_GET_FRIEND_RANKING, (visit, reply) =>
        {
            var season = Current(visit);
            var scores = Scores(visit, season);
            reply.mListRank.AddRange(visit.Player.Circle.Friends.Select(friend => friend.Account).Append(visit.Account)
                .Where(scores.ContainsKey).Order()
                .Select(account => Row(visit, season, account, scores[account], 0)));
            return ERR_OK;
        });
        book.On<Res_PVP_ConfirmReward>(CS_PVP_CONFIRM_REWARD, TakePrize);
        book.On<ResBase>(CS_PVP_JOIN_REWARD, TakeJoinGift);
        // tickets come back with time, and there is one division
        book.Ask<ReqNone, Res_PVP_ResetTicket>(CS_PVP_RESET_TICKET, (_, _, _) => ERR_PVP_RESET_TICKET_NO_RESET_COUNT);
        book.Ask<ReqNone, Res_PVP_ChangeGroup>(CS_PVP_CHANGE_GROUP, (_, _, _) => ERR_PVP_CHANGE_GROUP_NO_PVP_GROUP);
    }

    static Ring RingOf(Player player) => player.World.Get<Ring>(player.Account);

    /// <summary>
    /// The running season. A new week starts a new one, in which everybody begins with the points of his best hero.
    /// The made-up players' scores aren't kept: they follow from the day.
    /// </summary>
    static Season Current(Visit visit)
    {
        var season = visit.World.Common<Season>();
        int week = visit.World.Calendar.Week;
        if (season.Number != week)
        {
            // a duel that hasn't ended counts for the new season alone
            var running = season.Fighters.Select(fighter => (Fighter: fighter, Ring: visit.World.Get<Ring>(fighter)))
                .Where(duel => duel.Ring.Stake > 0 && duel.Ring.StakeSeason == season.Number
                    && visit.World.Get<Bout>(duel.Fighter).Kind == BoutKind.Arena).ToList();
            foreach (var (fighter, ring) in running) season.Points[fighter] += ring.Stake;
            foreach (long bot in visit.World.Bots) season.Points.Remove(bot);
            // who hasn't come for the prize before the last one finds it in the mail
            foreach (long fighter in season.FightersBefore) PayPrize(visit.World.Player(fighter), season);
            // a week is called by the day after it
            if (season.Number != 0) (season.Last, season.Before, season.LastPlaces) =
                (season.Number, season.Points, Places(Scores(visit.World, season, season.Number - 1)));
            season.Points = season.Points.ToDictionary(score => score.Key,
                score => Rivals.PointsAt(visit.World.Player(score.Key).HighestLevel));
            foreach (var (fighter, ring) in running)
            {
                ring.StakeSeason = week;
                season.Points[fighter] -= ring.Stake;
            }
            (season.FightersBefore, season.Fighters) = (season.Fighters, []);
            season.Number = week;
        }
        return season;
    }

    /// <summary>Begins a new season, which pays the one before the last, unless the clock is only behind for a while.
    /// </summary>
    public static void Settle(Visit visit)
    {
        if (visit.World.Common<Season>().Number < visit.World.Calendar.Week) Current(visit);
    }

    /// <summary>The scores of all who fight, on a day.</summary>
    static Dictionary<long, int> Scores(World world, Season season, int day)
    {
        var scores = new Dictionary<long, int>(season.Points);
        // a season is called by the day after it
        float week = Math.Clamp((7 - season.Number + day) / 6f, 0, 1);
        foreach (long bot in world.Bots) scores[bot] = Rivals.PointsOf(world.Player(bot), day, week);
        return scores;
    }

    static Dictionary<long, int> Scores(Visit visit, Season season) =>
        Scores(visit.World, season, visit.World.Calendar.Day);
    /// <summary>The player's own score; who has never fought has that of his best hero.</summary>
    static int Mine(Visit visit, Season season) =>
        season.Points.GetValueOrDefault(visit.Account, Rivals.PointsAt(visit.Player.HighestLevel));

    static Dictionary<long, int> Places(Dictionary<long, int> points) =>
        points.OrderByDescending(score => score.Value).ThenBy(score => score.Key)
            .Select((score, place) => (score.Key, Place: place + 1)).ToDictionary();
    static int PlaceOf(Dictionary<long, int> scores, long account) =>
        scores.TryGetValue(account, out int mine)
            ? 1 + scores.Count(other => other.Value > mine || other.Value == mine && other.Key < account) : 0;

    static RankingInfo Row(Visit visit, Season season, long account, int points, int place)
    {
        var player = visit.World.Player(account);
        return new()
        {
            mUserIdx = account, mCharID = player.Character, mBadgeID = player.Identity.Badge,
            mNickname = player.Identity.Name,
            mCountryCode = player.Identity.Country, mPVPPoint = points,
            mRanking = place, mRankingMove = season.LastPlaces.TryGetValue(account, out int before) && place > 0
                ? before - place : 0
        };
    }

    static int Enter(Visit visit, Res_PVP_GetUserInfo reply)
    {
        var (player, ring, season) = (visit.Player, RingOf(visit.Player), Current(visit));
        SendJoinGifts(player);
        (reply.mTicketCount, reply.mRemainTicketUpTime, reply.mJoinCount) =
            (player.Held(Pool.Arena), player.SecondsUntil(Pool.Arena), player.DoneToday(Tally.ArenaBattles));
        (reply.mIsJoinReward, reply.mRemainResetTimeJoinReward, reply.mRemainSeasonTime) =
            ((byte)(player.DoneToday(Tally.ArenaGift) > 0 ? 1 : 0), visit.World.Calendar.SecondsToNextDay,
                visit.World.Calendar.SecondsToNextWeek);
        (reply.mTakeRewardItem, reply.mIsFirstPlay) =
            ((byte)(HasPrize(season, ring, visit.Account) ? 1 : 0), (byte)(ring.SeenSeason != season.Number ? 1 : 0));
        ring.SeenSeason = season.Number;
        return ERR_OK;
    }

    /// <summary>An opponent of about the same score. The search takes the ticket; in vain it takes none.</summary>
    static int Search(Visit visit, Res_PVP_BrowsingUser reply)
    {
        var (player, ring, season) = (visit.Player, RingOf(visit.Player), Current(visit));
        if (!player.HasOpened(FORMULA.OPEN_ARENA)) return ERR_PVP_BROWSING_USER_NO_STAGE_CLEAR;
        player.Spend(Pool.Arena, 1, ERR_PVP_BROWSING_USER_NO_TICKET);
        season.Points[visit.Account] = Mine(visit, season);
        ring.FreeSearches = FreeSearches;
        reply.mPVPUserInfo = Find(visit, ring, season);
        (reply.mBot, reply.mTicketCount, reply.mRemainTicketUpTime) =
            ((byte)(reply.mPVPUserInfo is null ? 1 : 0), player.Held(Pool.Arena), player.SecondsUntil(Pool.Arena));
        (reply.mPVPPoint, reply.mPVPRanking) =
            (season.Points[visit.Account], PlaceOf(Scores(visit, season), visit.Account));
        return ERR_OK;
    }

    static int SearchAgain(Visit visit, Res_PVP_RebrowsingUser reply)
    {
        var (ring, season) = (RingOf(visit.Player), Current(visit));
        if (!ring.HasSearched) return ERR_PVP_REBROWSING_USER_PVP_NO_BROWSING;
        if (ring.FreeSearches == 0) return ERR_PVP_REBROWSING_USER_NO_BROWSING_USER;
        ring.FreeSearches--;
        reply.mPVPUserInfo = Find(visit, ring, season);
        (reply.mPVPBot, reply.mRemainFreeRebrowsingCount, reply.mRemainRuby) =
            ((byte)(reply.mPVPUserInfo is null ? 1 : 0), (byte)ring.FreeSearches, visit.Player.Purse.Ruby);
        return ERR_OK;
    }

    static PVPPresetInfo? Find(Visit visit, Ring ring, Season season)
    {
        int mine = Mine(visit, season);
        var scores = Scores(visit, season);
        var near = scores.Where(other => other.Key != visit.Account && other.Key != ring.Opponent)
            .OrderBy(other => Math.Abs(other.Value - mine))
            .Take(5).ToList();
        ring.HasSearched = true;
        ring.Opponent = near.Count == 0 ? 0 : near[visit.World.Dice.Next(near.Count)].Key;
        ring.Quickest = 0;
        if (ring.Opponent == 0) return null;
        ring.Quickest = FairFight.QuickestDuel(visit.Player, ring.Opponent, PVPTYPE.PERSONAL);
        return new()
        {
            mPVPRanking = PlaceOf(scores, ring.Opponent), mPVPPoint = scores[ring.Opponent],
            mPVPUserInfo = visit.World.Player(ring.Opponent).Profile
        };
    }

    /// <summary>Who leaves has lost: the loss is taken now, and given back to whoever reports another end.</summary>
    static int Start(Visit visit, Req_PVP_StartBattle request, Res_PVP_StartBattle reply)
    {
        var (ring, season) = (RingOf(visit.Player), Current(visit));
        if (!ring.HasSearched) return ERR_PVP_START_BATTLE_NOT_SEARCH_MATCHING_USER;
        if (request.mBrowsingUserIdx != ring.Opponent) return ERR_PVP_START_BATTLE_NOT_EXIST_SEARCH_USER_INFO;
        ring.HasSearched = false;
        if (ring.Stake > 0) ring.Streak = 0;
        int mine = Mine(visit, season), theirs = Scores(visit, season).GetValueOrDefault(ring.Opponent, mine);
        ring.Stake = ArenaScore.OfDefeat(mine, theirs, visit.Data);
        (ring.StakeSeason, season.Points[visit.Account]) = (season.Number, mine - ring.Stake);
        Join(season, visit.Account);
        reply.mPVPSessionKey = visit.Player.OpenBout(BoutKind.Arena, ring.Opponent, ring.Quickest);
        return ERR_OK;
    }

    static void Join(Season season, long account)
    {
        if (!season.Fighters.Contains(account)) season.Fighters.Add(account);
    }

    /// <summary>Beating the stronger pays more.</summary>
    static int End(Visit visit, Req_PVP_EndBattle request, Res_PVP_EndBattle reply)
    {
        var (player, ring, season) = (visit.Player, RingOf(visit.Player), Current(visit));
        var bout = player.CloseBout(BoutKind.Arena, request.mPVPSessionKey, ERR_PVP_END_BATTLE_NO_START_PVP);
        bool won = request.mPVPResult == Req_PVP_EndBattle.Won;
        if (won && !FairFight.Fits(player.Since(bout), request.mClearTime, bout.Quickest))
            return ERR_PVP_END_BATTLE_FAST_END;
        // a loss that an earlier season has taken stays there
        if (ring.StakeSeason != season.Number) ring.Stake = 0;
        int mine = Mine(visit, season) + ring.Stake, theirs = Scores(visit, season).GetValueOrDefault(bout.About, mine);
        Join(season, visit.Account);
        if (won)
        {
            reply.mWinLose = Req_PVP_EndBattle.Won;
            reply.mAddPVPPoint = ArenaScore.OfVictory(mine, theirs, visit.Data);
            reply.mAddRowWinPoint = Math.Min(5, ring.Streak++);
            player.Did(OBJECTTYPE.VICTORY_ARENA);
        }
        else
        {
            ring.Streak = 0;
            reply.mAddPVPPoint = -ring.Stake;
        }
        ring.Stake = 0;
        player.CountToday(Tally.ArenaBattles);
        player.Did(OBJECTTYPE.JOIN_ARENA);
        season.Points[visit.Account] = reply.mTotalPVPpoint = mine + reply.mAddPVPPoint + reply.mAddRowWinPoint;
        player.Did(OBJECTTYPE.GET_ARENASCORE, Math.Max(0, reply.mAddPVPPoint + reply.mAddRowWinPoint));
        reply.mJoinCount = player.DoneToday(Tally.ArenaBattles);
        return ERR_OK;
    }

    /// <summary>The player's own row, then the best.</summary>
    static int ShowRanking(Visit visit, Res_PVP_GetSeasonRanking reply)
    {
        var season = Current(visit);
        var scores = Scores(visit, season);
        var own = Row(visit, season, visit.Account, Mine(visit, season), PlaceOf(scores, visit.Account));
        (reply.mGroupID, reply.mGroupTotalUserCount) = (Division, scores.Count);
        reply.mUserIdx = own.mUserIdx;
        reply.mRanking = own.mRanking;
        reply.mPVPPoint = own.mPVPPoint;
        reply.mRankingMove = own.mRankingMove;
        reply.mListRank.AddRange(Places(scores).OrderBy(place => place.Value).Take(ShownPlaces)
            .Select(place => Row(visit, season, place.Key, scores[place.Key], place.Value)));
        return ERR_OK;
    }

    static bool HasPrize(Season season, Ring ring, long account) => ring.Paid?.Contains(season.Last) != true
        && season.FightersBefore.Contains(account) && season.LastPlaces.ContainsKey(account);

    /// <summary>
    /// Last week's prize, by mail: the first places have their own, the others one for their share of the division.
    /// </summary>
    static bool PayPrize(Player player, Season season)
    {
        var ring = RingOf(player);
        if (!HasPrize(season, ring, player.Account)) return false;
        (ring.Paid ??= []).Add(season.Last);
        if (ring.Paid.Count > MostPaid) ring.Paid.RemoveAt(0);
        int place = season.LastPlaces[player.Account],
            share = ArenaScore.Share(place, season.LastPlaces.Count);
        if (player.Data.GetArenaData(PVPTYPE.PERSONAL) is { } arena)
        {
            var prizes = arena.StructREWARDGROUP.Where(prize => prize.Reward_PointType == POINTTYPE.TOPAZ).ToList();
            int topaz = prizes.Find(prize => prize.Reward_Ranking == place) is { Reward_Point: > 0 } own
                ? own.Reward_Point
                : prizes.Find(prize => prize.Reward_Ranking == 0 && prize.Reward_Ranking_Min <= share
                    && share <= prize.Reward_Ranking_Max).Reward_Point;
            if (topaz > 0) player.SendReward(MailText.ArenaSeason, REWARDTYPE.TOPAZ, 0, topaz, place.ToString());
        }
        return true;
    }

    static int TakePrize(Visit visit, Res_PVP_ConfirmReward reply)
    {
        var season = Current(visit);
        if (PayPrize(visit.Player, season))
        {
            reply.mExistReward = 1;
            reply.mGroupID = Division;
            reply.mPoint = season.Before.GetValueOrDefault(visit.Account);
            reply.mSeasonRanking = season.LastPlaces[visit.Account];
        }
        return ERR_OK;
    }

    static int TakeJoinGift(Visit visit, ResBase reply)
    {
        var (player, today) = (visit.World.Player(visit.Account), visit.World.Calendar.Day);
        if (visit.Data.GetArenaData(PVPTYPE.PERSONAL) is null) return ERR_PVP_JOIN_REWARD_NOT_EXIST_ARENA_INFO;
        if (player.DoneToday(Tally.ArenaGift) > 0) return ERR_PVP_JOIN_REWARD_ALREADY_TAKE;
        if (!HasJoinGift(player, today)) return ERR_PVP_JOIN_REWARD_NOT_ENOUGH_JOIN_COUNT;
        SendJoinGift(player, today);
        return ERR_OK;
    }

    static bool HasJoinGift(Player player, int day) => player.Tally.Of(Tally.ArenaGift, day) == 0
        && player.Tally.Of(Tally.ArenaBattles, day) >= player.Data.GetFormulaValue(FORMULA.REWARD_JOINARENACOUNT);

    static void SendJoinGift(Player player, int day)
    {
        player.Tally.Add(Tally.ArenaGift, day);
        if (player.Data.GetArenaData(PVPTYPE.PERSONAL) is { } arena)
            player.SendReward(MailText.ArenaJoin, arena.RewardType, arena.RewardIndex, arena.RewardAmount);
    }

    /// <summary>What was earned on another day and not taken.</summary>
    public static void SendJoinGifts(Player player)
    {
        int today = player.World.Calendar.Day;
        foreach (int day in player.Tally.Days.Where(day => day != today && HasJoinGift(player, day)).ToList())
            SendJoinGift(player, day);
    }
}
