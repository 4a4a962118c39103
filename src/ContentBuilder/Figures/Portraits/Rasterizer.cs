using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>The light of a picture: what it does to lit and shaded sides, and the rim from behind.</summary>
public sealed record Glow
{
    public Vector3 Sun = Vector3.One, Shade = Vector3.One, Rim = new(.20f, .19f, .13f);
}

/// <summary>A picture with alpha: red, green, blue and alpha from the top, colours multiplied by alpha.</summary>
public sealed record FigurePicture(int Width, int Height, byte[] Pixels);

/// <summary>Draws figures without a graphics card, in the game's own manner: toon light,
/// coloured ink. The same input gives the same pixels everywhere.</summary>
public sealed class Rasterizer
{
    static readonly Vector3 key = Vector3.Normalize(new(-.55f, .75f, .62f));

    readonly int width, height, wide, high, fine;
    readonly Vector3 eye;
    readonly Matrix4x4 view;
    readonly Glow light;
    readonly float ink;
    readonly Vector3[] colors;
    readonly float[] depths;

    struct Corner { public Vector3 Screen, World, Normal; public uint Color, Material; }

    /// <summary>Ink: the outline's width against the game's. Each pixel is the mean of fine by fine samples;
    /// large pictures do with fewer.</summary>
    public Rasterizer(int width, int height, Viewpoint from, Glow? light = null, float ink = 1)
    {
        fine = width * height > 250_000 ? 2 : 3;
        this.width = width;
        this.height = height;
        wide = width * fine;
        high = height * fine;
        eye = from.Eye;
        view = from.Matrix(width / (float)height);
        this.light = light ?? new();
        this.ink = ink;
        colors = new Vector3[wide * high]; depths = new float[wide * high];
    }

    public void Draw(Actor actor)
    {
        var mesh = actor.Model.Mesh.NearData;
        var corners = new Corner[mesh.Vertices.Count];
        for (int i = 0; i < corners.Length; i++) corners[i] = Bend(mesh.Vertices[i], actor.Bones, 0);
        Faces(mesh, corners, actor.Mirrored,
            (in Corner a, in Corner b, in Corner c, float u, float v) => Shade(a, b, c, u, v, actor.Flash));
        for (int i = 0; i < corners.Length; i++) corners[i] = Bend(mesh.Vertices[i], actor.Bones, .0019f * ink);
        Faces(mesh, corners, !actor.Mirrored,
            (in Corner a, in Corner b, in Corner c, float u, float v) => Rgb(a.Color) * new Vector3(.30f, .22f, .34f)
                + new Vector3(.02f, .01f, .05f),
            hull: true);
    }

    Corner Bend(in Vertex v, Vector4[] bones, float grow)
    {
        int a = (int)(v.Skin & 255) * 3, b = (int)(v.Skin >> 8 & 255) * 3; float w = (v.Skin >> 16 & 255) / 255f;
        Vector4 x = Vector4.Lerp(bones[a], bones[b], w), y = Vector4.Lerp(bones[a + 1], bones[b + 1], w),
            z = Vector4.Lerp(bones[a + 2], bones[b + 2], w);
        var p = new Vector4(v.Pos, 1);
        var at = new Vector3(Vector4.Dot(x, p), Vector4.Dot(y, p), Vector4.Dot(z, p));
        var n = new Vector4(grow > 0 ? Rgb(v.Hull) * 2 - Vector3.One : v.Normal, 0);
        var normal = new Vector3(Vector4.Dot(x, n), Vector4.Dot(y, n), Vector4.Dot(z, n));
        if (normal.LengthSquared() > 1e-12f) normal = Vector3.Normalize(normal);
        if (grow > 0) at += normal * (v.Material >> 16 & 255) / 255f * grow * Vector3.Distance(at, eye);
        var s = Vector4.Transform(at, view);
        return new()
        {
            World = at, Normal = normal, Color = v.Color, Material = v.Material,
            Screen = s.W < .1f ? default : new((s.X / s.W * .5f + .5f) * wide, (.5f - s.Y / s.W * .5f) * high, 1 / s.W)
        };
    }

    delegate Vector3 Paint(in Corner a, in Corner b, in Corner c, float u, float v);

