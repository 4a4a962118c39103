using Brightmere.ContentBuilder.Sounds;
using Brightmere.Effects;
using Brightmere.Engine;
using Clip = Brightmere.ContentBuilder.Sounds.Clip;

namespace Brightmere.ContentBuilder.Tests;

public sealed class SoundTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("sounds").FullName;

    public void Dispose() { Mixer.Close(); Directory.Delete(folder, true); }

    [Fact]
    public void What_is_written_as_Ogg_comes_out_of_the_games_mixer()
    {
        var made = ScreenEffects.All.First(e => e.Name == "popup-open").Render();
        File.WriteAllBytes(Path.Combine(folder, "made.ogg"), OggFile.Encode(made));
        File.WriteAllBytes(Path.Combine(folder, "made~2.ogg"), OggFile.Encode(made));
        Resources.Mount(folder);
        Mixer.Open();
        var clip = Resources.Load<AudioClip>("made")!;
        Assert.Equal(("made", 2), (clip.Name, clip.Takes));
        Assert.Equal(made.Seconds, clip.Seconds, 4);

        var once = new AudioClip("once", new AudioTake(Path.Combine(folder, "made.ogg")));
        AudioSource.PlayAt(once, default);
        float[] heard = new float[2 * made.Frames];
        for (int wait = 0; wait < 12_000 && heard.All(x => x == 0); wait++) { Thread.Sleep(5); Mixer.Mix(heard); }
        double error = 0, power = 0;
        for (int i = 0; i < made.Frames; i++)
        {
            error += Math.Pow(heard[2 * i] - made.Left[i], 2) + Math.Pow(heard[2 * i + 1] - made.Right[i], 2);
            power += Math.Pow(made.Left[i], 2) + Math.Pow(made.Right[i], 2);
        }
        Assert.InRange(error / power, 0, .05);
    }

    [Fact]
    public void All_instruments_play_in_tune() => Assert.Empty(Tuning.Faults());

    [Fact]
    public void The_checks_find_faults()
    {
        var low = new Clip(Clip.Rate);
        for (int i = 0; i < low.Frames; i++) low.Left[i] = low.Right[i] = .3f * Sine.At(80.3 * i / Clip.Rate);
        string fault = Assert.Throws<InvalidDataException>(
            () => SoundCheck.Pass("low", low, -18, music: true, loop: true)).Message;
        Assert.Contains("below 200 Hz", fault);
        Assert.Contains("seam", fault);
        Assert.Contains("loudness", fault);
    }

    [Theory]
    [InlineData("1:4 | 1", false, "foreign to G")]
    [InlineData("1'':4 | 5", false, "no player reaches C6")]
    [InlineData("1:.25 3 5 3 1 3 5 3 1:2 | 5:4", false, "more than 4 notes a second")]
    [InlineData("1:4 | 5", true, "opening bar is heard 900 times an hour")]
    public void The_proofreader_finds(string notes, bool loops, string fault) =>
        Assert.Contains(fault, Assert.Single(Proofreader.Read(new("wrong", "C major", 120, 4, 1, loops,
            new Section("C | G", 1, 1, new Tune(Orchestra.Choir, notes))))));

    /// <summary>Sounds without noise, which differs by itself.</summary>
    [Theory]
    [InlineData("orb")]
    [InlineData("revive")]
    [InlineData("toll")]
    public void Each_take_of_a_sound_is_played_anew(string name)
    {
        var effect = SkillEffects.All.Concat(MagicEffects.All).First(effect => effect.Name == name);
        float[] first = effect.Render().Left, second = effect.Render(1).Left;
        double both = 0, one = 0, other = 0;
        foreach (var (a, b) in first.Zip(second)) (both, one, other) = (both + a * b, one + a * a, other + b * b);
        Assert.InRange(both / Math.Sqrt(one * other), -.5, .5);
    }

    [Fact]
    public void Signs_follow_a_tune_into_another_key()
    {
        var bars = new Section("C | C", 1, 1);
        Assert.Equal("0 -2\n4 1\n8 -2", SignKey.Of(new("tune", "C major", 120, 4, 1, true,
            bars, bars with { Up = 3 }, bars, bars)));
    }

    [Fact]
    public void Every_sound_that_a_battle_effect_names_is_made()
    {
        Effect[] made =
        [
            .. WeaponEffects.All, .. BodyEffects.All, .. StatusEffects.All, .. BossEffects.All,
            .. MagicEffects.All, .. SkillEffects.All
        ];
        string[] wanted = [.. Recipes.All.Select(r => r.Sound).Where(s => s != "")];
        Assert.NotEmpty(wanted);
        // what is heard of a step is up to the ground: "step-grass"
        Assert.Empty(wanted.Except(made.Select(e => e.Name)).Except(StepEffects.All.Select(e => e.Name.Split('-')[0])));
        Assert.Equal(made.Length, made.DistinctBy(e => e.Name).Count());
    }

    [Fact]
    public void Eight_bars_name_the_place()
    {
        (Song City, Song Road)[] regions =
        [
            (Forest.City, Forest.Battle), (Stone.City, Stone.Battle), (Ruined.City, Ruined.Battle),
            (Lava.City, Lava.Battle), (Desert.City, Desert.Battle)
        ];
        Song[] places =
        [
            .. regions.Select(region => region.City), DuelTheme.Song, TowerTheme.Song, CaveTheme.Song, RaidTheme.Song
        ];
        Assert.Empty(from here in places
                     from there in places
                     where here != there && Alike(here, there) > .3
                     select $"{here.Name} sounds like {there.Name}");
        foreach (var ((city, road), boss) in regions.Zip(LastBosses.Fights))
            // what a last boss sings himself follows on the motif
            foreach (var fight in (Song[])[road, boss with { Sections = boss.Sections[2..] }])
                Assert.Equal(city.Name, regions.MaxBy(region => Alike(region.City, fight)).City.Name);
    }

    [Fact]
    public void Most_fights_against_a_last_boss_last_until_all_sing_the_motif()
    {
        foreach (var fight in LastBosses.Fights)
        {
            int full = Array.FindIndex(fight.Sections,
                section => section.Parts.Length == fight.Sections.Max(other => other.Parts.Length));
            Assert.Equal(FirstTune(fight.Sections[0]).Notes, FirstTune(fight.Sections[full]).Notes);
            var heard = fight.Sections[..full].Append(new("| |", 1, 1));
            Assert.InRange((fight with { Sections = [.. heard] }).Seconds, 0, 25);
        }
    }

    static Tune FirstTune(Section section) => section.Parts.OfType<Tune>().First();

    /// <summary>How many turns two openings share, from 0 to 1: three moves of the melody in a row, by their direction
    /// and how wide they are.</summary>
    static double Alike(Song one, Song other)
    {
        var (a, b) = (Turns(one), Turns(other));
        return a.Sum(turn => (double)turn.Value * b.GetValueOrDefault(turn.Key))
            / Math.Sqrt(a.Sum(turn => turn.Value * turn.Value) * (double)b.Sum(turn => turn.Value * turn.Value));
    }

    static Dictionary<(int, int, int), int> Turns(Song song)
    {
        var bars = new Bars(song, song.Sections[0]);
        double[] line = [.. FirstTune(song.Sections[0]).Write(bars).Select(note => note.Pitch)];
        int[] moves = [.. line.Zip(line[1..], (from, to) => to - from).Where(move => move != 0)
            .Select(move => Math.Sign(move) * (Math.Abs(move) switch { <= 2 => 1, <= 4 => 2, <= 7 => 3, _ => 4 }))];
        return moves.Zip(moves[1..], moves[2..]).CountBy(turn => turn).ToDictionary();
    }

    [Fact]
    public void No_pieces_name_lies_within_anothers_path()
    {
        // The game knows what plays by looking for the clip's name in the path of the music it wants.
        string[] names = [.. SoundSteps.All.Where(s => s.Name.StartsWith("music ")).Select(s => s.Name[6..])];
        Assert.NotEmpty(names);
        Assert.Empty(from a in names
                     from b in names
                     where a != b
            && ("Sound/BGM/" + b).Contains(a)
                     select $"{a} in {b}");
    }
}
