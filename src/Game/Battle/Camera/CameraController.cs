using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>How a camera looks at somebody: from how far, and turned by how many degrees.</summary>
public sealed class CameraStateInfo
{
    public float Distance, Pitch, Roll;
}

/// <summary>
/// The camera of a battle. Its object stands in the scene as if the character were at the scene's origin. It shows more
/// of what lies ahead of the character, stays in the room, and rises only for high leaps.
/// </summary>
public sealed class CameraController : ComponentSingleton<CameraController>
{
    public enum CameraMode { None, Idle, Move, Zoom, Max }

    /// <summary>The widest picture, as the engine cuts it.</summary>
    const float WidestAspect = 16 / 9f;
    /// <summary>The picture's width as a share of the widest.</summary>
    float Breadth => MathF.Min(1, _mainCamera!.Width / _mainCamera.Height / WidestAspect);

    Camera? _mainCamera;
    public CameraMode Mode = CameraMode.Move;
    CameraMode _prevMode;
    public CameraStateInfo IdleMode = new();
    readonly CameraStateInfo _moveMode = new(), _zoomMode = new();
    public float ZoomingDurationTime = 0.5f;
    /// <summary>The share of the picture that lies behind the character.</summary>
    readonly float _forwardValue = 0.33f;
    readonly float _forwardDuration = 0.5f;
    Node? _targetTransform;
    CameraStateInfo _target = new();
    float _curCamPitchForTemp, _curCamDistanceForTemp, _curCamRollForTemp;
    bool _activateZoomMode, _zoomEffectOn;
    TimeScaleIndependentCamera? _timeScaleIndependentCamera;
    Vector3 _dirFromTarget, _curEulerAngles, _tempVec;
    float _curDistance, _targetHeight;
    readonly CameraShakeInfo _cameraShakeInfo = new();
    readonly List<EffectAreaTrigger> _effectAreaList = [];
    /// <summary>For cut-ins and the great moments of a stage.</summary>
    public CinematicCamera? CinematicCamera;
    /// <summary>How near the camera comes to the ends of the area.</summary>
    readonly float _followLimitWidth = 7;
    float _followLimitHeight = 4;
    public float MoveX = -100, MoveWidth = 200, MoveZ = -100, MoveDepth = 200;
    float _oldDistance, _frustumValue;
    bool _targetIsRight, _looksBetween;
    Animation? _cameraAnimation;

    public bool IsActivatedZoomMode => _activateZoomMode;
    public CameraMode PrevMode => _prevMode;
    public int CinematicCameraLayer =>
        CinematicCamera != null ? CinematicCamera.CinematicCameraLayer : Layers.Number("CinematicCamera");
    /// <summary>Up to this height of the character the camera keeps its own.</summary>
    public float FollowLimitHeight { get => _followLimitHeight; set => _followLimitHeight = value; }

    protected override void InitOnCreate()
    {
        if (_initialized) return;
        try
        {
            if (_mainCamera == null) _mainCamera = Node.GetComponentInChildren<Camera>() ?? Camera.Main;
            _timeScaleIndependentCamera = Node.GetComponentInChildren<TimeScaleIndependentCamera>();
            CinematicCamera = Scenes.FindFirst<CinematicCamera>();
            if (CinematicCamera == null)
            {
                const string path = "Camera/CinematicCamera";
                var template = ContentPackMgr.LoadAssetInStage<Template>("content/resources/" + path.ToLowerInvariant(),
                    path, Template.Extension);
                if (template == null) Log.Error($"##[Error] Load Fail : {path}");
                else
                {
                    var node = template.Instantiate();
                    node.Name = "CinematicCamera";
                    CinematicCamera = node.GetComponent<CinematicCamera>();
                }
            }
            _initialized = true;
        }
        catch (Exception e) { CrashReportToolWrapper.LogHandledException(e); }
    }

    protected override void DestroyInSingleton()
    {
        _effectAreaList.Clear();
        (_mainCamera, _targetTransform, _timeScaleIndependentCamera) = (null, null, null);
        (CinematicCamera, _cameraAnimation) = (null, null);
    }

