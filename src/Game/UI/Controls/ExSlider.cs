using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A bar that runs from one value to another and starts again at each whole one,
/// as a bar of levels does.</summary>
public sealed class ExSlider : Slider
{
    public readonly ExAnimationCurve TorlinAniCurve = new();
    /// <summary>The value with its whole part, which the bar doesn't show.</summary>
    public float RealValue;
    float _curr, _target;
    DefaultDelegate? _endDele;

    public void OnRun(float curr, float target, float duration, DefaultDelegate? del)
    {
        (_curr, _target, _endDele) = (curr, target, del);
        TorlinAniCurve.Run(duration);
    }

    /// <summary>One frame further. The screen that owns the bar calls it, and is told of the end until it
    /// stops calling.</summary>
    public void UpdateBar()
    {
        bool runs = TorlinAniCurve.UpdateAniCurve();
        RealValue = runs ? _curr + TorlinAniCurve.GetEvaluate() * (_target - _curr) : _target;
        Value = RealValue % 1;
        if (!runs) _endDele?.Invoke();
    }
}
