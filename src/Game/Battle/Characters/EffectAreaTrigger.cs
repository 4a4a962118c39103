using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Lets something fall on the player whenever the ground shakes while he stands in its area.</summary>
public sealed class EffectAreaTrigger : Component
{
    public void Fire() { }
}
