/*
 * Plays stereo float sound through one of two native libraries behind a common Write and Dispose.
 * Open tries the sound server first and the card second, and gives null when neither connects.
 * Write blocks while the line is full, so it sets the pace for whoever feeds it. A frame is one
 * left and one right sample, so a count of frames is doubled wherever floats are counted.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brightmere.Engine;

/// <summary>A way to the machine's loudspeakers: its sound server or, where none runs, the card itself.</summary>
abstract unsafe class SoundLine : IDisposable
{
    /// <summary>How far ahead of the ear sound is written: less would crackle on a busy machine.</summary>
    const int AheadMs = 50;

    /// <summary>Null when nobody is there to take sound.</summary>
    public static SoundLine? Open(string program) => Try(() => Server.Connect(program)) ?? Try(Card.Connect);

    /// <summary>Either library may be missing.</summary>
    static SoundLine? Try(Func<SoundLine?> connect)
    {
        // A library is loaded at the first call into it, so a missing one shows itself only inside
        // connect.
        try { return connect(); }
        catch (DllNotFoundException) { return null; }
    }

    /// <summary>Waits until there is room; false when nobody takes sound any more.</summary>
    public abstract bool Write(float* stereo, int frames);
    public abstract void Dispose();

    sealed class Server(nint handle) : SoundLine
    {
        const string Library = "libpulse-simple.so.0";
        const int Playback = 1, Float32 = 5;
        const uint Default = uint.MaxValue;

        /// <summary>
        /// The library reads both structs through pointers, so the order and types of their fields
        /// must stay as they are.
        /// </summary>
        struct Format { public int Kind, Rate; public byte Channels; }
        struct Buffer { public uint Most, Ahead, First, Least, Piece; }

        [DllImport(Library)]
        static extern nint pa_simple_new(string? server, string program, int direction, string? device, string stream,
            Format* format, void* channels, Buffer* buffer, int* error);
        [DllImport(Library)] static extern int pa_simple_write(nint handle, void* data, nint bytes, int* error);
        [DllImport(Library)] static extern void pa_simple_free(nint handle);

        public static Server? Connect(string program)
        {
            var format = new Format { Kind = Float32, Rate = Mixer.Rate, Channels = 2 };
            // Ahead is in bytes: at 48000 frames a second, 50 ms would be 2400 frames, times 2
            // channels and 4 bytes, 19200. Default leaves a value to the server.
            var buffer = new Buffer
            {
                Most = Default, Ahead = Mixer.Rate * AheadMs / 1000 * 2 * sizeof(float), First = Default,
                Least = Default, Piece = Default
            };
            nint handle = pa_simple_new(null, program, Playback, null, program, &format, null, &buffer, null);
            return handle == 0 ? null : new(handle);
        }

        /// <summary>
        /// The server takes all the frames or reports an error, so no loop is needed here, unlike
        /// for the card.
        /// </summary>
        public override bool Write(float* stereo, int frames) =>
            pa_simple_write(handle, stereo, frames * 2 * sizeof(float), null) == 0;
        public override void Dispose() => pa_simple_free(handle);
    }

    sealed class Card(nint handle) : SoundLine
    {
        const string Library = "libasound.so.2";
        const int Playback = 0, Float32 = 14, Interleaved = 3;

        [DllImport(Library)] static extern int snd_pcm_open(nint* handle, string name, int direction, int mode);
        [DllImport(Library)]
        static extern int snd_pcm_set_params(nint handle, int format, int access, uint channels, uint rate,
            int resample, uint microseconds);
        [DllImport(Library)] static extern nint snd_pcm_writei(nint handle, void* data, nuint frames);
        [DllImport(Library)] static extern int snd_pcm_recover(nint handle, int error, int silent);
        [DllImport(Library)] static extern int snd_pcm_close(nint handle);
        [DllImport(Library)]
        static extern int snd_lib_error_set_handler(delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void> hear);

        public static Card? Connect()
        {
            // it would write dozens of lines to the console when there is no card
            snd_lib_error_set_handler(&Ignore);
            nint handle;
            // Nothing was opened when this fails, so there is nothing to close.
            if (snd_pcm_open(&handle, "default", Playback, 0) < 0) return null;
            // The library wants microseconds, so 50 ms become 50000. The 1 before it lets the
            // library convert the rate when the card runs at another.
            if (snd_pcm_set_params(handle, Float32, Interleaved, 2, Mixer.Rate, 1, AheadMs * 1000) == 0)
                return new(handle);
            // The card was opened but refused the format, so the handle must be closed before it
            // is lost.
            snd_pcm_close(handle);
            return null;
        }

        [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
        static void Ignore(nint file, int line, nint function, int error, nint format) { }

        /// <summary>
        /// The card may take fewer frames than offered. If it takes 600 of 1000, the pointer moves
        /// on by 1200 floats and the loop offers the other 400.
        /// </summary>
        public override bool Write(float* stereo, int frames)
        {
            while (frames > 0)
            {
                int written = (int)snd_pcm_writei(handle, stereo, (nuint)frames);
                // a card that had run dry, or slept, goes on
                if (written < 0 && snd_pcm_recover(handle, written, 1) < 0) return false;
                // After a recovered error, or when nothing was taken, the same frames are offered
                // again; a negative count must not reach the lines below, which would move the
                // pointer backwards.
                if (written <= 0) continue;
                stereo += written * 2;
                frames -= written;
            }
            return true;
        }
        public override void Dispose() => snd_pcm_close(handle);
    }
}
