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

    static uint texture;

    /// <summary>Whole texels are a third cheaper than blended ones, and the last pass smooths the edges.</summary>
    public static uint Texture => texture != 0 ? texture
        : texture = Gpu.LoadTexture(Painting.Load("Effects/shapes"), Width, Height, sharp: true);

    /// <summary>A place inside a shape; v is 0 at its top.</summary>
    public static Vector2 Uv(Shape shape, float u, float v) =>
        new(((int)shape % Columns + .008f + u * .984f) / Columns, ((int)shape / Columns + .008f + v * .984f) / Rows);
}
