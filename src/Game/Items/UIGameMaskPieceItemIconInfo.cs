using Brightmere.Engine;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A stack of pieces from which a mask grows.</summary>
public sealed class UIGameMaskPieceItemIconInfo : UIBaseItemIconInfo
{
    Label? _labelCount;
    Node? _goNew, _goRemove;
    BasePopup? _parentUI;
    MaterialItem_Client? _maskUpMaterialItemClient;

    public bool Init(BasePopup? parentUI, MaterialItem_Client maskUpMaterialItemClient, bool selected)
    {
        (_parentUI, _maskUpMaterialItemClient) = (parentUI, maskUpMaterialItemClient);
        ShowPictureAndName(_maskUpMaterialItemClient.ItemData);
        _labelCount.Write($"x{_maskUpMaterialItemClient.ItemCnt}");
        ShowNewBadge(false);
        _goRemove.Show(false);
        SetItemSelected(selected);
        return true;
    }

    public void ShowNewBadge(bool show) => _goNew.Show(show);
    public void OnClick_Select()
    {
        if (_parentUI != null) _parentUI.Node.Send("selectedMaskPieceItem", ListItem?.Index ?? -1);
    }
}
