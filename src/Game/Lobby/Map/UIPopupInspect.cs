namespace Brightmere.Game;

/// <summary>After a lost battle: the screens that make a hero stronger.</summary>
public sealed class UIPopupInspect : BasePopup
{
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        return true;
    }

    static void Open(string popup)
    {
        if (LobbyMgr.Inst.IsShowUIPopupBy(popup)) LobbyMgr.Inst.CloseUIPopup(popup);
        LobbyMgr.Inst.Enter(popup, []);
    }

    void OnClick_Inventory() => Open(nameof(UIPopupInventory));
    void OnClick_Mask() => Open("UIPopupMask");
    void OnClick_Skill() => Open("UIPopupSkill");
    void OnClick_Shop() => Open(nameof(UIPopupShop));

    public override void OnClick_Exit()
    {
        base.OnClick_Exit();
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onConfirmInspect");
    }
}
