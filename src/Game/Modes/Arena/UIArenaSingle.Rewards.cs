using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

// What the arena pays: for coming every day, and for one's place at the end of a season.
public sealed partial class UIArenaSingle
{
    const int InTheMail = 102185, MoreBattles = 102186, TakenToday = 102188;

    ProgressBar joinProgress = null!;
    Label joinCount = null!, joinAmount = null!;
    Button joinButton = null!;
    Node joinClaim = null!, joinClaimed = null!;
    Node seasonRewardList = null!, seasonRewardGet = null!, seasonRewards = null!;
    UIDraggableRecyclePanel seasonRewardRows = null!;

    ArenaData? Arena => _arenaData ??= DataMgr.Inst.GetArenaData(PVPTYPE.PERSONAL);

    void ShowJoinReward(Res_PVP_GetUserInfo info)
    {
        _joinCount = info.mJoinCount;
        joinProgress.Value = (float)_joinCount / _arenaJoinMaxCnt;
        joinCount.Text = $"{_joinCount}/{_arenaJoinMaxCnt}";
        joinAmount.Text = $"×{Arena?.RewardAmount ?? 0}";
        SetJoinReward(info.mIsJoinReward == 1);
    }

    void SetJoinReward(bool taken)
    {
        _isJoinReward = taken;
        joinButton.Interactive = !taken && _joinCount >= _arenaJoinMaxCnt;
        joinClaim.SetActive(!taken);
        joinClaimed.SetActive(taken);
    }

    void OnClick_JoinReward()
    {
        if (_isJoinReward) GameUIMgr.Inst.RefuseInPassing(Words.Of(TakenToday));
        else if (_joinCount < _arenaJoinMaxCnt)
            GameUIMgr.Inst.RefuseInPassing(Words.Format(MoreBattles, _arenaJoinMaxCnt - _joinCount));
        else if (CheckResult(NetModule.PVP_JoinReward()))
        {
            SetJoinReward(taken: true);
            Lobby.CountLetters();
            GameUIMgr.Inst.ShowMessageBox(InTheMail, MODAL_TYPE.OK, null, false);
        }
    }

    void ShowSeasonReward(bool waits)
    {
        _isSeasonReward = waits;
        seasonRewardList.SetActive(!waits);
        seasonRewardGet.SetActive(waits);
    }

    void OnClick_SeasonRewardGet()
    {
        if (!_isSeasonReward) return;
        var reply = NetModule.PVP_ConfirmReward();
        if (!CheckResult(reply)) return;
        ShowSeasonReward(waits: false);
        if (reply!.mExistReward == 0) return;
        Lobby.CountLetters();
        GameUIMgr.Inst.SystemMessage(Words.Of(InTheMail));
    }

    void OnClick_SeasonRewardList()
    {
        if (Arena is not { } arena) return;
        seasonRewards.SetActive(true);
        seasonRewardRows.RemoveAll();
        seasonRewardRows.Init(arena.StructREWARDGROUP.Length, (cell, index) =>
        {
            if (cell.Target == null || index < 0 || index >= arena.StructREWARDGROUP.Length) return;
            cell.Target.SetActive(true);
            cell.Target.GetComponent<UIScrollArenaReward>()!.Init(arena.StructREWARDGROUP[index]);
        }, null);
    }

    void OnClick_ExitAreaSeasonReward() => seasonRewards.SetActive(false);
}
