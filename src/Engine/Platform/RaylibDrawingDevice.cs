/*
 * Turns quads given in pixels into draw calls, and manages the textures they use. DrawQuads sets
 * the drawing state, sends the corners through one reused buffer in parts, and then sets the state
 * for whatever draws next. Keep directs drawing into an offscreen picture, and ShowKept ends that
 * and draws the picture over the whole window, so Keep has to come first. Texture ids travel as
 * int here and are cast back to uint for the graphics library.
 */
using System.Numerics;
using Raylib_cs;

namespace Brightmere.Engine;

/// <summary>Draws the canvas's quads into the window or the picture target in use. Needs an open window.</summary>
public sealed unsafe class RaylibDrawingDevice : IDrawingDevice
{
    /// <summary>
    /// Pixels count from the top left and the screen from -1 to 1 upwards, so y is turned over. On
    /// a screen 800 wide, x = 200 gives 200 * 2 / 800 - 1 = -0.5.
    /// </summary>
    const string VertexShader = """
        #version 330
        layout(location = 0) in vec2 place;
        layout(location = 1) in vec2 texturePlace;
        layout(location = 2) in vec4 colour;
        uniform vec4 screen;
        out vec2 at;
        out vec4 tint;
        void main() {
            at = texturePlace;
            tint = colour;
            gl_Position = vec4(place.x * 2.0 / screen.x - 1.0, 1.0 - place.y * 2.0 / screen.y, 0.0, 1.0);
        }
        """, FragmentShader = """
        #version 330
        in vec2 at;
        in vec4 tint;
        uniform sampler2D picture;
        out vec4 result;
        // a little sharper than usual: a picture that is hardly shrunk keeps its own pixels
        void main() { result = texture(picture, at, -0.5) * tint; }
        """;

    // as many as 16-bit indices reach
    readonly QuadBuffer<QuadCorner> buffer = new(16384, (2, false), (2, false), (4, true));
    /// <summary>The whole of the window and of the kept picture, whose rows count upwards.</summary>
    static readonly QuadCorner[] all =
    [
        new() { V = 1, Tint = uint.MaxValue }, new() { Y = 1, Tint = uint.MaxValue },
        new() { X = 1, Y = 1, U = 1, Tint = uint.MaxValue }, new() { X = 1, U = 1, V = 1, Tint = uint.MaxValue }
    ];
    /// <summary>
    /// Null until the first Keep; owned here and replaced when the size changes.
    /// </summary>
    PictureTarget? kept;
    readonly ShaderProgram shader = new(VertexShader, FragmentShader);

    /// <summary>Whole pictures get smaller copies, so that they are smooth at any size; what is filled bit by bit
    /// doesn't.</summary>
    public int CreateTexture(int width, int height, ReadOnlySpan<byte> pixels) =>
        (int)Gpu.LoadTexture(pixels, width, height, mips: pixels.Length > 0);

    public void UpdateTexture(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        // The upload below takes a bare pointer without a length, so too short a span would let
        // the driver read past its end.
        if (!Gpu.Fits(pixels, width, height))
            throw new InvalidDataException($"{pixels.Length} bytes make no picture of {width} x {height}");
        fixed (byte* p = pixels)
            Rlgl.UpdateTexture((uint)texture, x, y, width, height, PixelFormat.UncompressedR8G8B8A8, p);
    }

    public void DeleteTexture(int texture) => Gpu.UnloadTexture((uint)texture);

    public int TimesPainted(int texture) => Gpu.TimesPainted((uint)texture);
    public bool IsSlow => Gpu.IsSlow;

    public void Keep(int width, int height)
    {
        if (kept is null || kept.Width != width || kept.Height != height)
        {
            kept?.Unload();
            kept = new(width, height, sharp: true);
        }
        Gpu.Begin();
        kept.Begin();
    }

    public void ShowKept()
    {
        Gpu.End();
        // The corners in all run from 0 to 1, so a screen of one by one stretches them over
        // everything. Opaque, because the picture replaces what is there.
        DrawQuads((int)kept!.Texture, all, Vector2.One, opaque: true);
    }

    public void DrawQuads(int texture, ReadOnlySpan<QuadCorner> corners, Vector2 screen, bool opaque)
    {
        Gpu.Begin();
        Gpu.Depth(false, false);
        Gpu.Hide(Hidden.None);
        Gpu.Blend(opaque ? Blending.None : Blending.Premultiplied);
        shader.Use().Set("screen", new Vector4(screen, 0, 0)).Texture("picture", 0, (uint)texture);
        // The indices reach 16384 quads, so more go in several parts: 40000 quads are drawn as
        // 16384, 16384 and 7232. Corners must come in fours, and an empty span draws nothing.
        while (corners.Length > 0)
        {
            var part = corners[..Math.Min(corners.Length, buffer.Max * 4)];
            buffer.Fill(part);
            buffer.Draw(part.Length / 4);
            corners = corners[part.Length..];
        }
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Gpu.Hide(Hidden.Back);
        Gpu.Depth(false);
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }
}
