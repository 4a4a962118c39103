using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Somebody who has won from the event's box. A tap shows who it is.</summary>
public sealed class UIShopRandomBoxWinnerSimpleInfo : UIScrollListBase
{
    public Sprite CharClassFrameImg = null!, CharClassImg = null!;
    public Label _lblInfo = null!;

    EventGachaWinUserInfo? _userInfo;
    bool _isOnClick_UserInfo;

    public bool Init(EventGachaWinUserInfo userInfo)
    {
        if (DataMgr.Inst.GetPCData(userInfo.mCharID) is not { } hero) return false;
        _userInfo = userInfo;
        GameUIMgr.SetFrameAndFace(userInfo.mBadgeID, CharClassFrameImg);
        GameUIMgr.Inst.SetImageByCharacterClass(CharClassImg, hero.CharacterClass);
        _lblInfo.Text = $"{Words.Level(userInfo.mLevel)} {userInfo.mUserName}";
        return true;
    }

    void OnClick_UserInfo()
    {
        if (_isOnClick_UserInfo || _userInfo is null) return;
        _isOnClick_UserInfo = true;
        try
        {
            var reply = NetModule.General_GetOtherUserInfo(_userInfo.mUserIdx);
            if (NetModule.CheckResult(reply))
                LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupUserDetailInfo), [reply!.mOtherUserInfo]);
        }
        finally { _isOnClick_UserInfo = false; }
    }
}
