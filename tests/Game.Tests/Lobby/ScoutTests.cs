/*
 * Plays scouting trips and chests through the lobby's popups against a test server. Buttons are
 * pressed by sending the method's name to a node, and the server's answers are then read from
 * boards, slots and labels. Rewarded films are replaced by ones that finish inside the call that
 * shows them, so no frames need to pass for them. Time on trips is skipped by moving Later
 * forward.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;
using quorvane_netmodule;
using static Brightmere.Game.UISearchMapAreaBoard;

namespace Brightmere.Game.Tests;

/// <summary>Scouts and chests with a real server.</summary>
public sealed class ScoutTests : LobbyTest
{
    /// <summary>How many seconds a trip takes there.</summary>
    const int Trip = 600;

    public ScoutTests()
    {
        // The service has to be in place before an ad is requested, so that the request is met by
        // a quick film.
        RewardedAds.Service = new QuickFilms();
        RewardedAds.Inst.RequestRewardedAd();
        DataMgr.Inst._searchDataTable[0].Region = THEME.EASTERNLERAD;
        Enter(SmallWorld.Swordhand);
    }

    public override void Dispose()
    {
        // The service is static and would otherwise stay in force for tests that come later.
        RewardedAds.Service = new HouseAds();
        base.Dispose();
    }

    /// <summary>Films that are over at once.</summary>
    sealed class QuickFilms : IAdService
    {
        public void Initialize(string appID) { }
        public IAd Create(AdKind kind, string unit) => new Film();

        sealed class Film : IAd
        {
            public event Action<AdEvent, string>? Happened;
            public bool IsLoaded { get; private set; }
            public void Load() { IsLoaded = true; Happened?.Invoke(AdEvent.Loaded, ""); }
            /// <summary>
            /// The reward is reported before the closing, and both within this call.
            /// </summary>
            public void Show() { Happened?.Invoke(AdEvent.EarnedReward, ""); Happened?.Invoke(AdEvent.Closed, ""); }
            public void Hide() { }
            public void Destroy() { }
        }
    }

    static UISearchMap Map => (UISearchMap)Lobby.GetUIPopupBy(nameof(UISearchMap))!;
    static UIChestbox Chests => (UIChestbox)Lobby.GetUIPopupBy(nameof(UIChestbox))!;
    static List<UISearchMapAreaBoard> Boards =>
        Map.Node.GetComponentsInChildren<UISearchMapAreaBoard>(includeInactive: true);
    /// <summary>
    /// Throws unless exactly one board has search data, so it also checks that the world offers a
    /// single area.
    /// </summary>
    static UISearchMapAreaBoard Board => Boards.Single(board => board.GetSearchData() is not null);
    static string Count => Text(Map, "count").Text;
    static void Tap(Component part, string method) => part.Node.Send(method);
    /// <summary>
    /// Agrees to the film in the message box; when this returns, the film is over and its reward
    /// has been handled.
    /// </summary>
    static void Film() => GameUIMgr.Inst.Node.GetComponentInChildren<UIMsgBoxAds>()!.Node.Send("OnButtonYes");

    [Fact]
    public void A_scout_goes_comes_home_by_a_film_and_rests()
    {
        Lobby.OpenUIPopup(nameof(UISearchMap), []);
        string all = Count;
        Map.Node.Send("selectListItem", 0);
        // A scout is chosen but no area yet, so a message appears and the board goes on waiting.
        // Below, the area is tapped first and the same steps succeed.
        Tap(Map, "OnClick_SendSearch");
        Assert.NotEqual("", Box);
        Assert.Equal(STATUS_TYPE.WAIT, Board.GetSearchStatus());
        Answer("OnButtonConfirm");

        Tap(Board, "OnClick_AreaInBoard");
        Map.Node.Send("selectListItem", 0);
        Tap(Map, "OnClick_SendSearch");
        Assert.Equal(STATUS_TYPE.SEARCHING, Board.GetSearchStatus());
        Assert.NotEqual(all, Count);

        // Tapping an area where a scout is under way offers the film that brings him home at once.
        Tap(Board, "OnClick_AreaInBoard");
        Film();
        Assert.Equal(STATUS_TYPE.COMPLETE, Board.GetSearchStatus());
        Tap(Map, "OnClick_AllComplete");
        Assert.True(Map.Node.FindDeep("find")!.ActiveSelf);
        Tap(Map, "OnClick_RewardConfirm");
        Assert.Equal(STATUS_TYPE.WAIT, Board.GetSearchStatus());
        // The area is free again, but the scout who came home is not: the number before the slash
        // is one less than at the start.
        Assert.Equal(Half(all) - 1, Half(Count));

        static int Half(string count) => int.Parse(count.Split('/')[0]);
    }

    [Fact]
    public void A_refused_scout_stays_and_an_unknown_find_holds_nobody_up()
    {
        Lobby.OpenUIPopup(nameof(UISearchMap), []);
        string all = Count;
        // somebody else of the same player has sent a scout there meanwhile
        long friend = NetModule.Friend_GetLinkList()!.mListUserInfo[0].mUserIdx;
        int area = Board.GetSearchData()!.Index;
        // Goes straight to the server, so the open screen still believes the area to be free.
        var sent = NetModule.SearchMap_Dispatch([new() { mSearchMapID = area, mSearchMapUserIdx = friend }]);
        Assert.Single(sent!.mListSearchMapResult);
        Tap(Board, "OnClick_AreaInBoard");
        Map.Node.Send("selectListItem", 1);
        Tap(Map, "OnClick_SendSearch");
        // The refusal must not use up a scout on the screen, so the count stays as it was.
        Assert.Equal(all, Count);
        Answer("OnButtonConfirm");

        List<SearchMap_Result> finds =
        [
            new() { mSearchResultType = 99 }, new() { mSearchResultType = 12, mItemID = 1 },
            new() { mSearchResultType = 21 }
        ];
        // The panel is given finds directly, among them types without an item. The OK button has
        // to appear all the same, or the player couldn't leave the panel.
        Map.Node.Send("ShowRewardPanel", finds);
        Assert.True(Map.Node.FindDeep("btnOK")!.ActiveInHierarchy);
        Tap(Map, "OnClick_RewardConfirm");
        // The board now shows the trip that was sent from elsewhere.
        Assert.Equal(STATUS_TYPE.SEARCHING, Board.GetSearchStatus());
    }

    [Fact]
    public void A_chest_stays_ready_when_it_cannot_be_opened_after_the_film()
    {
        // The server must hold a chest before the popup is opened.
        FindChest();
        Lobby.OpenUIPopup(nameof(UIChestbox), []);
        Tap(Chests, "OnClick_NormalBox");
        var slot = Chests.Node.GetComponentsInChildren<UIChestboxItem>()[0];
        Assert.True(slot.IsRemainTime);

        // no row tells what is in it
        var contents = SmallWorld.Data._chestRewardDataTable.ToList();
        // The table is shared with other tests, so its rows are kept in a copy and put back in the
        // finally block even if a tap throws.
        SmallWorld.Data._chestRewardDataTable.Clear();
        try
        {
            Tap(slot, "OnClick_Select");
            Film();
        }
        finally { SmallWorld.Data._chestRewardDataTable.AddRange(contents); }
        // The film has been seen but the opening failed; the chest must stay in its slot.
        Assert.False(slot.IsEmpty);
        Answer("OnButtonConfirm");

        // no second film
        Tap(slot, "OnClick_Select");
        Assert.False(Lobby.GetUIPopupBy(nameof(UIChestbox))!.IsClosed);
        // Leaving is ignored while the chest is being opened; 180 frames let that play to its end.
        Chests.OnClick_Exit();
        Assert.False(Chests.IsClosed);
        Frames(180);
        var reward = Chests.Node.FindDeep("reward")!;
        Assert.True(slot.IsEmpty && reward.ActiveSelf);
        // The first exit only puts the reward away, and the next one closes the popup.
        Chests.OnClick_Exit();
        Assert.False(reward.ActiveSelf || Chests.IsClosed);
        Chests.OnClick_Exit();
        Assert.True(Chests.IsClosed);
    }

    void FindChest()
    {
        var friends = NetModule.Friend_GetLinkList()!.mListUserInfo;
        int area = DataMgr.Inst._searchDataTable[0].Index;
        // Sends scouts until the server lists a chest with a count above zero. The first three
        // friends take turns (0, 1, 2, 0 and so on), so the same one isn't sent twice running.
        for (int i = 0; !NetModule.Chestbox_ViewStatusInfo()!.mChestItemList.Exists(chest => chest.mItemCount > 0); i++)
        {
            long friend = friends[i % 3].mUserIdx;
            long trip = NetModule.SearchMap_Dispatch([new() { mSearchMapID = area, mSearchMapUserIdx = friend }])!
                .mListSearchMapResult.Single().mSearchMapIdx;
            // Moves the clock 600 + 1800 = 2400 seconds on, well past the end of the trip, so that
            // its result can be confirmed.
            Later += TimeSpan.FromSeconds(Trip + 1800);
            Assert.Equal(0, NetModule.SearchMap_ConfirmResult([trip])!.mResult);
        }
    }
}
