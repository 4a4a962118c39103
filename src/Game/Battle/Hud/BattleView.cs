using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Where a place of the battle lies on the interface, counted from its middle.</summary>
static class BattleView
{
    /// <summary>The interface that the battle's own belongs to.</summary>
    public static UIRoot? Root => InGameUIHandler.Inst.Node.GetComponentInParent<UIRoot>();

    public static Vector3 PointOf(Vector3 world)
    {
        if (Camera.Main is not { ActiveAndEnabled: true } camera || Root is not { } root) return Vector3.Zero;
        var at = camera.WorldToViewport(world);
        return new((at.X - .5f) * root.Width, (at.Y - .5f) * root.Height, 0);
    }
}
