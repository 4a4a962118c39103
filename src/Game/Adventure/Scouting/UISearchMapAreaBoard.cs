/*
 * Shows one region of the scouts' map and answers taps on it. UISearchMap calls Init for an open
 * region, with or without a trip, and Lock for a closed one; both end in SetAreaBoardStatus, which
 * switches the parts of the board and the countdown. Taps change the status or go back to the
 * parent, which sees to it that one region at most is selected. When a trip runs out or is cut
 * short, the parent asks the server and lays out the boards again.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// A region that can be searched: closed, waiting for somebody, searched, or with somebody back from it.
/// </summary>
public sealed class UISearchMapAreaBoard : Component
{
    public enum STATUS_TYPE { LOCK, WAIT, SELECT, SEARCHING, COMPLETE }

    const int Hours = 112016, BringHome = 112022, WinFirst = 112047, NowOpen = 112048;
    const int ForWarbands = 112043, ForPearlChests = 112044, ForPockets = 112045, ForMines = 112046;
    const float HighlightSeconds = 3;
    const string Seen = "SearchAreaOpne_";

    /// <summary>The region; the layout sets it.</summary>
    THEME _themeSearchArea = THEME.NONE;
    SearchData? _searchData;
    /// <summary>
    /// Set by the first search even if it finds nothing, so the data is looked up and the warning
    /// logged only once.
    /// </summary>
    bool _lookedUp;
    SearchMap_Dispatch_Result? _disPatchInfo;
    STATUS_TYPE _statusType;
    UISearchMap _parent = null!;
    string _lockComment = "";
    /// <summary>
    /// The clock time at which the present trip was taken over. TimeLeft reckons from it, as
    /// mRemainTime itself isn't counted down.
    /// </summary>
    double _saveRemainRealTime;

    Node _goHighlight = null!;
    TweenAlpha _tweenHighlight = null!;
    Label _lblName = null!, _lblSpeciality = null!, _lblLock = null!, _lblSearchTime = null!, _lblRemainTime = null!;
    Node _goLock = null!, _goWait = null!, _goSelect = null!, _goSearching = null!, _goComplete = null!;
    UICharFace _charFace = null!;

    float TimeLeft => Util.GetRemainTimeByRealTime(_disPatchInfo?.mRemainTime ?? 0, _saveRemainRealTime);

    public SearchMap_Dispatch_Result? GetDisPatchInfo() => _disPatchInfo;
    public STATUS_TYPE GetSearchStatus() => _statusType;

    /// <summary>
    /// The first call also writes the name and speciality, so it has to come before anything that
    /// reads _lblName.
    /// </summary>
    public SearchData? GetSearchData()
    {
        if (_lookedUp) return _searchData;
        _lookedUp = true;
        _searchData = DataMgr.Inst.GetSearchDataByRegion(_themeSearchArea);
        if (_searchData is null)
        {
            _lblName.Text = _lblSpeciality.Text = "##";
            _goHighlight.SetActive(false);
            Log.Warning("##[Warning] theme is unknown !!!");
            return null;
        }
        _lblName.Text = Words.Of(_searchData.Index);
        int speciality = _searchData.SpecialityReward switch
        {
            SPREWARD.CORPSBATTLE => ForWarbands,
            SPREWARD.RARECHEST => ForPearlChests,
            SPREWARD.MERCHANT => ForPockets,
            SPREWARD.MINE => ForMines,
            _ => 0
        };
        // A speciality without a text of its own leaves the label as the layout has it.
        if (speciality != 0) _lblSpeciality.Text = Words.Of(speciality);
        return _searchData;
    }

    /// <summary>Shows who is out or back here; null for nobody.</summary>
    public void Init(UISearchMap parent, SearchMap_Dispatch_Result? disPatchInfo)
    {
        // Without data the region can't be opened. This also lets the code for WAIT rely on
        // _searchData.
        if (GetSearchData() is null) { Lock(); return; }
        // who is laid out again has told his time anew only when the server was asked
        if (_disPatchInfo != disPatchInfo) _saveRemainRealTime = Clock.RealTime;
        (_parent, _disPatchInfo) = (parent, disPatchInfo);
        _goHighlight.SetActive(false);
        // Less than a second counts as back: 0.6 gives COMPLETE, 1 still SEARCHING.
        SetAreaBoardStatus(disPatchInfo is null ? STATUS_TYPE.WAIT
            : TimeLeft >= 1 ? STATUS_TYPE.SEARCHING : STATUS_TYPE.COMPLETE);
        // Comes after the status, because WAIT hides the highlight that the announcement switches
        // on.
        if (disPatchInfo is null) CheckFirstOpen();
    }

    /// <summary>Names the battle that opens the region.</summary>
    public void Lock()
    {
        // Cleared before the status is set, so no face is drawn for a trip that is over.
        _disPatchInfo = null;
        // The comment reads for instance 3-5. If any of the lookups fails, it stays as it was,
        // empty at first.
        if (GetSearchData() is { } area && DataMgr.Inst.GetStageDataBySearchRegion(area.Index) is { } stage
            && DataMgr.Inst.GetSpotDataByStage(stage.Index) is { } spot)
            _lockComment = Words.Format(WinFirst, $"{spot.StageNo1}-{spot.StageNo2}");
        SetAreaBoardStatus(STATUS_TYPE.LOCK);
        _goHighlight.SetActive(false);
    }

    public void SetAreaBoardStatus(STATUS_TYPE status)
    {
        _statusType = status;
        _goLock.SetActive(status == STATUS_TYPE.LOCK);
        _goWait.SetActive(status == STATUS_TYPE.WAIT);
        _goSelect.SetActive(status == STATUS_TYPE.SELECT);
        _goSearching.SetActive(status == STATUS_TYPE.SEARCHING);
        _goComplete.SetActive(status == STATUS_TYPE.COMPLETE);
        // A face is shown only while somebody is out or back.
        _charFace.Node.SetActive(status is STATUS_TYPE.SEARCHING or STATUS_TYPE.COMPLETE);
        if (_disPatchInfo is { } trip) _charFace.Init(trip.mBadgeID, trip.mCharID, trip.mUserName, "");
        // Each change ends the countdown and only SEARCHING starts it again, so two never run side
        // by side.
        CancelCalls(nameof(invokeTimeCountDown));
        switch (status)
        {
            case STATUS_TYPE.LOCK: _lblLock.Text = _lockComment; break;
            case STATUS_TYPE.WAIT:
                _goHighlight.SetActive(false);
                // The table holds seconds: 7200 is shown as 2.
                _lblSearchTime.Text = Words.Format(Hours, (_searchData!.Time / 3600).ToString("0.##", Words.Numbers));
                break;
            case STATUS_TYPE.SELECT: ShowHighlight(); break;
            case STATUS_TYPE.SEARCHING:
                ShowTime();
                CallRepeating(nameof(invokeTimeCountDown), 0, 1);
                break;
        }
    }

    void ShowTime() => _lblRemainTime.Text = GameUIMgr.Inst.GetStringRemainTime(TimeLeft);

    void invokeTimeCountDown()
    {
        // Ends the calls by itself should the status have changed in between.
        if (_statusType != STATUS_TYPE.SEARCHING) CancelCalls(nameof(invokeTimeCountDown));
        else if (TimeLeft > 0) ShowTime();
        else
        {
            // The change to COMPLETE stops the countdown before the server is asked. Its answer
            // decides in the end: Init may set the board back to SEARCHING if time is left there.
            SetAreaBoardStatus(STATUS_TYPE.COMPLETE);
            _parent.RefreshOrClose();
        }
    }

    void ShowHighlight()
    {
        _goHighlight.SetActive(true);
        _tweenHighlight.Restart();
    }

    /// <summary>A region that was never seen open draws attention to itself.</summary>
    void CheckFirstOpen()
    {
        string key = Seen + _searchData!.Index;
        if (GlobalFunction.GetPrefsBool(key, false)) return;
        // Remembered under the region's index before the message appears, so later layouts don't
        // announce it again.
        GlobalFunction.SetPrefsBool(key, true);
        StartRoutine(Announce());
    }

    IEnumerator<Wait> Announce()
    {
        GameUIMgr.Inst.SystemMessage(Words.Format(NowOpen, _lblName.Text));
        ShowHighlight();
        yield return Wait.RealSeconds(HighlightSeconds);
        // If the region was selected during these three seconds, the highlight belongs to the
        // selection and stays.
        if (_statusType != STATUS_TYPE.SELECT) _goHighlight.SetActive(false);
    }

    void OnClick_AreaInBoard()
    {
        switch (_statusType)
        {
            case STATUS_TYPE.LOCK: GameUIMgr.Inst.Refuse(_lockComment); break;
            case STATUS_TYPE.WAIT:
                SetAreaBoardStatus(STATUS_TYPE.SELECT);
                // The parent puts the region selected before back to WAIT and remembers this one.
                _parent.PossibleUserSelect(this);
                break;
            case STATUS_TYPE.SELECT:
                SetAreaBoardStatus(STATUS_TYPE.WAIT);
                // The parent drops the chosen hunter along with the region.
                _parent.CancelUserSelect();
                break;
            case STATUS_TYPE.SEARCHING:
                GameUIMgr.Inst.ShowMsgBoxAds(BringHome, GameUIMgr.OnYes(() => RewardedAds.Inst.Watch(CallBack)));
                break;
            case STATUS_TYPE.COMPLETE: _parent.GetSearchResultByNetModule([_disPatchInfo!]); break;
        }
    }

    /// <summary>The film is over: the scout comes home at once, unless he has come by himself meanwhile.</summary>
    void CallBack()
    {
        if (_statusType != STATUS_TYPE.SEARCHING || _disPatchInfo is not { } trip) return;
        var reply = NetModule.SearchMap_CompleteDispatchImmediately(trip.mSearchMapIdx);
        if (!NetModule.CheckResult(reply)) return;
        // The notice registered when the scout was sent is withdrawn, as he won't be coming at
        // that time any more.
        GameMgr.Inst.GameSetting.PushUnRegister(_searchData!.Index);
        GameMgr.Inst.UserInfo.Ruby = reply!.mRemainRuby;
        // The board doesn't set COMPLETE itself; it takes its new status from the server's answer
        // through Init.
        _parent.RefreshOrClose();
    }

    /// <summary>
    /// A board that is switched off stops counting; the countdown runs again only when SEARCHING is
    /// set anew.
    /// </summary>
    protected override void OnDisable() => CancelCalls(nameof(invokeTimeCountDown));
}
