using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The handle of one live cell of a recycling list.</summary>
public partial class UIListItem
{
    public int Index = -1;
    public Node? Target;
}
