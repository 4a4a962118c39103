using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Server.Tests;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

/// <summary>The friends in a city with a real server, whose people say yes at once.</summary>
public sealed class FriendTests : LobbyTest
{
    public FriendTests() => Enter(SmallWorld.Swordhand);

    static UIPopupFriends Open()
    {
        Lobby.OpenUIPopup(nameof(UIPopupFriends), []);
        return (UIPopupFriends)Lobby.GetUIPopupBy(nameof(UIPopupFriends))!;
    }

    static string Count => NamedThings.Find("UIPopupFriends._totalCount")[0].GetComponent<Label>()!.Text;
    static int Rows<T>(UIPopupFriends popup) where T : UIScrollListBase =>
        popup.Node.GetComponentsInChildren<T>().Count;

    static void PartFromAll()
    {
        foreach (var friend in NetModule.Friend_GetLinkList()!.mListUserInfo)
            NetModule.Friend_DeleteLink(friend.mUserIdx);
    }

    static int Befriend(int people)
    {
        foreach (var person in NetModule.Friend_GetRecommandList()!.mListUserInfo.Take(people))
            NetModule.Friend_RequestLink(person.mUserIdx);
        return NetModule.Friend_GetLinkList()!.mListUserInfo.Count;
    }

    [Fact]
    public void Who_stays_in_the_city_learns_of_a_friend_s_request_letter_and_horn()
    {
        using var otto = Meet("Otto");
        var city = LobbyInfo.General_CityInfo!;
        otto.Refused(0, MSG_ID.CS_FRIEND_REQUEST_LINK, new Req_Friend_RequestLink
        { mRequestFriendUserIdx = Player.UserIdx });
        RunUntil(() => LobbyInfo.General_CityInfo!.mFriendVersion > city.mFriendVersion);
        Assert.Equal(0, NetModule.Friend_AcceptLink(otto.UserIdx)!.mResult);
        Lobby.OpenUIPopup(nameof(UICorpsBattle), [UICorpsBattle.TabType.TAB_Playing]);
        otto.Do<Res_CorpsBattle_Open>(MSG_ID.CS_CORPS_BATTLE_OPEN,
            new Req_CorpsBattle_Open { mOpenRank_CorpsBattle = 1 });
        RunUntil(() => Lobby.ListCorpsBattle!.Exists(battle => battle.mOwnerUserIdx == otto.UserIdx));
        otto.Do<Res_Post_Send>(MSG_ID.CS_POST_SEND,
            new Req_Post_Send { mTitle = "Hello", mMessage = "Tea?", mReceiverUserList = [Player.UserIdx] });
        RunUntil(() => LobbyInfo.General_CityInfo!.mNonReadPostCnt > city.mNonReadPostCnt);
    }

    [Fact]
    public void Open_windows_show_at_once_what_a_friend_does()
    {
        using var otto = Meet("Otto");
        var popup = Open();
        popup.Node.Send("OnClick_AddFriend");
        int before = Rows<UIScrollFriendRequest>(popup);
        otto.Refused(0, MSG_ID.CS_FRIEND_REQUEST_LINK, new Req_Friend_RequestLink
        { mRequestFriendUserIdx = Player.UserIdx });
        RunUntil(() => Rows<UIScrollFriendRequest>(popup) > before);
        Assert.Equal(0, NetModule.Friend_AcceptLink(otto.UserIdx)!.mResult);

        Lobby.OpenUIPopup(nameof(UIPopupPost), []);
        var mail = Lobby.GetUIPopupBy(nameof(UIPopupPost))!;
        mail.Node.Send("OnClick_RecvMessage");
        void Write(string title) => otto.Do<Res_Post_Send>(MSG_ID.CS_POST_SEND,
            new Req_Post_Send { mTitle = title, mMessage = "Tea?", mReceiverUserList = [Player.UserIdx] });
        bool Shows(string title) => mail.Node.GetComponentsInChildren<Label>().Exists(label => label.Text == title);
        Write("First");
        RunUntil(() => Shows("First"));
        // while the player is asked about one, no other takes its place
        mail.Node.Send("onClickBtnDelete", 0);
        Write("Second");
        Frames(300);
        Assert.False(Shows("Second"));
        Answer("OnButtonYes");
        RunUntil(() => Shows("Second"));
        Assert.False(Shows("First"));
    }

    [Fact]
    public void Who_is_asked_and_says_yes_counts_at_once_and_can_be_parted_from()
    {
        var popup = Open();
        int before = NetModule.Friend_GetLinkList()!.mListUserInfo.Count;
        popup.Node.Send("OnClick_AddFriend");
        popup.AddPromoteFriend(0);
        Answer("OnButtonYes");
        Assert.Equal($"{before + 1}/50", Count);
        popup.Node.Send("OnClick_GameFriend");
        Assert.Equal(before + 1, Rows<UIScrollFriendGame>(popup));
        popup.Node.Send("onDeleteFriend", 0);
        Answer("OnButtonYes");
        Assert.Equal((before, $"{before}/50"), (Rows<UIScrollFriendGame>(popup), Count));
    }

