using Brightmere.Engine;
using Brightmere.GameData;
using static Brightmere.Protocol.ERR_ID;

namespace Brightmere.Game;

/// <summary>The teacher: chooses which step's page the player sees, saves what is learnt,
/// and goes on when the player has done as he was told.</summary>
public sealed partial class UITutorial : Component
{
    const string PagePath = "UITutorial/UITutorialPageInfo_";
    /// <summary>Seconds for which the next page waits for its screen. Then it comes all the same,
    /// and shows the way there.</summary>
    const float ScreenPatience = 2;

    /// <summary>Its lesson waits for a mask that can be worn.</summary>
    static readonly string MaskWindow = nameof(UIPopupMask).ToLowerInvariant();
    /// <summary>A page that leads into a battle goes when that was refused so often: something is lacking.</summary>
    const int MostRefusals = 3;

    TutorialData? _clickTutorial;
    int _refusals;
    bool _isTutorialing;
    /// <summary>Off duty until the next check: nothing is shown.</summary>
    public bool IsStop;
    /// <summary>The player is asked whether to leave the game.</summary>
    public bool IsMsgBoxByApplicationQuit;

    /// <summary>A page hands the player's tap on, which may lead to another scene.</summary>
    public bool IsLeading { get; private set; }

    /// <summary>The screens that have a lesson of their own, by lower-case names.</summary>
    Dictionary<string, TUTORIALSTARTTYPE>? _dicPopupOpenEvent;
    DefaultDelegate? _deleFinish;
    Routine? _processCreateNextInLoading, _processCheckNextPopupInLobby;
    UITutorialPageInfo? _curUITutorialPageInfo;
    int _depthMessageBox;

    /// <summary>The player has done what a page of this run has said, so there may be something to see before
    /// the next one.</summary>
    public bool HasTaught => _clickTutorial is not null;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    static GameUIMgr UI => GameUIMgr.Inst;
    static List<TutorialData> Steps => DataMgr.Inst.GetTutorialDataList();

    /// <summary>A lesson is under way, also between two of its pages and on the way to another scene.</summary>
    public bool IsTutorialing { get => _isTutorialing; set => _isTutorialing = value; }
    public bool IsExistUITutorialPageInfo() => _curUITutorialPageInfo != null;

    protected override void OnDestroy()
    {
        if (_curUITutorialPageInfo != null) Destroy(_curUITutorialPageInfo.Node);
        (_clickTutorial, _tutorialDataByOnTrigger) = (null, null);
        (_tutorialDataByDeleOnFireTimeEnd, _dicPopupOpenEvent) = (null, null);
    }

    /// <summary>What a step's start names: for one that waits for a screen the screen's class, in lower case.</summary>
    public static string KeyOf(TutorialData step) => step.Start_Condition_Argu.Trim().ToLowerInvariant();

    bool isPossibleTutorial(TutorialData? step) =>
        step is not null && GameUIMgr.IsForCharacter(step) && checkSceneType(step.Scene_Type, Player.MySpace);

    static bool checkSceneType(int sceneType, MYSPACE space) => space switch
    {
        MYSPACE.Lobby or MYSPACE.FieldMap => sceneType is 0 or 1 or 2 or 100,
        MYSPACE.InGame => sceneType is 3 or 100,
        _ => false
    };

    static bool isClearTutorialByGroup(int tutorialIndex) =>
        UI.isClearTutorialByGroup(tutorialIndex, UI.ListTutorialClear);
    static int getGroup(int index) => UI.getGroup(index);
    bool IsDue(TutorialData step) => isPossibleTutorial(step) && !isClearTutorialByGroup(step.Index);
    bool isRemainTutorialByStartType(TUTORIALSTARTTYPE type) =>
        Steps.Exists(step => step.Start_Condition_Type == type && IsDue(step));

    /// <summary>The step that leads to this one belongs to a finished lesson.</summary>
    static bool IsLedTo(TutorialData step) =>
        DataMgr.Inst.GetTutorialDataByNextIndex(step.Index) is { } before && isClearTutorialByGroup(before.Index);

