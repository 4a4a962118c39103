namespace Brightmere.Engine;

/// <summary>A box with its upper left corner; y grows downwards.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Bottom => Y + Height;

    /// <summary>What both boxes cover; empty when they don't meet.</summary>
    public Rect Intersect(in Rect other)
    {
        float x = MathF.Max(X, other.X), y = MathF.Max(Y, other.Y);
        return new(x, y, MathF.Max(0, MathF.Min(Right, other.Right) - x),
            MathF.Max(0, MathF.Min(Bottom, other.Bottom) - y));
    }
}
