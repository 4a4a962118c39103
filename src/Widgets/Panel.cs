using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>Draws the widgets below it as one layer: panels of a higher depth lie in front and get touches first.
/// It can show only a part, with soft edges.</summary>
public class Panel : Element
{
    int depth;
    Vector4 clipRegion;
    Vector2 clipSoftness, clipOffset;
    internal bool OrderChanged;
    /// <summary>Back to front.</summary>
    internal readonly List<Widget> InOrder = [];
    internal readonly Recording Recording = new();
    internal bool Redraw = true;
    internal int Sequence;
    /// <summary>Its place among all panels of its interface, back to front.</summary>
    internal int At;
    /// <summary>It was in its interface's tree at the last look.</summary>
    internal bool IsShown;
    internal ClipBox? Clip;

    public int Depth { get => depth; set { if (depth != value) { depth = value; OrderChanged = true; } } }

    /// <summary>Seconds over which the panel and those in it fade away once they are hidden; 0 for at once.</summary>
    public float FadeOut { get; set; }

    /// <summary>What the panel shows: the centre and the size of a box; without a size it shows everything.</summary>
    public Vector4 ClipRegion { get => clipRegion; set { clipRegion = value; Stale = true; } }
    /// <summary>How far things fade at the edges.</summary>
    public Vector2 ClipSoftness { get => clipSoftness; set { clipSoftness = value; Stale = true; } }
    /// <summary>Moves the shown part; a scrolling view moves itself one way and this the other.</summary>
    public Vector2 ClipOffset
    {
        get => clipOffset;
        set { if (clipOffset != value) { clipOffset = value; Stale = true; } }
    }
    public bool Clips => clipRegion is { Z: > 0, W: > 0 };
    /// <summary>The shown part with its offset; the whole screen for a panel that shows everything.</summary>
    public Vector4 FinalClipRegion
    {
        get
        {
            if (Clips) return clipRegion + new Vector4(clipOffset, 0, 0);
            var (width, height, _) = Canvas.ScreenFor(Screen.Width, Screen.Height);
            return new(0, 0, width, height);
        }
    }

    /// <summary>The active widgets in the order of the tree.</summary>
    public List<Widget> Widgets
    {
        get
        {
            var found = new List<Widget>();
            Find(Node, found, top: true);
            return found;

            static void Find(Node node, List<Widget> found, bool top)
            {
                if (!node.ActiveInHierarchy || !top && node.GetComponent<Panel>() is { Enabled: true }) return;
                for (int i = 0; i < node.Components.Count; i++)
                    if (node.Components[i] is Widget { Enabled: true } w) found.Add(w);
                for (int i = 0; i < node.Children.Count; i++) Find(node.Children[i], found, top: false);
            }
        }
    }

    /// <summary>True when neither this panel nor one around it cuts a point of the world away.</summary>
    public bool Shows(Vector3 worldPoint)
    {
        for (var node = Node; node != null; node = node.Parent)
            if (node.GetComponent<Panel>() is { Enabled: true, Clips: true } panel)
            {
                var local = node.ToLocal(worldPoint);
                var r = panel.FinalClipRegion;
                if (MathF.Abs(local.X - r.X) > r.Z / 2 || MathF.Abs(local.Y - r.Y) > r.W / 2) return false;
            }
        return true;
    }
}
