namespace Brightmere.Server.Rules;

/// <summary>Quests: accepting them, advancing them with each stage won, and their rewards.</summary>
static class QuestRules
{
    public static void Add(RuleBook book)
    {
        book.Ask<Res_Quest_GetList>(CS_QUEST_GET_LIST,
            (visit, reply) => reply.mListQuest = visit.Player.Journey.Quests);
        book.Ask<Res_Quest_GetListSearchMap>(CS_QUEST_GET_LIST_SEARCH_MAP, (visit, reply) =>
            reply.mlistQuest.AddRange(Found(visit)
                .Select(find => new SearchQuestInfo
                {
                    mQuestID = find.Quest, mRemainTime = (int)(find.Until - visit.Now).TotalMilliseconds
                })));
        book.On<Req_Quest_Accept, Res_Quest_Accept>(CS_QUEST_ACCEPT, Accept);
        book.On<Req_Quest_Reward, Res_Quest_Reward>(CS_QUEST_REWARD, Reward);
    }

    /// <summary>The quests that scouts have found, that are still open and to whose places the hero can go.</summary>
    public static IEnumerable<Scouts.FoundQuest> Found(Visit visit) =>
        visit.Player.Scouts.Quests.Where(find =>
            find.Until > visit.Now && visit.Data.GetQuestData(find.Quest) is { } quest && IsReached(visit, quest));

    /// <summary>A quest is given where the road has come to.</summary>
    public static bool IsReached(Visit visit, QuestData quest) =>
        visit.Data.GetSpotData(quest.WhereisSpotIndex) is not { SpotType: not SPOTTYPE.CITY } place
            || visit.Player.Journey.Spot(place.Index) is not null;

    static int Accept(Visit visit, Req_Quest_Accept request, Res_Quest_Accept reply)
    {
        var (player, journey) = (visit.Player, visit.Player.Journey);
        if (visit.Data.GetQuestData(request.mQuestID) is not { } quest) return ERR_QUEST_ACCEPT_NOT_EXIST_QUEST;
        var known = journey.Quest(quest.Index);
        if (known is not null && !(quest.Repeatable && known.mStatus == Journey.Finished))
            return ERR_QUEST_ACCEPT_ALREADY_ACCEPT_QUEST;
        if (player.Level < quest.LevelLimit) return ERR_QUEST_ACCEPT_NOT_ENOUGH_LEVEL;
        if (quest.StructPREVQUEST.Any(
            before => before.PrevQuestIndex != 0 && journey.Quest(before.PrevQuestIndex)?.mStatus != Journey.Finished))
            return ERR_QUEST_ACCEPT_NO_CLEAR_PREVIOUS_QUEST;
        if (quest.PrevStageIndex != 0
            && !journey.Spots.Exists(spot =>
                spot.mClearLevel > 0 && visit.Data.GetSpotData(spot.mSpotID)?.MainStageIndex == quest.PrevStageIndex))
            return ERR_QUEST_ACCEPT_NO_CLEAR_PREVIOUS_QUEST;
        if (!IsReached(visit, quest)) return ERR_QUEST_ACCEPT_NO_CLEAR_PREVIOUS_QUEST;
        if (quest.QuestGrade == QUESTGRADE.SEARCH)
        {
            if (!Found(visit).Any(find => find.Quest == quest.Index)) return ERR_QUEST_ACCEPT_NOT_EXIST_SEARCHMAP_QUEST;
            player.Scouts.Quests.RemoveAll(find => find.Quest == quest.Index);
        }
        if (known is not null) journey.Quests.Remove(known);
        journey.Quests.Add(new() { mQuestID = quest.Index, mStatus = Journey.Accepted, mRemainOpenTime = -1 });
        foreach (var way in quest.StructOPENSPOT)
            if (journey.Open(way.AcceptOpenSpot)) reply.mListOpenSpotID.Add(way.AcceptOpenSpot);
        return ERR_OK;
    }

    /// <summary>Notes a stage won in every quest that asks for it, and answers the quests that are
    /// complete with it.</summary>
    public static List<int> Advance(Player player, int stage)
    {
        var completed = new List<int>();
        foreach (var quest in player.Journey.Quests)
        {
            if (quest.mStatus != Journey.Accepted || player.Data.GetQuestData(quest.mQuestID) is not { } row) continue;
            var goals = row.StructOBJECTIVE.Select(goal => goal.ObjectiveStageIndex).Where(goal => goal != 0).ToList();
            if (!goals.Contains(stage) || quest.mClearStageID.Contains(stage)) continue;
            quest.mClearStageID.Add(stage);
            if (!goals.TrueForAll(quest.mClearStageID.Contains)) continue;
            quest.mStatus = Journey.Completed;
            completed.Add(quest.mQuestID);
        }
        return completed;
    }

    static int Reward(Visit visit, Req_Quest_Reward request, Res_Quest_Reward reply)
    {
        var (player, data) = (visit.Player, visit.Data);
        if (player.Journey.Quest(request.mQuestID) is not { } quest || data.GetQuestData(quest.mQuestID) is not { } row)
            return ERR_QUEST_REWARD_NOT_EXIST_QUEST;
        if (quest.mStatus == Journey.Finished) return ERR_QUEST_REWARD_ALREADY_REWARD;
        if (quest.mStatus != Journey.Completed) return ERR_QUEST_REWARD_NO_CLEAR;
        if (data.GetQuestRewardData(row.QuestRewardIndex) is not { } reward)
            return ERR_QUEST_REWARD_NOT_EXIST_REWARDINFO;
        quest.mStatus = Journey.Finished;

        player.Earn(CURRENCY.GOLD, reward.Reward_Money);
        player.Earn(CURRENCY.RUBY, reward.Reward_Ruby);
        var gains = new Gains(player);
        foreach (var item in reward.StructREWARDITEM) gains.Item(item.Reward_ItemIndex, item.Reward_Amount_Item);
        var (skill, own) = reward.OfClass(player.Class);
        foreach (var (item, amount) in own) gains.Item(item, amount);
        gains.Skill(skill, 0);
        gains.Experience(reward.Reward_Exp);
        player.Did(OBJECTTYPE.CLEAR_QUEST, 1, new(OBJARGUMENT.QUESTINDEX, quest.mQuestID),
            new(OBJARGUMENT.QUESTGRADE, (int)row.QuestGrade));
        gains.Fill(reply);
        reply.mExp = player.Hero.Experience;
        reply.mRuby = player.Purse.Ruby;
        reply.mGameMoney = player.Purse.Gold;
        reply.mNewSkill = gains.Skills;
        gains.CelebrateLevels();
        return ERR_OK;
    }
}
