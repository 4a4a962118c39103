/*
 * Registers popups that open over the city, each after the steps that make it fitting. Add hands
 * every scenario to LobbyShow.City, which signs in on a new server and runs the scenario once the
 * lobby is complete, so nothing won or bought on the server in one reaches the next. Win, Accept
 * and Travel play through the server and bring the client's data into line with its answers; Deal
 * makes up a reply and asks no server.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Popups over the city, with a guest to whom it happens right now.</summary>
static class PopupShows
{
    const int FirstQuest = 101, QuickWin = 4000, StarMore = 108121;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public static void Register()
    {
        Add("stage", () => Enter(Place()));
        Add("stage-aside", () => { Travel(6); Enter(Player.FindSpotAllBySpotType(SPOTTYPE.SUB)[0]); });
        // Ends when the server refuses to start the stage, which makes Win return false.
        Add("stage-tired", () => { while (Win(Place())) { } Enter(Place()); });
        Add("quest-offer", () => Open(nameof(UIPopupQuestAccept), Offer(FirstQuest), 0));
        Add("quest-list", () => { Accept(FirstQuest); Open(nameof(UIPopupQuestList)); });
        // The quest must be accepted before the wins, and the popup is opened last, by the quest's
        // index.
        Add("quest-reward", () => { Accept(FirstQuest); for (int i = 0; i < 8; i++) Win(Place()); Player.SetExp(0); Open(nameof(UIPopupQuestClear), FirstQuest); });
        Add("half-way", () => { Travel(8); LobbyMgr.Inst.ShowFieldMap(); });
        Add("card", () => Deal(1));
        Add("cards", () => Deal(10));
        Add("box", () => BoxShow.Buy(BoxShow.One));
        Add("boxes", () => BoxShow.Buy(BoxShow.Ten));
        Add("event-card", () => BoxShow.Draw(1));
        Add("event-cards", () => BoxShow.Draw(11));
        Add("enhance", () => Open(nameof(UIPopupEquipItemEnhance), Worn.ItemIdx));
        Add("equipment", () => Open(nameof(UIPopupEquipItemDetailInfo), Best));
        Add("compare", () => Open(nameof(UIPopupEquipItemCompare), Worn, Best));
        Add("grown", () =>
        {
            Open(nameof(UIPopupEquipItemSimpleInfo), Best);
            Open(nameof(UIPopupEquipItemSuccess), StarMore);
        });
        Add("bag", () => Open(nameof(UIPopupInventory)));
        Add("challenge", () => { Travel(6); Open(nameof(UIPopupChallenge)); });
        Add("challenge-early", () => Open(nameof(UIPopupChallenge)));
        Add("better-equipment", GameUIMgr.Inst.CheckAutoEquipPopup);
    }

    static void Add(string name, Action open) => Showcase.Add("popups/" + name, _ => LobbyShow.City("Lobby_forest", open));

    static void Open(string popup, params object?[] parameters) => LobbyMgr.Inst.OpenUIPopup(popup, parameters!);

    static EquipItem_Client Worn => Player.GetItemMgr().GetEquippedItemClientBy(MINORPARTS.WEAPON)!;
    static EquipItem_Client Best => Player.GetItemMgr().GetBatterEquipItem(MINORPARTS.WEAPON)!;

    static SpotInfo_Client Place() => Player.FindSpotAllByMainSpot()[0];

    /// <summary>
    /// The place becomes the current spot before the popup opens, so that both speak of the same
    /// one.
    /// </summary>
    static void Enter(SpotInfo_Client place)
    {
        Player.SetCurrSpot(place);
        Open(nameof(UIPopupStartStage), place, null, place.Data.MainStageIndex);
    }

    /// <summary>
    /// Looks among quests on offer and under way; the index has to be in that list, as callers use
    /// the result unchecked.
    /// </summary>
    static QuestInfo_Client Offer(int quest) => Player.GetQuestListAcceptWithIng().Find(held => held.Data!.Index == quest)!;

    static void Accept(int quest)
    {
        // Without a reply, or with a result other than 0, the client's quest stays as it was.
        if (NetModule.Quest_Accept(quest) is not { mResult: 0 }) return;
        // The reply isn't used for the client's entry; it is filled in here, and Travel knows by
        // its Info that the quest is taken.
        var taken = Offer(quest);
        (taken.Info, taken.IsNew) = (new() { mQuestID = quest, mStatus = 1, mRemainOpenTime = -1 }, true);
    }

    /// <summary>Plays a place in no time; false when the hero is too tired.</summary>
    static bool Win(SpotInfo_Client place)
    {
        int stage = place.Data.MainStageIndex;
        Player.Stamina = NetModule.Stage_GetStamina()?.mStamnia ?? 0;
        if (NetModule.NET().fn_Stage_StartGame(new() { mSpotID = place.Data.Index, mStageID = stage }) is not { mResult: 0 }) return false;
        // The server's clock moves on by the same 4000 milliseconds that are reported as the clear
        // time, so that the two agree.
        LobbyShow.Pass(QuickWin);
        NetModule.NET().fn_Stage_EndGame(new() { mStageID = stage, mClearTime = QuickWin });
        return true;
    }

    /// <summary>Wins the first places of the road and does what people ask for there, except for the last of them.</summary>
    static void Travel(int places)
    {
        foreach (var place in Player.FindSpotAllByMainSpot().Take(places))
        {
            // With Travel(6) quests are accepted before battles 1 to 5 but not before the sixth,
            // which leaves its own on offer.
            if (place.Data.StageNo2 < places)
            {
                Player.UpdateMyQuestList();
                foreach (var quest in Player.GetQuestListAcceptWithIng())
                    if (quest is { Info: null, Data.QuestGrade: QUESTGRADE.MAIN }) Accept(quest.Data.Index);
            }
            Win(place);
            // A win can open spots and complete quests, so both lists are fetched before rewards
            // are claimed, and the quests once more after it.
            Player.requestOpenSpotList();
            Player.RequestQuestList();
            foreach (var quest in Player.GetQuestListInComplete()) NetModule.Quest_Reward(quest.Data!.Index);
            Player.RequestQuestList();
        }
        // Needs at least one place, and as many main spots as were asked for.
        Player.SetCurrSpot(Player.FindSpotAllByMainSpot()[places - 1]);
    }

    static void Deal(int count)
    {
        var rows = DataMgr.Inst._equipItemDataTable.FindAll(row => row.CharacterClass is CHARACTERCLASS.LAMBAST or CHARACTERCLASS.COMMON);
        var reply = new Res_Shop_BuyGachaItem();
        // Stars fall from 7 to 1 and start over, while i also picks the row within that grade:
        // card 0 is the first of 7 stars, card 7 the eighth of 7 stars, card 9 the tenth of 5.
        // Each grade needs that many rows.
        for (int i = 0; i < count; i++)
            reply.mListGacha_Result.Add(new()
                { mItemType = (byte)PRODUCTTYPE.ITEM, mItemID = rows.FindAll(row => row.StarLevel == 7 - i % 7)[i].Index, mItemCount = 1 });
        Open(nameof(UIPopupShopGachaItemOpen), null, true, null, 0, reply, true, true, count == 1);
    }
}