    /// <summary>Shows what is due, if anything.</summary>
    public bool CheckTutorial()
    {
        IsStop = false;
        if (_curUITutorialPageInfo != null && !_curUITutorialPageInfo.Node.ActiveSelf) DestroyTemplateByTutorialPage();
        if (_processCreateNextInLoading is not null) return _isTutorialing = true;
        checkNormalStageEnter();
        checkCreateUITutorialPageInfo();
        return true;
    }

    void checkCreateUITutorialPageInfo()
    {
        if (_curUITutorialPageInfo != null) return;
        var step = checkRewardItem()
            ?? Steps.Find(row => row.Start_Condition_Type is TUTORIALSTARTTYPE.FORCEDSTART
                or TUTORIALSTARTTYPE.FORCEDCOMPLETE && IsDue(row)
                && (row.Start_Condition_Type == TUTORIALSTARTTYPE.FORCEDSTART || IsLedTo(row)));
        if (step is null) return;
        if (!IsGiftWorn(step)) { createUITutorialPageInfo(step); return; }
        int last = Steps.Last(row => getGroup(row.Index) == getGroup(step.Index) && row.Save_Type > 0).Index;
        if (!OnNetModule_ClearTutorial(last)) return;
        (UI.ListTutorialClear ??= []).Add(last);
        checkCreateUITutorialPageInfo();
    }

    /// <summary>The step begins the lesson on wearing the gift, and the player does so already.</summary>
    static bool IsGiftWorn(TutorialData step) =>
        DataMgr.Inst.GetTutorialDataByNextIndex(step.Index) is
            { Start_Condition_Type: TUTORIALSTARTTYPE.REWARDITEM } gift
        && Array.Exists(gift.Reward_Item_Index, item => DataMgr.Inst.GetEquipItemData(item) is { } piece
            && Player.GetItemMgr().GetEquippedItemClientBy(piece.MinorParts) is not null);

    /// <summary>The gift for what was learnt at the beach.</summary>
    TutorialData? checkRewardItem() =>
        DataMgr.Inst.GetTutorialDataByStartType(TUTORIALSTARTTYPE.BATTLESTAGECLEAR)
            .Exists(step => GameUIMgr.IsForClass(step) && !isClearTutorialByGroup(step.Index)) ? null
        : Steps.Find(step => step.Start_Condition_Type == TUTORIALSTARTTYPE.REWARDITEM && IsDue(step));

    /// <summary>The step with which something begins. Later steps of the lesson that is under way wait for
    /// their turn.</summary>
    TutorialData? findTutorial(TUTORIALSTARTTYPE type)
    {
        if (type == TUTORIALSTARTTYPE.FORCEDCOMPLETE) return null;
        try
        {
            return Steps.Find(step => step.Start_Condition_Type == type && IsDue(step) && IsHere(step)
                && (_clickTutorial is not { } last || getGroup(step.Index) != getGroup(last.Index)
                    || step.Index == last.Index + 1));
        }
        catch (Exception e) { CrashReportToolWrapper.LogHandledException(e); return null; }
    }

    /// <summary>A step that names a place, "1-10", waits for the battle there by day.</summary>
    static bool IsHere(TutorialData step) =>
        step.Start_Condition_Type != TUTORIALSTARTTYPE.FORCEDSTAGECLEAR || KeyOf(step) == ""
        || !GameMgr.Inst.IsRepeatBattle && Player.GetCurrSpot() is { Data: var place }
        && Ids.Hour(place.Index) == 0 && KeyOf(step) == $"{place.StageNo1}-{place.StageNo2}";

    /// <summary>Where the road goes on after a finished lesson.</summary>
    TutorialData? findTutorialByTypeTutorialComplete() =>
        Steps.Find(step =>
            step.Start_Condition_Type == TUTORIALSTARTTYPE.FORCEDCOMPLETE && IsDue(step) && IsLedTo(step));
    TutorialData? fineTutorialByPopupOpenEvent(string key) =>
        Steps.Find(step => step.Start_Condition_Type == TUTORIALSTARTTYPE.OPENPOPUP && KeyOf(step) == key
            && IsDue(step) && (key != MaskWindow || HasMask));
    static bool HasMask => Player.GetItemMgr().GetMaskItemList().Exists(mask => mask.MaskID != 0);

