namespace Brightmere.Game;

/// <summary>After a lost battle: the screens that make a hero stronger.</summary>
public sealed class UIPopupInspect : BasePopup
{
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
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
