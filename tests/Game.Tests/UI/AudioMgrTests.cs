using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game.Tests;

/// <summary>The music and sounds of the built content.</summary>
public sealed class AudioMgrTests : GameTest
{
    static AudioMgr Audio => AudioMgr.Inst;
    static string Playing => Audio.BgAudioSource is { IsPlaying: true, Clip: { } clip } ? clip.Name : "";

    public AudioMgrTests()
    {
        Preferences.Open(null);
        OpenContent();
    }

    [Fact]
    public void Volumes_are_kept_within_bounds_and_stored()
    {
        Audio.BGMVolume = 1.5f;
        Audio.EFMVolume = -.2f;
        Assert.Equal((1f, 0f, "1", "0"),
            (Audio.BGMVolume, Audio.EFMVolume, Preferences.GetString("BGMVolume"), Preferences.GetString("EFMVolume")));
        Audio.EFMPlay("Sound/UI/coin", ".wav", 1);
        Assert.DoesNotContain(Audio.Node.GetComponents(), source => source.IsPlaying);
    }

    [Fact]
    public void Every_sound_finds_a_free_source()
    {
        for (int i = 0; i < 11; i++) Audio.EFMPlay("Sound/UI/coin", ".wav", 1);
        Audio.AwakeEFMPlay(Resources.Load<AudioClip>("Sound/UI/gem"), 0); // cuts none off
        Assert.Equal(11, Audio.Node.GetComponents()
            .Count(source => source is { IsPlaying: true, Clip.Name: "coin" }));
    }

    [Fact]
    public void A_city_is_quiet_while_a_film_plays()
    {
        var city = new Node("Ambience").AddComponent<CityAmbience>();
        city.Sound = Resources.Load<AudioClip>("Sound/Ambience/lowgate");
        Frames(2);
        var air = city.Node.GetComponent<AudioSource>()!;
        Assert.True(air.IsPlaying);
        MoviePlayer.IsPlay = true;
        Frames(1);
        Assert.False(air.IsPlaying);
        MoviePlayer.IsPlay = false;
        Frames(1);
        Assert.True(air.IsPlaying);
    }

    [Fact]
    public void Music_follows_the_occasion_and_the_region()
    {
        var player = GameMgr.Inst.UserInfo;
        player.MyCity = THEME.SCUTUM;
        Audio.BGMPlay(BGM_TYPE.City);
        Assert.Equal("city-stone", Playing);
        Frames(30);
        float heard = Audio.BgAudioSource.Time;
        Audio.BGMPlay(BGM_TYPE.City);
        Assert.True(heard > 0 && Audio.BgAudioSource.Time == heard);
        player.MyCity = THEME.MELN;
        Audio.BGMPlay(BGM_TYPE.City);
        Assert.Equal("city-lava", Playing);

        Audio.BGMPlay(BGM_TYPE.Ingame);
        Audio.BGMPlayBattleSuccess();
        Assert.Equal("", Playing);
        Assert.Contains(Audio.Node.GetComponents(), source => source is { IsPlaying: true, Clip.Name: "victory" });
        Audio.BGMPlay(BGM_TYPE.Ingame);
        Assert.EndsWith("-lava", Playing);
        Audio.BGMStop();
        Audio.BGMPlay(BGM_TYPE.Ingame);
        Assert.EndsWith("-lava", Playing);
    }

    /// <summary>The second region's road has begun, but its city was never seen.</summary>
    [Fact]
    public void A_battle_has_the_music_of_its_place_and_a_last_boss_his_own()
    {
        var player = GameMgr.Inst.UserInfo;
        player.MyCity = THEME.LERAD;
        player.SetCurrSpot(new SpotInfo_Client { Data = new() { Theme = THEME.NORTHERNSCUTUM } });
        Audio.BGMPlay(BGM_TYPE.Ingame);
        Assert.EndsWith("-stone", Playing);
        Audio.IsLair = true;
        Audio.BGMPlay(BGM_TYPE.Ingame);
        Assert.Equal("lair-stone", Playing);
        Audio.IsLair = false;
        Audio.BGMPlay(BGM_TYPE.Ingame);
        Assert.EndsWith("-stone", Playing);
    }

