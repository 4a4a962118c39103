/*
 * Draws one mission row: how far the player has come, what the reward is, and whether it can be
 * taken. Init fills everything from the mission it is given. A tap on the reward button hands that
 * mission to the parent popup together with onStartEffect as a callback; once the effect has
 * ended, onFinishEffect reports back to the same popup.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>A mission with its progress and its reward.</summary>
public sealed class UIScrollMissionContent : UIScrollListBase
{
    Label _lblTitle = null!, _lblReteGoal = null!, _lblRewardInfoName = null!, _lblRewardBtnPossible = null!;
    ProgressBar _sliderReteGoal = null!;
    Node _goParentItemSimple = null!;
    UIGameItemSimpleIconInfo? _itemIconMasterReward;
    Button _btnRewardBtnPossible = null!;
    ExUIEffect? _goTakeRewardEff;
    Node? _sprTakeCheck_Block;
    bool isMaster;
    MissionInfo_Client? _missionInfo;
    UIPopupMission? _parentUI;

    public bool Init(UIPopupMission parentUI, MissionInfo_Client mission, bool isSelect)
    {
        (_parentUI, _missionInfo) = (parentUI, mission);
        var row = mission.Data;
        _lblTitle.Text = Words.Of(row.Index);
        // Points beyond the goal are cut off: 13 points for a goal of 10 show as 10/10 with a full
        // bar.
        int done = Math.Min(mission.Info.mPoint, row.GoalCount);
        // Without the cast, whole-number division would leave the bar at 0 until the goal is
        // reached; 3 of 10 has to give 0.3.
        _sliderReteGoal.Value = (float)done / row.GoalCount;
        _lblReteGoal.Text = $"{Words.Amount(done)}/{Words.Amount(row.GoalCount)}";
        ShowReward(row.StructREWARDGROUP);
        GoalRewards.ShowState((MISSIONREWARDSTATE)mission.Info.mReward, _btnRewardBtnPossible,
            _lblRewardBtnPossible, _sprTakeCheck_Block);
        return true;
    }

    void ShowReward(MissionData.REWARDGROUP reward)
    {
        // The icon is loaded once and filled again by later calls, so a row that is reused doesn't
        // gather icons.
        if (_itemIconMasterReward == null)
            _itemIconMasterReward = ResourceMgr.Inst.LoadUIGameItemSimpleIconInfo(_goParentItemSimple);
        if (_itemIconMasterReward == null) return;
        var (type, item, amount) = Gifts.For(GameMgr.Inst.UserInfo.HighestLevel, reward.Reward_Type,
            reward.Reward_Index, reward.Reward_Amount);
        _itemIconMasterReward.InitByRewardType(type, 1, 0, item, false, true, isMaster);
        // Reward types from GOLD to VIPEXP show the bare amount; the others put the item's name,
        // asked from the icon just filled, before it.
        _lblRewardInfoName.Text = type is >= REWARDTYPE.GOLD and <= REWARDTYPE.VIPEXP ? $"x {Words.Amount(amount)}"
            : $"{_itemIconMasterReward.GetItemName()} x {Words.Amount(amount)}";
    }

    void OnClick_RewardButton()
    {
        if (_parentUI != null) _parentUI.OnClickTakeReward(_missionInfo, onStartEffect, isMaster);
    }

    /// <summary>
    /// A row without an effect reports the end at once, so the popup hears of it either way.
    /// </summary>
    void onStartEffect() { if (_goTakeRewardEff != null) _goTakeRewardEff.Play(onFinishEffect); else onFinishEffect(); }
    void onFinishEffect() { if (_parentUI != null) _parentUI.onClickTakeRewardFinishEffect(); }
}
