using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The icon of an item. It shows nothing yet.</summary>
public partial class UIBaseItemIconInfo : UIScrollListBase
{
    public bool InitByDataID(int itemID, bool showBadge, bool showDetailInfo) => false;
}
