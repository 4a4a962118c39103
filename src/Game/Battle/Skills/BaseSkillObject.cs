using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>What a skill sends into the battle: a projectile, a zone, a shield. Each kind has its own course.</summary>
public abstract partial class BaseSkillObject : Component
{
    public abstract void Fire();
}
