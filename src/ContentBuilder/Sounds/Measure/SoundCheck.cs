namespace Brightmere.ContentBuilder.Sounds;

/// <summary>Refuses a sound that is too loud, too quiet, off centre, or that clicks where its loop closes.</summary>
public static class SoundCheck
{
    public static void Pass(string name, Clip clip, double loudness, bool music, bool loop)
    {
        string[] faults = [.. Faults(Meter.Read(clip, music), loudness, loop)];
        if (faults.Length > 0) throw new InvalidDataException($"{name}: {string.Join(", ", faults)}");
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
