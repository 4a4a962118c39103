using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets.Tests;

public sealed class DrawingTests : WidgetTest
{
    /// <summary>Keeps what a graphics card would get.</summary>
    sealed class Card : IDrawingDevice
    {
        public readonly List<QuadCorner> Corners = new(1 << 16);
        public int CreateTexture(int width, int height, ReadOnlySpan<byte> pixels) => 1;
        public void UpdateTexture(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels) { }
        public void DeleteTexture(int texture) { }
        public void DrawQuads(int texture, ReadOnlySpan<QuadCorner> corners, Vector2 screen, bool opaque) =>
            Corners.AddRange(corners);
        public int TimesPainted(int texture) => 0;
        public bool IsSlow { get; set; }
        public void Keep(int width, int height) { }
        public void ShowKept() { }
    }

    /// <summary>A plain box.</summary>
    sealed class Plain : Widget
    {
        public static readonly List<string> Drawn = [];
        protected internal override void Draw(Canvas canvas, in Rect box, in Color color)
        {
            Drawn.Add(Name);
            canvas.Fill(box, color);
        }
    }

    readonly Card card = new();
    readonly Canvas canvas;

    public DrawingTests() { canvas = new(card); Plain.Drawn.Clear(); }

    QuadCorner[] Draw()
    {
        card.Corners.Clear();
        canvas.Begin(Screen.Width, Screen.Height);
        Root.Draw(canvas);
        canvas.End();
        return [.. card.Corners];
    }

    [Fact]
    public void What_is_kept_from_earlier_frames_never_differs_from_a_fresh_drawing()
    {
        var dice = new Random(7);
        var panels = new List<Panel> { Root.Node.GetComponent<Panel>()! };
        for (int i = 0; i < 5; i++)
            panels.Add(AddPanel(panels[dice.Next(panels.Count)].Node, $"panel{i}", i,
                i % 2 == 0 ? new(0, 0, 500, 400) : default));
        var widgets = new List<Widget>();
        for (int i = 0; i < 40; i++)
        {
            var parent = dice.Next(3) == 0 && widgets.Count > 0 ? widgets[dice.Next(widgets.Count)].Node
                : panels[dice.Next(panels.Count)].Node;
            Widget widget = i % 4 == 0 ? Add<Label>(parent, $"w{i}", width: 0, height: 0)
                : Add<Plain>(parent, $"w{i}", dice.Next(-300, 300), dice.Next(-200, 200));
            if (widget is Label label) label.Text = i.ToString();
            widgets.Add(widget);
        }
        Action<Widget, Panel, float>[] changes =
        [
            (w, _, f) => w.Node.LocalPosition = new(f * 300, f * 200, 0), (w, _, f) => w.Alpha = f,
            (w, _, f) => w.Color = new(f, 1, f, 1), (w, _, f) => w.Depth = (int)(f * 9), (w, _, f) => w.Width = f * 200,
            (w, _, _) => w.Node.SetActive(!w.Node.ActiveSelf), (w, _, _) => w.Enabled = !w.Enabled,
            (w, _, f) => w.Pivot = (Pivot)(f * 9), (w, _, f) => w.Node.LocalScale = new(.5f + f),
            (w, _, f) => { if (w is Label label) label.Text = f.ToString("0.00"); },
            (w, _, f) => w.Node.SiblingIndex = (int)(f * 5), (w, p, _) =>
            {
                for (var n = p.Node; n is not null; n = n.Parent) if (n == w.Node) return;
                w.Node.SetParent(p.Node, keepWorld: false);
            },
            (_, p, f) => p.Alpha = f, (_, p, f) => p.Depth = (int)(f * 6), (_, p, f) => p.ClipOffset = new(f * 50, 0),
            (_, p, f) => p.ClipRegion = f < .5f ? default : new(0, 0, f * 600, 300),
            (_, p, f) => p.ClipSoftness = new(f * 20), (_, p, f) => p.Node.LocalPosition = new(f * 40, 0, 0),
            (_, p, _) => p.Enabled = p.Node == Root.Node || !p.Enabled,
        ];
        for (int step = 0; step < 1500; step++)
        {
            int change = dice.Next(changes.Length);
            changes[change](widgets[dice.Next(widgets.Count)], panels[dice.Next(panels.Count)], dice.NextSingle());
            var kept = Draw();
            foreach (var element in panels.Concat<Element>(widgets)) element.Stale = true;
            Root.Recollect();
            Assert.True(kept.AsSpan().SequenceEqual(Draw()), $"step {step}, change {change}");
        }
    }

