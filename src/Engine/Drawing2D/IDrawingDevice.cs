using System.Numerics;
using System.Runtime.InteropServices;

namespace Brightmere.Engine;

/// <summary>One corner of a textured quad; the colour is premultiplied, red in the lowest byte.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct QuadCorner
{
    public float X, Y, U, V;
    public uint Tint;
}

/// <summary>What the canvas needs of a graphics card. Tests give it a stand-in.</summary>
public interface IDrawingDevice
{
    /// <summary>Makes a texture of premultiplied RGBA bytes; empty bytes leave it undefined until
    /// it is updated.</summary>
    int CreateTexture(int width, int height, ReadOnlySpan<byte> pixels);
    void UpdateTexture(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels);
    void DeleteTexture(int texture);
    /// <summary>Draws quads of four corners each, given in units of a screen of that size.</summary>
    /// <param name="opaque">They replace what lies below; without a texture they are black.</param>
    void DrawQuads(int texture, ReadOnlySpan<QuadCorner> corners, Vector2 screen, bool opaque);
    /// <summary>Grows whenever a texture is made or a camera draws into it; texture 0 is the window.</summary>
    int TimesPainted(int texture);
    /// <summary>Every pixel costs time, so that it pays to keep the window's picture.</summary>
    bool IsSlow { get; }
    /// <summary>Lets what is drawn until ShowKept go into a picture of the window's size, where it stays.</summary>
    void Keep(int width, int height);
    /// <summary>Shows the kept picture in the window.</summary>
    void ShowKept();
}
