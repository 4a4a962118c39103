using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A thing that a season has brought, with how many.</summary>
public sealed class UIArenaSeasonResultSimpleInfo : UIScrollListBase
{
    Label words = null!;

    public void Init(string name, int count) => words.Text = $"{name} X {count}";
}
