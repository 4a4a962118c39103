using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brightmere.Engine;

/// <summary>What the graphics library doesn't ask or tell about Linux's screen: whether there is one, that it went
/// away, clicks shorter than a frame, what is printed on a key, and the window manager's full screen.</summary>
static unsafe class XServer
{
    const string X11 = "libX11.so.6", XInput = "libXi.so.6";
    const int Cookie = 35, AllPointers = 1, Press = 15, Release = 16, LeftButton = 1;

    [StructLayout(LayoutKind.Sequential)] struct Mask { public int Device, Length; public byte* Bits; }
    /// <summary>An event of an extension; its content is fetched by hand.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    struct Event
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(36)] public int Kind;
        [FieldOffset(48)] public byte* Data;
    }
    const int ButtonInData = 56;

    /// <summary>What a window asks of the window manager.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    struct Wish
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(32)] public nint Window;
        [FieldOffset(40)] public nint Kind;
        [FieldOffset(48)] public int Bits;
        [FieldOffset(56)] public nint Action;
        [FieldOffset(64)] public nint Property;
        [FieldOffset(80)] public nint Source;
    }

    [DllImport("libc", EntryPoint = "_exit")] static extern void ExitAtOnce(int code);
    [DllImport(X11)] static extern nint XSetIOErrorHandler(delegate* unmanaged[Cdecl]<nint, int> handler);
    [DllImport(X11)] static extern nint XOpenDisplay(byte* name);
    [DllImport(X11)] static extern nint XDefaultRootWindow(nint display);
    [DllImport(X11)] static extern int XPending(nint display);
    [DllImport(X11)] static extern int XNextEvent(nint display, Event* next);
    [DllImport(X11)] static extern int XGetEventData(nint display, Event* cookie);
    [DllImport(X11)] static extern void XFreeEventData(nint display, Event* cookie);
    [DllImport(X11)] static extern int XResetScreenSaver(nint display);
    [DllImport(X11)] static extern int XFlush(nint display);
    [DllImport(X11)] static extern nint XInternAtom(nint display, string name, int onlyKnown);
    [DllImport(X11)] static extern int XGetInputFocus(nint display, nint* window, int* revert);
    [DllImport(X11)] static extern int XSendEvent(nint display, nint window, int spread, nint mask, Wish* wish);
    [DllImport(X11)] static extern int XkbGetState(nint display, uint device, byte* state);
    [DllImport(X11)] static extern nint XkbKeycodeToKeysym(nint display, byte code, uint group, uint level);
    [DllImport(XInput)] static extern int XIQueryVersion(nint display, int* major, int* minor);
    [DllImport(XInput)] static extern int XISelectEvents(nint display, nint window, Mask* masks, int count);

    static nint display;
    static bool down;

    /// <summary>Asked before the graphics library opens its window, which crashes without a screen. When the screen
    /// goes away later, the program must end: the settings are saved and one line says why.</summary>
    public static bool Open()
    {
        if (!OperatingSystem.IsLinux()) return true;
        // this line stays open: a screen that loses its only program may start anew just when the window comes
        if ((display = XOpenDisplay(null)) == 0) return false;
        XSetIOErrorHandler(&Lost);
        int major = 2, minor = 2;
        if (XIQueryVersion(display, &major, &minor) != 0) return true;
        byte* bits = stackalloc byte[4] { 0, 1 << Press - 8, 1 << Release - 16, 0 };
        var mask = new Mask { Device = AllPointers, Length = 4, Bits = bits };
        XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
        return true;
    }

    /// <summary>True when the left button went down and up again and the last of it came since the last call.</summary>
    public static bool Clicked()
    {
        bool clicked = false;
        while (display != 0 && XPending(display) > 0)
        {
            Event e;
            XNextEvent(display, &e);
            if (e.Type != Cookie || XGetEventData(display, &e) == 0) continue;
            if (*(int*)(e.Data + ButtonInData) == LeftButton)
            {
                clicked |= down && e.Kind == Release;
                down = e.Kind == Press;
            }
            XFreeEventData(display, &e);
        }
        return clicked;
    }

    /// <summary>Counts as a touch of the keys for all that darkens the screen after a while.</summary>
    public static void StayOn()
    {
        if (display == 0) return;
        XResetScreenSaver(display);
        XFlush(display);
    }

    /// <summary>Asks for full screen, or for the window again. False where no window manager is known to run.</summary>
    public static bool ToggleFullScreen()
    {
        const int clientMessage = 33, toggle = 2, program = 1, toManager = 1 << 19 | 1 << 20;
        nint fullScreen = display == 0 ? 0 : XInternAtom(display, "_NET_WM_STATE_FULLSCREEN", 1), window;
        if (fullScreen == 0) return false;
        int revert;
        XGetInputFocus(display, &window, &revert);
        var wish = new Wish
        {
            Type = clientMessage, Window = window, Kind = XInternAtom(display, "_NET_WM_STATE", 0), Bits = 32,
            Action = toggle, Property = fullScreen, Source = program
        };
        XSendEvent(display, XDefaultRootWindow(display), 0, toManager, &wish);
        XFlush(display);
        return true;
    }

    /// <summary>The letter that the player's keyboard has where the American one has this character;
    /// None for another sign.</summary>
    public static Key LetterAt(char place)
    {
        const string rows = "QWERTYUIOP[]  ASDFGHJKL;'` \\ZXCVBNM,./";
        const int first = 24, itself = 0x100;
        int at = rows.IndexOf(place);
        if (display == 0 || place == ' ' || at < 0) return Key.None;
        byte* state = stackalloc byte[64];
        XkbGetState(display, itself, state);
        nint sign = XkbKeycodeToKeysym(display, (byte)(first + at), state[0], 0);
        return sign is >= 'a' and <= 'z' ? Key.A + (int)(sign - 'a') : Key.None;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Lost(nint display)
    {
        Preferences.Flush(again: true);
        Log.Error("The screen is gone, so the game ends. Everything up to here is saved.");
        ExitAtOnce(1);
        return 0;
    }
}
