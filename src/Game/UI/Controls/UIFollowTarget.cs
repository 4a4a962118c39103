using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Keeps a mark or a gauge over an object of the world.</summary>
public sealed class UIFollowTarget : FollowPoint
{
    /// <summary>The camera that sees the object; the scene's main camera unless it is set.</summary>
    public Camera? GameCamera { get => Camera; set => Camera = value; }

    /// <summary>Follows a target at a height above it.</summary>
    public void Init(Node? target, float height) { if (target != null) (Target, Height) = (target, height); }

    protected override void OnLateUpdate()
    {
        if (GameCamera is { ActiveAndEnabled: true }) base.OnLateUpdate();
        else if (Target != null) Node.Position = Vector3.Zero;
    }
}
