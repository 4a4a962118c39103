using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brightmere.Engine;

public enum Blending { None, Premultiplied }
/// <summary>Which side of a face is left out.</summary>
public enum Hidden { None, Back, Front }

/// <summary>The graphics card's state and textures.</summary>
public static unsafe class Gpu
{
    internal const int Bytes = 0x1401, Floats = 0x1406;

    [DllImport("libGL.so.1")] static extern void glFinish();

    [DllImport("libGL.so.1")] static extern void glFlush();

    [DllImport("libGL.so.1")] static extern void glGenTextures(int count, uint* ids);
    [DllImport("libGL.so.1")] static extern void glBindTexture(uint target, uint id);
    [DllImport("libGL.so.1")] static extern void glTexParameteri(uint target, uint name, int value);
    [DllImport("libGL.so.1")]
    static extern void glTexImage2D(uint target, int copy, int kept, int w, int h, int border, uint format, uint type,
        void* pixels);

    [DllImport("libGL.so.1")] static extern sbyte* glGetString(uint name);
    [DllImport("libGL.so.1")] static extern void glGetIntegerv(uint name, int* value);

    /// <summary>True when the processor draws in place of a graphics card.</summary>
    public static bool IsSlow { get; private set; }

    /// <summary>What draws, who made it and its version of OpenGL; empty without a window.</summary>
    public static string Name { get; private set; } = "";
    public static string Vendor { get; private set; } = "";
    public static string Version { get; private set; } = "";
    public static int MaxTextureSize { get; private set; }

    [DllImport("libc")] static extern int setenv(string name, string value, int overwrite);

    /// <summary>Before the window opens: a processor that draws leaves one of many cores to the game, so that the
    /// thread that hands out the work never takes the place of one that draws. Few cores must all draw.</summary>
    internal static void SpareCore()
    {
        const int many = 8;
        if (Environment.ProcessorCount >= many)
            setenv("LP_NUM_THREADS", $"{Environment.ProcessorCount - 1}", overwrite: 0);
    }

    /// <summary>Once, when the window is open.</summary>
    internal static void Look()
    {
        (Name, Vendor, Version) = (new(glGetString(0x1F01)), new(glGetString(0x1F00)), new(glGetString(0x1F02)));
        int size;
        glGetIntegerv(0x0D33, &size);
        MaxTextureSize = size;
        IsSlow = Name.Contains("llvmpipe") || Name.Contains("softpipe") || Name.Contains("SWR");
    }

    static readonly Dictionary<uint, int> painted = [];

    /// <summary>Grows whenever a texture is made or a camera draws into it; 0 is the window.</summary>
    internal static int TimesPainted(uint texture) => painted.GetValueOrDefault(texture);
    internal static void NotePainting(uint texture) => painted[texture] = TimesPainted(texture) + 1;

    static readonly ConcurrentQueue<Action> forgotten = [];
    /// <summary>For finalizers, which run on a thread of their own: gives video memory back before the
    /// next picture.</summary>
    internal static void UnloadLater(Action unload) => forgotten.Enqueue(unload);
    internal static void UnloadForgotten() { while (forgotten.TryDequeue(out var unload)) unload(); }

    /// <summary>Waits until all is drawn: only for measuring.</summary>
    public static void Finish() => glFinish();

    /// <summary>Lets a processor that draws begin with what it has got.</summary>
    public static void Flush() { if (IsSlow) glFlush(); }

    /// <summary>Call it before drawing meshes: what the 2D side has collected is drawn first.</summary>
    public static void Begin() { Rlgl.DrawRenderBatchActive(); Blend(Blending.None); }

