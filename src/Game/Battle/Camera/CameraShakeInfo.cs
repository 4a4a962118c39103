namespace Brightmere.Game;

public enum CameraShakeMode { Random, Vertical, Horizontal }

/// <summary>How a blow shakes the camera: for as long as Length lasts, which falls by
/// DecreaseFactor a second.</summary>
public sealed class CameraShakeInfo
{
    /// <summary>Callers shake only when it is set.</summary>
    public bool Use;
    public CameraShakeMode Mode;
    public float Length;
    /// <summary>The widest offset.</summary>
    public float Amount = 0.7f;
    public float DecreaseFactor = 1;
}
