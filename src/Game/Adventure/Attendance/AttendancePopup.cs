using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>A calendar of gifts. Today's is taken by itself soon after it opens, at the latest when it closes.
/// It comes by mail, so a full bag doesn't matter, and gets its stamp.</summary>
public abstract class AttendancePopup : BasePopup
{
    const int InTheMail = 102185;

    protected UIEventAttendRewardIconInfo[] _rewardList = [];
    protected Res_Event_GetAttendanceInfo _res_Event_GetAttendanceInfo = null!;
    PlayAudioClip? _playAudioClip;
    int _savedIndex;
    /// <summary>Today's gift is taken.</summary>
    bool _isOnClick_Accept;

    /// <summary>Seconds until today's gift is taken.</summary>
    protected abstract float Delay { get; }
    /// <summary>Days that are over carry their stamp.</summary>
    protected virtual bool ShowsTaken => true;

    /// <summary>Lays the calendar out. False when there is none.</summary>
    protected bool Open(List<EventData> days)
    {
        (_isFakePage, _isFilledOnce, _isOnClick_Accept) = (false, true, false);
        _playAudioClip = Node.GetComponent<PlayAudioClip>();
        if (_playAudioClip != null) _playAudioClip.Enabled = false;
        int next = _res_Event_GetAttendanceInfo.mNextAttendanceID;
        for (int i = 0; i < _rewardList.Length; i++)
        {
            _rewardList[i].Node.SetActive(i < days.Count);
            if (i >= days.Count) continue;
            _rewardList[i].Init(i + 1, days[i], ShowsTaken && days[i].Index < next, false);
            if (days[i].Index == next) _savedIndex = i;
        }
        StartRoutine(processAccept());
        return true;
    }

    /// <summary>Asks how far the player is. A failure is told.</summary>
    protected bool Ask()
    {
        var reply = NetModule.Event_GetAttendanceInfo();
        if (!NetModule.CheckResult(reply)) return false;
        _res_Event_GetAttendanceInfo = reply!;
        return true;
    }

    IEnumerator<Wait> processAccept()
    {
        yield return Wait.Seconds(Delay);
        OnClick_Accept();
    }

    public void OnClick_Accept() { if (Take()) Celebrate(); }

    public override void OnClick_Exit()
    {
        Take();
        base.OnClick_Exit();
        GameUIMgr.Inst.CheckAutoEquipPopup();
    }

    bool Take()
    {
        Log.Info("##[Info] attendance claim tapped");
        if (_res_Event_GetAttendanceInfo.mNextAttendTime > 0)
        {
            Log.Info("##[Info] the attendance reward is not due yet.");
            return false;
        }
        if (_isOnClick_Accept) return false;
        var reply = NetModule.Event_AttendGame();
        if (reply is { mResult: ERR_ID.ERR_EVENT_ATTEND_GAME_ALREADY_ATTEND } || !NetModule.CheckResult(reply))
            return false;
        _isOnClick_Accept = true;
        LobbyMgr.Inst.CountLetters();
        return true;
    }

    protected virtual void Celebrate() => onFinishedMainEffect();

    protected void onFinishedMainEffect()
    {
        if (_playAudioClip != null)
        {
            _playAudioClip.Enabled = true;
            _playAudioClip.Play();
        }
        _rewardList[_savedIndex].Attend(onFinishedEffect);
    }

    void onFinishedEffect() => GameUIMgr.Inst.SystemMessageSmall(Words.Of(InTheMail));
}
