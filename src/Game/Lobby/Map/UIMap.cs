using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The painted map of one region, by day, at dusk or at night, with the places that can be entered.</summary>
public sealed partial class UIMap : Component
{
    const int NewRoad = 900006, NewHour = 900007;

    UISpotMgr _spotMgr = null!;
    THEME _theme;
    ExLabel _areaName = null!;
    Node? _openNextArea;
    ExLabel? _lblOpenNextArea;
    /// <summary>The land and the clouds over it.</summary>
    Picture[] _sprBackGround = [];
    ExUIEffect? _effOpenNextArea;
    /// <summary>They come out at dusk.</summary>
    Fireflies? _lights;
    /// <summary>What the pictures' names begin with.</summary>
    string _pictures = "";
    MapView _view = null!;
    Button _btnCity = null!;
    byte _currLevel;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public THEME Theme => _theme;
    public UISpotMgr GetSpotMgr() => _spotMgr;

    SpotData? FirstBattle() => _spotMgr.SpotList.Find(spot => spot.SpotType == SPOTTYPE.MAIN) is { } first
        ? DataMgr.Inst.GetSpotData(first.SpotID) : null;

    public bool Init(byte level)
    {
        RefreshUI(level);
        if (FirstBattle() is { } row) _areaName.ChangeStringID(row.ThemeStringIndex);
        string[] kinds = ["", "_clouds"];
        for (int i = 0; i < _sprBackGround.Length; i++)
            _sprBackGround[i].Image = Resources.Load<Image>($"UI/texture/map/{_pictures}{kinds[i]}_{level + 1}");
        _lights.Show(level > 0);
        StartRoutine(Arrive());
        return true;
    }

    public void RefreshUI(byte level)
    {
        _currLevel = level;
        Player.UpdateMyQuestList();
        _spotMgr.OnEnterScene(level);
        _btnCity.Interactive = _spotMgr.Furthest() is not null;
    }

    public void refreshUI() => RefreshUI(_currLevel);

    /// <summary>Has something done whenever a finger moves the map.</summary>
    public void OnDrag(Action action)
    {
        _view.Dragged -= action;
        _view.Dragged += action;
    }

    /// <summary>Back to the city of the place where the player is.</summary>
    public void GotoCity()
    {
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onBackbtn_HighLightEffect");
        LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupAdventure), []);
        LobbyMgr.Inst.SendMessageToPopup(nameof(UIPopupAdventure), "OnClick_Exit");
    }

    /// <summary>To the city on this map.</summary>
    void OnClick_City()
    {
        if (_spotMgr.Furthest() is { } here && Player.GetCurrentCityTheme() != Player.GetCityTheme(_theme))
            _spotMgr.SetCurrSpot(here);
        GotoCity();
    }

    /// <summary>Tells of the region or the hour that has opened behind this map.</summary>
    public IEnumerator<Wait> NewAreaOpen(float time, DefaultDelegate? deleFinish)
    {
        if (_openNextArea == null) { Log.Error("##[err] _openNextArea is null : "); yield break; }
        bool last = FirstBattle()?.StageNo1 == (int)DataMgr.Inst.GetFormulaValue(FORMULA.ENDZONENO);
        if (last && _currLevel == 2) yield break;
        if (_lblOpenNextArea != null) _lblOpenNextArea.ChangeStringID(last ? NewHour : NewRoad);
        _openNextArea.SetActive(true);
        _effOpenNextArea = _openNextArea.GetComponentInChildren<ExUIEffect>(includeInactive: true);
        if (_effOpenNextArea != null) _effOpenNextArea.Play(null);
        yield return Wait.RealSeconds(time);
        if (_openNextArea == null) yield break; // another map has taken the place of this one
        _openNextArea.SetActive(false);
        deleFinish?.Invoke();
    }
}
