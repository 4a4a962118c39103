/*
 * Loads the player's missions and achievements from the server, pairs each entry with its row in
 * the game data and keeps them grouped by mission type or category. Missions are rebuilt on each
 * load, whereas achievements are merged into those held. Deeds arrive through UpdateAchievement,
 * which changes points locally and, once a goal is reached, runs GetMission_CheckComplete; that
 * loads whichever group is still missing and shows what the server reports as completed. Both
 * loads also refresh the counts of waiting rewards in the lobby's city info.
 */
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

// Missions and achievements. The server counts; this copies what it tells.
public sealed partial class UserInfo
{
    const int Weekly = 102036, Monthly = 102037, Daily = 102035, MissionDone = 102038;
    /// <summary>
    /// mReward is compared with this by == and by &lt;=, so the order of the enum's values matters
    /// too.
    /// </summary>
    const byte RewardWaits = (byte)MISSIONREWARDSTATE.ENABLE;

    /// <summary>Null before they were first asked for.</summary>
    Dictionary<MISSIONTYPE, List<MissionInfo_Client>>? _missionList;
    Dictionary<CATEGORY, List<AchievementInfo_Client>>? _dicAchievement;
    List<CATEGORY> _achievementKeyList = [];
    List<CATEGORY>? _listKeyByAchievement;
    float _remainDailyReset, _remainWeeklyReset, _remainMonthlyReset;
    double _saveRemainRealTime;

    /// <summary>Seconds until the missions of a period begin anew.</summary>
    public float RemainDailyReset => Util.GetRemainTimeByRealTime(_remainDailyReset, _saveRemainRealTime);
    public float RemainWeeklyReset => Util.GetRemainTimeByRealTime(_remainWeeklyReset, _saveRemainRealTime);
    public float RemainMonthlyReset => Util.GetRemainTimeByRealTime(_remainMonthlyReset, _saveRemainRealTime);

    /// <summary>Loads the missions; a failure is shown and leaves those held.</summary>
    public bool RequestMissionList()
    {
        var reply = NetModule.GetMission_GetList(new Req_Mission_GetList { mType = 0 });
        if (!NetModule.CheckResult(reply)) return false;
        (_remainDailyReset, _remainWeeklyReset, _remainMonthlyReset) =
            (reply!.mRemainDailyReset, reply.mRemainWeeklyReset, reply.mRemainMonthlyReset);
        // The getters above reckon from this moment, so the three remaining times and this stamp
        // must be replaced together.
        _saveRemainRealTime = GameHost.RealTime();
        (_missionList ??= []).Clear();
        int waiting = 0;
        foreach (var info in reply.mMissionList)
        {
            // A mission without a row in the game data is neither listed nor counted as waiting.
            if (DataMgr.Inst.GetMissionData(info.mMissionID) is not { } row) continue;
            GetListMissionDetail(row.MissionType).Add(new() { Info = info, Data = row });
            if (info.mReward == RewardWaits) waiting++;
        }
        if (LobbyInfo.General_CityInfo is { } city) city.mMissionRewardCount = waiting;
        return true;
    }

    /// <summary>
    /// Hands out the held list itself. The next load empties the dictionary and builds new lists,
    /// so a list fetched earlier keeps the old entries; fetch it again after loading.
    /// </summary>
    public List<MissionInfo_Client> GetListMissionDetail(MISSIONTYPE type) => ListOf(_missionList, type);

    static List<T> ListOf<TKey, T>(Dictionary<TKey, List<T>>? lists, TKey key) where TKey : notnull
    {
        // Before the first load this list belongs to nobody: what a caller adds to it is lost.
        if (lists is null) return [];
        // A missing key gets its empty list stored, so that an Add on the result reaches the
        // dictionary. A mere lookup therefore adds the key as well.
        if (!lists.TryGetValue(key, out var list)) lists[key] = list = [];
        return list;
    }

    /// <summary>The kind of the mission that counts the others of a period.</summary>
    public MISSIONTYPE GetTypeMasterMission(MISSIONTYPE type) => type switch
    {
        MISSIONTYPE.WEEKLY or MISSIONTYPE.WEEKLY_MASTER => MISSIONTYPE.WEEKLY_MASTER,
        MISSIONTYPE.MONTHLY or MISSIONTYPE.MONTHLY_MASTER => MISSIONTYPE.MONTHLY_MASTER,
        _ => MISSIONTYPE.DAILY_MASTER
    };

    public bool IsExistMasterMission(MISSIONTYPE type) =>
        _missionList?.ContainsKey(GetTypeMasterMission(type)) ?? false;
    /// <summary>
    /// Null before loading, and also when the period has no master mission or an empty list for it.
    /// </summary>
    public MissionInfo_Client? GetMasterMission(MISSIONTYPE type) =>
        _missionList?.GetValueOrDefault(GetTypeMasterMission(type))?.FirstOrDefault();

