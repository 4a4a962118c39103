namespace Brightmere.ContentBuilder;

/// <summary>Makes the figures, places and effects.</summary>
public static class FigureSteps
{
    public static readonly ContentStep[] All = [];
}
