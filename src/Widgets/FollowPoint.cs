using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>Keeps its object on the screen over a thing of the 3D world.</summary>
public class FollowPoint : Component
{
    Camera? camera;

    /// <summary>Looks at the target; the scene's main camera unless it is set.</summary>
    public Camera? Camera { get => camera != null ? camera : Camera.Main; set => camera = value; }
    public Node? Target { get; set; }
    /// <summary>How far above the target, in the world.</summary>
    public float Height { get; set; }
    /// <summary>Added on the screen, in units.</summary>
    public Vector2 Shift { get; set; }

    /// <summary>False while the target is behind the camera or there is none.</summary>
    public bool IsOnScreen { get; private set; }

    // after all figures have moved
    protected override void OnLateUpdate() => Follow();

    public void Follow()
    {
        IsOnScreen = false;
        if (Target == null || Node.GetComponentInParent<UIRoot>() is not { } root || Camera is not { } eye) return;
        var at = eye.WorldToViewport(Target.Position + new Vector3(0, Height, 0));
        IsOnScreen = at.Z > 0;
        // behind the camera a point would be mirrored onto the screen
        var place = IsOnScreen ? new Vector3((at.X - .5f) * root.Width + Shift.X, (at.Y - .5f) * root.Height + Shift.Y,
            0) : new(root.Width * 4, 0, 0);
        Node.Position = root.Node.ToWorld(place);
    }
}
