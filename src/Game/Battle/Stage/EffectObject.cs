using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A pooled effect, which ends with its owner or with the skill that brought it.</summary>
public sealed partial class EffectObject : Component
{
    public float _DestroyAfterTime;

    public void Init(CommonChar? owner, SkillComp? skill) { }
    /// <summary>Turns it round for an owner who looks to the left.</summary>
    public void CheckRotation() { }
    /// <summary>Ends it after its time; one above 0 becomes its time from now on.</summary>
    public void StartCountAutoDestroy(float customDuration) { }
    /// <summary>Ends it gracefully: what flies may fade out.</summary>
    public void DestructParticle() { }
    public void Cancel() { }
}
