namespace Brightmere.ContentBuilder.Sounds;

/// <summary>What lungs and arms do to a held note: it swells towards its middle and drifts, each time in
/// another way.</summary>
public struct Breath(int seed, double held)
{
    const int Pace = 32;
    const double Swell = 2.4, Drift = 1.1, Stray = 2.5; // decibels, decibels, cents

    Dice dice = new(seed ^ 0x5eed);
    readonly double peak = new Dice(seed + 1).Between(0.35, 0.7), swell = Swell * Math.Clamp((held - 0.25) / 1.2, 0, 1);
    double slow, quick, slowPace, quickPace;
    float level, step;
    int frame;

    /// <summary>How far the pitch strays by now, in cents.</summary>
    public double Cents { get; private set; }

    /// <summary>What the level is multiplied by.</summary>
    public float Next()
    {
        if (frame++ % Pace != 0) return level += step;
        if (frame == 1)
        {
            (slow, quick) = (dice.Between(0, 1), dice.Between(0, 1));
            (slowPace, quickPace) = (dice.Between(0.35, 0.8), dice.Between(1.6, 2.8));
        }
        double time = (double)frame / Clip.Rate, part = Math.Min(1, time / held),
            arch = Math.Sin(Math.PI / 2 * (part < peak ? part / peak : (1 - part) / (1 - peak)));
        float first = Sine.At(slow + slowPace * time), second = Sine.At(quick + quickPace * time);
        Cents = Stray * (0.7 * second - 0.5 * first) * Math.Min(1, time * 2);
        float next = Clip.Gain(swell * (arch - 0.6) + Drift * (first + 0.6 * second) * Math.Min(1, held));
        if (frame == 1) level = next;
        step = (next - level) / Pace;
        return level;
    }
}
