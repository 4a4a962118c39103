using System.Numerics;

namespace Brightmere.Engine;

/// <summary>The small pictures that effects are made of.</summary>
public enum Shape
{
    Plain, Glow, Shadow, Fill, Burst, Splinter, Ring, Streak,
    Puff, Flame, Flake, Shard, Bubble, Drop, Zap, Glint,
    Star, Plus, Spiral, Question, Anger, Skull, Shell, Hexagon,
    Slash, Reap, Thrust, Curtain, Crescent, Comet, Bat, Chevron,
    Runes, Danger, Crack, Rays, Speed, Feather, Bolt, Aura, Claw,
    Arrow, Sickle, Lance, Nut,
    Cut, Sword, Wing, Gate, Hand, Lotus, Bird, Lion,
}

/// <summary>One texture of all shapes. Red is light, green the tone (0 dark rim, 0.5 own colour, 1 white heart),
/// blue what wears away last, alpha the cover.</summary>
public static class EffectAtlas
{
    public const int Columns = 7, Rows = 8;
    const int Cell = 192; // smaller cells fill faster, bigger ones are smoother

    public const int Width = Columns * Cell, Height = Rows * Cell;

    /// <summary>Where each ray of Shape.Rays points, half its angle, and how far it shines.</summary>
    public static readonly (float Way, float Half, float Far)[] Rays = [.. Enumerable.Range(0, 11).Select(i =>
        ((i + .5f) * MathF.Tau / 11, (.35f + .4f * Noise.At(i * 4.7f, 2)) * MathF.PI / 11,
            .65f + .35f * Noise.At(i * 9.1f, 5)))];

    static uint texture;

    /// <summary>Whole texels are a third cheaper than blended ones, and the last pass smooths the edges. Small things
    /// take them from smaller copies, or their rims would only be dots.</summary>
    public static uint Texture => texture != 0 ? texture
        : texture = Gpu.LoadTexture(Painting.Load("Effects/shapes"), Width, Height, mips: true, sharp: true);

    /// <summary>A place inside a shape; v is 0 at its top.</summary>
    public static Vector2 Uv(Shape shape, float u, float v) =>
        new(((int)shape % Columns + .008f + u * .984f) / Columns, ((int)shape / Columns + .008f + v * .984f) / Rows);
}
