using System.Buffers.Binary;

namespace Brightmere.Engine;

/// <summary>One recording: its length is known at once, its samples come from a worker thread,
/// so that no frame waits for them.</summary>
public sealed class AudioTake : IThreadPoolWorkItem
{
    const double ShortSeconds = 8;

    readonly string? file;
    int asked;

    /// <summary>Opens an Ogg Vorbis file. Short sounds get ready at once; long music is held only
    /// while it plays.</summary>
    public AudioTake(string file)
    {
        this.file = file;
        using var stream = File.OpenRead(file);
        Span<byte> head = stackalloc byte[44];
        if (stream.ReadAtLeast(head, head.Length, false) < head.Length || !head.StartsWith("OggS"u8)
            || !head[29..].StartsWith("vorbis"u8))
            throw new InvalidDataException("it isn't an Ogg Vorbis file");
        Rate = BinaryPrimitives.ReadInt32LittleEndian(head[40..]);
        byte[] tail = new byte[Math.Min(stream.Length, 1 << 16)];
        stream.Position = stream.Length - tail.Length;
        stream.ReadExactly(tail);
        int page = tail.AsSpan().LastIndexOf("OggS"u8);
        if (page < 0 || page + 14 > tail.Length || Rate <= 0) throw new InvalidDataException("the Ogg file is cut off");
        Frames = BinaryPrimitives.ReadInt64LittleEndian(tail.AsSpan(page + 6));
        if (Seconds <= ShortSeconds && Mixer.Running) Prepare();
    }

    /// <summary>A sound from samples, those of two channels side by side.</summary>
    public AudioTake(short[] samples, int channels, int rate)
    {
        (Rate, Frames, asked) = (rate, samples.Length / channels, 1);
        Take(samples, channels);
    }

    public int Rate { get; }
    public long Frames { get; }
    public double Seconds => (double)Frames / Rate;

    internal int Channels { get; private set; }
    /// <summary>Null until the file is decoded.</summary>
    internal volatile short[]? Samples;
    internal volatile bool Failed;
    /// <summary>Its highest sample, 0 to 1: what is loud at the same volume counts as more important.</summary>
    internal float Peak { get; private set; } = .5f;
    /// <summary>Voices that play it now; changed by the mixer alone.</summary>
    internal int Users;

    internal void Prepare()
    {
        if (Interlocked.Exchange(ref asked, 1) == 0) ThreadPool.UnsafeQueueUserWorkItem(this, false);
    }

    /// <summary>Gives the memory of long music back; the mixer calls it when nobody plays it any more.</summary>
    internal void Rest()
    {
        if (file is not null && Seconds > ShortSeconds && Samples is not null) { Samples = null; asked = 0; }
    }

    void IThreadPoolWorkItem.Execute()
    {
        try { Take(AudioDecoder.Decode(File.ReadAllBytes(file!), out int channels), channels); Mixer.Rest(this); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Failed = true;
            Log.Error($"{file} can't be played: {e.Message}");
        }
    }

    void Take(short[] samples, int channels)
    {
        // Sounds of the world have two equal channels: one is enough.
        if (channels == 2 && Equal(samples))
        {
            var one = new short[samples.Length / 2];
            for (int i = 0; i < one.Length; i++) one[i] = samples[2 * i];
            (samples, channels) = (one, 1);
        }
        int peak = 0;
        foreach (short x in samples) peak = Math.Max(peak, Math.Abs((int)x));
        (Peak, Channels) = (peak / 32768f, channels);
        Samples = samples;

        static bool Equal(short[] samples)
        {
            for (int i = 0; i + 1 < samples.Length; i += 2) if (samples[i] != samples[i + 1]) return false;
            return true;
        }
    }
}
