using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>What a screen is told of a chosen item: its line, its id, the server's index and how many
/// there are.</summary>
public record struct GameItemCountSimpleInfoArg(int Index, int ItemDataID, long ItemIdx, int Count);

/// <summary>A line that offers an item until all of it is used.</summary>
public sealed class UIGameItemCountSimpleInfo : UIScrollListBase
{
    Label _itemName = null!, _lblEnhanceLv = null!, _etcItemCount = null!;
    Node _goEquipJewel = null!, _goEtc = null!;
    Node? _goBadge;
    Sprite? _sprElement, _sprSelect, _sprDisable;
    BaseItem_Client? _itemBaseClient;
    /// <summary>How many can still be chosen.</summary>
    int _count;
    Node? _parentUI;
    GameItemCountSimpleInfoArg _arg;

    public bool Init(Node? parentUI, BaseItem_Client itemClient, int usedCount)
    {
        try
        {
            (_parentUI, _itemBaseClient) = (parentUI, itemClient);
            _itemName.Text =
                $"{GameUIMgr.Inst.GetTextColorHexBy(itemClient.ItemType, itemClient.StarLevel)}{itemClient.Name}[-]";
            bool single = itemClient.ItemType is ITEMTYPE.EQUIPMENT or ITEMTYPE.JEWEL;
            _goEquipJewel.SetActive(single);
            _goEtc.SetActive(!single);
            _count = Math.Max(0, (single ? 1 : itemClient.ItemCnt) - usedCount);
            if (single)
            {
                _lblEnhanceLv.Text = itemClient is { ItemType: ITEMTYPE.EQUIPMENT, EnhanceLevel: >= 1 }
                    ? $"+{itemClient.EnhanceLevel}" : "";
                _sprElement.Show(itemClient.ItemType == ITEMTYPE.JEWEL);
            }
            else _etcItemCount.Text = $"x {Words.Amount(_count)}";
            _sprSelect.Show(usedCount > 0);
            _sprDisable.Show(_count < 1);
            _goBadge.Show(UIBadgeMgr.Inst.CheckNewItemIdx(itemClient.ItemIdx));
            return true;
        }
        catch (Exception e)
        {
            CrashReportToolWrapper.LogHandledException(e);
            return false;
        }
    }

    public void OnClick_Select()
    {
        if (_count <= 0 || _parentUI == null || _itemBaseClient is not { } item) return;
        _arg = new(ListItem?.Index ?? -1, item.ItemID, item.ItemIdx, item.ItemCnt);
        _parentUI.Send("onSelectItemCountSimpleInfo", _arg);
    }
}
