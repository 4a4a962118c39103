/*
 * Shows the missions of one period at a time, with a countdown to its reset and, where there is
 * one, the master mission beside the list. Reload fetches the missions and redraws the tab; Init,
 * Refresh and a countdown that has run out all use it. A claim comes in through OnClickTakeReward
 * and goes to GoalRewards, which asks the server and calls back for each goal paid. GoalRewards
 * then holds back further claims until the effect is reported over, or its own time limit has
 * passed.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>What is to be done today, this week and this month, and what it pays.
/// Each period's master mission counts the others.</summary>
public sealed class UIPopupMission : BasePopup
{
    UIDraggableRecyclePanel _dragPnl_MissionList = null!, _dragPnl_MissionListWithMaster = null!;
    ExUIBadgeButton _btnTabDaily = null!, _btnTabWeekly = null!, _btnTabMonthly = null!;
    /// <summary>
    /// Ordered by the numbers of MISSIONTYPE: the toggle at place i belongs to the type with value
    /// i.
    /// </summary>
    Toggle[] tabs = [];
    Node _goListMission = null!, _goListMissionWithMaster = null!;
    Label _lblRemainTime = null!;
    UIScrollMissionContent master = null!;
    MISSIONTYPE _curTabType = MISSIONTYPE.DAILY;
    readonly GoalRewards rewards = new();

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public override bool Init(object[] paramList)
    {
        rewards.Free();
        Reload();
        // Cancelled first, so that opening the popup again doesn't leave two countdowns running.
        CancelCalls(nameof(invokeTimeCountDown));
        CallRepeating(nameof(invokeTimeCountDown), 0, 1);
        return true;
    }

    protected override bool Refresh()
    {
        Reload();
        return true;
    }

    /// <summary>Shows the missions as the server has them now. False when it doesn't say.</summary>
    bool Reload()
    {
        // The answer is only passed on. Badges and list are drawn either way, from what Player
        // holds.
        bool known = Player.RequestMissionList();
        checkBadge();
        var shown = _curTabType;
        // Max matches no tab, so onClick_TabOnPanel rebuilds the list even though the tab stays
        // the same.
        _curTabType = MISSIONTYPE.Max;
        onClick_TabOnPanel(shown);
        return known;
    }

    /// <summary>
    /// Looks at all three periods, whichever is shown, and marks those with a reward still to be
    /// claimed.
    /// </summary>
    void checkBadge()
    {
        _btnTabDaily.ShowBadegeNew(Waits(MISSIONTYPE.DAILY));
        _btnTabWeekly.ShowBadegeNew(Waits(MISSIONTYPE.WEEKLY));
        _btnTabMonthly.ShowBadegeNew(Waits(MISSIONTYPE.MONTHLY));

        static bool Waits(MISSIONTYPE type) =>
            Player.GetListMissionDetail(type)
                .Exists(mission => mission.Info.mReward == (byte)MISSIONREWARDSTATE.ENABLE);
    }

    void OnClick_TabDaily() => onClick_TabOnPanel(MISSIONTYPE.DAILY);
    void OnClick_TabWeekly() => onClick_TabOnPanel(MISSIONTYPE.WEEKLY);
    void OnClick_TabMonthly() => onClick_TabOnPanel(MISSIONTYPE.MONTHLY);

    void onClick_TabOnPanel(MISSIONTYPE type)
    {
        // Set before the early return, so that a click on the tab already shown leaves it marked.
        for (int i = 0; i < tabs.Length; i++) tabs[i].Value = i == (int)type;
        if (type == _curTabType) return;
        _curTabType = type;
        // Only one of the two panels is visible. The other keeps its old rows, so the choice made
        // here must agree with the one in OnClickTakeReward.
        bool hasMaster = Player.IsExistMasterMission(type);
        _goListMission.SetActive(!hasMaster);
        _goListMissionWithMaster.SetActive(hasMaster);
        var list = hasMaster ? _dragPnl_MissionListWithMaster : _dragPnl_MissionList;
        list.RemoveAll();
        list.Init(Player.GetListMissionDetail(type).Count, delegate_MissionItem, null);
        if (hasMaster) showMasterMission();
        // Without this, the former tab's time would stand there until the next tick, up to a
        // second later.
        ShowTime();
    }

    void showMasterMission()
    {
        if (Player.GetMasterMission(_curTabType) is { } mission) master.Init(this, mission, false);
    }

    void delegate_MissionItem(UIListItem cell, int index)
    {
        // Read afresh for each cell, because the list belongs to the tab now shown. Cells beyond
        // its end are hidden.
        var list = Player.GetListMissionDetail(_curTabType);
        if (cell.Target == null) return;
        cell.Target.SetActive(index < list.Count);
        if (index < list.Count) cell.Target.GetComponent<UIScrollMissionContent>()!.Init(this, list[index], false);
    }

    float TimeLeft => _curTabType switch
    {
        MISSIONTYPE.WEEKLY => Player.RemainWeeklyReset,
        MISSIONTYPE.MONTHLY => Player.RemainMonthlyReset,
        _ => Player.RemainDailyReset
    };

    /// <summary>
    /// Ticks once a second and stops itself when the popup is hidden. At 0 or below it reloads; if
    /// that fails it stops too, instead of asking the server again every second.
    /// </summary>
    void invokeTimeCountDown()
    {
        if (!Node.ActiveInHierarchy) { CancelCalls(nameof(invokeTimeCountDown)); return; }
        // a new day has new missions
        if (TimeLeft <= 0 && !Reload()) { CancelCalls(nameof(invokeTimeCountDown)); return; }
        ShowTime();
    }

    void ShowTime() =>
        _lblRemainTime.Text = TimeLeft is > 0 and var left ? GameUIMgr.Inst.GetStringRemainTime(left) : "";

    // ---- rewards

    /// <summary>Claims the reward of a mission. The callback hears of a success, and plays the row's effect.</summary>
    public void OnClickTakeReward(MissionInfo_Client? mission, DefaultDelegate? callback, bool isMasterMission)
    {
        if (mission is null) return;
        var pay = mission.Data.StructREWARDGROUP;
        // This is the list in which Claimed looks for the paid goals. A master mission is kept
        // under a type of its own, so the tab's list wouldn't do for it.
        var list = Player.GetListMissionDetail(isMasterMission
            ? Player.GetTypeMasterMission(_curTabType) : _curTabType);
        if (!rewards.Take(mission.Data.Index, [(pay.Reward_Type, pay.Reward_Amount)], Node, Claimed)) return;
        // Lowered only after a success, and only where city info is present.
        if (LobbyInfo.General_CityInfo is { } city) city.mMissionRewardCount--;
        (_goListMissionWithMaster.ActiveSelf ? _dragPnl_MissionListWithMaster : _dragPnl_MissionList).Refresh();
        // The master mission stands outside the recycled list, so the list's Refresh doesn't reach
        // it.
        if (_goListMissionWithMaster.ActiveSelf) showMasterMission();
        checkBadge();
        // Comes last, so that the effect starts on rows that already show the new state.
        callback?.Invoke();

        // Take calls this before it returns, so the redraw above already finds the goal complete.
        void Claimed(int id)
        {
            if (list.Find(one => one.Data.Index == id) is { } done)
                done.Info.mReward = (byte)MISSIONREWARDSTATE.COMPLETE;
            else Log.Warning($"##[Warning] Not Fine MissionDetailInfo Index : {id}");
        }
    }

    /// <summary>
    /// The rows were redrawn at the claim, so only the hold on the next claim is left to lift.
    /// </summary>
    internal void onClickTakeRewardFinishEffect() => rewards.Finish();
    void onResultBuyGachaItem() => rewards.TakeCards();

    public override void OnClosePopup()
    {
        // Stopped before closing, so that no later tick reloads missions for a closed popup.
        CancelCalls(nameof(invokeTimeCountDown));
        base.OnClosePopup();
        GoalRewards.Leave();
    }
}
