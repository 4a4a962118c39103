using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Keeps a widget over an object of the world. It doesn't follow yet.</summary>
public partial class UIFollowTarget : Component;
