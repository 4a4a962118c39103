using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>A line of the friends' lists.</summary>
public sealed class FriendDetailInfo
{
    public required quorvane_netmodule.UserInfo Info;
    public CHARACTERCLASS CharClass;
    /// <summary>A gift can be sent.</summary>
    public bool IsSendGift = true;
    /// <summary>The player hasn't seen it yet.</summary>
    public bool IsBadge;
}
