using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

/// <summary>The next gift for all the stars that the player has won, and how far it is.</summary>
public sealed class UIStarPointReward : Component
{
    const int Caption = 102400, AllTaken = 102405;

    Sprite _rewardItemIcon = null!;
    Node _rewardButton = null!, _rewardListButton = null!;
    ProgressBar _rewardProgressBar = null!;
    Label _rewardLabel = null!, _mainLabel = null!;
    List<StageStarRewardData>? _stageStarRewardDataList;
    /// <summary>What was claimed, until its cards lie open.</summary>
    Res_Stage_Reward_TotalClearStar? _res_Stage_Reward_TotalClearStar;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    /// <summary>The stars of the gift that was taken last.</summary>
    static int Claimed => LobbyInfo.General_CityInfo?.mRewardClearStar ?? 0;

    internal static bool IsClaimed(StageStarRewardData tier) => tier.StageStarCount <= Claimed;

    /// <summary>What the player's class gets; null for nothing.</summary>
    internal static GoodsItemData? RewardOf(StageStarRewardData tier) =>
        DataMgr.Inst.GetGoodsItemData(tier.RewardIndex.ForClass(Player.ActiveCharacterClass));

    public void Init() => Guarded(() =>
    {
        _mainLabel.Text = Words.Of(Caption);
        _stageStarRewardDataList = [.. DataMgr.Inst.GetStageStarRewardDataList().OrderBy(tier => tier.StageStarCount)];
        SetStarReward();
    });

    /// <summary>The first gift that wasn't taken, also when the one taken last is no longer given.</summary>
    int GetCurrRewardDataIndex() => _stageStarRewardDataList!.FindIndex(tier => !IsClaimed(tier)) is >= 0 and var next
        ? next : _stageStarRewardDataList.Count - 1;

    void SetStarReward()
    {
        if (_stageStarRewardDataList is not { Count: > 0 } tiers)
        {
            Log.Error("##[Error]: _stageStarRewardDataList is Null");
            return;
        }
        var next = tiers[GetCurrRewardDataIndex()];
        int stars = LobbyInfo.General_CityInfo?.mTotalClearStarPoint ?? 0;
        bool all = IsClaimed(next), ready = !all && stars >= next.StageStarCount;
        if (all) _rewardItemIcon.Art = "sign_check";
        else if (RewardOf(next) is { } reward)
            GameUIMgr.Inst.SetItemIcon(reward.AtlasName, reward.ResourceName, _rewardItemIcon);
        _rewardProgressBar.Value = all ? 1 : (float)stars / next.StageStarCount;
        _rewardLabel.Text = all ? Words.Of(AllTaken) : $"{stars}/{next.StageStarCount}";
        _rewardButton.SetActive(ready);
        _rewardListButton.SetActive(!ready);
    }

    void OnClickGetReward()
    {
        var gift = NetModule.General_Stage_Reward_TotalClearStar();
        if (!NetModule.CheckResult(gift)) return;
        _res_Stage_Reward_TotalClearStar = gift;
        UIPopupShopGachaItemOpen.Deal(Node, gift!, gift!.mListGacha_Result);
        LobbyMgr.Inst.RefreshCityInfo(false);
        SetStarReward();
    }

    void OnClickRewardList() => LobbyMgr.Inst.Enter(nameof(UIPopupStarPointReward), []);

    /// <summary>All cards lie open: now the things are the player's.</summary>
    void onResultBuyGachaItem()
    {
        if (_res_Stage_Reward_TotalClearStar is not { } gift) return;
        _res_Stage_Reward_TotalClearStar = null;
        Player.Take(gift);
    }
}
