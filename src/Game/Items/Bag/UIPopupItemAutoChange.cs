using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>Puts better equipment on, and shows what that has changed.</summary>
public sealed class UIPopupItemAutoChange : BasePopup
{
    const int NothingBetter = 108091;

    /// <summary>One for each part of the body.</summary>
    UIGameItemSimpleIconInfo[] _itemIcons = [];
    UIGameAbilitySimpleInfo _offenceInfo = null!, _defenceInfo = null!, _lifeInfo = null!;
    float _prevOffence, _prevDefence, _prevLife;

    static ItemMgr Bag => GameMgr.Inst.UserInfo.GetItemMgr();
    static CharacterProperty Hero => GameMgr.Inst.UserInfo.ActiveCharacterSlot!.CharProp!;

    /// <summary>Wears the pieces whose indices it is given; without any parameter, the strongest equipment.
    /// Refuses when nothing changes.</summary>
    public override bool Init(object[] paramList)
    {
        (_isFakePage, _isFilledOnce) = (false, true);
        (_prevOffence, _prevDefence, _prevLife) =
            (Hero.GetAttackPower(false, false, false), Hero.GetBaseArmorPower(false, false, false), Hero.GetLife());
        var pieces = paramList is [var chosen, ..] ? ((List<long>?)chosen ?? []).Select(Bag.GetEquipItemByItemIdx)
            : Bag.StrongestEquipment();
        if (!Wear(pieces)) return false;
        AudioMgr.Inst.PlayOnScreen("equip");
        _offenceInfo.InitWithComparisonDiffInfo(ABILITY.INC_ATTACK, _prevOffence,
            Hero.GetAttackPower(false, false, false));
        _defenceInfo.InitWithComparisonDiffInfo(ABILITY.INC_ARMOR, _prevDefence,
            Hero.GetBaseArmorPower(false, false, false));
        _lifeInfo.InitWithComparisonDiffInfo(ABILITY.INC_LIFE, _prevLife, Hero.GetLife());
        return true;
    }

    /// <summary>False when nothing has changed, and the player knows why. Where a piece stays,
    /// the icon shows only the part.</summary>
    bool Wear(IEnumerable<EquipItem_Client?> pieces)
    {
        for (int part = 0; part < _itemIcons.Length; part++)
        {
            _itemIcons[part].InitEmpty();
            _itemIcons[part].SetIconAsItem("main", $"icon_item_0{part + 1}", 0);
        }
        bool changed = false;
        foreach (var piece in pieces)
        {
            if (piece is null or { IsEquipped: true }) continue;
            if (!findBatterItem(piece.ItemData.MinorParts, piece)) return changed;
            changed = true;
        }
        if (!changed) GameUIMgr.Inst.Refuse(NothingBetter);
        return changed;
    }

    /// <summary>Puts a piece on and shows it; false when the server refuses, which the player has been told.</summary>
    bool findBatterItem(MINORPARTS part, EquipItem_Client piece)
    {
        Bag.EquipEquipment(piece.ItemIdx);
        if (!piece.IsEquipped) return false;
        UIBadgeMgr.Inst.RemoveNewItem(piece.ItemIdx);
        _itemIcons[(int)part].InitByIID(piece.ItemIdx, false, true);
        ItemMgr.ApplyEquippedItemsToCharProp();
        return true;
    }

    public void OnClick_Confirm() => OnClick_Exit();

    /// <summary>The pieces are on already, however the popup is closed.</summary>
    public override void OnClick_Exit()
    {
        LobbyMgr.Inst.SendMessageToPopup(nameof(UIPopupInventory), "refreshUI");
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onRefreshNewBadge");
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onConfirmAutoEquip");
        base.OnClick_Exit();
    }
}
