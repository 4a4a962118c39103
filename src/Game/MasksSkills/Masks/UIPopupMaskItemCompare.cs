using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>What the hero is worth with the worn mask, and what he would be with another one.</summary>
public sealed class UIPopupMaskItemCompare : UICharacterDetailInfo
{
    Label _leftMaskLabel = null!, _rightMaskLabel = null!;

    /// <summary>Takes the worn mask and the other one.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        var (worn, other) = ((MaskItem_Client)paramList[0], (MaskItem_Client)paramList[1]);
        (_leftMaskLabel.Text, _rightMaskLabel.Text) = (NameOf(worn), NameOf(other));
        CompareWith(maskID: other.ItemID);
        return true;
    }

    static string NameOf(MaskItem_Client mask)
    {
        string name = Words.Of(mask.ItemData.StringIndex);
        return mask.EnhanceLevel >= 1 ? $"{name} + {mask.EnhanceLevel}" : name;
    }
}
