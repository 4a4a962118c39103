using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>A friend who stands before a floor.</summary>
public sealed class UIScrollInfiniteTowerFriend : UIScrollListBase
{
    Sprite ClassIconImg = null!;
    Label NicknameLabel = null!;
    long _userIdx = -1;

    public void Init(Infinite_FriendInfo friend)
    {
        _userIdx = friend.mUserIdx;
        GameUIMgr.Inst.SetImageByCharacterID(ClassIconImg, friend.mCharID);
        NicknameLabel.Text = friend.mUserName;
    }

    void OnClick_DetailInfo() => UIPopupUserDetailInfo.ShowPlayer(_userIdx);
}