    [Theory]
    [InlineData("duel", STAGE_TYPE.PVP_PERSONAL)]
    [InlineData("duel", STAGE_TYPE.PVP_PLUNDER)]
    [InlineData("tower", STAGE_TYPE.InfiniteTower)]
    [InlineData("cave", STAGE_TYPE.DailyDungeon)]
    [InlineData("raid", STAGE_TYPE.CorpsBattle)]
    [InlineData("leader", STAGE_TYPE.CorpsBattleBoss)]
    [InlineData("dream-lava", STAGE_TYPE.WorldBoss)]
    public void Each_kind_of_battle_has_its_own_music(string tune, STAGE_TYPE type)
    {
        Assert.True(DataMgr.Inst.DataLoad());
        (GameMgr.Inst.StageType, GameMgr.Inst.WorldBossID) = (type, 100_002); // Kettleback dreams
        Audio.BGMPlay(BGM_TYPE.Ingame);
        Assert.Equal(tune, Playing);
        Audio.BGMPlay(BGM_TYPE.Ingame_boss); // a champion's own belongs to the road
        Assert.Equal(tune, Playing);
    }

    [Fact]
    public void The_towers_music_begins_higher_on_each_floor()
    {
        Assert.True(DataMgr.Inst.DataLoad());
        GameMgr.Inst.StageType = STAGE_TYPE.InfiniteTower;
        float Start(int floor)
        {
            GameMgr.Inst.UserInfo.InfiniteTowerPositionSpotID = DataMgr.Inst.InfiniteTowerDataList[floor - 1].Index;
            Audio.BGMStop();
            Audio.BGMPlay(BGM_TYPE.Ingame);
            return Audio.BgAudioSource.Time / Audio.BgAudioSource.Clip!.Seconds;
        }
        Assert.Equal([0, 1, 5, 0], from floor in (int[])[1, 2, 6, 7] select (int)MathF.Round(6 * Start(floor)));
    }

    /// <summary>A boss enters with a bell.</summary>
    [Fact]
    public void Music_that_begins_is_heard_from_its_first_stroke()
    {
        GameMgr.Inst.UserInfo.MyCity = THEME.LERAD;
        Audio.IsLair = true;
        Mixer.Open();
        double Loud(float seconds)
        {
            float[] heard = new float[(int)(seconds * Mixer.Rate) * 2];
            Mixer.Mix(heard);
            return 10 * Math.Log10(heard.Average(x => x * x));
        }
        try
        {
            Audio.BGMPlay(BGM_TYPE.Ingame);
            Assert.True(SpinWait.SpinUntil(() => !Mixer.Reads, TimeSpan.FromMinutes(1)));
            Assert.InRange(Loud(.25f) - Loud(2), -4, 4);
        }
        finally { Mixer.Close(); }
    }

    [Fact]
    public void A_citys_tune_goes_on_after_a_battle_where_it_was_left()
    {
        Audio.BGMPlay(BGM_TYPE.City);
        string tune = Playing;
        Frames(600);
        Audio.BGMPlay(BGM_TYPE.Ingame);
        Frames(300);
        Audio.BGMPlayBattleSuccess();
        Frames(60);
        Audio.BGMPlay(BGM_TYPE.City);
        Assert.Equal(tune, Playing);
        Assert.Equal(10, Audio.BgAudioSource.Time, .1);
        // its turn is over when it has been heard twice, however often it was broken off
        Frames((int)((Audio.BgAudioSource.Clip!.Seconds * 2 - 9) * 60));
        Assert.Equal("field-map", Playing);
    }

