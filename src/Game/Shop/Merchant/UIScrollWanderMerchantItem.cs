/*
 * Shows one offer of the merchant and carries its purchase through. Init fills the row and returns
 * false when there is nothing to show, so that the list hides it. A tap checks the offer and the
 * bag, notes the currency and asks; onConfirmBuyItem then checks the money, buys from the server
 * and marks the offer as sold. The parent is told at the end, and its redraw runs Init again on
 * the changed offer.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Something on the merchant's cart. There is only one of each.</summary>
public sealed class UIScrollWanderMerchantItem : UIScrollListBase
{
    /// <summary>
    /// The server's codes in mMoneyType; OnClick_Item turns them into a CURRENCY, and any other
    /// code stops the purchase with a warning.
    /// </summary>
    const int Ruby = 1, Gold = 2, FriendPoints = 3;

    Label ItemCount = null!, ItemName = null!, CostGold = null!, CostRuby = null!;
    Node GrpGold = null!, GrpRuby = null!;
    Sprite SoldImage = null!, GameIcon = null!, StarGrade = null!;

    Node? _parent;
    ShopItem? _shopItem;
    CURRENCY _currency;

    /// <summary>
    /// False without an offer, which is why the code behind this test may use _shopItem without
    /// asking again. A price of 0 counts as not for sale.
    /// </summary>
    bool IsBuyable => _shopItem is { mItemCount: >= 1, mPrice: > 0 };

    public bool Init(Node? parent, ShopItem? shopItem)
    {
        (_parent, _shopItem) = (parent, shopItem);
        return shopItem is not null && updateItemInfo(shopItem);
    }

    bool updateItemInfo(ShopItem offer)
    {
        if (DataMgr.Inst.GetItemData(offer.mItemID) is not { } item) return false;
        GrpGold.SetActive(offer.mMoneyType == Gold);
        GrpRuby.SetActive(offer.mMoneyType == Ruby);
        CostGold.Text = GameUIMgr.Price(CURRENCY.GOLD, offer.mPrice);
        CostRuby.Text = GameUIMgr.Price(CURRENCY.RUBY, offer.mPrice);
        GameUIMgr.Inst.SetItemIcon(item.AtlasName, item.ResourceName, GameIcon);
        GameUIMgr.Inst.SetImageStarGrade(item.ItemType, item.StarLevel, StarGrade);
        ItemName.Text = DataMgr.Inst.GetItemName(offer.mItemID);
        ItemCount.Show(offer.mItemCount > 1);
        ItemCount.Text = Words.Amount(offer.mItemCount);
        // Covers whatever can't be bought, so an offer with a price of 0 looks sold as well.
        SoldImage.Show(!IsBuyable);
        return true;
    }

    void OnClick_Item()
    {
        if (!IsBuyable || GameMgr.Inst.UserInfo.GetItemMgr().CheckInventoryFullFor(_shopItem!.mItemID)) return;
        // Kept in a field because the answer comes later, in a method that is given nothing but
        // the answer.
        _currency = _shopItem.mMoneyType switch
        {
            Ruby => CURRENCY.RUBY,
            Gold => CURRENCY.GOLD,
            FriendPoints => CURRENCY.FRIENDSHIPPOINT,
            _ => CURRENCY.NONE
        };
        if (_currency == CURRENCY.NONE) Log.Warning("##[Warning]## Currency is none in wandershop!!");
        else
            Purchase.Ask(_currency, Purchase.Named(ItemName.Text, _shopItem.mItemCount), _shopItem.mPrice,
                [_shopItem.mItemID], onConfirmBuyItem);
    }

    void onConfirmBuyItem(MSGBOX_RESULT answer)
    {
        if (answer == MSGBOX_RESULT.NO || _shopItem is not { } offer) return;
        // of friendship points the server decides
        if (_currency != CURRENCY.FRIENDSHIPPOINT && !GlobalFunction.CheckGoodsInSufficient(_currency, offer.mPrice))
            return;
        // The server is told the slot on the cart, not the item.
        var reply = NetModule.WanderShop_BuyItem(offer.mSlotID);
        if (!NetModule.CheckResult(reply)) return;
        GameMgr.Inst.UserInfo.Take(reply!);
        // This object is also in the merchant's list, so the redraw shows it as sold and his
        // question about lost goods no longer counts it.
        offer.mItemCount = 0;
        // what else he sells may have become too dear
        _parent!.Send("refreshUI");
    }
}