    /// <summary>Hands the state back to 2D drawing on the screen.</summary>
    public static void End()
    {
        Rlgl.DisableFramebuffer(); Rlgl.ActiveTextureSlot(0); Rlgl.DisableVertexArray(); Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha); Rlgl.EnableColorBlend(); Rlgl.DisableDepthTest(); Rlgl.EnableDepthMask();
        Rlgl.SetCullFace(1); Rlgl.EnableBackfaceCulling();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    /// <summary>A camera draws into the window itself.</summary>
    public static void ToScreen(int width, int height)
    {
        NotePainting(0);
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, width, height);
    }

    /// <summary>Fills the target with a colour (0 to 255) and clears its depth.</summary>
    public static void Clear(byte r = 0, byte g = 0, byte b = 0, byte a = 255)
    {
        Rlgl.ClearColor(r, g, b, a);
        Rlgl.ClearScreenBuffers();
    }

    public static void Depth(bool test, bool write = true)
    {
        if (test) Rlgl.EnableDepthTest(); else Rlgl.DisableDepthTest();
        if (write) Rlgl.EnableDepthMask(); else Rlgl.DisableDepthMask();
    }

    public static void Hide(Hidden side)
    {
        if (side == Hidden.None) { Rlgl.DisableBackfaceCulling(); return; }
        Rlgl.EnableBackfaceCulling(); Rlgl.SetCullFace(side == Hidden.Back ? 1 : 0);
    }

    public static void Blend(Blending how)
    {
        if (how == Blending.None) { Rlgl.SetBlendMode(BlendMode.Alpha); Rlgl.DisableColorBlend(); return; }
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
    }

    /// <summary>Takes pixels as red, green, blue and alpha into video memory; without pixels the texture stays
    /// undefined.</summary>
    public static uint LoadTexture(ReadOnlySpan<byte> pixels, int w, int h, bool repeat = false, bool mips = false,
        bool sharp = false, bool mirrored = false)
    {
        uint id;
        if (pixels.Length > 0 && !Fits(pixels, w, h))
        {
            // a file that was made for another version of the game
            Log.Error($"{pixels.Length} bytes make no picture of {w} x {h}, so it stays empty. " +
                $"./play --build makes the game's files anew.");
            pixels = new byte[4 * w * h];
        }
        fixed (byte* p = pixels)
            id = mips ? LoadForMips(p, w, h) : Rlgl.LoadTexture(p, w, h, PixelFormat.UncompressedR8G8B8A8, 1);
        NotePainting(id);
        int levels = 1;
        if (mips) Rlgl.GenTextureMipmaps(id, w, h, PixelFormat.UncompressedR8G8B8A8, &levels);
        int near = sharp ? Rlgl.TEXTURE_FILTER_NEAREST : Rlgl.TEXTURE_FILTER_LINEAR;
        int wrap = mirrored ? Rlgl.TEXTURE_WRAP_MIRROR_REPEAT
            : repeat ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, !mips ? near
            : sharp ? Rlgl.TEXTURE_FILTER_MIP_NEAREST : Rlgl.TEXTURE_FILTER_LINEAR_MIP_NEAREST);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, near);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, wrap); Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, wrap);
        return id;
    }

    /// <summary>Says beforehand that smaller copies follow: else the driver takes the memory twice.</summary>
    static uint LoadForMips(byte* pixels, int w, int h)
    {
        const int rgba8 = 0x8058;
        const uint flat = 0x0DE1, lastCopy = 0x813D, rgba = 0x1908;
        uint id;
        glGenTextures(1, &id);
        glBindTexture(flat, id);
        glTexParameteri(flat, lastCopy, BitOperations.Log2((uint)Math.Max(w, h)));
        glTexImage2D(flat, 0, rgba8, w, h, 0, rgba, Bytes, pixels);
        return id;
    }

    /// <summary>A picture of one value a pixel.</summary>
    internal static uint LoadGrey(int w, int h)
    {
        uint id = Rlgl.LoadTexture(null, w, h, PixelFormat.UncompressedGrayscale, 1);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        return id;
    }
    internal static void UpdateGrey(uint texture, ReadOnlySpan<byte> pixels, int w, int h)
    {
        fixed (byte* p = pixels) Rlgl.UpdateTexture(texture, 0, 0, w, h, PixelFormat.UncompressedGrayscale, p);
    }

    /// <summary>The driver reads a whole picture, however many pixels there are.</summary>
    internal static bool Fits(ReadOnlySpan<byte> pixels, int w, int h) => pixels.Length >= 4 * w * h;

    public static void UnloadTexture(uint texture) => Rlgl.UnloadTexture(texture);
}
