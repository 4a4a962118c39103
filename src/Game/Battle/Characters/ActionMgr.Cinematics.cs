using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

// Entries and skills before the cinematic camera, the held moment of a blow, slow motion and shakes.
public sealed partial class ActionMgr
{
    readonly CameraShakeInfo _camShakeInfo = new();
    int _playerLayer;

    public float PlaySpawnStuff(CinematicStuff? stuff, bool showCinematicCam)
    {
        if (stuff is null) return 0;
        foreach (var sound in stuff.Snd) playSoundStuff(sound, false);
        foreach (var effect in stuff.Fx) playParticleStuff(effect, 0, false, null);
        float length = Play(stuff.Anim);
        if (showCinematicCam && stuff.CinematicCameraIndex != -1
            && StageMgr.Inst.ShowCinematicCamera(true, stuff.CinematicCameraIndex, onFinishedCinematicSpawnCamera,
                _character.CharTransform, false, true) <= 0)
            onFinishedCinematicSpawnCamera(); // without such a move nobody waits for its end
        return length;
    }

    void onFinishedCinematicSpawnCamera()
    {
        bool boss = _character.CharProp.GetNPCData() is { IsBossHP: true };
        InGameUIHandler.Inst.ShowBossUI(boss, _character);
        StageMgr.Inst.ShowCinematicCamera(false, -1, null, null, true, false);
    }

    public void SpawnReadyAnim(CinematicStuff? stuff) => _animation.Sample(stuff?.Anim?.AnimationName, 0);

    /// <summary>The world stops while the character acts alone before its own camera.</summary>
    public float PlayCinematicStuff(CinematicStuff? stuff)
    {
        if (stuff is null || !IsThere) return 0;
        if (stuff.CinematicCameraIndex == -1) return PlaySpawnStuff(stuff, false);
        if (CameraController.Inst.CinematicCamera is var camera && camera != null && camera.IsPlaying) return 0;
        if (_animation[stuff.Anim?.AnimationName] is not { } state) return 0;
        _character.StartRoutine(showCinematic(stuff, stuff.Anim!));
        return state.Length;
    }

    IEnumerator<Wait> showCinematic(CinematicStuff stuff, AnimStuff anim)
    {
        _playerLayer = _character.Node.Layer;
        int layer = CameraController.Inst.CinematicCameraLayer;
        StageMgr.Inst.ShowCinematicCamera(true, stuff.CinematicCameraIndex, onFinishedCinematicCamera,
            _character.CharTransform, true, false);
        foreach (var sound in stuff.Snd) playSoundStuff(sound, false);
        InGameMain.Inst.TimeScaleMgr.AddRequestRestore(TIMESCALE_TYPE.CinematicCamera, 0);
        _character.Node.SetLayer(layer);
        _animation.Play(anim.AnimationName);
        float length = _timeScaleIndependentAnim != null
            ? _timeScaleIndependentAnim.Play(anim.AnimationName, onFinishedCinematicAnim) : 0;
        _character.AnimMove(anim.AnimMoveCurve, anim.ColliderPassGradeInAnimMove, null);
        foreach (var effect in stuff.Fx)
        {
            var body = _character.CharTransform;
            if (ResourceMgr.Inst.LoadParticle(effect.ParticleObj, body.Position, body.Rotation, null, null,
                true) is not { } shown)
                continue;
            shown.Node.SetLayer(layer);
            foreach (var system in shown.Node.GetComponentsInChildren<ParticleSystem>()) system.RealTime = true;
        }
        for (double start = Clock.RealTime; length > Clock.RealTime - start;) yield return Wait.Frame;
        yield return Wait.Frame;
        onFinishedCinematicCamera();
    }

    void onFinishedCinematicCamera()
    {
        StageMgr.Inst.ShowCinematicCamera(false, -1, null, null, true, false);
        _character.Node.SetLayer(_playerLayer);
        onFinishedCinematicAnim();
    }

    static void onFinishedCinematicAnim() =>
        InGameMain.Inst.TimeScaleMgr.RestoreRequestRestore(TIMESCALE_TYPE.CinematicCamera);

    /// <summary>A clip makes the ground shake.</summary>
    public void OnCameraShakeEvent(CameraShakeMode mode, float length, float amount, float decreaseFactor)
    {
        _camShakeInfo.Mode = mode;
        _camShakeInfo.Length = length;
        _camShakeInfo.Amount = amount;
        _camShakeInfo.DecreaseFactor = decreaseFactor;
        CameraController.Inst.OnShake(_camShakeInfo);
    }

    /// <summary>Holds the time, so that a blow is felt.</summary>
    public void PlayPauseStuff(PauseStuff? stuff)
    {
        if (stuff is not null && _character != null && _character.Node.ActiveSelf)
            InGameMain.Inst.Hold(stuff.PauseDuration);
    }

    public void PlayPauseZoomStuff(PauseZoomStuff? stuff)
    {
        if (stuff is null || !IsThere) return;
        playSoundStuff(stuff.Snd, false);
        playParticleStuff(stuff.Fx, 0, false, null);
        if (stuff.ZoomDist != 0 || stuff.ZoomRot != 0)
            CameraController.Inst.PlayZoomEffectCamera(stuff.ZoomDist, stuff.ZoomRot,
                stuff.ZoomStartTime, stuff.ZoomDuration);
        InGameMain.Inst.TimeScaleMgr.AddDurationRestore(0, stuff.PauseDuration, null);
    }

    public float PlaySlowMotion(SlowMotionStuff? stuff)
    {
        if (stuff is null || !IsThere) return 0;
        float length = PlayAnimStuff(stuff.Anim, true, false);
        if (length > 0 && stuff.SlowMotionChanceRate > 0 && RandomNumber.Inst.NextFloat() <= stuff.SlowMotionChanceRate
            && _animation[stuff.Anim?.AnimationName] is { } state)
        {
            _character.StartRoutine(playSlowmotion(state, stuff.SlowMotionStartTime, stuff.SlowMotionScale));
            length = stuff.SlowMotionStartTime + (length - stuff.SlowMotionStartTime) * stuff.SlowMotionScale;
        }
        playSoundStuff(stuff.Snd, false);
        playParticleStuff(stuff.Fx, 0, false, null);
        return length;
    }

    static IEnumerator<Wait> playSlowmotion(AnimationState state, float start, float scale)
    {
        yield return Wait.Seconds(start);
        state.Speed = scale;
    }

    /// <summary>Slows the battle step by step; onSlowComplete comes after the last one.</summary>
    public void PlaySlowInfo(float startTime, SlowInfo[] slowInfos, DefaultDelegate? onSlowComplete)
    {
        if (slowInfos.Length > 0 && IsThere) _character.StartRoutine(slowProcess(startTime, slowInfos, onSlowComplete));
    }

    static IEnumerator<Wait> slowProcess(float startTime, SlowInfo[] steps, DefaultDelegate? onSlowComplete)
    {
        for (int i = 0; i < steps.Length; i++)
        {
            if (steps[i].Start + startTime is > 0 and var wait) yield return Wait.Seconds(wait);
            InGameMain.Inst.TimeScaleMgr.AddDurationRestore(steps[i].Scale, steps[i].Duration,
                i == steps.Length - 1 ? onSlowComplete : null);
        }
    }
}
