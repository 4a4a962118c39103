/*
 * Fills one entry of a package's contents with a picture, found by atlas and sprite name, and a
 * ready text.
 */
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>One of the things in a package.</summary>
public sealed class UIShopItemSimpleInfo : UIScrollListBase
{
    Sprite _sprItemImage = null!;
    Label _lblItemName = null!;

    public bool Init(string atlasName, string spriteName, string text)
    {
        GameUIMgr.Inst.SetItemIcon(atlasName, spriteName, _sprItemImage);
        _lblItemName.Text = text;
        return true;
    }
}
