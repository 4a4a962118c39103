using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>What the interfaces of both kinds of battle share: the special skills,
/// and the switches by which the character fights by itself.</summary>
public abstract class BattleLayout : Component
{
    public UISpecialSkillButton[] SkillButtons = [];
    public UIStick Stick = null!;
    const int SkillsOff = 103016, SkillsOn = 103017;
    const float HintSeconds = 10;
    const string ToldOfSkills = "_AutoSkillTold";

    Node _goAutoBattle = null!, _goAutoBattleOn = null!, _goAutoSkill = null!, _goAutoSkillOn = null!;
    Label _lblAutoSkill = null!;
    /// <summary>Points at the switch for the special skills.</summary>
    Node _goAutoSkillHint = null!;

    // the controls are a template of their own
    protected override void OnCreate()
    {
        SkillButtons = [.. Node.GetComponentsInChildren<UISpecialSkillButton>(includeInactive: true)];
        Stick = Node.GetComponentInChildren<UIStick>(includeInactive: true)!;
        _goAutoBattleOn.SetActive(false);
        _goAutoSkillOn.SetActive(false);
    }

    public void ShowAutoBattle(bool isShow)
    {
        _goAutoBattle.SetActive(isShow);
        if (isShow) return;
        _goAutoBattleOn.SetActive(false);
        StageMgr.Inst.IsAutoBattleOn = false;
        ShowAutoSkill(false);
    }

    public void OnAutoBattle(bool isOn)
    {
        if (isOn) ShowAutoBattle(true);
        _goAutoBattleOn.SetActive(isOn);
        StageMgr.Inst.IsAutoBattleOn = isOn;
        ShowAutoSkill(isOn);
        GlobalFunction.SetPrefsBool(InGameUIHandler.GetPrefsKeyByAutoBattle(), isOn);
    }

    public void ShowAutoSkill(bool isShow) => _goAutoSkill.SetActive(isShow);

    public void OnAutoSkill(bool isOn)
    {
        StageMgr.Inst.IsAutoSkillOn = isOn;
        _goAutoSkillOn.SetActive(isOn);
        _lblAutoSkill.TextId = isOn ? SkillsOn : SkillsOff;
        if (isOn) HideHint(); else if (StageMgr.Inst.IsAutoBattleOn) PointAtSkills();
        GlobalFunction.SetPrefsBool(InGameUIHandler.GetPrefsKeyByAutoSkill(), isOn);
    }

    void OnPressAutoBattle()
    {
        var main = InGameMain.Inst;
        if (!main.IsGameStart || main.GamePlayer is not { } player
            || GlobalFunction.IsStatus(player.CurStatus, STATUS.SPAWN))
            return;
        OnAutoBattle(!StageMgr.Inst.IsAutoBattleOn);
        if (StageMgr.Inst is { IsAutoBattleOn: true, IsAutoSkillOn: false }) PointAtSkills();
        player.AIRun(StageMgr.Inst.IsAutoBattleOn, false);
    }

    /// <summary>Whoever lets his hero fight by himself learns once that this leaves something out.</summary>
    void PointAtSkills()
    {
        string key = PrefsMgr.Inst.getUserName(ToldOfSkills);
        if (GameUIMgr.Inst.IsTutorialing() || key == "" || PrefsMgr.Inst.getPrefsBool(key, false)) return;
        PrefsMgr.Inst.setPrefsBool(key, true);
        _goAutoSkillHint.SetActive(true);
        CallLater(nameof(HideHint), HintSeconds);
    }

    void HideHint() => _goAutoSkillHint.SetActive(false);

    void OnPressAutoSkill() { if (InGameMain.Inst.IsGameStart) OnAutoSkill(!StageMgr.Inst.IsAutoSkillOn); }
}
