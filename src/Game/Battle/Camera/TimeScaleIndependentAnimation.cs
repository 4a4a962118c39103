using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Plays an animation on real time, also while the game's time stands still.</summary>
public sealed class TimeScaleIndependentAnimation : TimeScaleIndependentUpdate
{
    public bool PlayOnStart;
    public string PlayOnStartStateName = "";

    Animation? _animation;
    AnimationState? _currState;
    DefaultDelegate? _onComplete;
    float _elapsed;
    bool _isPlaying;

    protected override void OnStart() { if (PlayOnStart) Play(PlayOnStartStateName, null); }

    /// <summary>Gives the animation's length; 0 when there is none of that name.</summary>
    public float Play(string stateName, DefaultDelegate? onComplete)
    {
        if (_animation == null) _animation = Node.GetComponent<Animation>();
        _elapsed = 0;
        if (_animation == null || _animation[stateName] is not { } state)
        {
            Log.Warning($"##[Warning]## Animation [{stateName}] is null !!!");
            return 0;
        }
        _animation.Stop();
        // the engine doesn't move it: its time is set here
        _currState = state;
        _onComplete = onComplete;
        (_isPlaying, PauseWhenGameIsPaused) = (true, false);
        (state.Speed, state.Enabled) = (0, true);
        (state.Weight, state.NormalizedTime) = (1, 0);
        return state.Length;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!_isPlaying || _currState is not { } state) return;
        _elapsed += DeltaTime;
        state.Time = MathF.Min(_elapsed, state.Length);
        _animation!.Sample();
        if (_elapsed < state.Length) return;
        _isPlaying = false;
        if (state.WrapMode == WrapMode.Loop) Play(state.Name, null); else _onComplete?.Invoke();
    }
}
