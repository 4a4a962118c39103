/*
 * Brings the guest to a wanted point of the game by accepting quests, fighting and fetching
 * rewards through requests, while LobbyShow.Pass moves time on. Travel covers a given number of
 * main places, and Follow goes on until a given quest is on offer; both fight through Win and take
 * quests through Accept. They work on the one UserInfo in GameMgr, whose spot and quest lists are
 * requested again after a fight, before the next decision is made from them.
 */
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>What the guest of a show has done before it opens.</summary>
static class GuestRoad
{
    public const int QuickWin = 15_000;
    const int Rest = 3_600_000;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public static SpotInfo_Client Place() => Player.FindSpotAllByMainSpot()[0];

    /// <summary>
    /// Gives null, in spite of the "!", when the quest is neither on offer nor under way; Follow
    /// relies on that to know whether to go on.
    /// </summary>
    public static QuestInfo_Client Offer(int quest) =>
        Player.GetQuestListAcceptWithIng().Find(held => held.Data!.Index == quest)!;

    public static void Accept(int quest)
    {
        // A refused quest leaves the client's entry as it was. An accepted one gets an Info, so
        // loops that look for "Info: null" don't take it twice.
        if (NetModule.Quest_Accept(quest) is not { mResult: 0 }) return;
        var taken = Offer(quest);
        (taken.Info, taken.IsNew) = (new() { mQuestID = quest, mStatus = 1, mRemainOpenTime = -1 }, true);
    }

    /// <summary>Plays a place in no time; false when the hero is too tired.</summary>
    public static bool Win(SpotInfo_Client place, int stage = 0, int quest = 0)
    {
        // Stage 0 stands for the place's own main stage.
        if (stage == 0) stage = place.Data.MainStageIndex;
        Player.Stamina = NetModule.Stage_GetStamina()?.mStamnia ?? 0;
        var start = new Req_Stage_StartGame { mSpotID = place.Data.Index, mStageID = stage, mQuestID = quest };
        // Any refusal of the start gives false, and then neither time passes nor an end is
        // reported.
        if (NetModule.NET().fn_Stage_StartGame(start) is not { mResult: 0 }) return false;
        // The clock moves by the same 15 seconds that are reported below as the clear time.
        LobbyShow.Pass(QuickWin);
        NetModule.NET().fn_Stage_EndGame(new() { mStageID = stage, mClearTime = QuickWin });
        return true;
    }

    /// <summary>Wins the first places of the road and does what people ask for there,
    /// except for the last of them.</summary>
    public static void Travel(int places)
    {
        foreach (var place in Player.FindSpotAllByMainSpot().Take(places))
        {
            // With Travel(6), quests are taken at places whose StageNo2 is 5 or less, so those of
            // the sixth stay open.
            if (place.Data.StageNo2 < places)
            {
                Player.UpdateMyQuestList();
                foreach (var quest in Player.GetQuestListAcceptWithIng())
                    if (quest is { Info: null, Data.QuestGrade: QUESTGRADE.MAIN }) Accept(quest.Data.Index);
            }
            Win(place);
            Player.requestOpenSpotList();
            Player.RequestQuestList();
            foreach (var quest in Player.GetQuestListInComplete()) NetModule.Quest_Reward(quest.Data!.Index);
            Player.RequestQuestList();
        }
        // The number of places must lie between 1 and the count of main spots, since it also
        // serves as an index here.
        Player.SetCurrSpot(Player.FindSpotAllByMainSpot()[places - 1]);
        var money = NetModule.GetMoneyInfo()!;
        (Player.Gold, Player.Ruby, Player.Topaz) = (money.mGameMoney, money.mRuby, money.mTopaz);
    }

    /// <summary>Does what people ask for, until it is the given quest, and goes there.</summary>
    public static void Follow(int end)
    {
        // Each round fetches rewards, reads the lists again, takes new quests and wins one stage,
        // which may bring further quests. The check for the end comes before accepting, so the
        // wanted quest is still untaken if it has just appeared.
        while (true)
        {
            Player.requestOpenSpotList();
            Player.RequestQuestList();
            foreach (var quest in Player.GetQuestListInComplete()) NetModule.Quest_Reward(quest.Data!.Index);
            Player.RequestQuestList();
            Player.UpdateMyQuestList();
            if (Offer(end) is not null) break;
            foreach (var quest in Player.GetQuestListAcceptWithIng())
                if (quest is { Info: null, Data.QuestGrade: not QUESTGRADE.SEARCH }) Accept(quest.Data.Index);
            // Picks the first uncleared stage that a running quest asks for at a spot that has an
            // Info. If there is none, the default tuple gives a null place with stage 0 and quest
            // 0.
            var (place, stage, need) = Player.GetQuestListIng().SelectMany(quest => quest.Data!.StructOBJECTIVE
                .Where(goal => goal.ObjectiveStageIndex != 0
                    && !quest.Info!.mClearStageID.Contains(goal.ObjectiveStageIndex))
                .Select(goal => (Player.FindSpot(goal.ObjectiveSpotIndex)!, goal.ObjectiveStageIndex,
                    quest.Data.Index)))
                .FirstOrDefault(next => next.Item1.Info is not null);
            // Without a goal from a quest, the first main spot not yet cleared is fought at its
            // main stage. A refused start is tried again after an hour's rest.
            place ??= Player.FindSpotAllByMainSpot().First(spot => spot.Info is { mClearLevel: 0 });
            while (!Win(place, stage, need)) LobbyShow.Pass(Rest);
        }
        // a guest hasn't the gear of somebody who walked so far, and so his opponents are weaker too
        foreach (var monster in DataMgr.Inst._npcDataTable)
            (monster.Life, monster.AttackMin, monster.AttackMax) = (monster.Life / 20, 1, 2);
        NetModule.GetCharacterList();
        UIBadgeMgr.Inst.SeeAll();
        // Offer can't be null here, because the loop above ends only once it finds the quest.
        Player.SetCurrSpot(Offer(end).Data!.WhereisSpotIndex);
        LobbyMgr.Inst.ShowFieldMap();
    }
}
