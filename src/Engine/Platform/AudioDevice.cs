using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brightmere.Engine;

/// <summary>Sends the mix to the machine's sound device. Without one the game goes on silently.</summary>
public static unsafe class AudioDevice
{
    static AudioStream stream;

    public static bool IsOpen { get; private set; }

    /// <summary>Opens the sound device; false, with one line in the log, when there is none.</summary>
    public static bool Open()
    {
        if (IsOpen) return true;
        QuietenAlsa();
        bool silent = false;
        void Listen(LogLevel level, string text) => silent |= text.Contains("miniaudio | Null");
        Log.Written += Listen;
        Raylib.SetTraceLogLevel(TraceLogLevel.Info);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Log.Written -= Listen;
        if (!Raylib.IsAudioDeviceReady() || silent)
        {
            if (Raylib.IsAudioDeviceReady()) Raylib.CloseAudioDevice();
            Log.Warning("There is no sound device: the game plays without sound.");
            return false;
        }
        Mixer.Open();
        stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        return IsOpen = true;
    }

    /// <summary>Linux's sound library writes dozens of lines to the console when there is no device.</summary>
    static void QuietenAlsa()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out nint library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint set))
            ((delegate* unmanaged[Cdecl]<nint, int>)set)(
                (nint)(delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void>)&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(nint file, int line, nint function, int error, nint format) { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint frames) => Mixer.Mix(new(buffer, (int)frames * 2));

    /// <summary>All that sounds stands still, and goes on from there.</summary>
    public static void Rest(bool rest)
    {
        if (!IsOpen) return;
        if (rest) Raylib.PauseAudioStream(stream); else Raylib.ResumeAudioStream(stream);
    }

    public static void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
        Mixer.Close();
    }
}
