using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

/// <summary>The city itself: the player's characters stand in it, his portrait and level lie over it,
/// with the quests that wait out there.</summary>
public sealed partial class UICity : BasePage
{
    /// <summary>Seconds after which the day's gift has surely been taken.</summary>
    const int TimeToTake = 60;
    const int MarksApart = 4, MarkWidth = 130, StackedWidth = 30, StackedDepth = 5;

    Sprite _sprFrame = null!, _sprCharacter = null!, _sprVIP = null!, _sprVIPNum = null!;
    Label _lblNickName = null!, _lblLevel = null!, _lblVIP = null!, _lblExp = null!;
    ProgressBar _prbExp = null!;
    /// <summary>Where the first quest's mark lies.</summary>
    Vector3 _startPosQuestIndicator;

    SpotInfo_Client? _curCitySpot;
    readonly List<UIQuestIndicator> _listQuestIndicator = [];
    Res_Event_GetAttendanceInfo? _res_Event_GetAttendanceInfo;
    /// <summary>What has opened for the player, and he hasn't been told; a notice of it is open.</summary>
    List<OpenContentDetailInfo> untold = [];
    bool telling;
    /// <summary>The player whose experience is on show.</summary>
    UserInfo? watched;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public override void OnEnterScene()
    {
        Log.Info("##[info] UICity - OnEnterScene");
        _curCitySpot = Player.GetCurrSpot();
        if (_curCitySpot is null) { Node.SetActive(false); return; }
        Player.MyCity = Player.GetCityTheme(_curCitySpot.Data.Theme);
        AudioMgr.Inst.BGMPlay(BGM_TYPE.City);
        Watch(Player);
        showMyCharacters();
        onRefreshUI();
        showCharacterInfoUI();
        LobbyMgr.Inst.OnFinishedInitScenes();
        _isChangingCharacter = false;
        Log.Info("##[info] UICity - OnEnterScene - finished !!!");
    }

    public override void OnExitScene()
    {
        Watch(null);
        _isChangingCharacter = false;
        RecycleMarks();
    }

    protected override void OnDestroy() => Watch(null);

    void Watch(UserInfo? player)
    {
        if (watched is not null) watched.OnExp -= OnExp;
        watched = player;
        if (player is not null) player.OnExp += OnExp;
    }

    /// <summary>Draws the player's portrait, name, level and rank anew.</summary>
    void showCharacterInfoUI()
    {
        OnExp();
        GameUIMgr.Inst.SetImageByCharacterClass(_sprCharacter, Player.ActiveCharacterClass);
        (_lblVIP.Text, _sprVIP.Art) = (Player.CurVIPString, Player.CurVIPImage);
        // the lowest rank has no picture on which its number could stand
        _sprVIPNum.Art = Player.CurVIPImage == "" ? "" : Player.CurVIPNumImage;
        _lblNickName.Text = Player.GetName();
        onRefreshFrameInfo();
        ItemMgr.ApplyEquippedItemsToCharProp();
    }

    void onRefreshFrameInfo() => GameUIMgr.SetFrameAndFace(Player.ActiveCharacterSlot?.Info.mBadgeID ?? 0, _sprFrame);

    void OnExp()
    {
        if (Player.BaseInfo is null) return;
        _lblLevel.Text = GameUIMgr.Inst.GetStringUserInfoByLevel("", $"{Player.GetLevel()}", "");
        _prbExp.Value = DataMgr.Inst.GetExpShare(Player.GetExp());
        _lblExp.Text = Words.Percent(_prbExp.Value, 2);
    }

    void updateInfoByCharacter()
    {
        showMyCharacters();
        onRefreshUI();
        showCharacterInfoUI();
    }

