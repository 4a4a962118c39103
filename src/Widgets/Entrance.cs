using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>Lets its widget arrive in motion each time it is shown: it grows the last bit,
/// glides to its place and comes out of nothing.</summary>
public sealed class Entrance : Component
{
    Vector3? place;
    float passed;

    /// <summary>Seconds, on real time.</summary>
    public float Duration { get; set; } = .18f;
    /// <summary>The size with which it begins.</summary>
    public float Scale { get; set; } = .92f;
    /// <summary>Where it comes from, counted from its place.</summary>
    public Vector2 Way { get; set; }

    protected override void OnEnable()
    {
        place ??= Node.LocalPosition;
        passed = 0;
        Show(0);
    }

    protected override void OnUpdate()
    {
        if (passed >= Duration) return;
        passed += Clock.SmoothDelta;
        Show(MathF.Min(1, passed / Duration));
    }

    protected override void OnDisable() => Show(1);

    void Show(float part)
    {
        float share = Tween.Shape(Scale < 1 ? Ease.Back : Ease.Out, part);
        Node.LocalScale = new Vector3(Scale + (1 - Scale) * share, Scale + (1 - Scale) * share, 1);
        // without a way its place is somebody else's business
        if (Way != Vector2.Zero) Node.LocalPosition = place!.Value + new Vector3(Way * (1 - share), 0);
        if (Node.GetComponent<Element>() is { } element) element.Alpha = MathF.Min(1, part * 2);
    }
}
