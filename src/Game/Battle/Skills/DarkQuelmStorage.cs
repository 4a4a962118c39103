using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The spirits that wait around a character. It holds none yet.</summary>
public partial class DarkQuelmStorage : Component;
