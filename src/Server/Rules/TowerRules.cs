/*
 * Leads players up the tower floor by floor and lets them open a gold box for the floor they stand
 * before. Floor works out that place from the account's Climb, and nearly all answers build on it.
 * Starting a floor costs tickets and opens a bout whose key the client must send again to revive
 * or to end. End closes the bout, and on a win pays the floor's prize and moves the Climb on.
 */
namespace Brightmere.Server.Rules;

/// <summary>The endless tower: one floor after the other, each with its prize.</summary>
static class TowerRules
{
    public static void Add(RuleBook book)
    {
        book.Ask<Res_InfiniteTop_GetMyInfo>(CS_INFINITE_TOP_GET_MY_INFO, (visit, reply) =>
            // 0 when no floor is left
            (reply.mPositionStageID, reply.mTicketCount, reply.mRemainTimeAddTicket) =
                (IsClimbed(visit.Player) ? 0 : Floor(visit.Player)?.Index ?? 0, visit.Player.Held(Pool.Tower),
                    visit.Player.SecondsUntil(Pool.Tower)));
        // A friend who has won everything is shown at the last floor, not at 0 as in the player's
        // own info.
        book.Ask<Res_InfiniteTop_GetFriendsInfo>(CS_INFINITE_TOP_GET_FRIENDS_INFO, (visit, reply) =>
        {
            foreach (var friend in visit.Player.Circle.Friends.Select(friend => visit.World.Player(friend.Account)))
                reply.mFriendList.Add(new()
                {
                    mUserIdx = friend.Account, mCharID = friend.Character, mUserName = friend.Identity.Name,
                    mPositionStageID = Floor(friend)?.Index ?? 0
                });
        });
        book.On<Res_InfiniteTop_UseGoldbox>(CS_INFINITE_TOP_USE_GOLDBOX, (visit, reply) =>
        {
            var player = visit.Player;
            // Floor gives null only when no row fits, as with an empty table; somebody who has won
            // them all still gets the last floor and may open boxes.
            if (!player.HasOpened(FORMULA.OPEN_TOWER) || Floor(player) is not { } floor)
                return ERR_INFINITE_TOP_USE_NOT_EXIST_GOLDBOX_INFO;
            player.Spend(Pool.Tower, 1, ERR_INFINITE_TOP_USE_GOLDBOX_NO_TICKET);
            player.Earn(CURRENCY.GOLD,
                (int)visit.Data.GetFormulaValueByLevel(FORMULA.INFINITE_GOLD_BOX_REWARD, floor.Floor));
            (reply.mRemainGold, reply.mRemainTicket, reply.mRemainTimeAddTicket) =
                (player.Purse.Gold, player.Held(Pool.Tower), player.SecondsUntil(Pool.Tower));
            return ERR_OK;
        });
        book.On<Res_InfiniteTop_StartStage>(CS_INFINITE_TOP_START_STAGE, (visit, reply) =>
        {
            var player = visit.Player;
            if (!player.HasOpened(FORMULA.OPEN_TOWER) || Floor(player) is not { } floor)
                return ERR_INFINITE_TOP_START_STAGE_NO_STAGE_CLEAR;
            if (player.IsBagFull) return ERR_INFINITE_TOP_START_STAGE_FULL_INVEN;
            // The ticket price depends on the floor's number. It is taken after the bag check, so
            // a full bag costs no tickets.
            player.Spend(Pool.Tower, (int)visit.Data.GetFormulaValueByLevel(FORMULA.INFINITE_TICKET_USE, floor.Floor),
                ERR_INFINITE_TOP_START_STAGE_NO_TICKET);
            player.Did(OBJECTTYPE.JOIN_INFINITE);
            (reply.mPlaySessionKey, reply.mRemainTicket, reply.mRemainTimeAddTicket) =
                (player.OpenBout(BoutKind.Tower, floor.Index), player.Held(Pool.Tower),
                    player.SecondsUntil(Pool.Tower));
            return ERR_OK;
        });
        book.On<Req_InfiniteTop_EndStage, Res_InfiniteTop_EndStage>(CS_INFINITE_TOP_END_STAGE, End);
        book.On<Req_InfiniteTop_ContinueStage, Res_InfiniteTop_ContinueStage>(
            CS_INFINITE_TOP_CONTINUE_STAGE, (visit, request, reply) =>
        {
            visit.Player.Revive(visit.Player.BoutWith(BoutKind.Tower, request.mPlaySessionKey,
                ERR_INFINITE_TOP_CONTINUE_NO_START_STAGE),
                ERR_INFINITE_TOP_CONTINUE_MANY_USE);
            reply.mRemainRuby = visit.Player.Purse.Ruby;
            return ERR_OK;
        });
    }

