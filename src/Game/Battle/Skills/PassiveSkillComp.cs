using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A passive skill while it works. It does nothing yet.</summary>
public partial class PassiveSkillComp : Component;
