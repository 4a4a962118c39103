namespace Brightmere.Engine;

/// <summary>The window's picture in pixels. Without a window it has the size that a test gives it.</summary>
public static class Screen
{
    public static int Width { get; private set; } = 1280;
    public static int Height { get; private set; } = 720;
    /// <summary>Raised after the size has changed.</summary>
    public static event Action? Resized;

    public static void Resize(int width, int height)
    {
        if (width == Width && height == Height || width < 1 || height < 1) return;
        (Width, Height) = (width, height);
        Resized?.Invoke();
    }
}
