/*
 * Builds a steady drawing load for the interface and keeps a tenth of it in motion. OnCreate lays
 * out 200 cells of four widgets each and puts the 80 that will change under a second panel, apart
 * from the 720 that stand still. It keeps those 80 in three lists, and OnUpdate touches nothing
 * else.
 */
using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>A screen of 800 widgets, a part of them always changing: numbers count, gauges fill, icons drift.</summary>
public sealed class WidgetBench : Component
{
    const int Cells = 200, Counting = 20, Filling = 20, Drifting = 40;

    readonly List<Label> numbers = [];
    readonly List<ProgressBar> gauges = [];
    readonly List<Node> icons = [];
    int frame;

    /// <summary>False lets everything stand still.</summary>
    public bool Moving { get; set; } = true;

    public static WidgetBench Open()
    {
        var root = new Node("Interface");
        root.AddComponent<UIRoot>();
        return new Node("Bench", root).AddComponent<WidgetBench>();
    }

    protected override void OnCreate()
    {
        // what moves has a panel of its own, as in any screen that cares
        var still = new Node("Still", Node);
        var moving = new Node("Moving", Node);
        still.AddComponent<Panel>();
        moving.AddComponent<Panel>().Depth = 1;
        for (int i = 0; i < Cells; i++)
        {
            // Twenty columns 64 apart run from -608 to 608, and ten rows 72 apart from 324 down to
            // -324, so the cells are centred on the node.
            var at = new Vector3(-608 + i % 20 * 64, 324 - i / 20 * 72, 0);
            var frame = New<Sprite>(still, at, 58, 58);
            frame.Art = $"icon_bg_{i % 7 + 1}";
            var icon = New<Sprite>(i < Drifting ? moving : still, at, 46, 46);
            icon.Art = (i % 4) switch { 0 => "icon_gold", 1 => "icon_ruby", 2 => "icon_wing", _ => "icon_topaz" };
            if (i < Drifting) icons.Add(icon.Node);
            // Cells / Filling is 10, so cells 0, 10, 20 and so on have a moving gauge; the numbers
            // below use remainder 1 and thus fall into the neighbouring cells.
            var gauge = New<ProgressBar>(i % (Cells / Filling) == 0 ? moving : still,
                at + new Vector3(0, -30, 0), 56, 8);
            (gauge.Art, gauge.BarArt, gauge.Inset) = ("bar_slim", "bar_slim_fill", 1);
            gauge.Value = i % 10 / 10f;
            if (gauge.Node.Parent == moving) gauges.Add(gauge);
            var number = New<Label>(i % (Cells / Counting) == 1 ? moving : still, at + new Vector3(0, -16, 0), 0, 0);
            (number.FontSize, number.Bold, number.Outline) = (14, true, 1.5f);
            number.Text = i.ToString();
            if (number.Node.Parent == moving) numbers.Add(number);
        }

        static T New<T>(Node parent, Vector3 at, float width, float height) where T : Widget, new()
        {
            var widget = new Node(typeof(T).Name, parent) { LocalPosition = at }.AddComponent<T>();
            (widget.Width, widget.Height) = (width, height);
            return widget;
        }
    }

    protected override void OnUpdate()
    {
        if (!Moving) return;
        // Counts only moving frames, so after a pause everything goes on from where it stood.
        frame++;
        // The sine is added to the position each frame, so an icon swings through about 12 units
        // in some 63 frames.
        for (int i = 0; i < icons.Count; i++)
            icons[i].LocalPosition += new Vector3(0, MathF.Sin(frame * .1f + i) * .6f, 0);
        for (int i = 0; i < gauges.Count; i++) gauges[i].Value = (frame * .01f + i * .1f) % 1;
        // numbers change a few times a second
        if (frame % 6 == 0) for (int i = 0; i < numbers.Count; i++) numbers[i].Text = (frame * 7 + i).ToString();
    }
}
