using System.Numerics;

namespace Brightmere.Engine;

/// <summary>A line into the world.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction);

/// <summary>Looks along its object's forward axis. Without a target it draws onto the screen,
/// in the order of the depths.</summary>
public sealed class Camera : Component
{
    /// <summary>The picture that stages are built for. Wider and narrower windows cut it,
    /// so that nobody sees past a stage's edges.</summary>
    const float Aspect = 16 / 9f;

    internal static readonly List<Camera> All = [];

    /// <summary>Degrees from the picture's lower to its upper edge.</summary>
    public float FieldOfView { get; set; } = 60;
    /// <summary>Only objects of these layers are seen: a bit for each.</summary>
    public int CullingMask { get; set; } = -1;
    public float Depth { get; set; }
    public Color Background { get; set; } = new(.05f, .06f, .13f);
    public RenderTexture? Target { get; set; }

    /// <summary>The active camera with the tag "MainCamera", if there is one.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var c in All) if (c.Node.Tag == "MainCamera") return c;
            return null;
        }
    }

    protected override void OnEnable() => All.Add(this);
    protected override void OnDisable() => All.Remove(this);

    public float Width => Target?.Width ?? Screen.Width;
    public float Height => Target?.Height ?? Screen.Height;

    /// <summary>Half the picture's size at a distance of 1.</summary>
    Vector2 Half
    {
        get
        {
            float high = MathF.Tan(FieldOfView * MathF.PI / 360), aspect = Width / Height;
            if (Target == null && aspect > Aspect) high *= Aspect / aspect;
            return new(high * aspect, high);
        }
    }

    /// <summary>The place in the picture, from 0 at its lower left to 1; z is the distance before the camera,
    /// below 0 behind it.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var p = Vector3.Transform(point - Node.Position, Quaternion.Inverse(Node.Rotation));
        var half = Half * (MathF.Abs(p.Z) > 1e-5f ? MathF.Abs(p.Z) : 1e-5f);
        return new(.5f + p.X / half.X / 2, .5f + p.Y / half.Y / 2, p.Z);
    }

    /// <summary>The line through a point of the picture, from 0 to 1.</summary>
    public Ray ViewportToRay(Vector2 at)
    {
        var half = Half;
        return new(Node.Position, Vector3.Transform(
            Vector3.Normalize(new((at.X * 2 - 1) * half.X, (at.Y * 2 - 1) * half.Y, 1)), Node.Rotation));
    }

    /// <summary>The line through a pixel, counted from the lower left as touches are.</summary>
    public Ray ScreenToRay(Vector2 pixel) => ViewportToRay(pixel / new Vector2(Width, Height));

    internal bool Sees(Node node) => (CullingMask & 1 << node.Layer) != 0;

    /// <summary>The same camera in the space of drawing.</summary>
    internal Viewpoint View
    {
        get
        {
            var eye = Node.Position;
            return new(Axes.Flip(eye), Axes.Flip(eye + Node.Forward * 10),
                MathF.Atan(Half.Y) * 360 / MathF.PI)
            { Up = Axes.Flip(Node.Up) };
        }
    }
}
