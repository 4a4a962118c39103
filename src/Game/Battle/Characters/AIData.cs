namespace Brightmere.Game;

/// <summary>How a character decides in battle. It says nothing yet.</summary>
public partial class AIData;
