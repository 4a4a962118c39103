using static Brightmere.ContentBuilder.Sounds.Foley;

namespace Brightmere.ContentBuilder.Sounds;

/// <summary>The three heroes: a steady one, a quick bright one, and one who hardly raises his voice.</summary>
public static class HeroVoices
{
    static readonly Cry[] Cries =
    [
        new("attack", 0.24, 1.2, 0.95, -19), new("hurt", 0.3, 1.5, 1.05, -18.5), new("death", 0.95, 1.4, 0.6, -18),
        new("win", 0.75, 1, 1.5, -18.5)
    ];

    static readonly Throat[] Heroes =
    [
        new("lambast", 122, (c, s) => Call(c, s, 0.2, 640, -6)),
        new("phaedra", 305, (c, s) => Call(c, s, 0.03, 1080, -3)),
        new("reaper", 182, (c, s) => Call(c, s, 0, 830, 5)),
    ];

    public static readonly Effect[] All = Throat.Cry(Heroes, Cries);

    /// <summary>"Hah!", and "Hey-ho!" when there is time for it and the voice rises.</summary>
    /// <param name="breath">How much of it is breath, in decibels.</param>
    static void Call(Clip c, Sung s, double rough, double mouth, double breath)
    {
        c.Add(Whoosh(0.12, mouth * 1.6, mouth * 4, 0.5, 0.8, s.Seed), 0, breath);
        if (s.To < s.From) { c.Add(s.Voice(rough, mouth), 0.04); return; }
        c.Add(Voice(s.Seconds * 0.45, s.From, s.From * 1.04, rough, mouth, s.Seed), 0.03, -2);
        c.Add(Voice(s.Seconds * 0.9, s.To, s.To * 0.94, rough, mouth * 1.1, s.Seed + 1), s.Seconds * 0.4);
    }
}
