using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The result of a stage that was won: it reports the victory, shows what it brought, and leads on.</summary>
public sealed partial class UIResultNormalStage : Component
{
    UIStarGroup _starGroup = null!;
    /// <summary>Everything but the stars; it comes when they have played.</summary>
    Node _goMainRewardInfo = null!;
    UIControlExpGrowth _uiControlExpGrowth = null!;
    StageData _stageData = null!;
    Res_Stage_EndGame _res_ResultStage = null!;
    /// <summary>The place had never been cleared before.</summary>
    bool _isFirstClear;

    /// <summary>What the stage gave besides equipment, each with the amount gained.</summary>
    public List<ItemInfo> ListAddItem = [];

    static GameMgr Game => GameMgr.Inst;
    static UserInfo Player => GameMgr.Inst.UserInfo;
    static DataMgr Data => DataMgr.Inst;

    /// <summary>Reports the victory and shows its result. False when there is none to show.</summary>
    public bool Init()
    {
        try { return ReportVictory(); }
        catch (Exception e)
        {
            CrashReportToolWrapper.LogHandledException(e);
            return false;
        }
    }

    bool ReportVictory()
    {
        if (Player.GetCurrSpot() is not { Info: not null } spot) { Log.Error("##[Info][Error] CurrSpotData Is Null !!"); return false; }
        if (Data.GetStageData(spot.StageID) is not { } stage) { Log.Error($"##[Info][Error] Not Find StageData : {spot.StageID}"); return false; }
        _stageData = stage;
        var result = spot.IsPractice || spot.Data.SpotType == SPOTTYPE.TUTORIAL ? tutorialNetModuleSetData() : VictoryNote.Report(createReqStageEndGame());
        if (result is not { mResult: ERR_ID.ERR_OK }) { TellFailure(result); return false; }
        _res_ResultStage = result;
        bool stars = stage.StageType == STAGETYPE.MAIN;
        _goMainRewardInfo.SetActive(false);
        _starGroup.Node.SetActive(stars);
        if (stars)
        {
            _starGroup.SetClearTime(stage.ClearTime_2Star, stage.ClearTime_3Star);
            _starGroup.PlayStar(result.mClearLevel, processStageResult);
        }
        else processStageResult();
        return true;
    }

    internal static Req_Stage_EndGame createReqStageEndGame()
    {
        var (stage, played) = (StageMgr.Inst, Player.GetCurrSpot()!.StageID);
        var request = new Req_Stage_EndGame
        {
            mStageID = played, mListGainItem = Game.ListDropItemInfo, mClearTime = stage.GetClearTimeForNetModule(),
            mComboCount = stage.MaxComboCount, mKillNPCCount = stage.TotalMonsterKillCount, mComboClear = stage.StageComboClear
        };
        foreach (var quest in Player.GetQuestListIng())
            if (quest.Data is { } row) foreach (var goal in row.StructOBJECTIVE) if (goal.ObjectiveStageIndex == played) request.mListQuest.Add(row.Index);
        return request;
    }

    /// <summary>Practice changes nothing.</summary>
    static Res_Stage_EndGame tutorialNetModuleSetData() => new()
    {
        mStamina = (short)Player.Stamina, mExp = Player.GetExp(), mGameMoney = Player.Gold, mRuby = Player.Ruby, mEventMoney = Player.EventMoney,
        mItemVersion = Player.GetItemMgr().ItemVersion
    };

    void TellFailure(Res_Stage_EndGame? result)
    {
        const int sendAgain = 105019;
        if (result is null or { mResult: ERR_ID.ERR_INVALID_SESSIONKEY })
            GameUIMgr.Inst.ShowMessageBox(sendAgain, MODAL_TYPE.YESNO, answer =>
            {
                if (answer != MSGBOX_RESULT.YES) { Restart(); return; }
                // a server that was started anew has forgotten who plays, but not the battle
                var session = NetModule.NET();
                if (!session.HasSession || session.IsValidSessionKey() is { mResult: not ERR_ID.ERR_OK }) session.SignInAgain();
                InGameUIHandler.Inst.ShowResult(this);
            }, false);
        // the lost answer was a good one: the server has counted the victory, and tells all about it at the next login
        else if (result.mResult == ERR_ID.ERR_STAGE_END_GAME_NO_START_STAGE) Restart();
        else GameUIMgr.Inst.ShowServerErrorMessageBox(result.mResult, InGameUIHandler.Inst.OnMsgBoxResultToFieldMap, false, false);
    }

    static void Restart()
    {
        GameUIMgr.Inst.ShowDisconnectedMsgbox(false);
        StageMgr.Inst.ForceDestroy();
    }
}
