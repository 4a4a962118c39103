using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Somebody with whom the player could be friends.</summary>
public abstract class StrangerRow : PersonRow
{
    protected Button _btnAddFriend = null!;
    protected Sprite _sprAddFriendLock = null!;
    protected UIPopupFriends? _parentUI;
    protected int _curIndex = -1;

    /// <summary>Without room for another friend the button is locked.</summary>
    private protected void Show(UIPopupFriends parent, int index, FriendDetailInfo person, bool activeAddFriend)
    {
        (_parentUI, _curIndex) = (parent, index);
        _btnAddFriend.Interactive = activeAddFriend;
        _sprAddFriendLock.Show(!activeAddFriend);
        ShowPerson(person.Info, person.CharClass);
    }
}

/// <summary>Somebody who asks to be friends.</summary>
public sealed class UIScrollFriendRequest : StrangerRow
{
    Node _goBadge = null!;

    public void Init(UIPopupFriends parent, int index, FriendDetailInfo person, bool activeAddFriend,
        SORT_TYPE sortType)
    {
        Show(parent, index, person, activeAddFriend);
        ShowMeasure(person.Info, sortType);
        _goBadge.SetActive(person.IsBadge);
    }

    void OnClick_Add() { if (_parentUI != null) _parentUI.AcceptReqFriend(_curIndex); }
    void OnClick_Delete() { if (_parentUI != null) _parentUI.DenyReqFriend(_curIndex); }
    void OnClick_DetailInfo() { if (_parentUI != null) _parentUI.ShowReqDetailInfo(_curIndex); }
}

/// <summary>Somebody whom the server proposes, or whom the player has looked for.</summary>
public sealed class UIScrollFriendPromote : StrangerRow
{
    public void Init(UIPopupFriends parent, int index, FriendDetailInfo person, bool activeAddFriend,
        SORT_TYPE sortType)
    {
        Show(parent, index, person, activeAddFriend);
        ShowMeasure(person.Info, sortType, tellsTime: false);
    }

    void OnClick_Add() { if (_parentUI != null) _parentUI.AddPromoteFriend(_curIndex); }
    void OnClick_DetailInfo() { if (_parentUI != null) _parentUI.ShowPromoteDetailInfo(_curIndex); }
}
