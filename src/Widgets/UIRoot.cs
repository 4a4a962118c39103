using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>
/// The top of an interface: all panels and widgets hang below it, in units with the origin at the middle of
/// the screen and y upwards. The screen always shows at least 1280 by 720 units; at other shapes of the
/// window the longer side grows.
/// </summary>
public sealed partial class UIRoot : Component
{
    const int FirstOrder = 3000, OrderStep = 10;
    static readonly List<UIRoot> all = [];

    readonly List<Element> elements = [];
    readonly List<Panel> panels = [];
    readonly List<TouchArea> areas = [];
    readonly List<Widget> guests = [];
    readonly List<Anchor> anchors = [];
    int treeSeen = -1;
    Matrix4x4 toRoot = Matrix4x4.Identity;
    (float, float) sizeSeen;

    /// <summary>The first active interface; null when the scene has none.</summary>
    public static UIRoot? Current => all.Count > 0 ? all[0] : null;
    /// <summary>All active interfaces; a later one lies in front.</summary>
    public static IReadOnlyList<UIRoot> All => all;

    /// <summary>The screen's size in units.</summary>
    public float Width => Canvas.ScreenFor(Screen.Width, Screen.Height).Width;
    public float Height => Canvas.ScreenFor(Screen.Width, Screen.Height).Height;

    /// <summary>The object below which things hang that outlive a scene. It lies at the middle of the screen.</summary>
    public Node Camera => Node.Child("Camera") is { } camera ? camera : new Node("Camera", Node);

    protected override void OnCreate() => Node.GetOrAddComponent<Panel>();
    protected override void OnEnable() { all.Add(this); Touching.Start(); }
    protected override void OnDisable() => all.Remove(this);

    /// <summary>The place in the world of a pixel, counted from the lower left of the window.</summary>
    public Vector3 ToWorld(Vector2 pixel)
    {
        var (width, height, perUnit) = Canvas.ScreenFor(Screen.Width, Screen.Height);
        return Node.ToWorld(new(pixel.X / perUnit - width / 2, pixel.Y / perUnit - height / 2, 0));
    }

    /// <summary>The pixel at which a place in the world appears.</summary>
    public Vector2 ToPixel(Vector3 world)
    {
        var (width, height, perUnit) = Canvas.ScreenFor(Screen.Width, Screen.Height);
        var local = Node.ToLocal(world);
        return new Vector2(local.X + width / 2, local.Y + height / 2) * perUnit;
    }

    /// <summary>Takes in what has come, gone or moved since the last call. Costs next to nothing when
    /// nothing has.</summary>
    internal void Refresh()
    {
        if (Node.TreeVersion != treeSeen) Collect();
        var size = (Width, Height);
        if (sizeSeen != size) { sizeSeen = size; foreach (var panel in panels) panel.Stale = true; }
        foreach (var anchor in anchors) anchor.Follow(size);
        for (int i = 0; i < panels.Count; i++) if (panels[i].OrderChanged) { Sort(); break; }

        bool clipMoved = false;
        for (int i = 0; i < elements.Count; i++)
        {
            var e = elements[i];
            float alpha = e.Outer == null ? e.Alpha : e.Alpha * e.Outer.SeenAlpha;
            if (!e.Stale && alpha == e.SeenAlpha && e.SeenPose == e.Node.PoseVersion) continue;
            (e.Stale, e.SeenAlpha, e.SeenPose) = (false, alpha, e.Node.PoseVersion);
            if (e is Panel panel) { panel.Redraw = true; clipMoved = true; }
            else if (e.Panel != null) e.Panel.Redraw = true;
        }
        if (!clipMoved) return;
        toRoot = Matrix4x4.Invert(Node.World, out var inverse) ? inverse : Matrix4x4.Identity;
        // elements stand in the order of the tree: a panel comes before those inside it
        foreach (var e in elements)
            if (e is Panel panel && ClipOf(panel) is var clip && clip != panel.Clip)
                (panel.Clip, panel.Redraw) = (clip, true);
    }

    internal void Recollect() => treeSeen = -1;

    void Collect()
    {
        elements.Clear();
        foreach (var panel in panels) { panel.IsShown = false; shownBefore.Add(panel); }
        panels.Clear();
        areas.Clear();
        guests.Clear();
        anchors.Clear();
        Walk(Node, null, null);
        FindLeaving();
        foreach (var guest in guests)
        {
            guest.Panel = guest.Neighbour!.Panel;
            if (guest.Panel != null) guest.Panel.InOrder.Add(guest);
        }
        Sort();
        treeSeen = Node.TreeVersion;
    }

