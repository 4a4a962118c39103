using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The back key, pauses of the application, and the way back to the title.</summary>
public sealed partial class GameUIMgr
{
    /// <summary>The window is minimised or the machine sleeps.</summary>
    public static bool IsApplicationPause;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    protected override void OnUpdate() { if (GameMgr.IsExist && Input.WentDown(Key.Escape)) GoBack(); }

    /// <summary>The first thing that is open takes the key.</summary>
    void GoBack()
    {
        if (IsLoading) return;
        if (Scenes.FindFirst<HouseAdScreen>() is { } advertisement) advertisement.GoBack();
        else if (UISimpleMsgBox.Inst.IsShown) UISimpleMsgBox.Inst.Refuse();
        else if (IsTutorialing()) { if (!RefuseBox()) _uiTutorial!.CheckBackButtonByTutorial(); }
        else if (IsShown(_uiTooltipLevelUp)) _uiTooltipLevelUp!.OnClick_Confirm();
        else if (IsShown(_tooltipOpenContent)) _tooltipOpenContent!.OnClick_Close();
        else if (IsShown(_tooltipArenaNewSeason)) _tooltipArenaNewSeason!.OnClick_Confirm();
        else if (IsShown(_tooltipWorldBossEnd)) _tooltipWorldBossEnd!.OnClick_Confirm();
        else if (IsShown(_uiTooltipEquipSimpleInfo)) _uiTooltipEquipSimpleInfo!.OnClick_Confirm();
        else if (IsShown(_uiTooltipItemSimpleInfo)) _uiTooltipItemSimpleInfo!.OnClick_Confirm();
        else if (IsShown(_tooltipBuff)) _tooltipBuff!.OnClick_Exit();
        else if (RefuseBox()) { }
        else if (IsShown(_uiChat)) _uiChat!.GoBack();
        else if (Player.MySpace == MYSPACE.Title) ShowMessageBox_GameEnd(LeaveQuestion(), MODAL_TYPE.YESNO);
        else if (Player.IsLobby()) LobbyMgr.Inst.OnClick_ExitByFirstPopup();
        else if (Player.MySpace == MYSPACE.InGame) InGameUIHandler.Inst.OnEvent_BackButton();
    }

    /// <summary>A question or an item's window is open.</summary>
    public static bool IsAsking => IsShown(_uiMessageBox) || IsShown(_uiMsgBoxGoods) || IsShown(_uiMsgBoxAds)
        || IsShown(_uiTooltipEquipSimpleInfo) || IsShown(_uiTooltipItemSimpleInfo);

    /// <summary>Answers an open box with no; false when there is none.</summary>
    static bool RefuseBox()
    {
        if (IsShown(_uiMsgBoxBuyItem)) _uiMsgBoxBuyItem!.OnClick_No();
        else if (IsShown(_uiMsgBoxBuyItemDouble)) _uiMsgBoxBuyItemDouble!.OnClick_No();
        else if (IsShown(_uiMsgBoxMaterial)) _uiMsgBoxMaterial!.OnClick_No();
        else if (IsShown(_uiMsgBoxGoods)) _uiMsgBoxGoods!.OnClick_No();
        else if (IsShown(_uiMsgboxGoodsInSufficient)) _uiMsgboxGoodsInSufficient!.OnClick_No();
        else if (IsShown(_uiMsgBoxRandomBoard)) _uiMsgBoxRandomBoard!.OnButtonNo();
        else if (IsShown(_uiMsgBoxAds)) _uiMsgBoxAds!.OnButtonNo();
        else if (IsShown(_uiMessageBox)) _uiMessageBox!.OnButtonNo();
        else return false;
        return true;
    }

    protected override void OnPause(bool paused)
    {
        IsApplicationPause = paused;
        Log.Info($"##[info] OnApplicationPause : {paused} IsLoading : {IsLoading}");
        Log.Info($"##[info] Time since start : {Clock.RealTime}");
        if (!GameMgr.IsExist) return;
        bool battle = Player.MySpace == MYSPACE.InGame && !IsLoading;
        if (paused)
        {
            // a killed application never gets to its end
            if (Player.MySpace != MYSPACE.Title) UIBadgeMgr.Inst.Save();
            AudioMgr.Inst.PlayPause();
            if (!battle || RewardedAds.Inst.ResultReward == 0) return;
            if (IsTutorialing()) InGameMain.Inst.IsPaused = true; else InGameUIHandler.Inst.OnButtonStagePause(null);
            return;
        }
        if (!MoviePlayer.IsPlay) AudioMgr.Inst.PlayUnPause(); // a film has its own
        if (Player.ActiveCharacterID == 0) return;
        if (Player.IsLobby() && LobbyMgr.Inst.RefreshCityInfo(true))
        {
            LobbyMgr.Inst.SendMessageToPage(nameof(UICityTopMenu), "onRefreshUI");
            if (LobbyMgr.Inst.IsExistOpenPopup())
                LobbyMgr.Inst.SendMessageToPage(nameof(UICityTopMenu), "showCorpsBattleMenu", false);
        }
        else if (battle && IsTutorialing()) InGameMain.Inst.IsPaused = false;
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
        if (Player.MySpace != MYSPACE.Title) UIBadgeMgr.Inst.Save();
        HideAllOpenedUI();
        if (InGameMain.Current != null) StageMgr.Inst.ForceDestroy();
        Loading.Inst.LoadLobby(MYSPACE.Title, THEME.NONE, false, OPERATIONPOINT.Max, 0, false, false);
    }

    /// <summary>Closes the boxes and notices that all screens share.</summary>
    public void HideAllOpenedUI()
    {
        foreach (var thing in (ReadOnlySpan<Component?>)[_uiMessageBox, _uiMsgBoxGoods,
            _uiMsgboxGoodsInSufficient, _uiMsgBoxBuyItem,
            _uiMsgBoxMaterial, _uiMsgBoxAds, _uiMsgBoxRandomBoard,
            _uISystemMessage, _uiRepeatBattle, _uiChat, _tooltipOpenContent, _uiTooltipLevelUp,
            _uiTooltipEquipSimpleInfo, _uiTooltipItemSimpleInfo, _tooltipAchievementNamePlate, _tooltipBoss,
            _tooltipArenaNewSeason, _tooltipWorldBossEnd, _tooltipBuff])
            Hide(thing);
    }
}
