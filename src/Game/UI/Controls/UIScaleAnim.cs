using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

public delegate void OnFinishedAnim();

/// <summary>Lets its object spring up along a curve of sizes over seconds.</summary>
public sealed class UIScaleAnim : Component
{
    OnFinishedAnim? onFinishedAnim;
    AnimationCurve _animationCurve = new(new(0, 0, 0, 1), new(.7f, 1.2f, 1, 1), new(1, 1, 1, 0));

    /// <summary>A hidden object does nothing and calls nobody.</summary>
    public void Play(OnFinishedAnim? func)
    {
        if (!Node.ActiveInHierarchy) return;
        onFinishedAnim = func;
        StartRoutine(Grow());
    }

    IEnumerator<Wait> Grow()
    {
        float start = Clock.Time;
        for (float t = 0; t <= _animationCurve.EndTime; t = Clock.Time - start)
        {
            Node.LocalScale = new Vector3(_animationCurve.Evaluate(t));
            yield return Wait.Frame;
        }
        onFinishedAnim?.Invoke();
    }
}
