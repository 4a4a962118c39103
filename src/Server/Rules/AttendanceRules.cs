namespace Brightmere.Server.Rules;

/// <summary>A gift for each day on which somebody plays. It comes by mail.</summary>
static class AttendanceRules
{
    const int LongAway = 14, VeryLongAway = 30;

    public static void Add(RuleBook book)
    {
        book.Ask<Req_Event_GetAttendanceInfo, Res_Event_GetAttendanceInfo>(
            CS_EVENT_GET_ATTENDANCE_INFO, (visit, _, reply) =>
        {
            reply.mNextAttendanceID = Next(visit.Player)?.Index ?? 0;
            reply.mNextAttendTime = SecondsToNext(visit.Player);
            return ERR_OK;
        });
        book.On<Req_Event_AttendGame, Res_Event_AttendGame>(CS_EVENT_ATTEND_GAME, Attend);
    }

    /// <summary>0 when today's gift waits.</summary>
    public static int SecondsToNext(Player player) =>
        !HasAttended(player) && Next(player) is not null ? 0 : player.World.Calendar.SecondsToNextDay;

    static bool HasAttended(Player player) => player.DoneToday(Tally.Attendance) > 0;

    /// <summary>Newcomers and those who return after long have calendars of their own;
    /// then what was interrupted goes on, and the common one round and round.</summary>
    static EventData? Next(Player player)
    {
        var state = player.World.Get<Attendance>(player.Account);
        EventData? First(USERTYPE user, EVENTPATTERN pattern) =>
            player.Data._eventDataTable.Find(row => row.UserType == user && row.EventPattern == pattern);
        int away = state.LastDay == 0 ? 0 : player.World.Calendar.Day - state.LastDay;
        if (away >= VeryLongAway && First(USERTYPE.DORMANT, EVENTPATTERN.CHECKIN) is { } gone) return gone;
        if (away >= LongAway && First(USERTYPE.DORMANT, EVENTPATTERN.CONTINUOUSCHECKIN) is { } back) return back;
        return player.Data.GetEventData(state.Next)
            ?? (state.LastDay == 0 ? First(USERTYPE.NEWIE, EVENTPATTERN.CONTINUOUSCHECKIN) : null)
            ?? First(USERTYPE.NORMAL, EVENTPATTERN.CHECKIN);
    }

    static int Attend(Visit visit, Req_Event_AttendGame request, Res_Event_AttendGame reply)
    {
        var player = visit.Player;
        var state = visit.World.Get<Attendance>(visit.Account);
        if (Next(player) is not { } day) return ERR_EVENT_ATTEND_GAME_NO_DATA;
        if (HasAttended(player)) return ERR_EVENT_ATTEND_GAME_ALREADY_ATTEND;
        foreach (var gift in day.StructREWARDGROUP)
            if (gift.RewardType != REWARDTYPE.NONE)
                player.SendReward(MailText.Attendance, gift.RewardType,
                    gift.RewardIndex.ForClass(player.Class), gift.Amount);
        player.CountToday(Tally.Attendance);
        if (day.UserType == USERTYPE.DORMANT
            && visit.Data.GetEventData(state.Next) is { UserType: not USERTYPE.DORMANT })
            state.Interrupted = state.Next;
        (state.LastDay, state.Next) = (visit.World.Calendar.Day, day.NextIndex);
        if (state.Next == 0) (state.Next, state.Interrupted) = (state.Interrupted, 0);
        reply.mAttendanceID = day.Index;
        return ERR_OK;
    }
}
