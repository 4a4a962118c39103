/*
 * Draws one achievement as a row in the list of UIPopupAchievement, and starts the claim of its
 * reward. Init fills the row, with ShowReward placing each reward and GoalRewards.ShowState
 * setting the button. A click hands the popup the row's position and onStartEffect, which runs
 * only if the claim succeeds. The effect's end goes back to the popup, which then sorts its list
 * anew.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>An achievement with its progress and its rewards.</summary>
public sealed class UIScrollAchievementContent : UIScrollListBase
{
    Label _lblTitle = null!, _lblDesc = null!, _lblReteGoal = null!,
        _lblRewardInfoName = null!, _lblRewardInfoCount = null!;
    Label _lblRewardVIPEXP = null!, _lblRewardBtnPossible = null!;
    ProgressBar _sliderReteGoal = null!;
    Node _goRewardInfo = null!, _goParentItemSimple = null!, _goRewardVIPEXP = null!;
    Sprite _sprRewardVIPEXP = null!;
    Button _btnRewardBtnPossible = null!;
    ExUIEffect? _goTakeRewardEff;
    Node? _sprTakeCheck_Block;
    AchievementInfo_Client? _achievementDetailInfo;
    UIPopupAchievement? _parentUI;
    UIGameItemSimpleIconInfo? _simpleIcon;

    public bool Init(UIPopupAchievement parentUI, AchievementInfo_Client achievementInfo)
    {
        (_parentUI, _achievementDetailInfo) = (parentUI, achievementInfo);
        // The row may have shown another achievement before, whose effect must not go on under
        // this one.
        if (_goTakeRewardEff != null) _goTakeRewardEff.Stop();
        var row = achievementInfo.Data;
        _lblTitle.Text = Words.Of(row.Index);
        _lblDesc.Text = DataMgr.Inst.GetStringDescData(row.Index) ?? "";
        var (done, goal) = UIPopupAchievement.Progress(achievementInfo);
        // Points beyond the goal are cut off: 30 of 20 is shown as 20/20 with a full bar.
        done = Math.Min(done, goal);
        _sliderReteGoal.Value = (float)done / goal;
        _lblReteGoal.Text = $"{Words.Amount(done)}/{Words.Amount(goal)}";
        // ShowReward only switches these on, so both must be off first, or a reused row would show
        // a reward of its former achievement.
        _goRewardInfo.SetActive(false);
        _goRewardVIPEXP.SetActive(false);
        foreach (var reward in row.StructREWARDGROUP) ShowReward(reward);
        GoalRewards.ShowState(UIPopupAchievement.StateOf(achievementInfo), _btnRewardBtnPossible,
            _lblRewardBtnPossible, _sprTakeCheck_Block);
        return true;
    }

    /// <summary>
    /// VIP experience has a place of its own. Other kinds share one place, where a later entry
    /// overwrites an earlier one.
    /// </summary>
    void ShowReward(AchievementData.REWARDGROUP reward)
    {
        if (reward.Reward_Type == REWARDTYPE.NONE) return;
        if (reward.Reward_Type == REWARDTYPE.VIPEXP)
        {
            _goRewardVIPEXP.SetActive(true);
            GameUIMgr.Inst.SetGoodsIcon(REWARDTYPE.VIPEXP, _sprRewardVIPEXP);
            _lblRewardVIPEXP.Text = Words.Amount(reward.Reward_Amount);
            return;
        }
        _goRewardInfo.SetActive(true);
        // Loaded once and then reused for whatever the row shows next. If loading fails, the
        // amount still appears, without icon and name.
        if (_simpleIcon == null) _simpleIcon = ResourceMgr.Inst.LoadUIGameItemSimpleIconInfo(_goParentItemSimple);
        if (_simpleIcon != null)
        {
            _simpleIcon.InitByRewardType(reward.Reward_Type, 0, 0, reward.Reward_Index, false, true, true);
            _lblRewardInfoName.Text = _simpleIcon.GetItemName();
        }
        _lblRewardInfoCount.Text = $"x {Words.Amount(reward.Reward_Amount)}";
    }

    void OnClick_RewardButton()
    {
        if (_parentUI != null && ListItem is { } place) _parentUI.OnClickAchievementContent(place.Index, onStartEffect);
    }

    /// <summary>
    /// Without an effect the end is reported at once, so the list is still sorted and the next
    /// claim needn't wait for the time limit in GoalRewards.
    /// </summary>
    void onStartEffect() { if (_goTakeRewardEff != null) _goTakeRewardEff.Play(onFinishEffect); else onFinishEffect(); }
    void onFinishEffect() { if (_parentUI != null) _parentUI.onClickTakeRewardFinishEffect(); }
}
