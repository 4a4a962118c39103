/*
 * Shows one hunter of the scouts' list and passes taps on to the screen that owns the list. The
 * hunter object is shared with that screen, which counts the rest time down; OnUpdate here only
 * redraws the text. A tap on a free hunter sends "selectListItem" with the row's index, while a
 * resting one can be woken by watching an ad.
 */
using Brightmere.Engine;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Somebody who could be sent out: a tap chooses who is free, and wakes who rests.</summary>
public sealed class UIScrollSearchMapUserInfo : UIScrollListBase
{
    const int Wake = 112040;

    UICharFace _charFace = null!;
    Node _goStatus = null!;
    Label _lblStatus = null!;
    Node? _goSelect;
    /// <summary>Hears of the taps.</summary>
    Node _parent = null!;
    HunterDetailInfo _hunter = null!;
    /// <summary>
    /// The whole seconds last written to the label, by which OnUpdate sees whether the text is out
    /// of date.
    /// </summary>
    int _shownRest;

    public void Init(Node parent, HunterDetailInfo hunter)
    {
        (_parent, _hunter) = (parent, hunter);
        _charFace.Init(hunter.Info.mBadgeID, hunter.CharClass,
            GameUIMgr.Inst.GetStringUserInfoByLevel("Lv.", $"{hunter.Info.mLevel}", hunter.Info.mNickname), "");
        _goSelect.Show(hunter.IsSelect);
        _goStatus.SetActive(hunter.UserStatus != (byte)HUNTERSTATUS.FREE);
        ShowStatus();
    }

    void ShowStatus()
    {
        _shownRest = (int)_hunter.mRemainRestTime;
        _lblStatus.Text = HunterDetailInfo.StatusText((HUNTERSTATUS)_hunter.UserStatus, _hunter.mRemainRestTime);
    }

    protected override void OnUpdate()
    {
        // The text changes only with the whole second: going from 59.9 to 59.1 redraws nothing,
        // 58.9 does.
        if (_hunter is { UserStatus: (byte)HUNTERSTATUS.REST } && (int)_hunter.mRemainRestTime != _shownRest)
            ShowStatus();
    }

    void OnClick_Select()
    {
        // Any status but REST and FREE leaves the tap without effect.
        if (_hunter.UserStatus == (byte)HUNTERSTATUS.REST)
            GameUIMgr.Inst.ShowMsgBoxAds(Words.Format(Wake, _hunter.Info.mNickname), GameUIMgr.OnYes(WatchToWake));
        else if (_hunter.UserStatus == (byte)HUNTERSTATUS.FREE) _parent.Send("selectListItem", ListItem?.Index ?? -1);
    }

    void WatchToWake()
    {
        // by the end of the film the row may show somebody else
        var (sleeper, screen) = (_hunter, _parent);
        RewardedAds.Inst.Watch(() =>
        {
            // he may have woken by himself meanwhile
            if (sleeper.UserStatus != (byte)HUNTERSTATUS.REST) return;
            var reply = NetModule.SearchMap_Wakeup_RestUser([sleeper.Info.mUserIdx]);
            if (!NetModule.CheckResult(reply)) return;
            GameMgr.Inst.UserInfo.Ruby = reply!.mRemainRuby;
            // He is freed only if the reply names exactly one hunter and it is this one.
            if (reply.mWakeupUserList is [var awake] && awake == sleeper.Info.mUserIdx)
                sleeper.UserStatus = (byte)HUNTERSTATUS.FREE;
            // Somebody free belongs further up, so the screen sorts again, unless it is gone by
            // now.
            if (screen != null) screen.Send("resortHunterList");
        });
    }
}
