using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>How a battle ends: its words and music, and the offer to get up again.</summary>
public sealed partial class InGameUIHandler
{
    public enum StageResultType { Success, Fail, TimeOut }

    const float DuelEnd = 3;
    /// <summary>The advertisement was seen to its end.</summary>
    const short Rewarded = 2;

    public void ShowResultSuccess(bool isVictory, PC pc) => StartRoutine(processStageEnd(isVictory ? StageResultType.Success : StageResultType.Fail, pc, null));

    IEnumerator<Wait> processStageEnd(StageResultType result, PC? pc, PC? enemy)
    {
        Log.Info($"##[Info] processStageEnd result : {result}");
        SetActive(_goFailureRuby, false);
        SetActive(_btnOutGameByStageFail, false);
        bool duel = GameMgr.Inst.IsStageOfPVP();
        float wait = duel ? DuelEnd : showUIStageEnd(result);
        InGameMain.Inst.IsLull = true;
        ForceSetStageCombo();
        yield return Wait.Seconds(wait);
        if (enemy != null) enemy.Node.SetActive(false);
        if (result == StageResultType.Success) hideUIStageEnd();
        if (pc != null && (result == StageResultType.Success || duel))
        {
            CameraController.Inst.StageEndCameraPos(pc.CharTransform.Position);
            pc.GetActionMgr().PlayWin();
        }
        if (result == StageResultType.Success)
        {
            AudioMgr.Inst.BGMPlayBattleSuccess();
            showResultSuccess();
        }
        else
        {
            AudioMgr.Inst.BGMPlayBattleFail();
            showResultFailure();
        }
    }

    /// <summary>Shows how it ended and returns the seconds that this takes.</summary>
    float showUIStageEnd(StageResultType result)
    {
        if (_sprStageEndTitle == null || _goStageEnd == null || _goEffSuccess == null || _goEffFail == null) return 0;
        var type = GameMgr.Inst.StageType;
        if (_lblStageEndContent != null) _lblStageEndContent.Enabled = false;
        _sprStageEndTitle.Node.SetActive(true);
        if (result == StageResultType.Success) AudioMgr.Inst.BGMPlayBattleSuccess(); else AudioMgr.Inst.BGMPlayBattleFail();
        if (result == StageResultType.Success) _sprStageEndTitle.Art = "text_complete";
        else if (result == StageResultType.TimeOut) _sprStageEndTitle.Art = "text_timeout";
        else
        {
            var (title, content) = type switch
            {
                STAGE_TYPE.InfiniteTower => ("text_fail", 130009),
                STAGE_TYPE.DailyDungeon => ("text_fail", 130113),
                STAGE_TYPE.CorpsBattle or STAGE_TYPE.CorpsBattleBoss => ("text_die", 105025),
                STAGE_TYPE.WorldBoss => ("text_die", 0),
                _ => ("text_fail", 105017)
            };
            _sprStageEndTitle.Art = title;
            if (_lblStageEndContent != null && content != 0)
            {
                _lblStageEndContent.Enabled = true;
                _lblStageEndContent.ChangeStringID(content);
            }
        }
        _sprStageEndTitle.SetNativeSize();
        if (result == StageResultType.Success) return 0;
        _goStageEnd.SetActive(true);
        return _goEffFail.Play(null);
    }

    void hideUIStageEnd() => SetActive(_goStageEnd, false);

    /// <summary>The time of the battle is over. In a duel who has more life left has won; a draw is lost.</summary>
    void showTimeOut()
    {
        ShowDefaultUI(false, false);
        var stage = StageMgr.Inst;
        stage.BattleEnd();
        var player = InGameMain.Inst.GamePlayer;
        switch (GameMgr.Inst.StageType)
        {
            case STAGE_TYPE.CorpsBattle or STAGE_TYPE.WorldBoss: StartRoutine(processStageEnd(StageResultType.TimeOut, player, null)); break;
            case STAGE_TYPE.PVP_PERSONAL or STAGE_TYPE.PVP_PLUNDER:
                var enemy = stage.EnemyPCList.Count > 0 ? stage.EnemyPCList[0] : null;
                bool won = enemy == null || player != null && enemy.CurLife < player.CurLife;
                StartRoutine(won ? processStageEnd(StageResultType.Success, player, enemy) : processStageEnd(StageResultType.Fail, enemy, player));
                if (GameMgr.Inst.StageType == STAGE_TYPE.PVP_PERSONAL && player != null) CameraController.Inst.StageEndCameraPos(player.CharTransform.Position);
                break;
        }
    }

    /// <summary>The player's character has died against monsters.</summary>
    public void ShowResultFailure()
    {
        var game = GameMgr.Inst;
        bool allowed = game.StageType is STAGE_TYPE.Normal or STAGE_TYPE.InfiniteTower or STAGE_TYPE.DailyDungeon or STAGE_TYPE.CorpsBattleBoss;
        if (StageMgr.Inst.RevivalCount < 1 || !allowed || !CanPayRevival()) { GiveUp(); return; }
        SetActive(_goFailureRuby, true);
        if (_lblFailureRubyCount != null) _lblFailureRubyCount.Text = Words.Amount(game.UserInfo.Ruby);
        SetActive(_goDefaultIngameUI, false);
        showMessageBoxByRevive();
        hideUIStageEnd();
    }

