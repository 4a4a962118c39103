using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>What a piece of the album could be like, at its best level. Its values are drawn anew as often as
/// one likes.</summary>
public sealed class UIPopupAlbumEquipSimpleInfo : BasePopup
{
    UIGameItemIconInfo _equipItemIconInfo = null!;
    UIGameAbilityContainer _abilityContainer = null!;
    UIGameSetItemAbilityInfo _setAbilityContainer = null!;
    /// <summary>A sample that nobody holds.</summary>
    EquipItem_Client? _equipItemClient;

    /// <summary>Takes the sample.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        _equipItemClient = (EquipItem_Client?)paramList[0];
        if (_equipItemClient is null) return false;
        refreshUI();
        return true;
    }

    void refreshUI()
    {
        var item = _equipItemClient!;
        _equipItemIconInfo.InitByDataID(item.ItemID, false, false);
        _equipItemIconInfo.SetEnhanceLevel(item.EnhanceMaxLevel, false);
        EquipmentView.ShowAbilities(item, _abilityContainer);
        EquipmentView.ShowSet(item, _setAbilityContainer);
    }

    public void OnClick_ShowOtherOption()
    {
        if (_equipItemClient is not { } item) return;
        ItemMgr.MakeEquipItemInRandomValue(item);
        refreshUI();
    }
}
