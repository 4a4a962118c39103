using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>What the interfaces of both kinds of battle share: the special skills,
/// and the switches by which the character fights by itself.</summary>
public abstract class BattleLayout : Component
{
    public UISpecialSkillButton[] SkillButtons = [];
    public UIStick Stick = null!;
    Node _goAutoBattle = null!, _goAutoBattleOn = null!, _goAutoSkill = null!, _goAutoSkillOn = null!;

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
        GlobalFunction.SetPrefsBool(InGameUIHandler.GetPrefsKeyByAutoSkill(), isOn);
    }

    void OnPressAutoBattle()
    {
        var main = InGameMain.Inst;
        if (!main.IsGameStart || main.GamePlayer is not { } player
            || GlobalFunction.IsStatus(player.CurStatus, STATUS.SPAWN))
            return;
        OnAutoBattle(!StageMgr.Inst.IsAutoBattleOn);
        player.AIRun(StageMgr.Inst.IsAutoBattleOn, false);
    }

    void OnPressAutoSkill() { if (InGameMain.Inst.IsGameStart) OnAutoSkill(!StageMgr.Inst.IsAutoSkillOn); }
}
