/*
 * Measures the visible labels and buttons of an interface and returns a sentence for each layout
 * mistake. Faults has PlaceOf turn printed texts and button boxes into rectangles in the root's
 * units, less what their panel clips. Each label is tested alone for letter size and screen edges;
 * Compare then seeks overlaps within each of the two lists, so a label is not compared with a
 * button.
 */
using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>Finds what an author would see as a mistake in a finished screen: words over words, words cut off or too
/// small to read, buttons over buttons.</summary>
public static class LayoutCheck
{
    /// <summary>
    /// Letters are reported below 80% of LeastLetters, which is 11.2 units, and an overlap only if
    /// it exceeds Touching in both directions.
    /// </summary>
    const float LeastLetters = 14, Touching = 3;

    readonly record struct Place(Widget Widget, Vector2 Min, Vector2 Max, Panel? Panel)
    {
        public override string ToString() =>
            Widget is Label label ? $"\"{(label.Text.Length > 30 ? label.Text[..30] + "..." : label.Text)}\""
                : PathOf(Widget.Node);
    }

    /// <summary>One line for each mistake in what the interface shows now.</summary>
    public static List<string> Faults(UIRoot root)
    {
        root.Refresh();
        var faults = new List<string>();
        var labels = new List<Place>();
        var buttons = new List<Place>();
        var half = new Vector2(root.Width, root.Height) / 2;
        foreach (var widget in root.Node.GetComponentsInChildren<Widget>())
        {
            if (!widget.IsVisible) continue;
            if (widget is Button button)
            {
                var (corner, size) = button.Box;
                if (size.X * size.Y > 0) buttons.Add(PlaceOf(root, button, corner, size));
            }
            if (widget is not Label { Text.Length: > 0 } label) continue;
            var (at, box) = label.Box;
            var printed = label.PrintedSize;
            var share = label.Pivot.Share();
            float left = label.Align switch
            {
                TextAlign.Center => (box.X - printed.X) / 2,
                TextAlign.Right => box.X - printed.X,
                _ => 0
            };
            // Only the printed letters count, not the whole box. Y runs upwards: with a top pivot
            // share.Y is 1, so a text 20 high in a box 100 high starts 80 above the lower edge.
            var place = PlaceOf(root, label, at + new Vector2(left, (box.Y - printed.Y) * share.Y), printed);
            if (place.Min.X >= place.Max.X) continue;
            float letters =
                label.FontSize * label.Layout.Scale * MathF.Abs(label.Node.WorldScale.Y / root.Node.WorldScale.Y);
            if (letters < LeastLetters * .8f) faults.Add($"{place} has letters of only {letters:0} units");
            if (place.Min.X < -half.X || place.Min.Y < -half.Y || place.Max.X > half.X || place.Max.Y > half.Y)
                faults.Add($"{place} reaches beyond the screen");
            labels.Add(place);
        }
        Compare(labels, faults);
        Compare(buttons, faults);
        return faults;
    }

    static void Compare(List<Place> places, List<string> faults)
    {
        for (int i = 0; i < places.Count; i++)
            for (int k = i + 1; k < places.Count; k++)
            {
                Place a = places[i], b = places[k];
                // A widget may lie on its direct parent, as a label does on its button; siblings
                // are still compared.
                if (a.Panel != b.Panel || a.Widget.Node.Parent == b.Widget.Node
                    || b.Widget.Node.Parent == a.Widget.Node)
                    continue;
                // Negative where the two are apart. Spans of 0 to 10 and 8 to 20 share 2, which
                // still passes.
                var shared = Vector2.Min(a.Max, b.Max) - Vector2.Max(a.Min, b.Min);
                if (shared.X > Touching && shared.Y > Touching)
                    faults.Add($"{a} and {b} overlap by {shared.X:0} x {shared.Y:0} units");
            }
    }

    /// <summary>The part of a box that its panels leave to see, in the root's units.</summary>
    static Place PlaceOf(UIRoot root, Widget widget, Vector2 corner, Vector2 size)
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        for (int i = 0; i < 4; i++)
        {
            // The bits of i pick the four corners; taking the extremes of them all keeps the
            // rectangle right for a turned or mirrored widget.
            var p = root.Node.ToLocal(widget.Node.ToWorld(new(corner + size * new Vector2(i & 1, i >> 1), 0)));
            (min, max) = (Vector2.Min(min, new(p.X, p.Y)), Vector2.Max(max, new(p.X, p.Y)));
        }
        if (widget.Panel != null && widget.Panel.Clip is { } clip)
        {
            // The clip counts from the upper left with y downwards, the root from its middle with
            // y upwards: on a root 720 high, a clip's Y of 60 becomes 300. Here upper holds the
            // smallest x and y, lower the largest.
            Vector2 upper = new(clip.Box.X - root.Width / 2, root.Height / 2 - clip.Box.Bottom),
                lower = new(clip.Box.Right - root.Width / 2, root.Height / 2 - clip.Box.Y);
            (min, max) = (Vector2.Max(min, upper), Vector2.Min(max, lower));
        }
        return new(widget, min, max, widget.Panel);
    }

    static string PathOf(Node node) => node.Parent is { } parent && parent.GetComponent<UIRoot>() is null
        ? PathOf(parent) + "/" + node.Name : node.Name;
}
