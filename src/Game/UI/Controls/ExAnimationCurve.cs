using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A way from 0 to 1 with a shape and a time, which its owner walks frame by frame.</summary>
public sealed class ExAnimationCurve
{
    public AnimationCurve AniCurve = AnimationCurve.EaseInOut(0, 0, 1, 1);
    float _duration = 1, _elapsedTime;

    public void Run(float duration) => (_duration, _elapsedTime) = (duration, 0);
    public void End() => _elapsedTime = _duration;
    public bool IsEnd() => _duration <= _elapsedTime;

    /// <summary>One frame further; false once it has ended.</summary>
    public bool UpdateAniCurve()
    {
        if (IsEnd()) return false;
        _elapsedTime = MathF.Min(_duration, _elapsedTime + Clock.Delta);
        return true;
    }

    public float GetEvaluate() => AniCurve.Evaluate(_duration > 0 ? _elapsedTime / _duration : 1);
    public float GetCurveAtStart() => AniCurve.Evaluate(0);
    public float GetCurveAtEnd() => AniCurve.Evaluate(1);
}
