using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>What all ways to sell from the bag share.</summary>
static class ItemSale
{
    /// <summary>Goes on at once, or when the player doesn't mind that his purse is full.</summary>
    public static void Begin(Action sell)
    {
        if (!GlobalFunction.CheckFullGoodsByContentAction(GameUIMgr.OnYes(sell), REWARDTYPE.GOLD)) sell();
    }

    /// <summary>Sells, takes over what the server answers and tells the gold gained; null when nothing was sold,
    /// and the player knows why.</summary>
    public static int? Request(List<SellItem> items)
    {
        var reply = NetModule.Item_Sell(items);
        if (!NetModule.CheckResult(reply)) return null;
        var player = GameMgr.Inst.UserInfo;
        int gained = reply!.mGameMoney - player.Gold;
        (player.Gold, player.GetItemMgr().ItemVersion) = (reply.mGameMoney, reply.mItemVersion);
        foreach (var sold in reply.mListChangeItem)
        {
            player.GetItemMgr().ConsumeMaterial(sold.mItemIdx, sold.mCount, true);
            UIBadgeMgr.Inst.RemoveNewItem(sold.mItemIdx);
        }
        AudioMgr.Inst.PlayOnScreen("coin");
        return gained;
    }

    /// <summary>Draws the list behind the popup anew, that of the masks or the bag's,
    /// closes the popup and tells what the sale has brought.</summary>
    public static void Finish(BasePopup popup, bool masks, int gold)
    {
        if (masks) LobbyMgr.Inst.SendMessageToPopup(nameof(UIPopupMask), "refreshMaskPieceList");
        else LobbyMgr.Inst.SendMessageToPopup(nameof(UIPopupInventory), "refreshNewItemListUI");
        popup.OnClick_Exit();
        LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupItemSellReward), [gold]);
    }
}
