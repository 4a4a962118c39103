using static Brightmere.ContentBuilder.Sounds.Orchestra;

namespace Brightmere.ContentBuilder.Sounds;

/// <summary>What the story's two films are told to. A bar takes a second and each part as long as its shot.</summary>
public static class FilmMusic
{
    /// <summary>The motif of Brightmere as one hears it when all is well.</summary>
    const string Home = "3:1 5 | 1':2 | 7:1 5 | 6:2 | 1':1 2' | 3':2 | 2':1 7 | 1':2";
    const string HomeChords = "D | D | A/C# | Bm | G | D/F# | A | D";

    static readonly Part[] everyone =
    [
        new Tune(Violins, Home, 2, 0, 0.2, 0.45), new Tune(Horn, Home, -1, -1, -0.25, 0.45),
        new Figure(Harp, "1356", 0.5, -6, 57, 0.25, 0.4), new Pad(Strings, -6, 55, 4, Distance: 0.5),
        new BassLine(Basses, "R-", 1, -8, 36), new Beat(LowTaiko, "X...x.o.", 0.5, -10, Distance: 0.5),
    ];

    public static readonly Song Opening = new("opening", "D major", 120, 2, 2.6, false,
        // the moon leans down
        new Section("D | D | A/C# | A | Bm | G", 0.6, 0.72,
            new Tune(Flute, "3:1 5 | 1':2 | 7:1 5 | 5:2 | 6:1 1' | 1':2", 0, 0, 0.1, 0.5),
            new Figure(Harp, "1353", 0.5, -6, 57, 0.25, 0.4), new Pad(Strings, -10, 55, 3, Distance: 0.6)),
        // she falls in
        new Section("D | D | Gm | Gm | A", 0.85, 0.6,
            new Tune(Harp, "1'':.5 5' 3' 1' | 5 3 1 5, | r:2 | r | r", -4, 0, 0.3, 0.6),
            new Tune(Cellos, "r:2 | r | 6b | 4 | 5", 0, -1, -0.1, 0.5),
            new Beat(LowTaiko, "....x.....", 1, -2, Distance: 0.6), new Pad(Choir, -9, 55, 3, Distance: 0.8)),
        // breakfast, for a century
        new Section("D | G | A | Em7 | D | D | A", 0.7, 0.7,
            new Tune(Clarinet, "5:.5 3 5 3 | 4:.5 5 6:1 | 7:.5 5 7 5 | 6:.5 5 4:1 | 5:.5 3 5 3 | 5 3 5 3 | "
                + "5:1 r", 0, 0, 0.1),
            new Figure(Pizzicato, "1.3.", 0.5, -5, 57, -0.3), new BassLine(PluckedBass, "R5", 1, -5, 38),
            new Beat(Shaker, "o.x.", 0.5, -22, Place: 0.4)),
        // masks on the shore
        new Section("Bm7 | Bm7 | F#m | F#m | G | A", 0.62, 0.7,
            new Tune(Clarinet, "3:1 5 | 1':2 | 7:1 5 | 5:2 | 4:1 6 | 5:2", 0, 0, 0.1, 0.5),
            new Figure(Harp, "1353", 0.5, -5, 55, 0.25, 0.4), new Pad(Strings, -9, 55, 3, Distance: 0.6)),
        // the water rises
        new Section("Em | Em | F#m | F#m | G | A", 0.6, 0.95,
            new Tune(Cellos, "2:1 4 | 6:2 | 3:1 5 | 7:2 | 4:1 6 | 7:1 2'", 0, 0, -0.1, 0.4),
            new Figure(ShortStrings, "1131", 0.25, -4, 50, 0.2), new Pad(Choir, -8, 55, 4, Distance: 0.8),
            new Beat(LowTaiko, "x..x", 0.5, -10, "xxxx", Distance: 0.5)),
        // the rope
        new Section(HomeChords, 0.92, 0.92, everyone));

    public static readonly Song Homecoming = new("homecoming", "D major", 120, 2, 2.6, false,
        // the pull
        new Section("Bm | Bm | Em | Em | Bm | Bm | G | A | A", 0.75, 0.9,
            new Tune(Horn, "6:1.5 6:.5 | 1':2 | 2':1.5 1':.5 | 2':2 | 3':1.5 3':.5 | 1':2 | 4':1.5 3':.5 | 2':2 | "
                + "5", 2, -1, -0.1, 0.4),
            new Figure(ShortStrings, "1..1", 0.5, -6, 50, 0.2), new Pad(Cellos, -9, 48, 3, Distance: 0.5),
            new Beat(LowTaiko, "X.......", 0.5, -8, Distance: 0.5),
            new Beat(Anvil, "..x.", 1, -18, Place: 0.3, Distance: 0.6)),
        // up the steps, dripping
        new Section("D | D | A | A | Em7 | G | A", 0.6, 0.65,
            new Tune(Clarinet, "3:.5 5 1':1 | r:2 | 2':.5 7 5:1 | r:2 | 4:.5 6 1':1 | 6:2 | 5", 0, 0, 0.1, 0.4),
            new Tune(Glockenspiel, "r:2 | 5:.5 3 r:1 | r:2 | 7:.5 2' r:1 | r:2 | r | r", -8, 1, 0.4, 0.6),
            new Pad(Strings, -10, 55, 3, Distance: 0.6)),
        // "Sign here."
        new Section("D | G | D | A | D | A", 0.68, 0.68,
            new Tune(Clarinet, "5:.5 3 5 3 | 4:.5 5 6:1 | 5:.5 3 5 3 | 2:2 | 5:1 3 | 2 r", 0, 0, 0.1),
            new Figure(Pizzicato, "1.3.", 0.5, -5, 57, -0.3), new BassLine(PluckedBass, "R5", 1, -5, 38)),
        // the letter
        new Section("D | Bm | G | A | D | Bm | Em7 | A | Bm | F#m | G | A", 0.6, 0.66,
            new Tune(Glockenspiel, "5:1 5 | 3:2 | 4:1 4 | 2:2 | 5:1 5 | 1':2 | 1':1 6 | 5:2 | 6:1 3 | 5:2 | "
                + "4:1 6 | 5:2",
                0, 1, 0.1, 0.4),
            new Figure(Harp, "1353", 0.5, -6, 52, -0.25, 0.4), new Pad(Strings, -11, 55, 3, Distance: 0.6)),
        // "You held on."
        new Section("G | G | D/F# | D/F# | Em7 | Em7 | Bm | A | A", 0.66, 0.85,
            new Tune(Violins, "4:1 6 | 1':2 | 3':1 1' | 5:2 | 4:1 6 | 2':2 | 1':1 3' | 2':2 | 7", 1, 0, 0.15, 0.45),
            new Figure(Harp, "1353", 0.5, -6, 55, -0.25, 0.4), new Pad(Strings, -7, 55, 4, Distance: 0.5),
            new BassLine(Basses, "R-", 1, -9, 36)),
        // evening everywhere
        new Section(HomeChords, 0.95, 0.95, [.. everyone, new Pad(Choir, -7, 57, 4, Distance: 0.8)]),
        new Section("D", 0.8, 0.7, new Pad(Strings, -3, 55, 4, Distance: 0.5), new BassLine(Basses, "R-", 1, -8, 36)),
        // Ilka counts on her fingers
        new Section("D | A | D | G | A | A | D", 0.6, 0.72,
            new Tune(Pizzicato, "1:1 r | 2 r | 3 r | 4 r | 5 r | 7 r | 1' r", 0, 0, 0.1)));
}
