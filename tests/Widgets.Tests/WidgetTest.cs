using System.Numerics;
using Brightmere.Engine;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Brightmere.Widgets.Tests;

/// <summary>An interface of 1280 by 720 units and pixels, with a finger that moves in its units:
/// x to the right and y up from the middle.</summary>
public abstract class WidgetTest : IDisposable
{
    protected readonly UIRoot Root;

    protected WidgetTest()
    {
        GameLoop.Reset();
        GameLoop.Strict = true;
        Screen.Resize(1280, 720);
        Root = new Node("Interface").AddComponent<UIRoot>();
        Listener.Told.Clear();
    }

    public void Dispose() { GameLoop.Reset(); GameLoop.Strict = false; GC.SuppressFinalize(this); }

    protected static void Frames(int count, float seconds = 1 / 60f)
    {
        for (int i = 0; i < count; i++) GameLoop.Step(seconds);
    }

    protected static T Add<T>(Node parent, string name, float x = 0, float y = 0, float width = 100, float height = 40,
        int depth = 0) where T : Widget, new()
    {
        var widget = new Node(name, parent) { LocalPosition = new(x, y, 0) }.AddComponent<T>();
        (widget.Width, widget.Height, widget.Depth) = (width, height, depth);
        return widget;
    }

    protected static Panel AddPanel(Node parent, string name, int depth, Vector4 clip = default)
    {
        var panel = new Node(name, parent).AddComponent<Panel>();
        (panel.Depth, panel.ClipRegion) = (depth, clip);
        return panel;
    }

    protected static Vector2 Pixel(float x, float y) => new(640 + x, 360 + y);
    protected static void Finger(float x, float y, bool down, int finger = 0)
    {
        Input.Point(finger, Pixel(x, y), down);
        Frames(1);
    }
    protected static void Tap(float x, float y) { Finger(x, y, true); Finger(x, y, false); }
    protected static void Drag(float fromX, float fromY, float toX, float toY, int frames = 6)
    {
        Finger(fromX, fromY, true);
        for (int i = 1; i <= frames; i++)
            Finger(fromX + (toX - fromX) * i / frames, fromY + (toY - fromY) * i / frames, true);
    }
    protected static string Told() { string all = string.Join(" ", Listener.Told); Listener.Told.Clear(); return all; }
}

/// <summary>Writes down all that an object hears of touches.</summary>
public sealed class Listener : Component
{
    public static readonly List<string> Told = [];
    void Tell(string what) => Told.Add($"{Name}.{what}");
    void OnPress(bool down) => Tell(down ? "press" : "release");
    void OnClick() => Tell("click");
    void OnSelect(bool now) => Tell(now ? "select" : "deselect");
}

public sealed class Dragged : Component
{
    void OnDrag(Vector2 units) => Listener.Told.Add($"{Name}.drag {units.X:0} {units.Y:0}");
}
