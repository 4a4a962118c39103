using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A pooled effect. It doesn't know its owner yet.</summary>
public partial class EffectObject : Component
{
    public void Init(CommonChar? owner, SkillComp? skill) { }
}
