using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

// Quests: offered (without Info), in progress, completed with the reward waiting, finished.
public sealed partial class UserInfo
{
    readonly List<QuestInfo_Client> _questList = [];

    QuestInfo_Client? HeldQuest(int questID) => _questList.Find(quest => quest.Data?.Index == questID);

    /// <summary>Replaces all quests by those that the server knows; what is offered comes back with
    /// <see cref="UpdateMyQuestList"/>.</summary>
    public void addQuestList(List<QuestInfo> list)
    {
        var news = _questList.Where(quest => quest.IsNew).Select(quest => quest.Data?.Index).ToList();
        _questList.Clear();
        foreach (var info in list)
            _questList.Add(new()
            {
                Info = info, Data = DataMgr.Inst.GetQuestData(info.mQuestID),
                CloseTime = Math.Max(0, info.mRemainOpenTime), SaveRealTime = GameHost.RealTime(),
                IsNew = news.Contains(info.mQuestID)
            });
    }

    /// <summary>Offers the quests for which the player is ready, once the place where they are offered is open:
    /// the server gives them only there.</summary>
    public void UpdateMyQuestList()
    {
        int level = GetLevel();
        foreach (var row in DataMgr.Inst.GetQuestData())
            if (row.QuestType != QUESTTYPE.SEARCH && row.LevelLimit <= level && HeldQuest(row.Index) is null
                && FindSpot(row.WhereisSpotIndex) is not { Data.SpotType: not SPOTTYPE.CITY, Info: null }
                && row.StructPREVQUEST.All(before => IsFinished(before.PrevQuestIndex)))
                _questList.Add(new() { Data = row });

        bool IsFinished(int questID) => questID == 0 || HeldQuest(questID)?.Info?.mStatus == QuestInfo.Finished;
    }

    public void UpdateQuestStatus(int questID, byte status)
    {
        if (HeldQuest(questID)?.Info is { } info) info.mStatus = status;
    }

    /// <summary>Notes a cleared place for a quest that asks for it.</summary>
    public void UpdateSubQuestProgress(int questID, int clearSpot)
    {
        if (_spotList.Exists(spot => spot.Info?.mSpotID == clearSpot))
            HeldQuest(questID)?.Info?.mClearStageID.Add(clearSpot);
    }

    /// <summary>Adds a taken quest in place of its offer; one that was taken already only takes over its state.
    /// </summary>
    public void AddQuest(QuestInfo_Client questClient)
    {
        if (questClient.Info is not { } info) return;
        if (HeldQuest(info.mQuestID) is { Info: { } known }) { known.mStatus = info.mStatus; return; }
        _questList.RemoveAll(quest => quest.Data?.Index == info.mQuestID);
        _questList.Add(questClient);
    }

    public void AddQuest(int questID, byte status)
    {
        if (HeldQuest(questID) is not null) UpdateQuestStatus(questID, status);
        else _questList.Add(new()
        {
            Info = new() { mQuestID = questID, mStatus = status, mRemainOpenTime = -1 },
            Data = DataMgr.Inst.GetQuestData(questID)
        });
    }

    /// <summary>The quests that are offered at a place.</summary>
    public List<QuestInfo_Client> GetQuestListBy(int spotIndex) =>
        _questList.FindAll(quest => quest.Info is null && quest.Data?.WhereisSpotIndex == spotIndex);
    /// <summary>The story goes on at the hour of a place, in its region or an earlier one. The road doesn't lead past
    /// it by itself.</summary>
    public bool StoryWaits(SpotData by) => GetQuestListDoSomething().Exists(quest =>
        quest.Data is { QuestGrade: QUESTGRADE.MAIN, WhereisSpotIndex: var place }
            && Ids.Hour(place) == Ids.Hour(by.Index) && Ids.SpotRegion(place) <= Ids.SpotRegion(by.Index));
    public List<QuestInfo_Client> GetQuestListAcceptWithIng() =>
        _questList.FindAll(quest => quest.Info is null or { mStatus: QuestInfo.Accepted });
    public List<QuestInfo_Client> GetQuestListDoSomething() =>
        _questList.FindAll(quest => quest.Info is null or { mStatus: QuestInfo.Accepted or QuestInfo.Completed });
    public List<QuestInfo_Client> GetQuestListIng() =>
        _questList.FindAll(quest => quest.Info is { mStatus: QuestInfo.Accepted });
    public List<QuestInfo_Client> GetQuestListInComplete() =>
        _questList.FindAll(quest => quest.Info is { mStatus: QuestInfo.Completed });
}
