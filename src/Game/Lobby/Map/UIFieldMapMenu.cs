using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

/// <summary>The field map's page: the map of a region, the ways to its neighbours and its other hours,
/// and the menus one needs on the road.</summary>
public sealed partial class UIFieldMapMenu : BasePage
{
    ExUIBadgeButton _btnMission = null!, _btnAchievement = null!, _btnQuest = null!, _btnInve = null!,
        _btnSkill = null!, _btnMask = null!;
    UIStarPointReward _uiStarPointReward = null!;
    Panel[] _paneles = [];
    Node _nextMapButton = null!, _prevMapButton = null!;
    /// <summary>Beckons on when all battles of a map are won and others wait behind it.</summary>
    Node? _goRoadAhead;
    UIAreaLevel _uiMapLevel = null!;
    UIChatNotice _uiChatNotice = null!;
    /// <summary>The words on the mark for a free box; its parent is the whole mark.</summary>
    ExLabel? _lbFreeGacha;
    Node _goBackbtn_HighLightEffect = null!;
    ExUISpreadTrigger? _curActivatedTrigger;
    Node? _currentMapObjcct;
    UIMap? _currentUIMap;
    SpotData? _currentSpotData, _currentMapFirstSpotData;
    byte _currentLevel;
    THEME _currentTheme;
    /// <summary>Looks at the city; it rests while the map hides that.</summary>
    Camera? cityCamera;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    static UIBadgeMgr News => UIBadgeMgr.Inst;
    static int EndZone => (int)DataMgr.Inst.GetFormulaValue(FORMULA.ENDZONENO);

    public override void OnEnterScene()
    {
        Log.Info("##[info] UIFieldMapMenu - OnEnterScene");
        if (!Player.RequestQuestListWithErrorMessageBox()) return;
        _currentSpotData = CurrentPlace();
        _currentLevel = (byte)Ids.Hour(_currentSpotData.Index);
        if (OpenMap(_currentSpotData.Theme, _currentLevel)) RestCity(true);
        ShowLevel();
        StartRoutine(processEnterScene());
        LobbyMgr.Inst.OnFinishedInitScenes();
        Log.Info("##[info] UIFieldMapMenu - OnEnterScene - finished !!!");
        _uiChatNotice.Init();
    }

    public override void OnExitScene() => RestCity(false);

    void RestCity(bool rest)
    {
        if (rest && Camera.Main is { } main) cityCamera = main;
        if (cityCamera != null) cityCamera.Enabled = !rest;
    }

    /// <summary>The row of the player's place. One in a city stands for the beginning of that city's road,
    /// as does none for that of the first.</summary>
    static SpotData CurrentPlace()
    {
        var here = Player.GetCurrSpot()?.Data;
        return here is { SpotType: not SPOTTYPE.CITY } ? here
            : DataMgr.Inst._spotDataTable.Find(
                row => row.SpotType == SPOTTYPE.MAIN && row.StageNo1 == (here?.StageNo1 ?? 1))!;
    }

