using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Every fighter of a battle. It can't fight yet.</summary>
public partial class CommonChar : Component;

/// <summary>A player's character in battle. It can't fight yet.</summary>
public partial class PC : CommonChar;

/// <summary>A monster. It can't fight yet.</summary>
public partial class NPC : CommonChar;
