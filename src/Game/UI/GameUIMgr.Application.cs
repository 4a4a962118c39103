using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The back key, pauses of the application, and the way back to the title.</summary>
public sealed partial class GameUIMgr
{
    /// <summary>The window is minimised or the machine sleeps.</summary>
    public static bool IsApplicationPause;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    /// <summary>The back key is just being answered.</summary>
    public bool GoesBack { get; private set; }

    protected override void OnUpdate()
    {
        if (!GameMgr.IsExist || !Input.WentDown(Key.Escape)) return;
        GoesBack = true;
        try { GoBack(); } finally { GoesBack = false; }
    }

    /// <summary>The first thing that is open takes the key.</summary>
    void GoBack()
    {
        if (IsLoading) return;
        AudioMgr.Inst.PlayWindow("common_button"); // boxes have no sound of their own, and no button was pressed
        if (Scenes.FindFirst<HouseAdScreen>() is { } advertisement) advertisement.GoBack();
        else if (UISimpleMsgBox.Inst.IsShown) UISimpleMsgBox.Inst.Refuse();
        else if (IsTutorialing() && (GoBackFrom(boxes: true) || _uiTutorial!.CheckBackButtonByTutorial())) { }
        else if (GoBackFrom(boxes: false) || GoBackFrom(boxes: true)) { }
        else if (IsShown(_uiChat)) _uiChat!.GoBack();
        else if (Player.MySpace == MYSPACE.Title) ShowMessageBox_GameEnd(LeaveQuestion(), MODAL_TYPE.YESNO);
        else if (Player.IsLobby()) LobbyMgr.Inst.OnClick_ExitByFirstPopup();
        else if (Player.MySpace == MYSPACE.InGame) InGameUIHandler.Inst.OnEvent_BackButton();
    }

    /// <summary>Hands the back key to the highest open box, or tooltip; false when there is none.</summary>
    static bool GoBackFrom(bool boxes)
    {
        var top = shared.OfType<SharedWindow>().Where(window => window is AskingBox == boxes && IsShown(window))
            .MaxBy(window => window.Node.GetComponent<Panel>()?.Depth);
        if (top == null) return false;
        top.GoBack();
        return true;
    }

    /// <summary>Something waits for the player before a repeated battle may go on.</summary>
    public static bool IsAsking =>
        shared.Exists(static thing => thing is SharedWindow { HoldsCount: true } && IsShown(thing));

    protected override void OnPause(bool paused)
    {
        IsApplicationPause = paused;
        Log.Info($"##[info] OnApplicationPause : {paused} IsLoading : {IsLoading}");
        Log.Info($"##[info] Time since start : {Clock.RealTime}");
        if (!GameMgr.IsExist) return;
        bool battle = Player.MySpace == MYSPACE.InGame && !IsLoading;
        if (paused)
        {
            AudioMgr.Inst.PlayPause();
            if (!battle || RewardedAds.Inst.ResultReward == 0) return;
            if (IsTutorialing()) InGameMain.Inst.IsPaused = true; else InGameUIHandler.Inst.OnButtonStagePause(null);
            return;
        }
        if (!MoviePlayer.IsPlay) AudioMgr.Inst.PlayUnPause(); // a film has its own
        if (Player.ActiveCharacterID == 0) return;
        if (Player.IsLobby()) LobbyMgr.Inst.LookAgain();
        else if (battle && IsTutorialing()
            && !InGameUIHandler.Inst.IsPauseOpen && !_uiTutorial!.IsMsgBoxByApplicationQuit)
            InGameMain.Inst.IsPaused = false;
    }

    void ApplicationQuit(MSGBOX_RESULT result) { if (result == MSGBOX_RESULT.YES) GameLoop.Quit(); }
    /// <summary>There is only one way on, also for the back key.</summary>
    void onConfirmRestart(MSGBOX_RESULT result) => CloseAllOpenedUI();

    /// <summary>Stops what goes on by itself from screen to screen.</summary>
    public void destroyUI()
    {
        StopTutorial();
        StopRepeatBattle();
    }

    /// <summary>Closes what is open and goes to the title.</summary>
    public void CloseAllOpenedUI()
    {
        HideAllOpenedUI();
        if (InGameMain.Current != null) StageMgr.Inst.ForceDestroy();
        Loading.Inst.LoadLobby(MYSPACE.Title, THEME.NONE, false, OPERATIONPOINT.Max, 0, false, false);
    }

    /// <summary>Closes all that screens share but the loading screen.</summary>
    public void HideAllOpenedUI() { foreach (var thing in shared) if (thing != _uiLoading) Hide(thing); }
}