    /// <summary>Fills the faces that look to the eye, or away from it when flipped.</summary>
    void Faces(MeshData mesh, Corner[] corners, bool flipped, Paint paint, bool hull = false)
    {
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            ref readonly Corner a = ref corners[mesh.Indices[i]], b = ref corners[mesh.Indices[i + 1]],
                c = ref corners[mesh.Indices[i + 2]];
            if (hull && Math.Max(a.Material >> 16 & 255,
                Math.Max(b.Material >> 16 & 255, c.Material >> 16 & 255)) <= 20)
                continue;
            Vector3 p = a.Screen, q = b.Screen - p, r = c.Screen - p;
            if (p.Z <= 0 || b.Screen.Z <= 0 || c.Screen.Z <= 0) continue;
            float area = q.X * r.Y - r.X * q.Y;
            if (area > 0 != flipped || MathF.Abs(area) < 1e-9f) continue;
            int top = Math.Max(0, (int)MathF.Ceiling(p.Y + MathF.Min(0, MathF.Min(q.Y, r.Y)) - .5f)),
                bottom = Math.Min(high - 1, (int)MathF.Floor(p.Y + MathF.Max(0, MathF.Max(q.Y, r.Y)) - .5f));
            int left = Math.Max(0, (int)MathF.Ceiling(p.X + MathF.Min(0, MathF.Min(q.X, r.X)) - .5f)),
                right = Math.Min(wide - 1, (int)MathF.Floor(p.X + MathF.Max(0, MathF.Max(q.X, r.X)) - .5f));
            for (int y = top; y <= bottom; y++)
                for (int x = left; x <= right; x++)
                {
                    float px = x + .5f - p.X, py = y + .5f - p.Y, u = (px * r.Y - r.X * py) / area,
                        v = (q.X * py - px * q.Y) / area;
                    if (u < 0 || v < 0 || u + v > 1) continue;
                    float depth = p.Z + q.Z * u + r.Z * v;
                    int at = y * wide + x;
                    if (depth > depths[at]) (depths[at], colors[at]) = (depth, paint(a, b, c, u, v));
                }
        }
    }

    static Vector3 Rgb(uint c) => new Vector3(c & 255, c >> 8 & 255, c >> 16 & 255) / 255;
    static float Cut(float from, float width, float v) => Math.Clamp((v - from) / width, 0, 1);

    /// <summary>What the game's shader does in plain light, worked out at every point.</summary>
    Vector3 Shade(in Corner a, in Corner b, in Corner c, float u, float v, Vector4 flash)
    {
        float w = 1 - u - v;
        float Mix(uint x, uint y, uint z, int shift) =>
            ((x >> shift & 255) * w + (y >> shift & 255) * u + (z >> shift & 255) * v) / 255;
        Vector3 p = a.World * w + b.World * u + c.World * v,
            n = Vector3.Normalize(a.Normal * w + b.Normal * u + c.Normal * v), toEye = Vector3.Normalize(eye - p);
        var color = Rgb(a.Color) * w + Rgb(b.Color) * u + Rgb(c.Color) * v;
        float ao = Mix(a.Color, b.Color, c.Color, 24), gloss = Mix(a.Material, b.Material, c.Material, 0),
            glow = Mix(a.Material, b.Material, c.Material, 8);
        float d = (Vector3.Dot(n, key) * .5f + .5f) * (.60f + .40f * ao), facing = Vector3.Dot(n, toEye);
        float edge = (1 - MathF.Max(facing, 0)) * Math.Clamp(n.Y * .5f + n.X * .6f + .55f, 0, 1) * (.5f + .5f * ao);
        float mirror = 2 * facing * n.Y - toEye.Y, shine = MathF.Max(Vector3.Dot(n, Vector3.Normalize(key + toEye)), 0);
        float lit = Cut(.53f, .05f, d), half = Cut(.26f, .10f, d);
        // skin stays warm in the shade
        var cool = Vector3.Lerp(new(.70f, .62f, .82f), new(.96f, .72f, .70f), MathF.Min(glow * 3, 1));
        var o = Vector3.Lerp(color * Vector3.Lerp(new(.42f, .36f, .58f), cool, half), color * (.90f + .12f * d), lit);
        var metal = color * Vector3.Lerp(new(.46f, .50f, .74f), new(1.06f, 1.06f, 1.05f),
            Cut(.02f, .12f, mirror)) * (1 - .26f * Cut(.50f, .10f, mirror))
            + new Vector3(.10f, .07f, .03f) * Cut(.35f, .1f, -mirror);
        o = Vector3.Lerp(o, metal * (.62f + .38f * lit), gloss * .85f);
        o += new Vector3(.45f, .43f, .38f) * Cut(.93f, .03f, shine) * gloss;
        o *= (.66f + .34f * ao) * float.Lerp(.80f, 1, Math.Clamp(p.Y * .8f + .2f, 0, 1)) * Vector3.Lerp(light.Shade,
            light.Sun, lit);
        o += (light.Rim + color * .30f) * Cut(.40f, .22f, edge);
        o = Vector3.Lerp(o, color * 1.12f, glow);
        return Vector3.Lerp(o, flash.AsVector3(), flash.W);
    }

    /// <summary>The finished picture; what no figure covers is clear.</summary>
    public FigurePicture Finish()
    {
        var pixels = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                var sum = Vector4.Zero;
                for (int k = 0; k < fine * fine; k++)
                {
                    int at = (y * fine + k / fine) * wide + x * fine + k % fine;
                    if (depths[at] > 0) sum += new Vector4(Vector3.Clamp(colors[at], Vector3.Zero, Vector3.One), 1);
                }
                sum = sum * (255f / (fine * fine)) + new Vector4(.5f);
                int i = (y * width + x) * 4;
                for (int part = 0; part < 4; part++) pixels[i + part] = (byte)sum[part];
            }
        return new(width, height, pixels);
    }
}
