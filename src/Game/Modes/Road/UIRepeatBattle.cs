using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>
/// The bar that plays a stage again and again: it counts down in the stage's popup and on the result, then starts the
/// battle. A tap on it asks whether to stop. It goes along through all scenes.
/// </summary>
public sealed class UIRepeatBattle : Component
{
    const int BagFull = 111212, AskStop = 105023, RepeatStopped = 104031;
    const float LobbyTime = 3, BattleTime = 5;

    Label _lblRemainTime = null!;
    TouchArea? _boxCollider;
    float _remainTime;
    /// <summary>False while the player is asked whether to stop.</summary>
    bool _isCountDown = true;
    Routine? _processCountDown;
    /// <summary>The seconds on the label.</summary>
    int _curRemainTime;
    /// <summary>The count stands still while a level is celebrated.</summary>
    bool _isStartLevelUpEffect;

    static GameMgr Game => GameMgr.Inst;
    static UserInfo Player => GameMgr.Inst.UserInfo;

    TouchArea? BoxCollider
    {
        get { if (_boxCollider == null) _boxCollider = Node.GetComponentInChildren<TouchArea>(); return _boxCollider; }
    }
    /// <summary>Lets it hear taps, or look as if it didn't.</summary>
    public void EnableBoxCollider(bool isEnable)
    {
        if (BoxCollider is not { } area) return;
        area.Enabled = isEnable;
        if (area.Node.GetComponent<Button>() is { } button) button.Interactive = isEnable;
    }

    /// <summary>Begins the count for a stage, unless the player can't play it again.</summary>
    public void StartRepeatBattle(StageData? stageData)
    {
        if (stageData is null) { Log.Warning("##[Warning] Fail StartRepeatBattle if (stageData == null)"); return; }
        if (Player.Stamina < BattleOffer.Cost(stageData))
        {
            onRepeatBattleCancel(MSGBOX_RESULT.YES);
            GameUIMgr.Inst.ShowMsgBoxStaminaInSufficient();
        }
        else if (Player.GetItemMgr().IsInventoryFull())
        {
            onRepeatBattleCancel(MSGBOX_RESULT.YES);
            GameUIMgr.Inst.ShowMessageBox(BagFull, MODAL_TYPE.YESNO, onConfirmInventoryFull, false);
        }
        else if (!GlobalFunction.CheckFullGoodsByContentAction(deleCheckFullGoodsByStartBattle,
            REWARDTYPE.GOLD, REWARDTYPE.RUBY))
            deleCheckFullGoodsByStartBattle(MSGBOX_RESULT.YES);
    }

    void deleCheckFullGoodsByStartBattle(MSGBOX_RESULT result)
    {
        if (result != MSGBOX_RESULT.YES) { onRepeatBattleCancel(MSGBOX_RESULT.YES); return; }
        Game.IsRepeatBattle = true;
        startCountDown();
    }

    static void onConfirmInventoryFull(MSGBOX_RESULT result)
    {
        if (result != MSGBOX_RESULT.YES) return;
        if (Player.IsLobby()) LobbyMgr.Inst.Enter(nameof(UIPopupInventory), []);
        else StageAgain.GoToFieldMap(nameof(UIPopupInventory), null);
    }

    void startCountDown()
    {
        if (Player.IsLobby() || Player.MySpace == MYSPACE.InGame)
            _remainTime = Player.IsLobby() ? LobbyTime : BattleTime;
        else Log.Error($"##[Error] Wrong MySpace : {Player.MySpace}");
        _lblRemainTime.Enabled = true;
        ShowTime((int)_remainTime);
        StopRoutine(_processCountDown);
        _processCountDown = StartRoutine(processCountDown());
        EnableBoxCollider(true);
    }

    void ShowTime(int seconds) => _lblRemainTime.Text = $"{_curRemainTime = seconds}";

    /// <summary>The player is asked something, or gambles.</summary>
    bool IsHeld => !_isCountDown || GameUIMgr.IsAsking
        || Player.MySpace == MYSPACE.InGame && InGameUIHandler.Inst.IsGambling;

    IEnumerator<Wait> processCountDown()
    {
        yield return Wait.Frame;
        // what he is asked in the last frame holds it too
        for (_isCountDown = true; _remainTime > 0 || IsHeld;)
        {
            while (IsHeld) yield return Wait.Frame;
            // the player has gone on by himself
            if (GameUIMgr.IsLoading) { _lblRemainTime.Enabled = false; yield break; }
            _remainTime -= Clock.Delta;
            checkUITooltipLevelUp();
            while (_isStartLevelUpEffect) { yield return Wait.Frame; checkUITooltipLevelUp(); }
            if ((int)_remainTime + 1 < _curRemainTime) ShowTime((int)_remainTime + 1);
            yield return Wait.Frame;
        }
        endCountDown();
    }

    /// <summary>Waits for the fanfare of a new level, and then closes its panel in the player's place.</summary>
    void checkUITooltipLevelUp()
    {
        _isStartLevelUpEffect = GameUIMgr.Inst.IsShowUITooltipLevelUp();
        if (_isStartLevelUpEffect && GameUIMgr.Inst.GetUITooltipLevelUp() is { IsFinishEffect: true } panel)
            panel.OnClick_Confirm();
    }

    void endCountDown()
    {
        if (Player.IsLobby())
        {
            if (LobbyMgr.Inst.GetUIPopupBy(nameof(UIPopupStartStage)) is not { } popup)
            {
                Log.Error("Not exist popup : UIPopupStartStage");
                return;
            }
            popup.Node.Send("RealGameStart", (byte)0);
        }
        else if (Player.MySpace != MYSPACE.InGame) Log.Error($"##[Error] Wrong MySpace : {Player.MySpace}");
        else if (Player.GetCurrSpot() is not { Info: not null } spot || !StageAgain.Start(spot)) return;
        _lblRemainTime.Enabled = false;
    }

    void OnClick_RepeatBattle() => repeatCancelMessageBox();

    void repeatCancelMessageBox()
    {
        if (GameUIMgr.IsLoading) return;
        _isCountDown = false;
        GameUIMgr.Inst.ShowMessageBox(AskStop, MODAL_TYPE.YESNO, onRepeatBattleCancel, false);
    }

    void onRepeatBattleCancel(MSGBOX_RESULT result)
    {
        _isCountDown = true;
        if (result != MSGBOX_RESULT.YES) return;
        GameUIMgr.Inst.SystemMessage(Words.Of(RepeatStopped));
        StopAllRoutines();
        _remainTime = 0;
        GameUIMgr.Inst.StopRepeatBattle();
    }
}
