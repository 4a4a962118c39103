namespace Brightmere.Engine;

/// <summary>The air between the viewer and what is far away. Each place has its own colour of it.</summary>
public static class Fog
{
    public static bool Enabled { get; set; } = true;
    /// <summary>Against the place's own.</summary>
    public static float Strength { get; set; } = 1;
}
