using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A skill while it is cast. It does nothing yet.</summary>
public partial class SkillComp : Component;
