using System.Numerics;
using System.Runtime.InteropServices;

namespace Brightmere.Engine;

/// <summary>A box outside which nothing is drawn; within Soft of its edges things fade.</summary>
public readonly record struct ClipBox(Rect Box, float SoftX = 0, float SoftY = 0);

/// <summary>
/// Draws the interface: sprites, pictures and texts over a screen of at least 1280 by 720 units, with the origin
/// at the upper left and y downwards. A frame goes from Begin to End; things of a higher Order lie above, and
/// equal ones in the order of their calls.
/// </summary>
public sealed partial class Canvas : IDisposable
{
    const int FramesUnseen = 3 * 60 * 60, Window = 0, Ground = int.MinValue, StepsPerPixel = 8;
    public const float LeastWidth = 1280, LeastHeight = 720;

    record struct Run(int Order, int Texture, int Start, int Count, int Number);

    readonly IDrawingDevice device;
    readonly Sheet sheet;
    readonly GlyphPictures glyphs;
    readonly List<Run> runs = [];
    QuadCorner[] corners = new QuadCorner[4096 * 4], sorted = [];
    readonly List<Image> images = [];
    int used, frame, released, windowPainted;
    (int X, int Y) pixels;
    bool newRun, keeps;
    float m11 = 1, m12, m21, m22 = 1, m31, m32, scale = 1;
    bool upright = true, hasClip;
    ClipBox? clip;
    Rect clipInside;

    public Canvas(IDrawingDevice device)
    {
        this.device = device;
        sheet = new Sheet(device);
        glyphs = new GlyphPictures(sheet);
    }

    /// <summary>The size of the screen in units, as of the last Begin.</summary>
    public float Width { get; private set; } = LeastWidth;
    public float Height { get; private set; } = LeastHeight;
    public float PixelsPerUnit { get; private set; } = 1;
    /// <summary>What the last frame drew: quads and draw calls.</summary>
    public (int Quads, int Calls) Drawn { get; private set; }
    public int Order { get; set; }

    /// <summary>Turns the places given to drawing calls into places on the screen.</summary>
    public Matrix3x2 Transform
    {
        get => new(m11, m12, m21, m22, m31, m32);
        set
        {
            (m11, m12) = (value.M11, value.M12);
            (m21, m22) = (value.M21, value.M22);
            (m31, m32) = (value.M31, value.M32);
            upright = m12 == 0 && m21 == 0;
            scale = upright && m11 == m22 ? MathF.Abs(m11) : MathF.Sqrt(MathF.Abs(m11 * m22 - m12 * m21));
        }
    }

    /// <summary>Sets the transform from one of a world whose y grows upwards from the middle of the screen;
    /// drawing calls still give y downwards. What drifts goes on by a part of a pixel that nobody sees, so that
    /// between two steps nothing changes.</summary>
    public void SetUpwardTransform(in Matrix3x2 world)
    {
        float steps = StepsPerPixel * PixelsPerUnit;
        var place = new Vector2(Width / 2 + world.M31, Height / 2 - world.M32) * steps;
        Transform = new(world.M11, -world.M12, -world.M21, world.M22,
            MathF.Round(place.X) / steps, MathF.Round(place.Y) / steps);
    }

    /// <summary>In screen units, whatever the transform.</summary>
    public ClipBox? Clip
    {
        get => clip;
        set
        {
            clip = value;
            hasClip = value != null;
            if (value is { } c)
                clipInside = new(c.Box.X + c.SoftX, c.Box.Y + c.SoftY,
                    c.Box.Width - 2 * c.SoftX, c.Box.Height - 2 * c.SoftY);
        }
    }

    /// <summary>The size in units of a window: the longer side grows when the shape isn't 16 to 9.</summary>
    public static (float Width, float Height, float PixelsPerUnit) ScreenFor(int pixelWidth, int pixelHeight)
    {
        float pixels = MathF.Max(0.1f, MathF.Min(pixelWidth / LeastWidth, pixelHeight / LeastHeight));
        return (pixelWidth / pixels, pixelHeight / pixels, pixels);
    }

    /// <param name="ground">A picture that fills the screen below everything.</param>
    public void Begin(int pixelWidth, int pixelHeight, Image? ground = null)
    {
        if (pixels != (pixelWidth, pixelHeight)) { pixels = (pixelWidth, pixelHeight); ForgetTiles(); }
        (Width, Height, PixelsPerUnit) = ScreenFor(pixelWidth, pixelHeight);
        sheet.BeginFrame();
        runs.Clear();
        used = 0;
        newRun = false;
        Order = 0;
        Transform = Matrix3x2.Identity;
        Clip = null;
        // what a camera drew into the window itself isn't kept
        int painted = device.TimesPainted(Window);
        keeps = device.IsSlow && painted == windowPainted;
        windowPainted = painted;
        if (ground == null && !keeps) return;
        Order = Ground;
        Quad(ground?.Texture ?? 0, 0, 0, Width, Height, 0, 1, 1, 0, uint.MaxValue, uint.MaxValue);
        Order = 0;
    }

