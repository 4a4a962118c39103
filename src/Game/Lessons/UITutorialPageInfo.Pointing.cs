using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

// Who speaks, and how the frame, the hand and the words keep to the control that the page points at,
// at any shape of the screen.
public sealed partial class UITutorialPageInfo
{
    /// <summary>Seconds after which a page lets the player go on whose control isn't to be found.</summary>
    const float Patience = 3;
    /// <summary>A control that was to lead on does for the page's own after so many taps,
    /// and so many windows are closed that hide all of them.</summary>
    const int VainTaps = 3, WindowsInTheWay = 4;
    /// <summary>Too faint to see, but touches still end at the page.</summary>
    const float Unseen = .002f;
    const float HandRoom = 100;
    const float SearchPause = .2f, Gap = 34, Edge = 44, Sliding = 1.1f, High = 150, Low = 66;

    /// <summary>The control, named as in scripted plays ("UIPopupBag.OnClick_Equip"), after those that lead to it:
    /// whoever has closed a window finds the way back.</summary>
    public string[] Target = [];
    /// <summary>Seconds of real time for which the page is not to be seen, so that what the last tap did is.</summary>
    public float Delay;
    /// <summary>Where the hand drags to, in units; without it the hand taps.</summary>
    public Vector2 Drag;
    /// <summary>The number of the townsperson who speaks.</summary>
    public int Speaker = 1;
    /// <summary>Units by which the frame is wider than the control.</summary>
    public float Room = 8;

    Panel? _panel;
    Sprite? _bubble, _face, _more;
    Label? _speaker;
    Node? _hand, _speech;
    TweenPosition? _tap;
    Spotlight? _spotlight;
    Node? _target;
    /// <summary>The page points at its own control, not at one that leads there.</summary>
    bool _isAtAim;
    double _nextSearch, _lostSince = -1;
    Node? _lastStep;
    int _sameSteps, _closedWindows;

    /// <summary>What was won is on show: it stays in the light, and the words keep to the side.</summary>
    bool IsResult => _tutorialData is
    {
        Start_Condition_Type: TUTORIALSTARTTYPE.BATTLESTAGECLEAR
        or TUTORIALSTARTTYPE.FORCEDSTAGECLEAR
        or TUTORIALSTARTTYPE.UIGETSKILLFIRST or TUTORIALSTARTTYPE.UIGAMBLEHAMMER
    };
    bool IsTargetLost =>
        Target.Length > 0 && _target == null && _lostSince >= 0 && Clock.RealTime - _lostSince > Patience;

    void Point()
    {
        _panel = Node.GetComponent<Panel>();
        if (DataMgr.Inst.GetCityNPCData(Speaker) is { } person)
        {
            if (_face != null) _face.Art = $"face_{person.ImageIndex}";
            if (_speaker != null) _speaker.Text = Words.Of(person.StringIndex);
        }
        if (_tap != null && Drag != Vector2.Zero)
        {
            _tap.From = Vector3.Zero;
            _tap.To = new(Drag, 0);
            _tap.Duration = Sliding;
            _tap.Loop = TweenLoop.Loop;
        }
        // a page that waits for deeds leaves the battle free
        if (!isPossibleClick())
            foreach (var area in Node.GetComponentsInChildren<TouchArea>(includeInactive: true)) area.Enabled = false;
        if (!InBattle && !_uiParent!.HasTaught) Delay = 0;
        ShowTarget(false);
        Follow();
    }

    void ShowTarget(bool show)
    {
        _goButtonFocusArea.Show(show);
        _hand.Show(show);
        if (!show && _spotlight != null) _spotlight.Place = null;
    }

    void Follow()
    {
        if (Delay > 0) Delay -= Clock.SmoothDelta;
        bool shows = Delay <= 0 && !HouseAdScreen.IsOpen && !(InBattle && InGameMain.Inst.IsPaused);
        if (_panel != null) _panel.Alpha = shows ? 1 : Unseen;
        // what still moves hides controls: patience begins with the page
        if (!shows) { _speech.Show(false); return; }
        _rest += Clock.RealDelta;
        // the arrow says that a tap anywhere will do
        _more.Show(MayClick && (_clickAreaType == ClickAreaType.Background || IsTargetLost));
        if (Target.Length > 0 && (_target == null || !_target.ActiveInHierarchy || !InBattle)) Search();
        var box = _target != null ? BoxOf(_target) : null;
        if (box is { } place) Surround(place);
        Speak(box);
    }

    void Surround(Vector4 place)
    {
        if (_goButtonFocusArea != null)
        {
            _goButtonFocusArea.LocalPosition = new(place.X, place.Y, 0);
            if (_goButtonFocusArea.GetComponent<Widget>() is { } frame)
                (frame.Width, frame.Height) = (place.Z, place.W);
        }
        if (_spotlight != null) _spotlight.Place = place;
        if (_hand == null) return;
        _hand.LocalPosition = new(place.X, place.Y, 0);
        _hand.LocalEuler = new(0, 0, TurnAt(place));
    }

