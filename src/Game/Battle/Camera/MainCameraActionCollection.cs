using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The camera moves of each kind of battle, and how the camera stands by the character at the end.</summary>
public sealed class MainCameraActionCollection
{
    public CameraStuffByStageType[] CameraStuffByStageType = [];
    /// <summary>From the character; the angles are in degrees.</summary>
    public Vector3 PosCameraByStageEnd, RotCameraByStageEnd;
}

public sealed class CameraStuffByStageType
{
    public STAGE_TYPE STAGE_TYPE;
    /// <summary>Moves the camera a little all through the fight.</summary>
    public NodeClip? StageProcessAnimClip;
    public CinematicStuffStageType[] CinematicStuffStageType = [];
}
