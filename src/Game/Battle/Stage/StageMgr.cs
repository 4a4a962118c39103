namespace Brightmere.Game;

/// <summary>Leads a stage from its start to its end. It leads nothing yet.</summary>
public partial class StageMgr : ImmortalComponentSingleton<StageMgr>;
