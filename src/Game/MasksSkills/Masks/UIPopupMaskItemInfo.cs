/*
 * Shows a mask's level, shards and abilities, and offers to enhance or wear it. Init reads the
 * arguments and fills the window through refreshUI, which a parent can call again by name. Wearing
 * goes to the server first, then into preset, slot and hero values, and at last to the parent
 * popup. While the window is open the mask page's costume button is hidden; leaving brings it back
 * and takes off what was tried on.
 */
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A mask, one's own or another player's, with what can be done with it.</summary>
public class UIPopupMaskItemInfo : BasePopup
{
    const int OpenedBy = 103170;

    protected MaskItem_Client _maskItemClient = null!;
    bool _isMine, _isShowEquip;
    UIGameMaskItemIconInfo icon = null!;
    Label level = null!, shardCount = null!;
    /// <summary>Says of a mask that nobody owns yet how it is won.</summary>
    Label? howToOpen;
    Engine.Node shardGroup = null!;
    Sprite shard = null!;
    UIGameAbilityContainer abilities = null!;
    Button? btnEnhance, btnWear;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    /// <summary>Takes the mask, and then whether it is the player's own and whether it can be worn.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        _maskItemClient = (MaskItem_Client)paramList[0];
        // Missing arguments differ in their defaults: a mask passed alone counts as another's, yet
        // can be worn.
        _isMine = paramList.Length > 1 && (bool)paramList[1];
        _isShowEquip = paramList.Length <= 2 || (bool)paramList[2];
        ShowCostumeButton(false);
        refreshUI();
        return base.Init(paramList);
    }

    /// <summary>
    /// UIPopupMask sends this name to its children; the work lies in subRefreshUI so that a derived
    /// card can add to it.
    /// </summary>
    void refreshUI() => subRefreshUI();

    protected virtual void subRefreshUI()
    {
        var (mask, row) = (_maskItemClient, _maskItemClient.ItemData);
        bool highest = mask.EnhanceLevel >= mask.EnhanceMaxLevel;
        icon.Init(this, mask, null, false, false, _isMine);
        level.Text = Words.Level($"{mask.EnhanceLevel}/{mask.EnhanceMaxLevel}");
        shardGroup.SetActive(_isMine);
        if (DataMgr.Inst.GetMaterialItemData(row.MaterialIndex) is { } piece)
            GameUIMgr.Inst.SetItemIcon(piece.AtlasName, piece.ResourceName, shard);
        // At the highest level there is no further need to show, so 12 shards read 12/-; below it,
        // 3 of 5 read 3/5.
        shardCount.Text = highest ? $"{mask.MaskPieceCount}/-" : $"{mask.MaskPieceCount}/{row.NoOfMaterial}";
        howToOpen.Show(mask.IsLock);
        howToOpen.Write(Words.Format(OpenedBy, row.NoOfMaterial, mask.MaskPieceCount));
        abilities.Init();
        for (int i = 0; i < row.StructMAINABILITYGROUP.Length; i++)
            abilities.SetMainAbility(i, row.StructMAINABILITYGROUP[i].MainAbility_Type,
                row.StructMAINABILITYGROUP[i].MainAbility_Value, false);
        abilities.SetFixedSubAbility(0, row.StructSUBABILITYGROUP.SubAbility_Type,
            row.StructSUBABILITYGROUP.SubAbility_Value, false);
        abilities.Sort();
        btnEnhance.Show(_isMine && !highest);
        btnWear.Show(_isShowEquip);
    }

    public void OnClick_Enhance() => LobbyMgr.Inst.Enter(nameof(UIPopupMaskItemEnhance), [_maskItemClient]);

    public void OnClick_Equip()
    {
        if (Player.UsingPresetInfo is not { } preset) return;
        var reply = NetModule.Preset_InstallMask(_maskItemClient.ItemID, preset.mPresetID);
        if (!NetModule.CheckResult(reply)) return;
        // The id from the answer is stored, not the one asked for. It must be in the slot before
        // OnClick_Exit, because TakeOff makes the mask page dress the hero from there.
        preset.mMaskID = reply!.mMaskID;
        if (Player.ActiveCharacterSlot is { } slot) slot.Info.mUseMaskID = reply.mMaskID;
        ItemMgr.ApplyEquippedItemsToCharProp();
        // Kept in hand because it is still needed after this window has closed. The parent then
        // redraws badge and list and closes its other cards, the one of the formerly worn mask
        // among them.
        var parent = ParentPopup;
        OnClick_Exit();
        if (parent == null) return;
        parent.Node.Send("refreshCurMaskInfo");
        parent.Node.Send("refreshMaskList");
        parent.CloseChildPopupAll();
    }

    /// <summary>
    /// The window can be opened without the mask page, and then there is no button to switch.
    /// </summary>
    static void ShowCostumeButton(bool shown)
    {
        if (LobbyMgr.Inst.IsShowUIPopupBy(nameof(UIPopupMask)))
            LobbyMgr.Inst.SendMessageToPopup(nameof(UIPopupMask), "SetCostumeButton", shown);
    }

    /// <summary>What was tried on comes off again.</summary>
    protected virtual void TakeOff() { if (ParentPopup != null) ParentPopup.Node.Send("selectedMaskItem", -1); }

    public override void OnClick_Exit()
    {
        TakeOff();
        ShowCostumeButton(true);
        base.OnClick_Exit();
    }
}