    [Fact]
    public void A_hidden_panel_fades_away_with_those_in_it()
    {
        var panel = AddPanel(Root.Node, "box", 5);
        panel.FadeOut = .2f;
        Add<Plain>(AddPanel(panel.Node, "list", 6).Node, "row");
        uint Light() => Draw().Select(corner => corner.Tint & 255).DefaultIfEmpty(0u).Max();
        Frames(1);
        Assert.Equal(255u, Light());
        panel.Node.SetActive(false);
        Frames(6);
        Assert.InRange(Light(), 100u, 150u);
        panel.Node.SetActive(true);
        Assert.Equal(255u, Light());
        panel.Node.SetActive(false);
        Draw();
        Frames(13);
        Assert.Empty(Draw());
    }

    [Fact]
    public void A_screen_of_800_widgets_that_stands_still_allocates_and_redraws_nothing()
    {
        card.IsSlow = true;
        var panel = AddPanel(Root.Node, "panel", 1);
        for (int i = 0; i < 800; i++)
            if (i % 3 == 0) Add<Label>(panel.Node, "label", i % 40 * 30 - 600, i / 40 * 30 - 300).Text = i.ToString();
            else Add<Button>(panel.Node, "button", i % 40 * 30 - 600, i / 40 * 30 - 300);
        Add<Plain>(panel.Node, "plain");
        for (int i = 0; i < 3; i++) Frame();
        Plain.Drawn.Clear();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 60; i++) Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Empty(Plain.Drawn);
        Assert.Empty(card.Corners);

        // nor does a text that changes, once its letters have been seen
        var number = Add<Label>(AddPanel(Root.Node, "other", 2).Node, "number");
        string[] numbers = [.. Enumerable.Range(0, 200).Select(i => i.ToString())];
        for (int i = 0; i < numbers.Length; i++) Count(i);
        before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = numbers.Length - 1; i >= 0; i--) Count(i);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal("0/999", number.Text);

        void Count(int i) { number.SetText($"{numbers[i]}/999"); Frame(); }
        void Frame()
        {
            GameLoop.Step(1 / 60f);
            card.Corners.Clear();
            canvas.Begin(1280, 720);
            Root.Draw(canvas);
            canvas.End();
        }
    }

    [Fact]
    public void Panels_and_widgets_are_drawn_by_depth_and_effects_between_them()
    {
        var front = AddPanel(Root.Node, "front", 5);
        var back = AddPanel(Root.Node, "back", -5);
        var a = Add<Plain>(front.Node, "a", depth: 3);
        Add<Plain>(front.Node, "b", depth: -2);
        Add<Plain>(front.Node, "c", depth: 3);
        Add<Plain>(back.Node, "d", depth: 99);
        var sparks = Add<Plain>(back.Node, "sparks", depth: 7);
        Assert.Equal("sparks d b a c", Order());
        sparks.Neighbour = a;
        Assert.Equal("d b a sparks c", Order());
        Assert.Equal(a.DrawOrder + 1, sparks.DrawOrder);
        sparks.InFront = false;
        Assert.Equal("d b sparks a c", Order());
        Assert.Equal(a.DrawOrder - 1, sparks.DrawOrder);
        sparks.Neighbour = null;
        sparks.Depth = 7;
        front.Depth = -9;
        Assert.Equal("b a c sparks d", Order());

        string Order()
        {
            Plain.Drawn.Clear();
            foreach (var panel in (Panel[])[front, back]) panel.Redraw = true;
            Draw();
            return string.Join(" ", Plain.Drawn);
        }
    }
}
