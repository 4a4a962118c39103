namespace Brightmere.Server.Rules;

/// <summary>Scouting: friends and resting heroes search a region and bring something home.</summary>
static class ScoutRules
{
    const int MostTrips = 3, MostMines = 10;
    public static readonly TimeSpan QuestStays = TimeSpan.FromHours(24);

    public static void Add(RuleBook book)
    {
        book.Ask<Res_SearchMap_GetListEnableMap>(CS_SEARCH_MAP_GET_LIST_ENABLE_MAP,
            (visit, reply) => reply.mlistSearchableMap.AddRange(
                visit.Data._searchDataTable.Where(area => IsOpen(visit, area)).Select(area => area.Index)));
        book.Ask<Res_SearchMap_GetListUnableFriend>(CS_SEARCH_MAP_GET_LIST_UNABLE_FRIEND, (visit, reply) =>
        {
            foreach (long hunter in Candidates(visit))
                if (StatusOf(visit, hunter) is (not HUNTERSTATUS.FREE and var status, var seconds))
                    reply.mlistUnableUsingFriend.Add(new()
                    {
                        mFriendUserIdx = hunter, mStatus = (byte)status, mRemainRestTime = seconds
                    });
        });
        book.Ask<Res_SearchMap_ViewStatus>(CS_SEARCH_MAP_VIEW_STATUS,
            (visit, reply) =>
                reply.mListSearchMapResult.AddRange(visit.Player.Scouts.Trips.Select(trip => Describe(visit, trip))));
        book.On<Req_SearchMap_Dispatch, Res_SearchMap_Dispatch>(CS_SEARCH_MAP_DISPATCH, Dispatch);
        book.On<Req_SearchMap_CompleteDispatchImmediately, Res_SearchMap_CompleteDispatchImmediately>(
            CS_SEARCH_MAP_COMPLETE_DISPATCH_IMMEDIATELY, CallBack);
        book.On<Req_SearchMap_ConfirmResult, Res_SearchMap_ConfirmResult>(CS_SEARCH_MAP_CONFIRM_RESULT, Welcome);
        book.On<Req_SearchMap_Wakeup_RestUser, Res_SearchMap_Wakeup_RestUser>(CS_SEARCH_MAP_WAKEUP_REST_USER, Wake);
        // nobody waits in the inn: lost scouts find home by themselves
        book.Ask<Res_SearchMap_ExistUserInBar>(CS_SEARCH_MAP_EXIST_USER_IN_BAR, (_, _) => { });
        book.Ask<ReqNone, Res_SearchMap_FindUserInBar>(CS_SEARCH_MAP_FIND_USER_IN_BAR,
            (_, _, _) => ERR_SEARCH_MAP_FIND_USER_IN_BAR_NO_EXIST_FRIEND);
    }

    /// <summary>An area opens with the stage that names it.</summary>
    static bool IsOpen(Visit visit, SearchData area) =>
        visit.Data.GetStageDataBySearchRegion(area.Index) is not { } stage
            || visit.Data.GetSpotDataByStage(stage.Index) is { } spot
            && visit.Player.Heroes.Any(hero => hero.Journey.Spot(spot.Index)?.mClearLevel > 0);

    /// <summary>Friends and the heroes who don't play now.</summary>
    static IEnumerable<long> Candidates(Visit visit) => visit.Player.Circle.Friends.Select(friend => friend.Account)
        .Concat(visit.Player.Heroes.Where(hero => hero.Character != visit.Player.Character)
            .Select(hero => GlobalFunction.GetMyUserIndexBySecondClass(hero.Class)));

    /// <summary>Whether a hunter is out, guards a mine or rests, and for how long.</summary>
    static (HUNTERSTATUS Status, int Seconds) StatusOf(Visit visit, long hunter)
    {
        var scouts = visit.Player.Scouts;
        if (scouts.Trips.Exists(trip => trip.Hunter == hunter)) return (HUNTERSTATUS.SEARCHING, 0);
        if (visit.World.Get<Mines>(visit.Account).All.Exists(mine => mine.Defender == hunter))
            return (HUNTERSTATUS.BUSY, 0);
        return scouts.Resting.TryGetValue(hunter, out var until) && until > visit.Now
            ? (HUNTERSTATUS.REST, (int)Math.Ceiling((until - visit.Now).TotalSeconds))
            : default;
    }

