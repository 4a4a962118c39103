using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The handle of one cell of a recycling list. It stays with the cell for good,
/// through pools and other lists.</summary>
public sealed class UIListItem : ListItemBase
{
    /// <summary>The position in the data that the cell shows; -1 for nothing.</summary>
    public int Index = -1;
    /// <summary>The cell.</summary>
    public Node? Target;
    /// <summary>The list with scroll bars that used the cell last.</summary>
    public ScrollView? OwnerListView;

    /// <summary>True when the cell shows something else from now on and must be filled.</summary>
    public bool SetIndex(int index)
    {
        if (index == Index) return false;
        Index = index;
        if (Target != null && Target.GetComponent<UIScrollListBase>() is { } cell) cell.ListItem = this;
        return true;
    }
}
