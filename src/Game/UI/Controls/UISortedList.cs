using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Orders a fixed set of cells and stacks them without gaps, downwards or to the right.
/// Hidden cells take no room.</summary>
public sealed class UISortedList : Component
{
    static readonly Comparison<UIScrollListBase> bySortIndex = static (a, b) => a.SortIndex.CompareTo(b.SortIndex);

    public List<UIScrollListBase> ItemList = [];
    public bool Vertical = true;

    public void Sort()
    {
        if (ItemList is not { Count: > 0 }) return;
        ItemList.Sort(bySortIndex);
        Go();
    }

    /// <summary>Stacks the cells in their present order; there must be one.</summary>
    public void Go()
    {
        var start = ItemList[0].Node.LocalPosition;
        float at = Vertical ? start.Y : start.X, half = ItemList[0].SortLength / 2;
        at += at < 0 ? -half : half;
        foreach (var cell in ItemList)
        {
            if (!cell.Node.ActiveSelf) continue;
            float step = cell.SortLength * (Vertical ? -.5f : .5f);
            at += step;
            cell.Node.LocalPosition = Vertical ? cell.Node.LocalPosition with { Y = at }
                : cell.Node.LocalPosition with { X = at };
            at += step;
        }
    }
}
