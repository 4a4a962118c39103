using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The base of list cells.</summary>
public partial class UIScrollListBase : Component
{
    public UIListItem? ListItem;
}
