namespace Brightmere.ContentBuilder;

/// <summary>Makes the sounds and music.</summary>
public static class SoundSteps
{
    public static readonly ContentStep[] All = [];
}
