using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>What follows the end of a battle, and the way back to the lobby.</summary>
public sealed partial class InGameUIHandler
{
    UIResultNormalStage? result;
    /// <summary>The result must not be left yet.</summary>
    public bool IsGambling => result != null && result.IsGambling;

    /// <summary>Opens the result of the battle's kind. Where there is none the victory is told, and the player leaves by the button.</summary>
    void showResultSuccess()
    {
        if (GameMgr.Inst.StageType == STAGE_TYPE.Normal)
        {
            try { createUIResultNormalStage(); }
            catch (Exception e)
            {
                CrashReportToolWrapper.LogHandledException(e);
                OnButtonToFieldMap();
            }
            return;
        }
        Log.Info($"There is no result for {GameMgr.Inst.StageType} yet.");
        if (_sprStageEndTitle != null)
        {
            _sprStageEndTitle.Art = "text_complete";
            _sprStageEndTitle.SetNativeSize();
        }
        SetActive(_goStageEnd, true);
        if (_goEffSuccess != null) _goEffSuccess.Play(null);
        SetActive(_btnOutGameByStageFail, true);
    }

    void createUIResultNormalStage()
    {
        InGameMain.Inst.ShowFrontEnvProps(false);
        result = Load<UIResultNormalStage>("UI/Ingame/Result/UIResultNormalStage");
        if (result != null) ShowResult(result); else SetActive(_btnOutGameByStageFail, true);
    }

    /// <summary>Shows a result, or the way out when it has nothing to show and no question to ask. Also for another try.</summary>
    public void ShowResult(UIResultNormalStage screen)
    {
        screen.Node.SetActive(true);
        _isResultPopup = screen.Init();
        ShowDefaultUI(false, false);
        SetActive(_uiComboEffect, false);
        if (!_isResultPopup) screen.Node.SetActive(false);
        SetActive(_btnOutGameByStageFail, !_isResultPopup && !GameUIMgr.Inst.IsShowMessageBox());
    }

    void showResultFailure() => Guarded(() =>
    {
        var game = GameMgr.Inst;
        if (game.StageType == STAGE_TYPE.Normal) game.IsShowInspectByStageFailed = true;
        if (game.StageType is STAGE_TYPE.Normal or STAGE_TYPE.InfiniteTower or STAGE_TYPE.DailyDungeon && InGameMain.Inst.GamePlayer is { } player)
            ChangeHP(0, player.CharProp.GetLife());
        SetActive(_btnOutGameByStageFail, true);
        var stage = StageMgr.Inst;
        var (key, time, combo, kills) = (game.BattleSesssionKey, stage.GetClearTimeForNetModule(), stage.MaxComboCount, stage.TotalMonsterKillCount);
        if (game.StageType == STAGE_TYPE.InfiniteTower)
        {
            int floor = game.UserInfo.InfiniteTowerPositionSpotID;
            NetModule.InfiniteTop_EndStage(new()
                { mPlayStageID = floor, mPlaySessionKey = key, mClearTime = time, mComboCount = combo, mKillNPCCount = kills });
        }
        else if (game.StageType == STAGE_TYPE.DailyDungeon)
            NetModule.WeekDungeon_EndStage(new() { mPlaySessionKey = key, mClearTime = time, mComboCount = combo, mKillNPCCount = kills });
    });

    /// <summary>Leaves the battle for the place in the lobby where its kind is chosen.</summary>
    public void OnButtonToFieldMap() => Guarded(() =>
    {
        var game = GameMgr.Inst;
        switch (game.StageType)
        {
            case STAGE_TYPE.InfiniteTower: break;
            case STAGE_TYPE.CorpsBattle or STAGE_TYPE.CorpsBattleBoss:
                (LobbyInfo.NextLobbyPopup, LobbyInfo.NextLobbyPopupParamList) = ("UICorpsBattle", [2]);
                break;
            case STAGE_TYPE.DailyDungeon:
                (LobbyInfo.NextLobbyPage, LobbyInfo.NextLobbyPopup, LobbyInfo.NextLobbyPopupParamList) = ("UICity", "UIPopupDailyDungeon", [0]);
                break;
            case STAGE_TYPE.PVP_PERSONAL: (LobbyInfo.NextLobbyPage, LobbyInfo.NextLobbyPopup) = ("UICity", "UIArenaSingle"); break;
            case STAGE_TYPE.PVP_PLUNDER: (LobbyInfo.NextLobbyPage, LobbyInfo.NextLobbyPopup) = ("UICity", "UIPopupMine"); break;
            case STAGE_TYPE.WorldBoss: (LobbyInfo.NextLobbyPage, LobbyInfo.NextLobbyPopup) = ("UICity", "UIPopupWorldBoss"); break;
            default: (LobbyInfo.NextLobbyPage, LobbyInfo.NextLobbyPopup) = ("UIFieldMapMenu", ""); break;
        }
        int tip = game.UserInfo.IsCurrSpotByStageNo(1, 0) ? 10007 : game.UserInfo.IsCurrSpotByStageNo(1, 1) ? 10002 : 0;
        if (game.IsRepeatBattle)
        {
            GameUIMgr.Inst.StopRepeatBattle();
            GameUIMgr.Inst.SystemMessage(Words.Of(104031));
        }
        StageMgr.Inst.ForceDestroy();
        Loading.Inst.LoadLobby(MYSPACE.Lobby, game.UserInfo.MyCity, true, OPERATIONPOINT.Max, tip, false, false);
    });

    void invokeToFieldMap() => GameUIMgr.Inst.ShowMessageBox(112901, MODAL_TYPE.OK, OnMsgBoxResultToFieldMap, false);
    public void OnMsgBoxResultToFieldMap(MSGBOX_RESULT result) => OnButtonToFieldMap();
}
