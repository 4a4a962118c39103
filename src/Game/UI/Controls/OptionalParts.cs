using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>For parts of a cell that its template may leave out.</summary>
static class OptionalParts
{
    public static void Show(this Node? part, bool show) { if (part != null) part.SetActive(show); }
    public static void Show(this Component? part, bool show) { if (part != null) part.Node.SetActive(show); }
    public static void Write(this Label? label, string text) { if (label != null) label.Text = text; }
}
