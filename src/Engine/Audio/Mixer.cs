namespace Brightmere.Engine;

/// <summary>Names a voice of the mixer; it stops to mean anything when the voice has ended.</summary>
readonly record struct VoiceId(int Index, int Life);

/// <summary>
/// Mixes all that sounds. The sound device asks for the next piece from its own thread; without a device nothing is
/// mixed. When all voices are busy, a new sound takes the place of the least audible one, never that of a loop.
/// </summary>
public static class Mixer
{
    public const int Rate = 44100;
    const int Voices = 48, Piece = 256;
    const float Click = .006f, Ceiling = .96f, Recovery = 1 / (.15f * Rate);

    struct Voice
    {
        public AudioTake? Take;
        public int Life;
        public double At, Step, HeldAt;
        public float Volume, Left, Right, NowLeft, NowRight;
        public float Fade, FadeStep;
        public bool Loop, Held;
        public readonly float Audible => Volume * Math.Max(Left, Right) * Take!.Peak;
    }

    static readonly Lock gate = new();
    static readonly Voice[] voices = new Voice[Voices];
    static float limit = 1;

    /// <summary>True while a device plays what is mixed.</summary>
    public static bool Running { get; private set; }
    /// <summary>Sounds in the mix now, those that fade out too.</summary>
    public static int Count
    {
        get
        {
            lock (gate)
            {
                int count = 0;
                foreach (ref var v in voices.AsSpan()) if (v.Take is not null) count++;
                return count;
            }
        }
    }

    /// <summary>Something should sound whose recording isn't read yet.</summary>
    public static bool Reads
    {
        get
        {
            lock (gate)
                foreach (ref var v in voices.AsSpan()) if (v.Take is { Samples: null, Failed: false }) return true;
            return false;
        }
    }

    public static void Open() => Running = true;
    public static void Close()
    {
        lock (gate)
        {
            Running = false;
            for (int i = 0; i < Voices; i++) if (voices[i].Take is not null) End(ref voices[i]);
            limit = 1;
        }
    }

    internal static VoiceId Start(AudioTake take, float volume, float pitch, bool loop,
        float fade, float level, float pan, float from = 0)
    {
        if (!Running) return default;
        lock (gate)
        {
            int index = Place(volume * level * take.Peak, loop);
            if (index < 0) return default;
            ref var v = ref voices[index];
            if (v.Take is not null) End(ref v);
            take.Users++;
            take.Prepare();
            v = new()
            {
                Take = take, Life = v.Life + 1, At = from * (double)take.Rate, Step = (double)take.Rate / Rate * pitch,
                Loop = loop, Volume = volume,
                Left = level * Math.Min(1, 1 - pan), Right = level * Math.Min(1, 1 + pan), Fade = fade > 0 ? 0 : 1,
                FadeStep = fade > 0 ? 1 / (fade * Rate) : 0,
            };
            (v.NowLeft, v.NowRight) = (volume * v.Left, volume * v.Right);
            return new(index, v.Life);
        }
    }

    /// <summary>A free voice, else the least audible one that is less audible than the newcomer;
    /// -1 when all count for more.</summary>
    static int Place(float audible, bool loop)
    {
        int least = -1;
        float lowest = loop ? float.MaxValue : audible;
        for (int i = 0; i < Voices; i++)
        {
            ref var v = ref voices[i];
            if (v.Take is null) return i;
            // What has played for a while has been heard: of two equals the older one goes.
            float worth = v.Audible * (v.FadeStep < 0 ? .1f : 1) * (float)(1 - .3 * v.At / v.Take.Frames);
            if (v.Loop && (v.Held || v.FadeStep >= 0) || worth > lowest) continue;
            (least, lowest) = (i, worth);
        }
        return least;
    }