    /// <summary>Takes the pose of its object in the scene as the way to look at a character,
    /// and follows that one from now on.</summary>
    public void Initialize(Node target)
    {
        InitOnCreate();
        _targetTransform = target;
        (_dirFromTarget, _targetHeight) = (Geometry.Unit(Node.Position), Node.Position.Y);
        _curEulerAngles = Node.LocalEuler;
        (_moveMode.Distance, _moveMode.Pitch, _moveMode.Roll) =
            (Node.Position.Length(), _curEulerAngles.X, _curEulerAngles.Z);
        _target = _moveMode;
        _curDistance = _moveMode.Distance;
        _looksBetween = GameMgr.Inst.Mode.LooksBetween;
        // what happens about the target is heard in full
        var ears = Node.GetOrAddComponent<AudioListener>();
        (ears.Near, ears.Far) = (EarsNear, EarsFar);
        // where the opening's move ends, so that nothing jumps
        Node.Position = target.Position + _dirFromTarget * _curDistance
            + new Vector3(_looksBetween ? 0 : GetXValueTargetForward(), 0, 0);
    }

    protected override void OnUpdate()
    {
        if (!InGameMain.Inst.IsGameStart || _mainCamera == null || _zoomEffectOn || _targetTransform == null) return;
        var character = _targetTransform;
        _curEulerAngles.X = Geometry.SmoothDamp(_curEulerAngles.X, _target.Pitch, ref _curCamPitchForTemp,
            ZoomingDurationTime, Clock.Delta);
        _curEulerAngles.Z = Geometry.SmoothDamp(_curEulerAngles.Z, _target.Roll, ref _curCamRollForTemp,
            ZoomingDurationTime, Clock.Delta);
        Node.LocalEuler = _curEulerAngles;
        _curDistance = Geometry.SmoothDamp(_curDistance, _target.Distance, ref _curCamDistanceForTemp,
            ZoomingDurationTime, Clock.Delta);
        var next = character.Position + _dirFromTarget * _curDistance;
        if (Mode != CameraMode.Idle) next = Follow(next, character.Position.Y);
        Node.Position = next + Shake();
    }

    /// <summary>The target's speed to the right, up to that of a run: leaps and blows don't count more.</summary>
    float _pace, _paceChange, _oldTargetX;
    const float EarsNear = 13, EarsFar = 48;
    const float FastestPace = 7, PaceDuration = 0.2f;

    Vector3 Follow(Vector3 next, float height)
    {
        var now = Node.Position - _shaken;
        // a smooth way lags behind; who runs would see the less of what he runs into
        float moved = next.X - _oldTargetX;
        _oldTargetX = next.X;
        if (Clock.Delta > 0)
            _pace = Geometry.SmoothDamp(_pace, Math.Clamp(moved / Clock.Delta, -FastestPace, FastestPace),
                ref _paceChange, PaceDuration, Clock.Delta);
        next.X += _pace * _forwardDuration + (_looksBetween ? GetXValueByPVP() : GetXValueTargetForward());
        // a narrow picture must go further to show who stands at an end
        float first = MoveX - _followLimitWidth * (1 - Breadth), last = 2 * MoveX + MoveWidth - first;
        // a camera that is outside may come back by itself, but goes no further
        if (next.X < first && next.X < now.X) next.X = first;
        else if (next.X > last && next.X > now.X) next.X = last;
        next = Geometry.SmoothDamp(now, next, ref _tempVec, _forwardDuration, Clock.Delta);
        next.Y = _targetHeight + MathF.Max(0, height - _followLimitHeight);
        next.Z = Math.Clamp(next.Z, MoveZ, MoveZ + MoveDepth);
        return next;
    }

    /// <summary>The offset that is in the present position.</summary>
    Vector3 _shaken;

    Vector3 Shake()
    {
        _shaken = Vector3.Zero;
        if (_cameraShakeInfo.Length <= 0) return _shaken;
        if (_cameraShakeInfo.Mode != CameraShakeMode.Vertical) _shaken.X = Draw();
        if (_cameraShakeInfo.Mode != CameraShakeMode.Horizontal) _shaken.Y = Draw();
        _cameraShakeInfo.Length = MathF.Max(0, _cameraShakeInfo.Length - Clock.Delta * _cameraShakeInfo.DecreaseFactor);
        return _shaken;

        float Draw() => (RandomNumber.Inst.NextFloat() * 2 - 1) * _cameraShakeInfo.Amount;
    }

    /// <summary>How far the camera looks ahead of the player's character.</summary>
    float GetXValueTargetForward()
    {
        if (InGameMain.Inst.GamePlayer is not { } player || _mainCamera == null) return 0;
        if (_curDistance == _oldDistance && player.IsRight == _targetIsRight) return _frustumValue;
        (_oldDistance, _targetIsRight) = (_curDistance, player.IsRight);
        float wide = _curDistance * 2 * MathF.Tan(_mainCamera.FieldOfView * MathF.PI / 360) * WidestAspect * Breadth;
        return _frustumValue = wide * (0.5f - _forwardValue) * (player.IsRight ? 1 : -1);
    }

