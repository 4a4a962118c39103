using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Plays the game's sounds and its one piece of music, each at the volume that the player has set.</summary>
public sealed class AudioMgr : ImmortalComponentSingleton<AudioMgr>
{
    const int FirstSources = 10;
    /// <summary>Music comes back and goes softly; what begins is there before its first stroke.</summary>
    const float MusicFade = .6f, BeginningFade = .02f;
    /// <summary>How often a piece is heard before another takes its turn.</summary>
    const int Rounds = 2;
    const string Packs = "content/resources/", Music = "Sound/BGM/";

    float _eFMVolume = 1, _bGMVolume = 1;
    readonly List<AudioSource> _eFMAudioSourceList = [];
    /// <summary>A result's tune; music follows it, or takes its place.</summary>
    AudioSource? _jingle;
    BackgroundAudioList? _backgroundAudioList;
    AudioSource? _bgAudioSource;
    BGM_TYPE _curBGMType;
    (float From, float Pitch)[] _signKeys = [];
    double _heardBy = double.MaxValue;
    MusicPlace _place;
    /// <summary>Where the music of each occasion and place was left, and how long it goes on before another takes its
    /// turn.</summary>
    readonly Dictionary<(BGM_TYPE, MusicPlace), (AudioClip Clip, float At, double Left)> _left = [];
    /// <summary>The window that has opened or closed in this frame, unless something more telling was heard.</summary>
    string _window = "";
    bool _told;

    /// <summary>The entry of the music chosen last.</summary>
    public BGAudioClip? CurrBGAudioClip { get; set; }
    /// <summary>A region's last boss waits in this battle, who has music of his own.</summary>
    public bool IsLair { get; set; }
    /// <summary>The region whose map was opened last: on the map one hears its city's music.</summary>
    public THEME MapRegion { get; set; }

    protected override void InitOnCreate()
    {
        Log.Info("##[info] AudioMgr - InitOnCreate");
        if (_initialized) return;
        try
        {
            for (int i = 0; i < FirstSources; i++) AddSource();
            EFMVolume = Preferences.GetFloat("EFMVolume", 1);
            BGMVolume = Preferences.GetFloat("BGMVolume", 1);
            Widgets.Button.SoundPlayer = static path => Inst.EFMPlay(path, ".wav", 1);
            _initialized = true;
        }
        catch (Exception e) { CrashReportToolWrapper.LogHandledException(e); }
    }

    protected override void DestroyInSingleton()
    {
        _eFMAudioSourceList.Clear();
        (_backgroundAudioList, _bgAudioSource) = (null, null);
        (_jingle, CurrBGAudioClip) = (null, null);
    }

    /// <summary>The volume of all but music, 0 to 1. What plays already keeps its own.</summary>
    public float EFMVolume
    {
        get => _eFMVolume;
        set => Preferences.SetFloat("EFMVolume", _eFMVolume = Math.Clamp(value, 0, 1));
    }

    public float BGMVolume
    {
        get => _bGMVolume;
        set
        {
            Preferences.SetFloat("BGMVolume", _bGMVolume = Math.Clamp(value, 0, 1));
            SetMusicVolume();
        }
    }

    void SetMusicVolume() => BgAudioSource.Volume = _bGMVolume * (CurrBGAudioClip != null ? CurrBGAudioClip.volume : 1);

    AudioSource AddSource()
    {
        var source = Node.AddComponent<AudioSource>();
        _eFMAudioSourceList.Add(source);
        return source;
    }

    public AudioSource BgAudioSource
    {
        get
        {
            if (_bgAudioSource != null) return _bgAudioSource;
            _bgAudioSource = Node.AddComponent<AudioSource>();
            (_bgAudioSource.Loop, _bgAudioSource.Fade) = (true, MusicFade);
            return _bgAudioSource;
        }
    }

    /// <summary>A source that is silent now; there are always enough.</summary>
    public AudioSource GetEFMAudioSource(AudioClip? clip)
    {
        foreach (var source in _eFMAudioSourceList) if (!source.IsPlaying) return source;
        return AddSource();
    }

    public void EFMPlay(AudioClip? clip, float volume)
    {
        if (_eFMVolume <= 0 || clip is null) return;
        var source = GetEFMAudioSource(clip);
        (source.Clip, source.Volume, source.Pitch) = (clip, _eFMVolume * volume, SignPitch);
        source.Play();
    }

    /// <summary>What is heard on the screen takes the key of the music, also where that changes it on the way.
    /// </summary>
    float SignPitch
    {
        get
        {
            if (!BgAudioSource.IsPlaying) return 1;
            float pitch = 1, time = BgAudioSource.Time;
            foreach (var (from, to) in _signKeys) if (from <= time) pitch = to;
            return pitch;
        }
    }

    /// <summary>The builder has written beside each tune from which second on signs sound how many semitones higher.
    /// </summary>
    static (float From, float Pitch)[] SignKeysOf(AudioClip music) =>
        Resources.Load<string>(Music + music.Name) is not { } keys ? []
            : [.. keys.Split('\n').Select(line => line.Split(' '))
                .Select(key => (float.Parse(key[0]), MathF.Pow(2, int.Parse(key[1]) / 12f)))];

