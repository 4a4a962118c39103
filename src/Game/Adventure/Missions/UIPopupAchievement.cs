/*
 * Shows the achievements in two lists, one of themes and one of the chosen theme's achievements.
 * Choosing a theme or a filter rebuilds _showAchievementList, and the rows name their achievement
 * by its position there. A claim goes from a row to OnClickAchievementContent and on to
 * GoalRewards, which asks the server and calls back for the goals it has paid. The row then plays
 * its effect and reports its end to onClickTakeRewardFinishEffect, which sorts the list anew and
 * lets the next claim in.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>All that a player can be proud of, by theme, and what it pays.</summary>
public sealed class UIPopupAchievement : BasePopup
{
    const int ThemeAchievements = 102178;
    /// <summary>
    /// The values are positions in the drop-down, so _stringID_FinishType must name the filters in
    /// this order.
    /// </summary>
    enum Filter { All, Reached, Open }

    /// <summary>The names of the filters.</summary>
    int[] _stringID_FinishType = [];
    DropDown _popupListFinishType = null!;
    UIDraggableRecyclePanel _dragPnl_AchievementList = null!, _dragPnl_AchievementDetailList = null!;
    Label _lblCategoryName = null!;
    CATEGORY _curTabType = CATEGORY.NORMAL;
    List<AchievementInfo_Client> _showAchievementList = [];
    /// <summary>
    /// The filter last applied by OnClick_FinishType; -1 for none, so that its next call rebuilds
    /// the list even for filter 0.
    /// </summary>
    int _saveSortIndex = -1;
    readonly GoalRewards rewards = new();

    static UserInfo Player => GameMgr.Inst.UserInfo;

    /// <summary>Takes the achievement to show, or nothing.</summary>
    public override bool Init(object[] paramList)
    {
        // An effect whose end was never reported must not hold up claims in the popup now opening.
        rewards.Free();
        Player.RequestAchievementList();
        _popupListFinishType.Clear();
        foreach (int name in _stringID_FinishType) _popupListFinishType.AddItem(Words.Of(name));
        _popupListFinishType.Index = 0;
        _saveSortIndex = -1;
        if (Player.GetDicAchievementDetail() is null) return false;
        var shown = paramList.Length > 0 ? paramList[0] as AchievementInfo_Client : null;
        var theme = shown?.Data.Category ?? _curTabType;
        // Max stands for no theme here. Otherwise onClick_Category would take the theme shown last
        // for a repeated click and leave the list unbuilt.
        _curTabType = CATEGORY.Max;
        onClick_Category(theme);
        // Comes after the choice of the theme, because the rows mark the one that equals
        // _curTabType.
        _dragPnl_AchievementList.RemoveAll();
        _dragPnl_AchievementList.Init(Player.GetKeyListByAchievement().Count, delegate_AchievementItem, null);
        if (shown is null) return true;
        // Looks for the place in the sorted list, which onClick_Category has just built. The
        // filter was set to 0 above, so it can't have removed the achievement.
        _dragPnl_AchievementDetailList.ViewItemByIndex(
            _showAchievementList.FindIndex(one => one.Data.Index == shown.Data.Index));
        _dragPnl_AchievementList.ViewItemByIndex(Player.GetIndexAchievementCategory(theme));
        return true;
    }

    /// <summary>
    /// Fetches the achievements again and rebuilds both lists, while theme and filter stay as
    /// chosen.
    /// </summary>
    protected override bool Refresh()
    {
        Player.RequestAchievementList();
        resetListAchievementDetail();
        _dragPnl_AchievementList.Refresh();
        return true;
    }

    // ---- themes

    void onClick_Category(CATEGORY category)
    {
        if (category == _curTabType) return;
        _curTabType = category;
        _lblCategoryName.Text = Words.Format(ThemeAchievements, Words.Of((int)category));
        resetListAchievementDetail();
    }

    void delegate_AchievementItem(UIListItem cell, int index)
    {
        var themes = Player.GetKeyListByAchievement();
        if (cell.Target == null) return;
        // As uint a negative index becomes a huge number, so one comparison catches both ends of
        // the range.
        cell.Target.SetActive((uint)index < themes.Count);
        if ((uint)index >= themes.Count) return;
        var list = Player.GetListAchievementDetail(themes[index]);
        // Average throws on an empty list, hence the 0. Each achievement counts for at most 1: 5
        // of 10 and 30 of 20 give 0.5 and 1, together a rate of 0.75.
        float rate = list.Count == 0 ? 0 : list.Average(one =>
        {
            var (done, goal) = Progress(one);
            return Math.Min((float)done / goal, 1);
        });
        cell.Target.GetComponent<UIScrollAchievementCategory>()!.Init(Node, themes[index], rate,
            list.Count(one => StateOf(one) == MISSIONREWARDSTATE.ENABLE), themes[index] == _curTabType);
    }

    /// <summary>
    /// The server's byte is read in the order of the enum: 0 for ING, 1 for ENABLE, 2 for COMPLETE.
    /// Claimed writes it back the same way.
    /// </summary>
    internal static MISSIONREWARDSTATE StateOf(AchievementInfo_Client one) => (MISSIONREWARDSTATE)one.Info.mReward;

    /// <summary>Costumes are counted as bits, one for each of a set.</summary>
    internal static (int Done, int Goal) Progress(AchievementInfo_Client one) =>
        one.Data.ObjectType == OBJECTTYPE.GET_COSTUME
            ? (getCountByBitValue(one.Info.mPoint), getCountByBitValue(one.Data.GoalCount))
            : (one.Info.mPoint, one.Data.GoalCount);

    /// <summary>
    /// Counts the bits of a value whose lowest bits are set without a gap, up to 10 of them: 7 is
    /// (1 &lt;&lt; 3) - 1 and gives 3. Other values, such as 0 or 5, give 0.
    /// </summary>
    internal static int getCountByBitValue(int value)
    {
        const int most = 10;
        for (int count = 1; count <= most; count++) if (value == (1 << count) - 1) return count;
        return 0;
    }

    /// <summary>
    /// Called by name from UIScrollAchievementCategory, with -1 if the row has no list item; the
    /// uint comparison turns that away. During a claim's effect the theme stays, since a change
    /// would rebuild the rows beneath it.
    /// </summary>
    void onClickAchievementSimpleInfo(int index)
    {
        var themes = Player.GetKeyListByAchievement();
        if (rewards.IsBusy || (uint)index >= themes.Count || themes[index] == _curTabType) return;
        onClick_Category(themes[index]);
        _dragPnl_AchievementList.Refresh();
    }

    // ---- the achievements of a theme

    void resetListAchievementDetail()
    {
        var filter = (Filter)_popupListFinishType.Index;
        // Equal states are ordered by mMissionID, so the rows don't change places by chance. Under
        // All, the states ING, COMPLETE, ENABLE come out as ENABLE, ING, COMPLETE.
        _showAchievementList = [.. makeSortListAchievement(_curTabType, filter)
            .OrderBy(one => Order(StateOf(one), filter)).ThenBy(one => one.Info.mMissionID)];
        _dragPnl_AchievementDetailList.RemoveAll();
        _dragPnl_AchievementDetailList.Init(_showAchievementList.Count, delegate_AchievementDetailItem, null);
    }

    /// <summary>
    /// Reached takes in both what waits to be claimed and what has been claimed.
    /// </summary>
    static IEnumerable<AchievementInfo_Client> makeSortListAchievement(CATEGORY theme, Filter filter) =>
        Player.GetListAchievementDetail(theme).Where(one => filter switch
        {
            Filter.Reached => StateOf(one) != MISSIONREWARDSTATE.ING,
            Filter.Open => StateOf(one) == MISSIONREWARDSTATE.ING,
            _ => true
        });

    /// <summary>What waits to be claimed comes first, what is done last.</summary>
    static int Order(MISSIONREWARDSTATE state, Filter filter) =>
        filter == Filter.Open ? (int)state : state switch
        {
            MISSIONREWARDSTATE.ENABLE => 0,
            MISSIONREWARDSTATE.ING => 1,
            _ => 2
        };

    void delegate_AchievementDetailItem(UIListItem cell, int index)
    {
        if (cell.Target == null) return;
        cell.Target.SetActive(index < _showAchievementList.Count);
        if (index < _showAchievementList.Count)
            cell.Target.GetComponent<UIScrollAchievementContent>()!.Init(this, _showAchievementList[index]);
    }

    void OnClick_FinishType()
    {
        int index = _popupListFinishType.Index;
        // A drop-down without a choice, or with the same one as before, leaves the list and its
        // scroll position alone.
        if (index < 0 || index == _saveSortIndex) return;
        _saveSortIndex = index;
        resetListAchievementDetail();
    }

    // ---- rewards

    /// <summary>Claims the reward of an achievement in the list. The callback hears of a success,
    /// and plays the row's effect.</summary>
    public void OnClickAchievementContent(int index, DefaultDelegate dele)
    {
        // The index is a place in the sorted and filtered list. Outside of it, ElementAtOrDefault
        // gives null and nothing is claimed.
        if (_showAchievementList.ElementAtOrDefault(index) is not { } goal) return;
        // Entries without a reward are dropped, so that the check for room sees only what is
        // really paid.
        var pay = goal.Data.StructREWARDGROUP.Where(reward => reward.Reward_Type != REWARDTYPE.NONE)
            .Select(reward => (reward.Reward_Type, reward.Reward_Amount));
        // Claimed runs inside Take, so the states are already set when it returns true.
        if (!rewards.Take(goal.Data.Index, pay, Node, Claimed)) return;
        if (LobbyInfo.General_CityInfo is { } city) city.mAchievementRewardCount--;
        dele();

        // Marks a paid goal as complete but doesn't sort the list: the row must keep its place
        // while its effect plays. Only goals in the list now shown are found, others are logged.
        void Claimed(int id)
        {
            if (_showAchievementList.Find(one => one.Data.Index == id) is { } done)
                done.Info.mReward = (byte)MISSIONREWARDSTATE.COMPLETE;
            else Log.Warning($"##[Warning] Not Fine MissionDetailInfo Index : {id}");
        }
    }

    /// <summary>
    /// Now the claimed row may move, to the end of the list under All, and the theme's badge is
    /// counted again. Finish comes last and lets the next claim in.
    /// </summary>
    internal void onClickTakeRewardFinishEffect()
    {
        resetListAchievementDetail();
        _dragPnl_AchievementList.Refresh();
        rewards.Finish();
    }

    /// <summary>
    /// Puts what the cards showed into the bag. TakeCards forgets them afterwards, so a second call
    /// adds nothing.
    /// </summary>
    void onResultBuyGachaItem() => rewards.TakeCards();

    public override void OnClosePopup()
    {
        base.OnClosePopup();
        GoalRewards.Leave();
        NetModule.CheckResult(NetModule.GetMission_CheckComplete());
    }
}
