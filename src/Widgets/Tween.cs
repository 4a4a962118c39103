using Brightmere.Engine;

namespace Brightmere.Widgets;

public enum TweenLoop { Once, Loop, PingPong }
/// <summary>How a movement spreads over its time. Back goes a little past its end,
/// Bounce hits it and springs off.</summary>
public enum Ease { Linear, In, Out, InOut, Back, Bounce }

/// <summary>
/// Moves something of its object from one value to another. It runs while it is enabled, on real time,
/// and switches itself off at the end.
/// </summary>
public abstract class Tween : Component
{
    float factor, waited;
    bool forward = true, starting;
    List<Action>? once;

    public float Duration { get; set; } = .2f;
    public float Delay { get; set; }
    public Ease Ease { get; set; } = Ease.Out;
    /// <summary>Takes the place of Ease when it is set; from time 0 to 1.</summary>
    public AnimationCurve? Curve { get; set; }
    public TweenLoop Loop { get; set; }
    /// <summary>Slows and stops with the game's time.</summary>
    public bool GameTime { get; set; }
    /// <summary>Raised at each end, but not by loops.</summary>
    public Callbacks Finished { get; } = new();
    /// <summary>How far it is, from 0 to 1.</summary>
    public float Factor { get => factor; set => factor = Math.Clamp(value, 0, 1); }

    /// <summary>Calls this once, at the next end.</summary>
    public void FinishedOnce(Action done) => (once ??= []).Add(done);

    public void PlayForward() => Play(true);
    public void PlayReverse() => Play(false);
    /// <summary>Goes on from where it stands towards one of its ends.</summary>
    public void Play(bool towardsEnd)
    {
        forward = towardsEnd;
        Enabled = true;
    }

    /// <summary>Turns back, or starts from an end that was reached.</summary>
    public void Toggle() => Play(factor > 0 ? !forward : true);

    /// <summary>Puts the tween back to the start of its way; the object follows when it plays or is sampled.</summary>
    public void ResetToBeginning() => (factor, waited) = (forward ? 0 : 1, 0);

    /// <summary>Plays from the start, whatever it did before.</summary>
    public void Restart()
    {
        forward = true;
        ResetToBeginning();
        starting = true;
        Enabled = true;
    }

    protected override void OnEnable() => (waited, starting) = (0, true);

    // one that was switched on after this frame's updates must show its start in this frame's picture
    protected override void OnLateUpdate() { if (starting) { starting = false; Sample(factor); } }

    protected override void OnUpdate()
    {
        starting = false;
        float step = GameTime ? Clock.Delta : Clock.SmoothDelta;
        if (waited < Delay)
        {
            waited += step;
            if (waited < Delay) { Sample(factor); return; }
            step = waited - Delay;
        }
        factor += (forward ? 1 : -1) * (Duration > 0 ? step / Duration : 2);
        bool over = forward ? factor >= 1 : factor <= 0;
        if (over && Loop != TweenLoop.Once && Duration > 0)
        {
            if (Loop == TweenLoop.Loop) factor -= MathF.Floor(factor);
            else { factor = Math.Clamp(forward ? 2 - factor : -factor, 0, 1); forward = !forward; }
            over = false;
        }
        factor = Math.Clamp(factor, 0, 1);
        Sample(factor);
        if (!over) return;
        Enabled = false;
        if (once is { Count: > 0 } calls) { once = null; foreach (var call in calls) call(); }
        Finished.Invoke();
    }

    /// <summary>Shows the state at a part of the way.</summary>
    public void Sample(float at) => Apply(Curve is not null ? Curve.Evaluate(at) : Shape(Ease, at));

    protected abstract void Apply(float share);
    /// <summary>Takes the object's present value as the start.</summary>
    public abstract void StartFromHere();

    /// <summary>Starts once from the present value, whatever it did before.</summary>
    private protected void Begin(float duration)
    {
        Enabled = false;
        (Duration, Delay, Loop) = (duration, 0, TweenLoop.Once);
        (forward, factor, once) = (true, 0, null);
        StartFromHere();
        if (duration > 0) { Enabled = true; return; }
        factor = 1;
        Sample(1);
    }

    public static float Shape(Ease ease, float t) => ease switch
    {
        Ease.In => t * t * t,
        Ease.Out => 1 - (1 - t) * (1 - t) * (1 - t),
        Ease.InOut => t * t * (3 - 2 * t),
        Ease.Back => 1 + 2.2f * MathF.Pow(t - 1, 3) + 1.2f * (t - 1) * (t - 1),
        Ease.Bounce => Bounce(t),
        _ => t,
    };

    static float Bounce(float t)
    {
        const float high = 7.5625f;
        if (t < .3636f) return high * t * t;
        if (t < .7273f) return high * (t -= .5455f) * t + .75f;
        if (t < .9091f) return high * (t -= .8182f) * t + .9375f;
        return high * (t -= .9545f) * t + .984375f;
    }
}
