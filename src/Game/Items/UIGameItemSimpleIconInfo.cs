using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>A light icon of a reward or an item. It shows nothing yet.</summary>
public partial class UIGameItemSimpleIconInfo : UIScrollListBase
{
    /// <summary>Told the item's index and id when the icon is tapped.</summary>
    public Action<long, int>? OnClickItemIcon;

    public bool InitByItemType(ITEMTYPE type, int itemID, int count, bool showBadge, bool showDetailInfo) => false;
    public void InitByRewardType(REWARDTYPE rewardType, int count, long itemIdx, int itemID, bool showBadge, bool showDetailInfo, bool showBG) =>
        Log.Info($"UIGameItemSimpleIconInfo.InitByRewardType {rewardType}");
}
