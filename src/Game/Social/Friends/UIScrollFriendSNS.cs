namespace Brightmere.Game;

/// <summary>Somebody outside the game who could be invited.</summary>
public sealed class UIScrollFriendSNS : UIScrollListBase;
