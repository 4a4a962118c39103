/*
 * Runs the choice of a hero from the first film to the loading of the tutorial. OnShow blocks the
 * page and plays the intro; its end calls OnIntroEnd, which sets up the three figures and selects
 * one. Select switches story, button and film together. Confirm tells the server, then asks for
 * the player's data, and OnDataLoaded goes on from there to the tutorial stage.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

/// <summary>Lets the player choose among the three heroes, after the film that tells why they are needed.
/// Each has a story and a short film.</summary>
public sealed class UIPageSelectClass : BasePage
{
    const string Films = "intro/";
    const int TutorialTip = 10005;

    /// <summary>
    /// The index in this array is also the index of figure, story and button, so a change of order
    /// here must be made in those arrays as well.
    /// </summary>
    static readonly CHARACTERCLASS[] classes = [CHARACTERCLASS.LAMBAST, CHARACTERCLASS.PHAEDRA, CHARACTERCLASS.REAPER];

    Node _renderTextureCharDisplay = null!, _goBlock = null!;
    /// <summary>The heroes side by side, their stories and their buttons, in the order of the classes.</summary>
    ManneguinChar[] _previewChar = [];
    Node[] _goClassDesc = [];
    Toggle[] _tglClass = [];
    FilmPlayer _movie = null!;
    /// <summary>The way back, for a player who has a hero already.</summary>
    Node _btnBack = null!;
    MoviePlayer? _introMovie;
    CHARACTERCLASS _selectedClass = CHARACTERCLASS.LAMBAST;
    /// <summary>The player has walked the road with another hero.</summary>
    bool _knowsRoad;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public override bool OnKey_Back() => false;
    protected override void OnDestroy() { if (_introMovie != null) Destroy(_introMovie.Node); }

    void OnShow(bool first)
    {
        // Stays until OnIntroEnd has selected a hero, so nothing can be chosen during the film.
        _goBlock.SetActive(true);
        _renderTextureCharDisplay.SetActive(false);
        _btnBack.SetActive(Player.ActiveCharacterID != 0);
        // A film from an earlier showing would otherwise remain beside the new one.
        if (_introMovie != null) Destroy(_introMovie.Node);
        _introMovie = null;
        GameUIMgr.Inst.HideLoading();
        _introMovie = MoviePlayer.Open(Node.Parent!, Films + "intromovie.mp4", OnIntroEnd);
    }

    void OnIntroEnd() => Guarded(() =>
    {
        if (_introMovie != null) _introMovie.Node.SetActive(false);
        _renderTextureCharDisplay.SetActive(true);
        _movie.Node.SetActive(false);
        // Select ignores the class that is already chosen; without NONE the first selection could
        // end there and leave story and film unset.
        _selectedClass = CHARACTERCLASS.NONE;
        for (int i = 0; i < classes.Length; i++)
        {
            _previewChar[i].InitDataByMask(classes[i], 0, DataMgr.Inst.GetPCData(classes[i])?.DefaultSkinName ?? "");
            _previewChar[i].Show(true);
            _previewChar[i].PlayIdleAnim();
        }
        // Starts with the active hero's class, or with LAMBAST for a player who has none.
        Select(Player.ActiveCharacterID != 0 ? Player.ActiveCharacterClass : CHARACTERCLASS.LAMBAST);
        _goBlock.SetActive(false);
    });

    void OnClickLambast() => Select(CHARACTERCLASS.LAMBAST);
    void OnClickPhaedra() => Select(CHARACTERCLASS.PHAEDRA);
    void OnClickReaper() => Select(CHARACTERCLASS.REAPER);

    void Select(CHARACTERCLASS charClass) => Guarded(() =>
    {
        if (charClass == _selectedClass) return;
        _movie.Node.SetActive(true);
        _movie.Stop();
        // LAMBAST, for example, gives intro/lambast_intro_skill.mp4, so the film names depend on
        // the names in the enum.
        _movie.Url = $"{Films}{charClass.ToString().ToLowerInvariant()}_intro_skill.mp4";
        _selectedClass = charClass;
        for (int i = 0; i < classes.Length; i++)
        {
            bool chosen = classes[i] == charClass;
            _goClassDesc[i].SetActive(chosen);
            _tglClass[i].Value = chosen;
            if (chosen) _previewChar[i].PlayAnimBySelect();
        }
        // Ends a PlayFilm still waiting for its frame, so quick taps do not start the film twice.
        StopAllRoutines();
        StartRoutine(PlayFilm());
    });

    IEnumerator<Wait> PlayFilm()
    {
        Log.Info("##[info] Class - play movie !!");
        // Gives the film player one frame after its node is switched on and its address is
        // changed.
        yield return Wait.Frame;
        _movie.Play();
    }

    void OnClick_SelectClass() => Guarded(Confirm);

    void Confirm()
    {
        // The hero must already be in the player's list; none is created here. Without a matching
        // slot the click ends with a line in the log.
        if (Player.CharacterList.Find(slot => slot.CharProp?.CharClass == _selectedClass) is not { } hero)
        {
            Log.Warning($"##[Warning] if (charSlot == null), _selectedClass : {_selectedClass}");
            return;
        }
        GameUIMgr.Inst.CheckClearForceTutorial();
        // Remembered now, because the character changes before OnDataLoaded needs it.
        _knowsRoad = GameUIMgr.Inst.IsClearForceTutorial;
        // The active hero changes locally only after the server has agreed.
        if (!NetModule.CheckResult(NetModule.SetSelectCharacter(hero.Info.mCharID))) return;
        Player.ActiveCharacterID = hero.Info.mCharID;
        Player.RequestData(OnDataLoaded);
    }

    void OnDataLoaded(int error) => Guarded(() =>
    {
        if (error != 0) { LobbyMgr.Inst.TellLoadingFailed(error); return; }
        StopAllRoutines();
        UIBadgeMgr.Inst.Load();
        PrefsMgr.Inst.WriteFirstSelectClass();
        // Only a player who knows the road needs the tutorial state saved again; if that fails the
        // stage is not loaded.
        if (_knowsRoad && !GameUIMgr.Inst.SaveForceTutorial()) return;
        GameUIMgr.Inst.LoadSceneTutorialStage(TutorialTip, 0);
    });

    void OnClick_Back() => LobbyMgr.Inst.ShowCity();
}
