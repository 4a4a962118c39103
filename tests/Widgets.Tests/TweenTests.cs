using Brightmere.Engine;

namespace Brightmere.Widgets.Tests;

public sealed class TweenTests : WidgetTest
{
    TweenPosition Make(Action<TweenPosition>? set = null)
    {
        var tween = new Node("moving", Root.Node) { LocalPosition = new(5, 0, 0) }.AddComponent<TweenPosition>();
        tween.Enabled = false;
        (tween.To, tween.Duration, tween.Ease) = (new(100, 0, 0), 1, Ease.Linear);
        set?.Invoke(tween);
        return tween;
    }

    static float X(Component c) => MathF.Round(c.Node.LocalPosition.X);

    [Fact]
    public void Plays_turns_back_and_tells_its_ends_while_the_game_stands_still()
    {
        Clock.Scale = 0;
        var tween = Make();
        int ends = 0, once = 0;
        tween.Finished.Add(() => ends++);
        tween.FinishedOnce(() => once++);
        Assert.Equal(5, X(tween));                   // made and switched off in one step, it has touched nothing
        tween.PlayForward();
        Frames(5, .1f);
        Assert.Equal(50, X(tween));
        tween.Enabled = false;
        Frames(5, .1f);
        Assert.Equal(50, X(tween));
        tween.PlayReverse();
        Frames(3, .1f);
        Assert.Equal(20, X(tween));
        tween.Toggle();
        Frames(9, .1f);
        Assert.Equal((100, false, 1, 1), (X(tween), tween.Enabled, ends, once));
        tween.ResetToBeginning();
        Assert.Equal(100, X(tween));                 // shown only when it plays or is sampled
        tween.Sample(tween.Factor);
        Assert.Equal(0, X(tween));
        tween.PlayForward();
        Frames(11, .1f);
        Assert.Equal((2, 1), (ends, once));
    }

    [Fact]
    public void Loops_and_delays()
    {
        var loop = Make(t => t.Loop = TweenLoop.Loop);
        var swing = Make(t => t.Loop = TweenLoop.PingPong);
        var late = Make(t => t.Delay = .5f);
        var slow = Make(t => t.GameTime = true);
        Clock.Scale = .5f;
        foreach (var t in (Tween[])[loop, swing, late, slow]) t.Enabled = true;
        Frames(1, 0);
        Assert.Equal(0, X(late));                    // waits at its start
        Frames(13, .1f);
        Assert.Equal((30, 70, 80, 65), (X(loop), X(swing), X(late), X(slow)));
    }

    [Fact]
    public void Begins_from_where_the_object_is()
    {
        var node = new Node("a", Root.Node) { LocalPosition = new(40, 0, 0) };
        TweenPosition.Begin(node, 1, new(60, 0, 0)).Ease = Ease.Linear;
        Frames(5, .1f);
        Assert.Equal(50, node.LocalPosition.X, .01f);
        TweenPosition.Begin(node, 0, new(-8, 0, 0));
        Assert.Equal(-8, node.LocalPosition.X);
        Frames(5, .1f);
        Assert.Equal(-8, node.LocalPosition.X);

        var panel = AddPanel(Root.Node, "panel", 1);
        var inside = Add<Label>(panel.Node, "inside");
        TweenAlpha.Begin(panel.Node, 0, .5f);
        inside.Alpha = .5f;
        Assert.Equal(.25f, inside.FinalAlpha);
    }
}
