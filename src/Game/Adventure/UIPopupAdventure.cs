using Brightmere.GameData;
using Brightmere.Engine;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

/// <summary>What lies outside the city: scouting, the cave that today's tide has bared, and the road.
/// Closing it leads to the city.</summary>
public sealed class UIPopupAdventure : BasePopup
{
    const int SearchLocked = 106042, DungeonLocked = 106043;

    ExUIBadgeButton _btnSearch = null!;
    Node _goHighlightSearch = null!, _goHighlightDungeon = null!, _goLockSearch = null!, _goLockDungeon = null!;
    ExLabel _lblLockSearch = null!, _lblLockDungeon = null!;
    Sprite _sprDungeon = null!;
    bool _lockSearch = true, _lockDungeon = true;
    DAYTYPE _today = DAYTYPE.Max;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public override bool Init(object[] paramList)
    {
        onRefreshUI();
        return true;
    }

    void onRefreshUI()
    {
        checkOpenContent();
        onRefreshSearch();
        onRefreshDailyDungeon();
    }

    void checkOpenContent() => Guarded(() =>
    {
        (_lockSearch, _lockDungeon) =
            (GlobalFunction.IsLockContent(FORMULA.OPEN_SEARCH), GlobalFunction.IsLockContent(FORMULA.OPEN_DUNGEON));
        _goLockSearch.SetActive(_lockSearch);
        _goLockDungeon.SetActive(_lockDungeon);
        _goHighlightSearch.SetActive(UIBadgeMgr.Inst.CheckNewOpenContentID(FORMULA.OPEN_SEARCH));
        _goHighlightDungeon.SetActive(UIBadgeMgr.Inst.CheckNewOpenContentID(FORMULA.OPEN_DUNGEON));
        if (_lockSearch) _lblLockSearch.Text = GlobalFunction.TextOfLock(SearchLocked, FORMULA.OPEN_SEARCH);
        if (_lockDungeon) _lblLockDungeon.Text = GlobalFunction.TextOfLock(DungeonLocked, FORMULA.OPEN_DUNGEON);
    });

    void onRefreshSearch() => _btnSearch.ShowBadegeNew(!_lockSearch && LobbyMgr.Inst.IsBadgeSearch());

    void onRefreshDailyDungeon()
    {
        var caves = NetModule.WeekDungeon_GetMyInfo();
        if (!CheckResult(caves)) return;
        _today = UIPopupDailyDungeon.DayOf(caves!.mOpenDungeonType);
        if (DataMgr.Inst.GetDungeonData(_today, 1) is { } cave) _sprDungeon.Art = cave.ResourceName;
    }

    void OnClick_Search()
    {
        if (_lockSearch) return;
        _btnSearch.ShowBadegeNew(false);
        LobbyMgr.Inst.Enter(nameof(UIPopupSearch), []);
    }

    void OnClick_DailyDungeon()
    {
        if (_lockDungeon) return;
        LobbyMgr.Inst.Enter(nameof(UIPopupDailyDungeon), [0]);
        UIBadgeMgr.Inst.RemoveOpenContent(FORMULA.OPEN_DUNGEON);
    }

    void OnClick_Adventre() => LobbyMgr.Inst.ShowFieldMap();

    public override void OnClick_Exit()
    {
        base.OnClick_Exit();
        var city = Player.GetCityThemeBy(Player.GetCurMySpotID());
        if (city == Player.MyCity)
        {
            LobbyMgr.Inst.ShowCity();
            LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "onRefreshUI");
            LobbyMgr.Inst.ShowBanner2();
            return;
        }
        Player.MyCity = city;
        LobbyInfo.NextLobbyPage = nameof(UICity);
        Loading.Inst.LoadLobby(MYSPACE.Lobby, Player.GetCurrentCityTheme(), true, OPERATIONPOINT.Max, 0, false, false);
    }
}
