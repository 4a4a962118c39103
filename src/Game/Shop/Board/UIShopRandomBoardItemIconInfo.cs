/*
 * Draws one prize from its type, id and count, and keeps its name for display. InitData picks the
 * path: kinds of money get their icon and name by reward type, while an item is looked up by its
 * id. GetItemName returns what InitData left behind, so it has to be called afterwards.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A wish that came true: the picture of a product, and how many there are.</summary>
public sealed class UIShopRandomBoardItemIconInfo : Component
{
    Sprite _sprStarGrade = null!, _sprIcon = null!;
    Label? _itemEnhanceLv;
    Label _itemCount = null!;
    string _itemName = "";

    public string GetItemName() => _itemName;

    public void InitData(byte itemType, int itemID, int itemCount)
    {
        Node.SetActive(true);
        _itemEnhanceLv.Show(false);
        _itemCount.Show(itemCount > 1);
        _itemCount.Text = $"x{Words.Amount(itemCount)}";
        switch ((PRODUCTTYPE)itemType)
        {
            case PRODUCTTYPE.RUBY: Money(REWARDTYPE.RUBY); break;
            case PRODUCTTYPE.GOLD: Money(REWARDTYPE.GOLD); break;
            case PRODUCTTYPE.ACTIONPOINT: Money(REWARDTYPE.ACTIONPOINT); break;
            case PRODUCTTYPE.ITEM: Item(itemID); break;
        }
    }

    void Money(REWARDTYPE type)
    {
        GameUIMgr.Inst.SetGoodsIcon(type, _sprIcon);
        GameUIMgr.Inst.SetMaskImageStarGrade(0, _sprStarGrade);
        _itemName = GlobalFunction.GetStringByGoods(type);
    }

    void Item(int id)
    {
        // An id that the tables don't know blanks frame, icon and name, so that a reused cell
        // doesn't go on showing the prize before it.
        if (DataMgr.Inst.GetItemData(id) is not { } item)
        {
            (_sprStarGrade.Art, _sprIcon.Art, _itemName) = ("", "", "");
            return;
        }
        GameUIMgr.Inst.SetImageStarGrade(item.ItemType, item.StarLevel, _sprStarGrade);
        GameUIMgr.Inst.SetItemIcon(item.AtlasName, item.ResourceName, _sprIcon);
        string color = GameUIMgr.Inst.GetTextColorHexBy(item.ItemType, item.StarLevel);
        // The name begins with the colour of its grade, and [-] ends that colour so that it
        // doesn't run into text that follows.
        _itemName = $"{color}{DataMgr.Inst.GetItemName(id)}[-]";
    }
}
