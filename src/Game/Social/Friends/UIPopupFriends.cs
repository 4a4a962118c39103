/*
 * Shows the friends and those who may become some, on two tabs that share one sort list. Init and
 * the tab buttons read lists from the server into fields; choosing an order sorts the list in
 * place and fills its panel, whose cells are then filled by index into that same list. Friends'
 * rows send their taps back as messages named after methods here, so SendGiftTo, ShowDetailInfo
 * and onDeleteFriend must keep their names. Gifts and partings go to the server first, and the
 * lists, counts and badges follow from its reply.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Widgets;
using static Brightmere.Game.SORT_TYPE;

namespace Brightmere.Game;

/// <summary>The player's friends, who get a gift each day; and those who ask or could be asked to be some.</summary>
public sealed partial class UIPopupFriends : BasePopup
{
    enum TabType { None, TAB_GAMEFRIENDS, TAB_ADDFRIENDS }

    const int GiftToAll = 111110, Part = 111118, PointsFull = 111142, Points = 111172;
    const string GameSort = "friend_sortyType", AddSort = "addFriend_sortyType";

    UIDraggableRecyclePanel _dragPanelGameFriends = null!;
    UIDraggableRecyclePanel _dragPanelReqFriends = null!, _dragPanelPromoteFriends = null!;
    Toggle[] tabs = [];
    Node _goFriendGame = null!, _goFriendAdd = null!, _panelGameFriends = null!, _panelAddFriends = null!;
    ExFriendSortType _sortTypePopupList = null!;
    Label _totalCount = null!, _warningMsg = null!, _lblFrendPoint = null!;
    Button _btnSendGiftToAll = null!;
    Sprite _sprSendGiftToAll_lock = null!;

    TabType _curTabType;
    int _maxCountGameFriends = 50;
    /// <summary>Null until they were read.</summary>
    List<FriendDetailInfo>? _listGameFriends, _listReqFriends;
    List<FriendDetailInfo> _listPromoteFriends = [];
    /// <summary>
    /// Set by Init and by Met; the friends' tab clears it after reading.
    /// </summary>
    bool _isNeedRefreshGameFriendlist;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    static double GiftPoints => DataMgr.Inst.GetFormulaValue(FORMULA.FRIEND_SENDER_FRIENDSHIPPOINT);

    /// <summary>
    /// Turns an unread list into an empty one, which the null checks then take for read.
    /// </summary>
    List<FriendDetailInfo> Friends => _listGameFriends ??= [];
    List<FriendDetailInfo> Requests => _listReqFriends ??= [];
    SORT_TYPE SortType => _sortTypePopupList.GetCurSortType();

    public override CURRENCY MenuCurrency => CURRENCY.FRIENDSHIPPOINT;

    public override bool Init(object[] paramList)
    {
        _maxCountGameFriends = (int)DataMgr.Inst.GetFormulaValue(FORMULA.GAMEFRIEND_MAXLIMIT);
        (_lastRefreshTime, _isNeedRefreshGameFriendlist) = (-1, true);
        // somebody may have asked meanwhile
        _listReqFriends = null;
        _inputSearch.Value = "";
        // Passes the waiting time, as _lastRefreshTime is -1 again; the panel is filled later, by
        // the sorting of its tab.
        refreshPromoteFriendList("");
        var shown = _curTabType;
        // With the old value the tab's handler would return at once, and ShowTab would mark people
        // as seen whom nobody has looked at.
        _curTabType = TabType.None;
        if (shown == TabType.TAB_ADDFRIENDS) OnClick_AddFriend(); else OnClick_GameFriend();
        checkBadgeByTabBtn();
        return true;
    }

    protected override bool Refresh()
    {
        refreshFriendList();
        refreshReqFriendList();
        checkBadgeByTabBtn();
        OnClick_FriendSortType();
        ShowRest();
        noRequests.Show(Requests.Count == 0);
        return true;
    }

    void ShowTab(TabType tab)
    {
        // Must come before the change, since MarkSeen goes by _curTabType.
        if (_curTabType != TabType.None) MarkSeen();
        _curTabType = tab;
        // The toggles stand in the order of the enum without None: TAB_ADDFRIENDS gives 2 - 1 = 1,
        // the second.
        for (int i = 0; i < tabs.Length; i++) tabs[i].Value = i == tab - TabType.TAB_GAMEFRIENDS;
        _panelGameFriends.SetActive(tab == TabType.TAB_GAMEFRIENDS);
        _panelAddFriends.SetActive(tab == TabType.TAB_ADDFRIENDS);
    }

    void OnClick_GameFriend()
    {
        if (_curTabType == TabType.TAB_GAMEFRIENDS) return;
        ShowTab(TabType.TAB_GAMEFRIENDS);
        if (_isNeedRefreshGameFriendlist) refreshFriendList();
        _isNeedRefreshGameFriendlist = false;
        ShowRest();
        OfferSorting(GameSort, Attack_Ascending);
    }

    /// <summary>Asks the server for the friends. What it doesn't give leaves the old list.</summary>
    void refreshFriendList()
    {
        var reply = NetModule.Friend_GetLinkList();
        // The reply replaces the whole list, so the objects held before are no longer in it; a
        // gift can be sent where mPassGiftTime is 0.
        if (NetModule.CheckResult(reply))
            _listGameFriends = reply!.mListUserInfo.ConvertAll(friend => new FriendDetailInfo
            {
                Info = friend, CharClass = PersonRow.ClassOf(friend.mUsingCharacterID),
                IsSendGift = friend.mPassGiftTime == 0, IsBadge = UIBadgeMgr.Inst.IsBadgeGameFriend(friend.mUserIdx)
            });
        checkBadgeByTabBtn();
        updateCountOfFriends();
    }

    void updateCountOfFriends() => _totalCount.Text = Text.Str(Friends.Count, "/", _maxCountGameFriends);

    /// <summary>What depends on who is a friend, and who has his gift.</summary>
    void ShowRest()
    {
        bool anyGift = Friends.Exists(friend => friend.IsSendGift);
        _btnSendGiftToAll.Interactive = anyGift;
        _sprSendGiftToAll_lock.Show(!anyGift);
        _warningMsg.Show(Friends.Count == 0);
        _lblFrendPoint.Text =
            Words.Format(Points, Words.Amount(Player.FriendPoint), Words.Amount(GlobalConst.FRIENDSHIPPOINT_MAX));
        updateCountOfFriends();
    }

    // ---- order

    /// <summary>Offers the ways to sort, and chooses the tab's last one; that fills its lists.</summary>
    void OfferSorting(string setting, SORT_TYPE normal) => _sortTypePopupList.Init(Preferences.GetInt(setting), normal);

    void OnClick_FriendSortType()
    {
        // Before OfferSorting has run there is no order to store or to use.
        if (_sortTypePopupList.Count == 0) return;
        bool friends = _curTabType == TabType.TAB_GAMEFRIENDS;
        Preferences.SetInt(friends ? GameSort : AddSort, _sortTypePopupList.Index);
        if (friends) Fill(_dragPanelGameFriends, Friends, delegate_GameFriends);
        else
        {
            Fill(_dragPanelPromoteFriends, _listPromoteFriends, delegate_PromoteFriends);
            Fill(_dragPanelReqFriends, Requests, delegate_ReqFriends);
        }
    }

    /// <summary>
    /// Sorts the list itself, not a copy: a cell's index must lead to the same person here and in
    /// the handlers of its row.
    /// </summary>
    void Fill(UIDraggableRecyclePanel panel, List<FriendDetailInfo> people, RecyclingList.ChangeIndexDelegate fill)
    {
        calculateSort(SortType, people);
        panel.RemoveAll();
        panel.Init(people.Count, fill, null);
    }

    /// <summary>
    /// Types without a measure keep the order as it is. People with equal values may change places,
    /// as List.Sort isn't stable.
    /// </summary>
    public static void calculateSort(SORT_TYPE type, List<FriendDetailInfo> people)
    {
        Func<quorvane_netmodule.UserInfo, int>? measure = type switch
        {
            Attack_Ascending or Attack_Descending => static one => one.mAttack,
            Armor_Ascending or Armor_Descending => static one => one.mArmor,
            Level_Ascending or Level_Descending => static one => one.mLevel,
            Connection_Ascending or Connection_Descending => static one => one.mPassConnectTime,
            _ => null
        };
        if (measure is null) return;
        // Turns the comparison round for descending orders: levels 5 and 9 compare as -1, times -1
        // gives 1, so 9 comes first.
        int way = type is Attack_Ascending or Armor_Ascending or Level_Ascending or Connection_Ascending ? 1 : -1;
        people.Sort((a, b) => way * measure(a.Info).CompareTo(measure(b.Info)));
    }

    void delegate_GameFriends(UIListItem cell, int index)
    {
        if (cell.Target == null) return;
        cell.Target.SetActive(index < Friends.Count);
        if (index < Friends.Count) cell.Target.GetComponent<UIScrollFriendGame>()!.Init(Node, Friends[index], SortType);
    }

    // ---- gifts

    void SendGiftTo(int index) { if ((uint)index < Friends.Count) Give([Friends[index]]); }

    /// <summary>
    /// The friends are picked after the yes, so the list is that of the moment.
    /// </summary>
    void OnClick_SendGiftToAll() =>
        GameUIMgr.Inst.Ask(GiftToAll, () => Give(Friends.FindAll(friend => friend.IsSendGift)));

    /// <summary>Gives to all of them or to none: a gift earns something, and that must fit too.</summary>
    void Give(List<FriendDetailInfo> friends)
    {
        if (friends.Count == 0) return;
        // Reaching the maximum is allowed: with 10 points a gift and room for 30, 3 friends all
        // get theirs, while 4 are refused together.
        if (Player.FriendPoint + GiftPoints * friends.Count > GlobalConst.FRIENDSHIPPOINT_MAX)
        {
            GameUIMgr.Inst.Refuse(PointsFull);
            return;
        }
        var receivers = friends.ConvertAll(friend => friend.Info.mUserIdx);
        // Works on a list of its own, so removeFriend can take people out of Friends during the
        // loop. That happens before the result is checked, because the no-friend error has to
        // clean up too.
        var reply = NetModule.Friend_GiveGift(new() { mGiveGiftUserList = receivers });
        // who has parted by himself is gone
        if (reply is { mResult: ERR_ID.ERR_OK or ERR_ID.ERR_FRIEND_GIVE_GIFT_NO_FRIEND })
            foreach (var friend in friends.Where(friend => !reply.mGiftUserList.Contains(friend.Info.mUserIdx)))
                removeFriend(friend);
        if (!NetModule.CheckResult(reply)) return;
        Player.FriendPoint = reply!.mRemainFP;
        AudioMgr.Inst.PlayOnScreen("coin");
        foreach (var friend in friends) friend.IsSendGift = false;
        _dragPanelGameFriends.Refresh();
        ShowRest();
    }

    // ---- parting, and looking closer

    void onDeleteFriend(int index)
    {
        if ((uint)index >= Friends.Count) return;
        var friend = Friends[index];
        AskAbout(Part, friend, () =>
        {
            var reply = NetModule.Friend_DeleteLink(friend.Info.mUserIdx);
            // who has parted by himself is gone as well
            if (reply is { mResult: ERR_ID.ERR_OK or ERR_ID.ERR_FRIEND_DELETE_LINK_NO_FRIEND }) removeFriend(friend);
            // Comes after the removal and its answer isn't needed: the result code has already
            // decided whether the friend goes.
            NetModule.CheckResult(reply);
        });
    }

    /// <summary>
    /// Shared by parting and by gifts to people who are gone. The badge and the list entry go
    /// first, and only then the dots and the count that are drawn from them.
    /// </summary>
    void removeFriend(FriendDetailInfo friend)
    {
        UIBadgeMgr.Inst.DeleteGameFriend(friend.Info.mUserIdx);
        Friends.Remove(friend);
        checkBadgeByTabBtn();
        _dragPanelGameFriends.Refresh(Friends.Count);
        ShowRest();
    }

    static void AskAbout(int question, FriendDetailInfo person, Action yes) => GameUIMgr.Inst.ShowMessageBox(
        Words.Format(question, person.Info.mNickname), MODAL_TYPE.YESNO, GameUIMgr.OnYes(yes), false);

    void ShowDetailInfo(int index) => ShowProfile(Friends, index);

    /// <summary>
    /// An index outside the list, such as -1 from a row without an item, does nothing.
    /// </summary>
    static void ShowProfile(List<FriendDetailInfo> people, int index)
    {
        if ((uint)index < people.Count) UIPopupUserDetailInfo.ShowPlayer(people[index].Info.mUserIdx);
    }

    // ---- red dots

    /// <summary>Marks the tabs with somebody new, and tells the city. True when there is one.</summary>
    bool checkBadgeByTabBtn()
    {
        // While the friends are unread, the server's reply serves for the dot only and isn't kept,
        // so the tab still reads them itself.
        bool friends = _listGameFriends is not null ? _listGameFriends.Exists(friend => friend.IsBadge)
            : NetModule.Friend_GetLinkList() is { mResult: ERR_ID.ERR_OK } all
                && all.mListUserInfo.Exists(friend => UIBadgeMgr.Inst.IsBadgeGameFriend(friend.mUserIdx));
        _goFriendGame.SetActive(friends);
        // Without requests to judge, the second dot and the city stay as they were.
        if (_listReqFriends is null && !refreshReqFriendList()) return false;
        bool requests = Requests.Exists(person => person.IsBadge);
        _goFriendAdd.SetActive(requests);
        string news = friends || requests ? "resetFriendVersion" : "writeFriendVersion";
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), news);
        return friends || requests;
    }

    /// <summary>The player has looked at the shown tab.</summary>
    void MarkSeen()
    {
        bool friends = _curTabType == TabType.TAB_GAMEFRIENDS;
        var people = friends ? Friends : Requests;
        // Cleared before checkBadgeByTabBtn, which reads these flags.
        foreach (var person in people) person.IsBadge = false;
        if (friends) UIBadgeMgr.Inst.AddGameFriends(people); else UIBadgeMgr.Inst.AddInviteFriend(people);
        checkBadgeByTabBtn();
    }

    public override void OnClick_Exit()
    {
        base.OnClick_Exit();
        MarkSeen();
        // After MarkSeen, only somebody new on the other tab can still make this true.
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "onSetFriendsBadge", checkBadgeByTabBtn());
    }
}
