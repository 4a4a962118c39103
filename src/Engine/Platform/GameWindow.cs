using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brightmere.Engine;

/// <summary>The native window: it runs the game's frames, feeds its input and shows its pictures.</summary>
public static unsafe class GameWindow
{
    const int FramesPerSecond = 60;
    /// <summary>Pixels that a title bar and a desktop's panel take of the screen's height, at most.</summary>
    const int Frame = 70;
    /// <summary>Seconds between two signs that somebody is there: no screen goes dark sooner than in a minute.
    /// </summary>
    const float SignOfLife = 30;
    /// <summary>A wall clock that ran ahead of the machine's own by this much means that the machine
    /// has slept.</summary>
    static readonly TimeSpan slept = TimeSpan.FromSeconds(10);

    /// <summary>Draws the 3D world, first in each picture.</summary>
    public static event Action? DrawingScene;
    /// <summary>Draws the interface over the world.</summary>
    public static event Action? DrawingInterface;

    public static bool IsOpen { get; private set; }
    /// <summary>Keeps the screen from going dark while nobody touches anything.</summary>
    public static bool StaysOn { get; set; }

    /// <summary>Opens the window; false, with a line in the log, when there is no screen to open it on.</summary>
    public static bool Open(string title)
    {
        if (!XServer.Open()) { Log.Error("The game's window can't be opened: there is no screen."); return false; }
        Raylib.SetTraceLogCallback(&Trace);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // else the library itself waits while the window is minimised, and the game never hears of it
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow);
        Gpu.SpareCore();
        if (OpenGl.Find()) Raylib.InitWindow(Screen.Width, Screen.Height, title);
        if (!Raylib.IsWindowReady())
        {
            Log.Error("The game's window can't be opened: the screen has no OpenGL 3.3. " +
                "A newer graphics driver may bring it, and the package libgl1-mesa-dri draws without a card.");
            return false;
        }
        IsOpen = true;
        Gpu.Look();
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(640, 360);
        FollowSize();
        Clipboard.Reader = Raylib.GetClipboardText_;
        Clipboard.Writer = Raylib.SetClipboardText;
        return true;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Trace(int level, sbyte* text, sbyte* arguments) =>
        Log.Info(Logging.GetLogMessage((nint)text, (nint)arguments));

    /// <summary>Runs the game until the player closes the window or the game quits.</summary>
    public static void Run()
    {
        FitScreen();
        Raylib.SetWindowState(ConfigFlags.VSyncHint);
        Raylib.SetTargetFPS(FramesPerSecond);
        long last = Stopwatch.GetTimestamp();
        var wall = DateTime.UtcNow;
        double nextSign = 0;
        while (!GameLoop.Quitting)
        {
            if (Raylib.WindowShouldClose()) GameLoop.Quit();
            bool away = Raylib.IsWindowMinimized();
            if (away) SleepWhileMinimized();

            long now = Stopwatch.GetTimestamp();
            var passed = Stopwatch.GetElapsedTime(last, now);
            var wallNow = DateTime.UtcNow;
            if (wallNow - wall - passed > slept)
            {
                if (!away) GameLoop.Pause(true);
                (away, passed) = (true, wallNow - wall);
            }
            (last, wall) = (now, wallNow);

            // the time away counts before anybody asks what has changed meanwhile
            Update((float)passed.TotalSeconds);
            if (away) GameLoop.Pause(false);
            if (StaysOn && Clock.RealTime > nextSign)
            {
                XServer.StayOn();
                nextSign = Clock.RealTime + SignOfLife;
            }
            Draw();
        }
    }

    /// <summary>Takes two thirds of a large screen, and all of a small one, where the title bar would lie above its
    /// edge.</summary>
    static void FitScreen()
    {
        int monitor = Raylib.GetCurrentMonitor(),
            width = Raylib.GetMonitorWidth(monitor), height = Raylib.GetMonitorHeight(monitor);
        if (width < Screen.Width || height < Screen.Height + Frame) { Raylib.MaximizeWindow(); return; }
        float larger = MathF.Min(width / (float)Screen.Width, height / (float)Screen.Height) * 2 / 3;
        if (larger <= 1) return;
        var (wide, high) = ((int)(Screen.Width * larger), (int)(Screen.Height * larger));
        var corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowSize(wide, high);
        Raylib.SetWindowPosition((int)corner.X + (width - wide) / 2, (int)corner.Y + (height - high) / 2);
    }

    /// <summary>Reads the input that the window has gathered and runs one frame's logic.</summary>
    static void Update(float seconds)
    {
        WindowInput.Read();
        FollowSize();
        GameLoop.Step(seconds);
        if (Input.WentDown(Key.F11) && !XServer.ToggleFullScreen())
            Raylib.ToggleBorderlessWindowed();
    }

    /// <summary>Gives the window another size; the game follows at its next frame.</summary>
    public static void Resize(int width, int height) => Raylib.SetWindowSize(width, height);

    /// <summary>Tells the game the window's size.</summary>
    public static void FollowSize() => Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    /// <summary>Draws one picture and looks for events of the window.</summary>
    public static void Draw()
    {
        Raylib.BeginDrawing();
        Paint();
        Raylib.EndDrawing();
    }

    static void Paint()
    {
        Gpu.UnloadForgotten();
        if (!Gpu.IsSlow) Gpu.Clear(); // a processor's picture always covers the whole window
        DrawingScene?.Invoke();
        DrawingInterface?.Invoke();
    }

    /// <summary>Draws the present frame into a PNG file.</summary>
    public static void Save(string file)
    {
        if (Path.GetDirectoryName(file) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        Raylib.BeginDrawing();
        Paint();
        Rlgl.DrawRenderBatchActive();
        var image = Raylib.LoadImageFromScreen();
        Raylib.EndDrawing();
        bool saved = Raylib.ExportImage(image, file);
        Raylib.UnloadImage(image);
        if (!saved) throw new IOException($"The picture {file} can't be written.");
    }

    static void SleepWhileMinimized()
    {
        GameLoop.Pause(true);
        AudioDevice.Rest(true);
        while (Raylib.IsWindowMinimized() && !GameLoop.Quitting)
        {
            Thread.Sleep(50);
            Raylib.PollInputEvents();
            if (Raylib.WindowShouldClose()) GameLoop.Quit();
        }
        AudioDevice.Rest(false);
        Input.LetGo();
        XServer.Clicked(); // what was clicked elsewhere
    }

    public static void Close()
    {
        if (!IsOpen) return;
        (Clipboard.Reader, Clipboard.Writer, IsOpen) = (null, null, false);
        Raylib.CloseWindow();
    }
}
