/*
 * Keeps the hunters in two lists, those who can be shown and those who are out searching, and
 * sends them off. refreshHunterList builds both from the player's own characters and friends, and
 * OnUpdate counts rests down and frees whoever is done. Rows answer by the messages
 * "selectListItem" and "resortHunterList", so these methods are found by name. Changes of choice
 * go through Choose, and both send buttons end in netModuleSearchDispatch, which moves those who
 * have gone to the other list.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;
using static Brightmere.Game.UISearchMapAreaBoard;

namespace Brightmere.Game;

// Who can go, and sending them.
public sealed partial class UISearchMap
{
    const int ChooseSomebody = 112035, NowhereLeft = 112058, NobodyFree = 112059, HaveScouts = 112078;

    /// <summary>How many can be chosen at once.</summary>
    const int _countOfHunters = 1;

    /// <summary>All who aren't out, those who are, and whom the player has chosen, the oldest choice first.</summary>
    readonly List<HunterDetailInfo> _listHunters = [], _listHuntersBySearching = [], _listSelectedHunters = [];
    UIDraggableRecyclePanel _hunterList = null!;
    Label _lblGuide = null!, _lblCount = null!;
    Node _goNobody = null!;
    /// <summary>Lies over the button that sends, while nobody is chosen.</summary>
    Node _goBlockSend = null!;
    /// <summary>
    /// The clock time up to which rests have already been counted down.
    /// </summary>
    double _restCountedAt;

    static bool IsFree(HunterDetailInfo hunter) => hunter.UserStatus == (byte)HUNTERSTATUS.FREE;

    bool refreshHunterList()
    {
        // The hunters are made anew below, so an old choice would match no row. When a request
        // fails, all three lists stay empty.
        _listHunters.Clear();
        _listHuntersBySearching.Clear();
        _listSelectedHunters.Clear();
        var busy = NetModule.SearchMap_GetListUnableFriend();
        if (!NetModule.CheckResult(busy)) return false;
        var friends = NetModule.Friend_GetLinkList();
        if (!NetModule.CheckResult(friends)) return false;
        // The hero being played can't be sent, so he is left out.
        var own = Player.CharacterList.Where(slot => slot != Player.ActiveCharacterSlot).Reverse();
        foreach (var who in own.Select(createUserInfo).Concat(friends!.mListUserInfo))
        {
            // Somebody whose character isn't in the data can't be drawn and is passed over.
            if (DataMgr.Inst.GetPCData(who.mUsingCharacterID) is not { } row) continue;
            // Whoever the server doesn't name as busy gets status 0 and no rest.
            var state = busy!.mlistUnableUsingFriend.Find(other => other.mFriendUserIdx == who.mUserIdx);
            var hunter = new HunterDetailInfo
            {
                Info = who, CharClass = row.CharacterClass, UserStatus = state?.mStatus ?? 0,
                mRemainRestTime = state?.mRemainRestTime ?? 0
            };
            (hunter.UserStatus == (byte)HUNTERSTATUS.SEARCHING ? _listHuntersBySearching : _listHunters).Add(hunter);
        }
        // The rest times are fresh at this moment. Otherwise the next OnUpdate would also take off
        // time that passed before they arrived.
        _restCountedAt = Clock.RealTime;
        sortFriendList();
        ShowHunters(fromStart: true);
        return true;
    }

    /// <summary>The player's own heroes go under numbers of their own.</summary>
    static quorvane_netmodule.UserInfo createUserInfo(CharacterSlot slot) => new()
    {
        mUserIdx = GlobalFunction.GetMyUserIndexBySecondClass(slot.Data?.CharacterClass ?? CHARACTERCLASS.NONE),
        mUsingCharacterID = slot.Info.mCharID, mLevel = slot.Info.mLevel,
        mBadgeID = slot.Info.mBadgeID, mNickname = Player.BaseInfo?.mName ?? ""
    };

    /// <summary>Who is free first, and the strongest of them before the others.</summary>
    void sortFriendList() => _listHunters.Sort((a, b) =>
        IsFree(a) != IsFree(b) ? IsFree(b).CompareTo(IsFree(a)) : b.Info.mAttack.CompareTo(a.Info.mAttack));

    void ShowHunters(bool fromStart = false)
    {
        if (fromStart) _hunterList.Init(_listHunters.Count, delegate_Hunters, null);
        else _hunterList.Refresh(_listHunters.Count);
        // Free ones out of all who aren't searching: two free and three resting give 2/5.
        _lblCount.Text = $"{_listHunters.Count(IsFree)}/{_listHunters.Count}";
        _goNobody.SetActive(_listHunters.Count == 0);
    }

    void delegate_Hunters(UIListItem item, int index)
    {
        // Rows are reused, so each is hidden first and stays so if the list has become shorter
        // than its index.
        item.Target!.SetActive(false);
        if (index >= _listHunters.Count) return;
        item.Target.SetActive(true);
        item.Target.GetComponent<UIScrollSearchMapUserInfo>()!.Init(Node, _listHunters[index]);
    }

    void resortHunterList()
    {
        sortFriendList();
        ShowHunters();
    }

    /// <summary>
    /// Rests go on for those too whom the list doesn't show at the moment. Whoever has slept enough can go again.
    /// </summary>
    protected override void OnUpdate()
    {
        float passed = (float)(Clock.RealTime - _restCountedAt);
        // Moves on by exactly what is taken off below, not to the clock itself, so what the cast
        // to float rounds away is counted next time.
        _restCountedAt += passed;
        bool awake = false;
        foreach (var hunter in _listHunters)
        {
            if (hunter.UserStatus != (byte)HUNTERSTATUS.REST) continue;
            hunter.mRemainRestTime -= passed;
            if (hunter.mRemainRestTime > 0) continue;
            hunter.UserStatus = (byte)HUNTERSTATUS.FREE;
            awake = true;
        }
        // Sorting waits until the loop is over, because a List that is sorted during foreach
        // throws at the next step.
        if (awake) resortHunterList();
    }

    /// <summary>A row was tapped whose hunter is free.</summary>
    void selectListItem(int itemIndex)
    {
        // A region has to be chosen first. A row without a list item sends -1, which is turned
        // away here as well.
        if (_selectAreaBoard == null || itemIndex < 0 || itemIndex >= _listHunters.Count) return;
        var hunter = _listHunters[itemIndex];
        // A second tap on the chosen hunter takes the choice back.
        Choose(_listSelectedHunters.Contains(hunter) ? null : hunter);
    }

    void Choose(HunterDetailInfo? hunter)
    {
        if (hunter is null) _listSelectedHunters.Clear();
        else
        {
            // With room for one, choosing B while A is chosen drops A.
            if (_listSelectedHunters.Count >= _countOfHunters) _listSelectedHunters.RemoveAt(0);
            _listSelectedHunters.Add(hunter);
        }
        // The flags are worked out from the list of the chosen each time, so the rows can't
        // disagree with it.
        foreach (var other in _listHunters) other.IsSelect = _listSelectedHunters.Contains(other);
        ShowHunters();
        _goBlockSend.SetActive(_listSelectedHunters.Count == 0);
    }

    void OnClick_SendSearch()
    {
        var board = Array.Find(_areaBoards, board => board.GetSearchStatus() == STATUS_TYPE.SELECT);
        // The list pattern fails on an empty list; otherwise it yields the oldest choice.
        if (board == null || _listSelectedHunters is not [var hunter, ..] || !IsFree(hunter))
            GameUIMgr.Inst.Refuse(ChooseSomebody);
        else netModuleSearchDispatch([OrderOf(board, hunter)]);
    }

    /// <summary>Sends the strongest who are free, one to each region where nobody is.</summary>
    void OnClick_SendSearchAuto()
    {
        var boards = Array.FindAll(_areaBoards, IsOpen);
        // FindAll keeps the sorted order, and Zip below stops at the shorter side: three open
        // regions and two free hunters make two orders.
        var free = _listHunters.FindAll(IsFree);
        if (boards.Length == 0) GameUIMgr.Inst.Refuse(NowhereLeft);
        else if (free.Count == 0) GameUIMgr.Inst.Refuse(NobodyFree);
        else if (netModuleSearchDispatch([.. boards.Zip(free, OrderOf)])
            && _areaBoards.Count(IsOpen) is > 0 and var waiting)
        {
            // Counted after the sending, so new trips are included: with two out and one region
            // still open the message gets 2 and 3.
            int scouts = _searchMapViewStatus!.mListSearchMapResult.Count;
            GameUIMgr.Inst.SystemMessage(Words.Format(HaveScouts, scouts, scouts + waiting));
        }
    }

    static bool IsOpen(UISearchMapAreaBoard board) => board.GetSearchStatus() is STATUS_TYPE.WAIT or STATUS_TYPE.SELECT;

    static SearchMap_Dispatch OrderOf(UISearchMapAreaBoard board, HunterDetailInfo hunter) =>
        new() { mSearchMapID = board.GetSearchData()!.Index, mSearchMapUserIdx = hunter.Info.mUserIdx };

    /// <summary>The server may send fewer than were asked for. Only those whom it names have gone.</summary>
    bool netModuleSearchDispatch(List<SearchMap_Dispatch> orders)
    {
        var reply = NetModule.SearchMap_Dispatch(orders);
        if (!NetModule.CheckResult(reply)) return false;
        var trips = (_searchMapViewStatus ??= new()).mListSearchMapResult;
        foreach (var trip in reply!.mListSearchMapResult)
        {
            // A trip that is already known by its number isn't added twice.
            if (!trips.Exists(known => known.mSearchMapIdx == trip.mSearchMapIdx)) trips.Add(trip);
            GameMgr.Inst.GameSetting.PushRegister(PUSHTYPE.SEARCHRESULT, trip);
            // The hunter is found through the region of his order, since a trip of the player's
            // own hero carries the player's number, not the one used in this list. Without a
            // matching order the 0 finds nobody.
            long gone = orders.Find(order => order.mSearchMapID == trip.mSearchMapID)?.mSearchMapUserIdx ?? 0;
            if (_listHunters.Find(hunter => hunter.Info.mUserIdx == gone) is not { } hunter) continue;
            hunter.UserStatus = (byte)HUNTERSTATUS.SEARCHING;
            _listHunters.Remove(hunter);
            _listHuntersBySearching.Add(hunter);
        }
        sortFriendList();
        // Comes before the boards are laid out, since showSearchAreaBoard would select a
        // remembered region again if it were still waiting. It also redraws the list just sorted.
        CancelUserSelect();
        showSearchAreaBoard();
        return true;
    }
}
