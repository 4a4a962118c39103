using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>A player from close by: the hero as he stands there, what he wears and how strong that makes him.</summary>
public sealed class UIPopupUserDetailInfo : BasePopup
{
    const int Right = 1, Left = -1, Inset = 5;

    ManneguinChar _skinPreviewChar = null!;
    UIGameMaskItemIconInfo _maskIconInfo = null!;
    Label _labelNameAndLevel = null!, _labelAP = null!, _labelDP = null!, _labelHP = null!;
    UIEquipmentSlotList _equipSlotList = null!;
    Button _btnCompare = null!;
    /// <summary>Null for the player himself.</summary>
    OtherUserPresetInfo? _otherUserPresetInfo;
    List<EquipItem_Client> _otherUserEquipItemClientList = [];

    static UserInfo Player => GameMgr.Inst.UserInfo;

    /// <summary>Asks the server who somebody is, and shows him. A refusal is told.</summary>
    public static void ShowPlayer(long userIdx)
    {
        var who = NetModule.General_GetOtherUserInfo(userIdx);
        if (NetModule.CheckResult(who)) LobbyMgr.Inst.Enter(nameof(UIPopupUserDetailInfo), [who!.mOtherUserInfo]);
    }

    /// <summary>
    /// Takes the loadout of another player as the server sends it; nothing, or null, shows the player himself.
    /// </summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        _otherUserPresetInfo = paramList is [var other, ..] ? (OtherUserPresetInfo?)other : null;
        return _otherUserPresetInfo is null ? ShowOwn() : ShowOther(_otherUserPresetInfo);
    }

    bool ShowOther(OtherUserPresetInfo other)
    {
        if (ItemMgr.GetOtherUserCharProp(other) is not { } power) return false;
        _otherUserEquipItemClientList = ItemMgr.PiecesOf(other.mListEquip);
        _equipSlotList.Init(_otherUserEquipItemClientList, power.CharClass, onClick_ItemIcon);
        Show(other, power);
        return true;
    }

    bool ShowOwn()
    {
        ItemMgr.ApplyEquippedItemsToCharProp();
        _otherUserEquipItemClientList = [];
        _equipSlotList.InitByInven(Player.ActiveCharacterClass, onClick_ItemIcon);
        Show(Player.Loadout, Player.ActiveCharacterSlot!.CharProp!);
        return true;
    }

    void Show(OtherUserPresetInfo player, CharacterProperty power)
    {
        _labelNameAndLevel.Text = GameUIMgr.Inst.GetStringUserInfoByLevel("Lv.", $"{player.mLevel}", player.mUserName);
        _skinPreviewChar.InitByPreset(player);
        _maskIconInfo.SetIconAsEmpty();
        _maskIconInfo.InitByMaskID(player.mMaskID);
        if (DataMgr.Inst.GetMaskItemData(player.mMaskID) is { } mask)
            _maskIconInfo.SetItemName(Words.Of(mask.StringIndex));
        _labelAP.Text = GlobalFunction.ChangeAbilityToString(ABILITY.INC_ATTACK,
            power.GetAttackPower(false, false, false));
        _labelDP.Text = GlobalFunction.ChangeAbilityToString(ABILITY.INC_ARMOR,
            power.GetBaseArmorPower(false, false, false));
        _labelHP.Text = GlobalFunction.ChangeAbilityToString(ABILITY.INC_LIFE, power.GetLife());
        _btnCompare.Interactive = _otherUserPresetInfo is not null;
    }

    void onClick_ItemIcon(long itemIdx, int itemID)
    {
        var item = _otherUserPresetInfo is null ? Player.GetItemMgr().GetEquipItemByItemIdx(itemIdx)
            : _otherUserEquipItemClientList.Find(worn => worn.ItemIdx == itemIdx);
        if (item is not null) ShowDetail(nameof(UIPopupEquipItemSimpleInfo), Right, Inset, item);
    }

    /// <summary>A mask has grown.</summary>
    void refreshMaskInfoToChild()
    {
        if (_otherUserPresetInfo is null) ShowOwn();
        SendMessageToChildAll("refreshUI");
    }

    void OnClick_Mask()
    {
        if (_otherUserPresetInfo is not { mMaskID: var worn })
        {
            if (Player.GetItemMgr().GetMaskItemByID(Player.UsingPresetInfo!.mMaskID) is { } own)
                ShowDetail(nameof(UIPopupMaskItemInfo), Left, 0, own, true, true);
        }
        else if (DataMgr.Inst.GetMaskItemData(worn) is { } row)
            ShowDetail(nameof(UIPopupMaskItemInfo), Left, 0,
                new MaskItem_Client { ItemData = row, MaskID = worn, MaskPieceCount = -1 }, false, false);
    }

    /// <summary>One thing at a time: the next takes the place of the last.</summary>
    void ShowDetail(string popup, int side, int inset, params object?[] parameters)
    {
        CloseChildPopupAll();
        LobbyMgr.Inst.OpenUIPopupAsChild(this, popup, side, inset, 0, parameters!);
    }

    void OnClick_Compare() => LobbyMgr.Inst.Enter(nameof(UIPopupUserCompare), [_otherUserPresetInfo!]);
}
