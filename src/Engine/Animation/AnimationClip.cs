namespace Brightmere.Engine;

public enum WrapMode
{
    /// <summary>Ends by itself; the last pose stays.</summary>
    Once,
    Loop,
    /// <summary>Goes on playing its last frame.</summary>
    ClampForever,
}

/// <summary>A call that a clip makes at a moment: a method's name and its arguments.</summary>
public sealed record AnimationEvent(float Time, string Name, params object[] Arguments);

/// <summary>Something that moves in a given time and makes calls on the way.</summary>
public abstract class AnimationClip(string name, float length)
{
    public string Name => name;
    /// <summary>Seconds at speed 1.</summary>
    public float Length => length;
    public WrapMode WrapMode { get; init; }
    /// <summary>In the order of their times.</summary>
    public AnimationEvent[] Events { get; init; } = [];
}
