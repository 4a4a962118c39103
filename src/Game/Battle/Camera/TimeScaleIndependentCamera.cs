/*
 * Play keeps the node's local pose as the place to return to and jumps to the displaced one;
 * OnUpdate then counts the hold, blends back and calls onComplete.
 */
using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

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
        // A call during a running move first puts the kept pose back; otherwise the displaced one
        // would be stored as the start and the camera would stay there.
        if (_active) (Node.LocalPosition, Node.LocalRotation) = (_startPos, _startRot);
        _active = true;
        _startTime = startTime;
        _duration = duration;
        _onComplete = onComplete;
        _elapsed = 0;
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
        // The frame that ends the hold also begins the blend: with .1 left, a frame of .15 gives
        // -.05 and goes on below.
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
        // _active is already false here, so the callback may call Play again.
        _onComplete?.Invoke();
    }
}
