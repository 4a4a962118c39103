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

    /// <summary>Wears the pieces whose indices it is given; without any parameter, the best for each part. Refuses when nothing changes.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        (_prevOffence, _prevDefence, _prevLife) = (Hero.GetAttackPower(false, false, false), Hero.GetBaseArmorPower(false, false, false), Hero.GetLife());
        if (Wear(paramList) == 0)
        {
            GameUIMgr.Inst.ShowMessageBox(NothingBetter, MODAL_TYPE.OK, null, false);
            return false;
        }
        _offenceInfo.InitWithComparisonDiffInfo(ABILITY.INC_ATTACK, _prevOffence, Hero.GetAttackPower(false, false, false));
        _defenceInfo.InitWithComparisonDiffInfo(ABILITY.INC_ARMOR, _prevDefence, Hero.GetBaseArmorPower(false, false, false));
        _lifeInfo.InitWithComparisonDiffInfo(ABILITY.INC_LIFE, _prevLife, Hero.GetLife());
        return true;
    }

    /// <summary>Answers the number of pieces put on.</summary>
    int Wear(object[] paramList)
    {
        int changes = 0;
        for (var part = MINORPARTS.WEAPON; (int)part < _itemIcons.Length; part++)
            changes += findBatterItem(part, paramList.Length == 0 ? Bag.GetBatterEquipItem(part) : null);
        if (paramList is [List<long> chosen, ..])
            foreach (long itemIdx in chosen) if (Bag.GetEquipItemByItemIdx(itemIdx) is { } piece) changes += findBatterItem(piece.ItemData.MinorParts, piece);
        return changes;
    }

    /// <summary>Answers 1 for a piece that was put on. Where nothing changes, the icon shows only the part.</summary>
    int findBatterItem(MINORPARTS part, EquipItem_Client? piece)
    {
        var icon = _itemIcons[(int)part];
        if (piece is null || piece.IsEquipped)
        {
            icon.InitEmpty();
            icon.SetIconAsItem("main", $"icon_item_0{(int)part + 1}", 0);
            return 0;
        }
        Bag.EquipEquipment(piece.ItemIdx);
        UIBadgeMgr.Inst.RemoveNewItem(piece.ItemIdx);
        icon.InitByIID(piece.ItemIdx, false, true);
        ItemMgr.ApplyEquippedItemsToCharProp();
        return 1;
    }

    public void OnClick_Confirm() => OnClick_Exit();

    /// <summary>The pieces are on already, however the popup is closed.</summary>
    public override void OnClick_Exit()
    {
        LobbyMgr.Inst.SendMessageToPopup("UIPopupInventory", "refreshUI");
        LobbyMgr.Inst.SendMessageToPage("UIFieldMapMenu", "onRefreshNewBadge");
        LobbyMgr.Inst.SendMessageToPage("UIFieldMapMenu", "onConfirmAutoEquip");
        base.OnClick_Exit();
    }
}
