using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>
/// Friends and resting heroes are sent out to search the regions, and welcomed back with what they have found.
/// </summary>
public sealed partial class UISearchMap : BasePopup
{
    const int FriendsEarn = 112049;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public override bool Init(object[] paramList)
    {
        _goReward.SetActive(false);
        _selectAreaBoard = null;
        _listSearchResult.Clear();
        _listSelectedHunters.Clear();
        if (!Ask()) return false;
        CancelUserSelect();
        int points = (int)DataMgr.Inst.GetFormulaValue(FORMULA.SEARCH_SEND_FRIENDSHIPPOINT);
        _lblGuide.Text = Words.Format(FriendsEarn, points);
        return true;
    }

    /// <summary>Asks where one can search, who is out and who can go. False when that fails.</summary>
    bool Ask()
    {
        var open = NetModule.SearchMap_GetListEnableMap();
        if (!NetModule.CheckResult(open)) return false;
        _listOpenArea = open!.mlistSearchableMap;
        return RefreshSearchAreaViewStatus() && refreshHunterList();
    }

    protected override bool Refresh()
    {
        long chosen = _listSelectedHunters.FirstOrDefault()?.Info.mUserIdx ?? 0;
        if (!Ask()) return false;
        Choose(_listHunters.Find(hunter => hunter.Info.mUserIdx == chosen && IsFree(hunter)));
        return true;
    }

    public override void OnClick_Exit()
    {
        // what somebody has found is seen first
        if (_goReward.ActiveSelf) { OnClick_RewardConfirm(); return; }
        LobbyMgr.Inst.RefreshCityInfo(false);
        LobbyMgr.Inst.SendMessageToPage(nameof(UICity), "onRefreshUI");
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityTopMenu), "onRefreshUI");
        LobbyMgr.Inst.SendMessageToPopup(nameof(UIPopupSearch), "onRefreshUI");
        _searchMapViewStatus = null;
        _listHunters.Clear();
        _listHuntersBySearching.Clear();
        _listSelectedHunters.Clear();
        base.OnClick_Exit();
        GameUIMgr.Inst.CheckAutoEquipPopup();
    }

    void Close() => LobbyMgr.Inst.CloseUIPopup(this);
}
