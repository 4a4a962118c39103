namespace Brightmere.Engine;

/// <summary>A picture that a camera draws and a widget shows.</summary>
public sealed class RenderTexture(int width, int height)
{
    PictureTarget? target;
    Image? image;

    public int Width => width;
    public int Height => height;
    /// <summary>Without a window it is empty.</summary>
    public Image Image => image ??= GameWindow.IsOpen
        ? new((int)Drawn.Texture, width, height, upsideDown: true) { Owner = this } : new(0, width, height);
    internal PictureTarget Drawn => target ??= new(width, height);
    /// <summary>No camera has drawn it yet.</summary>
    internal bool IsNew => target == null;
    /// <summary>Nobody was before the camera the last time.</summary>
    internal bool Blank { get; set; }

    ~RenderTexture() { if (target is { } drawn) Gpu.UnloadLater(drawn.Unload); }

    /// <summary>Gives the video memory back; the next camera takes new one.</summary>
    public void Release() { target?.Unload(); (target, image, Blank) = (null, null, false); }
}
