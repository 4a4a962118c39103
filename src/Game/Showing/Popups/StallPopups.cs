/*
 * Registers popups for the merchant, the board, the event's box and the VIP ranks. MeetMerchant
 * travels, links a friend and sends him out until the merchant's status comes back with result 0,
 * then FillPurse buys gold up to the limit. GatherScraps draws from the event's box and trades
 * cards, so that its popup opens with tickets gathered.
 */
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Beside the shop: the merchant's cart, the wishing board, the event's box, and the VIP ranks.</summary>
sealed class StallPopups : PopupShows
{
    const int Road = 10, ThreeHours = 3 * 3_600_000, Board = 30000099, Doors = 100, Scraps = 13;
    internal const int CartOfGold = 30000203;

    protected override void Register()
    {
        Add("merchant", () => { MeetMerchant(); Open(nameof(UIPopupWanderMerchant)); });
        Add("merchant-leaves", () =>
        {
            const int before = 6;
            MeetMerchant();
            // mRemainTime is in seconds and Pass takes milliseconds: with 3600 left, 3,594,000
            // pass and the cart stays for six seconds more.
            LobbyShow.Pass((NetModule.WanderShop_ViewStatusInfo()!.mRemainTime - before) * 1000);
            Open(nameof(UIPopupWanderMerchant));
        });
        Add("merchant-sold-out", () =>
        {
            MeetMerchant();
            // The list is read after the refresh, so the slots bought are those now on offer.
            NetModule.WanderShop_RefreshItemList();
            foreach (var offer in NetModule.WanderShop_ViewStatusInfo()!.mListShopItem)
                NetModule.WanderShop_BuyItem(offer.mSlotID);
            Open(nameof(UIPopupWanderMerchant));
        });
        Add("board", () => Open(nameof(UIShopRandomBoard)));
        Add("board-played", () =>
        {
            // Opens doors 0, 7, 14 and so on up to 98, fifteen in all, each with a purchase of its
            // own.
            for (short door = 0; door < Doors; door += 7) NetModule.Shop_BuyPersonGachaItem(Board, [door]);
            Open(nameof(UIShopRandomBoard));
        });
        Add("board-wishes", () =>
            Open(nameof(UIShopRandomBoardProductListInfo), NetModule.Shop_GetPersonGachaInfo(Board)));
        Add("event-box", () => Open(nameof(UIPopupShopRandomBox)));
        Add("event-box-tickets", () => { GatherScraps(); Open(nameof(UIPopupShopRandomBox)); });
        Add("vip-ranks", () => Open(nameof(UIPopupVIPLevel)));
        Add("vip-up", () => Open(nameof(UIPopupVIPLevelUp), 2, 5));
    }

    /// <summary>A friend goes scouting until he meets the merchant.</summary>
    static void MeetMerchant()
    {
        // The road comes first, because the search below takes the first searchable area and fails
        // if there is none.
        GuestRoad.Travel(Road);
        long friend = NetModule.Friend_GetRecommandList()!.mListUserInfo[0].mUserIdx;
        NetModule.Friend_RequestLink(friend);
        int area = NetModule.SearchMap_GetListEnableMap()!.mlistSearchableMap[0];
        // A round takes six hours: three before the friend leaves and three until his result is
        // confirmed. The status is asked again after each round, and nothing but result 0 ends the
        // loop.
        while (NetModule.WanderShop_ViewStatusInfo() is not { mResult: 0 })
        {
            LobbyShow.Pass(ThreeHours);
            var sent = NetModule.SearchMap_Dispatch([new() { mSearchMapID = area, mSearchMapUserIdx = friend }])!;
            LobbyShow.Pass(ThreeHours);
            // One trip was sent, so its result is the first in the list.
            NetModule.SearchMap_ConfirmResult([sent.mListSearchMapResult[0].mSearchMapIdx]);
        }
        FillPurse();
    }

    /// <summary>Whatever the road has brought, a full purse holds the same each time.</summary>
    static void FillPurse()
    {
        var gold = DataMgr.Inst.GetShopData(CartOfGold)!;
        // Buys at least once, even with a full purse. The loop ends only because Take brings the
        // gold of each purchase into Player.Gold.
        do Player.Take(NetModule.Shop_BuyPackageItem(gold.Index, (byte)gold.Currency, gold.PriceValue)!);
        while (Player.Gold < GlobalConst.GOLD_MAX);
    }

    /// <summary>Trades what is drawn until the scraps make a ticket and a bit.</summary>
    static void GatherScraps()
    {
        var box = NetModule.Shop_GetEventGachaItemInfo()!.mGachaList[0];
        // The count of scraps is carried from one draw to the next, as each answer gives the new
        // total.
        for (int i = 0, scraps = 0; i < 3; i++)
        {
            // Asks for 11 at ten times the single price.
            var draw = NetModule.Shop_BuyEventGachaItem(box.mGachaID, 11, box.mMoneyType, box.mRealPrice * 10)!;
            Player.TakeMoney(draw);
            // Only item cards are traded, and no more than are missing: with 9 scraps, at most 4.
            // Once 13 are reached, Take gets 0 or less and gives nothing.
            var traded = draw.mListGacha_Result.Where(card => card.mItemType == (byte)PRODUCTTYPE.ITEM)
                .Take(Scraps - scraps);
            // The slots sent are those of the cards to keep; the traded ones are left out of the
            // list.
            scraps = NetModule.Shop_ReceiveEventGachaItem(box.mGachaID,
                [.. draw.mListGacha_Result.Except(traded).Select(card => card.mItemSlot)])!.mRemainTicketCount;
        }
    }
}
