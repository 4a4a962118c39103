using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

public sealed class MoviePlayerTests : GameTest
{
    readonly string folder = Directory.CreateTempSubdirectory("films").FullName;
    readonly MoviePlayer player;
    int stops;

    public MoviePlayerTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "intro"));
        File.WriteAllText(Path.Combine(folder, "intro/short.json"),
            """{ "Shots": [{ "Seconds": 1 }, { "Seconds": 1 }] }""");
        File.WriteAllText(Path.Combine(folder, "intro/subtitles-en.txt"),
            "<SAMI><BODY><SYNC Start=500><P Class=TEXT>Hello<br>world<SYNC Start=1500><P>&nbsp;</BODY></SAMI>");
        Resources.Mount(Path.Combine(ContentTests.Root, "content/resources"));
        Resources.Mount(folder);
        DataMgr.Inst.LanguageCode = DeviceLanguage.English;
        var root = new Node("Interface").AddComponent<UIRoot>();
        player = Resources.Load<Template>("UI/Controls/pnl_IntroMovie")!.Instantiate(root.Node)
            .GetComponent<MoviePlayer>()!;
        player.StopLooping();
        player.DelegateStop = () => stops++;
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    string Subtitle() => player.Node.FindDeep("subtitle") is { ActiveInHierarchy: true } strip
        ? strip.GetComponentInChildren<Label>()!.Text : "";

    [Fact]
    public void A_film_shows_its_subtitles_and_ends_once()
    {
        player.SetUrl("/intro/short.mp4");
        player.Play();
        Frames(5);
        Assert.True(player.IsPlaying && MoviePlayer.IsPlay);
        Assert.Equal("", Subtitle());
        Frames(60);
        Assert.Equal("Hello\nworld", Subtitle());
        Frames(40);
        Assert.Equal("", Subtitle());
        Assert.Equal(0, stops);
        Frames(30);
        Assert.Equal((1, false, false), (stops, player.IsPlaying, MoviePlayer.IsPlay));
        player.Stop();
        Assert.Equal(1, stops);
    }

    [Fact]
    public void The_music_rests_under_a_film_even_when_the_window_was_minimised()
    {
        Resources.Mount(Path.Combine(ContentTests.Root, "build/content"));
        GameMgr.IsExist = true;
        Assert.NotNull(GameUIMgr.Inst);
        AudioMgr.Inst.BGMPlay(BGM_TYPE.City);
        player.SetUrl("/intro/short.mp4");
        player.Play();
        Frames(5);
        GameLoop.Pause(true);
        GameLoop.Pause(false);
        Assert.False(AudioMgr.Inst.BgAudioSource.IsPlaying);
        player.Stop();
        Assert.True(AudioMgr.Inst.BgAudioSource.IsPlaying);
    }

    [Fact]
    public void The_strikes_of_a_heros_film_are_heard()
    {
        Resources.Mount(Path.Combine(ContentTests.Root, "build/content"));
        var heard = new List<string>();
        void Note(AudioClip clip) => heard.Add(clip.Name);
        AudioSource.Began += Note;
        player.SetUrl("/intro/lambast_intro_skill");
        player.Play();
        Frames(240);
        AudioSource.Began -= Note;
        Assert.Equal(["sword-swing-1", "hit-heavy"], heard);
    }

    [Fact]
    public void Each_film_has_subtitles_of_its_own()
    {
        Directory.CreateDirectory(Path.Combine(folder, "tales/1"));
        File.Copy(Path.Combine(folder, "intro/short.json"), Path.Combine(folder, "tales/1/film.json"));
        File.WriteAllText(Path.Combine(folder, "tales/1/subtitles-en.txt"),
            "<SAMI><SYNC Start=0><P Class=TEXT>Again<SYNC Start=1500><P>&nbsp;</SAMI>");
        Resources.Mount(folder);
        var ended = false;
        var tale = MoviePlayer.Open(player.Node.Parent!, "tales/1/film", () => ended = true)!;
        Frames(30);
        Assert.Contains("Again", tale.Node.GetComponentsInChildren<Label>().Select(label => label.Text));
        Frames(120);
        Assert.True(ended);
    }

    [Fact]
    public void A_missing_film_ends_at_once()
    {
        player.SetUrl("intro/nowhere.mp4");
        player.Play();
        Frames(5);
        Assert.Equal((1, false), (stops, player.IsPlaying));
    }

    [Fact]
    public void The_second_tap_skips_if_it_comes_soon()
    {
        player.SetUrl("intro/short.mp4");
        player.Play();
        Frames(3);
        player.OnSkip();
        Frames(10);
        Assert.Equal(0, stops);
        player.OnSkip();
        Assert.Equal(1, stops);
    }
}
