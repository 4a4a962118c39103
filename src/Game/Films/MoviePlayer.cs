/*
 * Wraps a FilmPlayer with subtitles, a skip hint and a pause of the other audio. Open creates the
 * panel, sets it up and calls Play, which marks the film as running and starts a routine. That
 * routine waits until the subtitles begun in OnStart are read, then starts the film and the
 * routine that shows them. The film's end and the second tap both lead to Stop, which clears the
 * flags, tells DelegateStop and lets the audio go on.
 */
using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Shows a film over the screen, with subtitles in the player's language. A tap shows how to skip it,
/// a second one does.</summary>
public sealed partial class MoviePlayer : Component
{
    const float SkipHint = 3;
    const string Panel = "UI/Controls/pnl_IntroMovie";

    FilmPlayer _videoPlayer = null!;
    Node _sprSubtitleObj = null!;
    Label _lblSubtitle = null!, _lblSkip = null!;
    Label? _lblExtraInfo;
    SubtitleFileData[] _subtitleFileDataList = [];
    readonly List<SubtitleData> _subtitleDataList = [];
    bool _initialized, _isPlaying;
    Routine? _subtitles;

    /// <summary>Some film runs, and the lobby must not disturb it.</summary>
    public static bool IsPlay;
    static MoviePlayer() => GameLoop.Resetting += () => IsPlay = false;

    public bool EnableSkip = true;
    /// <summary>Told once that the film is over.</summary>
    public DefaultDelegate? DelegateStop;

    /// <summary>The subtitles are read, or there are none.</summary>
    public bool Initialized => _initialized;
    public bool IsPlaying => _isPlaying;

    public void SetUrl(string url) => _videoPlayer.Url = url;
    public void SetExtraInfo(string text) { if (_lblExtraInfo != null) _lblExtraInfo.Text = text; }
    public void StopLooping() => _videoPlayer.IsLooping = false;

    /// <summary>Shows a film once, over everything. Without a panel for it, it has ended at once.</summary>
    public static MoviePlayer? Open(Node parent, string film, DefaultDelegate ended)
    {
        if (ContentPackMgr.LoadAssetUI<Template>(Panel, Template.Extension) is not { } template)
        {
            Log.Error("##[error] failed to load pnl_introMoview");
            ended();
            return null;
        }
        var player = template.Instantiate(parent).GetComponent<MoviePlayer>()!;
        (player.Node.LocalScale, player.Node.LocalPosition) = (Vector3.One, Vector3.Zero);
        // All this comes before Play: the subtitles' folder is taken from the url, and a missing
        // film ends as soon as it is started.
        player.SetUrl(film);
        player.StopLooping();
        player.DelegateStop = ended;
        player.SetExtraInfo("");
        player.Play();
        return player;
    }

    protected override void OnStart()
    {
        // Open calls Play right after creating the panel, so the film may already be marked as
        // running here and must then stay visible.
        if (!_isPlaying) _videoPlayer.Node.SetActive(false);
        _sprSubtitleObj.SetActive(false);
        _lblSkip.Node.SetActive(false);
        _videoPlayer.Ended += OnFinished;
        StartRoutine(processParseSubtitle());
    }

    IEnumerator<Wait> processParseSubtitle()
    {
        Log.Info("##[Info] MoviePlayer - start parse subtitle");
        // Only the file name of the entry is kept if the film has a folder: "intro/subtitles-ko"
        // with the film "Movie/ep2/film" becomes "Movie/ep2/subtitles-ko".
        string address =
            Array.Find(_subtitleFileDataList, file => file.Language == DataMgr.Inst.LanguageCode)?.Path ?? "";
        // each film has its own beside it
        if (address != "" && Path.GetDirectoryName(_videoPlayer.Url.TrimStart('/')) is { Length: > 0 } folder)
            address = $"{folder.Replace('\\', '/')}/{Path.GetFileName(address)}";
        yield return Wait.Frame;
        if (Resources.Load<string>(address) is { } text) ParseSubtitles(text, _subtitleDataList);
        else Log.Warning($"##[Warning]## read {address} file is failed.  error = not found");
        // Set even when no file was found, as progressPlay waits for it; the film then runs
        // without subtitles.
        _initialized = true;
    }

