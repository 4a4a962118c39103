using SkiaSharp;

namespace Brightmere.Engine;

/// <summary>A picture made for the 3D world: all four channels carry meaning,
/// so it is kept bare of any alpha handling.</summary>
public sealed class Painting(byte[] pixels)
{
    public byte[] Pixels => pixels;

    /// <summary>The pixels at a resource path, as red, green, blue and alpha from the top.</summary>
    public static byte[] Load(string path) =>
        (Resources.Load<Painting>(path) ?? throw new InvalidDataException($"the painting {path} is missing")).Pixels;

    internal static Painting Read(ResourceFile file) => new(Picture.Decode(file.ReadAllBytes()));

    /// <summary>Packs pixels for a file: without loss, or with a quality of up to 100.</summary>
    public static unsafe byte[] Encode(byte[] pixels, int width, int height, float quality = 0)
    {
        fixed (byte* p = pixels)
        {
            using var map = new SKPixmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul),
                (nint)p);
            using var data = (quality == 0 ? map.Encode(SKPngEncoderOptions.Default)
                : map.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, quality)))
                ?? throw new InvalidDataException("a picture can't be encoded");
            return data.ToArray();
        }
    }
}
