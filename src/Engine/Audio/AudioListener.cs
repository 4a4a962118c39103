using System.Numerics;

namespace Brightmere.Engine;

/// <summary>The ears: put it on what the player watches, such as the camera's target.
/// Sounds lie to the left and right of it and fade with their distance.</summary>
public sealed class AudioListener : Component
{
    static AudioListener? current;

    /// <summary>Up to here sounds keep their full volume.</summary>
    public float Near { get; set; } = 6;
    /// <summary>From here on nothing is heard.</summary>
    public float Far { get; set; } = 40;

    protected override void OnEnable() => current = this;
    protected override void OnDisable() { if (ReferenceEquals(current, this)) current = null; }

    /// <summary>Volume and place from left (-1) to right (1) of a sound at a point.</summary>
    internal static (float Level, float Pan) Hear(Vector3 point)
    {
        if (current is not { } ears) return (1, 0);
        var way = point - ears.Node.Position;
        float distance = way.Length(),
            level = Math.Clamp((ears.Far - distance) / Math.Max(ears.Far - ears.Near, .01f), 0, 1);
        float side = Vector3.Dot(way, Vector3.Transform(Vector3.UnitX, ears.Node.Rotation));
        return (level * level, .8f * side / Math.Max(distance, ears.Near));
    }
}
