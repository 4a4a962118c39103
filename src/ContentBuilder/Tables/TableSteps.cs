namespace Brightmere.ContentBuilder;

/// <summary>Makes the tables and texts of the game data.</summary>
public static class TableSteps
{
    public static readonly ContentStep[] All = [];
}
