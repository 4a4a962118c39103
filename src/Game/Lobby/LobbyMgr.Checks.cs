using Brightmere.Engine;
using quorvane_netmodule;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

// What the lobby looks after by itself, and what its menus ask for their red dots.
public sealed partial class LobbyMgr
{
    const int NewVersion = 100004;
    const float DualLoginPeriod = 60;

    bool _isProcessingDualLogin;

    /// <summary>The mines and the chests as the server told them last; null makes the next question
    /// ask again.</summary>
    public Res_Mine_GetList? Res_Mine_GetList;
    public Res_Chestbox_ViewStatusInfo? Res_Chestbox_ViewStatusInfo;

    /// <summary>Leads to the title when the player has signed in elsewhere.</summary>
    IEnumerator<Wait> CheckDualLogin()
    {
        if (_isProcessingDualLogin) yield break;
        _isProcessingDualLogin = true;
        do yield return Wait.Seconds(DualLoginPeriod); while (!NetModule.NET().mDualLogin);
        GameUIMgr.Inst.ShowSessionEndedMsgbox();
    }

    /// <summary>Asks for news while the player is in the city: a newer version, or an event.</summary>
    internal IEnumerator<Wait> checkGameNotice()
    {
        var request = new WebRequest($"http://{NetModule.NoticeServerIP}/notice.json");
        while (!request.IsDone) yield return Wait.Frame;
        if (request.Error is { } error) { Log.Info(error); yield break; }
        if (UITitle.ReadNotice(request.Text) is not var (notice, version)) yield break;
        if (notice.Ver > version) UISimpleMsgBox.Inst.Show(NewVersion, MODAL_TYPE.OK, UITitle.onConfirmClientUpdate);
        else if (notice.EventAlert) UISimpleMsgBox.Inst.Show(notice, MODAL_TYPE.OK, null);
    }

    /// <summary>Something waits on the scouting screen.</summary>
    public bool IsBadgeSearch() => LobbyInfo.General_CityInfo is { mSearchMapStatus: 1 or 2 }
        || IsBadgeSearch_Mine() || IsBadgeChestbox();

    /// <summary>A mine is done, empty or was plundered, and the player hasn't seen it.</summary>
    public bool IsBadgeSearch_Mine()
    {
        if (LobbyInfo.General_CityInfo is not { mMineCount: > 0 }) return false;
        Res_Mine_GetList ??= NetModule.Mine_GetList();
        return Res_Mine_GetList is { mResult: 0 } mines && mines.mlistMineInfo.Exists(
            mine => mine.mMineType != (byte)MINETYPE.DIGGING) && UIBadgeMgr.Inst.CheckMine();
    }

    /// <summary>A chest can be opened, or put where one is missing.</summary>
    public bool IsBadgeChestbox()
    {
        Res_Chestbox_ViewStatusInfo ??= NetModule.Chestbox_ViewStatusInfo();
        return Res_Chestbox_ViewStatusInfo is { mResult: 0 } chests
            && (chests.mAssignChestboxList.Count < chests.mMaxChestBoxSlot
                && chests.mChestItemList.Exists(chest => chest.mItemCount > 0)
                || chests.mAssignChestboxList.Exists(chest => chest.mRemainTime < 1));
    }

    public void ShowBadgeFieldMap() =>
        Guarded(() => { if (_uiPageCityMenu != null) ((UICityMenu)_uiPageCityMenu).ShowBadgeFieldMap(); });
    public void ShowBadgeChat(int count) =>
        Guarded(() => { if (_uiPageCityTopMenu != null) ((UICityTopMenu)_uiPageCityTopMenu).ShowBadgeChat(count); });
}