    /// <summary>Something may begin. The callback comes at the end of the lesson that begins here,
    /// or at once when none does.</summary>
    public void OpenEventByStartType(TUTORIALSTARTTYPE type, DefaultDelegate? deleFinish)
    {
        if (_curUITutorialPageInfo == null)
        {
            changeBattleTutorialOfStartType(ref type);
            if (isRemainTutorialByStartType(type) && findTutorial(type) is { } step
                && createUITutorialPageInfo(step) != null)
            {
                _deleFinish = deleFinish;
                return;
            }
        }
        deleFinish?.Invoke();
    }

    /// <summary>The player has opened a screen. Its lesson shows once in a run.</summary>
    public void PopupOpenEvent(Type type, object[] paramList)
    {
        if (_dicPopupOpenEvent is null)
        {
            _dicPopupOpenEvent = [];
            foreach (var step in DataMgr.Inst.GetTutorialDataByStartType(TUTORIALSTARTTYPE.OPENPOPUP))
                if (KeyOf(step) is { Length: > 0 } name && !isClearTutorialByGroup(step.Index))
                    _dicPopupOpenEvent[name] = step.Start_Condition_Type;
        }
        string key = type.Name.ToLowerInvariant();
        if (_dicPopupOpenEvent.ContainsKey(key) && fineTutorialByPopupOpenEvent(key) is { } lesson
            && createUITutorialPageInfo(lesson) is not null)
            _dicPopupOpenEvent.Remove(key);
    }

    UITutorialPageInfo? createUITutorialPageInfo(TutorialData? step)
    {
        if (IsStop) return null;
        if (_curUITutorialPageInfo != null) { Log.Info("##[LogWarning] Already _curUITutorialPageInfo"); return null; }
        if (step is null) { Log.Info("##[LogWarning] if(tutorialData == null)"); return null; }
        UI.HideUITooltipAchievementNamePlate();
        string path = PagePath + step.Index;
        if (ContentPackMgr.LoadAssetUI<Template>(path, Template.Extension)?.Instantiate() is not { } node
            || node.GetComponent<UITutorialPageInfo>() is not { } page)
        {
            Log.Error($"##[Error] The lesson's page {path} can't be made ({step.Index})");
            return null;
        }
        _curUITutorialPageInfo = page;
        UI.setParentGameUIMgr(node, node.Name, true);
        page.Init(this, step);
        onCreateOption(page, step);
        setPanelDepth_UnderMessageBox(page);
        if (IsInBattle(step)) HoldBattle(step);
        _isTutorialing = true;
        if (step.Save_Type == 1) OnNetModule_ClearTutorial(step.Index);
        return _curUITutorialPageInfo;
    }

    /// <summary>A page lies over everything but the message box.</summary>
    void setPanelDepth_UnderMessageBox(UITutorialPageInfo page)
    {
        if (_depthMessageBox <= 0)
        {
            _depthMessageBox = UI.GetMessageBoxDepth() - 100;
            if (_depthMessageBox < 1)
                Log.Warning($"##[Warning] GameUIMgr.Inst.GetMessageBoxDepth() : {_depthMessageBox}");
        }
        foreach (var panel in page.Node.GetComponentsInChildren<Widgets.Panel>(includeInactive: true))
            panel.Depth = panel.Depth % 100 + _depthMessageBox;
    }

    void onCreateOption(UITutorialPageInfo page, TutorialData step)
    {
        bool battle = InBattle, lobby = Player.IsLobby();
        foreach (var option in page.CreateOption)
            switch (option)
            {
                case CreateOptionType.ShowAutoButton when battle: InGameUIHandler.Inst.ShowAutoBattle(true); break;
                case CreateOptionType.LullOn when battle: InGameMain.Inst.IsLull = true; break;
                case CreateOptionType.ShowSpecialSkillUI when battle:
                    InGameUIHandler.Inst.ShowSpecialSkillUI(true);
                    break;
                case CreateOptionType.OpenPopup_UIPopupStartStage when lobby: OpenFirstStage(); break;
            }
        if (lobby && step.Start_Condition_Type == TUTORIALSTARTTYPE.OPENPOPUP && KeyOf(step) == "uipopupshop")
            LobbyMgr.Inst.SendMessageToPopup(nameof(UIPopupShop), "showShopCategory", SHOPCATEGORY.HOTEVENT);
    }