    /// <summary>Also on the map of a region where the hero didn't fight last.</summary>
    [Fact]
    public void Tunes_go_on_where_they_stopped_on_the_map_in_the_city_and_in_the_bag()
    {
        var player = GameMgr.Inst.UserInfo;
        player.MyCity = THEME.LERAD;
        (player.MySpace, Audio.MapRegion) = (MYSPACE.FieldMap, THEME.MELN);
        var heard = new Dictionary<string, float>();
        void Hear(BGM_TYPE type, string tune)
        {
            Audio.BGMPlay(type);
            Assert.Equal(tune, Playing);
            Assert.Equal(heard.GetValueOrDefault(tune), Audio.BgAudioSource.Time, .1);
            Frames(300);
            heard[tune] = Audio.BgAudioSource.Time;
        }
        for (int round = 0; round < 2; round++)
        {
            player.MySpace = MYSPACE.FieldMap;
            Hear(BGM_TYPE.City, "city-lava");
            Hear(BGM_TYPE.Character, "character");
            Hear(BGM_TYPE.City, "city-lava");
            player.MySpace = MYSPACE.Lobby;
            Hear(BGM_TYPE.City, "city-forest");
            Hear(BGM_TYPE.Character, "character");
        }
    }

    /// <summary>They are written in D: in C they lie two semitones lower. The forest's road has the chord of D too,
    /// until it climbs.</summary>
    [Fact]
    public void Signs_take_the_key_of_what_is_playing()
    {
        double Semitones()
        {
            Audio.EFMPlay("Sound/UI/enhance-success", ".wav", 1);
            return Math.Round(12 * Math.Log2(Audio.Node.GetComponents()
                .Last(source => source is { IsPlaying: true, Clip.Name: "enhance-success" }).Pitch), 3);
        }
        Assert.Equal(0, Semitones());
        Audio.BGMPlay(BGM_TYPE.Character);
        Assert.Equal(-2, Semitones());
        GameMgr.Inst.UserInfo.MyCity = THEME.LERAD;
        Audio.BGMPlay(BGM_TYPE.Ingame);
        Assert.Equal(0, Semitones());
        var keys = new List<double>();
        for (int i = 0; i < Audio.BgAudioSource.Clip!.Seconds; i += 4)
        {
            Frames(4, 1);
            if (Semitones() is var key && (keys.Count == 0 || key != keys[^1])) keys.Add(key);
        }
        Assert.Equal([0, -2, 0], keys);
    }

    [Fact]
    public void A_piece_heard_twice_makes_way_for_the_next_of_its_kind()
    {
        Audio.BGMPlay(BGM_TYPE.City);
        string first = Playing;
        Frames((int)(Audio.BgAudioSource.Clip!.Seconds * 1.9f * 60));
        Assert.Equal(first, Playing);
        Frames((int)(Audio.BgAudioSource.Clip!.Seconds * .2f * 60));
        Assert.Equal("field-map", Playing);
    }

    [Fact]
    public void A_results_tune_plays_once_and_the_inns_waltz_follows_until_other_music_begins()
    {
        int Tunes() => Audio.Node.GetComponents().Count(source => source is { IsPlaying: true, Clip.Name: "victory" });
        Audio.BGMPlay(BGM_TYPE.Ingame);
        Audio.BGMPlayBattleSuccess();
        Audio.BGMPlayBattleSuccess();
        Assert.Equal((1, ""), (Tunes(), Playing));
        Frames(900);
        Assert.Equal((0, "inn"), (Tunes(), Playing));
        float heard = Audio.BgAudioSource.Time;

        Audio.BGMPlay(BGM_TYPE.Ingame);
        Audio.BGMPlayBattleSuccess();
        Audio.BGMPlay(BGM_TYPE.City);
        Assert.Equal(0, Tunes());
        Assert.StartsWith("city-", Playing);

        // whoever wants to hear music alone gets the waltz too, and it goes on where it was left
        Audio.EFMVolume = 0;
        Audio.BGMPlay(BGM_TYPE.Ingame);
        Audio.BGMPlayBattleSuccess();
        Frames(2);
        Audio.BGMPlayBattleSuccess();
        Assert.Equal((0, "inn"), (Tunes(), Playing));
        Assert.Equal(heard, Audio.BgAudioSource.Time, .1);

        // music off is off
        (Audio.EFMVolume, Audio.BGMVolume) = (1, 0);
        Audio.BGMPlay(BGM_TYPE.Ingame);
        Audio.BGMPlayBattleSuccess();
        Assert.Equal(0, Tunes());
    }
}

static class Sources
{
    public static IEnumerable<AudioSource> GetComponents(this Node node) => node.Components.OfType<AudioSource>();
}