    /// <summary>Loads the achievements; a failure is shown and leaves those held.</summary>
    public bool RequestAchievementList()
    {
        var reply = NetModule.GetMission_GetList(new Req_Mission_GetList { mType = 1 });
        if (!NetModule.CheckResult(reply)) return false;
        _dicAchievement ??= [];
        foreach (var info in reply!.mMissionList)
        {
            // Held entries are updated in place, so screens that keep a reference see the new
            // points; entries that the reply leaves out stay as they were.
            if (GetAchievementDetail(info.mMissionID) is { } held)
                (held.Info.mPoint, held.Info.mReward) = (info.mPoint, info.mReward);
            else if (DataMgr.Inst.GetAchievementData(info.mMissionID) is { } row)
                GetListAchievementDetail(row.Category)
                    .Add(new()
                    {
                        Data = row, Info = new()
                        {
                            mMissionID = row.Index, mPoint = info.mPoint, mReward = info.mReward
                        }
                    });
        }
        if (LobbyInfo.General_CityInfo is { } city)
            city.mAchievementRewardCount = reply.mMissionList.Count(info => info.mReward == RewardWaits);
        // A copy of the keys as of this load; a category added later by a lookup shows up only
        // after the next one.
        _achievementKeyList = [.. _dicAchievement.Keys];
        return true;
    }

    public AchievementInfo_Client? GetAchievementDetail(int index)
    {
        // The dictionary is keyed by category, not by index, so each category's list has to be
        // searched.
        foreach (var list in _dicAchievement?.Values ?? Enumerable.Empty<List<AchievementInfo_Client>>())
            if (list.Find(held => held.Data.Index == index) is { } found) return found;
        return null;
    }

    public List<AchievementInfo_Client> GetListAchievementDetail(CATEGORY type) => ListOf(_dicAchievement, type);
    public Dictionary<CATEGORY, List<AchievementInfo_Client>>? GetDicAchievementDetail() => _dicAchievement;
    public List<CATEGORY> GetKeyListByAchievement() => _achievementKeyList;

    /// <summary>Which tab a category has; the tabs are fixed at the first look. 0 for one without a tab.</summary>
    public int GetIndexAchievementCategory(CATEGORY type)
    {
        // Leaves before the tabs are fixed, since otherwise an early look would fix them empty.
        if (_dicAchievement is null) return 0;
        _listKeyByAchievement ??= [.. _dicAchievement.Keys];
        // With tabs A, B, C, B gives 1; an unknown category gives IndexOf's -1, raised to 0, which
        // is also the first tab's number.
        return Math.Max(0, _listKeyByAchievement.IndexOf(type));
    }

    /// <summary>Counts a deed here at once, and asks the server when that may complete an achievement.</summary>
    public void UpdateAchievement(CATEGORY category, OBJECTTYPE objectType, int value, bool isAdd)
    {
        // Before the achievements are loaded this finds nothing, so the deed isn't counted here
        // and the server isn't asked.
        foreach (var held in GetListAchievementDetail(category).FindAll(held => held.Data.ObjectType == objectType))
        {
            // With 7 points held and a value of 3, adding gives 10 and setting gives 3; for a goal
            // of 10 only the former asks the server. The next load overwrites this with the
            // server's count.
            held.Info.mPoint = isAdd ? held.Info.mPoint + value : value;
            if (held.Info.mReward <= RewardWaits && held.Info.mPoint >= held.Data.GoalCount)
                GetMission_CheckComplete(MYSPACE.Lobby);
        }
    }

    /// <summary>Asks what was completed meanwhile and tells the player, unless he is somewhere else by now.</summary>
    public void GetMission_CheckComplete(MYSPACE space)
    {
        if (space != MySpace) return;
        var reply = NetModule.GetMission_CheckComplete();
        // During a tutorial the server has been asked all the same; only the display is left out.
        if (!NetModule.CheckResult(reply) || GameUIMgr.Inst.IsTutorialing()) return;
        // Without the achievements, a completed one wouldn't be recognised below and would be
        // looked up as a mission. If the missions fail to load, the achievements aren't tried.
        if (_missionList is null && !RequestMissionList() || _dicAchievement is null && !RequestAchievementList())
            return;
        bool plateShown = false;
        foreach (int index in reply!.mCompleteMissionList)
        {
            if (GetAchievementDetail(index) is { } achievement)
            {
                // One plate per reply: of three completed achievements only the first is shown,
                // while each completed mission gets its own message.
                if (!plateShown) GameUIMgr.Inst.ShowUITooltipAchievementNamePlate(achievement);
                plateShown = true;
            }
            else if (DataMgr.Inst.GetMissionData(index) is { } mission)
            {
                int period = mission.MissionType switch
                {
                    MISSIONTYPE.WEEKLY or MISSIONTYPE.WEEKLY_MASTER => Weekly,
                    MISSIONTYPE.MONTHLY or MISSIONTYPE.MONTHLY_MASTER => Monthly,
                    _ => Daily
                };
                GameUIMgr.Inst.SystemMessage(Text.Format(Name(MissionDone), Name(period), Name(mission.StringIndex)));
            }
        }

        static string? Name(int text) => DataMgr.Inst.GetStringNameData(text);
    }

    /// <summary>The answer to the question whether to look at the missions.</summary>
    public void resultShowPopupMission(MSGBOX_RESULT result)
    {
        if (result == MSGBOX_RESULT.YES) LobbyMgr.Inst.Enter(nameof(UIPopupMission), []);
    }
}
