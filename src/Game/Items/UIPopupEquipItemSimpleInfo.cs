using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Tells all about a piece of equipment, and lets nothing be done with it: a popup after its growth,
/// and a tooltip anywhere.</summary>
public sealed class UIPopupEquipItemSimpleInfo : BasePopup
{
    UIBaseItemIconInfo _equipItemIconInfo = null!;
    Label? _lblEnhanceLevel, _lblEnhaceExpRate;
    ProgressBar? _progressEnhanceExp;
    UIGameAbilityContainer _abilityContainer = null!;
    UIGameSetItemAbilityInfo _setAbilityContainer = null!;
    EquipItem_Client? _equipItemClient;

    /// <summary>Takes the piece.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        _equipItemClient = (EquipItem_Client?)paramList[0];
        if (_equipItemClient is null) return false;
        refreshUI();
        return true;
    }

    public void refreshUI()
    {
        var item = _equipItemClient!;
        showEquipItem(item);
        EquipmentView.ShowLevel(item, _lblEnhanceLevel, _progressEnhanceExp, _lblEnhaceExpRate);
        EquipmentView.ShowAbilities(item, _abilityContainer);
        EquipmentView.ShowSet(item, _setAbilityContainer);
    }

    void showEquipItem(EquipItem_Client item)
    {
        if (EquipmentView.IsWorn(item)) { _equipItemIconInfo.InitByIID(item.ItemIdx, false, false); return; }
        // the player may not hold it
        var icon = (UIGameItemIconInfo)_equipItemIconInfo;
        icon.InitByDataID(item.ItemID, false, false);
        icon.SetEnhanceLevel(item.EnhanceLevel, item.ItemInfo.mAddReinforce > 0);
        icon.SetReforgeLevel(item.ItemInfo.mReforgeID);
    }

    public void OnClick_Confirm() => Node.SetActive(false);
}