    /// <summary>Towers and daily dungeons take rubies as well; who has too few must not watch an advertisement for nothing.</summary>
    static bool CanPayRevival()
    {
        var game = GameMgr.Inst;
        return game.StageType is not (STAGE_TYPE.InfiniteTower or STAGE_TYPE.DailyDungeon) || game.UserInfo.Ruby >= game.SpecialStageNextContinueNeedRuby;
    }

    void GiveUp() => StartRoutine(processStageEnd(StageResultType.Fail, InGameMain.Inst.GamePlayer, null));

    void showMessageBoxByRevive() => GameUIMgr.Inst.ShowMsgBoxAds(Words.Format(105018, StageMgr.Inst.RevivalCount), onRevival);

    void onRevival(MSGBOX_RESULT result)
    {
        if (result == MSGBOX_RESULT.NO) { GiveUp(); return; }
        // in a player's first battle nobody has asked for an advertisement yet; the first call does
        if (RewardedAds.Inst.ShowRewardedAd(showResultRewardedAd) || RewardedAds.Inst.ShowRewardedAd(showResultRewardedAd)) return;
        Log.Info("##[Info] No rewarded ad can be shown.");
        showMessageBoxByRevive();
    }

    void showResultRewardedAd(short result)
    {
        if (StageMgr.Inst == null) return; // the game was closed over the advertisement
        if (result != Rewarded) { showMessageBoxByRevive(); return; }
        Guarded(() =>
        {
            bool revived = GameMgr.Inst.StageType switch
            {
                STAGE_TYPE.DailyDungeon => onRevivalDailyDungeon(),
                STAGE_TYPE.InfiniteTower => onRevivalInfiniteTower(),
                _ => onRevivalStage()
            };
            if (!revived) return;
            hideUIStageEnd();
            StageMgr.Inst.ReviveGamePlayer();
            bool boss = _uiBossHPBar != null && _uiBossHPBar.GetBoss() is { } enemy && enemy.CharProp.Grade == CHARACTERGRADE.ACE;
            AudioMgr.Inst.BGMPlay(boss ? BGM_TYPE.Ingame_boss : BGM_TYPE.Ingame);
            ShowDefaultUI(true, false);
            SetActive(_goFailureRuby, false);
        });
    }

    /// <summary>True when rubies are short: the battle is left with a word about it.</summary>
    bool LacksRubies()
    {
        if (CanPayRevival()) return false;
        CallLater(nameof(invokeToFieldMap), 0);
        return true;
    }

    bool onRevivalDailyDungeon()
    {
        if (LacksRubies()) return false;
        var answer = NetModule.WeekDungeon_ContinueStage(GameMgr.Inst.BattleSesssionKey);
        if (!Accepted(answer)) return false;
        (StageMgr.Inst.RevivalCount, GameMgr.Inst.UserInfo.Ruby) = (answer!.mRemainContinueCount, answer.mRemainRuby);
        GameMgr.Inst.SpecialStageNextContinueNeedRuby = answer.mNextContinueNeedRuby;
        return true;
    }

    bool onRevivalInfiniteTower()
    {
        if (LacksRubies()) return false;
        var game = GameMgr.Inst;
        var answer = NetModule.InfiniteTop_ContinueStage(game.UserInfo.InfiniteTowerPositionSpotID, game.BattleSesssionKey);
        if (!Accepted(answer)) return false;
        (game.UserInfo.Ruby, game.SpecialStageNextContinueNeedRuby) = (answer!.mRemainRuby, answer.mNextContinueNeedRuby);
        return true;
    }

    bool onRevivalStage()
    {
        var game = GameMgr.Inst;
        var corps = game.IsStageOfCorps() ? DataMgr.Inst.GetCorpsBattleData(game.CorpsBattleIndex) : null;
        int id = game.StageType switch
        {
            STAGE_TYPE.CorpsBattle => corps?.StageIndex_Corps ?? -1,
            STAGE_TYPE.CorpsBattleBoss => corps?.StageIndex_Boss ?? -1,
            _ => game.UserInfo.GetCurrSpot()?.StageID ?? -1
        };
        if (DataMgr.Inst.GetStageData(id) == null) Log.Error($"##[info] RevivalStage - invalid stage id : {id}");
        var answer = NetModule.Stage_ContinueGame(id);
        if (!Accepted(answer)) return false;
        (StageMgr.Inst.RevivalCount, game.UserInfo.Ruby) = (answer!.mRemainContinueCount, answer.mRemainRuby);
        return true;
    }

    /// <summary>A server that refuses or doesn't answer ends the battle.</summary>
    bool Accepted(quorvane_netmodule.ResBase? answer)
    {
        if (NetModule.CheckResult(answer)) return true;
        OnButtonToFieldMap();
        return false;
    }
}
