using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Lists what is in a package.</summary>
public sealed class UIPopupShopPackItemInfo : BasePopup
{
    UIDraggableRecyclePanel _dragPanelShopItemList = null!;
    int _count;
    ShopPackageData? _shopPackageData;

    /// <summary>Takes the id of the package.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        if ((_shopPackageData = DataMgr.Inst.GetShopPackageData((int)paramList[0])) is null) return false;
        _count = _shopPackageData.StructPRODUCTGROUP.Count(part => part.ProductType != PRODUCTTYPE.NONE);
        _dragPanelShopItemList.Init(_count, delegateDetailShopItem, null);
        return true;
    }

    void delegateDetailShopItem(UIListItem cell, int index)
    {
        cell.Target!.SetActive(false);
        if ((uint)index >= _count || cell.Target.GetComponent<UIShopItemSimpleInfo>() is not { } row) return;
        var part = _shopPackageData!.StructPRODUCTGROUP[index];
        var (atlas, sprite, name) = part.ProductType switch
        {
            PRODUCTTYPE.RUBY => ("icon", "icon_ruby", GlobalFunction.GetStringByGoods(REWARDTYPE.RUBY)),
            PRODUCTTYPE.GOLD => ("icon", "icon_gold", GlobalFunction.GetStringByGoods(REWARDTYPE.GOLD)),
            PRODUCTTYPE.TOPAZ => ("icon", "icon_topaz", GlobalFunction.GetStringByGoods(REWARDTYPE.TOPAZ)),
            PRODUCTTYPE.ACTIONPOINT => ("icon", "icon_wing", GlobalFunction.GetStringByGoods(REWARDTYPE.ACTIONPOINT)),
            PRODUCTTYPE.ITEM or PRODUCTTYPE.GACHA when DataMgr.Inst.GetItemData(part.Index) is { } item =>
                (item.AtlasName, item.ResourceName, Words.Of(item.StringIndex)),
            _ => ("", "", "")
        };
        row.Init(atlas, sprite, name == "" ? "" : $"{name} {Words.Amount(part.Amount)}");
        cell.Target.SetActive(true);
    }
}
