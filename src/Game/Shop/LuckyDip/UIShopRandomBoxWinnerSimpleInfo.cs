/*
 * Fills one row of the winners' list with frame, class picture, level and name, and remembers the
 * winner for a tap. Init returns false when the tables have no such character, and the list then
 * hides the row.
 */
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

    public bool Init(EventGachaWinUserInfo userInfo)
    {
        if (DataMgr.Inst.GetPCData(userInfo.mCharID) is not { } hero) return false;
        _userInfo = userInfo;
        GameUIMgr.SetFrameAndFace(userInfo.mBadgeID, CharClassFrameImg);
        GameUIMgr.Inst.SetImageByCharacterClass(CharClassImg, hero.CharacterClass);
        _lblInfo.Text = $"{Words.Level(userInfo.mLevel)} {userInfo.mUserName}";
        return true;
    }

    /// <summary>
    /// Does nothing until an Init has succeeded, as only that stores a winner.
    /// </summary>
    void OnClick_UserInfo() { if (_userInfo is { } who) UIPopupUserDetailInfo.ShowPlayer(who.mUserIdx); }
}