    /// <summary>Whether a friend can guard a mine now.</summary>
    public static bool IsFree(Visit visit, long hunter) => StatusOf(visit, hunter).Status == HUNTERSTATUS.FREE;

    public static void Rest(Player player, long hunter) =>
        player.Scouts.Resting[hunter] = player.Now.AddMinutes(player.Data.GetFormulaValue(FORMULA.SEARCH_BREAKTIME));

    /// <summary>Own heroes go under a number of their own, and come back as what they are.</summary>
    static Player Who(Visit visit, long hunter) =>
        GlobalFunction.GetMyClassBySecondUserIndex(hunter) is not CHARACTERCLASS.NONE and var own
            ? visit.Player.As(visit.Data.GetPCData(own)!.Index)
        : visit.World.Player(hunter);

    static SearchMap_Dispatch_Result Describe(Visit visit, Scouts.Trip trip)
    {
        var hunter = Who(visit, trip.Hunter);
        return new()
        {
            // rounded down: the player's own countdown must not be ahead
            mSearchMapIdx = trip.Index, mSearchMapID = trip.Area,
            mRemainTime = Math.Max(0, (int)(trip.Ends - visit.Now).TotalSeconds), mSearchUserIdx = hunter.Account,
            mCharID = hunter.Character, mBadgeID = hunter.Identity.Badge, mLevel = (short)hunter.Level,
            mUserName = hunter.Identity.Name
        };
    }

    /// <summary>Sends as many as may go, and names them; refuses only when none may.</summary>
    static int Dispatch(Visit visit, Req_SearchMap_Dispatch request, Res_SearchMap_Dispatch reply)
    {
        if (!visit.Player.HasOpened(FORMULA.OPEN_SEARCH)) return ERR_SEARCH_MAP_DISPATCH_NO_STAGE_CLEAR;
        int refusal = ERR_OK;
        foreach (var order in request.mSearchMapList)
            if (Refusal(visit, order) is not ERR_OK and var reason) refusal = refusal == ERR_OK ? reason : refusal;
            else reply.mListSearchMapResult.Add(Describe(visit, Send(visit, order)));
        return reply.mListSearchMapResult.Count > 0 ? ERR_OK : refusal;
    }

    /// <summary>Why nobody can go where the player wants; 0 for no reason.</summary>
    static int Refusal(Visit visit, SearchMap_Dispatch order)
    {
        var trips = visit.Player.Scouts.Trips;
        if (visit.Data.GetSearchData(order.mSearchMapID) is not { } area || !IsOpen(visit, area))
            return ERR_SEARCH_MAP_DISPATCH_NO_OPEN_MAP;
        if (trips.Exists(trip => trip.Area == area.Index)) return ERR_SEARCH_MAP_DISPATCH_ALREADY_SEARCH;
        if (trips.Count >= visit.Player.Privilege(VIPREWARD.SEARCH_MEMBER_MAX, MostTrips))
            return ERR_SEARCH_MAP_DISPATCH_OVER_FRIEND_USER;
        if (!Candidates(visit).Contains(order.mSearchMapUserIdx)) return ERR_SEARCH_MAP_DISPATCH_NOT_FRIEND_USER;
        return StatusOf(visit, order.mSearchMapUserIdx).Status switch
        {
            HUNTERSTATUS.FREE => ERR_OK,
            HUNTERSTATUS.REST => ERR_SEARCH_MAP_DISPATCH_REST_FRIEND_USER,
            _ => ERR_SEARCH_MAP_DISPATCH_NOT_SEARCH_FRIEND
        };
    }

    static Scouts.Trip Send(Visit visit, SearchMap_Dispatch order)
    {
        var (scouts, hunter) = (visit.Player.Scouts, order.mSearchMapUserIdx);
        var trip = new Scouts.Trip
        {
            Index = ++scouts.LastIndex, Area = order.mSearchMapID, Hunter = hunter,
            Ends = visit.Now.AddSeconds(visit.Data.GetSearchData(order.mSearchMapID)!.Time)
        };
        scouts.Trips.Add(trip);
        if (visit.World.Exists(hunter))
            FriendRules.SendPoints(visit.World, visit.Account, visit.World.Player(hunter),
                (int)visit.Data.GetFormulaValue(FORMULA.SEARCH_SEND_FRIENDSHIPPOINT), MailText.Scouting);
        visit.Player.Did(OBJECTTYPE.SEND_FRIENDATHUNTING);
        return trip;
    }

