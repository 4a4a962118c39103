namespace VODIVADUVIV;

/// <summary>A rectangle on the ground; X and Z are its smallest corner.</summary>
public sealed class Rect(float x, float z, float width, float height)
{
    public float X = x, Z = z, Width = width, Height = height;

    public Rect() : this(0, 0, 0, 0) { }

    /// <summary>Touching edges intersect too.</summary>
    public bool IntersectsWith(Rect other) =>
        X + Width >= other.X && other.X + other.Width >= X && Z + Height >= other.Z && other.Z + other.Height >= Z;
}
