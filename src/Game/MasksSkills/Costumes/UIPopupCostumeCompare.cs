using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>What the hero is worth in the worn costume, and what he would be in another one.</summary>
public sealed class UIPopupCostumeCompare : UICharacterDetailInfo
{
    Label _leftMaskLabel = null!, _rightMaskLabel = null!;

    /// <summary>Takes the worn costume and the other one.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        var (worn, other) = ((CostumeData)paramList[0], (CostumeData)paramList[1]);
        (_leftMaskLabel.Text, _rightMaskLabel.Text) = (Words.Of(worn.StringIndex), Words.Of(other.StringIndex));
        CompareWith(costumeID: other.Index);
        return true;
    }
}
