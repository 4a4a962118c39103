using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A fighter's face on the progress track of a shared battle. It shows nothing yet.</summary>
public partial class UICorpsBattleUserMark : Component;
