using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>
/// Takes the place of the battle's camera for short moves of its own: a special skill, the start of a stage, the last
/// blow. The moves are the clips of an animation below it, by their order. They run on real time,
/// and turn round with a character who looks to the left.
/// </summary>
public sealed class CinematicCamera : Component
{
    readonly List<string> _cinematicAni = [];
    bool _isPlaying, _showScene;
    public int CinematicCameraLayer;
    Camera? _mainCamera, _cinematicCamera;
    Node? _target;
    TimeScaleIndependentAnimation? _timeScaleIndependentAnim;
    DefaultDelegate? _onFinished;

    public bool IsPlaying => _isPlaying;
    public Camera? MainCamera => _mainCamera != null ? _mainCamera : _mainCamera = Camera.Main;

    protected override void OnCreate()
    {
        CinematicCameraLayer = Layers.Number("CinematicCamera");
        _cinematicCamera = Node.GetComponentInChildren<Camera>(includeInactive: true);
        if (_cinematicCamera == null) Log.Warning("##[Warning]## Cinematic Camera is nulll !!!!");
        else _cinematicCamera.Enabled = false;
        _timeScaleIndependentAnim = Node.GetComponentInChildren<TimeScaleIndependentAnimation>();
    }

    /// <summary>Hides itself, which ends the lull in which a battle begins.</summary>
    protected override void OnStart()
    {
        if (Node.GetComponentInChildren<Animation>() is { } moves)
            foreach (var state in moves.States) _cinematicAni.Add(state.Name);
        Show(false, -1, null, null, true, false);
    }

    /// <summary>
    /// Shows a move, or hides the camera again. With the interface only those on the camera's own layer are seen:
    /// a cut-in. Gives the move's length; 0 for none.
    /// </summary>
    public float Show(bool active, int cinematicIndex, DefaultDelegate? onFinished,
        Node? target, bool showUI, bool showScene)
    {
        if (MainCamera is not { } main) return 0;
        (_target, _onFinished, _showScene) = (target, onFinished, showScene);
        main.Enabled = !active;
        if (_cinematicCamera != null)
        {
            _cinematicCamera.Enabled = active;
            _cinematicCamera.CullingMask = showUI ? 1 << CinematicCameraLayer : ~(1 << CinematicCameraLayer);
        }
        if (!active) { Finish(); return 0; }
        if (cinematicIndex < 0 || cinematicIndex >= _cinematicAni.Count || _timeScaleIndependentAnim == null) return 0;
        _isPlaying = true;
        return _timeScaleIndependentAnim.Play(_cinematicAni[cinematicIndex], Finish);
    }

    void Finish()
    {
        _isPlaying = false;
        InGameMain.Inst.IsLull = false;
        _onFinished?.Invoke();
    }

    protected override void OnLateUpdate()
    {
        if (_target == null || _cinematicCamera == null || !_cinematicCamera.Enabled) return;
        Node.Position = _target.Position;
        if (!_showScene)
            Node.Rotation = _target.Forward.X >= 0 ? Quaternion.Identity
                : Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
    }

    protected override void OnDestroy()
    {
        _cinematicAni.Clear();
        (_target, _onFinished, _mainCamera) = (null, null, null);
        (_cinematicCamera, _timeScaleIndependentAnim) = (null, null);
    }
}
