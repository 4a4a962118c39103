using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Stays on the ground below whatever carries it.</summary>
public sealed class ShadowProj : Component
{
    protected override void OnUpdate() => Node.Position = Node.Position with { Y = 0 };
}
