using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The name of a buff rising over a character. It has no text yet.</summary>
public partial class UIBuffText : Component;
