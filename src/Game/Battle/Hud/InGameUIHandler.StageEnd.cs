using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;

namespace Brightmere.Game;

/// <summary>How a battle ends: its words and music, and the offer to get up again.</summary>
public sealed partial class InGameUIHandler
{
    const int AskRevival = 105018, Defeat = 112430, KnockedOut = 112432, TimeUp = 107017;

    public enum StageResultType { Success, Fail, TimeOut }

    const float DuelEnd = 3;
    const int NoConnection = 91001;
    /// <summary>The advertisement was seen to its end.</summary>
    const short Rewarded = 2;

    public void ShowResultSuccess(bool isVictory, PC pc) =>
        StartRoutine(processStageEnd(isVictory ? StageResultType.Success : StageResultType.Fail, pc, null));

    IEnumerator<Wait> processStageEnd(StageResultType result, PC? pc, PC? enemy)
    {
        Log.Info($"##[Info] processStageEnd result : {result}");
        VictoryNote.Write(result == StageResultType.Success);
        SetActive(_goFailureRuby, false);
        SetActive(_btnOutGameByStageFail, false);
        bool duel = GameMgr.Inst.Mode.HasWinner;
        float wait = duel ? DuelEnd : showUIStageEnd(result);
        InGameMain.Inst.IsLull = true;
        ForceSetStageCombo();
        yield return Wait.Seconds(wait);
        if (enemy != null) enemy.Node.SetActive(false);
        if (result == StageResultType.Success) hideUIStageEnd();
        if (pc != null && (result != StageResultType.Fail || duel))
        {
            CameraController.Inst.StageEndCameraPos(pc.CharTransform.Position);
            if (result != StageResultType.TimeOut) pc.GetActionMgr().PlayWin();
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
        if (_lblStageEndContent != null) _lblStageEndContent.Enabled = false;
        _sprStageEndTitle.Node.SetActive(true);
        if (result == StageResultType.Success) AudioMgr.Inst.BGMPlayBattleSuccess();
        else AudioMgr.Inst.BGMPlayBattleFail();
        if (result == StageResultType.Success) _sprStageEndTitle.Art = "text_complete";
        else if (result == StageResultType.TimeOut) _sprStageEndTitle.Art = "text_timeout";
        else
        {
            var (title, content) = GameMgr.Inst.Mode.Defeat;
            _sprStageEndTitle.Art = title;
            if (_lblStageEndContent != null && content != 0)
            {
                _lblStageEndContent.Enabled = true;
                _lblStageEndContent.ChangeStringID(content);
            }
        }
        _sprStageEndTitle.SetNativeSize();
        if (result == StageResultType.Success) return 0;
        if (_lblStageEndTitle != null)
            _lblStageEndTitle.TextId = _sprStageEndTitle.Art switch
            {
                "text_timeout" => TimeUp,
                "text_die" => KnockedOut,
                _ => Defeat
            };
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
        if (!GameMgr.Inst.Mode.HasWinner)
        {
            StartRoutine(processStageEnd(StageResultType.TimeOut, player, null));
            return;
        }
        var enemy = stage.EnemyPCList.Count > 0 ? stage.EnemyPCList[0] : null;
        bool won = enemy == null || player != null && enemy.CurLife < player.CurLife;
        StartRoutine(won ? processStageEnd(StageResultType.Success, player, enemy)
            : processStageEnd(StageResultType.Fail, enemy, player));
        if (player != null) GameMgr.Inst.Mode.OnTimeUp(player);
    }

    /// <summary>The player's character has died against monsters.</summary>
    public void ShowResultFailure()
    {
        var game = GameMgr.Inst;
        if (StageMgr.Inst.RevivalCount < 1 || !CanPayRevival) { GiveUp(); return; }
        SetActive(_goFailureRuby, true);
        if (_lblFailureRubyCount != null) _lblFailureRubyCount.Text = Words.Amount(game.UserInfo.Ruby);
        SetActive(_goDefaultIngameUI, false);
        showMessageBoxByRevive();
        hideUIStageEnd();
    }

    /// <summary>Towers and daily dungeons take rubies as well; who has too few must not watch an advertisement
    /// for nothing.</summary>
    static bool CanPayRevival => GameMgr.Inst.UserInfo.Ruby >= GameMgr.Inst.Mode.RevivalPrice;

    void GiveUp() => StartRoutine(processStageEnd(StageResultType.Fail, InGameMain.Inst.GamePlayer, null));

    void AskToGiveUp() => GameUIMgr.Inst.ShowMessageBox(GameMgr.Inst.Mode.AskLeave, MODAL_TYPE.OKCANCEL,
        answer => { if (answer == MSGBOX_RESULT.YES) GiveUp(); else showMessageBoxByRevive(); }, false);

    void showMessageBoxByRevive() =>
        GameUIMgr.Inst.ShowMsgBoxAds(Words.Format(AskRevival, StageMgr.Inst.RevivalCount), onRevival);

    void onRevival(MSGBOX_RESULT result)
    {
        if (result == MSGBOX_RESULT.NO)
        {
            // the button means what it says, the back key only that the question should go
            if (GameUIMgr.Inst.GoesBack) AskToGiveUp(); else GiveUp();
            return;
        }
        // in a player's first battle nobody has asked for an advertisement yet; the first call does
        if (RewardedAds.Inst.ShowRewardedAd(showResultRewardedAd)
            || RewardedAds.Inst.ShowRewardedAd(showResultRewardedAd))
            return;
        Log.Info("##[Info] No rewarded ad can be shown.");
        showMessageBoxByRevive();
    }

    void showResultRewardedAd(short result)
    {
        if (StageMgr.Inst == null) return; // the game was closed over the advertisement
        if (result != Rewarded) { showMessageBoxByRevive(); return; }
        Guarded(() =>
        {
            if (!CanPayRevival) { CallLater(nameof(invokeToFieldMap), 0); return; }
            StageResult.RenewSession();
            var answer = GameMgr.Inst.Mode.Revive();
            if (answer is null or { mResult: ERR_ID.ERR_INVALID_SESSIONKEY })
            {
                GameUIMgr.Inst.ShowMessageBox(GameUIMgr.Unanswered(NoConnection), MODAL_TYPE.OK,
                    _ => showMessageBoxByRevive(), false);
                return;
            }
            if (!NetModule.CheckResult(answer)) { GiveUp(); return; }
            hideUIStageEnd();
            StageMgr.Inst.ReviveGamePlayer();
            bool boss = _uiBossHPBar != null && _uiBossHPBar.GetBoss() is { } enemy
                && enemy.CharProp.Grade == CHARACTERGRADE.ACE;
            AudioMgr.Inst.BGMPlay(boss ? BGM_TYPE.Ingame_boss : BGM_TYPE.Ingame);
            ShowDefaultUI(true, false);
            SetActive(_goFailureRuby, false);
        });
    }
}
