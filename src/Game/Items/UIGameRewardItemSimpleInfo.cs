using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A line with a reward: its icon, name and count. A tap reports the line to its screen.</summary>
public sealed class UIGameRewardItemSimpleInfo : UIScrollListBase
{
    const int Ruby = 102251, Gold = 102252;

    UIBaseItemIconInfo _itemIconInfo = null!;
    Label _itemName = null!, _itemCount = null!;
    Sprite? _select;
    Node? _parentUI;

    public bool InitByDataID(Node? parentUI, int itemID, int count, bool select)
    {
        _itemIconInfo.InitByDataID(itemID, false, true);
        return Finish(parentUI, _itemIconInfo.GetItemName(), count, select);
    }

    public bool InitByIID(Node? parentUI, long itemIdx, int count, bool select, bool isCheckOn, bool isRare)
    {
        _itemIconInfo.InitByIID(itemIdx, false, true);
        return Finish(parentUI, _itemIconInfo.GetItemName(), count, select);
    }

    public bool InitByMoney(Node? parentUI, ITEMTYPE itemType, int count, bool select) =>
        Finish(parentUI, itemType switch
        {
            ITEMTYPE.RUBY or ITEMTYPE.ACTIONPOINT => Words.Of(Ruby),
            ITEMTYPE.GOLD => Words.Of(Gold),
            _ => _itemName.Text
        }, count, select);

    bool Finish(Node? parentUI, string name, int count, bool select)
    {
        _parentUI = parentUI;
        _itemName.Text = name;
        _itemCount.Text = count < 2 ? "" : $"x{count}";
        _select.Show(select);
        return true;
    }

    public void OnClick()
    {
        if (_parentUI != null) _parentUI.Send("onClickRewardItemSimpleInfo", ListItem?.Index ?? -1);
    }
}