    public override bool OnKey_Back()
    {
        LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupAdventure), []);
        LobbyMgr.Inst.SendMessageToPopup(nameof(UIPopupAdventure), "onRefreshUI");
        return true;
    }

    /// <summary>Shows a region's map in place of the one before. False when there is none.</summary>
    public bool OpenMap(THEME theme, byte level)
    {
        (_currentLevel, _currentTheme) = (level, theme);
        AudioMgr.Inst.MapRegion = Player.GetCityTheme(theme);
        AudioMgr.Inst.BGMPlay(BGM_TYPE.City);
        try
        {
            if (_currentMapObjcct != null) Destroy(_currentMapObjcct);
            (_currentMapObjcct, _currentUIMap) = (null, null);
            var template = ContentPackMgr.LoadAssetUI<Template>("UI/Lobby/Popup/UImap" + theme, Template.Extension)
                ?? throw new FileNotFoundException($"There is no map of {theme}.");
            _currentMapObjcct = template.Instantiate(Node);
            _currentUIMap = _currentMapObjcct.GetComponent<UIMap>()!;
            _currentUIMap.Init(level);
            onRefreshUI();
            return true;
        }
        catch (Exception e)
        {
            LogHandledException(e);
            return false;
        }
    }

    public void onRefreshUI() => Guarded(() =>
    {
        if (_currentUIMap == null) return;
        _currentMapFirstSpotData = _currentUIMap.GetSpotMgr().GetFirstSpotData();
        if (_currentMapFirstSpotData is not { } first)
        {
            Log.Info("CurrentMapFirstSpotData is Null");
            _nextMapButton.SetActive(false);
            _prevMapButton.SetActive(false);
            return;
        }
        _currentUIMap.refreshUI();
        _uiStarPointReward.Init();
        onRefreshTopMenuNewBadge();
        onRefreshNewBadge();
        _goBackbtn_HighLightEffect.SetActive(News.CheckNewOpenContentID(FORMULA.Max));
        _nextMapButton.SetActive(RowOf(first.Index + Ids.NextRegion) is not null && first.StageNo1 != EndZone
            || HigherLevelOpen);
        _prevMapButton.SetActive(RowOf(first.Index - Ids.NextRegion) is not null
            || first.StageNo1 == 1 && _currentLevel != 0);
        _goRoadAhead.Show(BattleWaitsBehind(first));
    });

    /// <summary>All here is won and told, and the road goes on elsewhere.</summary>
    bool BattleWaitsBehind(SpotData here) =>
        _currentUIMap!.GetSpotMgr().NextBattle() == null && !Player.StoryWaits(here)
            && Player.FindSpotAllByMainSpot().Exists(spot =>
                spot.Info is { mClearLevel: 0 } && Progress(spot.Data).CompareTo(Progress(here)) > 0);
    static (int Hour, int Region) Progress(SpotData spot) => (Ids.Hour(spot.Index), spot.StageNo1);

    static SpotData? RowOf(int spotIndex) => DataMgr.Inst.GetSpotData(spotIndex);
    bool HigherLevelOpen => Player.GetFirstSpotStateByTheme(THEME.EASTERNLERAD, (byte)(_currentLevel + 1));

    /// <summary>The first place of the next region, or of the next hour.</summary>
    static int Behind(SpotData first) =>
        first.Index + (first.StageNo1 != EndZone ? Ids.NextRegion : 1 - (EndZone - 1) * Ids.NextRegion);

    /// <summary>The road has opened behind this map, and the player hasn't heard of it.</summary>
    bool HasNewRoad(SpotData first) => BattleWaitsBehind(first)
        && Player.FindSpot(Behind(first)) is { Info.mClearLevel: 0 } && News.IsUnseen(NEWS.ROAD, Behind(first));

    void GotoNextMap()
    {
        if (_currentMapFirstSpotData is { } first && (first.StageNo1 != EndZone || HigherLevelOpen))
            Goto(Behind(first));
    }

    void GotoPrevMap()
    {
        if (_currentMapFirstSpotData is not { } first) return;
        if (first.StageNo1 != 1) Goto(first.Index - Ids.NextRegion);
        else if (_currentLevel != 0) Goto(first.Index + (EndZone - 1) * Ids.NextRegion - 1);
    }

    void Goto(int firstSpot)
    {
        if (RowOf(firstSpot) is { } row && OpenMap(row.Theme, (byte)Ids.Hour(row.Index))) ShowLevel();
    }
    void ShowLevel()
    {
        if (_currentUIMap != null)
            _uiMapLevel.SetUp(_currentSpotData?.ContinentType ?? CONTINENTTYPE.NONE,
                _currentLevel, _currentUIMap.Theme);
    }

    void changeMap(SpotData spotData) { if (OpenMap(spotData.Theme, (byte)Ids.Hour(spotData.Index))) ShowLevel(); }
    void showCurrentPlace() { if (_currentUIMap != null) _currentUIMap.ShowCurrentPlace(); }
    void changeMapByLevel(byte level) { if (level != _currentLevel) OpenMap(_currentTheme, level); }

    void addDragStartedToEvent(Action fold) { if (_currentUIMap != null) _currentUIMap.OnDrag(fold); }

    /// <summary>Nothing is left to do here, since the story hasn't come so far: the list of quests leads to it.
    /// </summary>
    bool StoryWaitsElsewhere() => _currentUIMap != null && _currentMapFirstSpotData is { } first
        && _currentUIMap.GetSpotMgr().NextBattle() == null && _currentUIMap.GetSpotMgr().Storyteller() == null
        && Player.StoryWaits(first);

    void onRefreshTopMenuNewBadge()
    {
        _btnQuest.ShowBadegeNew(Player.GetQuestListIng().Exists(quest => quest.IsNew) || StoryWaitsElsewhere());
        _btnMission.SetBadgeCount(LobbyInfo.General_CityInfo?.mMissionRewardCount ?? 0);
        _btnAchievement.SetBadgeCount(LobbyInfo.General_CityInfo?.mAchievementRewardCount ?? 0);
    }

    void onRefreshNewBadge()
    {
        _btnInve.SetBadgeCount(News.GetNewItemCount());
        _btnMask.SetBadgeCount(News.GetNewMaskCount());
        _btnSkill.SetBadgeCount(News.GetNewSkilllCount());
    }

    void onBackbtn_HighLightEffect()
    {
        News.RemoveOpenContent(FORMULA.Max);
        _goBackbtn_HighLightEffect.SetActive(false);
    }

    void OnRefreshChatNotice(ChatInfo chatInfo) => _uiChatNotice.OnRefreshChatNotice(chatInfo);

    void offSpreadTrigger()
    {
        if (_curActivatedTrigger != null) _curActivatedTrigger.Go(false);
        _curActivatedTrigger = null;
    }

    public void ChangeDepth(int depth)
    {
        foreach (var panel in _paneles) panel.Depth = LobbyMgr.Inst.GetDepthByPageCityTopMenu();
    }

    void Open(string popup, params object[] parameters)
    {
        offSpreadTrigger();
        LobbyMgr.Inst.Enter(popup, parameters);
    }

    void OnClick_City() { if (_currentUIMap != null) _currentUIMap.GotoCity(); }
    void OnClick_Menu_Mission() => Open(nameof(UIPopupMission));
    void OnClick_Menu_Achievement() => Open(nameof(UIPopupAchievement));
    void OnClick_Menu_Quest() => Open(nameof(UIPopupQuestList));
    void OnClick_Menu_Album() => Open(nameof(UIPopupAlbum), 0);
    void OnClickWorldMap() => Open(nameof(UIPopupWorldMap));
    void OnClickShop() => Open(nameof(UIPopupShop));
    void OnClickInventory() => Open(nameof(UIPopupInventory));
    void OnClickMask() => Open(nameof(UIPopupMask));

    void OnClickSkill()
    {
        Open(nameof(UIPopupSkill));
        _btnSkill.ShowBadegeNew(false);
    }
}