    /// <summary>The same at a place in the world, heard from where the player looks.</summary>
    /// <param name="sings">It is a chord, which takes the key of the music too.</param>
    public void EFMPlay(AudioClip? clip, float volume, Vector3 at, bool sings)
    {
        if (_eFMVolume > 0 && clip is not null)
            AudioSource.PlayAt(clip, at, _eFMVolume * volume, sings ? SignPitch : 1);
    }

    public void EFMPlay(string? path, string extension, float volume)
    {
        if (string.IsNullOrEmpty(path)) return;
        if (LoadClip(path, extension) is { } clip) EFMPlay(clip, volume);
    }

    /// <summary>Lets hear what has happened on the screen.</summary>
    public void PlayOnScreen(string sound)
    {
        _told = true;
        EFMPlay("Sound/UI/" + sound, ".wav", 1);
    }

    /// <summary>A find of one to four stars, the dearer the longer.</summary>
    public void PlayFind(int stars) => PlayOnScreen($"item-{Math.Clamp(stars, 1, 4)}");

    /// <summary>A window opens or closes: one is heard in a frame, and none beside what tells more.</summary>
    public void PlayWindow(string sound) => _window = sound;

    protected override void OnLateUpdate()
    {
        if (_window != "" && !_told) PlayOnScreen(_window);
        (_window, _told) = ("", false);
    }

    static AudioClip? LoadClip(string path, string extension)
    {
        var clip = ContentPackMgr.LoadAsset<AudioClip>(Packs + path, path, extension, false, ContentPackGroup.Normal);
        if (clip is null) Log.Warning($"##[Warning] Fail load audio clip : {path}");
        return clip;
    }

    /// <summary>Plays a clip unheard, so that its first real use doesn't wait for the file.</summary>
    public void AwakeEFMPlay(AudioClip? clip, float volume)
    {
        if (clip is null) return;
        var source = GetEFMAudioSource(clip); // one that is heard would be cut off
        (source.Clip, source.Volume) = (clip, 0);
        source.Play();
        source.Stop();
    }

    public void PlayClipAtPoint(AudioClip? clip, Vector3 position, float volume)
    {
        if (clip is not null && _eFMVolume > 0) AudioSource.PlayAt(clip, position, volume);
    }

    /// <summary>Loops music of a kind, that of the player's region where there is one.
    /// The same music goes on without a break, and other music where it was left.</summary>
    public void BGMPlay(BGM_TYPE type)
    {
        var mode = GameMgr.Inst.Mode;
        // the road's champions bring music of their own, all others fight to that of the place
        if (type == BGM_TYPE.Ingame_boss && mode.Type != STAGE_TYPE.Normal) type = BGM_TYPE.Ingame;
        var place = PlaceOf(type);
        if ((type, place) == (_curBGMType, _place)) return;
        KeepPlace();
        (_curBGMType, _place) = (type, place);
        if (ListBackgroundAudio is not { } music) return;
        float? opening = type == BGM_TYPE.Ingame ? mode.MusicFrom : null;
        if (opening == null && _left.TryGetValue((type, place), out var left)
            && Array.Find(music.Pieces(type, place), piece => piece.AudioClipName.Contains(left.Clip.Name))
                is { } same)
        {
            CurrBGAudioClip = same;
            BGMPlay(left.Clip, same.volume, left.At, goesOn: true);
            _heardBy = Clock.RealTime + left.Left;
            return;
        }
        var entry = music.FindBGAudioClip(BgAudioSource.Clip, type, place);
        CurrBGAudioClip = entry;
        if (entry == null || BgAudioSource.Clip is { } playing && entry.AudioClipName.Contains(playing.Name)) return;
        if (LoadClip(entry.AudioClipName, entry.AudioClipExtension) is { } clip)
            BGMPlay(clip, entry.volume, (opening ?? 0) * clip.Seconds);
        else _curBGMType = BGM_TYPE.None;
    }

    /// <summary>Battles and cities have music of their own; all else sounds alike wherever the player is.</summary>
    MusicPlace PlaceOf(BGM_TYPE type)
    {
        var (player, mode) = (GameMgr.Inst.UserInfo, GameMgr.Inst.Mode);
        return type switch
        {
            BGM_TYPE.Ingame => new(mode.MusicRegion, mode.Type, IsLair && mode.Type == STAGE_TYPE.Normal),
            BGM_TYPE.City => new(player.MySpace == MYSPACE.FieldMap && MapRegion != THEME.NONE
                ? MapRegion : player.GetCurrentCityTheme(), STAGE_TYPE.Normal, false),
            _ => default
        };
    }

