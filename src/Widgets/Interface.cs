using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>Connects the widgets with the game's painted sprites and with the window that shows them.</summary>
public static class Interface
{
    static Canvas? canvas;

    /// <summary>All sprites by name; none before Load.</summary>
    public static SpriteLibrary Sprites { get; private set; } = new("");
    /// <summary>What the last frame drew.</summary>
    public static (int Quads, int Calls) Drawn => canvas?.Drawn ?? default;

    /// <summary>Reads which sprites there are: from now on they have their sizes.</summary>
    public static void Load(string contentFolder) => Sprites = new(contentFolder);

    /// <summary>Lets the window draw the interface over the world.</summary>
    public static void Connect(IDrawingDevice device)
    {
        canvas = new(device);
        GameWindow.DrawingInterface += Draw;
    }

    static void Draw()
    {
        if (canvas is null) return;
        canvas.Begin(Screen.Width, Screen.Height, World.Kept);
        for (int i = 0; i < UIRoot.All.Count; i++) UIRoot.All[i].Draw(canvas);
        canvas.End();
    }
}
