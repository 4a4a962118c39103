using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>A tween from one value to another.</summary>
public abstract class Tween<TValue, TSelf> : Tween where TValue : struct where TSelf : Tween<TValue, TSelf>, new()
{
    public TValue From { get; set; }
    public TValue To { get; set; }

    /// <summary>Moves an object's value from where it is to a new one, with the tween of this kind that it
    /// has or gets.</summary>
    public static TSelf Begin(Node node, float duration, TValue to)
    {
        var tween = node.GetComponent<TSelf>();
        if (tween == null) tween = node.AddComponent<TSelf>();
        tween.To = to;
        tween.Begin(duration);
        return tween;
    }
}

/// <summary>Moves the object within its parent.</summary>
public class TweenPosition : Tween<Vector3, TweenPosition>
{
    public override void StartFromHere() => From = Node.LocalPosition;
    protected override void Apply(float share) => Node.LocalPosition = Vector3.Lerp(From, To, share);
}

/// <summary>Turns the object, in degrees.</summary>
public class TweenRotation : Tween<Vector3, TweenRotation>
{
    public override void StartFromHere() => From = Node.LocalEuler;
    protected override void Apply(float share) => Node.LocalEuler = Vector3.Lerp(From, To, share);
}

public class TweenScale : Tween<Vector3, TweenScale>
{
    public TweenScale() => From = To = Vector3.One;
    public override void StartFromHere() => From = Node.LocalScale;
    protected override void Apply(float share) => Node.LocalScale = Vector3.Lerp(From, To, share);
}

/// <summary>Fades the object's panel or widget with all that hangs below it.</summary>
public class TweenAlpha : Tween<float, TweenAlpha>
{
    Element? element;
    Element? Element =>
        element != null ? element : element = Node.GetComponent<Panel>() is { } panel ? panel
            : Node.GetComponentInChildren<Element>(includeInactive: true);

    public TweenAlpha() => From = To = 1;
    public override void StartFromHere() { if (Element is { } e) From = e.Alpha; }
    protected override void Apply(float share) { if (Element is { } e) e.Alpha = From + (To - From) * share; }
}
