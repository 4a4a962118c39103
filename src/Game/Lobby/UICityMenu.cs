/*
 * Shows the city's buttons and their red dots, and opens what the player taps. Entering the page
 * draws everything; later refreshes arrive from other pages as messages that give a method's name
 * as text, so a renamed method must be renamed there too. Counts come from the badge manager, the
 * player's quests and the city info, which may be null. Most taps go through Open, which first
 * folds the spread row of buttons and then enters the popup.
 */
using System.Globalization;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

/// <summary>The city's menu: the ways to all that one can do there, with red dots on what has news,
/// and the latest line of the chat.</summary>
public sealed class UICityMenu : BasePage
{
    Label _cityName = null!;
    ExUIBadgeButton _btnAchievement = null!, _btnQuest = null!, _btnMission = null!, _btnFriends = null!;
    /// <summary>
    /// May be missing, like the other fields with a question mark; a tap on the character button
    /// then does nothing.
    /// </summary>
    ExUISpreadTrigger? _triggerCharacter;
    ExUIBadgeButton _btnMainCharacter = null!, _btnSubInven = null!, _btnSubSkill = null!, _btnSubMask = null!;
    ExUIBadgeButton _btnChallenge = null!, _btnAdventure = null!, _btnFieldMap = null!;
    Node _goLightEfectChallenge = null!, _goLightEfectAdventure = null!;
    Node? _goLightEfectShop;
    ExUISpreadTrigger? _triggerGamesService;
    Button? _btnGamesService;
    UIChatNotice _uiChatNotice = null!;
    /// <summary>The words on the mark for a free box; its parent is the whole mark.</summary>
    ExLabel _lbFreeGacha = null!;

    /// <summary>
    /// The row that was spread last. A second tap on the character button folds the row without
    /// clearing this, so ask IsSpread whether it is really open.
    /// </summary>
    ExUISpreadTrigger? _curActivatedTrigger;
    /// <summary>The state of the friends' list that the player has seen; -1 before it was read.</summary>
    long _friendVersion = -1;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    static Res_General_GetCityInfo? CityInfo => LobbyInfo.General_CityInfo;
    static UIBadgeMgr News => UIBadgeMgr.Inst;

    public override void OnEnterScene()
    {
        Log.Info("##[info] UICityMenu - OnEnterScene");
        if (_triggerGamesService != null) _triggerGamesService.Node.SetActive(true);
        if (_btnGamesService != null) _btnGamesService.Node.SetActive(false);
        _cityName.Text = Player.GetThemeName(Player.MyCity);
        onRefreshUI();
        _uiChatNotice.Init();
        // Stands outside onRefreshUI, so a refresh by message leaves the free box's mark as it is.
        RefreshFreeGacha();
        LobbyMgr.Inst.OnFinishedInitScenes();
        Log.Info("##[info] UICityMenu - OnEnterScene - finished !!!");
    }

    /// <summary>
    /// UICity sends this by name after a change of character and when a new day has brought fresh
    /// city info. The count on the field map's button isn't part of it; ShowBadgeFieldMap sets
    /// that.
    /// </summary>
    void onRefreshUI()
    {
        checkOpenContent();
        onRefreshCharacter();
        onRefreshChallenge();
        onRefreshAdventure();
        checkSideMenuBadge();
    }

    /// <summary>
    /// Switches each light on or off by what the badge manager says now. A light that
    /// onField_HighLightEffect put on therefore goes out at the next call if nothing new has
    /// opened.
    /// </summary>
    void checkOpenContent()
    {
        _goLightEfectAdventure.SetActive(News.CheckNewOpenContentID(FORMULA.OPEN_SEARCH)
            || News.CheckNewOpenContentID(FORMULA.OPEN_DUNGEON));
        _goLightEfectChallenge.SetActive(News.CheckNewOpenContentID(FORMULA.OPEN_ARENA));
    }

