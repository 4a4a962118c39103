using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Scouts before, on and after their way, each kind of find, and the chests.</summary>
sealed class ScoutPopups : PopupShows
{
    const int Road = 34, Friends = 6, HalfAnHour = 30 * 60_000, ThreeHours = 6 * HalfAnHour;
    const int LongestWay = 12 * HalfAnHour;
    const int Driftwood = 900011000, Pearl = 900012000;

    protected override void Register()
    {
        Add("search", () => { FindChests(); Open(nameof(UIPopupSearch)); });
        Add("scouting-early", () => Open(nameof(UISearchMap)));
        Add("scouting", () => { SetOut(); Open(nameof(UISearchMap)); });
        Add("scouting-out", () => { Send(); LobbyShow.Pass(HalfAnHour); Open(nameof(UISearchMap)); });
        Add("scouting-back", () => { Send(); LobbyShow.Pass(ThreeHours); Open(nameof(UISearchMap)); });
        Add("scouting-rest", () => { BringHome(); Open(nameof(UISearchMap)); });
        Add("scouting-finds", () => { SetOut(); Open(nameof(UISearchMap)); ShowFinds(); });
        Add("chests-none", () => Open(nameof(UIChestbox)));
        Add("chests", () => { FindChests(); Open(nameof(UIChestbox)); });
        Add("chests-opening", () =>
        {
            FindChests();
            Assign(0, Pearl);
            LobbyShow.Pass(9 * HalfAnHour);
            Assign(1, Driftwood);
            Open(nameof(UIChestbox));
        });
    }

    static void Assign(byte slot, int chest) => NetModule.Chestbox_Assign(slot, chest);

    /// <summary>
    /// The road is open as far as the first regions that can be searched, and some friends are ready.
    /// </summary>
    static void SetOut()
    {
        GuestRoad.Travel(Road);
        // nobody offers better equipment meanwhile
        GameMgr.Inst.ClearAquiredNewEquipItemList();
        foreach (var other in NetModule.Friend_GetRecommandList()!.mListUserInfo.Take(Friends))
            NetModule.Friend_RequestLink(other.mUserIdx);
        LobbyMgr.Inst.RefreshCityInfo(false);
    }

    static List<SearchMap_Dispatch_Result> Send()
    {
        SetOut();
        return SendAgain();
    }

    static List<SearchMap_Dispatch_Result> SendAgain()
    {
        var friends = NetModule.Friend_GetLinkList()!.mListUserInfo;
        var areas = NetModule.SearchMap_GetListEnableMap()!.mlistSearchableMap;
        return NetModule.SearchMap_Dispatch([.. areas.Zip(friends, (area, friend) =>
            new SearchMap_Dispatch { mSearchMapID = area, mSearchMapUserIdx = friend.mUserIdx })])?
            .mListSearchMapResult ?? [];
    }

    static void BringHome()
    {
        var trips = Send();
        LobbyShow.Pass(LongestWay);
        NetModule.SearchMap_ConfirmResult(trips.ConvertAll(trip => trip.mSearchMapIdx));
    }

    /// <summary>Scouts go again and again until chests of both kinds are there.</summary>
    static void FindChests()
    {
        BringHome();
        for (int day = 0; day < 400 && !HasBoth(); day++)
        {
            LobbyShow.Pass(LongestWay);
            var trips = SendAgain();
            LobbyShow.Pass(LongestWay);
            if (trips.Count > 0) NetModule.SearchMap_ConfirmResult(trips.ConvertAll(trip => trip.mSearchMapIdx));
        }

        static bool HasBoth() => NetModule.Chestbox_ViewStatusInfo()!.mChestItemList.Count > 1;
    }

    /// <summary>One find of each kind, as if all had come home at once.</summary>
    static void ShowFinds()
    {
        int quest = DataMgr.Inst.GetQuestData().First(row => row.QuestGrade == QUESTGRADE.SEARCH).Index;
        int item = DataMgr.Inst._materialItemDataTable[0].Index;
        List<SearchMap_Result> finds =
            [.. new[] { 31, 32, 33, 11, 12, 13, 14, 15, 16, 17, 21, 99 }.Select(kind => new SearchMap_Result
        {
            mSearchResultType = (byte)kind, mItemID = kind == 12 ? quest : item,
            mAmount = 12_345, mAddCorpsBattleTicket = 3
        })];
        LobbyMgr.Inst.SendMessageToPopup(nameof(UISearchMap), "ShowRewardPanel", finds);
    }
}
