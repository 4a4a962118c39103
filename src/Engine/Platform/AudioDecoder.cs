using Raylib_cs;

namespace Brightmere.Engine;

/// <summary>Turns Ogg Vorbis into samples; it needs no sound device and any thread may call it.</summary>
static unsafe class AudioDecoder
{
    /// <summary>Without a window nobody has told the library yet to be brief.</summary>
    static AudioDecoder() => Raylib.SetTraceLogLevel(TraceLogLevel.Warning);

    public static short[] Decode(byte[] ogg, out int channels)
    {
        Wave wave;
        fixed (byte* data = ogg)
        fixed (byte* type = ".ogg\0"u8) wave = Raylib.LoadWaveFromMemory((sbyte*)type, data, ogg.Length);
        if (wave.Data == null || wave.SampleCount == 0 || wave.SampleSize != 16)
            throw new InvalidDataException("its sound can't be decoded");
        channels = (int)wave.Channels;
        short[] samples = new ReadOnlySpan<short>(wave.Data, (int)(wave.SampleCount * wave.Channels)).ToArray();
        Raylib.UnloadWave(wave);
        return samples;
    }
}
