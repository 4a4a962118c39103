/*
 * Moves textures, fades material values, scales or places objects and switches fog, mostly through
 * the engine's per-frame calls. The components never call one another, but both fog classes write
 * the engine's global Fog: FogOnOff puts back the switch it found, while FogTool overwrites switch
 * and strength. ScaleTransform sleeps until OnRun wakes it; the others begin with their object's
 * life. The texture curves read the real clock, whereas the steady glide, the fading and the
 * scaling advance by Clock.Delta.
 */
using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

// Each of these works by itself on the object that carries it.

/// <summary>Lets a picture glide over its surface.</summary>
public sealed class UvAnimation : Component
{
    public int MaterialIndex;
    /// <summary>Widths and heights of the picture a second of game time.</summary>
    public Vector2 AnimationRate;
    readonly string _textureName = "_MainTex";
    Vector2 _offset;
    Visual? _renderer;

    protected override void OnStart() => _renderer = Node.GetComponent<Visual>();

    protected override void OnLateUpdate()
    {
        // The offset goes on adding up while the picture is hidden or missing, so it reappears
        // where it would have been by then.
        _offset += AnimationRate * Clock.Delta;
        _offset = new(Wrap(_offset.X), Wrap(_offset.Y));
        if (_renderer != null && _renderer.Enabled) _renderer.Material.SetTextureOffset(_textureName, _offset);
    }

    /// <summary>
    /// Takes off one whole picture width or height, so the number stays small without a visible
    /// jump: 1.05 becomes 0.05 and -1.05 becomes -0.05. It does so once a call, which keeps the
    /// offset between -1 and 1 as long as a frame's step is no more than one picture.
    /// </summary>
    static float Wrap(float x) => x > 1 ? x - 1 : x < -1 ? x + 1 : x;
}

/// <summary>Moves a picture over its surface by curves, again and again, in real time.</summary>
public sealed class ExUVAnimController : Component
{
    public bool FireOffsetX = true, FireOffsetY = true;
    public AnimationCurve CurveOffsetX = AnimationCurve.Linear(0, 0, 1, 1),
        CurveOffsetY = AnimationCurve.Linear(0, 0, 1, 1);
    /// <summary>
    /// When the present round of each curve began, in real time. They are separate so that curves
    /// of different length repeat independently.
    /// </summary>
    float _startX, _startY;
    Visual? _renderer;

    protected override void OnStart()
    {
        _startX = _startY = Clock.RealTime;
        _renderer = Node.GetComponent<Visual>();
    }

    protected override void OnUpdate()
    {
        var offset = new Vector2(Step(FireOffsetX, CurveOffsetX, ref _startX),
            Step(FireOffsetY, CurveOffsetY, ref _startY));
        if (_renderer != null && _renderer.Enabled) _renderer.Material.SetTextureOffset("_MainTex", offset);
    }

    /// <summary>
    /// Reads a curve at the time since its round began. An axis that is switched off gives 0, and
    /// its start stays as it was.
    /// </summary>
    static float Step(bool on, AnimationCurve curve, ref float start)
    {
        if (!on) return 0;
        float time = Clock.RealTime - start;
        // The new round counts from the next frame; this one still reads the curve past its end.
        // With an end at 1 and a time of 1.02, the curve is asked for 1.02 now and for a time near
        // 0 next.
        if (time > curve.EndTime) start = Clock.RealTime;
        return curve.Evaluate(time);
    }
}

/// <summary>Lowers a value of the object's look after some time, once.</summary>
public abstract class MaskAnimation(string property, float first, float last) : Component
{
    public float LifeTime = 2, Speed = 1;

    protected override void OnStart() => StartRoutine(Run());

    IEnumerator<Wait> Run()
    {
        yield return Wait.Seconds(LifeTime);
        var look = Node.GetComponent<Visual>();
        // The value is tested before it is lowered, so the final one written is at or slightly
        // below the last value. Without a Visual the count runs out and changes nothing.
        for (float value = first; value > last;)
        {
            value -= Clock.Delta * Speed;
            if (look != null) look.Material.SetFloat(property, value);
            yield return Wait.Frame;
        }
    }
}

public sealed class MaskAlphaAni() : MaskAnimation("_MaskAlpha", 1, 0);
/// <summary>
/// At a Speed of 1 this takes about 0.45 seconds after the wait, from 0.65 down to 0.2.
/// </summary>
public sealed class MaskDissolveAni() : MaskAnimation("_DissolvePower", 0.65f, 0.2f);

/// <summary>Grows or shrinks its object when it is told to run.</summary>
public sealed class ScaleTransform : Component
{
    public enum PLAY_TYPE { Once, OncePingPong, Loop, LoopPingPong }

