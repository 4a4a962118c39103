using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Measures real time for what goes on while the game's time is slowed.
/// As a rule it stands still while that is stopped.</summary>
public abstract class TimeScaleIndependentUpdate : Component
{
    public bool PauseWhenGameIsPaused = true;
    /// <summary>Real seconds of this frame.</summary>
    public float DeltaTime { get; private set; }

    protected override void OnUpdate() => DeltaTime = PauseWhenGameIsPaused && Clock.Scale == 0 ? 0 : Clock.SmoothDelta;
}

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
        (_currState, _onComplete, _isPlaying, PauseWhenGameIsPaused) = (state, onComplete, true, false);
        (state.Speed, state.Enabled, state.Weight, state.NormalizedTime) = (0, true, 1, 0);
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

/// <summary>Lets an effect run on in real time.</summary>
public sealed class TimeScaleIndependentParticleSystem : TimeScaleIndependentUpdate
{
    ParticleSystem? _particleSystem;

    protected override void OnStart() => _particleSystem = Node.GetComponent<ParticleSystem>();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (_particleSystem != null) _particleSystem.Simulate(DeltaTime);
    }
}

/// <summary>Leaps towards what the camera sees, holds that, and drifts back, all in real time.</summary>
public sealed class TimeScaleIndependentCamera : TimeScaleIndependentUpdate
{
    bool _active;
    Vector3 _startPos, _targetPos;
    Quaternion _startRot, _targetRot;
    float _startTime, _duration, _elapsed;
    DefaultDelegate? _onComplete;

    public void Play(float deep, float rot, float startTime, float duration, DefaultDelegate? onComplete)
    {
        if (_active) (Node.LocalPosition, Node.LocalRotation) = (_startPos, _startRot);
        (_active, _startTime, _duration, _onComplete, _elapsed) = (true, startTime, duration, onComplete, 0);
        (_startPos, _startRot) = (Node.LocalPosition, Node.LocalRotation);
        _targetPos = _startPos + Node.Forward * deep;
        _targetRot = _startRot with { Z = rot * MathF.PI / 180 };
        (Node.LocalPosition, Node.LocalRotation) = (_targetPos, _targetRot);
        PauseWhenGameIsPaused = false;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!_active) return;
        if (_startTime >= 0 && (_startTime -= DeltaTime) >= 0) return;
        if (_duration > 0 && _elapsed < _duration)
        {
            _elapsed += DeltaTime;
            float way = MathF.Min(_elapsed / _duration, 1);
            (Node.LocalPosition, Node.LocalRotation) =
                (Vector3.Lerp(_targetPos, _startPos, way), Quaternion.Lerp(_targetRot, _startRot, way));
            return;
        }
        (Node.LocalPosition, Node.LocalRotation, _active) = (_startPos, _startRot, false);
        _onComplete?.Invoke();
    }
}
