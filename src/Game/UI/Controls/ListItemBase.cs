namespace Brightmere.Game;

/// <summary>A member of a chain.</summary>
public class ListItemBase
{
    public ListItemBase? Prev, Next;
}
