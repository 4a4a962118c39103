namespace Brightmere.ContentBuilder.Sounds;

/// <summary>Refuses a sound that is too loud, too quiet, off centre, that clicks where its loop closes or that small
/// speakers swallow.</summary>
public static class SoundCheck
{
    public static void Pass(string name, Clip clip, double loudness, bool music, bool loop)
    {
        var faults = Faults(Meter.Read(clip, music), loudness, loop).ToList();
        if (!music && Loudness.Loudest(clip) - Loudness.Loudest(WithoutBass(clip)) is var lost and > 6)
            faults.Add($"a small speaker loses {lost:F1} dB of it");
        if (faults.Count > 0) throw new InvalidDataException($"{name}: {string.Join(", ", faults)}");
    }

    static Clip WithoutBass(Clip clip)
    {
        var high = clip.Cut(clip.Frames);
        foreach (float[] channel in (float[][])[high.Left, high.Right])
        {
            Biquad first = Biquad.HighPass(250), second = first;
            for (int i = 0; i < channel.Length; i++) channel[i] = (float)second.Next(first.Next(channel[i]));
        }
        return high;
    }

    static IEnumerable<string> Faults(Meter m, double wanted, bool loop)
    {
        if (m.Peak > -0.9) yield return $"peak {m.Peak:F1} dB";
        if (!(Math.Abs(m.Loudness - wanted) <= 0.75)) yield return $"loudness {m.Loudness:F1} instead of {wanted} dB";
        if (m.Offset > 0.001) yield return $"offset {m.Offset:F4}";
        if (!loop) yield break;
        double bass = Math.Pow(10, m.Bands[0] / 10) + Math.Pow(10, m.Bands[1] / 10);
        if (bass > 0.28) yield return $"{bass:P0} of the power below 200 Hz, which small speakers lose";
        if (m.Seam > 8) yield return $"a step of {m.Seam:F1} medians at the seam";
    }
}
