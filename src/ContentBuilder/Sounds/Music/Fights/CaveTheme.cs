using static Brightmere.ContentBuilder.Sounds.Orchestra;

namespace Brightmere.ContentBuilder.Sounds;

/// <summary>Low tide: a tune that rolls up the beach and runs back, over drops that fall in threes. It swells until the
/// cave is full, and ebbs away to where it began.</summary>
public static class CaveTheme
{
    const string Shore = "Gm | C | Gm | C | Bb | F | ", Wave = "1:1 5 3 5 1' 5 | 4:1 1' 6 1' 4':2 | "
        + "3':2 1':1 5:3 | 6:5 r:1 | 3:1 7 5 7 3' 7 | 2':2 7:1 4:3 | ";

    static readonly Strain roll = new(Shore + "C | Dm", Wave + "6:1 1' 6 1' 4' 1' | 2':5 r:1"),
        home = new(Shore + "F | Gm", Wave + "4:1 7 4 7 2':2 | 1':5 r:1"),
        pearl = new("Bb | F/A | Gm | Dm | Cm | Gm/Bb | Am7 | D7",
            "5:3 7:2 5:1 | 7:3 2':2 7:1 | 1':3 5:2 3:1 | 5:5 r:1 | 1':2 4:1 1':3 | 5:2 1':1 3':3 | "
                + "2':3 1':2 7:1 | 7#:5 r:1");

    static readonly Singer reed = new(Clarinet, 1, 0, 0.1), strings = new(Violins, 1, 0, 0.25, 0.4),
        flute = new(Flute, 2, 1, -0.15, 0.45), horn = new(Horn, 1, -1, -0.25, 0.45);

    static readonly Part[] drops =
    [
        new Figure(Marimba, "1.31.4", 1, -6, 62, 0.35, 0.45),
        new Figure(Glockenspiel, "....5.......3....4......", 1, -15, 79, -0.4, 0.8),
        new BassLine(PluckedBass, "R..R.5", 1, -6, 40),
        new Beat(FrameDrum, "X..x.ox..xox", 1, -10, "X.xX.xXxxXxx", -0.1),
        new Beat(Shaker, "xooxoo", 1, -20, Place: 0.4),
    ], surf =
    [
        new Figure(Harp, "135653", 1, -6, 55, -0.35, 0.45),
        new Pad(Strings, -9, 55, 4, Distance: 0.6),
    ], flood =
    [
        new Figure(ShortStrings, "113114", 1, -6, 50, 0.2),
        new Beat(Taiko, "X.....x..x..", 1, -13, Distance: 0.4),
        new Beat(Cymbal, "x".PadRight(48, '.'), 1, -16, Distance: 0.6),
    ];

    public static readonly Song Song = new("cave", "G dorian", 312, 6, 2.8, true,
        new Section(roll.Chords, 0.78, 0.84, [reed.Sing(roll), .. drops]),
        new Section(home.Chords, 0.84, 0.88, [flute.Sing(home), .. drops, surf[0]]),
        new Section(pearl.Chords, 0.82, 0.9, [strings.Sing(pearl), .. drops, .. surf]),
        new Section(roll.Chords, 0.88, 0.9, [horn.Sing(roll), .. drops, .. flood]),
        High(roll, 0.9, 0.94), High(home, 0.94, 0.94),
        new Section(pearl.Chords, 0.9, 0.82,
            [reed.Share(pearl, false), flute.Share(pearl, true), new Pad(Choir, -8, 57, 3, Distance: 0.9), .. drops,
                surf[0]]),
        new Section(roll.Chords, 0.86, 0.94, [new Pad(Horn, -4, 50, 3, -0.3, 0.5), .. drops, .. flood, surf[0]])
            { Up = 2 },
        High(home, 0.94, 0.96) with { Up = 2 },
        new Section(pearl.Chords, 0.9, 0.86, [horn.Sing(pearl), .. drops, .. surf]),
        new Section(home.Chords, 0.84, 0.76, [flute.Share(home, false), reed.Share(home, true), .. drops, surf[0]]));

    static Section High(Strain strain, double from, double to)
    {
        var lead = strings.Sing(strain, 2);
        return new(strain.Chords, from, to, [lead, horn.Join(lead), .. drops, .. surf, .. flood]);
    }
}
