/*
 * Shows one person who asks, and answers taps through the popup with the index that Init got,
 * which must be a place in its request list.
 */
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Somebody who asks to be friends.</summary>
public sealed class UIScrollFriendRequest : StrangerRow
{
    Node _goBadge = null!;

    public void Init(UIPopupFriends parent, int index, FriendDetailInfo person, bool activeAddFriend,
        SORT_TYPE sortType)
    {
        Show(parent, index, person, activeAddFriend);
        ShowMeasure(person.Info, sortType);
        // Set both ways: a cell may be filled again for somebody else.
        _goBadge.SetActive(person.IsBadge);
    }

    void OnClick_Add() { if (_parentUI != null) _parentUI.AcceptReqFriend(_curIndex); }
    void OnClick_Delete() { if (_parentUI != null) _parentUI.DenyReqFriend(_curIndex); }
    void OnClick_DetailInfo() { if (_parentUI != null) _parentUI.ShowReqDetailInfo(_curIndex); }
}
