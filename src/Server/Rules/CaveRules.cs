namespace Brightmere.Server.Rules;

/// <summary>The tide caves: another one each weekday, in several depths. The ticket is taken at the entrance.</summary>
static class CaveRules
{
    const int TicketsADay = 3;

    public static void Add(RuleBook book)
    {
        book.Ask<Res_WeekDungeon_GetMyInfo>(CS_WEEK_DUNGEON_GET_MY_INFO, (visit, reply) =>
        {
            var (climb, calendar) = (visit.World.Get<Climb>(visit.Account), visit.World.Calendar);
            (reply.mRemainTicket, reply.mNextOpenRemainTime) = (Tickets(visit.Player), calendar.SecondsToNextDay);
            // Sunday is 1
            (reply.mOpenDungeonType, reply.mPlayedDungeonID) =
                ((byte)(calendar.Weekday + 1), climb.CaveDay == calendar.Day ? climb.Cave : 0);
        });
        book.On<Req_WeekDungeon_StartStage, Res_WeekDungeon_StartStage>(
            CS_WEEK_DUNGEON_START_STAGE, (visit, request, reply) =>
        {
            var player = visit.Player;
            if (!player.HasOpened(FORMULA.OPEN_DUNGEON)) return ERR_WEEK_DUNGEON_NO_STAGE_CLEAR;
            if (visit.Data.GetDungeonData(Today(visit.World), request.mLevel) is not { } cave)
                return ERR_WEEK_DUNGEON_START_STAGE_NO_LEVEL;
            if (Tickets(player) == 0) return ERR_WEEK_DUNGEON_START_STAGE_NO_TICKET;
            if (player.IsBagFull) return ERR_WEEK_DUNGEON_START_STAGE_FULL_INVEN;
            player.CountToday(Tally.Cave);
            player.Did(OBJECTTYPE.JOIN_DUNGEON);
            (reply.mPlaySessionKey, reply.mRemainTicket, reply.mRemainContinueCount) =
                (player.OpenBout(BoutKind.Cave, cave.Index), Tickets(player),
                    (byte)visit.Data.GetFormulaValue(FORMULA.STAGE_REVIVAL_LIMIT));
            return ERR_OK;
        });
        book.On<Req_WeekDungeon_EndStage, Res_WeekDungeon_EndStage>(CS_WEEK_DUNGEON_END_STAGE, End);
        book.On<Req_WeekDungeon_ContinueStage, Res_WeekDungeon_ContinueStage>(
            CS_WEEK_DUNGEON_CONTINUE_STAGE, (visit, request, reply) =>
        {
            int left = visit.Player.Revive(
                visit.Player.BoutWith(BoutKind.Cave, request.mPlaySessionKey, ERR_WEEK_DUNGEON_CONTINEU_STAGE_NO_START),
                ERR_WEEK_DUNGEON_CONTINUE_STAGE_OVER_CONTINUE);
            (reply.mRemainRuby, reply.mRemainContinueCount) = (visit.Player.Purse.Ruby, (byte)left);
            return ERR_OK;
        });
    }

    public static DAYTYPE Today(World world) => (DAYTYPE)(((int)world.Calendar.Weekday + 6) % 7);
    static int Tickets(Player player) => Math.Max(0, TicketsADay - player.DoneToday(Tally.Cave));

    static int End(Visit visit, Req_WeekDungeon_EndStage request, Res_WeekDungeon_EndStage reply)
    {
        var player = visit.Player;
        var bout = player.CloseBout(BoutKind.Cave, request.mPlaySessionKey, ERR_WEEK_DUNGEON_END_STAGE_NO_START);
        if (visit.Data.GetDungeonData((int)bout.About) is not { } cave) return ERR_WEEK_DUNGEON_END_STAGE_NO_EXCELDATA;
        var gains = new Gains(player);
        if (request.mClear == 1)
        {
            if (!FairFight.Fits(player.Since(bout), request.mClearTime,
                FairFight.Quickest(player.Fighter, cave.HowManyRoom, cave.RecommendedAttack_Min)))
                return ERR_WEEK_DUNGEON_END_STAGE_INPUTDATE;
            gains.Reward(cave.ClearReward_Type, cave.ClearRewardItem_Index, cave.ClearRewardItem_Count);
            var climb = visit.World.Get<Climb>(visit.Account);
            (climb.Cave, climb.CaveDay) = (cave.Index, visit.World.Calendar.Day);
            player.Did(OBJECTTYPE.CLEAR_DUNGEON, 1, new(OBJARGUMENT.DUNGEONINDEX, cave.Index),
                new(OBJARGUMENT.DAYTYPE, (int)cave.Day_Type));
            player.NoteCombo(request.mComboCount);
        }
        gains.Fill(reply);
        (reply.mRemainRuby, reply.mRemainGold) = (player.Purse.Ruby, player.Purse.Gold);
        return ERR_OK;
    }
}
