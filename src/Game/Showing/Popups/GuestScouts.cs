using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Whom the guest of a show sends out to search the regions.</summary>
static class GuestScouts
{
    public const int HalfAnHour = 30 * 60_000;
    const int Road = 34, Friends = 6, LongestWay = 12 * HalfAnHour, Rest = 6 * HalfAnHour, MostTrips = 800;

    /// <summary>
    /// The road is open as far as the first regions that can be searched, and some friends are ready.
    /// </summary>
    public static void SetOut()
    {
        GuestRoad.Travel(Road);
        // nobody offers better equipment meanwhile
        GameMgr.Inst.ClearAquiredNewEquipItemList();
        foreach (var other in NetModule.Friend_GetRecommandList()!.mListUserInfo.Take(Friends))
            NetModule.Friend_RequestLink(other.mUserIdx);
        LobbyMgr.Inst.RefreshCityInfo(false);
    }

    public static List<SearchMap_Dispatch_Result> Send()
    {
        var friends = NetModule.Friend_GetLinkList()!.mListUserInfo;
        var areas = NetModule.SearchMap_GetListEnableMap()!.mlistSearchableMap;
        return NetModule.SearchMap_Dispatch([.. areas.Zip(friends, (area, friend) =>
            new SearchMap_Dispatch { mSearchMapID = area, mSearchMapUserIdx = friend.mUserIdx })])?
            .mListSearchMapResult ?? [];
    }

    public static void SendAndBringHome()
    {
        var trips = Send();
        LobbyShow.Pass(LongestWay);
        if (trips.Count > 0) NetModule.SearchMap_ConfirmResult(trips.ConvertAll(trip => trip.mSearchMapIdx));
    }

    /// <summary>They go again and again until what is looked for is there.</summary>
    public static T Until<T>(Func<T?> find) where T : class
    {
        for (int trip = 0; trip < MostTrips; trip++)
        {
            if (find() is { } found) return found;
            SendAndBringHome();
            LobbyShow.Pass(Rest);
        }
        throw new InvalidOperationException($"{MostTrips} trips have found nothing.");
    }
}