    internal static void Stop(VoiceId id, float fade) => Change(id, fade, static (ref v, fade) =>
    {
        if (v.Held && v.Fade <= 0 || v.Take!.Samples is null) { End(ref v); return; }
        (v.Held, v.FadeStep) = (false, -1 / (Math.Max(fade, Click) * Rate));
    });
    internal static void SetVolume(VoiceId id, float volume) =>
        Change(id, volume, static (ref v, volume) => v.Volume = volume);
    internal static void SetPitch(VoiceId id, float pitch) =>
        Change(id, pitch, static (ref v, pitch) => v.Step = (double)v.Take!.Rate / Rate * pitch);
    internal static void SetLoop(VoiceId id, bool loop) =>
        Change(id, 0, loop ? static (ref v, _) => v.Loop = true : static (ref v, _) => v.Loop = false);
    /// <summary>It fades away, and later comes back from where it was held.</summary>
    internal static void Hold(VoiceId id, float fade) => Change(id, fade, static (ref v, fade) =>
        (v.Held, v.HeldAt, v.FadeStep) = (true, v.At, -1 / (Math.Max(fade, Click) * Rate)));
    internal static void Release(VoiceId id, float fade) => Change(id, fade, static (ref v, fade) =>
        (v.Held, v.FadeStep) = (false, 1 / (Math.Max(fade, Click) * Rate)));

    delegate void Edit(ref Voice voice, float value);
    static void Change(VoiceId id, float value, Edit edit)
    {
        if (id.Life == 0) return;
        lock (gate)
            if (voices[id.Index].Take is not null && voices[id.Index].Life == id.Life)
                edit(ref voices[id.Index], value);
    }

    /// <summary>Music that was stopped while it was still being decoded isn't kept.</summary>
    internal static void Rest(AudioTake take) { lock (gate) if (take.Users == 0) take.Rest(); }

    static void End(ref Voice v)
    {
        if (--v.Take!.Users == 0) v.Take.Rest();
        v.Take = null;
    }

    /// <summary>Fills a buffer with the next frames, left and right in turn.</summary>
    public static void Mix(Span<float> stereo)
    {
        stereo.Clear();
        lock (gate)
            for (int i = 0; i < Voices; i++)
                for (int at = 0; at < stereo.Length && voices[i].Take is not null; at += 2 * Piece)
                    Add(ref voices[i], stereo[at..Math.Min(stereo.Length, at + 2 * Piece)]);
        for (int i = 0; i + 1 < stereo.Length; i += 2)
        {
            // Many blows at once turn the whole mix down for a moment instead of distorting it.
            float peak = Math.Max(Math.Abs(stereo[i]), Math.Abs(stereo[i + 1]));
            limit = Math.Min(limit + (1 - limit) * Recovery, peak > Ceiling ? Ceiling / peak : 1);
            stereo[i] *= limit;
            stereo[i + 1] *= limit;
        }
    }

    static void Add(ref Voice v, Span<float> stereo)
    {
        var take = v.Take!;
        if (take.Failed) { End(ref v); return; }
        if (v.Held && v.Fade <= 0 || take.Samples is not { } samples) return;
        int frames = samples.Length / take.Channels, count = stereo.Length / 2;
        float toLeft = v.Volume * v.Left, toRight = v.Volume * v.Right, turnLeft = (toLeft - v.NowLeft) / count,
            turnRight = (toRight - v.NowRight) / count;
        for (int i = 0; i < count; i++)
        {
            if (v.At >= frames)
            {
                if (!v.Loop) { End(ref v); return; }
                v.At %= frames;
            }
            int here = (int)v.At, next = here + 1 < frames ? here + 1 : v.Loop ? 0 : here;
            float part = (float)(v.At - here), left, right;
            if (take.Channels == 1) left = right = samples[here] + (samples[next] - samples[here]) * part;
            else
            {
                left = samples[2 * here] + (samples[2 * next] - samples[2 * here]) * part;
                right = samples[2 * here + 1] + (samples[2 * next + 1] - samples[2 * here + 1]) * part;
            }
            if (v.FadeStep != 0)
            {
                v.Fade = Math.Min(1, v.Fade + v.FadeStep);
                if (v.Fade <= 0)
                {
                    if (v.Held) v.At = v.HeldAt; else End(ref v);
                    return;
                }
                if (v.Fade >= 1) v.FadeStep = 0;
            }
            v.NowLeft += turnLeft;
            v.NowRight += turnRight;
            float level = MathF.Sin(v.Fade * MathF.PI / 2) / 32768;
            stereo[2 * i] += left * v.NowLeft * level;
            stereo[2 * i + 1] += right * v.NowRight * level;
            v.At += v.Step;
        }
        (v.NowLeft, v.NowRight) = (toLeft, toRight);
    }
}
