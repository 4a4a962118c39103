using SkiaSharp;

namespace Brightmere.Engine;

/// <summary>A large picture: a background, a portrait, or what a camera draws into.
/// One from a file takes video memory only while it is shown.</summary>
public sealed class Image
{
    readonly string? file;
    bool unreadable;
    Task<SKBitmap?>? unpacking;
    internal int LastDrawn;

    /// <summary>A texture that someone else keeps.</summary>
    /// <param name="texture">The graphics card's number; 0 draws nothing.</param>
    /// <param name="upsideDown">True for textures that a camera drew into.</param>
    public Image(int texture, int width, int height, bool upsideDown = false)
    {
        Texture = texture;
        Width = width;
        Height = height;
        UpsideDown = upsideDown;
    }

    Image(string file, int width, int height) => (this.file, Width, Height) = (file, width, height);

    /// <summary>Size in pixels.</summary>
    public int Width { get; }
    public int Height { get; }
    internal int Texture { get; private set; }
    internal bool UpsideDown { get; }
    /// <summary>Whoever has the texture: it stays as long as somebody shows the picture.</summary>
    internal object? Owner { get; init; }

    internal static Image Read(ResourceFile file)
    {
        var size = SKBitmap.DecodeBounds(file.File);
        return size.Width > 0 ? new(file.File, size.Width, size.Height)
            : throw new InvalidDataException("it is no picture");
    }

    /// <summary>Unpacks the picture beside the frames, for the moment at which it will first be shown.</summary>
    public void Prepare()
    {
        if (file is not null && Texture == 0 && unpacking is null) unpacking = Background.Follow(Task.Run(Unpack));
    }

    SKBitmap? Unpack() => SKBitmap.Decode(file, new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));

    /// <summary>Brings a picture from a file into video memory; false when that isn't needed.</summary>
    internal bool Load(IDrawingDevice device)
    {
        if (file is null || Texture != 0 || unreadable) return false;
        using var bitmap = unpacking is { } prepared ? prepared.Result : Unpack();
        unpacking = null;
        if (bitmap is null) { unreadable = true; Log.Error($"The picture {file} can't be read."); return false; }
        Texture = device.CreateTexture(Width, Height, bitmap.GetPixelSpan());
        return true;
    }

    internal void Unload(IDrawingDevice device) { device.DeleteTexture(Texture); Texture = 0; }
}