    public void End()
    {
        bool inOrder = true;
        for (int i = 1; i < runs.Count && inOrder; i++) inOrder = runs[i].Order >= runs[i - 1].Order;
        var from = corners;
        if (!inOrder)
        {
            runs.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Number.CompareTo(b.Number));
            if (sorted.Length < used) sorted = new QuadCorner[corners.Length];
            int at = 0;
            for (int i = 0; i < runs.Count; i++)
            {
                var run = runs[i];
                Array.Copy(corners, run.Start, sorted, at, run.Count);
                runs[i] = run with { Start = at };
                at += run.Count;
            }
            from = sorted;
        }
        Drawn = (used / 4, 0);
        if (keeps) DrawChanges(from); else Send(from, 0);
        KeepImages();
    }

    void Send(QuadCorner[] from, int firstRun)
    {
        int calls = 0;
        for (int i = firstRun; i < runs.Count; calls++)
        {
            var first = runs[i];
            int count = 0;
            bool below = first.Order == Ground;
            while (i < runs.Count && runs[i].Texture == first.Texture && runs[i].Order == Ground == below)
                count += runs[i++].Count;
            device.DrawQuads(first.Texture, from.AsSpan(first.Start, count), new(Width, Height), opaque: below);
        }
        Drawn = (Drawn.Quads, calls);
    }

    /// <summary>Gives back the memory of pictures that nobody has looked at for a while.</summary>
    void KeepImages()
    {
        frame++;
        for (int i = images.Count - 1; i >= 0; i--)
        {
            var image = images[i];
            foreach (ref readonly var run in CollectionsMarshal.AsSpan(runs))
                if (run.Texture == image.Texture) { image.LastDrawn = frame; break; }
            if (image.LastDrawn == 0) image.LastDrawn = frame;
            if (frame - image.LastDrawn < FramesUnseen) continue;
            image.Unload(device);
            image.LastDrawn = 0;
            images.RemoveAt(i);
            released++;
        }
    }

    public void Dispose()
    {
        sheet.Dispose();
        foreach (var image in images) image.Unload(device);
        images.Clear();
    }

    /// <summary>A quad of a texture over a box, with one colour at its upper and one at its lower edge.</summary>
    void Quad(int texture, float x0, float y0, float x1, float y1, float u0, float v0, float u1,
        float v1, uint top, uint bottom)
    {
        if (upright)
        {
            (x0, x1) = (x0 * m11 + m31, x1 * m11 + m31);
            (y0, y1) = (y0 * m22 + m32, y1 * m22 + m32);
        }
        Span<QuadCorner> quad =
        [
            new() { X = x0, Y = y0, U = u0, V = v0, Tint = top },
            new() { X = x0, Y = y1, U = u0, V = v1, Tint = bottom },
            new() { X = x1, Y = y1, U = u1, V = v1, Tint = bottom },
            new() { X = x1, Y = y0, U = u1, V = v0, Tint = top },
        ];
        if (!upright) Polygon(texture, quad);
        else if (!hasClip || Inside(MathF.Min(x0, x1), MathF.Min(y0, y1), MathF.Max(x0, x1), MathF.Max(y0, y1)))
            quad.CopyTo(Next(texture));
        else Cut(texture, quad);
    }

    /// <summary>Any quad, its corners in turn and not yet transformed.</summary>
    void Polygon(int texture, Span<QuadCorner> quad)
    {
        float left = float.MaxValue, top = float.MaxValue, right = float.MinValue, bottom = float.MinValue;
        foreach (ref var c in quad)
        {
            (c.X, c.Y) = (c.X * m11 + c.Y * m21 + m31, c.X * m12 + c.Y * m22 + m32);
            left = MathF.Min(left, c.X); right = MathF.Max(right, c.X);
            top = MathF.Min(top, c.Y); bottom = MathF.Max(bottom, c.Y);
        }
        if (!hasClip || Inside(left, top, right, bottom)) quad.CopyTo(Next(texture)); else Cut(texture, quad);
    }

    bool Inside(float left, float top, float right, float bottom) =>
        left >= clipInside.X && right <= clipInside.Right && top >= clipInside.Y && bottom <= clipInside.Bottom;

    Span<QuadCorner> Next(int texture)
    {
        if (used == corners.Length) Array.Resize(ref corners, corners.Length * 2);
        int last = runs.Count - 1;
        if (last >= 0 && !newRun && runs[last].Texture == texture && runs[last].Order == Order)
            runs[last] = runs[last] with { Count = runs[last].Count + 4 };
        else runs.Add(new(Order, texture, used, 4, runs.Count));
        newRun = false;
        used += 4;
        return corners.AsSpan(used - 4, 4);
    }
}
