/*
 * Draws the moving air of a place as textured quads: light shafts, halos, and the motes that the
 * place's list of airs describes. Render rebuilds the batch on each call: it sets count to 0, Quad
 * appends four corners at a time, and the buffer is filled and drawn once at the end. Motes get
 * their positions from hashes, the time and the eye, so equal arguments give an equal picture.
 * Shader and atlas are shared by all instances.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brightmere.Engine;

/// <summary>Motes, leaves, embers, halos and light shafts. Each place is a function of time,
/// so nothing is kept or allocated.</summary>
public sealed class Drift
{
    /// <summary>
    /// Field order and sizes must match the attributes given to the buffer: 3 floats, 2 floats, 4
    /// bytes.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    struct Corner { public Vector3 Pos; public Vector2 Uv; public uint Color; }
    /// <summary>The picture of all motes, side by side.</summary>
    public const int AtlasWidth = 512, AtlasHeight = 128;
    const int Max = 700;
    static readonly ShaderProgram program = new(Shaders.EffectVertex, Shaders.EffectFragment);
    static uint atlas;
    readonly QuadBuffer<Corner> buffer = new(Max, (3, false), (2, false), (4, true));
    readonly Corner[] corners;
    readonly PlaceData stage;
    readonly Light light;
    readonly (Vector3 at, float size, Vector3 color)[] halos;
    int count;

    public Drift(PlaceData stage, Light light)
    {
        (this.stage, this.light) = (stage, light);
        halos = [.. stage.Halos.Select(h => (h.At, h.Size, Picture.Rgb(h.Color)))];
        // The first instance loads the picture; later ones reuse it, as Unload gives back only the
        // buffer.
        if (atlas == 0) atlas = Gpu.LoadTexture(Painting.Load("Effects/motes"), AtlasWidth, AtlasHeight);
        corners = buffer.Corners;
    }

    public void Unload() => buffer.Unload();

    public void Render(in Matrix4x4 view, Vector3 eye, Vector3 right, Vector3 up, float time)
    {
        count = 0;
        var shaft = light.Shafts;
        if (shaft != default)
            for (int i = 0; i < 4; i++) // light shafts stand in the world
            {
                // Shafts hold still until the eye crosses a multiple of 9: with eye.X at 20 they
                // stand at 9, 16.3, 23.6 and 30.9.
                float x = MathF.Floor(eye.X / 9) * 9 - 9 + i * 7.3f;
                Vector3 top = new(x - 2.6f, 7.5f, -4.2f), foot = new(x + 1.6f, -.2f, -3.6f),
                    w = new(.8f + i % 2 * .5f, 0, 0);
                Quad(Mote.Shaft, top - w * .6f, top + w * .6f, foot + w * 1.5f, foot - w * 1.5f, shaft);
            }
        foreach (var (at, size, color) in halos)
        {
            if (MathF.Abs(at.X - eye.X) > 9) continue;
            float s = size * (.94f + .06f * MathF.Sin(time * 5 + at.X * 9) * MathF.Sin(time * 3.1f + at.Z));
            Quad(Mote.Glow, at + (up - right) * s, at + (up + right) * s, at + (right - up) * s, at - (right + up) * s,
                new(color * .55f * light.Lamps, 0));
        }
        // Blow reads five seeds in a row, so steps of 57 keep two airs from sharing them.
        for (int k = 0; k < stage.Air.Length; k++) Blow(stage.Air[k], k * 57, eye, right, up, time);
        if (count == 0) return;
        buffer.Fill(count);
        program.Use().Set("uView", view).Texture("uMap", 0, atlas);
        buffer.Draw(count);
    }

    void Blow(Air air, int seed, Vector3 eye, Vector3 right, Vector3 up, float time)
    {
        const float wide = 17, deep = 8;
        float high = air.High - air.Low;
        for (int i = 0; i < air.Count; i++)
        {
            float a = Hash(i, seed), b = Hash(i, seed + 1), c = Hash(i, seed + 2), pace = .7f + .6f * Hash(i, seed + 3),
                wave = time * (.6f + a) + b * 20;
            // the air wraps round the camera
            float x = Wrap(a * wide + air.Wind.X * pace * time - eye.X, wide) - wide / 2 + eye.X,
                y = air.Low + Wrap(b * high + air.Wind.Y * pace * time, high), z = c * deep - 5.2f;
            // 0 at the floor and ceiling of the layer, 1 halfway. Motes fade out there, which
            // hides their jump when y wraps. High must lie above Low, since both this and Wrap
            // divide by the difference.
            float edge = MathF.Sin(MathF.PI * (y - air.Low) / high);
            var p = new Vector3(x + MathF.Sin(wave) * air.Sway, y + MathF.Sin(wave * 1.3f + 2) * air.Sway * .5f, z);
            float size = air.Size * (.6f + .8f * Hash(i, seed + 4)) * .5f, fade = MathF.Min(1, edge * 2.5f);
            if (air.Kind == Mote.Firefly) fade *= MathF.Max(0, MathF.Sin(time * (1.2f + a) + c * 20)) * .8f + .25f;
            var color = Picture.Rgb(air.Other != 0 && i % 2 == 1 ? air.Other : air.Color);
            Vector3 u = right, v = up;
            if (air.Kind == Mote.Leaf)
            {
                (float s, float k) = MathF.SinCos(wave * 1.7f);
                u = right * k + up * s;
                v = (up * k - right * s) * (.35f + .65f * MathF.Abs(MathF.Sin(wave * 2.3f)));
            }
            if (air.Kind == Mote.Wisp)
            {
                // The streak lies along the wind, and the cross product turns its broad side to
                // the eye.
                u = Vector3.Normalize(air.Wind + new Vector3(0, MathF.Sin(wave) * .15f, 0));
                v = Vector3.Normalize(Vector3.Cross(u, eye - p)) * .12f;
            }
            u *= size; v *= size;
            // The atlas has four cells and Firefly is number 4, so it borrows the cell of Glow.
            Quad(air.Kind == Mote.Firefly ? Mote.Glow : air.Kind, p - u + v, p + u + v, p + u - v, p - u - v,
                new Vector4(color, air.Cover) * fade);
        }
    }

    /// <summary>
    /// Floor instead of % keeps negative values in range: Wrap(-3, 17) is 14.
    /// </summary>
    static float Wrap(float v, float size) => v - MathF.Floor(v / size) * size;
    static float Hash(int i, int seed)
    {
        // The products are meant to overflow and wrap; the low 16 bits give a number from 0 to
        // just below 1.
        uint h = (uint)(i * 374761393 + seed * 668265263);
        h = (h ^ h >> 13) * 1274126177;
        return ((h ^ h >> 16) & 0xffff) / 65536f;
    }

    void Quad(Mote cell, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector4 color)
    {
        // Quads beyond Max are dropped, so the airs, which come last, lose theirs first.
        if (count >= Max) return;
        uint k = MeshData.Pack(color.X, color.Y, color.Z, color.W);
        // A cell is a quarter of the atlas wide. Wisp, number 2, spans .504 to .746: the inset of
        // about two pixels keeps neighbours from bleeding in.
        int i = count++ * 4; float u = (int)cell * .25f;
        corners[i] = new() { Pos = a, Uv = new(u + .004f, .02f), Color = k };
        corners[i + 1] = new() { Pos = b, Uv = new(u + .246f, .02f), Color = k };
        corners[i + 2] = new() { Pos = c, Uv = new(u + .246f, .98f), Color = k };
        corners[i + 3] = new() { Pos = d, Uv = new(u + .004f, .98f), Color = k };
    }
}
