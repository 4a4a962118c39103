/*
 * Shows one friend and passes taps on to the node given to Init, by the name of the method that
 * handles them; before Init they go nowhere.
 */
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A friend: he gets gifts, can be looked at, and parted from.</summary>
public sealed class UIScrollFriendGame : PersonRow
{
    Node _goBadge = null!;
    Button _btnSendGift = null!;
    Sprite _sprSendGiftLock = null!;
    Grid _btnGroup = null!;
    /// <summary>Hears of the buttons.</summary>
    Node? _parentUI;

    public void Init(Node parent, FriendDetailInfo friend, SORT_TYPE sortType)
    {
        _parentUI = parent;
        ShowPerson(friend.Info, friend.CharClass);
        ShowMeasure(friend.Info, sortType);
        _goBadge.SetActive(friend.IsBadge);
        _btnSendGift.Interactive = friend.IsSendGift;
        _sprSendGiftLock.Show(!friend.IsSendGift);
        _btnGroup.Reposition();
    }

    void OnClick_SendGift() => Tell("SendGiftTo");
    void OnClick_DetailInfo() => Tell("ShowDetailInfo");
    void OnClick_DeleteFriend() => Tell("onDeleteFriend");

    /// <summary>
    /// The index is read at the tap, not at Init; without a list item it is -1, which the popup's
    /// range checks ignore.
    /// </summary>
    void Tell(string message) { if (_parentUI != null) _parentUI.Send(message, ListItem?.Index ?? -1); }
}
