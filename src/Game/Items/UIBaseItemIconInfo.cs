using System.Numerics;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Told the server's index and the data id of a tapped item.</summary>
public delegate void ItemIconClickDelegate(long itemIdx, int itemID);

/// <summary>The icon of an item in a list. Screens fill it through this type;
/// the cell's template decides which kind answers.</summary>
public abstract class UIBaseItemIconInfo : UIScrollListBase
{
    protected Sprite? _sprIcon;
    Label? _lblName;
    Sprite? _sprSelect;
    protected bool _empty;
    protected string _itemName = "";
    /// <summary>The picture's size in the template; 0 until the first picture.</summary>
    int _originWidth, _originHeight;

    public ItemIconClickDelegate? OnClickItemIcon;
    /// <summary>The small button that takes the item out again.</summary>
    public ItemIconClickDelegate? OnClickSubItem;

    public bool IsEmpty => _empty;

    public virtual void InitEmpty() { }
    /// <summary>Shows an item known only by its id.</summary>
    public virtual void InitByDataID(int itemID, bool showBadge, bool showDetailInfo) { }
    /// <summary>Shows an item that the player holds.</summary>
    public virtual void InitByIID(long itemIdx, bool showBadge, bool showDetailInfo) { }
    public virtual void InitByMaskID(int maskID) { }
    public virtual void InitByRewardType(REWARDTYPE rewardType, int count, long itemIdx, int itemID, bool showBadge,
        bool showDetailInfo, bool showBG)
    { }
    public virtual void SetActivateSubButton(bool show) { }

    public void SetIconAsEmpty()
    {
        if (_sprIcon != null) _sprIcon.Art = "";
        _lblName.Write("");
    }

    /// <summary>A size of 0 is that of the template.</summary>
    public void SetIconAsItem(string atlasName, string iconName, int iconsize)
    {
        if (_sprIcon == null) return;
        GameUIMgr.Inst.SetItemIcon(atlasName, iconName, _sprIcon);
        if (_originWidth == 0) _originWidth = (int)_sprIcon.Width;
        if (_originHeight == 0) _originHeight = (int)_sprIcon.Height;
        _sprIcon.Node.LocalScale = Vector3.One;
        (_sprIcon.Width, _sprIcon.Height) = iconsize != 0 ? (iconsize, iconsize) : (_originWidth, _originHeight);
    }

    public void SetItemName(string name)
    {
        _itemName = name;
        if (_lblName != null) (_lblName.Codes, _lblName.Text) = (true, name);
    }

    public string GetItemName() => _itemName;
    public void SetItemSelected(bool select) => _sprSelect.Show(select);
    public bool IsSelectedItem() => _sprSelect != null && _sprSelect.Node.ActiveInHierarchy;

    protected void ShowPictureAndName(ItemBaseData row)
    {
        SetIconAsItem(row.AtlasName, row.ResourceName, 0);
        SetItemName(Words.Of(row.StringIndex));
        if (_lblName != null) _lblName.Color = GameUIMgr.Colors.GetColorBy(row.ItemType, row.StarLevel);
    }

    protected static void SetGrade(Sprite? frame, ItemBaseData? row)
    {
        if (frame != null) GameUIMgr.Inst.SetImageStarGrade(row?.ItemType ?? ITEMTYPE.NONE, row?.StarLevel ?? 0, frame);
    }

    protected static bool IsNew(long itemIdx) => itemIdx != 0 && UIBadgeMgr.Inst.CheckNewItemIdx(itemIdx);
}
