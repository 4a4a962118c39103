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

        var song = new Song("wrong", "C major", 120, 4, 1, true,
            new Section("C | G", 1, 1, new Tune(Orchestra.Harp, "1:4 | 1:4")));
        Assert.Contains("foreign to G", Assert.Single(Proofreader.Read(song)));
    }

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
            foreach (var fight in (Song[])[road, boss])
                Assert.Equal(city.Name, regions.MaxBy(region => Alike(region.City, fight)).City.Name);
    }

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
        var bars = new Bars(song.Sections[0].Chords, song.Beats, new(song.Key));
        double[] line = [.. song.Sections[0].Parts.OfType<Tune>().First().Write(bars).Select(note => note.Pitch)];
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