    void onRefreshCharacter()
    {
        // Each count is taken once, so the main button always equals the sum of its three: 2
        // items, 1 skill and 0 masks show 3.
        int items = News.GetNewItemCount(), skills = News.GetNewSkilllCount(), masks = News.GetNewMaskCount();
        _btnSubInven.SetBadgeCount(items);
        _btnSubSkill.SetBadgeCount(skills);
        _btnSubMask.SetBadgeCount(masks);
        _btnMainCharacter.SetBadgeCount(items + skills + masks);
    }

    void onRefreshChallenge() => _btnChallenge.ShowBadegeNew(GameUIMgr.Inst.IsNewWorldBossForLobby(false)
        || News.CheckCorpsBattle(LobbyMgr.Inst.ListCorpsBattle));

    /// <summary>
    /// The lock is asked first: while the search is closed to the player there is no dot, whatever
    /// IsBadgeSearch would say.
    /// </summary>
    void onRefreshAdventure() => _btnAdventure.ShowBadegeNew(!GlobalFunction.IsLockContent(FORMULA.OPEN_SEARCH)
        && LobbyMgr.Inst.IsBadgeSearch());

    void checkSideMenuBadge()
    {
        _btnQuest.ShowBadegeNew(Player.GetQuestListIng().Exists(quest => quest.IsNew));
        // Without city info the count is 0, for missions and achievements alike.
        _btnMission.SetBadgeCount(CityInfo?.mMissionRewardCount ?? 0);
        _btnAchievement.SetBadgeCount(CityInfo?.mAchievementRewardCount ?? 0);
        checkFriendsBadge();
    }

    /// <summary>
    /// Counts quests, not places, from the same list that UISpotMgr puts on the map. A quest with
    /// goals at two places adds 1 here, though it can have two marks there.
    /// </summary>
    public void ShowBadgeFieldMap() => _btnFieldMap.SetBadgeCount(Player.GetQuestListAcceptWithIng().Count);

    /// <summary>Where the device keeps what the player has seen of the friends' list;
    /// null before the player is known.</summary>
    static string? FriendsKey =>
        GameMgr.Inst != null && Player.BaseInfo is { } account
            ? Servers.Key("badge_mFriendVersion_" + account.mName) : null;

    /// <summary>
    /// Compares the version the player has seen with the city's. With 7 stored and 9 in the city
    /// the dot shows; once 9 is written it goes at the next check. Without an account or city info
    /// the button keeps its state.
    /// </summary>
    void checkFriendsBadge() => Guarded(() =>
    {
        Log.Info("##[info] UICityMenu - checkFriendsBadge");
        if (FriendsKey is not { } key || CityInfo is not { } city) return;
        // Read from the device only while the field is -1. Text that isn't a number makes TryParse
        // give 0, so any city version above 0 then counts as news.
        if (_friendVersion == -1)
            _ = long.TryParse(Preferences.GetString(key), NumberStyles.AllowLeadingSign,
                CultureInfo.InvariantCulture, out _friendVersion);
        _btnFriends.ShowBadegeNew(_friendVersion < city.mFriendVersion);
    });

