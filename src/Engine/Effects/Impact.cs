using System.Numerics;

namespace Brightmere.Engine;

/// <summary>What a blow does to time and camera: a pause, slow motion, a kick that swings out.</summary>
public sealed class Impact
{
    float pause, slow, slowTotal, slowest = 1, kick, age;
    Vector3 way = Vector3.UnitX;

    public bool Paused => pause > 0;
    /// <summary>To be added to the camera's place and target.</summary>
    public Vector3 Offset { get; private set; }

    /// <summary>Told of each pause, for who sets the pace of the game.</summary>
    public Action<float>? Held;

    public void Pause(float seconds)
    {
        pause = MathF.Max(pause, seconds);
        Held?.Invoke(seconds);
    }
    public void Slow(float seconds, float speed = .25f) { slow = slowTotal = seconds; slowest = speed; }

    /// <summary>Pushes the camera along a blow. Small kicks do not cut big ones short.</summary>
    public void Shake(float strength, Vector3 along)
    {
        if (strength * .01f <= kick * MathF.Exp(-age * 9)) return;
        kick = strength * .01f; age = 0; way = along.LengthSquared() > .01f ? Vector3.Normalize(along) : Vector3.UnitY;
    }

    /// <summary>Takes real seconds, gives the seconds that pass for figures.</summary>
    public float Step(float dt)
    {
        age += dt;
        float swing = kick * MathF.Exp(-age * 9);
        Offset = way * swing * MathF.Cos(age * 62) + new Vector3(.3f, .8f, 0) * swing * .5f * MathF.Sin(age * 83);
        if (pause > 0) { pause -= dt; return 0; }
        if (slow <= 0) return dt;
        slow -= dt;
        float t = 1 - MathF.Max(slow, 0) / slowTotal; // back to full speed over the last third
        return dt * (t < .66f ? slowest : slowest + (1 - slowest) * (t - .66f) * 3);
    }

    public void Clear() { pause = slow = kick = 0; Offset = default; }
}
