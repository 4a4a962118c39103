/*
 * Fills one row of the world boss ranking from a server entry and keeps the entry, so that a click
 * can open that player's details. Each Init sets place, flag, face and score anew, so a row can be
 * used again for somebody else.
 */
using Brightmere.Engine;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Somebody who has struck the day's great boss, with his place.</summary>
public sealed class UIScrollWorldBossRanker : UIScrollListBase
{
    Sprite _sprFlag = null!, _sprRank = null!;
    Label _lblRank = null!, _lblScore = null!;
    UICharFace _face = null!;
    Node? _parent;
    int _index;
    WorldBoss_UserInfo? _userInfo;

    public void Init(Node? parent, int index, WorldBoss_UserInfo user)
    {
        (_parent, _index, _userInfo) = (parent, index, user);
        GameUIMgr.SetRank(user.mRank, _sprRank, _lblRank);
        GameUIMgr.SetFlag(user.mCountryCode, _sprFlag);
        _face.Init(user.mBadgeID, user.mCharID, $"{Words.Level(user.mLevel)} {user.mUserName}", "");
        _lblScore.Text = Words.Amount(Math.Max(0, user.mTotalDamage));
    }

    /// <summary>
    /// Does nothing until Init has given the row a player.
    /// </summary>
    void OnClick_DetailInfo() { if (_userInfo is { } who) UIPopupUserDetailInfo.ShowPlayer(who.mUserIdx); }
}
