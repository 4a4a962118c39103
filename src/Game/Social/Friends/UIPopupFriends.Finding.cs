/*
 * Runs the tab where friends are won: it reads who asks, has people proposed or looks for a name,
 * and sends the player's answers to the server. A row calls back with its index, the person behind
 * it is fixed before the question is asked, and the lists change only once the server agreed.
 * ShowPeople then redraws both panels, with HasRoom deciding anew whether their buttons are
 * locked.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

// Who asks to be a friend, and who could be asked.
public sealed partial class UIPopupFriends
{
    const int MayLike = 111106, Found = 111122, TooSoon = 111123, BeFriends = 111124, AskThem = 111127, Nobody = 111128;
    const int NoName = 111129, WriteName = 111140, TurnDown = 111141;

    ExLabel _labelPromoteFriend = null!;
    Label noRequests = null!;
    TextInput _inputSearch = null!;
    /// <summary>When people were proposed last; -1 for not since the popup opened.</summary>
    float _lastRefreshTime = -1;

    bool HasRoom => Friends.Count < _maxCountGameFriends;

    void OnClick_AddFriend()
    {
        if (_curTabType == TabType.TAB_ADDFRIENDS) return;
        ShowTab(TabType.TAB_ADDFRIENDS);
        // their number decides whether there is room for more
        if (_listGameFriends is null) refreshFriendList();
        refreshReqFriendList();
        checkBadgeByTabBtn();
        // Comes after the reading, since choosing an order fills the panels.
        OfferSorting(AddSort, SORT_TYPE.MetaInfo_Ascending);
        noRequests.Show(Requests.Count == 0);
    }

    /// <summary>
    /// On failure the list stays as it was, which may be null; checkBadgeByTabBtn relies on the
    /// false to stop there.
    /// </summary>
    bool refreshReqFriendList()
    {
        var reply = NetModule.Friend_GetRequestLinkList();
        if (!NetModule.CheckResult(reply)) return false;
        _listReqFriends = reply!.mListUserInfo.ConvertAll(person => new FriendDetailInfo
        {
            Info = person, CharClass = PersonRow.ClassOf(person.mUsingCharacterID),
            IsBadge = UIBadgeMgr.Inst.IsBadgeInviteFriend(person.mUserIdx)
        });
        return true;
    }

    /// <summary>Shows whom the server proposes, or who is called so. Who can't be had leaves the old list.</summary>
    void refreshPromoteFriendList(string searchKey)
    {
        List<quorvane_netmodule.UserInfo> people;
        if (searchKey == "")
        {
            double term = DataMgr.Inst.GetFormulaValue(FORMULA.RECOMMENDFRIEND_REFRESHTERM);
            // The end of the term still counts: with a term of 10 and a last time of 50, a call at
            // 60 is refused and one at 61 goes through.
            if (_lastRefreshTime != -1 && term >= Clock.Time - _lastRefreshTime)
            {
                Tell(TooSoon, term);
                return;
            }
            // Noted before the call, so that a failed one starts the wait as well.
            _lastRefreshTime = Clock.Time;
            var reply = NetModule.Friend_GetRecommandList();
            if (!NetModule.CheckResult(reply)) return;
            _labelPromoteFriend.Text = Words.Of(MayLike);
            people = reply!.mListUserInfo;
        }
        else
        {
            var reply = NetModule.Friend_SearchUser(searchKey);
            if (!NetModule.CheckResult(reply)) return;
            people = reply!.mListUserInfo;
            if (people.Count == 0)
            {
                Tell(Nobody, searchKey);
                return;
            }
            _labelPromoteFriend.Text = Words.Of(Found);
        }
        // Whoever's character gives no class is left out.
        _listPromoteFriends = [.. people.Select(person => new FriendDetailInfo
                { Info = person, CharClass = PersonRow.ClassOf(person.mUsingCharacterID) })
            .Where(person => person.CharClass != CHARACTERCLASS.NONE)];
    }

    static void Tell(int text, object value) =>
        GameUIMgr.Inst.Refuse(Words.Format(text, value));

    void OnClick_RefreshPromoteFriends() => Propose("");

    /// <summary>
    /// Fills the panel in any case; after a refusal or failure that is the old list, sorted again.
    /// </summary>
    void Propose(string searchKey)
    {
        refreshPromoteFriendList(searchKey);
        Fill(_dragPanelPromoteFriends, _listPromoteFriends, delegate_PromoteFriends);
    }

    void OnSubmitSearchKey()
    {
        // Blanks alone are turned down here, because an empty key would ask for proposals instead.
        string name = _inputSearch.Value.Trim();
        if (name == "") GameUIMgr.Inst.Refuse(WriteName);
        else if (!GlobalFunction.IsNickName(name)) Tell(NoName, name);
        else Propose(name);
    }

    void delegate_ReqFriends(UIListItem cell, int index)
    {
        if (cell.Target == null) return;
        // A cell beyond the last request is hidden, not filled.
        cell.Target.SetActive(index < Requests.Count);
        if (index < Requests.Count)
            cell.Target.GetComponent<UIScrollFriendRequest>()!.Init(this, index, Requests[index], HasRoom, SortType);
    }

    void delegate_PromoteFriends(UIListItem cell, int index)
    {
        var people = _listPromoteFriends;
        if (cell.Target == null) return;
        cell.Target.SetActive(index < people.Count);
        if (index < people.Count)
            cell.Target.GetComponent<UIScrollFriendPromote>()!.Init(this, index, people[index], HasRoom, SortType);
    }

    // ---- what the rows ask for

    public void AcceptReqFriend(int index) => Answer(index, BeFriends, NetModule.Friend_AcceptLink, Met);
    public void DenyReqFriend(int index) => Answer(index, TurnDown, NetModule.Friend_DenyLink, null);

    /// <summary>
    /// Both answers share this path. Whatever then does comes before ShowPeople, because HasRoom
    /// needs the new count of friends when the rows are drawn.
    /// </summary>
    void Answer(int index, int question, Func<long, ResBase?> answer, Action? then)
    {
        // As uint, -1 becomes 4294967295, so this one test catches both ends.
        if ((uint)index >= Requests.Count) return;
        // Kept as an object, since the index may point to somebody else by the time of the answer.
        var person = Requests[index];
        AskAbout(question, person, () =>
        {
            if (!NetModule.CheckResult(answer(person.Info.mUserIdx))) return;
            UIBadgeMgr.Inst.DeleteInviteFriend(person.Info.mUserIdx);
            Requests.Remove(person);
            then?.Invoke();
            ShowPeople();
        });
    }

    public void AddPromoteFriend(int index)
    {
        if ((uint)index >= _listPromoteFriends.Count) return;
        var person = _listPromoteFriends[index];
        AskAbout(AskThem, person, () =>
        {
            if (!NetModule.CheckResult(NetModule.Friend_RequestLink(person.Info.mUserIdx))) return;
            // Proposed people carry no badge, so only the list needs clearing.
            _listPromoteFriends.Remove(person);
            Met();
            ShowPeople();
        });
    }

    /// <summary>There may be a new friend; some say yes at once.</summary>
    void Met()
    {
        refreshFriendList();
        // Makes the friends' tab read the list once more when it is opened next.
        _isNeedRefreshGameFriendlist = true;
    }

    void ShowPeople()
    {
        checkBadgeByTabBtn();
        noRequests.Show(Requests.Count == 0);
        _dragPanelReqFriends.Refresh(Requests.Count);
        _dragPanelPromoteFriends.Refresh(_listPromoteFriends.Count);
    }

    public void ShowReqDetailInfo(int index) => ShowProfile(Requests, index);
    public void ShowPromoteDetailInfo(int index) => ShowProfile(_listPromoteFriends, index);
}