    /// <summary>Watching an advertisement brings a scout home at once.</summary>
    static int CallBack(Visit visit, Req_SearchMap_CompleteDispatchImmediately request,
        Res_SearchMap_CompleteDispatchImmediately reply)
    {
        if (visit.Player.Scouts.Trips.Find(trip => trip.Index == request.mSearchMapIdx) is not { } trip)
            return ERR_SEARCH_MAP_COMPLETE_DISPATCH_IMMEDIATELY_NOT_EXIST_SEARCH_MAP;
        if (trip.Ends <= visit.Now) return ERR_SEARCH_MAP_COMPLETE_DISPATCH_IMMEDIATELY_ALREADY_COMPLETE;
        visit.Player.WatchAdvert(ERR_SEARCH_MAP_COMPLETE_DISPATCH_IMMEDIATELY_NOT_ENOUGH_RUBY);
        trip.Ends = visit.Now;
        (reply.mSearchMapIdx, reply.mRemainRuby) = (trip.Index, visit.Player.Purse.Ruby);
        return ERR_OK;
    }

    static int Wake(Visit visit, Req_SearchMap_Wakeup_RestUser request, Res_SearchMap_Wakeup_RestUser reply)
    {
        foreach (long hunter in request.mWakeupUserList.Distinct())
        {
            if (StatusOf(visit, hunter).Status != HUNTERSTATUS.REST)
                return ERR_SEARCH_MAP_WAKEUP_REST_USER_NOT_EXIST_RESTUSER;
            visit.Player.WatchAdvert(ERR_SEARCH_MAP_WAKEUP_REST_USER_NOT_ENOUGH_RUBY);
            visit.Player.Scouts.Resting.Remove(hunter);
            reply.mWakeupUserList.Add(hunter);
        }
        reply.mRemainRuby = visit.Player.Purse.Ruby;
        return ERR_OK;
    }

    static int Welcome(Visit visit, Req_SearchMap_ConfirmResult request, Res_SearchMap_ConfirmResult reply)
    {
        var (player, scouts) = (visit.Player, visit.Player.Scouts);
        if (player.IsBagFull) return ERR_SEARCH_MAP_CONFIRM_RESULT_FULL_INVEN;
        var home = new List<Scouts.Trip>();
        foreach (long index in request.mConfirmSearchMapList.Distinct())
        {
            if (scouts.Trips.Find(trip => trip.Index == index) is not { } trip)
                return ERR_SEARCH_MAP_CONFIRM_RESULT_NOT_EXIST_SEARCHMAP;
            // the client's clock may be a moment ahead
            if (trip.Ends > visit.Now.AddSeconds(1)) return ERR_SEARCH_MAP_CONFIRM_RESULT_NOT_COMPLETE;
            home.Add(trip);
        }
        var gains = new Gains(player);
        foreach (var trip in home)
        {
            var who = Describe(visit, trip);
            scouts.Trips.Remove(trip);
            Rest(player, trip.Hunter);
            var result = new SearchMap_Result
            {
                mSearchMapIdx = trip.Index, mSearchMapID = trip.Area, mSearchUserIdx = who.mSearchUserIdx,
                mCharID = who.mCharID, mBadgeID = who.mBadgeID,
                mLevel = who.mLevel, mUserName = who.mUserName
            };
            Bring(visit, visit.Data.GetSearchData(trip.Area)!, result, gains);
            reply.mListSearchResult.Add(result);
            reply.mSearchMapIdx = trip.Index;
        }
        gains.Fill(reply);
        (reply.mNewMask, reply.mRemainGold, reply.mRemainRuby) = (gains.Masks, player.Purse.Gold, player.Purse.Ruby);
        return ERR_OK;
    }

