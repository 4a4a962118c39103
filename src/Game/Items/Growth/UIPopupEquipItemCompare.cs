using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The hero's statistics as they are, beside those that another piece would give.</summary>
public sealed class UIPopupEquipItemCompare : UICharacterDetailInfo
{
    Label _leftEquipLabel = null!, _rightEquipLabel = null!;

    /// <summary>Takes the worn piece and the one that would take its place.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        var (worn, other) = ((EquipItem_Client)paramList[0], (EquipItem_Client)paramList[1]);
        (_leftEquipLabel.Text, _rightEquipLabel.Text) = (NameOf(worn), NameOf(other));
        CompareWith(equipment: GameMgr.Inst.UserInfo.GetItemMgr().WornEquipment(other));
        return true;
    }

    static string NameOf(EquipItem_Client item) =>
        $"{GameUIMgr.Inst.GetTextColorHexBy(item.ItemType, item.StarLevel)}{item.Name}"
            + $"{(item.EnhanceLevel >= 1 ? $" + {item.EnhanceLevel}" : "")}[-]";
}
