namespace Brightmere.Engine;

/// <summary>
/// Sends the mix to the machine's loudspeakers, on a thread of its own: the game never waits for sound. While nobody
/// takes it all goes on unheard, and is heard from the moment when somebody does.
/// </summary>
public static unsafe class AudioDevice
{
    /// <summary>Frames that are mixed at once: a hundredth of a second.</summary>
    const int Piece = Mixer.Rate / 100;
    static readonly TimeSpan untilNextTry = TimeSpan.FromSeconds(3), longestEnd = TimeSpan.FromSeconds(1);

    static readonly ManualResetEventSlim awake = new(true);
    static Thread? thread;
    static volatile bool open;

    /// <summary>Begins to play; the machine's list of sounds shows the program's name.</summary>
    public static void Open(string program)
    {
        if (open) return;
        open = true;
        Mixer.Open();
        thread = new(() => Play(program)) { Name = "Sound", IsBackground = true };
        thread.Start();
    }

    static void Play(string program)
    {
        float* piece = stackalloc float[Piece * 2];
        bool told = false;
        while (open)
        {
            using var line = SoundLine.Open(program);
            if (line is null && !told) Log.Warning("There is no sound device: the game plays without sound.");
            told = line is null;
            long end = Environment.TickCount64 + (long)untilNextTry.TotalMilliseconds;
            while (open && (line is not null || Environment.TickCount64 < end))
            {
                awake.Wait();
                Mixer.Mix(new(piece, Piece * 2));
                if (line is null) Thread.Sleep(1000 * Piece / Mixer.Rate);
                else if (!line.Write(piece, Piece)) break;
            }
        }
    }

    /// <summary>All that sounds stands still, and goes on from there.</summary>
    public static void Rest(bool rest)
    {
        if (rest) awake.Reset(); else awake.Set();
    }

    /// <summary>Ends the sound; a sound server that doesn't answer isn't waited for.</summary>
    public static void Close()
    {
        if (!open) return;
        open = false;
        awake.Set();
        thread!.Join(longestEnd);
        Mixer.Close();
    }
}
