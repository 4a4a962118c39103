using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

// The event's box: the player may turn cards into scraps of tickets, and tells the server which ones to keep.
public sealed partial class UIPopupShopGachaItemOpen
{
    EventGachaItemInfo? _eventGachaItemInfo;
    Res_Shop_BuyEventGachaItem? _res_Shop_BuyEventGachaItem;

    /// <summary>Shows what an event's box has brought; for an opener that has passed false to Init.</summary>
    public void ShowEventGacha(EventGachaItemInfo box, Res_Shop_BuyEventGachaItem reply, int price)
    {
        (_eventGachaItemInfo, _res_Shop_BuyEventGachaItem, _buyRepeatDCRate) = (box, reply, price);
        _lblBuyRepeatCost.Text = $"x{Words.Amount(price)}";
        DealEvent();
        Present();
    }

    void DealEvent()
    {
        var results = _res_Shop_BuyEventGachaItem!.mListGacha_Result;
        _buyCount = (short)results.Count;
        refreshUI(_buyCount, false);
        foreach (var card in results)
            _listGachaItems[card.mItemSlot].Init(Node, card.mItemSlot, card.mItemType, card.mItemID, card.mItemCount, Currency, false, _isSpecialSet);
        ShowScraps();
    }

    static float ScrapsInTicket => (float)DataMgr.Inst.GetFormulaValue(FORMULA.SCRAPOFTICKET_MAX);

    void ShowScraps() =>
        _lblTicketScrap.Text = ((Player.GachaTicketScrapCount + _ticketScrapCount) / ScrapsInTicket).ToString("#,0.0", System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>The player can hold the ticket that one scrap more might make.</summary>
    internal bool HasRoomForScrap() =>
        DataMgr.Inst.GetFormulaValue(FORMULA.EVENTGACHATICKET_MAX) >= (Player.GachaTicketScrapCount + _ticketScrapCount + 1) / ScrapsInTicket;

    void onChangeToTicketScrap() { _ticketScrapCount++; ShowScraps(); }
    void onChangeToItem() { _ticketScrapCount--; ShowScraps(); }

    /// <summary>Tells the server which items the player keeps.</summary>
    bool onConfirmEventGacha()
    {
        var kept = _listGachaItems.Where(card => !card.IsTicket).Select(card => card.SlotIndex);
        var reply = NetModule.Shop_ReceiveEventGachaItem(_eventGachaItemInfo?.mGachaID ?? 0, [.. kept]);
        if (!NetModule.CheckResult(reply)) return false;
        (Player.GachaTicketScrapCount, Player.Ruby, Player.Gold) = (reply!.mRemainTicketCount, reply.mRemainRuby, reply.mRemainGold);
        (Player.FriendPoint, Player.Topaz, Player.Stamina, Player.EventMoney) = (reply.mRemainFP, reply.mRemainTopaz, reply.mRemainStamina, reply.mRemainEventMoney);
        if (reply.mListModifyItem.Count > 0)
        {
            var bag = Player.GetItemMgr();
            bag.ItemVersion = reply.mItemVersion;
            foreach (var item in reply.mListModifyItem) bag.ConsumeMaterial(item.mItemIdx, item.mItemCount, true);
        }
        LobbyMgr.Inst.SendMessageToPopup("UIPopupShopRandomBox", _useGachaTicket ? "refreshTicketCount" : "simulateTicketCount", reply.mRemainTicketCount);
        return true;
    }

    bool buyEventGacha()
    {
        var reply = NetModule.Shop_BuyEventGachaItem(_shopData?.Index ?? 0, (short)_listGachaItems.Count, _eventGachaItemInfo?.mMoneyType ?? 0, (int)_buyRepeatDCRate);
        if (!NetModule.CheckResult(reply)) return false;
        (Player.Ruby, Player.Gold, Player.FriendPoint, Player.Topaz) = (reply!.mRemainRuby, reply.mRemainGold, reply.mRemainFP, reply.mRemainTopaz);
        (Player.GachaTicketScrapCount, Player.Stamina, Player.EventMoney) = (reply.mRemainGachaTicket, reply.mRemainStamina, reply.mRemainEventMoney);
        _res_Shop_BuyEventGachaItem = reply;
        DealEvent();
        return true;
    }
}