    /// <summary>Brings the camera between the two who fight in an arena.</summary>
    static float GetXValueByPVP() =>
        StageMgr.Inst is { AllyPCList: [var ally, ..], EnemyPCList: [var opponent, ..] }
            && ally != null && opponent != null
            ? (ally.Node.Position.X - opponent.Node.Position.X) * -0.5f : 0;

    /// <summary>Keeps the camera within the ends of the area.</summary>
    public void SetFollowLimitPos(float startPosX, float endPosX)
    {
        MoveX = startPosX + _followLimitWidth;
        MoveWidth = endPosX - MoveX - _followLimitWidth;
    }

    /// <summary>Shakes anew; what may fall in the player's area falls.</summary>
    public void OnShake(CameraShakeInfo shakeInfo, float might = 1)
    {
        _cameraShakeInfo.Mode = shakeInfo.Mode;
        _cameraShakeInfo.Length = shakeInfo.Length * might;
        _cameraShakeInfo.Amount = shakeInfo.Amount * might;
        _cameraShakeInfo.DecreaseFactor = shakeInfo.DecreaseFactor;
        foreach (var area in _effectAreaList) area.Fire();
    }

    public void AddEffectArea(EffectAreaTrigger area)
    {
        if (!_effectAreaList.Contains(area)) _effectAreaList.Add(area);
    }
    public void DelEffectArea(EffectAreaTrigger area) => _effectAreaList.Remove(area);

    public void ChangeIdleMode() { if (Mode != CameraMode.Idle) Change(CameraMode.Idle, IdleMode); }

    public void ChangeMoveMode()
    {
        if (Mode == CameraMode.Move) return;
        Change(CameraMode.Move, _moveMode);
        _activateZoomMode = false;
    }

    public void ChangeZoomMode() => ChangeZoomMode(_zoomMode.Distance, _zoomMode.Pitch, _zoomMode.Roll);

    /// <summary>Looks from further away; never from nearer.</summary>
    public void ChangeZoomMode(float dist, float pitch, float roll)
    {
        if (dist < _target.Distance) return;
        (_zoomMode.Distance, _zoomMode.Pitch, _zoomMode.Roll) = (dist, pitch, roll);
        Change(CameraMode.Zoom, _zoomMode);
        _activateZoomMode = true;
    }

    void Change(CameraMode mode, CameraStateInfo pose)
    {
        Log.Info($"##[Info] ## Camera - {mode}Mode !");
        (_prevMode, Mode, _target) = (Mode, mode, pose);
    }

    /// <summary>Leaps at what happens and drifts back, in real time.</summary>
    public void PlayZoomEffectCamera(float deep, float rot, float startTime, float duration)
    {
        if (_timeScaleIndependentCamera == null) return;
        _zoomEffectOn = true;
        _timeScaleIndependentCamera.Play(deep, rot, startTime, duration, () => _zoomEffectOn = false);
    }

    /// <summary>Looks at a character at the stage's end.</summary>
    public void StageEndCameraPos(Vector3 targetPos)
    {
        var (offset, angles) = StageMgr.Inst.MainCameraActionInfo is { } cameras
            ? (cameras.PosCameraByStageEnd, cameras.RotCameraByStageEnd) : (new(1.8f, 2.5f, -10.3f), new(2.5f, 0, 0));
        (Node.Position, Node.Euler) = (targetPos + offset, angles);
    }

    /// <summary>Moves the camera by a clip, again and again, beside its way with the character.</summary>
    public void PlayCameraAniamtion(AnimationClip? processAnim)
    {
        if (processAnim is null || _mainCamera == null) return;
        if (_cameraAnimation == null) _cameraAnimation = _mainCamera.Node.GetOrAddComponent<Animation>();
        _cameraAnimation.States.Add(processAnim).WrapMode = WrapMode.Loop;
        Play(processAnim.Name);
    }

    public float Play(string stateName)
    {
        var animation = _cameraAnimation != null ? _cameraAnimation : Node.GetComponent<Animation>();
        if (animation == null || animation[stateName] is not { } state)
        {
            Log.Warning($"##[Warning]## Animation [{stateName}] is null !!!");
            return 0;
        }
        animation.Stop();
        animation.Play(stateName);
        return state.Length;
    }

    public void StopCameraAniamtion()
    {
        if (_cameraAnimation == null) return;
        (_cameraAnimation.Node.LocalPosition, _cameraAnimation.Node.LocalEuler) = (Vector3.Zero, Vector3.Zero);
        _cameraAnimation.Stop();
    }
}