    /// <param name="goesOn">It doesn't begin: it was left there.</param>
    public void BGMPlay(AudioClip? clip, float volume, float from = 0, bool goesOn = false)
    {
        if (clip is null) return;
        EndJingle();
        (BgAudioSource.Clip, BgAudioSource.Volume) = (clip, _bGMVolume * volume);
        BgAudioSource.Fade = goesOn ? MusicFade : BeginningFade;
        BgAudioSource.Play(from);
        BgAudioSource.Fade = MusicFade;
        _signKeys = SignKeysOf(clip);
        _heardBy = Clock.RealTime + Rounds * clip.Seconds;
    }

    /// <summary>Only a boss's music always begins at its beginning.</summary>
    void KeepPlace()
    {
        if (BgAudioSource.Clip is { } clip && !_place.Lair && _curBGMType != BGM_TYPE.Ingame_boss)
            _left[(_curBGMType, _place)] = (clip, BgAudioSource.Time, _heardBy - Clock.RealTime);
    }

    public void BGMStop()
    {
        KeepPlace();
        BgAudioSource.Clip = null;
        _curBGMType = BGM_TYPE.None;
    }

    public void BGMPlayBattleSuccess() => PlayJingle(BGM_TYPE.MissionComplete);
    public void BGMPlayBattleFail() => PlayJingle(BGM_TYPE.MissionFail);

    void PlayJingle(BGM_TYPE type)
    {
        // asked for again, it must not end the waltz that has followed it
        if (type == _curBGMType || ListBackgroundAudio is not { } music) return;
        if (music.FindBGAudioClip(BgAudioSource.Clip, type, default) is not { } entry)
        {
            Log.Info($"##[Info][BGMPlay]Is Not Exist : {type}");
            return;
        }
        KeepPlace();
        _place = default;
        EFMPlayByBGM(Packs + entry.AudioClipName, entry.AudioClipName, entry.AudioClipExtension, type, entry.volume);
        BgAudioSource.Clip = null; // its kind stays: whoever asks for the same tune again hears nothing new
    }

    /// <summary>Plays a piece of music once, as a sound.</summary>
    public void EFMPlayByBGM(string pack, string path, string extension, BGM_TYPE type, float volume)
    {
        if (type == _curBGMType) return;
        _curBGMType = type;
        EndJingle();
        // what isn't heard is over at once, and the waltz follows all the same
        _jingle = GetEFMAudioSource(null);
        volume *= MathF.Min(_eFMVolume, _bGMVolume); // it is a sound, and music
        if (volume > 0)
        {
            (_jingle.Clip, _jingle.Volume, _jingle.Pitch) = (LoadClip(path, extension), volume, 1);
            _jingle.Play();
        }
        _jingle.Fade = MusicFade;
    }

    void EndJingle()
    {
        if (_jingle == null) return;
        _jingle.Stop();
        _jingle.Fade = 0;
        _jingle = null;
    }

    protected override void OnUpdate()
    {
        if (Clock.RealTime > _heardBy && BgAudioSource.IsPlaying) PlayNext();
        FollowJingle();
    }

    /// <summary>What has been heard some times makes way for the next piece of its kind.</summary>
    void PlayNext()
    {
        _heardBy = double.MaxValue;
        if (ListBackgroundAudio?.Pieces(_curBGMType, _place) is not { Length: > 1 } pieces) return;
        var next = pieces[(Array.IndexOf(pieces, CurrBGAudioClip) + 1) % pieces.Length];
        CurrBGAudioClip = next;
        BGMPlay(LoadClip(next.AudioClipName, next.AudioClipExtension), next.volume);
    }

    /// <summary>After a result's tune the inn's waltz goes on softly, until somewhere else begins.</summary>
    void FollowJingle()
    {
        if (_jingle == null || _jingle.IsPlaying) return;
        EndJingle();
        if (ListBackgroundAudio?.FindBGAudioClip(null, BGM_TYPE.Pub, default) is not { } entry) return;
        CurrBGAudioClip = entry;
        // it was left under the result's name
        float from = _left.TryGetValue((_curBGMType, _place), out var left) ? left.At : 0;
        BGMPlay(LoadClip(entry.AudioClipName, entry.AudioClipExtension), entry.volume, from, goesOn: true);
    }

    /// <summary>Silence while the game is away or a film plays.</summary>
    public void PlayPause()
    {
        foreach (var source in _eFMAudioSourceList) if (source.IsPlaying) source.Clip = null;
        BgAudioSource.Pause();
        SetMusicVolume();
    }

    public void PlayUnPause()
    {
        BgAudioSource.Resume();
        SetMusicVolume();
    }

    /// <summary>The table of all music; null without its template.</summary>
    public BackgroundAudioList? ListBackgroundAudio
    {
        get
        {
            if (_backgroundAudioList != null) return _backgroundAudioList;
            const string path = "Sound/BackgroundAudioList";
            if (ContentPackMgr.LoadAsset<Template>(Packs + path.ToLowerInvariant(), path, Template.Extension, false,
                ContentPackGroup.Normal) is not { } template
                || template.Instantiate(Node).GetComponent<BackgroundAudioList>() is not { } list)
            {
                Log.Info($"[BackgroundAudioList]Fail Instantiate : {path}");
                return null;
            }
            return _backgroundAudioList = list;
        }
    }
}