    static void OpenFirstStage()
    {
        const string popup = nameof(UIPopupStartStage);
        if (LobbyMgr.Inst.IsShowUIPopupBy(popup) || DataMgr.Inst.GetSpotDataByStageNo(1, 1) is not { } first) return;
        GameUIMgr.EnterSpot(first, first.MainStageIndex);
        LobbyMgr.Inst.OpenUIPopup(popup, [Player.GetCurrSpot()!, null!, first.MainStageIndex]);
    }

    /// <summary>The player has done what the page asked for. False when that doesn't count now.</summary>
    public bool OnClick_NextTutorial(UITutorialPageInfo pageInfo, TutorialData? tutorialData)
    {
        if (GameUIMgr.IsLoading)
        {
            Log.Warning("##[Warning] Tutorial NotClick GameUIMgr.Inst.IsLoading ");
            return false;
        }
        if (tutorialData is not { } step)
        {
            Log.Warning("##[LogWarning] OnClick_NextTutorial.if(tutorialData == null)");
            return false;
        }
        if (pageInfo.GoRealAction != null)
            if (pageInfo.ActionTarget == ActionTargetType.PC)
            {
                checkCallBack_FireTimeEnd(pageInfo);
                pageInfo.GoRealAction.Send("OnTouch", 0);
            }
            else
            {
                Press(pageInfo.GoRealAction);
                if (LeadsToBattle(step) && !GameUIMgr.IsLoading)
                {
                    if (++_refusals >= MostRefusals) UI.StopTutorial();
                    return false;
                }
            }
        (_clickTutorial, _refusals) = (step, 0);
        if (step.Save_Type == 2 && !OnNetModule_ClearTutorial(step.Index)) return true;
        if (IsInBattle(step)) ReleaseBattle();
        onClickOption(pageInfo);
        DestroyTemplateByTutorialPage();
        checkLastGroupTutorial(step);
        UITutorialCompleteCallback.Func(step);
        if (GameUIMgr.IsLoading)
        {
            StopRoutine(_processCreateNextInLoading);
            _processCreateNextInLoading = null;
            if ((NextOf(step) ?? findTutorialByTypeTutorialComplete()) is { } next)
                _processCreateNextInLoading = StartRoutine(processCreateNextInLoading(next));
        }
        else if (step.Scene_Type is 0 or 1 or 2 or 100)
        {
            StopRoutine(_processCheckNextPopupInLobby);
            _processCheckNextPopupInLobby = StartRoutine(processCheckNextPopupInLobby(pageInfo));
        }
        else createNextUITutorialPageInfo(pageInfo);
        return true;
    }

    static bool LeadsToBattle(TutorialData step) =>
        step.Scene_Type == 0 && DataMgr.Inst.GetTutorialData(step.Index + 1) is { Scene_Type: GameUIMgr.InBattle };

    /// <summary>Taps a control for the player.</summary>
    public void Press(Node control)
    {
        IsLeading = true;
        control.Send("OnClick");
        IsLeading = false;
    }

    static void onClickOption(UITutorialPageInfo page)
    {
        foreach (var option in page.ClickOption)
            switch (option)
            {
                case ClickOptionType.ExitByFirstPopup when Player.IsLobby():
                    LobbyMgr.Inst.OnClick_ExitByFirstPopup();
                    break;
                case ClickOptionType.LullOff when InBattle: InGameMain.Inst.IsLull = false; break;
                case ClickOptionType.ForceMoveLobby when Player.MySpace == MYSPACE.FieldMap:
                    LobbyMgr.Inst.ShowCity();
                    break;
            }
    }

    /// <summary>Ends a lesson with its last step. One that is nowhere saved is taught again next time.</summary>
    void checkLastGroupTutorial(TutorialData step)
    {
        var lesson = Steps.FindAll(row => getGroup(row.Index) == getGroup(step.Index));
        if (lesson.Exists(row => row.Index > step.Index)) return;
        if (step.Tutorial_Type == 1 && !lesson.Exists(row => row.Save_Type > 0)) _isTutorialing = false;
        else
        {
            (UI.ListTutorialClear ??= []).Add(step.Index);
            if (step.Tutorial_Type is 1 or 3 || step.Next_Tutorial_Index == -1) _isTutorialing = false;
        }
        var finished = _deleFinish;
        _deleFinish = null;
        finished?.Invoke();
    }

