namespace Brightmere.ContentBuilder;

/// <summary>Makes the sprites, icons, maps and painted pictures.</summary>
public static class PictureSteps
{
    public static readonly ContentStep[] All = [];
}
