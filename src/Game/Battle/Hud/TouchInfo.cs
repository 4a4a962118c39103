using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>What one finger does on the battle's buttons.</summary>
public sealed class TouchInfo
{
    public enum FINGER_EVENT { None, Touch, Hold, SwipeUp, SwipeDown, SwipeLeft, SwipeRight, Jump, Max }

    /// <summary>Game time and pixel at which the gesture began: the touch itself,
    /// or its arrival on another button.</summary>
    public float FingerStartTime;
    public Vector2 FingerStartPos;
    public FINGER_EVENT FingerEvent;
    /// <summary>Hears of the finger.</summary>
    public Node? UIPressedObject;
}
