/*
 * Gathers the effect quads of a frame in one corner array and draws them with a single shader and
 * atlas texture. Begin must come first, since it empties the array and stores the eye that the
 * ground correction needs. Sprite, Quad and Face then append four corners for each quad, and Draw
 * sends what has been gathered. Quads is both the count and the next free place. At Max, further
 * quads are dropped silently, so what is added last is what goes missing.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brightmere.Engine;

/// <summary>Collects all effects of a frame as quads and draws them in one call.</summary>
public sealed class EffectCanvas
{
    /// <summary>
    /// The order and types of these fields must match the list given to the buffer below: three
    /// floats, two floats, then two packed uints of four parts each.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    struct Corner { public Vector3 Pos; public Vector2 Uv; public uint Tint, Wear; }

    const int Max = 6000;
    readonly QuadBuffer<Corner> buffer = new(Max, (3, false), (2, false), (4, true), (4, true));
    readonly Corner[] corners;
    readonly uint atlas = EffectAtlas.Texture;
    readonly ShaderProgram program = new(EffectShader.Vertex, EffectShader.Fragment);

    public int Quads { get; private set; }
    public Vector3 Eye, Right, Up;

    public EffectCanvas() => corners = buffer.Corners;

    public void Begin(Vector3 eye, Vector3 right, Vector3 up)
    {
        Eye = eye;
        Right = right;
        Up = up;
        Quads = 0;
    }

    public void Draw(in Matrix4x4 view)
    {
        if (Quads == 0) return;
        buffer.Fill(Quads);
        program.Use().Set("uView", view).Texture("uMap", 0, atlas);
        buffer.Draw(Quads);
    }

    /// <summary>The area of all quads, in pictures.</summary>
    public float Filled(in Matrix4x4 view)
    {
        float sum = 0;
        Span<Vector2> at = stackalloc Vector2[4];
        for (int i = 0; i < Quads; i++)
        {
            for (int k = 0; k < 4; k++)
            {
                var p = Vector4.Transform(corners[i * 4 + k].Pos, view);
                // Clamping to the picture's edges leaves out what lies outside; for a quad that
                // crosses an edge the result is only near the true area.
                at[k] = Vector2.Clamp(new(p.X / p.W, p.Y / p.W), -Vector2.One, Vector2.One);
            }
            Vector2 a = at[2] - at[0], b = at[3] - at[1];
            // Half the cross product of the diagonals is the area, and the picture measures 2 by
            // 2, so the divisor is 2 * 4. A quad that fills it has diagonals (2, -2) and (-2, -2):
            // |-4 - 4| / 8 = 1.
            sum += MathF.Abs(a.X * b.Y - a.Y * b.X) / 8;
        }
        return sum;
    }

    /// <summary>A whole shape about a centre; x and y are its half axes.</summary>
    public void Sprite(Shape shape, Vector3 at, Vector3 x, Vector3 y, Vector4 tint, float wear = 0)
    {
        // filling empty pixels is what costs most: cut each shape as tight as a few corners allow
        switch (shape)
        {
            case Shape.Burst: Star(8, -.1f, .40f); return;
            case Shape.Splinter: Star(13, MathF.PI / 13, .34f); return;
            case Shape.Ring: Hoop(12, .77f); return;
            case Shape.Rays: Beams(); return;
            case Shape.Glow or Shape.Puff or Shape.Shadow or Shape.Fill or Shape.Runes or Shape.Danger or Shape.Shell
                or Shape.Crack or Shape.Bubble or Shape.Spiral or Shape.Lotus:
                Disc(); return;
        }
        if (shape == Shape.Aura)
        {
            // A trapezoid, narrow at the top, stands on a rectangle; they meet at -.2 without
            // overlap, so no pixel is filled twice.
            Kite(new(-.28f, 1), new(.32f, 1), new(1, -.2f), new(-1, -.2f));
            Kite(new(-1, -.2f), new(1, -.2f), new(1, -1), new(-1, -1));
            return;
        }
        float w = shape switch
        {
            Shape.Flame => .66f,
            Shape.Shard or Shape.Zap => .50f,
            Shape.Feather => .56f,
            Shape.Comet => .62f,
            Shape.Drop => .68f,
            Shape.Arrow => .28f,
            Shape.Lance => .24f,
            Shape.Nut => .78f,
            Shape.Cut => .16f,
            Shape.Sword => .48f,
            Shape.Gate => .74f,
            Shape.Hand => .60f,
            _ => 1
        };
        // The quad and its u range narrow by the same share, so the picture is cropped and not
        // squeezed: .66 for a flame gives u from .17 to .83. The cases above must return before
        // this, because the local functions read the same x.
        x *= w;
        Quad(shape, at - x + y, at + x + y, at + x - y, at - x - y, tint, tint, wear,
            .5f - w * .5f, .5f + w * .5f, 0, 1);

        void Star(int points, float first, float foot)
        {
            // Each point is one kite: centre, foot, tip, foot. Neighbours share a foot, so 8
            // points close up with 8 quads.
            float half = MathF.PI / points;
            for (int i = 0; i < points; i++)
            {
                float a = first + i * half * 2;
                Kite(default, On(a - half, foot), On(a, 1), On(a + half, foot));
            }
        }
        void Hoop(int sides, float inner)
        {
            // The outer corners lie beyond 1 so that the middles of the straight sides still touch
            // the unit circle: with 12 sides, 1 / cos 15° = 1.035.
            float step = MathF.Tau / sides, outer = 1 / MathF.Cos(step / 2);
            for (int i = 0; i < sides; i++)
                Kite(On(i * step, inner), On(i * step, outer), On((i + 1) * step, outer), On((i + 1) * step, inner));
        }
        void Beams()
        {
            for (int i = 0; i < EffectAtlas.Rays.Length; i++)
            {
                var (a, half, far) = EffectAtlas.Rays[i];
                Kite(default, On(a - half, far), On(a, far), On(a + half, far));
            }
        }
        void Disc()
        {
            // k is tan 22.5°, which gives an octagon of equal sides: an area of 3.31 instead of
            // the square's 4, for three quads.
            const float e = 1, k = .4142f; // a square without its corners
            Kite(new(-k, e), new(k, e), new(e, k), new(-e, k));
            Kite(new(-e, k), new(e, k), new(e, -k), new(-e, -k));
            Kite(new(-e, -k), new(e, -k), new(k, -e), new(-k, -e));
        }
        static Vector2 On(float a, float r) { (float s, float c) = MathF.SinCos(a); return new(c * r, s * r); }
        void Kite(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
        {
            if (Quads >= Max) return;
            uint t = MeshData.Pack(tint.X, tint.Y, tint.Z, tint.W), l = MeshData.Pack(wear, 0, 0, 0);
            int i = Quads++ * 4;
            // Put keeps the place in the picture within 0 to 1 even where the position goes beyond
            // it, as Hoop's outer corners do.
            Put(i, a); Put(i + 1, b); Put(i + 2, c); Put(i + 3, d);
            void Put(int i, Vector2 p) =>
                corners[i] = new()
                {
                    Pos = Above(at + x * p.X + y * p.Y), Tint = t, Wear = l,
                    Uv = EffectAtlas.Uv(shape, .5f + Math.Clamp(p.X, -1, 1) * .5f, .5f - Math.Clamp(p.Y, -1, 1) * .5f)
                };
        }
    }

    /// <summary>Corners clockwise from the upper left; the left pair and the right pair may differ in tint.</summary>
    public void Quad(Shape shape, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector4 left, Vector4 right, float wear,
        float u0, float u1, float v0, float v1)
    {
        if (Quads >= Max) return;
        uint l = MeshData.Pack(left.X, left.Y, left.Z, left.W), r = MeshData.Pack(right.X, right.Y, right.Z, right.W),
            w = MeshData.Pack(wear, 0, 0, 0);
        int i = Quads++ * 4;
        // Above scales the way from the eye: with the eye at 2.02 and a corner at -.48 it keeps 2
        // / 2.5 = .8 of it, which ends at .02. Its guards hold the divisor over .08.
        corners[i] = new() { Pos = Above(a), Uv = EffectAtlas.Uv(shape, u0, v0), Tint = l, Wear = w };
        corners[i + 1] = new() { Pos = Above(b), Uv = EffectAtlas.Uv(shape, u1, v0), Tint = r, Wear = w };
        corners[i + 2] = new() { Pos = Above(c), Uv = EffectAtlas.Uv(shape, u1, v1), Tint = r, Wear = w };
        corners[i + 3] = new() { Pos = Above(d), Uv = EffectAtlas.Uv(shape, u0, v1), Tint = l, Wear = w };
    }

    /// <summary>A corner below the ground is pulled towards the eye until it lies on it: the same place in the picture,
    /// but not cut off.</summary>
    Vector3 Above(Vector3 p) => p.Y >= .02f || Eye.Y < .1f ? p : Eye + (p - Eye) * ((Eye.Y - .02f) / (Eye.Y - p.Y));

    /// <summary>A face with one tint for each end.</summary>
    public void Face(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector4 ab, Vector4 cd)
    {
        if (Quads >= Max) return;
        uint l = MeshData.Pack(ab.X, ab.Y, ab.Z, ab.W), r = MeshData.Pack(cd.X, cd.Y, cd.Z, cd.W);
        // One place of the plain picture serves all four corners, so only the tints show.
        // Positions are taken as given, without the ground correction, and wear stays 0.
        var uv = EffectAtlas.Uv(Shape.Plain, .5f, .5f);
        int i = Quads++ * 4;
        corners[i] = new() { Pos = a, Uv = uv, Tint = l }; corners[i + 1] = new() { Pos = b, Uv = uv, Tint = l };
        corners[i + 2] = new() { Pos = c, Uv = uv, Tint = r }; corners[i + 3] = new() { Pos = d, Uv = uv, Tint = r };
    }
}
