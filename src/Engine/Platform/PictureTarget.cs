using Raylib_cs;

namespace Brightmere.Engine;

/// <summary>An offscreen picture. Sharp ones are read by whole pixels, which is cheaper. With several samples a pixel,
/// edges come out smooth; the picture is there after Settle.</summary>
public sealed class PictureTarget(int width, int height, bool sharp = false, int samples = 1)
{
    readonly Samples? fine = samples > 1 ? Samples.Make(width, height, samples) : null;
    readonly RenderTexture2D texture = Make(width, height, sharp);
    public uint Texture => texture.Texture.Id;
    public int Width => width;
    public int Height => height;

    static RenderTexture2D Make(int w, int h, bool sharp)
    {
        var t = Raylib.LoadRenderTexture(w, h);
        Raylib.SetTextureFilter(t.Texture, sharp ? TextureFilter.Point : TextureFilter.Bilinear);
        Raylib.SetTextureWrap(t.Texture, TextureWrap.Clamp);
        return t;
    }

    public void Unload() { fine?.Unload(); Raylib.UnloadRenderTexture(texture); }
    public void Begin()
    {
        Gpu.NotePainting(Texture);
        Rlgl.EnableFramebuffer(fine?.Buffer ?? texture.Id);
        Rlgl.Viewport(0, 0, width, height);
    }

    /// <summary>Makes each pixel the mean of its samples.</summary>
    public void Settle() => fine?.CopyTo(texture.Id, width, height);

    /// <summary>The pixels as red, green, blue and alpha, from the top.</summary>
    public unsafe byte[] Read()
    {
        var raw = (byte*)Rlgl.ReadTexturePixels(Texture, width, height, PixelFormat.UncompressedR8G8B8A8);
        var pixels = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
            new ReadOnlySpan<byte>(raw + (height - 1 - y) * width * 4, width * 4).CopyTo(pixels.AsSpan(y * width * 4));
        Raylib.MemFree(raw);
        return pixels;
    }
}