    void Walk(Node node, Element? outer, Panel? panel)
    {
        var components = node.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is Panel { Enabled: true } own)
            {
                own.Outer = outer;
                own.Panel = panel;
                (own.Sequence, own.IsShown) = (panels.Count, true);
                own.InOrder.Clear();
                elements.Add(own);
                panels.Add(own);
                outer = panel = own;
                break;
            }
        if (panel == null) return;
        int firstWidget = panel.InOrder.Count;
        Widget? main = null;
        TouchArea? area = null;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is Widget { Enabled: true } widget)
            {
                widget.Outer = outer;
                if (widget.Panel != panel) { widget.Panel = panel; widget.Stale = true; }
                widget.Sequence = elements.Count * 2;
                elements.Add(widget);
                if (widget.Neighbour != null) guests.Add(widget); else panel.InOrder.Add(widget);
                if (main == null) main = widget;
            }
            else if (components[i] is TouchArea { Enabled: true } touched) area = touched;
            else if (components[i] is Anchor { Enabled: true } anchor) anchors.Add(anchor);
        if (main != null) outer = main;
        if (area != null)
        {
            (area.Panel, area.Element, area.Sequence) = (panel, outer, areas.Count);
            areas.Add(area);
        }
        for (int i = 0; i < node.Children.Count; i++)
            if (node.Children[i].ActiveSelf) Walk(node.Children[i], outer, panel);
        if (area == null) return;
        // an area without a widget of its own lies as deep as the deepest thing in it
        area.Depth = main != null ? main.Depth : int.MaxValue;
        if (main == null)
            for (int i = firstWidget; i < panel.InOrder.Count; i++)
                area.Depth = Math.Min(area.Depth, panel.InOrder[i].Depth);
        if (area.Depth == int.MaxValue) area.Depth = int.MinValue;
    }

    void Sort()
    {
        panels.Sort(static (a, b) => a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth)
            : a.Sequence.CompareTo(b.Sequence));
        foreach (var guest in guests)
            if (guest.Neighbour is { } host)
                (guest.Depth, guest.Sequence) = (host.Depth, host.Sequence + (guest.InFront ? 1 : -1));
        int order = FirstOrder;
        for (int i = 0; i < panels.Count; i++)
        {
            var panel = panels[i];
            (panel.At, panel.OrderChanged, panel.Redraw) = (i, false, true);
            panel.InOrder.Sort(
                static (a, b) => a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Sequence.CompareTo(b.Sequence));
            foreach (var widget in panel.InOrder) widget.DrawOrder = order += OrderStep;
        }
        foreach (var guest in guests)
            if (guest.Neighbour is { } host) guest.DrawOrder = host.DrawOrder + (guest.InFront ? 1 : -1);
        foreach (var area in areas) if (area.Element is Widget own && own.Node == area.Node) area.Depth = own.Depth;
        areas.Sort(static (a, b) => a.Panel != b.Panel ? b.Panel!.At.CompareTo(a.Panel!.At)
            : a.Depth != b.Depth ? b.Depth.CompareTo(a.Depth) : b.Sequence.CompareTo(a.Sequence));
    }

    /// <summary>What a panel and all panels around it leave to see, in units from the upper left of
    /// the screen.</summary>
    ClipBox? ClipOf(Panel panel)
    {
        var around = panel.Panel != null ? panel.Panel.Clip : null;
        if (!panel.Clips) return around;
        var m = panel.Node.World * toRoot;
        var r = panel.FinalClipRegion;
        var center = Vector3.Transform(new(r.X, r.Y, 0), m);
        float across = MathF.Abs(r.Z * m.M11) + MathF.Abs(r.W * m.M21),
            up = MathF.Abs(r.Z * m.M12) + MathF.Abs(r.W * m.M22);
        var box = new Rect(Width / 2 + center.X - across / 2, Height / 2 - center.Y - up / 2, across, up);
        var soft = panel.ClipSoftness * new Vector2(MathF.Abs(m.M11), MathF.Abs(m.M22));
        if (around is not { } outer) return new(box, soft.X, soft.Y);
        return new(box.Intersect(outer.Box), MathF.Max(soft.X, outer.SoftX), MathF.Max(soft.Y, outer.SoftY));
    }

    /// <summary>Draws the interface. Panels in which nothing has changed are repeated as they were.</summary>
    public void Draw(Canvas canvas)
    {
        Refresh();
        if (leaving.Count > 0)
        {
            leaving.RemoveAll(static gone => Clock.RealTime - gone.Start >= gone.Seconds);
            leaving.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        }
        int left = 0;
        foreach (var panel in panels)
        {
            if (left < leaving.Count) left = DrawLeaving(canvas, left, panel.Depth);
            if (panel.SeenAlpha < .001f || panel.InOrder.Count == 0) continue;
            if (!panel.Redraw && canvas.Repeat(panel.Recording)) continue;
            canvas.StartRecording();
            DrawWidgets(panel, canvas);
            canvas.EndRecording(panel.Recording);
            panel.Redraw = false;
        }
        if (left < leaving.Count) DrawLeaving(canvas, left, int.MaxValue);
    }

    void DrawWidgets(Panel panel, Canvas canvas)
    {
        canvas.Clip = panel.Clip;
        if (panel.Clip is { Box: { Width: 0 } or { Height: 0 } }) { canvas.Clip = null; return; }
        for (int i = 0; i < panel.InOrder.Count; i++)
        {
            var widget = panel.InOrder[i];
            if (widget.SeenAlpha < .001f) continue;
            var m = widget.Node.World * toRoot;
            var flat = new Matrix3x2(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
            for (Element? e = widget; e != null; e = e.Outer)
                if (e is Button { Sunk: > 0 } button) flat *= button.Sinking(toRoot);
            canvas.SetUpwardTransform(flat);
            var (corner, size) = widget.Box;
            widget.Draw(canvas, new(corner.X, -corner.Y - size.Y, size.X, size.Y),
                widget.Color with { A = widget.SeenAlpha });
        }
        canvas.Clip = null;
    }
}