    TutorialData? NextOf(TutorialData step) =>
        DataMgr.Inst.GetTutorialData(step.Next_Tutorial_Index) is { } next && IsDue(next) ? next : null;

    void createNextUITutorialPageInfo(UITutorialPageInfo page)
    {
        if (_clickTutorial is not { } clicked || !isNextTutorial(page, clicked)) return;
        if ((NextOf(clicked) ?? findTutorialByTypeTutorialComplete()) is { } next) createUITutorialPageInfo(next);
    }

    /// <summary>Shows the next page when the screen lies on top that the last one has led to.</summary>
    IEnumerator<Wait> processCheckNextPopupInLobby(UITutorialPageInfo page)
    {
        string awaited = page.NextTutoCondition;
        double end = Clock.RealTime + ScreenPatience;
        while (Clock.RealTime < end && Player.IsLobby() && awaited.Length > 0
            && LobbyMgr.Inst.GetPopupTypeByStackPopupIndex(0) != awaited)
            yield return Wait.Frame;
        createNextUITutorialPageInfo(page);
    }

    IEnumerator<Wait> processCreateNextInLoading(TutorialData next)
    {
        while (GameUIMgr.IsLoading) yield return Wait.Frame;
        _processCreateNextInLoading = null;
        if (createUITutorialPageInfo(next) is null && _curUITutorialPageInfo == null) _isTutorialing = false;
    }

    /// <summary>Saves a step and takes what it pays. Without the server's word the game can't go on.</summary>
    public static bool OnNetModule_ClearTutorial(int tutorialIndex)
    {
        var reply = NetModule.Tutorial_ClearStep(tutorialIndex);
        if (reply is not { mResult: 0 or ERR_TUTORIAL_CLEAR_STEP_ALREADY_CLEAR_TUTORIAL_ID })
        {
            bool battle = InBattle;
            UI.ShowDisconnectedMsgbox(false);
            if (battle) StageMgr.Inst.ForceDestroy();
            return false;
        }
        if (reply.mResult == 0) Player.Take(reply);
        return true;
    }

    /// <summary>Ends a hint. A fight can be paused as ever; a lesson elsewhere can only be left with the game, so there
    /// it asks whether to do that. False when the key means what it means without a lesson.</summary>
    public bool CheckBackButtonByTutorial()
    {
        bool speaks = _curUITutorialPageInfo != null && _curUITutorialPageInfo.Node.ActiveSelf;
        if (speaks && _curUITutorialPageInfo!.IsHint)
        {
            _curUITutorialPageInfo.OnClick();
            return true;
        }
        if (InBattle && !StageMgr.Inst.IsOver)
        {
            if (speaks) _curUITutorialPageInfo!.Pause();
            return speaks;
        }
        UI.OnCameraUse(true);
        IsMsgBoxByApplicationQuit = true;
        if (InBattle) InGameMain.Inst.IsPaused = true;
        UI.ShowMessageBox(UI.LeaveQuestion(), MODAL_TYPE.YESNO, applicationQuit, false);
        return true;
    }

    void applicationQuit(MSGBOX_RESULT result)
    {
        UI.OnCameraUse(false);
        if (InBattle) InGameMain.Inst.IsPaused = false;
        if (result == MSGBOX_RESULT.YES) GameLoop.Quit();
        CallLater(nameof(offMsgBoxByApplicationQuit), 0);
    }

    void offMsgBoxByApplicationQuit() => IsMsgBoxByApplicationQuit = false;

    public void DestroyTemplateByTutorialPage()
    {
        if (_curUITutorialPageInfo == null) return;
        UI.OnCameraUse(true);
        Destroy(_curUITutorialPageInfo.Node);
        _curUITutorialPageInfo = null;
        // whatever removes it, time goes on
        if (Scenes.FindFirst<InGameMain>() is { } battle)
            battle.TimeScaleMgr.RestoreRequestRestore(TIMESCALE_TYPE.Tutorial);
    }
}
