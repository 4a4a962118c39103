using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>An object under a touch.</summary>
/// <param name="Depth">Of its panel times 1000 plus its own: higher lies in front.</param>
public readonly record struct WidgetHit(Node Node, int Depth, Vector3 Point);

public sealed partial class UIRoot
{
    /// <summary>The frontmost object at a pixel that can be touched; null when there is none.</summary>
    public static Node? HitAt(Vector2 pixel, int layers = -1)
    {
        for (int i = all.Count - 1; i >= 0; i--)
            if (all[i].Next(pixel, layers, 0) is var at and >= 0) return all[i].areas[at].Node;
        return null;
    }

    /// <summary>Fills a list with all objects at a pixel that can be touched, frontmost first: visible ones,
    /// where no panel cuts them away.</summary>
    public static void HitAll(Vector2 pixel, List<WidgetHit> hits, int layers = -1)
    {
        hits.Clear();
        for (int i = all.Count - 1; i >= 0; i--)
        {
            var root = all[i];
            for (int at = root.Next(pixel, layers, 0); at >= 0; at = root.Next(pixel, layers, at + 1))
                hits.Add(new(root.areas[at].Node, DepthOf(root.areas[at].Node), root.ToWorld(pixel)));
        }
    }

    /// <summary>How far in front an object lies: its panel's depth times 1000 plus its own.
    /// The greatest number for one without widgets.</summary>
    public static int DepthOf(Node node)
    {
        if (node.GetComponentInParent<Panel>() is not { } panel) return int.MaxValue;
        if (node.GetComponent<Widget>() is { } own) return panel.Depth * 1000 + own.Depth;
        int least = int.MaxValue;
        foreach (var widget in node.GetComponentsInChildren<Widget>()) least = Math.Min(least, widget.Depth);
        return least == int.MaxValue ? least : panel.Depth * 1000 + least;
    }

    int Next(Vector2 pixel, int layers, int from)
    {
        if (from == 0) Refresh();
        var point = ToWorld(pixel);
        for (int i = from; i < areas.Count; i++)
        {
            var area = areas[i];
            if ((layers >> area.Node.Layer & 1) != 0 && area.Element!.SeenAlpha >= .001f && area.Holds(point)
                && area.Panel!.Shows(point))
                return i;
        }
        return -1;
    }
}