    void onRefreshUI()
    {
        // the hammer has a lesson at the next victory
        untold = OpenContentDetailInfo.Untold().FindAll(notice => notice.Formula != FORMULA.OPEN_GAMBLEHAMMER);
        telling = false;
        Guarded(onRefreshAcceptableQuestList);
        LobbyMgr.Inst.ShowBadgeFieldMap();
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "checkOpenContent");
    }

    void RecycleMarks()
    {
        foreach (var mark in _listQuestIndicator) if (mark != null) mark.Node.Recycle();
        _listQuestIndicator.Clear();
    }

    /// <summary>Marks the quests that were found on the search map and are open for a while.</summary>
    void onRefreshAcceptableQuestList()
    {
        Log.Info("##[info] UICity - onRefreshAcceptableQuestList");
        RecycleMarks();
        Player.UpdateMyQuestList();
        if (LobbyInfo.General_CityInfo is not { mSearchQuestCnt: > 0 }
            || NetModule.Quest_GetListSearchMap() is not { mResult: 0 } found)
            return;
        foreach (var quest in found.mlistQuest)
        {
            if (quest.mRemainTime <= 0 || ResourceMgr.Inst.LoadQuestIndicator(Node) is not { } mark) continue;
            mark.InitInCity(_curCitySpot, new()
            {
                Data = DataMgr.Inst.GetQuestData(quest.mQuestID),
                CloseTime = quest.mRemainTime * .001f, SaveRealTime = Clock.RealTime
            });
            mark.SetReceiver(Node);
            mark.Node.SetActive(false);
            mark.Node.SetActive(true);
            _listQuestIndicator.Add(mark);
        }
        refreshQIUI();
    }

    /// <summary>Four marks lie side by side, the others behind the last.</summary>
    void refreshQIUI()
    {
        Log.Info("##[info] UICity - refreshQIUI");
        for (int i = 0; i < _listQuestIndicator.Count && _listQuestIndicator[i].Node.ActiveSelf; i++)
        {
            var mark = _listQuestIndicator[i];
            int behind = Math.Max(0, i - (MarksApart - 1));
            mark.SetDefaultDepth();
            if (behind > 0) mark.SetSubDepth(behind * StackedDepth);
            mark.Node.LocalPosition = _startPosQuestIndicator
                + new Vector3(Math.Min(i, MarksApart - 1) * MarkWidth + behind * StackedWidth, 0, 0);
        }
    }

    /// <summary>Opens today's attendance. Unless it is forced, only when it is due.</summary>
    void onRefreshEventAttendanceInfo(bool force) => Guarded(() =>
    {
        if (GameUIMgr.Inst.IsTutorialing() || LobbyInfo.General_CityInfo is not { } city
            || !force && !IsGiftDue(city))
            return;
        // whether the gift was taken the city tells later
        (city.mAttendanceRemainTime, LobbyInfo.UpdateTime_CityInfo) = (TimeToTake, Clock.Time);
        _res_Event_GetAttendanceInfo = NetModule.Event_GetAttendanceInfo();
        if (_res_Event_GetAttendanceInfo is not { mResult: 0 } attendance) return;
        if (DataMgr.Inst.GetEventData(attendance.mNextAttendanceID) is not { } row) return;
        switch (row.UserType, row.EventPattern)
        {
            case (USERTYPE.NORMAL, EVENTPATTERN.CHECKIN): Open(nameof(UIPopupEventAttend), attendance); break;
            case (USERTYPE.DORMANT, EVENTPATTERN.CHECKIN): Open(nameof(UIPopupEventAttendReturn)); break;
            case (USERTYPE.DORMANT or USERTYPE.NEWIE, EVENTPATTERN.CONTINUOUSCHECKIN):
                Open(nameof(UIPopupEventAttendWeekly), attendance, row.UserType);
                break;
        }
    });

    static bool IsGiftDue(Res_General_GetCityInfo city) =>
        Clock.Time - LobbyInfo.UpdateTime_CityInfo >= city.mAttendanceRemainTime;

    /// <summary>At a free moment the player hears what has opened, and gets the gift of a new day.</summary>
    void TellNews()
    {
        if (untold is [var next, ..])
        {
            untold.RemoveAt(0);
            telling = true;
            next.Show(() => telling = false);
        }
        else if (LobbyInfo.General_CityInfo is { } city && IsGiftDue(city))
        {
            if (city.mAttendanceRemainTime == 0) LobbyMgr.Inst.ShowBanner(false);
            // a new day has other visitors too
            else if (LobbyMgr.Inst.RefreshCityInfo(false))
                foreach (string menu in (string[])[nameof(UICityTopMenu), nameof(UICityMenu)])
                    LobbyMgr.Inst.SendMessageToPage(menu, "onRefreshUI");
        }
    }

    protected override void OnUpdate()
    {
        CountPackages();
        if (!telling && LobbyMgr.Inst.IsComplete && !LobbyMgr.Inst.IsExistOpenPopup() && !_isChangingCharacter
            && !GameUIMgr.IsLoading && !GameUIMgr.IsAsking && !GameUIMgr.Inst.IsTutorialing())
            TellNews();
    }

    /// <summary>Counts down to what the player's packages bring each day.</summary>
    void CountPackages()
    {
        const string receipt = nameof(UIPopupShopMonthlyPackage);
        var packages = LobbyInfo.ListMonthlyRemainInfo;
        for (int i = 0; i < packages.Count; i++) packages[i].RemainNextRecvTime -= Clock.RealDelta;
        for (int i = 0; i < packages.Count; i++)
        {
            // there is one such window, so a second package waits until it is closed
            if (packages[i].RemainNextRecvTime > 0 || LobbyMgr.Inst.IsShowUIPopupBy(receipt)) continue;
            int shop = packages[i].ShopID;
            packages.RemoveAt(i--);
            Open(receipt, shop);
        }
    }

    static void Open(string popup, params object[] parameters) => LobbyMgr.Inst.OpenUIPopup(popup, parameters);

    void OnClick() => OnClick_Background();
    void OnClick_Background() => LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "OnClick_Background");
    void OnClick_OpenOption()
    {
        if (!LobbyMgr.Inst.IsShowUIPopupBy(nameof(UIPopupSet))) LobbyMgr.Inst.Enter(nameof(UIPopupSet), []);
    }
    /// <summary>Frames are chosen among the settings.</summary>
    void OnClick_ChangeFrame() => OnClick_OpenOption();
    void OnClick_VIPLevel() => LobbyMgr.Inst.Enter(nameof(UIPopupVIPLevel), []);
}
