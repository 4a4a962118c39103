using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>Moves the object within its parent.</summary>
public class TweenPosition : Tween
{
    public Vector3 From { get; set; }
    public Vector3 To { get; set; }
    public override void StartFromHere() => From = Node.LocalPosition;
    protected override void Apply(float share) => Node.LocalPosition = Vector3.Lerp(From, To, share);
    public static TweenPosition Begin(Node node, float duration, Vector3 to)
    {
        var t = Begin<TweenPosition>(node, duration);
        t.To = to;
        Go(t);
        return t;
    }
}

/// <summary>Turns the object, in degrees.</summary>
public class TweenRotation : Tween
{
    public Vector3 From { get; set; }
    public Vector3 To { get; set; }
    public override void StartFromHere() => From = Node.LocalEuler;
    protected override void Apply(float share) => Node.LocalEuler = Vector3.Lerp(From, To, share);
    public static TweenRotation Begin(Node node, float duration, Vector3 to)
    {
        var t = Begin<TweenRotation>(node, duration);
        t.To = to;
        Go(t);
        return t;
    }
}

public class TweenScale : Tween
{
    public Vector3 From { get; set; } = Vector3.One;
    public Vector3 To { get; set; } = Vector3.One;
    public override void StartFromHere() => From = Node.LocalScale;
    protected override void Apply(float share) => Node.LocalScale = Vector3.Lerp(From, To, share);
    public static TweenScale Begin(Node node, float duration, Vector3 to)
    {
        var t = Begin<TweenScale>(node, duration);
        t.To = to;
        Go(t);
        return t;
    }
}

/// <summary>Fades the object's panel or widget with all that hangs below it.</summary>
public class TweenAlpha : Tween
{
    Element? element;
    public float From { get; set; } = 1;
    public float To { get; set; } = 1;
    Element? Element =>
        element != null ? element : element = Node.GetComponent<Panel>() is { } panel ? panel
            : Node.GetComponentInChildren<Element>(includeInactive: true);
    public override void StartFromHere() { if (Element is { } e) From = e.Alpha; }
    protected override void Apply(float share) { if (Element is { } e) e.Alpha = From + (To - From) * share; }
    public static TweenAlpha Begin(Node node, float duration, float to)
    {
        var t = Begin<TweenAlpha>(node, duration);
        t.To = to;
        Go(t);
        return t;
    }
}

public class TweenColor : Tween
{
    public Color From { get; set; } = Color.White;
    public Color To { get; set; } = Color.White;
    public override void StartFromHere() { if (Node.GetComponent<Widget>() is { } w) From = w.Color; }
    protected override void Apply(float share)
    {
        if (Node.GetComponent<Widget>() is { } w) w.Color = Color.Lerp(From, To, share);
    }
    public static TweenColor Begin(Node node, float duration, Color to)
    {
        var t = Begin<TweenColor>(node, duration);
        t.To = to;
        Go(t);
        return t;
    }
}

/// <summary>Changes the width and height of the object's widget.</summary>
public class TweenSize : Tween
{
    public Vector2 From { get; set; }
    public Vector2 To { get; set; }
    public override void StartFromHere() { if (Node.GetComponent<Widget>() is { } w) From = new(w.Width, w.Height); }
    protected override void Apply(float share)
    {
        if (Node.GetComponent<Widget>() is { } w)
        {
            var size = Vector2.Lerp(From, To, share);
            (w.Width, w.Height) = (size.X, size.Y);
        }
    }
    public static TweenSize Begin(Node node, float duration, Vector2 to)
    {
        var t = Begin<TweenSize>(node, duration);
        t.To = to;
        Go(t);
        return t;
    }
}
