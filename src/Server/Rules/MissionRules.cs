/*
 * Lists goals with their progress, reports those newly completed and pays their rewards. Missions
 * and achievements share one set of goals and are told apart by type alone. The state of a goal
 * comes from the player's StateOf: ING is unfinished, ENABLE can be claimed and COMPLETE has been
 * paid. Progress.News collects ids until the completion check reads and empties it, while Reward
 * works from the ids that the client sends.
 */
namespace Brightmere.Server.Rules;

/// <summary>Missions of the day, week and month, and achievements.</summary>
static class MissionRules
{
    public static void Add(RuleBook book)
    {
        book.Ask<Req_Mission_GetList, Res_Mission_GetList>(CS_MISSION_GET_LIST, (visit, request, reply) =>
        {
            // Type 1 asks for achievements; any other value gets the missions of day, week and
            // month.
            bool achievements = request.mType == 1;
            // Comparing the two truth values picks one side or the other with a single test. The
            // sorting below is stable, so goals that are equally claimable keep the order of
            // Goals.All.
            var goals = visit.World.Goals.All.Where(goal => (goal.Type == MISSIONTYPE.ACHIEVEMENT) == achievements);
            // what waits to be claimed is seen at once; achievements are sorted within their themes
            if (!achievements)
                goals = goals.OrderByDescending(
                    goal => visit.Player.StateOf(goal).Reward == MISSIONREWARDSTATE.ENABLE);
            foreach (var goal in goals)
            {
                var (points, reward) = visit.Player.StateOf(goal);
                reply.mMissionList.Add(new() { mMissionID = goal.Id, mPoint = points, mReward = (byte)reward });
            }
            var calendar = visit.World.Calendar;
            (reply.mRemainDailyReset, reply.mRemainWeeklyReset, reply.mRemainMonthlyReset) =
                (calendar.SecondsToNextDay, calendar.SecondsToNextWeek, calendar.SecondsToNextMonth);
            return ERR_OK;
        });
        book.On<Res_Mission_CheckComplete>(CS_MISSION_CHECK_COMPLETE, (visit, reply) =>
        {
            visit.Player.SendUnclaimed();
            // neither a mission whose day is over nor one that has paid already is news
            reply.mCompleteMissionList.AddRange(visit.Player.Progress.News.Where(id =>
                visit.World.Goals.Find(id) is { } goal
                    && visit.Player.StateOf(goal).Reward == MISSIONREWARDSTATE.ENABLE));
            // The list is emptied whole, so ids that the filter left out are dropped too and don't
            // turn up at the next check.
            visit.Player.Progress.News.Clear();
            return ERR_OK;
        });
        book.On<Req_Mission_Reward, Res_Mission_Reward>(CS_MISSION_REWARD, Reward);
    }

    /// <summary>How many rewards wait, of missions or of achievements.</summary>
    public static int Waiting(Player player, bool achievements) =>
        player.World.Goals.All.Count(goal => (goal.Type == MISSIONTYPE.ACHIEVEMENT) == achievements
            && player.StateOf(goal).Reward == MISSIONREWARDSTATE.ENABLE);

    static int Reward(Visit visit, Req_Mission_Reward request, Res_Mission_Reward reply)
    {
        var player = visit.Player;
        var goals = new List<Goal>();
        // Goals are checked and gathered first and paid in a second loop, so a bad id returns
        // before any prize is handed out.
        foreach (int id in request.mListMissionID)
        {
            if (visit.World.Goals.Find(id) is not { } goal) return ERR_MISSION_REWARD_NOT_EXIST_MISSION;
            // ING and COMPLETE are refused with codes of their own; ENABLE falls through to the
            // claim.
            switch (player.StateOf(goal).Reward)
            {
                case MISSIONREWARDSTATE.ING: return ERR_MISSION_REWARD_NO_GOAL_MISSION;
                case MISSIONREWARDSTATE.COMPLETE: return ERR_MISSION_REWARD_ALREADY_REWARD;
            }
            // Marked inside the checking loop, so if the client names an id twice, its state is
            // read the second time after the mark.
            player.EntryOf(goal).Rewarded = true;
            goals.Add(goal);
            reply.mListMissionID.Add(id);
        }
        // One Gains gathers the prizes of all goals, so the reply shows them together. With an
        // empty list it stays empty, and the reply carries just the balances.
        var gains = new Gains(player);
        foreach (var goal in goals)
            foreach (var (type, item, amount) in player.PrizesOf(goal)) gains.Reward(type, item, amount);
        gains.Fill(reply);
        reply.mListGacha_Result = gains.Dealt;
        // Read after the gains, so the balances include what was just paid.
        var purse = player.Purse;
        reply.mRemainGold = purse.Gold;
        reply.mRemainRuby = purse.Ruby;
        reply.mRemainTopaz = purse.Topaz;
        reply.mRemainEventMoney = purse.EventMoney;
        reply.mRemainStamina = player.Stamina;
        (reply.mChangeVIPExp, reply.mVIPLevel) = (purse.VipExperience, (short)player.VipRank);
        return ERR_OK;
    }
}
