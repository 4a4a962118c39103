using System.Numerics;

namespace Brightmere.Engine;

public sealed partial class Canvas
{
    const int MostCorners = 12;   // a quad gains at most one corner at each of its four cuts

    record struct Point(Vector2 Place, Vector2 Texture, Vector4 Tint)
    {
        public static Point Between(in Point a, in Point b, float t) =>
            new(Vector2.Lerp(a.Place, b.Place, t), Vector2.Lerp(a.Texture, b.Texture, t),
                Vector4.Lerp(a.Tint, b.Tint, t));
    }

    /// <summary>Cuts away what lies outside a box, given like those of drawing calls, too. Gives the clip before,
    /// to be set again.</summary>
    public ClipBox? Narrow(in Rect box)
    {
        var before = clip;
        float x0 = box.X * m11 + m31, x1 = box.Right * m11 + m31, y0 = box.Y * m22 + m32, y1 = box.Bottom * m22 + m32;
        var screen = new Rect(MathF.Min(x0, x1), MathF.Min(y0, y1), MathF.Abs(x1 - x0), MathF.Abs(y1 - y0));
        if (upright) Clip = new(before is { } b ? screen.Intersect(b.Box) : screen);
        return before;
    }

    /// <summary>Draws what the clip leaves of a quad. Soft edges are strips of their own,
    /// since a corner's opacity spreads evenly over its quad.</summary>
    void Cut(int texture, ReadOnlySpan<QuadCorner> quad)
    {
        var c = clip!.Value;
        var box = c.Box;
        float left = float.MaxValue, top = float.MaxValue, right = float.MinValue, bottom = float.MinValue;
        Span<Point> whole = stackalloc Point[MostCorners], part = stackalloc Point[MostCorners],
            spare = stackalloc Point[MostCorners];
        for (int i = 0; i < 4; i++)
        {
            var q = quad[i];
            whole[i] = new(new(q.X, q.Y), new(q.U, q.V),
                new(q.Tint & 255, q.Tint >> 8 & 255, q.Tint >> 16 & 255, q.Tint >> 24));
            left = MathF.Min(left, q.X); right = MathF.Max(right, q.X);
            top = MathF.Min(top, q.Y); bottom = MathF.Max(bottom, q.Y);
        }
        if (right <= box.X || left >= box.Right || bottom <= box.Y || top >= box.Bottom) return;
        Span<float> xs = [box.X, clipInside.X, clipInside.Right, box.Right],
            ys = [box.Y, clipInside.Y, clipInside.Bottom, box.Bottom];
        for (int j = 0; j < 3; j++)
        {
            if (ys[j + 1] <= ys[j] || ys[j + 1] <= top || ys[j] >= bottom) continue;
            for (int i = 0; i < 3; i++)
            {
                if (xs[i + 1] <= xs[i] || xs[i + 1] <= left || xs[i] >= right) continue;
                int n = Keep(whole[..4], spare, new(1, 0), xs[i]);
                n = Keep(spare[..n], part, new(-1, 0), -xs[i + 1]);
                n = Keep(part[..n], spare, new(0, 1), ys[j]);
                n = Keep(spare[..n], part, new(0, -1), -ys[j + 1]);
                for (int k = 1; k + 1 < n; k += 2)
                {
                    var q = Next(texture);
                    q[0] = Corner(part[0], c);
                    q[1] = Corner(part[k], c);
                    q[2] = Corner(part[k + 1], c);
                    q[3] = Corner(part[Math.Min(k + 2, n - 1)], c);
                }
            }
        }
    }

    /// <summary>The part of a polygon whose places reach at least so far in a direction.</summary>
    static int Keep(ReadOnlySpan<Point> from, Span<Point> to, Vector2 direction, float least)
    {
        int n = 0;
        for (int i = 0; i < from.Length; i++)
        {
            ref readonly var a = ref from[i];
            ref readonly var b = ref from[(i + 1) % from.Length];
            float da = Vector2.Dot(a.Place, direction) - least, db = Vector2.Dot(b.Place, direction) - least;
            if (da >= 0) to[n++] = a;
            if (da >= 0 != db >= 0) to[n++] = Point.Between(a, b, da / (da - db));
        }
        return n;
    }

    static QuadCorner Corner(in Point p, in ClipBox c)
    {
        float share = 1;
        if (c.SoftX > 0) share *= Math.Clamp(MathF.Min(p.Place.X - c.Box.X, c.Box.Right - p.Place.X) / c.SoftX, 0, 1);
        if (c.SoftY > 0) share *= Math.Clamp(MathF.Min(p.Place.Y - c.Box.Y, c.Box.Bottom - p.Place.Y) / c.SoftY, 0, 1);
        var t = p.Tint * share + new Vector4(0.5f);
        return new()
        {
            X = p.Place.X, Y = p.Place.Y, U = p.Texture.X, V = p.Texture.Y,
            Tint = (uint)t.X | (uint)t.Y << 8 | (uint)t.Z << 16 | (uint)t.W << 24
        };
    }
}
