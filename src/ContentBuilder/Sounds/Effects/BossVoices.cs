using static Brightmere.ContentBuilder.Sounds.Foley;

namespace Brightmere.ContentBuilder.Sounds;

/// <summary>Each boss has a throat of his own: one hears who it is, and what he is made of.</summary>
public static class BossVoices
{
    static readonly Cry[] Cries =
        [new("attack", 0.7, 0.85, 1.2, -16), new("hurt", 0.42, 1.25, 0.85, -18), new("death", 1.7, 1.2, 0.45, -15)];

    static readonly Throat[] Bosses =
    [
        new("cobbleheart", 62, (c, s) => // a road that grumbles
        {
            c.Add(s.Voice(0.8, 430, length: 1.3), 0);
            c.Add(s.Voice(0.5, 620, 2, 1.2, 1), 0.03, -5);
            c.Add(Crackle(s.Seconds * 1.4, 60, 250, 1300, s.Seed), 0, -1);
        }),
        new("rosemaw", 118, (c, s) => // a gullet among bending branches
        {
            c.Add(Flutter(s.Voice(0.5, 560, length: 1.2), 17, 0.5), 0);
            c.Add(Bubbles(s.Seconds, 16, 260, 800, s.Seed), 0.05, -3);
            c.Add(Crackle(s.Seconds * 1.3, 55, 400, 2400, s.Seed + 1), 0, -4);
        }),
        new("gildbeak", 640, (c, s) =>
        {
            c.Add(s.Voice(1, 1900), 0);
            c.Add(s.Voice(0.8, 800, 0.25, 1.2, 1), 0, -1);
            for (int i = 0; i < 2; i++) c.Add(Whoosh(0.25, 200, 900, 0.4, 0.9, s.Seed + i), i * 0.2, 4);
        }),
        new("portcullis", 74, (c, s) => // a gate that speaks: a hollow voice, hinges, a chain
        {
            c.Add(s.Voice(0.3, 420), 0, -1);
            c.Add(Flutter(Metal(260, s.Seconds * 1.3, s.Seed), 15, 0.7), 0.03);
            c.Add(Glide(s.Seconds, s.From * 11, s.To * 13, 0.6, 0.1), 0, -11);
        }),
        new("toll", 92, (c, s) => // a bell with a voice in it
        {
            c.Add(s.Voice(0.2, 520), 0, -2);
            c.Add(Modes.Strike(s.From * 4, s.Seconds * 1.6, new(0.5, 0.4, 1), new(1, 0.6, 0.8), new(1.19, 0.4, 0.6),
                new(2, 0.3, 0.4), new(2.7, 0.2, 0.2)), 0, 3);
        }),
        new("vesper", 330, (c, s) => // two voices, and neither is quite hers
        {
            c.Add(s.Voice(0.05, 1050, length: 1.2), 0);
            c.Add(s.Voice(0.05, 1250, 1.19, 1.15, 1), 0.05, -4);
            c.Add(Glide(s.Seconds * 1.4, s.From * 6, s.To * 6.1, 0.3, 0.08), 0, -20);
        }),
        new("kettleback", 150, (c, s) => // it clacks and boils over
        {
            c.Add(s.Voice(0.6, 720), 0);
            c.Add(Whoosh(s.Seconds * 1.4, 1900, 5200, 0.6, 3, s.Seed), 0, 1);
            for (int i = 0; i < 3; i++)
                c.Add(Modes.Strike(840 + 90 * i, 0.09, new(1, 0.6, 0.06), new(2.3, 0.3, 0.03)), i * 0.09, -3);
        }),
        new("tether", 96, (c, s) => // an old drake
        {
            c.Add(s.Voice(1, 640, length: 1.3), 0);
            c.Add(s.Voice(1, 1500, 3.1, 1.1, 1), 0.02, -6);
            c.Add(Burst(s.Seconds, 500, 3600, 0.12, s.Seed), 0.05, 1);
        }),
        new("meander", 128, (c, s) => // a river that hisses
        {
            c.Add(Flutter(s.Voice(0.5, 760, length: 1.1), 11, 0.4), 0);
            c.Add(Whoosh(s.Seconds * 1.3, 1800, 6000, 0.35, 1.2, s.Seed), 0, 2);
            c.Add(Bubbles(s.Seconds, 26, 300, 1100, s.Seed), 0, -4);
        }),
        new("noon", 214, (c, s) => // a queen above, a lioness below
        {
            c.Add(s.Voice(0.1, 1000, length: 1.1), 0, 3);
            c.Add(s.Voice(0.95, 600, 0.5, 1.3, 1), 0, -4);
        }),
    ];

    public static readonly Effect[] All = Throat.Cry(Bosses, Cries);
}
