using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets.Tests;

public sealed class ScrollTests : WidgetTest
{
    /// <summary>Counts what its moves add up to, as a recycling list must be able to.</summary>
    sealed class Watching : ScrollView
    {
        public Vector3 Moved;
        public override void MoveRelative(Vector3 offset) { Moved += offset; base.MoveRelative(offset); }
    }

    readonly Watching view;
    readonly List<Button> cells = [];
    int taps;

    public ScrollTests()
    {
        var panel = AddPanel(Root.Node, "view", 1, new(0, 0, 200, 300));
        view = panel.Node.AddComponent<Watching>();
        for (int i = 0; i < 10; i++)
        {
            cells.Add(Add<Button>(panel.Node, $"cell{i}", y: 100 - i * 100, width: 200, height: 100));
            cells[i].Clicked.Add(() => taps++);
        }
        view.ResetPosition();
        Frames(1);
    }

    float Scrolled => view.Node.LocalPosition.Y;

    [Fact]
    public void Fingers_momentum_springs_and_the_wheel_all_move_through_one_operation()
    {
        Drag(0, 0, 0, 90);
        Assert.Equal(90, Scrolled, .01f);
        float atRelease = Scrolled;
        Finger(0, 90, false);
        Frames(200);
        Assert.True(Scrolled > atRelease + 50, "the list flies on");
        Assert.Equal(0, taps);
        Tap(0, 0);
        Assert.Equal(1, taps);

        Drag(0, -100, 0, 700, frames: 3);             // far beyond the end
        float beyond = Scrolled;
        Assert.True(beyond > 700 && beyond < 1000, "the end gives way, ever less");
        Finger(0, 700, false);
        Frames(120);
        Assert.Equal(700, Scrolled, .5f);
        Finger(0, 0, false);
        Input.Scroll(1);
        Frames(90);
        Assert.Equal(700 - ScrollView.WheelStep, Scrolled, 1f);
        Input.Scroll(100);
        Frames(120);
        Assert.Equal(0, Scrolled, .5f);
        Assert.Equal(Scrolled, view.Moved.Y, .1f);
        Assert.Equal(-Scrolled, view.Panel.ClipOffset.Y, .1f);
    }

    [Fact]
    public void Content_that_fits_stays_unless_it_may_be_dragged_and_then_comes_back()
    {
        for (int i = 2; i < 10; i++) cells[i].Node.SetActive(false);
        view.BoundsStale = true;
        Drag(0, 0, 0, 90);
        Finger(0, 90, false);
        Assert.Equal(0, Scrolled);
        view.DisableDragIfFits = false;
        Drag(0, 0, 0, 90);
        Assert.True(Scrolled > 20);
        Finger(0, 90, false);
        Frames(120);
        Assert.Equal(0, Scrolled, .5f);
    }

    [Fact]
    public void A_map_flies_on_along_the_edge_that_stops_it()
    {
        view.Way = ScrollWay.Both;
        cells[5].Width = 2000;
        view.ResetPosition();
        float before = view.Node.LocalPosition.X;
        Drag(0, 0, -60, -60);
        Assert.True(Scrolled < 0);
        Finger(-60, -60, false);
        Frames(200);
        Assert.Equal(0, Scrolled, .5f);
        Assert.True(view.Node.LocalPosition.X < before - 120, "it stops with the finger");
    }

    [Fact]
    public void Bars_and_content_follow_each_other()
    {
        var bar = Add<ScrollBar>(Root.Node, "bar", x: 300, width: 10, height: 300);
        view.VerticalBar = bar;
        view.BoundsStale = true;
        view.UpdateScrollbars(true);
        bar.Changed.Add(view.UpdatePosition);
        Assert.Equal((0, .3f), (bar.Value, bar.BarSize));
        view.SetDragAmount(0, .5f, true);
        Assert.Equal((350, .5f), (Scrolled, bar.Value));
        Drag(300, 0, 300, -300);
        Assert.Equal((700, 1), (Scrolled, bar.Value));
    }

    [Fact]
    public void A_second_call_for_one_movement_moves_nothing()
    {
        // a screen may pass drags on that the list has taken already
        Touching.Pressed += (_, down) => view.Press(down);
        Touching.Dragged += (_, _) => view.Drag();
        cells[0].Node.AddComponent<DragForwarder>().Target = view;
        Drag(0, 100, 0, 160);
        Assert.Equal(60, Scrolled, .01f);
    }
}
