using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A quest's marker on a place. It shows nothing yet.</summary>
public partial class UIQuestIndicator : Component;
