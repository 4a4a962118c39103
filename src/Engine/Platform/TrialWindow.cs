using Raylib_cs;

namespace Brightmere.Engine;

/// <summary>A plain window for looking at single things without the game.</summary>
public static class TrialWindow
{
    public static void Open(int width, int height, string title) { Raylib.SetTraceLogLevel(TraceLogLevel.Warning); Raylib.InitWindow(width, height, title); Gpu.Look(); }
    public static bool Closed => Raylib.WindowShouldClose();
    public static void Close() => Raylib.CloseWindow();

    public static void Show(Action draw) { Raylib.BeginDrawing(); draw(); Raylib.EndDrawing(); }

    /// <summary>Draws a frame and gives its pixels as red, green, blue and alpha, from the top.</summary>
    public static unsafe byte[] Shoot(Action draw)
    {
        Raylib.BeginDrawing(); draw();
        var image = Raylib.LoadImageFromScreen();
        Raylib.EndDrawing();
        var pixels = new ReadOnlySpan<byte>(image.Data, image.Width * image.Height * 4).ToArray();
        Raylib.UnloadImage(image);
        return pixels;
    }
}