    /// <summary>A quest of the area that the player could have and hasn't.</summary>
    static QuestData? QuestIn(Visit visit, SearchData area)
    {
        var player = visit.Player;
        return visit.Data._questDataTable.Find(
            row => row.QuestGrade == QUESTGRADE.SEARCH && row.Region == area.Region && row.LevelLimit <= player.Level
                && QuestRules.IsReached(visit, row)
                && player.Journey.Quest(row.Index) is null or { mStatus: Journey.Finished }
                && !player.Scouts.Quests.Exists(find => find.Quest == row.Index && find.Until > visit.Now));
    }

    /// <summary>Draws by the area's rates what is found there.</summary>
    static ScoutFind Draw(Visit visit, SearchData area, QuestData? quest)
    {
        bool roomForMines = MineRules.Open(visit.Player).Count() < MostMines;
        (ScoutFind Kind, int Rate)[] finds =
        [
            (ScoutFind.Warband, area.Rate_CorpsBattle), (ScoutFind.Quest, quest is null ? 0 : area.Rate_Quest),
            (ScoutFind.Chest, area.Rate_Chest), (ScoutFind.PearlChest, area.Rate_RareChest),
            (ScoutFind.Merchant, MerchantRules.IsHere(visit.Player) ? 0 : area.Rate_Merchant),
            (ScoutFind.Mine, roomForMines ? area.Rate_Mine : 0),
            (ScoutFind.Plunder, roomForMines ? area.Rate_PlunderMine : 0),
            (ScoutFind.Gold, area.Rate_MIA + area.Rate_Pub)
        ];
        var (dice, kind) = (visit.World.Dice, visit.World.Dice.Pick(finds, find => find.Rate).Kind);
        if (kind is not (0 or ScoutFind.Gold)) return kind;
        // who finds nothing special still brings something small
        return dice.NextSingle() < area.Rate_Ruby ? ScoutFind.Ruby
            : dice.NextSingle() < area.Rate_Item ? ScoutFind.Item : ScoutFind.Gold;
    }

    /// <summary>Gives what one scout has found.</summary>
    static void Bring(Visit visit, SearchData area, SearchMap_Result result, Gains gains)
    {
        var (player, scouts) = (visit.Player, visit.Player.Scouts);
        var quest = QuestIn(visit, area);
        var kind = Draw(visit, area, quest);
        result.mSearchResultType = (byte)kind;
        switch (kind)
        {
            case ScoutFind.Warband:
                player.Refill(Pool.Warband, 1);
                result.mAddCorpsBattleTicket = player.Held(Pool.Warband);
                break;
            case ScoutFind.Quest:
                scouts.Quests.RemoveAll(find => find.Until <= visit.Now);
                scouts.Quests.Add(new() { Quest = quest!.Index, Until = visit.Now + QuestStays });
                result.mItemID = quest.Index;
                player.Did(OBJECTTYPE.FIND_QUEST);
                break;
            case ScoutFind.Chest or ScoutFind.PearlChest:
                var grade = kind == ScoutFind.Chest ? CHESTGRADE.NORMAL : CHESTGRADE.RARE;
                (result.mItemID, result.mAmount) =
                    (visit.Data._chestItemDataTable.Find(chest => chest.ChestGrade == grade)?.Index ?? 0, 1);
                gains.Item(result.mItemID);
                break;
            case ScoutFind.Merchant: MerchantRules.Arrive(player); break;
            case ScoutFind.Mine or ScoutFind.Plunder:
                result.mItemID = MineRules.Discover(player, area.Index, kind == ScoutFind.Plunder).Row;
                player.Did(OBJECTTYPE.FIND_MINE);
                break;
            case ScoutFind.Item:
                foreach (var item in Gains.Draw(visit.World,
                    new[] { area.Item4Lambast, area.Item4Phaedra, area.Item4Reaper }[player.Class.Place()]).Take(1))
                {
                    (result.mItemID, result.mAmount) = (item.ItemIndex, item.Amount_Min);
                    gains.Find(item.ItemType, item.ItemIndex, item.Amount_Min);
                }
                break;
            case ScoutFind.Ruby:
                result.mAmount = visit.World.Dice.Between(area.Ruby_min, area.Ruby_max);
                player.Earn(CURRENCY.RUBY, result.mAmount);
                break;
            default:
                result.mAmount = visit.World.Dice.Between(area.Gold_min, area.Gold_max);
                player.Earn(CURRENCY.GOLD, result.mAmount);
                break;
        }
    }
}
