using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brightmere.Engine;

/// <summary>Asks the screen for OpenGL 3.3 before the graphics library does, which crashes when it gets none.
/// </summary>
static unsafe class OpenGl
{
    const string X11 = "libX11.so.6", Gl = "libGL.so.1";

    [DllImport("libc")] static extern int setenv(string name, string value, int overwrite);
    [DllImport(X11)] static extern nint XOpenDisplay(byte* name);
    [DllImport(X11)] static extern int XDefaultScreen(nint display);
    [DllImport(X11)] static extern nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);
    [DllImport(X11)] static extern int XSync(nint display, int discard);
    [DllImport(X11)] static extern int XFree(void* data);
    [DllImport(Gl)] static extern nint* glXChooseFBConfig(nint display, int screen, int* wishes, int* count);
    [DllImport(Gl)]
    static extern nint glXCreateContextAttribsARB(nint display, nint config, nint shared, int direct, int* wishes);
    [DllImport(Gl)] static extern void glXDestroyContext(nint display, nint context);

    /// <summary>False when neither the graphics card nor the processor can draw the game.</summary>
    public static bool Find()
    {
        if (!OperatingSystem.IsLinux() || HasContext()) return true;
        setenv("LIBGL_ALWAYS_SOFTWARE", "1", overwrite: 1);
        return HasContext();
    }

    static bool HasContext()
    {
        const int twoPictures = 5, major = 0x2091, minor = 0x2092, profile = 0x9126, core = 1;
        // the driver chooses how it draws once for each line to the screen; with the last line it would go, and be
        // loaded again for the window
        nint display = XOpenDisplay(null);
        if (display == 0) return false;
        // a refusal would end the program
        nint handler = XSetErrorHandler(&Ignore);
        try
        {
            int* looks = stackalloc int[] { twoPictures, 1, 0 },
                version = stackalloc int[] { major, 3, minor, 3, profile, core, 0 };
            int count;
            nint* configs = glXChooseFBConfig(display, XDefaultScreen(display), looks, &count);
            if (configs == null) return false;
            nint context = count == 0 ? 0 : glXCreateContextAttribsARB(display, configs[0], 0, 1, version);
            XFree(configs);
            if (context != 0) glXDestroyContext(display, context);
            return context != 0;
        }
        catch (DllNotFoundException) { return false; }
        finally
        {
            XSync(display, 0);
            XSetErrorHandler((delegate* unmanaged[Cdecl]<nint, nint, int>)handler);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Ignore(nint display, nint error) => 0;
}
