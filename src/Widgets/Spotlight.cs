using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>Dims the screen but for one box, which closes in on its place.
/// Without a place all of the screen is dimmed.</summary>
public sealed class Spotlight : Widget
{
    const float Closing = .3f, Around = 260;

    Vector4? place;
    float passed;

    /// <summary>The middle and the size of the place that stays bright, in the widget's own units.</summary>
    public Vector4? Place
    {
        get => place;
        set
        {
            if (place == value) return;
            if (place is null) passed = 0;
            place = value;
            Stale = true;
        }
    }

    protected override void OnUpdate()
    {
        if (place is null || passed >= Closing) return;
        passed += Clock.SmoothDelta;
        Stale = true;
    }

    protected internal override void Draw(Canvas canvas, in Rect box, in Color color)
    {
        if (place is not { } p) { canvas.Fill(box, color); return; }
        float more = Around * (1 - Tween.Shape(Ease.Out, MathF.Min(1, passed / Closing)));
        float left = MathF.Max(box.X, p.X - p.Z / 2 - more), right = MathF.Min(box.Right, p.X + p.Z / 2 + more);
        float top = MathF.Max(box.Y, -p.Y - p.W / 2 - more), bottom = MathF.Min(box.Bottom, -p.Y + p.W / 2 + more);
        canvas.Fill(new(box.X, box.Y, box.Width, top - box.Y), color);
        canvas.Fill(new(box.X, bottom, box.Width, box.Bottom - bottom), color);
        canvas.Fill(new(box.X, top, left - box.X, bottom - top), color);
        canvas.Fill(new(right, top, box.Right - right, bottom - top), color);
    }
}
