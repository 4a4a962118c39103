using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Follows the player's character along the stage.</summary>
public sealed partial class CameraController : ComponentSingleton<CameraController>
{
    public CinematicCamera? CinematicCamera;
    float _followLimitHeight = 4;

    public int CinematicCameraLayer => CinematicCamera != null ? CinematicCamera.CinematicCameraLayer : 0;
    /// <summary>Up to this height of the character the camera keeps its own.</summary>
    public float FollowLimitHeight { get => _followLimitHeight; set => _followLimitHeight = value; }

    public void Initialize(Node target) { }
    public void SetFollowLimitPos(float startPosX, float endPosX) { }
    public void OnShake(CameraShakeInfo shakeInfo) { }
    public void AddEffectArea(EffectAreaTrigger area) { }
    public void DelEffectArea(EffectAreaTrigger area) { }
    public void PlayZoomEffectCamera(float deep, float rot, float startTime, float duration) { }
    public void StageEndCameraPos(Vector3 targetPos) { }
    public void PlayCameraAniamtion(AnimationClip? processAnim) { }
    public void StopCameraAniamtion() { }
}

/// <summary>The camera moves of each kind of battle, and how the camera stands at the end.</summary>
public sealed class MainCameraActionCollection
{
    public CameraStuffByStageType[] CameraStuffByStageType = [];
    public Vector3 PosCameraByStageEnd, RotCameraByStageEnd;
}

public sealed class CameraStuffByStageType
{
    public STAGE_TYPE STAGE_TYPE;
    public AnimationClip? StageProcessAnimClip;
    public CinematicStuffStageType[] CinematicStuffStageType = [];
}
