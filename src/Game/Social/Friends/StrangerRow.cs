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
