namespace Brightmere.Game;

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
