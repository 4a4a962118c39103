using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brightmere.Engine;

/// <summary>The screen that the window opens on, asked before the graphics library does, which crashes without one.</summary>
static unsafe class XServer
{
    const string X11 = "libX11.so.6";

    [DllImport(X11)] static extern nint XOpenDisplay(byte* name);
    [DllImport("libc", EntryPoint = "_exit")] static extern void ExitAtOnce(int code);
    [DllImport(X11)] static extern nint XSetIOErrorHandler(delegate* unmanaged[Cdecl]<nint, int> handler);

    /// <summary>The line stays open: a screen that loses its only program may start anew just when the window comes.</summary>
    public static bool IsThere() => !OperatingSystem.IsLinux() || XOpenDisplay(null) != 0;

    /// <summary>When the screen goes away the program must end: the settings are saved and one line says why.</summary>
    public static void WatchForLoss() { if (OperatingSystem.IsLinux()) XSetIOErrorHandler(&Lost); }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Lost(nint display)
    {
        Preferences.Flush();
        Log.Error("The screen is gone, so the game ends. Everything up to here is saved.");
        ExitAtOnce(1);
        return 0;
    }
}