    /// <summary>The floor that somebody stands before, or the last one when he has won them all. The made-up players
    /// have climbed with their levels.</summary>
    static InfiniteTowerData? Floor(Player player)
    {
        var floors = player.Data._infiniteTowerDataTable;
        // Level 21 stands before row 31, as 21 * 3 / 2 is cut to a whole number. The cap keeps
        // high levels on the last row. Bots have no need of a Climb here.
        if (player.Identity.IsBot && floors.Count > 0) return floors[Math.Min(floors.Count - 1, player.Level * 3 / 2)];
        var climb = player.World.Get<Climb>(player.Account);
        // A Climb whose floor isn't in the table starts at the first row. On top, Climb.Floor is
        // the floor won last; otherwise it is the next one to fight.
        var floor = player.Data.GetInfiniteTowerData(climb.Floor) ?? floors.FirstOrDefault();
        // the tower may have grown since
        return climb.IsOnTop && player.Data.GetInfiniteTowerData(floor?.Next_Stage_Index ?? 0) is { } next
            ? next : floor;
    }

    /// <summary>
    /// Being on top isn't enough, as the last floor may have got a successor. If floor 50 was won
    /// on top and now leads to 51, Floor gives 51, which differs from 50, and the climb goes on.
    /// </summary>
    static bool IsClimbed(Player player) =>
        player.World.Get<Climb>(player.Account) is { IsOnTop: true } climb && Floor(player)?.Index == climb.Floor;

    static int End(Visit visit, Req_InfiniteTop_EndStage request, Res_InfiniteTop_EndStage reply)
    {
        var player = visit.Player;
        var bout = player.CloseBout(BoutKind.Tower, request.mPlaySessionKey, ERR_INFINITE_TOP_END_STAGE_NO_START_STAGE);
        // The bout remembers the floor it was opened for, so its key can't be used to claim
        // another one.
        if (bout.About != request.mPlayStageID
            || visit.Data.GetInfiniteTowerData(request.mPlayStageID) is not { } floor)
            return ERR_INFINITE_TOP_END_STAGE_NO_MATCH_STAGEID;
        var gains = new Gains(player);
        // A lost bout skips the time check, the prize and the climb, and is answered with empty
        // gains.
        if (request.mWin == 1)
        {
            if (!FairFight.Fits(player.Since(bout), request.mClearTime,
                FairFight.Quickest(player.Fighter, floor.HowManyRoom, floor.RecommendedAttack_Min)))
                return ERR_INFINITE_TOP_END_STAGE_FAST_END;
            var climb = visit.World.Get<Climb>(visit.Account);
            // each floor pays once, the last one too
            if (!IsClimbed(player)) gains.Item(floor.ClearRewardItem_Index, floor.ClearRewardItem_Count);
            // This must come after the prize. On the first win of the last floor IsClimbed is
            // still false and the prize is paid; set earlier, it would be true and the prize lost.
            climb.IsOnTop = floor.Next_Stage_Index == 0;
            // On the last floor there is no next index, so its own is kept. Floor then still finds
            // a row, and the reply below names the last floor again.
            climb.Floor = climb.IsOnTop ? floor.Index : floor.Next_Stage_Index;
            player.Did(OBJECTTYPE.CLEAR_INFINITE, 1, new About(OBJARGUMENT.FLOOR, floor.Floor));
            player.NoteCombo(request.mComboCount);
        }
        gains.Fill(reply);
        (reply.mNextOpenSpotID, reply.mRemainRuby, reply.mRemainGold) =
            (Floor(player)?.Index ?? 0, player.Purse.Ruby, player.Purse.Gold);
        return ERR_OK;
    }
}
