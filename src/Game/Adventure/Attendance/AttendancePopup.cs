using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>A calendar of gifts. Today's is taken by itself soon after it opens,
/// comes by mail and gets its stamp.</summary>
public abstract class AttendancePopup : BasePopup
{
    protected UIEventAttendRewardIconInfo[] _rewardList = [];
    protected Res_Event_GetAttendanceInfo _res_Event_GetAttendanceInfo = null!;
    PlayAudioClip? _playAudioClip;
    int _savedIndex;
    bool _isOnClick_Accept;

    /// <summary>Seconds until today's gift is taken.</summary>
    protected abstract float Delay { get; }
    /// <summary>Days that are over carry their stamp.</summary>
    protected virtual bool ShowsTaken => true;

    /// <summary>Lays the calendar out. False when there is none.</summary>
    protected bool Open(List<EventData> days)
    {
        _isOnClick_Accept = false;
        _isFakePage = false;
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

    public void OnClick_Accept()
    {
        Log.Info("##[Info] attendance claim tapped");
        if (_res_Event_GetAttendanceInfo.mNextAttendTime > 0)
        {
            Log.Info("##[Info] the attendance reward is not due yet.");
            return;
        }
        if (GameMgr.Inst.UserInfo.GetItemMgr().CheckInventoryFull() || _isOnClick_Accept) return;
        _isOnClick_Accept = true;
        var reply = NetModule.Event_AttendGame();
        if (reply is { mResult: ERR_ID.ERR_EVENT_ATTEND_GAME_ALREADY_ATTEND } || !NetModule.CheckResult(reply))
        {
            _isOnClick_Accept = false;
            return;
        }
        LobbyMgr.Inst.CountLetters();
        Celebrate();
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

    void onFinishedEffect()
    {
        _isOnClick_Accept = false;
        GameUIMgr.Inst.CheckAutoEquipPopup();
    }
}

/// <summary>The common calendar, a page of four weeks at a time.</summary>
public sealed class UIPopupEventAttend : AttendancePopup
{
    const int Page = 28;

    protected override float Delay => 2;

    public override bool Init(object[] paramList)
    {
        _isShowBackImage = false;
        _res_Event_GetAttendanceInfo = (Res_Event_GetAttendanceInfo)paramList[0];
        var days = DataMgr.Inst.GetEventDataListBy(EVENTPATTERN.CHECKIN, USERTYPE.NORMAL);
        while (days.Count >= Page && days[Page - 1].Index < _res_Event_GetAttendanceInfo.mNextAttendanceID)
            days.RemoveRange(0, Page);
        return Open(days);
    }
}

/// <summary>The calendar of somebody who was away for very long. Its last gift stands apart.</summary>
public sealed class UIPopupEventAttendReturn : AttendancePopup
{
    UIEventAttendRewardIconInfo _rewardLast = null!;
    ExUIEffect? _goEffect;

    protected override float Delay => .5f;
    protected override bool ShowsTaken => false;

    public override bool Init(object[] paramList)
    {
        if (!Ask()) return false;
        var days = DataMgr.Inst.GetEventDataListBy(EVENTPATTERN.CHECKIN, USERTYPE.DORMANT);
        if (days.Count == 0) return false;
        if (_goEffect != null) _goEffect.Stop();
        _rewardLast.Init(-1, days[^1], false, false);
        return Open(days);
    }

    protected override void Celebrate()
    {
        if (_goEffect != null) _goEffect.Play(onFinishedMainEffect); else onFinishedMainEffect();
    }
}

/// <summary>The first week of newcomers, and of those who were away for long.</summary>
public sealed class UIPopupEventAttendWeekly : AttendancePopup
{
    const int Welcome = 102158, GoodToSeeYou = 102160;

    Widgets.Label _lblTitle = null!;

    protected override float Delay => .5f;

    public override bool Init(object[] paramList)
    {
        if (!Ask()) return false;
        var who = (USERTYPE)paramList[1];
        _lblTitle.Text = Words.Of(who == USERTYPE.NEWIE ? Welcome : GoodToSeeYou);
        var days = DataMgr.Inst.GetEventDataListBy(EVENTPATTERN.CONTINUOUSCHECKIN, who);
        return days.Count > 0 && Open(days);
    }
}
