using System.Numerics;

namespace Brightmere.Engine;

/// <summary>A small convex body that is lit, outlined and sorted by the processor,
/// so it joins the effects' one draw.</summary>
public sealed class Solid
{
    readonly Vector3[] points;
    readonly (int a, int b, int c, int d)[] faces;
    readonly Vector3[] moved;
    static readonly Vector3 sun = Vector3.Normalize(new(-.55f, .75f, .62f));

    /// <summary>Rings of a turned body from its foot at 0 to its top at 1, as radius and height.</summary>
    Solid(int sides, float rough, params (float r, float y)[] rings)
    {
        var random = new Random(5);
        points = new Vector3[rings.Length * sides]; moved = new Vector3[points.Length];
        for (int k = 0; k < rings.Length; k++)
            for (int s = 0; s < sides; s++)
            {
                float a = s * MathF.Tau / sides + k * rough, r = rings[k].r * (1 + (random.NextSingle() - .5f) * rough);
                points[k * sides + s] = new(MathF.Cos(a) * r, rings[k].y, MathF.Sin(a) * r);
            }
        var list = new List<(int, int, int, int)>();
        for (int k = 0; k + 1 < rings.Length; k++)
            for (int s = 0; s < sides; s++)
            {
                int n = (s + 1) % sides;
                list.Add((k * sides + s, (k + 1) * sides + s, (k + 1) * sides + n, k * sides + n));
            }
        faces = [.. list];
    }

    public static readonly Solid Crystal = new(5, .12f, (.02f, 0), (.20f, .10f), (.24f, .55f), (.01f, 1));
    public static readonly Solid Rock = new(6, .35f, (.02f, 0), (.42f, .22f), (.46f, .62f), (.02f, 1));
    public static readonly Solid Ball = new(9, 0, (.02f, 0), (.30f, .08f),
        (.48f, .32f), (.48f, .68f), (.30f, .92f), (.02f, 1));

    /// <summary>Stands the body on a point along an axis. Tint is its own colour,
    /// top the colour of its upper end.</summary>
    public void Draw(EffectCanvas canvas, Vector3 foot, Vector3 axis, float length, float width,
        Vector4 tint, Vector4 top, float turn)
    {
        var y = Vector3.Normalize(axis);
        var x = Vector3.Normalize(Vector3.Cross(y, MathF.Abs(y.Z) < .9f ? Vector3.UnitZ : Vector3.UnitX));
        var z = Vector3.Cross(x, y);
        (float s, float c) = MathF.SinCos(turn);
        (x, z) = (x * c + z * s, z * c - x * s);
        var middle = foot + y * length * .5f;
        for (int i = 0; i < points.Length; i++)
            moved[i] = foot + x * points[i].X * width + y * points[i].Y * length + z * points[i].Z * width;
        float line = MathF.Min(.0030f * Vector3.Distance(middle, canvas.Eye), width * .09f);
        var ink = new Vector4(tint.X * .28f, tint.Y * .24f, tint.Z * .36f, tint.W);
        // the far side, blown up a little, leaves the outline
        foreach (var (a, b, d, e) in faces)
        {
            var n = Normal(a, b, d, e);
            if (Vector3.Dot(n, canvas.Eye - moved[a]) > 0) continue;
            canvas.Face(Out(a), Out(b), Out(d), Out(e), ink, ink);
        }
        foreach (var (a, b, d, e) in faces)
        {
            var n = Normal(a, b, d, e);
            if (Vector3.Dot(n, canvas.Eye - moved[a]) <= 0) continue;
            float light = Vector3.Dot(n, sun), tone = light > .45f ? 1.12f : light > .0f ? .86f : .60f;
            Vector4 low = Vector4.Lerp(tint, top, points[a].Y), high = Vector4.Lerp(tint, top, points[b].Y);
            canvas.Face(moved[a], moved[e], moved[d], moved[b], Shade(low, tone), Shade(high, tone));
        }
        Vector3 Out(int i) => moved[i] + Vector3.Normalize(moved[i] - middle) * line;
    }

    static Vector4 Shade(Vector4 c, float tone) =>
        new(c.X * tone, c.Y * (tone * .9f + .1f), c.Z * (tone * .7f + .3f), c.W);

    Vector3 Normal(int a, int b, int c, int d)
    {
        var n = Vector3.Cross(moved[c] - moved[a], moved[d] - moved[b]);
        return n.LengthSquared() > 1e-14f ? Vector3.Normalize(n) : Vector3.UnitY;
    }
}
