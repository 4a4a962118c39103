using Brightmere.ContentBuilder.Sounds;

namespace Brightmere.ContentBuilder.Tests;

/// <summary>Finds instruments that play out of tune.</summary>
public static class Tuning
{
    static readonly (string Name, Instrument Player, int Low, int High)[] Players =
    [
        ("strings", Orchestra.Strings, 53, 76), ("cellos", Orchestra.Cellos, 43, 64),
        ("basses", Orchestra.Basses, 32, 48), ("short strings", Orchestra.ShortStrings, 48, 74),
        ("horn", Orchestra.Horn, 48, 74), ("flute", Orchestra.Flute, 60, 88), ("clarinet", Orchestra.Clarinet, 55, 84),
        ("shawm", Orchestra.Shawm, 55, 84), ("squeezebox", Orchestra.Squeezebox, 50, 84),
        ("pizzicato", Orchestra.Pizzicato, 48, 76), ("marimba", Orchestra.Marimba, 52, 84),
        ("harp", Orchestra.Harp, 50, 88), ("lute", Orchestra.Lute, 50, 84),
        ("plucked bass", Orchestra.PluckedBass, 38, 55),
        ("glockenspiel", Orchestra.Glockenspiel, 72, 98),
    ];

    public static IEnumerable<string> Faults(double tolerance = 8) =>
        from player in Players.AsParallel()
        from pitch in Enumerable.Range(0, 6).Select(i => player.Low + (player.High - player.Low) * i / 5)
        let cents = Cents(player.Player, pitch)
        where Math.Abs(cents) > tolerance
        select FormattableString.Invariant($"{player.Name} plays note {pitch} {cents:F0} cents off");

    /// <summary>The centre of the power round the first partials, against where it should be.</summary>
    static double Cents(Instrument player, int pitch)
    {
        const int size = 1 << 17;
        double wanted = Pitch.Hertz(pitch), bin = (double)Clip.Rate / size, sum = 0, weight = 0;
        double[] re = new double[size], im = new double[size];
        for (int seed = 1; seed <= 3; seed++) // several takes: players are human
        {
            var clip = player.Play(new Note(pitch, 2, 0.8, seed * 977));
            int frames = Math.Min(clip.Frames, Clip.Rate * 2);
            Array.Clear(re);
            Array.Clear(im);
            for (int i = 0; i < frames; i++)
                re[i] = (clip.Left[i] + clip.Right[i]) * (0.5 - 0.5 * Math.Cos(2 * Math.PI * i / frames));
            Fourier.Transform(re, im);
            for (int partial = 1; partial <= 2; partial++)
                for (int i = (int)(wanted * partial * 0.965 / bin); i <= wanted * partial * 1.035 / bin; i++)
                {
                    double power = re[i] * re[i] + im[i] * im[i];
                    sum += power * 1200 * Math.Log2(i * bin / (wanted * partial));
                    weight += power;
                }
        }
        return sum / weight;
    }
}
