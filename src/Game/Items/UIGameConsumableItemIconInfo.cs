using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The plain icon of things that lie in the bag in stacks.</summary>
public sealed class UIGameConsumableItemIconInfo : HeldItemIcon
{
    Node? _goNewBadge;

    public override void InitEmpty()
    {
        (_empty, _itemBaseClient) = (true, null);
        (_itemBaseData, _itemName) = (null, "");
        SetIconAsEmpty();
        SetItemSelected(false);
        _itemEnhanceLv.Show(false);
        _goNewBadge.Show(false);
    }

    public override void InitByDataID(int itemID, bool showBadge, bool showDetailInfo) { if (Find(itemID)) Draw(); }

    public override void InitByIID(long itemIdx, bool showBadge, bool showDetailInfo)
    {
        if (!Find(itemIdx)) return;
        Draw();
        int count = _itemBaseClient!.ItemCnt;
        _itemCount.Show(count > 1);
        if (count > 1) _itemCount.Write($"× {count}");
        _goNewBadge.Show(showBadge && IsNew(itemIdx));
    }

    void Draw()
    {
        ShowPictureAndName(_itemBaseData!);
        _goEnhanceLv.Show(false);
        SetItemSelected(false);
    }

    public void OnClick_Item() => Tell(OnClickItemIcon);
}
