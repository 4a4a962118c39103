/*
 * Runs one chest slot, from the countdown to the handing over of the reward. Init sets the state,
 * ShowLook draws it, and invokeTimeCountDown turns a waiting chest into a ready one. A click
 * passes through OnClick_Select and CheckRoom to netModuleChestboxOpen, which ends a remaining
 * wait with Unlock and then calls Open. When the effect is over, onResultEffect gives the reward
 * to the UIChestbox and empties the slot. The static _onClick_select is shared by the slots, so
 * that one chest opens at a time.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>A slot in which a chest opens by itself.</summary>
public sealed class UIChestboxItem : Component
{
    internal const int Empty = 0, Normal = 1, Rare = 2, Locked = 99;
    const int OpenNow = 112205, MoreWithVip = 112210;

    /// <summary>A chest is being opened, in whichever slot.</summary>
    static bool _onClick_select;

    int _boxType, _ruby;
    byte _slotNum;
    float _remainTime;
    /// <summary>
    /// The clock's reading when _remainTime was set. TimeLeft is worked out from both, so Init sets
    /// them together.
    /// </summary>
    double _saveRemainRealTime;
    /// <summary>The chest isn't open yet.</summary>
    bool _showRemainTime;
    float _delayBoxOpenTime = .3f;
    Res_Chestbox_Open? _resBaseOpen;
    UIChestbox _parentUI = null!;

    Node _goEmpty = null!, _goRemainTime = null!, _goCost = null!, _goConfirm = null!, _goOpenEffect = null!;
    Sprite _sprLock = null!, _sprBox = null!;
    Label _lblRemainTime = null!;
    ExUIEffect? _effectNormal, _effectRare;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    float TimeLeft => Util.GetRemainTimeByRealTime(_remainTime, _saveRemainRealTime);
    public bool IsRemainTime => TimeLeft > 0;
    public bool IsEmpty => _boxType == Empty;

    /// <summary>An opening that was broken off holds nobody up.</summary>
    internal static void Release() => _onClick_select = false;

    /// <summary>
    /// Also called on a slot in use, when a chest is put into it. Effects and countdown of the
    /// former content are therefore stopped first.
    /// </summary>
    public void Init(UIChestbox parent, int boxType, byte slotNum, int remainTime, int ruby)
    {
        (_parentUI, _boxType, _slotNum) = (parent, boxType, slotNum);
        (_remainTime, _saveRemainRealTime, _ruby) = (remainTime, Clock.RealTime, ruby);
        if (_effectNormal != null) _effectNormal.Stop();
        if (_effectRare != null) _effectRare.Stop();
        CancelCalls(nameof(invokeTimeCountDown));
        // Empty and locked slots need no countdown. _showRemainTime may keep an old value here,
        // which ShowLook ignores for them.
        if (boxType is not (Normal or Rare)) { ShowLook(); return; }
        _showRemainTime = _remainTime > 0;
        ShowLook();
        if (_showRemainTime) CallRepeating(nameof(invokeTimeCountDown), 0, 1);
    }

    /// <summary>
    /// Draws the slot from _boxType and _showRemainTime, so it must be called after either changes.
    /// A rare chest that still waits gets "chest_good" and its time; once ready, it gets
    /// "chest_open" and the confirm node.
    /// </summary>
    void ShowLook()
    {
        bool holds = _boxType is Normal or Rare, running = holds && _showRemainTime, open = holds && !running;
        _goEmpty.SetActive(!holds);
        _sprLock.Node.SetActive(_boxType == Locked);
        _sprBox.Node.SetActive(holds);
        _sprBox.Art = _boxType == Rare ? open ? "chest_open" : "chest_good" : open ? "chest_open_bad" : "chest_bad";
        _goRemainTime.SetActive(running);
        _goCost.SetActive(running);
        _goConfirm.SetActive(open);
        _goOpenEffect.SetActive(open);
        _lblRemainTime.Text = running ? GameUIMgr.Inst.GetStringRemainTime(MathF.Max(0, TimeLeft)) : "";
    }

    void invokeTimeCountDown()
    {
        if (!_showRemainTime) return;
        // The first tick that finds no time left makes the chest ready, and ShowReady ends the
        // ticking.
        if (IsRemainTime) _lblRemainTime.Text = GameUIMgr.Inst.GetStringRemainTime(TimeLeft); else ShowReady();
    }

    void ShowReady()
    {
        _showRemainTime = false;
        CancelCalls(nameof(invokeTimeCountDown));
        ShowLook();
    }

    void OnClick_Select()
    {
        // A locked slot answers even while another chest opens. A waiting chest asks the player
        // first, a ready one goes straight on.
        if (_boxType == Locked) GameUIMgr.Inst.Refuse(MoreWithVip);
        else if (_boxType == Empty || _onClick_select) return;
        else if (_showRemainTime) GameUIMgr.Inst.ShowMsgBoxAds(OpenNow, GameUIMgr.OnYes(CheckRoom));
        else CheckRoom();
    }

    /// <summary>Nothing of a chest is lost because bag or purse are full.</summary>
    void CheckRoom()
    {
        if (Player.GetItemMgr().CheckInventoryFull()) return;
        // When the check returns true, Go is left to the callback; otherwise it runs here.
        if (!GlobalFunction.CheckFullGoodsByContentAction(GameUIMgr.OnYes(Go), REWARDTYPE.GOLD, REWARDTYPE.RUBY)) Go();

        // _showRemainTime is read only when Go runs, so a chest that became ready while a question
        // stood open needs no ad.
        void Go() { if (_showRemainTime) RewardedAds.Inst.Watch(netModuleChestboxOpen); else netModuleChestboxOpen(); }
    }

    void netModuleChestboxOpen()
    {
        // Asked again because a question or an ad may have passed since the click, and another
        // slot may have begun. After a success the flag stays set until onResultEffect clears it.
        if (_onClick_select) return;
        _onClick_select = true;
        if (!Unlock() || !Open()) _onClick_select = false;
    }

    /// <summary>Ends the wait. From then on the chest stays ready, even if it can't be opened at once.</summary>
    bool Unlock()
    {
        if (!_showRemainTime) return true;
        var reply = NetModule.Chestbox_CompleteImmediately(_slotNum);
        if (!NetModule.CheckResult(reply)) return false;
        Player.Ruby = reply!.mRemainRuby;
        // The look is left as it is: ShowReady draws it at once if Open fails, or else LiftLid
        // does after its delay.
        _remainTime = 0;
        _showRemainTime = false;
        return true;
    }

    bool Open()
    {
        _resBaseOpen = NetModule.Chestbox_Open(_slotNum);
        if (!NetModule.CheckResult(_resBaseOpen)) { ShowReady(); return false; }
        // Must come before the effect: without one, onResultEffect runs at once and sends the
        // matching onCompleteOpeningBox.
        _parentUI.Node.Send("onStartOpeningBox");
        StartRoutine(LiftLid());
        var effect = _boxType == Rare ? _effectRare : _effectNormal;
        if (effect != null) effect.Play(onResultEffect); else onResultEffect();
        return true;
    }

    IEnumerator<Wait> LiftLid()
    {
        yield return Wait.Seconds(_delayBoxOpenTime);
        // The effect may end before the delay does; then the slot is already empty and has no lid
        // to show.
        if (!IsEmpty) ShowReady();
    }

    void onResultEffect()
    {
        // The type is handed over before it is set to Empty, and the guide message follows after
        // that, because it looks for empty slots.
        _parentUI.ShowRewardPanel(_boxType, _resBaseOpen!);
        _boxType = Empty;
        ShowLook();
        _onClick_select = false;
        _parentUI.Node.Send("onUpdateGuideMsg");
        _parentUI.Node.Send("onCompleteOpeningBox");
    }

    protected override void OnDisable() => CancelCalls(nameof(invokeTimeCountDown));
}
