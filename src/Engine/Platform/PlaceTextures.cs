using Raylib_cs;

namespace Brightmere.Engine;

/// <summary>
/// The large pictures of places in video memory, by their pixels. They go up strip by strip while the place before is
/// still shown; places that have the same sky share it.
/// </summary>
public static unsafe class PlaceTextures
{
    /// <summary>The pixels that go up in one frame at most: a megabyte.</summary>
    const int Strip = 1 << 18;

    sealed class Texture { public uint Id; public int Rows, Users; }

    static readonly Dictionary<byte[], Texture> all = [];

    /// <summary>Takes up the next strip of a place; false when all of it is there.</summary>
    public static bool Prepare(PlaceData place) =>
        Add(place.GroundPixels, PlaceData.GroundWide, PlaceData.GroundHigh, false)
        || Add(place.SkyPixels, PlaceData.SkyWide, PlaceData.SkyHigh, true)
        || Add(place.FarPixels, PlaceData.FarWide, PlaceData.FarHigh, true);

    static bool Add(byte[] pixels, int wide, int high, bool mirrored)
    {
        if (!all.TryGetValue(pixels, out var texture))
        {
            // what doesn't fit is told of and stays empty
            bool fits = Gpu.Fits(pixels, wide, high);
            all.Add(pixels, texture = new()
            {
                Id = Gpu.LoadTexture(fits ? [] : pixels, wide, high, mirrored: mirrored), Rows = fits ? 0 : int.MaxValue
            });
        }
        if (texture.Rows >= high) return false;
        int rows = Math.Min(Math.Max(1, Strip / wide), high - texture.Rows);
        fixed (byte* p = pixels)
            Rlgl.UpdateTexture(texture.Id, 0, texture.Rows, wide, rows,
                PixelFormat.UncompressedR8G8B8A8, p + texture.Rows * wide * 4);
        texture.Rows += rows;
        return true;
    }

    /// <summary>A texture that <see cref="Prepare"/> has finished.</summary>
    internal static uint Take(byte[] pixels)
    {
        var texture = all[pixels];
        texture.Users++;
        return texture.Id;
    }

    internal static void Give(byte[] pixels) => all[pixels].Users--;

    /// <summary>Gives back the memory of those that no place uses.</summary>
    internal static void Tidy()
    {
        foreach (var (pixels, texture) in all)
            if (texture.Users == 0) { Gpu.UnloadTexture(texture.Id); all.Remove(pixels); }
    }
}