    public void Play()
    {
        if (_isPlaying || !Node.ActiveInHierarchy) return;
        // Set before the film really starts, so that a second Play is refused during the wait and
        // a Stop can call it off.
        IsPlay = _isPlaying = true;
        _lblSkip.Node.SetActive(false);
        _videoPlayer.Node.SetActive(true);
        StartRoutine(progressPlay());
    }

    IEnumerator<Wait> progressPlay()
    {
        while (!_initialized) yield return Wait.Frame;
        if (!_isPlaying) yield break;
        AudioMgr.Inst.PlayPause();
        UIThrobber.Inst.HideThrobber();
        _videoPlayer.Play();
        // A missing film raises Ended inside Play and has led to Stop by now, so the flag is asked
        // again.
        if (_isPlaying) _subtitles = StartRoutine(processShowSubtitle());
    }

    /// <summary>The subtitles have a clock of their own, which starts with the film.</summary>
    IEnumerator<Wait> processShowSubtitle()
    {
        Log.Info("##[Info] Show subtitle");
        float clock = 0;
        foreach (var subtitle in _subtitleDataList)
        {
            // A subtitle from 2 to 4.5 seconds waits here until the clock reaches 2 and below
            // until 4.5. If its start has already passed, it appears without waiting.
            for (; clock < subtitle.StartTime; clock += Step) yield return Wait.Frame;
            _sprSubtitleObj.SetActive(true);
            _lblSubtitle.Text = subtitle.Content;
            for (; clock < subtitle.EndTime; clock += Step) yield return Wait.Frame;
            _sprSubtitleObj.SetActive(false);
        }
        _subtitles = null;
    }

    /// <summary>Whoever is asked something misses nothing of the film.</summary>
    protected override void OnUpdate() => _videoPlayer.IsHeld = GameUIMgr.Inst.IsShowMessageBox();
    /// <summary>
    /// Zero while the film is held, so that the subtitles stand still with it.
    /// </summary>
    float Step => _videoPlayer.IsHeld ? 0 : Clock.Delta;

    public void Stop()
    {
        // Remembered before the flag is cleared, since Stop may also come when nothing runs, and
        // the audio is then left alone.
        bool played = _isPlaying;
        IsPlay = _isPlaying = false;
        _videoPlayer.Stop();
        _videoPlayer.Node.SetActive(false);
        StopRoutine(_subtitles);
        _subtitles = null;
        _sprSubtitleObj.SetActive(false);
        (var stopped, DelegateStop) = (DelegateStop, null);
        // The field is already empty here, so a callback that calls Stop again isn't told twice.
        stopped?.Invoke();
        if (played) AudioMgr.Inst.PlayUnPause();
    }

    /// <summary>A tap on the film.</summary>
    public void OnSkip()
    {
        if (!EnableSkip) return;
        // The visible hint is itself the memory of the first tap; once it has gone, the next tap
        // only shows it again.
        if (_lblSkip.Node.ActiveInHierarchy) { Stop(); return; }
        _lblSkip.Node.SetActive(true);
        StartRoutine(HideHint());
    }

    IEnumerator<Wait> HideHint()
    {
        yield return Wait.Seconds(SkipHint);
        _lblSkip.Node.SetActive(false);
    }

    /// <summary>
    /// A looping film raises Ended after each round, which must not close the player.
    /// </summary>
    void OnFinished(FilmPlayer film) { if (!film.IsLooping) Stop(); }

    /// <summary>
    /// Covers a player destroyed without Stop, whose static flag would otherwise stay set. One that
    /// isn't playing leaves the flag alone, as it may belong to another.
    /// </summary>
    protected override void OnDestroy() { if (_isPlaying) IsPlay = false; }
}
