/*
 * Shows cards and boxes being opened. Boxes and event cards go through BoxShow, while Deal makes
 * up a reply and hands it straight to the popup.
 */
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Boxes and the cards that are in them.</summary>
sealed class BoxPopups : PopupShows
{
    protected override void Register()
    {
        Add("card", () => Deal(1));
        Add("cards", () => Deal(10));
        Add("box", () => BoxShow.Buy(BoxShow.One));
        Add("boxes", () => BoxShow.Buy(BoxShow.Ten));
        Add("event-card", () => BoxShow.Draw(1));
        Add("event-cards", () => BoxShow.Draw(11));
    }

    static void Deal(int count)
    {
        var rows = DataMgr.Inst._equipItemDataTable.FindAll(
            row => row.CharacterClass is CHARACTERCLASS.LAMBAST or CHARACTERCLASS.COMMON);
        var reply = new Res_Shop_BuyGachaItem();
        // Card 0 is the first row of 7 stars, card 9 the tenth of 5, so each grade needs enough
        // rows.
        for (int i = 0; i < count; i++)
            reply.mListGacha_Result.Add(new()
            {
                mItemType = (byte)PRODUCTTYPE.ITEM,
                mItemID = rows.FindAll(row => row.StarLevel == 7 - i % 7)[i].Index, mItemCount = 1
            });
        Open(nameof(UIPopupShopGachaItemOpen), null, true, null, 0, reply, true, true, count == 1);
    }
}
