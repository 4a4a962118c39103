/*
 * Offers three ways on, to the scouts' map, the chests and the mines, each opened by name through
 * LobbyMgr. onRefreshUI draws the badges and the scouts' button, both at Init and whenever another
 * window sends its name as a message.
 */
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Who is out there for the player: scouts, chests that open by themselves, and mines.</summary>
public sealed class UIPopupSearch : BasePopup
{
    const int Back = 1, CanGo = 2;
    const int SendScouts = 111004, Scouting = 111011, HomeAgain = 111012;

    ExUIBadgeButton? _btnSearchMap;
    ExUIBadgeButton _btnChestbox = null!, _btnMine = null!;
    Node _goHighlightSearch = null!;

    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        onRefreshUI();
        return true;
    }

    /// <summary>
    /// UISearchMap calls this by its name as text when it is left, so a rename has to be made there
    /// too.
    /// </summary>
    void onRefreshUI()
    {
        _goHighlightSearch.SetActive(UIBadgeMgr.Inst.CheckNewOpenContentID(FORMULA.OPEN_SEARCH));
        onRefreshSearchMapInfo();
        _btnChestbox.ShowBadegeNew(LobbyMgr.Inst.IsBadgeChestbox());
        _btnMine.ShowBadegeNew(LobbyMgr.Inst.IsBadgeSearch_Mine());
    }

    void onRefreshSearchMapInfo()
    {
        if (_btnSearchMap == null) return;
        // Without city info the status is 0, which falls to the default: the text for Scouting and
        // no badge.
        int status = LobbyInfo.General_CityInfo?.mSearchMapStatus ?? 0;
        _btnSearchMap.Str = Words.Of(status switch { Back => HomeAgain, CanGo => SendScouts, _ => Scouting });
        _btnSearchMap.ShowBadegeNew(status is Back or CanGo);
    }

    void OnClick_Search()
    {
        LobbyMgr.Inst.Enter(nameof(UISearchMap), []);
        UIBadgeMgr.Inst.RemoveOpenContent(FORMULA.OPEN_SEARCH);
    }

    void OnClick_Chestbox() => LobbyMgr.Inst.Enter(nameof(UIChestbox), [0]);
    void OnClick_Mine() => LobbyMgr.Inst.Enter(nameof(UIPopupMine), []);

    public override void OnClick_Exit()
    {
        // The window beneath is told to redraw before this one goes, as its own state may have
        // changed here.
        LobbyMgr.Inst.SendMessageToPopup(nameof(UIPopupAdventure), "onRefreshUI");
        LobbyMgr.Inst.CloseUIPopup(this);
    }
}