    /// <summary>
    /// Moves the seen version forward only, in memory and on the device, and writes nothing when
    /// the city has no newer one. It doesn't redraw the dot; that takes another checkFriendsBadge.
    /// </summary>
    void writeFriendVersion()
    {
        if (FriendsKey is not { } key || CityInfo is not { } city || _friendVersion >= city.mFriendVersion) return;
        _friendVersion = city.mFriendVersion;
        Preferences.SetString(key, _friendVersion.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Forgets what was seen in memory only. As 0 isn't -1, checkFriendsBadge won't read the stored
    /// version back.
    /// </summary>
    void resetFriendVersion() { if (FriendsKey is not null) _friendVersion = 0; }

    void onSetFriendsBadge(bool isBadge)
    {
        _btnFriends.ShowBadegeNew(isBadge);
        checkSideMenuBadge();
    }

    /// <summary>
    /// Waits can also give null; the comparison with true treats that as no free box. During a
    /// tutorial the mark stays hidden.
    /// </summary>
    void RefreshFreeGacha() => FreeBox.Mark(_lbFreeGacha, FreeBox.Waits() == true && !GameUIMgr.Inst.IsTutorialing());

    /// <summary>Shows the way after the last lesson.</summary>
    void onField_HighLightEffect()
    {
        // Lit without asking whether anything new has opened, and the box's mark below is set
        // without the tutorial check of RefreshFreeGacha.
        _goLightEfectAdventure.SetActive(true);
        if (FreeBox.Waits() != true) return;
        if (_goLightEfectShop != null) _goLightEfectShop.SetActive(true);
        FreeBox.Mark(_lbFreeGacha, true);
    }

    void OnRefreshChatNotice(ChatInfo chatInfo) => _uiChatNotice.OnRefreshChatNotice(chatInfo);

    /// <summary>
    /// Does nothing when no row is remembered, so any button may call it first.
    /// </summary>
    void offSpreadTrigger()
    {
        if (_curActivatedTrigger != null) _curActivatedTrigger.Go(false);
        _curActivatedTrigger = null;
    }

    void OnClick_Character()
    {
        if (_triggerCharacter == null) return;
        if (_triggerCharacter.IsSpread()) { _triggerCharacter.Go(false); return; }
        // Must come before the assignment below, because it clears the remembered row.
        offSpreadTrigger();
        _triggerCharacter.Go(true);
        _curActivatedTrigger = _triggerCharacter;
    }

    /// <summary>Folds the row of buttons back in.</summary>
    public override bool OnKey_Back()
    {
        // False means that there was nothing to fold.
        if (_triggerCharacter == null || !_triggerCharacter.IsSpread()) return false;
        offSpreadTrigger();
        return true;
    }

    void Open(string popup, params object[] parameters)
    {
        offSpreadTrigger();
        LobbyMgr.Inst.Enter(popup, parameters);
    }

    /// <summary>
    /// UICity passes taps on its own background here by name, so they fold the row too.
    /// </summary>
    void OnClick_Background() => offSpreadTrigger();
    void OnClick_Menu_Achievement() => Open(nameof(UIPopupAchievement));
    void OnClick_Menu_Album() => Open(nameof(UIPopupAlbum), 0);
    void OnClick_Menu_Quest() => Open(nameof(UIPopupQuestList));
    void OnClick_Menu_Mission() => Open(nameof(UIPopupMission));
    void OnClick_Menu_Friend() => Open(nameof(UIPopupFriends));
    void OnClick_Sub_Inventory() => Open(nameof(UIPopupInventory));
    void OnClick_Sub_Skill() => Open(nameof(UIPopupSkill));
    void OnClick_Sub_Mask() => Open(nameof(UIPopupMask));
    void OnClickChallenge() => Open(nameof(UIPopupChallenge));

    void OnClickAdventure()
    {
        // Out only until checkOpenContent next asks the badge manager.
        _goLightEfectAdventure.SetActive(false);
        Open(nameof(UIPopupAdventure));
    }

    void OnClickShop()
    {
        if (_goLightEfectShop != null) _goLightEfectShop.SetActive(false);
        // The visit itself hides the mark, even if the box isn't taken; the next entry of the page
        // looks again.
        FreeBox.Mark(_lbFreeGacha, false);
        Open(nameof(UIPopupShop));
        // In a tutorial only the shop itself opens, without the three offers.
        if (GameUIMgr.Inst.IsTutorialing()) return;
        LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupShopLimitedMonthly), []);
        LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupShopBeginner2), [false]);
        LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupShopBeginner), [false]);
    }

    void OnClick_Sub_RandomBox() => Open(nameof(UIPopupShopRandomBox));

    void OnClick_Sub_Attendance()
    {
        offSpreadTrigger();
        // The true forces the window open even when no gift is due. UICity still refuses during a
        // tutorial or without city info.
        LobbyMgr.Inst.SendMessageToPage(nameof(UICity), "onRefreshEventAttendanceInfo", true);
    }

    void OnClick_Menu_Class()
    {
        offSpreadTrigger();
        LobbyMgr.Inst.AskSelectClass();
    }

    void OnClick_FieldMap()
    {
        // Folds the row itself, since the map is shown by LobbyMgr's own call and doesn't pass
        // through Open.
        offSpreadTrigger();
        LobbyMgr.Inst.ShowFieldMap();
    }
}
