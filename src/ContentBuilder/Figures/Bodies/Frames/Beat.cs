using System.Numerics;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>The clock behind steps, wing beats and waves: a hand (sine, cosine) that poses can blend.</summary>
public static class Beat
{
    public static Vector2 Turn(float angle, float size = 1) => new Vector2(MathF.Sin(angle), MathF.Cos(angle)) * size;

    /// <summary>A foot's way (forward, up) in a stride: even while it stands, so it does not slide.</summary>
    public static Vector2 Step(Vector2 beat, float phase)
    {
        float size = beat.Length();
        if (size < .01f) return default;
        float t = MathF.Atan2(beat.X, beat.Y) / MathF.Tau + phase;
        t -= MathF.Floor(t);
        if (t < .5f) return new Vector2(1 - 4 * t, 0) * size;
        float u = t * 2 - 1;
        return new Vector2(2 * u * u * (3 - 2 * u) - 1, MathF.Sin(u * MathF.PI)) * size;
    }

    /// <summary>The height of a wave that runs along the body, some way behind its source.</summary>
    public static float Wave(Vector2 sway, float lag) => sway.X * MathF.Cos(lag) - sway.Y * MathF.Sin(lag);
}
