using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>After a lost battle: the switch that would have helped, and screens that make a hero stronger.</summary>
public sealed class UIPopupInspect : BasePopup
{
    const int DressBetter = 5291, SwitchSkillsOn = 103116;

    Label _lblAdvice = null!;

    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        _lblAdvice.TextId = GameMgr.Inst.LostWithoutSkills ? SwitchSkillsOn : DressBetter;
        return true;
    }

    void OnClick_Inventory() => LobbyMgr.Inst.EnterAnew(nameof(UIPopupInventory));
    void OnClick_Mask() => LobbyMgr.Inst.EnterAnew(nameof(UIPopupMask));
    void OnClick_Skill() => LobbyMgr.Inst.EnterAnew(nameof(UIPopupSkill));
    void OnClick_Shop() => LobbyMgr.Inst.EnterAnew(nameof(UIPopupShop));

    public override void OnClick_Exit()
    {
        base.OnClick_Exit();
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onConfirmInspect");
    }
}