    [Fact]
    public void What_another_player_does_arrives_without_a_new_login()
    {
        var otto = new Node("Otto").AddComponent<NetSession>();
        (otto.mServer_IP, otto.mServer_port) = (NetModule.ServerIP, NetModule.ServerPort);
        Assert.Equal(0, otto.fn_General_Login_Pravok(new() { mVID = "guest_otto", mDID = "US_English" })!.mResult);
        Assert.Equal(0, otto.fn_General_ChangeUserName(new() { mUserNewName = "Otto" })!.mResult);
        Assert.Equal(0, otto.fn_General_SelectCharacter(new() { mCharID = SmallWorld.Swordhand })!.mResult);
        Assert.Equal(0, otto.fn_Friend_RequestLink(new() { mRequestFriendUserIdx = Player.UserIdx })!.mResult);

        var popup = Open();
        popup.Node.Send("OnClick_AddFriend");
        popup.Node.GetComponentsInChildren<UIScrollFriendRequest>()
            .Find(row => row.Node.GetComponentsInChildren<Label>().Exists(label => label.Text.EndsWith("Otto")))!.Node
            .Send("OnClick_Add");
        Answer("OnButtonYes");
        Assert.Equal("", Box);
        popup.OnClick_Exit();

        Assert.Equal(0, otto.fn_Friend_GiveGift(new() { mGiveGiftUserList = [Player.UserIdx] })!.mResult);
        Assert.Equal(0, otto.fn_Post_Send(new()
        { mTitle = "Soup?", mMessage = "Bring a spoon.", mReceiverUserList = [Player.UserIdx] })!.mResult);
        Lobby.OpenUIPopup(nameof(UIPopupPost), []);
        var mail = Lobby.GetUIPopupBy(nameof(UIPopupPost))!;
        foreach (var (tab, from) in new[] { ("OnClick_FriendPoint", "Otto"), ("OnClick_Message", "Soup?") })
        {
            mail.Node.Send(tab);
            var words = mail.Node.FindDeep("letters")!.GetComponentsInChildren<Label>().Select(label => label.Text);
            Assert.Contains(from, words);
        }
    }

    [Fact]
    public void Who_has_parted_meanwhile_goes_and_the_player_is_told()
    {
        int friends = Befriend(2);
        var popup = Open();
        PartFromAll();
        popup.Node.Send("onDeleteFriend", 0);
        Answer("OnButtonYes");
        Assert.Equal($"{friends - 1}/50", Count);
        Assert.Contains("[18113]", Box);
    }

    [Theory]
    // below the most points by so much, what is sent, and whether it goes
    [InlineData(5, "one", true)]
    [InlineData(4, "one", false)]
    [InlineData(9, "all", false)]
    [InlineData(10, "all", true)]
    public void No_gift_goes_whose_thanks_have_no_room(int room, string gifts, bool goes)
    {
        PartFromAll();
        Befriend(2);
        var popup = Open();
        Player.FriendPoint = GlobalConst.FRIENDSHIPPOINT_MAX - room;
        if (gifts == "one") popup.Node.Send("SendGiftTo", 0);
        else
        {
            popup.Node.Send("OnClick_SendGiftToAll");
            Answer("OnButtonYes");
        }
        int given = NetModule.Friend_GetLinkList()!.mListUserInfo.Count(friend => friend.mPassGiftTime > 0);
        Assert.Equal(!goes ? 0 : gifts == "one" ? 1 : 2, given);
    }

    [Fact]
    public void People_stand_in_the_chosen_order()
    {
        static FriendDetailInfo Person(int attack, int away) =>
            new() { Info = new() { mAttack = attack, mPassConnectTime = away } };
        List<FriendDetailInfo> people = [Person(2, 30), Person(3, 10), Person(1, 20)];
        string Sorted(SORT_TYPE type)
        {
            UIPopupFriends.calculateSort(type, people);
            return string.Join(" ", people.Select(one => one.Info.mAttack));
        }
        Assert.Equal("1 2 3", Sorted(SORT_TYPE.Attack_Ascending));
        Assert.Equal("3 2 1", Sorted(SORT_TYPE.Attack_Descending));
        Assert.Equal("3 1 2", Sorted(SORT_TYPE.Connection_Ascending));
    }

    [Fact]
    public void Pictures_are_kept_by_their_exact_address()
    {
        var (pictures, first) = (UIFriendPravokSaveTexture.Inst, new Image(1, 8, 8));
        Assert.Null(pictures.Load("a"));
        pictures.Save("a", first);
        pictures.Save("a", new Image(2, 8, 8));
        Assert.Same(first, pictures.Load("a"));
        Assert.Equal((true, false), (pictures.IsTryDownLoad("a"), pictures.IsTryDownLoad("A")));
    }
}
