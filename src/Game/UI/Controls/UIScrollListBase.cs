using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The base of all list cells: it knows which entry of the data it shows.</summary>
public abstract class UIScrollListBase : Component
{
    public UIListItem? ListItem;
    /// <summary>The cell's place and length in a sorted list.</summary>
    public int SortIndex;
    public float SortLength;
}
