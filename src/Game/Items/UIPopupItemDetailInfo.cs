/*
 * Shows one item of the bag and passes the player's taps on to other screens. Init keeps the item
 * and Draw fills the popup from it; jewels get extra parts that other kinds hide. Locking goes
 * through the item manager, after which the buttons are set again and the inventory is told to
 * redraw its list. Selling opens a popup of its own, and equipping only lights an arrow in the
 * jewel screen.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Tells about an item of the bag that isn't equipment, and sells it.</summary>
public sealed class UIPopupItemDetailInfo : BasePopup
{
    Button _btnLock = null!, _btnUnlock = null!, _btnEnhance = null!, _btnUpgrade = null!,
        _btnSell = null!, _btnEquip = null!;
    UIBaseItemIconInfo _itemIconInfo = null!;
    Label _lblEnhanceLevel = null!, _desc = null!;
    ProgressBar _progressEnhanceExp = null!;
    UIGameAbilitySimpleInfo _mainAbilityInfos = null!;
    /// <summary>
    /// Set by Init, which must run before ItemIdx or a button's handler is used.
    /// </summary>
    BaseItem_Client _baseItemClient = null!;

    public long ItemIdx => _baseItemClient.ItemIdx;
    bool IsJewel => _baseItemClient.ItemType == ITEMTYPE.JEWEL;

    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        _baseItemClient = (BaseItem_Client)paramList[0];
        Draw();
        return true;
    }

    void Draw()
    {
        _itemIconInfo.InitByIID(_baseItemClient.ItemIdx, false, true);
        foreach (var jewelPart in (ReadOnlySpan<Component>)[_lblEnhanceLevel, _progressEnhanceExp, _mainAbilityInfos,
            _btnEnhance, _btnUpgrade, _btnEquip])
            jewelPart.Show(IsJewel);
        _desc.Text = DataMgr.Inst.GetStringDescData(_baseItemClient.ItemID) ?? "";
        ShowLock(IsJewel);
        // A locked item can't be sold, nor one whose own data forbids it.
        _btnSell.Interactive = !_baseItemClient.IsLock && _baseItemClient.IsSell;
    }

    void ShowLock(bool canLock)
    {
        _btnLock.Show(canLock && _baseItemClient.IsLock);
        _btnUnlock.Show(canLock && !_baseItemClient.IsLock);
    }

    public void OnClick_Lock() => Lock(true);
    public void OnClick_Unlock() => Lock(false);

    void Lock(bool locked)
    {
        // When the manager returns false, the buttons and the inventory's list stay as they were.
        if (!GameMgr.Inst.UserInfo.GetItemMgr().Lock(_baseItemClient, locked)) return;
        ShowLock(true);
        if (!_baseItemClient.IsEquipped) _btnSell.Interactive = !_baseItemClient.IsLock;
        LobbyMgr.Inst.SendMessageToPopup(nameof(UIPopupInventory), "refreshItemListUI");
    }

    public void OnClick_Sell()
    {
        if (!_baseItemClient.IsLock) LobbyMgr.Inst.Enter(nameof(UIPopupItemSell), [_baseItemClient]);
    }
    /// <summary>
    /// Nothing is equipped here: the arrow is shown, and OnClosePopup takes it away again.
    /// </summary>
    public void OnClick_Equip() { if (IsJewel) ShowArrow(true); }
    public void OnClick_Enhance() { }
    public void OnClick_Upgrade() { }

    public override void OnClosePopup()
    {
        ShowArrow(false);
        base.OnClosePopup();
    }

    /// <summary>
    /// Popup and method are named by strings, so the compiler won't notice when either is renamed.
    /// </summary>
    static void ShowArrow(bool show) =>
        LobbyMgr.Inst.SendMessageToPopup("UIPopupJewelItemEquipment", "showArrowUI", show);
}
