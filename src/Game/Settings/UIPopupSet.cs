using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The settings: the player's rank and portrait frame, sound and device, the account, and notifications.
/// What is changed counts at once.</summary>
public sealed partial class UIPopupSet : BasePopup
{
    const string SampleSound = "Sound/UI/item_get";
    /// <summary>Frames are thousands in a portrait's number, faces the rest.</summary>
    const int FrameStep = 1000;
    const float VolumeStep = .1f;

    Node _goPnlCharacter = null!, _goPnlNormal = null!, _goPnlGameInfo = null!, _goPnlAlarm = null!;
    Label _lblVIPExp = null!;
    ProgressBar _sliderVIPExp = null!;
    UIVIPLevelSimpleInfo _vipLevelInfo = null!;
    UIDraggableRecyclePanel _frameListPanel = null!;
    readonly List<FaceData> _listFrames = [];
    Slider _sliderBGM = null!, _sliderEFM = null!;
    Toggle _toggleSleepTimeout = null!, _toggleVibrate = null!;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    static int Badge => Player.ActiveCharacterSlot?.Info.mBadgeID ?? 0;

    public override bool Init(object[] paramList)
    {
        bool opens = false;
        CrashReportToolWrapper.Guarded(() =>
        {
            _isFakePage = false;
            refreshCharacterTab();
            (_sliderBGM.Value, _sliderEFM.Value) = (AudioMgr.Inst.BGMVolume, AudioMgr.Inst.EFMVolume);
            _toggleSleepTimeout.SetQuietly(GlobalFunction.GetPrefsBool(GameSetting.SleepKey, true));
            GameSetting.ShowVibration(_toggleVibrate);
            ShowGameInfo();
            initPush();
            opens = true;
        });
        return opens;
    }

    void OnToggle_TabCharacter(bool val) => _goPnlCharacter.SetActive(val);
    void OnToggle_TabNormal(bool val) => _goPnlNormal.SetActive(val);
    void OnToggle_TabGameInfo(bool val) => _goPnlGameInfo.SetActive(val);
    void OnToggle_TabAlram(bool val) => _goPnlAlarm.SetActive(val);

    public override void OnClick_Exit()
    {
        if (_uiCredit.Node.ActiveInHierarchy) OnClick_ExitCredit(); else base.OnClick_Exit();
    }

    // ---- the player's rank and portrait

    void refreshCharacterTab()
    {
        var data = DataMgr.Inst;
        int level = Player.VIPLevel;
        var rank = data.GetVIPData(level);
        _listFrames.Clear();
        _vipLevelInfo.Init(rank);
        if (rank is null)
        {
            (_lblVIPExp.Text, _sliderVIPExp.Value) = ("", 0);
            _frameListPanel.RemoveAll();
            return;
        }
        int have = Player.VIPExp - rank.Accumulate_VIPEXP;
        if (level >= GlobalConst.VIPMaxLevel) (_lblVIPExp.Text, _sliderVIPExp.Value) = (have.ToString(), 1);
        else
        {
            int need = data.GetVIPData(level + 1) is { } next ? next.Accumulate_VIPEXP - rank.Accumulate_VIPEXP : 1;
            (_lblVIPExp.Text, _sliderVIPExp.Value) = ($"{have}/{need}", (float)have / need);
        }
        _listFrames.AddRange(data.GetFaceDataBy(FACECATEGORY.FRAME, FACEREWARDTYPE.NORMAL, CHARACTERCLASS.COMMON));
        _frameListPanel.Init(_listFrames.Count, delegateFrameInfo, null);
    }

    void delegateFrameInfo(UIListItem item, int index)
    {
        if (index < 0 || index >= _listFrames.Count || item.Target == null
            || item.Target.GetComponent<UIGameFrameSimpleInfo>() is not { } cell)
            return;
        var frame = _listFrames[index];
        string opener = DataMgr.Inst.GetVIPDataByFrameIndex(frame.Index) is { } rank ? Words.Of(rank.StringIndex) : "";
        bool chosen = frame.Index == Badge / FrameStep * FrameStep;
        cell.Node.SetActive(true);
        cell.Init(Node, frame.Index, frame.ResourceName, Words.Of(frame.StringIndex),
            chosen || Player.PC_Frame >= frame.Index, chosen, opener);
    }

    /// <summary>A frame of the list was tapped.</summary>
    void selectFrameSimpleInfo(int index)
    {
        if (index == Badge / FrameStep * FrameStep || Player.ActiveCharacterSlot is not { } hero) return;
        int face = Badge % FrameStep;
        var reply = NetModule.SetBadgeID(index, face);
        if (!NetModule.CheckResult(reply)) return;
        // the account has one for all its heroes
        foreach (var each in Player.CharacterList) each.Info.mBadgeID = index + face;
        LobbyMgr.Inst.SendMessageToPage(nameof(UICity), "onRefreshFrameInfo");
        _frameListPanel.Refresh();
    }

    void OnClick_VIPLevelList() => LobbyMgr.Inst.Enter(nameof(UIPopupVIPLevel), []);
    void OnClick_CharacterChange() => LobbyMgr.Inst.AskSelectClass();

    // ---- sound and device

    void ChangeValueBGM(float bgmValue) { if (GameMgr.Inst.Initialized) AudioMgr.Inst.BGMVolume = bgmValue; }
    void ChangeValueEFM(float efmValue) { if (GameMgr.Inst.Initialized) AudioMgr.Inst.EFMVolume = efmValue; }
    void OnClick_BGMPlus() => _sliderBGM.Value += VolumeStep;
    void OnClick_BGMMinus() => _sliderBGM.Value -= VolumeStep;
    void OnClick_EFMPlus() => StepEffects(VolumeStep);
    void OnClick_EFMMinus() => StepEffects(-VolumeStep);

    /// <summary>The new volume is heard at once.</summary>
    void StepEffects(float by)
    {
        _sliderEFM.Value += by;
        AudioMgr.Inst.EFMPlay(SampleSound, ".wav", 1);
    }

    void OnToggle_SleepTimeout()
    {
        Flip(_toggleSleepTimeout, GameSetting.SleepKey);
        GameMgr.Inst.GameSetting.SleepTimeout();
    }

    void OnToggle_Vibrate()
    {
        if (GameMgr.Inst.GameSetting.IsVibrate = Flip(_toggleVibrate, GameSetting.VibrateKey)) Device.Current.Vibrate();
    }

    static bool Flip(Toggle toggle, string key)
    {
        bool now = !GlobalFunction.GetPrefsBool(key, true);
        toggle.SetQuietly(now);
        GlobalFunction.SetPrefsBool(key, now);
        return now;
    }
}