    /// <summary>
    /// Relative means that the target is added to the starting scale; otherwise it is the scale to
    /// arrive at.
    /// </summary>
    readonly bool _IsRelative = true;
    readonly Vector3 _saveTargetScale = Vector3.One;
    readonly PLAY_TYPE _playType;
    readonly float _Duration;
    /// <summary>Seconds after which a repeating one ends with its present round; 0 for never.</summary>
    readonly float _endTime;
    readonly AnimationCurve _animationCurve = AnimationCurve.Linear(0, 0, 1, 1);
    Vector3 _saveOriginScale = Vector3.One, _originScale = Vector3.One, _targetScale = Vector3.One;
    float _elapsedTime, _tempEndTime;
    /// <summary>
    /// The first is true until the first turn, and only OnRun sets it again. The second says that
    /// the end time has passed, which a repeating play heeds when a round ends.
    /// </summary>
    bool _ping = true, _reverveEnd;

    /// <summary>
    /// Keeps the scale from before any run and switches updates off until OnRun.
    /// </summary>
    protected override void OnCreate()
    {
        Enabled = false;
        _saveOriginScale = Node.LocalScale;
    }

    /// <summary>
    /// Starts afresh from the scale kept at creation, even in the middle of a run, and undoes any
    /// swap of origin and target.
    /// </summary>
    public void OnRun()
    {
        (_ping, _reverveEnd, _elapsedTime, _tempEndTime) = (true, false, 0, _endTime);
        (_originScale, _targetScale) = (_saveOriginScale, _saveTargetScale);
        Enabled = true;
    }

    public void OnEnd() => Enabled = false;
    /// <summary>
    /// Begins the present round again; the direction and the countdown to the end stay as they are.
    /// </summary>
    public void Reset() => _elapsedTime = 0;

    protected override void OnUpdate()
    {
        // Running out only raises a flag, so that a round isn't cut off in the middle. EndRound
        // reads it.
        if (_endTime != 0 && (_tempEndTime -= Clock.Delta) <= 0) (_reverveEnd, _tempEndTime) = (true, _endTime);
        _elapsedTime += Clock.Delta;
        // A duration of 0 reads the curve at 1, which ends a round at once with the straight
        // curve. At a rate of 0.5, from 1 towards 3, the scale is 2.5 when relative and 2 when
        // not.
        float rate = _animationCurve.Evaluate(_Duration > 0 ? _elapsedTime / _Duration : 1);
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
            // The first round turns back and the second one ends it.
            case PLAY_TYPE.OncePingPong: if (_ping) Turn(); else Enabled = false; break;
            case PLAY_TYPE.Loop:
                Node.LocalScale = _originScale;
                if (_reverveEnd) Enabled = false;
                break;
            case PLAY_TYPE.LoopPingPong:
                // Can't end before it has turned once, even when the time is already up. The turn
                // that follows does no harm, as OnRun sets both scales anew.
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

/// <summary>Stays on the ground below whatever carries it.</summary>
public sealed class ShadowProj : Component
{
    /// <summary>
    /// Done every frame, since the carrier's own movement takes it off the ground, which is at
    /// height 0.
    /// </summary>
    protected override void OnUpdate() => Node.Position = Node.Position with { Y = 0 };
}

/// <summary>Goes along with the camera.</summary>
public sealed class ObjFollowCamera : Component
{
    Camera? _camera;
    float _cameraX, _ownX;

    protected override void OnStart()
    {
        if ((_camera = Camera.Main) is { } camera) (_cameraX, _ownX) = (camera.Node.Position.X, Node.Position.X);
    }

    protected override void OnUpdate()
    {
        // Keeps the distance from the start and follows along X alone: an object at 3 with the
        // camera at 10 stands at 5 once the camera is at 12. Without a main camera at the start it
        // stays put.
        if (_camera != null) Node.Position = Node.Position with { X = _ownX + _camera.Node.Position.X - _cameraX };
    }
    protected override void OnDestroy() => _camera = null;
}

/// <summary>Clears the air, or fills it, while the camera beside it films.</summary>
public sealed class FogOnOff : Component
{
    readonly bool _enableFog = true;
    bool _saved, _films;

    protected override void OnLateUpdate() => Set(Node.GetComponent<Camera>() is { Enabled: true });
    /// <summary>
    /// Gives the fog back when this is switched off during filming, as no later update would do it.
    /// </summary>
    protected override void OnDisable() => Set(false);

    void Set(bool films)
    {
        // Acts on a change alone. A second call while filming would otherwise save the fog set
        // here and lose the earlier state.
        if (films == _films) return;
        _films = films;
        if (films) (_saved, Fog.Enabled) = (Fog.Enabled, _enableFog); else Fog.Enabled = _saved;
    }
}

/// <summary>Sets the strength of the air in its place.</summary>
public sealed class FogTool : Component
{
    public bool FogEnable = true;
    public float Density = 1;

    protected override void OnCreate() => applyFog();

    /// <summary>
    /// Runs once at creation; whoever changes the two fields later must call it again for them to
    /// count.
    /// </summary>
    public void applyFog()
    {
        Log.Info("##[info] Apply Fog");
        (Fog.Enabled, Fog.Strength) = (FogEnable, Density);
    }

    public void printCurrentFog() => Log.Info($"Fog: {Fog.Enabled}\nDensity: {Fog.Strength}");
}
