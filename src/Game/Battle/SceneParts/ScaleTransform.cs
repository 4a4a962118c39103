/*
 * Waits disabled until OnRun, then scales its node by a curve in rounds of _Duration seconds.
 * OnUpdate sets the scale while the curve is below 1; from 1 on, EndRound stops, repeats or turns
 * back by _playType. Each run starts from the scale saved at creation, whatever the node's scale
 * is by then.
 */
using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Grows or shrinks its object when it is told to run.</summary>
public sealed class ScaleTransform : Component
{
    public enum PLAY_TYPE { Once, OncePingPong, Loop, LoopPingPong }

    readonly bool _IsRelative = true;
    readonly Vector3 _saveTargetScale = Vector3.One;
    readonly PLAY_TYPE _playType;
    readonly float _Duration;
    /// <summary>Seconds after which a repeating one ends with its present round; 0 for never.</summary>
    readonly float _endTime;
    readonly AnimationCurve _animationCurve = AnimationCurve.Linear(0, 0, 1, 1);
    Vector3 _saveOriginScale = Vector3.One, _originScale = Vector3.One, _targetScale = Vector3.One;
    float _elapsedTime, _tempEndTime;
    bool _ping = true, _reverveEnd;

    protected override void OnCreate()
    {
        Enabled = false;
        _saveOriginScale = Node.LocalScale;
    }

    public void OnRun()
    {
        (_ping, _reverveEnd, _elapsedTime) = (true, false, 0);
        _tempEndTime = _endTime;
        (_originScale, _targetScale) = (_saveOriginScale, _saveTargetScale);
        Enabled = true;
    }

    public void OnEnd() => Enabled = false;
    public void Reset() => _elapsedTime = 0;

    protected override void OnUpdate()
    {
        // Only marks the end; EndRound acts on it, so that a loop finishes its round first.
        if (_endTime != 0 && (_tempEndTime -= Clock.Delta) <= 0) (_reverveEnd, _tempEndTime) = (true, _endTime);
        _elapsedTime += Clock.Delta;
        // Without a duration the curve is read at 1, where the linear one ends the round at once.
        float rate = _animationCurve.Evaluate(_Duration > 0 ? _elapsedTime / _Duration : 1);
        // With origin 2, target 1 and rate 0.5, the relative way gives 2.5 and the other 1.5.
        if (rate < 1)
            Node.LocalScale = _originScale + (_IsRelative ? _targetScale : _targetScale - _originScale) * rate;
        else EndRound();
    }

    void EndRound()
    {
        _elapsedTime = 0;
        switch (_playType)
        {
            case PLAY_TYPE.Once: Enabled = false; break;
            case PLAY_TYPE.OncePingPong: if (_ping) Turn(); else Enabled = false; break;
            case PLAY_TYPE.Loop:
                Node.LocalScale = _originScale;
                if (_reverveEnd) Enabled = false;
                break;
            case PLAY_TYPE.LoopPingPong:
                // The first round can't be the last, as _ping turns false only in Turn.
                if (!_ping && _reverveEnd) Enabled = false;
                Turn();
                break;
        }
    }

    void Turn()
    {
        (_originScale, _targetScale) = (_targetScale, _originScale);
        _ping = false;
    }
}
