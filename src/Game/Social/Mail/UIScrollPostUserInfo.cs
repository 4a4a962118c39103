using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Somebody who can be written to.</summary>
public sealed class PostFriendDetailInfo
{
    public required quorvane_netmodule.UserInfo UserInfo;
    public CHARACTERCLASS CharClass;
    /// <summary>Gets the letter.</summary>
    public bool IsSelect;
}

/// <summary>A friend in the list of receivers, with a tick when he gets the letter.</summary>
public sealed class UIScrollPostUserInfo : PersonRow
{
    Sprite sprCheck = null!;
    UIPopupPost? _parentUI;

    public void Init(UIPopupPost parent, quorvane_netmodule.UserInfo userInfo, CHARACTERCLASS charClass, bool isCheck)
    {
        _parentUI = parent;
        ShowPerson(userInfo, charClass);
        OnSelectFriend(isCheck);
    }

    public void OnSelectFriend(bool isCheck) => sprCheck.Show(isCheck);

    void OnClick() { if (_parentUI != null) _parentUI.OnClick_FriendSlot(this); }
}