    /// <summary>The hand comes from below and the right, or from where the screen has room for it.</summary>
    float TurnAt(Vector4 place)
    {
        if (Drag != Vector2.Zero || Node.GetComponentInParent<UIRoot>() is not { } root) return 0;
        bool low = place.Y - HandRoom < -root.Height / 2, right = place.X + HandRoom > root.Width / 2;
        return low ? right ? 180 : 90 : right ? 270 : 0;
    }

    /// <summary>Words and shade belong to the page's own control; on the way to it the player sees all that is there,
    /// and a hand.</summary>
    void Speak(Vector4? box)
    {
        bool speaks = Target.Length == 0 || _target != null && _isAtAim || IsTargetLost;
        _spotlight.Show(speaks && isPossibleClick() && !IsResult);
        _speech.Show(speaks);
        if (_speech == null || _bubble == null || Node.GetComponentInParent<UIRoot>() is not { } root) return;
        float wide = (root.Width - _bubble.Width) / 2 - Edge;
        if (_tutorialData is { Start_Condition_Type: TUTORIALSTARTTYPE.UIGETSKILLFIRST })
            _speech.LocalPosition = new(-wide, Low - root.Height / 2, 0); // under the skill, not over the title
        else if (IsResult) _speech.LocalPosition = new(-wide, root.Height / 2 - High, 0);
        // nobody fights up there
        else if (InBattle) _speech.LocalPosition = new(Edge, root.Height / 2 - High, 0);
        else if (box is { } place)
            _speech.LocalPosition = new(Math.Clamp(place.X, -wide, wide),
                place.Y + (place.Y > 0 ? -1 : 1) * (place.W / 2 + Gap + _bubble.Height / 2), 0);
    }

    /// <summary>Looks for a control of that name that a finger would reach without the page.</summary>
    void Search()
    {
        if (Clock.RealTime < _nextSearch) return;
        _nextSearch = Clock.RealTime + SearchPause;
        if (_isAtAim && _target != null && _target.ActiveInHierarchy && IsWithinReach(_target)) return;
        Node? found = null;
        for (int i = Target.Length - 1; i >= 0 && found == null; i--)
        {
            found = NamedThings.Find(Target[i]).Find(IsWithinReach);
            _isAtAim = i == Target.Length - 1;
        }
        if (found != null) _lostSince = -1; else if (_lostSince < 0) _lostSince = Clock.RealTime;
        if (found == _target && (found != null || !IsTargetLost)) return;
        _target = found;
        ShowTarget(found != null);
    }

    /// <summary>Presses what leads to the page's own control, and looks for what comes next.</summary>
    void StepCloser(Node control)
    {
        _sameSteps = control == _lastStep ? _sameSteps + 1 : 1;
        _lastStep = control;
        if (_sameSteps >= VainTaps) { Finish(); return; }
        _uiParent!.Press(control);
        (_target, _nextSearch) = (null, Clock.RealTime + SearchPause);
        ShowTarget(false);
    }

    /// <summary>Closes a window that hides all that the page could point at. False when none does.</summary>
    bool GiveWay()
    {
        var lobby = LobbyMgr.Inst;
        if (_clickAreaType == ClickAreaType.Background || !MayClick || !GameMgr.Inst.UserInfo.IsLobby()
            || !lobby.IsExistOpenPopup() || _closedWindows >= WindowsInTheWay)
            return false;
        _closedWindows++;
        lobby.OnClick_ExitByFirstPopup();
        _nextSearch = 0;
        return true;
    }

    bool IsWithinReach(Node node)
    {
        if (BoxOf(node) is not { } box || Node.GetComponentInParent<UIRoot>() is not { } root) return false;
        UIRoot.HitAll(root.ToPixel(Node.ToWorld(new(box.X, box.Y, 0))), _found, Touching.Layers);
        foreach (var hit in _found)
            if (!IsOwn(hit.Node)) return IsIn(hit.Node, node) || IsIn(node, hit.Node);
        return false;
    }

    /// <summary>The middle and the size of a control's area, with some room around it, as the page sees it.</summary>
    Vector4? BoxOf(Node control)
    {
        // what can't be touched itself is touched through what it stands on
        if ((control.GetComponentInChildren<TouchArea>() ?? control.GetComponentInParent<TouchArea>()) is not { } area)
            return null;
        var (center, half) = area.Area;
        Vector3 a = Node.ToLocal(area.Node.ToWorld(new(center - half, 0))),
            b = Node.ToLocal(area.Node.ToWorld(new(center + half, 0)));
        return new((a.X + b.X) / 2, (a.Y + b.Y) / 2, MathF.Abs(b.X - a.X) + 2 * Room, MathF.Abs(b.Y - a.Y) + 2 * Room);
    }
}
