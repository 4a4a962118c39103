namespace Brightmere.Engine;

/// <summary>Where a picture lies on the graphics card. It holds until the sheet starts anew.</summary>
readonly record struct SheetPlace(int Texture, float U0, float V0, float U1, float V1, int Generation);

/// <summary>
/// Keeps all small pictures in view, sprites and letters alike, in one texture, so that a screen is one draw call.
/// The first screens get a small texture, the others a larger one. When that is nearly full, the next frame starts
/// with it empty: it takes again what is still drawn. A frame that needs more gets another texture for the rest.
/// </summary>
sealed class Sheet(IDrawingDevice device) : IDisposable
{
    const int Least = 2048, Most = 4096, LeastFramesBetweenStarts = 600;

    readonly List<int> textures = [];
    readonly List<(int Top, int Height, int Used)> shelves = [];
    int page, size = Least, framesSinceStart = LeastFramesBetweenStarts;
    byte[] padded = [];
    SheetPlace white;

    /// <summary>Grows whenever all places become invalid. Never 0, so an unset place is never valid.</summary>
    public int Generation { get; private set; } = 1;
    /// <summary>The rows in use of the newest texture.</summary>
    public int Rows => shelves.Count == 0 ? 0 : shelves[^1].Top + shelves[^1].Height;

    /// <summary>A few white pixels, for plain boxes.</summary>
    public SheetPlace White
    {
        get
        {
            if (white.Generation != Generation)
            {
                Span<byte> pixels = stackalloc byte[4 * 4 * 4];
                pixels.Fill(255);
                white = Add(4, 4, pixels);
            }
            return white;
        }
    }

    public void BeginFrame()
    {
        framesSinceStart++;
        // Making a large texture takes longer than a frame. It comes while the first screens appear, not when a player
        // opens one more.
        if (size < Most && Rows > size / 2) AddPage();
        // A single frame that needs more than one texture keeps them: starting anew each frame would only make it slow.
        if ((textures.Count > 1 || Rows > size * 7 / 8) && framesSinceStart > LeastFramesBetweenStarts) Clear();
    }

    /// <summary>Forgets every picture and gives back all textures but the newest, which is the largest.</summary>
    void Clear()
    {
        Generation++;
        framesSinceStart = 0;
        shelves.Clear();
        page = 0;
        while (textures.Count > 1) { device.DeleteTexture(textures[0]); textures.RemoveAt(0); }
    }

    /// <summary>Stores premultiplied RGBA pixels with a clear border of one pixel,
    /// so neighbours never shine in.</summary>
    public SheetPlace Add(int width, int height, ReadOnlySpan<byte> pixels)
    {
        int w = width + 2, h = height + 2;
        var (x, y) = Find(w, h);
        if (padded.Length < w * h * 4) padded = new byte[Math.Max(w * h * 4, 1 << 16)];
        var target = padded.AsSpan(0, w * h * 4);
        target.Clear();
        for (int row = 0; row < height; row++)
            pixels.Slice(row * width * 4, width * 4).CopyTo(target[(((row + 1) * w + 1) * 4)..]);
        device.UpdateTexture(textures[page], x, y, w, h, target);
        float s = size;
        return new(textures[page], (x + 1) / s, (y + 1) / s, (x + 1 + width) / s, (y + 1 + height) / s, Generation);
    }

    (int X, int Y) Find(int w, int h)
    {
        if (w > Most || h > Most)
            throw new ArgumentException(
                $"A sprite of {w} by {h} pixels is larger than a texture; load it as a picture.");
        if (textures.Count == 0) textures.Add(device.CreateTexture(size, size, default));
        if (w > size || h > size) AddPage();
        int best = -1;
        for (int i = 0; i < shelves.Count; i++)
            if (shelves[i].Height >= h && shelves[i].Height <= h * 1.3f + 4 && shelves[i].Used + w <= size
                && (best < 0 || shelves[i].Height < shelves[best].Height)) best = i;
        if (best < 0)
        {
            int top = Rows;
            if (top + h > size) { AddPage(); top = 0; }
            shelves.Add((top, h, 0));
            best = shelves.Count - 1;
        }
        var shelf = shelves[best];
        shelves[best] = shelf with { Used = shelf.Used + w };
        return (shelf.Used, shelf.Top);
    }

    void AddPage()
    {
        size = Most;
        shelves.Clear();
        page = textures.Count;
        textures.Add(device.CreateTexture(size, size, default));
    }

    public void Dispose()
    {
        foreach (int texture in textures) device.DeleteTexture(texture);
        textures.Clear();
    }
}
