using System.Numerics;

namespace Brightmere.Engine;

/// <summary>What a blow does to time and camera: a held moment, and a kick that swings out.</summary>
public sealed class Impact
{
    float kick, age;
    Vector3 way = Vector3.UnitX;

    /// <summary>To be added to the camera's place and target.</summary>
    public Vector3 Offset { get; private set; }

    /// <summary>Told how long a blow holds the time, for who sets the pace of the game.</summary>
    public Action<float>? Held;

    public void Pause(float seconds) => Held?.Invoke(seconds);

    /// <summary>Pushes the camera along a blow. Small kicks do not cut big ones short.</summary>
    public void Shake(float strength, Vector3 along)
    {
        if (strength * .01f <= kick * MathF.Exp(-age * 9)) return;
        kick = strength * .01f; age = 0; way = along.LengthSquared() > .01f ? Vector3.Normalize(along) : Vector3.UnitY;
    }

    /// <summary>Takes real seconds.</summary>
    public void Step(float dt)
    {
        age += dt;
        float swing = kick * MathF.Exp(-age * 9);
        Offset = way * swing * MathF.Cos(age * 62) + new Vector3(.3f, .8f, 0) * swing * .5f * MathF.Sin(age * 83);
    }

    public void Clear() { kick = 0; Offset = default; }
}
